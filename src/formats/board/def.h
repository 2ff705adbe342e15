#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <QObject>
#include <QString>

class layoutDesign;

// DEF files, the placed and routed blocks of place-and-route tools: one cell with the components, wires and vias of a
// block, and its netlist. The cells of the components come from a LEF file that was read before. They are only read.
class def : public QObject {
    Q_OBJECT
 public:
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);
};
