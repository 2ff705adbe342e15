/*
 * Counts elements cell by cell and turns the counts into a text report. The constructor does all
 * the work: designLines() has getCellStat() count the cells of the design, and cellLines() then
 * asks for the current cell through the same cache. A cellStat holds two kinds of figures: what is
 * stored in the cell itself, and totals that also take in the placed cells, once for each
 * placement. count() reads the totals of placed cells from cellStats, so those cells must be
 * counted before the cell that places them; getCellStat() leaves that order to bottomUp().
 */
#include "dialogs/statistic.h"

#include "database/abortCheck.h"
#include "database/bottomUp.h"
#include "database/cellList.h"
#include "database/elementRuns.h"
#include "database/path.h"
#include "database/polygon.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "setup/errorreport.h"

#include <QFileInfo>

int statistic::dialog(razive* window) {
    // The counts are cached in this object, so each call starts with a new one and an empty cache.
    statistic all(window);
    return 0;
}

// --- Counting ---

static void place(cellStat& s, const cellStat& placed, quint64 times) {
    // Only totals grow here; the stored figures of the placed cell stay its own. A cell with 3
    // boxes in total, placed 8 times, adds 24 to boxesTotal.
    s.textsTotal += times * placed.textsTotal;
    s.polygonsTotal += times * placed.polygonsTotal;
    s.boxesTotal += times * placed.boxesTotal;
    s.pathsTotal += times * placed.pathsTotal;
    s.verticesTotal += times * placed.verticesTotal;
}

static void add(cellStat& s, quint64 cellStat::*stored, quint64 cellStat::*total, quint64 vertices) {
    s.*stored += 1;
    s.*total += 1;
    s.vertices += vertices;
    s.verticesTotal += vertices;
}

static void add(cellStat& sum, const cellStat& s) {
    for (auto figure : {&cellStat::cellrefs, &cellStat::cellrefArrays, &cellStat::texts, &cellStat::textsTotal,
                        &cellStat::polygons, &cellStat::polygonsTotal, &cellStat::boxes, &cellStat::boxesTotal,
                        &cellStat::paths, &cellStat::pathsTotal, &cellStat::vertices, &cellStat::verticesTotal})
        sum.*figure += s.*figure;
}

cellStat statistic::count(cell* c) const {
    const auto look = [this](cellStat& s, element* e) {
        // A closed square polygon of 5 points adds 4 vertices, and one without points adds 0
        // instead of wrapping below zero.
        if (e->isPath())
            add(s, &cellStat::paths, &cellStat::pathsTotal, e->getPath()->points.size());
        else if (e->isBox())
            add(s, &cellStat::boxes, &cellStat::boxesTotal, 4);
        else if (e->isPolygon())  // the last point repeats the first
            add(s, &cellStat::polygons, &cellStat::polygonsTotal,
                std::max<qsizetype>(e->getPolygon()->points.size(), 1) - 1);
        else if (e->isText())
            add(s, &cellStat::texts, &cellStat::textsTotal, 1);
        else if (e->isCellref()) {
            ++s.cellrefs;
            place(s, cellStats.value(e->depend()), 1);
        } else if (e->isCellrefArray()) {
            ++s.cellrefArrays;
            // A negative number of columns or rows places nothing. The product is taken in 64
            // bits, as 100000 by 100000 would overflow an int.
            place(s, cellStats.value(e->depend()), quint64(std::max(e->getNx(), 0)) * std::max(e->getNy(), 0));
        }
    };
    // look writes only into the partial result it is handed; the parts are added up here.
    cellStat all;
    for (const cellStat& s : gatherInRuns<cellStat>(c->firstElement, look)) add(all, s);
    return all;
}

cellStat statistic::getCellStat(cell* c) {
    const auto uncounted = [this](cell* placed) { return !cellStats.contains(placed); };
    bottomUp(c, uncounted, [this](cell* next) { cellStats.insert(next, count(next)); });
    return cellStats.value(c);
}

// --- Report ---

static QString line(const QString& label, const QString& value) { return label + ": " + value + "\n"; }
static QString line(const QString& label, quint64 count) { return line(label, QString::number(count)); }
static QString line(const QString& label, quint64 stored, quint64 shown) {
    // With 3 stored and 24 in total the value reads "3 (24)".
    return line(label, QString("%1 (%2)").arg(stored).arg(shown));
}

statistic::statistic(razive* window) {
    drawingField& drawing = *window->drawing;
    const QString file = window->designName();
    QString report = "Design Statistic on \"" + QFileInfo(file).baseName() + "\"\n\n" + line(tr("filename"), file);
    report += designLines(drawing);
    if (drawing.currentCell) report += cellLines(drawing.currentCell, drawing.userunits, window->getUserunits());
    abortCheck::now();
    errorreport::showReport(report, tr("Design Statistic"), -1);
}

// Up to five top cells are named, as in "2 (a,b)"; from six on just the number appears.
static QString topCells(const QList<cell*>& tops) {
    constexpr int named = 5;
    if (tops.size() > named) return QString::number(tops.size());
    QStringList names;
    for (const cell* c : tops) names << c->cellName;
    return QString::number(tops.size()) + " (" + names.join(',') + ")";
}

QString statistic::designLines(drawingField& drawing) {
    quint64 cells = 0;
    cellStat sum;
    for (cell* c : cellWalk(drawing.firstCell)) {
        add(sum, getCellStat(c));
        ++cells;
    }
    // Only stored figures are printed. The totals in sum count a placed cell again for each cell
    // above it.
    return line(tr("cells"), cells) + line(tr("top cells"), topCells(drawing.findTopCells())) +
           line(tr("cellref arrays"), sum.cellrefArrays) + line(tr("cellrefs"), sum.cellrefs) +
           line(tr("path"), sum.paths) + line(tr("box"), sum.boxes) + line(tr("polygon"), sum.polygons) +
           line(tr("text"), sum.texts) + line(tr("vertex"), sum.vertices);
}

QString statistic::cellLines(cell* c, double userunits, const QString& unit) {
    constexpr int least = std::numeric_limits<int>::min(), most = std::numeric_limits<int>::max();
    // The box starts inside out, so that any real point replaces its corners. If max is still at
    // its start value afterwards, the cell has no extent and the size lines are left out.
    QPoint min(most, most), max(least, least);
    c->minimum(&min);
    c->maximum(&max);
    const auto length = [&](double units) { return QString::number(units * userunits) + unit; };

    QString text = "\n\n" + tr("current cells") + ":\n\n" + line(tr("cell name"), c->cellName);
    if (max != QPoint(least, least)) {
        // Widened before subtracting: from -2000000000 to 2000000000 is more than an int holds.
        text += line(tr("size"), length(double(max.x()) - min.x()) + " x " + length(double(max.y()) - min.y()));
        text += line(tr("minimum"), length(min.x()) + ", " + length(min.y()));
        text += line(tr("maximum"), length(max.x()) + ", " + length(max.y()));
    }
    const cellStat s = getCellStat(c);
    return text + line(tr("cellref arrays"), s.cellrefArrays) + line(tr("cellrefs"), s.cellrefs) +
           line(tr("path"), s.paths, s.pathsTotal) + line(tr("box"), s.boxes, s.boxesTotal) +
           line(tr("polygon"), s.polygons, s.polygonsTotal) + line(tr("text"), s.texts, s.textsTotal) +
           line(tr("vertex"), s.vertices, s.verticesTotal);
}
