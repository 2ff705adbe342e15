#include "schematic/modes/connectionPoint.h"
#include "schematic/modes/passingLines.h"
#include "schematic/modes/sheetGesture.h"
#include "schematic/modes/sheetOverlay.h"
#include "schematic/modes/wayAround.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "setup/setup.h"

#include <QPainter>

#include <algorithm>

// Wires and buses. A route is a line of upright and level legs: `step` vertices are fixed. Behind them stand a corner
// and the pointer. A click fixes the corner, and at a connection, which ends the route, all of it.

namespace {

struct lineKind {
    QPoint (*near)(const sheet&, QPoint);  // where it connects
    sElement* (sheet::*add)(pointArray);
    QColor& color;
    bool isBus;
};

const lineKind wires{wirePointNear, &sheet::addWire, setup::wireColor, false};
const lineKind buses{busPointNear, &sheet::addBus, setup::busColor, true};

bool connects(sheet& s, QPoint p) { return takesWire(s, p) || takesBus(s, p); }

// True when the pointer is at a connection. The last point is the pointer's, those before it are what a click fixes.
bool follow(schematicDisplay& d, const lineKind& kind) {
    sheet& s = *d.currentSheet;
    d.cursorPos = kind.near(s, d.cursorPos);
    if (d.step <= 0) return false;
    const bool isEnd = connects(s, d.cursorPos), isTurned = d.keyModifiers & Qt::ControlModifier;
    d.points.resize(d.step);
    const QPoint from = d.points.last();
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
    pointArray line = d.points.mid(0, count);
    line.erase(std::unique(line.begin(), line.end()), line.end());
    const auto add = [&] {
        if (!kind.isBus && !connects(*d.currentSheet, line.last())) meetPins(*d.currentSheet, &line);
        joinPassingLines(*d.currentSheet, {(d.currentSheet->*kind.add)(line)});
    };
    if (line.size() > 1) addToSheet(d, add);
    dropRoute(d);
}

// A click on a connection that lies only a little aside of the leg means it: the free vertex before it moves into line,
// or a step remains.
void straighten(schematicDisplay& d) {
    if (d.points[d.step + 1] != d.cursorPos) return;
    QPoint &last = d.points[d.step - 1], &corner = d.points[d.step];
    const QPoint aside = d.cursorPos - corner, leg = d.step > 1 ? last - d.points[d.step - 2] : QPoint();
    if (aside.isNull() || aside.manhattanLength() >= connectionReach || leg.manhattanLength() <= connectionReach)
        return;
    if ((leg.x() == 0) != (aside.x() == 0)) return;
    last += aside;
    corner = d.cursorPos;
}

// Fixes a leg, or all where the pointer is at a connection or clicks twice. With how many vertices the route is
// complete, then or because the leg meets a connection; 0 where it goes on.
qsizetype fix(schematicDisplay& d, const lineKind& kind, bool isEnd) {
    const bool isTwice = d.presses > 1;
    if (d.cursorPos == d.points[d.step - 1]) return isTwice ? d.step : 0;
    if (isEnd) straighten(d);
    if (isEnd || isTwice) return d.points.size() - isEnd;
    d.step++;
    if (connects(*d.currentSheet, d.points[d.step - 1])) return d.step;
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
    if (count == 1 && d.mutexReadGuiTryLock()) {
        const bool isEnd = follow(d, kind);
        d.mutexReadUnlock();
        if ((d.cursorPos - d.points[0]).manhattanLength() > connectionReach) count = d.points.size() - isEnd;
    }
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
    o.usePen(Qt::DashLine);
    o.polyline(o.points);
    o.usePen();
    o.polyline(o.points.mid(0, o.points.size() - 1));
    o.painter.setPen(QPen(kind.color, 0));
    o.polyline(o.points.mid(0, o.step));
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
