/*
 * Answers Qt's questions about sizes, places, hints and icons, and passes on to QCommonStyle what
 * the look does not settle. The answers depend on each other: the slider metrics from pixelMetric
 * come back through proxy() in subControlRect, so a proxy style around this one can change them
 * for both. Sizes start from the common ones and are corrected by what the option says; for push
 * buttons and menu items an option of another type leaves the contents size unchanged.
 */
#include "app/style/raziveStyle.h"

#include "setup/setup.h"

#include <QGuiApplication>
#include <QPainter>
#include <QStyleOption>

// How large things are, and how they behave.

bool raziveStyle::isDark(const QPalette& palette) { return palette.window().color().lightness() < 128; }

int raziveStyle::pixelMetric(PixelMetric metric, const QStyleOption* option, const QWidget* widget) const {
    switch (metric) {
        case PM_DefaultFrameWidth:
        case PM_DockWidgetTitleMargin:
            return 1;
        case PM_SliderThickness:
        case PM_SliderLength:
            return 14;
        case PM_MenuBarPanelWidth:
            return 0;
        case PM_ToolBarItemSpacing:
            return 2;
        case PM_ToolBarIconSize:
            return setup::iconSize;
        default:
            return QCommonStyle::pixelMetric(metric, option, widget);
    }
}

int raziveStyle::styleHint(StyleHint hint, const QStyleOption* option, const QWidget* widget,
                           QStyleHintReturn* result) const {
    switch (hint) {
        case SH_MenuBar_AltKeyNavigation:
        case SH_ComboBox_ListMouseTracking:
        case SH_Menu_MouseTracking:
        case SH_MenuBar_MouseTracking:
            return 1;
        case SH_DialogButtonBox_ButtonsHaveIcons:  // the same OK in every dialog
            return 0;
        default:
            return QCommonStyle::styleHint(hint, option, widget, result);
    }
}

// Null means that the style has no picture of its own. standardPixmap and standardIcon both ask
// here, so they cannot disagree.
static const char* pictureFile(QStyle::StandardPixmap picture) {
    if (picture == QStyle::SP_TitleBarNormalButton) return ":/DockNormal.png";
    const bool closes = picture == QStyle::SP_TitleBarCloseButton || picture == QStyle::SP_DockWidgetCloseButton;
    return closes ? ":/DockWidgetClose.png" : nullptr;
}

QPixmap raziveStyle::standardPixmap(StandardPixmap picture, const QStyleOption* option, const QWidget* widget) const {
    if (const char* file = pictureFile(picture)) return QPixmap(file);
    return QCommonStyle::standardPixmap(picture, option, widget);
}

// Qt's sign for tools that found no room is black, on a dark desktop too.
static QIcon inColour(const QIcon& icon, const QBrush& colour) {
    QIcon result;
    // Each size is tinted by itself, so the icon stays sharp at all of them. An icon that names no
    // sizes gives an empty one.
    for (const QSize& size : icon.availableSizes()) {
        QPixmap sign = icon.pixmap(size);
        QPainter painter(&sign);
        // SourceIn keeps the transparency of the sign and replaces its colour; a plain fill would
        // give a full rectangle.
        painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
        painter.fillRect(sign.rect(), colour);
        // The painter must let go of the pixmap before the icon takes it.
        painter.end();
        result.addPixmap(sign);
    }
    return result;
}

QIcon raziveStyle::standardIcon(StandardPixmap picture, const QStyleOption* option, const QWidget* widget) const {
    if (const char* file = pictureFile(picture)) return QIcon(file);
    const QIcon icon = QCommonStyle::standardIcon(picture, option, widget);
    const bool moreTools =
        picture == SP_ToolBarHorizontalExtensionButton || picture == SP_ToolBarVerticalExtensionButton;
    // Without an option the application's palette is used. The conditional makes a temporary
    // palette, and windowText() refers into it; it lives until the end of this statement, so the
    // call must stay inside it.
    return moreTools ? inColour(icon, (option ? option->palette : QGuiApplication::palette()).windowText()) : icon;
}

// --- Sizes ---

static QSize buttonSize(const QStyleOptionButton& button, QSize size) {
    const bool isDefault =
        button.features & (QStyleOptionButton::DefaultButton | QStyleOptionButton::AutoDefaultButton);
    // A default button with text is at least 75 wide: 60 by 23 becomes 75 by 24. One that has only
    // an icon keeps its width.
    if (isDefault && !button.text.isEmpty()) size.setWidth(std::max(size.width(), 75));
    return size + QSize(0, 1);
}

static QSize menuItemSize(const QStyleOptionMenuItem& item, QSize size) {
    if (item.menuItemType == QStyleOptionMenuItem::Separator)
        size = QSize(10, item.text.isEmpty() ? 2 : item.fontMetrics.height());
    // The tab stands between text and shortcut, and it is tested before the submenu, so exactly
    // one of 8, 20 and 22 is added. A plain item 100 wide in a menu with check marks and no icons
    // becomes 100 + 8 + 16 + 2 = 126.
    int width = size.width() + 8;
    if (item.text.contains('\t'))
        width = size.width() + 20;
    else if (item.menuItemType == QStyleOptionMenuItem::SubMenu)
        width = size.width() + 22;
    const int column = item.menuHasCheckableItems ? std::max(item.maxIconWidth, 16) : item.maxIconWidth;
    return QSize(column >= 1 ? width + column + 2 : width, size.height());
}

QSize raziveStyle::sizeFromContents(ContentsType type, const QStyleOption* option, const QSize& contents,
                                    const QWidget* widget) const {
    const auto common = [&] { return QCommonStyle::sizeFromContents(type, option, contents, widget); };
    switch (type) {
        case CT_PushButton:
            if (auto* button = qstyleoption_cast<const QStyleOptionButton*>(option))
                return buttonSize(*button, common());
            return contents;
        case CT_CheckBox:
        case CT_RadioButton:
            return common() + QSize(2, 0);
        case CT_MenuItem:
            if (auto* item = qstyleoption_cast<const QStyleOptionMenuItem*>(option))
                return menuItemSize(*item, common());
            return contents;
        case CT_MenuBarItem:
            // Empty contents stay empty, so the margins do not give room to an item that has
            // nothing to show.
            return contents.isEmpty() ? contents : contents + QSize(16, 6);
        default:
            return common();
    }
}

// --- Sliders ---

// How far the ticks push groove and handle from the middle. The offset is all the room that a handle leaves.
static int besideTicks(const QStyleOptionSlider& slider, int offset) {
    // Ticks on both sides cancel out and leave the middle. In Qt, left and right ticks share the
    // values of above and below, so this serves upright sliders too.
    int aside = 0;
    if (slider.tickPosition & QSlider::TicksAbove) aside += offset / 2;
    if (slider.tickPosition & QSlider::TicksBelow) aside -= offset / 2;
    return aside;
}

static QPoint middle(const QRect& r) { return {(r.left() + r.right()) / 2, (r.top() + r.bottom()) / 2}; }

QRect raziveStyle::subControlRect(ComplexControl control, const QStyleOptionComplex* option, SubControl part,
                                  const QWidget* widget) const {
    QRect r = QCommonStyle::subControlRect(control, option, part, widget);
    if (control == CC_ComboBox && part == SC_ComboBoxEditField)
        return r.adjusted(0, -1, 0, 1);  // the frame is thin: room for the whole height of a letter
    auto* slider = control == CC_Slider ? qstyleoption_cast<const QStyleOptionSlider*>(option) : nullptr;
    if (!slider || (part != SC_SliderGroove && part != SC_SliderHandle)) return r;

    const bool horizontal = slider->orientation == Qt::Horizontal;
    const int aside = besideTicks(*slider, proxy()->pixelMetric(PM_SliderTickmarkOffset, option, widget));
    QPoint centre = middle(slider->rect);
    if (part == SC_SliderGroove) {
        // The thickness must be set before moveCenter, which places the rectangle by its current
        // size.
        horizontal ? r.setHeight(7) : r.setWidth(7);
        centre += horizontal ? QPoint(0, aside + 2) : QPoint(aside, 0);
        r.moveCenter(centre);
        return r;
    }
    // The place along the groove comes from the common rectangle, as it follows the value; only
    // size and place across are set here. In a horizontal slider 30 high at y = 0 the middle is 14
    // and the handle covers rows 7 to 20; ticks above with an offset of 16 move it to 15 to 28.
    const int thickness = proxy()->pixelMetric(PM_SliderThickness), length = proxy()->pixelMetric(PM_SliderLength);
    r.setSize(horizontal ? QSize(length, thickness) : QSize(thickness, length));
    if (horizontal)
        r.moveTop(centre.y() - thickness / 2 + aside);
    else
        r.moveLeft(centre.x() - thickness / 2 + aside);
    return r;
}

#include "moc_raziveStyle.cpp"
