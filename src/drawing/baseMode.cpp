/*
 * Ties a tool's mouse mode to its canvas, which a mode still active there leaves when it is
 * destroyed.
 */
#include "drawing/baseMode.h"

#include "drawing/drawingField.h"
#include "render/paintPixmapThread.h"

baseMode::~baseMode() {
    if (drawing->addOnMode != this) return;
    drawing->addOnMode = nullptr;
    // A number of 600 or less isn't an added mode's and stays.
    if (drawing->mode > 600) drawing->mode = drawing->step = 0;
}

int baseMode::id() { return -1; }

void baseMode::init() { drawing->step = 0; }

strans baseMode::widgetView() const { return drawing->paintThread->widgetView(); }
