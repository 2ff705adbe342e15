#pragma once

#include "geometry/extent.h"
#include "geometry/pointArray.h"

#include <QRect>

#include <ft2build.h>
#include FT_FREETYPE_H

#include <algorithm>
#include <bit>
#include <cstddef>
#include <map>
#include <tuple>
#include <vector>

class strans;

// Letters from a TrueType font, as polygons of a layout. The font is one of four built-in ones or a file, as the
// settings say. The letters that it lacks are lent by a second font on the disk, "fallback.ttf", else by the first
// built-in one, else by one of the system's.
//
// Each object has its own copy of the font, unless it borrows another one's, and belongs to one thread at a time. A
// change of the settings reaches it at its next use.
class textRender {
 public:
    textRender() = default;
    textRender(const textRender&) = delete;
    textRender& operator=(const textRender&) = delete;
    ~textRender();

    static void reset();  // after a change of the font settings, on the thread that made it

    bool available();  // whether there is a font to write with
    // For a short life on the same thread: opening a font takes longer than a few labels.
    void borrowFrom(textRender* other) { lender = other->lender ? other->lender : other; }

    // The outlines of a text, holes joined to them by cuts; empty when the letters are below 20 database units. The
    // presentation has the bits of txt::presentation.
    QList<pointArray> renderText(QString text, int size, int presentation, QPoint position, strans trans);
    // The corners of what each letter takes, from the place of a text that isn't turned.
    QList<QPointF> letterCorners(const QString& text, double size, int presentation);
    // What the same take as bitmaps, in pixels from the start of their line; y grows downward.
    QRect bitmapFrame(const QString& text, int size, const strans& trans, const strans& view);
    // From the first letter in pixels to behind the last, in database units of the view.
    QPoint textLength(const QString& text, int size, const strans& trans, const strans& view);

 protected:
    // The font that has a letter, and its number there.
    struct glyph {
        FT_Face face;
        FT_UInt index;
        bool isLoose = false;  // its strokes may overlap, and its holes come in any order
    };
    glyph find(QChar letter);

    // A letter in pixels; y grows downward. One that can't be drawn is empty, and takes no room.
    struct bitmap {
        std::vector<unsigned char> bits;
        int width = 0, height = 0, rowLength = 0;  // in pixels, and in bytes
        QPoint corner, advance;                    // the upper left one, and the next letter, from this one

        // Calls draw(x, y) for what lies within an area, with the upper left corner at a pixel.
        template <class Draw>
        void eachPixel(QPoint start, const QRect& area, Draw draw) const {
            const int last = std::min(start.y() + height - 1, area.bottom());
            for (int y = std::max(start.y(), area.top()); y <= last; y++) {
                const unsigned char* row = bits.data() + (y - start.y()) * std::ptrdiff_t(rowLength);
                for (int x = start.x(); x < start.x() + width; x += 8)
                    for (unsigned char set = *row++; set;) {
                        const int next = std::countl_zero(set);  // the highest bit stands on the left
                        set ^= 0x80 >> next;
                        if (x + next >= area.left() && x + next <= area.right()) draw(x + next, y);
                    }
            }
        }
    };
    // Calls draw(letter, its upper left corner) for a text from a pixel on, and returns the pixel behind it. Of how the
    // text and the view are turned only the angles and mirror flags count.
    template <class Draw>
    QPoint write(const QString& text, int size, QPoint start, const strans& trans, const strans& view, Draw draw) {
        if (!available()) return start;
        const FT_Matrix matrix = turned(trans, view);
        for (QChar letter : text) {
            const bitmap& b = bitmapOf(letter, letterHeight(size), matrix);
            draw(b, start + b.corner);
            start += b.advance;
        }
        return start;
    }
    // Whether a text from a pixel on ends before it reaches an area; letters needn't be known for that.
    static bool misses(const QRect& area, const QString& text, int size, QPoint start);

 private:
    static int letterHeight(int size);
    static FT_Matrix turned(const strans& text, const strans& view);
    const bitmap& bitmapOf(QChar letter, int height, const FT_Matrix& turned);  // until the next call
    bitmap draw(QChar letter, int height, FT_Matrix turned);
    std::map<std::tuple<QChar, int, FT_Fixed, FT_Fixed, FT_Fixed, FT_Fixed>, bitmap> drawn;
    std::size_t bytes = 0;  // that they take

    bool libraryInit();
    bool initFace();
    void initFallBackFace();
    bool load(const QString& file, FT_Face* result);
    bool loadBuiltIn(int number, FT_Face* result);
    glyph lend(QChar letter);
    std::map<QChar, glyph> lent;             // what the font lacks; a box where none has it
    std::map<const void*, FT_Face> lending;  // the fonts of the system that have lent something

    // Joining holes to their letter takes long, and labels repeat their letters and sizes.
    struct letter {
        QList<pointArray> polygons;  // from (0, 0)
        extent frame;
        QPoint advance;
        bool isOutline = true;
    };
    double scaleOf(int size) const;
    const letter& outlineOf(QChar c, double scale);
    std::map<std::tuple<FT_Face, FT_UInt, bool, double, int>, letter> known;  // by glyph, scale and depth of curves

    textRender* lender = nullptr;
    FT_Library library = nullptr;
    FT_Face face = nullptr;
    int faceNum = -1;  // the change of settings that it follows
    FT_Face fallBackFace = nullptr;
    FT_Face firstFace = nullptr;  // the first built-in one
    bool fallBackTried = false;
};
