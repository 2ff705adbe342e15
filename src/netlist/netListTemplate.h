#pragma once

#include "netlist/netListChars.h"

#include <QStringList>

class errorreport;
class netList;
class netListDevice;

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
QString expandTemplate(QString text, netListChars chars, netListSource& source);

// Puts names and numbers of nodes for the pins of a device: $node(A) and $nodeNum(A).
QString expandPins(const QString& text, const netListChars& chars, const netListDevice& device, const netList& netlist);

// Texts of devices may hold commands, too. Where each text asks for another one twice, the work doubles at each step.
// So all that they ask for has a limit, far beyond what devices need, and a command beyond it stays in the text. It
// counts for one netlist: all templates that are filled in while one of these is on the stack.
class netListGeneration {
 public:
    netListGeneration();
    ~netListGeneration();
    netListGeneration(const netListGeneration&) = delete;
    static void miss(const QString& part);    // that the format has no words for
    void addLoss(errorreport* report) const;  // when commands stayed, or parts are missed
};

// A text of devices or models that asks for itself would never end. One of these stands on the stack while such a text
// is put together; a second one for the same netlist or sheet, kind and format says that it is not allowed.
class netListGathering {
 public:
    netListGathering(const void* subject, const char* kind, const QString& format, qsizetype devices);
    ~netListGathering();
    netListGathering(const netListGathering&) = delete;
    bool allowed() const { return isAllowed; }

 private:
    const netListGeneration whole;
    bool isAllowed;
};
