#include "drawing/modes/modes.h"
#include "drawing/modes/overlay.h"

// Polygons and paths: any number of points.

static void preview(overlay& o) {
    if (o.step >= 1) o.polyline(o.points);
}

static constexpr mouseHelpStep polygonHelp[] = {
    {0, 0, {{{click, "Polygon:\n%1.point"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1,
     2,
     {{{click, "Polygon:\n%1.point"},
       {shiftClick, "perpendicular\npoint"},
       {ctrlClick, "abort"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "abort"}}}},
    {3,
     highestStep,
     {{{click, "Polygon:\n%1.point"},
       {shiftClick, "perpendicular\npoint"},
       {ctrlClick, "close polygon"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "close polygon"}}}},
    {lowestStep, -1, {{{click, "Polygon:\n%1.point"}}}},
};

static constexpr mouseHelpStep pathHelp[] = {
    {0, 0, {{{click, "Path:\n%1.point"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}, {hold, "free hand"}}}},
    {1,
     1,
     {{{click, "Path:\n%1.point"},
       {shiftClick, "perpendicular\npoint"},
       {ctrlClick, "abort"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "abort"},
       {hold, "free hand"}}}},
    {2,
     highestStep,
     {{{click, "Path:\n%1.point"},
       {shiftClick, "perpendicular\npoint"},
       {ctrlClick, "next path"},
       {ctrlShiftClick, "clear last\npoint"},
       {middleClick, "next path"},
       {hold, "free hand"}}}},
    {lowestStep, -1, {{{click, "Path:\n%1.point"}}}},
};

const mouseMode modes::polygon{.number = 110, .preview = preview, .help = polygonHelp};
const mouseMode modes::path{.number = 150, .preview = preview, .help = pathHelp};
