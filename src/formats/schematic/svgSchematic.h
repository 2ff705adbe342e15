#pragma once

#include "fileio/fileResult.h"

#include <QCoreApplication>
#include <QString>

class schematicDesign;

// The current sheet as a picture. Schematics can't be read from one, so it never stands for the design.
class svgSchematic {
    Q_DECLARE_TR_FUNCTIONS(svgSchematic)

 public:
    static fileResult save(schematicDesign* design, const QString& fileName);
    static QString convertNum(double value);  // with at most six decimals
};
