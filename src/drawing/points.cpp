#include "design/command.h"
#include "drawing/drawingField.h"
#include "geometry/rounding.h"

#include <cmath>
#include <numbers>

pointArray drawingField::currentPoints() const {
    std::lock_guard guard(pointsMutex);
    return enteredPoints;
}

pointArray drawingField::pointsForCommands() const {
    return mode == 1 ? pointArray(currentPoints().mid(0, std::max(int(step), 0))) : pointArray();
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

// A point from a command that arrives while a mouse mode is active starts a fresh list.
static void useCommandMode(drawingField* drawing) {
    if (drawing->mode != 1) drawing->enterMode(1);
}

static QPoint fromUserunits(const drawingField* drawing, double x, double y) {
    return QPoint(roundAway(x / drawing->userunits), roundAway(y / drawing->userunits));
}

static QPoint sum(QPoint a, QPoint b) {
    return QPoint(saturate(std::int64_t(a.x()) + b.x()), saturate(std::int64_t(a.y()) + b.y()));
}

void drawingField::point(QPoint p) {
    useCommandMode(this);
    resizeEnteredPoints(++step + 1);
    setEnteredPoint(step - 1, p);
}

void drawingField::p(double x, double y) { point(fromUserunits(this, x, y)); }

void drawingField::pointRel(QPoint d) {
    useCommandMode(this);
    point(step > 0 ? sum(enteredPoint(step - 1), d) : d);
}

void drawingField::pRel(double dx, double dy) { pointRel(fromUserunits(this, dx, dy)); }

void drawingField::pDir(double length, double angle) {
    const double a = angle * std::numbers::pi / 180;
    pRel(length * std::cos(a), length * std::sin(a));
}

void drawingField::pointMove(QPoint d) {
    useCommandMode(this);
    if (step >= 1) setEnteredPoint(step - 1, sum(enteredPoint(step - 1), d));
}

void drawingField::pMove(double dx, double dy) { pointMove(fromUserunits(this, dx, dy)); }

void drawingField::delPoint() {
    std::lock_guard guard(pointsMutex);
    if (step < 1 || enteredPoints.size() < 2) return;
    --step;
    enteredPoints.removeLast();
}

void drawingField::clearPoints() {
    useCommandMode(this);
    step = 0;
    resizeEnteredPoints(0);
}
