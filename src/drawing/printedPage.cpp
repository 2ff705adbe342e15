#include "drawing/printedPage.h"

#include "database/abortCheck.h"
#include "drawing/postScriptPage.h"
#include "render/drawpixmap.h"
#include "setup/lightBackground.h"
#include "setup/saveWhole.h"
#include "setup/setup.h"

#include <QFile>
#include <QFileInfo>
#include <QPageLayout>
#include <QPainter>
#include <QPrinter>
#include <QTemporaryDir>

#include <cstdio>
#include <vector>

static QColor paper() { return setup::paintEngine == 1 && !isLightBackground() ? Qt::black : Qt::white; }

namespace {

// Qt writes to the file of a printer in place, and doesn't tell when the disk was full. While this lives, the page goes
// to another one.
class printedFile {
 public:
    explicit printedFile(QPrinter* p) : printer(p), target(p->outputFileName()) {
        if (isFile()) printer->setOutputFileName(draft());
    }
    ~printedFile() { printer->setOutputFileName(target); }
    printedFile(const printedFile&) = delete;
    printedFile& operator=(const printedFile&) = delete;

    bool is(const QString& name) const {
        return !target.isEmpty() && QFileInfo(target).absoluteFilePath() == QFileInfo(name).absoluteFilePath();
    }
    // When the page has ended. False: the disk was full.
    bool keep() const {
        if (!isFile()) return true;
        QFile file(draft());
        const QByteArray page = file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
        return page.last(std::min<qsizetype>(page.size(), 10)).contains("%%EOF") && saveWhole(target, page).isNull();
    }

 private:
    // Not a printer, nor a device, which keeps nothing.
    bool isFile() const { return !target.isEmpty() && (!QFileInfo::exists(target) || QFileInfo(target).isFile()); }
    QString draft() const { return folder.filePath(QFileInfo(target).fileName()); }

    QPrinter* printer;
    const QString target;
    const QTemporaryDir folder;
};

}  // namespace

// A page has many pixels, so its picture comes in strips, which are kept packed: a roll of paper would fill the memory.
// Each one covers the last row of the strip above.
static std::vector<QByteArray> stripsOf(int width, int height, int stripHeight, double resolution,
                                        const drawpixmap& canvas,
                                        const std::function<void(raziveImage&, const strans&)>& paint,
                                        const std::function<void(int)>& progress) {
    const double shrink = std::max(double(canvas.viewWidth()) / width, double(canvas.viewHeight()) / height);
    raziveImage strip(width, stripHeight);
    if (workerThread* const worker = workerThread::current()) strip.setPaintAbort(&worker->abortFlag);
    strip.setMultiThread();
    const bool hasPaper = setup::paintEngine != 2;  // else the background of the canvas
    strip.isWhitePage = hasPaper && paper() == Qt::white;
    strip.isCanvas = !strip.isWhitePage;
    strip.pixelRatio = std::max(1.0, resolution / 96);  // labels are as large as on a screen
    std::vector<QByteArray> strips;
    for (int top = 0; top < height; top += stripHeight) {
        strans onPage;
        onPage.translate(0, -top);
        onPage.scale(1 / shrink);
        strans view = canvas.viewTrans;
        view *= onPage;
        strip.setDrawTrans(view);
        strip.setBackground();
        if (hasPaper) strip.fill(paper().rgb());
        paint(strip, view);
        abortCheck::now();
        const QImage picture = strip.buffer.copy(1, 1, width - 2, stripHeight).convertToFormat(QImage::Format_RGB32);
        strips.push_back(qCompress(picture.constBits(), picture.sizeInBytes(), 1));
        progress(std::min(100 * int(strips.size()) / (height / stripHeight), 100));
    }
    return strips;
}

// A printer takes back nothing that it has got, so it gets the page when that is complete.
bool printPage(QPrinter* printer, const drawpixmap& canvas, bool withCopies,
               const std::function<void(raziveImage&, const strans&)>& paint,
               const std::function<void(int)>& progress) {
    // Patterns and texts have a size in pixels: at the full resolution nobody could read them.
    constexpr int readable = 180;  // dots per inch
    const int enlarged = std::max(1, qRound(double(printer->resolution()) / readable));
    const int width = printer->width() / enlarged, height = printer->height() / enlarged;
    if (setup::debug) std::printf("printerresolution width %d height %d\n", width, height);
    if (width < 3 || height < 1) return false;
    const int stripHeight = std::min(height, 10000000 / width + 3);
    const double resolution = double(printer->resolution()) / enlarged;
    const std::vector<QByteArray> strips = stripsOf(width, height, stripHeight, resolution, canvas, paint, progress);
    abortCheck::last();

    // The copies, unless one of them is the printer's own file.
    const QPageLayout layout = printer->pageLayout();
    QPrinter pdf(QPrinter::HighResolution);
    pdf.setOutputFormat(QPrinter::PdfFormat);
    pdf.setOutputFileName("print.pdf");
    pdf.setPageLayout(layout);
    pdf.setResolution(printer->resolution());
    const printedFile own(printer), beside(&pdf);
    QPainter page(printer), pdfPage;
    if (!page.isActive()) return false;
    if (withCopies && !own.is("print.pdf")) pdfPage.begin(&pdf);
    page.scale(enlarged, enlarged);
    if (pdfPage.isActive()) pdfPage.scale(enlarged, enlarged);
    for (QPainter* p : {&page, &pdfPage})  // or a PDF file smears what it shows
        if (p->isActive()) p->setRenderHint(QPainter::LosslessImageRendering);
    postScriptPage postScript(!withCopies || own.is("print.ps") ? QString() : "print.ps",
                              layout.paintRectPoints().size(), QSize(width, height));

    int top = 0;
    for (const QByteArray& strip : strips) {
        const QByteArray pixels = qUncompress(strip);
        if (pixels.isEmpty()) return false;
        const QImage picture(reinterpret_cast<const uchar*>(pixels.constData()), width - 2, stripHeight,
                             QImage::Format_RGB32);
        page.drawImage(1, top, picture);
        if (pdfPage.isActive()) pdfPage.drawImage(1, top, picture);
        postScript.draw(1, top, picture);
        top += stripHeight - 1;
    }
    if (pdfPage.isActive() && pdfPage.end()) beside.keep();
    postScript.end();
    return page.end() && own.keep();
}
