#pragma once

#include "geometry/strans.h"

#include <QPoint>

class sElement;
class schematicDisplay;

strans turnedAbout(QPoint centre, void (*turn)(strans&));

// Turns or mirrors a device on the current sheet, which somebody is changing. Its wires follow. Turns that follow each
// other count as one, from where the wires lay before the first.
void turnDevice(schematicDisplay& d, sElement& device, QPoint centre, void (*turn)(strans&));
