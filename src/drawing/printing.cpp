#include "database/abortCheck.h"
#include "background/backgroundModule.h"
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "drawing/printedPage.h"
#include "fileio/filedialog.h"
#include "render/paintPixmapThread.h"
#include "setup/saveWhole.h"

#include <QPainter>

// The view as a page or as a picture file.

bool drawingField::print(QPrinter* printer, bool withCopies) {
    const auto paint = [this](raziveImage& strip, const strans& view) {
        if (background) {
            QPainter pictures(&strip.buffer);
            background->backgroundPaint(&pictures, view);
        }
        currentCell->paint(strip.painter.get(), false);
        strip.waitFinished();
    };
    return printPage(printer, *paintThread, withCopies, paint,
                     [this](int percent) { emit message(tr("Printing %1 %").arg(percent)); });
}

void drawingField::saveScreenshot(QString fileName) {
    workerThread* const worker = workerThread::current();
    const QImage picture = paintThread->wholePicture(worker ? &worker->abortFlag : nullptr);
    if (abortCheck::isAbortedNow()) return;
    const QString reason = saveWhole(fileName, picture, filedialog::imageFormat(fileName));
    if (!reason.isNull()) emit message(tr("File %1 can not be written.").arg(fileName) + ' ' + reason);
}
