/*
 * Paints the current cell into one picture or into horizontal strips. A plan fixes scale, pixel
 * size and rows per strip from the cell's extent, the setup and the free memory. Saving then
 * paints, compresses and collects strip after strip in memory, and replaces the old files only
 * after the last one, so an abort or failure on the way doesn't reach that step. The warning and
 * the list of files to be replaced compute a plan of their own.
 */
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "fileio/fileSet.h"
#include "fileio/saveDesign.h"
#include "formats/graphics/pixel.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "render/dots.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"
#include "render/shownExtent.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/setup.h"
#include "setup/system.h"

#include <QBuffer>
#include <QFileInfo>
#include <QImageWriter>

#include <cmath>

namespace {

// How the current cell becomes pixels, in one picture or in strips.
struct plan {
    explicit plan(layoutDesign* design);

    bool isEmpty() const { return lower.x() > upper.x(); }
    bool isTooLarge() const { return strip < 2 || (height + strip - 1) / strip > 1000; }
    // Rounds up: 2500 rows in strips of 1000 make 3. Ask isEmpty() and isTooLarge() first, as an
    // unfilled strip would be a division by zero.
    int strips() const { return int((height + strip - 1) / strip); }
    QString fileOf(const QString& name, int n) const;  // from 1

    QPoint lower, upper;
    double scale;  // pixels in a database unit
    int perMetre;
    qint64 width = 0, height = 0;
    qint64 strip = 0;  // its rows
};

plan::plan(layoutDesign* design) {
    const bool isSet = setup::pixelResolution > 0;
    scale = isSet ? setup::pixelResolution * design->databaseunits : design->userunits;
    // Letters are measured with the scale, which must be set before.
    const extent all = pictureExtent(design->shownCell(), [this](const txt* t, shownExtent* shown) {
        if (layers::at(t->layerNum).visible) addLetters(t, isLabel(t) ? &shown->all : &shown->growing, scale);
    });
    lower = all.lower;
    upper = all.upper;
    perMetre = isSet ? int(setup::pixelResolution) : truncate(1 / design->databaseunits * design->userunits);
    if (isEmpty()) return;
    // The 10 extra pixels are a margin of 5 on each side, which paint() shifts by. 100000 units at
    // scale 0.001 give 110 pixels.
    width = std::llround((double(upper.x()) - lower.x()) * scale) + 10;
    height = std::llround((double(upper.y()) - lower.y()) * scale) + 10;
    qint64 most = 530000000;  // pixels, of four bytes each
    while (most > 100000 && std::uint64_t(most) > system::freeMem() / 16) most /= 2;
    // Full height if the picture fits, else as many whole rows as do: 265000000 pixels at width
    // 20000 allow 13250.
    strip = double(width) * double(height) <= double(most) ? height : most / width;
}

// The second strip of chip.png is chip-2.png; a single picture keeps its name.
QString plan::fileOf(const QString& name, int n) const {
    if (strips() < 2) return name;
    const QString suffix = QFileInfo(name).suffix(), number = '-' + QString::number(n);
    return suffix.isEmpty() ? name + number : name.chopped(suffix.size() + 1) + number + '.' + suffix;
}

// Rows of the whole picture from one on. Strips share a row with their neighbours.
QImage paint(layoutDesign* design, const plan& p, qint64 from) {
    const int rows = int(p.strips() > 1 ? p.strip - 1 : p.height);
    raziveImage image(int(p.width), rows);
    if (image.buffer.isNull()) throw std::bad_alloc();
    if (workerThread* const worker = workerThread::current()) image.setPaintAbort(&worker->abortFlag);
    image.setMultiThread();
    // These steps act on a point from the last to the first: move the lower corner to the origin,
    // scale, shift by margin and strip, mirror. With 110 rows from row 0, the top edge comes to
    // 100 - 105 = -5, mirrored to row 5.
    strans t;
    t.setMirror_x();
    t.translate(5, int(from - p.height + 5));
    t.scale(p.scale);
    t.translate(saturate(-std::int64_t(p.lower.x())), saturate(-std::int64_t(p.lower.y())));
    image.setDrawTrans(t);
    design->shownCell()->paint(image.painter.get(), false);
    // Several threads paint, so the buffer is complete only after this.
    image.waitFinished();
    if (image.painter->aborted() || abortCheck::isAbortedNow()) throw fileFailure();
    image.buffer.setDotsPerMeterX(p.perMetre);
    image.buffer.setDotsPerMeterY(p.perMetre);
    return image.buffer;
}

// A large picture is compressed for a minute: the user may end that, too.
class compressed : public QBuffer {
    qint64 writeData(const char* data, qint64 length) override {
        return abortCheck::isAbortedNow() ? -1 : QBuffer::writeData(data, length);
    }
};

void writePicture(fileSet* files, const QImage& picture, const QString& fileName) {
    compressed bytes;
    bytes.open(QIODevice::WriteOnly);
    QImageWriter writer(&bytes, QFileInfo(fileName).suffix().toLatin1().toLower());
    const bool isWhole = writer.write(picture);
    // Comes before the writer's own error: an abort makes the write fail too, and would be told as
    // an error.
    if (abortCheck::isAbortedNow()) throw fileFailure();
    if (!isWhole) throw fileFailure(writer.errorString());
    files->add(fileName, bytes.data());
}

QString sizeOf(const plan& p) {
    return pixel::tr("Pictures: %1 (%2 x %3 pixels). A lower resolution in the setup makes them smaller")
        .arg(p.strips())
        .arg(p.width)
        .arg(p.strip);
}

}  // namespace

QString pixel::warningOfSize(layoutDesign* design) {
    if (!design->currentCell) return {};
    const plan p(design);
    // Silent also where save() refuses anyway.
    return p.isEmpty() || p.isTooLarge() || p.strips() < 2 ? QString() : sizeOf(p) + '.';
}

fileResult pixel::save(QString fileName, layoutDesign* design) {
    return exportDesign(tr("Save of Pixel-File"), fileName, design, asShown, [&](errorreport& report) {
        report.addItem(tr("Only visible layers in the current cell are saved!"), severity::warning);
        const plan p(design);
        if (p.isEmpty()) throw fileFailure(tr("The current cell is empty."));
        if (p.isTooLarge())
            throw fileFailure(
                tr("The picture would have %1 x %2 pixels. Set a lower resolution.").arg(p.width).arg(p.height));
        if (std::max(p.width, p.height) < 100)
            addNotice(&report, tr("The picture has %1 x %2 pixels only. Setup > Fileformat > pixel can enlarge it.")
                                   .arg(p.width + 2)
                                   .arg(p.height + 2));
        // Needs the checks above, since it asks for the number of strips.
        const QString size = sizeOf(p);
        if (p.strips() > 1) addNotice(&report, size + '.');
        const auto tellShare = design->tellsShare(size);
        fileSet files;
        for (int n = 1; n <= p.strips(); ++n) {
            // Painting and compressing count as half a strip each: the second of four starts at
            // 0.25 and is painted at 0.375.
            tellShare((n - 1.0) / p.strips());
            const QImage picture = paint(design, p, (n - 1) * p.strip);
            tellShare((n - 0.5) / p.strips());
            writePicture(&files, picture, p.fileOf(fileName, n));
        }
        files.replaceOld();
    });
}

QStringList pixel::foreignFiles(const QString& fileName, layoutDesign* design) {
    const plan p(design);
    QStringList there;
    // A single picture has no numbered names to look for.
    if (p.isEmpty() || p.isTooLarge() || p.strips() < 2) return there;
    for (int n = 1; n <= p.strips(); ++n)
        if (isTaken(p.fileOf(fileName, n))) there << p.fileOf(fileName, n);
    return there;
}
