/*
 * Turns the text of SVG attributes into numbers, maps and outlines made of straight lines.
 * Numbers, flags and command letters are taken off the front of the unread text; an attempt that
 * fails removes nothing but separators, so the caller can try another kind of item there. Path
 * data goes command by command through a loop that keeps the current point, and one method adds
 * each line to the newest subpath, also those that stand for curves and arcs.
 */
#include "formats/graphics/svgGeometry.h"

#include "formats/graphics/curves.h"
#include "setup/setup.h"

#include <QStringList>

#include <algorithm>
#include <cmath>
#include <numbers>

// --- numbers

void svgNumbers::skipSeparators() {
    while (!rest.isEmpty() && (rest.front().isSpace() || rest.front() == ',')) rest = rest.sliced(1);
}

QStringView svgNumbers::remaining() {
    skipSeparators();
    return rest;
}

bool svgNumbers::next(double* value) {
    skipSeparators();
    qsizetype n = 0;
    // Past the end this gives a null character, which no test below accepts, so looking ahead
    // needs no check of the length.
    const auto at = [&](qsizetype i) { return i < rest.size() ? rest[i].unicode() : u'\0'; };
    const auto digits = [&] {
        const qsizetype from = n;
        while (at(n) >= '0' && at(n) <= '9') ++n;
        return n - from;
    };
    if (at(n) == '+' || at(n) == '-') ++n;
    qsizetype count = digits();
    if (at(n) == '.') {
        ++n;
        count += digits();
    }
    if (!count) return false;
    if (at(n) == 'e' || at(n) == 'E') {
        const qsizetype mantissa = n++;
        if (at(n) == '+' || at(n) == '-') ++n;
        if (!digits()) n = mantissa;  // "2em"
    }
    *value = rest.first(n).toDouble();
    // A number that is too large, such as 1e999, counts as read but as 0, so the arguments behind
    // it keep their places.
    if (!std::isfinite(*value)) *value = 0;
    rest = rest.sliced(n);
    return true;
}

bool svgNumbers::nextFlag(bool* value) {
    skipSeparators();
    // Takes a single character, since flags may touch what follows: "0110" is the flags 0 and 1
    // and then the number 10.
    if (rest.isEmpty() || (rest.front() != '0' && rest.front() != '1')) return false;
    *value = rest.front() == '1';
    rest = rest.sliced(1);
    return true;
}

QChar svgNumbers::nextLetter() {
    skipSeparators();
    if (rest.isEmpty() || !rest.front().isLetter()) return {};
    const QChar letter = rest.front();
    rest = rest.sliced(1);
    return letter;
}

// --- transformations

static affine transformation(QStringView name, const QList<double>& n, bool* known) {
    const auto at = [&n](int i, double missing = 0) { return i < n.size() ? n[i] : missing; };
    affine map;
    if (name == u"translate") {
        map.translate(at(0), at(1));
    } else if (name == u"scale") {
        map.scale(at(0, 1), at(1, at(0, 1)));
    } else if (name == u"rotate") {
        // On a point the last of these calls acts first: the centre moves to the origin, the turn
        // follows, then the way back.
        map.translate(at(1), at(2));
        map.rotate(std::fmod(at(0), 360));
        map.translate(-at(1), -at(2));
    } else if (name == u"matrix") {
        map = {at(0), at(1), at(2), at(3), at(4), at(5)};
    } else {
        *known = false;
    }
    return map;
}

affine svgTransform(QStringView list, QStringList* unknown) {
    affine all;
    // The split removes the closing brackets: "translate(5,0) scale(2)" leaves "translate(5,0", "
    // scale(2" and an empty rest.
    for (QStringView entry : list.split(u')')) {
        while (!entry.isEmpty() && (entry.front().isSpace() || entry.front() == ',')) entry = entry.sliced(1);
        entry = entry.trimmed();
        if (entry.isEmpty()) continue;
        const qsizetype open = entry.indexOf(u'(');
        QList<double> arguments;
        svgNumbers numbers(open < 0 ? QStringView() : entry.sliced(open + 1));
        for (double n; numbers.next(&n);) arguments << n;
        bool known = true;
        // The left factor acts first: in that example the point (1,1) is scaled to (2,2), then
        // moved to (7,2). An unknown name gives a map that changes nothing, so the others still
        // count.
        all = transformation(entry.first(open < 0 ? entry.size() : open).trimmed(), arguments, &known) * all;
        if (!known) unknown->append(entry.toString());
    }
    return all;
}

std::optional<QRectF> svgViewBox(QStringView text) {
    svgNumbers numbers(text);
    double x = 0, y = 0, width = 0, height = 0;
    if (!numbers.next(&x) || !numbers.next(&y) || !numbers.next(&width) || !numbers.next(&height)) return {};
    return QRectF(x, y, width, height);
}

affine svgViewport(QRectF room, QStringView viewBox, QStringView aspect) {
    affine map;
    map.translate(room.x(), room.y());
    const std::optional<QRectF> box = svgViewBox(viewBox);
    // Also keeps the divisions below from meeting a box without width or height.
    if (!box || box->isEmpty() || room.isEmpty()) return map;
    double sx = room.width() / box->width(), sy = room.height() / box->height();
    if (!aspect.contains(u"none")) {
        // In a room of 200 by 100 a box of 50 by 50 has the factors 4 and 2. Without "slice" 2 is
        // taken and the whole box fits; with it 4 is, and the box covers the room.
        sx = sy = aspect.contains(u"slice") ? std::max(sx, sy) : std::min(sx, sy);
        const auto share = [aspect](QStringView least, QStringView most) {
            return aspect.contains(least) ? 0 : aspect.contains(most) ? 1 : 0.5;
        };
        // Shares out what is left of the room, by half if nothing else is said: 200 - 50 * 2 = 100
        // remain in the example, so the box moves 50 to the right.
        map.translate((room.width() - box->width() * sx) * share(u"xMin", u"xMax"),
                      (room.height() - box->height() * sy) * share(u"YMin", u"YMax"));
    }
    map.scale(sx, sy);
    map.translate(-box->x(), -box->y());
    return map;
}

// --- curves

namespace {

// While begun is set, the last subpath is open and ends at the current point. A move only clears
// it and the next line opens a subpath, so moves in a row leave nothing behind.
class pathReader {
 public:
    explicit pathReader(QStringView data) : numbers(data) {}
    std::vector<svgSubpath> run();

 private:
    bool take(QChar command);
    bool takePoint(QPointF* p, bool relative);
    bool takeCurve(QChar kind, bool relative);
    bool takeArc(bool relative);
    void addArc(double rx, double ry, double rotation, bool large, bool sweep, QPointF end);
    void line(QPointF p);
    template <class curve>
    void addCurve(curve at);

    svgNumbers numbers;
    std::vector<svgSubpath> subpaths;
    QPointF current, start;
    bool begun = false;  // the subpath that goes on at the current point
    QPointF control;     // of the curve before
    QChar before;        // its kind: C or Q
};

std::vector<svgSubpath> pathReader::run() {
    QChar command = numbers.nextLetter();
    if (command.toUpper() != 'M') return {};
    while (!command.isNull() && take(command)) {
        // Without a new letter the command goes on with more numbers; behind M these are lines, so
        // "M0 0 9 0 9 9" draws two. Z has to stop here, as it reads nothing and would repeat for
        // ever.
        const QChar next = numbers.nextLetter();
        if (!next.isNull())
            command = next;
        else if (numbers.remaining().isEmpty() || command.toUpper() == 'Z')
            break;
        else if (command.toUpper() == 'M')
            command = command == 'M' ? 'L' : 'l';
    }
    std::erase_if(subpaths, [](const svgSubpath& s) { return s.points.size() < 2; });
    // A subpath that comes back to its start is closed even without Z and loses the repeated
    // point: the four of "M0 0 9 0 9 9 0 0" become three.
    for (svgSubpath& s : subpaths) {
        if (s.points.front() != s.points.back()) continue;
        s.closed = true;
        s.points.pop_back();
    }
    return std::move(subpaths);
}

void pathReader::line(QPointF p) {
    if (!begun) {
        subpaths.push_back({{current}});
        start = current;
        begun = true;
    }
    subpaths.back().points.push_back(p);
    current = p;
}

bool pathReader::takePoint(QPointF* p, bool relative) {
    double x, y;
    if (!numbers.next(&x) || !numbers.next(&y)) return false;
    *p = relative ? current + QPointF(x, y) : QPointF(x, y);
    return true;
}

bool pathReader::take(QChar command) {
    const bool relative = command.isLower();
    const QChar kind = command.toUpper();
    QPointF p;
    double n;
    if (kind == 'C' || kind == 'S' || kind == 'Q' || kind == 'T') return takeCurve(kind, relative);
    // After any other command S and T have no control point to mirror.
    before = {};
    if (kind == 'A') return takeArc(relative);
    if (kind == 'Z') {
        if (begun) subpaths.back().closed = true;
        begun = false;
        current = start;
        return true;
    }
    if (kind == 'H' || kind == 'V') {
        if (!numbers.next(&n)) return false;
        if (kind == 'H')
            line(QPointF(relative ? current.x() + n : n, current.y()));
        else
            line(QPointF(current.x(), relative ? current.y() + n : n));
        return true;
    }
    if ((kind != 'M' && kind != 'L') || !takePoint(&p, relative)) return false;
    if (kind == 'L') {
        line(p);
    } else {
        current = start = p;
        begun = false;
    }
    return true;
}

template <class curve>
void pathReader::addCurve(curve at) {
    // Depth 3 gives 2 << 3 = 16 parts, thus 15 points between the ends; the caller adds the end
    // itself. There are at most 8192 parts, and a negative depth leaves a straight line.
    const int depth = std::min<int>(setup::defaultBezierIteration, 12);
    const int parts = depth < 0 ? 1 : 2 << depth;
    for (int i = 1; i < parts; ++i) line(at(double(i) / parts));
}

bool pathReader::takeCurve(QChar kind, bool relative) {
    const bool cubic = kind == 'C' || kind == 'S';
    // A copy, since line() moves the current point while the curve is still being evaluated.
    const QPointF from = current;
    // S and T mirror the last control point: (8,3) becomes (12,-3) at the current point (10,0).
    // Unless a curve of the same kind came before, the current point serves.
    QPointF first = before == (cubic ? 'C' : 'Q') ? 2 * current - control : current, second, end;
    if ((kind == 'C' || kind == 'Q') && !takePoint(&first, relative)) return false;
    if (cubic && !takePoint(&second, relative)) return false;
    if (!takePoint(&end, relative)) return false;
    if (cubic)
        addCurve([&](double t) {
            const double s = 1 - t;
            return s * s * s * from + 3 * s * s * t * first + 3 * s * t * t * second + t * t * t * end;
        });
    else
        addCurve([&](double t) { return (1 - t) * (1 - t) * from + 2 * t * (1 - t) * first + t * t * end; });
    line(end);
    control = cubic ? second : first;
    before = cubic ? 'C' : 'Q';
    return true;
}

bool pathReader::takeArc(bool relative) {
    double rx, ry, rotation;
    bool large, sweep;
    QPointF end;
    if (!numbers.next(&rx) || !numbers.next(&ry) || !numbers.next(&rotation) || !numbers.nextFlag(&large) ||
        !numbers.nextFlag(&sweep) || !takePoint(&end, relative))
        return false;
    // Such an arc draws nothing, and addArc must not get it, as it divides by the length of the
    // chord.
    if (end == current) return true;
    if (rx != 0 && ry != 0) addArc(std::abs(rx), std::abs(ry), std::fmod(rotation, 360), large, sweep, end);
    line(end);
    return true;
}

// In the frame of the ellipse, where it is a circle of radius 1, the centre lies on the line that halves the chord.
void pathReader::addArc(double rx, double ry, double rotation, bool large, bool sweep, QPointF end) {
    affine toEllipse, toPicture;
    toEllipse.scale(1 / rx, 1 / ry);
    toEllipse.rotate(-rotation);
    toPicture.rotate(rotation);
    toPicture.scale(rx, ry);
    const QPointF a = toEllipse.map(current), b = toEllipse.map(end), chord = b - a;
    const double half = std::hypot(chord.x(), chord.y()) / 2;
    // With radii of 5 from (0,0) to (20,0) the chord is 4 long here, so half and size are 2: the
    // centre is the middle of the chord and the radius becomes 10.
    const double size = std::max(1.0, half);  // radii that are too small grow
    const double distance = std::sqrt(std::max(0.0, size * size - half * half)) * (large == sweep ? -1 : 1);
    const QPointF center = (a + b) / 2 + QPointF(-chord.y(), chord.x()) / (2 * half) * distance;
    const auto angle = [&](QPointF p) {
        return std::atan2(p.y() - center.y(), p.x() - center.x()) * 180 / std::numbers::pi;
    };
    const double from = angle(a);
    double to = angle(b);
    // The angles jump at 180 degrees: with sweep, 170 to -170 becomes 170 to 190, a way of 20
    // degrees.
    if (sweep && to <= from) to += 360;
    if (!sweep && to >= from) to -= 360;

    // The steps begin where the arc ends on the right-hand side, as those of circles do.
    std::vector<QPointF> points;
    addEllipticArc(&points, center, size, size, sweep ? to : from, sweep ? from : to);
    points.pop_back();
    // The steps go from the larger angle down while a sweep goes up, so its points come back to
    // front.
    if (sweep) std::reverse(points.begin(), points.end());
    for (QPointF p : points) line(toPicture.map(p));
}

}  // namespace

std::vector<svgSubpath> svgPath(QStringView data) { return pathReader(data).run(); }
