/*
 * Runs commands of the window that open a dialog for their parameters, fills the dialog in from a
 * callback, and compares what comes out: the recorded macro lines, the modified flag, the messages
 * told or the state of the worker. The answer has to be set up before the command is called,
 * because the dialog opens inside that call. Commands may hand their work to the worker thread, so
 * the tests that let them finish wait for it before they look at the results.
 */
#include "editor.h"

#include "app/guiWorkThread.h"
#include "dialogs/layerEntry.h"

#include <QCheckBox>
#include <QComboBox>
#include <QLabel>
#include <QLineEdit>
#include <QRadioButton>
#include <QSpinBox>

// Commands that ask for their parameters, by what they record.

namespace {

// One case: the command, what is filled in before OK is pressed, and the macro lines expected, one
// string per line.
struct asked {
    void (razive::*command)();
    std::function<void(QDialog*)> answer;
    QStringList recorded;
};

// The field is found by its object name and used unchecked, so a renamed field in a dialog crashes
// the test instead of failing it.
void set(QDialog* dialog, const char* field, const char* text) { dialog->findChild<QLineEdit*>(field)->setText(text); }
// Takes check boxes, radio buttons and push buttons alike. A click toggles a check box, and does
// nothing on a disabled button.
void press(QDialog* dialog, const char* button) { dialog->findChild<QAbstractButton*>(button)->click(); }

const QString currentCell = "razive->drawing->currentCell->";

// Lengths typed into the dialogs are recorded times 1000: 1.5 becomes 1500, 20 becomes 20000 and
// -0.1 becomes -100. The ratio is no length and stays as it is, and "2,25" shows that a comma is
// taken as the decimal point.
TEST(parameters, lengthsAreRecordedInDatabaseUnits) {
    // Accepts what the dialog proposes, so these cases also fix the proposed values.
    const auto ok = [](QDialog*) {};
    const asked cases[] = {
        {&razive::toMeshSelect, ok, {currentCell + "toMeshSelect(1000,1000);"}},
        {&razive::separateSelect, ok, {currentCell + "detachHolesSelect(-1,1);"}},
        {&razive::insertSlotsSelect, ok, {currentCell + "slotSelect(1000,1000,2000,1000,1000);"}},
        {&razive::selectLabeledShapes,
         [](QDialog* d) { set(d, "label", "a\"b"); },
         {currentCell + "selectLabeledShapesOnLayer(1,\"a\\\"b\",1);"}},
        {&razive::modifyCorners,
         [](QDialog* d) { set(d, "ratioInput", "2,25"); },
         {currentCell + "addCornerAreaSelect(1000,2.250000,0);"}},
        {&razive::modifyCorners,
         [](QDialog* d) {
             for (const char* b : {"angle2", "angle4", "chamfer", "chamferB"}) press(d, b);
             set(d, "chamferValue", "1.5");
         },
         {currentCell + "chamferSelect(1500,1,10);"}},
        {&razive::fracture, ok, {currentCell + "fractureTriangleSelect(1000000);"}},
        {&razive::fracture,
         [](QDialog* d) {
             press(d, "trapezoid");
             set(d, "trapezoidValue", "20");
         },
         {currentCell + "fractureTrapezoidSelect(20000);"}},
        {&razive::sizeLayer, [](QDialog* d) { set(d, "val", "-0.1"); }, {"razive->drawing->sizeLayer(1,-100);"}},
        {&razive::mapLayer,
         [](QDialog* d) { d->findChild<layerEntry*>("layerNrFrom4")->setValue(7); },
         {"{", " layerTranslator t;", " t.mapLayer(1,2);", " t.mapLayer(7,1);", " razive->drawing->mapLayer(&t);",
          "}"}},
        {&razive::sizeadjustSelect, ok, {currentCell + "sizeadjustSelect(1000);"}},
        {&razive::sizeadjustSelect,
         [](QDialog* d) {
             press(d, "asym");
             set(d, "valueX", "0");
         },
         {currentCell + "sizeadjustSelect(0,1000);"}},
        {&razive::booleanOnLayer,
         [](QDialog* d) {
             // The box can't be ticked before a result layer is chosen. The order matters: pressed
             // before setValue(3), the click would be lost and no deleteLayer(3) recorded.
             EXPECT_FALSE(d->findChild<QCheckBox*>("deleteLayer")->isEnabled());
             d->findChild<layerEntry*>("layerResult")->setValue(3);
             press(d, "deleteLayer");
             d->findChild<QComboBox*>()->setCurrentText("A-B");
             d->findChild<QSpinBox*>("ny")->setValue(5);
         },
         {currentCell + "deleteLayer(3);", "razive->booleanTool->boolOnLayer(1,2,3,\"A-B\",0,5);"}},
        {&razive::removeOverlap, ok, {"razive->drawing->removeOverlap(1);"}},
    };
    for (const asked& c : cases) {
        editor e;
        e.box(20000)->selectAll();
        {
            whenAsked answer([&](QDialog* d) {
                c.answer(d);
                press(d, "OK");
            });
            (e.window->*c.command)();
        }
        // The command may return while the worker is still busy, and only then are the record and
        // the modified flag final.
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        EXPECT_EQ(e.recorded(), c.recorded);
        // For one plain box without a label these three have nothing to do. They are recorded all
        // the same, but must not mark the design as modified.
        const bool findsNothing = c.command == &razive::selectLabeledShapes || c.command == &razive::separateSelect ||
                                  c.command == &razive::removeOverlap;
        EXPECT_NE(e.drawing->modified(), findsNothing);
    }
}

// By the worker and by the window itself.
TEST(parameters, shapesThatCommandsCannotTreatAreTold) {
    const struct {
        void (razive::*command)();
        bool isLine;
        const char* told;
    } cases[] = {
        {&razive::fracture, false, "Shapes that can't be treated stay as they were: 1"},
        {&razive::roundSelect, false, "Shapes that can't be treated stay as they were: 1"},
        {&razive::modifyCorners, true, "Texts and paths without a width stay as they were: 2"},
    };
    for (const auto& [command, isLine, expected] : cases) {
        editor e;
        if (isLine) {
            e.drawing->currentCell->addPath({{0, 0}, {3000, 0}}, 1);
            e.drawing->currentCell->addText(1, {0, 0}, "a");
        } else {
            // A sliver 3000 long and only 2 high, which neither fracturing nor rounding can treat.
            e.drawing->currentCell->addBox(0, 0, 3000, 2, 1);
        }
        e.drawing->currentCell->selectAll();
        QStringList told;
        QObject::connect(e.drawing, &drawingField::message, [&told](const QString& text) { told << text; });
        {
            whenAsked ok("OK");
            (e.window->*command)();
        }
        serveUntil([&] { return !e.window->workThread->isRunning(); });
        EXPECT_EQ(told, QStringList(expected));
    }
}

TEST(parameters, layerDensityIsMeasuredBesideItsDialog) {
    editor e;
    // Two boxes lie on each other and one stands apart. Merged they cover 20000 of the 400 by 100
    // extent, which gives 50 %; counted twice, the double one would make it 75 %.
    for (int x : {0, 0, 300}) e.drawing->currentCell->addBox(x, 0, 100, 100, 1);
    for (const bool waits : {true, false}) {
        const whenAsked answer([waits](QDialog* d) {
            press(d, "merge");
            press(d, "densityCalc");
            const auto* value = d->findChild<QLabel*>("densityValue");
            // Events are served while the dialog is open, so that the result can reach its label.
            // The second round closes the dialog at once and must abort the measurement.
            if (waits) serveUntil([value] { return value->text() == "50.000 %"; });
            d->reject();
        });
        e.window->layerDensity();
        EXPECT_EQ(e.window->workThread->aborted(), !waits) << "who closes it doesn't want to know any more";
    }
}

TEST(parameters, cancellingChangesNothing) {
    for (auto command : {&razive::toMeshSelect, &razive::modifyCorners, &razive::mapLayer, &razive::booleanOnLayer}) {
        editor e;
        e.box()->selectAll();
        // Clears what drawing the box may have set, so that a modified flag at the end can only
        // come from the cancelled command.
        e.drawing->setModifySaved();
        whenAsked cancel("Cancel");
        (e.window->*command)();
        EXPECT_EQ(e.recorded(), QStringList());
        EXPECT_FALSE(e.drawing->modified());
    }
}

}  // namespace
