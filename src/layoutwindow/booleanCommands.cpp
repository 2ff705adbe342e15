// The commands with which the user of a layout window combines selected shapes.

#include "app/guiWorkThread.h"
#include "app/widgets/selectwidget.h"
#include "boolmw/boolEngine2.h"
#include "boolmw/booleanHandler.h"
#include "boolmw/tileOperation.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/knownRows.h"
#include "dialogs/selectLayer.h"
#include "design/command.h"
#include "design/recording.h"
#include "drawing/drawingField.h"
#include "layoutwindow/changeSelection.h"
#include "layoutwindow/razive.h"
#include "setup/macroLiteral.h"

#include <QScopeGuard>

#include <vector>

// Tools without a window are not the one that a recording reaches.
void booleanHandler::record(const QString& call, std::optional<int> layer) {
    if (!window) return;
    const QString statement = "razive->booleanTool->" + call + ";";
    const auto choose = [this](int l) { return onDrawing("activeLayer=" + macroLayer(*drawing, l)); };
    const int active = drawing->activeLayer;
    if (layer == active) recordLayer(*drawing);
    // With layer 3 active and 7 given, the macro sets the active layer to 7, makes the call and
    // sets it back to 3. Without a layer, or with the active one, the bare call is enough.
    drawing->macroAddEdit(layer.value_or(active) == active ? statement : choose(*layer) + statement + choose(active));
}

// Has the macro empty the groups as well: it runs an operation on them and then fetches polygons
// until one comes without points.
void booleanHandler::forgetGroups() {
    clean();
    drawing->macroAddEdit(
        "razive->booleanTool->performAMultiB(); "
        "while (razive->booleanTool->getResultingPolygon().size()>0) {}");
}

// --- groups

void booleanHandler::takeSelection(GroupType g) {
    if (!drawing) return;
    const lock guard(mutex);
    std::vector<std::unique_ptr<element>>& cache = group(g).cache;
    const std::size_t before = cache.size();
    // If the loop is left early by an exception, the group shrinks back to the copies it had
    // before. The shapes are still selected then, because deselecting waits until all copies
    // exist.
    auto giveUp = qScopeGuard([&] { cache.resize(before); });
    std::vector<element*> taken;
    abortCheck check;
    for (elementList* n : selectedNodes(drawing->currentCell)) {
        element* e = n->thisElement;
        if (!e->select) continue;
        if (!cacheEnabled) {
            handOver(e, g);
            continue;
        }
        check();
        // The group owns this copy, so the shape in the design may be changed or deleted before
        // the operation runs.
        cache.emplace_back(e->copy());
        taken.push_back(e);
    }
    for (element* e : taken) e->select = false;
    giveUp.dismiss();
    // Set even if nothing was selected: an empty group counts as given in hasGroups().
    group(g).given = true;
    record(g == GROUP_A ? "setA()" : "setB()");
}

void booleanHandler::setA() { takeSelection(GROUP_A); }
void booleanHandler::setB() { takeSelection(GROUP_B); }

// The GUI thread must not wait for an operation that uses the groups.
void booleanHandler::takeSelectionGui(GroupType g) {
    if (window) window->warnNoSelectedShapes();
    if (!drawing) return;
    // Work for the worker is queued behind the steps started before it, so this way needs no
    // attempt at the lock here.
    if (window && goesToWorker(*window->drawing))
        return startInTurn(operations::takeSelection(g == GROUP_A ? "setaicon.png" : "setbicon.png"),
                           [=, this] { takeSelection(g); });
    // Doesn't wait: while another thread holds the groups, the user gets the message and nothing
    // is taken.
    const std::unique_lock turn(mutex, std::try_to_lock);
    if (turn)
        selectInDesign(*drawing, [=, this] { takeSelection(g); }, {});
    else
        drawing->tell(tr("Error: Operation in progress. Please wait!"));
}

void booleanHandler::setAGui() { takeSelectionGui(GROUP_A); }
void booleanHandler::setBGui() { takeSelectionGui(GROUP_B); }

// --- operations

bool booleanHandler::hasGroups(int needed) {
    if (!drawing) return false;
    // Adds two flags. With only A given, A+B goes on, since it needs one group, while A-B needs
    // two and ends with the message.
    if (groupA.given + groupB.given >= needed) return true;
    if (window) window->showStatus(tr("boolean operation: no shape set"));
    return false;
}

// One command on the groups. The name has to be that of the method in booleanHandler, because
// combine() records it as the call that a macro repeats.
struct groupCommand {
    const char* name;
    const char* operation;  // as tileOperation calls it
    bool delA, delB;        // whether the shapes that formed the group go
    const char* icon;
};

// They go only when there is a result to take their place.
void booleanHandler::combine(const groupCommand& c, std::optional<int> layer) {
    const lock guard(mutex);
    const BOOL_OP operation = tileOperation::named(c.operation).withB;
    if (!hasGroups(operation == OP_OR ? 1 : 2)) return;
    const int target = layer.value_or(drawing->activeLayer);
    cell results;
    // In tiles, the shapes are collected in `results`. Otherwise that cell stays empty and the
    // engine has the outcome; the groups must be handed over before it runs, and its failure shows
    // only afterwards.
    const bool done = isForTiles() ? combineInTiles(c.operation, target, &results)
                                   : handOverGroups() && engine->Do_Operation(operation) && !engine->failed();
    if (!done) return tellFailure();
    // Reached only after success, so a failed operation neither removes source shapes nor gets
    // into the macro.
    replaceSources(c.delA, c.delB, target, &results);
    record(QLatin1String(c.name) + "()", layer);
}

void booleanHandler::tellFailure() {
    if (window) window->showStatus(tr("boolean operation failed: the shapes stay as they are"));
}

// The flags pick the sources that go: minusDelA removes the shapes of A and leaves those of B,
// minusDel removes both. B-A is an operation of its own, so the groups are never swapped.
static constexpr groupCommand plus{"aPlusB", "A+B", false, false, "booloricon.png"},
    minus{"aMinusB", "A-B", false, false, "boolabicon.png"}, minusA{"bMinusA", "B-A", false, false, "boolbaicon.png"},
    common{"aMultiB", "A*B", false, false, "boolandicon.png"},
    different{"aExorB", "AeorB", false, false, "boolexoricon.png"},
    plusDel{"aPlusBDel", "A+B", true, true, "boolordelicon.png"},
    minusDelA{"aMinusBDelA", "A-B", true, false, "boolabdelicon.png"},
    minusADelB{"bMinusADelB", "B-A", false, true, "boolbadelicon.png"},
    minusDel{"aMinusBDel", "A-B", true, true, "boolabdel2icon.png"},
    minusADel{"bMinusADel", "B-A", true, true, "boolbadel2icon.png"},
    commonDel{"aMultiBDel", "A*B", true, true, "boolanddelicon.png"},
    differentDel{"aExorBDel", "AeorB", true, true, "boolexordelicon.png"};

// Called without a layer, these put their results on the layer that is active when they run, and
// record just the call.
void booleanHandler::aPlusB() { combine(plus); }
void booleanHandler::aMinusB() { combine(minus); }
void booleanHandler::bMinusA() { combine(minusA); }
void booleanHandler::aMultiB() { combine(common); }
void booleanHandler::aExorB() { combine(different); }
void booleanHandler::aPlusBDel() { combine(plusDel); }
void booleanHandler::aMinusBDel() { combine(minusDel); }
void booleanHandler::bMinusADel() { combine(minusADel); }
void booleanHandler::aMinusBDelA() { combine(minusDelA); }
void booleanHandler::bMinusADelB() { combine(minusADelB); }
void booleanHandler::aMultiBDel() { combine(commonDel); }
void booleanHandler::aExorBDel() { combine(differentDel); }

// Merges the selected shapes without a group set beforehand: they go into group A, are united, and
// the results are put on the given layer.
void booleanHandler::mergeSelect(int layer) {
    if (!drawing) return;
    const lock guard(mutex);
    std::vector<element*> taken;
    auto selectAgain = qScopeGuard([&taken] {  // unless there is a result
        for (element* e : taken) e->select = true;
    });
    for (element* e : drawing->currentCell->elements()) {
        if (!e->select) continue;
        handOver(e, GROUP_A);
        // Only shapes that handOver() has deselected are noted, as the others need no selecting
        // again.
        if (!e->select) taken.push_back(e);
    }
    engine->Do_Operation(OP_OR);
    if (engine->failed()) return tellFailure();
    // From here on the shapes stay deselected. The return above still runs the guard, which
    // restores the selection after a failure.
    selectAgain.dismiss();
    addResults(layer);
    record(macroCall("mergeSelect", macroLayer(*drawing, layer)));
}

// --- the same from menus and buttons: the window's worker does them

// Steps that build on each other belong to the cell that the user saw.
void booleanHandler::startInTurn(const workOperation& operation, const std::function<void()>& work) {
    window->workThread->startInTurn(operation, work, [this] {
        // Shapes taken in the former cell must not be combined with those of the new one, so both
        // groups start empty again.
        forgetGroups();
        const QString why = tr("Another cell has been opened meanwhile. Please set the groups A and B again.");
        emit window->workThread->showMessage(why);
    });
}

// The results go to the layer that was active when the user asked for them.
void booleanHandler::start(const groupCommand& c) {
    if (!window) return;
    const workOperation operation =
        c.delA || c.delB ? operations::combineAndDelete(c.icon) : operations::combine(c.icon);
    // The command and the layer are copied into the work. If the user changes from layer 3 to 7
    // before its turn, the results still go to 3, and combine() records the change of layers
    // around the call.
    startInTurn(operation, [=, this, layer = drawing->activeLayer] { combine(c, layer); });
}

void booleanHandler::startLayer(GroupType g) {
    if (!window) return;
    const bool isA = g == GROUP_A;
    startInTurn(operations::takeLayer(isA ? "setlayeraicon.png" : "setlayerbicon.png"),
                [=, this, layer = drawing->activeLayer] {
                    // Recorded only if addLayer() succeeds. The layer is an argument of the call,
                    // so the macro needn't change the active one.
                    if (addLayer(g, layer))
                        record(macroCall(isA ? "addLayerA" : "addLayerB", macroLayer(*drawing, layer)));
                });
}

void booleanHandler::setLayerAGui() { startLayer(GROUP_A); }
void booleanHandler::setLayerBGui() { startLayer(GROUP_B); }

// Each of these shares its table entry with the method for macros, so both run the same operation
// and delete the same sources.
void booleanHandler::aPlusBGui() { start(plus); }
void booleanHandler::aMinusBGui() { start(minus); }
void booleanHandler::bMinusAGui() { start(minusA); }
void booleanHandler::aMultiBGui() { start(common); }
void booleanHandler::aExorBGui() { start(different); }
void booleanHandler::aPlusBDelGui() { start(plusDel); }
void booleanHandler::aMinusBDelAGui() { start(minusDelA); }
void booleanHandler::bMinusADelBGui() { start(minusADelB); }
void booleanHandler::aMinusBDelGui() { start(minusDel); }
void booleanHandler::bMinusADelGui() { start(minusADel); }
void booleanHandler::aMultiBDelGui() { start(commonDel); }
void booleanHandler::aExorBDelGui() { start(differentDel); }

// Needs a window, which both callers check first. It doesn't build on groups set earlier, so it
// isn't started in turn as the group commands are.
void booleanHandler::startMerge(int layer) {
    window->workThread->startOperation(operations::mergeSelect, [=, this] { mergeSelect(layer); });
}

void booleanHandler::mergeSelectToActiveLayer() {
    if (!window) return;
    window->warnNoSelectedShapes();
    startMerge(drawing->activeLayer);
}

void booleanHandler::mergeSelectToLayer() {
    if (!window) return;
    window->warnNoSelectedShapes();
    // With nothing selected, the question for a layer would be pointless.
    if (window->selectStatus && !window->selectStatus->shapesSelected()) return;
    int layer = drawing->activeLayer;
    // The dialog begins with the active layer and writes the choice into `layer`; when it is
    // cancelled, no merge starts.
    if (selectLayer::dialog(&layer, tr("Merge selected shapes to layer:"))) startMerge(layer);
}
