/*
 * Gathers the names of the whole list before changing one, so that a new name can't meet another
 * cell's, then walks it backwards: the last cell keeps its name, others get numbers.
 */
#include "formats/mask/cellNames.h"

#include "database/cell.h"
#include "database/cellList.h"

#include <QHash>
#include <QSet>

#include <vector>

void numberEqualNames(cellList* design) {
    QSet<QString> taken;
    std::vector<cell*> cells;
    for (cell* c : cellWalk(design)) {
        taken.insert(c->cellName);
        cells.push_back(c);
    }
    QHash<QString, int> last;  // the number behind each name
    for (auto c = cells.rbegin(); c != cells.rend(); ++c) {
        const QString name = (*c)->cellName;
        if (!last.contains(name)) {
            last[name] = 0;
            continue;
        }
        int& n = last[name];
        // With A, A and A1 in the list, A1 is passed over and A2 is given.
        do ++n;
        while (taken.contains(name + QString::number(n)));
        (*c)->cellName = name + QString::number(n);
        taken.insert((*c)->cellName);
    }
}
