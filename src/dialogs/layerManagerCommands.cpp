/*
 * Runs the bar's commands, which mostly change the rows and leave the layer table alone. An import
 * is the exception: it changes the table itself, so a closure that restores the earlier state is
 * kept in beforeImport, and the rows are loaded afresh through setRazive. The layer count also
 * changes at once, and rows are added or removed to match. The macro is built from the rows,
 * unsaved changes included.
 */
#include "app/guiWorkThread.h"
#include "app/helpWindow.h"
#include "app/project.h"
#include "database/cellList.h"
#include "dialogs/layerManager.h"
#include "dialogs/layerSetup.h"
#include "dialogs/layerSetupWidget2.h"
#include "drawing/drawingField.h"
#include "layers/layerMacro.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

#include <QBitArray>

#include <tuple>

// The commands of the layer manager's bottom bar.

void layerManager::allEnable() {
    // This is the row's own setEnabled, which hides QWidget's: it ticks the enable box, and the
    // row itself stays usable.
    for (int n = 0; n < layerRowCount; ++n) layerRows[n]->setEnabled(true);
}

void layerManager::allDisable() {
    for (int n = 0; n < layerRowCount; ++n) layerRows[n]->setEnabled(false);
}

void layerManager::disableUnused() {
    if (!project::validRazive(raziveWindow)) return;
    // Runs before the lock is tried, so when the drawing is busy the rows are left all enabled.
    allEnable();
    drawingField* drawing = raziveWindow->drawing;
    if (!drawing->mutexReadGuiTryLock()) return;
    const QBitArray used = layersIn(drawing->firstCell);
    drawing->mutexReadUnlock();
    for (int n = 0; n < layerRowCount; ++n) layerRows[n]->setEnabled(used.testBit(n));
}

void layerManager::resetLayer() {
    for (int i = 0; i < layerRowCount; ++i) {
        layerSetupWidget2& row = *layerRows[i];
        row.setEnabled(true);
        // Each part wraps in its own range: layer 4 gets hue 268 % 255 = 13, saturation 170 + 136
        // % 85 = 221 and value 130 + 348 % 110 = 148.
        row.color.setHsv(67 * i % 255, 170 + 34 * i % 85, 130 + 87 * i % 110);
        row.style = i % 39;
        row.level3d = i;
        row.thickness3d = 0;
        row.shortkey.clear();
        row.setMapping(i, -1);
        row.type = 0;
        row.setName(tr("layer") + " " + QString::number(i));
    }
    // Loads the page without writing it first, or its old values would overwrite the row just
    // reset.
    readLayer();
}

// A list of layers may set these, too.
static auto settingsOfLists() {
    // A tuple of references: copying it into plain values takes a snapshot, and assigning to it
    // writes the settings themselves.
    return std::tie(setup::defaultTextWidth, setup::paintEngine, setup::gdsMapLayer, setup::gdsAutoMapDatatypes,
                    setup::oasisMapLayer, setup::oasisAutoMapDatatypes, setup::autoDisableUnusedLayers);
}

void layerManager::importLayerSettings() {
    if (!project::validRazive(raziveWindow)) return;
    const std::tuple<int, int, bool, bool, bool, bool, bool> settings = settingsOfLists();
    const auto putBack = [settings, layers = layersOfDesign::now()] {
        settingsOfLists() = settings;
        layersOfDesign::putBack(*layers);
    };
    if (!raziveWindow->chooseLayerSettings()) return;  // what was edited here stays
    // A second import keeps the first closure, so the way back leads to the state before either.
    if (!beforeImport) beforeImport = putBack;
    QElapsedTimer clock;
    clock.start();
    const QPointer<guiWorkThread> worker = raziveWindow->workThread;
    // Waits up to two seconds for a quick import; a longer one refreshes the rows from the
    // finished signal below.
    guiWorkThread::serveWhile([&] { return worker && worker->isRunning() && clock.elapsed() < 2000; });
    if (project::validRazive(raziveWindow)) setRazive(raziveWindow);
    if (!worker || !worker->isRunning()) return;
    connect(
        worker, &QThread::finished, this,
        [this, window = raziveWindow] {
            if (isVisible() && window == raziveWindow && project::validRazive(window)) setRazive(window);
        },
        Qt::SingleShotConnection);
}

void layerManager::showHelp() { helpWindow::setUrl("LayerManager"); }

void layerManager::showLayerSetup() {
    layerSetup dialog;
    if (dialog.exec() != Accepted || layers::displayedLayers == layerRowCount) return;
    // Stores the page and moves to row 0 first, since the current row may be among those removed.
    layerChanged(0);
    while (layerRowCount < layers::displayedLayers) addRow();
    while (layerRowCount > layers::displayedLayers) removeRow();
    curLayer->setMaximum(layerRowCount - 1);
    setup3d();
}

// --- Macro ---

QString layerManager::createLayerMacro(int first, int last) {
    QString text =
        "#!/usr/bin/razive\n#name=layer setup macro\n#help=setup macro automatically generated\n\n\n"
        "int main(){\nlayers::enableAllLayer();\n";
    for (int n = first; n <= last; ++n) text += layerMacro(n, layerRows[n]->after());
    const QString technology = layers::saveTechnologyLayerMacro(first, last);
    text += technology;
    if (technologyChanges() && !technologyIsFlat(first, last)) text += "layers::technologyLevelFrom3d();\n";
    return text + "}\n";
}

void layerManager::macroGenerator() {
    textEdit* window = project::getOpenNotewerk();
    if (window->drawing->length() || !window->drawing->fileName.isEmpty()) {
        window->newFile();
        window->setFile(window->countFiles() - 1);
    }
    window->setText(createLayerMacro(0, layerRowCount - 1));
    window->setFileTitle("technology macro");
    window->drawing->setModifySaved();
    window->setLexer("CPP");
    window->doShow();
}
