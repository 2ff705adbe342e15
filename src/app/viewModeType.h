#pragma once

// How much of its interface a layout window builds.
enum class viewModeType : int {
    viewer = 0,
    basic = 1,
    reduced = 2,
    full = 3,
    configured = 4,  // the mode that the settings name; a window that is built never keeps this value
    macros = 5,      // only what the macro folder brings
    macros2 = 6,     // the same; both numbers are in use by scripts
};
