/*
 * Writes the current sheet as an SVG picture. save() has an svgText build the whole text in memory
 * and hands it over in one piece. document() first defines each placed component once as a symbol,
 * then draws the elements, whose placements refer to the symbols by the names stored in that first
 * step, and last the dots. The drawing methods append to one string, while labels and placements
 * also widen the bounding box, so the viewBox can be worked out only after the last element.
 */
#include "formats/schematic/svgSchematic.h"

#include "components/component.h"
#include "database/element.h"
#include "fileio/textValues.h"
#include "geometry/pointSum.h"
#include "schematic/componentPlacement.h"
#include "schematic/drawingShape.h"
#include "schematic/ground.h"
#include "schematic/port.h"
#include "schematic/sCircle.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheet.h"
#include "schematic/symbol.h"
#include "schematic/wireLabel.h"
#include "setup/errorreport.h"
#include "setup/saveWhole.h"
#include "setup/setup.h"

#include <QHash>

#include <algorithm>
#include <cstdlib>
#include <utility>

QString svgSchematic::convertNum(double value) { return QString::fromLatin1(fixedNumber(value, 6)); }

namespace {

// Widened before the sign changes, because the negative of the smallest int doesn't fit into an
// int.
int negated(int y) { return saturate(-std::int64_t(y)); }

constexpr int textHeight = 12, lineHeight = 15;

// The file is in Latin-1: other letters go by their number.
QString escaped(const QString& text) {
    QString safe;
    // Taken as whole code points, so that a letter outside the 16-bit range becomes one reference
    // and not two halves: U+1F600 gives &#128512;. Control characters other than the tab are
    // dropped, as XML 1.0 doesn't allow most of them.
    for (char32_t c : text.toUcs4()) {
        if (c == '&' || c == '<' || c == '>' || c == '"' || c > 0xff)
            safe += QStringLiteral("&#%1;").arg(uint(c));
        else if (c >= ' ' || c == '\t')
            safe += QChar(char16_t(c));
    }
    return safe;
}

// Sheets have their y upward, pictures downward.
class svgText {
 public:
    svgText() : end(setup::svgEndOfLine == 1 ? "\n" : "\r\n") {}

    QString document(const sheet& s);

 private:
    void element(const sElement& e);
    void shape(const drawingShape& s);
    void placement(const componentPlacement& p);
    void define(const componentPlacement& p);
    void line(const char* tag, const QString& points, const QString& fill, const QString& stroke);
    void label(QPoint p, QColor color, const QString& text);
    // Takes a point of the sheet, but min and max are kept in the picture's coordinates: (5, 20)
    // widens the box to y = -20.
    void include(QPoint p) {
        min = QPoint(std::min(min.x(), p.x()), std::min(min.y(), negated(p.y())));
        max = QPoint(std::max(max.x(), p.x()), std::max(max.y(), negated(p.y())));
    }

    // Each attribute ends with a blank, so that calls can be strung together. The text goes in as
    // it is and must not contain quotes.
    static QString value(const char* name, const QString& text) { return QString(name) + "=\"" + text + "\" "; }
    static QString value(const char* name, double number) { return value(name, svgSchematic::convertNum(number)); }
    static QString list(const pointArray& points, double scale = 1) {
        QString text;
        for (QPoint p : points)
            text += svgSchematic::convertNum(p.x() * scale) + ' ' + svgSchematic::convertNum(-p.y() * scale) + ' ';
        return text;
    }

    const QString end;
    QString all;
    // Filled by define() and read by placement(), so the definitions have to come first.
    QHash<const component*, QString> names;  // under which the symbols stand in the file
    QPoint min{0, 0}, max{1, 1};
};

void svgText::line(const char* tag, const QString& points, const QString& fill, const QString& stroke) {
    all += QStringLiteral("<") + tag + " points=\"" + points + "\" " + value("fill", fill);
    // Without the attribute SVG draws no outline, as is wanted for filled polygons.
    if (!stroke.isEmpty()) all += value("stroke", stroke);
    all += "/>" + end;
}

void svgText::label(QPoint p, QColor color, const QString& text) {
    include(p);
    // The width is an estimate from two thirds of the letter height, since the font of the viewer
    // isn't known here. Without this point, text at the right or upper border could be cut off.
    include(sum(p, {sElement::textWidth(text, textHeight * 2 / 3), textHeight}));
    all += "<text " + value("x", p.x()) + value("y", -double(p.y())) + value("fill", color.name()) +
           value("font-size", textHeight) + '>' + escaped(text) + "</text>" + end;
}

void svgText::shape(const drawingShape& s) {
    const QString color = s.color.name();
    const pointArray& p = s.points;
    const QString look = value("stroke", color) + value("fill", QStringLiteral("none")) + "/>" + end;
    if (s.isRect()) {
        // Two opposite corners in any order, while SVG wants the upper left one and positive
        // sizes. Corners (10, 20) and (30, 50) give x 10, y -50, width 20 and height 30: the
        // largest y of the sheet is the top of the picture.
        const QPoint a = p[0], b = p[1];
        all += "<rect " + value("x", std::min(a.x(), b.x())) + value("y", -double(std::max(a.y(), b.y()))) +
               value("width", std::abs(double(a.x()) - b.x())) + value("height", std::abs(double(a.y()) - b.y())) +
               look;
    } else if (s.isCircle()) {
        const QPoint c = static_cast<const sCircle&>(s).centre();
        // Half the extent, cut to a whole number: 25 wide gives a radius of 12. The comparison
        // below uses the cut values, so 25 by 24 is still written as a circle.
        const int rx = int(std::abs(double(p[0].x()) - p[1].x()) / 2),
                  ry = int(std::abs(double(p[0].y()) - p[1].y()) / 2);
        all += QString(rx == ry ? "<circle " : "<ellipse ") + value("cx", c.x()) + value("cy", -double(c.y()));
        all += (rx == ry ? value("r", rx) : value("rx", rx) + value("ry", ry)) + look;
    } else if (s.isArc()) {
        if (p.size() < 3) return;
        // The curve is calculated from points converted by toLayout(), and the factor 0.1 brings
        // the result back to the sheet's units.
        const auto fine = [&](int i) { return sElement::toLayout(p[i]); };
        line("polyline", list(::element::spirale(fine(0), fine(1), fine(2), setup::circularDefault), 0.1), "none",
             color);
    } else if (s.isPolygon()) {
        line("polygon", list(p), color, {});
    } else {
        line("polyline", list(p), "none", color);
    }
}

// One definition for a component; several can have the same name.
void svgText::define(const componentPlacement& p) {
    const auto picture = p.getSymbol();
    // The key is the component and not its name, so a second placement adds nothing, while another
    // component of the same name gets its own symbol.
    if (!p.comp || names.contains(p.comp)) return;
    // Makes an id of the name: ASCII letters, digits, _ and - stay, and it has to begin with a
    // letter. "7400 gate" becomes "c7400_gate", and a second component with that result
    // "c7400_gate.2".
    QString name = p.comp->getName();
    for (QChar& c : name)
        if (c.unicode() > 127 || !(c.isLetterOrNumber() || c == '_' || c == '-')) c = '_';
    if (name.isEmpty() || !name[0].isLetter()) name.prepend("c");
    const QStringList taken = names.values();
    QString free = name;
    for (int i = 2; taken.contains(free); i++) free = name + '.' + QString::number(i);
    names[p.comp] = free;
    if (!picture) return;
    all += "<symbol " + value("id", free) + value("overflow", QStringLiteral("visible")) + '>' + end;
    for (const sElement* e : picture->elements())
        if (!e->isPortOrBusport()) element(*e);
    all += "</symbol>" + end;
}

void svgText::placement(const componentPlacement& p) {
    if (!p.comp) return;
    const auto num = [](double number) { return svgSchematic::convertNum(number) + ' '; };
    const double angle = p.trans.getAngle();
    const bool mirrored = p.trans.getMirror_x();
    // SVG applies the rightmost entry first: mirroring, scaling, turning, then moving. Positive
    // angles turn clockwise in a picture, so a plain placement at (40, 30) turned by 90 gets
    // translate(40 -30) rotate(-90). With mirroring the angle keeps its sign, which amounts to
    // turning on the sheet first and mirroring there afterwards. Neither the order nor the sign
    // can be changed alone.
    QString place = "translate(" + num(p.point.x()) + num(-double(p.point.y())) + ") ";
    if (angle != 0) place += "rotate(" + num(mirrored ? angle : -angle) + ") ";
    if (p.trans.getScale() != 1) place += "scale(" + num(p.trans.getScale()) + ") ";
    if (mirrored) place += "scale(1,-1) ";
    all += "<use xlink:href=\"#" + names.value(p.comp) + "\" " + "transform=\"" + place + "\" />" + end;
    const QRect size = p.comp->getSymbolSize();
    // All four corners, because after a turn by an odd angle each of them can be the outermost
    // one.
    for (QPoint corner : {size.topLeft(), size.bottomRight(), size.topRight(), size.bottomLeft()})
        include(p.onSheet(corner));
    int below = textHeight;  // as the canvas has it
    // The exchange hands out the current offset and advances it for the next line: 12, 27, 42
    // below the label's origin. Empty lines are skipped and take no room.
    for (const QString& text : p.comp->processLabel(&p).split('\n', Qt::SkipEmptyParts))
        label(sum(sum(p.point, p.labelOffset), {0, -std::exchange(below, below + lineHeight)}), setup::wireColor, text);
}

void svgText::element(const sElement& e) {
    // The casts below are unchecked: a kind must be listed with the class that its elements really
    // have.
    switch (e.getKind()) {
        case schematicKind::wire:
        case schematicKind::bus:
            return line("polyline", list(e.getPoints()), "none",
                        (e.isWire() ? setup::wireColor : setup::busColor).name());
        case schematicKind::port:
            return label(sum(e.getPoint(), static_cast<const port&>(e).nameOffset), setup::wireColor,
                         e.getParameter("name"));
        case schematicKind::text:
            return label(e.getPoint(), e.getColor(), e.getParameter(QString()));
        case schematicKind::wireLabel:
            return label(sum(e.getPoint(), static_cast<const wireLabel&>(e).labelOffset), setup::wireColor,
                         e.getParameter("name"));
        case schematicKind::ground:
            for (const pointArray& bar : static_cast<const ground&>(e).bars())
                line("polyline", list(bar), "none", setup::wireColor.name());
            return;
        case schematicKind::device:
            return placement(static_cast<const componentPlacement&>(e));
        case schematicKind::arc:
        case schematicKind::circle:
        case schematicKind::rect:
        case schematicKind::polygon:
        case schematicKind::polyline:
            return shape(static_cast<const drawingShape&>(e));
        case schematicKind::busPort:
        case schematicKind::plain:
            return;
    }
}

QString svgText::document(const sheet& s) {
    all = "<title>" + escaped(s.sheetName) + "</title>" + end + "<defs>" + end;
    // Placements look up their names while they are drawn, so all devices of the sheet are defined
    // before any element is written.
    for (const sElement* e : s.elements())
        if (e->isDevice()) define(static_cast<const componentPlacement&>(*e));
    all += "</defs>" + end;
    QPoint low(min), high(max);
    s.infoMinMax(&low, &high);
    if (s.firstElement) {
        // The change of sign swaps the ends: the largest y of the sheet becomes the smallest of
        // the picture. From here on the box can only grow, through include().
        min = QPoint(low.x(), negated(high.y()));
        max = QPoint(high.x(), negated(low.y()));
    }
    for (const sElement* e : s.elements()) element(*e);
    const auto dots = [this](const pointArray& points, QColor color) {
        for (QPoint p : points)
            all += "<circle " + value("cx", p.x()) + value("cy", -double(p.y())) + value("r", 2) +
                   value("fill", color.name()) + "/>" + end;
    };
    // SVG paints in the order of the file, so the dots come after the elements to lie on top of
    // them.
    dots(s.getWireDots() + s.getPinDots(), setup::wireColor);
    dots(s.getBusDots(), setup::busColor);
    constexpr int margin = 10;
    // Left, top, width and height, with the margin on both sides: a box from (0, -50) to (100, 0)
    // gives "-10 -60 120 70". The sums are done in 64 bits because the extent of a box can exceed
    // an int.
    const QString box = QStringLiteral("%1 %2 %3 %4")
                            .arg(qint64(min.x()) - margin)
                            .arg(qint64(min.y()) - margin)
                            .arg(qint64(max.x()) - min.x() + 2 * margin)
                            .arg(qint64(max.y()) - min.y() + 2 * margin);
    // The encoding named here has to agree with toLatin1() in save() and with the limit of 0xff in
    // escaped().
    return R"(<?xml version="1.0" encoding="ISO-8859-1" standalone="no"?>)" + end +
           R"(<!DOCTYPE svg PUBLIC "-//W3C//DTD SVG 20010904//EN")" + end +
           R"("http://www.w3.org/TR/2001/REC-SVG-20010904/DTD/svg10.dtd">)" + end +
           R"(<svg xmlns="http://www.w3.org/2000/svg")" + end + R"(xmlns:xlink="http://www.w3.org/1999/xlink")" + end +
           value("viewBox", box) + ">\r\n" + all + "</svg>" + end;
}

}  // namespace

fileResult svgSchematic::save(schematicDesign* design, const QString& fileName) {
    errorreport report;
    report.setTitle(tr("Save of SVG-File") + " \"" + fileName + "\"");
    // A null reason stands for success. Even then the result is `partly`, because the picture
    // holds one sheet and can't be loaded again.
    const QString reason = saveWhole(fileName, svgText().document(*design->currentSheet).toLatin1());
    if (!reason.isNull()) report.abort(reason);
    report.showReport();
    return reason.isNull() ? fileResult::partly : fileResult::failed;
}
