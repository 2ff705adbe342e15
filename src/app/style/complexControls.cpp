/*
 * Paints composed widgets by splitting them into sub-controls and handing these to smaller drawing
 * calls. drawComplexControl is the way in: it saves the painter, casts the option to the type the
 * control needs and passes it to the matching draw method, which may therefore leave pen, brush
 * and font changed. These methods ask subControlRect where a part lies, look at subControls to
 * leave out what isn't wanted, and fill a smaller option for drawPrimitive or drawControl. Later
 * parts cover earlier ones, so the order of the calls within a method counts.
 */
#include "app/style/raziveStyle.h"

#include <qdrawutil.h>
#include <QPainter>
#include <QStyleOption>

// Spin boxes, combo boxes, scroll bars, sliders, tool buttons and group boxes: composed of the style's own elements.

// The small signs on the buttons of spin and combo boxes.
static void drawSign(QPainter* painter, const QRect& r, const QString& sign, const QColor& colour) {
    // Pen and font stay changed on return; the restore in drawComplexControl takes them back.
    // TextDontClip keeps a sign whole on a button that is smaller than the glyph.
    painter->setPen(colour);
    painter->setFont(QFont("Arial", 7, QFont::Bold));
    painter->drawText(r, Qt::AlignCenter | Qt::TextDontClip, sign);
}

// --- Boxes ---

void raziveStyle::drawSpinBox(const QStyleOptionSpinBox* box, QPainter* painter, const QWidget* widget) const {
    const auto part = [&](SubControl c) { return subControlRect(CC_SpinBox, box, c, widget); };
    const QColor sign = isDark(box->palette) ? blueShade : blueFrame;
    if (box->frame && box->subControls & SC_SpinBoxFrame) {
        rect(part(SC_SpinBoxFrame), painter, 31);
        if (box->state & State_HasFocus) rect(box->rect, painter, 66);
        QStyleOptionFrame field;
        // Assigns just the common base: state, rectangle, palette, direction. What belongs to
        // QStyleOptionFrame alone has to be set by hand below.
        field.QStyleOption::operator=(*box);
        const int frame = pixelMetric(PM_DefaultFrameWidth, box, widget);
        // The edit field's rectangle is the inside, so it grows by the frame on each side: with a
        // frame of 1, a field of 50 x 16 at (3, 3) gets a frame of 52 x 18 at (2, 2).
        field.rect = part(SC_SpinBoxEditField).adjusted(-frame, -frame, frame, frame);
        field.state |= State_Sunken;
        field.lineWidth = frame;
        field.midLineWidth = 0;
        drawPrimitive(PE_FrameLineEdit, &field, painter, widget);
    }
    const struct {
        SubControl control;
        QAbstractSpinBox::StepEnabledFlag step;
        const char* sign;
    } buttons[] = {{SC_SpinBoxUp, QAbstractSpinBox::StepUpEnabled, "+"},
                   {SC_SpinBoxDown, QAbstractSpinBox::StepDownEnabled, "-"}};
    // A button whose step is impossible, say at the maximum of the range, is still painted and
    // lacks only its sign.
    for (const auto& b : buttons) {
        if (!(box->subControls & b.control)) continue;
        const QRect r = part(b.control).adjusted(1, 0, 0, 0);
        // Reads as (active == this button) && (state & State_Sunken): pressing one button doesn't
        // make the other look pressed.
        rect(r, painter, box->activeSubControls == b.control && box->state & State_Sunken ? 1 : 0);
        if (box->state & State_Enabled && box->stepEnabled & b.step) drawSign(painter, r, b.sign, sign);
    }
}

void raziveStyle::drawComboBox(const QStyleOptionComboBox* box, QPainter* painter, const QWidget* widget) const {
    // The arrow's flag stands for the whole body of the box: panel or plain ground, then the sign.
    // The edit field must follow, or the panel would cover it.
    if (box->subControls & SC_ComboBoxArrow) {
        const int frame = box->frame ? pixelMetric(PM_ComboBoxFrameWidth, box, widget) : 0;
        if (box->frame) {
            QStyleOptionButton panel;
            panel.QStyleOption::operator=(*box);
            panel.state |= State_Raised;
            drawPrimitive(PE_PanelButtonCommand, &panel, painter, widget);
        } else {
            painter->fillRect(box->rect, box->palette.button());
        }
        if (box->state & State_Enabled) {
            QRect r = box->rect.adjusted(frame, frame, -frame, -frame);
            // The sign is centred in a strip at the right end, about 0.7 times as wide as it is
            // high. A box of 100 x 24 with a frame of 3 leaves x from 3 to 96 and a height of 18;
            // 96 - 12.6 is cut to 83, so the strip runs from 83 to 96.
            r.setLeft(int(r.right() - 0.7 * r.height()));
            drawSign(painter, r, QChar(0x27F1), isDark(box->palette) ? blueShade : blueFrame);
        }
    }
    if (box->subControls & SC_ComboBoxEditField && box->editable) {
        const QBrush base = box->palette.base();
        // One pixel more on each side, so that the sunken edge lies around the editor's area and
        // not in it.
        const QRect field = subControlRect(CC_ComboBox, box, SC_ComboBoxEditField, widget).adjusted(-1, -1, 1, 1);
        qDrawShadePanel(painter, field, box->palette, true, 1, &base);
    }
}

void raziveStyle::drawGroupBox(const QStyleOptionGroupBox* box, QPainter* painter, const QWidget* widget) const {
    if (box->subControls & SC_GroupBoxFrame) {
        QStyleOptionFrame frame;
        frame.QStyleOption::operator=(*box);
        frame.features = box->features;
        frame.lineWidth = box->lineWidth;
        frame.midLineWidth = box->midLineWidth;
        frame.rect = subControlRect(CC_GroupBox, box, SC_GroupBoxFrame, widget);
        // The clip is for the frame only. It must be gone before the label, whose plates reach
        // beyond the text and would be cut at the edge of the box.
        painter->save();
        painter->setClipRect(box->rect);
        drawPrimitive(PE_FrameGroupBox, &frame, painter, widget);
        painter->restore();
    }
    if (box->subControls & SC_GroupBoxLabel && !box->text.isEmpty()) {
        const QRect r = subControlRect(CC_GroupBox, box, SC_GroupBoxLabel, widget);
        // Two plates lie under the text, and the second is wider: for a label from x = 10 to 49
        // they run from 7 to 52 and from 2 to 57. The text has to come after both.
        rect(QRect(QPoint(r.left() - 3, r.top() + 2), QPoint(r.right() + 3, r.bottom() + 2)), painter, 65);
        rect(QRect(QPoint(r.left() - 8, r.top() - 3), QPoint(r.right() + 8, r.bottom() + 7)), painter, 56);
        // TextShowMnemonic makes "&" a marker instead of a visible character; TextHideMnemonic
        // then drops the underline as well. The hint is asked of QCommonStyle by name, which
        // passes by any override in this style.
        int flags = int(box->textAlignment) | Qt::TextShowMnemonic | Qt::AlignHCenter;
        if (!QCommonStyle::styleHint(SH_UnderlineShortcut, box, widget)) flags |= Qt::TextHideMnemonic;
        drawItemText(painter, r, flags, onOrange(box->palette), box->state & State_Enabled, box->text,
                     QPalette::WindowText);
    }
    if (box->subControls & SC_GroupBoxCheckBox) {
        QStyleOptionButton check;
        check.QStyleOption::operator=(*box);
        check.rect = subControlRect(CC_GroupBox, box, SC_GroupBoxCheckBox, widget);
        drawPrimitive(PE_IndicatorCheckBox, &check, painter, widget);
    }
}

// --- Scroll bars ---

void raziveStyle::drawScrollBar(const QStyleOptionSlider* bar, QPainter* painter, const QWidget* widget) const {
    // drawRect also strokes the outline, so the pen takes the colour of the brush; a pen left from
    // before would draw a border around the bar.
    painter->setBrush(bar->palette.window());
    painter->setPen(bar->palette.window().color());
    painter->drawRect(bar->rect);
    const auto place = [&](SubControl c) { return subControlRect(CC_ScrollBar, bar, c, widget); };
    if (bar->subControls & SC_ScrollBarGroove) rect(place(SC_ScrollBarGroove), painter, 25);
    for (auto [control, element] :
         {std::pair(SC_ScrollBarSubLine, CE_ScrollBarSubLine), std::pair(SC_ScrollBarAddLine, CE_ScrollBarAddLine),
          std::pair(SC_ScrollBarSlider, CE_ScrollBarSlider)}) {
        // Each part gets its own copy of the option, since its rectangle and state differ. The
        // bar's pressed and hover flags hold for the active part alone: with the pointer on the
        // slider, both arrows lose State_MouseOver. drawControl then picks the element's painting.
        QStyleOptionSlider part = *bar;
        part.rect = place(control);
        if (!(bar->subControls & control) || !part.rect.isValid()) continue;
        if (!(bar->activeSubControls & control)) part.state &= ~(State_Sunken | State_MouseOver);
        drawControl(element, &part, painter, widget);
    }
}

// --- Sliders ---

void raziveStyle::drawSliderGroove(const QStyleOptionSlider* slider, QPainter* painter, const QWidget* widget) const {
    const QRect r = subControlRect(CC_Slider, slider, SC_SliderGroove, widget);
    const int length = pixelMetric(PM_SliderLength, slider, widget);
    // The groove's centre across the slider, moved away from the ticks. With a thickness of 16 and
    // a length of 11 it is 8, with ticks above 9, with ticks below 7; ticks on both sides cancel
    // out. For a vertical slider, above means left.
    int middle = pixelMetric(PM_SliderControlThickness, slider, widget) / 2;
    if (slider->tickPosition & QSlider::TicksAbove) middle += length / 8;
    if (slider->tickPosition & QSlider::TicksBelow) middle -= length / 8;
    painter->setPen(slider->palette.dark().color());
    if (slider->orientation == Qt::Horizontal) {
        const int y = r.top() + middle - 2;
        qDrawWinPanel(painter, r.left(), y, r.width(), 4, slider->palette, true);
        // Darkens the second row of the sunken panel. The panel is just 4 pixels thick, so its
        // edges leave no room for a ground between them.
        painter->drawLine(r.left() + 1, y + 1, r.left() + r.width() - 3, y + 1);
    } else {
        const int x = r.left() + middle - 2;
        qDrawWinPanel(painter, x, r.top(), 4, r.height(), slider->palette, true);
        painter->drawLine(x + 1, r.top() + 1, x + 1, r.top() + r.height() - 3);
    }
}

// A handle with a point towards the ticks on one side, lit from the upper left.
static void drawPointedHandle(const QStyleOptionSlider* slider, QRect r, QPainter* painter) {
    const bool horizontal = slider->orientation == Qt::Horizontal;
    const bool above = slider->tickPosition & QSlider::TicksAbove;  // or on the left
    // d and e are the steps from the two corners to the tip, and d + e = across - 1, so both edges
    // end in the same column or row. Width 11 gives 5 and 5, width 10 gives 4 and 5. The cut below
    // takes across / 2 off the body, which is the room the point needs.
    const int across = horizontal ? r.width() : r.height(), d = (across + 1) / 2 - 1, e = across - d - 1;
    if (horizontal)
        above ? r.setTop(r.top() + across / 2) : r.setBottom(r.bottom() - across / 2);
    else
        above ? r.setLeft(r.left() + across / 2) : r.setRight(r.right() - across / 2);

    // The pointed side runs from a to b; both edges of the point lead away from there.
    const QPoint a = horizontal ? (above ? r.topLeft() : r.bottomLeft()) : (above ? r.topLeft() : r.topRight());
    const QPoint b = horizontal ? (above ? r.topRight() : r.bottomRight()) : (above ? r.bottomLeft() : r.bottomRight());
    // Unit steps: along goes from a to b, out goes from the body to the tip. Sums of them give the
    // diagonals, so one set of formulas serves the four directions.
    const QPoint along = horizontal ? QPoint(1, 0) : QPoint(0, 1),
                 out = (horizontal ? QPoint(0, 1) : QPoint(1, 0)) * (above ? -1 : 1);
    const QPalette& palette = slider->palette;
    const QColor outerDark = palette.shadow().color(), dark = palette.dark().color(),
                 light = palette.midlight().color(), outerLight = palette.light().color();
    const auto line = [&](const QColor& colour, QPoint from, QPoint to) {
        painter->setPen(colour);
        painter->drawLine(from, to);
    };

    // Body and point are filled without a pen, for the outlines follow line by line. A disabled
    // handle gets a dotted fill that lets the ground through.
    painter->setPen(Qt::NoPen);
    painter->setBrush(
        QBrush(palette.button().color(), slider->state & QStyle::State_Enabled ? Qt::SolidPattern : Qt::Dense4Pattern));
    painter->drawRect(r);
    painter->drawPolygon(QPolygon({a, a + (along + out) * d, b}));

    const int x1 = r.left(), y1 = r.top(), x2 = r.right(), y2 = r.bottom();
    // Three of the four sides are drawn. The one left out is where the point begins: top for a
    // horizontal handle with ticks above, bottom with ticks below, left or right for a vertical
    // one.
    if (!horizontal || !above) {
        line(outerLight, {x1, y1}, {x2, y1});
        line(light, {x1, y1 + 1}, {x2, y1 + 1});
    }
    if (horizontal || !above) {
        line(light, {x1 + 1, y1 + 1}, {x1 + 1, y2});
        line(outerLight, {x1, y1}, {x1, y2});
    }
    if (horizontal || above) {
        line(outerDark, {x2, y1}, {x2, y2});
        line(dark, {x2 - 1, y1 + 1}, {x2 - 1, y2 - 1});
    }
    if (!horizontal || above) {
        line(outerDark, {x1, y2}, {x2, y2});
        line(dark, {x1 + 1, y2 - 1}, {x2 - 1, y2 - 1});
    }
    // The edges of the point come last. The inner pair starts one pixel further in and is shorter:
    // at width 11 the outer lines meet 5 steps out, the inner ones 4 steps out in the same column.
    line(outerLight, a, a + (along + out) * d);
    line(outerDark, b, b + (out - along) * e);
    line(light, a + along, a + along + (along + out) * (e - 1));
    line(dark, b - along, b - along + (out - along) * (e - 1));
}

void raziveStyle::drawSlider(const QStyleOptionSlider* slider, QPainter* painter, const QWidget* widget) const {
    if (slider->subControls & SC_SliderGroove) drawSliderGroove(slider, painter, widget);
    if (slider->subControls & SC_SliderTickmarks) {
        // The base class is asked for the tick marks alone, so it can't paint a groove or a handle
        // of its own over this style's.
        QStyleOptionSlider ticks = *slider;
        ticks.subControls = SC_SliderTickmarks;
        QCommonStyle::drawComplexControl(CC_Slider, &ticks, painter, widget);
    }
    if (!(slider->subControls & SC_SliderHandle)) return;
    const QRect handle = subControlRect(CC_Slider, slider, SC_SliderHandle, widget);
    // Equality, not a bit test: ticks on both sides set both bits and get the plain handle, as no
    // ticks do, because a point could show only one side.
    if (slider->tickPosition == QSlider::TicksAbove || slider->tickPosition == QSlider::TicksBelow)
        drawPointedHandle(slider, handle, painter);
    else if (slider->state & State_Enabled)
        orangeRect(handle, painter);
    else
        rect(handle, painter, 0);
    if (!(slider->state & State_HasFocus)) return;
    QStyleOptionFocusRect focus;
    focus.QStyleOption::operator=(*slider);
    focus.rect = subElementRect(SE_SliderFocusRect, slider, widget);
    drawPrimitive(PE_FrameFocusRect, &focus, painter, widget);
}

// --- Tool buttons ---

void raziveStyle::drawToolButton(const QStyleOptionToolButton* button, QPainter* painter, const QWidget* widget) const {
    const auto drawPart = [&](SubControl control, std::initializer_list<PrimitiveElement> elements) {
        if (!(button->subControls & control)) return;
        QStyleOption part(0);
        part.palette = button->palette;
        part.rect = subControlRect(CC_ToolButton, button, control, widget);
        part.state = button->state;
        // Only the part that is active is shown pressed. A panel needs one of raised, sunken or on
        // in the state; without them a button with a menu still shows its arrow.
        if (button->activeSubControls & control) part.state |= State_Sunken;
        for (PrimitiveElement element : elements)
            if (element == PE_IndicatorArrowDown || part.state & (State_Raised | State_Sunken | State_On))
                drawPrimitive(element, &part, painter, widget);
    };
    drawPart(SC_ToolButton, {PE_PanelButtonTool});
    drawPart(SC_ToolButtonMenu, {PE_IndicatorButtonDropDown, PE_IndicatorArrowDown});
    if (button->state & State_HasFocus) {
        QStyleOptionFocusRect focus;
        focus.QStyleOption::operator=(*button);
        focus.rect = button->rect.adjusted(3, 3, -3, -3);
        drawPrimitive(PE_FrameFocusRect, &focus, painter, widget);
    }
    // The label needs the full option, with text and icon. Its rectangle is that of the main part
    // less the frame, so it stays off the menu arrow's part, and it comes last to lie on the
    // panel.
    QStyleOptionToolButton label = *button;
    const int frame = pixelMetric(PM_DefaultFrameWidth, button, widget);
    label.rect = subControlRect(CC_ToolButton, button, SC_ToolButton, widget).adjusted(frame, frame, -frame, -frame);
    drawControl(CE_ToolButtonLabel, &label, painter, widget);
}

// --- All of them ---

template <typename type>
static const type* as(const QStyleOptionComplex* option) {
    // Gives null if the option is of another type, and the callers then draw nothing.
    return qstyleoption_cast<const type*>(option);
}

// The cases leave by break, never by return, so that each save has its restore. Controls without a
// case here go to QCommonStyle, which calls back into this style for its primitives and elements.
void raziveStyle::drawComplexControl(ComplexControl control, const QStyleOptionComplex* option, QPainter* painter,
                                     const QWidget* widget) const {
    painter->save();
    switch (control) {
        case CC_SpinBox:
            if (auto* box = as<QStyleOptionSpinBox>(option)) drawSpinBox(box, painter, widget);
            break;
        case CC_ComboBox:
            if (auto* box = as<QStyleOptionComboBox>(option)) drawComboBox(box, painter, widget);
            break;
        case CC_ScrollBar:
            if (auto* bar = as<QStyleOptionSlider>(option)) drawScrollBar(bar, painter, widget);
            break;
        case CC_Slider:
            if (auto* slider = as<QStyleOptionSlider>(option)) drawSlider(slider, painter, widget);
            break;
        case CC_ToolButton:
            if (auto* button = as<QStyleOptionToolButton>(option)) drawToolButton(button, painter, widget);
            break;
        case CC_GroupBox:
            if (auto* box = as<QStyleOptionGroupBox>(option)) drawGroupBox(box, painter, widget);
            break;
        default:
            QCommonStyle::drawComplexControl(control, option, painter, widget);
    }
    painter->restore();
}
