#pragma once

#include <QStringList>

#include <utility>

class netList;
class netListDevice;

// How many nodes an element has, by its letter; 0 for letters that are none.
struct spiceNodes {
    int least, most;
};
spiceNodes spiceNodesOf(QChar letter);

// The elements of a SPICE file keep their letter in front of what stands behind the nodes: "R 10k". Their pins have a
// place, but no name.
bool isSpiceElement(const netListDevice& device);
bool isSpiceSource(const netListDevice& device);  // which no layout has
// How many nodes its line has. Open pins behind them are those that a file left out.
int spiceNodeCount(const netListDevice& element);

// Those of the statements of a netlist that the definitions in it need as well.
QStringList spiceDeclarations(const QStringList& models);

// What a comparison leaves out.
struct uncompared {
    QStringList models;                         // of an unknown kind: their devices may be others than the drawn ones
    QList<std::pair<QString, QString>> values;  // by the names of their devices
    QStringList parts;                          // drawn cells that count as parts of devices though they join nets
    QStringList guessed;                        // devices whose pins nobody knows by name
    QStringList files;                          // included ones with devices

    void add(const uncompared& other, const QString& block = {});  // of a placed cell
};

// Gives elements the pins and the component of the drawn devices that would be written as such elements. Without them,
// a netlist of resistors can't be compared with a layout of resistors. The models are those that the elements may name.
uncompared nameElements(netList* reference, const netList& layout, const QStringList& models);
