/*
 * Turns the elements of a cell into records, with one method for each kind of element. The length
 * of a record in words is worked out first and goes unchanged to blockTest, writeHeader and count,
 * so the items written in between must fill exactly that many words. Polygons and lines share one
 * encoding, which leaves out a coordinate that repeats the one before, while wires with a width
 * become polygons first. Losses go to the report of the source object, and writing goes on.
 */
#include "database/box.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "formats/mask/source.h"
#include "formats/mask/wireOutline.h"
#include "geometry/rectangle.h"
#include "setup/errorreport.h"

#include <algorithm>
#include <array>
#include <memory>
#include <optional>
#include <vector>

// What each kind of element writes into a SOURCE file.

void cell::saveSOURCE(source* s) {
    for (element* e : elements()) e->saveSOURCE(s);
    saved = true;
}

static void writePoint(source* s, QPoint p) {
    s->writePos(p.y());
    s->writePos(p.x());
}

// Ten words: one for the header, one for the layer and four for each corner, since a position
// takes two.
void box::saveSOURCE(source* s) {
    const QRect r = rectangle::between(rect->topLeft(), rect->bottomRight());
    s->blockTest(10);
    s->writeHeader(10, 3);
    s->writeLayer(layerNum);
    writePoint(s, rectangle::lower(r));
    writePoint(s, rectangle::upper(r));
    s->count(10);
}

void txt::saveSOURCE(source* s) {
    // 493 characters give 493 / 2 + 10 = 256 words, a whole block. One more would give 257.
    constexpr int longest = 493;
    if (name->size() > longest)
        s->report->addLoss(source::tr("Text is too long, its end is not saved."), name->left(20));
    // recordReader::text trims what it reads, so blanks at the ends count as lost, like characters
    // outside Latin-1.
    const QString text = name->left(longest), inFile = QString::fromLatin1(text.toLatin1()).trimmed();
    if (inFile != text) s->report->addLoss(source::tr("Text has characters that the file lacks."), text.left(20));
    const int size = element::runden(width * trans->getScale());
    if (size > 65535)
        s->report->addLoss(source::tr("Text is too large for the file, it is saved smaller."), text.left(20));
    // Nine words hold all but the characters, which get size / 2 + 1: three words for four
    // characters as well as for five.
    const int words = int(text.size()) / 2 + 10;
    s->blockTest(words);
    s->writeHeader(words, 1);
    s->writeLayer(layerNum);
    writePoint(s, pos);
    s->writeOrientation(trans);
    s->writeString(text, false);
    s->writeLayer(std::clamp(size, 0, 65535));
    s->writeLayer(0);
    s->count(words);
}

// --- outlines: coordinates times 8, with a tag that tells which of them follows

namespace {

struct outline {
    std::vector<int> values;
    // The first point is stored as y and then x, so places 0 and 1 are right to start with.
    std::array<int, 4> extremes{0, 1, 0, 1};  // values that hold the smallest y and x and the largest y and x
};

// Empty when the format can't hold it.
std::optional<outline> encode(const pointArray& points, bool ring) {
    // 124 values make a record of 7 + 2 * 124 = 255 words, and one more would pass the block of
    // 256.
    constexpr std::size_t most = 124;
    // Times 8, a coordinate from -2^28 to 2^28 - 1 still fits an int together with its tag.
    constexpr int limit = 1 << 28;
    outline o;
    const auto add = [&o](int coordinate, int tag, int axis) {
        const int place = int(o.values.size());
        // The shift by 3 gets negative coordinates back too: -5 with tag 2 is stored as -38, and
        // -38 >> 3 is -5.
        o.values.push_back(coordinate * 8 + tag);
        if (coordinate < o.values[o.extremes[axis]] >> 3) o.extremes[axis] = place;
        if (coordinate > o.values[o.extremes[axis + 2]] >> 3) o.extremes[axis + 2] = place;
    };
    for (qsizetype i = 0; i < points.size(); ++i) {
        const QPoint p = points.at(i), before = points.at(std::max<qsizetype>(i - 1, 0));
        if (p.x() < -limit || p.x() >= limit || p.y() < -limit || p.y() >= limit) return {};
        // The first point and the one that closes a ring get both coordinates. The ring (0,0),
        // (10,0), (10,5), (0,0) becomes 0, 0, 82, 41, 0, 0.
        const bool whole = i == 0 || (ring && i == points.size() - 1);
        if (!whole && p.y() == before.y()) {
            add(p.x(), 2, 1);
        } else if (!whole && p.x() == before.x()) {
            add(p.y(), 1, 0);
        } else {
            add(p.y(), 0, 0);
            add(p.x(), 0, 1);
        }
        if (o.values.size() > most) return {};
    }
    if (o.values.empty()) return {};
    return o;
}

void write(source* s, int layer, const outline& o, const std::array<int, 5>& words) {
    const int size = 7 + 2 * int(o.values.size());
    s->blockTest(size);
    s->writeHeader(size, 23);
    s->writeLayer(layer);
    for (int word : words) s->writeLayer(word);
    for (int value : o.values) s->writePos(value);
    s->count(size);
}

}  // namespace

void polygon::saveSOURCE(source* s) {
    if (!correct()) return;
    const auto o = encode(points, true);
    if (!o) return s->report->addLoss(source::tr("Polygon cannot be saved."));
    // Bytes from the start of the record: seven words come before the values, and each value takes
    // four bytes. The largest offset is 14 + 4 * 123 = 506, so none can look like the 1085 that
    // marks a line.
    const auto offset = [&o](int which) { return 14 + 4 * o->extremes[which]; };
    write(s, layerNum, *o, {0, offset(0), offset(1), offset(2), offset(3)});
}

void path::saveSOURCE(source* s) {
    if (points.isEmpty()) return;
    if (width > 0) {
        // Without an outline nothing is written, and wireOutline has already reported the loss.
        if (const std::unique_ptr<element> area = wireOutline(*this, s->report)) area->saveSOURCE(s);
        return;
    }
    constexpr int line = 1085;
    const auto o = encode(points, false);
    if (!o) return s->report->addLoss(source::tr("Path cannot be saved."));
    write(s, layerNum, *o, {0, line, 0, 0, 0});
}

// --- references

static void writeReference(source* s, const reference& r, QPoint pos) {
    // at() throws for a cell that isn't in the map, so cellNames must hold each cell that is
    // placed.
    s->writeString(s->cellNames->at(r.refCell), true);
    s->writeOrientation(r.trans);
    writePoint(s, pos);
}

static void writeSingle(source* s, const reference& r, QPoint pos) {
    s->blockTest(9);
    s->writeHeader(9, 2);
    writeReference(s, r, pos);
    s->count(9);
}

void cellref::saveSOURCE(source* s) {
    if (!refCell) return;
    if (trans->getScale() != 1) s->report->addLoss(source::tr("cellref magnification is ignored"));
    writeSingle(s, *this, pos);
}

void cellrefArray::saveSOURCE(source* s) {
    if (!refCell) return;
    if (trans->getScale() != 1) s->report->addLoss(source::tr("cellref magnification is ignored"));
    const auto fits = [](int step) { return step >= -32767 && step <= 32767; };
    const bool slanted = columnStep->y() != 0 || rowStep->x() != 0;
    // The record has one spacing for each direction, columns along x and rows along y, in signed
    // words, and its counts are unsigned words.
    const bool fitsRecord = !slanted && nx <= 65535 && ny <= 65535 && fits(columnStep->x()) && fits(rowStep->y());
    // Single references keep each place exact, at nine words apiece. An array with too many of
    // them stays one record, and the loss is reported at the end.
    if (!fitsRecord && !tooManyToFlatten()) {
        for (int i = 0; i < nx; ++i)
            for (int j = 0; j < ny; ++j) writeSingle(s, *this, origin(i, j));
        return;
    }
    s->blockTest(13);
    s->writeHeader(13, 10);
    writeReference(s, *this, pos);
    s->writeLayer(ny);
    s->writeSignedWord(rowStep->y());
    s->writeLayer(nx);
    s->writeSignedWord(columnStep->x());
    s->count(13);
    if (!fitsRecord) s->report->addLoss(source::tr("The array is too large for its spacings, which are changed."));
}
