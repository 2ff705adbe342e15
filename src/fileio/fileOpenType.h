#pragma once

// What a load does with the cells of a file.
enum class fileOpenType {
    open,    // they become the design, which the caller has emptied
    import,  // they join the design; a cell whose name is taken by a different one is renamed
    update,  // they replace the design's cells of the same names
};
