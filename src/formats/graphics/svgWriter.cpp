/*
 * Writes a design as an SVG document in which cells are symbols and references are use elements.
 * svg::save first settles line ending, units, decimals and names, because all later output depends
 * on them, then writes the head, the other cells within defs and last the top cell in the open.
 * cell::saveSVG passes the svg object on to its elements, and each writes itself through it. The y
 * axis is turned on the way out, by negating the coordinates and adapting the angles.
 */
#include "database/box.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "fileio/cellOrder.h"
#include "fileio/drawnCell.h"
#include "fileio/fileWrite.h"
#include "fileio/loadProgress.h"
#include "fileio/saveDesign.h"
#include "fileio/textValues.h"
#include "formats/graphics/letterLine.h"
#include "formats/graphics/paintOrder.h"
#include "formats/graphics/svg.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "render/shownExtent.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QSet>

#include <cmath>

// SVG files as they are written, and what each cell and element writes there.

// --- values

void svg::write(const QByteArray& text) const { file->writeByteArray(text); }

// Lines are counted over the whole document, and every 5000th one is a chance for an abort to take
// effect.
void svg::endLine() {
    write(lineEnd);
    if (++lines % 5000 == 0) loadProgress::endWhenAborted();
}

QByteArray svg::convertNum(double value) const { return fixedNumber(value, decimals); }

// Without a name, just the value and a space are written, as lists of points need them. The value
// isn't escaped here, so it must be free of quotes and markup.
void svg::saveValue(const QByteArray& name, const QByteArray& value) const {
    write(name.isEmpty() ? value + ' ' : name + "=\"" + value + "\" ");
}

// The document is in Latin-1; XML has no form for control characters.
QByteArray svg::escaped(const QString& text, bool inAttribute) {
    // Working on whole code points makes one reference of a character that takes two units in
    // QString: U+1F600 becomes &#128512;. For an attribute the quotes are part of the result, so
    // callers must not add their own.
    QByteArray result;
    for (char32_t c : text.toUcs4()) {
        if (c == '&')
            result += "&amp;";
        else if (c == '<')
            result += "&lt;";
        else if (c == '>')
            result += "&gt;";
        else if (c == '"' && inAttribute)
            result += "&quot;";
        else if (c < ' ' || c == 0xfffe || c == 0xffff || (c >= 0xd800 && c < 0xe000))
            result += ' ';
        else if (c < 0x7f || (c >= 0xa0 && c < 0x100))
            result += char(c);
        else
            result += "&#" + QByteArray::number(uint(c)) + ';';
    }
    return inAttribute ? '"' + result + '"' : result;
}

static QByteArray colorOf(int layer) { return layers::at(layer).pen.color().name().toLatin1(); }

// A layer of style 0 is drawn as an outline. It needs the explicit "none", since SVG fills shapes
// in black when no fill is given.
void svg::savePaint(int layer) const {
    const bool filled = layers::at(layer).getStyle() != 0;
    saveValue(filled ? "fill" : "stroke", colorOf(layer));
    if (!filled) saveValue("fill", "none");
    saveHidden(layer);
}

static bool isHidden(int layer) { return !layers::at(layer).isEnabled() || !layers::at(layer).visible; }

// Elements on hidden layers stay in the file and are merely not displayed.
void svg::saveHidden(int layer) const {
    if (isHidden(layer)) saveValue("display", "none");
}

// --- shapes

static void savePoints(svg* s, const char* tag, const pointArray& points) {
    s->write(QByteArray("<") + tag + " points=\"");
    for (QPoint p : points) {
        s->savePos({}, p.x());
        // Negated in 64 bits, because the lowest int has no positive counterpart.
        s->savePos({}, -qint64(p.y()));
    }
    s->write("\" ");
}

// The top of the layout box has the greater y, and SVG places a rectangle by its upper left
// corner. A box from y 0 to 50 gets y -50 and height 50. The sides are computed in 64 bits, as the
// difference of two ints may not fit an int.
void box::saveSVG(svg* s) {
    s->write("<rect ");
    s->savePos("x", rect->left());
    s->savePos("y", -qint64(rect->top()));
    s->savePos("width", qint64(rect->right()) - rect->left());
    s->savePos("height", qint64(rect->top()) - rect->bottom());
    s->savePaint(layerNum);
    s->write("/>");
    s->endLine();
}

void path::saveSVG(svg* s) {
    savePoints(s, "polyline", points);
    // SVG fills open lines too unless told otherwise.
    s->saveValue("fill", "none");
    s->saveValue("stroke", colorOf(layerNum));
    // A width of 0 is left out, so that the path takes the thin line set in the head. Cap 0 needs
    // no attribute either, as flat ends are the default of SVG.
    if (width) s->savePos("stroke-width", std::abs(qint64(width)));
    if (cap) s->saveValue("stroke-linecap", cap == 1 ? "round" : "square");
    s->saveHidden(layerNum);
    s->write("/>");
    s->endLine();
}

void polygon::saveSVG(svg* s) {
    savePoints(s, "polygon", points);
    s->savePaint(layerNum);
    s->write("/>");
    s->endLine();
}

// 0 means that the text has no size of its own. A width of 200 with magnification 1.5 gives 300.
int svg::letterSize(const txt* t) { return t->width > 0 ? roundAway(t->width * t->trans->magnification) : 0; }

// Letters have the color of the layer as their fill even where the style of the layer leaves
// shapes unfilled.
void txt::saveSVG(svg* s) {
    s->write("<text ");
    s->savePos("x", pos->x());
    s->savePos("y", -qint64(pos->y()));
    s->saveValue("fill", colorOf(layerNum));
    if (const int size = svg::letterSize(this)) s->savePos("font-size", size);
    s->saveHidden(layerNum);
    s->write('>' + svg::escaped(name) + "</text>");
    s->endLine();
}

// --- references

// The format mirrors before it turns, the design afterwards.
void svg::saveUse(const reference* e, QPoint place) {
    // SVG applies the list from right to left, so the mirror, written last, acts first. An angle
    // of 90 is written as -90 because y is turned, and as 90 with a mirror, because the changed
    // order of mirror and turn reverses it once more. The place is a parameter since arrays pass a
    // different one for each copy.
    const strans& t = e->trans;
    write("<use xlink:href=" + escaped('#' + names.of(e->refCell), true) + " transform=\"translate(");
    savePos({}, place.x());
    savePos({}, -qint64(place.y()));
    write(") ");
    if (t.angle != 0) write("rotate(" + convertNum(t.mirror_x ? t.angle : -t.angle) + " ) ");
    if (t.magnification != 1) write("scale(" + convertNum(t.magnification) + " ) ");
    if (t.mirror_x) write("scale(1,-1) ");
    write("\" />");
    endLine();
}

static void reportHierarchy(svg* s) {
    s->writeReport->addItem(svg::tr("Hierarchical design can not be display by some svg viewers."),
                            severity::information);
}

void cellref::saveSVG(svg* s) {
    if (!refCell) return;
    s->saveUse(this, pos);
    reportHierarchy(s);
}

void cellrefArray::saveSVG(svg* s) {
    if (!refCell) return;
    // An array that is too large is left out as a whole and reported as a loss. Otherwise one of 3
    // by 2 becomes six use elements.
    if (tooManyToFlatten())
        return s->writeReport->addLoss(svg::tr("Array is too large for the file, data lost!"), refCell->cellName);
    for (int i = 0; i < nx; ++i)
        for (int j = 0; j < ny; ++j) s->saveUse(this, origin(i, j));
    s->writeReport->addItem(svg::tr("Cellrefarrays saved as cellrefs"), severity::information);
    reportHierarchy(s);
}

// --- cells and files

void cell::saveSVG(svg* s) {
    // SVG paints later elements over earlier ones, so this order decides what covers what.
    for (element* e : paintOrder(this)) e->saveSVG(s);
    saved = true;
}

void svg::writeHead(cell* top) {
    QPoint lower = top->minimum(), upper = top->maximum();
    // A minimum beyond the maximum means that there is no extent, and the origin stands in for it.
    if (lower.x() > upper.x()) lower = upper = QPoint();
    // For outlines and texts without a size of their own: what viewers take otherwise would cover the whole layout.
    const qint64 size = std::max(qint64(upper.x()) - lower.x(), qint64(upper.y()) - lower.y());
    // The added 1 keeps both above zero. A layout 100000 units in size gets lines of 101 and
    // letters of 2001.
    const qint64 line = size / 1000 + 1, letters = size / 50 + 1;
    // The picture is measured a second time because texts reach beyond their anchor points, and
    // how far depends on the letter size just derived from the first extent. Texts on hidden
    // layers don't widen it.
    const extent all = pictureExtent(top, [letters](const txt* t, shownExtent* shown) {
        constexpr double widest = 1.1;  // of the fonts that viewers may take
        const int own = letterSize(t);
        if (!isHidden(t->layerNum)) shown->growing.add(letterLine(t, widest * (own ? own : double(letters))));
    });
    if (!all.isEmpty()) {
        lower = all.lower;
        upper = all.upper;
    }
    const qint64 width = qint64(upper.x()) - lower.x(), height = qint64(upper.y()) - lower.y();
    if (std::min(width, height) < 20)
        writeReport->addItem(
            "The resulting graphic is quite small. A scaling can be required to see it with some viewers. "
            "Decrease the user units to get a larger image.",
            severity::information);
    if (std::max(width, height) > 2000)
        writeReport->addItem(
            "The resulting graphic is quite large. A scaling can be required to see the hole design with some "
            "viewers. Increase the user units to get a smaller image.",
            severity::information);
    // The picture grows right and down from the origin, so what lies left of it or above it in the
    // layout gets negative coordinates.
    if (lower.x() < 0 || upper.y() > 0)
        writeReport->addItem(
            "Some elements are outside the 4.quadrant and may be invisible by some viewer. Move the cell orgin "
            "to make it visible with all viewers",
            severity::information);

    write("<?xml version=\"1.0\" encoding=\"ISO-8859-1\" standalone=\"no\"?>" + lineEnd);
    write("<!DOCTYPE svg PUBLIC \"-//W3C//DTD SVG 20010904//EN\"" + lineEnd);
    write("\"http://www.w3.org/TR/2001/REC-SVG-20010904/DTD/svg10.dtd\">" + lineEnd);
    write("<svg xmlns=\"http://www.w3.org/2000/svg\"" + lineEnd);
    write("xmlns:xlink=\"http://www.w3.org/1999/xlink\"" + lineEnd);
    savePos("x", lower.x());
    savePos("y", -qint64(upper.y()));
    savePos("width", width);
    savePos("height", height);
    // Each number brings a space in front, and the first one is cut off. A box from (0, 0) to
    // (100, 50) with userunits 0.01 gives 0, -0.5, 1 and 0.5.
    QByteArray view;
    for (qint64 units : {qint64(lower.x()), -qint64(upper.y()), width, height})
        view += ' ' + convertNum(double(units) * userunits);
    saveValue("viewBox", view.sliced(1));
    // Set on the root, these two are inherited by paths and texts that write no value of their
    // own.
    savePos("stroke-width", line);
    savePos("font-size", letters);
    write(">\r\n");
    write("<title>" + escaped(top->cellName) + "</title>" + lineEnd);
}

// Cells without elements are passed over, as nothing of them is missing from the picture.
void svg::reportUnseen(layoutDesign* design, cell* top) const {
    const QSet<cell*> unseen = design->cellsOutside(top);
    for (cell* c : cellWalk(design->firstCell))
        if (unseen.contains(c) && c->firstElement)
            writeReport->addItem(tr("The picture shows the top cell only, others are in the file unseen."),
                                 severity::strongWarning, c->cellName);
}

void svg::save(layoutDesign* design) {
    lineEnd = setup::svgEndOfLine == 1 ? "\n" : "\r\n";
    userunits = design->userunits;
    // Depends on userunits, so it must follow them, and convertNum needs it before the first
    // number is written.
    decimals = decimalsOf(userunits, 6);
    names = savedNames(design->firstCell, writeReport);
    cell* top = drawnTopCell(design, writeReport);
    // Taken before the first line is written, so that a circular reference comes up ahead of any
    // output.
    const std::vector<cell*> order = cellOrder(design->firstCell, tr("circular cell reference, saving not possible"));
    reportUnseen(design, top);
    writeHead(top);
    write("<defs>" + lineEnd);
    for (cell* c : order) {
        // The top cell is written after defs instead, since a symbol shows only where a use
        // element calls for it.
        if (c == top) continue;
        // Without the overflow, browsers would clip what lies above or left of the origin.
        write("<symbol id=" + escaped(names.of(c), true) + " overflow=\"visible\" >" + lineEnd);
        c->saveSVG(this);
        write("</symbol>" + lineEnd);
    }
    write("</defs>" + lineEnd);
    top->saveSVG(this);
    write("</svg>" + lineEnd);
}

fileResult svg::save(QString fileName, layoutDesign* design) {
    constexpr formatHolds format{.cells = true, .roundEnds = true, .texts = true, .textSizes = true};
    return exportDesign(tr("Save of SVG-File"), fileName, design, format, [&](errorreport& report, fileWrite& file) {
        // The writer just points to the report and the file, so it must not outlive this call.
        svg writer;
        writer.writeReport = &report;
        writer.file = &file;
        writer.save(design);
    });
}
