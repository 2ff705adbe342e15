/*
 * Brings the current view to a printer or into a picture file. For a printer, printPage() calls
 * back for each strip and for the progress; a screenshot is rendered as one picture, gets its
 * background and is then saved.
 */
#include "database/abortCheck.h"
#include "background/backgroundModule.h"
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "drawing/printedPage.h"
#include "drawing/topView.h"
#include "fileio/filedialog.h"
#include "layers/layersOfDesign.h"
#include "render/paintPixmapThread.h"
#include "setup/saveWhole.h"
#include "setup/setup.h"

// The view as a page or as a picture file.

bool drawingField::print(QPrinter* printer, bool withCopies) {
    const auto paint = [this](raziveImage& strip, const strans& view) {
        // Read before the cell is painted, while the pixel still has the colour that the strip was
        // filled with.
        const QRgb paper = strip.buffer.pixel(0, 0);
        currentCell->paint(strip.painter.get(), false);
        // The strip paints with several threads; they have to be done before the background goes
        // into the same buffer.
        strip.waitFinished();
        if (background) background->backgroundPaint(&strip.buffer, view.matrix, paper, backgroundModule::order::behind);
    };
    const layersOfDesign::atWork own(*this);
    return printPage(printer, *paintThread, withCopies, paint,
                     [this](int percent) { emit message(tr("Printing %1 %").arg(percent)); });
}

void drawingField::saveScreenshot(QString fileName) {
    workerThread* const worker = workerThread::current();
    affine display;
    display.scale(paintThread->pixelRatio, paintThread->pixelRatio);
    affine view = topView(*this).matrix * display;
    // Added after the scaling, so it stays two pixels at any pixelRatio.
    view.dx += 2;  // where the layout stands in its picture
    view.dy += 2;
    QImage picture = paintThread->wholePicture(worker ? &worker->abortFlag : nullptr);
    // After an abort the picture may be incomplete, so no file is written.
    if (abortCheck::isAbortedNow()) return;
    if (background) background->backgroundPaint(&picture, view, setup::backgroundColor.rgb(), background->shownOrder());
    const QString reason = saveWhole(fileName, picture, filedialog::imageFormat(fileName));
    if (!reason.isNull()) emit message(tr("File %1 can not be written.").arg(fileName) + ' ' + reason);
}
