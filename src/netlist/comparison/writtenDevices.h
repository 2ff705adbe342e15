#pragma once

#include "netlist/files/lineReader.h"
#include "netlist/placing/libraryRules.h"

#include <map>
#include <vector>

class component;

// What a component writes for devices of a layout into a netlist, with a mark for their names.
struct writtenDevice {
    component* writer = nullptr;
    deviceLine line = {};
    QString before = {};        // in front of each name
    bool isShort = false;       // names lose their first letter, since it is the X of a call
    QStringList nodes = {};     // the pins in their order, and what is no pin of the layout: see isPin()
    bool isTransistor = false;  // with a bulk for the fourth node, whether the text has that or not

    bool hasOwnModel() const;  // one for each device, which is called after that
    bool isNamedBy(const QString& model, const QString& device) const;

    // Among the nodes: what no layout shows, which is a bulk or what the text names itself, such as "0".
    static const QString hidden;
    static bool isPin(const QString& node);
    static QString nodeIn(const QString& node);  // that the text names; empty for others
};

// How components get the cells of their devices.
class cellRules {
 public:
    struct choice {
        QString cell = {};      // empty when that is made for each device
        bool isForAny = false;  // and for other values as well
    };
    choice find(component* c, const netListDevice& device);

 private:
    std::map<component*, libraryRules> rules;
};

// The devices of a layout as its components write them: conditions, formulas and all.
class writtenDevices {
 public:
    writtenDevices(const netList& layout, bool forQucs, lineReader* lines);

    // Of components that write the same lines, one stands for all from now on: no netlist tells which of them is meant,
    // unless it names them. What only some of them have, such as a bulk, still counts for their own devices.
    void joinAlike(netList* layout, netList* reference, const QSet<QString>& named);

    struct kind {  // a component with one set of values
        netListDevice device;
        QString cell = {};  // that its component has for it; as cellRules tell
        bool isForAny = false;
        bool hasUsualSize = false;
        bool isDrawn = false, isWritten = false;
        QMap<QString, QString> values = {};  // as written
        QString model = {};                  // the same, in small letters; empty for one of each device
    };
    std::vector<kind> kinds = {};
    std::vector<int> kindOf = {};                  // of each drawn device; -1 without a component
    std::map<component*, int> standardKinds = {};  // without any values
    std::map<component*, QStringList> shown = {};  // all pins that its devices have in the layout
    std::vector<writtenDevice> inSpice, inQucs;    // one of each component, model and number of nodes
    QSet<QString> models = {};
    QSet<std::pair<component*, QString>> openBulks = {};  // that some devices or lines lack

 private:
    void findKinds(const netList& layout);
    std::vector<writtenDevice> write(const QString& format, lineReader* lines);
    void takeNodes(writtenDevice* text, const netListDevice& device, const netList& list, const QStringList& ports);
    static void showOwnNodes(writtenDevice* text, netList* layout, netList* reference);
    static void addText(const writtenDevice& text, bool isVariant, std::vector<writtenDevice>* all);
};
