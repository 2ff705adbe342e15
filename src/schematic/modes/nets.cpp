#include "schematic/canvas/netNames.h"
#include "schematic/ground.h"
#include "schematic/modes/connectionPoint.h"
#include "schematic/modes/passingLines.h"
#include "schematic/modes/sheetGesture.h"
#include "schematic/modes/sheetOverlay.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "schematic/wireLabel.h"

#include <QPainter>

#include <memory>

// What a single click puts on a net: a label, a port, a port of a bus, the ground.

namespace {

template <QPoint (*near)(const schematicDisplay&)>
void output(schematicDisplay& d) {
    if (!d.mutexReadGuiTryLock()) return;
    d.cursorPos = near(d);
    d.mutexReadUnlock();
}

// What the labels and ports of a net say. The net itself, as a member of a bus, is called after the bus too.
QString writtenName(const sheet& s, int node) {
    for (const sElement* e : s.elements()) {
        if (!(e->isWireLabel() || e->isPort()) || s.nodeAtPoint.value(e->getPoint(), -1) != node) continue;
        if (const QString name = e->getParameter("name"); !name.isEmpty()) return name;
    }
    return {};
}

// A click on the text of a label is about that one.
QPoint labelPointNear(const schematicDisplay& d) {
    for (const sElement* e : d.currentSheet->elements())
        if (e->isWireLabel() && static_cast<const wireLabel*>(e)->hasTextAt(d.cursorPos)) return e->getPoint();
    return wirePointNear(d);
}

// The name of the net that a new label at p joins; empty where it needs one of its own.
QString nameOfNet(const sheet& s, QPoint p) {
    const std::unique_ptr<sheet> trial = s.copy();
    trial->wirePoint(p);
    trial->addWireLabel(p);
    trial->rebuildNetList();
    const QString net = trial->getNodeName(p);
    return net.contains("::") ? writtenName(*trial, trial->nodeAtPoint.value(p, -1)) : net;
}

// A net that has a name keeps it; for another one the user is asked before anything changes. A label that is there
// already can be renamed.
void placeLabel(schematicDisplay& d) {
    if (!d.mutexReadGuiTryLock()) return;
    const QPoint place = d.cursorPos = labelPointNear(d);
    const bool takes = takesWire(*d.currentSheet, place);
    const sElement* const there = labelAt(*d.currentSheet, place);
    const QString before = there ? there->getParameter("name") : QString();
    QString name = there || !takes ? before : nameOfNet(*d.currentSheet, place);
    d.mutexReadUnlock();
    if (!there && !takes) return emit d.message(schematicDisplay::tr("Click a wire or a pin."));
    if ((there || name.isEmpty()) &&
        !askText(d, schematicDisplay::tr("Set Name"), schematicDisplay::tr("Enter Name:"), &name))
        return;
    if (name.isEmpty() || name == before) return;
    const auto work = [&] {
        sElement* label = labelAt(*d.currentSheet, place);
        if (!label) {
            d.currentSheet->wirePoint(place);  // a wire that passes gets a vertex
            label = d.currentSheet->addWireLabel(place);
        }
        renameLabel(d.currentSheet, label, name);
    };
    haveSheets(d, [&] { editSheet(d, work); });
}

void placePort(schematicDisplay& d) {
    QString name;
    if (!askText(d, schematicDisplay::tr("Add Port"), schematicDisplay::tr("Enter Name:"), &name)) return;
    addToSheet(d, [&] {
        d.cursorPos = wirePointNear(d);
        joinPassingLines(*d.currentSheet, {d.currentSheet->addPort(d.cursorPos, name)});
    });
}

void placeBusPort(schematicDisplay& d) {
    QString nets;
    if (!askText(d, schematicDisplay::tr("Add Busport"),
                 schematicDisplay::tr("Enter Nodes to be connected, separated by ',':"), &nets))
        return;
    addToSheet(d, [&] {
        d.cursorPos = busPointNear(d);
        d.currentSheet->busPoint(d.cursorPos);
        d.currentSheet->addBusPort(d.cursorPos, nets);
    });
}

void placeGround(schematicDisplay& d) {
    d.prepareOutput();
    addToSheet(d, [&] { joinPassingLines(*d.currentSheet, {d.currentSheet->addGround(d.cursorPos)}); });
}

template <void (*place)(schematicDisplay&)>
void press(schematicDisplay& d, Qt::MouseButton button) {
    const int g = gesture(d, button);
    if (g == click) return place(d);
    if (leaves(g)) d.setEditMode();
}

void previewGround(sheetOverlay& o) {
    o.painter.save();
    o.painter.translate(o.mouse);
    ground::paint(&o.painter);
    o.painter.restore();
}

constexpr mouseHelpStep anyStep(const char* text) {
    return {lowestStep, highestStep, {{{click, text}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}};
}
constexpr mouseHelpStep labelHelp[] = {anyStep("label node")}, portHelp[] = {anyStep("place port")},
                        busPortHelp[] = {anyStep("place bus port")}, groundHelp[] = {anyStep("place ground")};

}  // namespace

const sheetMode sheetModes::labelNode{
    .number = 5003, .press = press<placeLabel>, .output = output<labelPointNear>, .help = labelHelp};
const sheetMode sheetModes::port{
    .number = 5004, .press = press<placePort>, .output = output<wirePointNear>, .help = portHelp};
const sheetMode sheetModes::busPort{
    .number = 5005, .press = press<placeBusPort>, .output = output<busPointNear>, .help = busPortHelp};
const sheetMode sheetModes::ground{.number = 5012,
                                   .press = press<placeGround>,
                                   .output =
                                       [](schematicDisplay& d) {
                                           d.cursorPos = placeNear(d, {{0, 0}});
                                       },
                                   .preview = previewGround,
                                   .help = groundHelp};
