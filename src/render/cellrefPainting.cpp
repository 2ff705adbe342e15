/*
 * Paints a single placed cell, and the nodes inside it that lead on from a node of its parent.
 * Normal and selected painting both go through paintOnce() and differ in the colour and in the
 * function that draws the contents; the name is painted after the contents.
 */
#include "database/cell.h"
#include "database/cellref.h"
#include "render/placement.h"
#include "render/referencePainting.h"
#include "setup/setup.h"

using namespace referencePainting;

static void paintOnce(const cellref& r, raziveImagePainter* painter, unsigned int frame, cellPainting contents) {
    // Callers don't test refCell: a reference without a cell draws no contents here, but still
    // gets its name, and in paint() its origin.
    if (!r.refCell) return;
    const deeper level(painter);
    paintInstance(r, r.pos, painter, frame, contents);
}

void cellref::paint(raziveImagePainter* painter) {
    if (painter->aborted()) return;
    const unsigned int color = setup::gridColor.rgb();
    paintOnce(*this, painter, color, paintContents);
    paintName(*this, painter, color);
    paintOrigin(*this, painter);
}

void cellref::paintSelected(raziveImagePainter* painter) {
    if (painter->aborted()) return;
    const unsigned int color = setup::selectColor.rgb();
    paintOnce(*this, painter, color, [](cell* c, raziveImagePainter* p) { c->paintSelected(p); });
    paintName(*this, painter, color);
}

void cellref::paintSelect(raziveImagePainter* painter) {
    if (select) paintSelected(painter);
}

// Connections lead from a node of the parent to nodes of the placed cell.
void cellref::paintNode(int node, raziveImagePainter* painter) {
    if (painter->aborted() || !refCell) return;
    const deeper level(painter);
    if (!showsContents(painter)) return;
    for (int inner : getNodes(node)) {
        const placement around(painter, pos, trans);
        refCell->paintNode(inner, painter);
    }
}
