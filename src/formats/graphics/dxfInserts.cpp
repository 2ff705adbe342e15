#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "fileio/loadCells.h"
#include "fileio/textValues.h"
#include "formats/graphics/dxf.h"
#include "formats/graphics/dxfReader.h"
#include "geometry/pointSum.h"
#include "setup/errorreport.h"

#include <cmath>

// The blocks of DXF files and what places them.

void dxfReader::finishBlock() {
    leaveBlock();
    if (v.text.isNull()) throw fileFailure(dxf::tr("Block Name expected."));
    targetCell = design->addCell(decodedText(v.text));
    blocks[v.text] = targetCell;
    base = v.point1;
}

// Its contents are placed by the base point.
void dxfReader::leaveBlock() {
    if (!base.isNull()) targetCell->move(difference(QPoint(), base));
    base = QPoint();
}

// --- references

// Whole numbers serve as the step of an array as long as its last instance stays in its place.
static bool isWhole(QPointF step, int count) {
    const double off = std::max(std::abs(step.x() - roundAway(step.x())), std::abs(step.y() - roundAway(step.y())));
    return off * (count - 1) < 0.75;
}

static QPoint rounded(QPointF p) { return QPoint(roundAway(p.x()), roundAway(p.y())); }

// The format scales and mirrors a block before it turns it, the design mirrors it afterwards. A grid turns with its
// block, but doesn't grow with it. Seen from behind, x runs the other way.
void dxfReader::finishInsert() {
    if (v.text.isNull()) return report->addItem(dxf::tr("Name of Cellref expected."), severity::strongWarning);
    if (entity == kind::dimension) v = {.text = v.text, .layer = v.layer};
    const auto factor = [](double scale) { return scale == 0 ? 1 : std::abs(scale); };
    const double side = v.isMirrored ? -1 : 1;
    const double degrees = std::fmod(v.angle, 360) * side;
    const bool turnsOver = v.scaleX * side < 0, mirrors = turnsOver != (v.scaleY < 0);

    affine grid;
    grid.rotate(degrees);
    strans t;
    const double angle = std::fmod(degrees + (turnsOver ? 180 : 0), 360);
    t.rotate(mirrors ? angle : -angle);
    const double fx = factor(v.scaleX), fy = factor(v.scaleY);
    t.scale(fx == fy ? fx : 1);
    if (mirrors) t.setMirror_x();
    v.scaleX = fx;
    v.scaleY = fy;
    place(t, grid.map(QPointF(v.step.x() * side, 0)), grid.map(QPointF(0, v.step.y())));
}

void dxfReader::place(const strans& t, QPointF columnStep, QPointF rowStep) {
    const int columns = std::max(1, v.columns), rows = std::max(1, v.rows);
    const QPoint pos = mirrored(v.point1);
    if (columns == 1 && rows == 1) return keep(target()->addCellref(nullptr, pos), t);
    const double count = double(columns) * rows;
    if ((isWhole(columnStep, columns) && isWhole(rowStep, rows)) || !budget.grant(count, 4 * sizeof(cellref))) {
        cellrefArray* e = target()->addCellrefArray();
        e->pos = pos;
        e->nx = columns;
        e->ny = rows;
        e->columnStep = columns > 1 ? rounded(columnStep) : QPoint();
        e->rowStep = rows > 1 ? rounded(rowStep) : QPoint();
        e->clean();
        return keep(e, t);
    }
    for (int i = 0; i < columns; ++i)
        for (int j = 0; j < rows; ++j)
            keep(target()->addCellref(nullptr, sum(pos, rounded(i * columnStep + j * rowStep))), t);
}

void dxfReader::keep(reference* e, const strans& t) {
    e->trans = t;
    placedBefore.emplace_back(e, v.text);
    blockLayers.add(e, v.layer);
    stretched.add(e, v.scaleX, v.scaleY);
}

// --- the end of the file

// What the file doesn't have may be in the design: the name serves to find it.
void dxfReader::bindReferences() {
    leaveBlock();
    for (const auto& [e, name] : placedBefore) {
        e->refCell = blocks.value(name);
        if (!e->refCell) e->name = decodedText(name);
    }
}

// Blocks that stand for the drawing itself and for its sheets.
void dxfReader::deleteSpaces() {
    QSet<cell*> spaces;
    for (const char* name :
         {"$MODEL_SPACE", "*Model_Space", "*MODEL_SPACE", "$PAPER_SPACE", "*PAPER_SPACE", "*Paper_Space",
          "$PAPER_SPACE0", "*PAPER_SPACE0", "*Paper_Space0", "$PAPER_SPACE1", "*PAPER_SPACE1"})
        if (cell* c = blocks.value(name)) spaces.insert(c);
    dropCells(design, spaces);
}
