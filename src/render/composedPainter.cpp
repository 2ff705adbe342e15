/*
 * Puts shapes, letters and small pictures into the 32-bit pixels of an image, joining each new
 * colour with the one below in one of four ways. The way is a template parameter of
 * composedPainter, and raziveImagePainter::make() picks the instance. Polygons are clipped into
 * points first; then line() draws a mere outline, while for a filled one edge() also counts where
 * it crosses each row, and scan() fills between the crossings and clears the counts. Each pixel is
 * written through put(), which leaves bounds to its callers. Small boxes may wait in a ring until
 * later ones push them out or drawWaiting() is called.
 */
#include "render/dots.h"
#include "render/fillPattern.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"

#include <array>
#include <cmath>
#include <cstdlib>
#include <cstring>
#include <utility>

// The painters' hot paths. Each way to join a pixel with the one below has its own copy of them, so nothing is tested
// per pixel. Several threads paint at once: where pixels mix, no update may get lost, or pictures would differ from one
// paint to the next. A pixel that stays as it is isn't written at all.
namespace {

using pixelRef = std::atomic_ref<std::uint32_t>;

// The highest byte tells which part of the picture a pixel comes from: later ones cover it, others don't.
struct covering {
    static constexpr composition kind = composition::cover;
    static constexpr std::uint32_t next = 1 << 24;
    // A pixel gives way to its own part and to later ones. With part 0x02000000 the limit is
    // 0x03000000: 0x02FF0000 is replaced, 0x03000001 stays. When another thread changes the pixel
    // in between, the failed exchange loads its new value into old and the loop tests again, so a
    // later part that has just arrived isn't overwritten. For onlyPart no rank is compared and the
    // pixel is simply stored.
    static void put(std::uint32_t& pixel, std::uint32_t c, std::uint32_t part) {
        const std::uint32_t mine = part | (c & 0xFFFFFF);
        if (part == raziveImagePainter::onlyPart) return pixelRef(pixel).store(mine, std::memory_order_relaxed);
        std::uint32_t old = pixelRef(pixel).load(std::memory_order_relaxed);
        while (old < part + next && old != mine &&
               !pixelRef(pixel).compare_exchange_weak(old, mine, std::memory_order_relaxed)) {
        }
    }
    // True only below a later part. A pixel of the same part doesn't count, even in the same
    // colour, as the next shape of that part may still replace it.
    static bool has(std::uint32_t pixel, std::uint32_t, std::uint32_t part) { return pixel >= part + next; }
};

// Bits are only ever set: 0xFF0000 and 0x00FF00 give 0xFFFF00. The result depends neither on the
// order of shapes nor on how often one is drawn, which is what lets boxes wait.
struct lightening {
    static constexpr composition kind = composition::lighten;
    static bool has(std::uint32_t pixel, std::uint32_t c, std::uint32_t) { return (pixel | c) == pixel; }
    static void put(std::uint32_t& pixel, std::uint32_t c, std::uint32_t) {
        const std::uint32_t old = pixelRef(pixel).load(std::memory_order_relaxed);
        if ((old | c) != old) pixelRef(pixel).fetch_or(c, std::memory_order_relaxed);
    }
};

// The counterpart of lightening: bits are only cleared, so 0xFFFF00 and 0x00FFFF give 0x00FF00,
// again in whatever order they come.
struct darkening {
    static constexpr composition kind = composition::darken;
    static bool has(std::uint32_t pixel, std::uint32_t c, std::uint32_t) { return (pixel & c) == pixel; }
    static void put(std::uint32_t& pixel, std::uint32_t c, std::uint32_t) {
        const std::uint32_t old = pixelRef(pixel).load(std::memory_order_relaxed);
        if ((old & c) != old) pixelRef(pixel).fetch_and(c, std::memory_order_relaxed);
    }
};

// Keeps the greater of two pixels, compared as whole numbers, so the highest byte weighs most. The
// loop ends as soon as another thread has stored something at least as great.
struct highest {
    static constexpr composition kind = composition::highest;
    static bool has(std::uint32_t pixel, std::uint32_t c, std::uint32_t) { return pixel >= c; }
    static void put(std::uint32_t& pixel, std::uint32_t c, std::uint32_t) {
        std::uint32_t old = pixelRef(pixel).load(std::memory_order_relaxed);
        while (old < c && !pixelRef(pixel).compare_exchange_weak(old, c, std::memory_order_relaxed)) {
        }
    }
};

// The counters come from calloc(), so they have to go back through free() and not through delete.
struct release {
    void operator()(std::uint8_t* p) const { std::free(p); }
};

template <class join>
class composedPainter final : public raziveImagePainter {
 public:
    explicit composedPainter(raziveImage* image) : raziveImagePainter(image, join::kind) {}

    void drawPolygon(const pointArray* polygon, unsigned int color, unsigned int fill) override {
        if (fill == 0) return drawPolygon(polygon, color);
        if (aborted()) return;
        if (clip(*polygon, true)) fillOutline(color, fill);
        drawn();
    }

    void drawPolygon(const pointArray* polygon, unsigned int color) override {
        if (aborted()) return;
        if (clip(*polygon, false))
            for (std::size_t i = 1; i < points.size(); i++) line(points[i - 1], points[i], color);
        drawn();
    }

    void drawBox(QPoint corner, QPoint opposite, unsigned int color, unsigned int fill) override;

    bool drawWhole(const dot& look) override;
    bool drawLast(const extent& place, std::span<const dot> shapes, bool areAll) override;
    bool isCovered(const extent& place, int around) override;

    void drawPixel(QPoint p, unsigned int color) override {
        const QPoint at = pixel(p);
        if (!window.contains(at)) return;
        drawSmall(at.x(), at.y(), at.x(), at.y(), color);
        drawn();
    }

    void drawPoint(QPoint p, unsigned int color) override {
        const QPoint at = pixel(p);
        // Both strokes of the cross reach three pixels from its centre and are put without further
        // tests. Closer to the border the whole cross is left out, not just the part outside.
        if (!window.contains(at, 3)) return;
        for (int i = -3; i <= 3; i++) {
            put(at.x() + i, at.y() + i, color);
            put(at.x() + i, at.y() - i, color);
        }
        drawn();
    }

    void drawImage(const QImage& picture, int x, int y) override;
    void drawTurned(const QImage& stamp, const affine& stampView) override;

 protected:
    // Emptied slots have a null upper, which drawNow() passes over. So no box is drawn again later
    // through a pointer from before this call.
    void drawWaiting() override {
        for (std::size_t i = 0; i < small.size(); i++) drawNow(small[i]);
        small.fill({});
    }
    void putPixel(QPoint p, unsigned int color) override { put(p.x(), p.y(), color); }
    void drawPixelLine(QPoint a, QPoint b, unsigned int color) override { line(a, b, color); }
    void drawBitmap(const textRender::bitmap& letter, QPoint corner, unsigned int color) override;

 private:
    // Up to two pixels on each side, all of one colour. They may wait where the order of shapes doesn't matter.
    struct smallBox {
        std::uint32_t* upper = nullptr;
        std::uint32_t color;
        bool wide, high;
    };
    void drawNow(const smallBox& b) {
        if (!b.upper) return;
        put(b.upper[0], b.color);
        if (b.wide) put(b.upper[1], b.color);
        if (!b.high) return;
        put(b.upper[width], b.color);
        if (b.wide) put(b.upper[width + 1], b.color);
    }
    // Expects at most two pixels in each direction, all inside the picture. A waiting box takes
    // the place of the one that came 16 boxes earlier, which is drawn now; meanwhile its pixels
    // can arrive in the processor's cache. Covering shapes can't wait, since the last one has to
    // win. A box doesn't remember its part either, which is harmless because the other ways to
    // join ignore it.
    void drawSmall(int left, int top, int right, int bottom, std::uint32_t color) {
        const smallBox b{pixels + at(left, top), color, right > left, bottom > top};
        if (join::kind == composition::cover || !waits) return drawNow(b);
        __builtin_prefetch(b.upper);
        if (b.high) __builtin_prefetch(b.upper + width);
        drawNow(std::exchange(small[next], b));
        next = (next + 1) % small.size();
    }
    std::array<smallBox, 16> small;
    std::size_t next = 0;

    qsizetype at(int x, int y) const { return y * qsizetype(width) + x; }
    void put(std::uint32_t& pixel, std::uint32_t color) { join::put(pixel, color, part); }
    void put(int x, int y, std::uint32_t color) { put(pixels[at(x, y)], color); }
    // Whether a colour would change nothing there.
    bool has(int left, int top, int right, int bottom, std::uint32_t color) const {
        for (int y = top; y <= bottom; y++)
            for (int x = left; x <= right; x++)
                if (!join::has(pixelRef(pixels[at(x, y)]).load(std::memory_order_relaxed), color, part)) return false;
        return true;
    }
    bool onBorderRow(int y) const { return y == window.top || y == window.bottom; }
    bool onBorderColumn(int x) const { return x == window.left || x == window.right; }

    void run(int y, int from, int to, std::uint32_t color) {
        std::uint32_t* row = pixels + at(0, y);
        for (int x = from; x <= to; x++) put(row[x], color);
    }
    void column(int x, int from, int to, std::uint32_t color) {
        for (int y = from; y <= to; y++) put(x, y, color);
    }
    void pattern(const fillPattern& tile, int y, int from, int to, std::uint32_t color);

    template <class visitor>
    void walk(QPoint a, QPoint b, visitor visit);
    void line(QPoint a, QPoint b, std::uint32_t color);
    void edge(QPoint a, QPoint b, std::uint32_t color, bool* upward);
    void fillOutline(std::uint32_t color, unsigned int fill);
    void scan(int y, int left, int right, const fillPattern* tile, std::uint32_t color);

    // How often the outline that is being filled crosses a row, counted at the pixel where it does. All zero between
    // fills; only the parity matters.
    std::unique_ptr<std::uint8_t, release> counters;
    qsizetype counted = 0;
};

// Visits the pixels of a slanted line, and tells whether one begins a new row.
template <class join>
template <class visitor>
void composedPainter<join>::walk(QPoint a, QPoint b, visitor visit) {
    const int dx = b.x() - a.x(), dy = b.y() - a.y();
    const bool flat = std::abs(dx) >= std::abs(dy);
    // The walk goes right or down along its longer direction, so a line gives the same pixels
    // whichever end comes first. The slope may use the old dx and dy: swapping the ends would turn
    // both signs and leave the quotient alone.
    if (flat ? dx < 0 : dy < 0) std::swap(a, b);
    const int steps = flat ? std::abs(dx) : std::abs(dy);
    const float slope = flat ? float(dy) / float(dx) : float(dx) / float(dy);
    const qsizetype along = flat ? 1 : width, aside = slope < 0 ? -(flat ? width : 1) : (flat ? width : 1);
    const float shift = std::abs(slope);
    float error = 0;
    qsizetype index = at(a.x(), a.y());
    bool newRow = true;
    for (int i = 0; i < steps; i++) {
        visit(index, newRow);
        // A steep line enters a new row with each step, a flat one only when it moves aside. From
        // (0, 0) to (4, 2) the pixels are (0, 0), (1, 1), (2, 1), (3, 2) and (4, 2), and newRow is
        // true for the first, second and fourth: once for each of the three rows.
        newRow = !flat;
        error += shift;
        if (error >= 0.5f) {
            error -= 1;
            index += aside;
            newRow = true;
        }
        index += along;
    }
    // The end is taken from b and not from index, so that rounding in error can't keep the line
    // from meeting the next one.
    visit(at(b.x(), b.y()), newRow);
}

// Lines along the border stand for what lies outside.
template <class join>
void composedPainter<join>::line(QPoint a, QPoint b, std::uint32_t color) {
    if (a == b)
        put(a.x(), a.y(), color);
    else if (a.x() == b.x()) {
        if (!onBorderColumn(a.x())) column(a.x(), std::min(a.y(), b.y()), std::max(a.y(), b.y()), color);
    } else if (a.y() == b.y()) {
        if (!onBorderRow(a.y())) run(a.y(), std::min(a.x(), b.x()), std::max(a.x(), b.x()), color);
    } else
        walk(a, b, [&](qsizetype i, bool) { put(pixels[i], color); });
}

// Draws an edge of a filled outline and counts one crossing in each of its rows. Where two edges meet, both count; a
// third count makes the row odd again when they run the same way.
template <class join>
void composedPainter<join>::edge(QPoint a, QPoint b, std::uint32_t color, bool* upward) {
    // A level edge crosses no row. It leaves upward alone too, so the edges before and after it
    // are compared as if they met.
    if (a.y() == b.y()) return line(a, b, color);
    std::uint8_t* count = counters.get();
    const bool up = b.y() < a.y();
    // At a peak or a valley the two counts of the shared corner cancel out, as they should: the
    // outline only touches that row. Where it goes on in the same direction it really crosses the
    // row, hence the third count.
    if (up == *upward)
        count[at(a.x(), a.y())]++;
    else
        *upward = up;
    // An upright edge in the last column is neither drawn nor counted: scan() fills a row that is
    // still open up to its right end anyway.
    if (a.x() != b.x())
        walk(a, b, [&](qsizetype i, bool newRow) {
            put(pixels[i], color);
            count[i] += newRow;
        });
    else if (a.x() != window.right)
        for (int y = std::min(a.y(), b.y()); y <= std::max(a.y(), b.y()); y++) {
            put(a.x(), y, color);
            count[at(a.x(), y)]++;
        }
}

template <class join>
void composedPainter<join>::pattern(const fillPattern& tile, int y, int from, int to, std::uint32_t color) {
    if (tile.period == 1) {
        if (!tile.marks(y).empty()) run(y, from, to, color);
        return;
    }
    std::uint32_t* row = pixels + at(0, y);
    // Marks are tied to the columns of the picture, not to the start of the run, so patterns of
    // adjoining shapes fit together. With period 8 and from 10 the phase is 2: mark 5 starts at
    // 13, while mark 1 lies before the phase and starts at 17. This needs a from that isn't
    // negative.
    const int phase = from % tile.period;
    for (int mark : tile.marks(y))
        for (int x = from + mark - phase + (mark < phase ? tile.period : 0); x <= to; x += tile.period)
            put(row[x], color);
}

// Fills one row between its crossings, and clears them.
template <class join>
void composedPainter<join>::scan(int y, int left, int right, const fillPattern* tile, std::uint32_t color) {
    std::uint8_t* count = counters.get() + at(0, y);
    int inside = -1;  // where the part under way began
    for (int x = left; x <= right; x++) {
        std::uint64_t eight;
        // Most of a wide row has no crossings, so eight counters are skipped at once while they
        // are all zero. The bound keeps the read within the row's range, and x can't pass right
        // here.
        for (; x + 8 <= right; x += 8) {
            std::memcpy(&eight, count + x, 8);
            if (eight) break;
        }
        if (!count[x]) continue;
        // Only odd counts open or close a part. With odd counts at 3 and 9, pixels 3 to 8 are
        // filled at 9, whose own pixel edge() has already drawn. Even counts change nothing but
        // have to be cleared like the others, or they would spoil the next fill.
        if (count[x] % 2 != 0) {
            if (inside >= 0 && tile) pattern(*tile, y, inside, x - 1, color);
            inside = inside < 0 ? x : -1;
        }
        count[x] = 0;
    }
    if (inside >= 0 && tile) pattern(*tile, y, inside, right, color);
}

template <class join>
void composedPainter<join>::fillOutline(std::uint32_t color, unsigned int fill) {
    const qsizetype size = at(0, window.bottom + 1);
    // The counters are made at the first fill and again when their size changes. Nothing has to be
    // carried over, because they are all zero between fills.
    if (counted != size) {
        counters.reset(static_cast<std::uint8_t*>(std::calloc(size, 1)));
        counted = size;
    }
    QPoint lower = points[0], upper = points[0];
    bool upward = true;
    for (std::size_t i = 1; i < points.size(); i++) {
        const QPoint p = points[i];
        lower = QPoint(std::min(lower.x(), p.x()), std::min(lower.y(), p.y()));
        upper = QPoint(std::max(upper.x(), p.x()), std::max(upper.y(), p.y()));
        edge(points[i - 1], p, color, &upward);
    }
    // The first edge was compared with an assumed upward one. If the last edge runs down, this
    // count makes up for it: when the first runs down too, it is the missing third count; when the
    // first runs up, it cancels the one that was too many. The outline has to end where it begins.
    if (!upward) counters.get()[at(points.back().x(), points.back().y())]++;
    // A style without a pattern gives null. The rows are scanned even then, because that is what
    // clears the counters.
    const fillPattern* tile = fill < fillPattern::styles ? &fillPattern::of(fill) : nullptr;
    for (int y = lower.y(); y <= upper.y(); y++) scan(y, lower.x(), upper.x(), tile, color);
}

// The same pixels as for the polygon, without its detours.
template <class join>
void composedPainter<join>::drawBox(QPoint corner, QPoint opposite, unsigned int color, unsigned int fill) {
    if (!upright()) {
        extent place{corner, corner};
        place.add(opposite);
        // When drawWhole() declines, the box goes on as a polygon. Its first point is repeated as
        // the fifth, since the outline has to be closed.
        if (place.longerSide() < pixelSize && drawWhole({place, color, true})) return;
        QPoint* p = boxPoints.data();
        p[0] = p[4] = corner;
        p[1] = QPoint(corner.x(), opposite.y());
        p[2] = opposite;
        p[3] = QPoint(opposite.x(), corner.y());
        return drawPolygon(&boxPoints, color, fill);
    }
    const QPoint a = pixel(corner), b = pixel(opposite);
    // Sides beyond the window are moved onto its border, where they are recognised and not drawn.
    const int left = std::max(std::min(a.x(), b.x()), window.left),
              right = std::min(std::max(a.x(), b.x()), window.right);
    const int top = std::max(std::min(a.y(), b.y()), window.top),
              bottom = std::min(std::max(a.y(), b.y()), window.bottom);
    if (aborted()) return;
    // A box of at most two pixels each way has no inside, so its fill doesn't matter.
    if (right - left < 2 && bottom - top < 2 && left > window.left && right < window.right && top > window.top &&
        bottom < window.bottom && left <= right && top <= bottom)
        drawSmall(left, top, right, bottom, color);
    else if (right > window.left && left < window.right && bottom > window.top && top < window.bottom) {
        if (!onBorderRow(top)) run(top, left, right, color);
        if (bottom != top && !onBorderRow(bottom)) run(bottom, left, right, color);
        // The corners belong to the rows just drawn, so a box with rows 20 to 23 gets its sides in
        // 21 and 22. A row on the border wasn't drawn, so the sides and the filling include it.
        const int first = top + !onBorderRow(top), last = bottom - !onBorderRow(bottom);
        if (first <= last) {
            if (!onBorderColumn(left)) column(left, first, last, color);
            if (right != left && !onBorderColumn(right)) column(right, first, last, color);
            if (fill > 0 && fill < fillPattern::styles && right > left) {
                const fillPattern& tile = fillPattern::of(fill);
                for (int y = first; y <= last; y++) pattern(tile, y, left, right, color);
            }
        }
    }
    drawn();
}

// True means that nothing is left to draw: the place is outside, it was a single pixel, or its
// pixels hold the colour already. Near the border, and for larger places that would change, the
// caller has to draw.
template <class join>
bool composedPainter<join>::drawWhole(const dot& look) {
    const auto [lower, upper] = pixelsOf(look.place);
    const int left = std::max(lower.x(), window.left + 1), right = std::min(upper.x(), window.right - 1);
    const int top = std::max(lower.y(), window.top + 1), bottom = std::min(upper.y(), window.bottom - 1);
    if (left > right || top > bottom) return true;
    if (!window.contains(QPoint(left, top), 3) || !window.contains(QPoint(right, bottom), 3)) return false;
    if (lower == upper) {
        put(left, top, look.color);
        drawn();
        return true;
    }
    return join::kind != composition::cover && has(left, top, right, bottom, look.color);
}

// Goes through the shapes from the last one back, and each pixel takes the colour of the first
// that reaches it. Nothing is put before all of that is settled, so after false the picture is
// untouched and the cell can be painted as usual.
template <class join>
bool composedPainter<join>::drawLast(const extent& place, std::span<const dot> shapes, bool areAll) {
    constexpr int side = 5;
    const auto [first, last] = pixelsOf(place);
    const int columns = last.x() - first.x() + 1, rows = last.y() - first.y() + 1;
    if (columns > side || rows > side || !window.contains(first, 3) || !window.contains(last, 3)) return false;
    std::array<std::uint32_t, side * side> colors;
    // One bit for each undecided pixel, at most 25 of them. With three columns and two rows it
    // starts as 63, and the middle pixel of the second row is number 4.
    std::uint32_t left = (1u << (columns * rows)) - 1;  // pixels, by bits
    for (std::size_t i = 0; left && i < shapes.size(); i++) {
        const auto [from, to] = pixelsOf(shapes[i].place);
        if (to.x() - from.x() > 1 || to.y() - from.y() > 1) return false;  // it may be hollow
        for (int y = std::max(from.y(), first.y()); y <= std::min(to.y(), last.y()); y++)
            for (int x = std::max(from.x(), first.x()); x <= std::min(to.x(), last.x()); x++) {
                const int number = (y - first.y()) * columns + x - first.x();
                if (left >> number & 1) colors[std::size_t(number)] = shapes[i].color;
                left &= ~(1u << number);
            }
    }
    // Pixels that no shape reached stay free, but only if the list is complete; otherwise an
    // earlier shape might belong there.
    if (left && !areAll) return false;
    for (int i = 0; i < columns * rows; i++)
        if (!(left >> i & 1)) put(first.x() + i % columns, first.y() + i / columns, colors[std::size_t(i)]);
    drawn();
    return true;
}

template <class join>
bool composedPainter<join>::isCovered(const extent& place, int around) {
    // Only covering by parts can hide something for good: put() doesn't lower the rank of a pixel
    // while parts are compared, so the answer still holds while other threads paint on.
    if (join::kind != composition::cover || part == onlyPart) return false;
    constexpr int many = 4096;  // pixels: others would take as long as what they hide
    const auto [lower, upper] = pixelsOf(place);
    const int left = std::max(lower.x() - around, window.left), right = std::min(upper.x() + around, window.right);
    const int top = std::max(lower.y() - around, window.top), bottom = std::min(upper.y() + around, window.bottom);
    if (left > right || top > bottom) return true;
    return double(right - left + 1) * (bottom - top + 1) <= many && has(left, top, right, bottom, 0);
}

// The first row and column stay free.
template <class join>
void composedPainter<join>::drawImage(const QImage& picture, int x, int y) {
    // Empty pixels of the picture are skipped so that what lies below stays visible. They are
    // recognised by the background colour, with or without its highest byte.
    const std::uint32_t paper = image->background, rankless = paper & 0xFFFFFF;
    const int left = std::max(x, 1), right = std::min(x + picture.width(), width);
    for (int row = std::max(y, 1); row < std::min(y + picture.height(), window.bottom + 1); row++) {
        // Moved back by x, so that one index serves source and target.
        const auto* source = reinterpret_cast<const std::uint32_t*>(picture.constScanLine(row - y)) - x;
        std::uint32_t* target = pixels + at(0, row);
        for (int i = left; i < right; i++)
            if (source[i] != paper && source[i] != rankless) put(target[i], source[i]);
    }
    image->markChanged();
}

// Where two pixels are equally near, the last digits would decide, which differ from one paint to the next.
static double steady(double position) { return (std::floor(position * 1024 + 0.5) + 0.5) / 1024; }

// Nothing is drawn in the border of a stamp.
template <class join>
void composedPainter<join>::drawTurned(const QImage& stamp, const affine& stampView) {
    const auto* const from = reinterpret_cast<const std::uint32_t*>(stamp.constBits());
    const std::uint32_t paper = from[0];
    // Without the border, which also supplies the paper colour through its first pixel.
    const unsigned columns = unsigned(stamp.width()) - 2, rows = unsigned(stamp.height()) - 2;
    // Leads from the stamp through the layout to this picture. The loops use the way back: each
    // pixel here looks up one pixel of the stamp, so turning leaves no holes.
    const affine there = stampView.inverted() * trans.matrix, back = there.inverted();
    const QRectF inner = QRectF(stamp.rect()).adjusted(1, 1, -1, -1);
    const QRect part = there.toTransform().mapRect(inner).toAlignedRect() & QRect(1, 1, width - 1, window.bottom);
    const auto fixed = [](double v) { return std::int64_t(v * 4294967296.0); };  // with 32 binary places
    const std::int64_t dx = fixed(back.m11), dy = fixed(back.m12);
    for (int y = part.top(); y <= part.bottom(); y++) {
        const QPointF first = back.map(QPointF(part.left() + 0.5, y + 0.5));
        std::int64_t px = fixed(steady(first.x())), py = fixed(steady(first.y()));
        std::uint32_t* const target = pixels + at(0, y);
        for (int x = part.left(); x <= part.right(); x++, px += dx, py += dy) {
            // The shift rounds down, also below zero. A position of 2.75 gives column 1 inside the
            // border, while 0.75 gives -1, which as an unsigned number is huge, so one comparison
            // rejects both sides.
            const auto column = unsigned(px >> 32) - 1, row = unsigned(py >> 32) - 1;
            if (column >= columns || row >= rows) continue;
            const std::uint32_t c = from[qsizetype(row + 1) * stamp.width() + column + 1];
            if (c != paper) put(target[x], c);
        }
    }
    image->markChanged();
}

template <class join>
void composedPainter<join>::drawBitmap(const textRender::bitmap& letter, QPoint corner, unsigned int color) {
    // As for pictures, the first row and column stay free.
    const QRect inner(QPoint(1, 1), QPoint(width - 1, window.bottom));
    letter.eachPixel(corner, inner, [&](int x, int y) { put(x, y, color); });
}

}  // namespace

std::unique_ptr<raziveImagePainter> raziveImagePainter::make(raziveImage* image) {
    switch (wanted()) {
        case composition::lighten:
            return std::make_unique<composedPainter<lightening>>(image);
        case composition::darken:
            return std::make_unique<composedPainter<darkening>>(image);
        case composition::highest:
            return std::make_unique<composedPainter<highest>>(image);
        // Covering is made after the switch, so the function returns a painter whatever wanted()
        // gives.
        case composition::cover:
            break;
    }
    return std::make_unique<composedPainter<covering>>(image);
}
