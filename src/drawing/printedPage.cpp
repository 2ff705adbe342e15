#include "drawing/printedPage.h"

#include "drawing/postScriptPage.h"
#include "render/drawpixmap.h"
#include "setup/setup.h"

#include <QFile>
#include <QFileInfo>
#include <QPageLayout>
#include <QPainter>
#include <QPrinter>

#include <cstdio>

static QColor paper() {
    const QColor canvas = setup::backgroundColor;
    const bool dark = canvas.red() + canvas.green() + canvas.blue() <= 400;
    return setup::paintEngine == 1 && dark ? Qt::black : Qt::white;
}

// Qt doesn't tell when the disk was full.
static bool isWhole(const QString& pdfName) {
    if (QFileInfo::exists(pdfName) && !QFileInfo(pdfName).isFile()) return true;  // a device keeps nothing to look at
    QFile file(pdfName);
    return file.open(QIODevice::ReadOnly) && file.seek(std::max(file.size() - 10, 0LL)) &&
           file.readAll().contains("%%EOF");
}

// Pages have many pixels, so the picture comes in strips. Each one covers the last row of the strip above.
bool printPage(QPrinter* printer, const drawpixmap& canvas,
               const std::function<void(raziveImage&, const strans&)>& paint,
               const std::function<void(int)>& progress) {
    // Patterns and texts have a size in pixels: at the full resolution nobody could read them.
    constexpr int readable = 180;  // dots per inch
    const int enlarged = std::max(1, qRound(double(printer->resolution()) / readable));
    const int width = printer->width() / enlarged, height = printer->height() / enlarged;
    if (setup::debug) std::printf("printerresolution width %d height %d\n", width, height);
    if (width < 3 || height < 1) return false;
    const double shrink = std::max(double(canvas.viewWidth()) / width, double(canvas.viewHeight()) / height);
    const int limit = 10000000 / width + 3;
    const int stripHeight = std::min(height, limit), strips = height / limit;

    // The same page goes to two files beside the printer, unless one of them is the printer's own.
    const QPageLayout layout = printer->pageLayout();
    QPrinter pdf(QPrinter::HighResolution);
    pdf.setOutputFormat(QPrinter::PdfFormat);
    pdf.setOutputFileName("print.pdf");
    pdf.setPageLayout(layout);
    pdf.setResolution(printer->resolution());
    const auto isOwn = [printer](const char* name) {
        const QString own = printer->outputFileName();
        return !own.isEmpty() && QFileInfo(own).absoluteFilePath() == QFileInfo(name).absoluteFilePath();
    };
    QPainter page(printer), pdfPage;
    if (!page.isActive()) return false;
    if (!isOwn("print.pdf")) pdfPage.begin(&pdf);
    page.scale(enlarged, enlarged);
    if (pdfPage.isActive()) pdfPage.scale(enlarged, enlarged);
    for (QPainter* p : {&page, &pdfPage})  // or a PDF file smears what it shows
        if (p->isActive()) p->setRenderHint(QPainter::LosslessImageRendering);
    postScriptPage postScript(isOwn("print.ps") ? QString() : "print.ps", layout.paintRectPoints().size(),
                              QSize(width, height));

    bool abort = false;
    raziveImage strip(width, stripHeight);
    strip.setPaintAbort(&abort);
    strip.setMultiThread();
    for (int k = 0, top = 0; top < height; ++k, top += stripHeight) {
        strans onPage;
        onPage.translate(0, -top);
        onPage.scale(1 / shrink);
        strans view = canvas.viewTrans;
        view *= onPage;
        strip.setDrawTrans(view);
        strip.setBackground();
        if (setup::paintEngine != 2) strip.fill(paper().rgb());
        paint(strip, view);
        const QImage picture = strip.buffer.copy(1, 1, width - 2, stripHeight);
        page.drawImage(1, top - k, picture);
        if (pdfPage.isActive()) pdfPage.drawImage(1, top - k, picture);
        postScript.draw(1, top - k, picture);
        progress(strips ? std::min(100 * (k + 1) / strips, 100) : 100);
    }
    if (pdfPage.isActive()) pdfPage.end();
    postScript.end();
    return page.end() && (printer->outputFileName().isEmpty() || isWhole(printer->outputFileName()));
}
