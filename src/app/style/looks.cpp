/*
 * Turns a look number and a rectangle into paint. raziveStyle::rect first searches a table of
 * bevels; a match goes to draw(), which gets its points from shapeOf() and paints the filled
 * outline, then the light and the shaded edge. Other numbers go to a switch that paints gradients
 * through brushOf() and fill(), or, where a pill is too narrow, calls rect() again with another
 * number. Nothing here saves the painter, so a caller that needs its pen and brush afterwards
 * saves them itself. Many fills are translucent, so painting twice or in another order changes the
 * result.
 */
#include "app/style/raziveStyle.h"

#include <QGuiApplication>
#include <QPainter>

#include <algorithm>
#include <iterator>

// The painters of the style. Numbers of the looks, by what they are used for:
//    0  1  2  panel of a tool button: at rest, pressed, on
//   20 21 25  tool bar, menu bar, groove of a scroll bar
//   30 31     tool button under the mouse; frames of groups and spin boxes
//   40 - 43   button: at rest, with the keyboard, pressed, disabled
//   50 - 53   round marks: on, pressed, off, faint
//   55 56 66  pills: selected tab, title of a group, title of a dock
//   65        base under the title of a group

// --- Bevelled shapes ---

namespace {

struct shape {
    QPolygon outline, light, shade;  // light runs along the left and upper edge, shade along the right and lower one
};

enum class form { rounded, panel, inset, small };

// In a QRect, right() and bottom() are the last column and row inside it, so a one pixel pen stays
// within r. For 20 by 20 pixels at 0,0 the rounded outline runs along the top from (5, 0) to (14,
// 0) and cuts the corner by (17, 2) to (19, 5).
shape shapeOf(form f, const QRect& r) {
    const int x1 = r.left(), y1 = r.top(), x2 = r.right(), y2 = r.bottom();
    switch (f) {
        case form::rounded:
            return {{{x1 + 5, y1},
                     {x2 - 5, y1},
                     {x2 - 2, y1 + 2},
                     {x2, y1 + 5},
                     {x2, y2 - 5},
                     {x2 - 2, y2 - 2},
                     {x2 - 5, y2},
                     {x1 + 5, y2},
                     {x1 + 2, y2 - 2},
                     {x1, y2 - 5},
                     {x1, y1 + 5},
                     {x1 + 2, y1 + 2}},
                    {{x1 + 1, y2 - 5}, {x1 + 1, y1 + 5}, {x1 + 3, y1 + 3}, {x1 + 5, y1 + 1}, {x2 - 5, y1 + 1}},
                    {{x2 - 1, y1 + 5}, {x2 - 1, y2 - 5}, {x2 - 3, y2 - 2}, {x2 - 5, y2 - 1}, {x1 + 5, y2 - 1}}};
        case form::panel:
            return {{{x1 + 2, y1},
                     {x2 - 2, y1},
                     {x2, y1 + 2},
                     {x2, y2 - 3},
                     {x2 - 3, y2},
                     {x1 + 1, y2},
                     {x1, y2 - 1},
                     {x1, y1 + 3}},
                    {{x1 + 1, y2 - 1}, {x1 + 1, y1 + 3}, {x1 + 2, y1 + 1}, {x2 - 1, y1 + 1}},
                    {{x2 - 1, y1 + 1}, {x2 - 1, y2 - 3}, {x2 - 3, y2 - 1}, {x1 + 1, y2 - 1}}};
        case form::inset:
            // The left edge lies one column further in, at x1 + 1; the other three sides reach the
            // border of r.
            return {{{x1 + 3, y1},
                     {x2 - 2, y1},
                     {x2, y1 + 2},
                     {x2, y2 - 3},
                     {x2 - 3, y2},
                     {x1 + 2, y2},
                     {x1 + 1, y2 - 1},
                     {x1 + 1, y1 + 3}},
                    {{x1 + 2, y2 - 1}, {x1 + 2, y1 + 3}, {x1 + 3, y1 + 1}, {x2 - 1, y1 + 1}},
                    {{x2 - 1, y1 + 1}, {x2 - 1, y2 - 3}, {x2 - 3, y2 - 1}, {x1 + 2, y2 - 1}}};
        case form::small:
            return {{{x1 + 2, y1},
                     {x2 - 1, y1},
                     {x2, y1 + 1},
                     {x2, y2 - 2},
                     {x2 - 2, y2},
                     {x1 + 1, y2},
                     {x1, y2 - 1},
                     {x1, y1 + 2}},
                    {{x1 + 1, y2 - 1}, {x1 + 1, y1 + 2}, {x1 + 2, y1 + 1}, {x2 - 1, y1 + 1}},
                    {{x2 - 1, y1 + 1}, {x2 - 1, y2 - 2}, {x2 - 3, y2 - 1}, {x1 + 1, y2 - 1}}};
    }
    return {};
}

// Invalid colours draw no bevel.
struct bevel {
    int look;
    form outlineForm;
    QColor fill, frame, light, shade;
};

void draw(QPainter* painter, const QRect& r, const bevel& b) {
    const shape s = shapeOf(b.outlineForm, r);
    painter->setBrush(b.fill);
    painter->setPen(b.frame);
    painter->drawPolygon(s.outline);
    // Light goes first and shade second, so where both lines share a corner pixel the shade wins.
    // Swapping the two colours makes a bevel look pressed, as 42 does with those of 41.
    for (const auto& [colour, line] : {std::pair(b.light, s.light), std::pair(b.shade, s.shade)}) {
        if (!colour.isValid()) continue;
        painter->setPen(colour);
        painter->drawPolyline(line);
    }
}

QColor faded(QColor colour, int alpha) {
    colour.setAlpha(alpha);
    return colour;
}

// Valid but fully transparent, unlike a default QColor, which is invalid: as a pen it leaves no
// trace, yet draw() does not skip it.
const QColor nothing(0, 0, 0, 0);
QColor white(int alpha) { return QColor(255, 255, 255, alpha); }
QColor black(int alpha) { return QColor(0, 0, 0, alpha); }
QColor orange(int alpha) { return QColor(255, 200, 0, alpha); }

// White gradients are strong on dark desktops, and orange that fades out leaves no ground for a text.
bool onDark() { return QGuiApplication::palette().window().color().lightness() < 128; }
// In whole numbers: gleam(120) has alpha 24 on a dark desktop and 120 elsewhere. The application's
// palette is asked because rect() gets no style option.
QColor gleam(int alpha) { return white(onDark() ? alpha / 5 : alpha); }
QColor orangeEdge() { return orange(onDark() ? 110 : 0); }

// --- Gradients ---

template <typename gradient>
QBrush brushOf(gradient g, const QColor& from, const QColor& to, QGradient::Spread spread = QGradient::PadSpread) {
    // g is the caller's gradient by value, so spread and stops end up in the brush alone.
    g.setSpread(spread);
    g.setColorAt(0, from);
    g.setColorAt(1, to);
    return QBrush(g);
}

// drawRect strokes the outline too, and without the transparent pen it would use the one left by
// the step before.
void fill(QPainter* painter, const QRect& r, const QBrush& brush) {
    painter->setPen(nothing);
    painter->setBrush(brush);
    painter->drawRect(r);
}

struct glow {
    QColor near, nearEdge, far, farEdge;  // from the upper left and the lower right corner
    int further;
};

// Two radial gradients share centre and radius and differ in the focus, where the strong colour
// sits. For 24 by 24 pixels at 0,0 the centre is (11, 11), the radius 11, and the focal points are
// (5.75, 5.75) and (17.25, 17.25). Beyond the circle the edge colour goes on, so with alpha 0 the
// ground shows there.
void drawGlow(QPainter* painter, const QRect& r, const glow& g) {
    const QPointF centre((r.left() + r.right()) / 2, (r.top() + r.bottom()) / 2);
    const double radius = (r.bottom() - r.top()) / 2 + g.further;
    const auto pass = [&](double at, const QColor& from, const QColor& to) {
        const QPointF focus(at * r.right(), at * r.bottom());
        fill(painter, r, brushOf(QRadialGradient(centre, radius, focus), from, to));
    };
    pass(0.25, g.near, g.nearEdge);
    pass(0.75, g.far, g.farEdge);
}

// Two caps with a band between them. For 100 by 21 pixels at 0,0 the radius is 10, and the pieces
// cover columns 0 to 9, 10 to 88 and 89 to 98. They must not overlap, or the translucent colours
// would add up to a seam; hence r must be at least as wide as it is high.
void drawPill(QPainter* painter, const QRect& r, const QColor& strong, const QColor& edge) {
    const int x1 = r.left(), y1 = r.top(), x2 = r.right(), y2 = r.bottom(), radius = (y2 - y1) / 2;
    const auto cap = [&](int x) { return brushOf(QRadialGradient(QPointF(x, y1 + radius), radius), strong, edge); };
    const auto upTo = [](int left, int top, int right, int bottom) {
        return QRect(QPoint(left, top), QPoint(right, bottom));
    };
    fill(painter, upTo(x1, y1, x1 + radius - 1, y2 - 1), cap(x1 + radius));
    fill(painter, upTo(x2 - radius, y1, x2 - 1, y2 - 1), cap(x2 - radius));
    // Only the upper half is described; the reflection brings the edge colour back at the bottom,
    // so the band matches the caps.
    const QLinearGradient band(x1, y1, x1, y1 + radius);
    fill(painter, upTo(x1 + radius, y1, x2 - radius - 1, y2 - 1),
         brushOf(band, edge, strong, QGradient::ReflectSpread));
}

void drawToolBar(QPainter* painter, const QRect& r) {
    const int x = r.left(), y1 = r.top(), y2 = r.bottom();
    fill(painter, r, brushOf(QLinearGradient(x, y1, x, 0.7 * y2), gleam(120), black(15), QGradient::ReflectSpread));
    painter->setPen(white(50));
    painter->drawLine(x, y1, x, y2);
    painter->drawLine(x + 2, y1, x + 2, y2);
    painter->setPen(black(50));
    painter->drawLine(x + 1, y1, x + 1, y2);
}

// The gradient runs across the short side: for 200 by 14 pixels at 0,0 it is transparent at y = 0,
// brightest at 6.5 and transparent again at 13.
void drawGroove(QPainter* painter, const QRect& r) {
    const bool wide = r.right() - r.left() > r.bottom() - r.top();
    const QPointF end = wide ? QPointF(r.left(), 0.5 * r.bottom()) : QPointF(0.5 * r.right(), r.top());
    fill(painter, r, brushOf(QLinearGradient(r.topLeft(), end), white(0), gleam(70), QGradient::ReflectSpread));
}

}  // namespace

// --- The looks ---

void raziveStyle::rect(QRect r, QPainter* painter, int look) const {
    // Built once, at the first call, from the colours of the object called then. That suffices
    // because they are constants with the same values in each raziveStyle. Edges given as none are
    // skipped.
    static const QColor none, base(195, 200, 210);
    static const bevel bevels[] = {
        {30, form::inset, faded(blueFill, 70), blueFrame, blueLight, blueShade},
        {31, form::inset, faded(blueFill, 70), nothing, none, none},
        {40, form::panel, faded(blueFill, 60), black(30), white(50), black(50)},
        {41, form::panel, faded(blueFill, 185), black(30), white(50), black(50)},
        {42, form::panel, faded(blueFill, 185), black(30), black(50), white(50)},
        {43, form::panel, faded(blueFill, 0), black(30), none, none},
        {50, form::rounded, orangeFill, orangeFrame, orangeLight, orangeShade},
        {51, form::rounded, orangeFill, orangeFrame, orangeShade, orangeLight},
        {52, form::rounded, blueFill, blueFrame, none, none},
        {53, form::rounded, faded(blueFill, 60), black(30), white(50), black(50)},
        {65, form::rounded, base, base, none, none},
    };
    const auto bevelled = std::find_if(std::begin(bevels), std::end(bevels), [&](auto& b) { return b.look == look; });
    if (bevelled != std::end(bevels)) return draw(painter, r, *bevelled);

    // A square still gets its pill: 20 by 20 pixels leave a band one column wide.
    const bool tall = r.right() - r.left() < r.bottom() - r.top();  // no pill fits in
    switch (look) {
        case 0:
            return drawGlow(painter, r, {gleam(120), white(0), black(30), white(0), 0});
        case 1:
            return drawGlow(painter, r, {black(30), white(0), gleam(100), white(0), 0});
        case 2:
            return drawGlow(painter, r, {orange(200), orange(0), black(50), white(0), 5});
        case 20:
            return drawToolBar(painter, r);
        case 21:
            return fill(painter, r,
                        brushOf(QLinearGradient(r.left(), r.bottom(), r.left(), r.top()), gleam(130), white(0)));
        case 25:
            return drawGroove(painter, r);
        case 55:
            return tall ? rect(r, painter, 50) : drawPill(painter, r, orange(200), orangeEdge());
        case 56:
            return tall ? rect(r, painter, 50) : drawPill(painter, r, orange(150), orangeEdge());
        case 66:
            // The same rectangle is tall for 55 too, which passes it on to 50; that one is in the
            // table and ends the chain.
            return tall ? rect(r, painter, 55)
                        : drawPill(painter, r, faded(blueFill, onDark() ? 90 : 220),
                                   faded(blueFill, onDark() ? 20 : 40));
    }
}

void raziveStyle::orangeRect(QRect r, QPainter* painter) const { rect(r, painter, 50); }

void raziveStyle::blueRect(QRect r, QPainter* painter) const {
    // This bevel has no number, so it goes straight to draw(), which does not read the 0; look 0
    // is something else.
    draw(painter, r, {0, form::small, blueFill, blueFrame, blueLight, blueShade});
}
