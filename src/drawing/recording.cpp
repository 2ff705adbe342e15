/*
 * Produces macro source from what happens in the canvas. Between start and stop, macroAdd()
 * collects statements in macroText under macroMutex; a view macro is instead made at once from the
 * current cell and view. Both get their header from program().
 */
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "fileio/filegeneral.h"
#include "macro/literal.h"
#include "setup/errorreport.h"

#include <QDateTime>
#include <QFileInfo>
#include <QLocale>
#include <QSaveFile>

#include <tuple>

// Commands as text of the macro language: recordings, and macros that bring back a view.

// Header lines end with the line.
static QString oneLine(QString text) { return text.replace('\n', ' ').replace('\r', ' '); }

// Opens main() but doesn't close it: the statements have to bring the final brace. A line break in
// name or help would end the header line and turn the rest into code, so oneLine() replaces it.
static QString program(const QString& name, const QString& help, const QString& statements) {
    return "#!/usr/bin/razive\n#name=" + oneLine(name) + "\n#help=" + oneLine(help) + "\n\n\nint main(){\n" +
           statements;
}

void drawingField::startMacroRecording() {
    std::lock_guard guard(macroMutex);
    macroText = "";
    macroRecording = true;
}

// The text stays in macroText until the next start clears it.
QString drawingField::stopMacroRecording() {
    std::lock_guard guard(macroMutex);
    macroRecording = false;
    const QLocale locale = QLocale::system();
    const QDateTime now = QDateTime::currentDateTime();
    return program("created " + locale.toString(now.date(), QLocale::ShortFormat),
                   "This macro was recorded " + locale.toString(now, QLocale::LongFormat) + ".", macroText + "\n}\n");
}

void drawingField::macroAdd(const QString& statement) {
    if (!macroRecording) return;
    std::lock_guard guard(macroMutex);
    macroText += statement + "\n";
}

// Gives two arguments for a call, without parentheses: (3, -4) becomes "3,-4".
QString drawingField::str(QPoint p) { return QString::number(p.x()) + "," + QString::number(p.y()); }

static QString viewMacro(drawingField* drawing, const QString& name) {
    double scale = 0;
    int x = 0, y = 0;
    drawing->getView(&scale, &x, &y);
    return program(name, "View Set Macro automatily generated",
                   "razive->drawing->setCell(" + macroLiteral(drawing->currentCell->cellName) +
                       ");\nrazive->drawing->setView(" + QString::number(scale, 'f', 9) + "," +
                       drawingField::str(QPoint(x, y)) + ");\n}\n");
}

QString drawingField::getViewMacro() { return viewMacro(this, "View Macro"); }

void drawingField::writeViewMacro(QString fileName) {
    errorreport report;
    report.setTitle(tr("Generate Set View Macro") + " \"" + fileName + "\"");
    // QSaveFile replaces the target only in commit(), so a failure before that leaves an existing
    // file as it was. The call is recorded only after success.
    QSaveFile file(fileName);
    const QByteArray text = viewMacro(this, "View file: " + fileName.section('/', -1)).toUtf8();
    // commit() doesn't notice when the last bytes find no room.
    if (!file.open(QIODevice::WriteOnly) || file.write(text) != text.size() || !file.flush() || !file.commit())
        report.abort(tr("Can not open File."));
    else
        macroAdd("razive->drawing->writeViewMacro(" + macroLiteral(fileName) + ");");
    report.showReport();
}

// A bundle is a macro that builds the design.
void drawingField::openBundle(QString fileName) { std::ignore = filegeneral::openBundle(fileName, this); }
