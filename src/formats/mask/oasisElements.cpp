/*
 * Writes boxes, texts, paths, polygons and cell references as OASIS records through the oasis
 * object they are given. A shape computes its info byte with placeShape() and change(), writes its
 * fields between beginShape() and endShape(), and puts its properties directly behind. The modal
 * values in that object are shared by all records: change() compares with what earlier ones left,
 * so once an info byte is computed its record has to be written. Polygons try the circle and the
 * two trapezoid records before the general point list.
 */
#include "database/box.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "formats/mask/circleRecord.h"
#include "formats/mask/oasis.h"
#include "formats/mask/oasisNames.h"
#include "formats/mask/savedLayer.h"
#include "formats/mask/wireOutline.h"
#include "geometry/lastingProperties.h"
#include "geometry/rectangle.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <algorithm>
#include <cstdio>
#include <iterator>
#include <memory>
#include <optional>

// What each kind of element writes into an OASIS file.

using namespace oasisInfo;

// Asked before the modal values are touched. A shape that updated them and then wrote no record
// would make later records leave out values that a reader never got.
static bool leftOut(const element* e, oasis* o) {
    if (!setup::oasisOnlyStoreEnabledLayer || !onDisabledLayer(e)) return false;
    o->report->addLoss(oasis::tr("shape on disabled layer not saved"));
    return true;
}

// --- properties

// The kind of text that the characters allow: without blanks, printable, any.
static int textType(const QString& text) {
    const auto printable = [](QChar c) { return c >= QChar(0x20) && c <= QChar(0x7e); };
    if (!std::all_of(text.begin(), text.end(), printable)) return 11;
    // Type 12 needs at least one character, so an empty text is 10. "A1" gives 12, "A 1" gives 10,
    // and a text with a line break has already given 11.
    return text.isEmpty() || text.contains(' ') ? 10 : 12;
}

static void writeText(oasis* o, const QString& value) {
    o->writeRaw(quint8(textType(value)));
    o->writeString(value);
}

// A numbered one is a property of GDSII, which has its number and a text as values.
void element::saveOASISProperty(oasis* o) {
    for (const propertyItem& item : properties) {
        if (!isLasting(item)) continue;
        const auto kind = item.valueKind();
        const bool valued = kind != propertyItem::noValue;
        o->writeRaw(28);
        // The upper four bits count the values: 2 for a numbered property, 1 for a named one with
        // a value, else 0. Bit 4 says that a name is given, here as text, and bit 1 marks a
        // standard property.
        o->writeRaw(item.isNum() ? 0x25 : valued ? 0x14 : 0x04);
        o->writeString(item.isNum() ? gdsProperty : item.getString());
        if (item.isNum()) {
            o->writeRaw(8);
            // The 8 announces an unsigned integer, so a negative number can't be stored and
            // becomes 0.
            o->writeUnsignedInteger(quint64(std::max(item.getNum(), 0)));
        }
        if (item.isNum() || valued) writeText(o, item.getValueString());
        if (!item.isNum() && valued && kind != propertyItem::textValue) o->hasNumbersAsTexts = true;
    }
}

// --- boxes and texts

void box::saveOASIS(oasis* o) {
    if (leftOut(this, o)) return;
    const QRect r = rectangle::between(rect->topLeft(), rect->bottomRight());
    const std::int64_t w = rectangle::width(r), h = rectangle::height(r);
    int info = o->placeShape(this, rectangle::lower(r)) | oasis::change(o->modal.geometryW, w, 0x40) |
               oasis::change(o->modal.geometryH, h, 0x20);
    // change() has noted the height although it isn't written. A box of 50 by 50 and then one of
    // 70 by 50 thus need only the new width in the second record.
    if (w == h) info = (info & ~0x20) | 0x80;  // a square needs no height
    o->beginShape(20, info);
    if (info & 0x40) o->writeUnsignedInteger(quint64(w));
    if (info & 0x20) o->writeUnsignedInteger(quint64(h));
    o->endShape(info);
    saveOASISProperty(o);
    o->count();
}

void txt::saveOASIS(oasis* o) {
    if (leftOut(this, o)) return;
    const savedLayer on(this, o->design->fileLayerOf, setup::oasisMapLayer);
    oasisModal& m = o->modal;
    // 0x40 says that the text itself follows. The casts make layer and type non-negative, so they
    // can't equal the -1 of an unset value and be left out. Positions start at 0, so a first text
    // at x = 0 has no x field.
    const int info = 0x40 | oasis::change(m.textlayer, quint32(on.layer), hasLayer) |
                     oasis::change(m.texttype, quint16(on.datatype), hasDatatype) |
                     oasis::change(m.textX, pos->x(), hasX) | oasis::change(m.textY, pos->y(), hasY);
    o->writeRaw(19);
    o->writeRaw(quint8(info));
    o->writeString(name);
    if (info & hasLayer) o->writeUnsignedInteger(quint64(m.textlayer));
    if (info & hasDatatype) o->writeUnsignedInteger(quint64(m.texttype));
    if (info & hasX) o->writeSignedInteger(m.textX);
    if (info & hasY) o->writeSignedInteger(m.textY);
    saveOASISProperty(o);
    o->count();
}

// --- paths

// A record holds half the width, and flush or square ends. Any other wire is written as its outline.
void path::saveOASIS(oasis* o) {
    if (leftOut(this, o) || points.isEmpty()) return;
    // The half must be exact: a width of 7 would come back as 6. The test runs before
    // placeShape(), because the outline writes its own record.
    if (width > 0 && (width % 2 != 0 || (cap != 0 && cap != 2))) {
        if (const std::unique_ptr<element> outline = wireOutline(*this, o->report)) outline->saveOASIS(o);
        return;
    }
    const int half = std::max(width / 2, 0);
    if (width < 0) o->report->addLoss(oasis::tr("Negative/absolute width is not possible in OASIS files."));
    const int info = 0xa0 | o->placeShape(this, points.first()) | oasis::change(o->modal.pathHalfwidth, half, 0x40);
    o->beginShape(22, info);
    if (info & 0x40) o->writeUnsignedInteger(quint64(half));
    o->writeRaw(cap == 2 ? 10 : 5);  // both ends half a width further, or flush
    // A point list needs at least one step, so a single point is doubled and gives a step of
    // length zero.
    o->writePointArray(points.size() > 1 ? pointArray(points) : pointArray{points.first(), points.first()}, false);
    o->endShape(info);
    saveOASISProperty(o);
    o->count();
}

// --- polygons

namespace {

// Edges by their direction on the keypad of a keyboard: 6 right, 9 up and right, 8 up ... 3 down and right.
int edgeDigit(QPoint from, QPoint to) {
    const std::int64_t dx = std::int64_t(to.x()) - from.x(), dy = std::int64_t(to.y()) - from.y();
    // No length, or a direction that isn't a multiple of 45 degrees: 0 makes compactType() give
    // up.
    if ((!dx && !dy) || (dx && dy && std::abs(dx) != std::abs(dy))) return 0;
    return 5 + (dx > 0) - (dx < 0) + 3 * ((dy > 0) - (dy < 0));
}

// The edges of each compact trapezoid, counter-clockwise, from where they give the smallest number.
constexpr int compactEdges[] = {2674, 2694, 1684, 3684, 1674, 3694, 1694, 3674, 2687, 1268, 2984, 2384, 2987,
                                1238, 1298, 2387, 267,  294,  168,  384,  167,  394,  297,  138,  2684};

// -1: it is none.
int compactType(const pointArray& points) {
    const int n = int(points.size()) - 1;
    int edges = 0, top = 1;
    for (int i = 0; i < n; ++i) {
        const int digit = edgeDigit(points[i], points[i + 1]);
        if (!digit) return -1;
        edges = 10 * edges + digit;
        if (i) top *= 10;
    }
    int smallest = edges;
    for (int i = 1; i < n; ++i) {
        // Moves the first digit to the end, as if the outline began one corner later. With top =
        // 1000 a rectangle's 6842 becomes 8426, 4268 and 2684; the smallest doesn't depend on the
        // first corner. Its index in the table, here 24, is the type.
        edges = edges % top * 10 + edges / top;
        smallest = std::min(smallest, edges);
    }
    const auto found = std::find(std::begin(compactEdges), std::end(compactEdges), smallest);
    return found == std::end(compactEdges) ? -1 : int(found - std::begin(compactEdges));
}

struct deltas {
    bool vertical;
    int a, b;
};

// A quadrilateral with two parallel sides that are level or upright, and a slanted one.
std::optional<deltas> trapezoidDeltas(const pointArray& points) {
    // Tries both pairs of opposite sides: k moves the first corner by one, and upright sides are
    // transposed so that the same test for level sides serves them.
    for (bool vertical : {false, true})
        for (int k : {0, 1}) {
            QPoint p[4];
            for (int i = 0; i < 4; ++i) {
                p[i] = points[(k + i) % 4];
                if (vertical) p[i] = p[i].transposed();
            }
            const bool parallel = p[0].y() == p[1].y() && p[2].y() == p[3].y() && p[0].y() != p[2].y();
            // The parallel sides must run in opposite directions, or the outline would cross
            // itself. If both other sides are straight, nothing is slanted and the try is skipped.
            const bool turns = p[0].x() < p[1].x() ? p[2].x() > p[3].x() : p[0].x() > p[1].x() && p[2].x() < p[3].x();
            if (!parallel || !turns || (p[1].x() == p[2].x() && p[3].x() == p[0].x())) continue;
            // From the lower to the upper side, or from the right to the left one.
            const int from = (p[0].y() < p[2].y()) == vertical ? 2 : 0, to = 2 - from;
            const auto [fromLow, fromHigh] = std::minmax({p[from].x(), p[from + 1].x()});
            const auto [toLow, toHigh] = std::minmax({p[to].x(), p[to + 1].x()});
            // For (0,0), (10,0), (7,5), (2,5) the lower side spans 0 to 10 and the upper one 2 to
            // 7, so a = 2 and b = -3.
            return deltas{vertical, toLow - fromLow, toHigh - fromHigh};
        }
    return {};
}

}  // namespace

void oasis::writeTrapezoid(const element* e, QRect extent, bool vertical, int deltaA, int deltaB) {
    if (setup::debug) std::printf("save Trapezoid %d\n", vertical);
    const std::int64_t w = rectangle::width(extent), h = rectangle::height(extent);
    const int info = (vertical ? 0x80 : 0) | placeShape(e, rectangle::lower(extent)) |
                     change(modal.geometryW, w, 0x40) | change(modal.geometryH, h, 0x20);
    // The number tells a reader which deltas follow: 25 only B, 24 only A, 23 both. The conditions
    // for writing them below must agree with it.
    beginShape(!deltaA ? 25 : !deltaB ? 24 : 23, info);
    if (info & 0x40) writeUnsignedInteger(quint64(w));
    if (info & 0x20) writeUnsignedInteger(quint64(h));
    if (deltaA) writeSignedInteger(deltaA);
    if (deltaB || !deltaA) writeSignedInteger(deltaB);
    endShape(info);
}

// Where a type implies one size by the other, not every reader remembers the implied one: the next record writes it.
void oasis::writeCtrapezoid(const element* e, QRect extent, int type) {
    if (setup::debug) std::printf("save CTrapezoid %d\n", type);
    const std::int64_t w = rectangle::width(extent), h = rectangle::height(extent);
    // Types 16 to 19 and 25 are as high as wide, 20 and 21 twice as wide as high, 22 and 23 twice
    // as high as wide. A triangle of type 20 with width 20 and height 10 therefore gives only the
    // height.
    const bool impliedW = type == 20 || type == 21, impliedH = type == 25 || (type >= 16 && type <= 23 && !impliedW);
    const int info = placeShape(e, rectangle::lower(extent)) | change(modal.ctrapezoidType, type, 0x80) |
                     (impliedW ? 0 : change(modal.geometryW, w, 0x40)) |
                     (impliedH ? 0 : change(modal.geometryH, h, 0x20));
    beginShape(26, info);
    if (info & 0x80) writeUnsignedInteger(quint64(type));
    if (info & 0x40) writeUnsignedInteger(quint64(w));
    if (info & 0x20) writeUnsignedInteger(quint64(h));
    endShape(info);
    if (impliedW) modal.geometryW = -1;
    if (impliedH) modal.geometryH = -1;
}

static void writeCircle(oasis* o, polygon* p, QPoint center, int radius) {
    const int info = o->placeShape(p, center) | oasis::change(o->modal.circleRadius, radius, 0x20);
    o->beginShape(27, info);
    if (info & 0x20) o->writeUnsignedInteger(quint64(radius));
    o->endShape(info);
}

// Whether one of the short records holds the polygon.
static bool writeShort(oasis* o, polygon* p) {
    QPoint center;
    int radius;
    if (setup::oasisSaveCircle && fitsCircleRecord(p, true, &center, &radius)) {
        writeCircle(o, p, center, radius);
        return true;
    }
    // The first point is repeated at the end, so these are three or four corners. A trapezoid
    // needs four, hence the stricter test further down.
    if (p->points.size() != 4 && p->points.size() != 5) return false;
    const QRect extent = p->points.dimension();
    const pointView points(p->points);
    if (const int type = setup::oasisSaveCtrapezoid ? compactType(points) : -1; type >= 0) {
        const bool square = type == 24 && rectangle::width(extent) == rectangle::height(extent);
        o->writeCtrapezoid(p, extent, square ? 25 : type);
        return true;
    }
    if (!setup::oasisSaveTrapezoid || p->points.size() != 5) return false;
    const std::optional<deltas> d = trapezoidDeltas(points);
    if (d) o->writeTrapezoid(p, extent, d->vertical, d->a, d->b);
    return d.has_value();
}

void polygon::saveOASIS(oasis* o) {
    if (leftOut(this, o) || !correct()) return;
    if (!writeShort(o, this)) {
        // 0x20 says that a point list follows. Its steps start from the record's position, so that
        // has to be the first point.
        const int info = 0x20 | o->placeShape(this, points.first());
        o->beginShape(21, info);
        o->writePointArray(pointView(points), true);
        o->endShape(info);
    }
    saveOASISProperty(o);
    o->count();
}

// --- references

// Numbers of copies are written less 2.
static void writeRepetition(oasis* o, const lattice& l) {
    // Types 1 to 3 hold unsigned steps along the axes, so only positive ones qualify. A row
    // running to the left becomes type 9, a slanted grid type 8.
    const bool levelRow = l.columnStep.y() == 0 && l.columnStep.x() > 0;
    const bool uprightColumn = l.rowStep.x() == 0 && l.rowStep.y() > 0;
    const auto write = [o](std::initializer_list<int> values) {
        for (int v : values) o->writeUnsignedInteger(quint64(v));
    };
    if (l.nx > 1 && l.ny > 1) {
        // 4 by 3 copies with steps (100,0) and (0,50) are written as 1, 2, 1, 100, 50.
        if (levelRow && uprightColumn) return write({1, l.nx - 2, l.ny - 2, l.columnStep.x(), l.rowStep.y()});
        write({8, l.nx - 2, l.ny - 2});
        o->writeGDelta(l.columnStep);
        return o->writeGDelta(l.rowStep);
    }
    if (l.ny > 1 && uprightColumn) return write({3, l.ny - 2, l.rowStep.y()});
    if (l.nx > 1 && levelRow) return write({2, l.nx - 2, l.columnStep.x()});
    // Needs more than one copy, which the caller has checked: with both counts at 1 this would be
    // -1.
    write({9, std::max(l.nx, l.ny) - 2});
    o->writeGDelta(l.ny > 1 ? l.rowStep : l.columnStep);
}

static void writePlacement(oasis* o, reference* e) {
    if (!e->refCell) return;
    const lattice places = e->places();
    const strans& t = e->trans;
    // The format mirrors before it turns, the design afterwards.
    const double angle = t.mirror_x && t.angle != 0 ? 360 - t.angle : t.angle;
    const bool repeated = places.nx > 1 || places.ny > 1;
    oasisModal& m = o->modal;
    // 0x80 says that the cell is given, here by its name. A mirrored reference at 30 degrees
    // arrives with angle 330, while 0 stays 0 and needs no field. The fields below must keep the
    // order of the format.
    const int info = 0x80 | oasis::change(m.placementX, e->pos->x(), 0x20) |
                     oasis::change(m.placementY, e->pos->y(), 0x10) | (repeated ? 8 : 0) |
                     (t.magnification != 1 ? 4 : 0) | (angle != 0 ? 2 : 0) | (t.mirror_x ? 1 : 0);
    o->writeRaw(18);
    o->writeRaw(quint8(info));
    o->writeString(o->names.of(e->refCell));
    if (info & 4) o->writeReal(t.magnification);
    if (info & 2) o->writeReal(angle);
    if (info & 0x20) o->writeSignedInteger(m.placementX);
    if (info & 0x10) o->writeSignedInteger(m.placementY);
    if (repeated) writeRepetition(o, places);
    e->saveOASISProperty(o);
}

void cellref::saveOASIS(oasis* o) { writePlacement(o, this); }
void cellrefArray::saveOASIS(oasis* o) { writePlacement(o, this); }
