/*
 * Reads AP text into cells of the design, one line after the other. run() hands each line to
 * take(), which splits it into fields and chooses by its first letter: H starts a cell and sets
 * the scale, A, S and V add shapes to that cell, R is skipped. A header therefore has to come
 * before the shapes, and lengths are converted with the scale it left behind.
 */
#include "formats/graphics/ap.h"

#include "database/cell.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/fittedLength.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "fileio/saveDesign.h"
#include "fileio/textLines.h"
#include "formats/mask/namedLayers.h"
#include "geometry/pointSum.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

namespace {

class reader {
 public:
    reader(layoutDesign* d, errorreport* r, const designAside& aside)
        : design(d), report(r), fileLayers(r, aside.cells), progress(d) {}

    // A file without any header fails. One that has a cell but no EOF line keeps what was read and
    // reports a loss.
    void run(const QByteArray& text) {
        textLines lines(text);
        QByteArrayView line;
        lines.next(&line);  // says nothing
        while (lines.next(&line)) {
            if (line.startsWith("EOF")) return requireCell();
            take(line);
            progress.count();
        }
        requireCell();
        report->addLoss(ap::tr("File is incomplete."));
    }

 private:
    void take(QByteArrayView line);
    void requireCell() const {
        if (!into) throw fileFailure(ap::tr("File corrupt."));
    }
    bool takeHeader();
    void takeWire();
    void takeContact();

    QPoint point(int x) const { return QPoint(length(x), length(x + 1)); }
    // Counts fields from 1, while the code below indexes fields from 0: length(5) reads fields[4].
    // take() checks the number of fields before a shape is read.
    int length(int n) const { return fittedLength(integerIn(fields[n - 1]) * scale, report); }
    void addLabel(int layer, QPoint at, QByteArrayView text) const {
        if (text != "*") into->addText(layer, at, decodedText(text));
    }

    layoutDesign* design;
    errorreport* report;
    namedLayers fileLayers;
    loadProgress progress;
    // Members are initialized in the order of their declaration: lambda needs design, and size and
    // scale need lambda.
    const double lambda = setup::apLamda / design->userunits;
    const int size = element::runden(lambda);
    double scale = lambda;  // database units in a unit of the cell
    cell* into = nullptr;
    QList<QByteArrayView> fields;
};

void reader::take(QByteArrayView line) {
    fields.clear();
    // Fields begin behind the letter and its separator. The limit keeps short lines in bounds, and
    // "<=" yields at least one field, perhaps empty, so fields[0] exists even for an empty line.
    for (qsizetype from = std::min<qsizetype>(2, line.size()); from <= line.size();) {
        qsizetype end = line.indexOf(',', from);
        if (end < 0) end = line.size();
        fields << line.sliced(from, end - from);
        from = end + 1;
    }
    const char kind = line.isEmpty() ? ' ' : line[0];
    const qsizetype n = fields.size();
    // A header for which takeHeader() returns false goes on to the warning at the end, though its
    // cell has been made.
    if (kind == 'R' || (kind == 'H' && takeHeader())) return;
    const bool isShape = kind == 'A' || kind == 'S' || kind == 'V';
    if (isShape && !into) return report->addLoss(ap::tr("Invalid Header"), shownLine(line), severity::fatal);
    if (kind == 'A' && n == 4)
        into->addBox(length(1), length(2), length(3), length(4), 0);
    else if (kind == 'S' && n == 8)
        takeWire();
    else if (kind == 'V' && n == 4)
        takeContact();
    else
        report->addLoss(ap::tr("Unknown entry"), shownLine(line), severity::warning);
}

// False when its divisor is none.
bool reader::takeHeader() {
    into = design->addCell(decodedText(fields[0]));
    const int divisor = fields.size() > 3 ? integerIn(fields[3]) : 0;
    // With a divisor of 100, a 250 in the file means 2.5 lambda. Without a divisor the scale stays
    // as it was.
    if (divisor) scale = lambda / divisor;
    return divisor || fields.size() < 4;
}

// Its direction tells at which sides it is half a lambda longer.
void reader::takeWire() {
    const bool isLying = fields[6] == "LEFT" || fields[6] == "RIGHT",
               isUpright = fields[6] == "UP" || fields[6] == "DOWN";
    // For other directions this is (0, 0) and the wire keeps its ends.
    const QPoint beyond(isLying ? size / 2 : 0, isUpright ? size / 2 : 0);
    const QPoint end = sum(point(3), beyond);
    const int layer = fileLayers.layerOf(decodedText(fields[7]));
    into->addPath({difference(point(1), beyond), end}, layer, length(5));
    addLabel(layer, end, fields[5]);
}

void reader::takeContact() {
    // The file gives the centre, but addBox() wants a corner. Halves are whole numbers: a size of
    // 5 reaches 2 to one side and 3 to the other.
    const QPoint center = point(1), corner = difference(center, QPoint(size / 2, size / 2));
    const int layer = fileLayers.layerOf(decodedText(fields[2]));
    into->addBox(corner.x(), corner.y(), size, size, layer);
    addLabel(layer, center, fields[3]);
}

}  // namespace

fileResult ap::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(
        loadTitle(type, fileName, tr("Open of AP-File"), tr("Import of AP-File"), tr("Update with AP-File")));
    report.addItem(tr("AP-File is not converted to the real layout. See documentation for details."),
                   severity::strongWarning);
    return loadCells(&report, design, type, [&](const designAside& aside) {
        const QByteArray text = contentOf(fileName, tr("Can not open File."));
        reader(design, &report, aside).run(text);
    });
}

fileResult ap::save(QString fileName, layoutDesign* design) {
    return exportDesign(tr("Save of AP-File"), fileName, design, {}, [](errorreport&) {
        throw fileFailure(tr("AP file format can not be saved. Choose an other format!"));
    });
}
