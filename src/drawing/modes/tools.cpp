/*
 * Gives seven tool modes their numbers, 700 to 706, their flags and the captions of their mouse
 * gestures. A help table pairs a range of steps with captions, so the text can change as a tool
 * moves on from step 0.
 */
#include "drawing/modes/modes.h"

// What the mouse does in the modes that tools bring along. Their objects handle the mouse; only the help stands here.

static constexpr mouseHelpStep barcodeHelp[] = {
    {0, 0, {{{click, "Barcode:\n1st corner"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {lowestStep,
     highestStep,
     {{{click, "Barcode:\n2nd corner"}, {shiftClick, "read\nbarcode"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep linkHelp[] = {
    {lowestStep, highestStep, {{{click, "netlist\nlink"}}}},
};

static constexpr mouseHelpStep placeHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "place:\norigin"}, {shiftClick, "rotate\nccw"}, {ctrlClick, "rotate\ncw"}, {ctrlShiftClick, "mirror"}}}},
};

// Two gestures change their meaning once the route has begun: a click adds a point instead of
// starting, and Ctrl+Shift clears the last point instead of labelling a node. The plain drag is
// offered at step 0 alone, the two ways to end the route after it.
static constexpr mouseHelpStep routeHelp[] = {
    {0,
     0,
     {{{click, "start route"},
       {shiftClick, "level up"},
       {ctrlClick, "level down"},
       {ctrlShiftClick, "label node"},
       {drag, "box"},
       {shiftDrag, "vias up"},
       {ctrlDrag, "vias down"}}}},
    {lowestStep,
     highestStep,
     {{{click, "add new\npoint"},
       {shiftClick, "level up"},
       {ctrlClick, "level down"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "end route"},
       {altClick, "end route"},
       {shiftDrag, "vias up"},
       {ctrlDrag, "vias down"}}}},
};

// One row for each of the steps 0 to 2: the shape, then its two ports. A further step would need a
// row of its own.
static constexpr mouseHelpStep resistorHelp[] = {
    {0, 0, {{{click, "R extraction\nchoose shape"}}}},
    {1, 1, {{{click, "R extraction\nport 1"}}}},
    {2, 2, {{{click, "R extraction\nport 2"}}}},
};

static constexpr mouseHelpStep drcRegionHelp[] = {
    {0, 0, {{{click, "DRC: 1st corner"}}}},
    {lowestStep, highestStep, {{{click, "DRC: 2nd corner"}}}},
};

static constexpr mouseHelpStep placeExtractedHelp[] = {
    {lowestStep, highestStep, {{{click, "place port\non active layer"}}}},
};

const mouseMode modes::barcodeTool{.number = 700, .draws = true, .help = barcodeHelp};
const mouseMode modes::linkTool{.number = 701, .help = linkHelp};
const mouseMode modes::placeTool{.number = 702, .draws = true, .placesCell = true, .help = placeHelp};
// Of the modes here, this one alone sets drags, in line with the drags that its help offers.
const mouseMode modes::routeTool{.number = 703, .draws = true, .drags = true, .corners = 2, .help = routeHelp};
const mouseMode modes::resistorTool{.number = 704, .help = resistorHelp};
const mouseMode modes::drcRegionTool{.number = 705, .help = drcRegionHelp};
const mouseMode modes::placeExtractedTool{.number = 706, .draws = true, .help = placeExtractedHelp};
