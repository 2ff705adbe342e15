/*
 * Checks one layer by itself: the brush behind a style number, the colour made from three ints,
 * and the parameter list that a type brings along and that later writes can't lengthen.
 */
#include "layers/layer.h"

#include <QBitmap>
#include <QBrush>

// The rows of a brush's texture, "x" for painted.
static QStringList texture(int style) {
    const QImage image = layer::getBrush(style).texture().toImage();
    QStringList rows;
    for (int y = 0; y < image.height(); ++y) {
        rows << "";
        // The set pixels of a bitmap turn black in the image, so grey 0 means painted.
        for (int x = 0; x < image.width(); ++x) rows.back() += qGray(image.pixel(x, y)) ? '.' : 'x';
    }
    return rows;
}

TEST(Layer, FillStyles) {
    EXPECT_EQ(layer::getBrush(9).style(), Qt::SolidPattern);
    for (int nothing : {-1, 0, 40, 57}) EXPECT_EQ(layer::getBrush(nothing).style(), Qt::NoBrush) << nothing;
    EXPECT_EQ(layer::getBrush(21).style(), Qt::TexturePattern);
    EXPECT_EQ(texture(21).join('/'), "xx........../..xx......../....xx....../......xx..../........xx../..........xx");
    EXPECT_TRUE(layer::getBrush(21).texture().isQBitmap()) << "else it ignores the brush colour";
}

TEST(Layer, ColourTakesTheLowBits) {
    layer l;
    // Components are masked, not clamped: 300 & 255 is 44, and -1 & 255 is 255.
    l.setColor(300, -1, 0);
    EXPECT_EQ(l.pen.color(), QColor(44, 255, 0));
}

TEST(Layer, TypeBringsItsParameters) {
    layer l;
    EXPECT_EQ(l.getTypeParameter(0), -1);
    l.setType(1);
    EXPECT_EQ(l.typeParameters, QList<int>({0, 1, 500, 500, 500, 0}));
    l.setType(layerTypesType::conductor);
    l.setTypeParameter(1, 70);
    // A conductor has the indices 0 to 2, so 3 and -1 are ignored.
    l.setTypeParameter(3, 5);
    l.setTypeParameter(-1, 5);
    EXPECT_EQ(l.typeParameters, QList<int>({0, 70, 1000}));
    l.setType(7);
    EXPECT_EQ(l.getType(), 0);
    EXPECT_TRUE(l.typeParameters.isEmpty());
}
