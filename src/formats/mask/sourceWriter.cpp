#include "app/guiWorkThread.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "drawing/drawingField.h"
#include "fileio/fileWrite.h"
#include "formats/mask/source.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QFileInfo>
#include <QSet>

#include <array>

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

static void fitUnit(drawingField* design, errorreport& report) {
    const double unit = source::databaseUnit();
    if (design->databaseunits == unit) return;
    report.addItem(source::tr("SOURCE is setup with a different database unit, database units fitted."), 2, "");
    for (cell* c : cellWalk(design->firstCell)) c->resize(design->databaseunits / unit);
    design->databaseunits = unit;
    design->userunits = 1;
}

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
                if (number.size() > 6) throw source::tr("Too many cells with the same name.");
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

void settleNames(drawingField* design, const QString& baseName, errorreport& report) {
    const QString first = source::cellname(baseName);
    if (!design->existCellname(first)) design->currentCell->cellName = first;
    nameTable names;
    for (cell* c : cellWalk(design->firstCell)) {
        const QString wanted = source::cellname(c->cellName), name = names.take(wanted);
        if (name == wanted) continue;
        report.addItem("Cell renamed", 2, c->cellName + " to " + name);
        c->cellName = name;
    }
}

}  // namespace

fileResult source::save(QString fileName, drawingField* design) {
    errorreport report;
    report.setTitle(tr("Save of SOURCE-File") + " \"" + fileName + "\"");
    if (auto* worker = qobject_cast<guiWorkThread*>(QThread::currentThread())) worker->needChangeLock();
    design->resetUndo();  // the snapshots have the old names and units
    const QFileInfo chosen(fileName);
    const QString folder = chosen.absolutePath() + "/", suffix = "." + chosen.suffix();
    fileResult result = fileResult::done;
    try {
        fitUnit(design, report);
        settleNames(design, chosen.baseName(), report);
        source writer;
        writer.report = &report;
        writer.design = design;
        for (cell* c : cellWalk(design->firstCell)) {
            fileWrite output(folder + cellname(c->cellName) + suffix);
            writer.file = &output;
            if (!output.open()) throw tr("Can not open File.");
            writer.save(c);
            if (!output.close()) throw tr("file write error, file may be corrupt");
        }
    } catch (const QString& message) {
        report.abort(message);
        result = fileResult::failed;
    }
    emit design->cellsChange();
    report.showReport();
    return result;
}
