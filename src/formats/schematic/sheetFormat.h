#pragma once

#include "fileio/fileResult.h"

#include <QString>

#include <span>

class schematicDesign;

// One row for each file format of the schematic side. Dialogs and dispatch read the table; a new format is a new row.
struct sheetFormat {
    const char* suffixes;  // lower case, separated by blanks; the first one completes a name in the save dialog
    const char* filter;    // of the save dialog; null for a format that is only read
    // Null: not possible. A reader fills the current sheet when it is empty, and adds sheets otherwise; a failed one
    // changes nothing.
    fileResult (*load)(schematicDesign* design, const QString& fileName);
    fileResult (*save)(schematicDesign* design, const QString& fileName);

    bool hasSuffix(const QString& suffix) const;  // upper or lower case

    static std::span<const sheetFormat> all();
    static const sheetFormat* find(const QString& fileName);  // by the text behind the last point; null for none
};
