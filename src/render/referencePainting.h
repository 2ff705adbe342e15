#pragma once

#include "database/cell.h"
#include "database/reference.h"
#include "render/raziveImagePainter.h"
#include "setup/setup.h"

// What references and arrays have in common when they draw themselves.
namespace referencePainting {

// Counts the levels of references around what is painted.
class deeper {
 public:
    explicit deeper(raziveImagePainter* painter) : painter(painter) { painter->depth++; }
    ~deeper() { painter->depth--; }
    deeper(const deeper&) = delete;
    deeper& operator=(const deeper&) = delete;

 private:
    raziveImagePainter* const painter;
};

// Whether the settings show the contents of cells at the painter's depth, or only their frames.
bool showsContents(const raziveImagePainter* painter);

// How far the texts of a cell may show beyond its size, in which they count as points, where it is placed in what the
// painter draws.
double letterReach(cell* c, raziveImagePainter* painter, double magnification = 1);

// Calls visit(position, trans) for each instance.
template <class Visit>
void eachInstance(const reference& r, Visit visit) {
    const lattice places = r.places();
    for (int i = 0; i < places.nx; i++)
        for (int j = 0; j < places.ny; j++) visit(places.at(i, j), r.trans);
}

using cellPainting = void (*)(cell*, raziveImagePainter*);
void paintContents(cell* c, raziveImagePainter* painter);

// One instance: its contents, or a frame in the given colour where the settings want it.
void paintInstance(const reference& r, QPoint position, raziveImagePainter* painter, unsigned int frame,
                   cellPainting contents);

// The name of its cell, upright on the screen however the view is turned: into the picture or over it.
template <class Painter>
void writeName(const reference& r, Painter* painter, unsigned int color) {
    strans upright;
    upright.rotate(painter->trans.angle);
    if (!painter->trans.mirror_x) upright.toggleMirror_x();
    painter->drawText(r.refCell->cellName, painter->textPixels(setup::fontSize), r.pos, upright, color);
}

void paintName(const reference& r, raziveImagePainter* painter, unsigned int color);  // where the settings show it
void paintOrigin(const reference& r, raziveImagePainter* painter);

}  // namespace referencePainting
