/*
 * Builds a sheet from the calls that arrive while a schematic is read. Each add method puts an
 * element on targetSheet and keeps it in lastSElement; the set methods then complete that element,
 * so its data has to follow it before the next one is added. Without a target sheet nothing is
 * added.
 */
#include "openaccess/oaPlugInHelper.h"
#include "schematic/componentPlacement.h"
#include "schematic/sheet.h"

// A sheet on its way from the plug-in.

void oaPlugInHelper::addWire(QPolygon points) {
    if (targetSheet) lastSElement = targetSheet->addWire(pointArray(points));
}
void oaPlugInHelper::addPort(QPoint p, QString name) {
    if (targetSheet) lastSElement = targetSheet->addPort(p, name);
}
void oaPlugInHelper::addGround(QPoint p) {
    if (targetSheet) lastSElement = targetSheet->addGround(p);
}
void oaPlugInHelper::addRect(QPoint p1, QPoint p2, QString color) {
    if (targetSheet) lastSElement = targetSheet->addRect(p1, p2, toColor(color));
}
void oaPlugInHelper::addCircle(QPoint p1, QPoint p2, QString color) {
    if (targetSheet) lastSElement = targetSheet->addCircle(p1, p2, toColor(color));
}
void oaPlugInHelper::addText(QPoint p, QString color, QString text) {
    if (targetSheet) lastSElement = targetSheet->addText(p, toColor(color), text);
}
void oaPlugInHelper::addPolyline(QPolygon points, QString color) {
    if (targetSheet) lastSElement = targetSheet->addPolyline(pointArray(points), toColor(color));
}
void oaPlugInHelper::addPolygon(QPolygon points, QString color) {
    if (targetSheet) lastSElement = targetSheet->addPolygon(pointArray(points), toColor(color));
}
void oaPlugInHelper::addArc(QPolygon points, QString color) {
    if (targetSheet) lastSElement = targetSheet->addArc(pointArray(points), toColor(color));
}

// Name and offset come with the label here, so they are set at once instead of through
// setDataString and setDataPoint.
void oaPlugInHelper::addWireLabel(QPoint p, QString name, QPoint offset) {
    if (!targetSheet) return;
    lastSElement = targetSheet->addWireLabel(p);
    lastSElement->addParameter("name", name);
    lastSElement->moveLabel(offset);
}

// Looks for the component, which may come out of OpenAccess too.
void oaPlugInHelper::addPlacement(QString name, QString library, QPoint p, QString trans) {
    // Cleared first: without a target sheet, the parameters that follow would otherwise go to the
    // element added before.
    lastSElement = nullptr;
    if (targetSheet) lastSElement = targetSheet->addPlacement(name, library, p, toTrans(trans));
}

void oaPlugInHelper::setGlobal(bool global) {
    if (lastSElement) lastSElement->setGlobal(global);
}
// Devices keep values that their component doesn't know, but for those that name a missing component.
void oaPlugInHelper::setDataString(QString name, QString value) {
    if (!lastSElement) return;
    // Pin places are no ordinary parameter of a device: writePlacement stores them under this
    // name, and keepPins takes them back. The cast relies on the isDevice test before it.
    if (name == componentPlacement::pinPlaces && lastSElement->isDevice())
        static_cast<componentPlacement*>(lastSElement)->keepPins(value);
    else if (name == u"name" || name == u"lib")
        lastSElement->setParameter(name, value);
    else
        lastSElement->addParameter(name, value);
}
// Type 1 is the label offset; points of other types are passed over.
void oaPlugInHelper::setDataPoint(int type, QPoint p) {
    if (lastSElement && type == 1) lastSElement->setLabelOffset(p);
}
