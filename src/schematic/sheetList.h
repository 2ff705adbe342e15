#pragma once

#include "schematic/sheet.h"

#include <memory>

// A node in the chain of a schematic's sheets. It owns its sheet, not the next node.
class sheetList {
 public:
    std::unique_ptr<sheet> thisSheet = std::make_unique<sheet>();
    sheetList* nextSheet = nullptr;
};
