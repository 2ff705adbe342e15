#include "render/referencePainting.h"

#include "database/cell.h"
#include "render/placement.h"
#include "setup/setup.h"

namespace referencePainting {

bool showsContents(const raziveImagePainter* painter) {
    return setup::displayCells && (setup::depthOfCellrefs == 0 || painter->depth <= setup::depthOfCellrefs);
}

void paintContents(cell* c, raziveImagePainter* painter) { c->paint(painter, false); }

void paintInstance(const reference& r, QPoint position, raziveImagePainter* painter, unsigned int frame,
                   cellPainting contents) {
    const placement inside(painter, position, r.trans);
    if (showsContents(painter))
        contents(r.refCell, painter);
    else
        r.refCell->paintBoundingRec(painter, frame);
}

void paintName(const reference& r, raziveImagePainter* painter, unsigned int color) {
    if (!setup::displayCellName || painter->depth != 0 || !r.refCell || !painter->visiblePoint(r.pos)) return;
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

void reference::paintCellname(QString wanted, raziveImagePainter* painter) {
    if ((refCell && refCell->cellName == wanted) || getDeviceName() == wanted) paintSelected(painter);
}
