#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <QObject>
#include <QString>

class layoutDesign;

// LEF files, the libraries of place-and-route tools: a cell for each macro and each via, and the routing and cut layers
// with their widths, which go into the layer table. They are only read, and before the DEF files that need them.
class lef : public QObject {
    Q_OBJECT
 public:
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
};
