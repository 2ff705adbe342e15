#pragma once

#include "fileio/fileResult.h"
#include "fileio/formatHolds.h"

#include <QString>

#include <functional>

class errorreport;
class fileWrite;
class layoutDesign;

// The way of every writer of one file: opens it, lets `write` fill it, and closes it. `write` throws a fileFailure when
// it has to give up; the old file then stays. Partly: the report says what of the design isn't in the file. The
// caller shows the report.
fileResult saveDesign(errorreport* report, const QString& fileName, fileWrite* file,
                      const std::function<void()>& write);
// The same with a report of its own, which it shows under the title and the file's name. What the design has and the
// format doesn't hold is reported as well.
fileResult saveDesign(const QString& title, const QString& fileName, layoutDesign* design, const formatHolds& format,
                      const std::function<void(errorreport& report, fileWrite& file)>& write);
// For formats whose `write` makes the files itself, several of them by a fileSet.
fileResult saveDesign(const QString& title, const QString& fileName, layoutDesign* design, const formatHolds& format,
                      const std::function<void(errorreport& report)>& write);

// The same for formats that hold less than a layout: it is saved partly at best.
template <class Write>
fileResult exportDesign(const QString& title, const QString& fileName, layoutDesign* design, const formatHolds& format,
                        Write write) {
    const fileResult result = saveDesign(title, fileName, design, format, write);
    return result == fileResult::done ? fileResult::partly : result;
}
