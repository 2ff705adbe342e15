#pragma once

#include <QLine>
#include <QList>
#include <QRect>

#include <optional>

class sElement;

// The ways straight through a device, from a pin on one side of its symbol to one on the other: a wire there shorts it.
// Pins on one side have none between them.
QList<QLine> axesOf(const sElement& e);

QRect placeOf(const sElement& device);  // of its symbol, without texts

// The pin that a point on its lead means: in the drawing of the symbol, straight before the pin.
std::optional<QPoint> pinOfLead(const sElement& device, QPoint p);
