#include "database/element.h"
#include "drawing/handles.h"
#include "drawing/modes/modes.h"
#include "drawing/modes/tracking.h"
#include "drawing/modes/overlay.h"

// Moves the selection so that its centre or a side lies at an entered point, in the middle of two, or at a distance.

static void previewLine(overlay& o) {
    if (o.step >= 1) o.line(o.mouse, o.point(0));
}

static void markMiddle(overlay& o) {
    if (o.step >= 1) o.cross(middle(o.point(0), o.mouse));
}

static void previewValue(overlay& o) {
    if (o.step < 1) return;
    o.line(o.mouse, o.point(0));
    o.length(element::distance(o.mouse, o.point(0)), false);
}

static constexpr mouseHelpStep alignCenterHelp[] = {
    {0, 0, {{{click, "Align:\n1st point"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {lowestStep,
     highestStep,
     {{{click, "Align:\n2nd point"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

static constexpr mouseHelpStep centerHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "center\npoint"}, {shiftClick, "center at"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep alignLeftHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "align left"}, {shiftClick, "align at"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep alignRightHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "align right"}, {shiftClick, "align at"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep alignTopHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "align top"}, {shiftClick, "align at"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep alignBottomHelp[] = {
    {lowestStep,
     highestStep,
     {{{click, "align bottom"}, {shiftClick, "align at"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
};

static constexpr mouseHelpStep alignValueHelp[] = {
    {0, 0, {{{click, "align value\nfix point"}, {ctrlClick, "end mode"}, {middleClick, "end mode"}}}},
    {1, 1, {{{click, "set move point"}, {shiftClick, "abort"}, {ctrlClick, "abort"}, {middleClick, "abort"}}}},
};

const mouseMode modes::alignCenter{.number = 500,
                                   .output = trackFromLast<noKeys>,
                                   .preview = previewLine,
                                   .marks = markMiddle,
                                   .help = alignCenterHelp};
const mouseMode modes::alignCenterX{.number = 501,
                                    .output = trackFromLast<noKeys>,
                                    .preview = previewLine,
                                    .marks = markMiddle,
                                    .help = alignCenterHelp};
const mouseMode modes::alignCenterY{.number = 502,
                                    .output = trackFromLast<noKeys>,
                                    .preview = previewLine,
                                    .marks = markMiddle,
                                    .help = alignCenterHelp};
const mouseMode modes::center{
    .number = 503, .output = trackFromLast<noKeys>, .preview = previewLine, .marks = markMiddle, .help = centerHelp};
const mouseMode modes::centerX{
    .number = 504, .output = trackFromLast<noKeys>, .preview = previewLine, .marks = markMiddle, .help = centerHelp};
const mouseMode modes::centerY{
    .number = 505, .output = trackFromLast<noKeys>, .preview = previewLine, .marks = markMiddle, .help = centerHelp};
const mouseMode modes::alignLeft{.number = 510, .output = trackFromFirst<noKeys>, .help = alignLeftHelp};
const mouseMode modes::alignRight{.number = 512, .output = trackFromFirst<noKeys>, .help = alignRightHelp};
const mouseMode modes::alignTop{.number = 514, .output = trackFromFirst<noKeys>, .help = alignTopHelp};
const mouseMode modes::alignBottom{.number = 516, .output = trackFromFirst<noKeys>, .help = alignBottomHelp};
const mouseMode modes::alignValue{
    .number = 520, .output = trackFromFirst<noKeys>, .preview = previewValue, .help = alignValueHelp};
