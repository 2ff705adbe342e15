/*
 * Reads and writes DC2 text. For reading, run() takes record after record: readRecord() splits one
 * into its header and further lines, and take() acts on its code. Unit and layer records change
 * `factor` and `layer`, which hold for the shapes behind them, so the order in the file matters.
 * For writing, one walk over the flat shapes lets each append itself to the text of its layer, and
 * the layers then follow the head in rising order.
 */
#include "formats/graphics/dc2.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/elementIterator.h"
#include "database/path.h"
#include "database/polygon.h"
#include "design/layoutDesign.h"
#include "fileio/copyBudget.h"
#include "fileio/fileFailure.h"
#include "fileio/fileWrite.h"
#include "fileio/fittedLength.h"
#include "fileio/flatShapes.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "fileio/saveDesign.h"
#include "fileio/textLines.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QBitArray>
#include <QFileInfo>

#include <cmath>
#include <map>

// --- reading

namespace {

// A record is a line with its code and the number of further lines, and these.
class reader {
 public:
    reader(const QByteArray& text, layoutDesign* d, errorreport* r, cell* c)
        : lines(text), design(d), report(r), into(c), progress(d, "dc2", "%1 entities loaded.") {}

    void run() {
        QByteArrayView line;
        lines.next(&line);  // says nothing
        while (lines.next(&line)) {
            readRecord(line.trimmed());
            take();
            progress.count();
        }
        progress.tell();
    }

 private:
    void readRecord(QByteArrayView line);
    void take();
    void takeLine();
    void takeArc();
    void takeUnit(int line);
    void takeLayer(int number);

    // Fields count from 1, and a missing one reads as 0.
    int field(int n) const { return n <= header.size() ? integerIn(header[n - 1]) : 0; }
    int length(QByteArrayView word) const { return fittedLength(numberIn(word) * factor, report); }
    pointArray points(qsizetype count) const;

    textLines lines;
    layoutDesign* design;
    errorreport* report;
    cell* into;
    loadProgress progress;
    QList<QByteArrayView> header;
    QList<QByteArrayView> further;
    double factor = 1;  // database units in a unit of the file
    int layer = 0;
};

void reader::readRecord(QByteArrayView line) {
    header = wordsOf(line);
    further.clear();
    // The second field is a layer number here, not a count of lines; reading on would swallow the
    // shapes that follow.
    if (field(1) == 21) return;
    for (int n = field(2); n > 0; --n) {
        // The lines found so far are kept, and take() still gets the shortened record.
        if (!lines.next(&line)) return report->addLoss(dc2::tr("File is incomplete."));
        further << line.trimmed();
        // A "*" ends this record before its count is reached.
        if (field(1) == 20 && further.last() == "*") return;
    }
}

void reader::take() {
    const int code = header.isEmpty() || header[0] == ";" ? 0 : field(1);
    switch (code) {
        case 0:
            return;
        case 1:
            return takeLine();
        case 16:
            return takeArc();
        case 20:
            return takeUnit(further.size() > 10 ? 12 : 2);
        case 21:
            return takeLayer(field(2));
        case 23:
            if (header.size() > 2 && !further.isEmpty() && layers::contains(field(3)))
                layers::num[field(3)].setName(decodedText(further[0]));
            return;
        case 41:
        case 42:
        case 43:
            return takeUnit(1);
        default:
            report->addItem(dc2::tr("unsupported entity"), severity::warning, QString::number(code));
    }
}

pointArray reader::points(qsizetype count) const {
    pointArray list;
    // Lines with fewer than two words are skipped, so the result can be shorter than `count`;
    // takeArc() checks for that.
    for (const QByteArrayView& line : further.first(std::min(count, further.size())))
        if (const QList<QByteArrayView> words = wordsOf(line); words.size() > 1)
            list.append(QPoint(length(words[0]), length(words[1])));
    return list;
}

void reader::takeLine() {
    if (header.size() < 5 || further.size() < 2) return;
    // The fifth field tells a closed outline from a wire, whose width is the fourth; writeShape()
    // puts them in the same places.
    if (field(5))
        into->addPolygon(points(further.size()), layer);
    else
        into->addPath(points(further.size()), layer, length(header[3]));
}

// By its centre, its start and its end.
void reader::takeArc() {
    const pointArray p = points(3);
    if (header.size() < 3 || p.size() < 3) return;
    // An arc that ends where it starts is a whole circle.
    if (p.at(1) == p.at(2))
        into->addCircle(layer, p.at(0), p.at(1), 0);
    else
        into->addPolygon(element::spirale(p.at(0), p.at(1), p.at(2), setup::circularDefault), layer);
}

// How many units of the file a micrometre has.
void reader::takeUnit(int line) {
    const QList<QByteArrayView> words = line <= further.size() ? wordsOf(further[line - 1]) : QList<QByteArrayView>();
    const double perMicrometre = words.isEmpty() ? 0 : numberIn(words[0]);
    // With database units of 1e-9 m and 100 file units in a micrometre, the factor is 10. A zero
    // divisor gives infinity, which the test below rejects; the former factor then stays.
    const double wanted = 1e-6 / design->databaseunits / perMicrometre;
    if (perMicrometre > 0 && std::isfinite(wanted))
        factor = wanted;
    else
        report->addItem(dc2::tr("The unit of the file is no number."), severity::strongWarning);
}

void reader::takeLayer(int number) {
    // Shapes behind a number out of range go to layer 0 until the next layer record.
    layer = layers::contains(number) ? number : 0;
    if (layer != number) report->addItem(dc2::tr("layer out of range"), severity::warning, QString::number(number));
}

}  // namespace

fileResult dc2::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(loadTitle(type, fileName, tr("Open of DC2-File/NPGS"), tr("Import of DC2-File/NPGS"),
                              tr("Update with DC2-File/NPGS")));
    return loadCells(&report, design, type, [&](const designAside&) {
        // The reader keeps views of its lines, so the text has to stay alive until run() is done.
        const QByteArray text = contentOf(fileName, report.checkFile(fileName, false));
        design->fileType = "DC2";
        reader(text, design, &report, design->addCell(QFileInfo(fileName).baseName())).run();
    });
}

// --- writing

void dc2::writeShape(const pointArray& points, int width, bool closed) {
    // The second field announces how many lines follow, so it must equal the number of points
    // written below.
    records += "1 " + QByteArray::number(points.size()) + " 1 " + QByteArray::number(width) +
               (closed ? " 1 10 0 1 0 255 0 0 10 1\r\n" : " 0 10 0 1 0 255 0 0 0 1\r\n");
    for (QPoint p : points) records += QByteArray::number(p.x()) + ' ' + QByteArray::number(p.y()) + "\r\n";
}

// The format knows flat ends only: square ones are a longer wire.
void path::saveDC2(dc2* d) {
    // A copy, because expandCaps() changes the wire and the design has to keep its own. A width of
    // 100 adds 50 at each end.
    path wire(*this);
    if (cap == 2) wire.expandCaps(std::abs(width) / 2, std::abs(width) / 2);
    d->writeShape(wire.points, std::abs(width), false);
}

void polygon::saveDC2(dc2* d) {
    // Each piece of the split becomes a closed record of its own, with width 0.
    for (const pointArray& piece : pointArray(points).split(1000, true)) d->writeShape(piece, 0, true);
}

static QByteArray fileHead(double databaseunits) {
    // Database units of 1e-9 give 1000. The tolerance takes up the rounding of the divisions, so
    // that "1000" is written without decimals; 3e-9 gives 333.333333333.
    const double perMicrometre = 1 / databaseunits / 1e6, whole = std::round(perMicrometre);
    const bool isWhole = whole > 10 && std::abs(perMicrometre - whole) <= 1e-9 * whole;
    const QByteArray unit = isWhole ? QByteArray::number(whole, 'f', 0) : QByteArray::number(perMicrometre, 'f', 9);
    // The record announces 20 further lines, and exactly 20 follow. A change to them has to change
    // that number, or a reader loses its place.
    return "0 0 0 0 0\r\n42 20 0 0 0 0\r\n" + unit +
           "\r\n0 0\r\n0\r\n3\r\n16\r\n0\r\n0\r\n1\r\n0\r\n0\r\n1\r\nexample2.vfn\r\n" +
           QByteArray("0.0 0.0 0.0 0.0\r\n").repeated(4) + "1\r\n1 0 0 0 0 0 0 0\r\n" +
           QByteArray("1.0 1.0 1.0 1.0\r\n").repeated(2);
}

fileResult dc2::save(QString fileName, layoutDesign* design) {
    return exportDesign(tr("Save of DC2-File/NPGS"), fileName, design, {}, [&](errorreport&, fileWrite& file) {
        const QBitArray used = layersIn(design->firstCell);
        std::map<int, dc2> ofLayer;  // one walk serves all layers
        copyBudget budget;
        eachFlatShape(design, [&](elementIterator& i) {
            // toPolygon() comes before `e` is read, so that `e` is the element that stands there
            // afterwards.
            if (i.currentElement->isBox()) i.toPolygon();
            const element* e = i.currentElement;
            dc2& writer = ofLayer[layers::contains(e->layerNum) ? e->layerNum : 0];
            const qsizetype before = writer.records.size();
            i.currentElement->saveDC2(&writer);
            // Charges the budget with the text that this shape has added. A refusal ends the walk
            // by an exception, before anything is written here.
            if (!budget.grant(double(writer.records.size() - before), 2)) throw std::bad_alloc();
        });
        file.writeByteArray(fileHead(design->databaseunits));
        for (int n = 0; n < layers::count; ++n) {
            // A layer marked in `used` gets its record even when the walk found no shape on it.
            if (!used[n] && !ofLayer.contains(n)) continue;
            file.writeByteArray("21 " + QByteArray::number(n) + " 0 0 0 0\r\n");
            if (ofLayer.contains(n)) file.writeByteArray(ofLayer[n].records);
        }
    });
}
