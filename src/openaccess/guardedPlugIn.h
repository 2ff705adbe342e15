/*
 * Stands between the program and a plug-in object and hands each overridden call on to it. The
 * overrides do no work of their own: they give pass the address of the same oaPlugInCore method
 * and their arguments, and pass runs the call inside callPlugIn. The only state is the pointer to
 * the wrapped object. The order of calls goes through unchanged, so callers still have to keep it,
 * for example writeUnits, createRazive, the shapes and then saveView for a layout.
 */
#pragma once

#include "openaccess/oaPlugInCore.h"
#include "openaccess/transfer.h"

#include <type_traits>
#include <utility>

// The plug-in as the program calls it. Plug-ins throw anything: here it ends as the exception of a failed file.
class guardedPlugIn : public oaPlugInCore {
 public:
    // Only stores the pointer. This class neither checks nor deletes it, so the wrapped plug-in
    // must be there for as long as calls are made through this object.
    explicit guardedPlugIn(oaPlugInCore* p) : plugIn(p) {}

    // Returning the result of a void call is allowed in C++, which lets methods with and without
    // an answer share the one pass. The method pointer names a virtual method, so the call reaches
    // the plug-in's own override.
    void setDebug(bool on) override { return pass(&oaPlugInCore::setDebug, on); }
    QString about() override { return pass(&oaPlugInCore::about); }
    QStringList getLibs() override { return pass(&oaPlugInCore::getLibs); }
    QStringList getCellNames(QString library) override { return pass(&oaPlugInCore::getCellNames, library); }
    QStringList getViewNames(QString library, QString cell) override {
        return pass(&oaPlugInCore::getViewNames, library, cell);
    }
    QStringList getComponents(QString library, QString path) override {
        return pass(&oaPlugInCore::getComponents, library, path);
    }
    QString getViewType(QString library, QString cell, QString view) override {
        return pass(&oaPlugInCore::getViewType, library, cell, view);
    }
    QString getLibPath(QString library) override { return pass(&oaPlugInCore::getLibPath, library); }
    bool isLib(QString path) override { return pass(&oaPlugInCore::isLib, path); }
    // The plug-in gets the caller's own pointers. What it writes through them stays in the
    // caller's strings, even when it throws afterwards.
    bool isOaLibrary(QString path, QString* library, QString* libraryPath) override {
        return pass(&oaPlugInCore::isOaLibrary, path, library, libraryPath);
    }
    QString registerLibrary(QString folder) override { return pass(&oaPlugInCore::registerLibrary, folder); }
    bool checkLib(QString library, QString path, bool flag) override {
        return pass(&oaPlugInCore::checkLib, library, path, flag);
    }
    bool existComponent(QString library, QString cell) override {
        return pass(&oaPlugInCore::existComponent, library, cell);
    }
    void removeRaziveData(QString library, QString cell) override {
        return pass(&oaPlugInCore::removeRaziveData, library, cell);
    }
    void writeRaziveData(QString library, QString cell, QString text) override {
        return pass(&oaPlugInCore::writeRaziveData, library, cell, text);
    }
    // Both loads of oaPlugInHelper call this with 1024 layers and 256 datatypes before they ask
    // for any cell.
    void setLayerLimits(int layers, int datatypes) override {
        return pass(&oaPlugInCore::setLayerLimits, layers, datatypes);
    }
    void setGlobalNodes(QString names) override { return pass(&oaPlugInCore::setGlobalNodes, names); }
    // This is how oaPlugInHelper::existCell answers the plug-in: the result goes back through this
    // call, not as a return value.
    void setCellExists(bool exists) override { return pass(&oaPlugInCore::setCellExists, exists); }
    QString importLayer(QString file, int layers) override { return pass(&oaPlugInCore::importLayer, file, layers); }
    // Returns nothing: the cells arrive through the callbacks of oaPlugInHelper, which collect
    // them in cellMap. The caller then checks that no cell was left open and that the map isn't
    // empty.
    void loadRazive(QString library, QString cell, QString view, QString path) override {
        return pass(&oaPlugInCore::loadRazive, library, cell, view, path);
    }
    void loadSchematic(QString library, QString cell, QString view, QString path) override {
        return pass(&oaPlugInCore::loadSchematic, library, cell, view, path);
    }
    // The cell comes before the library here, the other way round than in the neighbouring
    // methods. Both are strings, so the compiler accepts them swapped.
    void loadComponent(QString cell, QString library) override {
        return pass(&oaPlugInCore::loadComponent, cell, library);
    }
    void loadCellNetlist(QString library, QString cell, QString view) override {
        return pass(&oaPlugInCore::loadCellNetlist, library, cell, view);
    }
    // The answer is the name under which loadLibrary looks up the finished cell in cellMap.
    QString loadDeviceCell(QString library, QString cell, QString view, QString path, QStringList names,
                           QStringList values) override {
        return pass(&oaPlugInCore::loadDeviceCell, library, cell, view, path, names, values);
    }
    void writeUnits(double userunits, double databaseunits) override {
        return pass(&oaPlugInCore::writeUnits, userunits, databaseunits);
    }
    // writeLayout fills nodes with the net names of the whole netlist, and pinNodes with those of
    // its external and global nodes. Without a netlist both lists are empty and hasNetlist is
    // false.
    void createRazive(QString library, QString cell, QString view, bool hasNetlist, QStringList nodes,
                      QStringList pinNodes) override {
        return pass(&oaPlugInCore::createRazive, library, cell, view, hasNetlist, nodes, pinNodes);
    }
    void writeRaziveBox(QRect r, int layer, int datatype) override {
        return pass(&oaPlugInCore::writeRaziveBox, r, layer, datatype);
    }
    // writeElement takes the last point off the list before this call, so a polygon kept as four
    // points arrives with three.
    void writeRazivePolygon(int layer, int datatype, QPolygon points) override {
        return pass(&oaPlugInCore::writeRazivePolygon, layer, datatype, points);
    }
    // Here the width stands before the layer, while the addPath callback takes it after the
    // datatype. All of them are int, so a mix-up compiles.
    void writeRazivePath(QPolygon points, int width, int layer, int datatype, int cap) override {
        return pass(&oaPlugInCore::writeRazivePath, points, width, layer, datatype, cap);
    }
    // A width of 0 stands for a text without a height of its own. A height below 0 doesn't come
    // this way but as the last property of the text.
    void writeRaziveText(int layer, int datatype, QString text, QPoint p, int presentation, QString trans,
                         int width) override {
        return pass(&oaPlugInCore::writeRaziveText, layer, datatype, text, p, presentation, trans, width);
    }
    // Names and values belong together by index, and so do pins and nets. The last two lists are
    // empty for a device that isn't in the netlist.
    void writeCellRef(QString library, QString cell, QString view, QPoint p, QString trans, QString device,
                      QStringList names, QStringList values, QStringList pins, QStringList nets) override {
        return pass(&oaPlugInCore::writeCellRef, library, cell, view, p, trans, device, names, values, pins, nets);
    }
    // The array has only the x of its column step and the y of its row step here. Steps of (100,
    // 20) and (0, 50) give dx 100 and dy 50, so writeArray announces the full steps with
    // writeSteps first.
    void writeCellRefArray(QString library, QString cell, QString view, QPoint p, QString trans, QString device,
                           QStringList names, QStringList values, int dx, int dy, int columns, int rows) override {
        return pass(&oaPlugInCore::writeCellRefArray, library, cell, view, p, trans, device, names, values, dx, dy,
                    columns, rows);
    }
    void createSchematic(QString library, QString cell, QString view) override {
        return pass(&oaPlugInCore::createSchematic, library, cell, view);
    }
    void writeNode(int number, QString name, int kind) override {
        return pass(&oaPlugInCore::writeNode, number, name, kind);
    }
    void writeWire(QPolygon points, int node) override { return pass(&oaPlugInCore::writeWire, points, node); }
    void writeWireDot(QPoint p) override { return pass(&oaPlugInCore::writeWireDot, p); }
    void writeWireLabel(QString name, QPoint p, QPoint offset) override {
        return pass(&oaPlugInCore::writeWireLabel, name, p, offset);
    }
    void writeGround(int node, QPoint p) override { return pass(&oaPlugInCore::writeGround, node, p); }
    void writePort(int node, QPoint p, bool global) override { return pass(&oaPlugInCore::writePort, node, p, global); }
    // Device comes before the point and trans after it, whereas writeCellRef has trans and then
    // device after the point.
    void writePlacement(QString library, QString cell, QString view, QString device, QPoint p, QString trans) override {
        return pass(&oaPlugInCore::writePlacement, library, cell, view, device, p, trans);
    }
    void writeDataString(QString name, QString value) override {
        return pass(&oaPlugInCore::writeDataString, name, value);
    }
    void writeDataInt(QString name, int value) override { return pass(&oaPlugInCore::writeDataInt, name, value); }
    void writeDataDouble(QString name, double value) override {
        return pass(&oaPlugInCore::writeDataDouble, name, value);
    }
    void writeDataBool(QString name, bool value) override { return pass(&oaPlugInCore::writeDataBool, name, value); }
    void writeDataPoint(QString name, QPoint value) override {
        return pass(&oaPlugInCore::writeDataPoint, name, value);
    }
    void writeConnection(int node, QString pin) override { return pass(&oaPlugInCore::writeConnection, node, pin); }
    void writeText(QString text, QPoint p, QString color) override {
        return pass(&oaPlugInCore::writeText, text, p, color);
    }
    void writePolyline(QPolygon points, QString color) override {
        return pass(&oaPlugInCore::writePolyline, points, color);
    }
    void writePolygon(QPolygon points, QString color) override {
        return pass(&oaPlugInCore::writePolygon, points, color);
    }
    void writeRect(int x1, int y1, int x2, int y2, QString color) override {
        return pass(&oaPlugInCore::writeRect, x1, y1, x2, y2, color);
    }
    void writeCircle(int x1, int y1, int x2, int y2, QString color) override {
        return pass(&oaPlugInCore::writeCircle, x1, y1, x2, y2, color);
    }
    void createSymbol(QString library, QString cell, QString view) override {
        return pass(&oaPlugInCore::createSymbol, library, cell, view);
    }
    void writePin(QString name, QPoint p) override { return pass(&oaPlugInCore::writePin, name, p); }
    void writeGlobalPin(QString name) override { return pass(&oaPlugInCore::writeGlobalPin, name); }
    // Takes four edges, unlike the addBox callback, which takes a corner, a width and a height.
    void writePinRect(int left, int top, int right, int bottom, QString name) override {
        return pass(&oaPlugInCore::writePinRect, left, top, right, bottom, name);
    }
    void writePinPolygon(QPolygon points, QString name) override {
        return pass(&oaPlugInCore::writePinPolygon, points, name);
    }
    void writeLabel(QString text, QPoint offset) override { return pass(&oaPlugInCore::writeLabel, text, offset); }
    // The last call of a save: an exception while the elements are written means that it isn't
    // reached.
    void saveView() override { return pass(&oaPlugInCore::saveView); }

 private:
    // Answer and Parameters follow from the method pointer alone. The type_identity_t keeps the
    // values out of the deduction, so they convert to the declared types instead of clashing with
    // them.
    template <class Answer, class... Parameters>
    Answer pass(Answer (oaPlugInCore::*call)(Parameters...), std::type_identity_t<Parameters>... values) {
        // The values are copies that belong to pass, so they can be moved on. The lambda refers to
        // them and must run before pass returns, and only once: a second run would find strings
        // that have been moved from.
        return callPlugIn([&] { return (plugIn->*call)(std::move(values)...); });
    }

    oaPlugInCore* plugIn;
};
