/*
 * Shows netlists as text, and for an extracted one first brings the connections of the layout up
 * to date. That search runs at once for a small design and in the worker thread for a large one,
 * and then goes on with the function it was given. This function tries to get netMutex, gives up
 * silently if it is taken, and hands the netlist it finds to showNetlist.
 */
#include "app/guiWorkThread.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "layoutwindow/changeSelection.h"
#include "layoutwindow/razive.h"
#include "macro/inGui.h"
#include "netlist/netListModule.h"
#include "schematic/schematicDisplay.h"
#include "setup/errorreport.h"
#include "setup/setup.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

#include <QTimer>

#include <cstdio>
#include <mutex>

// Netlists as text in an editor, one document for each format.

static void showText(textEdit* editor, bool* first, const QString& title, const QString& text) {
    // The first text goes into the document where the editor stands. Each later one gets a new
    // document, the last in the editor's count.
    if (!*first) {
        editor->newFile();
        editor->setFile(editor->countFiles() - 1);
    }
    *first = false;
    editor->setFileTitle(title);
    editor->setText(text);
    if (title.contains("spice", Qt::CaseInsensitive)) editor->setLexer("SPICE");
    editor->drawing->setModifySaved();
}

void netListModule::showNetlist(netList* netlist) {
    if (!netlist) return;
    QList<std::pair<QString, QString>> texts;
    if (razive::debug) texts += {"Maskwerk Dump", netlist->getDump()};
    for (const QString& format : setup::netlistFormats()) {
        if (razive::debug) std::printf("generate netlist for %s\n", qPrintable(format));
        texts += {format, netlistText(*netlist, format, {}, {})};
    }
    if (razive::debug) std::puts("show editor");
    // Widgets belong to the GUI thread, so only the display goes there and the texts are made
    // before. The lambda refers to locals: it has to be done when this method returns.
    inGui([&] {
        textEdit* editor = raziveWindow->showNotewerk(true);
        bool first = true;
        for (const auto& [title, text] : texts)
            if (editor) showText(editor, &first, title, text);
    });
    errorreport report;
    report.setTitle(tr("Netlist") + " \"" + netlist->cellname + '"');
    schematicDisplay::addGaps(gapsOf(*netlist), &report);
    if (report.hasLoss()) design().tellReport(report.getReport(), errorreport::getLastRang());
}

// The connections of the layout, when they have changed since they were looked for; anew: in any case.
void netListModule::findConnections(bool anew, const std::function<void()>& next) {
    const auto find = [=, this] {
        const bool areKnown = checkConnect() || renewConnections();
        // Connections are renewed only if the check fails. Without valid ones nothing is
        // extracted, even if anew is set.
        if (areKnown && (anew || !isExtracted())) extractNetlist();
    };
    if (!isLargeDesign(*drawing)) {
        // Where the lock isn't to be had, the search is left out, and next still runs with what is
        // known.
        if (lockChange()) {
            find();
            unlockChange();
        }
        return next();
    }
    // The lambdas hold copies of next, since this method may have returned before they run.
    raziveWindow->workThread->startOperation(operations::buildConnect, [=, this] {
        const std::unique_lock lock(netMutex, std::try_to_lock);
        if (lock) find();
        abortCheck::now();
        QMetaObject::invokeMethod(
            this, [=, this] { whenFree(next); }, Qt::QueuedConnection);
    });
}

// The worker still has what it worked on when it tells of that.
void netListModule::whenFree(const std::function<void()>& next) {
    // The worker holds netMutex until its function ends, and next would give up without it.
    // Looking again every 20 ms keeps the event loop running meanwhile.
    if (!raziveWindow->workThread->isRunning()) return next();
    QTimer::singleShot(20, this, [=, this] { whenFree(next); });
}

// That of the layout goes by what is drawn now.
bool netListModule::showsExtracted() const {
    return (netlists.current ? netlists.current->origin : chosenSource()) == netList::extracted;
}

void netListModule::netListEdit() {
    if (!showsExtracted()) return editCurrentNetlist();
    findConnections(false, [this] { editCurrentNetlist(); });
}

void netListModule::editCurrentNetlist() {
    const std::unique_lock lock(netMutex, std::try_to_lock);
    if (!lock) return;
    // If there is no current netlist even after this, showNetlist does nothing.
    if (!netlists.current) readDesign(*drawing, [this] { setCurrentNetlist(); });
    showNetlist(netlists.current);
}

void netListModule::netListExtractedEdit() {
    findConnections(setup::netlistAutotrigger, [this] { editFoundNetlist(); });
}

void netListModule::editFoundNetlist() {
    const std::unique_lock lock(netMutex, std::try_to_lock);
    if (!lock) return;
    QString name;
    const auto read = [&] { name = netlists.current ? netlists.current->cellname : drawing->currentCell->cellName; };
    if (!readDesign(*drawing, read)) return;
    netList* extracted = netlists.find(netList::extracted, name);
    if (!extracted) return;
    showNetlist(extracted);
    // Recorded only when a netlist was found. The recorded method goes by the name of the drawn
    // cell alone and looks for no connections.
    drawing->macroAdd("razive->netlistTool->editExtractedNetList();");
}

void netListModule::editExtractedNetList() {
    showNetlist(netlists.find(netList::extracted, drawing->currentCell->cellName));
}
