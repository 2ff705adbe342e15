/*
 * Turns the text of a job deck into a plate cell with references to pattern cells, title texts and
 * the outline of the plate. openJob hands the text to a jobReader, whose run goes through the
 * lines and lets take choose a method for each command. The order of the deck matters: CHIP reads
 * patterns and fills the list of chips that a later ROWS places, and ORIENT stores what a later
 * title looks up. A failure that throws makes openJob undo it all.
 */
#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellrefArray.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "fileio/cellNames.h"
#include "fileio/copyBudget.h"
#include "fileio/fileFailure.h"
#include "fileio/loadProgress.h"
#include "fileio/textValues.h"
#include "formats/mask/mebes.h"
#include "geometry/rounding.h"
#include "layers/layers.h"
#include "setup/errorreport.h"

#include <QFileInfo>
#include <QHash>

#include <algorithm>
#include <utility>

namespace {

// Reads one job deck: a plate, the patterns that make up a chip, the rows and columns of chips, and titles.
class jobReader {
 public:
    jobReader(const QFileInfo& deck, layoutDesign* d, errorreport& r);

    void run(const QByteArray& text);  // throws when this is no job deck
    bool whole = true;                 // no pattern is missing or cut off

 private:
    bool take(const QString& command, const QStringList& fields, bool continued);  // false: unknown
    void takePlate(const QStringList& fields);
    void takeChips(const QString& text);
    void takeChip(const QStringList& fields);
    void takeRows(const QString& text);
    void takeOrientation(const QStringList& fields);
    void takeTitle(QChar letter, const QString& text);

    int length(double micrometres) const { return element::runden(micrometres * 1e-6 / design->databaseunits); }

    layoutDesign* design;
    errorreport& report;
    QString folder;
    cell* plate;
    QString remembered;  // the command that a line "$" continues
    QList<cell*> chips;
    QHash<std::pair<QString, int>, cell*> patterns;  // that were read, by their file and layer
    copyBudget budget;
    struct orientation {
        QPoint place;
        strans trans;
    };
    QHash<QString, orientation> titles;  // by their letter
};

// The number that a text begins with: blanks around it don't matter, and anything else is 0.
double number(const QString& text) { return text.trimmed().toDouble(); }
// The fallback is for missing fields only: a field that is there but has no readable number gives
// 0.
double numberAt(const QStringList& fields, int i, double otherwise) {
    return i < fields.size() ? number(fields[i]) : otherwise;
}

int layerOf(const QString& field) {
    const int n = truncate(number(field));
    return layers::contains(n) ? n : 0;
}

jobReader::jobReader(const QFileInfo& deck, layoutDesign* d, errorreport& r)
    : design(d), report(r), folder(deck.path()), plate(d->currentCell) {
    // An empty current cell becomes the plate, otherwise a new one does. openJob tests the same
    // condition beforehand, as its undo must know which of the two happened.
    if (!plate || plate->firstElement) plate = design->addCell()->thisCell;
    plate->cellName = deck.baseName();
}

void jobReader::run(const QByteArray& text) {
    bool isJob = false;
    for (const QByteArray& bytes : text.split('\n')) {
        loadProgress::endWhenAborted();
        const QString line = QString::fromLatin1(bytes).trimmed();
        const auto separator = std::find_if(line.begin(), line.end(), [](QChar c) { return c == ' ' || c == '\t'; });
        if (separator != line.end()) {
            const qsizetype n = separator - line.begin();
            QString command = line.first(n).toUpper(), parameters = line.sliced(n + 1);
            // A star ends the parameters, except where it is their first character.
            if (const qsizetype comment = parameters.indexOf('*', 1); comment > 0) parameters.truncate(comment);
            const bool continued = command == "$";
            if (continued) {
                command = remembered;
            } else if (!command.startsWith('*')) {
                // Comment lines aren't remembered, so a "$" below them still continues the command
                // above them.
                remembered = command;
            }
            isJob |= take(command, parameters.split(','), continued);
        }
        if (line.startsWith("END")) break;
    }
    if (!isJob) throw fileFailure(mebes::tr("File corrupt."));
}

bool jobReader::take(const QString& command, const QStringList& fields, bool continued) {
    const QString parameters = fields.join(',');
    if (command == "SLICE") {
        takePlate(fields);
    } else if (command == "CHIP") {
        if (!continued) chips.clear();
        takeChips(parameters);
    } else if (command == "ROWS") {
        takeRows(parameters);
    } else if (command.size() == 6 && command.endsWith("TITLE")) {
        takeTitle(command[0], parameters);
    } else if (command == "ORIENT") {
        takeOrientation(fields);
    } else {
        if (!command.startsWith('*'))
            report.addItem(mebes::tr("unknown/unsupported command"), severity::warning, command);
        return false;
    }
    return true;
}

// --- the plate and its chips

void jobReader::takePlate(const QStringList& fields) {
    const double code = numberAt(fields, 1, 0);
    const int inches = code == 14 ? 5 : code == 17 ? 6 : 0;
    // The inch is rounded before it is multiplied: with database units of 1e-9 m, code 14 gives 5
    // * 25400000 = 127000000. Other codes give 0 and no box.
    const int side = inches * element::runden(0.0254 / design->databaseunits);
    if (side) plate->addBox(0, 0, side, side, 0);
}

void jobReader::takeChips(const QString& text) {
    for (qsizetype from = 0;;) {
        // For "(1,AB),(2,CD)" takeChip gets "1,AB" and then "2,CD". Text outside of the
        // parentheses is ignored, and a group that isn't closed ends the search.
        const qsizetype begin = text.indexOf('(', from), end = begin < 0 ? -1 : text.indexOf(')', begin);
        if (end < 0) return;
        takeChip(text.mid(begin + 1, end - begin - 1).split(','));
        from = end;
    }
}

// The file of a pattern has its first nine characters, a dot and the rest.
void jobReader::takeChip(const QStringList& fields) {
    if (fields.size() < 2) return;
    QString pattern = fields[1].trimmed().remove('-');
    if (pattern.contains('/') || pattern.contains('\\')) {
        report.addItem(mebes::tr("Pattern outside of the folder ignored."), severity::warning, pattern);
        return;
    }
    // "ABCDEFGHI-01" has lost its hyphen above and becomes "ABCDEFGHI.01". Names of nine
    // characters or fewer get the dot at their end.
    pattern.insert(std::min<qsizetype>(9, pattern.size()), '.');
    // A reference into the hash, so that the cell read below is stored at once. A file that gave
    // no cell leaves null there, and the next chip of this name tries it again.
    cell*& chip = patterns[{pattern, layerOf(fields[0])}];
    if (chip) return chips.append(chip);
    chip = mebes::loadPattern(folder + "/" + pattern, design, layerOf(fields[0]), &report, &budget, &whole);
    if (!chip) return;
    chips.append(chip);
    if (!chip->firstElement) return;
    // The centre of a pattern is its origin.
    const QPoint low = chip->minimum(), high = chip->maximum();
    // The sum is made in double, as two int coordinates can add up to more than an int holds.
    const auto middle = [](int a, int b) { return element::runden((double(a) + b) / 2); };
    chip->move(QPoint(-middle(low.x(), high.x()), -middle(low.y(), high.y())));
}

// In "1000,3,500/2000,2,800" the micrometres before the slash are for x and those behind it for y:
// 3 columns from 1000 at steps of 500, and 2 rows from 2000 at steps of 800. All chips of the list
// get the same places and so lie on each other.
void jobReader::takeRows(const QString& text) {
    if (text.size() < 2) return;
    const QStringList groups = text.split('/');
    struct axis {  // where the first chip stands, how many there are, and their distance
        int origin, count, pitch;
    };
    const auto read = [this](const QStringList& fields) {
        // Missing fields mean origin 0, one chip and no pitch, and a count below 1 is raised to 1.
        // So without a slash there is one row at y = 0.
        return axis{length(numberAt(fields, 0, 0)), std::max(truncate(numberAt(fields, 1, 1)), 1),
                    length(numberAt(fields, 2, 0))};
    };
    const axis x = read(groups[0].split(',')), y = read(groups.size() > 1 ? groups[1].split(',') : QStringList());
    for (cell* chip : chips) {
        const QPoint place(x.origin, y.origin);
        if (x.count == 1 && y.count == 1) {
            plate->addCellref(chip, place);
            continue;
        }
        cellrefArray* array = plate->addCellrefArray(chip, place, place, x.count, y.count);
        array->columnStep = QPoint(x.pitch, 0);
        array->rowStep = QPoint(0, y.pitch);
    }
}

// --- titles

void jobReader::takeOrientation(const QStringList& fields) {
    if (fields.size() < 3) return;
    // The entry of this letter is changed, not begun anew: a place that this ORIENT doesn't
    // mention stays as an earlier one left it.
    orientation& title = titles[fields[1].left(1)];
    for (int i = 2; i < fields.size(); ++i) {
        const QString& field = fields[i];
        if (field.startsWith("LOC") && i + 1 < fields.size()) {
            // The comma between x and y has split the location: x stands behind the first four
            // characters of this field, and y is the whole next field, which the loop must then
            // skip.
            title.place = QPoint(length(number(field.mid(4))), length(number(fields[i + 1])));
            ++i;
        } else if (field.startsWith("TITLEROT")) {
            title.trans.rotate(-number(field.mid(9)));
        } else if (field.startsWith("TITLEMAG")) {
            if (const double factor = number(field.mid(9)); factor != 0) title.trans.scale(factor);
        }
    }
}

void jobReader::takeTitle(QChar letter, const QString& text) {
    const qsizetype comma = text.indexOf(',');
    if (comma < 1) return;
    const orientation title = titles.value(QString(letter));
    element* e = plate->addText(layerOf(text.first(comma)), title.place, text.mid(comma + 1).trimmed());
    e->setTrans(title.trans);
    if (QString("MDI").contains(letter)) e->setWidth(length(1152));
    if (letter == 'S') e->setWidth(length(126));
}

}  // namespace

fileResult mebes::openJob(QString fileName, layoutDesign* design, fileOpenType type) {
    errorreport report;
    report.setTitle(tr("Process of MEBES-Job-File") + " \"" + fileName + "\"");
    report.addItem(tr("MEBES-Job-File import is still under development, please report any problem."),
                   severity::strongWarning, "");
    design->resetUndo();
    // New cells come to the front of the list, so the undo below deletes from there until it meets
    // this one.
    cellList* const before = design->firstCell;
    cell* const current = design->currentCell;
    const bool reused = current && !current->firstElement;
    const QString name = current ? current->cellName : QString();
    const bool modified = design->modified() || design->maybeModified;
    fileResult result = fileResult::done;
    try {
        const QByteArray deck = contentOf(fileName, report.checkFile(fileName, false));
        jobReader reader(QFileInfo(fileName), design, report);
        reader.run(deck);
        // An open keeps what could be read, but that isn't the plate.
        if (!reader.whole && type == fileOpenType::open) result = fileResult::failed;
        numberEqualNames(design->firstCell, &report);
        design->currentCell = design->findTopCell();
    } catch (const std::exception& e) {  // nothing of it stays
        report.abort(fileFailure::textOf(e));
        result = fileResult::failed;
        // The reused cell was there before the job and must stay. Only its new elements are
        // swapped out, into a cell that dies with this block, and its old name returns.
        cell added;
        if (reused) {
            std::swap(added.firstElement, current->firstElement);
            current->cellName = name;
        }
        while (design->firstCell != before) delete std::exchange(design->firstCell, design->firstCell->nextCell);
        design->currentCell = current;
        // Only a design that was unmodified before is marked so again, as earlier changes must
        // still count as unsaved.
        if (!modified) design->setModifySaved();
    }
    report.showReport();
    return result;
}
