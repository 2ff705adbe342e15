#pragma once

#include "netlist/netList.h"

#include <optional>

class comparisonRun;

// The numbers that a call gives to what lies in its circuit.
class toldValues {
 public:
    toldValues(const netListDevice& call, const netList& circuit, const netList& caller, comparisonRun& run);
    void putInto(netListDevice* device) const;

 private:
    QString valueOf(const QString& text) const;
    QHash<QString, QString> names;
    const QHash<QString, QString>& outer;
    QString times;  // that the block is there
};

// A definition with one element and nothing else is that element, and no block. Null for others.
const netListDevice* onlyElementIn(const netList& circuit, const netList& deck, comparisonRun& run);
inline bool isOneElement(const netList& circuit, const netList& deck, comparisonRun& run) {
    return onlyElementIn(circuit, deck, run) != nullptr;
}
// It, with the values and on the nodes that a call gives it; pins on inner nodes are open. None for other calls.
std::optional<netListDevice> elementIn(const netListDevice& call, const netList& caller, const netList& deck,
                                       comparisonRun& run);
