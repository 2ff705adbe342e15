/*
 * Moves schematic sheets between OpenAccess and a design. Loading reads a view into a separate
 * sheet, compares its nets with the stored ones, finds its component and only then hands it to the
 * design. Saving picks the target view, works out what the schematic's own blocks are called in
 * the library, writes nets, elements and placements, and then the component with its symbol. Both
 * hold a transfer meanwhile, since they share the helper's targetSheet, netlist, blocks and
 * report. Losses in the report turn a finished save into a partial one.
 */
#include "components/component.h"
#include "components/components.h"
#include "database/element.h"
#include "formats/schematic/targetSheet.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaPlugInCore.h"
#include "openaccess/oaView.h"
#include "openaccess/sheetOrigin.h"
#include "openaccess/transfer.h"
#include "schematic/componentPlacement.h"
#include "schematic/drawingShape.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheet.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"
#include "setup/setup.h"

#include <QFileInfo>
#include <QScopedValueRollback>

#include <cstdio>
#include <utility>

// Sheets from and to OpenAccess.

// --- Reading ---

void oaPlugInHelper::readSheet(const oaView& v, sheet* into) {
    plugIn->setLayerLimits(1024, 256);
    // The add methods draw on targetSheet while loadSchematic runs. The old target returns at the
    // end, also after an exception, so isStored can read a sheet in the middle of a save.
    const QScopedValueRollback target(targetSheet, into);
    plugIn->loadSchematic(v.library, v.cell, v.view, v.path);
    into->sheetName = v.cell;
}

// schematicView is either the name of a view in the component's own cell or a full place in three
// parts: "analog|amp|schematic" gives library analog, cell amp and view schematic. With another
// number of parts, the whole text is taken as the view.
oaView oaPlugInHelper::sheetOf(const component& c) {
    const QStringList elsewhere = c.schematicView.split(u'|');
    if (elsewhere.size() == 3) return {elsewhere[0], elsewhere[1], elsewhere[2], {}};
    // A deleted component is looked for in the library that it was in before. The last three
    // characters are the ending: "analog.oa" becomes "analog".
    const QString& home = c.library == components::deletedLibrary ? c.origin.formerLibrary : c.library;
    return {home.chopped(3), toCellName(c.name), c.schematicView, {}};
}

// The component that has its texts from a view: they follow while that is edited. The user may have given it another
// name or library.
component* oaPlugInHelper::blockOf(const oaView& v) {
    const component kept = oaAPI::getBlock(v);
    // The component recorded for the view goes first, as it may have been renamed; after it comes
    // the one that is called like the cell.
    for (const auto& [name, library] : {std::pair(kept.name, kept.library), {v.cell, v.library + ".oa"}}) {
        if (name.isEmpty() || !plugIn->existComponent(library.chopped(3), name)) continue;
        component* const c = components::findComponent(name, library);
        // The name alone isn't enough: the component has to lead back to this very view, or else a
        // different one that happens to have the name would be taken.
        if (c && !c->isPartial() && sheetOf(*c).name() == v.name()) return c;
    }
    return nullptr;
}

// The view has the nets that the sheet had when it was saved. A component may have been replaced since.
void oaPlugInHelper::tellLostConnections(const oaView& v, sheet* read) {
    // loadCellNetlist fills this member, so it has to be empty before. The exchange below empties
    // it again and leaves the nets with the sheet.
    netlist = {};
    try {
        plugIn->loadCellNetlist(v.library, v.cell, v.view);
    } catch (const std::exception&) {
        return;  // the sheet is there all the same
    }
    // Nets as the wires and pins make them now, to be compared with those stored in the view.
    read->rebuildNetList();
    read->tellLostConnections(netlist, &report);
    read->storedNets = std::make_shared<netList>(std::exchange(netlist, {}));
}

fileResult oaPlugInHelper::load(const QString& fileName, schematicDesign* design, QString* library) {
    const transfer working(this);
    report.setTitle(tr("Open of OpenAccess schematic") + " \"" + fileName + '"');
    fileResult result = fileResult::failed;
    sheet read;  // joins the others when it is whole
    // The design and the library name stay untouched until the view has been read and its
    // component looked up. An exception up to there leaves the open schematic as it was.
    try {
        const oaView v = oaView::named(fileName, plugIn, "open schematic");
        readSheet(v, &read);
        tellLostConnections(v, &read);
        read.subComponent = blockOf(v);
        *library = v.library;
        design->files.remember(oaAPI::getViewFile(v), v.name());
        design->currentSheet = design->blankSheet();
        takeOver(design, design->currentSheet, &read);
        sheetOrigin::remember(design, design->currentSheet);
        result = fileResult::done;
    } catch (const std::exception& e) {
        report.abort(fileFailure::textOf(e));
    }
    report.showReport();
    return result;
}

// --- Writing ---

// A component that has got another name keeps its cell.
static bool isOfRenamed(const oaView& v) {
    const component* const c = oaAPI::findBlockIn(v.library, v.cell);
    return c && (c->getName() != v.cell || c->getLibrary() != v.library + ".oa");
}

// Gives the target back unchanged unless its cell belongs to a renamed component; isTaken is asked
// only about the numbered names. If amp belongs to such a component, amp_1 is tried, then amp_2,
// until one is neither taken nor of a renamed component.
oaView oaPlugInHelper::besideRenamed(oaView target, const std::function<bool(const oaView&)>& isTaken) {
    if (!isOfRenamed(target)) return target;
    const QString name = target.cell;
    int n = 1;
    do target.cell = name + '_' + QString::number(n++);
    while (isTaken(target) || isOfRenamed(target));
    return target;
}

// A new sheet goes to where neither a sheet nor another component is.
oaView oaPlugInHelper::targetOf(const QString& fileName, const sheet* s) {
    oaView target{{}, {}, "schematic", {}};
    // Without this ending, the library can only come from the sheet's properties. If they have
    // none either, it stays empty and save refuses.
    if (fileName.endsWith(".oa", Qt::CaseInsensitive)) target.library = oaAPI::libraryOf(fileName);
    target.takeFrom(s->properties);
    // A sheet that came from a view, or has been saved to one, goes back there. What follows is
    // for new sheets.
    if (!target.cell.isEmpty()) return target;
    target.cell = toCellName(s->sheetName);
    return besideRenamed(target, [s](const oaView& v) {
        const component* const c = s->subComponent;
        // The sheet's own component may already be in the cell; that doesn't make the cell taken.
        const bool isOwn = c && c->getName() == v.cell && c->getLibrary() == v.library + ".oa";
        return v.exists() || (!isOwn && oaAPI::existComponent(v.library, v.cell));
    });
}

// What OpenAccess calls a component. One that wasn't found is still the one that was asked for.
static oaView masterOf(const componentPlacement* placement) {
    QString name = placement->comp->getName(), library = placement->comp->getHome();
    if (placement->isMissing()) {
        // setDataString keeps the wanted name and library in these two parameters.
        if (const QString wanted = placement->getParameter("name"); !wanted.isEmpty()) name = wanted;
        if (const QString wanted = placement->getParameter("lib"); !wanted.isEmpty()) library = wanted;
    }
    const QString cell = oaPlugInHelper::toCellName(name);
    // A component of "analog.oa" is in library analog, under the view name that belongs to its own
    // name. One from a file such as "parts/logic.lib" gets library logic and a view name of its
    // own kind, which tells the two apart.
    if (library.endsWith(".oa")) return {library.chopped(3), cell, oaPlugInHelper::toViewName(name), {}};
    return {QFileInfo(library).baseName(), cell, "MaskwerkComponent", {}};
}

// Devices and wires. What is drawn beside them may have changed on the way.
static QStringList circuitOf(const sheet& s) {
    QStringList records;
    for (const sElement* e : s.elements())
        if (e->isDevice() || e->isWire() || e->isWireLabel() || e->isGround() || e->isPort()) records += e->write();
    // Sorted, so that two sheets with the same circuit match whatever the order of their elements.
    records.sort();
    return records;
}

// Whether the library has the sheet of a block as it is here.
bool oaPlugInHelper::isStored(const sheet* block, const oaView& target) {
    if (!target.exists()) return false;
    sheet stored;
    try {
        readSheet(target, &stored);
    } catch (const std::exception&) {
        return false;  // it is damaged
    }
    // Devices on the stored sheet refer to the library's components, those on the block to the
    // schematic's own. Each that stands for an own block is pointed at that block, or else the
    // records would differ although the circuit is the same. Other devices keep their component.
    QHash<QString, component*> own;  // that stand for those of the library
    for (const auto& [c, master] : blocks.asKeyValueRange()) own[master.name()] = c;
    for (sElement* e : stored.elements())
        if (auto* const device = e->isDevice() ? static_cast<componentPlacement*>(e) : nullptr)
            device->comp = own.value(masterOf(device).name(), device->comp);
    const std::unique_ptr<sheet> here = block->copy();
    here->rebuildNetList();  // ports go out with the names of their nets
    return circuitOf(*here) == circuitOf(stored);
}

// The schematic's own blocks are placed as what their sheets are in the library, or will be. Returns those that it
// lacks.
QStringList oaPlugInHelper::findBlocks(const QString& fileName, const schematicDesign* design) {
    // Has to run before writeSheet, since writePlacement takes the masters from blocks. The loop
    // over the sheets ends before any sheet is compared, because isStored needs the masters of all
    // blocks.
    QHash<const component*, const sheet*> stored;  // those whose components are there
    for (const sheetList* node = design->firstSheet; node; node = node->nextSheet) {
        const sheet* const s = node->thisSheet.get();
        if (!s->subComponent || s->subComponent->getHome() != components::internalLibrary) continue;
        const component c = s->componentIn(targetOf(fileName, s));
        const QString library = c.library.chopped(3);
        // Entered even if the library doesn't have the component yet: the placement then names the
        // place where a later save of the block will put it.
        blocks[s->subComponent] = {library, toCellName(c.name), toViewName(c.name), {}};
        if (plugIn->existComponent(library, c.name)) stored[s->subComponent] = s;
    }
    // A set, so that a block placed several times is compared and reported once.
    QSet<const component*> placed;
    for (const sElement* e : design->currentSheet->elements())
        if (const component* c = e->isDevice() ? static_cast<const componentPlacement*>(e)->comp : nullptr) placed += c;
    QStringList missing;
    for (const component* c : std::as_const(placed)) {
        if (c->getHome() != components::internalLibrary) continue;
        const sheet* const block = stored.value(c);
        // A block is missing when its component isn't in the library, or when the sheet there has
        // another circuit than the one here.
        if (!block || !isStored(block, targetOf(fileName, block))) missing += c->getName();
    }
    return missing;
}

// Whoever has placed the block out of the library sees it as it is there now. The sheet and the component's texts are
// saved by then: what fails here is for the next save.
void oaPlugInHelper::saveBlock(const oaView& target, component stored, component* own) {
    if (!components::isOpenAccess(stored.library)) return;
    components::addLib(stored.library);
    component* const known = components::findComponent(stored.name, stored.library);
    // Both symbols are fetched before readComponent overwrites the known component; afterwards
    // there would be nothing to compare.
    const auto before = known ? known->getSymbol() : nullptr, after = stored.getSymbol();
    if (!before || !after || before->shapes() != after->shapes()) setOldSymbol(stored, true);
    // Asked anew instead of using the comparison, as the mark may have been set before this save.
    const bool isOld = hasOldSymbol(stored);
    if (known) {
        known->readComponent(stored.writeComponent());
        known->remember();
        if (isOld) components::tellChange(known);
    }
    try {
        const QStringList views = plugIn->getViewNames(stored.library.chopped(3), toCellName(stored.name));
        // The symbol is written if it is marked as old, or if the cell has no view for it yet.
        if (isOld || !views.contains(toViewName(stored.name))) writeSymbol(&stored);
        // Needed only when the view doesn't already lead to its component.
        if (!blockOf(target)) oaAPI::writeBlock(stored);
    } catch (const std::exception& e) {
        report.addLoss(tr("The sheet is saved, but not the symbol of its component."), fileFailure::textOf(e));
    }
    // contentOf reads the component under the same lock. The flag is part of its hash, so it has
    // to be cleared before save calls sheetOrigin::remember.
    const QWriteLocker change(&component::lock);
    own->origin.isNewer = false;
}

// Where the schematic places its own block, wires end at the pins that it has here.
static void keepPins(schematicDesign* design, const oaView& target) {
    sheet* const s = design->currentSheet;
    bool isFree = s->subComponent->getLibrary() == components::internalLibrary;
    // A single placement anywhere in the design is enough to clear isFree, and then the pins stay
    // where they are here.
    design->forDevices([&](const componentPlacement& device) { isFree &= device.comp != s->subComponent; });
    if (isFree) s->keepPinsOf(target);
}

fileResult oaPlugInHelper::save(const QString& fileName, schematicDesign* design) {
    // False when the library no longer has the sheet's component. The sheet is still written, but
    // without the data of a block, and the report says so.
    const bool isKept = design->currentSheet->followLibrary();
    const transfer working(this);
    sheet* const s = design->currentSheet;
    if (s->sheetName.trimmed().isEmpty()) s->sheetName = design->freeName("noname_");
    report.setTitle(tr("Save of OpenAccess schematic") + " \"" + s->sheetName + '"');
    fileResult result = fileResult::failed;
    // Kept for the catch below, as blockOf may give the sheet a component before the writing
    // fails.
    component* const before = s->subComponent;
    try {
        const oaView target = targetOf(fileName, s);
        if (target.library.isEmpty()) throw fileFailure(tr("No OpenAccess sheet"));
        if (setup::debug)
            std::printf("save start (%s): %s %s %s\n", qPrintable(s->sheetName), qPrintable(target.library),
                        qPrintable(target.cell), qPrintable(target.view));
        const bool isNew = s->properties.isEmpty();
        // For a new sheet, any view at the target gets replaced. For one with a view, it counts
        // only if the file has changed since this schematic last read or wrote it.
        const bool replaces =
            isNew ? target.exists() : design->files.changedElsewhere(oaAPI::getViewFile(target), target.name());
        if (!before) s->subComponent = blockOf(target);
        if (s->subComponent) s->rebuildNetList();  // its texts
        const QStringList missing = findBlocks(fileName, design);
        const bool isBlock = isKept && s->isBlock();
        if (replaces && isBlock) keepPins(design, target);
        component block = isBlock ? s->componentIn(target) : component();
        if (replaces && isBlock && components::isOpenAccess(s->subComponent->getLibrary()))
            s->redrawIn(&block, target, isNew);
        writeSheet(s, target, block);
        // Comes after the sheet is written. saveBlock reports a failed symbol as a loss instead of
        // throwing, so the sheet still counts as saved.
        if (isBlock) saveBlock(target, block, s->subComponent);
        for (const QString& macro : isBlock ? s->subComponent->macros() : QStringList())
            if (!block.macros().contains(macro))
                report.addItem(tr("A macro of the block isn't stored: it may have come with a file."), severity::error,
                               macro);
        if (!isKept)
            report.addItem(
                tr("The library has no component of the sheet any more: \"Use as Component\" makes it again."),
                severity::error, target.cell);
        // Noted after writing, so that this save isn't taken for a change from elsewhere next
        // time.
        design->files.remember(oaAPI::getViewFile(target), target.name());
        // Has to come before sheetOrigin::remember, which finds the name of the view through these
        // properties. They also make the sheet no longer new.
        target.addTo(&s->properties, {1, 3});
        // The missing blocks are reported only after this: they concern other sheets and don't
        // make this one incomplete.
        sheetOrigin::remember(design, s, !report.hasLoss());
        for (const QString& block : missing)
            report.addLoss(tr("The library lacks the sheet of a block: save that, too."), block);
        const sheetOrigin::others others = sheetOrigin::othersOf(design);
        if (others.areLost) design->setModifyChanged();
        // Also partly done when this sheet is stored in full but another one has something that no
        // view holds.
        result = report.hasLoss() || !others.unsaved.isEmpty() ? fileResult::partly : fileResult::done;
    } catch (const std::exception& e) {
        s->subComponent = before;
        report.abort(fileFailure::textOf(e));
    }
    report.showReport();
    return result;
}

// The sheet's own nets may be older than its wires.
void oaPlugInHelper::writeSheet(const sheet* s, const oaView& target, const component& block) {
    requireLibrary(target);
    // The nets are rebuilt on a copy, as the sheet itself is const here. The elements below still
    // come from the sheet, and only their node numbers from the copy.
    const std::unique_ptr<sheet> nets = s->copy();
    nets->rebuildNetList();
    nets->netlist = nets->netlistWithMissing();
    plugIn->createSchematic(target.library, target.cell, target.view);
    // Nodes go out before the elements, because wires, grounds, ports and pins refer to them by
    // number.
    for (const netListNode& node : nets->netlist.nodes) {
        // 2 is a global net, 1 an external one and 0 a net inside the sheet.
        const int kind = node.kind == netListNode::global ? 2 : node.kind == netListNode::external ? 1 : 0;
        plugIn->writeNode(node.number, node.name, kind);
    }
    for (const sElement* e : s->elements()) writeElement(nets.get(), e);
    for (const QPoint dot : s->getWireDots()) plugIn->writeWireDot(dot);
    if (components::isOpenAccess(block.library))
        plugIn->writeRaziveData(block.library.chopped(3), block.name, block.textForLibrary());
    plugIn->saveView();
}

void oaPlugInHelper::writeElement(const sheet* nets, const sElement* e) {
    // Gives 0 for a point that has no net.
    const auto nodeAt = [nets](QPoint p) { return nets->nodeAtPoint.value(p, 0); };
    const pointArray points = e->getPoints();
    switch (e->getKind()) {
        case schematicKind::device:
            return writePlacement(nets, static_cast<const componentPlacement*>(e));
        case schematicKind::wire:
            // The first point is enough to find the net, as a wire belongs to one net along its
            // whole length.
            return plugIn->writeWire(points, nodeAt(points.value(0)));
        case schematicKind::wireLabel:
            return plugIn->writeWireLabel(e->getParameter("name"), e->getPoint(), points.value(1));
        case schematicKind::ground:
            return plugIn->writeGround(nodeAt(e->getPoint()), e->getPoint());
        case schematicKind::port:
            return plugIn->writePort(nodeAt(e->getPoint()), e->getPoint(), e->isGlobal());
        case schematicKind::bus:
        case schematicKind::busPort:
            // Leaves out the bus but goes on with the rest. The loss makes save answer partly, and
            // the sheet is remembered as not whole.
            return report.addLoss(tr("A bus cannot be used in OpenAccess"));
        default:
            writeDrawing(e);
    }
}

// What sheets and symbols draw alike.
void oaPlugInHelper::writeDrawing(const sElement* e, const QString& layer) {
    const QString color = layer + sElement::getColor(e->getColor());
    if (e->isText()) {
        plugIn->writeText(e->getParameter("text"), e->getPoint(), color);
        return;
    }
    // Elements that are neither texts nor drawing shapes are passed over without a report.
    const auto* shape = dynamic_cast<const drawingShape*>(e);
    if (!shape) return;
    pointArray points = shape->points;
    // Circles and rectangles go out as this box, so it doesn't matter which corners their points
    // stand for.
    const QRect box = points.boundingRect();
    if (e->isArc()) {
        // An arc is written as a polyline along its curve. With fewer than three points, the
        // points go out as they are.
        if (points.size() > 2) points = element::spirale(points[0], points[1], points[2], 5.0);
        plugIn->writePolyline(points, color);
    } else if (e->isPolyline()) {
        plugIn->writePolyline(points, color);
    } else if (e->isCircle()) {
        plugIn->writeCircle(box.left(), box.top(), box.right(), box.bottom(), color);
    } else if (e->isPolygon()) {
        // The last point is left out: five points go out as four. The maximum keeps the count at 0
        // for an empty array, where it would be -1.
        plugIn->writePolygon(points.first(std::max<qsizetype>(points.size() - 1, 0)), color);
    } else if (e->isRect()) {
        plugIn->writeRect(box.left(), box.top(), box.right(), box.bottom(), color);
    }
}

// --- Placements ---

void oaPlugInHelper::writeParameter(const componentParameter& p) {
    if (p.type == componentParameter::isInt) return plugIn->writeDataInt(p.name, p.intValue);
    if (p.type == componentParameter::isDouble) return plugIn->writeDataDouble(p.name, p.doubleValue);
    const bool isTrue = p.stringValue == u"true";
    // Only lists turn "true" and "false" into a bool; a plain string with the same text stays a
    // string.
    if (p.type == componentParameter::isList && (isTrue || p.stringValue == u"false"))
        return plugIn->writeDataBool(p.name, isTrue);
    plugIn->writeDataString(p.name, p.stringValue);
}

void oaPlugInHelper::writePlacement(const sheet* nets, const componentPlacement* placement) {
    if (!placement->comp) return report.addLoss(tr("not type, device omitted"));
    // The schematic's own blocks have their place in the library from findBlocks; for other
    // components it is derived from the placement.
    const oaView master = blocks.contains(placement->comp) ? blocks[placement->comp] : masterOf(placement);
    const QString& name = placement->devicename;
    const QString device = name.trimmed().isEmpty() ? QStringLiteral("unnamed") : name;
    plugIn->writePlacement(master.library, master.cell, master.view, device, placement->point,
                           transToString(placement->trans));
    for (const componentParameter& p : placement->parameters) writeParameter(p);
    plugIn->writeDataPoint("labelOffset", placement->labelOffset);
    // setDataString hands this text to keepPins when the sheet is read again.
    if (const QString pins = placement->getPins(); !pins.isEmpty())  // the component may be missing next time
        plugIn->writeDataString(componentPlacement::pinPlaces, pins);
    const int number = nets->netlist.getDeviceNum(device);
    // A device that the netlist doesn't have is still placed, but without connections.
    if (number < 0) return;
    for (const netListDeviceConnection& pin : nets->netlist.devices[number].connections)
        plugIn->writeConnection(pin.node, pin.name);
}
