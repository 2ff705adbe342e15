/*
 * Keeps the layer dock in step with the active layer and the layer table, and carries out the
 * window's commands that work by layer. The dock's commands reach layerButtonAction as one letter;
 * a new active layer is set in aktiveLayerChange, which also records it for macros. Commands that
 * show or hide layers change the table under a layersOfDesign object, then record a statement and
 * end in showLayerTable, which repaints the layout windows. Commands on shapes ask for a layer,
 * then hand the work and a matching macro statement to selectInDesign, changeSelection or
 * changeCells.
 */
#include "app/layerdock/layerTool.h"
#include "app/layerdock/layerbutton.h"
#include "app/project.h"
#include "app/statusMessages.h"
#include "app/widgets/selectwidget.h"
#include "database/cell.h"
#include "dialogs/selectLayer.h"
#include "design/command.h"
#include "design/recording.h"
#include "drawing/drawingField.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/changeSelection.h"
#include "layoutwindow/razive.h"
#include "setup/macroLiteral.h"

#include <utility>

// --- The layer dock ---

void razive::aktiveLayerChange(int layer) {
    // Without this exit, choosing the active layer again would switch its own button off and add a
    // needless statement to the macro.
    if (layer == drawing->activeLayer) return;
    if (drawing->refusesInput()) return updateSetupLayerbutton();  // the button shows itself active already
    // The active layer may have no button in the dock, so its number is checked against
    // buttonCount before the button is touched.
    if (layerTools && drawing->activeLayer < layerTools->buttonCount)
        layerTools->buttons[drawing->activeLayer]->aktiveOff();
    drawing->activeLayer = layer;
    macroAdd(onDrawing("activeLayer=" + macroLayer(*drawing, layer)));
}

static QString call(const drawingField* drawing, const char* function, int layer) {
    return onDrawing(macroCall(function, macroLayer(*drawing, layer)));
}

static void showLayerButtons(const razive& window) {
    layerTool* const tool = window.layerTools;
    if (!tool) return;
    for (int n = 0; n < tool->buttonCount; n++) tool->buttons[n]->aktive = n == window.drawing->activeLayer;
    tool->updateAllButtons();
}

// Macros, scripts, typed statements and other windows change the layers without a word to this one. They may go on with
// that all the time.
static void showChangedLayers() {
    for (razive* window : project::layoutWindows()) {
        if (!window->drawing->layersOfFiles->haveChanged()) continue;
        window->paint();
        showLayerButtons(*window);
    }
}

void razive::layerButtonAction(int layer, char action) {
    // A reference to the field, so the work below reads currentCell when it runs and not a pointer
    // fetched earlier.
    cell*& current = drawing->currentCell;
    switch (action) {
        case 'a':
            return aktiveLayerChange(layer);
        case 'l':
            selectInDesign(*drawing, [&] { current->selectLayer(layer); },
                           {call(drawing, "currentCell->selectLayer", layer)});
            return;
        case 'p':
            paint();
            return showChangedLayers();
        case 's':
            return updateSetupLayerbutton();
        case 'u':
            return updateLayerbutton();
    }
}

void razive::updateLayerbutton() {
    for (int n = 0; layerTools && n < layerTools->buttonCount; n++) layerTools->buttons[n]->updateButton();
}

void razive::updateSetupLayerbutton() {
    showChangedLayers();
    showLayerButtons(*this);
}

// The next shape would lie on a layer that is out of use.
static void leaveDisabledLayer(razive* window) {
    const int active = window->drawing->activeLayer;
    if (layers::at(active).enabled) return;
    // Takes the next layer upwards that is enabled, visible and unlocked, and goes round past the
    // end: with a count of 4 and layer 2 active it tries 3, 0 and 1. If none fits, the active
    // layer stays. A layer that is merely hidden or locked is not left, as the check above looks
    // at enabled alone.
    for (int i = 1; i < layers::count; i++) {
        const int next = (active + i) % layers::count;
        const layer& l = layers::num[next];
        if (l.enabled && l.visible && !l.locked) return window->aktiveLayerChange(next);
    }
}

void razive::showLayerTable() {
    // Lives to the end of the function and so spans the repaint, too. The disabled layer is left
    // before the buttons are updated, or they would show a layer that is about to be given up.
    const layersOfDesign::atHand own(drawing);
    leaveDisabledLayer(this);
    updateSetupLayerbutton();
    for (razive* window : project::layoutWindows()) window->paint();
}

void razive::openLayerManager() { project::showLayerManager(this); }

// --- Which layers are shown ---

static void showLayers(razive* window, const QString& statement) {
    window->macroAdd(statement);
    window->showLayerTable();
}

void razive::disableAllLayer() {
    // Still exists during showLayers, so the atHand object in showLayerTable is made inside the
    // life of this one.
    const layersOfDesign::forRun own(drawing);
    layers::disableAllLayer();
    showLayers(this, "layers::disableAllLayer();");
}

void razive::enableAllLayer() {
    const layersOfDesign::forRun own(drawing);
    layers::enableAllLayer();
    showLayers(this, "layers::enableAllLayer();");
}

static void showUsedLayers(razive* window, void (*work)(layoutDesign*), const char* name) {
    const QString statement = QString("layers::%1(razive->drawing);").arg(QLatin1String(name));
    // The lambda copies window, work and statement, so it needs nothing from this stack frame when
    // it runs.
    readCells(*window->drawing, [=] {
        {
            // The inner block ends this object before the window is told to refresh.
            const layersOfDesign::forRun own(window->drawing);
            work(window->drawing);
        }
        // Runs showLayers in the window's thread, since it records and repaints. With the window
        // as context, a call still queued is dropped when the window is destroyed.
        QMetaObject::invokeMethod(window, [=] { showLayers(window, statement); });
    });
}

void razive::disableUnusedLayers() { showUsedLayers(this, layers::disableUnusedLayers, "disableUnusedLayers"); }
void razive::hideUnusedLayers() { showUsedLayers(this, layers::hideUnusedLayers, "hideUnusedLayers"); }

void razive::hideCurrentUnusedLayers() {
    showUsedLayers(this, layers::hideCurrentUnusedLayers, "hideCurrentUnusedLayers");
}

// --- Selecting, moving and copying by layer ---

void razive::selectLayer() {
    int layer = drawing->activeLayer;
    // The leading :: is needed: inside the class, selectLayer alone means this method. The way
    // through layerButtonAction gives the same selection and the same statement as the dock.
    if (::selectLayer::dialog(&layer, tr("Choose layer to be selected:"))) layerButtonAction(layer, 'l');
}

void razive::deselectLayer() {
    int layer = drawing->activeLayer;
    if (::selectLayer::dialog(&layer, tr("Choose layer to be deselected:")))
        selectInDesign(*drawing, [&] { drawing->currentCell->deselectLayer(layer); },
                       {call(drawing, "currentCell->deselectLayer", layer)});
}

static void toLayer(razive* window, const QString& prompt, bool copy) {
    window->warnNoSelectedShapes();
    if (window->selectStatus && !window->selectStatus->shapesSelected()) return;
    drawingField* drawing = window->drawing;
    int layer = drawing->activeLayer;
    if (!::selectLayer::dialog(&layer, prompt)) return;

    QStringList statements;
    if (copy) statements << onDrawing("currentCell->copySelect()");
    statements << call(drawing, "currentCell->moveToLayerSelect", layer);
    const auto work = [=] {
        // QPoint() is (0, 0), so the copy is made in place before the selection changes its layer.
        // The statements above have the same order, so a replay takes the same steps.
        if (copy) drawing->currentCell->copySelect(QPoint());
        drawing->currentCell->moveToLayerSelect(layer);
    };
    changeSelection(*drawing, work, statements);
}

void razive::moveLayer() { toLayer(this, tr("Move selected shapes to layer:"), false); }
void razive::copyLayer() { toLayer(this, tr("Copy selected shapes to layer:"), true); }

// --- Layers of the whole design. There is no way back: undo knows one cell ---

static void wholeDesign(razive* window, const QString& prompt, void (drawingField::*work)(int), const char* name) {
    drawingField* drawing = window->drawing;
    int layer = drawing->activeLayer;
    if (!::selectLayer::dialog(&layer, prompt)) return;
    changeCells(*drawing, [=] { (drawing->*work)(layer); }, {call(drawing, name, layer)});
}

void razive::extractLayer() {
    wholeDesign(this, tr("Choose layer to be extracted. All shapes on other layers will be deleted!"),
                &drawingField::extractLayer, "extractLayer");
}

void razive::deleteLayer() {
    // deleteLayer is overloaded; qOverload picks the version with one int, which is the type
    // wholeDesign expects.
    wholeDesign(this, tr("Choose layer to be deleted in all cells of the design:"),
                qOverload<int>(&drawingField::deleteLayer), "deleteLayer");
}

bool razive::checkTechnologyLayer() {
    // One layer with a type is enough. The message comes only after the whole table has been
    // searched in vain.
    for (int n = 0; n < layers::count; n++)
        if (layers::at(n).getType()) return true;
    messages->refuse("Setup technology layer missing!");
    return false;
}
