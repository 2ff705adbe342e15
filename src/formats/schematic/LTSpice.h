#pragma once

#include "fileio/fileResult.h"

#include <QCoreApplication>
#include <QString>

class schematicDesign;

// Schematics of LTspice, read only. The devices are those of the library "LTspice" and of libraries named like the
// folders of its symbols; directives become texts of the netlist. The sheets that one places come along as blocks, where
// they lie beside it with their symbols.
class LTSpice {
    Q_DECLARE_TR_FUNCTIONS(LTSpice)

 public:
    static fileResult open(schematicDesign* design, const QString& fileName);
};
