// The commands with which the user of a layout window combines selected shapes.

#include "app/guiWorkThread.h"
#include "app/widgets/selectwidget.h"
#include "boolmw/boolEngine2.h"
#include "boolmw/booleanHandler.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/restingRuns.h"
#include "dialogs/selectLayer.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"

// Tools without a window are not the one that a recording reaches.
void booleanHandler::record(const QString& call) {
    if (window) drawing->macroAddEdit("razive->booleanTool->" + call + ";");
}

void booleanHandler::forgetGroups() {
    clean();
    drawing->macroAddEdit(
        "razive->booleanTool->performAMultiB(); "
        "while (razive->booleanTool->getResultingPolygon().size()>0) {}");
    drawing->tell(tr("The recording begins anew with the groups A and B: please set them again."));
}

// --- groups

void booleanHandler::takeSelection(GroupType g) {
    if (!drawing) return;
    const lock guard(mutex);
    restingRuns::recountAll(drawing->currentCell);
    for (elementList* n : awakeNodes(drawing->currentCell)) {
        element* e = n->thisElement;
        if (!e->select) continue;
        if (!cacheEnabled) {
            handOver(e, g);
            continue;
        }
        group(g).cache.emplace_back(e->copy());
        e->select = false;
    }
    group(g).given = true;
    record(g == GROUP_A ? "setA()" : "setB()");
}

void booleanHandler::setA() { takeSelection(GROUP_A); }
void booleanHandler::setB() { takeSelection(GROUP_B); }

// Runs on the GUI thread, which must not wait for an operation that uses the groups.
void booleanHandler::changeGroups(const std::function<void()>& change) {
    if (!drawing) return;
    const std::unique_lock turn(mutex, std::try_to_lock);
    if (turn)
        selectByCell(*drawing, change, {});
    else
        drawing->tell(tr("Error: Operation in progress. Please wait!"));
}

void booleanHandler::setAGui() {
    if (window) window->warnNoSelectedShapes();
    changeGroups([this] { setA(); });
}

void booleanHandler::setBGui() {
    if (window) window->warnNoSelectedShapes();
    changeGroups([this] { setB(); });
}

// --- operations

bool booleanHandler::hasGroups(int needed) {
    if (!drawing) return false;
    if (groupA.given + groupB.given >= needed) return true;
    if (window) window->showStatus(tr("boolean operation: no shape set"));
    return false;
}

// The shapes that formed a group go only when there is a result to take their place.
void booleanHandler::command(const char* name, BOOL_OP operation, bool delA, bool delB) {
    const lock guard(mutex);
    if (!hasGroups(operation == OP_OR ? 1 : 2)) return;
    handOverCache();
    engine->Do_Operation(operation);
    if (engine->failed()) return tellFailure();
    replaceSources(delA, delB);
    record(QLatin1String(name) + "()");
}

void booleanHandler::tellFailure() {
    if (window) window->showStatus(tr("boolean operation failed: the shapes stay as they are"));
}

void booleanHandler::aPlusB() { command("aPlusB", OP_OR, false, false); }
void booleanHandler::aMinusB() { command("aMinusB", OP_A_SUB_B, false, false); }
void booleanHandler::bMinusA() { command("bMinusA", OP_B_SUB_A, false, false); }
void booleanHandler::aMultiB() { command("aMultiB", OP_AND, false, false); }
void booleanHandler::aExorB() { command("aExorB", OP_EXOR, false, false); }
void booleanHandler::aPlusBDel() { command("aPlusBDel", OP_OR, true, true); }
void booleanHandler::aMinusBDel() { command("aMinusBDel", OP_A_SUB_B, true, true); }
void booleanHandler::bMinusADel() { command("bMinusADel", OP_B_SUB_A, true, true); }
void booleanHandler::aMinusBDelA() { command("aMinusBDelA", OP_A_SUB_B, true, false); }
void booleanHandler::bMinusADelB() { command("bMinusADelB", OP_B_SUB_A, false, true); }
void booleanHandler::aMultiBDel() { command("aMultiBDel", OP_AND, true, true); }
void booleanHandler::aExorBDel() { command("aExorBDel", OP_EXOR, true, true); }

void booleanHandler::mergeSelect(int layer) {
    if (!drawing) return;
    const lock guard(mutex);
    for (element* e : drawing->currentCell->elements())
        if (e->select) handOver(e, GROUP_A);
    engine->Do_Operation(OP_OR);
    if (engine->failed()) return tellFailure();
    addResults(layer);
    record(QString("mergeSelect(%1)").arg(layer));
}

// --- the same from menus and buttons: the window's worker does them

void booleanHandler::start(const workOperation& operation, std::function<void()> work) {
    if (window) window->workThread->startOperation(operation, work);
}

void booleanHandler::startLayer(GroupType g) {
    const bool isA = g == GROUP_A;
    start(operations::takeLayer(isA ? "setlayeraicon.png" : "setlayerbicon.png"),
          [=, this, layer = drawing->activeLayer] {
              if (addLayer(g, layer)) record(QString(isA ? "addLayerA(%1)" : "addLayerB(%1)").arg(layer));
          });
}

void booleanHandler::setLayerAGui() { startLayer(GROUP_A); }
void booleanHandler::setLayerBGui() { startLayer(GROUP_B); }

using operations::combine, operations::combineAndDelete;

void booleanHandler::aPlusBGui() {
    start(combine("booloricon.png"), [this] { aPlusB(); });
}
void booleanHandler::aMinusBGui() {
    start(combine("boolabicon.png"), [this] { aMinusB(); });
}
void booleanHandler::bMinusAGui() {
    start(combine("boolbaicon.png"), [this] { bMinusA(); });
}
void booleanHandler::aMultiBGui() {
    start(combine("boolandicon.png"), [this] { aMultiB(); });
}
void booleanHandler::aExorBGui() {
    start(combine("boolexoricon.png"), [this] { aExorB(); });
}
void booleanHandler::aPlusBDelGui() {
    start(combineAndDelete("boolordelicon.png"), [this] { aPlusBDel(); });
}
void booleanHandler::aMinusBDelAGui() {
    start(combineAndDelete("boolabdelicon.png"), [this] { aMinusBDelA(); });
}
void booleanHandler::bMinusADelBGui() {
    start(combineAndDelete("boolbadelicon.png"), [this] { bMinusADelB(); });
}
void booleanHandler::aMinusBDelGui() {
    start(combineAndDelete("boolabdel2icon.png"), [this] { aMinusBDel(); });
}
void booleanHandler::bMinusADelGui() {
    start(combineAndDelete("boolbadel2icon.png"), [this] { bMinusADel(); });
}
void booleanHandler::aMultiBDelGui() {
    start(combineAndDelete("boolanddelicon.png"), [this] { aMultiBDel(); });
}
void booleanHandler::aExorBDelGui() {
    start(combineAndDelete("boolexordelicon.png"), [this] { aExorBDel(); });
}

void booleanHandler::mergeSelectToActiveLayer() {
    if (!window) return;
    window->warnNoSelectedShapes();
    start(operations::mergeSelect, [this] { mergeSelect(drawing->activeLayer); });
}

void booleanHandler::mergeSelectToLayer() {
    if (!window) return;
    window->warnNoSelectedShapes();
    if (window->selectStatus && !window->selectStatus->shapesSelected()) return;
    int layer = drawing->activeLayer;
    if (selectLayer::dialog(&layer, tr("Merge selected shapes to layer:")))
        start(operations::mergeSelect, [=, this] { mergeSelect(layer); });
}
