/*
 * Writes the current cell of a design as a view of an OpenAccess library. save picks the view with
 * targetOf, and writeLayout sends the units, the nets, the elements and at last saveView.
 * References only name the view of the cell that they place. These views collect in masters, which
 * lacksPlacedCells checks afterwards, while unplaced starts with the devices of the netlist and
 * loses each one that a reference has. An exception makes the save fail, whereas a loss in the
 * report still lets it end as partly done.
 */
#include "components/component.h"
#include "components/components.h"
#include "database/box.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "fileio/loadProgress.h"
#include "geometry/lastingProperties.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "openaccess/cellOrigin.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaPlugInCore.h"
#include "openaccess/oaView.h"
#include "openaccess/transfer.h"
#include "setup/setup.h"

#include <QHash>

#include <algorithm>
#include <cstdio>
#include <functional>

// The current cell on its way to OpenAccess. Cells that it places are only named there.

// A new cell belongs to the component of its name, whose layout lies beside its sheet.
oaView oaPlugInHelper::targetOf(const QString& library, const cell* c) {
    oaView target{library, {}, "razive", {}};
    // save puts the place into the properties of the cell with addTo, so a cell that was saved
    // before goes back to the same view.
    target.takeFrom(c->properties);
    if (!target.cell.isEmpty()) return target;
    target.cell = c->cellName;
    const bool isComponent = oaAPI::existComponent(target.library, target.cell);
    const component* const block =
        isComponent ? components::findComponent(target.cell, target.library + ".oa") : nullptr;
    if (block) {
        // The layout takes library and cell from the component's sheet but keeps its own view. A
        // component whose sheet has no view goes on to besideRenamed, like a cell without a
        // component.
        const QReadLocker guard(&component::lock);
        if (const oaView sheet = sheetOf(*block); !sheet.view.isEmpty())
            return {sheet.library, sheet.cell, target.view, {}};
    }
    return besideRenamed(target, &oaView::exists);
}
oaView oaPlugInHelper::targetOf(const layoutDesign* design) { return targetOf(design->libname, design->currentCell); }

// Libraries make such a cell for each use. No view has it.
static bool isParametric(const cell* c) { return !std::ranges::all_of(c->properties, &propertyItem::isNum); }

fileResult oaPlugInHelper::save(layoutDesign* design, const netList* cellNetlist) {
    const transfer working(this);
    drawing = design;
    cell* const c = design->currentCell;
    report.setTitle(tr("Save of OpenAccess.Cell") + " \"" + c->cellName + '"');
    // Stays like this when something throws, as the result is only set at the end of the try
    // block.
    fileResult result = fileResult::failed;
    try {
        const oaView target = targetOf(design);
        if (setup::debug)
            std::printf("save start (%s): %s %s %s\n", qPrintable(c->cellName), qPrintable(target.library),
                        qPrintable(target.cell), qPrintable(target.view));
        // Thrown before the first write, so the library isn't touched by such a save.
        if (isParametric(c)) throw fileFailure(tr("Parametric cell can not be saved"));
        writeLayout(target, cellNetlist);
        design->files.remember(oaAPI::getViewFile(target), target.name());
        target.addTo(&c->properties, {1, 3, 4});  // only now: it never leaves a library that it has once been in
        report.addItem(tr("Saved to OpenAccess"), severity::information,
                       target.library + ' ' + target.cell + ' ' + target.view);
        // Must come before lacksPlacedCells, which adds its losses to the same report: here only
        // those of the cell itself count.
        cellOrigin::remember(design, c, !report.hasLoss());
        const bool isIncomplete = lacksPlacedCells();
        const bool wereSaved = cellOrigin::hadAllOthers(design);
        const bool areLost = wereSaved && !cellOrigin::areOthersStillThere(design);
        if (areLost || isIncomplete) design->setUnsaved();  // it may have the only ones now
        result = wereSaved && !areLost && !report.hasLoss() ? fileResult::done : fileResult::partly;
    } catch (const std::exception& e) {
        report.abort(fileFailure::textOf(e));
    }
    report.showReport();
    return result;
}

// Nets of a layout go by their names. The ground of a sheet has a made-up one, which others would take for any net.
static QString netName(const netList& n, int node) {
    const bool isGround = node == 0 && n.origin == netList::schematic && !n.isExternalNode(node);
    return isGround ? QStringLiteral("0") : n.getNodeName(node);
}

// Works on a copy, so the element keeps the properties that aren't saved. The call to the plug-in
// names no element and therefore has to follow directly after the one that wrote it.
void oaPlugInHelper::writeProperties(element& e) {
    QList<propertyItem> lasting = e.properties;
    lasting.removeIf(std::not_fn(isLasting));
    // One of the user that looks the same stays, with another one behind it.
    if (const txt* t = e.getText(); t && (t->width < 0 || (!lasting.isEmpty() && isPixelHeight(lasting.last())))) {
        propertyItem height(pixelHeight);
        // A width of -12 is stored as -12 and a width of 5 as 0. The 0 is only there for
        // setProperties to take off, so that it leaves the user's property before it alone.
        height.setValue(std::min(*t->width, 0));
        lasting.append(height);
    }
    if (!lasting.isEmpty()) plugIn->writeProperties(propertiesToString(lasting));
}

// Whoever opens the saved one finds them empty, or as they were.
bool oaPlugInHelper::lacksPlacedCells() {
    bool lacks = false;
    for (const auto& [c, master] : masters.asKeyValueRange()) {
        if (cellOrigin::hasAll(drawing, c)) continue;
        const bool isThere = master.exists();
        // Parametric cells can't be saved from here, so it is enough that the library has one.
        if (isThere && isParametric(c)) continue;
        report.addLoss(isThere ? tr("The library may have another version of a placed cell: save that, too.")
                               : tr("The library lacks a placed cell: save that, too."),
                       c->cellName);
        lacks = true;
    }
    return lacks;
}

void oaPlugInHelper::writeLayout(const oaView& target, const netList* cellNetlist) {
    requireLibrary(target);
    QStringList nodes, pinNodes;
    // The set is a member and may still hold devices of an earlier save.
    unplaced.clear();
    if (cellNetlist) {
        for (const netListNode& node : cellNetlist->nodes) {
            nodes += netName(*cellNetlist, node.number);
            if (node.kind == netListNode::external || node.kind == netListNode::global) pinNodes += nodes.last();
        }
        for (const netListDevice& device : cellNetlist->devices) unplaced.insert(device.devicename);
    }
    plugIn->writeUnits(drawing->userunits, drawing->databaseunits);
    plugIn->createRazive(target.library, target.cell, target.view, cellNetlist, nodes, pinNodes);
    for (element* e : drawing->currentCell->elements()) {
        loadProgress::endWhenAborted();
        writeElement(e, cellNetlist);
    }
    // Only now is it known which devices had no reference. Going through the netlist instead of
    // the set keeps the messages in its order.
    if (cellNetlist)
        for (const netListDevice& device : cellNetlist->devices)
            if (unplaced.contains(device.devicename))
                report.addItem(tr("unplaced cell not saved"), severity::error, device.devicename);
    plugIn->saveView();
}

// With its magnification. Without a height of its own, a text has the same one on the screen at any.
static int letterHeight(const txt& t) {
    // A width of 100 at scale 2 gives 200. The result is at least 1 for a text with a height,
    // because 0 means that it has none.
    return t.width > 0 ? std::max(roundAway(t.width * t.trans->getScale()), 1) : 0;
}

void oaPlugInHelper::writeElement(element* e, const netList* cellNetlist) {
    // Without the casts, numbers from 32768 on that are kept in a short would come out negative.
    const int layer = quint16(e->layerNum), datatype = quint16(e->datatype);
    if ((e->isShape() || e->isText()) && !layers::contains(layer))
        return report.addLoss(tr("layers above 1023 can not be saved in OpenAccess"), QString::number(layer));
    if (const box* b = e->getBox()) {
        plugIn->writeRaziveBox(b->rect, layer, datatype);
    } else if (e->isPolygon()) {
        if (!e->correct()) return;  // it covers nothing
        QPolygon points = e->getPoints();
        points.removeLast();
        plugIn->writeRazivePolygon(layer, datatype, points);
    } else if (e->isPath()) {
        plugIn->writeRazivePath(e->getPoints(), e->getWidth(), layer, datatype, e->getCap());
    } else if (const txt* t = e->getText()) {
        plugIn->writeRaziveText(layer, datatype, t->name, t->pos, t->presentation, transToString(t->trans),
                                letterHeight(*t));
    } else if (e->isCellref() || e->isCellrefArray()) {
        // Returns here because writeReference and writeArray write the properties themselves:
        // going on would send them twice.
        return writeReference(e, cellNetlist);
    }
    writeProperties(*e);
}

void oaPlugInHelper::reportScale(const strans& t) {
    // Only reports the loss: the reference is written all the same.
    if (t.getScale() != 1) report.addLoss(tr("magnification can not be saved in OpenAccess"));
}

void oaPlugInHelper::writeReference(element* e, const netList* cellNetlist) {
    // Stands for a reference whose cell isn't in the design: its name is then looked for in the
    // design's own library.
    oaView master{drawing->libname, e->getName(), "razive", {}};
    QStringList names, values;
    if (cell* const c = e->depend()) {
        // The target is worked out once for each cell, however often it is placed. The entry is
        // also what lacksPlacedCells checks later.
        if (!masters.contains(c)) masters[c] = targetOf(drawing->libname, c);
        master = masters[c];
        for (const propertyItem& p : c->properties) {
            // Skips names and values together, so that both lists stay equally long.
            if (p.nameKind() != propertyItem::textName) continue;
            names += p.getString();
            values += p.getValueString();
        }
    }
    if (master.cell.isEmpty()) return report.addLoss(tr("Reference without a cell is not saved."));
    const strans t = e->getTrans();
    reportScale(t);
    QString device = e->getDeviceName();
    // Needs the name as the netlist has it, so it comes before a made-up one is emptied.
    unplaced.remove(device);
    if (isMadeUp(device)) device = "";
    // Arrays leave here, before the pins: they are written without nets.
    if (const cellrefArray* a = e->getCellrefArray()) return writeArray(*a, master, device, names, values);
    QStringList pins, nets;
    const int number = cellNetlist ? cellNetlist->getDeviceNum(device) : -1;
    if (number >= 0) {
        for (const netListDeviceConnection& pin : cellNetlist->devices[number].connections) {
            pins += pin.name;
            nets += netName(*cellNetlist, pin.node);
        }
    }
    plugIn->writeCellRef(master.library, master.cell, master.view, e->getCellref()->pos, transToString(t), device,
                         names, values, pins, nets);
    writeProperties(*e);
}

void oaPlugInHelper::writeArray(cellrefArray a, const oaView& master, const QString& device, const QStringList& names,
                                const QStringList& values) {
    // The array came by value, so this tidies a copy and the design keeps its own.
    a.clean();
    // A step counts only if there is more than one column or row. With one column, a column step
    // of (10, 5) doesn't matter, but with three it needs writeSteps, since the call below would
    // send just the 10.
    const bool followsAxes = (a.nx == 1 || !a.columnStep->y()) && (a.ny == 1 || !a.rowStep->x());
    if (!followsAxes) plugIn->writeSteps(a.columnStep, a.rowStep);
    plugIn->writeCellRefArray(master.library, master.cell, master.view, a.pos, transToString(a.trans), device, names,
                              values, a.columnStep->x(), a.rowStep->y(), a.nx, a.ny);
    writeProperties(a);
}
