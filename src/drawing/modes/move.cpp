#include "drawing/modes/modes.h"
#include "drawing/modes/overlay.h"

static void preview(overlay& o) {
    if (o.step < 1) return;
    o.line(o.mouse, o.point(0));
    o.movedSelection(o.moved());
}

// A solid line shows the way of the selection, a dotted one where the mouse is.
static void previewAxis(overlay& o, QPoint corner, QPoint way) {
    o.line(o.point(0), corner);
    o.usePen(Qt::DotLine);
    o.line(corner, o.mouse);
    o.usePen();
    o.movedSelection(way);
}

static void previewX(overlay& o) {
    if (o.step >= 1) previewAxis(o, QPoint(o.mouse.x(), o.point(0).y()), QPoint(o.moved().x(), 0));
}

static void previewY(overlay& o) {
    if (o.step >= 1) previewAxis(o, QPoint(o.point(0).x(), o.mouse.y()), QPoint(0, o.moved().y()));
}

static constexpr mouseHelpStep moveXHelp[] = {
    {0, 0, {{{click, "Move X: source\npoint"}}}},
    {1, 1, {{{click, "set destination\npoint"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep moveYHelp[] = {
    {0, 0, {{{click, "Move Y: source\npoint"}}}},
    {1, 1, {{{click, "set destination\npoint"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep moveHelp[] = {
    {0,
     0,
     {{{click, "Move: source\npoint"}, {shiftClick, "move by"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     1,
     {{{click, "set destination\npoint"},
       {shiftClick, "perpendicular\nmove"},
       {ctrlClick, "copy"},
       {middleClick, "copy"}}}},
};

const mouseMode modes::moveX{.number = 308, .preview = previewX, .help = moveXHelp};
const mouseMode modes::moveY{.number = 309, .preview = previewY, .help = moveYHelp};
const mouseMode modes::move{.number = 310, .preview = preview, .help = moveHelp};
