/*
 * Edits small designs, takes the edits back and forth again, and compares text dumps, element
 * pointers or memory figures with those noted before. A test marks a step with prepareUndo ahead
 * of the edit, or hands the edit to changeCurrentCell, which does that and reports by its result
 * whether the edit went through. The fixture supplies a cell with various kinds of elements,
 * already selected. A replaced operator new shares one countdown with the tests about missing
 * memory, so these set it shortly before the call under test and switch it off before they
 * compare.
 */
#include "design.h"

#include "database/polygon.h"
#include "design/cellState.h"
#include "design/command.h"

#include <QMimeData>
#include <gtest/gtest.h>

#include <atomic>
#include <cstdlib>
#include <functional>
#include <new>
#include <random>
#include <thread>

static std::atomic<int> untilMemoryEnds = -1;  // allocations; below zero it never does

// With a count of 2 two requests succeed and the third one throws. That failing request also takes
// the count from 0 to -1, so memory is there again afterwards and the code that handles the
// exception can allocate.
void* operator new(std::size_t size) {
    if (untilMemoryEnds < 0 || untilMemoryEnds-- != 0)
        if (void* const memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
// Both forms have to end in free, because the memory comes from malloc above.
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

namespace {

// The cell "chip" gets a box, a polygon, a path, a text, a reference and an array, the last two
// placing "part". Tests rely on these six elements and on the names.
struct edited : design {
    edited() {
        cell* part = make("part");
        part->addBox(QRect(QPoint(0, 10), QPoint(10, 0)), 3);
        // It has to be the current cell before anything is drawn, as the shapes below go there and
        // not into "part".
        setCell(make("chip"));
        at({{0, 0}, {100, 50}}).box();
        at({{0, 0}, {100, 0}, {50, 90}}).polygon();
        at({{5, 5}, {5, 200}, {80, 200}}).path();
        at({{7, 7}}).text("label");
        at({{300, 300}}).cellRef("part");
        at({{500, 0}, {520, 30}}).cellrefarray("part", 3, 2);
        // Commands that work on a selection find everything selected; a test that needs less
        // deselects first.
        selectAll();
    }
};

struct command {
    const char* name;
    std::function<void(edited&)> work;
    // When false, the command runs just once, with everything selected, since a smaller selection
    // makes no case of its own.
    bool onlySelection = true;
};

// The type_identity_t keeps the values out of the deduction: their types come from the method
// alone, and a plain 30 converts to whatever it takes.
template <class... Values>
command ofCell(const char* name, void (cell::*work)(Values...), std::type_identity_t<Values>... values) {
    // The values are captured as copies because the command outlives this call. The cell is looked
    // up when the command runs, so one table serves a new design in every pass.
    return {name, [=](edited& d) { (d.currentCell->*work)(values...); }};
}

// Every command goes back and forth as a whole, whatever it touched.
TEST(undo, bringsBackTheExactDesign) {
    const command commands[] = {
        {"move",
         [](edited& d) {
             d.at({{5, 7}}).move();
         }},
        {"copy",
         [](edited& d) {
             d.at({{0, 0}, {1000, 0}}).copy();
         }},
        {"mirror",
         [](edited& d) {
             d.at({{0, 0}, {0, 10}}).mirror();
         }},
        {"copyMirror",
         [](edited& d) {
             d.at({{0, 0}, {0, 10}}).copyMirror();
         }},
        {"rotate",
         [](edited& d) {
             d.at({{3, 3}}).rotate(30);
         }},
        {"scale",
         [](edited& d) {
             d.at({{0, 0}, {10, 10}, {20, 5}}).scale();
         }},
        {"cut",
         [](edited& d) {
             d.at({{-10, 20}, {400, 21}}).cut();
         }},
        {"arrayCopy",
         [](edited& d) {
             d.at({{0, 0}, {700, 900}}).arrayCopy(3, 2);
         }},
        {"alignLeft",
         [](edited& d) {
             d.at({{-40, 0}}).alignLeft();
         }},
        {"deleteSelect", [](edited& d) { d.deleteSelect(); }},
        {"mergeSelect", [](edited& d) { d.mergeSelect(); }},
        {"toPolygon", [](edited& d) { d.toPolygon(); }},
        {"toLines", [](edited& d) { d.toLines(); }},
        {"setWidth", [](edited& d) { d.setWidth(20); }},
        {"swapLayer", [](edited& d) { d.swapLayer(1, 9); }, false},
        {"box",
         [](edited& d) {
             d.at({{0, 0}, {9, 9}}).box();
         }},
        {"groupSimple", [](edited& d) { d.groupSimple(); }},
        {"group", [](edited& d) { d.group(); }},
        {"groupStructure", [](edited& d) { d.groupStructure(); }, false},
        ofCell("flatAllSelect", &cell::flatAllSelect),
        ofCell("closeToPolygonSelect", &cell::closeToPolygonSelect),
        ofCell("toPathSelect", &cell::toPathSelect),
        ofCell("roundSelect", &cell::roundSelect, 30),
        ofCell("edgeRemoveSelect", &cell::edgeRemoveSelect, 60),
        ofCell("moveToLayerSelect", &cell::moveToLayerSelect, 7),
        ofCell("toMeshSelect", &cell::toMeshSelect, 5, 20),
        ofCell("chamferSelect", &cell::chamferSelect, 5.0, 0, 0),
        ofCell("fractureTriangleSelect", &cell::fractureTriangleSelect, 10),
        ofCell("detachHolesSelect", &cell::detachHolesSelect, 3, 4),
        ofCell("sizeadjustSelect", qOverload<int>(&cell::sizeadjustSelect), 3),
        {"paste",
         [](edited& d) {
             // The other design has a "part" too, with a taller box on another layer. So the paste
             // brings a name that is taken already, and the undo has to cope with more than new
             // elements in the current cell.
             design other;
             other.make("part")->addBox(QRect(QPoint(0, 99), QPoint(10, 0)), 4);
             other.at({{1, 1}}).cellRef("part");
             other.selectAll();
             QMimeData data;
             other.writeMimeData(&data);
             d.readMimeData(&data);
         }},
    };
    enum { whole, selection, halfOfIt, points };
    for (const command& c : commands)
        for (int kept : {whole, selection, halfOfIt, points}) {
            if (kept != whole && !c.onlySelection) continue;
            SCOPED_TRACE(std::string(c.name) + " " + std::to_string(kept));
            edited d;
            // The polygon runs to (5, 5) and straight back, so it encloses nothing.
            d.currentCell->addPolygon({{0, 0}, {5, 5}, {0, 0}}, 1);  // no correct one: it goes when a cell is tidied up
            int i = 0;
            // Counted from 0, the elements with odd numbers lose their selection, so selected and
            // unselected ones alternate and their order is tested as well.
            if (kept == halfOfIt)
                for (element* e : d.currentCell->elements())
                    if (i++ % 2) e->deselectAll();
            // The rectangle cuts through shapes: of the polygon it holds (0, 0) and (100, 0) but
            // not (50, 90), of the path (5, 5) but not (5, 200). Commands meet shapes with some of
            // their points selected.
            if (kept == points) {
                d.deselectAll();
                d.currentCell->pSelect(QRect(QPoint(-1, 60), QPoint(120, -1)));
            }
            const QStringList before = d.dump();
            // This has to come before the work, since undo returns to the state found here.
            d.prepareUndo();
            c.work(d);
            const QStringList after = d.dump();
            // A command without effect would pass the comparisons below and prove nothing. With
            // part of the elements selected there may be nothing to do, so a difference is
            // demanded for the whole alone.
            if (kept == whole) {
                EXPECT_NE(after, before);
            }
            // The second round shows that going back and forth has not altered the stored states
            // themselves.
            for (int round = 0; round < 2; ++round) {
                d.undo();
                EXPECT_EQ(d.dump(), before);
                d.redo();
                EXPECT_EQ(d.dump(), after);
            }
            EXPECT_TRUE(d.modified());
        }
}

// The selection is another one each time.
TEST(undo, goesThroughAllStatesOfACell) {
    // The fixed seed gives the same sequence in every run, so a failure can be repeated.
    std::mt19937 random(5);
    edited d;
    // Twelve states have eleven edits between them; the loop ends at the last state before it
    // would make another one.
    QStringList states[12];
    for (QStringList& state : states) {
        // About two thirds of the elements are deselected. The selection is part of the state
        // noted next, so it must come back too.
        for (element* e : d.currentCell->elements()) random() % 3 ? e->deselectAll() : e->selectAll();
        state = d.dump();
        if (&state == std::end(states) - 1) break;
        const auto edit = random() % 4;
        d.prepareUndo();
        switch (edit) {
            case 0:
                d.at({{0, 0}, {int(random() % 100), 9}}).move();
                break;
            case 1:
                d.deleteSelect();
                break;
            case 2:
                d.at({{0, 0}, {int(random() % 100), 9}}).copy();
                break;
            default:
                // The added 1 keeps the box from having no width when the random number is 0.
                d.at({{0, 0}, {1 + int(random() % 100), 9}}).box();
        }
    }
    for (int round = 0; round < 3; ++round) {
        // The design is in states[11] at first, so the first undo leads to states[10] and the
        // eleventh to states[0], where nothing is left to take back.
        for (int i = 10; i >= 0; --i) {
            d.undo();
            EXPECT_EQ(d.dump(), states[i]) << i;
        }
        EXPECT_FALSE(d.canUndo());
        for (int i = 1; i < 12; ++i) {
            d.redo();
            EXPECT_EQ(d.dump(), states[i]) << i;
        }
    }
}

// It keeps no copies of what is selected while others are added.
TEST(undo, givesTheSelectionBack) {
    edited d;
    const std::vector<element*> all = d.currentCell->selection();
    const auto add = [&] { d.at({{0, 0}, {9, 9}}).box(); };
    // No prepareUndo is needed here: changeCurrentCell marks the step itself, and the undo below
    // depends on that.
    ASSERT_TRUE(changeCurrentCell(d, add, {}));
    d.deselectAll();
    d.undo();
    // The pointers are compared, not the contents. The elements have to be the same objects as
    // before, and selected again.
    EXPECT_EQ(d.currentCell->selection(), all);
    d.redo();
    // Redo returns to what undo found, and by then everything had been deselected.
    EXPECT_TRUE(d.currentCell->selection().empty());
}

// A script deletes and moves without a word what the last edit left alone.
TEST(undo, bringsBackWhatNobodyPrepared) {
    edited d;
    d.deselectAll();
    // With one element selected, the prepared move touches that one and leaves the others alone.
    d.currentCell->firstElement->thisElement->select = true;
    const QStringList before = d.dump();
    const auto move = [&] { d.at({{0, 0}, {5, 5}}).move(); };
    ASSERT_TRUE(changeCurrentCell(d, move, {}));
    d.selectAll();
    // Here the move is called directly and for everything, so it changes elements of which the
    // step above had no reason to keep a copy.
    move();
    d.currentCell->firstElement->thisElement->layerNum = 9;
    const QStringList moved = d.dump();
    d.undo();
    // One undo takes back the prepared move and the direct changes after it, as there is no step
    // between them.
    EXPECT_EQ(d.dump(), before);
    d.redo();
    EXPECT_EQ(d.dump(), moved);
    d.deleteSelect();
    d.undo();
    EXPECT_EQ(d.dump(), before);
    d.redo();
    // The deletion was not prepared either. Redo leads to the empty cell that the last undo found,
    // no longer to the moved one.
    EXPECT_EQ(d.currentCell->countElements(), 0);
}

// A step belongs to the cell it was made in. If the current cell is exchanged directly, undo must
// leave both cells alone.
TEST(undo, staysInItsCell) {
    edited d;
    d.prepareUndo();
    d.deleteSelect();
    d.currentCell = d.make("other");  // as a macro can
    const QStringList now = d.dump();
    d.undo();
    EXPECT_EQ(d.dump(), now);
}

// To look at other cells is no change.
TEST(undo, waitsWhileAnotherCellIsShown) {
    // The flag keeps tells whether the step of the first cell is still there on the way back to
    // it. Drawing in the other cell ends it, and so does deleting a cell that the stored state
    // needs.
    const struct {
        const char* name;
        std::function<void(edited&)> work;
        bool keeps;
    } visits[] = {
        {"looks", [](edited&) {}, true},
        {"undoes", [](edited& d) { d.undo(); }, true},
        {"selects", [](edited& d) { selectInDesign(d, [&d] { d.selectAll(); }, {}); }, true},
        {"finds nothing to delete", [](edited& d) { changeCurrentCell(d, [&d] { d.deleteSelect(); }, {}); }, true},
        {"makes a cell", [](edited& d) { changeWithoutUndo(d, [&d] { d.newCell(); }, {}); }, true},
        {"draws", [](edited& d) { changeCurrentCell(d,
                                                    [&d] {
                                                        d.at({{0, 0}, {9, 9}}).box();
                                                    },
                                                    {}); }, false},
        {"changes the first one",
         [](edited& d) {
             // The first cell is changed here while it isn't shown. Its step stays, and undo takes
             // this move back together with the earlier one.
             d.lockForCall();
             d.findCell("chip")->moveSelect(QPoint(3, 3));
             d.unlockAfterCall();
         },
         true},
        {"deletes what the first one places",
         [](edited& d) { changeWithoutUndo(d, [&d] { d.deleteCell(d.findCell("part")); }, {}); }, false},
    };
    for (const auto& visit : visits)
        for (const bool isInPlace : {false, true}) {
            SCOPED_TRACE(std::string(visit.name) + (isInPlace ? " in place" : ""));
            edited d;
            // The pointer is kept because currentCell changes below, while the dumps are about
            // this cell.
            cell* const chip = d.currentCell;
            d.make("other");
            d.deselectAll();
            chip->firstElement->thisElement->select = true;
            const QString before = d.dump(chip);
            const auto move = [&d] { d.at({{0, 0}, {5, 5}}).move(); };
            changeCurrentCell(d, move, {});
            // Enters the first reference found in the cell, to edit what it places.
            const auto enter = [&] {
                for (element* e : chip->elements())
                    if (e->isCellref()) return d.EIP_Down(e);
            };
            // There are two ways to leave the cell: into a placed one, or to another by name.
            // Entering runs in changeWithoutUndo so that it makes no step.
            isInPlace ? void(changeWithoutUndo(d, enter, {})) : void(d.setCellGui("other"));
            ASSERT_NE(d.currentCell, chip);
            EXPECT_FALSE(d.canUndo());
            visit.work(d);
            // If the step is gone, undo must do nothing, so the cell is compared with what the
            // visit left and not with the state before the move.
            const QString now = d.dump(chip);
            d.setCellGui("chip");
            EXPECT_EQ(d.canUndo(), visit.keeps);
            changeWithoutUndo(d, [&d] { d.undo(); }, {});
            EXPECT_EQ(d.dump(chip), visit.keeps ? before : now);
        }
}

// The name is assigned after the deletion and without notice. Undo brings the elements back but
// must not bring back the old name.
TEST(undo, keepsANameGivenSince) {
    edited d;
    cell* top = d.make("top");
    top->addCellref(d.currentCell, QPoint(0, 0));
    d.prepareUndo();
    d.deleteSelect();
    d.currentCell->cellName = "renamed";
    d.undo();
    EXPECT_EQ(d.currentCell->cellName, "renamed");
    // The reference in the other cell still points to the same object, so undo has to refill the
    // cell and not replace it.
    EXPECT_EQ(top->firstElement->thisElement->depend(), d.currentCell);
    d.redo();
    EXPECT_EQ(d.dump().filter("renamed").size(), 2) << "the cell and the reference to it";
}

TEST(undo, givesTheCurrentCellItsNameBack) {
    design other;
    // This cell has the name of the one it will be pasted into. The paste lets the newcomer keep
    // it and calls the current cell "chip_", which undo has to reverse.
    other.make("chip")->addBox(QRect(QPoint(0, 99), QPoint(10, 0)), 4);
    other.at({{1, 1}}).cellRef("chip");
    other.selectAll();
    QMimeData data;
    other.writeMimeData(&data);

    edited d;
    d.deselectAll();
    const QStringList before = d.dump();
    d.prepareUndo();
    d.readMimeData(&data);
    EXPECT_EQ(d.currentCell->cellName, "chip_");
    const QStringList pasted = d.dump();
    // Steps made after the paste must not disturb the name kept for it. In every round the new
    // step replaces the one just taken back, so the paste is the next to be undone afterwards.
    for (int round = 0; round < 3; ++round) {
        d.prepareUndo();
        d.at({{0, 0}, {10, 10}}).box();
        d.undo();
        EXPECT_EQ(d.dump(), pasted);
    }
    for (int round = 0; round < 2; ++round) {
        d.undo();
        EXPECT_EQ(d.dump(), before);
        d.redo();
        EXPECT_EQ(d.dump(), pasted);
    }
}

TEST(undo, leavesANameToWhoHasItByNow) {
    edited d;
    cell* const chip = d.currentCell;
    d.prepareUndo();
    // The name is kept with the step made just before, so the order of these two calls matters.
    d.keepNameForUndo(chip);
    chip->cellName = "given";
    // A new cell takes the name that has become free. Undo can't give it back to the first cell
    // then, or two cells would be called "chip".
    d.setCellGui(d.make("chip")->cellName);
    d.setCellGui("given");
    d.undo();
    EXPECT_EQ(chip->cellName, "given");
    d.redo();
    EXPECT_EQ(chip->cellName, "given");
    EXPECT_EQ(d.cellNames(), QSet<QString>({"noname", "part", "chip", "given"}));
}

TEST(undo, takesBackWhatFoundNoMemory) {
    edited d;
    const QStringList before = d.dump();
    // This change is undone at once and leaves a way forward, which the failing change below must
    // not cut off.
    changeCurrentCell(d, [&] { d.at({{0, 0}, {7, 7}}).box(); }, {});
    const QStringList later = d.dump();
    d.undo();
    // Marks the design as saved, so that a failed change which sets the flag would be noticed.
    d.setModifySaved();
    // Throws after the deletion, when the cell is changed already. The exception must not leave
    // changeCurrentCell: it restores the cell and returns false.
    const auto half = [&] {
        d.deleteSelect();
        throw std::bad_alloc();
    };
    EXPECT_FALSE(changeCurrentCell(d, half, {}));
    EXPECT_EQ(d.dump(), before);
    EXPECT_FALSE(d.modified());
    d.redo();
    EXPECT_EQ(d.dump(), later);
    d.undo();
    EXPECT_TRUE(changeCurrentCell(d, [&] { d.deleteSelect(); }, {})) << "the lock is free again";
}

// Wherever that is, the cell is as it was or as it shall be.
TEST(undo, leavesNoHalfCellWhereTheMemoryEnds) {
    int kept = 0, undone = 0;
    // The number of allocations grows in steps of 1 up to 8 and then faster, as 8, 10, 12, 14, 16,
    // 19. Early failures are tried one by one without a thousand runs.
    for (const bool isDeleted : {false, true})
        for (int allocations = 0; allocations < 1000; allocations += 1 + allocations / 8) {
            edited d;
            d.deselectAll();
            d.currentCell->pSelect(QRect(QPoint(-1, 60), QPoint(120, -1)));
            const QString before = d.currentCell->getMacroDump();
            d.prepareUndo();
            // The selection changes after the step was prepared, from some points to everything,
            // so undo has that to restore as well.
            d.selectAll();
            isDeleted ? d.deleteSelect() : d.at({{0, 0}, {5, 5}}).move();
            const QString after = d.currentCell->getMacroDump();
            // The count starts right before undo and is switched off before the next dump, since a
            // rest of it would otherwise strike in the test itself.
            untilMemoryEnds = allocations;
            try {
                d.undo();
            } catch (const std::bad_alloc&) {
            }
            untilMemoryEnds = -1;
            const QString now = d.currentCell->getMacroDump();
            ASSERT_TRUE(now == before || now == after) << allocations << ": " << now.toStdString();
            now == before ? undone++ : kept++;
        }
    // Both outcomes have to occur. Otherwise the tried numbers would lie wholly on one side of
    // what undo needs.
    EXPECT_GT(kept, 0);
    EXPECT_GT(undone, 0);
}

// The last memory may be used up by then, so that there is no way back.
TEST(undo, isNotNeededWhereADensityFillFindsNoMemory) {
    constexpr int many = 1'000'000;
    // The first run has ample memory and measures how many allocations a fill takes. Later runs
    // get fewer: with 1 missing, the last one fails.
    int needed = 0, ended = 0;
    for (int missing = 0; missing < 400; missing += 1 + missing / 8) {
        edited d;
        const QStringList before = d.dump();
        untilMemoryEnds = needed ? needed - missing : many;
        try {
            d.densityFill(1, 60, 5, 5, 5, 100);
            if (!needed) needed = many - untilMemoryEnds;
        } catch (const std::bad_alloc&) {
            // Nothing was prepared and nobody calls undo, so the fill itself must leave the design
            // untouched when it fails.
            EXPECT_EQ(d.dump(), before) << missing;
            ended++;
        }
        untilMemoryEnds = -1;
    }
    EXPECT_GT(ended, 10);
}

// The thread of another design may do it, when both share a stretch of the memory.
TEST(undo, copiesAShapeWhileItsPointsAreSelected) {
    polygon shape;
    std::atomic<bool> hasEnded = false;
    std::thread user([&] {
        // Sets the 19 bits 90, 180 and so on up to 1710, then clears them and begins anew. A copy
        // taken at any moment may therefore count 19 at most; more would mean it was read half
        // changed.
        for (int i = 0; i < 300000; ++i) i % 20 ? shape.pointSelect.setBit(i % 20 * 90) : shape.pointSelect.clear();
        hasEnded = true;
    });
    while (!hasEnded) EXPECT_LE(polygon(shape).pointSelect.count(), 19);
    // The thread uses local variables by reference, so it has to end before they do. A thread
    // object that isn't joined would also end the program.
    user.join();
}

// A file that isn't there makes both calls return false, and the step made before must survive
// them.
TEST(undo, goesOnWhereThereIsNothingToImport) {
    edited d;
    changeCurrentCell(d, [&] { d.at({{0, 0}, {7, 7}}).box(); }, {});
    EXPECT_FALSE(d.importFile("missing.gds"));
    EXPECT_FALSE(d.updateFile("missing.gds"));
    EXPECT_TRUE(d.canUndo());
}

// Of 21 steps 20 are kept. The 25 calls of undo thus stop with the first box in place, and the
// surplus ones do nothing.
TEST(undo, goesBackTwentyChanges) {
    design d;
    for (int i = 0; i < 21; ++i) {
        d.prepareUndo();
        d.at({{0, 0}, {10 + i, 10}}).box();
    }
    bool enabled = true;
    // The signal is how a user interface learns that nothing is left to undo.
    QObject::connect(&d, &drawingField::undoEnable, [&](bool on) { enabled = on; });
    for (int i = 0; i < 25; ++i) d.undo();
    EXPECT_EQ(d.currentCell->countElements(), 1);
    EXPECT_FALSE(enabled);
    d.prepareUndo();
    d.redo();
    EXPECT_EQ(d.currentCell->countElements(), 1) << "a new change ends the way forward";
}

// A snapshot that places a deleted cell could not be restored.
TEST(undo, endsWhereADeletedCellIsNeeded) {
    edited d;
    cell* unrelated = d.make("unrelated");
    d.prepareUndo();
    d.deleteSelect();
    // No stored state places this cell, so the step outlives its deletion and the six elements
    // come back.
    d.deleteCell(unrelated);
    d.undo();
    EXPECT_EQ(d.currentCell->countElements(), 6);
    d.redo();
    // The stored state places "part". With that cell gone the step is dropped, and the cell stays
    // empty.
    d.deleteCell(d.findCell("part"));
    d.undo();
    EXPECT_EQ(d.currentCell->countElements(), 0);
}

TEST(undo, endsWithGroupsInOtherCells) {
    for (const bool elsewhere : {false, true}) {
        design d;
        cell* const other = d.addCell("other");
        for (cell* c : {d.currentCell, other}) {
            c->addBox(0, 0, 10, 10, 1);
            // The other cell gets the same pair of boxes on layer 1 when elsewhere is true.
            // Otherwise its second box is on layer 2, and there is no such pair to group.
            c->addBox(50, 0, 10, 10, c == other && !elsewhere ? 2 : 1);
            c->addBox(90, 0, 30, 10, 3);
        }
        d.currentCell->selectLayer(1);
        d.prepareUndo();
        EXPECT_EQ(d.groupGlobal(), elsewhere ? 2 : 1);
        // A step covers one cell. Once the other cell is changed too, going back would restore
        // half of the grouping, so the step has to go.
        EXPECT_NE(d.canUndo(), elsewhere);
    }
}

TEST(undo, sharesThePointsOfLargeShapes) {
    design d;
    pointArray outline;
    for (int i = 0; i < 1000; ++i) outline << QPoint(10 * i, i % 2 * 100);
    outline << QPoint(0, 1000) << outline.first();
    element* shape = d.currentCell->addPolygon(outline, 1);
    // The address of the data shows whether two shapes share their points or own a copy.
    const QPoint* points = shape->getPoints().constData();
    d.prepareUndo();
    shape->move(QPoint(1, 0));
    // The moved shape has to get points of its own, or it would move those of the stored state
    // too.
    EXPECT_NE(shape->getPoints().constData(), points);
    d.undo();
    EXPECT_EQ(d.currentCell->firstElement->thisElement->getPoints().constData(), points);
}

}  // namespace

// However many steps share them, and whichever way the user goes.
TEST(undo, copiesEachShapeOnce) {
    design d;
    constexpr int count = 20000;
    for (int i = 0; i < count; i++) d.currentCell->addBox(i * 10, 0, 5, 5, 1);
    // The figure may include what other tests used, so differences from this value are compared.
    const std::uint64_t before = cellState::memory();
    for (int i = 0; i < 3; i++) {
        d.prepareUndo();
        d.currentCell->addBox(i * 10, 50, 5, 5, 1);
    }
    EXPECT_EQ(cellState::memory(), before) << "a new shape is no change of others";
    d.currentCell->selectAll();
    d.prepareUndo();
    d.currentCell->moveSelect(QPoint(0, 100));
    // Moving everything costs one copy of the shapes. Undo, redo and a later deletion have to
    // manage with those copies.
    const std::uint64_t all = cellState::memory() - before;
    for (int i = 0; i < 2; i++) {
        d.undo();
        EXPECT_EQ(cellState::memory() - before, all);
        d.redo();
        EXPECT_EQ(cellState::memory() - before, all);
    }
    d.prepareUndo();
    d.currentCell->deleteSelect();
    d.undo();
    EXPECT_EQ(cellState::memory() - before, all);
}

// They are copied on all processors.
TEST(undo, keepsTheOrderOfManyElements) {
    design d;
    constexpr int count = 100000;
    // Four of five elements are polygons and the rest boxes. The lowest x equals i, so a list of
    // these values shows the order.
    for (int i = 0; i < count; i++)
        if (i % 5)
            d.currentCell->addPolygon({{i, 0}, {i + 1, 0}, {i, 1}, {i, 0}}, 1);
        else
            d.currentCell->addBox(i, 0, 1, 1, 1);
    const auto order = [&] {
        std::vector<int> places;
        for (element* e : d.currentCell->elements()) places.push_back(e->minimum().x());
        return places;
    };
    const std::vector<int> before = order();
    for (bool some : {false, true}) {
        int i = 0;
        // First everything is selected, then one element of seven, so that undo has to put deleted
        // elements back between remaining ones.
        for (element* e : d.currentCell->elements()) e->select = !some || i++ % 7 == 0;
        d.prepareUndo();
        d.currentCell->deleteSelect();
        const std::vector<int> after = order();
        d.undo();
        EXPECT_EQ(order(), before);
        d.redo();
        EXPECT_EQ(order(), after);
        // Leaves the full cell for the next pass, which begins with its own selection.
        d.undo();
    }
    EXPECT_EQ(int(before.size()), count);
}

// Places in a large cell are found without passing every element.
TEST(undo, findsItsWayThroughManyElements) {
    std::mt19937 random(5);
    const auto any = [&random](int below) { return int(random() % unsigned(below)); };
    design d;
    cell* const c = d.currentCell;
    for (int i = 0; i < 40000; i++) {
        element* e = c->addBox(i, any(100), 1 + any(5), 1, 1);
        // A new element stands first in the list. Two of three boxes are exchanged there for their
        // polygon, and the box is deleted once the list no longer points to it.
        if (any(3)) c->firstElement->thisElement = e->convertToPolygon(), delete e;
    }
    const auto contents = [c] {
        std::vector<std::pair<int, int>> all;
        for (element* e : c->elements()) all.emplace_back(e->minimum().x(), e->minimum().y());
        return all;
    };
    const std::function<void()> edits[] = {
        [&] { c->moveSelect(QPoint(0, 1000)); },
        [&] { c->copySelect(QPoint(0, 5000)); },
        [&] { c->deleteSelect(); },
        [&] { c->addBox(any(40000), -7, 3, 3, 1); },
    };
    std::vector<std::vector<std::pair<int, int>>> states{contents()};
    for (int i = 0; i < 12; i++) {
        c->deselectAll();
        // Every fourth edit selects within up to 9000 elements, the others within 20, so large and
        // small changes follow each other.
        const int first = any(40000), last = first + any(i % 4 ? 20 : 9000);
        int place = 0;
        // The places from first up to, but not including, last are visited, and about a third of
        // them selected. If both are equal, nothing is selected.
        for (element* e : c->elements())
            if (++place >= first && place < last) e->select = !any(3);
        const int edit = any(4);
        d.prepareUndo();
        edits[edit]();
        states.push_back(contents());
    }
    // The index is lowered before it is used: with 13 states the first one compared is 11, the
    // last 0.
    for (std::size_t i = states.size() - 1; i-- > 0;) {
        // Changes the selection now and then between the steps. It is not part of the compared
        // contents but must not lead undo astray.
        if (any(2)) c->fSelect(QRect(QPoint(any(40000), 9000), QPoint(40000, 0)));
        d.undo();
        ASSERT_TRUE(contents() == states[i]) << i;
    }
    for (std::size_t i = 1; i < states.size(); i++) {
        d.redo();
        ASSERT_TRUE(contents() == states[i]) << i;
    }
}
