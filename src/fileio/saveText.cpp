#include "fileio/saveText.h"

#include "design/layoutDesign.h"
#include "setup/errorreport.h"

#include <QCoreApplication>
#include <QFileInfo>
#include <QSaveFile>

void saveText(const QString& title, const QString& fileName, const QString& text, layoutDesign* design) {
    errorreport report;
    report.setTitle(title + " \"" + fileName + "\"");
    QSaveFile file(fileName);
    file.setDirectWriteFallback(true);
    const QByteArray bytes = text.toUtf8();
    const QFileInfo old(fileName);
    if (old.exists() && !old.isFile())  // a device would be replaced by a file
        report.abort(report.checkFile(fileName, false));
    else if (!file.open(QIODevice::WriteOnly))
        report.abort(QCoreApplication::translate("layers", "Can not open File."));
    // A full disk shows in the first two, and never in commit(), which would replace the old file by a cut one.
    else if (file.write(bytes) != bytes.size() || !file.flush() || !file.commit())
        report.abort(report.checkFile(fileName, true));
    if (!design) return report.showReport();
    const QString result = report.getReport();
    design->tellReport(result, errorreport::getLastRang());
}
