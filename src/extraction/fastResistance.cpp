#include "extraction/fastResistance.h"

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

// The picture that the pixels are taken from, with a frame of one pixel around the conductor.
class resistorPicture {
 public:
    resistorPicture(const pointArray& shape, int edge, double turn) : image(edge, edge, QImage::Format_ARGB32) {
        image.fill(background);
        affine turned;
        turned.rotate(turn);
        const QRect box = mapped(shape, turned).dimension();
        const double longest = double(std::max(rectangle::width(box), rectangle::height(box)));
        if (longest <= 0) return;
        scale = (edge - 2) / longest;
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
    double scale = 0;  // pixels per database unit; 0 for a shape without extent

 private:
    affine view;
};

// The field at a pixel, in V per pixel.
double fieldAt(const resistorGrid& grid, int x, int y) {
    const auto drop = [&](int toX, int toY) {
        return grid.contains(toX, toY) ? grid.potential(x, y) - grid.potential(toX, toY) : 0;
    };
    return std::hypot(drop(x + 1, y), drop(x, y + 1));
}

QImage fieldImage(const resistorGrid& grid, int edge, double* weakest, double* strongest) {
    QImage image(edge, edge, QImage::Format_ARGB32);
    image.fill(background);
    std::vector<double> field(std::size_t(edge) * edge);
    *weakest = 1;
    *strongest = 0;
    for (int x = 0; x < edge; x++)
        for (int y = 0; y < edge; y++) {
            if (!grid.contains(x, y)) continue;
            const double e = field[std::size_t(x) * edge + y] = fieldAt(grid, x, y);
            if (e == 0) continue;
            *weakest = std::min(*weakest, e);
            *strongest = std::max(*strongest, e);
        }
    for (int x = 0; x < edge; x++)
        for (int y = 0; y < edge; y++) {
            const double e = field[std::size_t(x) * edge + y];
            if (e == 0) continue;
            const double range = *strongest - *weakest;
            const int red = range > 0 ? int((e - *weakest) * 255 / range) : 0;
            image.setPixel(x, y, qRgb(255, 255 - red, 255 - red));
        }
    return image;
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
    resistance = std::numeric_limits<double>::infinity();
    if (port1 != port2 && grid.solve()) {
        // A row of pixels stands for a strip between them: there is one pixel more than the port is long.
        const resistorGrid::outflow out = grid.flow();
        resistance = 1 / (out.current / out.pixels * element::distance(from, to) * picture.scale);
    }
    image = fieldImage(grid, edge, &eMin, &eMax);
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
    resistance = std::numeric_limits<double>::infinity();
    if (grid.solve()) {
        const resistorGrid::outflow out = grid.flow();
        const double between = out.links > 1 ? (out.links - 1.0) / out.links : 1;
        resistance = 1 / (out.current * between);
    }

    // The potential as a whole number of 2^-24 V; the background's own number is left to it.
    image = QImage(edge, edge, QImage::Format_ARGB32);
    image.fill(background);
    for (int x = 0; x < edge; x++)
        for (int y = 0; y < edge; y++) {
            if (!grid.contains(x, y)) continue;
            const auto code = QRgb(std::clamp(grid.potential(x, y), 0.0, 1.0) * 0x1000000);
            image.setPixel(x, y, code == background ? code - 1 : code);
        }
    if (setup::debug) std::printf("resistance %f\n", resistance);
    return resistance;
}
