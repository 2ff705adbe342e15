/*
 * Paints the basic elements that Qt asks for one at a time. drawPrimitive is the entrance: by the
 * element and the state flags in the option it chooses between a numbered look of rect(), one of
 * the helpers above it and QCommonStyle. Arrows take the longest way: a triangle pointing right is
 * built for the size, turned, moved into place and outlined edge by edge. Since rect() leaves its
 * pen and brush behind, tool panels and group frames are wrapped in save and restore.
 */
#include "app/layerdock/layerbutton.h"
#include "app/style/raziveStyle.h"

#include <qdrawutil.h>
#include <QPainter>
#include <QStyleOption>

// Frames, panels, arrows, marks and grips.

// --- Panels ---

void raziveStyle::drawToolPanel(const QStyleOption* option, QPainter* painter, const QWidget* widget) const {
    // Qt's class for the buttons in a dock title is private, so it can only be recognised by its
    // name. These buttons get no panel at all.
    if (widget && widget->inherits("QDockWidgetTitleButton")) return;
    painter->save();
    // qobject_cast gives null for a null widget too, so both lead to the branch below. For a
    // layerbutton, aktive wins over checked, and exactly one look is painted.
    if (auto* button = qobject_cast<const layerbutton*>(widget)) {
        rect(option->rect, painter, button->aktive ? 2 : button->isChecked() ? 1 : 0);
    } else {
        // These looks are translucent and pile up: a button that is on and under the mouse gets 2,
        // then 30, then 0 or 1 on top. Another order would give other colours.
        if (option->state & State_On) rect(option->rect, painter, 2);
        if (option->state & State_MouseOver && option->state & State_Enabled) rect(option->rect, painter, 30);
        rect(option->rect, painter, option->state & State_Sunken ? 1 : 0);
    }
    painter->restore();
}

// The order of the tests is the rank of the states: a disabled button is 43 whatever else is set,
// and a pressed one with the keyboard is 42, not 41.
static int buttonLook(QStyle::State state) {
    if (!(state & QStyle::State_Enabled)) return 43;
    if (state & QStyle::State_Sunken) return 42;
    return state & QStyle::State_HasFocus ? 41 : 40;
}

// --- Arrows: thin bevelled triangles, made pointing right and turned ---

static void rot(QPolygon& polygon, int quarterTurns) {
    // Turns clockwise on the screen, as y grows downwards: one turn takes (1, 0) to (0, 1). With 0
    // the points stay as they are.
    for (QPoint& p : polygon) {
        if (quarterTurns == 1) p = {-p.y(), p.x()};
        if (quarterTurns == 2) p = {-p.x(), -p.y()};
        if (quarterTurns == 3) p = {p.y(), -p.x()};
    }
}

namespace {

struct arrow {
    QPolygon fill, left, top, bottom;

    explicit arrow(int d);
    void turn(int quarterTurns, QPoint origin) {
        for (QPolygon* part : {&fill, &left, &top, &bottom}) {
            rot(*part, quarterTurns);
            part->translate(origin);
        }
    }
};

// d is the side of the square that holds the arrow and must be at least 2. Sizes 2 and 3 are set
// by hand; a line between two equal points is a single pixel.
arrow::arrow(int d) {
    if (d == 2) {
        left = {{0, 0}, {0, 1}};
        top = {{1, 0}, {1, 0}};
        bottom = {{1, 1}, {1, 1}};
    } else if (d == 3) {
        left = {{0, 0}, {0, 2}, {1, 1}, {1, 1}};
        top = {{1, 0}, {1, 0}};
        bottom = {{1, 2}, {2, 1}};
    } else {
        left = {{0, 0}, {0, d - 1}};
        top = {{1, 0}, {d - 1, d / 2}};
        bottom = {{1, d - 1}, {d - 1, d / 2}};
        // Only arrows above 6 pixels have an inside to fill. An even size has no middle row, so
        // its tip gets two points: d = 8 ends in (7, 3) and (7, 4), d = 7 in (6, 3) alone.
        if (d > 6) fill = {{0, d - 1}, {0, 0}};
        if (d > 6 && d % 2 == 0) fill << QPoint(d - 1, d / 2 - 1);
        if (d > 6) fill << QPoint(d - 1, d / 2);
    }
}

// The values serve as number of turns for rot() and as index into origins and lit in drawArrow, so
// the order must stay.
enum direction { right, down, left, up };  // by quarter turns

}  // namespace

static direction directionOf(QStyle::PrimitiveElement element) {
    switch (element) {
        case QStyle::PE_IndicatorArrowUp:
        case QStyle::PE_IndicatorSpinUp:
        case QStyle::PE_IndicatorSpinPlus:
            return up;
        case QStyle::PE_IndicatorArrowLeft:
            return left;
        case QStyle::PE_IndicatorArrowRight:
            return right;
        default:
            return down;
    }
}

void raziveStyle::drawArrow(PrimitiveElement element, const QStyleOption* option, QPainter* painter) const {
    const bool enabled = option->state & State_Enabled;
    // A disabled arrow is two pixels smaller: in 16 by 12 pixels d is 12 with the corner at (2,
    // 0), or 10 with the corner at (3, 1).
    const int w = option->rect.width(), h = option->rect.height(), d = std::min(w, h) - (enabled ? 0 : 2);
    if (d < 2) return;
    const QPoint corner = option->rect.topLeft() + QPoint((w - d) / 2, (h - d) / 2);
    const direction to = directionOf(element);
    // Turning about (0, 0) leaves negative coordinates, and these offsets bring them back. With d
    // = 7, one turn puts x between -6 and 0, and adding (6, 0) makes it 0 to 6.
    const QPoint origins[] = {{0, 0}, {d - 1, 0}, {d - 1, d - 1}, {0, d - 1}};
    arrow a(d);
    a.turn(to, origins[to] + corner);

    // Lit from the upper left; a pressed one the other way round.
    const QPalette& palette = option->palette;
    const bool sunken = option->state & State_Sunken;
    const QColor light = enabled ? palette.light().color() : palette.mid().color();
    const QColor dark = enabled ? palette.dark().color() : palette.mid().color();
    const auto edge = [&](bool isLight) { return isLight != sunken ? light : dark; };
    // Rows are directions, columns the edges left, top and bottom as named before the turn. For
    // down, the left edge has become the upper side and is lit, top has become the right side and
    // is dark, bottom the left side and lit.
    const bool lit[][3] = {{true, true, false}, {true, false, true}, {false, false, true}, {false, true, false}};

    painter->save();
    painter->setPen(Qt::NoPen);
    painter->setBrush(enabled ? blueFill : palette.mid().color());
    painter->drawPolygon(a.fill);
    painter->setBrush(Qt::NoBrush);
    const QPolygon* const edges[] = {&a.left, &a.top, &a.bottom};
    for (int i = 0; i < 3; ++i) {
        painter->setPen(edge(lit[to][i]));
        painter->drawPolyline(*edges[i]);
    }
    painter->restore();
    // Comes after the arrow, since the pattern of background dots has to lie over it.
    if (!enabled && proxy()->styleHint(SH_DitherDisabledText))
        painter->fillRect(option->rect, QBrush(painter->background().color(), Qt::Dense5Pattern));
}

// --- Marks ---

static void drawTick(const QStyleOption* option, QPainter* painter) {
    const QRect& r = option->rect;
    // The tick covers 7 by 7 pixels and reaches two rows above p. From (3, 5) it fills 3 to 9 both
    // ways, the middle of a 13 pixel box; from (1, 3) it fills 1 to 7, the middle of 9 pixels.
    const QPoint p = r.topLeft() + (r.width() < 10 ? QPoint(1, 3) : QPoint(3, 5));
    QPolygon tick;
    for (int i = 0; i < 3; ++i) tick << p + QPoint(i, i) << p + QPoint(i, i + 2);
    for (int j = 0; j < 4; ++j) tick << p + QPoint(3 + j, 1 - j) << p + QPoint(3 + j, 3 - j);
    const bool unsure = option->state & QStyle::State_NoChange;
    painter->setPen(unsure ? option->palette.dark().color() : option->palette.windowText().color());
    painter->drawPolyline(tick);
}

// --- Tool bars ---

// Two staggered rows of dots, each dark with a light one beside it.
static void drawGrip(const QStyleOption* option, QPainter* painter) {
    const bool along = option->state & QStyle::State_Horizontal;  // the grip of a horizontal bar runs downwards
    const int n = along ? option->rect.height() : option->rect.width();
    if (n < 7) return;
    const auto at = [&](int across, int length) { return along ? QPoint(across, length) : QPoint(length, across); };
    painter->save();
    painter->translate(option->rect.topLeft());
    if (option->state & QStyle::State_On) {
        const QPoint end = along ? QPoint(8, n - 2) : QPoint(n - 2, 9);
        painter->fillRect(QRect(QPoint(1, 1), end), option->palette.highlight());
    }
    // Gives 1 only when n leaves a remainder of 2, which shifts the dots towards the middle. For n
    // = 32 there are 8 pairs in each row, and the first dark value is 6.
    const int first = n % 3 / 2;
    const int outer = along ? 5 : 6, inner = along ? 2 : 3;
    for (int i = 0; i < (n - 6) / 3; ++i) {
        const int dark = first + 5 + 3 * i, light = first + 3 + 3 * i;
        painter->setPen(option->palette.dark().color());
        painter->drawPoint(at(outer, dark - 1));
        painter->drawPoint(at(inner, dark));
        painter->setPen(option->palette.light().color());
        painter->drawPoint(at(outer - 1, light));
        painter->drawPoint(at(inner - 1, light + 1));
    }
    painter->restore();
}

static void drawSeparator(const QRect& r, QPainter* painter) {
    painter->save();
    painter->setPen(QColor(255, 255, 255, 30));
    for (int x : {r.left(), r.left() + 2}) painter->drawLine(x, r.top() + 2, x, r.bottom() - 2);
    painter->setPen(QColor(0, 0, 0, 30));
    painter->drawLine(r.left() + 1, r.top() + 3, r.left() + 1, r.bottom() - 3);
    painter->restore();
}

// Who works with the keyboard must see where it is.
void raziveStyle::drawFocus(const QStyleOption* option, QPainter* painter) const {
    painter->save();
    painter->setPen(isDark(option->palette) ? blueLight : blueFrame);
    painter->setBrush(Qt::NoBrush);
    // A one pixel pen draws one column and one row beyond the size of the rectangle, so it is made
    // smaller to stay inside.
    painter->drawRect(option->rect.adjusted(0, 0, -1, -1));
    painter->restore();
}

// --- All of them ---

void raziveStyle::drawPrimitive(PrimitiveElement element, const QStyleOption* option, QPainter* painter,
                                const QWidget* widget) const {
    const State state = option->state;
    switch (element) {
        case PE_FrameFocusRect:
            return drawFocus(option, painter);
        case PE_FrameLineEdit:
            QCommonStyle::drawPrimitive(element, option, painter, widget);
            if (state & State_HasFocus) drawFocus(option, painter);
            return;
        case PE_FrameGroupBox:
            if (auto* frame = qstyleoption_cast<const QStyleOptionFrame*>(option);
                frame && !(frame->features & QStyleOptionFrame::Flat)) {
                painter->save();
                rect(option->rect, painter, 31);
                painter->restore();
            }
            return;
        case PE_FrameStatusBarItem:
            if (option->rect.width() > 8) rect(option->rect, painter, 40);  // switched off items have no width
            return;
        case PE_FrameTabWidget:
        case PE_FrameWindow:
            return qDrawShadePanel(painter, option->rect, option->palette, false,
                                   proxy()->pixelMetric(PM_DefaultFrameWidth));
        case PE_PanelButtonCommand: {
            const int look = buttonLook(state);
            rect(option->rect, painter, look);
            // The button that Return presses stands out.
            auto* button = qstyleoption_cast<const QStyleOptionButton*>(option);
            // Look 40 fills with alpha 60, so a second coat makes it denser, about 106 in all.
            // With the keyboard on it the button has look 41, which is strong already.
            if (look == 40 && button && button->features & QStyleOptionButton::DefaultButton)
                rect(option->rect, painter, 40);
            return;
        }
        case PE_PanelButtonTool:
            return drawToolPanel(option, painter, widget);
        case PE_IndicatorArrowUp:
        case PE_IndicatorArrowDown:
        case PE_IndicatorArrowLeft:
        case PE_IndicatorArrowRight:
        case PE_IndicatorSpinUp:
        case PE_IndicatorSpinPlus:
        case PE_IndicatorSpinDown:
        case PE_IndicatorSpinMinus:
            return drawArrow(element, option, painter);
        case PE_IndicatorCheckBox:
            // A disabled box loses its panel but keeps its tick, so its value can still be read.
            if (state & State_Enabled) rect(option->rect, painter, 40);
            if (state & (State_On | State_NoChange)) drawTick(option, painter);
            return;
        case PE_IndicatorRadioButton:
            return rect(option->rect, painter, state & State_Sunken ? 51 : state & State_On ? 50 : 52);
        case PE_IndicatorToolBarHandle:
            return drawGrip(option, painter);
        case PE_IndicatorToolBarSeparator:
            return drawSeparator(option->rect, painter);
        case PE_Widget:
            painter->setBrush(option->palette.window());
            painter->setPen(option->palette.window().color());
            return painter->drawRect(option->rect);
        default:
            QCommonStyle::drawPrimitive(element, option, painter, widget);
    }
}
