#pragma once

#include "database/workContext.h"

// While a thread has one of these, the changes that a design tells it are the markers of a rule check, which are no
// part of the layout.
class markerChange {
 public:
    markerChange() { workContext::own.markers++; }
    ~markerChange() { workContext::own.markers--; }
    markerChange(const markerChange&) = delete;
    markerChange& operator=(const markerChange&) = delete;
    static bool isGoing() { return workContext::own.markers > 0; }
};
