#pragma once

#include "fileio/fileResult.h"

#include <functional>

class QString;
class errorreport;

// Reads a file beside the layouts, and shows the report about it. What `read` throws ends the reading: a fileFailure,
// or a memory that is full.
fileResult loadFile(const QString& title, const QString& fileName, const std::function<void(errorreport*)>& read);
