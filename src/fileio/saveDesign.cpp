#include "fileio/saveDesign.h"

#include "fileio/fileFailure.h"
#include "fileio/fileWrite.h"
#include "setup/errorreport.h"

fileResult saveDesign(errorreport* report, const QString& fileName, fileWrite* file,
                      const std::function<void()>& write) {
    try {
        if (!file->open()) throw fileFailure(report->checkFile(fileName, true));
        write();
        if (file->close()) return report->hasLoss() ? fileResult::partly : fileResult::done;
        report->addItem(file->failure(), severity::error);
    } catch (const std::exception& e) {
        report->abort(fileFailure::textOf(e));
    }
    return fileResult::failed;
}

fileResult saveDesign(const QString& title, const QString& fileName,
                      const std::function<void(errorreport&, fileWrite&)>& write) {
    errorreport report;
    report.setTitle(title + " \"" + fileName + '"');
    fileWrite file(fileName);
    const fileResult result = saveDesign(&report, fileName, &file, [&] { write(report, file); });
    report.showReport();
    return result;
}

fileResult exportDesign(const QString& title, const QString& fileName,
                        const std::function<void(errorreport&, fileWrite&)>& write) {
    const fileResult result = saveDesign(title, fileName, write);
    return result == fileResult::done ? fileResult::partly : result;
}

fileResult exportDesign(const QString& title, const QString& fileName, const std::function<void(errorreport&)>& write) {
    errorreport report;
    report.setTitle(title + " \"" + fileName + '"');
    fileResult result = fileResult::partly;
    try {
        write(report);
    } catch (const std::exception& e) {
        report.abort(fileFailure::textOf(e));
        result = fileResult::failed;
    }
    report.showReport();
    return result;
}
