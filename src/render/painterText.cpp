/*
 * Draws and measures texts letter by letter. Drawing, frame and length all go through write(), so
 * they agree about where letters lie. Bitmaps come from a cache, which draw() fills by letting
 * FreeType turn and render a glyph.
 */
#include "geometry/rounding.h"
#include "render/raziveImage.h"
#include "render/raziveImagePainter.h"

#include FT_OUTLINE_H

#include <numbers>

// Texts as bitmaps of a size in pixels, which FreeType turns and mirrors.
FT_Matrix textRender::turned(const strans& text, const strans& view) {
    // With equal mirror flags the angles are subtracted and the lower row changes its sign: 0
    // degrees gives 1, 0, 0, -1. With different flags 30 and 60 degrees add up to 90.
    const bool mirrored = text.mirror_x == view.mirror_x;
    const double degrees = mirrored ? text.angle - view.angle : text.angle + view.angle;
    const double a = degrees / 180 * std::numbers::pi;
    // FreeType wants 16.16 fixed point, where 65536 is one. The cast also cuts the tiny rest that
    // the cosine of 90 degrees has to 0.
    const auto fixed = [](double v) { return FT_Fixed(v * 65536); };
    FT_Matrix m{fixed(std::cos(a)), fixed(-std::sin(a)), fixed(std::sin(a)), fixed(std::cos(a))};
    if (mirrored) {
        m.yx = -m.yx;
        m.yy = -m.yy;
    }
    return m;
}

int textRender::letterHeight(int size) {
    constexpr int largest = 4096;  // pixels; a letter of that size already covers any screen
    return std::clamp(truncate(size * 1.25), 0, largest);
}

// No letter is wider than two heights.
bool textRender::misses(const QRect& area, const QString& text, int size, QPoint start) {
    // A text can run in any direction, so the reach counts to all sides: size 8 is 10 pixels high,
    // and three letters reach 80.
    const double reach = 2.0 * letterHeight(size) * (text.size() + 1);
    return start.x() + reach < area.left() || start.x() - reach > area.right() || start.y() + reach < area.top() ||
           start.y() - reach > area.bottom();
}

textRender::bitmap textRender::draw(QChar letter, int height, FT_Matrix matrix) {
    const glyph g = find(letter);
    bitmap result;
    FT_Set_Pixel_Sizes(g.face, 0, height);
    FT_Set_Transform(g.face, &matrix, nullptr);
    const bool isLoaded = FT_Load_Glyph(g.face, g.index, FT_LOAD_MONOCHROME | FT_LOAD_NO_HINTING) == 0;
    // The transform stays with the face, so it is taken back even when loading failed.
    FT_Set_Transform(g.face, nullptr, nullptr);
    const FT_GlyphSlot slot = g.face->glyph;
    if (!isLoaded || (slot->format == FT_GLYPH_FORMAT_OUTLINE && FT_Render_Glyph(slot, FT_RENDER_MODE_MONO) != 0))
        return result;
    // Advances are in 1/64 pixel, 640 for 10 pixels, and FreeType's y goes up while the picture's
    // goes down.
    result.advance = QPoint(int(slot->advance.x >> 6), -int(slot->advance.y >> 6));
    if (slot->format != FT_GLYPH_FORMAT_BITMAP) return result;
    const FT_Bitmap& b = slot->bitmap;
    result.corner = QPoint(slot->bitmap_left, -slot->bitmap_top);
    result.width = int(b.width);
    result.height = int(b.rows);
    result.rowLength = b.pitch;
    // The next glyph loaded overwrites the slot, hence the copy.
    result.bits.assign(b.buffer, b.buffer + std::size_t(b.rows) * b.pitch);
    return result;
}

// Drawings have few sizes and directions of texts, and millions of letters.
const textRender::bitmap& textRender::bitmapOf(QChar letter, int height, const FT_Matrix& m) {
    if (lender) return lender->bitmapOf(letter, height, m);
    constexpr std::size_t room = 4 << 20;
    // Clearing ends the references returned before, so use one before asking for the next.
    if (bytes > room) {
        drawn.clear();
        bytes = 0;
    }
    const auto [place, isNew] = drawn.try_emplace({letter, height, m.xx, m.xy, m.yx, m.yy});
    if (isNew) {
        place->second = draw(letter, height, m);
        // The fixed part counts too, or blanks without bits would fill the map unnoticed.
        bytes += place->second.bits.size() + sizeof(bitmap);
    }
    return place->second;
}

void raziveImagePainter::drawText(const QString& text, int size, QPoint position, const strans& t, unsigned int color) {
    const QPoint start = pixel(position);
    if (misses(QRect(QPoint(window.left, window.top), QPoint(window.right, window.bottom)), text, size, start)) return;
    write(text, size, start, t, trans, [&](const bitmap& b, QPoint corner) { drawBitmap(b, corner, color); });
    image->markChanged();
}

QRect textRender::bitmapFrame(const QString& text, int size, const strans& trans, const strans& view) {
    // Relative to the start of the text. Bitmaps of no size are null rectangles, which the union
    // ignores.
    QRect all;
    write(text, size, {}, trans, view,
          [&all](const bitmap& b, QPoint corner) { all |= QRect(corner, QSize(b.width, b.height)); });
    return all;
}

QPoint textRender::textLength(const QString& text, int size, const strans& trans, const strans& view) {
    const QPoint end = write(text, size, {}, trans, view, [](const bitmap&, QPoint) {});
    // From pixels back to database units: 50 pixels at a magnification of 0.5 are 100.
    return QPoint(truncate(end.x() / view.magnification), truncate(end.y() / view.magnification));
}
