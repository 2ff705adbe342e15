#pragma once

#include <QHash>
#include <QSet>
#include <QString>

#include <functional>

class cell;
class cellList;
class errorreport;

// Gives cells whose name an older cell of the list has a name of their own, by a number behind it: formats that tell
// cells by their names would lose them.
void numberEqualNames(cellList* design, errorreport* report);

// The names of a design's cells in the file that is being written, where no two cells have one name. The design keeps
// its own.
class savedNames {
 public:
    savedNames() = default;
    // `inFile`: what the format keeps of a name. `taken`: names that the file has already.
    savedNames(cellList* design, errorreport* report, const std::function<QString(const QString&)>& inFile = {},
               QSet<QString> taken = {});
    QString of(const cell* c) const;
    QString further(const QString& wanted);  // for a cell that only the file has

 private:
    QSet<QString> taken;
    QHash<const cell*, QString> names;  // that differ from the cell's own
};
