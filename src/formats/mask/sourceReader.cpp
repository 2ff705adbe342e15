/*
 * Loads a design from its files. load hands loadCells a callback, in which readAll opens the
 * chosen file and then those that references name. source::open goes through one file and passes
 * each record to a recordReader, which adds elements to the cell and collects the names of placed
 * cells in source::names, the list that readAll works through. A record method has to consume just
 * the words that the length announces, or the next header is read from the wrong place. A chosen
 * file that can't be read ends the load, while a problem with another one is only reported.
 */
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "design/layoutDesign.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/fileRead.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "formats/mask/source.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QDir>
#include <QFileInfo>
#include <QSet>

#include <cstdio>
#include <optional>

namespace {

// Reads the records of one file into a cell. L is what the header tells: the words that follow it.
class recordReader {
 public:
    recordReader(fileRead& f, cell* c, source& s) : file(f), target(c), names(s.names), report(*s.report) {}

    void read(int code, int L);
    // Any bytes hold a record here and there: a file of this format holds more of them than of anything else.
    bool plausible() const { return valid > invalid; }
    bool complete = false;  // the trailer was there

 private:
    void text(int L);
    void reference();
    void array();
    void box();
    void polygon(int L);
    void fineShape();
    void outline(int L);

    QPoint point() { return source::readPoint(&file); }
    // Five points, the last equal to the first: a box is added as a closed ring.
    void addBox(QPoint a, QPoint b, int layer) { target->addBox({a, {a.x(), b.y()}, b, {b.x(), a.y()}, a}, layer); }
    template <class placed>
    placed* place(placed* e);
    void orient(element* e, int code);
    void skip(int words) {
        for (; words > 0 && !file.eof; --words) file.readUInt16();
    }

    fileRead& file;
    cell* target;
    QStringList& names;
    errorreport& report;
    // Records with code 0 count as neither.
    int valid = 0, invalid = 0;  // records
};

void recordReader::read(int code, int L) {
    // Fixed lengths by code: a box has one word for its layer and eight for its two points.
    static const QHash<int, int> lengths = {{2, 8}, {3, 9}, {9, 17}, {10, 12}, {15, 10}};
    // The fewest words that count as valid where the length varies: a text without characters has
    // 8.
    static const QHash<int, int> shortest = {{1, 8}, {7, 9}, {23, 12}};
    static const QSet<int> known = {1, 2, 3, 4, 7, 9, 10, 15, 23};
    // Where no length is fixed, L itself is right.
    const int right = lengths.value(code, L);
    if (code) ++(known.contains(code) && L == right && L >= shortest.value(code) ? valid : invalid);
    // Skipping L words leads to the next header, so the records behind a bad one can still be
    // read. A box with 8 words ends here, since 9 are right.
    if (right != L) {
        skip(L);
        report.addLoss(source::tr("invalid code %1").arg(code), QString::number(L));
        return;
    }
    switch (code) {
        case 0:
            return skip(L);
        case 1:
            return text(L);
        case 2:
            return reference();
        case 3:
            return box();
        case 4:
            complete = true;
            // The trailer has 256 words with its header, whatever L says: the first word from
            // trailer(), 0x044a, reads as length 74 and code 4.
            return skip(255);
        case 7:
        case 9:
            return polygon(L);
        case 10:
            return array();
        case 15:
            return fineShape();
        case 23:
            return outline(L);
    }
    skip(L);
    report.addLoss(source::tr("invalid code"), QString::number(code));
}

void recordReader::text(int L) {
    const int layer = source::readLayer(&file);
    const QPoint p = point();
    const int orientation = source::readWord(&file);
    // L words are 2 * L bytes, of which the eight other words take 16. With L = 11, six bytes are
    // left for the text.
    element* e = target->addText(layer, p, source::readString(&file, 2 * L - 16).trimmed());
    orient(e, orientation);
    e->setWidth(source::readWord(&file));
    e->setPresentation(setup::defaultTextPresentation);
    // Unused, but it has to be read: the next header comes behind it.
    source::readWord(&file);
}

template <class placed>
placed* recordReader::place(placed* e) {
    // Name, orientation and position come in the order of writeReference. A name goes into the
    // list once, however many references have it.
    const QString name = source::readString(&file, 6).trimmed();
    if (!names.contains(name)) names.append(name);
    e->setName(name);
    const int orientation = source::readWord(&file);
    e->setPos(point());
    orient(e, orientation);
    return e;
}

void recordReader::reference() { place(target->addCellref()); }

void recordReader::array() {
    cellrefArray* e = place(target->addCellrefArray());
    // A count of 0 becomes 1, so that the array has at least one place. The four items must be
    // read in this order.
    e->ny = std::max(source::readWord(&file), 1);
    e->rowStep = QPoint(0, source::readSignedWord(&file));
    e->nx = std::max(source::readWord(&file), 1);
    e->columnStep = QPoint(source::readSignedWord(&file), 0);
}

void recordReader::box() {
    const int layer = source::readLayer(&file);
    // Read in a statement of its own, because C++ doesn't fix the order in which arguments are
    // evaluated.
    const QPoint a = point();
    addBox(a, point(), layer);
}

void recordReader::polygon(int L) {
    const int layer = source::readLayer(&file);
    pointArray points{point()};
    // The layer and the first point took five words. With L = 17, twelve are left for three more
    // points; a remainder of less than four words is skipped.
    int rest = L - 5;
    for (; rest >= 4; rest -= 4) points.attachPoint(point());
    skip(rest);
    points.attachPoint(QPoint(points.first()));
    target->addPolygon(points, layer);
}

// In eighths of a unit.
void recordReader::fineShape() {
    const int layer = source::readLayer(&file);
    const QPoint first = point();
    const QPoint p(first.x() / 8, first.y() / 8);
    QList<int> words;
    const QPoint second = source::readPoint(&file, &words);
    // A zero behind the two points means an upright box between them. Otherwise the second point
    // is no point but four lengths.
    if (!source::readWord(&file)) return addBox(p, QPoint(second.x() / 8, second.y() / 8), layer);
    // The words 80, 40, 80, 40 give 10, 5, 10, 5, and the corners then lie at (0,5), (5,15),
    // (15,10) and (10,0) from p.
    const int a = words[0] / 8, b = words[1] / 8, c = words[2] / 8, d = words[3] / 8;
    const QPoint start = p + QPoint(0, b);
    target->addBox(p.x(), p.y(), 1, 1, 0);
    target->addPolygon({start, p + QPoint(d, b + c), p + QPoint(a + d, c), p + QPoint(a, 0), start}, layer);
}

// The low three bits of a value tell which coordinate it is.
void recordReader::outline(int L) {
    const int layer = source::readLayer(&file);
    source::readWord(&file);
    const bool line = source::readWord(&file) == 1085;
    skip(3);
    // The first two values are y and x, whatever their tags.
    int y = source::readPos(&file) >> 3;
    int x = source::readPos(&file) >> 3;
    pointArray points{QPoint(x, y)};
    bool yFollows = true;
    int rest = L - 10;
    for (; rest >= 2; rest -= 2) {
        // Tags 1 and 2 change one coordinate and give a point at once, while values with tag 0
        // come in pairs and give one after the second. From (0,0), the values 82, 41, 0, 0 lead to
        // (10,0), (10,5) and (0,0).
        const int value = source::readPos(&file), tag = value & 7;
        if (tag == 1 || (tag == 0 && yFollows)) y = value >> 3;
        if (tag == 2 || (tag == 0 && !yFollows)) x = value >> 3;
        if (tag == 0) yFollows = !yFollows;
        if (tag != 0 || yFollows) points.attachPoint(QPoint(x, y));
    }
    skip(rest);
    // A ring isn't closed here, since encode writes its closing point into the file.
    line ? target->addPath(points, layer) : target->addPolygon(points, layer);
}

// Angles that the format doesn't know count as 0.
void recordReader::orient(element* e, int code) {
    const bool mirrored = code >= 8;
    // The two low bits count quarter turns. Codes 4 to 7 and those from 12 on get no turn, but the
    // latter stay mirrored.
    const int quarters = code < 12 && (code & 4) == 0 ? code & 3 : 0;
    if (mirrored) e->setMirrorx();
    // After mirroring, the turn goes the other way round: code 9 is mirrored and then rotated by
    // 270 degrees.
    if (quarters) e->rotate(90 * (mirrored ? 4 - quarters : quarters));
}

}  // namespace

QString source::open(QString fileName, QString cellName) {
    fileRead input(fileName);
    if (input.open()) return report->checkFile(fileName, false);
    cell* c = design->addCell(cellName);
    if (setup::debug) std::printf(" load %s\n", qPrintable(cellName));
    // With no valid record, an empty file also ends as corrupt below.
    if (input.eof) report->addItem(tr("File empty."), severity::error, fileName);
    recordReader records(input, c, *this);
    loadProgress progress(design, counter);
    while (!input.eof) {
        ++counter;
        // The length byte comes first, then the code, whose top bit is ignored.
        const int length = input.readUInt8(), code = input.readUInt8() & 0x7f;
        if (setup::debug) std::printf(" code %d length %d\n", code, length);
        records.read(code, length);
        progress.count();
        // counter runs on through all files of a load, whereas plausible() judges this file alone.
        if (counter % 1'000'000 == 0 && !records.plausible()) break;  // it may go on like this for hours
    }
    progress.tell();
    // As many invalid records as valid ones are already too many. The cell is left with what was
    // read until then.
    if (!records.plausible()) return tr("File corrupt.");
    if (!records.complete) report->addLoss(tr("File is incomplete."), fileName);
    return {};
}

// --- designs

// The chosen file and those of all cells that it needs, which lie beside it. Names come from the files: one with a path
// in it opens nothing.
static void readAll(source& reader, const QString& fileName, fileOpenType type) {
    const QFileInfo chosen(fileName);
    const QString folder = chosen.absolutePath() + "/", suffix = "." + chosen.suffix();
    if (const QString problem = reader.open(fileName, chosen.baseName()); !problem.isEmpty())
        throw fileFailure(problem);
    QSet<QString> tried{chosen.baseName()};
    // open appends to names, so the loop goes by index and takes a copy of each name. The list has
    // no duplicates: what tried stops is a reference back to the chosen file.
    for (int i = 0; i < reader.names.size(); ++i) {  // grows meanwhile
        const QString name = reader.names.at(i);
        if (tried.contains(name) || name.contains('/')) continue;
        const QString file = folder + name + suffix;
        knownFiles& known = reader.design->files;
        type == fileOpenType::open ? known.remember(file) : known.add(file);
        const QString problem = reader.open(file, name);
        if (problem.isEmpty())
            source::rememberFiles(fileName, {file});
        else
            reader.report->addLoss(problem, file);
        tried.insert(name);
    }
}

fileResult source::load(QString fileName, layoutDesign* design, fileOpenType type) {
    const bool open = type == fileOpenType::open;
    errorreport report;
    report.setTitle((open                           ? tr("Open of SOURCE-File")
                     : type == fileOpenType::import ? tr("Import of SOURCE-File")
                                                    : tr("Update with SOURCE-File")) +
                    " \"" + fileName + "\"");
    return loadCells(&report, design, type, [&](const designAside&) {
        source reader;
        reader.report = &report;
        reader.design = design;
        design->databaseunits = databaseUnit();
        // Import and update leave the user unit as it is.
        if (open) design->userunits = 1;
        readAll(reader, fileName, type);
        if (setup::debug) std::puts("Load complete");
    });
}
