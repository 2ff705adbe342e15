#pragma once

#include "dialogs/cellStat.h"

#include <QCoreApplication>
#include <QHash>

class cell;
class drawingField;
class razive;

// Counts what a design and its current cell hold, and shows the numbers as a report. The caller holds the read lock.
class statistic {
    Q_DECLARE_TR_FUNCTIONS(statistic)

 public:
    static int dialog(razive* window);
    explicit statistic(razive* window);

    // Each cell is counted once, however often it is placed. All zero without a cell.
    cellStat getCellStat(cell* c);

 private:
    cellStat count(cell* c) const;
    QString designLines(drawingField& drawing);
    QString cellLines(cell* c, double userunits, const QString& unit);

    QHash<cell*, cellStat> cellStats;
};
