/*
 * Walks the cell tree and hands each wanted shape to the file object, which does the writing. The
 * object's mode and placement are the state shared on the way down: a reference changes both for
 * its cell and puts them back, so that the elements after it are written as before.
 */
#include "database/box.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "geometry/placing.h"
#include "view3d/dxf3d.h"

#include <utility>

// How the design writes itself into a 3D DXF file.

void cell::saveDXF3d(dxf3d* file) {
    for (element* e : elements()) {
        if (file->stopped()) return;
        e->saveDXF3d(file);
    }
    // Not reached when the export was stopped.
    saved = true;
}

static bool isWanted(const element* e, const dxf3d* file) { return e->select || file->mode == 1; }

void box::saveDXF3d(dxf3d* file) {
    if (isWanted(this, file)) file->save(layerNum, rect);
}

void polygon::saveDXF3d(dxf3d* file) {
    if (isWanted(this, file)) file->save(layerNum, points);
}

void path::saveDXF3d(dxf3d* file) {
    if (!isWanted(this, file)) return;
    pointArray outline = toPolygon(false);
    outline.clean();
    file->save(layerNum, outline);
}

// Everything in the cell is written, selected or not.
static void saveInstance(const reference* r, int column, int row, dxf3d* file) {
    const strans outside = file->trans;
    const int mode = std::exchange(file->mode, 1);
    // Joins the reference's placement to the one outside, so nested cells land where the whole
    // chain puts them.
    file->trans = placedAt(outside, r->origin(column, row), r->trans);
    r->refCell->saveDXF3d(file);
    file->trans = outside;
    file->mode = mode;
}

void cellref::saveDXF3d(dxf3d* file) {
    if (isWanted(this, file)) saveInstance(this, 0, 0, file);
}

void cellrefArray::saveDXF3d(dxf3d* file) {
    if (!isWanted(this, file)) return;
    // Asked in both loops, so a large array ends soon after a stop.
    for (int i = 0; i < nx && !file->stopped(); i++)
        for (int j = 0; j < ny && !file->stopped(); j++) saveInstance(this, i, j, file);
}
