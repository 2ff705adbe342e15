#pragma once

class path;

// Whether a board format can draw a wire by moving an aperture along it. A round aperture would round its corners, and
// a square one doesn't turn with it: then only the outline is right.
bool isApertureWire(const path& wire);
