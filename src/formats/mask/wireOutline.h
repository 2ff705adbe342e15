#pragma once

#include <memory>

class element;
class errorreport;
class path;

// The outline of a wire, for formats that can't hold its width. One of odd width has its sides between two units: both
// move by half of one, so that the width stays, and the report says so. Null without a width.
std::unique_ptr<element> wireOutline(const path& wire, errorreport* report);
