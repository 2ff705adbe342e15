#pragma once

#include "schematic/schematicKind.h"

#include <QString>

#include <memory>
#include <span>

class sElement;

// How an element is made from its record. A placed component has content lines too; its record is the sheet's own
// business.
struct elementRecord {
    schematicKind kind;
    bool inSymbols;
    std::unique_ptr<sElement> (*read)(const QString& attributes);
};

std::span<const elementRecord> elementRecords();         // in the order in which a sheet takes them
const elementRecord* elementRecordOf(QStringView text);  // that begins with its tag; null for no record
