/*
 * Turns a picture into boxes in a new cell. The file is read into memory, decoded, tested for a
 * missing end and brought to 32-bit RGB; then the edge of a pixel in database units is chosen. One
 * of two converters does the rest: one gives each colour a layer and merges equal neighbours into
 * larger boxes, the other draws one centred square per pixel on the active layer. Both flip the
 * rows, as y grows downward in the picture and upward in the layout, and both draw through their
 * common base, which holds the memory budget and the progress.
 */
#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "fileio/copyBudget.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "fileio/textValues.h"
#include "formats/graphics/pixel.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/setup.h"
#include "setup/system.h"

#include <QBitArray>
#include <QBuffer>
#include <QFileInfo>
#include <QHash>
#include <QImage>
#include <QImageReader>
#include <QtEndian>

#include <algorithm>
#include <new>
#include <vector>

// Pictures as layouts: the upper left corner lies at the origin.

namespace {

// Holds the picture by reference, so the picture must outlive the converter.
class converter {
 public:
    converter(const QImage& picture, int size, cell* into, layoutDesign* design)
        : picture(picture), size(size), into(into), progress(design, "pixel", "%1 pixel converted.") {}

 protected:
    void addBox(int x, int y, int width, int height, int layer) {
        // A refused grant ends the load as if memory had run out, before the box is made.
        if (!budget.grant(1, 80)) throw std::bad_alloc();
        into->addBox(x, y, width, height, layer);
    }

    const QImage& picture;
    const int size;  // of a pixel, in database units
    cell* into;
    loadProgress progress;

 private:
    copyBudget budget;
};

// --- colours

class colorsToLayers : converter {
 public:
    colorsToLayers(const QImage& picture, int size, cell* into, layoutDesign* design, const designAside& aside);
    void run();

 private:
    // One past the last layer, so it can stand in the grid beside real layer numbers.
    static constexpr quint32 nothing = layers::count;

    void keepLayers(cell* before);
    quint32 layerOf(QRgb color);
    void nextLayer();
    void sample();
    void cover(int x, int y);
    // Cells of one column are contiguous; cover() relies on that when it fills a column by
    // pointers.
    quint32& at(int x, int y) { return grid[std::size_t(x) * picture.height() + y]; }

    quint32 mask;
    int free;  // the next layer that a new colour may take
    QBitArray taken = QBitArray(layers::count);
    QHash<quint32, quint32> known;  // the layers of masked colours
    std::vector<quint32> grid;      // column by column: the colours, then their layers
};

colorsToLayers::colorsToLayers(const QImage& picture, int size, cell* into, layoutDesign* design,
                               const designAside& aside)
    : converter(picture, size, into, design), free(setup::pixelLayerMap) {
    const int bits = setup::pixelColorBits >= 1 && setup::pixelColorBits <= 8 ? int(setup::pixelColorBits) : 3;
    // Keeps the upper bits of each channel and drops alpha. With 3 bits, 0xff00 >> 3 is 0x1fe0,
    // its low byte 0xe0, and the mask 0xe0e0e0: channel values 0 to 31 count as equal.
    mask = (0xff00u >> bits & 0xff) * 0x10101;
    // A negative start gives out no layers: new colours then go to the existing layer with the
    // best colour.
    if (free < 0) free = layers::count;
    // Entered before any other colour, so that pixels like the background get no layer and no box.
    known[setup::backgroundColor.rgb() & mask] = nothing;
    grid.resize(std::size_t(picture.width()) * picture.height());
    for (int y = 0; y < picture.height(); ++y) {
        const auto* line = reinterpret_cast<const QRgb*>(picture.constScanLine(y));
        for (int x = 0; x < picture.width(); ++x) at(x, y) = line[x];
    }
    cell* before = nullptr;
    // Layers that other cells use are taken, so that a new colour doesn't recolour them. In an
    // update, the cell of the same name is left out, as its layers may be used again.
    for (cell* c : cellWalk(aside.cells)) {
        if (aside.type == fileOpenType::update && c->cellName == into->cellName)
            before = c;
        else
            c->useLayer(&taken);
    }
    if (before) keepLayers(before);
    // Must follow keepLayers(), which marks further layers as taken.
    nextLayer();
}

// In an update, each colour stays on the layer that it had. Those of colours that have gone are free.
void colorsToLayers::keepLayers(cell* before) {
    QBitArray used(layers::count);
    before->useLayer(&used);
    QHash<quint32, int> layerBefore;
    // If two layers have the same masked colour, the higher one wins, as it is stored last.
    for (int n = free; n < layers::count; ++n)
        if (used[n]) layerBefore[layers::at(n).pen.color().rgb() & mask] = n;
    for (const quint32 color : grid) {
        const auto found = layerBefore.constFind(color & mask);
        // Skips colours that had no layer before and those already settled, the background among
        // them.
        if (found == layerBefore.constEnd() || known.contains(color & mask)) continue;
        known[color & mask] = quint32(*found);
        taken.setBit(*found);
    }
}

void colorsToLayers::nextLayer() {
    while (free < layers::count && taken[free]) ++free;
}

quint32 colorsToLayers::layerOf(QRgb color) {
    const auto before = known.constFind(color & mask);
    if (before != known.constEnd()) return *before;
    // This reference into the hash stays valid only while nothing else is inserted; nextLayer()
    // doesn't touch the hash.
    quint32& layer = known[color & mask];
    // Once the layers have run out, the best match is stored too, so that the same masked colour
    // gets the same answer again.
    if (free >= layers::count) return layer = quint32(layers::bestColor(QColor(color)));
    // The layer takes the full colour of the first pixel met, not the masked one.
    layers::num[free].setColor(qRed(color), qGreen(color), qBlue(color));
    layers::num[free].setStyle(9);
    layer = quint32(free++);
    nextLayer();
    return layer;
}

// What covers much of the picture comes before the colours of its details.
void colorsToLayers::sample() {
    const int start = setup::pixelLayerMap;
    // Also keeps the divisor below positive.
    if (start < 0 || start >= layers::count) return;
    // Aims at about one sample for each layer left. With 100 layers and a picture of 1000 x 800,
    // the steps are 1000 / 100 * 8 = 80 and 100, which gives 13 x 8 = 104 samples.
    const int stepX = std::max(3, picture.width() / (layers::count - start) * 8),
              stepY = std::max(3, picture.height() / 8);
    for (int x = 0; x < picture.width(); x += stepX)
        for (int y = 0; y < picture.height(); y += stepY) layerOf(at(x, y));
}

void colorsToLayers::run() {
    sample();
    // Needs at least one pixel; readPicture() refuses null pictures.
    QRgb last = grid.front();
    quint32 layer = layerOf(last);
    // Replaces each colour by its layer in place. The previous colour is kept apart, so that runs
    // of one colour need no new lookup.
    for (quint32& p : grid) {
        if (p != last) layer = layerOf(last = p);
        p = layer;
        progress.count();
    }
    // cover() sets the pixels of its box to nothing, so a later step of this scan doesn't draw
    // them again.
    for (int x = 0; x < picture.width(); ++x) {
        loadProgress::endWhenAborted();
        for (int y = 0; y < picture.height(); ++y)
            if (at(x, y) != nothing) cover(x, y);
    }
    progress.tell();
}

// By a box that grows to the right, then downward, as far as the layer reaches.
void colorsToLayers::cover(int x, int y) {
    const quint32 layer = at(x, y);
    int right = x + 1, lower = y + 1;
    while (right < picture.width() && at(right, y) == layer) ++right;
    // Whether the next row has the layer over the full width found; one other pixel ends the box.
    const auto isWhole = [&] {
        for (int i = x; i < right; ++i)
            if (at(i, lower) != layer) return false;
        return true;
    };
    while (lower < picture.height() && isWhole()) ++lower;
    for (int i = x; i < right; ++i) std::fill(&at(i, y), &at(i, y) + (lower - y), nothing);
    // The box's lower edge is the negated end row. Columns 2 to 4 and rows 1 to 2 at size 10 give
    // the corner (20, -30), width 30 and height 20.
    addBox(x * size, -lower * size, (right - x) * size, (lower - y) * size, int(layer));
}

// --- brightness

// Each pixel takes the square that comes nearest; its neighbours make up for the difference.
class squares : converter {
 public:
    squares(const QImage& picture, int size, cell* into, layoutDesign* design)
        : converter(picture, size, into, design), layer(design->activeLayer) {
        chooseSizes();
    }
    void run();

 private:
    struct choice {
        int edge;
        double share;  // of the pixel that it covers
    };
    void chooseSizes();
    const choice& nearest(double intensity) const;
    std::vector<int> brightness(int y) const;  // in thousandths

    int layer;
    std::vector<choice> choices;  // from the largest to nothing
};

// Lists edges from the full pixel down to the least one. Size 100, least share 0.5 and 6 steps
// give a step of 10 and the edges 100, 90, 80, 70, 60 and 50, which cover 1, 0.81, 0.64, 0.49,
// 0.36 and 0.25.
void squares::chooseSizes() {
    const int least = std::clamp(truncate(size * setup::pixelMinSize), 0, size);
    const double step = double(size - least) / (setup::pixelSteps - 1);
    for (int edge = size; edge > 0 && edge >= least - 1;) {
        choices.push_back({edge, double(edge) * edge / size / size});
        // Leaves before the step is used when there is just one size, where its quotient means
        // nothing.
        if (setup::pixelSteps < 2 || !(step > 0)) break;
        // Shrinks by at least one unit, so the loop ends even when the step is less than one.
        edge = std::min(edge - 1, truncate(edge - step));
    }
    // The empty choice also guarantees that nearest() has something to return.
    choices.push_back({0, 0});
}

std::vector<int> squares::brightness(int y) const {
    std::vector<int> values(picture.width());
    const auto* line = reinterpret_cast<const QRgb*>(picture.constScanLine(y));
    for (int x = 0; x < picture.width(); ++x) {
        // White gives 255 / 256 and so 996 thousandths, or 3 when inverted; black gives 0 or 1000.
        const double bright = (qRed(line[x]) + qGreen(line[x]) + qBlue(line[x])) / 3.0 / 256;
        values[x] = truncate(1000 * (setup::pixelInvert ? 1 - bright : bright));
    }
    return values;
}

// Of two choices equally near, the larger square wins, as it comes first.
const squares::choice& squares::nearest(double intensity) const {
    const auto distance = [intensity](const choice& c) { return std::abs(intensity - c.share); };
    return *std::min_element(choices.begin(), choices.end(),
                             [&](const choice& a, const choice& b) { return distance(a) < distance(b); });
}

// Spreads the error of each pixel over the four neighbours not yet drawn, in sixteenths: 7 right,
// 3 lower left, 5 below, 1 lower right. Intensity 0.7 drawn as 0.64 leaves 0.06, which adds 26,
// 11, 18 and 3 thousandths.
void squares::run() {
    std::vector<int> row = brightness(0), below;
    for (int y = 0; y < picture.height(); ++y) {
        const bool isLast = y + 1 == picture.height();
        // The last row passes its error to a row of zeros that isn't drawn, which spares a test at
        // each share.
        below = isLast ? std::vector<int>(row.size()) : brightness(y + 1);
        for (int x = 0; x < picture.width(); ++x) {
            const double intensity = row[x] / 1000.0;
            const choice& square = nearest(intensity);
            // Centres the square; an odd rest leaves the extra unit at the right and top.
            const int margin = (size - square.edge) / 2;
            if (square.edge) addBox(x * size + margin, -(y + 1) * size + margin, square.edge, square.edge, layer);
            const auto share = [error = intensity - square.share](int sixteenths) {
                return truncate(error * sixteenths * 0.0625 * 1000);
            };
            const bool more = x + 1 < picture.width();
            if (more) row[x + 1] += share(7);
            if (x > 0) below[x - 1] += share(3);
            below[x] += share(5);
            if (more) below[x + 1] += share(1);
            progress.count();
        }
        // The row below, with the errors added, is drawn next.
        std::swap(row, below);
    }
    progress.tell();
}

// --- the picture

// The end of the picture data can stand only behind the headers: these may hold a small picture of their own.
bool isCutJpeg(const QByteArray& text) {
    const auto at = [&text](qsizetype i) { return i < text.size() ? quint8(text[i]) : 0; };
    // Walks from header to header behind the two opening bytes. The length counts its own two
    // bytes, so 0x0010 moves on by 18; at least 4 are skipped, so the walk can't stall. Past the
    // end at() gives 0, which stops it.
    qsizetype scan = 2;
    while (at(scan) == 0xff && at(scan + 1) != 0xda) scan += 2 + std::max(2, at(scan + 2) << 8 | at(scan + 3));
    return text.indexOf("\xff\xd9", scan) < 0;
}

bool isCutBmp(const QByteArray& text, QSize size) {
    const auto number = [&text](qsizetype i) {
        // The last field read ends at byte 34; a shorter text gives zeros and isn't called cut
        // here.
        return text.size() < 34 ? 0 : qFromLittleEndian<quint32>(&text.data()[i]);
    };
    // The size of packed rows can't be computed, so such pictures pass.
    const bool isPacked = number(14) >= 40 && number(30) != 0 && number(30) != 3;
    // Rows are padded to 32 bits: 5 pixels of 24 bits are 120 bits and take 16 bytes.
    const qint64 row = (qint64(size.width()) * (number(28) & 0xffff) + 31) / 32 * 4;
    return !isPacked && number(14) >= 40 && number(10) + row * size.height() > text.size();
}

// Qt fills up what is missing in these.
bool isCut(const QByteArray& text, const QByteArray& format, QSize size) {
    if (format == "jpeg" || format == "jpg") return isCutJpeg(text);
    if (format == "bmp") return isCutBmp(text, size);
    return format == "xbm" && !text.contains('}');
}

QImage readPicture(const QString& fileName, const QString& notOpened) {
    // What Qt allows by itself is less than a good camera takes.
    QImageReader::setAllocationLimit(int(std::min<std::uint64_t>(system::freeMem() / 4 / 1000000, 1000000)));
    QByteArray text = contentOf(fileName, notOpened);
    QBuffer bytes(&text);
    QImageReader file(&bytes);
    // Asked before reading, while the buffer still stands at its start.
    const QByteArray format = file.format();
    const QImage picture = file.read();
    if (picture.isNull()) throw fileFailure(file.errorString());
    if (isCut(text, format, picture.size())) throw fileFailure(pixel::tr("File is incomplete."));
    // The converters read each row as QRgb values, which needs this format.
    return picture.convertToFormat(QImage::Format_RGB32);
}

// A unit of 1e-9 metres and 1000000 pixels per metre give 1000 units per pixel. Without a usable
// resolution, a pixel is one user unit wide, and at least one database unit.
int pixelSize(const QImage& picture, const layoutDesign* design) {
    const double perMetre = setup::pixelResolution == -1 ? picture.dotsPerMeterX() : double(setup::pixelResolution);
    const int size = perMetre > 0 ? element::runden(1 / design->databaseunits / perMetre) : 0;
    return std::max(1, size > 0 ? size : element::runden(1 / design->userunits));
}

QString whyEmpty() {
    if (setup::pixelMethod == 0)
        return pixel::tr(
            "No shapes: all of the picture has the background colour of the canvas, as transparent parts "
            "often do. Try a white ground and \"shapes for black\".");
    return setup::pixelInvert ? pixel::tr("No shapes: all of the picture is too bright for \"shapes for black\".")
                              : pixel::tr("No shapes: all of the picture is too dark for \"shapes for white\".");
}

}  // namespace

fileResult pixel::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(loadTitle(type, fileName, tr("Open of Pixel-Image-File"), tr("Import of Pixel-Image-File"),
                              tr("Update with Pixel-Image-File")));
    return loadCells(&report, design, type, [&](const designAside& aside) {
        // Read before the cell is added, so a bad file fails first.
        const QImage picture = readPicture(fileName, report.checkFile(fileName, false));
        const int size = pixelSize(picture, design);
        // Coordinates are 32-bit integers. The product is formed in double, as it could overflow
        // before the comparison.
        if (double(size) * std::max(picture.width(), picture.height()) > 2147483647.0)
            throw fileFailure(tr("The picture is larger than a layout can be."));
        cell* into = design->addCell(QFileInfo(fileName).baseName());
        if (setup::pixelMethod == 0)
            colorsToLayers(picture, size, into, design, aside).run();
        else
            squares(picture, size, into, design).run();
        // An empty result is no failure: the user is told which setting left nothing.
        if (!into->firstElement) addNotice(&report, whyEmpty());
    });
}
