#pragma once

#include "formats/components/qucsDevices.h"
#include "netlist/netListDevice.h"

#include <QHash>

#include <optional>

class netList;

// What files of Qucs and of SPICE say, in the words of the other one.

// Name="value", as Qucs has them behind the nodes of a device; the quotes may be missing.
QList<componentParameter> qucsParameters(const QString& values);

// The devices of a Qucs file for SPICE, by the texts that their components have.
class qucsInSpice {
 public:
    explicit qucsInSpice(const netList& netlist);
    spiceTexts textsOf(const netListDevice& device);  // empty without a component

 private:
    spiceTexts textsOf(const QString& kind);  // with a mark for the name

    const netList& netlist;
    QHash<QString, spiceTexts> texts;  // for any device with the same values
    QHash<QString, QString> kinds;     // of the devices, by their words in lower case
};

// "R 1k" as R="1k". What Qucs has no word for keeps its values whole, and is missed.
netListDevice asQucsDevice(netListDevice spiceElement);

// The letter and the values of an element of SPICE that was kept whole; empty for a device that Qucs has a word for.
QString keptElement(const netListDevice& ofQucs);

// 5Meg as 5M, {w} as w. None for what is neither a number nor a name.
std::optional<QString> qucsValue(const QString& ofSpice);

// Equations of Qucs set parameters, but also tell what to compute from the results. In a text for SPICE, parameters are
// those that follow from numbers and from other parameters; the rest stays as comments, and is missed like sweeps.
QString withEquations(const QString& text);
