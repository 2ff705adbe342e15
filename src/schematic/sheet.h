#pragma once

#include "geometry/propertyItem.h"
#include "netlist/netList.h"
#include "schematic/sElementChain.h"

#include <QHash>
#include <QMap>
#include <QPoint>
#include <QRect>
#include <QSet>
#include <QStringList>

#include <memory>
#include <vector>

class QPainter;
class QTextStream;
class cell;
class component;
class errorreport;
class raziveImagePainter;
class schematicDesign;
class strans;
class symbol;
struct oaView;

// A page of a schematic: its elements and the nets that were last found among them. It may stand for a component of its
// own, which places it as a block on other sheets.
//
// The design that holds the sheet has the lock; the sheet takes none.
class sheet : public sElementChain {
 public:
    sheet() = default;
    sheet(const QString& name, const QString& body);
    ~sheet();                             // its component is given up
    std::unique_ptr<sheet> copy() const;  // name and elements; its nets aren't found yet

    // --- Elements, besides those that a symbol may have too ---

    // The ground of the library "devices" becomes the one below.
    static bool isGround(const component* c);  // the library shows the ground, too
    sElement* addPlacement(component* c, QPoint p, const strans& t);
    sElement* addPlacement(const QString& name, const QString& library, QPoint p, const strans& t);
    sElement* addGround(QPoint p);
    sElement* addWire(pointArray points);
    sElement* addBus(pointArray points);
    sElement* addWireLabel(QPoint p);  // without a name yet

    void paint(raziveImagePainter* painter) const;
    pointArray getWireDots() const;  // where wires meet
    pointArray getBusDots() const;
    pointArray getPinDots() const;     // where pins, ports and grounds meet an inner vertex of a wire
    pointArray getBranchDots() const;  // where a bus meets others, or wires that branch off
    void toRazive(cell* target) const;
    void moveRect(QRect r, QPoint offset);
    void cleanCellnames();

    // --- Snapping and picking ---

    // Shifts a dragged point so that the points around it line up with pins. Each axis for itself, within a twentieth
    // of the distance; one on which nothing does is that of the point "otherwise". While something is moved, p is how
    // far it goes, and the points are its pins: each lines up with its own old place only, which keeps it level.
    QPoint snap(QPoint p, const pointArray& around, int distance, QPoint otherwise,
                const std::vector<sElement*>& moved = {}) const;
    QPoint snapWire(QPoint p, int distance) const;  // the connection in reach, else p
    QPoint snapBus(QPoint p, int distance) const;
    bool wirePoint(QPoint p);  // whether something connects there; a line gets a vertex
    bool busPoint(QPoint p);
    // Null when nothing can be picked. A line within reach lies under the pointer.
    sElement* nearestElement(QPoint p, int reach = 5) const;
    std::vector<sElement*> elementsIn(QRect r) const;  // with any point

    // --- Names of nets, as of the last netlist, and of devices ---

    QString getNodeName(QPoint p) const;  // empty off the nets
    // Of a port or a bus port, by the names that it gives them. -1: its bus has none of the name.
    QList<std::pair<QString, int>> getPortNodes(const sElement& port) const;
    void setWireName(int node, const QString& name);
    void setGoundname(const QString& name);
    sElement* getDevice(const QString& name) const;       // any element that has this name or text
    sElement* findDevicename(const QString& name) const;  // placements only
    bool existsDevicename(const QString& name) const { return getDevice(name); }
    QString getDevicename(const QString& prefix) const;  // the first free one
    void nameNewest();  // gives one to the element that came last, if it is a device without a name
    std::vector<const sElement*> partsOfDevice(const QString& name) const;
    std::vector<const sElement*> partsOfNode(const QString& name) const;
    void paintHighlightMoved(QPainter* painter, const strans& t, QPoint offset, QRect r) const;

    // --- Netlists ---

    // Finds the nets again, after any change of the elements. Ports and labels on one net get one name, and ports show
    // it beside the names of pins.
    void rebuildNetList();
    // Pins that led somewhere before: their component may have got other ones.
    void tellLostConnections(const netList& before, errorreport* report) const;
    // The netlist, where devices whose component is missing have the pins that the library has stored for them.
    netList netlistWithMissing() const;
    QString processParameter(QString text, netListChars chars);  // fills in a template of the settings
    QString getNetlist(QString format, netListChars chars);      // the lines of the devices
    QString getModels(QString format, netListChars chars);       // the models that they need, inner sheets included

    // --- Files: the block of a sheet, and the records in it ---

    void read(QString text);  // adds to what is there; the clipboard holds such text too
    void saveMWX(QTextStream* stream) const;
    std::size_t state() const;                         // another one after any change that its file lacks
    static constexpr QStringView nameSigns = u"<>\n";  // that can't stand in the tag of a sheet
    QStringList dependInternals() const;               // the components of other sheets that are placed here

    // --- The sheet as a component ---

    // A sheet without devices is the drawing itself. Pins that the symbol before has, too, keep their places.
    std::unique_ptr<symbol> getSymbol(const symbol* before) const;
    bool isBlock() const;    // until the user deletes the component
    void useAsComponent();   // makes or refreshes it
    void updateSubcell();    // its netlist texts
    bool followLibrary();    // as another program has left the component there; false: it was deleted
    void removeComponent();  // placements keep it, but nobody finds it any more
    void leaveLibrary();     // where OpenAccess has its cell; that keeps the component, the sheet gets a copy

    // Its label and the rule for its layout follow the name of the sheet, unless the user has changed them.
    void renameBlock(const QString& before);

    // As the library has the component where the sheet is saved to.
    component componentIn(const oaView& target) const;
    // Where it replaces another sheet, whose symbol doesn't fit it. Whoever edits a sheet keeps a symbol that only
    // lacks its newest ports.
    void redrawIn(component* c, const oaView& target, bool isNew);
    // Others have wired the symbol that the library has. One that the user drew stays.
    void keepPinsOf(const oaView& target);

    schematicDesign* home = nullptr;  // that owns it; null while a script does
    QString sheetName;
    QString toldName;                   // that the layout knows; empty until it has heard of the sheet
    QList<propertyItem> properties;     // what OpenAccess knows about the cell
    component* subComponent = nullptr;  // the registry owns it
    bool comesWithBlock = false;        // a script has taken the sheet out of its schematic, and the component with it
    netList netlist;
    std::shared_ptr<const netList> storedNets;  // as the library had them when the sheet was read
    QHash<QPoint, int> nodeAtPoint;             // -1: on no net
    QHash<QPoint, int> busNodeAtPoint;
    QMap<int, QString> nodeNames;
    QMap<QString, int> nodeByName;  // of buses: bus1::D0
    QString groundPort;             // the port on node 0, whatever a netlist has called that since

 private:
    void placePortNames();
    void useInOpenAccess();
    QString expandSubcell(const QString& format, const QString& text, const QString& models,
                          const QStringList& pins = {});
    void updateForQucs(QMap<QString, QStringList>* innerModels);
    QStringList takeModels(const QString& format, QString* own);

    // Scripts place thousands of devices one by one: only what has come since is looked at.
    struct takenNumbers {
        QSet<uint> numbers;
        uint free = 1;                     // all below are taken
        const sElement* newest = nullptr;  // that was counted
    };
    mutable QHash<QString, takenNumbers> taken;  // by prefix, until a name changes or goes
    mutable unsigned countedAt = 0;              // by elementName::changes
};
