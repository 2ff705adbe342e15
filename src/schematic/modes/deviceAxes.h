#pragma once

#include <QLine>
#include <QList>
#include <QRect>
#include <QString>

class sElement;
class sheet;

// The ways straight through a device, from a pin on one side of its symbol to one on the other: a wire there shorts it.
// Pins on one side have none between them.
QList<QLine> axesOf(const sElement& e);

// The device that has such a way between two points, by its name; empty for none.
QString deviceBetween(const sheet& s, QPoint a, QPoint b);

QRect placeOf(const sElement& device);  // of its symbol, without texts
