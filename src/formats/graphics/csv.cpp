/*
 * Reads and writes shapes as lines of x and y, in the units of the user. In reading, points gather
 * until a line that is empty or begins with the delimiter ends the shape, and a number standing
 * alone chooses the layer. In writing, the cell asks its elements, and the selected shapes pass
 * their layer and points to the csv object, which writes the same kinds of line. Both directions
 * take the delimiter from the setup, so a file reads back under the setting it was written with.
 */
#include "formats/graphics/csv.h"

#include "database/box.h"
#include "database/cell.h"
#include "database/path.h"
#include "database/polygon.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "fileio/fileWrite.h"
#include "fileio/fittedLength.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "fileio/saveDesign.h"
#include "fileio/textLines.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFileInfo>

#include <cmath>
#include <optional>

// Must not be empty: an empty delimiter is found at position 0 of any line, and take() would see
// nothing but ends of shapes.
static QByteArray fieldDelimiter() {
    const QByteArray own = setup::csvFieldDelimiter.toUtf8();
    return own.isEmpty() ? "," : own;
}

// --- reading

namespace {

class reader {
 public:
    reader(layoutDesign* d, errorreport* r, const QString& fileName)
        : design(d), report(r), layer(d->activeLayer), progress(d, "csv", "%1 points converted.") {
        into = design->addCell(QFileInfo(fileName).baseName());
    }

    void run(const QByteArray& text) {
        textLines lines(text);
        for (QByteArrayView line; lines.next(&line);) take(line);
        // The last shape may have no closing line.
        endShape();
        if (!into->firstElement)
            throw fileFailure(csv::tr("File corrupt: no line has two numbers with \"%1\" between them.")
                                  .arg(QString::fromUtf8(delimiter)));
        progress.tell();
        // Reached only on success; after a failure the active layer is the old one.
        design->activeLayer = layer;
    }

 private:
    void take(QByteArrayView line);
    void endShape();

    layoutDesign* design;
    errorreport* report;
    cell* into;
    int layer;
    pointArray points;
    const QByteArray delimiter = fieldDelimiter();
    loadProgress progress;
};

std::optional<double> number(QByteArrayView field) {
    bool isNumber = false;
    const double value = field.trimmed().toDouble(&isNumber);
    return isNumber && std::isfinite(value) ? std::optional(value) : std::nullopt;
}

void reader::take(QByteArrayView line) {
    const qsizetype first = line.indexOf(delimiter);
    if (line.isEmpty() || first == 0) return endShape();
    const QByteArrayView x = first < 0 ? line : line.first(first);
    QByteArrayView y = first < 0 ? QByteArrayView() : line.sliced(first + delimiter.size());
    // Fields after the second are ignored: "1,2,3" is the point (1, 2).
    if (const qsizetype second = y.indexOf(delimiter); second >= 0) y = y.first(second);
    const std::optional<double> a = number(x), b = number(y);
    if (!a || (!y.isEmpty() && !b)) {  // such as a heading
        report->addItem(csv::tr("Line without numbers ignored"), severity::warning, shownLine(line));
    } else if (b) {
        // With userunits of 0.001, a 1.5 in the file becomes 1500 database units.
        const double perUnit = 1 / design->userunits;
        points.append(QPoint(fittedLength(*a * perUnit, report), fittedLength(*b * perUnit, report)));
        progress.count();
    } else if (*a >= 0 && *a < layers::count && *a == std::floor(*a)) {
        // Doesn't end the shape. endShape() uses the layer in force at that moment, for all points
        // gathered so far.
        layer = int(*a);
    }
}

void reader::endShape() {
    // Several separating lines in a row make no empty shapes.
    if (points.isEmpty()) return;
    if (points.first() == points.last())
        into->addPolygon(points, layer);
    else
        into->addPath(points, layer);
    points = {};
}

}  // namespace

fileResult csv::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(
        loadTitle(type, fileName, tr("Open of CSV-File"), tr("Import of CSV-File"), tr("Update with CSV-File")));
    return loadCells(&report, design, type, [&](const designAside&) {
        const QByteArray text = contentOf(fileName, tr("Can not open File."));
        reader(design, &report, fileName).run(text);
    });
}

// --- writing

void csv::saveLayer(int layer) {
    // begun makes the first shape write its layer whatever lastLayer holds; save() also reads it
    // to learn whether anything was written.
    if (begun && layer == lastLayer) return;
    begun = true;
    lastLayer = layer;
    file->writeByteArray(QByteArray::number(layer) + "\r\n");
}

void csv::savePointArray(const pointArray& points) {
    const int decimals = decimalsOf(userunits, 9);
    for (QPoint p : points)
        file->writeByteArray(fixedNumber(p.x() * userunits, decimals) + delimiter +
                             fixedNumber(p.y() * userunits, decimals) + "\r\n");
    // The delimiter at the start of a line is what take() recognizes as the end of a shape.
    file->writeByteArray(delimiter + "\r\n");
    loadProgress::endWhenAborted();
}

void box::saveCSV(csv* c) {
    if (!select) return;
    c->saveLayer(layerNum);
    // The first corner is repeated at the end, so that load() sees a closed outline and makes a
    // polygon, not a path.
    c->savePointArray({rect->topRight(), rect->bottomRight(), rect->bottomLeft(), rect->topLeft(), rect->topRight()});
}

void path::saveCSV(csv* c) {
    if (!select) return;
    c->saveLayer(layerNum);
    c->savePointArray(points);
}

void polygon::saveCSV(csv* c) {
    if (!select) return;
    c->saveLayer(layerNum);
    c->savePointArray(points);
}

void cell::saveCSV(csv* c) {
    for (element* e : elements()) e->saveCSV(c);
    saved = true;
}

fileResult csv::save(QString fileName, layoutDesign* design) {
    return exportDesign(tr("Save of CSV-File"), fileName, design, asShown, [&](errorreport& report, fileWrite& file) {
        report.addItem(tr("Only selected path and polygon elements in the current cell will be saved."),
                       severity::warning);
        csv writer;
        writer.file = &file;
        writer.delimiter = fieldDelimiter();
        writer.userunits = design->userunits;
        design->currentCell->saveCSV(&writer);
        // Without a selected shape no layer line was written, and the save fails instead of
        // reporting success.
        if (!writer.begun) throw fileFailure(tr("No box, path or polygon is selected: only these are saved."));
    });
}
