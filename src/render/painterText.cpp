#include "geometry/rounding.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"

#include FT_OUTLINE_H

#include <array>
#include <numbers>

// Texts as bitmaps of a size in pixels, which FreeType turns and mirrors.
namespace {

constexpr int largest = 4096;  // pixels; a letter of that size already covers any screen

int letterHeight(int size) { return std::clamp(truncate(size * 1.25), 0, largest); }

FT_Matrix turned(const strans& text, const strans& view) {
    const bool mirrored = text.mirror_x == view.mirror_x;
    const double degrees = mirrored ? text.angle - view.angle : text.angle + view.angle;
    const double a = degrees / 180 * std::numbers::pi;
    const auto fixed = [](double v) { return FT_Fixed(v * 65536); };
    FT_Matrix m{fixed(std::cos(a)), fixed(-std::sin(a)), fixed(std::sin(a)), fixed(std::cos(a))};
    if (mirrored) {
        m.yx = -m.yx;
        m.yy = -m.yy;
    }
    return m;
}

}  // namespace

// Calls draw(bitmap, x, y) for each letter and moves the pen to the next one.
template <class Draw>
void raziveImagePainter::writeLetters(const QString& text, int size, const strans& t, QPoint* pen, Draw draw) {
    FT_Matrix matrix = turned(t, trans);
    const int height = letterHeight(size);
    std::array<FT_Face, 2> prepared{};
    for (QChar letter : text) {
        const glyph g = find(letter);
        if (g.face != prepared[0] && g.face != prepared[1]) {
            FT_Set_Pixel_Sizes(g.face, 0, height);
            FT_Set_Transform(g.face, &matrix, nullptr);
            prepared[prepared[0] != nullptr] = g.face;
        }
        if (FT_Load_Glyph(g.face, g.index, FT_LOAD_MONOCHROME | FT_LOAD_NO_HINTING) != 0) continue;
        const FT_GlyphSlot slot = g.face->glyph;
        if (!draw(slot, *pen)) continue;
        *pen += QPoint(int(slot->advance.x >> 6), -int(slot->advance.y >> 6));
    }
    for (FT_Face face : prepared)
        if (face) FT_Set_Transform(face, nullptr, nullptr);
}

void raziveImagePainter::drawText(const QString& text, int size, QPoint position, const strans& t, unsigned int color) {
    if (!available()) return;
    QPoint pen = pixel(position);
    // No letter is wider than two heights, so this text ends before it reaches the picture.
    const double reach = 2.0 * letterHeight(size) * (text.size() + 1);
    if (pen.x() + reach < window.left || pen.x() - reach > window.right || pen.y() + reach < window.top ||
        pen.y() - reach > window.bottom)
        return;
    writeLetters(text, size, t, &pen, [&](FT_GlyphSlot slot, QPoint at) {
        // Letters outside the picture only move the pen.
        FT_BBox box;
        FT_Outline_Get_CBox(&slot->outline, &box);
        const bool seen = slot->format == FT_GLYPH_FORMAT_OUTLINE && at.x() + (box.xMax >> 6) + 1 >= window.left &&
                          at.x() + (box.xMin >> 6) <= window.right && at.y() - (box.yMin >> 6) >= window.top &&
                          at.y() - (box.yMax >> 6) - 1 <= window.bottom;
        if (!seen) return true;
        if (FT_Render_Glyph(slot, FT_RENDER_MODE_MONO) != 0) return false;
        drawBitmap(slot->bitmap, at.x() + slot->bitmap_left, at.y() - slot->bitmap_top, color);
        return true;
    });
    image->markChanged();
}

QPoint raziveImagePainter::textLength(const QString& text, int size, const strans& t) {
    if (!available()) return {};
    QPoint pen;
    writeLetters(text, size, t, &pen, [](FT_GlyphSlot, QPoint) { return true; });
    return QPoint(truncate(pen.x() / trans.magnification), truncate(pen.y() / trans.magnification));
}
