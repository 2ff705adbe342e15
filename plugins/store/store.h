#pragma once

#include "openaccess/oaPlugInCore.h"
#include "viewFile.h"

#include <QHash>
#include <QMutex>
#include <QObject>

#include <optional>
#include <utility>

// Keeps the libraries of the program's OpenAccess commands in files of its own. It isn't OpenAccess, and says so.
//
// A library is a folder with a file .oalib; a view is a file cell/view/view.oa in it, which holds the calls that wrote
// the view. Reading plays them back. Beside the views of a cell lies what the program stores of its component.
class store : public QObject, public oaPlugInCore {
    Q_OBJECT
    Q_PLUGIN_METADATA(IID oaPlugInCore_iid)
    Q_INTERFACES(oaPlugInCore)

 public:
    store();

    void setDebug(bool) override {}
    QString about() override;

    QStringList getLibs() override;
    QStringList getCellNames(QString library) override;
    QStringList getViewNames(QString library, QString cell) override;
    QStringList getComponents(QString library, QString path) override;
    QString getViewType(QString library, QString cell, QString view) override;
    QString getViewFile(QString library, QString cell, QString view) override {
        return fileOf(library, {}, cell, view);
    }
    QString getLibPath(QString library) override { return folderOf(library, {}); }
    bool isLib(QString path) override;
    bool isOaLibrary(QString path, QString* library, QString* libraryPath) override;
    QString registerLibrary(QString folder) override;
    bool checkLib(QString library, QString path, bool) override { return !folderOf(library, path).isEmpty(); }
    bool existComponent(QString library, QString name) override;
    QString getComponentFile(QString library, QString name) override;
    bool hasOriginal(QString library, QString cell) override;
    void removeRaziveData(QString library, QString cell) override;
    void writeRaziveData(QString library, QString cell, QString text) override;
    QString getBlock(QString library, QString cell, QString view) override;
    void setBlock(QString library, QString cell, QString view, QString block) override;
    QString getRenamed(QString library) override;
    void addRenamed(QString library, QString line) override;

    void setLayerLimits(int, int) override {}
    void setGlobalNodes(QString) override {}
    void setCellExists(bool exists) override { cellExists = exists; }
    QString importLayer(QString, int) override { return tr("This plug-in can't read OpenAccess files."); }
    void loadRazive(QString library, QString cell, QString view, QString path) override;
    void loadSchematic(QString library, QString cell, QString view, QString path) override;
    void loadComponent(QString cell, QString library) override;
    void loadCellNetlist(QString library, QString cell, QString view) override;
    QString loadDeviceCell(QString library, QString cell, QString view, QString path, QStringList names,
                           QStringList values) override;

    void writeUnits(double userunits, double databaseunits) override { unitsOfNext = {userunits, databaseunits}; }
    void createRazive(QString library, QString cell, QString view, bool hasNetlist, QStringList nodes,
                      QStringList pinNodes) override;
    void writeRaziveBox(QRect r, int layer, int datatype) override;
    void writeRazivePolygon(int layer, int datatype, QPolygon points) override;
    void writeRazivePath(QPolygon points, int width, int layer, int datatype, int cap) override;
    void writeRaziveText(int layer, int datatype, QString text, QPoint p, int presentation, QString trans,
                         int width) override;
    void writeCellRef(QString library, QString cell, QString view, QPoint p, QString trans, QString device,
                      QStringList names, QStringList values, QStringList pins, QStringList nets) override;
    void writeCellRefArray(QString library, QString cell, QString view, QPoint p, QString trans, QString device,
                           QStringList names, QStringList values, int dx, int dy, int columns, int rows) override;
    void writeSteps(QPoint columnStep, QPoint rowStep) override { stepsOfNext = {columnStep, rowStep}; }
    void writeProperties(QString properties) override;
    void createSchematic(QString library, QString cell, QString view) override;
    void writeNode(int number, QString name, int kind) override;
    void writeWire(QPolygon points, int node) override;
    void writeWireDot(QPoint) override {}  // follows from the wires
    void writeWireLabel(QString name, QPoint p, QPoint offset) override;
    void writeGround(int node, QPoint p) override;
    void writePort(int node, QPoint p, bool global) override;
    void writePlacement(QString library, QString cell, QString view, QString device, QPoint p, QString trans) override;
    void writeDataString(QString name, QString value) override;
    void writeDataInt(QString name, int value) override;
    void writeDataDouble(QString name, double value) override;
    void writeDataBool(QString name, bool value) override;
    void writeDataPoint(QString name, QPoint value) override;
    void writeConnection(int node, QString pin) override;
    void writeText(QString text, QPoint p, QString color) override;
    void writePolyline(QPolygon points, QString color) override;
    void writePolygon(QPolygon points, QString color) override;
    void writeRect(int x1, int y1, int x2, int y2, QString color) override;
    void writeCircle(int x1, int y1, int x2, int y2, QString color) override;
    void createSymbol(QString library, QString cell, QString view) override;
    void writePin(QString name, QPoint p) override;
    void writeGlobalPin(QString name) override;
    void writePinRect(int left, int top, int right, int bottom, QString name) override;
    void writePinPolygon(QPolygon points, QString name) override;
    void writeLabel(QString text, QPoint offset) override;
    void saveView() override;

 signals:
    void disableLayer(int);
    void enableLayer(int);
    void setLayerName(int, QString);
    void reportError(QString, int, QString);
    void setUnits(double, double);
    void setCurrentCell(QString);
    void addCell(QString);
    void endCell();
    void existCell(QString);
    void missingCell(QString, QString, QString, QString);
    void addCellData(QString, QString);
    void addCellNumData(int, QString);
    void addCellDataInt(QString, int);
    void addCellDataFloat(QString, float);
    void addBox(int, int, int, int, int, int);
    void addPath(QPolygon, int, int, int, int, int, int);
    void addPolygon(QPolygon, int, int);
    void addText(QString, QPoint, int, int, int, int, QString);
    void addCellRef(QString, QPoint, QString, QString);
    void addCellRefArray(QString, QPoint, int, int, int, int, QString, QString);
    void setSteps(QPoint, QPoint);
    void setProperties(QString);
    void addPolygon(QPolygon, QString);
    void addPolyline(QPolygon, QString);
    void addPort(QPoint, QString);
    void addText(QPoint, QString, QString);
    void addCircle(QPoint, QPoint, QString);
    void addRect(QPoint, QPoint, QString);
    void addArc(QPolygon, QString);
    void addWireLabel(QPoint, QString, QPoint);
    void addWire(QPolygon);
    void addGround(QPoint);
    void addPlacement(QString, QString, QPoint, QString);
    void setGlobal(bool);
    void setDataString(QString, QString);
    void setDataPoint(int, QPoint);
    void compPolygon(QPolygon, QString);
    void compPolyline(QPolygon, QString);
    void compPort(QPoint, QString);
    void compText(QPoint, QString, QString);
    void compCircle(QPoint, QPoint, QString);
    void compRect(QPoint, QPoint, QString);
    void compOffset(QPoint);
    void compSetGlobal(bool);
    void compData(QString, int);
    void netlistAddNode(QString, int, bool);
    void netlistAddDevice(QString, QString, QStringList, QList<int>, QStringList, QStringList);

 private:
    class layoutReader;

    QString folderOf(const QString& library, const QString& path);  // empty for an unknown library
    QString nameOf(const QString& library);                         // also of one that is given by its folder
    QString takenBy(const QString& folder) const;  // what to tell of another library with the folder's name, or empty
    // These throw for an unknown library.
    QString cellFolder(const QString& library, const QString& path, const QString& cell);
    QString fileOf(const QString& library, const QString& path, const QString& cell, const QString& view);
    QString componentFile(const QString& library, const QString& cell);
    QString blockFile(const QString& library, const QString& cell, const QString& view);
    // Before anything is written. Throws for a path, and when the library is gone, as with a disk that isn't mounted.
    void requireFolder(const QString& library);

    static std::pair<QString, QString> symbolOf(const QString& component);  // cell and view, of "view@cell"
    QString symbolFile(const QString& library, const QString& component);
    void tellOrigin(const QStringList& names);
    void tellParameters(const QString& cell);
    void create(const QString& kind, const QString& library, const QString& cell, const QString& view);
    void write(const record& r) { written += r.line(); }
    void keepNets();

    QMutex mutex;  // guards the libraries; not held while signals go out
    QHash<QString, QString> folders;

    bool cellExists = false;
    QString target;  // the view that is being written
    QByteArray written;
    QString targetComponent;  // of a sheet: the file of its cell's component, and what saveView() writes there
    QByteArray component;
    std::pair<double, double> unitsOfNext{0.001, 1e-9};    // of the next layout
    std::optional<std::pair<QPoint, QPoint>> stepsOfNext;  // of the next array, when they don't run along the axes
    // Pins and nets that devices had in the layout, by library, cell, view and name.
    QHash<QStringList, std::pair<QStringList, QStringList>> keptPins;
};
