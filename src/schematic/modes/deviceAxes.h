#pragma once

#include <QLine>
#include <QList>
#include <QRect>

class sElement;

// The ways straight through a device, from a pin on one side of its symbol to one on the other: a wire there shorts it.
// Pins on one side have none between them.
QList<QLine> axesOf(const sElement& e);

QRect placeOf(const sElement& device);  // of its symbol, without texts
