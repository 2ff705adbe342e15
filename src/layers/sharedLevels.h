#pragma once

// A conductor and the layers of its labels and pins share a level of the technology: vias reach all of them.
namespace sharedLevels {

void followHeights();   // as layers::technologyLevelFrom3d(), but what shares a level goes on doing so
void close(int level);  // what lies above moves down, unless something is still there

}  // namespace sharedLevels
