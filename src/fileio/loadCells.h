#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <QSet>
#include <QString>

#include <functional>

class cell;
class designAside;
class layoutDesign;
class errorreport;

// The way of every reader that turns a file into cells: `read` fills the design's list of cells, which is empty when it
// begins, and throws a fileFailure when it has to give up. Then the cells join the design. After a failure the design
// is as it was before; an open, which has nothing to go back to, keeps what could be read. Shows the report.
fileResult loadCells(errorreport* report, layoutDesign* design, fileOpenType type,
                     const std::function<void(designAside&)>& read);

// The same for a file that holds one flat picture. Its shapes join the current cell, which stays the current one; on
// open a new cell with the name that `read` gave it. An update replaces those of the active layer.
fileResult loadShapes(errorreport* report, layoutDesign* design, fileOpenType type,
                      const std::function<void(cell*)>& read);

// The title of a reader's report: the words for what the load does, and the file.
QString loadTitle(fileOpenType type, const QString& fileName, const QString& open, const QString& import,
                  const QString& update);

// Deletes cells that a reader has made for itself only, with all references to them.
void dropCells(layoutDesign* design, const QSet<cell*>& going);
