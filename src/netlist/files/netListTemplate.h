#pragma once

#include "netlist/files/netListChars.h"

#include <QStringList>

class circuitNames;
class commonPinOrder;
class errorreport;
class netList;
class netListDevice;
class simulatorNames;

// What a netlist template is filled in from: a netlist, or a schematic sheet.
class netListSource {
 public:
    enum names { nodes, ports, allports, globalports };

    virtual ~netListSource() = default;
    virtual QStringList getNames(names which) const = 0;
    virtual int getNumber(const QString& node) const = 0;  // -1 for none
    virtual QString getWord(const QString& node) const = 0;
    virtual void nameGround(const QString& name) = 0;
    virtual QString getDevices(const QString& format, const netListChars& chars) = 0;  // already filled in
    virtual QString getModels(const QString& format, const netListChars& chars) = 0;
    virtual QString getSheetname() const { return {}; }

    // Whether a template may set signs that no group can be closed with.
    virtual bool isSheet() const { return false; }
};

// Puts text for commands into a template. Commands are worked off kind by kind, each over the whole text, so that one
// sees what the ones before it brought in. Whatever is no command stays.
//
//     $nodes(R$nodeNum $nodename;, )   every node, with ", " between them; ports, allports and globalports likewise
//     $groundnode(0)                   the name of node 0
//     $netlist(spice) $model(spice)    the devices and their models, in that format
//     $notEmpty(a;text) $empty(a;text) text if there is, or isn't, anything before the first ";"
//     $commandChar(%)                  and parameterStartChar, parameterEndChar, parameterSeparationChar
//
// The texts of devices and models are filled in by it, too, before they go into a template.
QString expandTemplate(QString text, netListChars chars, netListSource& source, bool isOfDevices = false);

// Puts names and numbers of nodes for the pins of a device: $node(A) and $nodeNum(A). A pin of its component without a
// node gets a name from `open`, unless the text asks whether there is one: a simulator would take the next word for it.
QString expandPins(const QString& text, const netListChars& chars, const netListDevice& device, const netList& netlist,
                   simulatorNames* open = nullptr);

// Puts a name for each of a command that has no argument. It stays in the line of the command.
void fillIn(QString& text, const QString& command, const QString& name);

// Values may name others twice, and names may be long: a small file could ask for a netlist without end. So there is
// room for what commands bring into the texts of devices, in proportion to the devices, and a command beyond that
// stays. It counts for one netlist: all that is filled in while one of these is on the stack.
class netListGeneration {
 public:
    netListGeneration();
    ~netListGeneration();
    netListGeneration(const netListGeneration&) = delete;
    static void addDevice(qsizetype parameters);  // makes room for one of its texts
    static bool fits(qsizetype length);           // takes room for so many characters, if there is enough
    static inline qsizetype spareRoom = 1 << 22;  // for what is more than usual, such as a list of all nets
    static void miss(const QString& part);        // that the format has no words for
    static circuitNames& circuits();              // of this netlist
    static commonPinOrder& pinOrder();            // of the calls that it has no definition for
    void addLoss(errorreport* report) const;      // when commands stayed, or parts are missed
};
