#include "schematic/modes/connectionPoint.h"
#include "schematic/modes/sheetGesture.h"
#include "schematic/modes/sheetOverlay.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "setup/setup.h"

#include <QPainter>

#include <cstdlib>

// Wires and buses. A route is a line of upright and level legs: `step` vertices are fixed, and behind them stand a
// corner and the pointer. A click fixes the corner; where it meets a connection, the route is complete.

namespace {

struct lineKind {
    QPoint (*near)(const sheet&, QPoint);  // where it connects
    sElement* (sheet::*add)(pointArray);
    QColor& color;
};

const lineKind wires{wirePointNear, &sheet::addWire, setup::wireColor};
const lineKind buses{busPointNear, &sheet::addBus, setup::busColor};

void dropRoute(schematicDisplay& d) {
    d.step = 0;
    d.points.clear();
}

// The route up to its last fixed vertex. A single point connects nothing.
void finish(schematicDisplay& d, const lineKind& kind) {
    const pointArray line = d.points.mid(0, d.step);
    const auto add = [&] { joinPassingLines(*d.currentSheet, {(d.currentSheet->*kind.add)(line)}); };
    if (line.size() > 1) addToSheet(d, add);
    dropRoute(d);
}

bool connects(sheet& s, QPoint p) { return takesWire(s, p) || takesBus(s, p); }

void start(schematicDisplay& d) {
    d.points = {d.cursorPos, d.cursorPos, d.cursorPos};
    d.step = 1;
}

// Fixes the leg to the corner. True when it ends at a connection.
bool fixLeg(schematicDisplay& d) {
    d.step++;
    d.points.append(d.cursorPos);
    return connects(*d.currentSheet, d.points[d.step - 1]);
}

// Who has clicked a pin around a corner sees the whole way, and thinks that it is connected.
void tellOpenEnd(schematicDisplay& d) {
    if (d.points[d.step - 1] != d.cursorPos && connects(*d.currentSheet, d.cursorPos))
        emit d.message(schematicDisplay::tr("Around a corner, only a second click connects."));
}

// True when the route ends at a connection. A click on one that lies only a little aside of the leg means it: the free
// vertex before it moves into line, or a step remains, which as an open end would be too small to see.
bool fixCorner(schematicDisplay& d) {
    QPoint &last = d.points[d.step - 1], &corner = d.points[d.step];
    if (corner == last) return false;  // the pointer has not left the last vertex
    const QPoint aside = d.cursorPos - corner;
    const bool beside =
        !aside.isNull() && aside.manhattanLength() < connectionReach && connects(*d.currentSheet, d.cursorPos);
    const QPoint leg = d.step > 1 ? last - d.points[d.step - 2] : QPoint();
    if (beside && leg.manhattanLength() > connectionReach && (leg.x() == 0) == (aside.x() == 0)) {
        last += aside;
        corner = d.cursorPos;
    }
    return fixLeg(d) || (beside && fixLeg(d));
}

void routeClick(schematicDisplay& d, const lineKind& kind) {
    if (!d.mutexReadGuiTryLock()) return;
    d.cursorPos = kind.near(*d.currentSheet, d.cursorPos);
    bool complete = false;
    if (d.step == 0) {
        start(d);
    } else {
        complete = fixCorner(d);
        if (!complete) tellOpenEnd(d);
    }
    d.mutexReadUnlock();
    if (complete) finish(d, kind);
    d.prepareOutput();
    d.update();
}

void press(schematicDisplay& d, Qt::MouseButton button, const lineKind& kind) {
    const int g = gesture(d, button);
    if (g == click || (g == ctrlClick && d.step > 0)) return routeClick(d, kind);
    if (d.step > 0 && (g == middleClick || g == shiftClick)) return finish(d, kind);
    if (d.step == 0 && leaves(g)) d.setEditMode();
}

// The longer leg comes first; Ctrl turns the order round. A straight line stays straight.
QPoint corner(QPoint from, QPoint to, bool turned) {
    const std::int64_t dx = std::int64_t(to.x()) - from.x(), dy = std::int64_t(to.y()) - from.y();
    if (dx == 0 || dy == 0) return to;
    const bool levelFirst = (std::abs(dy) < std::abs(dx)) != turned;
    return levelFirst ? QPoint(to.x(), from.y()) : QPoint(from.x(), to.y());
}

void output(schematicDisplay& d, const lineKind& kind) {
    if (d.mutexReadGuiTryLock()) {
        d.cursorPos = kind.near(*d.currentSheet, d.cursorPos);
        d.mutexReadUnlock();
    }
    if (d.step <= 0) return;
    d.points.resize(d.step + 2);
    d.points[d.step + 1] = d.cursorPos;
    d.points[d.step] = corner(d.points[d.step - 1], d.cursorPos, d.keyModifiers & Qt::ControlModifier);
}

// What is fixed has its own colour, the leg that a click would fix is solid, the rest is dashed.
void preview(sheetOverlay& o, const lineKind& kind) {
    if (o.step <= 0) return;
    o.usePen(Qt::DashLine);
    o.polyline(o.points);
    o.usePen();
    o.polyline(o.points.mid(0, o.points.size() - 1));
    o.painter.setPen(QPen(kind.color, 0));
    o.polyline(o.points.mid(0, o.points.size() - 2));
    o.usePen();
}

constexpr mouseHelpStep wireHelp[] = {
    {lowestStep, 0, {{{click, "start wire"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     highestStep,
     {{{click, "next point,\ntwice: connect"},
       {shiftClick, "exit wire"},
       {middleClick, "exit wire"},
       {ctrlClick, "change way"}}}},
};
constexpr mouseHelpStep busHelp[] = {
    {lowestStep, 0, {{{click, "start bus"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     highestStep,
     {{{click, "next point,\ntwice: connect"},
       {shiftClick, "exit bus"},
       {middleClick, "exit bus"},
       {ctrlClick, "change way"}}}},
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
