#pragma once

#include "netlist/comparison/componentTexts.h"

#include <QSet>

#include <map>

class cell;
class comparisonRun;

// Around it, a placed cell is a device like any other, whatever is wrong inside. So those below a cell are compared
// with their own netlists. That also tells which of their pins are ground.
struct cellsBelow {
    cellsBelow(cell* top, const netList& reference, comparisonRun& run);
    // Fills the lists. Those count that still are devices of the top, and what they place.
    void tell(const QSet<QString>& placed);

    QStringList wrong;
    QStringList unknown;   // these have no netlist, or an included file has it
    QStringList unfilled;  // and these are no more than their pins, though their netlists say what is inside;
    QStringList bereft;    // of these, they have shapes of devices
    uncompared rest;

 private:
    struct found {
        bool hasNetlist, isDefined, isFilled, mayBeFilled, lacksDevices, isWrong = false;
        uncompared rest = {};
        QSet<QString> placed = {};
    };
    QSet<QString> below(const QSet<QString>& placed, bool isCompared) const;  // with these

    std::map<QString, found> all;
};
