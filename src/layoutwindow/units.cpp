/*
 * Converts between names of units, their size in metres and the drawing's userunits, which is the
 * number of user units in one database unit. A user unit therefore measures databaseunits /
 * userunits metres: 1e-9 / 0.001 is 1e-6, a micrometre.
 */
#include "design/command.h"
#include "dialogs/setUserunit.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"

#include <QLocale>

#include <cmath>

// User units: what lengths are shown and typed in. The design keeps its database units.

struct unit {
    const char* name;  // µ stands for the Greek letter
    double size;       // metres
    double from, to;   // sizes that take the name
};

// The narrow ranges absorb rounding from the division, and they don't overlap, so their order is
// free. A range from 1 to 0 contains nothing: such a name is read but never shown.
static constexpr unit units[] = {
    {"m", 1, 0.9999999, 1.0000001},
    {"dm", 0.1, 0.09999999, 0.10000001},
    {"cm", 0.01, 0.009999999, 0.010000001},
    {"mm", 0.001, 0.0009999999, 0.0010000001},
    {"inch", 0.0254, 0.025399999, 0.0254000001},
    {"\u03bcm", 1e-6, 9.999999e-07, 1.0000001e-06},
    {"mils", 2.54e-5, 2.53999999e-05, 2.54000001e-05},
    {"nm", 1e-9, 9.99999e-10, 1.000001e-09},
    {"\u03bcinch", 2.54e-8, 2.53999999e-08, 2.54000001e-08},
    {"A", 1e-10, 9.99999e-11, 1.000001e-10},
    {"um", 1e-6, 1, 0},  // only typed
    {"uinch", 2.54e-8, 1, 0},
};

QString razive::getUserunits(double metres) {
    for (const unit& u : units)
        if (metres >= u.from && metres <= u.to) return QString::fromUtf8(u.name);
    return QString::number(metres, 'g', 6) + " m";
}

QString razive::getUserunits() { return getUserunits(drawing->databaseunits / drawing->userunits); }

// Changes only the value: grid, macro and repainting are left to the caller. Text that is neither
// a known name nor a positive finite number changes nothing.
void razive::setUserunits(QString text) {
    double size = 0;
    for (const unit& u : units)
        if (text == QString::fromUtf8(u.name)) size = u.size;
    if (size == 0) size = text.remove('m').trimmed().toDouble();  // "5e-07 m"
    if (std::isfinite(size) && size > 0) drawing->userunits = drawing->databaseunits / size;
}

void razive::chooseUserunits() {
    setUserunit dialog(drawing->databaseunits / drawing->userunits);
    if (!dialog.exec() || !dialog.unit->isLength()) return;
    drawing->userunits = drawing->databaseunits / dialog.unit->metres();
    // The shortest form that still reads back as the same double, so a replayed macro sets exactly
    // this value.
    macroAdd(onDrawing("userunits=" + QString::number(drawing->userunits, 'g', QLocale::FloatingPointShortest)));
    drawing->setModifyChanged();  // files store it
    drawing->setAutoGrid();
    updateGrid();
    drawing->paint();
}
