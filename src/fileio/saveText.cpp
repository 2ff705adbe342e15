/*
 * Writes through saveWhole, whose null reason means success; an empty one that isn't null would
 * count as failure. Title and abort go into the report before it is handed on.
 */
#include "fileio/saveText.h"

#include "design/layoutDesign.h"
#include "setup/errorreport.h"
#include "setup/saveWhole.h"

bool saveText(const QString& title, const QString& fileName, const QString& text, layoutDesign* design,
              errorreport* begun) {
    // A report begun by the caller is continued, so its earlier items are kept; `own` then stays
    // unused.
    errorreport own, &report = begun ? *begun : own;
    report.setTitle(title + " \"" + fileName + "\"");
    const QString reason = saveWhole(fileName, text.toUtf8());
    if (!reason.isNull()) report.abort(reason);
    if (design) {
        const QString result = report.getReport();
        design->tellReport(result, errorreport::getLastRang());
    } else {
        report.showReport();
    }
    return reason.isNull();
}
