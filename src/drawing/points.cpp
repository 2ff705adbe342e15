/*
 * Holds the points that commands consume, from entry until they are spent. Entry, reading and
 * spending go to the list that scriptPoints::in() returns for a macro or script, and otherwise to
 * the user's enteredPoints. There, step counts the given points and one more slot behind them
 * follows the mouse, so point() keeps the list at step + 1 entries. Coordinates in user units are
 * converted first and then take the same way as whole ones.
 */
#include "design/command.h"
#include "drawing/drawingField.h"
#include "drawing/modes/modes.h"
#include "drawing/scriptPoints.h"
#include "geometry/pointSum.h"

#include <cmath>
#include <numbers>

pointArray drawingField::currentPoints() const {
    std::lock_guard guard(pointsMutex);
    return enteredPoints;
}

// A negative length would make mid() return the whole list, hence the lower bound 0.
pointArray drawingField::pointsForCommands() const {
    return mode == modes::command ? pointArray(currentPoints().mid(0, std::max(int(step), 0))) : pointArray();
}

void drawingField::leavePoints() {
    if (!pointsForCommands().isEmpty()) macroAddEdit(onDrawing("clearPoints()"));
}

QPoint drawingField::enteredPoint(int i) const {
    std::lock_guard guard(pointsMutex);
    return enteredPoints.value(i);
}

void drawingField::setEnteredPoint(int i, QPoint p) {
    std::lock_guard guard(pointsMutex);
    if (i >= enteredPoints.size()) enteredPoints.resize(i + 1);
    enteredPoints[i] = p;
}

void drawingField::resizeEnteredPoints(int count) {
    std::lock_guard guard(pointsMutex);
    enteredPoints.resize(count);
}

void drawingField::setEnteredPoints(const pointArray& points) {
    std::lock_guard guard(pointsMutex);
    enteredPoints = points;
}

int drawingField::givenCount() const {
    const scriptPoints* own = scriptPoints::in(*this);
    return own ? own->count : int(step);
}

QPoint drawingField::given(int i) const {
    const scriptPoints* own = scriptPoints::in(*this);
    return own ? own->points.value(i) : enteredPoint(i);
}

// Without the one that follows the mouse.
pointArray drawingField::givenPoints() const {
    const scriptPoints* own = scriptPoints::in(*this);
    pointArray points = own ? own->points : currentPoints();
    // Cuts off the mouse's slot or the spent points: step 2 with three entries leaves two.
    points.resize(std::max(givenCount(), 0));
    return points;
}

void drawingField::spendPoints() {
    if (scriptPoints* own = scriptPoints::in(*this))
        own->count = 0;
    else
        step = 0;
}

// A point from a command that arrives while a mouse mode is active starts a fresh list.
void drawingField::useCommandMode() {
    if (mode != modes::command && !scriptPoints::in(*this)) enterMode(modes::command);
}

// The list is set after enterMode(), so it ends as pointsBefore whatever the mode change leaves in
// it.
void drawingField::leaveCommandMode(int before) {
    if (mode != modes::command || before == modes::command) return;
    enterMode(before, stepBefore);
    setEnteredPoints(pointsBefore);
}

static QPoint fromUserunits(const drawingField* drawing, double x, double y) {
    return QPoint(roundAway(x / drawing->userunits), roundAway(y / drawing->userunits));
}

void drawingField::point(QPoint p) {
    if (scriptPoints* own = scriptPoints::in(*this)) return own->add(p);
    useCommandMode();
    // With step 2, step becomes 3 and the list gets four entries: p goes to index 2, and index 3
    // is for the mouse.
    resizeEnteredPoints(++step + 1);
    setEnteredPoint(step - 1, p);
}

void drawingField::p(double x, double y) { point(fromUserunits(this, x, y)); }

// The mode is changed before counting, as that can start a fresh list. Without a given point, d
// counts from the origin.
void drawingField::pointRel(QPoint d) {
    useCommandMode();
    const int count = givenCount();
    point(count > 0 ? sum(given(count - 1), d) : d);
}

void drawingField::pRel(double dx, double dy) { pointRel(fromUserunits(this, dx, dy)); }

// The angle is in degrees from the x axis: length 10 at 90 gives (0, 10).
void drawingField::pDir(double length, double angle) {
    const double a = angle * std::numbers::pi / 180;
    pRel(length * std::cos(a), length * std::sin(a));
}

void drawingField::pointMove(QPoint d) {
    useCommandMode();
    const int last = givenCount() - 1;
    if (last < 0) return;
    const QPoint moved = sum(given(last), d);
    if (scriptPoints* own = scriptPoints::in(*this))
        own->points[last] = moved;
    else
        setEnteredPoint(last, moved);
}

void drawingField::pMove(double dx, double dy) { pointMove(fromUserunits(this, dx, dy)); }

void drawingField::delPoint() {
    if (scriptPoints* own = scriptPoints::in(*this)) return void(own->count = std::max(own->count - 1, 0));
    std::lock_guard guard(pointsMutex);
    if (step < 1 || enteredPoints.size() < 2) return;
    // The slot of the last given point becomes the mouse's: step 3 with four entries turns into
    // step 2 with three.
    --step;
    enteredPoints.removeLast();
}

void drawingField::clearPoints() {
    if (scriptPoints* own = scriptPoints::in(*this)) return void(*own = {});
    useCommandMode();
    step = 0;
    resizeEnteredPoints(0);
}
