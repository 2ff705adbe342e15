#pragma once

#include "fileio/fileResult.h"

#include <QCoreApplication>
#include <QString>

class schematicDesign;

// Schematics of Qucs, read only. The devices are those of the library "qucs".
class qucs {
    Q_DECLARE_TR_FUNCTIONS(qucs)

 public:
    static fileResult open(schematicDesign* design, const QString& fileName);

    // The device of the library for a type of the file; some types depend on what follows them in the record.
    static QString getSymbol(const QString& type, const QString& rest);
};
