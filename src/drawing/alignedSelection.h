#pragma once

#include <QPoint>
#include <QRect>

// The ways that bring a selection to a point.
namespace alignedSelection {

using way = QPoint (*)(const QRect& selection, QPoint to);

QPoint left(const QRect& selection, QPoint to);
QPoint right(const QRect& selection, QPoint to);
QPoint top(const QRect& selection, QPoint to);
QPoint bottom(const QRect& selection, QPoint to);
QPoint centre(const QRect& selection, QPoint to);
QPoint centreX(const QRect& selection, QPoint to);
QPoint centreY(const QRect& selection, QPoint to);

// What is at one point ends at a distance from the other.
QPoint toDistance(QPoint from, QPoint to, int distance);

}  // namespace alignedSelection
