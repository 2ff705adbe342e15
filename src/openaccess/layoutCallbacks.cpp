/*
 * Turns the callbacks of the plug-in into cells, shapes and references of the design in drawing.
 * addCell opens a cell as targetCell, shapes and references go into it, and endCell returns to the
 * one that was open before. The newest element stays in lastElement, where setProperties and
 * setSteps find it, so they have to come before the next element. Without an open cell, the
 * callbacks for shapes and references do nothing.
 */
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "fileio/loadProgress.h"
#include "layers/layers.h"
#include "openaccess/cellOrigin.h"
#include "openaccess/oaPlugInCore.h"
#include "openaccess/oaPlugInHelper.h"
#include "schematic/sheet.h"

#include <utility>

// A layout on its way from the plug-in into the design.

void oaPlugInHelper::disableLayer(int layer) { layers::getNum(layer)->disable(); }
void oaPlugInHelper::enableLayer(int layer) { layers::getNum(layer)->enable(); }
void oaPlugInHelper::setLayerName(int layer, QString name) { layers::getNum(layer)->setName(name); }

void oaPlugInHelper::setUnits(double userunits, double databaseunits) {
    // Written as "not above 0" so that a NaN is turned away, too. The units are taken both or not
    // at all.
    if (!drawing || !(userunits > 0) || !(databaseunits > 0)) return;
    drawing->userunits = userunits;
    drawing->databaseunits = databaseunits;
}

void oaPlugInHelper::setCurrentCell(QString name) {
    if (cell* c = cellMap.value(name)) drawing->currentCell = c;
}

void oaPlugInHelper::addCell(QString name) {
    if (!drawing) return;
    // Cells can nest: when B starts inside A, A waits on the stack until endCell closes B.
    if (targetCell) cellStack.append(targetCell);
    // A second cell of the same name takes over the entry in cellMap, and later references by that
    // name go to it.
    targetCell = cellMap[name] = drawing->addCell()->thisCell;
    targetCell->cellName = name;
}

// With nothing on the stack, targetCell becomes null. requireWhole relies on this to tell that
// each cell was closed.
void oaPlugInHelper::endCell() { targetCell = cellStack.isEmpty() ? nullptr : cellStack.takeLast(); }

void oaPlugInHelper::existCell(QString name) { plugIn->setCellExists(cellMap.contains(name)); }

// Only notes where the cell comes from. At the end of the load, addMissingCells makes an empty
// cell with this origin if the name is still missing.
void oaPlugInHelper::missingCell(QString name, QString library, QString cell, QString view) {
    missingCells[name] = {library, cell, view, {}};
}

// --- Properties ---

void oaPlugInHelper::addProperty(const propertyItem& item) {
    if (targetCell) targetCell->properties.append(item);
    if (targetSheet) targetSheet->properties.append(item);
}

void oaPlugInHelper::addCellData(QString name, QString value) { addProperty({name, value}); }
void oaPlugInHelper::addCellNumData(int number, QString value) { addProperty({number, value}); }

void oaPlugInHelper::addCellDataInt(QString name, int value) {
    propertyItem item(name);
    item.setValue(value);
    addProperty(item);
}

void oaPlugInHelper::addCellDataFloat(QString name, float value) {
    propertyItem item(name);
    item.setValue(value);
    addProperty(item);
}

// --- Shapes ---

void oaPlugInHelper::add(element* e, int datatype) {
    lastElement = e;
    // A datatype outside 16 bits, such as the -1 from place, leaves the element's own. 65535 is
    // stored as the short -1, and writeElement turns it back into 65535.
    if (datatype >= 0 && datatype <= 0xffff) e->setDatatype(short(datatype));
    if (progress) progress->count();
}

// Plug-ins know the limit, but a view can be damaged.
static int existing(int layer) {
    // Runs while the arguments are worked out, so a bad layer throws before the cell gets a shape.
    if (layers::contains(layer)) return layer;
    throw fileFailure(oaPlugInHelper::tr("A shape is on layer %1, but there are only 0 to 1023.").arg(layer));
}

void oaPlugInHelper::addBox(int left, int bottom, int width, int height, int layer, int datatype) {
    if (targetCell) add(targetCell->addBox(left, bottom, width, height, existing(layer)), datatype);
}

void oaPlugInHelper::addPolygon(QPolygon points, int layer, int datatype) {
    if (targetCell) add(targetCell->addPolygon(pointArray(points), existing(layer)), datatype);
}

void oaPlugInHelper::addPath(QPolygon points, int layer, int datatype, int width, int caps, int beginExtension,
                             int endExtension) {
    if (!targetCell) return;
    if (points.size() == 1) points.append(QPoint(points.first()));  // a dot
    add(targetCell->addPath(pointArray(points), existing(layer)), datatype);
    lastElement->setWidth(width);
    lastElement->setCap(caps);
    if (beginExtension || endExtension) lastElement->expandCaps(beginExtension, endExtension);
}

void oaPlugInHelper::addText(QString text, QPoint p, int width, int layer, int datatype, int alignment, QString trans) {
    if (!targetCell) return;
    add(targetCell->addText(existing(layer), p, text), datatype);
    lastElement->setWidth(width);
    lastElement->setPresentation(alignment);
    lastElement->setTrans(toTrans(trans));
}

// A reference has got its device already: others may have given that another name.
void oaPlugInHelper::setProperties(QString properties) {
    if (!targetCell || !lastElement) return;
    // Must be read before the new list goes in, because the device name can change with the
    // properties.
    const QString device = lastElement->getDeviceName();
    QList<propertyItem> list = toProperties(properties);
    if (list.isEmpty())
        throw fileFailure(tr("The view %1 has damaged properties.").arg(cellOrigin::nameOf(targetCell)));
    // writeProperties puts the height of a text last, so only the last one is taken off. One of
    // the user that looks the same and stands before it stays. A height of 0 is dropped without
    // touching the width.
    if (lastElement->isText() && isPixelHeight(list.last()))
        if (const int height = list.takeLast().getValueInt(); height < 0) lastElement->setWidth(height);
    lastElement->properties = list;
    const bool isReference = lastElement->isCellref() || lastElement->isCellrefArray();
    const QString kept = lastElement->getDeviceName();
    // A reference placed as "M1" whose stored properties say "M2" becomes "M1" again. If it was
    // placed without a device, a name from the properties goes, unless it is a made-up one.
    if (!isReference || kept == device) return;
    if (!device.isEmpty())
        lastElement->setDeviceName(device);
    else if (!isMadeUp(kept))
        lastElement->removeDeviceName();  // another part of its array is the device
}

// --- References. One to a cell that isn't there yet keeps the name, and finds it at the end. ---

void oaPlugInHelper::place(element* reference, const strans& t, const QString& name, const QString& device) {
    if (!reference->depend()) reference->setName(name);
    reference->setTrans(t);
    if (!device.isEmpty()) reference->setDeviceName(device);
    add(reference, -1);
}

void oaPlugInHelper::addCellRef(QString name, QPoint p, QString trans, QString device) {
    if (targetCell) place(targetCell->addCellref(cellMap.value(name), p), toTrans(trans), name, device);
}

void oaPlugInHelper::addCellRefArray(QString name, QPoint p, int dx, int dy, int nx, int ny, QString trans,
                                     QString device) {
    if (!targetCell) return;
    const strans t = toTrans(trans);
    // At 90 or 270 degrees the counts change places: 4 by 2 goes in as 2 by 4. At other angles
    // they stay.
    if (t.getAngle() == 90 || t.getAngle() == 270) std::swap(nx, ny);
    const QPoint corner = p + t.mapIn(QPoint(dx, dy));
    place(targetCell->addCellrefArray(cellMap.value(name), p, corner, nx, ny), t, name, device);
}

// Completes an array whose steps don't follow the axes, since addCellRefArray takes just one dx
// and one dy. It must come after that call, and does nothing if the last element isn't an array.
void oaPlugInHelper::setSteps(QPoint columnStep, QPoint rowStep) {
    cellrefArray* const a = targetCell && lastElement ? lastElement->getCellrefArray() : nullptr;
    if (!a) return;
    a->columnStep = columnStep;
    a->rowStep = rowStep;
    a->clean();
}
