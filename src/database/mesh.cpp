#include "boolmw/boolEngine.h"
#include "database/abortCheck.h"
#include "database/box.h"
#include "database/elementList.h"
#include "database/path.h"
#include "database/polygon.h"
#include "geometry/pointSum.h"
#include "geometry/onlyRounded.h"
#include "geometry/rectangle.h"
#include "setup/setup.h"

#include <QSet>

#include <algorithm>

// Shapes as a net of wires: a frame inside the outline, and lines on the multiples of a pitch.
namespace {

// But for rounded corners.
bool covers(pointArray shape, pointArray part) {
    const toTheEnd mesh;
    boolEngine engine;
    engine.addPointArray(GROUP_A, &part);
    engine.addPointArray(GROUP_B, &shape);
    engine.Do_Operation(OP_A_SUB_B);
    return std::ranges::all_of(engine.results(), isOnlyRounded);
}

class net {
 public:
    net(const layerElement* source, int width) : source(source), width(width) {}

    void add(const pointArray& points, int cap) {
        path* wire = new path(points, source->layerNum);
        wire->width = width;
        wire->cap = cap;
        put(wire);
    }
    // Where the wires leave no room between them, other programs see a hole in their outline.
    void addFrame(const pointArray& line, int cap) {
        const pointArray metal = line.pathToPolygon(width, cap, false);
        if (covers(line.pathToPolygon(width, cap, true), metal))
            add(line, cap);
        else
            put(new polygon(metal, source->layerNum));
    }
    void addLine(QPoint a, QPoint b) { add({a, b}, setup::defaultPathCap); }

    elementList* chain = nullptr;

 private:
    void put(layerElement* part) {
        part->datatype = source->datatype;
        part->properties = source->properties;
        chain = new elementList(part, chain);
    }

    const layerElement* source;
    int width;
};

// Calls line(v) for each multiple of the pitch strictly between two coordinates.
template <typename function>
void multiples(int from, int to, std::int64_t pitch, function line) {
    const std::int64_t below = from / pitch - (from % pitch < 0);
    for (std::int64_t v = (below + 1) * pitch; v < to; v += pitch) line(int(v));
}

// Where a line crosses a ring, sorted. An edge counts when exactly one of its ends lies beyond the line, so that the
// crossings pair up also at corners.
QList<int> crossings(const pointArray& ring, bool upright, int place) {
    QList<int> found;
    const QPoint a = upright ? QPoint(place, 0) : QPoint(0, place), b = upright ? QPoint(place, 1) : QPoint(1, place);
    for (qsizetype i = 1; i < ring.size(); i++) {
        const QPoint from = ring.at(i - 1), to = ring.at(i);
        const bool first = (upright ? from.x() : from.y()) > place, second = (upright ? to.x() : to.y()) > place;
        QPoint x;
        if (first != second && element::cutPoint3(a, b, from, to, &x)) found.append(upright ? x.y() : x.x());
    }
    std::sort(found.begin(), found.end());
    return found;
}

}  // namespace

elementList* box::convertToMesh(int width, int spacing) {
    const int half = width / 2;
    const std::int64_t pitch = std::int64_t(width) + spacing;
    if (!select || !correct() || pitch <= 0) return nullptr;
    if (std::min(rectangle::width(rect), rectangle::height(rect)) <= width) return nullptr;  // the wires would be wider
    const int left = rect->left() + half, right = rect->right() - half, top = rect->top() - half,
              bottom = rect->bottom() + half;
    const QPoint start(left, int((std::int64_t(rect->top()) + rect->bottom()) / 2));
    net wires(this, width);
    wires.addFrame({start, QPoint(left, top), QPoint(right, top), QPoint(right, bottom), QPoint(left, bottom), start},
                   0);
    multiples(left, right, pitch, [&](int x) { wires.addLine(QPoint(x, bottom), QPoint(x, top)); });
    multiples(bottom, top, pitch, [&](int y) { wires.addLine(QPoint(left, y), QPoint(right, y)); });
    return wires.chain;
}

// A frame starts in the middle of an edge, where its ends join without a gap.
static pointArray frameAlong(const pointArray& ring) {
    const QPoint start = middle(ring.at(0), ring.at(1));
    pointArray frame = ring;
    frame.first() = start;
    frame.attachPoint(start);
    return frame;
}

// The lines that join the holes of an outline to it: it runs along them in both directions.
static QList<pointArray> cutLines(const pointArray& outline) {
    const auto before = [](QPoint a, QPoint b) { return a.x() != b.x() ? a.x() < b.x() : a.y() < b.y(); };
    QSet<std::pair<QPoint, QPoint>> forth;
    for (qsizetype i = 1; i < outline.size(); i++)
        if (before(outline.at(i - 1), outline.at(i))) forth.insert({outline.at(i - 1), outline.at(i)});
    QList<pointArray> lines;
    for (qsizetype i = 1; i < outline.size(); i++)
        if (forth.contains({outline.at(i), outline.at(i - 1)})) lines.append({outline.at(i - 1), outline.at(i)});
    return lines;
}

// The wires of one outline, which is the centre line of its frames. A wire that turned from a frame into a cut line
// would reach out of the shape with its corner.
static void addMesh(net* wires, const pointArray& outline, int width, std::int64_t pitch, const pointArray& shape) {
    QList<pointArray> apart;  // small ones between the lines below
    for (const pointArray& ring : outline.seperate()) {
        if (ring.size() < 4) continue;
        const pointArray frame = frameAlong(ring);
        // Where an edge is shorter than the wires are wide, the frame turns in front of it, and its sharp corner lies
        // beyond.
        const bool reachesOut = !covers(shape, frame.pathToPolygon(width, 0, false));
        wires->addFrame(frame, reachesOut ? 1 : 0);
        const QRect extent = ring.dimension();
        bool isCrossed = false;
        const auto cross = [&](int) { isCrossed = true; };
        multiples(extent.left(), extent.right(), pitch, cross);
        multiples(extent.bottom(), extent.top(), pitch, cross);
        if (!isCrossed) apart.append(ring);
    }
    if (!apart.isEmpty())
        for (const pointArray& line : cutLines(outline)) {
            const auto isHeld = [&](const pointArray& r) {
                return r.contains(line.first()) || r.contains(line.last());
            };
            if (std::ranges::any_of(apart, isHeld)) wires->add(line, 0);
        }

    const QRect extent = outline.dimension();
    multiples(extent.left(), extent.right(), pitch, [&](int x) {
        const QList<int> y = crossings(outline, true, x);
        for (qsizetype i = 1; i < y.size(); i += 2) wires->addLine(QPoint(x, y.at(i - 1)), QPoint(x, y.at(i)));
    });
    multiples(extent.bottom(), extent.top(), pitch, [&](int y) {
        const QList<int> x = crossings(outline, false, y);
        for (qsizetype i = 1; i < x.size(); i += 2) wires->addLine(QPoint(x.at(i - 1), y), QPoint(x.at(i), y));
    });
}

elementList* polygon::convertToMesh(int width, int spacing) {
    const std::int64_t pitch = std::int64_t(width) + spacing;
    if (!select || pitch <= 0) return nullptr;
    pointArray first = points;
    QList<pointArray> outlines;
    if (width / 2 != 0) outlines = first.sizeAdjust(-(width / 2));
    outlines.prepend(first);
    net wires(this, width);
    for (const pointArray& outline : std::as_const(outlines))
        if (outline.size() >= 4) addMesh(&wires, outline, width, pitch, points);
    return wires.chain;
}
