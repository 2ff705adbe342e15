#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"
#include "fileio/loadProgress.h"
#include "geometry/strans.h"
#include "netlist/netList.h"
#include "openaccess/oaView.h"
#include "setup/errorreport.h"

#include <QColor>
#include <QElapsedTimer>
#include <QHash>
#include <QMutex>
#include <QObject>
#include <QPolygon>
#include <QSet>
#include <QStringList>

#include <atomic>
#include <functional>
#include <optional>

class cell;
class cellList;
class cellref;
class cellrefArray;
class component;
class componentParameter;
class componentPlacement;
class element;
class layoutDesign;
class propertyItem;
class oaPlugInCore;
class sElement;
class schematicDesign;
class sheet;
class symbol;

// What goes between the program and the OpenAccess plug-in. Operations begin a transfer and call the plug-in; what it
// reads comes back through the slots, on the same thread and before the call returns. There is one object for the whole
// program, and its transfers take turns. Callers hold the locks of their designs.
class oaPlugInHelper : public QObject {
    Q_OBJECT

 public:
    // --- Transfers. Those of files show their report.

    fileResult load(const QString& fileName, layoutDesign* design, fileOpenType type);
    fileResult save(layoutDesign* design, const netList* cellNetlist);  // the current cell, to where it came from
    // Into the current sheet when it is empty, else into a new one. Says which library the view is in.
    fileResult load(const QString& fileName, schematicDesign* design, QString* library);
    fileResult save(const QString& fileName, schematicDesign* design);  // the current sheet
    component loadComponent(const QString& name, const QString& library);
    static component newComponent(const QString& name, const QString& library);  // as it begins, with an empty symbol
    void forgetFailures(const QString& library, const QStringList& stored);      // of components that it lacks now
    void readSheet(const oaView& v, sheet* into);                                // inside run()
    // Runs what calls the plug-in, and reports what that has to say. False when it failed.
    bool run(const QString& title, const std::function<void()>& work);
    void writeSymbol(component* c);                // inside run()
    static bool hasOldSymbol(const component& c);  // in its library: a save of its sheet couldn't write it
    static void setOldSymbol(const component& c, bool isOld);
    netList loadNetlist(const QString& library, const QString& cell, const QString& view, errorreport* caller);
    // The cell that the plug-in makes for a device with these parameters, in the design; null when there is none.
    cell* loadLibrary(const oaView& view, const QStringList& names, const QStringList& values, layoutDesign* design,
                      errorreport* caller);

    // Where a save goes.
    static oaView targetOf(const layoutDesign* design);
    static oaView targetOf(const QString& library, const cell* c);
    static oaView targetOf(const QString& fileName, const sheet* s);
    // Which its netlist texts come from. Each netlist reads them anew, since what lies inside may have changed. For a
    // format that the user wrote texts for, those count instead.
    static oaView sheetOf(const component& c);
    component* blockOf(const oaView& v);  // that has them from there; null for none

    bool isBusy() const { return transferThread.load(); }

    // --- What the texts of the plug-in mean

    static QString toCellName(const QString& name);  // of "view@cell"
    static QString toViewName(const QString& name);  // without one "symbol"
    static strans toTrans(const QString& text);
    static QString transToString(const strans& t);
    static QColor toColor(const QString& text);
    static QList<propertyItem> toProperties(const QString& text);  // empty when it is damaged
    // OpenAccess has such names for what has none: they go out as one of the properties only.
    static bool isMadeUp(const QString& device) { return device.startsWith(u"I__"); }
    // The last property that a text has there: its size on the screen, 0 for none.
    static bool isPixelHeight(const propertyItem& p) {
        return p.valueKind() == propertyItem::integerValue && p.getString() == pixelHeight;
    }
    static inline const QString pixelHeight = QStringLiteral("height in pixels");
    static QString propertiesToString(const QList<propertyItem>& properties);

    oaPlugInCore* plugIn = nullptr;

 public slots:
    // --- Layers and cells; lengths are database units
    void disableLayer(int layer);
    void enableLayer(int layer);
    void setLayerName(int layer, QString name);
    void reportError(QString text, int severity, QString detail);
    void setUnits(double userunits, double databaseunits);  // sizes of a database unit, in user units and in metres
    void setCurrentCell(QString name);
    void addCell(QString name);  // until endCell(), everything goes into it
    void endCell();
    void existCell(QString name);  // answered by oaPlugInCore::setCellExists()
    // A placed cell that isn't where it should be. Unless the design has one of this name, an empty one remembers that.
    void missingCell(QString name, QString library, QString cell, QString view);
    void addCellData(QString name, QString value);
    void addCellNumData(int number, QString value);
    void addCellDataInt(QString name, int value);
    void addCellDataFloat(QString name, float value);
    void addBox(int left, int bottom, int width, int height, int layer, int datatype);
    void addPath(QPolygon points, int layer, int datatype, int width, int caps, int beginExtension, int endExtension);
    void addPolygon(QPolygon points, int layer, int datatype);
    void addText(QString text, QPoint p, int width, int layer, int datatype, int alignment, QString trans);
    void addCellRef(QString name, QPoint p, QString trans, QString device);
    void addCellRefArray(QString name, QPoint p, int dx, int dy, int nx, int ny, QString trans, QString device);
    // Of the array that came last, when its steps don't run along the axes of the placed cell.
    void setSteps(QPoint columnStep, QPoint rowStep);
    void setProperties(QString properties);  // of the element that came last

    // --- Sheets. The last three change the element that came last.
    void addPolygon(QPolygon points, QString color);
    void addPolyline(QPolygon points, QString color);
    void addPort(QPoint p, QString name);
    void addText(QPoint p, QString color, QString text);
    void addCircle(QPoint p1, QPoint p2, QString color);
    void addRect(QPoint p1, QPoint p2, QString color);
    void addArc(QPolygon points, QString color);
    void addWireLabel(QPoint p, QString name, QPoint offset);
    void addWire(QPolygon points);
    void addGround(QPoint p);
    void addPlacement(QString name, QString library, QPoint p, QString trans);
    void setGlobal(bool global);
    void setDataString(QString name, QString value);
    void setDataPoint(int type, QPoint p);  // 1: where the label stands

    // --- Components
    void compPolygon(QPolygon points, QString color);
    void compPolyline(QPolygon points, QString color);
    void compPort(QPoint p, QString name);
    void compText(QPoint p, QString color, QString text);
    void compCircle(QPoint p1, QPoint p2, QString color);
    void compRect(QPoint p1, QPoint p2, QString color);
    void compOffset(QPoint offset);
    void compSetGlobal(bool global);
    // 0: a component as writeRaziveData() got it, 1: a component description, 2: layout rules, 3 and 7: prefix, 4: more
    // of the label, 5: the number of a parameter that the label shows, 6: name and ports of a sub-circuit, 8: hidden
    // parameters.
    void compData(QString data, int type);

    // --- Netlists
    void netlistAddNode(QString name, int number, bool external);
    void netlistAddDevice(QString device, QString cell, QStringList pins, QList<int> nodes, QStringList names,
                          QStringList values);

 private:
    class transfer;

    oaView loadView(const QString& fileName, fileOpenType type);
    void requireWhole() const;  // throws while a cell is open
    void takeNames(cellList* previous, const oaView& chosen);
    void addMissingCells(cellList* previous);
    void requireLibrary(const oaView& target) const;  // throws
    void writeLayout(const oaView& target, const netList* cellNetlist);
    void writeElement(element* e, const netList* cellNetlist);
    void writeReference(element* e, const netList* cellNetlist);
    void writeArray(cellrefArray a, const oaView& master, const QString& device, const QStringList& names,
                    const QStringList& values);
    void writeProperties(element& e);
    void reportScale(const strans& t);
    bool lacksPlacedCells();
    void tellLostConnections(const oaView& v, sheet* read);
    // Another cell than that of a component that has had its name, for something new.
    static oaView besideRenamed(oaView target, const std::function<bool(const oaView&)>& isTaken);
    QStringList findBlocks(const QString& fileName, const schematicDesign* design);
    bool isStored(const sheet* block, const oaView& target);
    void saveBlock(const oaView& target, component stored, component* own);
    void writeSheet(const sheet* s, const oaView& target, const component& block);
    void writeElement(const sheet* nets, const sElement* e);
    void writeDrawing(const sElement* e, const QString& layer = {});
    void writePlacement(const sheet* nets, const componentPlacement* placement);
    void writeParameter(const componentParameter& p);
    void writeSymbol(const symbol& picture);
    bool writePinShape(const sElement* e, QHash<QPoint, QString>* pins);
    void addProperty(const propertyItem& item);
    void add(element* e, int datatype);
    void place(element* reference, const strans& t, const QString& name, const QString& device);
    void addSubcircuit(const QString& data);
    bool isToldAlready(const QString& c, bool inTransfer);

    QMutex transferMutex;                              // held during every transfer but those of components
    std::atomic<Qt::HANDLE> transferThread = nullptr;  // that holds it
    errorreport report;
    errorreport* externalReport = nullptr;  // of who called for a transfer and shows what it had to say

    layoutDesign* drawing = nullptr;  // that the transfer works on
    QHash<QString, cell*> cellMap;    // those that the plug-in may name; a name means the last one
    QHash<QString, oaView> missingCells;
    QList<cell*> cellStack;  // the open cells around the target
    cell* targetCell = nullptr;
    element* lastElement = nullptr;
    std::optional<loadProgress> progress;
    QHash<cell*, oaView> masters;            // where cells are that the saved one places, or will be
    QSet<QString> unplaced;                  // devices of the netlist that no reference has stood for yet

    QHash<component*, oaView> blocks;  // of the schematic that is saved
    sheet* targetSheet = nullptr;
    sElement* lastSElement = nullptr;

    QMutex componentMutex;                       // components may come inside another transfer
    errorreport* componentReport = nullptr;      // of one that comes outside
    QHash<QString, QElapsedTimer> toldFailures;  // of components that can't be read, since the user was told
    component* targetComponent = nullptr;
    sElement* lastCompElement = nullptr;

    netList netlist;
};
