/*
 * Locates an edge to a fraction of a pixel. find first looks for the nearest background pixel,
 * then walks towards it and interpolates where the level crosses the threshold. Running sums,
 * built once in the constructor, let the search pass over sides of its squares that hold no
 * background and close those that areas cover. The picture, areas and settings are held by
 * reference: they have to outlive the search and stay unchanged, or the sums no longer fit them.
 */
#include "background/edgeSearch.h"

// Each row and column has one entry more than it has pixels, and its first stays 0. Marks 0 1 1
// give 0 0 1 2, so the pixels 1 to 2 count 2 - 0 = 2.
edgeSearch::counts::counts(const pixelAreas& areas, const std::function<bool(int, int)>& isMarked)
    : width(areas.width), height(areas.height), rows(height * (width + 1)), columns(width * (height + 1)) {
    for (std::size_t y = 0; y < height; y++)
        for (std::size_t x = 0; x < width; x++) {
            const bool marked = isMarked(int(x), int(y));
            const std::size_t inRow = y * (width + 1) + x, inColumn = x * (height + 1) + y;
            rows[inRow + 1] = quint16(rows[inRow] + marked);
            columns[inColumn + 1] = quint16(columns[inColumn] + marked);
        }
}

// isBackground already runs while inBackground is built, so the three references must stay
// declared before the counts.
edgeSearch::edgeSearch(const QImage& picture, const pixelAreas& areas, const traceSettings& settings)
    : picture(picture),
      areas(areas),
      settings(settings),
      inAreas(areas, [&](int x, int y) { return areas.at(x, y) > 0; }),
      inBackground(areas, [this](int x, int y) { return isBackground(x, y); }) {}

// Reads the line as QRgb, so the picture needs 32 bits per pixel.
static QRgb pixelAt(const QImage& picture, int x, int y) {
    return reinterpret_cast<const QRgb*>(picture.constScanLine(y))[x];
}

bool edgeSearch::isBackground(int x, int y) const {
    return !areas.at(x, y) &&
           traceSettings::matches(pixelAt(picture, x, y), settings.backgroundColor, settings.backgroundColorRange);
}

int edgeSearch::brightness(int x, int y) const {
    const QRgb pixel = pixelAt(picture, x, y);
    return qRed(pixel) + qGreen(pixel) + qBlue(pixel);
}

// In growing squares around the pixel. A side that runs into an area ends there: what lies behind belongs to another
// edge.
std::optional<QPoint> edgeSearch::nearestBackground(QPoint p) const {
    constexpr int farthest = 500;
    enum { left, right, top, bottom };
    const int x = p.x(), y = p.y();
    bool open[] = {!areas.at(x - 1, y), !areas.at(x + 1, y), !areas.at(x, y - 1), !areas.at(x, y + 1)};
    std::optional<QPoint> best;
    double distance = farthest;
    for (int r = 1; r < farthest; r++) {
        const int side[] = {std::max(x - r, 0), std::min(x + r, areas.width - 1), std::max(y - r, 0),
                            std::min(y + r, areas.height - 1)};
        // A side beyond the picture closes for good; the clamped ends keep the other sides inside.
        open[left] &= x - r >= 0;
        open[right] &= x + r < areas.width;
        open[top] &= y - r >= 0;
        open[bottom] &= y + r < areas.height;
        for (int s : {left, right, top, bottom}) {
            if (!open[s]) continue;
            const bool column = s == left || s == right;
            const int first = column ? side[top] : side[left], last = column ? side[bottom] : side[right];
            const auto count = [&](const counts& c) {
                return column ? c.inColumn(side[s], first, last) : c.inRow(side[s], first, last);
            };
            for (int i = count(inBackground) ? first : last + 1; i <= last; i++) {
                const QPoint q = column ? QPoint(side[s], i) : QPoint(i, side[s]);
                const double way = std::hypot(q.x() - x, q.y() - y);
                if (way >= distance || !isBackground(q.x(), q.y())) continue;
                best = q;
                distance = way;
            }
            // Decided after the scan, so this square's background still counts. At r = 10 a side
            // closes with 13 or more pixels in areas.
            open[s] = count(inAreas) <= r + 2;
        }
        if (!open[left] && !open[right] && !open[top] && !open[bottom]) return std::nullopt;
        // The next square is at least r + 1 away. At r = 3 a pixel 3 across and 2 down (3.6) is
        // final; one at 3 and 3 (4.24) isn't, as 4 straight ahead would be nearer.
        if (distance <= r + 1) return best;
    }
    return std::nullopt;
}

static int sum(const QColor& c) { return c.red() + c.green() + c.blue(); }

// The brightness in percent of the way from the background's to the shape's, between two pixels of a row or a column.
double edgeSearch::level(QPointF position) const {
    const int x = int(position.x()), y = int(position.y());
    const double partX = position.x() - x, partY = position.y() - y;
    double value = brightness(x, y);
    // find goes in whole pixels along the longer axis, so one part at most is a real fraction;
    // below 0.001 it is taken for rounding.
    if (partX >= 0.001)
        value += partX * (brightness(x + 1, y) - value);
    else if (partY > 0)
        value += partY * (brightness(x, y + 1) - value);
    // With a background sum of 765 and a shape sum of 0, a value of 306 gives 60. find rules out
    // equal sums, which would divide by zero.
    return 100 * (value - sum(settings.backgroundColor)) / (sum(settings.shapeColor) - sum(settings.backgroundColor));
}

std::optional<QPointF> edgeSearch::find(QPoint p) const {
    const QPointF centre(p.x() + 0.5, p.y() + 0.5);
    // At the picture's border the edge is that border. This also keeps the neighbours that
    // nearestBackground looks at inside.
    if (p.x() < 1) return QPointF(0, centre.y());
    if (p.y() < 1) return QPointF(centre.x(), 0);
    if (p.x() + 1 >= areas.width) return QPointF(areas.width, centre.y());
    if (p.y() + 1 >= areas.height) return QPointF(centre.x(), areas.height);

    if (sum(settings.shapeColor) == sum(settings.backgroundColor)) return std::nullopt;
    const std::optional<QPoint> background = nearestBackground(p);
    if (!background) return std::nullopt;
    const QPoint way = *background - p;
    const int steps = std::max(std::abs(way.x()), std::abs(way.y()));
    const auto at = [&](double step) { return QPointF(way) * (step / steps); };
    const double threshold = settings.threshold;
    double before = level(p);
    for (int i = 1; i <= steps; i++) {
        const double now = level(QPointF(p) + at(i));
        const bool crosses =
            settings.risingThreshold ? before > threshold && threshold > now : before < threshold && threshold < now;
        // From 80 at step 2 to 30 at step 3, a threshold of 50 lies at 3 - 20 / 50 = 2.6. Levels
        // belong to pixel centres, so the way starts at the centre.
        if (crosses) return centre + at(i - (threshold - now) / (before - now));
        before = now;
    }
    return std::nullopt;
}
