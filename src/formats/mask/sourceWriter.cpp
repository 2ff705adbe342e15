#include "database/cell.h"
#include "database/cellList.h"
#include "database/workerThread.h"
#include "design/databaseUnit.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "design/undoSteps.h"
#include "fileio/fileFailure.h"
#include "fileio/filegeneral.h"
#include "fileio/fileSet.h"
#include "fileio/saveDesign.h"
#include "formats/mask/source.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFileInfo>
#include <QSet>

#include <algorithm>
#include <array>
#include <map>
#include <memory>
#include <mutex>

// What follows the records of every cell. Its meaning isn't known.
static constexpr std::array<quint16, 256> trailer() {
    std::array<quint16, 256> words{};
    constexpr struct {
        int place;
        quint16 value;
    } set[] = {{0, 0x044a},  {2, 0x2020},  {3, 0x2020},  {4, 0x2020}, {5, 4},     {16, 0x0100},
               {18, 0x0100}, {20, 0x0309}, {21, 1},      {23, 900},   {25, 800},  {27, 1000},
               {33, 4},      {34, 0xec22}, {35, 0xec22}, {37, 10},    {39, 100},  {41, 1000},
               {42, 0x0248}, {43, 1},      {44, 1},      {49, 1},     {60, 6464}, {62, 8000},
               {64, 12093},  {66, 410},    {68, 512},    {70, 30000}, {72, 30000}};
    for (const auto& word : set) words[word.place] = word.value;
    return words;
}

void source::save(cell* c) {
    counter = 0;
    c->saveSOURCE(this);
    if (counter % 256) blockTest(256);
    for (quint16 word : trailer()) writeLayer(word);
}

double source::databaseUnit() { return setup::sourceDatabase > 0 ? setup::sourceDatabase : 1e-7; }

namespace {

// Gives every cell a name of six characters that no other one has.
class nameTable {
 public:
    QString take(const QString& wanted) {
        QString name = wanted;
        if (taken.contains(name)) {
            attempt& last = attempts.try_emplace(name, attempt{0, name}).first->second;
            do {
                const QString number = QString::number(++last.number);
                if (number.size() > 6) throw fileFailure(source::tr("Too many cells with the same name."));
                last.name = source::cellname(last.name.left(6 - number.size()) + number);
            } while (taken.contains(last.name));
            name = last.name;
        }
        taken.insert(name);
        return name;
    }

 private:
    struct attempt {
        int number;
        QString name;
    };
    QSet<QString> taken;
    std::map<QString, attempt> attempts;  // where the search for each name has stopped
};

// Everything that a save writes. The design takes over the names and the unit of its files only when all are written.
class saving {
 public:
    saving(const QString& fileName, layoutDesign* design);

    QStringList files() const;
    void write(errorreport* report) const;
    void adaptDesign(errorreport* report) const;

 private:
    QStringList files(const cell* c) const;
    double factor() const { return design->databaseunits / source::databaseUnit(); }

    const QFileInfo chosen;
    layoutDesign* design;
    const cell* first = nullptr;  // goes into the chosen file
    bool firstIsPlaced = false;
    std::map<const cell*, QString> names;
};

// The chosen file holds the cell of its name, else the shown one.
saving::saving(const QString& fileName, layoutDesign* d) : chosen(fileName), design(d) {
    const QString wanted = source::cellname(chosen.baseName());
    for (const cell* c : cellWalk(design->firstCell))
        if (c->cellName == wanted || (!first && source::cellname(c->cellName) == wanted)) first = c;
    if (!first) first = design->shownCell();
    nameTable table;
    names[first] = table.take(wanted);
    for (cell* c : cellWalk(design->firstCell)) {
        if (c != first) names[c] = table.take(source::cellname(c->cellName));
        for (element* e : c->elements()) firstIsPlaced |= e->depend() == first;
    }
}

// The chosen file has its name, however long that is. Cells that place this cell look for it under the short one.
QStringList saving::files(const cell* c) const {
    const QString file = chosen.absolutePath() + "/" + names.at(c) + "." + chosen.suffix();
    if (c != first) return {file};
    QStringList both{chosen.absoluteFilePath()};
    if (firstIsPlaced && file != both.first()) both << file;
    return both;
}

QStringList saving::files() const {
    QStringList all;
    for (const cell* c : cellWalk(design->firstCell)) all += files(c);
    return all;
}

void saving::write(errorreport* report) const {
    if (!cellsFit(*design, factor()))
        throw fileFailure(source::tr("The design is too large for the database unit of SOURCE."));
    source writer;
    writer.report = report;
    writer.design = design;
    writer.cellNames = &names;
    fileSet written;
    for (cell* c : cellWalk(design->firstCell)) {
        std::unique_ptr<cell> scaled;
        if (factor() != 1) {
            scaled.reset(std::unique_ptr<cell>(c->copy())->copy());  // each copy reverses the elements
            scaled->resize(factor());
        }
        for (const QString& file : files(c))
            written.add(file, [&](fileWrite& output) {
                writer.file = &output;
                writer.save(scaled ? scaled.get() : c);
            });
    }
    written.replaceOld();
}

// One step of Undo brings back the names, the unit and what it has rounded.
void saving::adaptDesign(errorreport* report) const {
    const auto keepsName = [](const auto& n) { return n.second == source::cellname(n.first->cellName); };
    if (factor() == 1 && std::ranges::all_of(names, keepsName)) return;
    if (design->currentCell) design->steps->prepareForScript();
    for (cell* c : cellWalk(design->firstCell)) {
        const QString& name = names.at(c);
        if (name == source::cellname(c->cellName)) continue;
        report->addItem("Cell renamed", severity::strongWarning, c->cellName + " to " + name);
        c->cellName = name;
    }
    if (factor() == 1) return;
    report->addItem(source::tr("SOURCE is setup with a different database unit, database units fitted."),
                    severity::strongWarning);
    const double scale = factor();
    const int step = std::max(1, element::runden(1 / scale));
    bool isReduced = false;
    for (cell* c : cellWalk(design->firstCell)) c->resize(scale, step, &isReduced);
    // No loss that leaves the design changed: it is now what the files hold.
    if (isReduced)
        report->addItem(filegeneral::tr("Database units are different. Precision is reduced!"), severity::error);
    design->databaseunits = source::databaseUnit();
    design->userunits = 1;
}

}  // namespace

// --- the files of a design

// By the chosen file: all that were read or written with it.
static std::mutex familyTurn;
static QHash<QString, QSet<QString>> families;

void source::rememberFiles(const QString& chosen, const QStringList& files) {
    std::lock_guard turn(familyTurn);
    QSet<QString>& family = families[QFileInfo(chosen).absoluteFilePath()];
    for (const QString& file : files) family.insert(QFileInfo(file).absoluteFilePath());
}

QStringList source::foreignFiles(const QString& fileName, layoutDesign* design) {
    const QString chosen = QFileInfo(fileName).absoluteFilePath();
    QStringList files;
    try {
        files = saving(fileName, design).files();
    } catch (const std::exception&) {  // this save will fail before it writes
    }
    std::lock_guard turn(familyTurn);
    const QSet<QString> family = families.value(chosen);
    files.removeIf([&](const QString& file) {
        const bool isOwn = family.contains(file) && !design->files.changedElsewhere(file);
        return file == chosen || isOwn || !isTaken(file);
    });
    return files;
}

// Names what belonged to the chosen file and has no cell any more: designs beside this one may need it.
static void renewFamily(const QString& chosen, const QStringList& files, errorreport* report) {
    QSet<QString> outdated;
    {
        std::lock_guard turn(familyTurn);
        outdated = families.take(QFileInfo(chosen).absoluteFilePath());
    }
    source::rememberFiles(chosen, files);
    for (const QString& file : files) outdated.remove(QFileInfo(file).absoluteFilePath());
    reportOutdated(outdated.values(), report);
}

fileResult source::save(QString fileName, layoutDesign* design) {
    constexpr formatHolds format{.cells = true,
                                 .roundEnds = true,
                                 .texts = true,
                                 .textLines = true,
                                 .textSizes = true,
                                 .textAngles = true,
                                 .mirroredTexts = true};
    if (workerThread* worker = workerThread::current()) worker->needChangeLock();
    const fileResult result = saveDesign(tr("Save of SOURCE-File"), fileName, design, format, [&](errorreport& report) {
        const saving job(fileName, design);
        job.write(&report);
        renewFamily(fileName, job.files(), &report);
        for (const QString& file : job.files()) design->files.remember(file);
        job.adaptDesign(&report);
    });
    design->cellsChanged();
    return result;
}
