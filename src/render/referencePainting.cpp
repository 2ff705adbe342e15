/*
 * Paints what references and arrays have in common: single instances, cell names and origins, and
 * references picked out by device, node or cell name. An instance is placed first, then handed to
 * the given painting function or drawn as a bounding frame, as the painter's depth decides. Names
 * and origins follow the display settings.
 */
#include "render/referencePainting.h"

#include "database/cell.h"
#include "database/visibility.h"
#include "render/letterings.h"
#include "render/placement.h"
#include "render/shownSize.h"
#include "setup/setup.h"

#include <algorithm>

namespace referencePainting {

bool showsContents(const raziveImagePainter* painter) { return ::showsContents(painter->depth); }

// Growing texts scale with the cell, labels keep their pixels, and the larger reach counts:
// growing 10 at magnification 2 gives 20, a label reach of 30 at a view scale of 0.5 gives 60, so
// the result is 60.
double letterReach(cell* c, raziveImagePainter* painter, double magnification) {
    if (!setup::displayText || c->isTextless()) return 0;
    const lettering& texts = painter->letteringOf(c);
    if (texts.growing == lettering::unknown) return 0;  // it is large: else it would be painted wherever it lies
    const double ofLabels = painter->labels ? texts.reach / painter->trans.magnification : 0.0;
    return std::max(texts.growing * magnification, ofLabels);
}

void paintContents(cell* c, raziveImagePainter* painter) { c->paint(painter, false); }

void paintInstance(const reference& r, QPoint position, raziveImagePainter* painter, unsigned int frame,
                   cellPainting contents) {
    // Stays in place until the function ends, so that either branch paints under it.
    const placement inside(painter, position, r.trans);
    if (showsContents(painter))
        contents(r.refCell, painter);
    else
        r.refCell->paintBoundingRec(painter, frame);
}

// Among many cells that are smaller than its letters, a name can't be read, and all of them hide the design.
static bool isLargerThanLetters(const reference& r, const raziveImagePainter* painter) {
    extent all;
    unsigned long long shapes = 0;
    r.paintInfo(&all.lower, &all.upper, &shapes);
    return shapes == 0 || shownSize(all, painter).longerSide > painter->textPixels(setup::fontSize);
}

void paintName(const reference& r, raziveImagePainter* painter, unsigned int color) {
    // The cell is tested here because writeName reads its name unchecked.
    if (!setup::displayCellName || painter->depth != 0 || !r.refCell || !painter->visiblePoint(r.pos)) return;
    if (painter->isCrowded() && !isLargerThanLetters(r, painter)) return;
    writeName(r, painter, painter->letterColor(color));
}

void paintOrigin(const reference& r, raziveImagePainter* painter) {
    if (setup::displayCellOrigin) painter->drawTarget(r.pos, setup::zeroColor.rgb());
}

}  // namespace referencePainting

void reference::paintDevice(QString device, raziveImagePainter* painter) {
    if (getDeviceName() == device) paintSelected(painter);
}

void reference::paintDeviceNode(QString device, int node, raziveImagePainter* painter) {
    if (getDeviceName() == device) paintNode(node, painter);
}

// A reference without a cell can still match by its device name.
void reference::paintCellname(QString wanted, raziveImagePainter* painter) {
    if ((refCell && refCell->cellName == wanted) || getDeviceName() == wanted) paintSelected(painter);
}
