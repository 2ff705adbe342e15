#include "pending.h"

#include "layoutwindow/razive.h"

// clang-format off
void razive::drcAngles() { pending("razive::drcAngles"); }
void razive::drcArea() { pending("razive::drcArea"); }
void razive::drcDensity() { pending("razive::drcDensity"); }
void razive::drcDimension() { pending("razive::drcDimension"); }
void razive::drcEnclosure() { pending("razive::drcEnclosure"); }
void razive::drcGrid() { pending("razive::drcGrid"); }
void razive::drcInside() { pending("razive::drcInside"); }
void razive::drcLayerCombination() { pending("razive::drcLayerCombination"); }
void razive::drcMinDistance() { pending("razive::drcMinDistance"); }
void razive::drcMinDistanceOrOverlap() { pending("razive::drcMinDistanceOrOverlap"); }
void razive::drcMinElementDistance() { pending("razive::drcMinElementDistance"); }
void razive::drcMinOverlap() { pending("razive::drcMinOverlap"); }
void razive::drcMinSize() { pending("razive::drcMinSize"); }
void razive::drcNoHoles() { pending("razive::drcNoHoles"); }
void razive::drcNotches() { pending("razive::drcNotches"); }
void razive::drcOverlapDistance() { pending("razive::drcOverlapDistance"); }
void razive::drcOverlappingElements() { pending("razive::drcOverlappingElements"); }
void razive::drcPerimeter() { pending("razive::drcPerimeter"); }
void razive::drcSelfintersection() { pending("razive::drcSelfintersection"); }
void razive::drcWidthDependentDistance() { pending("razive::drcWidthDependentDistance"); }
void razive::extractComponent() { pending("razive::extractComponent"); }
void razive::extractManual() { pending("razive::extractManual"); }
void razive::extractRemove() { pending("razive::extractRemove"); }
void razive::oaChooseViewGui() { pending("razive::oaChooseViewGui"); }
void razive::oaChooseWorkingLibrary() { pending("razive::oaChooseWorkingLibrary"); }
void razive::oaLoadNetlistGui() { pending("razive::oaLoadNetlistGui"); }
void razive::oaShowCellInfo() { pending("razive::oaShowCellInfo"); }
void razive::openSchematic() { pending("razive::openSchematic"); }
