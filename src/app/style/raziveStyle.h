/*
 * Declares a Qt style that works as a set of questions: Qt calls the public overrides with an
 * element, an option and perhaps a widget, and each one picks the answer for that element.
 * Painting goes from there to private helpers for single parts, and many surfaces end in rect()
 * with a number. The object keeps nothing between calls but its constant colours, and its methods
 * are const or static, so what differs from one call to the next has to come in through the
 * arguments.
 */
#pragma once

#include <QCommonStyle>

// The program's own look: translucent gradients over the palette's colours, blue-grey bevelled buttons, orange marks
// for what is chosen. What it does not draw itself is drawn by QCommonStyle.
class raziveStyle : public QCommonStyle {
    Q_OBJECT

 public:
    void drawPrimitive(PrimitiveElement element, const QStyleOption* option, QPainter* painter,
                       const QWidget* widget = nullptr) const override;
    void drawControl(ControlElement element, const QStyleOption* option, QPainter* painter,
                     const QWidget* widget = nullptr) const override;
    void drawComplexControl(ComplexControl control, const QStyleOptionComplex* option, QPainter* painter,
                            const QWidget* widget = nullptr) const override;
    // Starts from the common rectangle and changes only the edit field of a combo box and the
    // groove and handle of a slider.
    QRect subControlRect(ComplexControl control, const QStyleOptionComplex* option, SubControl part,
                         const QWidget* widget = nullptr) const override;
    int pixelMetric(PixelMetric metric, const QStyleOption* option = nullptr,
                    const QWidget* widget = nullptr) const override;
    QSize sizeFromContents(ContentsType type, const QStyleOption* option, const QSize& contents,
                           const QWidget* widget = nullptr) const override;
    int styleHint(StyleHint hint, const QStyleOption* option = nullptr, const QWidget* widget = nullptr,
                  QStyleHintReturn* result = nullptr) const override;
    QPixmap standardPixmap(StandardPixmap picture, const QStyleOption* option = nullptr,
                           const QWidget* widget = nullptr) const override;
    QIcon standardIcon(StandardPixmap picture, const QStyleOption* option = nullptr,
                       const QWidget* widget = nullptr) const override;

    // Paints one of the numbered looks (looks.cpp lists them). Leaves its pen and brush in the painter; an unknown
    // number paints nothing.
    void rect(QRect r, QPainter* painter, int look) const;
    // Paints a bevel with tighter corners that has no number among the looks; orangeRect is the
    // same as look 50. Both leave pen and brush behind as rect() does.
    void blueRect(QRect r, QPainter* painter) const;
    void orangeRect(QRect r, QPainter* painter) const;

    // rect() copies these into its table at the first call, so they have to stay constant and
    // equal in every object; a colour that could change later would not reach the numbered looks.
    const QColor orangeFill{255, 200, 0}, orangeFrame{146, 102, 3}, orangeLight{255, 242, 60}, orangeShade{200, 161, 2};
    const QColor blueFill{167, 184, 206}, blueFrame{67, 95, 126}, blueLight{188, 200, 220}, blueShade{136, 157, 182};

 private:
    // Judges the palette it is given, so a widget with its own colours gets a fitting focus frame.
    static bool isDark(const QPalette& palette);
    // Takes the palette by value, so the one in the caller's option is not touched.
    static QPalette onOrange(QPalette palette);
    // Outlines the option's rectangle without filling it and restores the painter, so it can be
    // laid over a finished frame.
    void drawFocus(const QStyleOption* option, QPainter* painter) const;
    void drawToolPanel(const QStyleOption* option, QPainter* painter, const QWidget* widget) const;
    // Needs at least 2 pixels of room, or 4 when disabled; with less it paints nothing.
    void drawArrow(PrimitiveElement element, const QStyleOption* option, QPainter* painter) const;

    // The word class declares the option type on the spot, which spares including its header. The
    // declaration holds for the lines after it, so the first line that names a type has to stay
    // ahead of the others.
    void drawButtonBevel(const class QStyleOptionButton* button, QPainter* painter, const QWidget* widget) const;
    // The option comes by value, so changes to it stay inside. Its full type is needed only where
    // the method is defined or called.
    void drawButtonLabel(QStyleOptionButton button, QPainter* painter, const QWidget* widget) const;
    void drawTab(const class QStyleOptionTab* tab, QPainter* painter, const QWidget* widget) const;
    void drawMenuItem(const class QStyleOptionMenuItem* item, QPainter* painter, const QWidget* widget) const;
    void drawMenuBarItem(const QStyleOption* option, QPainter* painter, const QWidget* widget) const;
    void drawMenuText(const QStyleOptionMenuItem* item, int column, QPainter* painter) const;
    void drawMenuCheck(const QStyleOptionMenuItem* item, const QRect& column, QPainter* painter,
                       const QWidget* widget) const;
    void drawDockTitle(const QStyleOption* option, QPainter* painter) const;
    void drawScrollArrow(ControlElement element, const QStyleOption* option, QPainter* painter,
                         const QWidget* widget) const;

    void drawSpinBox(const class QStyleOptionSpinBox* box, QPainter* painter, const QWidget* widget) const;
    void drawComboBox(const class QStyleOptionComboBox* box, QPainter* painter, const QWidget* widget) const;
    // Declares QStyleOptionSlider for the two slider methods below as well.
    void drawScrollBar(const class QStyleOptionSlider* bar, QPainter* painter, const QWidget* widget) const;
    void drawSlider(const QStyleOptionSlider* slider, QPainter* painter, const QWidget* widget) const;
    void drawSliderGroove(const QStyleOptionSlider* slider, QPainter* painter, const QWidget* widget) const;
    void drawToolButton(const class QStyleOptionToolButton* button, QPainter* painter, const QWidget* widget) const;
    void drawGroupBox(const class QStyleOptionGroupBox* box, QPainter* painter, const QWidget* widget) const;
};
