/*
 * Turns the number of a fill style into a brush. The number is an index into one table, whose rows
 * name either a pattern of the toolkit or a texture drawn as text. Textures become one-bit images
 * that the brush repeats over the area.
 */
#include "layers/layer.h"

#include <QBitmap>
#include <QBrush>

namespace {

// A fill of the toolkit, or one cell of a texture, row by row from the top: "x" is painted.
struct fill {
    // Both constructors convert implicitly, which lets a table row be just a pattern or a string.
    // A texture that isn't null decides which of the two getBrush() uses.
    constexpr fill(Qt::BrushStyle b) : brush(b) {}
    constexpr fill(const char* rows) : texture(rows) {}
    Qt::BrushStyle brush = Qt::NoBrush;
    const char* texture = nullptr;
};

// The position is the style number, so a row put in between shifts the meaning of all later
// numbers. Single spaces part the rows of a texture: ".x.. .x.. .x.. .x.." is a cell of 4 by 4.
constexpr fill fills[] = {
    // clang-format off
    {Qt::NoBrush},
    {Qt::Dense7Pattern},
    {Qt::Dense6Pattern},
    {"..x. .... ...x x..."},
    {".x.. ...x x... ..x."},
    {"...x .x.. x.x. .x.."},
    {Qt::Dense5Pattern},
    {".x.. x.x. .x.x x.x."},
    {Qt::Dense4Pattern},
    {Qt::SolidPattern},
    {".... .... xxxx ...."},
    {"xx...... ..xx.... ....xx.. ......xx"},
    {"x.... .x... ..x.. ...x. ....x"},
    {"x... x... .x.. .x.. ..x. ..x. ...x ...x"},
    {".x.. .x.. .x.. .x.."},
    {"...x ...x ..x. ..x. .x.. .x.. x... x..."},
    {"....x ...x. ..x.. .x... x...."},
    {"......xx ....xx.. ..xx.... xx......"},
    {"xxxx x... x... x..."},
    {"x...x .x.x. ..x.. .x.x. x...x"},
    {Qt::HorPattern},
    {"xx.......... ..xx........ ....xx...... ......xx.... ........xx.. ..........xx"},
    {"x....... .x...... ..x..... ...x.... ....x... .....x.. ......x. .......x"},
    {"x..... x..... .x.... .x.... ..x... ..x... ...x.. ...x.. ....x. ....x. .....x .....x"},
    {Qt::VerPattern},
    {".....x .....x ....x. ....x. ...x.. ...x.. ..x... ..x... .x.... .x.... x..... x....."},
    {Qt::BDiagPattern},
    {"..........xx ........xx.. ......xx.... ....xx...... ..xx........ xx.........."},
    {Qt::CrossPattern},
    {Qt::DiagCrossPattern},
    {".x.... xxx... .x.... ....x. ...x.x ....x."},
    {".x.... .x.... .x.... ....x. ....x. ....x."},
    {"...... xxx... ...... ...... ...xxx ......"},
    {"...... xxx... ...... ....x. ....x. ....x."},
    {"x..... .x.... ..x... .....x ....x. ...x.."},
    {".x.... xxx... .x.... ....x. ...xxx ....x."},
    {".x.... x.x... .x.... ....x. ...x.x ....x."},
    {".x... x.x.. .x... ..... ....."},
    {"x.x.. .x... x.x.. ..... ....."},
    {".x... xxx.. .x... ..... ....."},
    // clang-format on
};
// getBrush() checks its index against layer::styles only, so the two have to agree.
static_assert(std::size(fills) == layer::styles);

// The first row sets the width; a shorter one further down would be read past its end.
QBitmap bitmap(const QString& texture) {
    const QStringList rows = texture.split(' ');
    QImage image(int(rows[0].size()), int(rows.size()), QImage::Format_MonoLSB);
    // A QBitmap takes black as set and white as unset, so the pixels with index 1, the "x", are
    // those painted.
    image.setColorTable({qRgb(255, 255, 255), qRgb(0, 0, 0)});
    for (int y = 0; y < image.height(); ++y)
        for (int x = 0; x < image.width(); ++x) image.setPixel(x, y, rows[y][x] == 'x');
    return QBitmap::fromImage(image);
}

}  // namespace

QBrush layer::getBrush(int style) {
    if (style < 0 || style >= styles) return {};
    const fill& f = fills[style];
    if (!f.texture) return QBrush(f.brush);
    QBrush brush;
    // With a bitmap as texture, the set pixels take the colour of the brush, which the caller can
    // still choose.
    brush.setTexture(bitmap(f.texture));
    return brush;
}
