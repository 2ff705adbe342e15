/*
 * Keeps the state of a design while a file is read into it, so that a failed reading can be
 * undone. When a file is opened as a design of its own, the cells stay in place and putBack does
 * nothing.
 */
#include "fileio/designAside.h"

#include "database/cellList.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"

#include <QObject>

#include <utility>

designAside::designAside(layoutDesign* d, fileOpenType t)
    : databaseunits(d->databaseunits),
      type(t),
      design(d),
      currentCell(d->currentCell),
      userunits(d->userunits),
      libname(d->libname),
      fileType(d->fileType),
      fileLayerOf(d->fileLayerOf),
      modificationDate(d->modificationDate),
      accessDate(d->accessDate),
      modificationTime(d->modificationTime),
      accessTime(d->accessTime),
      modified(d->modified() || d->maybeModified),
      repairedPolygons(d->repairedPolygons) {
    // The reader finds an empty list, so whatever is in it afterwards comes from the file.
    if (type != fileOpenType::open) cells = std::exchange(design->firstCell, nullptr);
}

void designAside::requireCells() const {
    if (type != fileOpenType::open && !design->firstCell) throw fileFailure(QObject::tr("The file holds no cells."));
}

void designAside::putBack() {
    if (type == fileOpenType::open) return;
    // The old list is back in the design before the read one is deleted. The inner exchange
    // fetches the next node before the current one is gone.
    for (cellList* node = std::exchange(design->firstCell, cells); node;) delete std::exchange(node, node->nextCell);
    design->currentCell = currentCell;
    design->databaseunits = databaseunits;
    design->userunits = userunits;
    design->libname = libname;
    design->fileType = fileType;
    design->fileLayerOf = fileLayerOf;
    design->modificationDate = modificationDate;
    design->modificationTime = modificationTime;
    design->accessDate = accessDate;
    design->accessTime = accessTime;
    design->repairedPolygons = repairedPolygons;
    // A design that had changes before must go on counting as modified.
    if (!modified) design->setModifySaved();
}
