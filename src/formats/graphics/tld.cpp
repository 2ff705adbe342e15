/*
 * Loads designs from a text format made of records, each a tag line and the data lines after it;
 * saving ends in a failure. The reader turns lines into elements: begin notes the tag, and take
 * hands each further line to the method for that record, which tells by the line's position what
 * it holds. Afterwards cellFiles looks for cells that are referenced but not there, reads them
 * from files of that name in the same folder, and goes on with the references found in those.
 */
#include "formats/graphics/tld.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "design/layoutDesign.h"
#include "fileio/designAside.h"
#include "fileio/fileFailure.h"
#include "fileio/filegeneral.h"
#include "fileio/loadCells.h"
#include "fileio/loadProgress.h"
#include "fileio/saveDesign.h"
#include "fileio/textLines.h"
#include "layers/layers.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QDir>
#include <QFileInfo>
#include <QSet>

#include <cmath>
#include <utility>

namespace {

// Reads the records of one file into the design's list of cells.
class reader {
 public:
    reader(layoutDesign* d, errorreport* r) : design(d), report(r), progress(d) {}

    void run(const QByteArray& text);

 private:
    void begin(char tag);
    void take(QByteArrayView line);
    void takeHeader(QByteArrayView line);
    void takeUnit(QByteArrayView unit);
    void takeLayer();
    void takeBox();
    void takePoints();
    void takeText(QByteArrayView line);
    void takeReference(QByteArrayView line);
    void endPoints();
    void place(element* e) const;

    // A line that runs out of words is reported and yields an empty word, so the reading goes on
    // instead of stopping.
    QByteArrayView word() {
        if (words.isEmpty()) report->addItem(tld::tr("File corrupt."), severity::error);
        return words.isEmpty() ? QByteArrayView() : words.takeFirst();
    }
    int number() { return integerIn(word()); }
    int shapeLayer();
    // Elements that come before any header still need a cell, so one is made at the first demand
    // and kept until a header opens another.
    cell* target() { return into ? into : into = design->addCell()->thisCell; }

    layoutDesign* design;
    errorreport* report;
    loadProgress progress;
    cell* into = nullptr;

    char record = 0;
    int recordLine = 0;
    // The words are views into the text given to run and must not be used beyond its life.
    QList<QByteArrayView> words;  // of the line at hand, as far as they aren't read
    // These keep what the first lines of a record said until a later line completes the element.
    int layer = 1, width = 0, resolution = 0, orientation = 0;
    int missing = 0;  // points of the outline at hand
    pointArray points;
    QPoint position;
    QString name;
};

void reader::run(const QByteArray& text) {
    // A record may start as "=B" or as "<B>"; both lead to the same tag.
    textLines lines(text);
    for (QByteArrayView line; lines.next(&line); progress.count()) {
        line = line.trimmed();
        if (line.isEmpty() || line.startsWith("</") || line.startsWith("<?xml") || line.startsWith("<TLC>") ||
            line.startsWith("<TLD>"))
            continue;
        if (line.size() > 1 && line[0] == '=')
            begin(line[1]);
        else if (line.size() > 2 && line[0] == '<' && line[2] == '>')
            begin(line[1]);
        else
            take(line);
    }
    // No further tag comes to finish the last outline, so that is done here.
    endPoints();
    // Without a single tag, the text isn't of this format at all.
    if (!record) throw fileFailure(tld::tr("File corrupt."));
}

void reader::begin(char tag) {
    // Must come first: a pending outline belongs to the cell and layer before this tag, and a
    // header changes the cell.
    endPoints();
    record = tag;
    recordLine = 0;
    if (tag == 'H') into = design->addCell()->thisCell;
}

// Words left over from the line before are discarded. Lines ahead of the first tag and those of
// unknown records have no case and are ignored.
void reader::take(QByteArrayView line) {
    ++recordLine;
    words = wordsOf(line);
    switch (record) {
        case 'H':
            return takeHeader(line);
        case 'L':
            return takeLayer();
        case 'B':
            return takeBox();
        case 'P':
            return takePoints();
        case 'T':
            return takeText(line);
        case 'C':
            return takeReference(line);
        default:
            return;
    }
}

// --- what isn't drawn

void reader::takeHeader(QByteArrayView line) {
    // The name is the whole line, so its spaces survive. The resolution stands before the unit,
    // and takeUnit relies on having it.
    if (recordLine == 1) into->cellName = decodedText(line);
    if (recordLine == 4) resolution = number();
    if (recordLine == 5) takeUnit(word());
}

void reader::takeUnit(QByteArrayView unit) {
    // A resolution of 0 would be a division by zero; the units of the design then stay as they
    // are.
    if (resolution < 1) return report->addItem(tld::tr("File corrupt."), severity::error);
    // How many of the unit make a metre; an unknown word counts as micrometre. With that and a
    // resolution of 1000, databaseunits is 1e-9 and userunits 0.001.
    const double inMetre = unit == "nm"                       ? 1e9
                           : unit == "mm"                     ? 1e3
                           : unit == "m"                      ? 1
                           : unit == "lamba" || unit == "lam" ? 1e6 / setup::tldLamda
                                                              : 1e6;
    design->databaseunits = 1 / (inMetre * resolution);  // the nearest number to 1e-9, not its neighbour
    design->userunits = 1.0 / resolution;
}

void reader::takeLayer() {
    if (recordLine == 1) return;
    const QString layerName = decodedText(word());
    const int n = number();
    // The names go into the table of layers, not into the design.
    if (layers::contains(n))
        layers::num[n].setName(layerName);
    else
        report->addItem(tld::tr("layer out of range"), severity::warning, layerName);
}

// An unknown layer is reported and replaced by layer 0, so the shape itself isn't lost.
int reader::shapeLayer() {
    const int n = number();
    if (layers::contains(n)) return n;
    report->addItem(tld::tr("layer out of range"), severity::warning, QString::number(n));
    return 0;
}

// --- shapes

void reader::takeBox() {
    layer = shapeLayer();
    // The declarators are evaluated from left to right, so the words are taken in the order of the
    // line.
    const int x1 = number(), y1 = number(), x2 = number(), y2 = number();
    target()->addBox(QRect(QPoint(x1, y1), QPoint(x2, y2)), layer);
}

void reader::takePoints() {
    if (recordLine == 1) {
        layer = shapeLayer();
        width = number();
        // A negative count is treated as none.
        missing = std::max(0, number());
        return;
    }
    // Points may be spread over lines in any way: with a count of 3, "0 0 10 0" leaves 1 missing
    // and "10 10" completes the outline. Words beyond the count are not read.
    for (; missing > 0 && !words.isEmpty(); --missing) {
        // x is read in a statement of its own, since the order in which arguments are evaluated
        // isn't fixed.
        const int x = number();
        points.append(QPoint(x, number()));
    }
    if (!missing) endPoints();
}

void reader::endPoints() {
    // Both the count and the points are reset on the way, so calling this again without new points
    // does nothing. An outline with points missing is reported, yet drawn with those it has.
    if (std::exchange(missing, 0)) report->addItem(tld::tr("File corrupt."), severity::error);
    const pointArray list = std::exchange(points, {});
    if (list.size() < 2) return;
    // A closed outline is a polygon, for which the width is not used; an open one is a path.
    if (list.first() == list.last())
        target()->addPolygon(list, layer);
    else
        target()->addPath(list, layer, width);
}

// --- texts and references

// Quarter turns, and 4 for the mirror.
void reader::place(element* e) const {
    // Orientation 3 is a turn by 270. Orientation 5 is 4 + 1: a turn by -90, then the mirror.
    const bool mirrors = orientation & 4;
    e->rotate((orientation & 3) * (mirrors ? -90 : 90));
    if (mirrors) e->setMirrorx();
}

void reader::takeText(QByteArrayView line) {
    if (recordLine == 1) {
        layer = shapeLayer();
        width = number();
        // This value isn't used, but it must be taken to reach the orientation behind it.
        number();
        orientation = number();
    } else if (recordLine == 2) {
        position.setX(number());
        position.setY(number());
    } else if (recordLine == 3) {
        // The element is made at the third line, so a record that ends earlier leaves none.
        element* e = target()->addText(layer, position, decodedText(line));
        e->setWidth(width);
        place(e);
        e->setPresentation(setup::defaultTextPresentation);
    }
}

void reader::takeReference(QByteArrayView line) {
    if (recordLine == 1) name = decodedText(line);
    if (recordLine != 2) return;
    orientation = number();
    position.setX(number());
    position.setY(number());
    // The reference has just a name and no cell yet; by that, cellFiles::collect recognizes those
    // still to be found.
    cellref* e = target()->addCellref(nullptr, position);
    e->setName(name);
    place(e);
}

// --- cells in files of their own

void readFile(const QString& fileName, layoutDesign* design, errorreport* report) {
    const QByteArray text = contentOf(fileName, tld::tr("Can not open File: %1").arg(fileName));
    // Each file gets a fresh reader, so no cell, layer or open record carries over from the one
    // before.
    reader(design, report).run(text);
}

QSet<QString> namesOf(cellList* cells) {
    QSet<QString> names;
    for (cell* c : cellWalk(cells)) names.insert(c->cellName);
    return names;
}

// Only a plain name is one of a file beside the design.
bool isPlain(const QString& name) {
    return !name.isEmpty() && !name.contains('/') && !name.contains('\\') && !name.contains(QChar(0));
}

// The first cell that has a name keeps it. What isn't placed wasn't asked for.
class cellFiles {
 public:
    // Cells set aside from the design count as known from the start, so no file is read for them.
    cellFiles(const QString& folder, layoutDesign* d, errorreport* r, const designAside& aside)
        : folder(folder), design(d), report(r), known(namesOf(aside.cells)) {}

    void readMissing() {
        known += namesOf(design->firstCell);
        collect(design->firstCell);
        // Runs by index, since read can append to wanted: files found in this way may ask for
        // further ones.
        for (qsizetype i = 0; i < wanted.size(); ++i)
            if (!known.contains(wanted[i]) && isPlain(wanted[i])) read(wanted[i]);
    }

 private:
    // Takes references without a cell, and each name once, so a file that can't be read isn't
    // tried again.
    void collect(cellList* cells) {
        for (cell* c : cellWalk(cells))
            for (element* e : c->elements())
                if (e->isCellref() && !e->depend() && !seen.contains(e->getName())) {
                    seen.insert(e->getName());
                    wanted << e->getName();
                }
    }
    void read(const QString& name);

    QString folder;
    layoutDesign* design;
    errorreport* report;
    QSet<QString> known;
    QSet<QString> seen;
    QStringList wanted;
};

// name can refer to an entry of wanted, which collect may move when it appends, so it must not be
// used after that call.
void cellFiles::read(const QString& name) {
    // The header of the file overwrites both units of the design, which are needed again below.
    const double databaseunits = design->databaseunits, userunits = design->userunits;
    // The cells so far are taken off the list, so that the steps below work on the new ones alone.
    cellList* before = std::exchange(design->firstCell, nullptr);
    try {
        readFile(QDir(folder).filePath(name + ".tlc"), design, report);
    } catch (const fileFailure& failure) {
        // A file that can't be read costs only its own cells; the others are still tried.
        report->addItem(failure.text, severity::error);
    }
    filegeneral::fitDifferentDatabaseunits(report, design, databaseunits);
    design->userunits = userunits;
    QSet<cell*> doubled;
    for (cell* c : cellWalk(design->firstCell)) {
        // Noted first and dropped after the walk, which would otherwise go over a list that
        // changes. Two cells of the same name within the file are also caught, as each name
        // becomes known at once.
        if (known.contains(c->cellName)) doubled.insert(c);
        known.insert(c->cellName);
    }
    dropCells(design, doubled);
    collect(design->firstCell);
    // The earlier cells are hooked behind the new ones. As end starts at the list's own head, this
    // also works when the file brought no cell.
    cellList** end = &design->firstCell;
    while (*end) end = &(*end)->nextCell;
    *end = before;
}

}  // namespace

// --- whole files

fileResult tld::load(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(loadTitle(type, fileName, tr("Open of TLD/TLC-File"), tr("Import of TLD/TLC-File"),
                              tr("Update with TLD/TLC-File")));
    // The header replaces the user units. They are put back for import and update, while a newly
    // opened design keeps those of the file.
    const double userunits = design->userunits;
    return loadCells(&report, design, type, [&](const designAside& aside) {
        readFile(fileName, design, &report);
        cellFiles(QFileInfo(fileName).absolutePath(), design, &report, aside).readMissing();
        if (type != fileOpenType::open) design->userunits = userunits;
    });
}

fileResult tld::save(QString fileName, layoutDesign* design) {
    // The failure is thrown within the callback, so exportDesign meets it as it would one from a
    // real writer.
    return exportDesign(tr("Save of TLD-File"), fileName, design, {}, [](errorreport&) {
        throw fileFailure(tr("TLD file format can not be saved. Choose an other format!"));
    });
}
