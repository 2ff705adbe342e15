/*
 * Turns text into layout polygons and measures it. renderText() and letterCorners() walk the
 * characters, take the polygons, frame and advance of each from outlineOf(), and place them with a
 * pen that adds up the advances. outlineOf() asks find() for the glyph, which turns to lend() for
 * what the main font lacks, then flattens and joins the contours once and keeps the result.
 * reset() only stores the choice and raises a counter; available() compares that counter and
 * reloads the font, so it has to run before anything reads face.
 */
#include "render/textRender.h"

#include "boolmw/boolEngine.h"
#include "database/abortCheck.h"
#include "database/element.h"
#include "geometry/pointSum.h"
#include "geometry/rounding.h"
#include "geometry/strans.h"
#include "setup/setup.h"

#include <QCoreApplication>
#include <QFile>
#include <QFileInfo>
#include <QResource>

#include <dlfcn.h>
#include <fontconfig/fontconfig.h>

#include <algorithm>
#include <cstdio>
#include <mutex>
#include <span>

// Painters on their threads read the choice while the GUI changes it.
static std::mutex choiceMutex;
static QString chosenFont;
// Raised by each reset(). It is atomic so that available() can compare it for every text without
// taking the mutex.
static std::atomic<int> fontNum = 0;

void textRender::reset() {
    const std::lock_guard guard(choiceMutex);
    chosenFont = setup::font;
    fontNum++;
}

textRender::~textRender() {
    if (library) FT_Done_FreeType(library);  // with its fonts
}

bool textRender::libraryInit() { return library || FT_Init_FreeType(&library) == 0; }

bool textRender::load(const QString& file, FT_Face* result) {
    return FT_New_Face(library, QFile::encodeName(file).constData(), 0, result) == 0;
}

bool textRender::loadBuiltIn(int number, FT_Face* result) {
    const QResource font(QStringLiteral(":/font%1").arg(number));
    // FreeType reads from these bytes as long as the face lives, so they must be the resource's
    // own memory and not a buffer that ends with this function.
    return font.isValid() && FT_New_Memory_Face(library, font.data(), FT_Long(font.size()), 0, result) == 0;
}

// A name of one character is the number of a built-in font. What can't be read gives the first one.
bool textRender::initFace() {
    // Read before the name: if a reset() comes in between, faceNum ends up older than fontNum, and
    // the next available() loads again instead of missing the change.
    const int current = fontNum;
    // These caches depend on the main font: known holds its address in the keys and its em size in
    // the scales, lent holds what it lacks. A new face may get the address of the freed one, so
    // old entries must go first.
    known.clear();
    drawn.clear();
    lent.clear();
    bytes = 0;
    if (face) FT_Done_Face(face);
    face = nullptr;
    if (!libraryInit()) return false;
    QString wanted;
    {
        const std::lock_guard guard(choiceMutex);
        wanted = chosenFont;
    }
    // "2" gives built-in font 2. An empty name, "7" or a file that doesn't open all end at number
    // 0.
    if (wanted.size() < 2 || !load(wanted, &face)) {
        const int number = wanted.toInt();
        if (!loadBuiltIn(number > 0 && number < 4 ? number : 0, &face)) {
            // faceNum keeps its old value here, so the next available() tries again.
            face = nullptr;
            return false;
        }
    }
    faceNum = current;
    return true;
}

bool textRender::available() {
    if (lender) return lender->available();
    return faceNum == fontNum || initFace();
}

void textRender::initFallBackFace() {
    // One search for the life of the object, whether it finds a font or not.
    if (fallBackTried) return;
    fallBackTried = true;
    if (!libraryInit()) return;
    if (setup::debug) std::puts("search fallback font");
    // The program may be a Python that has loaded this library.
    const QString program = setup::programFolder();
    Dl_info module{};
    // The address of a function of this code tells which file it was loaded from, which can be a
    // library far from the running program.
    dladdr(reinterpret_cast<void*>(&textRender::reset), &module);
    const QString own = QFileInfo(QFile::decodeName(module.dli_fname)).absolutePath();
    for (const QString& folder :
         {program, own, QStringLiteral("/usr/share/razive"), program + "/../fonts", program + "/fonts",
          program + "/razive", program + "/../src/images", QStringLiteral("/")}) {
        const QString file = folder + "/fallback.ttf";
        if (!QFileInfo::exists(file)) continue;
        if (!load(file, &fallBackFace))
            fallBackFace = nullptr;
        else if (setup::debug)
            std::printf("load fallback font '%s'\n", qPrintable(file));
        // The first file that exists ends the search, even if it could not be opened.
        return;
    }
}

// All fonts of the system, those that suit its language first.
static std::span<FcPattern* const> systemFonts() {
    // Sorted once and shared by all objects. The set is never freed, so its patterns can serve as
    // keys in lending.
    static const FcFontSet* const fonts = [] {
        FcPattern* const any = FcPatternCreate();
        FcConfigSubstitute(nullptr, any, FcMatchPattern);
        FcDefaultSubstitute(any);
        FcResult result;
        const FcFontSet* const sorted = FcFontSort(nullptr, any, FcFalse, nullptr, &result);
        FcPatternDestroy(any);
        return sorted;
    }();
    if (!fonts) return {};
    return {fonts->fonts, std::size_t(fonts->nfont)};
}

// Decided from fontconfig's data alone, without opening the font file. Fonts of bitmaps only are
// left out, as they have no contours to convert.
static bool canLend(const FcPattern* font, QChar letter) {
    FcBool hasOutlines = FcFalse;
    FcCharSet* letters = nullptr;
    return FcPatternGetBool(font, FC_OUTLINE, 0, &hasOutlines) == FcResultMatch && hasOutlines &&
           FcPatternGetCharSet(font, FC_CHARSET, 0, &letters) == FcResultMatch &&
           FcCharSetHasChar(letters, letter.unicode());
}

textRender::glyph textRender::lend(QChar letter) {
    // Index 0 is FreeType's answer for a character that a font lacks. A null font gives 0 too, so
    // the steps below needn't check whether opening it succeeded.
    const auto from = [letter](FT_Face f) { return glyph{f, f ? FT_Get_Char_Index(f, letter.unicode()) : 0, true}; };
    initFallBackFace();
    if (const glyph g = from(fallBackFace); g.index != 0) return g;
    const glyph box{fallBackFace ? fallBackFace : face, 0};
    // What isn't printable gets the box at once, which spares opening the system's fonts for it.
    if (!letter.isPrint()) return box;
    if (!firstFace && !loadBuiltIn(0, &firstFace)) firstFace = nullptr;
    if (const glyph g = from(firstFace); g.index != 0) return g;
    for (const FcPattern* font : systemFonts()) {
        if (!canLend(font, letter)) continue;
        // A font is opened at most once per object. The null entry stays when that fails and keeps
        // it from being tried for each further letter.
        const auto [place, isNew] = lending.try_emplace(font, nullptr);
        FcChar8* file = nullptr;
        int index = 0;
        if (isNew && FcPatternGetString(font, FC_FILE, 0, &file) == FcResultMatch &&
            FcPatternGetInteger(font, FC_INDEX, 0, &index) == FcResultMatch &&
            FT_New_Face(library, reinterpret_cast<const char*>(file), index, &place->second) != 0)
            place->second = nullptr;
        if (const glyph g = from(place->second); g.index != 0) return g;
    }
    return box;
}

textRender::glyph textRender::find(QChar letter) {
    constexpr char16_t eastAsian = 0x2E80;  // and all behind it
    const FT_UInt index = FT_Get_Char_Index(face, letter.unicode());
    if (index != 0) return {face, index, letter.unicode() >= eastAsian};
    const auto [place, isNew] = lent.try_emplace(letter);
    // The box is remembered as well, so the long search runs once per letter until the font
    // changes.
    if (isNew) place->second = lend(letter);
    return place->second;
}

// --- outlines

namespace {

// One closed contour of a letter: points on the curve and control points between them.
struct contour {
    // Refers to the glyph slot of the face, so a contour is good only until the next glyph is
    // loaded into it.
    const FT_Outline& outline;
    int first, last;
    double scale;
    int depth;

    // Wraps around the closed contour. With first 4 and last 7, index 3 gives 7, 8 gives 4 and 9
    // gives 5.
    int around(int i) const { return i < first ? last : i > last ? first + (i - last - 1) : i; }
    // The two low bits tell the kind of the point; the higher ones carry other flags.
    int tag(int i) const { return outline.tags[around(i)] & 3; }
    QPointF at(int i) const {
        const FT_Vector& p = outline.points[around(i)];
        return QPointF(p.x * scale, p.y * scale);
    }
    // The end of a quadratic piece beside its control point: a point of the curve, or half way to the next control.
    QPointF end(int control, int neighbour) const {
        return tag(neighbour) == FT_CURVE_TAG_ON ? at(neighbour) : (at(control) + at(neighbour)) * 0.5;
    }

    pointArray flattened() const;
};

}  // namespace

pointArray contour::flattened() const {
    pointArray result;
    for (int i = first; i <= last; i++) {
        if (tag(i) == FT_CURVE_TAG_ON) {
            const QPointF p = at(i);
            result.append(QPoint(truncate(p.x()), truncate(p.y())));
        } else if (tag(i + 1) == FT_CURVE_TAG_CUBIC) {
            // Point i is the first of two controls, between the curve points i - 1 and i + 2. The
            // extra step skips the second control, which would otherwise start a piece of its own.
            const QPointF a = at(i - 1), b = at(i), c = at(i + 1), d = at(i + 2);
            element::bezier3(a.x(), a.y(), b.x(), b.y(), c.x(), c.y(), d.x(), d.y(), 0, &result, depth);
            i++;
        } else if (tag(i) == FT_CURVE_TAG_CONIC) {
            const QPointF a = end(i, i - 1), b = at(i), c = end(i, i + 1);
            element::bezier2(a.x(), a.y(), b.x(), b.y(), c.x(), c.y(), 0, &result, depth);
        }
    }
    // Closes the polygon by repeating its first point; a contour without points stays empty.
    if (!result.isEmpty()) result.append(result.at(0));
    return result;
}

// Strokes that may overlap, and holes in any order.
static QList<pointArray> united(QList<pointArray> contours) {
    const toTheEnd quick;
    boolEngine engine;
    engine.setKeepOrientation(true);
    for (pointArray& p : contours) engine.addPointArray(GROUP_A, &p);
    engine.Do_Operation(OP_OR);
    return engine.results();
}

// The first contour takes in its holes. What remains is a hole of another one, or stands for itself.
static QList<pointArray> polygonsOf(const FT_Outline& outline, double scale, int depth, bool isLoose) {
    QList<pointArray> contours, result, others;
    int first = 0;
    for (int i = 0; i < outline.n_contours; i++) {
        // FreeType stores the last point of each contour: ends of 3 and 7 mean the points 0 to 3
        // and 4 to 7.
        const pointArray p = contour{outline, first, outline.contours[i], scale, depth}.flattened();
        first = outline.contours[i] + 1;
        if (!p.isEmpty()) contours.append(p);
    }
    // Has to come before the count below, which would take a stroke that starts inside another one
    // for a hole.
    if (isLoose) return united(contours);
    for (pointArray& p : contours) p.cleanSimple();
    for (pointArray& p : contours) {
        // An odd number of contours around the first point makes a hole. The inner ring of an O
        // lies in one and is flipped; an island within that ring lies in two and isn't.
        const auto holds = [&p](const pointArray& q) { return &q != &p && element::pointInPolygon(q, p.first()); };
        if (std::ranges::count_if(std::as_const(contours), holds) % 2) p.flip();  // a hole for all who read it
    }
    for (pointArray& p : contours) {
        if (result.isEmpty())
            result.append(p);
        else if (!result.first().linkX(&p))
            others.append(p);
    }
    for (pointArray& p : others) {
        // A contour is offered only to polygons already in the result, so a hole finds its letter
        // part only when that part comes earlier in the font.
        const bool joined = std::any_of(result.begin(), result.end(), [&p](pointArray& q) { return q.linkX(&p); });
        if (!joined) result.append(p);
    }
    return result;
}

// The reference holds only until the next call, which may empty the cache. Copy what is needed
// longer.
const textRender::letter& textRender::outlineOf(QChar c, double scale) {
    constexpr int deepest = 10;  // each level doubles the points of a curve
    constexpr std::size_t most = 1000;
    const int depth = std::min(setup::fontIteration, deepest);
    const glyph g = find(c);
    if (known.size() > most) known.clear();
    const auto [place, isNew] = known.try_emplace({g.face, g.index, g.isLoose, scale, depth});
    letter& result = place->second;
    if (!isNew) return result;
    // Without scaling the points come in font units, so the sizes below rest on scale alone.
    const int error = FT_Load_Glyph(g.face, g.index, FT_LOAD_NO_SCALE | FT_LOAD_NO_BITMAP);
    if (error != 0) {
        if (setup::debug) std::printf("font error %d\n", error);
        // The empty entry stays in the cache: the letter draws nothing, takes no room and isn't
        // loaded again, while the text goes on.
        return result;
    }
    const FT_GlyphSlot slot = g.face->glyph;
    result.isOutline = slot->format == FT_GLYPH_FORMAT_OUTLINE;
    if (!result.isOutline) return result;
    // The scale was made for the main font, and a lender may divide its em differently. With 1000
    // units in the main font and 2048 in the lender, it shrinks by 1000 / 2048. The cache key
    // keeps the scale as it was passed.
    scale *= double(face->units_per_EM) / g.face->units_per_EM;
    result.polygons = polygonsOf(slot->outline, scale, depth, g.isLoose);
    for (const pointArray& p : std::as_const(result.polygons))
        for (QPoint corner : p) result.frame.add(corner);
    result.advance = QPoint(truncate(slot->advance.x * scale), truncate(slot->advance.y * scale));
    return result;
}

// Makes the ascender 1.09 times the size: with an ascender of 800, size 1000 gives 1.3625, and 800
// units become 1090. Callers must have checked that the ascender is positive.
double textRender::scaleOf(int size) const { return double(size) * 1.09 / face->ascender; }

// From the place of a text to its first letter.
static QPoint startOf(int presentation, int length, int height) {
    // The two low bits align horizontally, the next two vertically. Presentation 5 with length 300
    // and height 100 centres both ways and starts at (-150, -50).
    const int horizontal = presentation & 3, vertical = presentation & 12;
    return QPoint(horizontal == 1   ? -length / 2
                  : horizontal == 2 ? -length
                                    : 0,
                  vertical == 0   ? -height
                  : vertical == 4 ? -height / 2
                                  : 0);
}

QList<QPointF> textRender::letterCorners(const QString& text, double size, int presentation) {
    if (lender) return lender->letterCorners(text, size, presentation);
    if (!available() || face->ascender <= 0) return {};
    // One large size keeps rounding small and the cache short. A corner at 4000 becomes 20 for
    // size 50.
    constexpr int exact = 10000;  // all sizes have the letters of this one
    const double scale = scaleOf(exact);
    QList<extent> frames;
    QPoint pen;
    for (QChar c : text) {
        const letter& l = outlineOf(c, scale);
        // A space has no frame but still moves the pen, so the frames don't match the characters
        // by index.
        if (!l.frame.isEmpty()) frames.append({sum(pen, l.frame.lower), sum(pen, l.frame.upper)});
        pen = sum(pen, l.advance);
    }
    const QPoint start = startOf(presentation, pen.x(), truncate(face->ascender * scale));
    QList<QPointF> corners;
    // Four corners in a row for each frame, both on the lower x first; they don't run around the
    // frame.
    for (const extent& frame : std::as_const(frames))
        for (const int x : {frame.lower.x(), frame.upper.x()})
            for (const int y : {frame.lower.y(), frame.upper.y()})
                corners.append(QPointF(sum(start, QPoint(x, y))) * size / exact);
    return corners;
}

QList<pointArray> textRender::renderText(QString text, int size, int presentation, QPoint position, strans trans) {
    if (lender) return lender->renderText(text, size, presentation, position, trans);
    if (!available() || face->ascender <= 0) return {};
    // The magnification goes into the letters themselves, so the limit of 20 below applies to the
    // magnified height.
    const double scale = scaleOf(size) * trans.magnification;
    const int height = truncate(face->ascender * scale);
    if (height < 20) return {};

    QList<pointArray> result;
    QPoint pen;
    for (QChar c : text) {
        const letter& l = outlineOf(c, scale);
        if (!l.isOutline) {
            std::fputs("Glyph is not in outline format. Cannot dump.\n", stderr);
            break;
        }
        // A copy, because moving the cached polygons would shift the letter for its next use.
        for (pointArray p : l.polygons) {
            p.move(pen);
            result.append(p);
        }
        pen = sum(pen, l.advance);
    }

    const QPoint start = startOf(presentation, pen.x(), height);
    // Shifts, mirroring and turning can't be swapped, so the order of these calls decides what the
    // text turns about. Only the mirror flag and the angle of trans are used here.
    strans place;
    place.translate(position.x(), position.y());
    if (trans.mirror_x) place.toggleMirror_x();
    place.rotate(trans.angle);
    place.translate(start.x(), start.y());
    for (pointArray& p : result) p.map(place);
    return result;
}
