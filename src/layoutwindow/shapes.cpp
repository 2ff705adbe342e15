/*
 * Runs the commands that rework, fill or search shapes, with parameters from a dialog where they
 * need some. A command that depends on a selection checks it before it opens its dialog, and a
 * cancelled dialog changes nothing. The accepted values are copied into a lambda that does the
 * work, and the same values go into the macro statement, so the two have to be altered together.
 * Shorter changes pass through changeSelection, while work that can grow large is started on
 * workThread.
 */
#include "app/guiWorkThread.h"
#include "app/statusMessages.h"
#include "app/widgets/typedNumber.h"
#include "database/cell.h"
#include "database/element.h"
#include "dialogs/messageBox.h"
#include "dialogs/selectLayer.h"
#include "design/command.h"
#include "design/recording.h"
#include "design/touchingShapes.h"
#include "drawing/drawingField.h"
#include "layoutwindow/changeSelection.h"
#include "layoutwindow/parameterDialog.h"
#include "setup/macroLiteral.h"
#include "ui_densityFillDialog.h"
#include "ui_detachHolesDialog.h"
#include "ui_fractureDialog.h"
#include "ui_modifyCornersDialog.h"
#include "ui_selectLabeledShapesDialog.h"
#include "ui_sizeadjustDialog.h"
#include "ui_slotSelectDialog.h"
#include "ui_toMeshDialog.h"

#include <algorithm>
#include <map>
#include <vector>

// Commands that rework shapes by parameters that the user types.

static QString onCell(const QString& call) { return "currentCell->" + call; }
static int written(int value) { return value; }
// Fifteen significant digits keep the recorded number close to the one used: 1234567.5 stays as it
// is, where the default of six digits would give 1.23457e+06.
static QString written(double length) { return QString::number(length, 'g', 15); }

// Calls an operation of the current cell, and records it with the same numbers.
template <typename... Parameters>
static void call(razive* window, void (cell::*work)(Parameters...), const char* name,
                 std::type_identity_t<Parameters>... values) {
    // The parameter types come from the method pointer alone, as type_identity_t keeps the values
    // out of the deduction. An int passed for a double is thus converted first, and written then
    // sees the same type as the method.
    changeSelection(
        window, [=, drawing = window->drawing] { (drawing->currentCell->*work)(values...); },
        onCell(macroCall(name, written(values)...)));
}

// The same for operations that may make millions of shapes or holes out of a single one: the worker does them.
template <typename... Parameters>
static void callInWorker(razive* window, const workOperation& operation, void (cell::*work)(Parameters...),
                         const char* name, std::type_identity_t<Parameters>... values) {
    // The lambda holds copies, since the caller's dialog may be gone when the worker gets to it;
    // currentCell is looked up only when it runs. The statement needs onDrawing here, whereas
    // changeSelection is given the onCell text alone.
    window->workThread->startOperation(
        operation, [=, drawing = window->drawing] { (drawing->currentCell->*work)(values...); },
        onDrawing(onCell(macroCall(name, written(values)...))));
}

void razive::toMeshSelect() {
    if (!warnNoSelectedShapes()) return;
    parameterDialog<Ui::toMeshDialog> d(this);
    d.addLength(d.width_, d.val1Unit, 1);
    d.addLength(d.space_, d.val2Unit, 1);
    // A width of 0 is treated like a cancelled dialog: nothing is started and no message appears.
    if (d.accepted() && d.length(d.width_) != 0)
        callInWorker(this, operations::changeSelection, &cell::toMeshSelect, "toMeshSelect", d.length(d.width_),
                     d.length(d.space_));
}

void razive::separateSelect() {
    if (!warnNoSelectedShapes()) return;
    parameterDialog<Ui::detachHolesDialog> d(this);
    for (layerEntry* layer : {d.outlineLayer, d.holeLayer}) layer->setSpezial(tr("don't generate"));
    d.outlineLayer->setValue(-1);
    d.holeLayer->setValue(drawing->activeLayer);
    if (!d.accepted()) return;
    const int outlines = d.outlineLayer->value(), holes = d.holeLayer->value();
    // Doesn't use call, because the record takes the layers as macroLayer gives them while the
    // cell gets the plain numbers.
    changeSelection(
        this, [=, this] { drawing->currentCell->detachHolesSelect(outlines, holes); },
        onCell(macroCall("detachHolesSelect", macroLayer(*drawing, outlines), macroLayer(*drawing, holes))));
}

void razive::insertSlotsSelect() {
    if (!warnNoSelectedShapes()) return;
    parameterDialog<Ui::slotSelectDialog> d(this);
    d.addLength(d.value1, d.val1Unit, 1);
    d.addLength(d.value2, d.val2Unit, 1);
    d.addLength(d.value3, d.val3Unit, 2);
    d.addLength(d.value4, d.val4Unit, 1);
    d.addLength(d.value5, d.val5Unit, 1);
    if (!d.accepted()) return;
    const int shortest = d.length(d.value4), distance = d.length(d.value2);
    // The sum is taken in 64 bits because two large lengths could overflow an int: 2000000000 +
    // 2000000000 gives 4000000000 here and passes. One of the two may be 0, but not both.
    if (shortest + std::int64_t(distance) <= 0) return messages->refuse(tr("Slots need a length or a distance!"));
    // The arguments follow the order of slotSelect, not that of the fields: value5, value4,
    // value3, value1, value2.
    callInWorker(this, operations::changeSelection, &cell::slotSelect, "slotSelect", d.length(d.value5), shortest,
                 d.length(d.value3), d.length(d.value1), distance);
}

void razive::selectLabeledShapes() {
    parameterDialog<Ui::selectLabeledShapesDialog> d(this);
    for (layerEntry* layer : {d.layerNr1, d.layerNr2}) layer->setValue(drawing->activeLayer);
    if (!d.accepted()) return;
    const int texts = d.layerNr1->value(), shapes = d.layerNr2->value();
    const QString label = d.label->text();
    // Works by label and layer, so no selection is asked for beforehand. prepareUndo has to come
    // before the selection changes, within the same piece of work.
    const auto select = [=, this] {
        drawing->prepareUndo();
        drawing->currentCell->selectLabeledShapesOnLayer(texts, label, shapes);
    };
    changeWithHistory(*drawing, select,
                      {onDrawing(onCell(macroCall("selectLabeledShapesOnLayer", macroLayer(*drawing, texts),
                                                  macroLiteral(label), macroLayer(*drawing, shapes))))});
}

// --- Corners ---

void razive::modifyCorners() {
    if (!warnNoSelectedPoints()) return;
    parameterDialog<Ui::modifyCornersDialog> d(this);
    d.addLength(d.areaInput, d.unit4);
    d.addLength(d.chamferValue, d.unit3);
    d.addLength(d.filletRoundValue, d.unit2);
    d.addLength(d.filletBezierValue, d.unit1);
    d.ratioInput->setValidator(new numberValidator(0, 100, d.ratioInput));
    // The position in this list is the page of settingsStack and also the case in the switch
    // below: filletRound is page 2 and case 2. A new type has to be added in all three places. The
    // slots refer to the list, so it must last as long as the dialog is open.
    const QList<QRadioButton*> types{d.addArea, d.chamfer, d.filletRound, d.filletBezier};
    for (QRadioButton* type : types)
        connect(type, &QRadioButton::toggled, &d, [&d, &types, type](bool on) {
            if (on) d.turnTo(d.settingsStack, int(types.indexOf(type)));
        });
    if (!d.accepted()) return;

    int spared = 0;  // a bit for each kind of corner that stays as it is
    // An unchecked box sets its bit. With angle1 and angle3 unchecked, spared is 1 + 4 = 5; with
    // all four checked it is 0 and no corner is spared.
    for (int bit = 0; const QCheckBox* angle : {d.angle1, d.angle2, d.angle3, d.angle4}) {
        if (!angle->isChecked()) spared |= 1 << bit;
        ++bit;
    }
    switch (d.settingsStack->currentIndex()) {
        case 0: {
            const int size = d.length(d.areaInput);
            // Tested only for this page, so that an unfinished ratio doesn't hold up the other
            // three types.
            if (!d.ratioInput->hasAcceptableInput())
                return messages->refuse(tr("The ratio must be a number from 0 to 100."));
            const double shape = d.ratioInput->text().toDouble();
            return changeSelection(
                this, [=, this] { drawing->currentCell->addCornerAreaSelect(size, shape, spared); },
                onCell(macroCall("addCornerAreaSelect", size, shape, spared)));
        }
        case 1:
            return call(this, &cell::chamferSelect, "chamferSelect", d.length(d.chamferValue),
                        d.chamferA->isChecked() ? 0 : 1, spared);
        case 2:
            return call(this, &cell::filletRoundSelect, "filletRoundSelect", d.length(d.filletRoundValue),
                        d.filletA->isChecked() ? 0 : 1, spared);
        case 3:
            // The fixed 0 stands where the two cases above pass the choice between their radio
            // buttons.
            return call(this, &cell::filletBezierSelect, "filletBezierSelect", d.length(d.filletBezierValue), 0,
                        spared);
    }
}

// --- Work that takes long: the worker does it and records it ---

// Whether some selected shapes of one layer may come apart when each shrinks by itself.
static bool selectionParts(const cell* c, int by) {
    // Grouped by layer because only shapes of the same layer are compared with each other. The
    // search ends at the first layer where touchingShapes finds some.
    std::map<int, std::vector<element*>> onLayers;
    for (element* e : c->elements())
        if (e->select && e->isShape()) onLayers[e->layerNum].push_back(e);
    return std::ranges::any_of(onLayers, [by](const auto& layer) { return touchingShapes(layer.second, by).any(); });
}

void razive::sizeadjustSelect() {
    if (!warnNoSelectedShapes()) return;
    parameterDialog<Ui::sizeadjustDialog> d(this);
    d.addLength(d.val, d.valUnits);
    d.addLength(d.valueX, d.valueXUnits);
    d.addLength(d.valueY, d.valueYUnits);
    // Changing to separate values starts both from the common one. The page shown at the end
    // decides which fields are read.
    connect(d.asym, &QPushButton::clicked, &d, [&d] {
        for (QLineEdit* value : {d.valueX, d.valueY}) value->setText(d.val->text());
        d.turnTo(d.stack, 1);
    });
    if (!d.accepted()) return;
    const bool same = d.stack->currentIndex() == 0;
    const int x = d.length(same ? d.val : d.valueX), y = d.length(same ? d.val : d.valueY);
    // One of the two may be 0, which sizes in a single direction; with both 0 there is nothing to
    // do or record.
    if (!x && !y) return;
    const auto size = [=, this] {
        cell* const c = drawing->currentCell;
        // Has to be found out before the sizing, which changes the shapes it looks at. The larger
        // shrinkage counts, as a positive number: x = -5 and y = 3 give 5. If both grow, the
        // search is skipped.
        const bool parts = (x < 0 || y < 0) && selectionParts(c, -std::min(x, y));
        x == y ? c->sizeadjustSelect(x) : c->sizeadjustSelect(x, y);
        if (parts)
            emit drawing->message(
                tr("Shapes that touched or overlapped may be apart now. Size Layer keeps them together."));
    };
    // The record makes the same choice as the work: equal values, even if typed separately, give
    // the form with one number, so 10 and 10 become sizeadjustSelect(10).
    changeSelection(this, size,
                    onCell(x == y ? macroCall("sizeadjustSelect", x) : macroCall("sizeadjustSelect", x, y)));
}

void razive::fracture() {
    // Ties a radio button to its size field, the method to run and the name to record. The row
    // number is also the page of settingsStack, so the rows must keep the order of the pages.
    struct kind {
        QRadioButton* button;
        QLineEdit* size;
        QLabel* unit;
        void (cell::*work)(int);
        const char* name;
    };
    if (!warnNoSelectedShapes()) return;
    parameterDialog<Ui::fractureDialog> d(this);
    const kind kinds[] = {
        {d.triangle, d.triMaxSize, d.unit3, &cell::fractureTriangleSelect, "fractureTriangleSelect"},
        {d.box, d.boxValue, d.unit2, &cell::fractureBoxSelect, "fractureBoxSelect"},
        {d.trapezoid, d.trapezoidValue, d.unit1, &cell::fractureTrapezoidSelect, "fractureTrapezoidSelect"},
    };
    for (int page = 0; const kind& k : kinds) {
        d.addLength(k.size, k.unit);
        // The page is captured by value because the counter moves on with the loop; by reference,
        // the slots would not keep their own number.
        connect(k.button, &QRadioButton::toggled, &d, [&d, page](bool on) {
            if (on) d.turnTo(d.settingsStack, page);
        });
        ++page;
    }
    if (!d.accepted()) return;
    const kind& chosen = kinds[d.settingsStack->currentIndex()];
    callInWorker(this, operations::fracture, chosen.work, chosen.name, d.length(chosen.size));
}

void razive::densityFill() {
    parameterDialog<Ui::densityFillDialog> d(this);
    d.layerNr->setValue(drawing->activeLayer);
    d.addLength(d.value1, d.val1Unit, 1.5);
    d.addLength(d.value2, d.val2Unit, 1);
    d.addLength(d.value3, d.val3Unit, 1);
    d.addLength(d.value4, d.val4Unit, 100);
    if (!d.accepted()) return;
    const int layer = d.layerNr->value();
    const double density = d.densityMin->value();
    // Collected in an array so that the lambda copies all four at once and the record reads the
    // same numbers. The order is that of the fields, value1 to value4.
    const std::array<int, 4> v{d.length(d.value1), d.length(d.value2), d.length(d.value3), d.length(d.value4)};
    workThread->startOperation(
        operations::densityFill, [=, this] { drawing->densityFill(layer, density, v[0], v[1], v[2], v[3]); },
        onDrawing(macroCall("densityFill", macroLayer(*drawing, layer), density, v[0], v[1], v[2], v[3])));
}

void razive::removeOverlap() {
    int layer = drawing->activeLayer;
    // The layer starts as the active one and the dialog writes the user's choice into it. Work and
    // record are built only after it returns true.
    if (::selectLayer::dialog(&layer, tr("Remove overlapping shapes on layer:")))
        workThread->startOperation(
            operations::removeOverlap, [=, this] { drawing->removeOverlap(layer); },
            onDrawing(macroCall("removeOverlap", macroLayer(*drawing, layer))));
}

void razive::searchPattern() {
    // This guard also refuses during a macro recording, so the search doesn't start without a
    // single shape. The box then explains more than the guard's short message.
    if (warnNoSingleShapeSelected())
        workThread->startOperation(
            operations::searchPattern, [this] { drawing->searchPattern(); }, onDrawing("searchPattern()"));
    else
        messageBox::information(this, tr("Search Pattern"),
                                tr("Please selected a single rectangle\nto define the pattern to be searched\n"
                                   "in the current displayed cell!"));
}
