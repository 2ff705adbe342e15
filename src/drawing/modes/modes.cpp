#include "drawing/modes/mode.h"

#include <initializer_list>

// Declare a mode's row here and name it in the table.

static const std::initializer_list<const mouseMode*> modes = {};

const mouseMode* findMode(int number) {
    for (const mouseMode* mode : modes)
        if (mode->number == number) return mode;
    return nullptr;
}
