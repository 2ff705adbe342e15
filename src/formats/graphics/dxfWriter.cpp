/*
 * Writes a design as DXF text: a header, the table of the used layers, a block for each cell but
 * the drawing's own, and that cell's elements as the entities. dxf::save first sets the layer
 * names, the scale and the names of the markers, since the records depend on them; then each
 * element turns itself into pairs through the writer. These go out through writeEntry or, for the
 * vertices of a polyline, as text laid out the same way. The writer remembers the names it has
 * given, so one object serves one file.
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
#include "formats/graphics/dxf.h"
#include "formats/graphics/dxfUnits.h"
#include "formats/mask/circleRecord.h"
#include "formats/mask/namedLayers.h"
#include "geometry/rectangle.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QBitArray>

#include <charconv>
#include <cmath>
#include <cstring>

// DXF files as they are written, and what each cell and element writes there.

// --- pairs

void dxf::writeEntry(int code, QByteArrayView value) {
    // writePolyline spells out its vertices in this same layout, so a change here has to be made
    // there too.
    QByteArray pair = QByteArray::number(code).rightJustified(3);
    pair.append("\r\n").append(value).append("\r\n");
    file->writeByteArray(pair);
}

void dxf::writeInteger(int code, int value, int blanks) {
    writeEntry(code, QByteArrayView(QByteArray(blanks, ' ') + QByteArray::number(value)));
}

// Six digits where they say it all.
static char* numberText(char* to, double value) {
    // Reads the six digits back to see whether they lose anything: 0.125 stays, while 0.1234567
    // would return as 0.123457 and gets 15 digits. No zero byte closes the text; the returned end
    // gives its length.
    double read = 0;
    char* end = std::to_chars(to, to + 32, value, std::chars_format::general, 6).ptr;
    std::from_chars(to, end, read);
    return read == value ? end : std::to_chars(to, to + 32, value, std::chars_format::general, 15).ptr;
}

void dxf::writeNumber(int code, double value) {
    char text[32];
    writeEntry(code, QByteArrayView(text, numberText(text, value) - text));
}

// The usual units are a power of ten: the digits of the length are then those of the number.
char* dxf::lengthText(char* to, std::int64_t units) const {
    const std::int64_t size = std::abs(units);
    // Below 0.0001 and from 1000000 on, numberText decides, as it may choose an exponent there.
    // Zero goes that way too, and so does every length while unitsInOne is 0.
    if (!unitsInOne || size >= 1000000 * unitsInOne || size * 10000 < unitsInOne)
        return numberText(to, double(units) * scale);
    if (units < 0) *to++ = '-';
    to = std::to_chars(to, to + 32, size / unitsInOne).ptr;
    std::int64_t rest = size % unitsInOne;
    if (!rest) return to;
    *to++ = '.';
    // With 1000 units in one, -1234567 has "-1234" by now and gets 5, 6 and 7 at the places 100,
    // 10 and 1. 50 gives "0.05", as an empty place still writes its 0. Stopping at a rest of 0
    // avoids trailing zeros.
    for (std::int64_t place = unitsInOne / 10; rest; place /= 10) {
        *to++ = char('0' + rest / place);
        rest %= place;
    }
    return to;
}

void dxf::writeLength(int code, std::int64_t units) {
    char text[32];
    writeEntry(code, QByteArrayView(text, lengthText(text, units) - text));
}

void dxf::writePoint(QPoint p, int number) {
    writeLength(10 + number, p.x());
    writeLength(20 + number, p.y());
}

void dxf::countRecord() {
    if (++records % 5000 == 0) loadProgress::endWhenAborted();
}

// --- names

static QString plain(QString name) {
    name.remove('&');
    // Different names can become the same here: "a b" and "a/b" both give "a_b". For cells,
    // nameBlock makes them unique again.
    for (QChar& c : name)
        if (c.isSpace() || c < QChar(' ') || QStringView(u"/().").contains(c)) c = '_';
    return name;
}

static QByteArray oneLine(QString text) {
    // A value ends with its line, so after a line break the rest of the text would be read as the
    // next code.
    for (QChar& c : text)
        if (c == '\n' || c == '\r') c = ' ';
    return text.toUtf8();
}

std::vector<QString> dxf::layerNames(const QBitArray& used) { return namedLayers::namesInFile(plain, used); }

QByteArray dxf::layerName(int layer) const {
    // save fills namesOfLayers before the first record asks for a name; a layer outside the range
    // goes by its number.
    return layers::contains(layer) ? namesOfLayers[layer] : QByteArray::number(layer);
}

void dxf::writeLayer(int layer, bool tableEntry) { writeEntry(tableEntry ? 2 : 8, QByteArrayView(layerName(layer))); }

// Older programs take 31 characters.
void dxf::nameBlock(const cell* c, const QString& wanted) {
    QString name = plain(wanted);
    if (name.isEmpty()) name = "_";
    if (name.size() > 31) name.truncate(27);
    if (usedNames.contains(name)) {
        // Leaves room for "_" and three digits within the 31. lastNumber keeps a count for each
        // stem, so that many cells of one name do not all search again from "_1".
        name.truncate(27);
        const QString stem = name;
        for (int& n = lastNumber[stem]; usedNames.contains(name);) name = stem + "_" + QString::number(++n);
    }
    usedNames.insert(name);
    blockNames[c] = name.toUtf8();
}

void dxf::writeCell(int code, const cell* c) {
    // Named at the first use, be it the block or a reference to it, and looked up afterwards, so
    // that both carry the same text.
    if (!blockNames.contains(c)) nameBlock(c, c->cellName);
    writeEntry(code, QByteArrayView(blockNames[c]));
}

// Who reads the file knows markers by the name of their cell, and the drawing itself has none there.
void dxf::nameMarkers(cell* top, const layoutDesign& design) {
    // Has to run before writeCell meets these cells, as a name once given stays. Where the cell
    // name has no colon, indexOf gives -1 and the whole name follows that of the drawing.
    for (element* e : top->elements())
        if (cell* const c = e->depend();
            c && design.markers.isMarker(*static_cast<reference*>(e), top) && !blockNames.contains(c))
            nameBlock(c, nameOfDrawing + (u':' + c->cellName.mid(c->cellName.indexOf(u':') + 1)));
}

// --- shapes

void dxf::writePolyline(int layer, const pointArray& points, bool closed, int width) {
    writeEntry(0, "POLYLINE");
    writeEntry(100, "AcDb2dPolyline");
    writeLayer(layer, false);
    writeEntry(66, "   1");
    writeEntry(70, closed ? "   1" : "   0");
    for (int code : {40, 41})
        if (closed)
            writeEntry(code, "0.0");
        else
            writeLength(code, width);
    // What all vertices share is put together once, and the text goes out in pieces of about 60000
    // bytes: a polygon with very many points needs neither a write for each pair nor all its text
    // in memory.
    const QByteArray vertex =
        "  0\r\nVERTEX\r\n100\r\nAcDbVertex\r\n100\r\nAcDb2dVertex\r\n  8\r\n" + layerName(layer) + "\r\n 10\r\n";
    QByteArray text;
    text.reserve((vertex.size() + 80) * std::min<qsizetype>(points.size(), 1000));
    char number[32];
    for (QPoint p : points) {
        text.append(vertex).append(number, lengthText(number, p.x()) - number);
        text.append("\r\n 20\r\n").append(number, lengthText(number, p.y()) - number).append("\r\n");
        countRecord();
        if (text.size() < 60000) continue;
        file->writeByteArray(text);
        text.resize(0);
    }
    file->writeByteArray(text);
    writeEntry(0, "SEQEND");
}

void box::saveDXF(dxf* d) {
    const int l = rect->left(), t = rect->top(), r = rect->right(), b = rect->bottom();
    d->writePolyline(layerNum, {{l, t}, {r, t}, {r, b}, {l, b}, {l, t}}, true, 0);
}

// The format knows flat ends only: square ones are a longer wire.
void path::saveDXF(dxf* d) {
    // A copy, as expandCaps would otherwise lengthen the wire in the design itself.
    path wire(*this);
    if (cap == 2) wire.expandCaps(std::abs(width) / 2, std::abs(width) / 2);
    d->writePolyline(layerNum, wire.points, false, std::abs(width));
}

void polygon::saveDXF(dxf* d) {
    QPoint center;
    int radius;
    // center and radius may be read only below this return, where fitsCircleRecord has succeeded.
    if (!setup::dxfSaveCircle || !fitsCircleRecord(this, false, &center, &radius))
        return d->writePolyline(layerNum, points, true, 0);
    d->writeEntry(0, "CIRCLE");
    d->writeEntry(100, "AcDbCircle");
    d->writeLayer(layerNum, false);
    d->writePoint(center);
    d->writeLength(40, radius);
    d->countRecord();
}

// The second point is where the alignment puts the text: programs take it as soon as there is one.
void txt::saveDXF(dxf* d) {
    // Two bits each: 8 is horizontal 0 and vertical 2, written as 72 = 0 and 73 = 1, which is left
    // and bottom. The design counts vertical from the top, the file from the bottom, hence 3 -
    // vertical.
    const int horizontal = presentation & 3, vertical = presentation >> 2 & 3;
    d->writeEntry(0, "TEXT");
    d->writeEntry(100, "AcDbText");
    d->writeLayer(layerNum, false);
    d->writePoint(pos);
    d->writePoint(pos, 1);
    d->writeEntry(30, "   0");
    // The record gets no factor for the magnification, so a positive height takes it in; zero and
    // negative ones pass unscaled.
    d->writeLength(40, width > 0 ? roundAway(width * trans->magnification) : width);
    d->writeEntry(1, QByteArrayView(oneLine(name)));
    d->writeNumber(50, trans->mirror_x && trans->angle != 0 ? 360 - trans->angle : trans->angle);
    d->writeInteger(72, horizontal < 3 ? horizontal : 0);
    d->writeInteger(73, std::max(1, 3 - vertical));
    d->countRecord();
}

// --- references

// The design mirrors a cell after it has turned it, the format before.
static double writtenAngle(const strans& t) { return t.mirror_x && t.angle != 0 ? -t.angle : t.angle; }

void dxf::writeInsert(const reference* e, QPoint place) {
    const strans& t = e->trans;
    writeEntry(0, "INSERT");
    writeEntry(100, "AcDbBlockReference");
    writeEntry(8, "0");  // on any other one, the shapes of the block that are on "0" would take that
    writeCell(2, e->refCell);
    writePoint(place);
    writeEntry(30, "   0");
    writeNumber(41, t.magnification);
    // The mirroring is the negative factor for y. It goes together with the changed sign of the
    // angle from writtenAngle: one without the other would turn the cell the wrong way.
    writeNumber(42, t.mirror_x ? -t.magnification : t.magnification);
    writeNumber(43, t.magnification);
    writeNumber(50, writtenAngle(t));
    countRecord();
}

void cellref::saveDXF(dxf* d) {
    if (refCell) d->writeInsert(this, pos);
}

// The format turns the grid of an array together with its block, and its columns and rows stand upright on each other.
void cellrefArray::saveDXF(dxf* d) {
    if (!refCell) return;
    affine back;
    back.rotate(-writtenAngle(trans));
    // Along an axis means that the last element is off by less than half a database unit. A single
    // column or row passes whatever its step.
    const auto isAlong = [](double across, int n) { return std::abs(across) * (n - 1) < 0.5; };
    const auto save = [&](const cellrefArray& part) {
        const QPointF column = back.map(QPointF(part.columnStep)), row = back.map(QPointF(part.rowStep));
        const auto insert = [&](int columns, int rows, double columnStep, double rowStep) {
            // writeInsert leaves its record open: the codes 70, 71, 44 and 45 belong to it until
            // the next code 0.
            d->writeInsert(&part, part.pos);
            d->writeInteger(70, columns);
            d->writeInteger(71, rows);
            d->writeNumber(44, columnStep * d->scale);
            d->writeNumber(45, rowStep * d->scale);
        };
        if (isAlong(column.y(), part.nx) && isAlong(row.x(), part.ny))
            return insert(part.nx, part.ny, column.x(), row.y());
        // The same with columns and rows exchanged. For a cell turned by 90, steps of (10, 0) and
        // (0, 20) turn back to (0, -10) and (20, 0), written as ny columns at 20 and nx rows at
        // -10.
        if (isAlong(column.x(), part.nx) && isAlong(row.y(), part.ny))
            return insert(part.ny, part.nx, row.x(), column.y());
        if (part.tooManyToFlatten())
            return d->report->addLoss(dxf::tr("Array is too large for the file, data lost!"), refCell->cellName);
        // A grid that is skewed, or turned otherwise than its cell, has no record of its own, so
        // each element becomes an insert.
        for (int i = 0; i < part.nx; ++i)
            for (int j = 0; j < part.ny; ++j) d->writeInsert(&part, part.origin(i, j));
    };
    // Codes 70 and 71 hold 16-bit numbers, so a larger array is saved in parts.
    if (!split(32767, save))
        d->report->addLoss(dxf::tr("Array is too large for the file, data lost!"), refCell->cellName);
}

// --- cells and files

void cell::saveDXF(dxf* d) {
    for (element* e : elements()) e->saveDXF(d);
    saved = true;
}

void dxf::writeHeader(cell* top) {
    QPoint lower = top->minimum(), upper = top->maximum();
    // An empty cell has its lower corner beyond the upper one; the extent is then written as zero.
    if (lower.x() > upper.x()) lower = upper = QPoint();
    writeEntry(0, "SECTION");
    writeEntry(2, "HEADER");
    writeEntry(9, "$EXTMIN");
    writePoint(lower);
    writeEntry(9, "$EXTMAX");
    writePoint(upper);
    // A preference that the table has no number for leaves the unit unstated.
    if (const int unit = dxfUnitNumber(setup::dxfUnits)) {
        writeEntry(9, "$INSUNITS");
        writeInteger(70, unit, 5);
    }
    writeEntry(0, "ENDSEC");
}

void dxf::writeLayerTable(const QBitArray& used) {
    writeEntry(0, "SECTION");
    writeEntry(2, "TABLES");
    writeEntry(0, "TABLE");
    writeEntry(2, "LAYER");
    writeInteger(70, int(used.count(true)), 3);
    for (int n = 0; n < layers::count; ++n) {
        if (!used[n]) continue;
        writeEntry(0, "LAYER");
        writeLayer(n, true);
        writeInteger(70, 0, 4);
        writeInteger(62, bestColor(layers::num[n].pen.color()), 4);
        writeEntry(6, "CONTINUOUS");
    }
    for (const QByteArray& comment : namedLayers::comments(used, layerNames(used)))
        writeEntry(999, QByteArrayView(comment));
    writeEntry(0, "ENDTAB");
    writeEntry(0, "ENDSEC");
}

void dxf::save(layoutDesign* design) {
    const QBitArray used = layersIn(design->firstCell);
    for (const QString& name : layerNames(used)) namesOfLayers.push_back(name.toUtf8());
    // Drawing units in a database unit. 1e-9 / 1e-6 is 0.001, so inOne is 1000 and so is
    // unitsInOne, which lets lengthText work in integers. The tolerance absorbs the rounding of
    // the division; a ratio that is no power of ten, as with inches, stays with numberText.
    scale = setup::dxfUnits > 0 ? design->databaseunits / setup::dxfUnits : design->userunits;
    const double inOne = std::round(1 / scale);
    for (std::int64_t power = 1; power <= 1000000000; power *= 10)
        if (inOne == double(power) && std::abs(inOne * scale - 1) < 1e-12) unitsInOne = power;

    cell* top = drawnTopCell(design, report, design->findCell(nameOfDrawing));
    const std::vector<cell*> order = cellOrder(design->firstCell, tr("circular cell reference, saving not possible"));
    nameMarkers(top, *design);
    writeHeader(top);
    writeLayerTable(used);
    writeEntry(0, "SECTION");
    writeEntry(2, "BLOCKS");
    for (cell* c : order) {
        // Its elements follow in the ENTITIES section, as the drawing itself.
        if (c == top) continue;
        writeEntry(0, "BLOCK");
        writeEntry(8, "0");
        writeCell(2, c);
        writeEntry(70, "64");
        for (int code : {10, 20, 30}) writeEntry(code, "0.0");
        c->saveDXF(this);
        writeEntry(0, "ENDBLK");
        writeEntry(8, "0");
    }
    writeEntry(0, "ENDSEC");
    writeEntry(0, "SECTION");
    writeEntry(2, "ENTITIES");
    top->saveDXF(this);
    writeEntry(0, "ENDSEC");
    writeEntry(0, "EOF");
}

fileResult dxf::save(QString fileName, layoutDesign* design) {
    constexpr formatHolds format{.cells = true,
                                 .texts = true,
                                 .textSizes = true,
                                 .screenSizes = true,
                                 .textAngles = true,
                                 .textAlignments = true};
    return saveDesign(tr("Save of DXF-File"), fileName, design, format, [&](errorreport& report, fileWrite& file) {
        dxf writer;
        writer.report = &report;
        writer.file = &file;
        writer.save(design);
    });
}
