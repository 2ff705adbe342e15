/*
 * Asks the user for a netlist file and loads it, and passes the library and technology commands on
 * to their dialogs. Loading goes in short locked steps: look for an old netlist, ask, delete it,
 * ask for the file, load. Between these steps the drawing's change lock and netMutex are both
 * free, so lockChange and unlockChange frame each step anew. holdForCall takes netMutex alone, and
 * waits for it where lockChange gives up at once.
 */
#include "database/cell.h"
#include "design/locksOfScripts.h"
#include "dialogs/question.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "netlist/netDock.h"
#include "netlist/netListModule.h"
#include "netlist/placing/importLibrary.h"
#include "setup/errorreport.h"

#include <QFileDialog>

#include <mutex>

// Commands that ask the user for files. Nobody holds a lock while a question is open: what runs in the meantime may
// need it.

static const struct {
    // The position of a row matters: chooseNetlist lists the rows in this order and finds the
    // format again by the index of the chosen text.
    const char* name;
    const char* pattern;
    netlistformat format;
} filters[] = {
    {QT_TRANSLATE_NOOP("netListModule", "all supported Netlists"),
     "(*.cir *.net *.txt *.al netlist.* *.oa *.asc *.in *.IN *.tel *.sp *.SP *.NET *.vst *.vhdl *.spice *.cdl *.spi)",
     netlistAutomatic},
    {"Spice", "(*.net *.sp *.spi *.cir *.IN *.in *.spice *.cdl)", netlistSpice},
    {"VHDL", "(*.vhdl *.VHDL *.vst *.VST)", netlistVHDL},
    {"Qucs", "(*.txt netlist.*)", netlistQucs},
    {"OpenAccess", "(*.oa)", netlistOpenAccess},
    {"Orcad", "(*.net *.NET)", netlistOrcad},
    {"Alliance", "(*.al)", netlistAlliance},
    {"PADS", "(*.net *.asc *.NET)", netlistPads},
    {"Eagle", "(*.net *.txt)", netlistEagle},
    {"Allegro", "(*.net *.tel)", netlistAllegro},
    {"Protel", "(*.net *.NET)", netlistProtel},
    {QT_TRANSLATE_NOOP("netListModule", "All Files"), " (*)", netlistAutomatic},
};

// The lock that comes back may own nothing: when this thread has netMutex already, or when givenUp
// ended the wait. In the first case the outer holder goes on being the one that unlocks.
std::unique_lock<toolMutex> netListModule::holdForCall(const std::function<bool()>& givenUp) {
    std::unique_lock lock(netMutex, std::defer_lock);
    if (netMutex.isMine()) return lock;
    // True while the wait has to go on. A try that succeeds ends it with the lock held; givenUp is
    // asked only after a failed try.
    const auto busy = [&] {
        locksOfScripts::endResting(&scripts, true);
        return !lock.try_lock() && !(givenUp && givenUp());
    };
    if (design().mayWait())
        while (busy()) QThread::msleep(5);
    else
        design().serveWhileBusy(busy);
    return lock;
}

// The drawing's lock comes first, then netMutex. If the second one fails, the first is given back,
// so false means that nothing is held and unlockChange must not follow.
bool netListModule::lockChange() {
    if (!drawing->mutexChangeGuiTryLock()) return false;
    if (netMutex.try_lock()) return true;
    drawing->mutexChangeUnlock();
    raziveWindow->showStatus(drawingField::tr("Error: Operation in progress. Please wait!"));
    return false;
}

void netListModule::unlockChange() {
    netMutex.unlock();
    drawing->mutexChangeUnlock();
}

// Whether to go on: a netlist of the current cell goes before, if the user wants it.
bool netListModule::makeRoom() {
    if (!lockChange()) return false;
    const bool exists = getLoadedNetList(drawing->currentCell->cellName);
    unlockChange();
    if (!exists) return true;
    const QStringList buttons{tr("Yes"), tr("No"), tr("Cancel")};
    // Only answer 0, the place of "Yes" in the list, goes on. "No" and "Cancel" both end the
    // loading and leave the netlist.
    if (question(raziveWindow, "Razive", tr("A netlist exists! Do you want to delete it?"), buttons) != 0) return false;
    if (!lockChange()) return false;
    deleteLoadedNetlist(drawing->currentCell->cellName);
    unlockChange();
    return true;
}

void netListModule::chooseNetlist() {
    if (!makeRoom()) return;
    QStringList names;
    for (const auto& f : filters) names += tr(f.name) + f.pattern;
    QFileDialog dialog(raziveWindow, tr("Load Netlist"));
    dialog.setNameFilters(names);
    dialog.setFileMode(QFileDialog::ExistingFile);
    dialog.setViewMode(QFileDialog::List);
    if (dialog.exec() != QDialog::Accepted || dialog.selectedFiles().isEmpty()) return;
    // For the "VHDL" filter this is 2, and filters[2] gives netlistVHDL. A text that isn't in the
    // list gives -1, and the format is then left to netlistAutomatic.
    const qsizetype chosen = names.indexOf(dialog.selectedNameFilter());
    if (!lockChange()) return;
    loadNetlist(dialog.selectedFiles().first(), chosen < 0 ? netlistAutomatic : filters[chosen].format);
    drawing->macroAdd(loadStatement(dialog.selectedFiles().first()));
    unlockChange();
    raziveWindow->openPanel(dock);
}

// The steps after the dialogs run even if the user cancelled, because chooseNetlist doesn't tell.
void netListModule::chooseNetlistGui() {
    chooseNetlist();
    chooseSource();
    // Both locks are only tried. If one is busy, the choice of the current netlist and the rebuild
    // are left out, while the signal and the place mode still follow. The inner lock ends with its
    // block, before the read lock is given back.
    if (drawing->mutexReadTryLock()) {
        if (const std::unique_lock lock(netMutex, std::try_to_lock); lock) {
            setCurrentNetlist();
            placeStatusCheck(netlists.current);
            if (dock->isVisible()) rebuild();
        }
        drawing->mutexReadUnlock();
    }
    emit newCells();
    setPlaceMode();
}

// --- Libraries ---

void netListModule::libraryAdd() { importLibrary(this).exec(); }
void netListModule::libraryRemove() { libraryAdd(); }

// Without the locks nothing is loaded, and the report goes out with its title alone. The signals
// follow after unlockChange, so that what they set off can take the locks itself.
void netListModule::libraryRebuild() {
    errorreport report;
    report.setTitle(tr("Rebuild Library"));
    if (lockChange()) {
        loadLibrary(&report);
        unlockChange();
    }
    emit newCells();
    const QString text = report.getReport();
    emit drawing->report(text, errorreport::getLastRang());
    rebuildGui();
}

void netListModule::technologyLayerRemove() { raziveWindow->technologyLayerEdit(); }
void netListModule::technologyLayerDown() { raziveWindow->technologyLayerEdit(); }
void netListModule::technologyLayerUp() { raziveWindow->technologyLayerEdit(); }
