#pragma once

#include "database/scriptHandles.h"
#include "schematic/sheet.h"

#include <memory>

// A node in the chain of a schematic's sheets. It owns its sheet, not the next node.
class sheetList {
 public:
    sheetList() = default;
    ~sheetList() { scriptHandles::end(this); }

    std::unique_ptr<sheet> thisSheet = std::make_unique<sheet>();
    sheetList* nextSheet = nullptr;
};
