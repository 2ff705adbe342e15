#pragma once

#include "fileio/fileOpenType.h"

#include <QDate>
#include <QString>
#include <QTime>

#include <map>

class cellList;
class layoutDesign;

// The open design while a file is read: for import and update it takes the cells out of the drawing field, so that
// those of the file gather in a list of their own. A load that fails puts everything back.
class designAside {
 public:
    designAside(layoutDesign* design, fileOpenType type);
    void putBack();  // deletes what was read; on open, where there is no design to save, it does nothing

    cellList* cells = nullptr;  // null on open
    double databaseunits;

 private:
    layoutDesign* design;
    fileOpenType type;
    double userunits;
    QString libname, fileType;
    std::map<int, int> fileLayerOf;
    QDate modificationDate, accessDate;
    QTime modificationTime, accessTime;
};
