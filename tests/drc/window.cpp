/*
 * Drives the design rule checks through a whole editor window: dialogs start them, the window's
 * worker thread runs them, and the tests read back violations, result texts, panel rows and
 * recorded macro statements. A check by dialog needs a whenAsked alive before askAndCheck, because
 * that object answers the form, and waitForCheck before the results are read. Running the recorded
 * statements as a program repeats a check without its form. Layer tables, memory limits and the
 * setup are shared by the process, so tests that change them hold an object that puts them back or
 * set them again by hand.
 */
#include "formats/layerNames.h"
#include "layoutwindow/editor.h"
#include "macro/programs.h"

#include "app/commands.h"
#include "app/guiWorkThread.h"
#include "app/widgets/doubleSpinBox.h"
#include "dialogs/layerEntry.h"
#include "drc/drc.h"
#include "drc/drcDock.h"
#include "drc/ruleTable.h"
#include "formats/mask/namedLayers.h"
#include "layers/layersOfDesign.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QScopedValueRollback>
#include <QStatusBar>
#include <QTemporaryDir>
#include <QTest>

// The rule checks as the window offers them.

namespace {

struct ruleWindow : editor {
    // The base class is built first, so window exists by the time these two are taken from it.
    // Both are plain pointers, for use only as long as the window lives.
    drc* rules = window->drcTool;
    drcWidget* panel = window->findChild<drcWidget*>();

    std::vector<drcErrorItem> violations() const { return rules->violations.all(); }
    void waitForCheck() {
        serveUntil([&] { return !window->workThread->isRunning(); });
        // The end of the thread is not enough: signals sent across threads wait in the event
        // queue, and this round delivers the last of them.
        QApplication::processEvents();
    }
};

// Something that breaks each rule for lengths of 1000 and the layers 1 and 2.
void drawFaults(ruleWindow& w) {
    cell* c = w.drawing->currentCell;
    // The boxes span 0 to 200, 300 to 500 and 350 to 550: each is too small, the first two are
    // only 100 apart, and the last two overlap.
    for (int x : {0, 300, 350}) c->addBox(x, 0, 200, 200, 1);
    c->addBox(100, 100, 300, 300, 2);
    c->addText(1, QPoint(7, 7), "label");
    // The outline goes in at (0, 6000), runs round a hole of 1000 by 1000 and returns the same
    // way, so a single closed line describes a shape with a hole.
    const pointArray holed{{0, 5000},    {3000, 5000}, {3000, 8000}, {0, 8000},    {0, 6000}, {1000, 6000},
                           {1000, 7000}, {2000, 7000}, {2000, 6000}, {1000, 6000}, {0, 6000}, {0, 5000}};
    // The notch from x = 11300 to 11700 is 400 wide and 1500 deep, while the shape around it is
    // large enough.
    const pointArray notched{{10000, 0},    {13000, 0},    {13000, 3000}, {11700, 3000}, {11700, 1500},
                             {11300, 1500}, {11300, 3000}, {10000, 3000}, {10000, 0}};
    for (const pointArray& outline : {holed, notched}) c->addPolygon(outline, 1);
    c->addCircle(1, QPoint(20000, 0), 2000, 32);
    // These boxes are wide enough themselves; the gap from 33000 to 33500 is the fault. The box on
    // layer 2 below starts 500 after the second one ends.
    for (int x : {30000, 33500}) c->addBox(x, 0, 3000, 3000, 1);
    c->addBox(37000, 0, 500, 500, 2);
    c->addPath({{40000, 0}, {44000, 0}, {44000, 3000}, {42000, 3000}, {42000, -3000}}, 1, 0);  // crosses itself
}

// Answers any form of a rule: lengths of zero become 1 μm, which is 1000 in the drawing, and other
// lengths keep what the form proposes. Where the first two layers are the same, the second becomes
// 2, so that a rule between layers has two different ones to compare.
void enterFaultyValues(QDialog* form) {
    for (auto* length : form->findChildren<doubleSpinBox*>())
        if (length->value() == 0) length->setValue(1);
    const auto layers = form->findChildren<layerEntry*>();
    if (layers.size() > 1 && layers[0]->value() == layers[1]->value()) layers[1]->setValue(2);
    form->accept();
}

// For each rule with a check: run it by its form, keep what it found and recorded, then run the
// recorded statements and expect the same violations. A new entry in the rule table is covered
// without a change here, provided that drawFaults holds something that breaks it.
TEST(ruleCommands, checkRecordAndReplay) {
    const keptLayers table;  // the window has gone when it is put back
    ruleWindow w;
    drawFaults(w);
    layers::num[1].setName("GOLD");
    for (const ruleCommand& rule : ruleTable()) {
        if (!rule.check) continue;
        SCOPED_TRACE(rule.names);
        w.rules->violations.clear();
        // Called only for its effect: statements recorded so far are taken away, so that the two
        // counted below belong to this check.
        w.recorded();
        {
            const whenAsked accept(enterFaultyValues);
            w.rules->askAndCheck(rule.command);
        }
        w.waitForCheck();
        auto found = w.violations();
        // An assertion rather than an expectation, as found[0] is read next and an empty list
        // would have no such item.
        ASSERT_FALSE(found.empty());
        EXPECT_TRUE(found[0].name.contains("GOLD"));
        if (rule.kind) {
            EXPECT_EQ(w.rules->getViolationType(0), rule.kind);
        }
        const QStringList statements = w.recorded();
        EXPECT_EQ(statements.size(), 2) << statements.join('\n').toStdString();

        const auto markers = [&w] { return w.drawing->currentCell->usedCells(); };
        const qsizetype marked = markers().size();
        // Sets a different name before the replay. The violations must still carry their own, so
        // the recorded statements may not depend on the name that happens to be in force.
        w.rules->nameRule("another");
        w.drawing->mutexChangeLock();  // a picture may be on its way
        const program replay("int main(){" + statements.join(' ') + "}", {}, w.window);
        EXPECT_EQ(replay.report.find("Executing abort."), std::string::npos) << replay.report;
        w.drawing->mutexChangeUnlock();
        // Where it is replayed, the layer may have another name.
        for (drcErrorItem& item : found) item.name.replace("GOLD", "1").replace("layer 2", "2");
        // The list was not cleared before the replay, so equality also shows that the second run
        // replaces the first one's violations instead of adding to them. The number of used cells
        // must stay the same for the markers likewise.
        EXPECT_EQ(w.violations(), found);
        EXPECT_EQ(markers().size(), marked);
    }
}

TEST(ruleCommands, showTheirMarkersWhicheverLayersAreOutOfSight) {
    const keptLayers table;
    ruleWindow w;
    w.drawing->currentCell->addBox(0, 0, 200, 200, 1);
    const auto checkByDialog = [&] {
        const whenAsked accept(enterFaultyValues);
        w.rules->askAndCheck(commands::minimumSize);
        w.waitForCheck();
    };
    // The layers of this drawing have to be at hand while the flags are read; the object sees to
    // that until the lambda returns. A layer counts as seen only if it is both visible and
    // enabled.
    const auto isSeen = [&](int layer) {
        const layersOfDesign::atHand own(w.drawing);
        return layers::at(layer).visible && layers::at(layer).enabled;
    };
    checkByDialog();
    const QString recorded = w.recorded().join(' ');
    for (const bool isRecorded : {false, true})
        for (void (razive::*reduce)() : {&razive::disableUnusedLayers, &razive::hideUnusedLayers}) {
            // Without the old markers, layer 0 is unused again, and the next call takes it out of
            // sight together with layer 2, which has no shapes either.
            w.rules->clearDRCgui();
            (w.window->*reduce)();
            for (const bool isAgain : {false, true}) {
                // The second round hides layer 0 by hand while its markers exist. A check that
                // shows the layer only when it makes the first marker would fail here.
                if (isAgain) {  // the markers stay as they are
                    const layersOfDesign::atWork button(*w.drawing, layersOfDesign::work::setUp);
                    layers::num[0].visible = false;
                }
                EXPECT_FALSE(isSeen(0));
                // Both branches need the same type, so the program is cast to void; its
                // constructor has run the macro by then. Layer 2 must stay hidden, as the check
                // may bring back only the layer of its markers.
                isRecorded ? void(program("int main(){" + recorded + "}", {}, w.window)) : checkByDialog();
                EXPECT_TRUE(isSeen(0)) << isRecorded << isAgain;
                EXPECT_FALSE(isSeen(2));
            }
        }
}

// Another drawing has GOLD on the number after, and VIA where it was.
TEST(ruleCommands, recordedOnesNameTheLayerOfADrawingThatTheyFind) {
    const numberedLayers table;
    // Adds the names to the layers of the given drawing, as opening a file would, and returns the
    // number that GOLD has there.
    const auto bring = [](const ruleWindow& w, const QStringList& names) {
        const layersOfDesign::atWork file(*w.drawing, layersOfDesign::work::open);
        errorreport report;
        namedLayers brought(&report, nullptr);
        brought.add(names);
        return brought.known("GOLD");
    };
    ruleWindow w, other;
    w.drawing->activeLayer = bring(w, {"0", "GOLD"});
    const int there = bring(other, {"0", "VIA", "GOLD"});
    EXPECT_EQ(there, w.drawing->activeLayer + 1);
    w.recorded();
    {
        const whenAsked accept(enterFaultyValues);
        w.rules->askAndCheck(commands::minimumSize);
    }
    w.waitForCheck();
    // Only GOLD has a shape in the other drawing. Had the replay gone by the recorded number, it
    // would have checked the empty layer VIA and found no error.
    other.drawing->currentCell->addBox(0, 0, 200, 200, there);
    const program replay("int main(){" + w.recorded().join(' ') + "}", {}, other.window);
    EXPECT_TRUE(other.rules->getResult().contains("Minimum Size GOLD: 1 error"))
        << other.rules->getResult().toStdString();
}

TEST(ruleCommands, askWhetherToEndARunningCheck) {
    ruleWindow w;
    cell* part = w.drawing->addCell("part");
    part->addBox(0, 0, 10, 10, 1);
    // 30000 by 30000 copies make 900 million boxes, so that the first check is still at work when
    // the second one is asked for.
    w.drawing->currentCell->addCellrefArray(part, QPoint(0, 0), QPoint(20, 20), 30000, 30000);
    // The first answer fills in the form and starts the check. The second meets the question about
    // the running one and clicks the first button found. Naming std::function gives both the one
    // type that the list needs.
    for (const auto& answer : {std::function(enterFaultyValues), std::function([](QDialog* question) {
                                   question->findChild<QPushButton*>()->click();
                               })}) {
        const whenAsked asked(answer);
        w.rules->askAndCheck(commands::overlappingElements);
        // Goes on once the check has really begun, as an earlier request would find nothing to
        // end. The other condition keeps the loop from waiting forever if the thread is already
        // done.
        serveUntil([&] { return w.rules->isChecking || !w.window->workThread->isRunning(); });
    }
    w.waitForCheck();
    EXPECT_TRUE(w.rules->getResult().endsWith(": not completed\n"));
}

// A save goes on, as nobody would have the file otherwise.
TEST(ruleCommands, endBeforeTheMemoryDoes) {
    ruleWindow w;
    drawFaults(w);
    QStringList told;
    const auto tell = [&told](const QString& message) { told << message; };
    // With the window as context, the lambda runs in the window's thread, so told is not touched
    // by the worker. The message arrives only when events are processed, as waitForCheck does.
    QObject::connect(w.window->workThread, qOverload<QString>(&guiWorkThread::showMessage), w.window, tell);
    // No machine can keep UINT64_MAX bytes free, so the memory counts as full at once. Both limits
    // are static and stay like this until the test ends, also during the save below.
    const QScopedValueRollback<std::uint64_t> reserve(memoryLimit::reserve, UINT64_MAX), much(memoryLimit::much, 0);
    {
        const whenAsked accept(enterFaultyValues);
        w.rules->askAndCheck(commands::minimumElementDistance);
    }
    w.waitForCheck();
    EXPECT_TRUE(w.rules->getResult().contains(": not completed, "));
    EXPECT_TRUE(told.contains("Error: The memory is full."));
    const QTemporaryDir folder;
    w.window->setFileName("", folder.filePath("a.gds"));
    EXPECT_TRUE(saves(w));
}

// Two clicks, in either order of the corners.
TEST(rulePanel, takesARegionFromTheMouse) {
    ruleWindow w;
    w.drawing->resize(400, 400);
    // A fixed size and view make the pixels of the clicks below fall on known places of the
    // drawing.
    w.drawing->setView(1, 0, 0);
    w.drawing->currentCell->addBox(0, 0, 100, 100, 1);
    // An ordinary click comes first; what it selected and recorded is dropped, so that the
    // expectations below speak of the region alone.
    QTest::mouseClick(w.drawing, Qt::LeftButton, {}, QPoint(250, 150));
    w.drawing->currentCell->deselectAll();
    w.recorded();
    QTest::mouseClick(w.panel->defineRegion, Qt::LeftButton);
    EXPECT_EQ(w.drawing->mode, 705);
    // The click with Shift in the middle must not count as a corner: with it, the region would
    // reach to the pixel (9, 9).
    for (const auto& [key, place] :
         {std::pair(Qt::NoModifier, QPoint(300, 100)), std::pair(Qt::ShiftModifier, QPoint(9, 9)),
          std::pair(Qt::NoModifier, QPoint(150, 250))})
        QTest::mouseClick(w.drawing, Qt::LeftButton, key, place);
    EXPECT_NE(w.drawing->mode, 705);
    EXPECT_FALSE(w.drawing->currentCell->selectedElement(nullptr));
    // Pixels count downwards and the drawing upwards, so the later click at (150, 250) is the
    // lower left corner and becomes min, although it came second.
    const QPoint a = w.drawing->getDUnits(QPoint(150, 250)), b = w.drawing->getDUnits(QPoint(300, 100));
    EXPECT_EQ(
        w.recorded(),
        (QStringList{"razive->drcTool->setRegionMode();", "{ point min,max;", "min.set(" + drawingField::str(a) + ");",
                     "max.set(" + drawingField::str(b) + ");", "razive->drcTool->setCheckRegion(min,max);}"}));
    QApplication::processEvents();
    EXPECT_TRUE(w.panel->drcRegion->isChecked());
}

TEST(rulePanel, showsViolationsAndTheirPlaces) {
    ruleWindow w;
    w.drawing->resize(1000, 800);
    w.rules->addViolation("Width", 0.5, QPoint(100, 50), QPoint(2000, 150), 1);
    w.rules->addViolation("Kind", 0, QPoint(0, 0), QPoint(0, 0), 21, 7);
    QApplication::processEvents();
    const QAbstractItemModel* rows = w.panel->violationList->model();
    const auto text = [&](int row) { return rows->index(row, 0).data().toString(); };
    ASSERT_EQ(rows->rowCount(), 2);
    // The value follows the name only if it is not zero, as the second row shows.
    EXPECT_EQ(text(0), "Width =0.5");
    EXPECT_EQ(text(1), "Kind");

    emit w.panel->violationList->clicked(rows->index(0, 0));
    EXPECT_EQ(w.drawing->framed, QLine(100, 50, 2000, 150));
    double scale;
    int x, y;
    w.drawing->getView(&scale, &x, &y);
    EXPECT_DOUBLE_EQ(scale, 0.1);
    // The view is centred on the middle of both points: (100 + 2000) / 2 = 1050 and (50 + 150) / 2
    // = 100.
    EXPECT_EQ(QPoint(x, y), QPoint(1050, 100));

    w.panel->violationList->setCurrentIndex(rows->index(0, 0));
    QKeyEvent scrolls(QEvent::ShortcutOverride, Qt::Key_Down, {});
    // Events are created as accepted, so this one is set to ignored first; only the list can then
    // have accepted it. By accepting, it gets the key as an ordinary press, before a shortcut
    // takes it.
    scrolls.ignore();
    QApplication::sendEvent(w.panel->violationList, &scrolls);
    EXPECT_TRUE(scrolls.isAccepted()) << "the canvas takes the key";
    QTest::keyClick(w.panel->violationList, Qt::Key_Down);
    w.drawing->getView(&scale, &x, &y);
    EXPECT_EQ(QPoint(x, y), QPoint(0, 0));
    // A line of no length is still a frame: it stays until the mouse is pressed in the drawing.
    EXPECT_EQ(w.drawing->framed, QLine(0, 0, 0, 0));
    QTest::mousePress(w.drawing, Qt::LeftButton);
    QTest::mouseRelease(w.drawing, Qt::LeftButton);
    EXPECT_FALSE(w.drawing->framed);

    // Each double click moves the status one step on, from 0 to 1, then 2, and back to 0.
    for (int status : {1, 2, 0}) {
        emit w.panel->violationList->doubleClicked(rows->index(0, 0));
        EXPECT_EQ(w.rules->getViolationStatus(0), status);
    }
    w.rules->clearViolationView();
    w.rules->addViolation("New", 0, {}, {});
    QApplication::processEvents();
    ASSERT_EQ(rows->rowCount(), 1);
    EXPECT_EQ(text(0), "New");
}

TEST(rulePanel, followsTheSettings) {
    ruleWindow w;
    w.rules->setList(false);
    w.rules->setGraphical(false);
    w.rules->setCheckView();
    QApplication::processEvents();
    EXPECT_FALSE(w.rules->isListing() || w.rules->isGraphical());
    EXPECT_TRUE(w.panel->drcView->isChecked());
    // The click turns the listing on only if the panel has already taken over that it is off,
    // hence the events processed above.
    w.panel->drcListResults->click();
    w.panel->drcCell->click();
    EXPECT_TRUE(w.rules->isListing());
    EXPECT_FALSE(w.rules->isGraphical());
    EXPECT_EQ(w.rules->getCheckArea(), designRules::wholeCell);
}

// Places of one design say nothing about the next one, whose cell has the same name.
TEST(rulePanel, isEmptyInAnotherDesign) {
    ruleWindow w;
    const QTemporaryDir folder;
    // With the repair off, the outline keeps its crossing at (500, 500) and is saved with it. The
    // setting is on again before the file is opened, so that reading repairs the shape and counts
    // it.
    setup::defaultPolygonFixSelfintersectingPolygons = false;
    w.drawing->currentCell->addPolygon({{0, 0}, {1000, 1000}, {1000, 0}, {0, 1000}, {0, 0}}, 1);
    w.drawing->saveFile(folder.filePath("a.gds"));
    setup::defaultPolygonFixSelfintersectingPolygons = true;
    w.rules->noElementOnLayer(1);
    EXPECT_EQ(w.rules->errorCount, 1);
    w.drawing->openFile(folder.filePath("a.gds"));
    EXPECT_EQ(w.rules->errorCount, 0);
    EXPECT_EQ(w.rules->getResult(), "");
    EXPECT_TRUE(w.violations().empty());

    // Nothing is left of the crossing that the file has.
    w.rules->noSelfintersectionOnLayer(1);
    EXPECT_TRUE(
        w.rules->getReport().contains("no errors, self-intersections that were repaired when the file was read: 1"))
        << w.rules->getReport().toStdString();
    layoutDesign alone;  // without a window
    alone.openFile(folder.filePath("a.gds"));
    designRules checks(&alone);
    checks.noSelfintersectionOnLayer(1);
    EXPECT_TRUE(checks.getResult().endsWith("when the file was read: 1\n"));
}

TEST(rulePanel, showsTheListOfTheOpenCell) {
    ruleWindow w;
    const QString names[] = {w.drawing->currentCell->cellName, "other"};
    w.drawing->addCell(names[1]);
    const auto sizeIn = [&](const QString& cell) {
        w.drawing->setCell(cell);
        return w.violations().size();
    };
    w.drawing->currentCell->addBox(0, 0, 5, 5, 1);
    // A box of 5 by 5 against a minimum of 10 gives two violations, and they belong to the cell
    // that is open during the check.
    w.rules->minimumSize(10, 1);
    EXPECT_EQ(sizeIn(names[1]), 0u);
    w.rules->addViolation("New", 0, {}, {});
    EXPECT_EQ(sizeIn(names[0]), 2u);
    // The first cell is open at this point. Its two violations must be found under the new name,
    // so the list may not hang on the name that the cell had when it was checked.
    w.drawing->currentCell->cellName = "renamed";
    EXPECT_EQ(sizeIn(names[1]), 1u);
    EXPECT_EQ(sizeIn("renamed"), 2u);
}

// The form begins with other ones each time.
TEST(ruleCommands, resultsNameTheValuesOfTheForm) {
    ruleWindow w;
    w.drawing->currentCell->addBox(0, 0, 5000, 5000, 1);
    const auto check = [&](bool merges) {
        const whenAsked accept([=](QDialog* form) {
            form->findChild<doubleSpinBox*>()->setValue(2.5);
            form->findChild<QCheckBox*>()->setChecked(merges);
            form->accept();
        });
        w.rules->askAndCheck(commands::minimumSize);
    };
    for (const bool merges : {false, true}) {
        check(merges);
        w.waitForCheck();
        const QString values = merges ? "2.5 μm, merge before check, mark sharp angles as error\n"
                                      : "2.5 μm, mark sharp angles as error\n";
        EXPECT_TRUE(w.rules->getResult().endsWith(": no errors, " + values)) << w.rules->getResult().toStdString();
    }
    w.rules->setCheckRegion({0, 0}, {9, 9});
    check(false);
    w.waitForCheck();
    EXPECT_TRUE(w.rules->getResult().endsWith("mark sharp angles as error, in the region only\n"));
    // The region set above still holds, yet a direct call reports neither values nor region; only
    // checks by a form add them.
    w.rules->minimumSize(2500, 1);
    EXPECT_TRUE(w.rules->getResult().endsWith(": no errors\n")) << "of a macro, which has them";

    const whenAsked accept([](QDialog* form) {
        // A box that cannot be edited ignores a text it does not offer, so only those with such a
        // choice change.
        for (QComboBox* choices : form->findChildren<QComboBox*>()) choices->setCurrentText("Maximum");
        form->accept();
    });
    w.rules->askAndCheck(commands::inside);
    w.waitForCheck();
    EXPECT_TRUE(w.rules->getResult().contains(", Maximum, 0 μm")) << w.rules->getResult().toStdString();
}

// "no errors" says little about a layer that was mistaken, or a region that was forgotten.
TEST(ruleCommands, sayWhereNothingWasChecked) {
    ruleWindow w;
    w.drawing->currentCell->addBox(0, 0, 5000, 5000, 1);
    const auto check = [&](int layer) {
        w.drawing->activeLayer = layer;
        const whenAsked accept([](QDialog* form) { form->accept(); });
        w.rules->askAndCheck(commands::noHoles);
        w.waitForCheck();
        // The result ends with a line break, so the last piece is empty and the one before it is
        // the latest line. What follows its first ": " is returned.
        return w.rules->getResult().section('\n', -2, -2).section(": ", 1).toStdString();
    };
    EXPECT_EQ(check(1), "no errors");
    EXPECT_EQ(check(2), "no errors, layer 2 is empty");
    w.rules->setCheckRegion({8000, 8000}, {9000, 9000});
    EXPECT_EQ(check(1), "no errors, in the region only, nothing on layer 1 in the region");
    w.rules->noHolesOnLayer(2);
    EXPECT_TRUE(w.rules->getResult().endsWith(": no errors\n")) << "of a macro, which may check any design";
}

// A narrow window cuts what comes later.
TEST(ruleCommands, tellWhatTheirResultLacksBeforeTheValues) {
    ruleWindow w;
    w.drawing->currentCell->addBox(0, 0, 9000, 9000, 1);
    w.drawing->currentCell->addBox(4000, 4000, 1000, 1000, 2);
    // Leaves one violation in the list. The enclosure check finds none, as the inner box is 4000
    // away from each edge, but its message has to mention the one that is still listed.
    w.rules->noElementOnLayer(2);
    w.drawing->activeLayer = 1;
    const whenAsked accept(enterFaultyValues);
    w.rules->askAndCheck(commands::enclosure);
    w.waitForCheck();
    const QString told = w.window->statusBar()->toolTip();
    EXPECT_TRUE(told.contains(", no errors (violations in the list: 1) (without shapes that")) << told.toStdString();
    EXPECT_TRUE(told.contains("), 1 μm")) << told.toStdString();
}

TEST(violationFile, getsItsEnding) {
    ruleWindow w;
    const QTemporaryDir folder;
    // The dialog gets a name without an ending; the file is expected with one.
    const whenAsked typed([&](QDialog* dialog) { acceptFile(dialog, folder.filePath("errors")); });
    w.rules->saveViolationList();
    EXPECT_TRUE(QFile::exists(folder.filePath("errors.razive")));
}

TEST(violationFile, comesBackAsItWas) {
    ruleWindow w;
    const QTemporaryDir folder;
    // The sum differs from 0.3 in its last digits, so it comes back equal only if it is written
    // with full precision. The backslash at the end of the name would swallow the closing quote if
    // it were not escaped.
    w.rules->addViolation("a\\", 0.1 + 0.2, QPoint(-5, 7), QPoint(1, 2), 26, 2);
    // If the quote in this name ended the string, the rest would run as a statement and empty the
    // list during loading.
    w.rules->addViolation("\"); razive->drcTool->clearViolationView(); (\"\n'", 1e-7, {}, {}, 1);
    const auto saved = w.violations();
    w.rules->saveViolationList(folder.filePath("list.razive"));
    w.rules->violations.clear();
    w.window->executeMacro(folder.filePath("list.razive"), "");
    w.waitForCheck();
    EXPECT_EQ(w.violations(), saved);
    EXPECT_EQ(w.rules->getViolationStatus(0), 2);

    // From a macro, which holds the design already.
    const program deck("int main(){razive->drcTool->clearViolationView(); razive->drcTool->loadViolationList(\"" +
                           folder.filePath("list.razive") + "\");}",
                       {}, w.window);
    EXPECT_EQ(w.violations(), saved) << deck.report;
}

}  // namespace
