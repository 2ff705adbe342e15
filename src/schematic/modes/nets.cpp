#include "schematic/ground.h"
#include "schematic/modes/connectionPoint.h"
#include "schematic/modes/sheetGesture.h"
#include "schematic/modes/sheetOverlay.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

#include <QPainter>
#include <QPointer>

// What a single click puts on a net: a label, a port, a port of a bus, the ground.

namespace {

template <QPoint (*near)(const sheet&, QPoint)>
void output(schematicDisplay& d) {
    if (!d.mutexReadGuiTryLock()) return;
    d.cursorPos = near(*d.currentSheet, d.cursorPos);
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

sElement* labelAt(const sheet& s, QPoint p) {
    for (sElement* e : s.elements())
        if (e->isWireLabel() && e->getPoint() == p) return e;
    return nullptr;
}

// Only what the label is wired to takes the new name, not all that had its old one: it may have been the wrong net's.
// One that has just been placed goes again if it gets no name.
void askLabelName(schematicDisplay& d, QPoint place, const QString& before, bool placed) {
    const QPointer<schematicDisplay> alive(&d);
    QString name = before;
    const bool given = askText(d, schematicDisplay::tr("Set Name"), schematicDisplay::tr("Enter Name:"), &name) &&
                       !name.isEmpty() && name != before;
    if (!alive || !(given || placed) || !d.mutexChangeGuiTryLock()) return;
    sheet* s = d.currentSheet;
    sElement* const label = labelAt(*s, place);
    if (label && given) {
        if (!placed) d.prepareUndo();
        label->setParameter("name", {});
        d.updateNetlistConnections();
        label->setParameter("name", name);
        if (const int node = s->nodeAtPoint.value(place, -1); node >= 0) s->setWireName(node, name);
        d.updateNetlistConnections();
        d.setModifyChanged();
    } else if (label) {
        d.undo();
    }
    d.mutexChangeUnlock();
    d.paint();
}

// A net that has a name keeps it; for another one the user is asked. A label that is there already can be renamed.
void placeLabel(schematicDisplay& d) {
    if (!d.mutexChangeGuiTryLock()) return;
    sheet* s = d.currentSheet;
    d.cursorPos = wirePointNear(*s, d.cursorPos);
    if (const sElement* const there = labelAt(*s, d.cursorPos)) {
        const QString name = there->getParameter("name");
        d.mutexChangeUnlock();
        return askLabelName(d, d.cursorPos, name, false);
    }
    sElement* label = nullptr;
    bool named = false;
    if (takesWire(*s, d.cursorPos)) {
        d.prepareUndo();
        s->wirePoint(d.cursorPos);  // a wire that passes gets a vertex
        label = s->addWireLabel(d.cursorPos);
        d.updateNetlistConnections();
        QString net = s->getNodeName(d.cursorPos);
        if (net.contains("::")) net = writtenName(*s, s->nodeAtPoint.value(d.cursorPos, -1));
        named = !net.isEmpty();
        if (named) {
            s->setWireName(s->nodeAtPoint.value(d.cursorPos), net);
            d.updateNetlistConnections();
        }
    }
    d.mutexChangeUnlock();
    if (label) d.setModifyAdded();
    d.paint();
    if (label && !named) askLabelName(d, d.cursorPos, {}, true);
}

void placePort(schematicDisplay& d) {
    QString name;
    if (!askText(d, schematicDisplay::tr("Add Port"), schematicDisplay::tr("Enter Name:"), &name)) return;
    addToSheet(d, [&] {
        d.cursorPos = wirePointNear(*d.currentSheet, d.cursorPos);
        d.currentSheet->wirePoint(d.cursorPos);  // a wire that passes gets a vertex
        return d.currentSheet->addPort(d.cursorPos, name);
    });
}

void placeBusPort(schematicDisplay& d) {
    QString nets;
    if (!askText(d, schematicDisplay::tr("Add Busport"),
                 schematicDisplay::tr("Enter Nodes to be connected, separated by ',':"), &nets))
        return;
    addToSheet(d, [&] {
        d.cursorPos = busPointNear(*d.currentSheet, d.cursorPos);
        d.currentSheet->busPoint(d.cursorPos);
        return d.currentSheet->addBusPort(d.cursorPos, nets);
    });
}

void placeGround(schematicDisplay& d) {
    d.prepareOutput();
    addToSheet(d, [&] {
        joinPassingWires(*d.currentSheet, *d.currentSheet->addGround(d.cursorPos));
        return true;
    });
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
    .number = 5003, .press = press<placeLabel>, .output = output<wirePointNear>, .help = labelHelp};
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
