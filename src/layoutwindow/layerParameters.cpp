/*
 * Reads layers and sizes from dialogs, copies them into locals and hands the work to the worker or
 * to a change of cells, together with the macro text that repeats the command. The copies are
 * needed because the dialogs live on the stack and the work may run after they are gone. Measuring
 * is different: its dialog stays open while the worker computes, and it passes no macro text. The
 * technology commands just open their dialogs.
 */
#include "app/guiWorkThread.h"
#include "boolmw/booleanHandler.h"
#include "database/cell.h"
#include "dialogs/editTechnologyLayer.h"
#include "dialogs/technologyLayers.h"
#include "design/command.h"
#include "design/recording.h"
#include "design/undoRun.h"
#include "drawing/drawingField.h"
#include "geometry/layerTranslator.h"
#include "layers/layers.h"
#include "layoutwindow/changeSelection.h"
#include "layoutwindow/parameterDialog.h"
#include "setup/macroLiteral.h"
#include "ui_boolOnLayerDialog.h"
#include "ui_layerDensityDialog.h"
#include "ui_mapLayerDialog.h"
#include "ui_sizeLayerDialog.h"

#include <cmath>
#include <memory>

// Commands on whole layers by parameters that the user types.

void razive::sizeLayer() {
    parameterDialog<Ui::sizeLayerDialog> d(this);
    d.layerNr->setValue(drawing->activeLayer);
    d.addLength(d.val, d.valUnits);
    d.beginWith(d.val);
    if (!d.accepted()) return;
    const int layer = d.layerNr->value(), size = d.length(d.val);
    const auto work = [=, this] {
        undoRun::enter(*drawing, true);  // a script may have called the command
        drawing->sizeLayer(layer, size);
    };
    // Few shapes may take long, too.
    workThread->startOperation(operations::sizeLayer, work,
                               onDrawing(macroCall("sizeLayer", macroLayer(*drawing, layer), size)));
}

// --- Moving layers onto others ---

void razive::mapLayer() {
    parameterDialog<Ui::mapLayerDialog> d(this);
    const std::pair<layerEntry*, layerEntry*> pairs[] = {
        {d.layerNrFrom1, d.layerNrTo1}, {d.layerNrFrom2, d.layerNrTo2}, {d.layerNrFrom3, d.layerNrTo3},
        {d.layerNrFrom4, d.layerNrTo4}, {d.layerNrFrom5, d.layerNrTo5}, {d.layerNrFrom6, d.layerNrTo6},
        {d.layerNrFrom7, d.layerNrTo7},
    };
    for (const auto& [from, to] : pairs) {
        for (layerEntry* layer : {from, to}) layer->offerDisabled();
        // Connected before the values are set below, so that the first change of the text already
        // reaches the target field. A source that reads "-" disables its target.
        connect(from->editNum, &QLineEdit::textChanged, to, [to = to](const QString& n) { to->setEnabled(n != "-"); });
        from->setSpezial(QCoreApplication::translate("mapLayerDialog", "unused"));
        from->setValue(-1);
        to->setValue(1);
    }
    d.layerNrFrom1->setValue(drawing->activeLayer);
    // The proposed target is the next layer; on the last layer it is that layer itself.
    d.layerNrTo1->setValue(std::min(drawing->activeLayer + 1, layers::count - 1));
    if (!d.accepted()) return;

    layerTranslator translator;
    QStringList block{"{", " layerTranslator t;"};
    for (const auto& [from, to] : pairs) {
        if (from->value() < 0) continue;
        translator.mapLayer(from->value(), to->value());
        const auto layer = [this](layerEntry* chosen) { return macroLayer(*drawing, chosen->value()); };
        block << " t." + macroCall("mapLayer", layer(from), layer(to)) + ";";
    }
    // Still just the two opening lines, so no pair was in use: nothing is changed or recorded.
    if (block.size() == 2) return;
    block << " " + onDrawing("mapLayer(&t)") << "}";
    // The lambda owns a copy of the translator and is mutable because mapLayer takes a pointer to
    // it that is not const.
    changeCells(
        *drawing, [=, this]() mutable { drawing->mapLayer(&translator); }, block);
}

// --- Measuring ---

// The worker measures beside the dialog, which ends that when it closes.
void razive::layerDensity() {
    // Only a test: the lock is given back at once, and the worker measures later without it being
    // held here.
    if (!drawing->mutexReadTryLock()) return;  // it changes
    drawing->mutexReadUnlock();
    parameterDialog<Ui::layerDensityDialog> d(this);
    d.layerNr->setValue(drawing->activeLayer);
    // Shared with the worker, which may still write the result after the dialog has closed.
    const auto density = std::make_shared<double>();
    connect(d.densityCalc, &QPushButton::clicked, &d, [&] {
        if (!d.namesLayers()) return;
        *density = qQNaN();
        // Layer and merge are read here, in the GUI thread, so the worker touches no widget.
        const auto measure = [=, this, layer = d.layerNr->value(), merge = d.merge->isChecked()] {
            *density = drawing->currentCell->getDensityLayer(layer, merge);
        };
        d.densityCalc->setEnabled(!workThread->startOperation(operations::look, measure));
        if (!d.densityCalc->isEnabled()) d.densityValue->clear();
    });
    connect(workThread, &QThread::finished, &d, [&] {
        // The disabled button marks a running measurement. If it is enabled, the worker has
        // finished something else. A result of 0.25 is shown as 25.000 %, one that is not finite
        // as "-".
        if (d.densityCalc->isEnabled() || workThread->isWorking()) return;
        d.densityValue->setText(std::isfinite(*density) ? QString::number(100 * *density, 'f', 3) + " %" : "-");
        d.densityCalc->setEnabled(true);
    });
    d.exec();
    if (!d.densityCalc->isEnabled()) workThread->abortOperation();
}

// --- Combining ---

void razive::booleanOnLayer() {
    parameterDialog<Ui::boolOnLayerDialog> d(this);
    const auto overwrites = [&d] {
        return d.layerResult->value() == d.layerA->value() || d.layerResult->value() == d.layerB->value();
    };
    const auto checkDelete = [&] {
        // The result layer is emptied before the operation reads A and B, so deleting must be
        // impossible when it is one of them.
        if (overwrites()) d.deleteLayer->setChecked(false);
        d.deleteLayer->setEnabled(!overwrites());
    };
    d.frames->hide();
    d.layerA->setValue(1);
    d.layerB->setValue(2);
    d.layerResult->setValue(drawing->activeLayer);
    checkDelete();
    for (layerEntry* layer : {d.layerA, d.layerB, d.layerResult})
        connect(layer, &layerEntry::valueChanged, &d, checkDelete);
    // The operations at index 0 to 4 use both layers; from 5 on, layer B is disabled.
    constexpr int lastOfTwoLayers = 4;
    connect(d.boolOperation, &QComboBox::currentIndexChanged, &d,
            [&d](int operation) { d.layerB->setEnabled(operation <= lastOfTwoLayers); });
    if (!d.accepted()) return;
    // Asked before the deletion below, so that a busy worker does not leave an emptied layer
    // without a new result.
    if (workThread->isRunning()) return showStatus(drawingField::tr("Error: Operation in progress. Please wait!"));

    const int a = d.layerA->value(), b = d.layerB->value(), result = d.layerResult->value();
    const int nx = d.nx->value(), ny = d.ny->value(),
              border = d.noMerge->isChecked() ? 1
                       : d.merge->isChecked() ? 2
                                              : 0;
    const QString operation = d.boolOperation->currentText();
    if (d.deleteLayer->isChecked() &&
        !changeCurrentCell(*drawing, [&] { drawing->currentCell->deleteLayer(result); },
                           {onDrawing(macroCall("currentCell->deleteLayer", macroLayer(*drawing, result)))}))
        return;
    const auto layer = [this](int n) { return macroLayer(*drawing, n); };
    const QString other = d.layerB->isEnabled() ? layer(b) : QString::number(b);
    QStringList more{macroLiteral(operation)};
    // Zeros at the end are dropped from the macro text: 2, 0, 0 leaves the 2, while 0, 0, 1 stays
    // whole because the border comes last.
    for (int value : {nx, ny, border}) more << QString::number(value);
    while (more.last() == "0") more.removeLast();
    workThread->startOperation(
        operations::boolOnLayer, [=, this] { booleanTool->boolOnLayer(a, b, result, operation, nx, ny, border); },
        "razive->booleanTool->" + macroCall("boolOnLayer", layer(a), other, layer(result), more.join(',')) + ";");
}

// --- The technology ---

void razive::technologyLayerEdit() {
    technologyLayers dialog(this);
    dialog.setRazive(this);
    dialog.exec();
}

void razive::technologyLayerNew() {
    // The last argument is one above the highest level in use: 8 if that is 7.
    editTechnologyLayer dialog(-1, drawing->userunits, layers::maxLevel() + 1);
    dialog.exec();
}
