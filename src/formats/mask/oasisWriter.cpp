/*
 * Turns a design into the bytes of an OASIS file: a head, the cells in the order of cellOrder, and
 * an end record of fixed length. Each cell resets the modal values and lets its elements write
 * themselves with the number, step and record helpers here. A shape record needs placeShape first,
 * which updates the modal values and tells which differ from before; beginShape and endShape then
 * write just those, around the items of the shape. The records of a cell can gather in a block,
 * which is deflated when the cell ends.
 */
#include "database/cell.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "fileio/cellOrder.h"
#include "fileio/fileFailure.h"
#include "fileio/saveDesign.h"
#include "fileio/savedDescriptions.h"
#include "fileio/loadProgress.h"
#include "formats/mask/oasis.h"
#include "formats/mask/savedLayer.h"
#include "geometry/pointArray.h"
#include "setup/errorreport.h"
#include "setup/notice.h"
#include "setup/setup.h"

#include <zlib.h>

#include <bit>
#include <cmath>
#include <cstdio>
#include <limits>
#include <utility>

// Whole OASIS files and the items of their records; what elements write stands in oasisElements.cpp.

// --- numbers and texts

// Seven bits in a byte, the lowest first; the top bit tells that more follow.
void oasis::writeUnsignedInteger(quint64 value) {
    // 300 becomes 172, 2: its low seven bits, 44, with the top bit set, then 300 >> 7. The value 0
    // still takes one byte.
    for (; value > 127; value >>= 7) writeRaw(quint8(value | 128));
    writeRaw(quint8(value));
}

// The lowest bit is the sign.
void oasis::writeSignedInteger(std::int64_t value) {
    // 5 is written as 10, and -5 as 11.
    writeUnsignedInteger(value < 0 ? quint64(-value) << 1 | 1 : quint64(value) << 1);
}

// A whole number or the inverse of one is short.
void oasis::writeReal(double value) {
    // The limit keeps the rounded number within 32 bits. A tiny value that rounds to 0 isn't
    // whole, or it would be lost.
    const auto isWhole = [](double v) {
        const double whole = std::round(v);
        return v <= std::numeric_limits<quint32>::max() && (whole > 0 ? std::abs(v - whole) < 1e-11 : v == 0);
    };
    const double size = std::abs(value), inverse = 1 / size;
    const bool whole = isWhole(size);
    // A huge value has an inverse near 0, which may count as whole; the test against 0.5 stops
    // that. 4 is written as 0, 4, then -0.25 as 3, 4, while 1.5 takes type 7 and eight bytes.
    if (whole || (inverse > 0.5 && isWhole(inverse))) {
        writeUnsignedInteger((whole ? 0 : 2) + (value < 0 ? 1 : 0));
        return writeUnsignedInteger(quint64(std::round(whole ? size : inverse)));
    }
    writeUnsignedInteger(7);
    const auto bits = std::bit_cast<quint64>(value);
    for (int i = 0; i < 8; ++i) writeRaw(quint8(bits >> 8 * i));
}

// Latin-1 where that is read as the same text, else UTF-8 behind a byte order mark.
void oasis::writeString(QString text) {
    const QByteArray latin = text.toLatin1();
    // toLatin1 replaces what it lacks, so only the way back shows a loss. The length written below
    // counts bytes, with the mark, not characters.
    const QByteArray bytes = setup::fromBytes(latin) == text ? latin : "\xef\xbb\xbf" + text.toUtf8();
    writeUnsignedInteger(quint64(bytes.size()));
    for (char c : bytes) writeRaw(quint8(c));
}

// --- steps. Directions: east, north, west, south, northeast, northwest, southwest, southeast.

static int direction(QPoint d) {
    if (!d.x()) return d.y() > 0 ? 1 : 3;
    if (!d.y()) return d.x() > 0 ? 0 : 2;
    if (d.x() > 0) return d.y() > 0 ? 4 : 7;
    return d.y() > 0 ? 5 : 6;
}

static quint64 size(int coordinate) { return quint64(std::abs(std::int64_t(coordinate))); }
// The length along the direction. For a diagonal step that is either coordinate, not the distance.
static quint64 size(QPoint d) { return std::max(size(d.x()), size(d.y())); }

void oasis::write1Delta(QPoint d, bool vertical) { writeSignedInteger(vertical ? d.y() : d.x()); }
// There are two bits for the direction, so the step must run along an axis: (-3, 0) gives 3 << 2 |
// 2 = 14.
void oasis::write2Delta(QPoint d) { writeUnsignedInteger(size(d) << 2 | direction(d)); }
void oasis::write3Delta(QPoint d) { writeUnsignedInteger(size(d) << 3 | direction(d)); }

void oasis::writeGDelta(QPoint d) {
    // The lowest bit tells the two forms apart. Here it is 0, with the direction above it: (0, 7)
    // gives 7 << 4 | 1 << 1 = 114.
    if (!d.x() || !d.y() || size(d.x()) == size(d.y()))
        return writeUnsignedInteger(size(d) << 4 | (d.isNull() ? 0 : direction(d) << 1));
    // Any other step has x with its sign in bit 1, then y as a signed number: (-3, 5) gives 15,
    // 10.
    writeUnsignedInteger(size(d.x()) << 2 | (d.x() < 0 ? 2 : 0) | 1);
    writeSignedInteger(d.y());
}

// The steps from point to point in the shortest form that holds them all. A polygon leaves those out that lead back to
// its beginning: the last one, in the alternating forms the last two.
void oasis::writePointArray(const pointArray& points, bool polygon) {
    std::vector<QPoint> steps;
    steps.reserve(std::size_t(points.size()));
    // The first flag is for a horizontal first edge, the second for a vertical one. An odd number
    // of points means an even number of edges, without which a closed ring can't alternate.
    bool alternating[2] = {points.size() % 2 && points.size() > 4, points.size() % 2 && points.size() > 4};
    bool straight = true, diagonal = true;
    for (qsizetype i = 1; i < points.size(); ++i) {
        const std::int64_t x = std::int64_t(points[i].x()) - points[i - 1].x();
        const std::int64_t y = std::int64_t(points[i].y()) - points[i - 1].y();
        // Two coordinates can lie up to 4294967295 apart. Half of that, rounded up, still exceeds
        // an int, so three parts are needed. They are differences of running totals and so add up
        // to the whole edge: 10 becomes 3, 3, 4. Parts of one edge share a direction, which rules
        // out the alternating forms.
        const int parts = x == int(x) && y == int(y) ? 1 : 3;  // of an edge that no step holds
        for (int k = 0; k < parts; ++k)
            steps.emplace_back(int(x * (k + 1) / parts - x * k / parts), int(y * (k + 1) / parts - y * k / parts));
        alternating[i % 2] &= x == 0 && parts == 1;
        alternating[1 - i % 2] &= y == 0 && parts == 1;
        straight &= !x || !y;
        diagonal &= !x || !y || std::abs(x) == std::abs(y);
    }
    const int type = alternating[0] ? 0 : alternating[1] ? 1 : straight ? 2 : diagonal ? 3 : 4;
    if (setup::debug) std::printf("save polygon type %d ", type);
    // The ring (0,0), (10,0), (10,5), (0,5), (0,0) has four steps and type 0. The last two are
    // dropped, which leaves 0, 2, 20, 10.
    const std::size_t implied = !polygon ? 0 : type < 2 ? 2 : 1;
    steps.resize(steps.size() - std::min(implied, steps.size()));
    writeUnsignedInteger(quint64(type));
    writeUnsignedInteger(steps.size());
    for (std::size_t i = 0; i < steps.size(); ++i) {
        if (type < 2) write1Delta(steps[i], (i + type) % 2);
        if (type == 2) write2Delta(steps[i]);
        if (type == 3) write3Delta(steps[i]);
        if (type == 4) writeGDelta(steps[i]);
    }
}

// --- records of shapes

int oasis::change(std::int64_t& left, std::int64_t value, int bit) {
    // A bit is returned only for a new value, which later shapes are then compared with.
    if (left == value) return 0;
    left = value;
    return bit;
}

int oasis::placeShape(const element* e, QPoint at) {
    const savedLayer on(e, design->fileLayerOf, setup::oasisMapLayer);
    // The bitwise "or" makes all four calls happen; a logical one would stop at the first change
    // and leave old modal values behind.
    return change(modal.layer, quint32(on.layer), oasisInfo::hasLayer) |
           change(modal.datatype, quint16(on.datatype), oasisInfo::hasDatatype) |
           change(modal.geometryX, at.x(), oasisInfo::hasX) | change(modal.geometryY, at.y(), oasisInfo::hasY);
}

void oasis::beginShape(int record, int info) {
    writeRaw(quint8(record));
    writeRaw(quint8(info));
    if (info & oasisInfo::hasLayer) writeUnsignedInteger(quint64(modal.layer));
    if (info & oasisInfo::hasDatatype) writeUnsignedInteger(quint64(modal.datatype));
}

void oasis::endShape(int info) {
    if (info & oasisInfo::hasX) writeSignedInteger(modal.geometryX);
    if (info & oasisInfo::hasY) writeSignedInteger(modal.geometryY);
}

void oasis::count() { stored.count(); }

// --- compressed blocks

// Without a header around the data.
static std::vector<quint8> deflated(const std::vector<quint8>& data) {
    // The negative window size asks zlib for raw deflate data, as a CBLOCK record needs it.
    z_stream z{};
    if (deflateInit2(&z, Z_DEFAULT_COMPRESSION, Z_DEFLATED, -15, 8, Z_DEFAULT_STRATEGY) != Z_OK)
        throw fileFailure(oasis::tr("zlib compression error"));
    std::vector<quint8> result;
    std::vector<quint8> piece(65536);
    std::size_t taken = 0;
    for (int state = Z_OK; state == Z_OK;) {
        constexpr std::size_t most = 1 << 30;  // zlib counts in 32 bits
        const std::size_t n = std::min(data.size() - taken, most);
        z.next_in = const_cast<quint8*>(data.data() + taken);
        z.avail_in = uInt(n);
        z.next_out = piece.data();
        z.avail_out = uInt(piece.size());
        // Z_FINISH may come only when all the remaining data is on offer. It is then repeated,
        // with no input left if need be, until the stream ends.
        state = deflate(&z, taken + n == data.size() ? Z_FINISH : Z_NO_FLUSH);
        taken += n - z.avail_in;
        result.insert(result.end(), piece.data(), z.next_out);
    }
    deflateEnd(&z);
    return result;
}

std::vector<quint8> oasis::takeBlock() {
    inBlock = false;
    return std::exchange(block, {});
}

void oasis::endBlock() {
    // The block is taken before the first write, so that the header doesn't join the data it
    // describes.
    const std::vector<quint8> plain = takeBlock();
    const std::vector<quint8> packed = deflated(plain);
    // An empty or tiny block doesn't shrink and goes out as plain records. 1000 bytes packed into
    // 400 get the header 34, 0, 1000, 400.
    const bool smaller = packed.size() < plain.size();
    if (smaller)
        for (quint64 item : {quint64(34), quint64(0), quint64(plain.size()), quint64(packed.size())})
            writeUnsignedInteger(item);
    for (quint8 b : smaller ? packed : plain) writeRaw(b);
}

// --- cells and files

void cell::saveOASIS(oasis* o) {
    o->resetModal();
    // Record 14 starts a cell that is given by its name, not by a number.
    o->writeUnsignedInteger(14);
    o->writeString(o->names.of(this));
    // Before the block: some programs can't read long texts in one.
    for (const propertyItem& record : o->recordsOfCells.value(this))
        for (QChar byte : record.getValueString()) o->writeRaw(quint8(byte.unicode()));
    if (setup::oasisSaveCBlock) o->beginBlock();
    for (element* e : elements()) e->saveOASIS(o);
    if (setup::oasisSaveCBlock) o->endBlock();
    saved = true;
}

void oasis::save() {
    stored = loadProgress(design, "oasis", QT_TRANSLATE_NOOP("oasis", "%1 elements stored."));
    names = savedNames(design->firstCell, report);
    // This can change the mapping, which placeShape reads for each shape, so it must come before
    // the cells.
    if (setup::oasisMapLayer)
        partLayers(design, setup::oasisAutoMapDatatypes, report);
    else
        tellUnmapped(design, "OASIS", report);
    file->writeByteArray("%SEMI-OASIS\r\n");
    writeUnsignedInteger(1);
    writeString("1.0");
    // Grid steps per micron: a database unit of 1e-9 gives 1000. The tolerance in writeReal
    // absorbs the rounding of the division.
    writeReal(1e-6 / design->databaseunits);
    writeUnsignedInteger(1);  // the offsets of the tables stand at the end
    const std::vector<cell*> order = cellOrder(design->firstCell, tr("circular cell reference, saving not possible"));
    // Each cell looks up its own records when it is saved, so they must be collected before the
    // loop.
    if (const auto descriptions = savedDescriptions(*design, descriptionFormat::oasis, report))
        for (element* e : descriptions->elements()) recordsOfCells.insert(e->depend(), e->properties);
    for (cell* c : order) c->saveOASIS(this);
    if (hasNumbersAsTexts) addNotice(report, tr("The numbers in properties are saved as texts."));
    // The last record always has 256 bytes: no tables, padding, no checksum.
    writeUnsignedInteger(2);
    // The bytes add up: 1 for the record number, 12 zeros, 2 for the length 240, 240 spaces and 1
    // for the checksum scheme. Changing one part means changing the padding.
    for (int i = 0; i < 12; ++i) writeUnsignedInteger(0);
    writeString(QString(240, ' '));
    writeUnsignedInteger(0);
}

fileResult oasis::save(QString fileName, layoutDesign* design) {
    constexpr formatHolds format{.cells = true,
                                 .descriptions = true,
                                 .datatypes = true,
                                 .properties = true,
                                 .roundEnds = true,
                                 .texts = true,
                                 .textLines = true};
    return saveDesign(tr("Save of OASIS-File"), fileName, design, format, [&](errorreport& report, fileWrite& file) {
        oasis writer;
        writer.report = &report;
        writer.design = design;
        writer.file = &file;
        writer.save();
    });
}
