#pragma once

#include "fileio/fileResult.h"

#include <QCoreApplication>
#include <QString>

class schematicDesign;

// EDIF 2 0 0: a cell for each sheet, with a schematic view. Components are named, not described.
class edif {
    Q_DECLARE_TR_FUNCTIONS(edif)

 public:
    // Adds the sheets of the file to the design; an empty current sheet becomes the first one, which is shown.
    static fileResult open(schematicDesign* design, const QString& fileName);
    static fileResult save(schematicDesign* design, const QString& fileName);
};
