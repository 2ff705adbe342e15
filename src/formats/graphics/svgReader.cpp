/*
 * Reads the document from front to back and draws it into cells. Each start tag puts its
 * attributes into the shared state; a group saves on a stack which cells take the drawing and how
 * the picture lies in them, and its end tag restores that. Placements are only collected on the
 * way and become references after the last tag, when the named cells are known. Cells that the top
 * one doesn't need are dropped after that.
 */
#include "formats/graphics/svgReader.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/referenceCycles.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "fileio/loadCells.h"
#include "fileio/textValues.h"
#include "formats/graphics/svg.h"
#include "formats/mask/stretchedReferences.h"
#include "setup/errorreport.h"

// The document: groups, cells and what is skipped.

svgReader::svgReader(const QByteArray& text, layoutDesign* d, designAside* a, errorreport* r)
    : xml(text),
      design(d),
      aside(a),
      report(r),
      progress(d, "svg", "%1 records loaded."),
      isOwn(text.first(std::min<qsizetype>(text.size(), 200)).contains("DTD SVG 20010904")) {
    // Has to come before the reading, as openCell() asks for these ids when it meets an element.
    findUses(text);
    top = design->addCell()->thisCell;
    drawn.push_back({top, {}});
}

static QString target(const QXmlStreamAttributes& attributes) {
    // The name comes without its prefix, so "xlink:href" counts too.
    for (const QXmlStreamAttribute& a : attributes)
        if (a.name() == u"href")
            return a.value().startsWith('#') ? a.value().sliced(1).toString() : a.value().toString();
    return {};
}

// Drawing programs number every shape: only ids that are named somewhere are worth a cell.
void svgReader::findUses(const QByteArray& text) {
    if (!text.contains("use") && !text.contains('\0')) return;  // the latter: UTF-16
    QXmlStreamReader all(text);
    // A fault in the document only ends this pass; run() meets it again and throws.
    while (!all.atEnd())
        if (all.readNext() == QXmlStreamReader::StartElement && all.name() == u"use")
            usedIds.insert(target(all.attributes()));
}

// In the units of the coordinates, whatever it is on paper.
QSizeF svgReader::pageSize() const {
    // With width="100mm" and viewBox="0 0 400 300" the page is 400 wide; without the box it is
    // 100, as the unit is not read.
    if (const std::optional<QRectF> box = svgViewBox(attribute("viewBox"))) return box->size();
    double width = 0, height = 0;
    svgNumbers(attribute("width")).next(&width);
    svgNumbers(attribute("height")).next(&height);
    return QSizeF(width, height);
}

void svgReader::run() {
    while (!xml.atEnd()) {
        const auto token = xml.readNext();
        progress.count();
        // Only groups may leave their end tag to this loop: any other element has to read past its
        // own, as skip() does, or it would close the group around it.
        if (token == QXmlStreamReader::EndElement) closeGroup();
        if (token != QXmlStreamReader::StartElement) continue;
        attributes = xml.attributes();
        if (!groups.empty()) {
            takeStart();
        } else {
            if (xml.name() != u"svg")
                throw fileFailure(svg::tr("This is not an SVG file/Unknown main entry") + " (" + xml.name().toString() +
                                  ")");
            page = pageSize();
            groups.push_back({drawn, false, {}});
            if (!isOwn) passLooksOn();
        }
    }
    progress.tell();
    bindUses();
    // Has to wait for bindUses(): until then no named cell is placed anywhere.
    dropCells(design, design->cellsOutside(top));
    if (outOfRange) report->addItem(svg::tr("Lengths are out of range."), severity::error);
    // Thrown last, so what stands before the fault already has its references.
    if (xml.hasError()) throw fileFailure(xml.errorString() + " " + svg::tr("(line %1)").arg(xml.lineNumber()));
}

// What would be seen in the picture, and is missing now, is an error.
static severity::level severityOf(const QString& element) {
    static const QSet<QString> drawNothing{"script", "linearGradient", "radialGradient", "clipPath", "mask",  "pattern",
                                           "marker", "filter",         "view",           "font",     "cursor"};
    return drawNothing.contains(element) ? severity::strongWarning : severity::error;
}

void svgReader::takeStart() {
    const QString name = xml.name().toString();
    static const QSet<QString> groupNames{"g", "svg", "symbol", "defs"};
    if (groupNames.contains(name)) return openGroup();
    if (name == "title") return takeTitle();
    if (name == "style") return takeStyleSheet();
    if (name == "desc") return skip(false);
    if (name == "metadata" || name == "namedview") return skip(true);
    // The cell and the transformation of a shape are for it alone; the next one starts from this
    // list again.
    const std::vector<drawnCell> outside = drawn;
    openCell();
    transform();
    if (!takeShape()) {
        report->addItem(svg::tr("unknown/unsupported element"), severityOf(name), name);
        skip(false);
    }
    drawn = outside;
}

// --- groups and cells

void svgReader::openCell() {
    const QString id = attribute("id");
    // Where an id occurs twice, the first element has the cell; the second is only drawn into the
    // cells around it.
    if (id.isEmpty() || !usedIds.contains(id) || cells.contains(id)) return;
    cells[id] = design->addCell(id);
    // The map starts empty: the cell takes the element without the transformations around it, as
    // each "use" brings its own.
    drawn.push_back({cells[id], {}});
}

// By the list of the element at hand.
void svgReader::transform() {
    QStringList unknown;
    const affine own = svgTransform(attribute("transform"), &unknown);
    for (const QString& entry : unknown)
        report->addItem(svg::tr("unknown/unsupported transformation"), severity::error, entry);
    // The element's own map acts first. Within a group with translate(10,0), scale(2) takes the
    // point (1,1) to (12,2) in the top cell, but to (2,2) in a cell just opened for the shape.
    for (drawnCell& c : drawn) c.map = own * c.map;
}

void svgReader::openGroup() {
    constexpr std::size_t deepest = 1000;
    if (groups.size() > deepest) throw fileFailure(svg::tr("Groups are nested too deeply."));
    groups.push_back({drawn, hidden, looks});
    passLooksOn();
    hidden |= xml.name() == u"defs";
    openCell();
    transform();
    // Not applied here: the room can differ from one "use" to the next, so bindUses() does it.
    if (xml.name() == u"symbol") symbols[attribute("id")] = {attribute("viewBox"), attribute("preserveAspectRatio")};
    if (xml.name() != u"svg") return;
    const affine own = svgViewport(room(), attribute("viewBox"), attribute("preserveAspectRatio"));
    for (drawnCell& c : drawn) c.map = own * c.map;
}

void svgReader::closeGroup() {
    if (groups.empty()) return;
    drawn = std::move(groups.back().outside);
    hidden = groups.back().hidden;
    looks = std::move(groups.back().looks);
    groups.pop_back();
}

void svgReader::skip(bool quiet) {
    // Counts the open elements, beginning with the one at hand, and stops behind its end tag; in a
    // faulty document atEnd() ends the loop.
    for (int depth = 1; depth > 0 && !xml.atEnd();) {
        const auto token = xml.readNext();
        if (token == QXmlStreamReader::EndElement) --depth;
        if (token != QXmlStreamReader::StartElement) continue;
        ++depth;
        if (!quiet)
            report->addItem(svg::tr("unknown/unsupported subelement"), severity::warning, xml.name().toString());
    }
}

// That of the picture, or of a group that is a cell. Any other one only explains a part of it.
void svgReader::takeTitle() {
    const QString title = xml.readElementText(QXmlStreamReader::IncludeChildElements).simplified();
    // The list is longer than outside the group only if openCell() added a cell for it, which is
    // then the last one.
    const bool isOwn = groups.size() == 1 || drawn.size() > groups.back().outside.size();
    if (isOwn && !title.isEmpty()) drawn.back().into->cellName = title;
}

void svgReader::takeStyleSheet() {
    const QString sheet = xml.readElementText(QXmlStreamReader::IncludeChildElements);
    for (const QString& rule : sheet.split('}'))
        if (const QString says = rule.section('{', 1); says.contains("fill") || says.contains("stroke"))
            report->addItem(svg::tr("Colours and widths of style sheets are missing"), severity::error,
                            rule.section('{', 0, 0).simplified());
}

// --- placements

void svgReader::takeUse() {
    const QString id = target(attributes);
    // Null for an element that comes later; that is no fault yet, as bindUses() looks again.
    const cell* named = cells.value(id);
    const auto isNamed = [named](const drawnCell& c) { return c.into == named; };
    if (std::any_of(drawn.begin(), drawn.end(), isNamed)) return reportMissing(id);  // it would place itself
    // Each cell being drawn gets a placement of its own; within definitions the top cell, the
    // first of the list, is left out.
    for (std::size_t i = hidden ? 1 : 0; i < drawn.size(); ++i)
        uses.push_back({id, drawn[i].into, drawn[i].map, room()});
}

QRectF svgReader::room() {
    const auto size = [this](const char* name, double whole) {
        const QString text = attribute(name).trimmed();
        // A missing width is that of the whole page, and "50%" of a page 400 wide is 200.
        double share = 100;
        if (!text.isEmpty() && !text.endsWith('%')) return length(name);
        svgNumbers(text).next(&share);
        return whole * share / 100;
    };
    return QRectF(length("x"), length("y"), size("width", page.width()), size("height", page.height()));
}

void svgReader::reportMissing(const QString& id) {
    report->addItem(svg::tr("referenced cell not found"), severity::error, id);
}

void svgReader::bindUses() {
    stretchedReferences stretched;
    for (const placement& p : uses) {
        cell* placed = cells.value(p.id);
        if (!placed) {
            reportMissing(p.id);
            continue;
        }
        // Empty unless the id is that of a symbol; svgViewport() then only moves by x and y.
        const symbol& s = symbols[p.id];
        const affine map = svgViewport(p.room, s.viewBox, s.aspect) * p.map;
        QPointF factors;
        const strans trans = placementOf(map, &factors);
        element* e = p.into->addCellref(placed, toLayout(map.map(QPointF())));
        e->setTrans(trans);
        stretched.add(e, factors.x(), factors.y());
    }
    // Circles over several elements, where one places a second and that places the first, pass the
    // test in takeUse() and are dealt with here.
    removeReferenceCycles(design->firstCell, report);
    stretched.resolve(design, aside, report);
}

// --- whole files

fileResult svg::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(
        loadTitle(type, fileName, tr("Open of SVG-File"), tr("Import of SVG-File"), tr("Update with SVG-File")));
    return loadCells(&report, design, type, [&](designAside& aside) {
        const QByteArray text = contentOf(fileName, tr("Can not open File."));
        design->fileType = "SVG";
        svgReader(text, design, &aside, &report).run();
    });
}
