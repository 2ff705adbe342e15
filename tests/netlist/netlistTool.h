/*
 * Gives each netlist test a fresh editor window with its netlist tool, a temporary folder, and
 * helpers to write and read files, list cells and run macros. A path from write can go straight to
 * the loader, and a name given to read is looked up in the same folder.
 */
#pragma once

#include "database/cellList.h"
#include "layoutwindow/editor.h"
#include "macro/macro.h"
#include "netlist/netListModule.h"
#include "setup/errorreport.h"

#include <QFile>
#include <QTemporaryDir>

// The netlist tool of a layout window, and a folder for its files.
struct netlistTool : testing::Test {
    QString write(const QString& name, const QByteArray& text) {
        QFile file(folder.filePath(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly) && file.write(text) == text.size());
        return file.fileName();
    }
    QByteArray read(const QString& name) {
        QFile file(folder.filePath(name));
        EXPECT_TRUE(file.open(QIODevice::ReadOnly)) << name.toStdString();
        return file.readAll();
    }
    QStringList cells() {
        QStringList names;
        // Walks the whole list of cells. Sorting makes comparisons independent of the order in
        // which they were added.
        for (cell* c : cellWalk(e.drawing->firstCell)) names << c->cellName;
        names.sort();
        return names;
    }
    // What a macro function returns; the report when it fails.
    QString run(const QString& statements) {
        // The statements become the body of main in a file, so they need their own return.
        macro m(e.window, nullptr);
        m.manageMutexes();
        QString file = write("run.razive", "#!/usr/bin/razive\nint main(){\n" + statements.toUtf8() + "\n}\n");
        m.load(&file);
        errorreport report;
        const int result = m.execute(&report);
        const QString told = report.getReport();
        return told.contains("Executing abort.") ? told : QString::number(result);
    }

    // Declared before the editor, so the folder outlives the window when members are destroyed in
    // reverse order.
    QTemporaryDir folder;
    editor e;
    // Bound to the editor's window, so it has to stay below e.
    netListModule& tool = *e.window->netlistTool;
};
