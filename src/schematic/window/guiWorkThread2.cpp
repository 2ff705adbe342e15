/*
 * Runs a macro on the window's worker thread and reports back by signals, since widgets belong to
 * the GUI thread. Painting is off while the macro runs and comes back before the views are
 * refreshed.
 */
#include "schematic/window/guiWorkThread2.h"

#include "app/guiWorkThread.h"
#include "macro/macro.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "setup/errorreport.h"

guiWorkThread2::guiWorkThread2(schematic* window) : window(window) {}

guiWorkThread2::~guiWorkThread2() { finish(); }

void guiWorkThread2::startMacro(const QString& file) {
    if (!startWork([=, this] { runMacro(file); })) emit showMessage(tr("Error: Operation in progress. Please wait!"));
}

// The interpreter takes the locks of what the macro uses.
void guiWorkThread2::runMacro(const QString& file) {
    window->drawing->paintEnabled = false;
    {
        // Report and macro live only in this block: both are gone before the window is told to
        // update.
        errorreport report;
        macro run(&abortFlag);
        run.setSchematic(window);
        run.manageMutexes();
        run.executeFile(file, &report);
        if (!closing) report.showReport();
        window->drawing->paintEnabled = true;
        guiWorkThread::refreshAfter(run);
    }
    emit setWindowTitle(window->filename);
    emit sheetsUpdate();
    window->drawing->paint();
    emit updateGui();
}

#include "moc_guiWorkThread2.cpp"
