#pragma once

class drawingField;

// The menu of a right click on the canvas: what fits the selection, the element under the pointer and the cell shown,
// then the window's own menu. Returns when the user has chosen.
void openCanvasMenu(drawingField& d);
