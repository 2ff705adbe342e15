#pragma once

#include "netlist/files/netListChars.h"
#include "netlist/netListDevices.h"
#include "netlist/netListNodes.h"

#include <QHash>
#include <QMetaType>

#include <memory>

class modelTexts;
struct designMark;
struct includedFiles;

// The netlist of one cell or schematic sheet. A value, but a large one: move it where you can. Whoever owns it
// guards it.
class netList {
 public:
    enum origins { loaded, extracted, schematic };
    // How a file lists pins without their names. See pinNames.h.
    enum pinOrders { asGiven, byNumber, byName, byLetters };

    void clear();  // keeps the file name

    // Nodes by name and by number; of equal ones the first counts.
    int getNode(QString name) const;                 // -1 for none
    QString getNodeName(int number) const;           // empty for none
    QString getNodeWord(const QString& name) const;  // the name as one word that no other node has
    QString getDeviceWord(const QString& name) const { return deviceWords.value(name, name); }
    QString getCellWord() const { return cellWord.isEmpty() ? netListWord(cellname) : cellWord; }
    bool containsNode(int number) const { return nodes.numbered(number) >= 0; }
    bool isExternalNode(int number) const;
    bool hasExternalNodes() const;  // global ones included
    QStringList getNodes() const;
    QStringList getExternalNodes() const;  // without the global ones
    // Those of a definition, in their order; with the global ones that its file lists.
    QStringList getPorts() const;
    bool isPort(const netListNode& node) const { return node.kind == netListNode::external || node.number < portCount; }

    // In a schematic, that is node 0, whatever a port there calls it.
    bool isGround(const netListNode& node) const;

    int addNode(QString name);  // the node of this name, a new one if need be
    QString addNode(int number);
    void addNode(QString name, int number);          // names the node, a new one if need be
    void addExternalNode(QString name, int number);  // the same, and makes it a port
    void setNodeExternal(QString name) { mark(name, netListNode::external); }
    void setNodeInternal(QString name) { mark(name, netListNode::internal); }
    void setNodeGlobal(QString name) { mark(name, netListNode::global); }
    void setUnknownToInternal(int number, QString name);  // names a node that nothing classified yet

    int devicesCount() const { return int(devices.size()); }
    netListDevice* getDevice(int index);  // null outside the list; lives until the list changes
    int getDeviceNum(QString devicename) const { return int(devices.named(devicename)); }  // -1 for none
    // The layout got the device. Nodes that were done have a new pin, and wait for its wire.
    void notePlaced(netListDevice* device);
    // The layout got the cell: devices that missed it are found now. Whether there was one.
    bool needCell(QString name);

    // The netlist as text in a format of the settings.
    QString getNetlist(QString format, QString file, QString sheetname);
    QString genNetlist(QString format, netListChars chars);  // the lines of the devices
    QString genModels(QString format, netListChars chars);   // the models that they need
    QString processNetlistParameter(QString text, netListChars chars);
    QStringList definedNames(const QString& format);  // of the sub-circuits that its text defines
    QString getDump() const;                          // everything that is in here, to look at

    QString cellname;
    double userunits = 0.001;  // of a layout
    netListDevices devices;
    netListNodes nodes;
    int origin = loaded;
    QString filename;
    pinOrders pinOrder = asGiven;
    int nodeCounter = 0;  // new nodes are numbered from here on
    QString parameters;   // that a file declares for a sub-circuit: "w=1u l=1u"
    int portCount = 0;    // of a sub-circuit in a simulator's file: the numbers of its ports are those below

    QStringList models;        // what a simulator's file says besides its devices: .model, .param, .option and the like
    QStringList modelsOfFile;  // of a definition: those that the file has for all of them
    QStringList definitions;   // of a whole deck: all that it defines, called or not
    QString outer, innerName;  // the definition that its own stands in, and the name that it has in there
    bool isQucs = false;       // the models and the values of devices are those of Qucs: R="10 kOhm"

    // The same for all netlists of a file: their names, the nodes that are global in them, and what they call in files
    // that this one includes.
    QStringList cellsOfFile, globalNodes;
    std::shared_ptr<const includedFiles> included;  // null for files of other formats than SPICE, which has no case
    QStringList unreadFiles,
        missingFiles;  // included ones that hold devices of this netlist, and that couldn't be opened

    // Where a text needs others than those of the names. See setWordsApart().
    QString cellWord;
    QHash<QString, QString> nodeWords, deviceWords;

    std::shared_ptr<const designMark> design;  // that was open when its file was loaded; null for none
    // Not for a design whose place another one has taken. What was loaded before there was a file is for any.
    bool isOfOpenDesign() const;

    // Files have them, but the layout has no such devices. Of a layout: cells with ports that it takes for parts of
    // devices; a comparison looks at those that the other netlist knows. Of a file: what libraries ignore.
    std::vector<netListDevice> parts;

    // Of a layout: nodes that only lie in opened cells, by the numbers that they have here.
    struct innerNode {
        QString cellname;
        int number;  // there
    };
    QHash<int, innerNode> innerNodes;

    struct definition {
        netList* netlist = nullptr;
        QStringList ports;         // as calls and definitions list them
        QString parameters;        // "w=1u l=1u"
        QStringList globals = {};  // nodes inside that a format without global ones has for further ports
    };
    // The netlists that devices call, by name; set while a text is made that has to define them. None: it doesn't.
    const QHash<QString, definition>* callable = nullptr;

 private:
    QString genDefinitions(const QString& format, const netListChars& chars, modelTexts* shared);
    void addModels(const netListChars& chars, modelTexts* own, modelTexts* shared) const;
    void mark(const QString& name, int kind);
    void appendNode(const netListNode& node);
    QString numberedName(int number) const;  // for a node that nobody named
    void freeName(const QString& name);      // takes it from such a node
};

Q_DECLARE_METATYPE(netList)
