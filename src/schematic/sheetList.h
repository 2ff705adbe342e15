#pragma once

#include "database/scriptHandles.h"
#include "schematic/sheet.h"

#include <memory>
#include <utility>

class schematicDesign;

// A node in the chain of a schematic's sheets. It owns its sheet, not the next node.
class sheetList {
 public:
    sheetList() = default;
    ~sheetList() { scriptHandles::end(this); }
    static void deleteAll(sheetList* first) {
        while (first) delete std::exchange(first, first->nextSheet);
    }

    std::unique_ptr<sheet> thisSheet = std::make_unique<sheet>();
    QStringList files;  // that have the sheet, the last one saved or read at the end: ask the schematic
    int opening = 0;    // of a file, with which the sheet came, or which was the last one before it was made
    sheetList* nextSheet = nullptr;
    schematicDesign* home = nullptr;  // that owns it; null while a script does
};
