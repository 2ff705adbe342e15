#pragma once

#include "drawing/modes/modes.h"

#include <span>

// The mouse help of a control, by its help topic.
struct controlHelp {
    int topic;
    std::array<mouseHint, 8> hints;
};

std::span<const controlHelp> controlHelpTable();
