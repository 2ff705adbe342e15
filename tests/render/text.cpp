/*
 * Checks how text becomes outlines, bitmaps, lines or pixels, depending on its size in units and
 * on the screen. Outlines are tested through a textRender alone, by the number, extent and signed
 * area of its polygons; other tests paint on a canvas, whose pixels are counted or searched. The
 * choice of fonts is a setting shared by the tests, so a test that changes setup::font resets the
 * renderer before it draws again.
 */
#include "render/canvas.h"

#include "database/cell.h"
#include "database/cellref.h"
#include "database/txt.h"
#include "geometry/signedArea.h"
#include "letterArea.h"

#include <gtest/gtest.h>

#include <QScopedValueRollback>

namespace {

QRect extentOf(const QList<pointArray>& letters) {
    QRect all = QPolygon(letters.value(0)).boundingRect();
    for (const pointArray& p : letters) all |= QPolygon(p).boundingRect();
    return all;
}

struct font : testing::Test {
    // What reset() clears belongs to the class and not to this one object. It is called before and
    // after a test, so that fonts chosen under another setting don't reach the next one.
    font() { textRender::reset(); }
    ~font() { textRender::reset(); }
    textRender render;
};

}  // namespace

TEST_F(font, textsBelowTwentyUnitsHaveNoOutlines) {
    ASSERT_TRUE(render.available()) << "no built-in font";
    // The limit lies between 18 and 19 units: at 18 nothing comes back, at 19 there are outlines.
    EXPECT_TRUE(render.renderText("H", 18, 8, {0, 0}, {}).isEmpty());
    EXPECT_FALSE(render.renderText("H", 19, 8, {0, 0}, {}).isEmpty());
    EXPECT_TRUE(render.renderText("", 1000, 8, {0, 0}, {}).isEmpty());
}

TEST_F(font, holesAreJoinedToTheirLetters) {
    // A hole costs no polygon of its own: o and 8 are one each. Separate parts do count, so i has
    // 2 and % has 3, and a space adds none. Chip makes 1 + 1 + 2 + 1 = 5, and 0A8 another 3.
    for (const auto& [text, polygons] :
         {std::pair("o", 1), {"8", 1}, {"i", 2}, {"%", 3}, {"a b", 2}, {"Chip 0A8", 8}}) {
        const QList<pointArray> letters = render.renderText(text, 20000, 8, {0, 0}, {});
        EXPECT_EQ(letters.size(), polygons) << text;
        // As they come, and as shapes of a design.
        double covered = 0, drawn = 0;
        for (pointArray p : letters) {
            EXPECT_EQ(p.first(), p.last());
            // Areas are added with their signs, so a polygon that ran the wrong way round would
            // lower the sum.
            covered += signedArea(p);
            p.clean();
            drawn += signedArea(p);
        }
        const double expected = letterArea(text, 20000);
        EXPECT_NEAR(covered, expected, expected / 200) << text;
        EXPECT_NEAR(drawn, expected, expected / 200) << text;
    }
}

TEST_F(font, alignmentsHangTheTextOnItsAnchor) {
    // With 8 the baseline lies on the anchor; 0 hangs the text a full height of 10900 below that,
    // and 4 half of it, 5450. Where 8 begins at the anchor, 9 is centred on it and 10 ends there.
    const int size = 10000, height = 10900;  // from the baseline to the top of the font
    const QRect plain = extentOf(render.renderText("HH", size, 8, {0, 0}, {}));
    EXPECT_NEAR(plain.top(), 0, 2);
    EXPECT_EQ(extentOf(render.renderText("HH", size, 0, {0, 0}, {})).top(), plain.top() - height);
    EXPECT_EQ(extentOf(render.renderText("HH", size, 4, {0, 0}, {})).top(), plain.top() - height / 2);
    const QRect right = extentOf(render.renderText("HH", size, 10, {0, 0}, {}));
    EXPECT_NEAR(right.right(), -plain.left(), 20) << "H is nearly symmetrical";
    const QRect centre = extentOf(render.renderText("HH", size, 9, {500, 700}, {}));
    EXPECT_NEAR(centre.center().x(), 500, 10);
    EXPECT_EQ(centre.top(), plain.top() + 700);
}

TEST_F(font, textsAreTurnedFirstAndThenMirrored) {
    strans t;
    t.rotate(-90);
    t.toggleMirror_x();
    // The order shows in the direction: mirrored first and then turned, the text would run to the
    // other side of y = 0. Qt's bottom() is the greatest y, so the whole text must lie at or below
    // 0.
    const QRect down = extentOf(render.renderText("HHHH", 1000, 8, {0, 0}, t));
    EXPECT_LE(down.bottom(), 0);
    EXPECT_LT(down.width(), down.height());
}

TEST_F(font, theSettingsChooseAmongTheFonts) {
    const QString before = setup::font;
    const auto width = [this](const char* choice) {
        setup::font = choice;
        textRender::reset();
        return extentOf(render.renderText("Hi", 10000, 8, {0, 0}, {})).width();
    };
    // A number too high or a missing file falls back to the first font. The last check therefore
    // needs that DejaVu file on the machine.
    const int first = width("");
    EXPECT_EQ(width("0"), first);
    EXPECT_EQ(width("7"), first);
    EXPECT_EQ(width("/no/such/font.ttf"), first);
    EXPECT_NE(width("2"), first);
    EXPECT_NE(width("/usr/share/fonts/truetype/dejavu/DejaVuSans.ttf"), first);
    setup::font = before;
    textRender::reset();
}

TEST_F(font, otherFontsLendWhatOneLacks) {
    const auto area = [this](const QString& text) {
        double covered = 0;
        for (const pointArray& p : render.renderText(text, 20000, 8, {0, 0}, {})) covered += signedArea(p);
        return covered;
    };
    const QString box = QChar(0xE000);
    EXPECT_NE(area("ა"), area(box)) << "a font of the system has it";
    const QScopedValueRollback ocr(setup::font, QStringLiteral("2"));
    textRender::reset();
    // Areas go with the square of the size: the factor is about 0.864, so a letter covers about
    // 0.746 of what letterArea() gives.
    const double smaller = (1000 / 1048.0) / (2048 / 1854.0);  // both fonts get the same ascent
    for (const QString letter : {"é", "Ѳ"}) {                  // the second one's hole comes before its outline
        const double expected = letterArea(letter, 20000) * smaller * smaller;
        EXPECT_NEAR(area(letter), expected, expected / 200) << letter.toStdString();
    }
}

TEST_F(font, deepSettingsDontExplode) {
    const int before = setup::fontIteration;
    setup::fontIteration = 99;
    EXPECT_LT(render.renderText("o", 100, 8, {0, 0}, {}).value(0).size(), 100000);
    setup::fontIteration = before;
}

TEST_F(font, smallTextsAreBitmapsLinesOrPixels) {
    layers::calLayerColor();
    // The size on the screen is width times scale: 100 * 0.02 = 2 pixels, and a line of 280 units
    // is then 5.6 pixels long, hence 5 or 6. The same text vanishes when the detail is raised from
    // 3 to 4.
    struct {
        int width;
        double scale;
        int detail, least, most;
    } cases[] = {
        {100, 0.15, 1, 60, 300},   // 15 pixels high
        {100, 0.02, 3, 5, 6},      // 2 pixels: a line of 280 units
        {100, 0.02, 4, 0, 0},      //
        {-12, 0.001, 1, 60, 300},  // always 12 pixels
        {0, 1, 1, 1, 300},         // the default
    };
    for (const auto& e : cases) {
        canvas c;
        strans view;
        view.translate(10, 50);
        view.setMirror_x();
        view.scale(e.scale);
        c.image.setDrawTrans(view);
        c.painter.detail = e.detail;
        txt text(1, {0, 0}, "ABCD");
        text.width = e.width;
        text.presentation = 8;
        text.paint(&c.painter);
        EXPECT_GE(c.count(), e.least) << e.width << " at " << e.scale;
        EXPECT_LE(c.count(), e.most) << e.width << " at " << e.scale;
    }
}

TEST_F(font, labelsStandOutAtAnyResolution) {
    layers::calLayerColor();
    for (const int ratio : {1, 2}) {
        canvas c;
        c.image.isCanvas = true;
        c.image.pixelRatio = ratio;
        strans view;
        view.translate(10, 50);
        view.setMirror_x();
        c.image.setDrawTrans(view);
        txt text(1, {0, 0}, "AB");
        text.width = -12;
        text.presentation = 8;
        text.paint(&c.painter);
        const unsigned int own = c.painter.getColor(1);
        const auto all = c.inner();
        EXPECT_GT(std::ranges::count(all, c.painter.letterColor(own) & 0xFFFFFF), 20) << ratio;
        EXPECT_EQ(std::ranges::count(all, own & 0xFFFFFF), 0) << ratio;
    }
}

TEST_F(font, textsStayUprightWhereverTheyAre) {
    layers::calLayerColor();
    const QScopedValueRollback upright(setup::ignoreTextTrans, true);
    for (const int width : {-15, 15, 50})
        for (const bool isMirrored : {false, true})
            for (const int angle : {0, 30, 90, 180, 270}) {
                canvas c;
                strans view;
                view.translate(49, 49);
                view.setMirror_x();
                c.image.setDrawTrans(view);
                cell part;
                // An L has ink in three corners of its box and none at the top right. Turned by
                // 180 degrees it would lack the bottom left instead, mirrored the top left, and
                // turned by 90 it would be wider than high, so the checks below tell these
                // positions apart.
                element* const text = part.addText(1, {0, 0}, "L");
                text->setWidth(width);
                text->setPresentation(5);  // around its place
                text->rotate(60);
                cellref placed(&part, {0, 0});
                placed.rotate(angle);
                if (isMirrored) placed.toggleMirrorx();
                placed.paint(&c.painter);
                QRect all;
                for (int x = 1; x < 97; x++)
                    for (int y = 1; y < 97; y++)
                        if (c.drawn(x, y)) all |= QRect(x, y, 1, 1);
                const auto isInk = [&](QPoint p) {
                    bool isNear = false;
                    for (const int x : {-1, 0, 1})
                        for (const int y : {-1, 0, 1})
                            isNear |= all.contains(p + QPoint(x, y)) && c.drawn(p.x() + x, p.y() + y);
                    return isNear;
                };
                EXPECT_GT(all.height(), all.width());
                EXPECT_TRUE(isInk(all.topLeft()) && isInk(all.bottomLeft()) && isInk(all.bottomRight()) &&
                            !isInk(all.topRight()))
                    << width << ' ' << isMirrored << ' ' << angle;
            }
}

TEST_F(font, lengthsAreThoseOfTheLetters) {
    canvas c;
    strans upright;  // the view isn't mirrored
    upright.toggleMirror_x();
    const QPoint length = c.painter.textLength("HHH", 12, upright, c.painter.trans);
    EXPECT_GT(length.x(), 25);
    EXPECT_EQ(length.y(), 0);
    EXPECT_EQ(c.painter.textLength("", 12, upright, c.painter.trans), QPoint(0, 0));
    c.painter.drawText("HHH", 12, {10, 50}, upright, canvas::red);
    // Columns are visited from left to right, so the last hit is the right end of the text.
    int last = 0;
    for (int x = 0; x < 98; x++)
        for (int y = 0; y < 98; y++)
            if (c.drawn(x, y)) last = x;
    EXPECT_NEAR(last, 10 + length.x(), 3);
}
