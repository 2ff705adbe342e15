/*
 * Paints controls with raziveStyle into small images and compares pixels, so that focus, selection
 * and disabled text are known to be visible without fixing how they look. The helper painted()
 * supplies the image, and a lambda in most tests varies one thing between two pictures, so a
 * difference can come only from that. Other tests measure sizes and colours, or merely require
 * that painting into tiny rectangles ends without a crash.
 */
#include "app/style/raziveStyle.h"

#include <gtest/gtest.h>

#include <QComboBox>
#include <QPainter>
#include <QStyleOption>

namespace {

// Each picture starts with the same size and background, so two of them are equal when the same
// things were drawn.
template <typename Paint>
QImage painted(Paint paint) {
    QImage picture(120, 40, QImage::Format_ARGB32);
    picture.fill(QGuiApplication::palette().window().color());
    QPainter painter(&picture);
    paint(&painter);
    return picture;
}

// Whoever works with the keyboard must see where it is.
TEST(raziveStyle, showsWhichControlHasTheKeyboard) {
    const raziveStyle style;
    // The option is taken by value, so setting its rectangle and state leaves the caller's copy
    // unchanged for the second picture.
    const auto draw = [&](auto element, auto option, bool focused) {
        option.rect = QRect(5, 5, 100, 25);
        option.state = QStyle::State_Enabled | (focused ? QStyle::State_HasFocus : QStyle::State_None);
        return painted([&](QPainter* p) {
            // The enum type of the element picks the drawing function at compile time. The
            // branches not taken are discarded, which they must be, as an option without
            // subControls would not compile in the first one.
            if constexpr (std::is_same_v<decltype(element), QStyle::ComplexControl>) {
                // A complex control draws only the parts named here, so all are requested.
                option.subControls = QStyle::SC_All;
                style.drawComplexControl(element, &option, p);
            } else if constexpr (std::is_same_v<decltype(element), QStyle::ControlElement>) {
                style.drawControl(element, &option, p);
            } else {
                style.drawPrimitive(element, &option, p);
            }
        });
    };
    // Two pictures that differ in State_HasFocus alone must not be equal.
    const auto differs = [&](auto element, auto option) {
        return draw(element, option, true) != draw(element, option, false);
    };
    EXPECT_TRUE(differs(QStyle::CE_PushButton, QStyleOptionButton()));
    QStyleOptionSpinBox number;
    number.frame = true;
    EXPECT_TRUE(differs(QStyle::CC_SpinBox, number));
    EXPECT_TRUE(differs(QStyle::CC_Slider, QStyleOptionSlider()));
    EXPECT_TRUE(differs(QStyle::CC_ToolButton, QStyleOptionToolButton()));
    EXPECT_TRUE(differs(QStyle::CC_ComboBox, QStyleOptionComboBox()));
    EXPECT_TRUE(differs(QStyle::PE_FrameLineEdit, QStyleOptionFrame()));
    QStyleOptionButton check;
    check.text = "check";
    EXPECT_TRUE(differs(QStyle::CE_CheckBox, check));
    EXPECT_TRUE(differs(QStyle::CE_RadioButton, check));
}

// An underscore that is cut off looks like a blank.
TEST(raziveStyle, listsShowTheirTextInFullHeight) {
    raziveStyle style;
    QComboBox list;
    list.setStyle(&style);
    QStyleOptionComboBox option;
    option.initFrom(&list);
    // The size hint is the height a layout would normally grant, so the text has to fit without
    // extra room.
    option.rect.setSize(list.sizeHint());
    const QRect field = style.subControlRect(QStyle::CC_ComboBox, &option, QStyle::SC_ComboBoxEditField, &list);
    // The font height includes the descent, where the underscore lies.
    EXPECT_GE(field.height(), list.fontMetrics().height());
}

TEST(raziveStyle, tellsWhatIsChosen) {
    const raziveStyle style;
    const auto mark = [&](QStyle::PrimitiveElement element, QStyle::State state) {
        QStyleOptionButton option;
        option.rect = QRect(5, 5, 13, 13);
        option.state = state | QStyle::State_Enabled;
        return painted([&](QPainter* p) { style.drawPrimitive(element, &option, p); });
    };
    // Box, radio button and tool button panel each have to look different when on and when off.
    for (auto element : {QStyle::PE_IndicatorCheckBox, QStyle::PE_IndicatorRadioButton, QStyle::PE_PanelButtonTool})
        EXPECT_NE(mark(element, QStyle::State_On), mark(element, QStyle::State_Off)) << element;
}

TEST(raziveStyle, menusTellTheirSelectedEntry) {
    const raziveStyle style;
    const auto entry = [&](QStyle::State state) {
        QStyleOptionMenuItem item;
        item.rect = QRect(0, 0, 120, 25);
        // In a menu entry the tab separates the text from the shortcut shown at the right.
        item.text = "Save\tS";
        item.state = state;
        return painted([&](QPainter* p) { style.drawControl(QStyle::CE_MenuItem, &item, p); });
    };
    EXPECT_NE(entry(QStyle::State_Enabled), entry(QStyle::State_Enabled | QStyle::State_Selected));
    EXPECT_EQ(entry({}), entry(QStyle::State_Selected));  // a disabled one can't be chosen
}

TEST(raziveStyle, theSignForFurtherToolsHasTheColourOfTexts) {
    QStyleOption option;
    // White is the one colour with a lightness of 255, so a pixel of any other colour gives itself
    // away below.
    option.palette.setColor(QPalette::WindowText, Qt::white);
    for (auto sign : {QStyle::SP_ToolBarHorizontalExtensionButton, QStyle::SP_ToolBarVerticalExtensionButton}) {
        const QImage picture = raziveStyle().standardIcon(sign, &option).pixmap(16, 16).toImage();
        // Transparent pixels are skipped, so an empty icon would pass the colour check. The count
        // of more than 5 drawn pixels rules that out.
        int drawn = 0;
        for (int y = 0; y < picture.height(); ++y)
            for (int x = 0; x < picture.width(); ++x)
                if (const QColor pixel = picture.pixelColor(x, y); pixel.alpha()) {
                    ++drawn;
                    EXPECT_EQ(pixel.lightness(), 255);
                }
        EXPECT_GT(drawn, 5);
    }
}

TEST(raziveStyle, titlesOfDisabledGroupsCanBeRead) {
    const raziveStyle style;
    const auto title = [&](const QString& text) {
        QStyleOptionGroupBox group;
        group.rect = QRect(0, 0, 120, 40);
        group.text = text;
        group.subControls = QStyle::SC_GroupBoxLabel;
        // The colours come from the palette's current group, so it is switched to the disabled
        // one.
        group.palette.setCurrentColorGroup(QPalette::Disabled);
        return painted([&](QPainter* p) { style.drawComplexControl(QStyle::CC_GroupBox, &group, p); });
    };
    // A blank title gives the same group box without visible letters, so only the letters differ
    // between the two pictures.
    const QImage empty = title(" "), written = title("HHHH");
    int contrast = 0;
    for (int y = 0; y < written.height(); ++y)
        for (int x = 0; x < written.width(); ++x)
            contrast = std::max(contrast, qGray(empty.pixel(x, y)) - qGray(written.pixel(x, y)));
    EXPECT_GT(contrast, 80);
}

// Painters draw into whatever is left of a squeezed window.
TEST(raziveStyle, drawsIntoTinyRectangles) {
    const raziveStyle style;
    // Starts at -1, where the rectangle is invalid, and passes through 0, where it is empty, up to
    // 7 pixels. Code that subtracts a margin from the size gets negative numbers here.
    for (int size = -1; size < 8; ++size) {
        QStyleOptionButton option;
        option.rect = QRect(5, 5, size, size);
        for (auto state : {QStyle::State_None, QStyle::State_Enabled})
            painted([&](QPainter* p) {
                // On, both enabled and disabled, so that marks inside the indicators are drawn,
                // too.
                option.state = state | QStyle::State_On;
                // The range begins below zero on purpose: a number without a look of its own must
                // be survived as well.
                for (int look = -1; look < 70; ++look) style.rect(option.rect, p, look);
                for (auto e : {QStyle::PE_IndicatorArrowUp, QStyle::PE_IndicatorCheckBox,
                               QStyle::PE_IndicatorToolBarHandle, QStyle::PE_IndicatorToolBarSeparator})
                    style.drawPrimitive(e, &option, p);
            });
    }
}

}  // namespace
