#pragma once

#include <QPoint>
#include <QPolygon>
#include <QRect>
#include <QString>
#include <QStringList>
#include <QtPlugin>

// What a library offers that keeps designs in OpenAccess. The program asks for nothing else, so whoever has OpenAccess
// builds a plug-in against this header alone. Its root object is a QObject with this interface and the signals of the
// list at the end.
//
// Calls come from any thread; questions may come while another thread reads. What a reading operation finds goes out
// through the signals before it returns, on the calling thread. A receiver may ask the plug-in again meanwhile (a
// placement needs its component), so nothing may be locked while a signal goes out. It may also throw, to end the
// operation: the plug-in has to survive that. An operation that fails throws a std::exception, whose what() is UTF-8.
// One that returns before endCell() has failed, too.
//
// Writing: a view begins with one of the create operations, which drops what an unfinished one has left. Everything up
// to saveView() belongs to it; only that replaces the view of before, in one step.
//
// Library, cell and view are plain names, from anywhere: no part of a path. The path of a library may be empty. Lengths
// are database units, and a rectangle's top() is its largest y. Component descriptions stand on one line, separated by
// blanks.
//
// Turns are texts. What is written: "M" mirrors at the x axis after "R" and an angle in degrees turned
// counter-clockwise. What is read: first "M", then "R" turns clockwise. So "R90.000" comes back as "R270", while a
// mirrored text comes back as it is. Other letters mean nothing.
class oaPlugInCore {
 public:
    virtual ~oaPlugInCore() = default;

    virtual void setDebug(bool on) = 0;
    virtual QString about() = 0;

    // --- Libraries
    virtual QStringList getLibs() = 0;
    virtual QStringList getCellNames(QString library) = 0;
    virtual QStringList getViewNames(QString library, QString cell) = 0;
    virtual QStringList getComponents(QString library, QString path) = 0;
    virtual QString getViewType(QString library, QString cell, QString view) = 0;  // "schematic" or any other word
    // A file that changes with each save of the view: the program asks before it replaces what somebody else has saved.
    virtual QString getViewFile(QString library, QString cell, QString view) = 0;
    virtual QString getLibPath(QString library) = 0;
    virtual bool isLib(QString path) = 0;
    // The library of a path that ends in ".oa".
    virtual bool isOaLibrary(QString path, QString* library, QString* libraryPath) = 0;
    virtual QString registerLibrary(QString folder) = 0;  // what went wrong; empty after a success
    // Whether a library can be used. A known name does; otherwise the path is the library's folder, or one beside it,
    // and the library is known from then on. Fails when the path is another library's folder of this name. Asked for
    // each placed component: it has to be quick.
    virtual bool checkLib(QString library, QString path, bool) = 0;

    // --- Components: texts of the program, kept beside the cells
    virtual bool existComponent(QString library, QString cell) = 0;
    // The same for a component: by it, the program sees what others have changed there.
    virtual QString getComponentFile(QString library, QString cell) = 0;
    // Whether others have made a component that is left when the program's texts go.
    virtual bool hasOriginal(QString library, QString cell) = 0;
    // Without an original, the symbol that the program itself has written goes, too.
    virtual void removeRaziveData(QString library, QString cell) = 0;
    // That of a cell whose sheet is being written belongs to the sheet: saveView() replaces both.
    virtual void writeRaziveData(QString library, QString cell, QString text) = 0;
    // A text beside a sheet, empty at first. By it, the sheet knows its component also when that has got another name,
    // and its pins stay where they are when it is deleted and made again.
    virtual QString getBlock(QString library, QString cell, QString view) = 0;
    virtual void setBlock(QString library, QString cell, QString view, QString block) = 0;
    // Lines of a library. By them, what places a component finds it also by the names that it had before.
    virtual QString getRenamed(QString library) = 0;
    virtual void addRenamed(QString library, QString line) = 0;

    // --- Reading
    // The numbers of both stay below. A shape on another layer ends the operation.
    virtual void setLayerLimits(int layers, int datatypes) = 0;
    virtual void setGlobalNodes(QString names) = 0;
    virtual void setCellExists(bool exists) = 0;                // the answer to the signal existCell()
    virtual QString importLayer(QString file, int layers) = 0;  // what to tell the user
    virtual void loadRazive(QString library, QString cell, QString view, QString path) = 0;
    virtual void loadSchematic(QString library, QString cell, QString view, QString path) = 0;
    virtual void loadComponent(QString cell, QString library) = 0;
    virtual void loadCellNetlist(QString library, QString cell, QString view) = 0;
    // Builds a cell for these parameters and answers its name.
    virtual QString loadDeviceCell(QString library, QString cell, QString view, QString path, QStringList names,
                                   QStringList values) = 0;

    // --- Writing a layout
    virtual void writeUnits(double userunits, double databaseunits) = 0;  // of the next one; as the signal setUnits()
    // Nets are named; that of ground is "0". Without a netlist, the view keeps its nets, and the pins of its devices.
    virtual void createRazive(QString library, QString cell, QString view, bool hasNetlist, QStringList nodes,
                              QStringList pinNodes) = 0;
    virtual void writeRaziveBox(QRect r, int layer, int datatype) = 0;
    virtual void writeRazivePolygon(int layer, int datatype, QPolygon points) = 0;  // not closed
    virtual void writeRazivePath(QPolygon points, int width, int layer, int datatype, int cap) = 0;
    virtual void writeRaziveText(int layer, int datatype, QString text, QPoint p, int presentation, QString trans,
                                 int width) = 0;
    virtual void writeCellRef(QString library, QString cell, QString view, QPoint p, QString trans, QString device,
                              QStringList names, QStringList values, QStringList pins, QStringList nets) = 0;
    // The spacing runs along the axes of the parent; that of the signal along those of the placed cell.
    virtual void writeCellRefArray(QString library, QString cell, QString view, QPoint p, QString trans, QString device,
                                   QStringList names, QStringList values, int dx, int dy, int columns, int rows) = 0;
    // Comes before an array whose steps don't run along the axes of the parent. The signal setSteps() gives an array
    // its steps at any angle.
    virtual void writeSteps(QPoint columnStep, QPoint rowStep) = 0;
    // Of the element that was written last. They come back through the signal setProperties() after that element, or
    // after each one that an array has become.
    virtual void writeProperties(QString properties) = 0;

    // --- Writing a sheet. Data and connections belong to the last placement. A device without a name is "unnamed".
    virtual void createSchematic(QString library, QString cell, QString view) = 0;
    virtual void writeNode(int number, QString name, int kind) = 0;  // 1: port, 2: global
    virtual void writeWire(QPolygon points, int node) = 0;
    virtual void writeWireDot(QPoint p) = 0;
    virtual void writeWireLabel(QString name, QPoint p, QPoint offset) = 0;
    virtual void writeGround(int node, QPoint p) = 0;
    virtual void writePort(int node, QPoint p, bool global) = 0;
    virtual void writePlacement(QString library, QString cell, QString view, QString device, QPoint p,
                                QString trans) = 0;
    virtual void writeDataString(QString name, QString value) = 0;
    virtual void writeDataInt(QString name, int value) = 0;
    virtual void writeDataDouble(QString name, double value) = 0;
    virtual void writeDataBool(QString name, bool value) = 0;
    virtual void writeDataPoint(QString name, QPoint value) = 0;
    virtual void writeConnection(int node, QString pin) = 0;

    // --- Writing a sheet or a symbol. Two corners: the smallest x and y, then the largest.
    virtual void writeText(QString text, QPoint p, QString color) = 0;
    virtual void writePolyline(QPolygon points, QString color) = 0;
    virtual void writePolygon(QPolygon points, QString color) = 0;  // not closed
    virtual void writeRect(int x1, int y1, int x2, int y2, QString color) = 0;
    virtual void writeCircle(int x1, int y1, int x2, int y2, QString color) = 0;

    // --- Writing a symbol
    virtual void createSymbol(QString library, QString cell, QString view) = 0;
    virtual void writePin(QString name, QPoint p) = 0;
    virtual void writeGlobalPin(QString name) = 0;
    virtual void writePinRect(int left, int top, int right, int bottom, QString name) = 0;  // the pin is its middle
    virtual void writePinPolygon(QPolygon points, QString name) = 0;
    virtual void writeLabel(QString text, QPoint offset) = 0;

    virtual void saveView() = 0;
};

#define oaPlugInCore_iid "org.maskwerk.oaPlugInCore/2.0"
Q_DECLARE_INTERFACE(oaPlugInCore, oaPlugInCore_iid)

// The signals are the slots of oaPlugInHelper, with the same names and types.
