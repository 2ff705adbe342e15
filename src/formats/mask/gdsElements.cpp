/*
 * Writes boxes, texts, paths, polygons and references as GDSII records through a gds object, which
 * holds the output file, the report and the names given to cells. A shape first passes leftOut;
 * then begin writes its kind, layer and datatype, its own records follow, and end adds the
 * properties and closes the element. The records must come in that order. Shapes with more points
 * than a record may hold are cut: paths into overlapping pieces, polygons along trial lines until
 * each part fits. For masks, settings can turn boxes and paths into polygons first.
 */
#include "boolmw/slit.h"
#include "database/box.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "formats/mask/gds.h"
#include "formats/mask/gdsRecord.h"
#include "formats/mask/savedLayer.h"
#include "formats/mask/wireOutline.h"
#include "geometry/rectangle.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <algorithm>
#include <cstdio>
#include <memory>
#include <vector>

// What each kind of element writes into a GDSII file.

// What the settings allow: at least what every reader takes, at most what the length of a record can tell.
static int maximumPoints(const gds* g) { return g->isMask ? std::clamp(setup::gdsMaxPoints, 200, 8191) : 8191; }

// Whether an element is left out, because its layer is disabled.
static bool leftOut(const element* e, gds* g) {
    // Disabled layers matter only while onlyEnabledLayers is set. A shape dropped here is already
    // reported, so the caller just returns.
    if (!g->onlyEnabledLayers || !onDisabledLayer(e)) return false;
    g->report->addLoss(gds::tr("shape on disabled layer not saved"));
    return true;
}

// --- items

static void begin(gds* g, const element* e, int record, int typeRecord) {
    savedLayer on(e, g->fileLayerOf, setup::gdsMapLayer);
    // The layer field has 16 bits, so 65535 is the largest number it can hold. A mapped number
    // beyond that is reported, and the shape keeps the layer number it has in the design.
    if (on.layer > 65535) {
        g->report->addLoss(gds::tr("Layer number too large for the file."), QString::number(on.layer));
        on.layer = e->layerNum;
    }
    g->writeData(record);
    g->writeInt16(gdsii::layer, on.layer);
    g->writeInt16(typeRecord, on.datatype);
}

// Properties belong between an element's data and its end record, so this has to be the last call
// for an element.
static void end(gds* g, element* e) {
    if (!e->properties.isEmpty()) e->saveGDSProperty(g);
    g->writeData(gdsii::endel);
}

static void writePoints(gds* g, const QPoint* points, int n) {
    // The length includes the four header bytes: 5 points give 4 + 40 = 44. It has 16 bits, so n
    // may be at most 8191, which gives 65532; this is where the upper limit in maximumPoints comes
    // from.
    g->writeHeader(4 + 8 * n, gdsii::xy, gdsii::int32);
    quint8* to = g->file->space(8 * n);
    // put returns the position behind the number it wrote, so x and y alternate without an index.
    for (int i = 0; i < n; ++i) to = fileWrite::put(fileWrite::put(to, points[i].x()), points[i].y());
}

// The format mirrors before it turns, the design afterwards.
static void writeTrans(gds* g, const strans& t) {
    g->writeHeader(6, gdsii::strans, gdsii::bits);
    g->file->writeUInt16(t.mirror_x ? 0x8000 : 0);
    // Magnification 1 and angle 0 are left out: they are what a reader starts from when the
    // records are missing.
    if (t.magnification != 1) g->writeReal(gdsii::mag, t.magnification);
    // Mirroring reverses the sense of a turn, so a mirrored angle is written as its complement to
    // 360: 90 becomes 270.
    if (t.angle != 0) g->writeReal(gdsii::angle, t.mirror_x ? 360 - t.angle : t.angle);
}

void element::saveGDSProperty(gds* g) {
    for (const propertyItem& item : properties) {
        // An item whose text is just its number, such as "7" for 7, loses nothing. Any other name
        // is lost, though the value is still written.
        if (!item.isNum() && item.getString() != QString::number(item.getNum()))
            g->report->addLoss(gds::tr("Properties are saved under a number, without their names."), item.getString());
        // The attribute is a signed 16-bit number, so an item above 32767 is skipped together with
        // its value.
        if (item.getNum() > 32767) continue;
        g->writeInt16(gdsii::propattr, item.getNum());
        g->writeString(item.getValueString(), gdsii::propvalue);
    }
}

// --- boxes and texts

void box::saveGDS(gds* g) {
    if (leftOut(this, g)) return;
    const QRect r = rectangle::between(rect->topLeft(), rect->bottomRight());
    // The outline is closed: the first corner comes again at the end, which makes five points.
    const QPoint corners[] = {{r.left(), r.top()},
                              {r.right(), r.top()},
                              {r.right(), r.bottom()},
                              {r.left(), r.bottom()},
                              {r.left(), r.top()}};
    if (g->isMask && setup::gdsBoxToPolygon) {
        begin(g, this, gdsii::boundary, gdsii::datatype);
    } else {
        begin(g, this, gdsii::box, gdsii::boxtype);
    }
    writePoints(g, corners, 5);
    end(g, this);
    g->count();
}

void txt::saveGDS(gds* g) {
    if (leftOut(this, g)) return;
    begin(g, this, gdsii::text, gdsii::texttype);
    g->writeHeader(6, gdsii::presentation, gdsii::bits);
    g->file->writeInt16(qint16(presentation));
    g->writeInt32(gdsii::width, width);
    writeTrans(g, trans);
    // A text has exactly one point; on reading, takePoints reports any other number as damage.
    writePoints(g, &pos.get(), 1);
    g->writeString(name, gdsii::string);
    end(g, this);
    g->count();
}

// --- paths

static void writePath(gds* g, path* p, const QPoint* points, int n) {
    begin(g, p, gdsii::path, gdsii::datatype);
    g->writeInt16(gdsii::pathtype, p->cap);
    g->writeInt32(gdsii::width, p->width);
    writePoints(g, points, n);
    end(g, p);
    g->count();
}

// Neighbours share a straight part, so that every bend lies whole within one of them. Square ends would stand out
// there: the wire is longer instead.
static void writePieces(gds* g, path wire, int most) {
    // wire is a copy, so cleaning it and moving its ends leaves the path in the design as it is.
    wire.clean();
    if (wire.cap == 2) wire.expandCaps(std::abs(wire.width) / 2, std::abs(wire.width) / 2);
    const pointView points(wire.points);
    const int all = int(wire.points.size());
    // With 500 points and most = 200 the pieces are 0 to 199, 198 to 397 and 396 to 499: stepping
    // by most - 2 repeats two points, the straight part. The loop ends once a piece has reached
    // the last point.
    for (int from = 0, to = 0; to < all; from += most - 2) {
        to = std::min(from + most, all);
        if (to < all)
            g->report->addItem("Path with more than " + QString::number(most) + " points. Path splitted.",
                               severity::warning, "");
        writePath(g, &wire, points.begin() + from, to - from);
    }
}

void path::saveGDS(gds* g) {
    if (leftOut(this, g) || points.isEmpty()) return;
    // A path without a positive width has no outline to make and stays a path. So does one for
    // which wireOutline returns nothing.
    if (g->isMask && setup::gdsPathToPolygon && width > 0)
        if (const std::unique_ptr<element> outline = wireOutline(*this, g->report)) return outline->saveGDS(g);
    if (points.size() > maximumPoints(g)) return writePieces(g, *this, maximumPoints(g));
    writePath(g, this, pointView(points).begin(), int(points.size()));
}

// --- polygons

static void writeBoundary(gds* g, polygon* p, int most) {
    begin(g, p, gdsii::boundary, gdsii::datatype);
    const pointView points(p->points);
    // Unless several xy records are allowed, the caller makes sure that one is enough. Otherwise
    // 500 points with most = 200 give records of 200, 200 and 100, which takePoints joins again.
    for (const QPoint* from = points.begin(); from < points.end(); from += most)
        writePoints(g, from, int(std::min<qsizetype>(most, points.end() - from)));
    end(g, p);
    g->count();
}

namespace {

struct cutLine {
    QPoint from, to;
};

int median(const pointArray& points, int (QPoint::*coordinate)() const) {
    std::vector<int> all;
    for (QPoint p : points) all.push_back((p.*coordinate)());
    // Puts the middle value in its place without sorting everything. For an even count it is the
    // upper one: 0, 0, 10, 10 gives 10. There must be at least one point.
    std::nth_element(all.begin(), all.begin() + std::ptrdiff_t(all.size() / 2), all.end());
    return all[all.size() / 2];
}

// Where a polygon is tried to be cut, the best places first. All sums fit into 64 bits, the ends saturate.
std::vector<cutLine> cutLines(const pointArray& points) {
    const QRect r = points.dimension();
    // y grows upwards here, so the bottom of the rectangle is the least y.
    const std::int64_t minX = r.left(), maxX = r.right(), minY = r.bottom(), maxY = r.top();
    std::int64_t sumX = 0, sumY = 0;
    for (QPoint p : points) {
        sumX += p.x();
        sumY += p.y();
    }
    // The means follow the points and not the area, since it is the number of points that a cut
    // has to divide.
    const std::int64_t meanX = sumX / points.size(), meanY = sumY / points.size();
    const auto line = [](std::int64_t x1, std::int64_t y1, std::int64_t x2, std::int64_t y2) {
        return cutLine{{saturate(x1), saturate(y1)}, {saturate(x2), saturate(y2)}};
    };
    const auto upright = [&](std::int64_t x, int beyond) { return line(x, minY - beyond, x, maxY + beyond); };
    const auto level = [&](std::int64_t y, int beyond) { return line(minX - beyond, y, maxX + beyond, y); };
    const bool wide = maxX / 2 - minX / 2 > maxY / 2 - minY / 2;
    // For a wide polygon this lies halfway between its left edge and the mean, else at the mean.
    // With x from 0 to 1000 and a mean of 400 it is 201, and the next upright line stands at 100 +
    // 500 + 1 = 601.
    const std::int64_t second = wide ? meanX / 2 + minX / 2 + 1 : meanX;
    return {wide ? upright(meanX, 5) : level(meanY, 5), upright(second, 5),
            upright(second / 2 + maxX / 2 + 1, 50),     level(meanY + 1, 200),
            level(meanY / 2 + maxY / 2, 5000),          line(minX - 10000, minY - 10000, maxX + 10000, maxY + 10000),
            upright(median(points, &QPoint::x), 5),     level(median(points, &QPoint::y), 5)};
}

using polygons = std::vector<std::unique_ptr<polygon>>;

polygons partsOf(const polygon& whole, const QList<pointArray>& pieces) {
    polygons parts;
    for (const pointArray& piece : pieces) {
        auto part = std::make_unique<polygon>(piece, whole.layerNum, whole.datatype);
        part->clean();
        if (!part->correct()) continue;  // a sliver
        // Each part gets all properties of the whole, so they appear in the file once for each
        // part.
        part->properties = whole.properties;
        parts.push_back(std::move(part));
    }
    return parts;
}

// Parts of a polygon that all have fewer points. Of a comb, a line through the teeth cuts many off and leaves one part
// as it was: then another line must do, at last trapezoids. Empty when nothing helps.
polygons divide(const polygon& whole, int mostPoints) {
    pointArray points = whole.points;
    points.clean();
    polygons best;
    qsizetype fewest = whole.points.size();
    // Accepts a division when its largest part has fewer points than that of the best one so far.
    // fewest starts at the size of the whole, so whatever ends up in best is real progress.
    const auto isBetter = [&](polygons parts) {
        qsizetype most = 0;
        for (const auto& part : parts) most = std::max(most, part->points.size());
        if (parts.empty() || most >= fewest) return false;
        best = std::move(parts);
        fewest = most;
        return true;
    };
    // Good enough to stop searching: the largest part has less than about three quarters of the
    // points. Of 1000 points, a cut that leaves 700 ends the search; one that leaves 800 is kept
    // in best while the next line is tried.
    const auto isGood = [&](const QList<pointArray>& pieces) {
        return isBetter(partsOf(whole, pieces)) && fewest < whole.points.size() / 4 * 3;
    };
    // Very large polygons are slit into many parts at once instead of being halved again and
    // again. With a limit of 200 this begins at 804 points.
    if (points.size() / 4 > mostPoints && isGood(slitIntoParts(points, mostPoints / 2))) return best;
    for (const cutLine& cut : cutLines(whole.points))
        if (isGood(points.cut(cut.from, cut.to))) return best;
    // Trapezoids are the last resort, for when no line made the largest part any smaller.
    if (best.empty()) isBetter(partsOf(whole, points.fractureTrapezoid(std::numeric_limits<int>::max())));
    return best;
}

}  // namespace

// Cut until every piece fits into a record.
void polygon::saveGDS(gds* g) {
    if (leftOut(this, g) || !correct()) return;
    const int most = maximumPoints(g);
    if (points.size() <= most || setup::gdsMultiXYRecord) return writeBoundary(g, this, most);
    polygons waiting;
    waiting.push_back(std::make_unique<polygon>(points, layerNum, datatype));
    waiting.back()->properties = properties;
    // This ends because each part that divide returns has fewer points than the polygon it came
    // from.
    while (!waiting.empty()) {
        const std::unique_ptr<polygon> p = std::move(waiting.back());
        waiting.pop_back();
        if (p->points.size() <= most) {
            writeBoundary(g, p.get(), most);
            continue;
        }
        if (setup::debug)
            std::printf("polygon split size %d, layer %d, pos (%d,%d)\n", int(p->points.size()), int(p->layerNum),
                        p->points.first().x(), p->points.first().y());
        g->report->addItem("Polygon with more than " + QString::number(most) + " points. Polygon splitted.",
                           severity::warning, "");
        polygons parts = divide(*p, most);
        // Only this piece is lost; the others that wait are still written.
        if (parts.empty()) g->report->addLoss(gds::tr("Polygon splitting failed, data lost!"));
        // Pushed in reverse, so that the first part is popped first and the parts reach the file
        // in their order.
        for (auto part = parts.rbegin(); part != parts.rend(); ++part) waiting.push_back(std::move(*part));
    }
}

// --- references

void cellref::saveGDS(gds* g) {
    // Without a bound cell there is no name to write, so the reference leaves no record.
    if (!refCell) return;
    g->writeData(gdsii::sref);
    g->writeString(g->names.of(refCell), gdsii::sname);
    writeTrans(g, trans);
    writePoints(g, &pos.get(), 1);
    end(g, this);
}

void cellrefArray::saveGDS(gds* g) {
    if (!refCell) return;
    if (trans->angle > 0.01)
        g->report->addItem(
            "rotated cell array (may be interpreted different in other tools, due to unclear GDS specification)",
            severity::information, "");
    const auto write = [&](const cellrefArray& part) {
        g->writeData(gdsii::aref);
        g->writeString(g->names.of(refCell), gdsii::sname);
        writeTrans(g, trans);
        g->writeHeader(8, gdsii::colrow, gdsii::int16);
        g->file->writeInt16(qint16(part.nx));
        g->file->writeInt16(qint16(part.ny));
        // The second and third points lie one step beyond the last column and row: three columns
        // 100 apart give 300, not 200.
        const QPoint corners[] = {part.pos, part.origin(part.nx, 0), part.origin(0, part.ny)};
        writePoints(g, corners, 3);
        end(g, this);
    };
    // Columns and rows are signed 16-bit numbers, hence the limit. Each part that split hands to
    // write becomes a complete array with its own copy of the properties.
    if (!split(32767, write))
        g->report->addLoss(gds::tr("Array is too large for the file, data lost!"), refCell->cellName);
}
