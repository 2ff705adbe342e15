#pragma once

#include "fileio/fileResult.h"

#include <QString>

#include <functional>

class errorreport;
class fileWrite;

// The way of every writer of one file: opens it, lets `write` fill it, and closes it. `write` throws a fileFailure when
// it has to give up; the old file then stays. Partly: the report says what of the design isn't in the file. The
// caller shows the report.
fileResult saveDesign(errorreport* report, const QString& fileName, fileWrite* file,
                      const std::function<void()>& write);
// The same with a report of its own, which it shows under the title and the file's name.
fileResult saveDesign(const QString& title, const QString& fileName,
                      const std::function<void(errorreport& report, fileWrite& file)>& write);

// The same for formats that can't hold the whole design: it is saved partly at best.
fileResult exportDesign(const QString& title, const QString& fileName,
                        const std::function<void(errorreport& report, fileWrite& file)>& write);
// For those of them whose `write` makes the files itself, several of them by a fileSet.
fileResult exportDesign(const QString& title, const QString& fileName, const std::function<void(errorreport&)>& write);
