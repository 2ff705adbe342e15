#pragma once

#include <QHash>
#include <QStringList>

#include <functional>
#include <utility>

class netList;
class netListDevice;

// What a comparison leaves out.
struct uncompared {
    QStringList models;                         // of an unknown kind: their devices may be others than the drawn ones
    QList<std::pair<QString, QString>> values;  // by the names of their devices
    QStringList parts;                          // drawn cells that count as parts of devices though they join nets
    QStringList guessed;                        // devices whose pins nobody knows by name
    QStringList files;                          // included ones with devices
    QStringList sizes;                          // drawn cells of transistors that don't tell their W and L

    void add(const uncompared& other, const QString& block = {});  // of a placed cell
};

// The values that a definition has for what a call of it doesn't tell, by names in small letters.
using defaultValues = std::function<QHash<QString, QString>(const netListDevice& call)>;

// Gives the devices of a netlist the names that the layout has for them, and to those that a component of the layout
// would be written as, its component, pins and values. Without them, a netlist of resistors can't be compared with a
// layout of resistors. Pins that no layout shows, such as bulks, go. The kinds are those of other netlists' models.
uncompared nameDevices(netList* reference, const netList& layout, QHash<QString, QString> kinds,
                       const defaultValues& defaults);

// What names stand for in a netlist, by small letters: its ".param" statements. Not what a definition declares: each
// call may have its own value for that.
QHash<QString, QString> namedValues(const netList& n);

// The kinds of models by their names, both in small letters: "nmos" for ".model N1 NMOS(VTO=0.7)".
QHash<QString, QString> modelKindsIn(const QStringList& statements);
