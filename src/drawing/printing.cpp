#include "background/backgroundModule.h"
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "drawing/postScriptPage.h"
#include "layoutwindow/razive.h"
#include "render/paintPixmapThread.h"
#include "render/raziveImage.h"
#include "setup/setup.h"

#include <QImageWriter>
#include <QPageLayout>
#include <QPainter>
#include <QPrinter>

#include <cstdio>

// The view as a page or as a picture file.

static QColor paper() {
    const QColor canvas = setup::backgroundColor;
    const bool dark = canvas.red() + canvas.green() + canvas.blue() <= 400;
    return setup::paintEngine == 1 && dark ? Qt::black : Qt::white;
}

// Pages have many pixels, so the picture comes in strips. Each one covers the last row of the strip above.
bool drawingField::print(QPrinter* printer) {
    // Patterns and texts have a size in pixels: at the full resolution nobody could read them.
    constexpr int readable = 180;  // dots per inch
    const int enlarged = std::max(1, qRound(double(printer->resolution()) / readable));
    const int width = printer->width() / enlarged, height = printer->height() / enlarged;
    if (razive::debug) std::printf("printerresolution width %d height %d\n", width, height);
    if (width < 3 || height < 1) return false;
    const double shrink =
        std::max(double(paintThread->viewWidth()) / width, double(paintThread->viewHeight()) / height);
    const int limit = 10000000 / width + 3;
    const int stripHeight = std::min(height, limit), strips = height / limit;

    // The same page goes to two files beside the printer, unless one of them is the printer's own.
    const QPageLayout layout = printer->pageLayout();
    QPrinter pdf(QPrinter::HighResolution);
    pdf.setOutputFormat(QPrinter::PdfFormat);
    pdf.setOutputFileName("print.pdf");
    pdf.setPageLayout(layout);
    pdf.setResolution(printer->resolution());
    const QString own = printer->outputFileName();
    QPainter page(printer), pdfPage;
    if (!page.isActive()) return false;
    if (own != "print.pdf") pdfPage.begin(&pdf);
    page.scale(enlarged, enlarged);
    if (pdfPage.isActive()) pdfPage.scale(enlarged, enlarged);
    postScriptPage postScript(own == "print.ps" ? QString() : "print.ps", layout.paintRectPoints().size(),
                              QSize(width, height));

    bool abort = false;
    raziveImage strip(width, stripHeight);
    strip.setPaintAbort(&abort);
    for (int k = 0, top = 0; top < height; ++k, top += stripHeight) {
        strans onPage;
        onPage.translate(0, -top);
        onPage.scale(1 / shrink);
        strans view = paintThread->viewTrans;
        view *= onPage;
        strip.setDrawTrans(view);
        strip.setBackground();
        if (setup::paintEngine != 2) strip.buffer.fill(paper());
        if (background) {
            QPainter pictures(&strip.buffer);
            background->backgroundPaint(&pictures, view);
        }
        currentCell->paint(strip.painter.get(), false);
        const QImage picture = strip.buffer.copy(1, 1, width - 2, stripHeight);
        page.drawImage(1, top - k, picture);
        if (pdfPage.isActive()) pdfPage.drawImage(1, top - k, picture);
        postScript.draw(1, top - k, picture);
        const int percent = strips ? std::min(100 * (k + 1) / strips, 100) : 100;
        emit message(tr("Printing %1 %").arg(percent));
    }
    pdfPage.end();
    postScript.end();
    return page.end();
}

// What follows the first point of the name, if Qt can write it.
static QByteArray formatOf(const QString& fileName) {
    const QByteArray ending = fileName.section('.', 1).toLatin1();
    return QImageWriter::supportedImageFormats().contains(ending) ? ending : QByteArray("png");
}

void drawingField::saveScreenshot(QString fileName) {
    forcePaint();
    if (!paintThread->getImage().save(fileName, formatOf(fileName).constData()))
        emit message(tr("File %1 can not be written.").arg(fileName));
}
