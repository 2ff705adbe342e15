#pragma once

#include "geometry/strans.h"

#include <QPoint>
#include <QRect>

#include <optional>
#include <vector>

class sElement;
class schematicDisplay;

strans turnedAbout(QPoint centre, void (*turn)(strans&));

// Turns or mirrors a device on the current sheet, which somebody is changing, or what lies in a region. Their wires
// follow. Turns of the same that follow each other count as one, from where the wires lay before the first.
void turn(schematicDisplay& d, std::vector<sElement*> chosen, std::optional<QRect> region, QPoint centre,
          void (*how)(strans&));
