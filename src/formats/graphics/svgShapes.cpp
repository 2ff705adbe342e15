/*
 * Turns the shapes, texts and placements in an SVG stream into elements of layout cells. takeShape
 * picks a taker by tag name; the taker reads numbers from the attributes at hand and builds points
 * in document coordinates. These go through draw, which makes the element anew for the entries of
 * drawn, and toLayout applies the map of the entry and converts to database units. Layer, width
 * and cap come from attribute, style and the inherited looks, so they must be read while
 * attributes still belongs to the element.
 */
#include "database/cell.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "formats/graphics/curves.h"
#include "formats/graphics/filledRings.h"
#include "formats/graphics/svg.h"
#include "formats/graphics/svgReader.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "setup/errorreport.h"

#include <QColor>

#include <cmath>
#include <numbers>

// The shapes, texts and placements of SVG documents.

// False, and nothing is read, for an element that is none of them.
bool svgReader::takeShape() {
    // The name is copied because takeText moves the stream on, and the test at the end still needs
    // it.
    const QString name = xml.name().toString();
    if (name == "rect")
        takeRect();
    else if (name == "circle")
        takeEllipse(length("r"), length("r"));
    else if (name == "ellipse")
        takeEllipse(length("rx"), length("ry"));
    else if (name == "line")
        takeLine();
    else if (name == "polyline" || name == "polygon")
        takePoints(name == "polygon");
    else if (name == "path")
        takePath();
    else if (name == "use")
        takeUse();
    else if (name == "text")
        takeText();
    else
        return false;
    // takeText has read the stream through its own end tag, so skipping again would start outside
    // the element.
    if (name != "text") skip(false);
    return true;
}

// --- into the cells

QPoint svgReader::toLayout(QPointF p) {
    // SVG counts y downward and the layout upward, hence the minus. With userunits 0.001, the
    // point (1.5, 2) becomes (1500, -2000).
    const double x = p.x() / design->userunits, y = -p.y() / design->userunits;
    // The flag is only ever set here, so one point beyond the range of int marks the whole
    // reading, whatever follows.
    outOfRange |= std::max(std::abs(x), std::abs(y)) > 2147483647.0;
    return QPoint(roundAway(x), roundAway(y));
}

// Room is kept for one point more than given, since drawFilled closes its rings by appending the
// first point again.
pointArray svgReader::toLayout(const std::vector<QPointF>& points, const affine& map) {
    pointArray result;
    result.reserve(qsizetype(points.size()) + 1);
    for (QPointF p : points) result.append(toLayout(map.map(p)));
    return result;
}

// While hidden is set, the first entry is left out and the further ones are still drawn. Those
// further ones are charged to the budget, because repeated placements can multiply a short file
// into very many elements; a refused grant ends the reading with bad_alloc.
void svgReader::draw(const std::function<element*(const drawnCell&)>& make) {
    for (std::size_t i = hidden ? 1 : 0; i < drawn.size(); ++i) {
        if (i && !budget.grant(1, 200)) throw std::bad_alloc();
        make(drawn[i]);
    }
}

// Layer and fill rule are the same for all entries, so they are found once, ahead of the loop in
// draw. The rings of all outlines go to filledRings together, as an inner ring can be a hole only
// in relation to the others.
void svgReader::drawFilled(const std::vector<std::vector<QPointF>>& outlines) {
    const int onLayer = layer();
    const bool byEvenOdd = fillsEvenOdd();
    draw([&](const drawnCell& c) {
        std::vector<pointArray> rings;
        for (const std::vector<QPointF>& outline : outlines) {
            // An empty outline has no first point to close the ring with.
            if (outline.empty()) continue;
            rings.push_back(toLayout(outline, c.map));
            // The first point is copied before the append, so that no reference into the growing
            // list is handed to it. A square of four corners becomes a ring of five points.
            rings.back().append(QPoint(rings.back().first()));
        }
        // One entry can yield several polygons or none; the result is the last one, or null.
        element* e = nullptr;
        for (const pointArray& polygon : filledRings(std::move(rings), byEvenOdd))
            e = c.into->addPolygon(polygon, onLayer);
        return e;
    });
}

// The root of the factor by which the map changes areas: a stretch by 2 and 8 gives 4. It stands
// in where an element has room for a single factor, such as the width of a wire.
static double sizeOf(const affine& map) { return std::sqrt(std::abs(map.m11 * map.m22 - map.m12 * map.m21)); }

void svgReader::drawWire(const std::vector<QPointF>& points) {
    const int onLayer = layer(true), cap = lineCap();
    const double width = strokeWidth() / design->userunits;
    draw([&](const drawnCell& c) {
        element* e = c.into->addPath(toLayout(points, c.map), onLayer, roundAway(width * sizeOf(c.map)));
        e->setCap(cap);
        return e;
    });
}

// The design turns a cell, then mirrors it at the x axis, with y upward. Texts can't be stretched, and cells only along
// their own axes, by the factors.
strans svgReader::placementOf(const affine& map, QPointF* factors) {
    // (m11, m12) is the image of the x axis, so its direction gives the turn. The sign of m12
    // changes with a mirror, as that reverses the sense of turning.
    const bool mirrors = map.mirrors();
    const double angle = std::atan2(mirrors ? map.m12 : -map.m12, map.m11) * 180 / std::numbers::pi;
    const double across = std::hypot(map.m11, map.m12);
    double size = sizeOf(map);
    // Axes that are no longer at right angles have a dot product other than zero. Both tolerances
    // grow with the size of the map, so tiny and huge maps are judged alike.
    const bool isSkewed = std::abs(map.m11 * map.m21 + map.m12 * map.m22) > 1e-6 * size * size,
               isStretched = std::abs(across - size) > 1e-6 * size;
    // For a map that stretches by 2 across and 8 upward, size is 4 and the factors become 2 and 16
    // / 2 = 8. They then carry the whole scaling, so size falls back to 1. In the other cases
    // factors keeps what the caller put there.
    if (factors && isStretched && !isSkewed) {
        *factors = QPointF(across, size * size / across);
        size = 1;
    } else if (isSkewed || isStretched) {
        // The element is still placed, with the mean size; only its distortion is lost.
        report->addItem(
            factors ? svg::tr("Skewed cells keep their shape.") : svg::tr("Stretched texts keep their shape."),
            factors ? severity::error : severity::strongWarning);
    }
    strans t;
    const double whole = std::round(angle * 1e6) / 1e6;  // 90, not 90.00000000000001
    // A turn of zero and a factor of one are left out. The factor is 0 for a map that flattens
    // everything, and then no scaling is set.
    if (whole != 0) t.rotate(-whole);
    const double factor = std::round(size * 1e9) / 1e9;
    if (factor != 1 && factor > 0) t.scale(factor);
    if (mirrors) t.setMirror_x();
    return t;
}

// --- shapes

void svgReader::takeRect() {
    const double x = length("x"), y = length("y"), w = length("width"), h = length("height");
    // The larger of the two radii serves for both directions, but no more than half the shorter
    // side: a rectangle of 10 by 4 with rx 3 gets 2. Missing attributes count as 0 and give sharp
    // corners.
    const double radius = std::min(std::max(length("rx"), length("ry")), std::min(std::abs(w), std::abs(h)) / 2);
    // A radius below half a database unit would vanish in rounding, so a plain box does. Its first
    // corner is repeated to close the outline.
    if (radius < design->userunits / 2) {
        const int onLayer = layer();
        return draw([&](const drawnCell& c) {
            return c.into->addBox(toLayout({{x, y}, {x + w, y}, {x + w, y + h}, {x, y + h}, {x, y}}, c.map), onLayer);
        });
    }
    std::vector<QPointF> points;
    // Width and height may be negative, so the sides are sorted before the centers are set inward
    // by the radius.
    const double left = std::min(x, x + w), right = std::max(x, x + w), upper = std::min(y, y + h),
                 lower = std::max(y, y + h);
    const QPointF centers[] = {{right - radius, lower - radius},
                               {left + radius, lower - radius},
                               {left + radius, upper + radius},
                               {right - radius, upper + radius}};
    // With y downward, growing angles run from right to lower to left to upper, and the centers
    // stand in that order. Each quarter starts with its own point; the step from the end of one
    // arc to the start of the next makes the straight side.
    for (int i = 0; i < 4; ++i) {
        const double from = 90 * i * std::numbers::pi / 180;
        points.push_back(centers[i] + radius * QPointF(std::cos(from), std::sin(from)));
        addEllipticArc(&points, centers[i], radius, radius, 90 * i, 90 * i + 90);
    }
    drawFilled({points});
}

void svgReader::takeEllipse(double rx, double ry) {
    const QPointF center(length("cx"), length("cy"));
    // The outline starts at angle 0 and makes one full turn back to there. Circles arrive with
    // both radii equal.
    std::vector<QPointF> points{center + QPointF(rx, 0)};
    addEllipticArc(&points, center, rx, ry, 0, -360);
    drawFilled({points});
}

void svgReader::takeLine() { drawWire({{length("x1"), length("y1")}, {length("x2"), length("y2")}}); }

void svgReader::takePoints(bool isPolygon) {
    const QString text = attribute("points");
    svgNumbers numbers(text);
    std::vector<QPointF> points;
    // A point needs both of its numbers, so an odd one at the end is dropped: "1,2 3" gives just
    // (1, 2).
    for (double x, y; numbers.next(&x) && numbers.next(&y);) points.emplace_back(x, y);
    isPolygon ? drawFilled({points}) : drawWire(points);
}

// Closed parts are gathered and filled together, so that one can be a hole in another. Open parts
// become a wire each and are drawn at once.
void svgReader::takePath() {
    std::vector<std::vector<QPointF>> outlines;
    for (svgSubpath& part : svgPath(attribute("d")))
        if (part.closed)
            outlines.push_back(std::move(part.points));
        else
            drawWire(part.points);
    drawFilled(outlines);
}

// --- texts

// A tspan with a place of its own begins a new text, such as the next line; any other one goes on with the one before.
void svgReader::takeText() {
    struct placedText {
        QPointF at;
        QString text;
    };
    // Size and layer are read before the loop, which replaces attributes with those of nested
    // elements. The attribute goes before the style here, while look alone would prefer the style.
    const QString own = attribute("font-size");
    const double fontSize = lengthOf(own.isEmpty() ? look("font-size") : own);
    const int size = roundAway(fontSize / design->userunits), onLayer = layer();
    // Reads the attributes current at the time of the call, so it serves the text itself and later
    // each nested element.
    const auto shift = [&] { return QPointF(textLength("dx", fontSize), textLength("dy", fontSize)); };
    QPointF at = QPointF(textLength("x", fontSize), textLength("y", fontSize)) + shift();
    // The first entry exists from the start, so characters find a text to join even without a
    // tspan.
    std::vector<placedText> texts{{at, {}}};
    bool nested = false;
    // The depth starts at 1 for the text element itself; its end tag brings it to 0. The test for
    // the end of the stream stops the loop in a broken document.
    for (int depth = 1; depth > 0 && !xml.atEnd();) {
        const auto token = xml.readNext();
        if (token == QXmlStreamReader::StartElement) {
            nested = true;
            ++depth;
            attributes = xml.attributes();
            const bool hasX = !attribute("x").isEmpty(), hasY = !attribute("y").isEmpty();
            // The coordinate that isn't given stays as it was: a tspan with y alone keeps the x
            // reached so far. Shifts add up in the same way, also where no new text begins.
            if (hasX) at.setX(textLength("x", fontSize));
            if (hasY) at.setY(textLength("y", fontSize));
            at += shift();
            if (hasX || hasY) texts.push_back({at, {}});
        } else if (token == QXmlStreamReader::EndElement) {
            --depth;
        } else if (token == QXmlStreamReader::Characters) {
            texts.back().text += xml.text();
        }
    }
    for (const placedText& t : texts) {
        // Between nested elements there are line breaks and indents of the file, which are reduced
        // to single spaces. Text without nested elements keeps its spaces.
        const QString text = nested ? t.text.simplified() : t.text;
        // Pieces left empty by the split are dropped, but a lone empty text is still added.
        if (text.isEmpty() && texts.size() > 1) continue;
        draw([&](const drawnCell& c) {
            element* e = c.into->addText(onLayer, toLayout(c.map.map(t.at)), text);
            if (size) e->setWidth(size);
            e->setTrans(placementOf(c.map));
            return e;
        });
    }
}

// --- attributes

// The value of a property in the style of the element.
QString svgReader::style(const char* property) const {
    // The last entry of that name wins: "fill:red;fill:blue" gives blue. An equals sign is taken
    // where an entry has no colon. The result is empty when the property is absent.
    QString value;
    const QString all = attribute("style");
    for (QStringView entry : QStringView(all).split(u';')) {
        qsizetype colon = entry.indexOf(u':');
        if (colon < 0) colon = entry.indexOf(u'=');
        if (colon >= 0 && entry.first(colon).trimmed() == QLatin1String(property))
            value = entry.sliced(colon + 1).trimmed().toString();
    }
    return value;
}

// The same, or that of an attribute, else what the groups around it say.
QString svgReader::look(const char* property) const {
    const QString inStyle = style(property), own = inStyle.isEmpty() ? attribute(property) : inStyle;
    return own.isEmpty() || own == "inherit" ? looks.value(property) : own;
}

// As look falls back to looks, a property that the element doesn't mention keeps its inherited
// value. The earlier values are overwritten, so whoever needs them after the group must keep a
// copy.
void svgReader::passLooksOn() {
    for (const char* property : {"fill", "stroke", "stroke-width", "stroke-linecap", "fill-rule", "font-size"})
        looks[property] = look(property);
}

double svgReader::length(const char* name) { return lengthOf(attribute(name)); }

// Blank text is 0 without a report, "12" and "12px" are 12, while "12mm" is reported and counts as
// 0.
double svgReader::lengthOf(const QString& text) {
    svgNumbers numbers(text);
    double value = 0;
    const bool isNumber = numbers.next(&value);
    const QStringView unit = numbers.remaining().trimmed();
    if (text.trimmed().isEmpty() || (isNumber && (unit.isEmpty() || unit == u"px"))) return value;
    report->addItem(svg::tr("Lengths with other units than px are not supported."), severity::error, text);
    return 0;
}

// Of a list, which places each letter, the first one. "em" is the size of the font, 16 where the file tells none.
double svgReader::textLength(const char* name, double fontSize) {
    // "10, 20 30" yields "10". With a font size of 20, "1.5em" is 30.
    const QString first = attribute(name).replace(u',', u' ').simplified().section(u' ', 0, 0);
    if (!first.endsWith(u"em")) return lengthOf(first);
    double value = 0;
    svgNumbers(first).next(&value);
    return value * (fontSize > 0 ? fontSize : 16);
}

bool svgReader::fillsEvenOdd() const { return look("fill-rule") == "evenodd"; }

// Some files have database units in the attribute, as whole numbers with "px".
double svgReader::strokeWidth() {
    // With userunits 0.001, "250px" becomes 0.25 here, and drawWire divides it back to 250
    // database units. "0.25px" isn't whole and is read as an ordinary length.
    const QString own = attribute("stroke-width").trimmed();
    if (own.isEmpty()) return lengthOf(look("stroke-width"));
    bool isWhole = false;
    const int units = own.endsWith("px") ? own.chopped(2).toInt(&isWhole) : 0;
    return isWhole ? std::abs(units) * design->userunits : lengthOf(own);
}

// The numbers are those that path::saveSVG writes back: 1 for round, 2 for square, 0 for the flat
// end.
int svgReader::lineCap() const {
    const QString own = attribute("stroke-linecap"), cap = own.isEmpty() ? look("stroke-linecap") : own;
    return cap == "round" ? 1 : cap == "square" ? 2 : 0;
}

// Its fill decides before its stroke, an attribute before the style, and both before the groups around it. Of these, a
// wire has the stroke.
int svgReader::layer(bool isWire) {
    // "none" and empty text are no colors, so the search goes on past them: fill="none" with
    // stroke="#ff0000" takes the layer of the stroke.
    const auto isColor = [](const QString& text) { return !text.isEmpty() && !text.startsWith("none"); };
    for (const char* name : {"fill", "stroke"})
        if (const QString color = attribute(name); isColor(color)) return layerOf(color);
    for (const char* name : {"fill", "stroke"})
        if (const QString color = style(name); isColor(color)) return layerOf(color);
    for (const char* name : {isWire ? "stroke" : "fill", isWire ? "fill" : "stroke"})
        if (const QString color = look(name); isColor(color)) return layerOf(color);
    return style("stroke").isEmpty() ? 0 : layerOf("none");
}

// "50%" is 50 * 2.54, thus 127. Text that is no number gives 0.
static int colorPart(const QString& text) {
    if (!text.contains('%')) return text.trimmed().toInt();
    return truncate(QString(text).remove('%').toDouble() * 2.54);
}

// Parts are clamped because QColor is invalid outside 0 to 255: "rgb(300,0,0)" has a red of 255.
// Names and "#" forms are left to QColor, and what it can't read comes back as an invalid color.
static QColor colorOf(QString text) {
    const qsizetype open = text.indexOf('('), close = text.indexOf(')', open);
    if (text.contains("rgb") && open > 0 && close > open) {
        text = text.mid(open + 1, close - open - 1);
        const QStringList parts = text.split(',');
        if (parts.size() == 3)
            return QColor(std::clamp(colorPart(parts[0]), 0, 255), std::clamp(colorPart(parts[1]), 0, 255),
                          std::clamp(colorPart(parts[2]), 0, 255));
    }
    return QColor::isValidColor(text) ? QColor(text) : QColor();
}

// The answer is remembered by the text of the color, so equal texts get the same layer and the
// search runs once for each. "red" and "#ff0000" are separate entries.
int svgReader::layerOf(const QString& color) {
    const auto known = layerOfColor.constFind(color);
    return known != layerOfColor.constEnd() ? *known : layerOfColor[color] = layers::bestColorUsed(colorOf(color));
}
