/*
 * Gives out device names, finds elements by name, and places the texts of net labels and ports so
 * that they keep clear of pin names and symbol lines. The placing methods measure a text with
 * roomOf, gather what is in the way with addPinNames or linesOf, and let besideNames or
 * besideLines choose the offset. Nodes are looked up in nodeAtPoint, with -1 for a point on none,
 * so it has to match the drawing beforehand. getDevicename keeps its counts in taken between
 * calls, until elementName::changes moves on.
 */
#include "geometry/pointSum.h"
#include "geometry/rectangle.h"
#include "schematic/componentPlacement.h"
#include "schematic/drawingShape.h"
#include "schematic/port.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"
#include "schematic/wireLabel.h"

#include <algorithm>
#include <utility>
#include <vector>

static const QString devicename = QStringLiteral("devicename");

QString sheet::getNodeName(QPoint p) const { return nodeNames.value(nodeAtPoint.value(p, -1)); }

// What a text takes that begins at a point; letters are about so wide.
static QRect roomOf(QPoint start, const QString& text) {
    return rectangle::between(start, sum(start, {sElement::textWidth(text, 7), 12}));
}

// Blocks have the names of their pins beside them.
static void addPinNames(const componentPlacement& device, std::vector<QRect>* rooms) {
    const auto picture = device.getSymbol();
    if (!picture) return;
    for (const sElement* part : picture->elements()) {
        if (!part->isText()) continue;
        const QRect room = roomOf(part->getPoint(), part->getParameter("text"));
        // The room is measured in the symbol's own coordinates, so both corners go through onSheet
        // before it can be compared with texts on the sheet.
        rooms->push_back(
            rectangle::between(device.onSheet(rectangle::lower(room)), device.onSheet(rectangle::upper(room))));
    }
}

// Where the name of a net stands from its point: one that would cover the name of a pin there, to the left of the
// point, or to the right of that name.
static QPoint besideNames(QPoint point, const QString& text, QPoint offset, const std::vector<QRect>& names) {
    // Reads offset by reference, so each call tests the place chosen last.
    const auto covered = [&] {
        const QRect room = roomOf(sum(point, offset), text);
        return std::ranges::find_if(names, [&](const QRect& name) { return rectangle::overlaps(room, name); });
    };
    constexpr int gap = 6, farthest = 10000;
    auto name = covered();
    if (name == names.end()) return offset;
    // First try: a text whose room ends at x = 40 gets x = -46, which leaves the gap before the
    // point.
    offset.setX(-roomOf({}, text).right() - gap);
    // Each name in the way pushes the text past its right edge: with the point at x = 100 and a
    // name that ends at 150, x becomes 56. This ends at a free place or once x reaches farthest,
    // even if the text still covers something there.
    while (offset.x() < farthest && (name = covered()) != names.end())
        offset.setX(sum(difference({name->right(), 0}, point), {gap, 0}).x());
    return offset;
}

void sheet::setWireName(int node, const QString& name) {
    std::vector<QRect> names;
    for (const sElement* e : elements())
        if (e->isDevice()) addPinNames(static_cast<const componentPlacement&>(*e), &names);
    for (sElement* e : elements()) {
        if (!e->isWireLabel() || nodeAtPoint.value(e->getPoint(), -1) != node) continue;
        auto& label = static_cast<wireLabel&>(*e);
        const QPoint given = besideNames(label.point, label.name, {}, names);
        // The old place has to be worked out with the old name, before setParameter changes it. If
        // the label stands just there, the new name is placed afresh from the point; otherwise the
        // user's offset is the start.
        const bool isFree = label.labelOffset == given;  // the user hasn't moved it
        e->setParameter("name", name);
        label.labelOffset = besideNames(label.point, name, isFree ? QPoint() : label.labelOffset, names);
    }
}

// The lines of a symbol.
static std::vector<QRect> linesOf(const componentPlacement& device) {
    std::vector<QRect> lines;
    const auto picture = device.getSymbol();
    if (!picture) return lines;
    for (const sElement* part : picture->elements()) {
        const auto* const shape = part->isText() ? nullptr : dynamic_cast<const drawingShape*>(part);
        // Starts at 1 since each line joins a point to the one before: three points give two
        // lines, a single point none.
        for (qsizetype i = 1; shape && i < shape->points.size(); i++)
            lines.push_back(rectangle::between(device.onSheet(shape->points[i - 1]), device.onSheet(shape->points[i])));
    }
    return lines;
}

// To the left of the pin where the name would run into the symbol, as at the gate of a transistor.
static QPoint besideLines(QPoint pin, const QString& text, const std::vector<QRect>& lines) {
    const auto isFree = [&](QPoint offset) {
        const QRect room = roomOf(sum(pin, offset), text);
        return std::ranges::none_of(lines, [&](const QRect& line) { return rectangle::overlaps(room, line); });
    };
    const QPoint left(-roomOf({}, text).right() - port::aside.x(), port::aside.y());
    // If the symbol is in the way on both sides, the name stays at the usual place.
    return !isFree(port::aside) && isFree(left) ? left : port::aside;
}

void sheet::placePortNames() {
    QHash<QPoint, port*> ports;
    for (sElement* e : elements()) {
        if (!e->isPort()) continue;
        auto* const p = static_cast<port*>(e);
        // Starting again from the usual place keeps the result independent of earlier runs. Where
        // ports share a point, the last one met is the one moved below.
        p->nameOffset = port::aside;
        ports[p->point] = p;
    }
    if (ports.isEmpty()) return;
    for (const sElement* e : elements()) {
        if (!e->isDevice()) continue;
        std::vector<QRect> names;
        for (QPoint pin : e->getSnapPoints()) {
            port* const on = ports.value(pin);
            if (!on) continue;
            if (names.empty()) addPinNames(static_cast<const componentPlacement&>(*e), &names);
            on->nameOffset = besideNames(pin, on->name, port::aside, names);
            // Without pin names, besideNames has just given back port::aside, so the lines of the
            // symbol decide instead.
            if (names.empty())
                on->nameOffset = besideLines(pin, on->name, linesOf(static_cast<const componentPlacement&>(*e)));
        }
    }
}

// Node 0 is ground. Its name is kept both here and in the netlist, and the two have to change
// together.
void sheet::setGoundname(const QString& name) {
    nodeNames[0] = name;
    netlist.addNode(name, 0);
}

sElement* sheet::getDevice(const QString& name) const {
    for (sElement* e : elements())
        if (e->getParameter(devicename) == name) return e;
    return nullptr;
}

sElement* sheet::findDevicename(const QString& name) const {
    for (sElement* e : elements())
        if (e->isDevice() && e->getParameter(devicename) == name) return e;
    return nullptr;
}

QString sheet::getDevicename(const QString& prefix) const {
    const unsigned now = elementName::changes;
    if (std::exchange(countedAt, now) != now) taken.clear();
    takenNumbers& known = taken[prefix];
    const sElement* newest = nullptr;
    for (const sElement* e : elements()) {
        // The walk meets new elements first, so it can stop at the one where the last count began;
        // what lies behind it is in known.numbers already.
        if (e == known.newest) break;
        const QString name = e->getParameter(devicename);
        // A nameless element is no mark to stop at, so one in front of the mark is looked at again
        // next time.
        if (!newest && !name.isEmpty()) newest = e;
        const uint number = name.startsWith(prefix) ? QStringView(name).mid(prefix.size()).toUInt() : 0;
        // Comparing the whole name sorts out what merely looks like a number: for prefix R, "R7"
        // counts as 7, but "R07" and "R7a" don't.
        if (name == prefix + QString::number(number)) known.numbers.insert(number);
    }
    if (newest) known.newest = newest;
    while (known.numbers.contains(known.free)) known.free++;
    // With 1, 2 and 4 taken and free at 1, this gives 3. Nothing is reserved: a second call on an
    // unchanged sheet gives the same name.
    return prefix + QString::number(known.free);
}

// Looks at the head of the list alone, so it has to be called before another element is put in
// front. A name that is there already stays.
void sheet::nameNewest() {
    sElement* const e = firstElement ? firstElement->thisElement : nullptr;
    if (!e || !e->isDevice()) return;
    auto* const device = static_cast<componentPlacement*>(e);
    if (device->devicename->isEmpty()) device->devicename.begin(getDevicename(device->prefix()));
}

std::vector<const sElement*> sheet::partsOfDevice(const QString& name) const {
    std::vector<const sElement*> found;
    for (const sElement* e : elements())
        if (e->isDevice() && e->getParameter(devicename) == name) found.push_back(e);
    return found;
}

std::vector<const sElement*> sheet::partsOfNode(const QString& name) const {
    std::vector<const sElement*> found;
    const int node = nodeNames.key(name, netlist.getNode(name));
    // Without this, an unknown name would match the elements that lie on no node, as they give -1,
    // too.
    if (node < 0) return found;
    for (const sElement* e : elements()) {
        const bool shows = e->isWire() || e->isWireLabel() || e->isPort() || e->isGround();  // pins may have no wire
        if (shows && nodeAtPoint.value(e->getPoint(), -1) == node) found.push_back(e);
    }
    return found;
}

void sheet::paintHighlightMoved(QPainter* painter, const strans& t, QPoint offset, QRect r) const {
    for (const sElement* e : elements()) e->paintHighlightMoved(painter, t, offset, r);
}
