#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <QObject>
#include <QString>

class layoutDesign;

// Boards and libraries of the Eagle board editor, in XML. Each package becomes a cell, the board the cell "main" that
// places them. They are only read.
class brd : public QObject {
    Q_OBJECT
 public:
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
    static int mapLayer(int eagleLayer);  // the layer that a layer of the editor lies on
};
