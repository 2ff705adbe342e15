/*
 * Writes macro text that brings back the current cell and view, and hands a bundle file over to be
 * opened. The string returned to a caller and the file on disk come from one static helper, so
 * they differ only in the name in their heading.
 */
#include "database/cell.h"
#include "design/recording.h"
#include "drawing/drawingField.h"
#include "fileio/filegeneral.h"
#include "setup/errorreport.h"
#include "setup/macroLiteral.h"
#include "setup/saveWhole.h"

#include <tuple>

// Macros that bring back a view.

static QString viewMacro(drawingField* drawing, const QString& name) {
    double scale = 0;
    int x = 0, y = 0;
    drawing->getView(&scale, &x, &y);
    return macroProgram(name, "View Set Macro automatily generated",
                        "razive->drawing->setCell(" + macroLiteral(drawing->currentCell->cellName) +
                            ");\nrazive->drawing->setView(" + QString::number(scale, 'f', 9) + "," +
                            drawingField::str(QPoint(x, y)) + ");\n}\n");
}

QString drawingField::getViewMacro() { return viewMacro(this, "View Macro"); }

void drawingField::writeViewMacro(QString fileName) {
    errorreport report;
    report.setTitle(tr("Generate Set View Macro") + " \"" + fileName + "\"");
    const QByteArray text = viewMacro(this, "View file: " + fileName.section('/', -1)).toUtf8();
    // A null string from saveWhole stands for success, so an empty but non-null reason would still
    // abort the report. The call is recorded as a macro line only after the file has been written.
    if (const QString reason = saveWhole(fileName, text); !reason.isNull())
        report.abort(reason);
    else
        macroAdd("razive->drawing->writeViewMacro(" + macroLiteral(fileName) + ");");
    report.showReport();
}

// A bundle is a macro that builds the design.
void drawingField::openBundle(QString fileName) {
    std::ignore = filegeneral::openBundle(fileName, this, fileOpenType::open);
}
