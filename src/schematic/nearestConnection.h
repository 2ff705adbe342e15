#pragma once

#include "schematic/sElement.h"

#include <optional>

// The connection nearest to a point among those of the elements that are nearer than distance; snap is
// sElement::snapWire or snapBus. Each element looks from the same point, and only a nearer connection than the last one
// takes over.
template <class elements>
std::optional<QPoint> nearestConnection(const elements& all, QPoint p, int distance,
                                        bool (sElement::*snap)(QPoint*, double*) const) {
    double best = distance;
    std::optional<QPoint> found;
    for (const sElement* e : all)
        if (QPoint candidate = p; (e->*snap)(&candidate, &best)) found = candidate;
    return found;
}
