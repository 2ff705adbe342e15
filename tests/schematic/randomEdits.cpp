#include "database/cell.h"
#include "schematic/linkedWindows.h"
#include "schematic/modes/sheetGesture.h"

#include <QTemporaryDir>

#include <random>

namespace {

// What a user does in both windows and in a second schematic, in any order.
struct randomEdits : linkedWindows {
    randomEdits() : other(project::newSchematic()) {
        part->readComponent(
            "<Prefix R>\n<Parameter>\n<string W 5>\n</Parameter>\n"
            "<Razive>\n[cell]\n#condition\tfilename\tcellname\nW=1\t.\tnarrow\n*\t.\twide\n</Razive>\n");
        part->netlists["spice"] = "$devicename $node(a) $node(b) $W";
        part->setNameLibrary("part", folder.filePath("parts.mwk"));
        EXPECT_TRUE(components::checkLib(part->getLibrary()) && part->saveToLib());
        components::addLib(part->getLibrary());
        part->remember();
        for (const char* name : {"narrow", "wide"}) layout->drawing->addCell(name)->addBox(0, 0, 9, 9, 1);
        sheet* const block = other->drawing->addSheet()->thisSheet.get();
        block->sheetName = "amp";
        block->read("<Port 0 0 in>\n");
        block->addPlacement(part, {0, 0}, {})->addParameter("devicename", "R1");
        block->rebuildNetList();
        block->useAsComponent();
        other->drawing->currentSheet->addPlacement(block->subComponent, {0, 0}, {})->addParameter("devicename", "sub1");
        other->drawing->currentSheet->addPlacement(part, {96, 0}, {})->addParameter("devicename", "R1");
        for (const int x : {-96, 0, 96}) linkedWindows::place(x);
        layout->netlistTool->autoPlace(false, true, 2, 0);
    }
    ~randomEdits() override {
        delete other;
        components::removeLib(part->getLibrary());
    }

    int below(int n) { return int(random() % unsigned(n)); }
    QPoint place() { return QPoint(below(40) - 20, below(24) - 12) * 8; }
    QList<componentPlacement*> devices(const sheet* s) {
        QList<componentPlacement*> list;
        for (sElement* e : s->elements())
            if (e->isDevice()) list += static_cast<componentPlacement*>(e);
        return list;
    }
    componentPlacement* any(const sheet* s) {
        const auto list = devices(s);
        return list.isEmpty() ? nullptr : list[below(int(list.size()))];
    }
    QList<element*> references() {
        QList<element*> list;
        if (cell* const c = layout->drawing->findCell(d->currentSheet->sheetName))
            for (element* e : c->elements())
                if (e->depend()) list += e;
        return list;
    }
    void reopen() {
        const QString sheetFile = folder.filePath("a.mwx"), layoutFile = folder.filePath("a.gds");
        const QString shown = d->currentSheet->sheetName;
        ASSERT_NE(d->saveFile(sheetFile), fileResult::failed);
        ASSERT_TRUE(layout->drawing->saveFile(layoutFile));
        ASSERT_TRUE(layout->drawing->openFile(layoutFile));
        ASSERT_TRUE(sheets->openAlone(sheetFile));
        d->setSheetGui(shown);
    }

    const char* step() {
        componentPlacement* const device = any(d->currentSheet);
        const QPoint p = place();
        switch (below(16)) {
            case 0:
            case 1:
                linkedWindows::place(p.x(), p.y());
                return "place";
            case 2:
            case 3: {
                const QPoint q = place();
                addToSheet(*d, [&] { return d->currentSheet->addWire({p, {q.x(), p.y()}, q}); });
                return "wire";
            }
            case 4:
                if (device) edit(device, 0, "U" + QString::number(below(5)));
                return "rename";
            case 5:
                if (device && device->comp == part) edit(device, 1, QString::number(1 + below(9)));
                return "value";
            case 6:
            case 7:
                sheets->undo();
                return "undo";
            case 8:
                sheets->redo();
                return "redo";
            case 9:
                d->selectedElement = device;
                d->deleteElementUsed();
                return "delete";
            case 10:
                other->drawing->selectedElement = any(other->drawing->currentSheet);
                other->drawing->copyClipboardElement();
                d->pastClipboard();
                return "paste from the other window";
            case 11:
                d->selectedElement = device;
                d->copyClipboardElement();
                d->pastClipboard();
                return "copy";
            case 12:
                layout->netlistTool->autoPlace(false, true, 2, 0);
                return "place in the layout";
            case 13:
                sheets->setCurrentSheetname("sheet" + QString::number(below(4)));
                return "rename the sheet";
            case 14:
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
        for (element* e : references()) {
            const std::string name = e->getDeviceName().toStdString();
            const componentPlacement* const drawn = device(e->getDeviceName());
            ASSERT_TRUE(drawn) << name;
            const bool isNarrow = drawn->getParameter("W") == u"1";
            ASSERT_EQ(e->depend()->cellName, drawn->comp != part ? "amp" : isNarrow ? "narrow" : "wide") << name;
        }
    }

    QTemporaryDir folder;
    schematic* other;
    std::mt19937 random;
};

}  // namespace

// RANDOM_SEED repeats one of them, RANDOM_RUNS makes more.
TEST(linkedSchematic, agreesWithItsLayoutAfterEachEdit) {
    const int runs = qEnvironmentVariableIntValue("RANDOM_RUNS") ?: 8;
    const int first = qEnvironmentVariableIntValue("RANDOM_SEED");
    for (int seed = first; seed < first + runs; seed++) {
        struct : randomEdits {
            void TestBody() override {}
        } run;
        run.random.seed(unsigned(seed));
        std::string done = "seed " + std::to_string(seed) + ':';
        for (int i = 0; i < 25; i++) {
            const QString sheetName = run.d->currentSheet->sheetName;
            const qsizetype drawn = run.devices(run.d->currentSheet).size(), placed = run.references().size();
            const std::string now = run.step();
            done += ' ' + now + ',';
            QApplication::processEvents();
            SCOPED_TRACE(done);
            run.check();
            // A cell goes with its device only.
            const qsizetype gone = drawn - run.devices(run.d->currentSheet).size();
            if (run.d->currentSheet->sheetName == sheetName) {
                EXPECT_GE(run.references().size(), placed - std::max<qsizetype>(gone, 0));
            }
            if (testing::Test::HasFailure()) return;
        }
    }
}
