/*
 * Sets a design up and takes it down, keeps a list of those that exist, and passes on news of
 * changes. A change runs through modify(), which counts it, sets the modified flag and calls
 * modifiedChanged() with a level; saving clears the flag. Changes by a macro may wait in
 * maybeModified until setModifyByMacro() or a save passes them on.
 */
#include "design/layoutDesign.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "design/cellSearch.h"
#include "design/markerChange.h"
#include "design/undoSteps.h"
#include "layers/layersOfDesign.h"
#include "setup/setup.h"

#include <utility>

static std::mutex openMutex;
static QList<layoutDesign*>& openDesigns() {
    static auto* designs = new QList<layoutDesign*>;  // some end with the program
    return *designs;
}

QList<layoutDesign*> layoutDesign::open() {
    const std::lock_guard guard(openMutex);
    // A copy, so callers can walk it without the lock; the designs in it may still end meanwhile.
    return openDesigns();
}

layoutDesign::layoutDesign()
    : search(std::make_unique<cellSearch>(*this)),
      steps(std::make_unique<undoSteps>(*this)),
      layersOfFiles(std::make_unique<layersOfDesign>()) {
    {
        const std::lock_guard guard(openMutex);
        openDesigns() << this;
    }
    setup::init();
    modificationDate = accessDate = QDate::currentDate();
    modificationTime = accessTime = QTime::currentTime();
    firstCell = new cellList;
    currentCell = firstCell->thisCell;
    currentCell->createdDate = currentCell->modifiedDate = modificationDate;
    currentCell->createdTime = currentCell->modifiedTime = modificationTime;
}

layoutDesign::~layoutDesign() {
    // Scripts end first, as they could still use what goes below.
    endScriptCalls();
    {
        const std::lock_guard guard(openMutex);
        openDesigns().removeOne(this);
    }
    search->end();
    resetUndo();
    deleteAllCell();
    designLock.brief->endChange();  // copies of its cells may still be read
}

void layoutDesign::modify(char level) {
    ++changes;
    if (!markerChange::isGoing()) noteWrites();
    modifiedFlag = true;
    modifiedChanged(level);
}

void layoutDesign::setModifyAdded() { modify(1); }

void layoutDesign::setModifyChanged() {
    layersOfFiles->followCopies(*this);
    modify(2);
}

void layoutDesign::setUnsaved() { modify(0); }

void layoutDesign::setModifyByMacro() {
    if (maybeModified.exchange(false)) modify(2);
}

// What follows the changes, such as the connections, hears of those that a macro saves.
void layoutDesign::setModifySaved() {
    modifiedFlag = false;
    steps->saved();
    // The exchange stands left of the && so that the flag is cleared in any case.
    modifiedChanged(maybeModified.exchange(false) && steps->macros ? 2 : 0);
}

std::function<void(double)> layoutDesign::tellsShare(const QString& work) {
    // Starting at -1 lets 0 percent be told; later 0.254 and 0.259 both give 25, which is told
    // once.
    return [this, work, told = -1](double share) mutable {
        if (const int percent = int(100 * share); std::exchange(told, percent) != percent)
            tell(QString("%1: %2/100").arg(work).arg(percent));
    };
}
