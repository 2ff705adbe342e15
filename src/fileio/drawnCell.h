#pragma once

#include <atomic>

class cell;
class errorreport;
class layoutDesign;

// Formats such as DXF show one cell of a design, which has the others as its parts.
struct drawnCell {
    // Of several top cells, the one in which the user is who saves, and reads that. Else the usual one, as long as
    // nothing places that, or the largest.
    static cell* of(layoutDesign* design, errorreport* report, cell* usual = nullptr);

    static constinit thread_local cell* seen;          // while a user saves; null for files that macros write
    static constinit std::atomic<const cell*> joined;  // a file has brought it last, and nobody has chosen it since
};
