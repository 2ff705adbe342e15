#include "app/guiWorkThread.h"
#include "app/statusMessages.h"
#include "app/widgets/selectwidget.h"
#include "boolmw/booleanHandler.h"
#include "database/abortCheck.h"
#include "database/memoryLimit.h"
#include "design/cellSearch.h"
#include "design/command.h"
#include "design/longWork.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"
#include "layoutwindow/razive.h"

#include <deque>
#include <mutex>
#include <optional>

// Undo and redo. The worker does a step that takes a while, and those that the user asks for meanwhile, in their order.

class historySteps {
 public:
    explicit historySteps(bool back) : waiting{back} {}
    bool add(bool back) {  // false: the worker is leaving
        const std::lock_guard guard(mutex);
        if (!ended) waiting.push_back(back);
        return !ended;
    }
    bool isBusy() {
        const std::lock_guard guard(mutex);
        return !ended;
    }
    std::optional<bool> next() {  // none: it leaves
        const std::lock_guard guard(mutex);
        ended = waiting.empty() || abortCheck::isAbortedNow();
        if (ended) return {};
        const bool back = waiting.front();
        waiting.pop_front();
        return back;
    }

 private:
    std::mutex mutex;
    std::deque<bool> waiting;  // whether each goes back
    bool ended = false;
};

// No statement: what is taken back leaves a recording by itself. What it said about the groups of the boolean tool may
// go with it.
static void step(razive* window, bool back) {
    drawingField* drawing = window->drawing;
    const auto ofGroups = [=] { return drawing->recordedText().count("razive->booleanTool->"); };
    const qsizetype before = ofGroups();
    back ? drawing->undo() : drawing->redo();
    if (ofGroups() == before) return;
    window->booleanTool->forgetGroups();
    window->showStatus(booleanHandler::tr("The recording begins anew with the groups A and B: please set them again."));
}

// Half a step is none: what the user ends is taken back.
static void work(razive* window, historySteps& steps) {
    const memoryLimit::pause inAnyCase;
    while (const std::optional<bool> back = steps.next()) {
        const bool possible = *back ? window->drawing->canUndo() : window->drawing->canRedo();
        const bool wasModified = window->drawing->modified();
        step(window, *back);
        if (!possible || !abortCheck::isAbortedNow()) continue;
        step(window, !*back);
        if (!wasModified) window->drawing->setModifySaved();
    }
    static_cast<layoutDesign*>(window->drawing)->historyChanged();  // until now, both ways were open
}

static bool takesLong(razive* window, bool back) {
    drawingField* drawing = window->drawing;
    if (!drawing->mutexReadTryLock()) return false;
    const bool isLarge = drawing->changesMany(back);
    drawing->mutexReadUnlock();
    const bool selectsMany = window->selectStatus && window->selectStatus->manySelected(longWork::design);
    return isLarge || selectsMany || !drawing->search->isDone();
}

bool razive::travelsInWorker(bool back) {
    if (const auto steps = travelling.lock(); steps && steps->add(back)) return true;
    guiWorkThread::serveWhile([this] { return !travelling.expired(); });
    if (!takesLong(this, back)) return false;
    const auto steps = std::make_shared<historySteps>(back);
    travelling = steps;
    workThread->startOperation(operations::travel, [=, this] { work(this, *steps); });
    return true;
}

bool razive::isTravelling() const {
    const auto steps = travelling.lock();
    return steps && steps->isBusy();
}

void razive::travel(bool back) {
    if (onGuiThread() && travelsInWorker(back)) {
        if (isTravelling()) {
            undoEnable(true);
            redoEnable(true);
        }
        return;
    }
    changeWithoutUndo(*drawing, [=, this] { step(this, back); }, {});
    cellsUpdate();
}

// Who has begun a shape means its last corner, not the shape before it.
void razive::undo() {
    messages->outdate();
    if (onGuiThread() && hasBegunShape(*drawing) && takeBack(*drawing)) return;
    travel(true);
}
void razive::redo() {
    messages->outdate();
    travel(false);
}
