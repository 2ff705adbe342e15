#include "extraction/fastResistance.h"

#include "database/abortCheck.h"
#include "database/element.h"
#include "extraction/resistorGrid.h"
#include "geometry/affine.h"
#include "setup/setup.h"

#include <QPolygonF>

#include <cmath>
#include <limits>

static constexpr QRgb background = qRgba(128, 128, 128, 0);

void fastResistance::setDetailsResistance(int detail) {
    if (detail >= 0 && detail <= 100) details = detail;
}

namespace {

double dot(QPointF a, QPointF b) { return a.x() * b.x() + a.y() * b.y(); }
double cross(QPointF a, QPointF b) { return a.x() * b.y() - a.y() * b.x(); }

// Around the conductor, in pixels. Its straight borders seldom run through the middles of pixels then.
constexpr QPointF frame(1.25, 1.25);

// How far edges that face each other are apart, at least: the narrowest strip or gap. Notches and spurs smaller than a
// pixel don't count.
double narrowest(const pointArray& shape, double pixel) {
    const qsizetype n = shape.size() - 1;
    std::vector<double> way(n + 1);  // along the outline
    for (qsizetype i = 0; i < n; i++) way[i + 1] = way[i] + element::distance(shape[i], shape[i + 1]);
    double least = std::numeric_limits<double>::infinity();
    abortCheck check;
    for (qsizetype i = 0; i < n; i++) {
        const QPointF from(shape[i]), along = QPointF(shape[i + 1]) - from;
        const double square = dot(along, along);
        for (qsizetype j = i + 2; square > 0 && j < n; j++) {
            check();
            const QPointF begin = QPointF(shape[j]) - from, end = QPointF(shape[j + 1]) - from;
            if (std::abs(cross(along, end - begin)) > 0.5 * std::abs(dot(along, end - begin))) continue;
            const double t1 = dot(begin, along) / square, t2 = dot(end, along) / square;
            const double low = std::max(0.0, std::min(t1, t2)), high = std::min(1.0, std::max(t1, t2));
            if (!(high > low) || std::min(way[j + 1] - way[i], way[n] - way[j] + way[i + 1]) < pixel) continue;
            const QPointF opposite = begin + ((low + high) / 2 - t1) / (t2 - t1) * (end - begin);
            const double distance = std::abs(cross(along, opposite)) / std::sqrt(square);
            if (distance > 0.5) least = std::min(least, distance);  // the way to a hole runs twice
        }
    }
    return least;
}

// Where the conductor lies among the pixels, with a frame of one pixel around it. There are at least as many as asked
// for; narrow strips and gaps take more.
class resistorView {
 public:
    resistorView(const pointArray& shape, int edge, double turn) {
        affine turned;
        turned.rotate(turn);
        for (const QPoint p : shape) outline.append(turned.map(QPointF(p)));
        const QRectF box = outline.boundingRect();
        const double longest = std::max(box.width(), box.height());
        if (longest <= 0) return;
        const double asked = (edge - 2) / longest, finest = narrowest(shape, 1 / asked);
        scale = std::isfinite(finest) ? scaleFor(shape, finest, box.size(), asked) : asked;
        isTrue = !(finest * scale < 2);
        size = QSize(int(box.width() * scale) + 4, int(box.height() * scale) + 4);
        for (QPointF& p : outline) p = (p - box.topLeft()) * scale + frame;
        corner = box.topLeft();
        double sum = 0;
        for (qsizetype i = 0; i + 1 < outline.size(); i++)
            sum += cross(outline[i] - outline[0], outline[i + 1] - outline[0]);
        isClockwise = sum < 0;
    }

    // A part of an edge, by the share of its length at which that begins and ends.
    resistorGrid::contact part(qsizetype edge, double from, double to) const {
        const QPointF start = outline[edge], way = outline[edge + 1] - start;
        if (isClockwise) std::swap(from, to);
        return {start + from * way, start + to * way};
    }

    // Where it borders one of these polygons.
    std::vector<resistorGrid::contact> bordersTo(const polygonList& polygons) const {
        constexpr double tolerance = 1.5;  // database units: slanted edges have been cut, and their points rounded
        std::vector<resistorGrid::contact> borders;
        std::vector<std::pair<double, double>> parts;
        abortCheck check;
        for (qsizetype i = 0; i + 1 < outline.size(); i++) {
            check();
            const QPointF start = outline[i], way = outline[i + 1] - start;
            const double square = dot(way, way), near = tolerance * scale * std::sqrt(square);
            parts.clear();
            for (const pointArray& p : polygons)
                for (qsizetype j = 0; square > 0 && j + 1 < p.size(); j++) {
                    const QPointF a = at(p[j]) - start, b = at(p[j + 1]) - start;
                    double t1 = dot(a, way) / square, t2 = dot(b, way) / square, h1 = cross(way, a), h2 = cross(way, b);
                    if (t1 > t2) std::swap(t1, t2), std::swap(h1, h2);
                    const double from = std::max(t1, 0.0), to = std::min(t2, 1.0);
                    if (!(to > from)) continue;
                    const auto height = [&](double t) { return std::abs(h1 + (t - t1) / (t2 - t1) * (h2 - h1)); };
                    if (std::max(height(from), height(to)) <= near) parts.emplace_back(from, to);
                }
            std::ranges::sort(parts);
            double done = 0;
            for (const auto& [from, to] : parts) {
                if (to > done) borders.push_back(part(i, std::max(from, done), to));
                done = std::max(done, to);
            }
        }
        return borders;
    }

    QPolygonF outline;
    QSize size;
    double scale = 0;     // pixels per database unit; 0 for a shape without extent
    bool isTrue = false;  // false: strips or gaps are lost between the pixels

 private:
    QPointF at(QPoint p) const { return (QPointF(p) - corner) * scale + frame; }

    QPointF corner;
    bool isClockwise = false;

    // Four pixels for the narrowest place, as long as that takes some seconds at most, and two for up to twice as long.
    // Bends are more exact with twelve for a strip of the usual width, as long as nobody notices the time.
    static double scaleFor(const pointArray& shape, double finest, QSizeF box, double asked) {
        constexpr double mostPixels = 8e6, mostWork = 4e8, littleWork = 2e6, longestSide = 30000;
        // Parts of an outline that crosses itself take from each other's area.
        const double strip = std::max(2 * shape.area() / shape.length(), finest / 2), area = strip * shape.length() / 2;
        const auto within = [&](double work) { return std::pow(work / (area * strip * strip + 1), 0.25); };
        const double possible = std::min({std::sqrt(mostPixels / (box.width() * box.height() + 1)), within(mostWork),
                                          std::cbrt(resistorGrid::mostAlong / 2 / (3 * area * strip + 1)),
                                          longestSide / std::max(box.width(), box.height())});
        const double wanted =
            std::max(asked, std::min(possible, std::max(4 / finest, std::min(within(littleWork), 12 / strip))));
        return finest * wanted < 1 ? wanted : std::max(wanted, 2.001 / finest);
    }
};

// A picture of the size that the user has asked for.
QImage fitted(const QImage& picture, int edge) {
    QImage image(edge, edge, QImage::Format_ARGB32);
    image.fill(background);
    const double step = std::max(1.0, std::max(picture.width(), picture.height()) / double(edge));
    for (int x = 0; x < edge; x++)
        for (int y = 0; y < edge; y++)
            if (const QPoint p(int(x * step), int(y * step)); picture.valid(p)) image.setPixel(x, y, picture.pixel(p));
    return image;
}

// The field at a pixel, in V per pixel.
double fieldAt(const resistorGrid& grid, int x, int y) {
    const auto drop = [&](int dx, int dy) {
        for (const int side : {1, -1})
            if (const int toX = x + side * dx, toY = y + side * dy; grid.contains(toX, toY))
                return grid.potential(x, y) - grid.potential(toX, toY);
        return 0.0;
    };
    return std::hypot(drop(1, 0), drop(0, 1));
}

QImage fieldImage(const resistorGrid& grid, QSize size, double* weakest, double* strongest) {
    QImage image(size, QImage::Format_ARGB32);
    image.fill(background);
    std::vector<double> field(std::size_t(size.width()) * size.height());
    const auto at = [&](int x, int y) -> double& { return field[std::size_t(x) * size.height() + y]; };
    *weakest = 1;
    *strongest = 0;
    for (int x = 0; x < size.width(); x++)
        for (int y = 0; y < size.height(); y++) {
            if (!grid.contains(x, y)) continue;
            const double e = at(x, y) = fieldAt(grid, x, y);
            if (e == 0) continue;
            *weakest = std::min(*weakest, e);
            *strongest = std::max(*strongest, e);
        }
    // A field that is as good as even has one colour.
    const double range = std::max(*strongest - *weakest, *strongest / 20);
    for (int x = 0; x < size.width(); x++)
        for (int y = 0; y < size.height(); y++) {
            const double e = at(x, y);
            if (e == 0) continue;
            const int red = 255 - int((*strongest - e) * 255 / range);
            image.setPixel(x, y, qRgb(255, 255 - red, 255 - red));
        }
    return image;
}

// Of the conductor between its contacts, in squares.
double squares(resistorGrid& grid, const resistorView& view) {
    if (!view.isTrue) return std::numeric_limits<double>::quiet_NaN();
    return grid.solve() ? 1 / grid.current() : std::numeric_limits<double>::infinity();
}

}  // namespace

double fastResistance::calcResistance(pointArray shape, int port1, int port2) {
    const int edge = 4 * details + 80;
    resistance = 0;
    image = QImage(edge, edge, QImage::Format_ARGB32);
    image.fill(background);
    const auto isEdge = [&](int port) { return port >= 0 && port + 1 < shape.size(); };
    if (shape.size() < 3 || !isEdge(port1) || !isEdge(port2)) return 0;

    resistorView view(shape, edge, -element::angle(shape[port1], shape[port1 + 1]));
    if (view.scale <= 0) return 0;
    resistorGrid grid(view.size, view.outline, {view.part(port1, 0, 1)}, {view.part(port2, 0, 1)});
    resistance = port1 == port2 ? std::numeric_limits<double>::infinity() : squares(grid, view);
    image = fitted(fieldImage(grid, view.size, &eMin, &eMax), edge);
    eMin *= view.scale;
    eMax *= view.scale;
    if (setup::debug) std::printf("Resistance: %f *R[]\n", resistance);
    return resistance;
}

double fastResistance::calcResistance(pointArray shape, polygonList contacts1, polygonList contacts2) {
    resistance = 0;
    if (shape.size() < 3 || contacts1.isEmpty() || contacts2.isEmpty()) return 0;
    const int edge = 4 * details + 80;
    resistorView view(shape, edge, 0);
    if (view.scale <= 0) return 0;
    resistorGrid grid(view.size, view.outline, view.bordersTo(contacts1), view.bordersTo(contacts2));
    resistance = squares(grid, view);

    // The potential as a whole number of 2^-24 V; the background's own number is left to it.
    QImage potentials(view.size, QImage::Format_ARGB32);
    potentials.fill(background);
    for (int x = 0; x < potentials.width(); x++)
        for (int y = 0; y < potentials.height(); y++) {
            if (!grid.contains(x, y)) continue;
            const auto code = QRgb(std::clamp(grid.potential(x, y), 0.0, 1.0) * 0x1000000);
            potentials.setPixel(x, y, code == background ? code - 1 : code);
        }
    image = fitted(potentials, edge);
    if (setup::debug) std::printf("resistance %f\n", resistance);
    return resistance;
}
