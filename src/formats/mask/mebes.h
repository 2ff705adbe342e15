#pragma once

#include "fileio/fileOpenType.h"
#include "fileio/fileResult.h"

#include <QObject>
#include <QString>

class cell;
class copyBudget;
class layoutDesign;
class errorreport;

// MEBES pattern files of electron-beam mask writers, and the job decks that place them on a plate. They are only read.
class mebes : public QObject {
    Q_OBJECT
 public:
    explicit mebes(QObject* parent = nullptr, const char* = nullptr) : QObject(parent) {}

    // A pattern lies on the active layer: on open of a new cell, else of the current one. An update replaces what is
    // on that layer.
    static fileResult load(QString fileName, layoutDesign* design, fileOpenType type);

    // Adds a cell for the plate and one for each pattern.
    static fileResult openJob(QString fileName, layoutDesign* design, fileOpenType type);

    // A new cell with the pattern of a file, which names it; null when the file can't be opened. What is wrong goes
    // into the report, and then the pattern isn't whole. All files of a job draw on one budget.
    static cell* loadPattern(QString fileName, layoutDesign* design, int layer, errorreport* report, copyBudget* budget,
                             bool* whole);
};
