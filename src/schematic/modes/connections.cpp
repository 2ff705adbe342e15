#include "schematic/modes/connectionPoint.h"
#include "schematic/modes/passingLines.h"
#include "schematic/modes/sheetGesture.h"
#include "schematic/modes/sheetOverlay.h"
#include "schematic/modes/wayAround.h"
#include "schematic/sElement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "setup/setup.h"

#include <QPainter>

#include <algorithm>

// Wires and buses. A route is a line of upright and level legs: `step` vertices are fixed. Behind them stand a corner
// and the pointer. A click fixes the corner, and at a connection, which ends the route, all of it.

namespace {

struct lineKind {
    QPoint (*near)(const schematicDisplay&);  // where it connects
    sElement* (sheet::*add)(pointArray);
    QColor& color;
    bool isBus;
};

const lineKind wires{wirePointNear, &sheet::addWire, setup::wireColor, false};
const lineKind buses{busPointNear, &sheet::addBus, setup::busColor, true};

bool connects(sheet& s, QPoint p) { return takesWire(s, p) || takesBus(s, p); }

int length(QPoint a, QPoint b) { return (b - a).manhattanLength(); }

// --- What a route becomes. Its points stay as many, and some come to lie on each other ---

// Without what runs along the lines on which it begins. At a pin, and where lines only cross, it stays.
void leaveLines(const sheet& s, const lineKind& kind, pointArray* route) {
    const auto isLine = [&](const sElement* e) { return e->isBus() || (e->isWire() && !kind.isBus); };
    const auto netsAt = [&](QPoint p) {
        const QHash<QPoint, int>& nodes = kind.isBus ? s.busNodeAtPoint : s.nodeAtPoint;
        QSet<int> nets;
        for (const sElement* e : elementsAt(s, p)) nets += nodes.value(isLine(e) ? e->getPoint() : p, -1);
        return nets;
    };
    const QSet<int> own = netsAt(route->first());
    if (own.size() != 1 || !std::ranges::all_of(elementsAt(s, route->first()), isLine)) return;
    for (qsizetype i = 1; i < route->size(); i++) {
        const QPoint met = meetingOf(s, route->at(i), route->at(i - 1));
        if (netsAt(met) != own) return;
        std::fill_n(route->begin(), i, met);
        if (met != route->at(i)) return;
    }
}

// Nor does it have small steps: neither at a free end, nor where a leg only gets a little longer or shorter.
pointArray settled(const sheet& s, const lineKind& kind, pointArray route) {
    if (route.isEmpty()) return route;
    leaveLines(s, kind, &route);
    const auto isStep = [](QPoint a, QPoint b) { return a != b && length(a, b) < connectionReach; };
    for (qsizetype i = 2; i < route.size(); i++) {
        const QPoint a = route[i - 2], b = route[i - 1], c = route[i];
        const bool isInLine = (a.x() == b.x() && b.x() == c.x()) || (a.y() == b.y() && b.y() == c.y());
        if (isInLine && isStep(b, c)) route[i - 1] = c;
    }
    const QPoint end = route.last();
    const auto before = std::find_if(route.rbegin(), route.rend(), [end](QPoint p) { return p != end; });
    if (before != route.rend() && *before != route.first() && isStep(*before, end) && elementsAt(s, end).empty())
        std::fill(route.rbegin(), before, QPoint(*before));
    return route;
}

bool isPoint(const pointArray& line) { return line.count(line.value(0)) == line.size(); }

// --- Drawing ---

// From where a way leads to a connection that lies only a little aside of the last vertex: that moves into line, where
// only the leg before gets longer or shorter, or along the lines on which the route begins.
QPoint inLineWith(const sheet& s, const lineKind& kind, const pointArray& fixed, QPoint end) {
    const QPoint last = fixed.last(), way = end - last;
    const bool isUpright = std::abs(way.x()) < std::abs(way.y());
    const QPoint aside = isUpright ? QPoint(way.x(), 0) : QPoint(0, way.y()), moved = last + aside;
    if (length(last, moved) >= connectionReach) return last;
    if (fixed.size() == 1) {
        pointArray start{last, moved};
        leaveLines(s, kind, &start);
        return start.first() == moved ? moved : last;
    }
    const QPoint before = fixed[fixed.size() - 2], leg = last - before;
    return (leg.x() == 0) != isUpright && length(before, last) > connectionReach ? moved : last;
}

// An end on a line moves along that into line with the last vertex, where only that line is as well.
QPoint endInLine(const sheet& s, QPoint last, QPoint end) {
    for (QPoint p : {QPoint(last.x(), end.y()), QPoint(end.x(), last.y())})
        if (length(p, end) < connectionReach && elementsAt(s, p) == elementsAt(s, end)) return p;
    return end;
}

// True when the pointer is at a connection. The last point is the pointer's, those before it are what a click fixes.
bool follow(schematicDisplay& d, const lineKind& kind) {
    sheet& s = *d.currentSheet;
    d.cursorPos = kind.near(d);
    if (d.step <= 0) return false;
    const bool isEnd = connects(s, d.cursorPos), isTurned = d.keyModifiers & Qt::ControlModifier;
    d.points.resize(d.step);
    if (isEnd) d.cursorPos = endInLine(s, d.points.last(), d.cursorPos);
    const QPoint from = isEnd ? inLineWith(s, kind, d.points, d.cursorPos) : d.points.last();
    if (from != d.points.last()) d.points += from;
    pointArray way = cornersBetween(s, from, d.cursorPos, isTurned, isEnd, kind.isBus);
    if (isEnd) {
        if (way.last() != d.cursorPos) way += d.cursorPos;
        const QPoint before = way.size() > 1 ? way[way.size() - 2] : from, met = meetingOf(s, before, d.cursorPos);
        if (met != from) way.last() = met;
    }
    d.points += way;
    d.points += d.cursorPos;
    return isEnd;
}

void dropRoute(schematicDisplay& d) {
    d.step = 0;
    d.points.clear();
}

// Adds the first points of the route. A single one connects nothing.
void finish(schematicDisplay& d, const lineKind& kind, qsizetype count) {
    if (!d.mutexReadGuiTryLock()) return dropRoute(d);
    pointArray line = settled(*d.currentSheet, kind, d.points.mid(0, count));
    d.mutexReadUnlock();
    line.erase(std::unique(line.begin(), line.end()), line.end());
    const auto add = [&] {
        if (!kind.isBus && !connects(*d.currentSheet, line.last())) meetPins(*d.currentSheet, &line);
        joinPassingLines(*d.currentSheet, {(d.currentSheet->*kind.add)(line)});
    };
    if (line.size() > 1) addToSheet(d, add);
    dropRoute(d);
}

// Fixes a leg, or all where the pointer is at a connection or clicks twice. With how many vertices the route is
// complete, then or because the leg meets a connection; 0 where it goes on, as along the line on which it begins.
qsizetype fix(schematicDisplay& d, const lineKind& kind, bool isEnd) {
    const bool isTwice = d.presses > 1;
    if (d.cursorPos == d.points[d.step - 1]) return isTwice ? d.step : 0;
    const auto leadsAway = [&](qsizetype count) {
        return !isPoint(settled(*d.currentSheet, kind, d.points.mid(0, count)));
    };
    if ((isEnd && leadsAway(d.points.size())) || isTwice) return d.points.size() - isEnd;
    d.step++;
    if (connects(*d.currentSheet, d.points[d.step - 1]) && leadsAway(d.step)) return d.step;
    d.points.resize(d.step);
    if (!kind.isBus) meetPins(*d.currentSheet, &d.points);  // before a way leads on from there
    d.step = int(d.points.size());
    return 0;
}

void routeClick(schematicDisplay& d, const lineKind& kind) {
    if (d.presses > 1 && d.step < 2) return;  // the first press has ended the route, or begun it
    if (!d.mutexReadGuiTryLock()) return;
    qsizetype complete = 0;
    const bool isEnd = follow(d, kind);
    if (d.step > 0) {
        complete = fix(d, kind, isEnd);
    } else {
        d.points = {d.cursorPos};
        d.step = 1;
    }
    d.mutexReadUnlock();
    if (complete > 0) finish(d, kind, complete);
    d.prepareOutput();
    d.update();
}

// Where it is. Who has only begun means the way to the pointer.
void end(schematicDisplay& d, const lineKind& kind) {
    qsizetype count = d.step;
    if (!d.mutexReadGuiTryLock()) return dropRoute(d);
    if (isPoint(settled(*d.currentSheet, kind, d.points.mid(0, count)))) {
        const bool isEnd = follow(d, kind);
        if (length(d.points[d.step - 1], d.cursorPos) > connectionReach) count = d.points.size() - isEnd;
    }
    d.mutexReadUnlock();
    finish(d, kind, count);
}

void press(schematicDisplay& d, Qt::MouseButton button, const lineKind& kind) {
    const int g = gesture(d, button);
    if (g == click || (g == ctrlClick && d.step > 0)) return routeClick(d, kind);
    if (d.step > 0 && (g == middleClick || g == shiftClick)) return end(d, kind);
    if (d.step == 0 && leaves(g)) d.setEditMode();
}

void output(schematicDisplay& d, const lineKind& kind) {
    if (!d.mutexReadGuiTryLock()) return;
    follow(d, kind);
    d.mutexReadUnlock();
}

// What is fixed has its own colour, what a click would fix is solid, the rest is dashed.
void preview(sheetOverlay& o, const lineKind& kind) {
    if (o.step <= 0) return;
    pointArray route = o.points;
    o.withSheet([&](const sheet& s) { route = settled(s, kind, o.points); });
    o.useDesign();
    o.usePen(Qt::DashLine);
    o.polyline(route);
    o.usePen();
    o.polyline(route.mid(0, route.size() - 1));
    o.painter.setPen(QPen(kind.color, 0));
    o.polyline(route.mid(0, o.step));
    o.usePen();
}

constexpr mouseHelpStep wireHelp[] = {
    {lowestStep, 0, {{{click, "start wire"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     highestStep,
     {{{click, "next point"}, {shiftClick, "exit wire"}, {middleClick, "exit wire"}, {ctrlClick, "change way"}}}},
};
constexpr mouseHelpStep busHelp[] = {
    {lowestStep, 0, {{{click, "start bus"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     highestStep,
     {{{click, "next point"}, {shiftClick, "exit bus"}, {middleClick, "exit bus"}, {ctrlClick, "change way"}}}},
};

}  // namespace

const sheetMode sheetModes::wire{.number = schematicDisplay::wireMode,
                                 .press = [](schematicDisplay& d, Qt::MouseButton b) { press(d, b, wires); },
                                 .output = [](schematicDisplay& d) { output(d, wires); },
                                 .preview = [](sheetOverlay& o) { preview(o, wires); },
                                 .help = wireHelp};
const sheetMode sheetModes::bus{.number = 5002,
                                .press = [](schematicDisplay& d, Qt::MouseButton b) { press(d, b, buses); },
                                .output = [](schematicDisplay& d) { output(d, buses); },
                                .preview = [](sheetOverlay& o) { preview(o, buses); },
                                .help = busHelp};
