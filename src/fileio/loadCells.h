#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <functional>

class designAside;
class layoutDesign;
class errorreport;

// The way of every reader that turns a file into cells: `read` fills the design's list of cells, which is empty when it
// begins, and throws a QString when it has to give up. Then the cells join the design. After a failure the design is as
// it was before; an open, which has nothing to go back to, keeps what could be read. Shows the report.
fileResult loadCells(errorreport* report, layoutDesign* design, fileOpenType type,
                     const std::function<void(const designAside&)>& read);
