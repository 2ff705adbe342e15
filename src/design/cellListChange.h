#pragma once

#include "geometry/propertyItem.h"

#include <QList>
#include <QString>

#include <optional>
#include <utility>
#include <vector>

class cell;
class layoutDesign;

struct designHeader {
    explicit designHeader(const layoutDesign& design);
    bool operator==(const designHeader&) const = default;
    QString libname;
    double userunits, databaseunits;
};

// What takes the list of a design's cells from one state to the next. Who has the change owns the cells that are out of
// the list.
struct cellListChange {
    QList<cell*> remove;
    QList<cell*> restore;
    QList<std::pair<cell*, QString>> rename;
    QList<std::pair<cell*, propertyList>> describe;
    std::vector<cell*> order;  // when it was another one
    std::optional<designHeader> header;

    bool isEmpty() const;
    cellListChange applyTo(layoutDesign& design) const;  // returns what takes it back
};

std::vector<cell*> listedCells(const layoutDesign& design);

// Takes cells out of the list, except for those that the design uses elsewhere by now, and returns them. What a script
// has taken out before stays beside the design.
QList<cell*> takeOut(layoutDesign& design, const QList<cell*>& cells);
