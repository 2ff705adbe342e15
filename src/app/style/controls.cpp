/*
 * Paints single elements, some as whole widgets and some as parts that a composed control asks
 * for. drawControl saves the painter, checks the option's type and sends the element to its draw
 * method or straight to rect; what isn't handled goes to QCommonStyle. The methods mostly paint
 * the ground first, then the mark or text, and last what dims or frames it. Where only the input
 * needs a change, they alter a copy of the option and let QCommonStyle draw it. Pen, font and
 * turned coordinates may be left changed, as the restore at the end of drawControl undoes them.
 */
#include "app/style/raziveStyle.h"

#include <qdrawutil.h>
#include <QPainter>
#include <QStyleOption>

#include <cmath>

// Buttons, tabs, menus, titles of docks, parts of scroll bars.

static QRect between(int left, int top, int right, int bottom) { return {QPoint(left, top), QPoint(right, bottom)}; }

// Dims what is already there by laying a dot pattern in the background colour over it, so it has
// to be called after the text or arrow has been drawn.
static void dither(QPainter* painter, const QRect& r) {
    painter->fillRect(r, QBrush(painter->background().color(), Qt::Dense5Pattern));
}

void raziveStyle::drawButtonBevel(const QStyleOptionButton* button, QPainter* painter, const QWidget* widget) const {
    // Auto-default buttons are drawn in from the edge just like the default one, so the panel
    // keeps its size when the default moves from one to the other.
    const bool isDefault =
        button->features & (QStyleOptionButton::DefaultButton | QStyleOptionButton::AutoDefaultButton);
    QStyleOptionButton part = *button;
    if (const int edge = pixelMetric(PM_ButtonDefaultIndicator); isDefault) part.rect.adjust(edge, edge, -edge, -edge);
    if (!(button->features & QStyleOptionButton::Flat)) drawPrimitive(PE_PanelButtonCommand, &part, painter, widget);
    if (!(button->features & QStyleOptionButton::HasMenu)) return;
    const QRect& r = button->rect;
    const int width = pixelMetric(PM_MenuButtonIndicator, button, widget);
    // Measured from the whole button, not from the panel drawn in above. A button of 100 x 24 with
    // an indicator of 12 gets its arrow at x from 84 to 95 and y from 4 to 19.
    part.rect = between(r.right() - width - 3, r.top() + 4, r.right() - 4, r.bottom() - 4);
    drawPrimitive(PE_IndicatorArrowDown, &part, painter, widget);
}

// A text that is too long for its button keeps its beginning.
void raziveStyle::drawButtonLabel(QStyleOptionButton button, QPainter* painter, const QWidget* widget) const {
    // The icon and a gap of 4 are taken off the width for the text: a button of 80 with an icon of
    // 16 leaves 60.
    const int icon = button.icon.isNull() ? 0 : button.iconSize.width() + 4;
    // Eliding treats a text as one line, so one with line breaks is left as it is.
    // TextShowMnemonic keeps the "&" from being counted as a visible character.
    if (!button.text.contains('\n'))
        button.text = button.fontMetrics.elidedText(button.text, Qt::ElideRight, button.rect.width() - icon,
                                                    Qt::TextShowMnemonic);
    // Called by class name: a virtual call with the same element would come back to this method
    // without end.
    QCommonStyle::drawControl(CE_PushButtonLabel, &button, painter, widget);
}

// --- Tabs: drawn as if they stood above their page, and turned ---

static QRect turnedTab(const QStyleOptionTab* tab, QPainter* painter, QColor* light, QColor* dark) {
    // Moves and turns the painter, which the caller must have saved, and returns the tab in the
    // new coordinates, where the page is below. A western tab of 20 x 60 becomes 60 x 20 at (0,
    // 0). Light and dark change places where the tab's left edge lands at the bottom or on the
    // right of the screen; for an eastern tab it lands on top and stays light.
    const QRect& r = tab->rect;
    switch (tab->shape) {
        case QTabBar::RoundedWest:
            std::swap(*light, *dark);
            painter->translate(r.left(), r.bottom());
            painter->rotate(-90);
            return {0, 0, r.height(), r.width()};
        case QTabBar::RoundedSouth:
            std::swap(*light, *dark);
            painter->translate(r.right(), r.bottom());
            painter->rotate(180);
            return {0, 0, r.width(), r.height()};
        case QTabBar::RoundedEast:
            painter->translate(r.right(), r.top());
            painter->rotate(90);
            return {0, 0, r.height(), r.width()};
        default:
            return r;
    }
}

static void drawRoundedTab(const QStyleOptionTab* tab, QPainter* painter, int frame) {
    painter->save();
    QColor light = tab->palette.light().color(), dark = tab->palette.dark().color();
    // Has to come before turnedTab, since tab->rect is in the coordinates that hold until then.
    painter->fillRect(tab->rect.adjusted(frame, frame, -frame, -frame), tab->palette.window());
    const QRect r = turnedTab(tab, painter, &light, &dark);
    const int x1 = r.left(), y1 = r.top(), x2 = r.right(), y2 = r.bottom();
    painter->setPen(light);
    painter->drawLine(x1, y2, x2, y2);
    if (tab->state & QStyle::State_Selected) {  // open towards the page
        // Wipes the line just drawn along the page and one row beyond it, so tab and page look
        // joined. The brush is that of the active window, also while the window is inactive.
        painter->fillRect(QRect(x1 + 1, y2, r.width() - 3, 2), tab->palette.brush(QPalette::Active, QPalette::Window));
        painter->setPen(tab->palette.window().color());
        painter->drawLine(x1 + 1, y2, x1 + 1, y1 + 2);
        painter->setPen(light);
    }
    // The left edge stops 2 pixels below the top and the top begins 2 pixels in; the single point
    // between them makes the rounded corner.
    painter->drawLine(x1, y2 - 1, x1, y1 + 2);
    painter->drawPoint(x1 + 1, y1 + 1);
    painter->drawLine(x1 + 2, y1, x2 - 2, y1);
    painter->drawPoint(x1, y2);
    painter->setPen(dark);
    painter->drawLine(x2 - 1, y1 + 2, x2 - 1, y2 - 1);
    painter->restore();
}

void raziveStyle::drawTab(const QStyleOptionTab* tab, QPainter* painter, const QWidget* widget) const {
    const bool rounded = tab->shape == QTabBar::RoundedNorth || tab->shape == QTabBar::RoundedSouth ||
                         tab->shape == QTabBar::RoundedWest || tab->shape == QTabBar::RoundedEast;
    if (rounded)
        drawRoundedTab(tab, painter, proxy()->pixelMetric(PM_DefaultFrameWidth, tab, widget));
    else
        QCommonStyle::drawControl(CE_TabBarTabShape, tab, painter, widget);
    // Laid over either kind of tab, in unturned coordinates, which works because drawRoundedTab
    // has restored the painter. The label is a separate element and comes with its own palette in
    // drawControl.
    if (tab->state & State_Selected) rect(tab->rect.adjusted(5, 3, -5, 0), painter, 55);
}

// --- Menus ---

static void drawMenuSeparator(const QStyle* style, const QStyleOptionMenuItem* item, QPainter* painter) {
    const QRect& r = item->rect;
    int y = r.top(), gap = 0;
    if (!item->text.isEmpty()) {
        painter->setFont(item->font);
        painter->fillRect(r, item->palette.button());
        style->drawItemText(painter, r.adjusted(10, 0, -5, 0), Qt::AlignLeft | Qt::AlignVCenter, item->palette,
                            item->state & QStyle::State_Enabled, item->text, QPalette::Text);
        // The line is broken around the text with 5 pixels free on each side. A text of 40 stands
        // from 10 to 50, and with a gap of 50 the line stops at 5 and goes on at 55. Without text
        // the gap is 0 and the two pieces join.
        gap = item->fontMetrics.horizontalAdvance(item->text) + 10;
        y += item->fontMetrics.height() / 2;
    }
    // A dark row with a light one below it looks like an engraved groove.
    for (const QColor& colour : {item->palette.dark().color(), item->palette.light().color()}) {
        painter->setPen(colour);
        painter->drawLine(r.left(), y, r.left() + 5, y);
        painter->drawLine(r.left() + gap + 5, y, r.left() + r.width(), y);
        ++y;
    }
}

void raziveStyle::drawMenuCheck(const QStyleOptionMenuItem* item, const QRect& column, QPainter* painter,
                                const QWidget* widget) const {
    const bool enabled = item->state & State_Enabled;
    // An icon takes the place of the check mark. That the item is checked then shows in the icon's
    // on state and in the sunken panel that drawMenuItem has put behind it.
    if (!item->icon.isNull()) {
        const auto mode = !enabled ? QIcon::Disabled : item->state & State_Selected ? QIcon::Active : QIcon::Normal;
        const bool on = item->checkType != QStyleOptionMenuItem::NotCheckable && item->checked;
        const int size = pixelMetric(PM_SmallIconSize, item, widget);
        QRect place(0, 0, size, size);
        place.moveCenter(column.center());
        return item->icon.paint(painter, place, Qt::AlignCenter, mode, on ? QIcon::On : QIcon::Off);
    }
    if (item->checkType == QStyleOptionMenuItem::NotCheckable) return;
    QStyleOptionButton mark;
    mark.palette = item->palette;
    // The state is built anew, so that the indicator doesn't see the item's other flags, such as
    // the selection. Pressed counts only for enabled items.
    mark.state = item->checked ? State_On : State_None;
    if (enabled) mark.state |= State_Enabled | (item->state & State_Sunken);
    const bool exclusive = item->checkType == QStyleOptionMenuItem::Exclusive;
    const int size = exclusive ? 11 : 9, y = column.top() + column.height() / 4;
    mark.rect = QRect(column.left() + (exclusive ? 2 : 5), y, size, size);
    proxy()->drawPrimitive(exclusive ? PE_IndicatorRadioButton : PE_IndicatorCheckBox, &mark, painter, widget);
}

void raziveStyle::drawMenuText(const QStyleOptionMenuItem* item, int column, QPainter* painter) const {
    if (item->text.isNull()) return;
    const bool enabled = item->state & State_Enabled;
    const QRect& r = item->rect;
    // Column, texts and shortcut are laid out from left to right here; write mirrors each place
    // for right-to-left menus.
    const int before = column + 5, keys = item->reservedShortcutWidth, height = r.height() - 4;
    painter->setPen(enabled ? item->palette.buttonText().color()
                            : item->palette.color(QPalette::Disabled, QPalette::Text));
    painter->setFont(item->font);
    const auto write = [&](const QRect& place, const QString& text) {
        constexpr int flags =
            Qt::AlignLeft | Qt::AlignVCenter | Qt::TextSingleLine | Qt::TextDontClip | Qt::TextShowMnemonic;
        const QRect seen = visualRect(item->direction, r, place);
        painter->drawText(seen, flags, text);
        // Comes after the text, for the pattern has to lie on it.
        if (!enabled && proxy()->styleHint(SH_DitherDisabledText)) dither(painter, seen);
    };
    // A tab character parts the label from its shortcut: in "Open\tCtrl+O" it is at 4, so the
    // shortcut starts at 5. In an item of 200 with 50 reserved, it stands from 145 to 194.
    const qsizetype tab = item->text.indexOf('\t');
    if (tab >= 0) write({r.right() + 1 - keys - 5, r.top() + 2, keys, height}, item->text.mid(tab + 1));
    // Without a tab character the index is -1, and left(-1) gives the whole text.
    write({r.left() + before, r.top() + 2, r.width() - before - keys + 1, height}, item->text.left(tab));
}

void raziveStyle::drawMenuItem(const QStyleOptionMenuItem* item, QPainter* painter, const QWidget* widget) const {
    if (item->menuItemType == QStyleOptionMenuItem::Separator) return drawMenuSeparator(proxy(), item, painter);
    const QRect& r = item->rect;
    // As soon as one item of the menu can be checked, the column is at least 16 wide for the
    // others too, so that their texts stay in line.
    const int column = item->menuHasCheckableItems ? std::max(item->maxIconWidth, 16) : item->maxIconWidth;
    const bool selected = item->state & State_Selected, enabled = item->state & State_Enabled;
    painter->fillRect(r, item->palette.button());
    // A disabled item isn't highlighted, even when the selection is on it.
    if (selected && enabled) rect(r, painter, 30);

    const QRect checks = visualRect(item->direction, r, QRect(r.left() + 2, r.top() + 2, column, r.height() - 4));
    // Must be painted before drawMenuCheck, or the fill would cover the icon.
    if (item->checked && !item->icon.isNull()) {
        const QBrush fill = item->palette.midlight();
        qDrawShadePanel(painter, checks, item->palette, true, 1, &fill);
    }
    drawMenuCheck(item, checks, painter, widget);
    drawMenuText(item, column, painter);
    if (item->menuItemType != QStyleOptionMenuItem::SubMenu) return;
    // A square half as high as the item's inside, 8 pixels from the end: height 22 gives 9, and in
    // an item of 200 the arrow stands from 183 to 191. It is mirrored along with the item, and its
    // sign points to the side it moved to.
    const int size = (r.height() - 4) / 2;
    QStyleOptionMenuItem arrow = *item;
    arrow.rect = visualRect(item->direction, r,
                            QRect(r.right() + 1 - 8 - size, r.top() + r.height() / 2 - size / 2, size, size));
    arrow.state = (enabled ? State_Enabled : State_None) | (selected ? State_Sunken : State_None);
    const bool toRight = item->direction == Qt::LeftToRight;
    proxy()->drawPrimitive(toRight ? PE_IndicatorArrowRight : PE_IndicatorArrowLeft, &arrow, painter, widget);
}

void raziveStyle::drawMenuBarItem(const QStyleOption* option, QPainter* painter, const QWidget* widget) const {
    // Under the text, while the element at the end of the method is laid over it. The bar's empty
    // area gets that same element, so items and free space match.
    if (option->state & State_Selected) rect(option->rect, painter, 30);
    auto* item = qstyleoption_cast<const QStyleOptionMenuItem*>(option);
    if (item && !isDark(item->palette)) {  // some desktops write in grey here
        QStyleOptionMenuItem black = *item;
        black.palette.setBrush(QPalette::ButtonText, Qt::black);
        QCommonStyle::drawControl(CE_MenuBarItem, &black, painter, widget);
    } else {
        QCommonStyle::drawControl(CE_MenuBarItem, option, painter, widget);
    }
    rect(option->rect, painter, 21);
}

// --- Docks ---

// Titles of docks and groups, and selected tabs, stand on orange.
QPalette raziveStyle::onOrange(QPalette palette) {
    const bool dark = isDark(palette);
    for (auto role : {QPalette::Text, QPalette::WindowText}) {
        // setColor without a group sets the colour for active, inactive and disabled alike, so the
        // disabled one must come second. In a light palette the enabled text keeps its colour. An
        // alpha of 160 out of 255 is about 63 percent black.
        if (dark) palette.setColor(role, Qt::black);
        palette.setColor(QPalette::Disabled, role, QColor(0, 0, 0, 160));  // the usual grey is as light as the ground
    }
    return palette;
}

void raziveStyle::drawDockTitle(const QStyleOption* option, QPainter* painter) const {
    QRect band(0, 0, option->rect.width(), 18);
    // Only the horizontal centre survives, for moveTop then sets the top to 4: a title bar of 200
    // x 26 gets a band at y from 4 to 21.
    band.moveCenter(option->rect.center());
    band.moveTop(4);
    rect(band, painter, 66);
    auto* dock = qstyleoption_cast<const QStyleOptionDockWidget*>(option);
    // A dock without a title keeps the band and gets no plate.
    if (!dock || dock->title.isNull()) return;
    // Measured in the dock's own font, while the title is written one point smaller if it can be,
    // so the plate is rather too wide than too narrow.
    const int width = dock->fontMetrics.horizontalAdvance(dock->title);
    rect(between(0, -1, width + 7, 15), painter, 55);
    QFont font = painter->font();
    // A font set in pixels reports -1 as its point size, and sizes below 1 aren't allowed; both
    // keep the font as it is.
    if (font.pointSize() > 1) font.setPointSize(font.pointSize() - 1);
    painter->setFont(font);
    painter->setPen(onOrange(dock->palette).text().color());
    painter->drawText(QRectF(0, 0, width + 8, 14), dock->title, QTextOption(Qt::AlignCenter));
}

// --- Scroll bars ---

void raziveStyle::drawScrollArrow(ControlElement element, const QStyleOption* option, QPainter* painter,
                                  const QWidget* widget) const {
    const bool add = element == CE_ScrollBarAddLine;
    PrimitiveElement arrow = add ? PE_IndicatorArrowDown : PE_IndicatorArrowUp;
    // Adding points right in left-to-right layouts and left in the others; subtracting is the
    // reverse. The comparison is true for add with left-to-right and for subtract with
    // right-to-left.
    if (option->state & State_Horizontal)
        arrow = add == (option->direction == Qt::LeftToRight) ? PE_IndicatorArrowRight : PE_IndicatorArrowLeft;
    // The arrow is drawn as if enabled and dimmed afterwards inside the frame, so that it isn't
    // greyed twice. Without the hint, the dimming is left out.
    QStyleOption enabled = *option;
    enabled.state |= State_Enabled;
    proxy()->drawPrimitive(arrow, &enabled, painter, widget);
    if (option->state & State_Enabled || !proxy()->styleHint(SH_DitherDisabledText)) return;
    const int frame = proxy()->pixelMetric(PM_DefaultFrameWidth);
    dither(painter, option->rect.adjusted(frame, frame, -frame, -frame));
}

// --- All of them ---

void raziveStyle::drawControl(ControlElement element, const QStyleOption* option, QPainter* painter,
                              const QWidget* widget) const {
    // Cases end in break so that restore is reached. An option of the wrong type draws nothing in
    // the cases that cast it first, while a tab label or menu bar item still goes to QCommonStyle.
    painter->save();
    switch (element) {
        case CE_PushButtonBevel:
            if (auto* button = qstyleoption_cast<const QStyleOptionButton*>(option))
                drawButtonBevel(button, painter, widget);
            break;
        case CE_PushButtonLabel:
            if (auto* button = qstyleoption_cast<const QStyleOptionButton*>(option))
                drawButtonLabel(*button, painter, widget);
            break;
        case CE_TabBarTabShape:
            if (auto* tab = qstyleoption_cast<const QStyleOptionTab*>(option)) drawTab(tab, painter, widget);
            break;
        case CE_MenuItem:
            if (auto* item = qstyleoption_cast<const QStyleOptionMenuItem*>(option))
                drawMenuItem(item, painter, widget);
            break;
        case CE_TabBarTabLabel:
            // Only the selected tab has the coloured plate behind its text, so the others keep
            // their palette.
            if (auto* tab = qstyleoption_cast<const QStyleOptionTab*>(option); tab && tab->state & State_Selected) {
                QStyleOptionTab label = *tab;
                label.palette = onOrange(tab->palette);
                QCommonStyle::drawControl(element, &label, painter, widget);
            } else {
                QCommonStyle::drawControl(element, option, painter, widget);
            }
            break;
        case CE_MenuBarItem:
            drawMenuBarItem(option, painter, widget);
            break;
        case CE_MenuBarEmptyArea:
            rect(option->rect, painter, 21);
            break;
        case CE_DockWidgetTitle:
            drawDockTitle(option, painter);
            break;
        case CE_ScrollBarAddLine:
        case CE_ScrollBarSubLine:
            drawScrollArrow(element, option, painter, widget);
            break;
        case CE_ScrollBarSlider:
            rect(option->rect, painter, 40);
            break;
        case CE_ToolBar:
            rect(option->rect, painter, 20);
            break;
        // Left empty on purpose of the switch: without this case the element would go to
        // QCommonStyle.
        case CE_FocusFrame:
            break;
        default:
            QCommonStyle::drawControl(element, option, painter, widget);
    }
    painter->restore();
}
