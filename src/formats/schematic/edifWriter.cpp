/*
 * Turns the sheets of a design into EDIF 2 0 0 text, which is built up in memory and stored at the
 * end. The save hands each sheet to cell, which passes its elements on to element, where the kind
 * picks the form to write. Nesting follows the lifetime of form objects: they share the text and
 * its depth with the writer, so the order in which they are made and destroyed is the order of the
 * parentheses. The flags and counts kept along the way decide between a full and a partial result
 * and add a warning.
 */
#include "components/component.h"
#include "components/components.h"
#include "database/element.h"
#include "formats/schematic/edif.h"
#include "formats/schematic/sheetOrder.h"
#include "geometry/pointSum.h"
#include "geometry/rounding.h"
#include "schematic/componentPlacement.h"
#include "schematic/drawingShape.h"
#include "schematic/sCircle.h"
#include "schematic/sheet.h"
#include "schematic/wireLabel.h"
#include "setup/errorreport.h"
#include "setup/saveWhole.h"
#include "setup/setup.h"

#include <QFileInfo>

#include <algorithm>
#include <cmath>

namespace {

// Backslashes are doubled first; the other way round, those put in front of quotes would be
// doubled as well. The text a"b comes out as "a\"b".
QString quoted(QString text) { return '"' + text.replace('\\', "\\\\").replace('"', "\\\"") + '"'; }

// A name stands as it is where a reader can't take it for anything else.
QString word(const QString& name) {
    const bool plain = std::all_of(name.begin(), name.end(), [](QChar c) {
        return c.isLetterOrNumber() || QStringView(u"_-+.:$&/*").contains(c);
    });
    // The test above also holds for an empty name, so that is asked for separately: it comes out
    // as a pair of quotes, where otherwise nothing would stand after the keyword.
    return plain && !name.isEmpty() ? name : quoted(name);
}

// The forms of the file. One that spans lines is opened, and closed when the object goes.
class edifText {
 public:
    // Has to be a named local, as a temporary would write its closing parenthesis at once. Locals
    // are destroyed in reverse order, so one that is declared later closes inside the earlier one.
    class form {
     public:
        form(edifText& text, const QString& head) : text(text) {
            text.line('(' + head);
            text.depth++;
        }
        ~form() {
            text.depth--;
            text.line(")");
        }
        form(const form&) = delete;

     private:
        edifText& text;
    };

    void line(const QString& content) { all += QString(depth, ' ') + content + '\n'; }
    void point(QPoint p) { line(QStringLiteral("(pt %1 %2)").arg(p.x()).arg(p.y())); }
    void color(QColor c) { line(QStringLiteral("(color %1 %2 %3)").arg(c.red()).arg(c.green()).arg(c.blue())); }
    void points(const pointArray& list) {
        const form pointList(*this, "pointList");
        for (QPoint p : list) point(p);
    }
    void pointIn(const QString& head, QPoint p) {
        const form around(*this, head);
        point(p);
    }

    void cell(const sheet& s);
    void element(const sElement& e);

    QString all;
    // Cleared by bus ports and by sheets that have a component, and not set again afterwards.
    // Shapes without points leave it as it is.
    bool complete = true;   // nothing was left out
    int withoutPoints = 0;  // shapes that nobody sees, and that aren't there

 private:
    void shape(const drawingShape& s);
    void circle(const sCircle& c);
    void instance(const componentPlacement& placement);
    void port(const sElement& p);
    void label(const wireLabel& l);

    int depth = 0;
};

// The ends of its level diameter.
void edifText::circle(const sCircle& c) {
    const int y = c.centre().y();
    point({c.points[1].x(), y});
    point({c.points[0].x(), y});
}

static bool isRound(const drawingShape& s) {
    if (!s.isCircle()) return false;
    const QPointF size = QPointF(s.points[1]) - s.points[0];
    return std::abs(size.x()) == std::abs(size.y());
}

// Starts at the level end on the side of the second corner and goes round in steps of
// circularDefault degrees, which must be above zero for the loop to end. Corners (0,0) and (20,10)
// give the centre (10,5) and the half size (10,5), so the first point is (20,5). The loop stops
// before 360 degrees; the first point is repeated to close the path exactly.
static pointArray outline(const drawingShape& ellipse) {
    const QPointF a = ellipse.points[0], b = ellipse.points[1], centre = (a + b) / 2, half = (b - a) / 2;
    pointArray points;
    for (double angle = 0; angle < 360; angle += setup::circularDefault)
        points.append({roundAway(centre.x() + half.x() * std::cos(angle * M_PI / 180)),
                       roundAway(centre.y() + half.y() * std::sin(angle * M_PI / 180))});
    points.append(points.first());
    return points;
}

// Ellipses and arcs are paths there.
void edifText::shape(const drawingShape& s) {
    // The arc branch reads three points. A shape with too few is counted before any form is
    // opened, so no empty figure gets into the text.
    if (s.points.size() < (s.isArc() ? 3 : 1)) {
        withoutPoints++;
        return;
    }
    // The head has to agree with the branches below: a circle form holds two bare points, while
    // polygons and paths hold a pointList. A circle with corners (0,0) and (20,10) isn't round and
    // is written as a path.
    const form figure(*this, s.isRect() ? "rectangle" : isRound(s) ? "circle" : s.isPolygon() ? "polygon" : "path");
    color(s.color);
    if (s.isRect()) {
        for (QPoint p : s.points) point(p);
    } else if (s.isCircle()) {
        isRound(s) ? circle(static_cast<const sCircle&>(s)) : points(outline(s));
    } else if (s.isArc()) {
        points(element::spirale(s.points[0], s.points[1], s.points[2], setup::circularDefault));
    } else {
        points(s.points);
    }
}

void edifText::port(const sElement& p) {
    const form implementation(*this, "portImplementation");
    {
        // The inner blocks end one form before the next begins; without them, connectLocation
        // would lie inside name.
        const form name(*this, "name " + word(p.getParameter("name")));
        pointIn("origin", p.getPoint());
    }
    {
        const form location(*this, "connectLocation");
        pointIn("dot", p.getPoint());
    }
    if (p.isGlobal()) line("(global)");
}

void edifText::label(const wireLabel& l) {
    const form net(*this, "net " + word(l.name));
    pointIn("dot", l.point);
    const form annotate(*this, "annotate ");
    // The offset counts from the labelled point, but the file gets the position on the sheet.
    pointIn("origin", sum(l.point, l.labelOffset));
}

void edifText::instance(const componentPlacement& placement) {
    const form whole(*this, "instance " + word(placement.devicename));
    // A placement without a component keeps its name, place and parameters, but refers to no cell.
    if (placement.comp) {
        const QString library = placement.comp->getLibraryBase();
        const form view(*this, "viewRef Main");
        const form cellRef(*this, "cellRef " + word(placement.comp->getName()));
        // Written while cellRef is still open, so it lies inside that. Cells of the internal
        // library are named without one.
        if (library != components::internalLibrary) line("(libraryRef " + word(library) + ')');
    }
    {
        // By quarter turns; mirrored placements are turned first.
        constexpr const char* turns[2][4] = {{"R0", "R90", "R180", "R270"}, {"MX", "MYR90", "MY", "MXR90"}};
        const form transform(*this, "transform");
        // Takes the nearest quarter: 270 degrees give 3.5 and so 3, while 360 give 4.5, cut to 4,
        // and the remainder makes that 0.
        const int quarter = int(placement.trans.getAngle() / 90 + 0.5) % 4;
        const bool mirrored = placement.trans.getMirror_x();
        // An unturned, unmirrored placement gets no orientation at all. Mirrored and turned by 90
        // degrees, it gets MYR90.
        if (mirrored || quarter) line(QStringLiteral("(orientation ") + turns[mirrored][quarter] + ')');
        pointIn("origin", placement.point);
    }
    for (const componentParameter& parameter : placement.parameters) {
        const form property(*this, "property " + word(parameter.name));
        line("(string " + quoted(parameter.getExactValue()) + ')');
    }
    const form annotate(*this, "annotate");
    pointIn("origin", sum(placement.point, placement.labelOffset));
}

void edifText::element(const sElement& e) {
    switch (e.getKind()) {
        case schematicKind::wire:
        case schematicKind::bus: {
            // Hides the method of the same name within this case. The points are written before
            // the return destroys it, so they still lie inside the form.
            const form line(*this, e.isWire() ? "wire" : "bus");
            return points(e.getPoints());
        }
        case schematicKind::port:
            return port(e);
        case schematicKind::text: {
            const QString text = e.getParameter(QString());
            const form annotate(*this, "annotate " + word(text));
            line("(stringDisplay " + quoted(text) + ')');
            color(e.getColor());
            return pointIn("origin", e.getPoint());
        }
        case schematicKind::ground: {
            const form instance(*this, "instance ground");
            {
                // Needs its own block, or transform would become a part of viewRef.
                const form view(*this, "viewRef Main");
                line("(cellRef Gnd)");
            }
            const form transform(*this, "transform");
            return pointIn("origin", e.getPoint());
        }
        case schematicKind::device:
            // Here and below, the kind alone vouches for the cast, so an element must report the
            // kind that belongs to its class.
            return instance(static_cast<const componentPlacement&>(e));
        case schematicKind::wireLabel:
            return label(static_cast<const wireLabel&>(e));
        case schematicKind::arc:
        case schematicKind::circle:
        case schematicKind::rect:
        case schematicKind::polygon:
        case schematicKind::polyline:
            return shape(static_cast<const drawingShape&>(e));
        case schematicKind::busPort:
            complete = false;
            return;
        case schematicKind::plain:
            return;
    }
}

void edifText::cell(const sheet& s) {
    const form whole(*this, "cell " + word(s.sheetName));
    complete &= !s.subComponent;
    line("(cellType GENERIC)");
    const form view(*this, "view Main");
    line("(viewType SCHEMATIC)");
    // The object lives only as long as this statement, so the interface opens and closes at once
    // and stays empty. That is why such a sheet counts as incomplete.
    if (s.subComponent) const form interface(*this, "interface");
    const form contents(*this, "contents");
    for (const sElement* e : s.elements()) element(*e);
}

}  // namespace

fileResult edif::save(schematicDesign* design, const QString& fileName) {
    errorreport report;
    report.setTitle(tr("Save of MWX-File") + " \"" + fileName + "\"");
    report.addItem(tr("EDIF support is still under development, please report any problem!"), severity::warning, {});
    edifText text;
    {
        // The block around it matters: the last parenthesis is written when this object goes,
        // which must be before the text is stored.
        const edifText::form file(text, "edif " + word(QFileInfo(fileName).baseName()));
        text.line("(edifVersion 2 0 0)");
        text.line("(edifLevel 0)");
        {
            const edifText::form status(text, "status");
            const edifText::form written(text, "written");
            text.line("(program \"Maskwerk\")");
        }
        for (const sheet* s : sheetsInOrder(design, &report)) {
            if (s->subComponent) report.addItem(tr("sheet component not stored"), severity::warning, s->sheetName);
            // Only names the bus ports for the user; that the result is partial is noted when
            // element meets them.
            for (const sElement* e : s->elements())
                if (e->isBusport())
                    report.addItem(tr("bus port not stored"), severity::warning,
                                   s->sheetName + '/' + e->getParameter("name"));
            text.cell(*s);
        }
    }
    if (text.withoutPoints)
        report.addItem(tr("shape without points not stored"), severity::warning, {}, text.withoutPoints);
    const QString reason = saveWhole(fileName, text.all.toUtf8());
    // A null string means success, so an empty one that isn't null would still count as a failure.
    if (!reason.isNull()) report.abort(reason);
    report.showReport();
    // Failure comes first: a file that wasn't stored isn't partly saved, whatever was left out of
    // its text.
    return !reason.isNull() ? fileResult::failed : text.complete ? fileResult::done : fileResult::partly;
}
