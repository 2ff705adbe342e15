#pragma once

#include "database/componentParameter.h"
#include "netlist/comparison/joinedValue.h"

#include <QHash>
#include <QList>
#include <QPoint>
#include <QRect>
#include <QStringList>

class component;
class componentPlacement;

// One pin of a device.
struct netListDeviceConnection {
    netListDeviceConnection() = default;
    netListDeviceConnection(QString name, int node, int inner = -1) : name(name), node(node), inner(inner) {}

    QString name;    // empty when the source gives pins by position only
    int node = -1;   // number of the node in the device's netlist; -1 for an open pin
    int inner = -1;  // of a layout: its number in the placed cell, where several nodes may have one label
};

// One device of a netlist: a transistor, a resistor, a sub-circuit that is called.
class netListDevice {
 public:
    enum states { notChecked, notFound, isNetlist, found, placed };  // how far the layout has it

    int connectionsCount() const { return int(connections.size()); }
    QStringList getConnectionNames() const;
    int getNode(QString pin) const;  // of the first pin of this name; -1 for none
    int getNodeAround(int inner) const;  // the same, by its number in the placed cell
    bool connected(int node) const;

    void setNode(int index, QString name);        // names the pin at index
    void nameOpenPins(const QStringList& names);  // those without a name, by their places
    void addConnection(QString name) { connections.append({name, -1}); }
    void addConnection(int node) { connections.append({QString(), node}); }
    void addConnection(QString name, int node) { connections.append({name, node}); }
    void addConnection(int node, int position);  // sets the pin at position, counted from 1; adds the pins before it

    // What its netlist calls. A cell that a script gave it is called like any other.
    const QString& netlistName() const { return libraryCell.isEmpty() || libraryCell != cellname ? cellname : called; }

    // Whether a library entry is meant for the device: its key is the device's cell, "*", or words that all occur in
    // the cell's text, in any case and order. A value in double quotes is one word.
    bool canUse(QString key) const;
    static QString removeQuoteSpaces(QString text);  // blanks between double quotes become "_"

    // As components and placed cells have them: the strength is the last one, "output".
    QList<componentParameter> allParameters() const;
    void setAllParameters(QList<componentParameter> list);
    // For the texts of its component, which may ask for more than the device has. Those have the component's defaults.
    QList<componentParameter> completeParameters() const;

    // For findings: its name, else its cell and where that lies.
    QString shownName(double userunits) const;

    QString devicename = {};
    QString cellname = {};  // cell, model or sub-circuit; of a drawn device its component and parameters
    QList<netListDeviceConnection> connections = {};
    int status = notChecked;
    componentPlacement* placement = nullptr;  // the drawn device that it stands for,
    quint64 identity = 0;                     // and which one that is, also when it has gone
    component* libcomponent = nullptr;
    QList<componentParameter> parameters = {};
    QString strength = {};  // "X4" of a component that is made four times as strong; no parameter of what it calls
    QString called = {};    // what its netlist calls, as long as it has the layout cell that a library gave it:
    QString libraryCell = {};
    bool isOrdered = false;   // of a simulator's netlist, which knows pins by their places: their names are a library's
    bool isIncluded = false;  // what it calls is defined in a file that its netlist includes
    QStringList ports = {};   // of that definition
    struct drawingMacro {
        QString rule = {};        // of the component, which names it; empty where no macro draws the cell
        QString written = {};     // from when it is; empty as long as the user hasn't opened the library
        int edition = 0;          // of the component
    } drawnBy = {};               // when the cell was found
    bool hasGuessedPins = false;  // nobody knows which of its pins has which name
    bool inArray = false;         // of a layout: all places of the array have one name, or none
    bool isExtracted = false;     // and a search has placed it
    QPoint place = {};            // of a layout,
    QRect extent = {};            // and where one without a name lies

    // What a layout has placed, as deviceTable says. Whoever calls a bare cell compares its pins.
    enum class kinds {
        device,   // its component isn't of a sheet
        block,    // devices are inside
        covered,  // others, which stand around it, stand for those
        bare
    };
    kinds kind = kinds::device;
    bool isCounted() const { return kind == kinds::device || kind == kinds::block; }
    QList<int> covers = {};  // covered cells in which this one lies: their places among the netlist's parts
    QString action = {};     // that shows one from inside of a placed cell: "M1@U3"

    struct forComparison {
        QString cell = {};     // of the layout, that a device stands for
        bool isKnown = false;  // the other netlist has its cell, too, or the design does
        enum absences {        // why no device of the other one belongs to it:
            none,              // one does
            noDevice,          // no layout has such, like sources
            replaced,          // others stand for it, like those inside of an opened block
            joined,            // it is a part of the one at the place standIn
            idle               // it does nothing
        };
        absences leftOut = none;
        qsizetype standIn = -1;
        bool byValues = false;          // its cell doesn't tell whether it is the right one
        bool isApart = false;           // not to be joined with others
        bool isJoined = false;          // several others are parts of it
        qsizetype block = -1;           // the place of the one that it has come out of,
        QString origin = {};            // and what it is in there: "inv/M1"
        QHash<int, QString> nets = {};  // of a block in a netlist that was opened: its own names for the nodes around
        double width = 0;               // that a netlist tells, 0 for none,
        double length = 0;              // and the same for L
        QString model = {};             // of a transistor,
        QString statement = {};         // and what the netlist says of that: "nmos vto=0.7"
        bool isModelDrawn = false;      // components of the layout write it
        bool isOfOtherKind = false;     // its model is of none that the layout has
        bool mayTurn = false;           // a resistor without a component: it is no matter how it lies
        joinedValue size = {};          // of what can be one with others
        bool isPolar = false;           // of a layout: it is a matter, though not for others that write the same
        bool isMeasured = false;        // of a layout: it has the size of the gate in its cell
        bool isOfAnySize = false;       // of a layout: its cell stands for other sizes than its own, too

        netListDeviceConnection bulk = {};  // that others lack
        const component* like = nullptr;    // one of several that may be meant: they have the same pins
        QHash<QString, QString> pins = {};  // as it calls them itself, where another component stands for its own
    };
    forComparison compared = {};  // in the copies that a comparison makes
    void leaveOut();              // of one; its place stays
};

// Layout versus schematic asks these, with the device of the netlist on the left and the one of the layout on the
// right: whether both are of one kind, and whether the parameters that both have agree too.
bool operator&&(const netListDevice& a, const netListDevice& b);
bool operator==(const netListDevice& a, const netListDevice& b);
struct differentValue {
    QString name, wanted, drawn;
};
QList<differentValue> differentValues(const netListDevice& wanted, const netListDevice& drawn);  // of those parameters
// Equal devices may still have different cells: some were linked by hand, others are wrong.
bool isWrongCell(const netListDevice& wanted, const netListDevice& drawn);
