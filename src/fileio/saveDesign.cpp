/*
 * Runs a save from start to end and turns its outcome into a fileResult: failed, partly or done.
 * withReport makes the report, lets the save fill it and shows it last. Exceptions derived from
 * std::exception end here as an abort in the report.
 */
#include "fileio/saveDesign.h"

#include "fileio/fileFailure.h"
#include "fileio/fileWrite.h"
#include "setup/errorreport.h"

fileResult saveDesign(errorreport* report, const QString& fileName, fileWrite* file,
                      const std::function<void()>& write) {
    try {
        if (!file->open()) throw fileFailure(report->checkFile(fileName, true));
        write();
        // Losses count only once the file is closed; a failed close falls through to failed, with
        // its reason in the report.
        if (file->close()) return report->hasLoss() ? fileResult::partly : fileResult::done;
        report->addItem(file->failure(), severity::error);
    } catch (const std::exception& e) {
        report->abort(fileFailure::textOf(e));
    }
    return fileResult::failed;
}

static fileResult withReport(const QString& title, const QString& fileName,
                             const std::function<fileResult(errorreport&)>& save) {
    errorreport report;
    report.setTitle(title + " \"" + fileName + '"');
    const fileResult result = save(report);
    // The fileWrite of a save lives inside `save`, so it is already destroyed when the report
    // appears.
    report.showReport();
    return result;
}

fileResult saveDesign(const QString& title, const QString& fileName, layoutDesign* design, const formatHolds& format,
                      const std::function<void(errorreport&, fileWrite&)>& write) {
    return withReport(title, fileName, [&](errorreport& report) {
        fileWrite file(fileName);
        return saveDesign(&report, fileName, &file, [&] {
            write(report, file);
            // Has to run before the outer call asks hasLoss, or a loss would still give done.
            format.reportLosses(design, &report);
        });
    });
}

fileResult saveDesign(const QString& title, const QString& fileName, layoutDesign* design, const formatHolds& format,
                      const std::function<void(errorreport&)>& write) {
    return withReport(title, fileName, [&](errorreport& report) {
        try {
            write(report);
            format.reportLosses(design, &report);
            return report.hasLoss() ? fileResult::partly : fileResult::done;
        } catch (const std::exception& e) {
            report.abort(fileFailure::textOf(e));
            return fileResult::failed;
        }
    });
}
