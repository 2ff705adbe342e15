#include "extraction/fastResistance.h"

#include "database/abortCheck.h"
#include "database/element.h"
#include "extraction/resistorGrid.h"
#include "geometry/affine.h"
#include "geometry/rectangle.h"
#include "setup/setup.h"

#include <QPainter>

#include <cmath>
#include <limits>

static constexpr QRgb background = qRgba(128, 128, 128, 0);

void fastResistance::setDetailsResistance(int detail) {
    if (detail >= 0 && detail <= 100) details = detail;
}

namespace {

pointArray mapped(const pointArray& points, const affine& view) {
    pointArray result = points;
    for (QPoint& p : result) p = view.map(p);
    return result;
}

// How far edges that face each other are apart, at least: the narrowest strip or gap. Notches and spurs smaller than a
// pixel don't count.
double narrowest(const pointArray& shape, double pixel) {
    const qsizetype n = shape.size() - 1;
    std::vector<double> way(n + 1);  // along the outline
    for (qsizetype i = 0; i < n; i++) way[i + 1] = way[i] + element::distance(shape[i], shape[i + 1]);
    const auto dot = [](QPointF a, QPointF b) { return a.x() * b.x() + a.y() * b.y(); };
    const auto cross = [](QPointF a, QPointF b) { return a.x() * b.y() - a.y() * b.x(); };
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

// The picture that the pixels are taken from, with a frame of one pixel around the conductor. It is at least as large as
// asked for; narrow strips and gaps make it larger.
class resistorPicture {
 public:
    resistorPicture(const pointArray& shape, int edge, double turn) {
        affine turned;
        turned.rotate(turn);
        const QRect box = mapped(shape, turned).dimension();
        const double width = double(rectangle::width(box)), height = double(rectangle::height(box));
        if (std::max(width, height) <= 0) return;
        const double asked = (edge - 2) / std::max(width, height), finest = narrowest(shape, 1 / asked);
        scale = std::isfinite(finest) ? scaleFor(shape, finest, width, height, asked) : asked;
        isTrue = !(finest * scale < 2);
        image = QImage(int(width * scale) + 4, int(height * scale) + 4, QImage::Format_ARGB32);
        image.fill(background);
        affine scaled;
        scaled.scale(scale, scale);
        scaled.rotate(turn);
        const QPoint lower = rectangle::lower(mapped(shape, scaled).dimension());
        view.translate(1 - lower.x(), 1 - lower.y());
        view.scale(scale, scale);
        view.rotate(turn);
        draw(shape, Qt::blue, true);
    }

    void draw(const pointArray& points, QColor colour, bool closed) {
        if (scale <= 0) return;
        QPainter painter(&image);
        painter.setPen(QPen(colour, 0));
        painter.setBrush(Qt::blue);
        const pointArray pixels = mapped(points, view);
        if (closed) return painter.drawPolygon(pixels, Qt::OddEvenFill);
        painter.drawPolyline(pixels);
        painter.drawPoint(pixels.first());  // all that there is of an edge shorter than a pixel
    }

    QImage image;
    double scale = 0;     // pixels per database unit; 0 for a shape without extent
    bool isTrue = false;  // false: strips or gaps are lost between the pixels

 private:
    // Four pixels for the narrowest place, and a whole number of them, as long as that takes some seconds at most.
    static double scaleFor(const pointArray& shape, double finest, double width, double height, double asked) {
        constexpr double mostPixels = 8e6, mostWork = 4e8, longestSide = 30000;
        const double area = shape.area(), strip = 2 * area / shape.length();
        const double possible =
            std::min({std::sqrt(mostPixels / (width * height + 1)), std::pow(mostWork / (area * strip * strip + 1), 0.25),
                      longestSide / std::max(width, height)});
        const double wanted = std::max(asked, std::min(possible, 4 / finest));
        return finest * wanted >= 1 ? std::ceil(finest * wanted - 0.01) / finest : wanted;
    }

    affine view;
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
    const auto drop = [&](int toX, int toY) {
        return grid.contains(toX, toY) ? grid.potential(x, y) - grid.potential(toX, toY) : 0;
    };
    return std::hypot(drop(x + 1, y), drop(x, y + 1));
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

// Of the conductor between the white and the black pixels, in squares.
double squares(resistorGrid& grid, const resistorPicture& picture) {
    if (!picture.isTrue) return std::numeric_limits<double>::quiet_NaN();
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

    const QPoint from = shape[port1], to = shape[port1 + 1];
    resistorPicture picture(shape, edge, -element::angle(from, to));
    if (picture.scale <= 0) return 0;
    picture.draw({from, to}, Qt::white, false);
    picture.draw({shape[port2], shape[port2 + 1]}, Qt::black, false);
    resistorGrid grid(picture.image);
    resistance = port1 == port2 ? std::numeric_limits<double>::infinity() : squares(grid, picture);
    image = fitted(fieldImage(grid, picture.image.size(), &eMin, &eMax), edge);
    eMin *= picture.scale;
    eMax *= picture.scale;
    if (setup::debug) std::printf("Resistance: %f *R[]\n", resistance);
    return resistance;
}

double fastResistance::calcResistance(pointArray shape, polygonList contacts1, polygonList contacts2) {
    resistance = 0;
    if (shape.size() < 3 || contacts1.isEmpty() || contacts2.isEmpty()) return 0;
    const int edge = 4 * details + 80;
    resistorPicture picture(shape, edge, 0);
    if (picture.scale <= 0) return 0;
    for (const pointArray& contact : contacts1) picture.draw(contact, Qt::white, true);
    for (const pointArray& contact : contacts2) picture.draw(contact, Qt::black, true);
    resistorGrid grid(picture.image);
    resistance = squares(grid, picture);

    // The potential as a whole number of 2^-24 V; the background's own number is left to it.
    QImage potentials = picture.image;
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
