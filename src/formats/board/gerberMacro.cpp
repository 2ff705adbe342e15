/*
 * Works through the text of a macro statement by statement and draws the resulting shapes into a
 * cell. An assignment is computed by expression and stored in the variables; for any other
 * statement the comma-separated fields are computed and handed to artist, which finds the
 * primitive by its code. The order of the statements counts twice: a variable has the value that
 * was set last before its use, and exposure 0 or 2 combines a shape with what the cell holds at
 * that moment. Before a primitive is drawn, artist sets its sine and cosine, through which the
 * corners and centres then pass.
 */
#include "formats/board/gerberMacro.h"

#include "database/cell.h"
#include "database/element.h"
#include "fileio/textLines.h"
#include "fileio/textValues.h"
#include "formats/board/gerber.h"
#include "geometry/pointSum.h"
#include "setup/errorreport.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <optional>
#include <utility>

namespace {

// The value of an expression such as "$1-2X($2+0.1)"; x and X multiply. A variable that nobody has set is 0.
class expression {
 public:
    // Both are kept by view or reference, so the text and the variables must outlive the object.
    expression(QByteArrayView text, const std::vector<double>& variables) : text(text), variables(variables) {}

    std::optional<double> value() {  // none for what is no expression
        const double v = sum();
        // The whole text must have been used up: "1+2)" leaves a bracket and gives none. A
        // division by zero ends here too, as its result isn't finite.
        return valid && next() == '\0' && std::isfinite(v) ? std::optional(v) : std::nullopt;
    }

 private:
    // Skips blanks and shows the next character without taking it; the end of the text reads as
    // '\0', which no caller of accept asks for.
    char next() {
        while (at < text.size() && (text[at] == ' ' || text[at] == '\t')) ++at;
        return at < text.size() ? text[at] : '\0';
    }
    bool accept(char c) {
        const bool found = next() == c;
        at += found;
        return found;
    }
    // Works from left to right, so "5-2-1" is 2. Since the operands come from product(),
    // multiplication binds tighter: "1-2X3" is -5.
    double sum() {
        double v = product();
        for (;;) {
            if (accept('+')) {
                v += product();
            } else if (accept('-')) {
                v -= product();
            } else {
                return v;
            }
        }
    }
    double product() {
        double v = factor();
        for (;;) {
            if (accept('x') || accept('X')) {
                v *= factor();
            } else if (accept('/')) {
                v /= factor();
            } else {
                return v;
            }
        }
    }
    double factor() {
        // Brackets and signs call factor() again, so the limit keeps a long run of "(" from using
        // up the stack. Once valid is false it stays so, hence depth needn't be restored on that
        // way out.
        if (++depth > 100) valid = false;
        double v = 0;
        if (!valid) return 0;
        if (accept('-')) {
            // The sign belongs to the factor alone, so "2X-3" is -6 and "--2" is 2.
            v = -factor();
        } else if (accept('+')) {
            v = factor();
        } else if (accept('(')) {
            v = sum();
            valid = valid && accept(')');
        } else if (accept('$')) {
            const int n = integerIn(digits());
            // Variables count from 1, the vector from 0. Beyond its end v keeps its 0.
            if (n > 0 && n <= int(variables.size())) v = variables[n - 1];
        } else {
            v = numberIn(digits());
        }
        --depth;
        return v;
    }
    QByteArrayView digits() {
        next();
        const qsizetype from = at;
        while (at < text.size() && ((text[at] >= '0' && text[at] <= '9') || text[at] == '.')) ++at;
        // An operand without a digit or point, as behind the plus in "1+", makes the whole
        // expression invalid.
        valid = valid && at > from;
        return text.sliced(from, at - from);
    }

    QByteArrayView text;
    const std::vector<double>& variables;
    qsizetype at = 0;
    int depth = 0;
    bool valid = true;
};

// Draws the primitives of one aperture.
class artist {
 public:
    artist(cell* target, int layer, double unit) : target(target), layer(layer), unit(unit) {}

    // False: there is no such primitive, or it lacks values. These begin behind the code.
    bool draw(int code, std::vector<double> values);

 private:
    struct primitive {
        int code;
        std::size_t needed;  // values, without the angle at the end
        bool hasExposure;
        element* (artist::*draw)(const double* v);
    };

    // Turns counter-clockwise: at 90 degrees (1, 0) becomes (0, 1). The conversion to whole
    // database units comes last, so the turn works with the exact values.
    QPoint point(double x, double y) const {  // turned around the origin of the macro
        return {element::runden((x * cosine - y * sine) * unit), element::runden((x * sine + y * cosine) * unit)};
    }
    int length(double v) const { return element::runden(v * unit); }

    element* outline(pointArray corners);
    element* rectangle(double width, double height, double x, double y);
    element* circle(const double* v) { return disc(v[0], v[1], v[2]); }
    element* disc(double diameter, double x, double y) {
        // The halving is done in whole units: a diameter of 7 gives a radius of 3.
        return target->addCircle(layer, point(x, y), length(diameter) / 2, 0);
    }
    element* vectorLine(const double* v);
    element* centreLine(const double* v) { return rectangle(v[0], v[1], v[2], v[3]); }
    // The place given is the lower left corner, so half the size is added to get the centre: 4 by
    // 2 at (1, 1) has its centre at (3, 2).
    element* cornerLine(const double* v) { return rectangle(v[0], v[1], v[2] + v[0] / 2, v[3] + v[1] / 2); }
    element* regularPolygon(const double* v);
    element* moire(const double* v);
    element* thermal(const double* v);
    bool drawOutline(const std::vector<double>& values);
    void expose(element* e, double exposure);

    cell* target;
    int layer;
    double unit;
    double sine = 0, cosine = 1;
};

// The shape must already be in the target. With 0 or 2 it is replaced by the result, so the
// pointer mustn't be used afterwards; with other values it stays as drawn.
void artist::expose(element* e, double exposure) {
    if (exposure == 0) gerber::substractShape(e, target);
    if (exposure == 2) gerber::xorShape(e, target);
}

bool artist::draw(int code, std::vector<double> values) {
    static constexpr primitive primitives[] = {
        {1, 3, true, &artist::circle},      {2, 5, true, &artist::vectorLine},  {20, 5, true, &artist::vectorLine},
        {21, 4, true, &artist::centreLine}, {22, 4, true, &artist::cornerLine}, {5, 4, true, &artist::regularPolygon},
        {6, 8, false, &artist::moire},      {7, 5, false, &artist::thermal},
    };
    // The number of values of an outline depends on its corners, so it doesn't fit the table.
    if (code == 4) return drawOutline(values);
    for (const primitive& p : primitives) {
        const std::size_t first = p.hasExposure ? 1 : 0;
        if (p.code != code || values.size() < first + p.needed) continue;
        // The angle may be left out and is 0 then. A circle has exposure, diameter, x and y, so a
        // fifth value, values[4], is its angle in degrees.
        const double angle = values.size() > first + p.needed ? values[first + p.needed] * std::numbers::pi / 180 : 0;
        sine = std::sin(angle);
        cosine = std::cos(angle);
        element* e = (this->*p.draw)(&values[first]);
        if (e && p.hasExposure) expose(e, values[0]);
        return true;
    }
    return false;
}

element* artist::outline(pointArray corners) {
    // Closes the ring, which needs at least one corner; the callers bring three or more.
    corners.append(corners.first());
    return target->addBox(corners, layer);  // a polygon, unless they are the corners of a box
}

element* artist::rectangle(double width, double height, double x, double y) {
    const double w = width / 2, h = height / 2;
    return outline({point(x - w, y - h), point(x + w, y - h), point(x + w, y + h), point(x - w, y + h)});
}

element* artist::vectorLine(const double* v) {
    return target->addPath({point(v[1], v[2]), point(v[3], v[4])}, layer, length(v[0]));
}

element* artist::regularPolygon(const double* v) {
    // The inner limits come before the conversion, because a double that doesn't fit an int has no
    // defined result.
    const int corners = std::clamp(int(std::clamp(v[0], 0.0, 1000.0)), 3, 1000);
    pointArray points;
    for (int i = 0; i < corners; ++i) {
        // The first corner lies to the right of the centre: 4 corners with diameter 2 around (0,
        // 0) are (1, 0), (0, 1), (-1, 0) and (0, -1).
        const double a = 2 * std::numbers::pi * i / corners, r = v[3] / 2;
        points.append(point(v[1] + r * std::cos(a), v[2] + r * std::sin(a)));
    }
    return outline(points);
}

// Exposure, number of corners behind the first, the corners, angle.
bool artist::drawOutline(const std::vector<double>& values) {
    // Checked before the conversion to an unsigned number, and bounded so that the sum below can't
    // overflow.
    if (values.size() < 2 || !(values[1] >= 2 && values[1] < 1e7)) return false;
    // A triangle gives 3, so end is 10: values 2 to 9 are four points, the first being repeated,
    // and values[10] is the angle if there is one.
    const std::size_t end = 2 + 2 * (std::size_t(values[1]) + 1);
    if (values.size() < end) return false;
    const double angle = values.size() > end ? values[end] * std::numbers::pi / 180 : 0;
    sine = std::sin(angle);
    cosine = std::cos(angle);
    pointArray corners;
    for (std::size_t i = 2; i < end; i += 2) corners.append(point(values[i], values[i + 1]));
    if (corners.first() != corners.last()) corners.append(corners.first());
    expose(target->addPolygon(corners, layer), values[0]);
    return true;
}

// Rings with a gap between them and a cross.
element* artist::moire(const double* v) {
    const auto [x, y, diameter, thickness, gap, rings, crossThickness, crossLength] =
        std::to_array<double>({v[0], v[1], v[2], v[3], v[4], v[5], v[6], v[7]});
    double outer = diameter;
    // With diameter 10, thickness 1 and gap 1 the rings begin at 10, 6 and 2. The limit of 100
    // ends the loop when thickness and gap are 0 and outer never shrinks.
    for (int i = 0; i < std::min(rings, 100.0) && outer > 0; ++i, outer -= 2 * (thickness + gap)) {
        // Each ring is made in a cell of its own, so that cutting its hole leaves the rings and
        // shapes in the target alone.
        cell ring;
        artist inner(&ring, layer, unit);
        inner.sine = sine;
        inner.cosine = cosine;
        inner.disc(outer, x, y);
        // A ring too small for a hole stays a full disc.
        if (outer > 2 * thickness) gerber::substractShape(inner.disc(outer - 2 * thickness, x, y), &ring);
        // The shapes change their owner: the ring must let go of them before it is destroyed.
        target->addElements(std::exchange(ring.firstElement, nullptr));
    }
    rectangle(crossThickness, crossLength, x, y);
    return rectangle(crossLength, crossThickness, x, y);
}

// A ring with four gaps.
element* artist::thermal(const double* v) {
    cell ring;
    artist inner(&ring, layer, unit);
    inner.sine = sine;
    inner.cosine = cosine;
    inner.disc(v[2], v[0], v[1]);
    gerber::substractShape(inner.disc(v[3], v[0], v[1]), &ring);
    // Each bar is as long as the outer diameter and crosses the whole ring, so two bars make the
    // four gaps.
    gerber::substractShape(inner.rectangle(v[2], v[4], v[0], v[1]), &ring);
    gerber::substractShape(inner.rectangle(v[4], v[2], v[0], v[1]), &ring);
    target->addElements(std::exchange(ring.firstElement, nullptr));
    return nullptr;
}

}  // namespace

// The variables are a copy, so what the macro assigns doesn't reach the caller or another
// aperture.
void gerberMacro::draw(cell* target, int layer, std::vector<double> variables, double unit, errorreport* report) const {
    artist pen(target, layer, unit);
    for (const QByteArray& line : statements.split('*')) {
        const QByteArrayView statement = QByteArrayView(line).trimmed();
        if (statement.isEmpty() || statement.startsWith("0 ") || statement == "0") continue;  // a comment
        bool done = false;
        if (statement.startsWith('$')) {
            const qsizetype equals = statement.indexOf('=');
            const int n = equals > 0 ? integerIn(statement.first(equals).sliced(1)) : 0;
            const auto value = expression(statement.sliced(equals + 1), variables).value();
            // The upper limit keeps a huge variable number from making the vector huge. Without
            // "=" n is 0, and the statement is reported.
            done = value && n > 0 && n <= 1000;
            // Variables that are skipped become 0: with two of them set, "$5=1" adds $3 and $4 as
            // 0.
            if (done && n > int(variables.size())) variables.resize(n);
            if (done) variables[n - 1] = *value;
        } else {
            std::vector<double> values;
            done = true;
            for (const QByteArray& field : statement.toByteArray().split(',')) {
                const auto value = expression(field, variables).value();
                done = done && value;
                // A bad field still takes its place, so values[0] exists in any case; done is
                // false by then and nothing is drawn.
                values.push_back(value.value_or(0));
            }
            const int code = int(std::clamp(values[0], 0.0, 1e6));
            done = done && pen.draw(code, {values.begin() + 1, values.end()});
        }
        // The macro goes on with its next statement, so one that fails costs its own shape alone.
        if (!done) report->addItem(gerber::tr("unsupported macro primitive"), severity::error, shownLine(statement));
    }
}
