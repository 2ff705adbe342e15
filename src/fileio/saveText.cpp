#include "fileio/saveText.h"

#include "design/layoutDesign.h"
#include "setup/errorreport.h"
#include "setup/saveWhole.h"

void saveText(const QString& title, const QString& fileName, const QString& text, layoutDesign* design,
              errorreport* begun) {
    errorreport own, &report = begun ? *begun : own;
    report.setTitle(title + " \"" + fileName + "\"");
    if (const QString reason = saveWhole(fileName, text.toUtf8()); !reason.isNull()) report.abort(reason);
    if (!design) return report.showReport();
    const QString result = report.getReport();
    design->tellReport(result, errorreport::getLastRang());
}
