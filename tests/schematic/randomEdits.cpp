/*
 * Drives a schematic and its layout through random edits and checks after each one that both still
 * agree. The test body seeds a generator, and each call of step() picks an action, performs it and
 * returns its name for the failure message. The set of placed devices is the model of what the
 * layout should contain, and two stacks of such sets follow the layout's own undo history. After
 * the events are processed, check() compares the netlists of both windows and then the layout's
 * cell references with the model.
 */
#include "database/cell.h"
#include "design/command.h"
#include "schematic/linkedWindows.h"
#include "schematic/modes/sheetGesture.h"

#include <QTemporaryDir>

#include <random>

namespace {

// What a user does in both windows and in a second schematic, in any order.
struct randomEdits : linkedWindows {
    randomEdits() : other(project::newSchematic()) {
        // The table picks the layout cell: narrow if W is 1, otherwise wide, which the default of
        // 5 selects.
        part->readComponent(
            "<Prefix R>\n<Parameter>\n<string W 5>\n</Parameter>\n"
            "<Razive>\n[cell]\n#condition\tfilename\tcellname\nW=1\t.\tnarrow\n*\t.\twide\n</Razive>\n");
        part->netlists["spice"] = "$devicename $node(a) $node(b) $W";
        // The library must be saved before addLib() is given its file.
        part->setNameLibrary("part", folder.filePath("parts.mwk"));
        EXPECT_TRUE(components::checkLib(part->getLibrary()) && part->saveToLib());
        components::addLib(part->getLibrary());
        part->remember();
        for (const char* name : {"narrow", "wide"}) layout->drawing->addCell(name)->addBox(0, 0, 9, 9, 1);
        // The second schematic offers a plain device and a block with a sheet of its own, so
        // pasting from it can bring either kind.
        sheet* const block = other->drawing->addSheet()->thisSheet.get();
        block->sheetName = "amp";
        block->read("<Port 0 0 in>\n");
        block->addPlacement(part, {0, 0}, {})->addParameter("devicename", "R1");
        block->rebuildNetList();
        block->useAsComponent();
        other->drawing->currentSheet->addPlacement(block->subComponent, {0, 0}, {})->addParameter("devicename", "sub1");
        other->drawing->currentSheet->addPlacement(part, {96, 0}, {})->addParameter("devicename", "R1");
        // Each run starts with three devices that are already in the layout, which also makes the
        // first entry of its history.
        for (const int x : {-96, 0, 96}) linkedWindows::place(x);
        placeInLayout();
    }
    ~randomEdits() override {
        // Goes before the library, because its sheets still hold placements of the part.
        delete other;
        components::removeLib(part->getLibrary());
    }

    // Gives 0 to n - 1, so n must not be 0. The plain remainder is used since the standard
    // distributions may give other numbers with another library, and a seed would then not repeat
    // its run.
    int below(int n) { return int(random() % unsigned(n)); }
    // Multiples of 8, with x from -160 to 152 and y from -96 to 88. It hides the function of the
    // same name in the base, which therefore has to be called with its class name.
    QPoint place() { return QPoint(below(40) - 20, below(24) - 12) * 8; }
    QList<componentPlacement*> devices(const sheet* s) {
        QList<componentPlacement*> list;
        for (sElement* e : s->elements())
            if (e->isDevice()) list += static_cast<componentPlacement*>(e);
        return list;
    }
    // Returns null for a sheet without devices.
    componentPlacement* any(const sheet* s) {
        const auto list = devices(s);
        return list.isEmpty() ? nullptr : list[below(int(list.size()))];
    }
    // The layout cell is found by the name of the current sheet, so after a sheet is renamed this
    // is empty unless the cell was renamed with it.
    QList<element*> references() {
        QList<element*> list;
        if (cell* const c = layout->drawing->findCell(d->currentSheet->sheetName))
            for (element* e : c->elements())
                if (e->depend()) list += e;
        return list;
    }
    // Matches by device name but stores identities, which stay valid when a device is renamed
    // later. A sheet with devices must have its cell in the layout; for one without devices the
    // cell is not accessed.
    void notePlaced(const sheet* s) {
        const cell* const c = layout->drawing->findCell(s->sheetName);
        for (const componentPlacement* drawn : devices(s))
            for (element* e : c->elements())
                if (e->depend() && e->getDeviceName() == drawn->devicename) placed += drawn->identity;
    }
    // One step in the history of the layout, unless there is nothing to do.
    void editLayout(const std::function<void()>& edit) {
        // Copied before the edit, because the edit may itself take devices out of the set.
        QSet<quint64> before = placed;
        const auto parts = references();
        ASSERT_TRUE(changeCurrentCell(*layout->drawing, edit, {}));
        // The same elements as before mean that the layout has made no step, so none is noted here
        // either.
        if (references() == parts) return;
        const cell* const now = layout->drawing->currentCell;
        // The history belongs to one cell. Steps noted for another cell are dropped, and a new
        // edit always ends what could be redone.
        if (std::exchange(edited, now) != now) done.clear();
        undone.clear();
        done.push_back(std::move(before));
    }
    void placeInLayout() {
        editLayout([this] { layout->netlistTool->autoPlace(false, true, 2, 0); });
        notePlaced(d->currentSheet);
    }
    // Makes one step in the layout and the same one in the model: the last set of one stack
    // becomes current, and the current one goes onto the other stack. Whether a step is possible
    // is evaluated by the caller's argument, before the step changes the answer.
    void travel(std::vector<QSet<quint64>>& from, std::vector<QSet<quint64>>& to, bool isPossible,
                void (razive::*step)()) {
        (layout->*step)();
        if (!isPossible) return;
        // Fails if the layout can go back further than the edits noted here, for instance because
        // an edit in the schematic left a step of its own.
        ASSERT_FALSE(from.empty());
        to.push_back(std::exchange(placed, from.back()));
        from.pop_back();
    }
    void reopen() {
        const QString sheetFile = folder.filePath("a.mwx"), layoutFile = folder.filePath("a.gds");
        const QString shown = d->currentSheet->sheetName;
        ASSERT_NE(d->saveFile(sheetFile), fileResult::failed);
        ASSERT_TRUE(layout->drawing->saveFile(layoutFile));
        ASSERT_TRUE(layout->drawing->openFile(layoutFile));
        ASSERT_TRUE(sheets->openAlone({sheetFile}));
        // After loading, the device names link the two files, so the set is built again from them
        // for all sheets.
        placed.clear();
        for (const sheetList* node = d->firstSheet; node; node = node->nextSheet) notePlaced(node->thisSheet.get());
        d->setSheetGui(shown);
    }

    const char* step() {
        // May be null on an empty sheet, so the cases below test it or use it as an empty
        // selection.
        componentPlacement* const device = any(d->currentSheet);
        const QPoint p = place();
        // Actions with several numbers are more likely. The last three, which change or reload
        // sheets, are left out when the run stays on its sheet.
        switch (below(staysOnSheet ? 20 : 23)) {
            case 0:
            case 1:
                linkedWindows::place(p.x(), p.y());
                return "place";
            case 2: {
                const QPoint q = place();
                // The wire has one corner: it runs level to the x of q and then upright to q.
                addToSheet(*d, [&] { return d->currentSheet->addWire({p, {q.x(), p.y()}, q}); });
                return "wire";
            }
            case 3:
                // With only five names, devices soon compete for the same one.
                if (device) edit(device, 0, "U" + QString::number(below(5)));
                return "rename";
            case 4:
                // Only the part has W. One value in nine is 1 and swaps the wide cell for the
                // narrow one.
                if (device && device->comp == part) edit(device, 1, QString::number(1 + below(9)));
                return "value";
            case 5:
            case 6:
            case 7:
                sheets->undo();
                return "undo";
            case 8:
            case 9:
                sheets->redo();
                return "redo";
            case 10:
            case 11:
                d->selectedElement = device;
                d->deleteElementUsed();
                return "delete";
            case 12:
                other->drawing->selectedElement = any(other->drawing->currentSheet);
                other->drawing->copyClipboardElement();
                d->pastClipboard();
                return "paste from the other window";
            case 13:
                d->selectedElement = device;
                d->copyClipboardElement();
                d->pastClipboard();
                return "copy";
            case 14:
                placeInLayout();
                return "place in the layout";
            case 15:
                if (const auto all = references(); !all.isEmpty())
                    editLayout([&] {
                        element* const gone = all[below(int(all.size()))];
                        // The local variable hides the method, hence "this". The name has to be
                        // read before the element is deleted.
                        placed -= this->device(gone->getDeviceName())->identity;
                        layout->drawing->currentCell->deleteElement(gone);
                    });
                return "delete in the layout";
            case 16:
            case 17:
                travel(done, undone, layout->drawing->canUndo(), &razive::undo);
                return "undo in the layout";
            case 18:
            case 19:
                travel(undone, done, layout->drawing->canRedo(), &razive::redo);
                return "redo in the layout";
            case 20:
                sheets->setCurrentSheetname("sheet" + QString::number(below(4)));
                return "rename the sheet";
            case 21:
                if (below(2)) sheets->newSheetGui();
                d->setSheetGui(below(2) ? "amp" : "noname");
                return "another sheet";
            default:
                reopen();
                return "save and open";
        }
    }

    void check() {
        const QString file = folder.filePath("a.cir");
        // Comment lines are dropped and the rest is sorted, as the two netlists may differ in
        // their headers and in the order of devices.
        const auto lines = [](const QString& text) {
            QStringList list = text.split("\r\n");
            list.removeIf([](const QString& line) { return line.startsWith('*'); });
            list.sort();
            return list.join('\n').toStdString();
        };
        if (!devices(d->currentSheet).isEmpty()) {
            ASSERT_TRUE(netlist());
            const QString drawn = d->generateNetList("spice", file);
            QApplication::processEvents();  // it may have found missing components, which the layout hears of later
            layout->netlistTool->saveNetlist(netlist(), file, "spice");
            QFile saved(file);
            ASSERT_TRUE(saved.open(QIODevice::ReadOnly));
            ASSERT_EQ(lines(saved.readAll()), lines(drawn));
        }
        // With another cell on display, canUndo() and canRedo() say nothing about the noted steps,
        // so these are kept. Otherwise they are dropped as soon as the layout has given up its
        // own.
        const bool isResting = layout->drawing->currentCell != edited;
        if (!isResting && !layout->drawing->canUndo()) done.clear();
        if (!isResting && !layout->drawing->canRedo()) undone.clear();
        // Devices that were placed but are not on the sheet now are not expected; if an undo
        // brings one back, it is expected again.
        QSet<quint64> expected, found;
        for (const componentPlacement* drawn : devices(d->currentSheet))
            if (placed.contains(drawn->identity)) expected += drawn->identity;
        // Each reference must belong to a drawn device, show the cell for its kind and value, and
        // be the only one for that device.
        for (element* e : references()) {
            const std::string name = e->getDeviceName().toStdString();
            const componentPlacement* const drawn = device(e->getDeviceName());
            ASSERT_TRUE(drawn) << name;
            const bool isNarrow = drawn->getParameter("W") == u"1";
            ASSERT_EQ(e->depend()->cellName, drawn->comp != part ? "amp" : isNarrow ? "narrow" : "wide") << name;
            ASSERT_FALSE(found.contains(drawn->identity)) << name;
            found += drawn->identity;
        }
        ASSERT_EQ(found, expected);
    }

    QTemporaryDir folder;
    schematic* other;
    // Seeded by the test after construction, which draws no numbers.
    std::mt19937 random;
    bool staysOnSheet = false;  // where both histories get long
    // The devices that the user has placed, also those that have gone since and may come back, and how it was in the
    // other states of the layout.
    QSet<quint64> placed;
    // The last entry is the state that the next undo or redo leads to.
    std::vector<QSet<quint64>> done, undone;
    const cell* edited = nullptr;  // which both are about
};

}  // namespace

// RANDOM_SEED repeats one of them, RANDOM_RUNS makes more.
TEST(linkedSchematic, agreesWithItsLayoutAfterEachEdit) {
    // Unset or 0 means 8 runs. To repeat only seed 5, set RANDOM_SEED to 5 and RANDOM_RUNS to 1.
    const int runs = qEnvironmentVariableIntValue("RANDOM_RUNS") ?: 8;
    const int first = qEnvironmentVariableIntValue("RANDOM_SEED");
    for (int seed = first; seed < first + runs; seed++) {
        // The base is a test fixture, so it needs a body before an object can be made. Each seed
        // gets new windows.
        struct : randomEdits {
            void TestBody() override {}
        } run;
        run.random.seed(unsigned(seed));
        // Odd seeds stay on one sheet, which is half of the default runs.
        run.staysOnSheet = seed % 2;
        std::string done = "seed " + std::to_string(seed) + ':';
        for (int i = 0; i < 25; i++) {
            done += std::string(" ") + run.step() + ',';
            QApplication::processEvents();
            SCOPED_TRACE(done);
            run.check();
            // An assertion only leaves check(), so the loop has to stop here; later steps would
            // build on a state that is already wrong.
            if (testing::Test::HasFailure()) return;
        }
    }
}
