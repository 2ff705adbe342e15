#pragma once

#include "fileio/fileResult.h"

#include <QCoreApplication>
#include <QString>

class schematicDesign;

// The program's own schematic file: each sheet with its elements, and with the component that it stands for. A sheet
// follows those that it places as blocks.
class mwx {
    Q_DECLARE_TR_FUNCTIONS(mwx)

 public:
    // Adds the sheets of the file to the design; an empty current sheet becomes the first one. The last one is shown.
    static fileResult open(schematicDesign* design, const QString& fileName);
    static fileResult save(schematicDesign* design, const QString& fileName);
};
