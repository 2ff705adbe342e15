#include "render/textRender.h"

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

#include <algorithm>
#include <cstdio>
#include <mutex>

// Painters on their threads read the choice while the GUI changes it.
static std::mutex choiceMutex;
static QString chosenFont;
static std::atomic<int> fontNum = 0;

void textRender::reset() {
    const std::lock_guard guard(choiceMutex);
    chosenFont = setup::font;
    fontNum++;
}

textRender::~textRender() {
    if (face) FT_Done_Face(face);
    if (fallBackFace) FT_Done_Face(fallBackFace);
    if (library) FT_Done_FreeType(library);
}

bool textRender::libraryInit() { return library || FT_Init_FreeType(&library) == 0; }

bool textRender::load(const QString& file, FT_Face* result) {
    return FT_New_Face(library, QFile::encodeName(file).constData(), 0, result) == 0;
}

// A name of one character is the number of a built-in font. What can't be read gives the first one.
bool textRender::initFace() {
    const int current = fontNum;
    known.clear();
    drawn.clear();
    bytes = 0;
    if (face) FT_Done_Face(face);
    face = nullptr;
    if (!libraryInit()) return false;
    QString wanted;
    {
        const std::lock_guard guard(choiceMutex);
        wanted = chosenFont;
    }
    if (wanted.size() < 2 || !load(wanted, &face)) {
        const int number = wanted.toInt();
        const QResource font(QStringLiteral(":/font%1").arg(number > 0 && number < 4 ? number : 0));
        if (!font.isValid() || FT_New_Memory_Face(library, font.data(), FT_Long(font.size()), 0, &face) != 0) {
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
    if (fallBackTried) return;
    fallBackTried = true;
    if (!libraryInit()) return;
    if (setup::debug) std::puts("search fallback font");
    // The program may be a Python that has loaded this library.
    const QString program = setup::programFolder();
    Dl_info module{};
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
        return;
    }
}

textRender::glyph textRender::find(QChar letter) {
    const FT_UInt index = FT_Get_Char_Index(face, letter.unicode());
    if (index != 0) return {face, index};
    initFallBackFace();
    if (fallBackFace) return {fallBackFace, FT_Get_Char_Index(fallBackFace, letter.unicode())};
    return {face, 0};
}

// --- outlines

namespace {

// One closed contour of a letter: points on the curve and control points between them.
struct contour {
    const FT_Outline& outline;
    int first, last;
    double scale;
    int depth;

    int around(int i) const { return i < first ? last : i > last ? first + (i - last - 1) : i; }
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
            const QPointF a = at(i - 1), b = at(i), c = at(i + 1), d = at(i + 2);
            element::bezier3(a.x(), a.y(), b.x(), b.y(), c.x(), c.y(), d.x(), d.y(), 0, &result, depth);
            i++;
        } else if (tag(i) == FT_CURVE_TAG_CONIC) {
            const QPointF a = end(i, i - 1), b = at(i), c = end(i, i + 1);
            element::bezier2(a.x(), a.y(), b.x(), b.y(), c.x(), c.y(), 0, &result, depth);
        }
    }
    if (!result.isEmpty()) result.append(result.at(0));
    return result;
}

// The first contour takes in its holes. What remains is a hole of another one, or stands for itself.
static QList<pointArray> polygonsOf(const FT_Outline& outline, double scale, int depth) {
    QList<pointArray> contours, result, others;
    int first = 0;
    for (int i = 0; i < outline.n_contours; i++) {
        const pointArray p = contour{outline, first, outline.contours[i], scale, depth}.flattened();
        first = outline.contours[i] + 1;
        if (!p.isEmpty()) contours.append(p);
    }
    for (pointArray& p : contours) p.cleanSimple();
    for (pointArray& p : contours) {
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
        const bool joined = std::any_of(result.begin(), result.end(), [&p](pointArray& q) { return q.linkX(&p); });
        if (!joined) result.append(p);
    }
    return result;
}

const textRender::letter& textRender::outlineOf(QChar c, double scale) {
    constexpr int deepest = 10;  // each level doubles the points of a curve
    constexpr std::size_t most = 1000;
    const int depth = std::min(setup::fontIteration, deepest);
    const glyph g = find(c);
    if (known.size() > most) known.clear();
    const auto [place, isNew] = known.try_emplace({g.face, g.index, scale, depth});
    letter& result = place->second;
    if (!isNew) return result;
    const int error = FT_Load_Glyph(g.face, g.index, FT_LOAD_NO_SCALE | FT_LOAD_NO_BITMAP);
    if (error != 0) {
        if (setup::debug) std::printf("font error %d\n", error);
        return result;
    }
    const FT_GlyphSlot slot = g.face->glyph;
    result.isOutline = slot->format == FT_GLYPH_FORMAT_OUTLINE;
    if (!result.isOutline) return result;
    result.polygons = polygonsOf(slot->outline, scale, depth);
    for (const pointArray& p : std::as_const(result.polygons))
        for (QPoint corner : p) result.frame.add(corner);
    result.advance = QPoint(truncate(slot->advance.x * scale), truncate(slot->advance.y * scale));
    return result;
}

double textRender::scaleOf(int size) const { return double(size) * 1.09 / face->ascender; }

// From the place of a text to its first letter.
static QPoint startOf(int presentation, int length, int height) {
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
    constexpr int exact = 10000;  // all sizes have the letters of this one
    const double scale = scaleOf(exact);
    QList<extent> frames;
    QPoint pen;
    for (QChar c : text) {
        const letter& l = outlineOf(c, scale);
        if (!l.frame.isEmpty()) frames.append({sum(pen, l.frame.lower), sum(pen, l.frame.upper)});
        pen = sum(pen, l.advance);
    }
    const QPoint start = startOf(presentation, pen.x(), truncate(face->ascender * scale));
    QList<QPointF> corners;
    for (const extent& frame : std::as_const(frames))
        for (const int x : {frame.lower.x(), frame.upper.x()})
            for (const int y : {frame.lower.y(), frame.upper.y()})
                corners.append(QPointF(sum(start, QPoint(x, y))) * size / exact);
    return corners;
}

QList<pointArray> textRender::renderText(QString text, int size, int presentation, QPoint position, strans trans) {
    if (lender) return lender->renderText(text, size, presentation, position, trans);
    if (!available() || face->ascender <= 0) return {};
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
        for (pointArray p : l.polygons) {
            p.move(pen);
            result.append(p);
        }
        pen = sum(pen, l.advance);
    }

    const QPoint start = startOf(presentation, pen.x(), height);
    strans place;
    place.translate(position.x(), position.y());
    if (trans.mirror_x) place.toggleMirror_x();
    place.rotate(trans.angle);
    place.translate(start.x(), start.y());
    for (pointArray& p : result) p.map(place);
    return result;
}
