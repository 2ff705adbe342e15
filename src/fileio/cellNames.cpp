/*
 * Gives cells names that differ from each other, either in the design itself or just for a file
 * being written. Both ways collect pairs of cell and name and let one function number the repeated
 * ones. For a file, the design stays as it is, and a map holds the names that differ from the
 * cells' own.
 */
#include "fileio/cellNames.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "setup/errorreport.h"

#include <utility>
#include <vector>

using namedCells = std::vector<std::pair<cell*, QString>>;

// The oldest cell comes last in a list. It keeps the name, the others get a number that makes no name of another cell.
static void makeUnique(namedCells& cells, QSet<QString> taken, errorreport* report) {
    QHash<QString, int> last;  // the number behind each name
    // Names taken beforehand count as used, so even the oldest cell with such a name gets a
    // number.
    for (const QString& name : std::as_const(taken)) last[name] = 0;
    // All names are known before the first number is given: with A, A1 and another A, the last
    // becomes A2, as A1 is in use.
    for (const auto& [c, name] : cells) taken.insert(name);
    for (auto entry = cells.rbegin(); entry != cells.rend(); ++entry) {
        QString& name = entry->second;
        if (!last.contains(name)) {
            last[name] = 0;
            continue;
        }
        const QString old = name;
        int& n = last[old];
        do ++n;
        while (taken.contains(old + QString::number(n)));
        name = old + QString::number(n);
        taken.insert(name);
        report->addItem("Cells of the same name: the later one renamed", severity::error, old + " to " + name);
    }
}

void numberEqualNames(cellList* design, errorreport* report) {
    namedCells cells;
    for (cell* c : cellWalk(design)) cells.emplace_back(c, c->cellName);
    makeUnique(cells, {}, report);
    for (const auto& [c, name] : cells) c->cellName = name;
}

savedNames::savedNames(cellList* design, errorreport* report, const std::function<QString(const QString&)>& inFile,
                       QSet<QString> taken) {
    namedCells cells;
    for (cell* c : cellWalk(design)) {
        const QString name = c->cellName.isEmpty() ? QStringLiteral("noname") : c->cellName;  // no reader takes none
        cells.emplace_back(c, inFile ? inFile(name) : name);
    }
    makeUnique(cells, std::move(taken), report);
    for (const auto& [c, name] : cells) {
        // The parameter hides the field and has been moved from. The field gets the final names,
        // which further() then avoids.
        this->taken.insert(name);
        if (name != c->cellName) names[c] = name;
    }
}

QString savedNames::further(const QString& wanted) {
    QString name = wanted;
    // If "top" is taken, "top_1" is tried, then "top_2".
    for (int n = 1; taken.contains(name); ++n) name = wanted + "_" + QString::number(n);
    taken.insert(name);
    return name;
}

QString savedNames::of(const cell* c) const {
    const auto changed = names.constFind(c);
    return changed == names.constEnd() ? c->cellName : *changed;
}
