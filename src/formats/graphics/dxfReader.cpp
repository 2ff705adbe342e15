/*
 * Turns the group pairs of a DXF text into cells, shapes and references of a design. run() takes
 * pair after pair: a code 0 finishes the entity gathered so far and begins the next, other codes
 * store their values in v, points or groups until then. HEADER and TABLES are read to their end by
 * loops of their own, while ENTITIES and BLOCKS only set flags and leave their records to run().
 * References keep the name of their block and are bound after the last pair, so a block may stand
 * behind its INSERT. load() wraps this for a whole file and names the cell of the drawing.
 */
#include "formats/graphics/dxfReader.h"

#include "database/cell.h"
#include "design/layoutDesign.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/filegeneral.h"
#include "fileio/loadCells.h"
#include "fileio/textLines.h"
#include "formats/graphics/dxf.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <algorithm>
#include <cmath>
#include <utility>
#include <vector>

// The frame of DXF files: sections, records and the table of layers.

dxfReader::dxfReader(QByteArrayView text, layoutDesign* d, errorreport* r, designAside* a)
    : pairs(text),
      design(d),
      report(r),
      aside(a),
      unit(setup::dxfUnits > 0 ? d->databaseunits / setup::dxfUnits : d->userunits),
      progress(d, "dxf", "%1 records loaded."),
      fileLayers(r, a->cells, dxf::layerNames) {
    // Stays false unless skipSection() meets a header of the form that this program writes.
    fileLayers.hasStandardNames = false;
}

// Divides by unit, the size of one database unit in the units of the drawing: with 0.001, a drawn
// 1.5 becomes 1500. Records without an entity also send their coordinates through here, so with
// kind::none neither the range nor the precision is noted.
int dxfReader::length(double drawn) {
    const double units = drawn / unit;
    if (std::abs(units) > 2147483647.0 && entity != kind::none) ++outOfRange;
    const int whole = roundAway(units);
    // A division such as 1.234 / 0.001 need not give exactly 1234, so a thousandth of a database
    // unit passes as noise.
    isReduced |= entity != kind::none && std::abs(units - whole) > 1e-3;
    return whole;
}

// For arcs, whose ends are rounded only after centre and radius are added. With both at 0.4 the
// end lies at 0.8 and becomes 1; rounded beforehand, both would be 0 and so would the end.
double dxfReader::exactLength() const { return numberIn(pairs.value) / unit; }

void dxfReader::run() {
    // An entity is finished by the record behind it, so the last one needs its ENDSEC or EOF to be
    // drawn.
    while (!ended && pairs.next()) {
        if (pairs.code == 0)
            takeRecord();
        else
            takeGroup();
        progress.count();
    }
    progress.tell();
    workers.finish();
    reportUnused();
    // Must come before deleteSpaces(): blocks still holds the pointers of cells dropped there, and
    // a later lookup would hand them to references.
    bindReferences();
    deleteSpaces();
    blockLayers.resolve(design, aside, shown, report, &fileLayers, &budget, &stretched);
    stretched.resolve(design, aside, report);
    if (aside->cells && isReduced)
        report->addItem(filegeneral::tr("Database units are different. Precision is reduced!"), severity::information,
                        QString::number(design->databaseunits, 'g', 10));
    if (outOfRange) report->addLoss(dxf::tr("Lengths are out of range."), QString::number(outOfRange));
    if (const char* const stated = otherUnit(); stated && shown && shown->firstElement) {
        // a block that is missing, or inserts itself, has no size
        filegeneral::resolveBrockenCellrefs(report, design, aside->cells, fileOpenType::import);
        reportUnit(stated);
    }
    if (ended) return;
    // Without an EOF record the file passes with a warning only if ENTITIES was closed by its
    // ENDSEC and no section is open, as then no shape was left half read.
    if (!entitiesRead || insideSection) throw fileFailure(dxf::tr("Unexpected end of file."));
    report->addItem(dxf::tr("Unexpected end of file."), severity::strongWarning);
}

void dxfReader::reportSolid(const QString& record) {
    report->addLoss(dxf::tr("open 3D files within the 3D viewer, all 3d shapes will be ignored"), record);
}

void dxfReader::reportUnused() {
    for (const auto& [code, use] : unused)
        report->addItem(dxf::tr("unused: ") + QString::number(code), severity::information, use.detail, use.count);
}

// --- records

void dxfReader::takeRecord() {
    // Comes first because it works on the previous entity while pairs already stands on the new
    // record. A vertex looks at that record: unless it is another VERTEX, the polyline is
    // complete.
    finishEntity();
    const QByteArrayView name = pairs.value;
    static const std::vector<std::pair<QByteArrayView, kind>> entities = {
        {"VERTEX", kind::vertex},    {"POLYLINE", kind::polyline}, {"LWPOLYLINE", kind::lwpolyline},
        {"LINE", kind::line},        {"INSERT", kind::insert},     {"ARC", kind::arc},
        {"CIRCLE", kind::circle},    {"TEXT", kind::text},         {"MTEXT", kind::mtext},
        {"ATTRIB", kind::attribute}, {"ATTDEF", kind::attribute},  {"SOLID", kind::solid},
        {"POINT", kind::point},      {"BLOCK", kind::block},       {"DIMENSION", kind::dimension},
        {"ELLIPSE", kind::ellipse},  {"SPLINE", kind::spline},     {"HATCH", kind::hatch},
    };
    // Names are compared byte for byte, blanks included.
    for (const auto& [keyword, k] : entities)
        if (name == keyword) return begin(k);

    // Keeps the groups of a record that draws nothing from changing the layer, and the next
    // finishEntity() from drawing anything.
    entity = owner = kind::none;
    // Nothing is left to do here: the last vertex has finished its polyline, and a block is moved
    // by its base point when the next block or section begins, or in bindReferences().
    if (name == "SEQEND" || name == "ENDBLK" || name == "VIEWPORT") return;
    if (name == "SECTION") return takeSection();
    if (name == "EOF") {
        ended = true;
    } else if (name == "ENDSEC") {
        entitiesRead |= inEntities;
        insideSection = inEntities = inBlocks = false;
    } else if (name == "3DFACE") {
        reportSolid(decodedText(name));
    } else if (inEntities || inBlocks) {
        // Within these sections an unknown record is a shape that will be absent, hence a loss and
        // not just a warning.
        report->addLoss(dxf::tr("unknown group"), shownLine(name));
    } else {  // for the program that wrote the file
        report->addItem(dxf::tr("unknown group"), severity::strongWarning, shownLine(name));
    }
}

void dxfReader::takeSection() {
    // Has to run before targetCell changes, or the base point of the last block would move the
    // drawing. A base of (100, 50) shifts the contents of the block by (-100, -50).
    leaveBlock();
    if (!pairs.next() || pairs.code != 2) throw fileFailure(dxf::tr("Section Name missing."));
    const QByteArrayView name = pairs.value;
    insideSection = true;
    if (name == "HEADER" || name == "OBJECTS" || name == "CLASSES") {
        // This and readTables() consume the ENDSEC themselves. takeRecord() never sees it, so they
        // clear insideSection on their own.
        skipSection();
    } else if (name == "TABLES") {
        readTables();
    } else if (name == "ENTITIES") {
        inEntities = true;
        shown = targetCell = design->addCell(dxf::nameOfDrawing);
    } else if (name == "BLOCKS") {
        inBlocks = true;
    } else if (name != "ENDSEC") {
        report->addItem(dxf::tr("unknown section"), severity::strongWarning, shownLine(name));
    }
}

// But for the unit in the header, and for what this program writes there: nobody else writes just that.
void dxfReader::skipSection() {
    // Starts on the pair with the section's name. The header counts as own while its variables are
    // only $EXTMIN, $EXTMAX and an $INSUNITS that follows $EXTMAX; one $ACADVER ends that. A
    // header without variables counts too.
    bool isOwn = pairs.value == "HEADER", hasSize = false;
    do {
        const bool isUnit = pairs.code == 9 && pairs.value == "$INSUNITS";
        hasSize |= pairs.value == "$EXTMAX";
        isOwn &= pairs.code != 9 || pairs.value == "$EXTMIN" || pairs.value == "$EXTMAX" || (isUnit && hasSize);
        if (!pairs.next() || pairs.starts("EOF")) throw fileFailure(dxf::tr("Unexpected end of file."));
        // The name of a variable and its value are two pairs, so isUnit was settled before next()
        // moved on.
        if (isUnit) statedUnit = integerIn(pairs.value);
        progress.count();
    } while (!pairs.starts("ENDSEC"));
    fileLayers.hasStandardNames |= isOwn;
    insideSection = false;
}

// --- layers

void dxfReader::readTables() {
    for (;;) {
        if (!pairs.next() || pairs.starts("EOF")) throw fileFailure(dxf::tr("Unexpected end of file."));
        if (pairs.starts("ENDSEC")) break;
        // readLayerTable() takes the LAYER records of its own table, so one that turns up here
        // stands outside of it.
        if (pairs.starts("LAYER")) throw fileFailure(dxf::tr("Layer outside layertable."));
        if (!pairs.starts("TABLE")) continue;
        if (!pairs.next() || pairs.code != 2) throw fileFailure(dxf::tr("Table Name expected."));
        if (pairs.value == "LAYER") readLayerTable();
    }
    insideSection = false;
}

// Gathers the whole table first, then adds all names in one call and sets colours last, when each
// comment of the table has been seen.
void dxfReader::readLayerTable() {
    struct entry {
        QByteArrayView name;
        int color = 0;
    };
    std::vector<entry> entries;
    bool inEntry = false;
    while (!pairs.starts("ENDTAB")) {
        if (!pairs.next() || pairs.starts("EOF") || pairs.starts("ENDSEC"))
            throw fileFailure(inEntry && entries.back().name.isNull() ? dxf::tr("Layer Name expected.")
                                                                      : dxf::tr("Unexpected end of file."));
        if (pairs.code == 0) {
            // Any other record ends the entry, so that its groups 2 and 62 aren't taken for those
            // of a layer.
            inEntry = pairs.value == "LAYER";
            if (inEntry) entries.emplace_back();
        } else if (inEntry && pairs.code == 2 && entries.back().name.isNull()) {
            entries.back().name = pairs.value;
        } else if (inEntry && pairs.code == 62) {
            entries.back().color = integerIn(pairs.value);
        } else if (pairs.code == 999) {
            fileLayers.takeComment(pairs.value);
        }
    }
    QStringList names;
    for (const entry& e : entries)
        if (!e.name.isNull()) names << decodedText(e.name);
    fileLayers.add(names);
    for (const entry& e : entries) {
        const QString name = decodedText(e.name);
        const int n = fileLayers.known(name);
        const QColor told = fileLayers.colorInComment(name);
        // The comment holds a full colour, the entry just an index. If the index is still the best
        // match for the comment, nobody has changed it and a layer already painted keeps its
        // colour; if it differs, the index wins.
        const bool isRepainted = told.isValid() && dxf::bestColor(told) != e.color;  // by another program
        // A negative index marks a layer that is switched off and 0 an entry without a colour;
        // neither repaints. Layers that aren't new keep their colour.
        if (n >= 0 && e.color > 0 && fileLayers.isNew(n) && (isRepainted || !layers::num[n].isPainted)) {
            const QColor c = dxf::getColor(e.color);
            layers::num[n].setColor(c.red(), c.green(), c.blue());
        }
    }
}

void dxfReader::takeLayer(QByteArrayView name) {
    if (entity == kind::none || entity == kind::block) return;
    // The layer of a reference goes with it to blockLayers in keep() and leaves the layer for
    // shapes alone.
    if (namesBlock()) {
        v.layer = name;
        return;
    }
    // Shape after shape tends to name the same layer, which saves the lookup. A null view equals
    // an empty one, so without the second test an empty name at the start would pass as already
    // looked up.
    if (name == lastLayer && !lastLayer.isNull()) return;
    // begin() doesn't reset this: a polyline is drawn on the layer named last, be it by one of its
    // vertices.
    layer = fileLayers.layerOf(decodedText(name));
    lastLayer = name;
}

// --- groups

void dxfReader::takeGroup() {
    const QByteArrayView value = pairs.value;
    // Curves keep their groups as numbers in the order of the file until the next record; only
    // layer and direction are taken at once.
    if (isCurve() && pairs.code != 8 && pairs.code != 230) return groups.push_back({pairs.code, numberIn(value)});
    if (pairs.code >= 10 && pairs.code < 30) return takeCoordinate();
    if (pairs.code >= 39 && pairs.code < 50) return takeSize();
    switch (pairs.code) {
        case 1:
            if (!namesBlock()) v.text = value;
            break;
        case 2:
            // The first name counts. An empty line gives an empty view that isn't null, so
            // isNull() tells a name not given from an empty one.
            if (namesBlock() && v.text.isNull()) v.text = value;
            break;
        case 3:
            if (entity == kind::mtext) v.textBefore.append(value);
            // A long MTEXT comes in pieces, the last with code 1 and those before it with code 3.
            // finishText() joins them.
            break;
        case 8:
            takeLayer(value);
            break;
        case 50:
            v.angle += numberIn(value);
            break;
        case 51:
            v.angle2 += numberIn(value);
            break;
        case 66:
            if (owner == kind::polyline) points.clear();
            break;
        case 70:
            // The meaning of code 70 depends on the entity: bit 1 closes a polyline, so 129 is
            // closed and 128 open; a vertex has its flags here, and an INSERT its number of
            // columns.
            if (entity == kind::polyline || entity == kind::lwpolyline) v.closed = integerIn(value) & 1;
            (entity == kind::vertex ? v.vertexFlags : v.columns) = integerIn(value);
            break;
        case 71:
            v.rows = integerIn(value);
            break;
        case 72:
        case 73:
        case 74:
            if (owner == kind::text) takeAlignment();
            break;
        case 100:  // which class of objects the groups behind it belong to
            break;
        case 230:
            // A vertex shares v with its polyline and must not change the direction of the whole.
            // Lines, points and splines have world coordinates, which the direction doesn't
            // mirror.
            if (entity != kind::vertex && entity != kind::line && entity != kind::point && entity != kind::spline)
                v.isMirrored = numberIn(value) < 0;
            break;
        default:
            countUnused();
    }
}

// Codes 10 to 29: x, and ten later y.
void dxfReader::takeCoordinate() {
    switch (pairs.code) {
        case 10:
            // Moves pairs on to read the y as well, so a complete vertex never reaches case 20.
            if (entity == kind::lwpolyline) return takeLwVertex();
            if (entity == kind::solid) setCorner(0, false);
            if (entity == kind::arc) v.arcCenter.setX(exactLength());
            v.point1.setX(length());
            break;
        case 20:
            if (entity == kind::solid) setCorner(0, true);
            if (entity == kind::arc) v.arcCenter.setY(exactLength());
            v.point1.setY(length());
            break;
        case 11:
            if (entity == kind::solid) setCorner(1, false);
            // finishText() replaces x and y separately, each only if the file gave it.
            v.hasAlignX |= entity == kind::text;
            v.point2.setX(length());
            break;
        case 21:
            if (entity == kind::solid) setCorner(1, true);
            v.hasAlignY |= entity == kind::text;
            v.point2.setY(length());
            break;
        case 12:
        case 13:
        case 22:
        case 23:
            // The last digit is the corner, the first tells x from y: 13 is the x of corner 3, 22
            // the y of corner 2.
            if (entity == kind::solid) setCorner(pairs.code % 10, pairs.code >= 20);
            break;
        default:
            countUnused();
    }
}

// Codes 39 to 49: widths, scales and steps.
void dxfReader::takeSize() {
    const QByteArrayView value = pairs.value;
    const bool isWidth = pairs.code == 40 || pairs.code == 41 || pairs.code == 43;
    // Asks for the owner, so the widths of vertices count too. They stay in drawn units, as
    // reportWidths() converts them.
    if (isWidth && (owner == kind::polyline || owner == kind::lwpolyline)) {
        v.thinnest = std::min(v.thinnest, numberIn(value));
        v.widest = std::max(v.widest, numberIn(value));
    }
    switch (pairs.code) {
        case 39:
            // A solid with a width other than 0 is drawn by finishSolid() as a path along its
            // corners and not filled.
            if (entity == kind::arc || entity == kind::solid) v.width = length();
            break;
        case 40:
            if (entity == kind::arc) v.arcRadius = exactLength();
            // Code 40 of a vertex is left out, since it would overwrite the width of the polyline
            // in v.
            if (entity == kind::circle || entity == kind::arc)
                v.radius = length();
            else if (entity != kind::vertex)
                v.width = length();
            break;
        case 41:
            v.scaleX = numberIn(value);
            if (entity == kind::text) {
                // Scales the width read so far; a code 40 behind it would replace the result. The
                // factor is whole: 2 turns 500 into 1000, while 0.3 rounds to 0 and changes
                // nothing. The product is formed in 64 bits and then saturated.
                if (const int factor = roundAway(v.scaleX)) v.width = saturate(std::int64_t(v.width) * factor);
            } else if (entity == kind::polyline || entity == kind::lwpolyline) {
                v.width = length();
            }
            break;
        case 42:
            v.scaleY = numberIn(value);
            // A bulge shapes the segment that leaves its vertex, so it waits here until the next
            // point arrives. A value of 1 makes a half circle.
            if (entity == kind::vertex || entity == kind::lwpolyline)
                v.bulge = v.scaleY;
            else if (entity == kind::text)
                v.width = length();
            break;
        case 43:
            if (entity == kind::lwpolyline) v.width = length();
            break;
        case 44:
            // Not rounded, because the error would grow along the array. A step of 10.5 in 3
            // columns is off by 1 at the last, too much for isWhole(), so place() sets single
            // references if the budget allows.
            v.step.setX(numberIn(value) / unit);
            break;
        case 45:
            v.step.setY(numberIn(value) / unit);
            break;
        default:
            countUnused();
    }
}

// Names of styles, handles, heights, the colours of single shapes, and what other programs keep for themselves say
// nothing about a layout.
void dxfReader::countUnused() {
    // Has to stay in ascending order for the binary search. Codes not listed are reported at the
    // end.
    static constexpr int expected[] = {5,    6,    7,    14,   24,   30,   31,   32,   33,   34,   62,   67,   68,
                                       69,   90,   92,   100,  102,  210,  220,  310,  330,  331,  370,  999,  1000,
                                       1001, 1002, 1003, 1005, 1010, 1011, 1020, 1021, 1030, 1031, 1040, 1070, 1071};
    if (std::binary_search(std::begin(expected), std::end(expected), pairs.code)) return;
    // The first value met with a code is kept as its example, later ones only raise the count.
    if (unusedCode& use = unused[pairs.code]; !use.count++) use.detail = shownLine(pairs.value);
}

// --- whole files

fileResult dxf::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(
        loadTitle(type, fileName, tr("Open of DXF-File"), tr("Import of DXF-File"), tr("Update with DXF-File")));
    rememberedCell shown;  // an empty one may go when the file joins a design
    const fileResult result = loadCells(&report, design, type, [&](designAside& aside) {
        // Must outlive the reader, whose pairs point into this text without a copy.
        const QByteArray text = contentOf(fileName, report.checkFile(fileName, false));
        if (text.startsWith("AutoCAD Binary DXF"))
            throw fileFailure(tr("Binary DXF files can not be loaded, only those in text form."));
        design->fileType = "DXF";
        dxfReader reader(text, design, &report, &aside);
        reader.run();
        cell* const drawing = reader.shown;
        shown = drawing;
        // Without an ENTITIES section or a shape outside of blocks there may be no cell to name.
        if (!drawing) return;
        drawing->cellName.clear();  // a block may have the name
        drawing->cellName = design->existCellname(nameOfDrawing) ? design->freeName(nameOfDrawing) : nameOfDrawing;
    });
    // An update leaves the current cell as it was.
    if (result != fileResult::failed && type != fileOpenType::update && shown) design->currentCell = shown;
    if (type == fileOpenType::open) design->drawnCell = design->currentCell;
    return result;
}
