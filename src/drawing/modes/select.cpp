#include "database/element.h"
#include "drawing/drawingField.h"
#include "drawing/modes/modes.h"
#include "drawing/modes/overlay.h"

// Selecting and deselecting elements, points and cell references, by a click or a rectangle.

static bool dragging(const overlay& o) { return o.drawing.mouseButtons & Qt::LeftButton; }

static void markElement(overlay& o) {
    if (!dragging(o)) o.highlightHovered();
}

static void markPoint(overlay& o) {
    if (dragging(o)) return;
    o.withHovered([&o](element& e) {
        e.paintHighlighted(&o.painter, o.view, o.point(0));
        e.paintHighlightedBackground(&o.painter, o.view);
    });
}

// While Shift clicks step through stacked references, the offered one stays visible.
static void markCell(overlay& o) {
    if (!dragging(o) || o.drawing.pressState == 5) o.highlightHovered();
}

static constexpr mouseHelpStep selectElementsHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "select single\nform"},
       {ctrlClick, "replace select\nsingle form"},
       {drag, "select forms\none in window"},
       {shiftDrag, "select forms\nall in window"},
       {ctrlDrag, "replace selection\none in window"},
       {ctrlShiftDrag, "replace selection\nall in window"},
       {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep deselectElementsHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "deselect single\nform"},
       {drag, "deselect forms\none in window"},
       {shiftDrag, "deselect forms\nall in window"},
       {ctrlClick, "select all except\nsingle form"},
       {ctrlDrag, "select all except\none in window"},
       {ctrlShiftDrag, "select all except\nall in window"},
       {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep selectPointsHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "select point"},
       {drag, "select points\nin window"},
       {ctrlClick, "replace selection\nsingle point"},
       {ctrlDrag, "replace selection\npoints in window"},
       {shiftDrag, "select point+cells\nin window"},
       {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep deselectPointsHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "deselect point"},
       {drag, "deselect points\nin window"},
       {ctrlClick, "select all except\nsingle point"},
       {ctrlDrag, "select all except\nin window"},
       {shiftDrag, "deselect point+cells\nin window"},
       {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep selectCellsHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "select single\ncell"},
       {drag, "select cells\nin window"},
       {shiftClick, "next\ncell"},
       {ctrlClick, "replace selection\nsingle cell"},
       {ctrlDrag, "replace selection\ncell in window"},
       {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep deselectCellsHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "deselect single\ncell"},
       {drag, "deselect cells\nin window"},
       {shiftClick, "next\ncell"},
       {ctrlClick, "select all except\nsingle cell"},
       {ctrlDrag, "select all except\nin window"},
       {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep selectCellHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "cell\nedit in place"},
       {shiftClick, "select cell\nto view"},
       {ctrlClick, "next\ncell"},
       {ctrlShiftClick, "choose cell\nfrom list"},
       {middleClick, "end mode"}}}},
};

const mouseMode modes::selectElements{.number = 10, .marks = markElement, .help = selectElementsHelp};
const mouseMode modes::deselectElements{.number = 15, .marks = markElement, .help = deselectElementsHelp};
const mouseMode modes::selectPoints{.number = 20, .marks = markPoint, .help = selectPointsHelp};
const mouseMode modes::deselectPoints{.number = 25, .marks = markPoint, .help = deselectPointsHelp};
const mouseMode modes::selectCells{.number = 30, .marks = markCell, .help = selectCellsHelp};
const mouseMode modes::deselectCells{.number = 35, .marks = markCell, .help = deselectCellsHelp};
const mouseMode modes::selectCell{.number = 600, .marks = markCell, .help = selectCellHelp};
