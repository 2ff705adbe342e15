#pragma once

class cell;

// Cuts what a Gerber file clears out of what it has drawn before, in a cell and all that it places. What it clears lies
// on a layer of its own until then, and the order of the elements tells what came first. An abort, or a full memory,
// ends it with an exception.
void cutClearShapes(cell* top, int darkLayer, int clearLayer);
