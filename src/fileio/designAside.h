#pragma once

#include "fileio/fileOpenType.h"

#include <QDate>
#include <QSet>
#include <QString>
#include <QTime>

#include <map>

class cell;
class cellList;
class layoutDesign;

// The open design while a file is read: for import and update it takes the cells out of the design, so that
// those of the file gather in a list of their own. A load that fails puts everything back.
class designAside {
 public:
    designAside(layoutDesign* design, fileOpenType type);
    ~designAside() {
        if (!isKept) putBack();
    }
    designAside(const designAside&) = delete;
    designAside& operator=(const designAside&) = delete;
    void keep() { isKept = true; }  // what was read: without this, it is deleted and everything is as it was
    // Throws a fileFailure when a file that should join the design has brought no cell: an update would empty the cell
    // that has the name of a new one.
    void requireCells() const;

    cellList* cells = nullptr;  // null on open
    double databaseunits;
    const fileOpenType type;
    bool isWhole = true;  // the file should have all cells that it places; those of a library may be in the design
    // Names of the blocks in a drawing, and the cells that its reader has made of them for their layers and sizes. In
    // an update they go with their last place; all others may be the user's.
    QSet<QString> blocks;
    QSet<const cell*> made;

 private:
    void putBack();  // on open, where there is no design to save, it does nothing

    layoutDesign* design;
    cell* currentCell;
    double userunits;
    QString libname, fileType;
    std::map<int, int> fileLayerOf;
    QDate modificationDate, accessDate;
    QTime modificationTime, accessTime;
    bool modified;
    int repairedPolygons;
    bool isKept = false;
};
