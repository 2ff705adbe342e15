/*
 * Runs a reader under a fresh report, turns a standard exception it throws into an aborted report
 * and a failed result, and shows the report either way.
 */
#include "fileio/loadFile.h"

#include "fileio/fileFailure.h"
#include "setup/errorreport.h"

fileResult loadFile(const QString& title, const QString& fileName, const std::function<void(errorreport*)>& read) {
    errorreport report;
    report.setTitle(title + " \"" + fileName + '"');
    fileResult result = fileResult::done;
    try {
        read(&report);
    } catch (const std::exception& e) {
        report.abort(fileFailure::textOf(e));
        result = fileResult::failed;
    }
    report.showReport();
    return result;
}
