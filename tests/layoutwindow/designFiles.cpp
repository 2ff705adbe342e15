/*
 * Lets a simulated user work in real layout and schematic windows, then compares the files in a
 * temporary folder, the questions that came up and the layers in use with what is expected.
 * filesUser reads steps written as text, calls the commands of the windows for them, and has a
 * timer answer the modal dialogs that open; after a step it waits until the dialogs have gone and
 * the worker rests. Tables of steps and results drive the fixed tests, while the derived classes
 * draw steps from a seed and compare the state before and after. The table layers::num is shared
 * by the whole program, so helpers put layersOfDesign::atWork in scope before they read it for one
 * window.
 */
#include "app/layerdock/layerbutton.h"
#include "app/layerdock/layerTool.h"
#include "app/widgets/lineEdit.h"
#include "background/backgroundModule.h"
#include "database/cellList.h"
#include "dialogs/editTechnologyLayer.h"
#include "dialogs/layerManager.h"
#include "dialogs/layerproperties.h"
#include "dialogs/layerSetupWidget2.h"
#include "editor.h"
#include "fileio/filedialog.h"
#include "fileio/filegeneral.h"
#include "formats/layerNames.h"
#include "formats/schematic/sheetFormat.h"
#include "fullDisk.h"
#include "layers/freeLayer.h"
#include "layers/layerMacro.h"
#include "layers/layersOfDesign.h"
#include "layers/namesOfFiles.h"
#include "netlist/netListModule.h"
#include "netlist/placing/windowLibraries.h"
#include "schematic/changeSheet.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sElement.h"
#include "schematic/window/guiWorkThread2.h"
#include "schematic/sheetList.h"
#include "setup/layerTable.h"
#include "setup/setup.h"
#include "view3d/view3dModule.h"

#include <QDirIterator>
#include <QMessageBox>
#include <QScopedValueRollback>
#include <QSettings>
#include <QStatusBar>
#include <QTemporaryDir>
#include <QTest>

#include <gmock/gmock.h>

#include <algorithm>
#include <map>
#include <random>
#include <set>
#include <tuple>

// What is in the files after somebody has worked with them.

namespace {

// path() appends this to a name without a dot, and files() cuts it off again to get the stem under
// which the layout and the sheets of the bundle lie.
const QString bundleEnding = ".bundle.razive";

// A file that can't be opened gives the same empty array as an empty one, so a comparison of two
// contents can't tell a missing file from an empty one.
QByteArray contentOf(const QString& name) {
    QFile file(name);
    return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

// They are told apart by their widths.
QStringList boxesOf(const layoutDesign& layout, int onLayer = -1) {
    // A width is the extent in x divided by 1000: a box from 0 to 3000 counts as 3. The loop goes
    // through the cells and not through their placements, so a cell that is placed five times adds
    // its boxes once. A negative onLayer takes the shapes of all layers. Polygons count as well,
    // which is how the outline in customersDrawing comes to be seen as 5.
    QList<int> widths;
    for (const cellList* node = layout.firstCell; node; node = node->nextCell)
        for (element* e : node->thisCell->elements())
            if ((e->isBox() || e->isPolygon()) && (onLayer < 0 || e->layerNum == onLayer))
                widths += (e->maximum().x() - e->minimum().x()) / 1000;
    // Sorted while they are still numbers. As text, 28 would come before 9.
    std::ranges::sort(widths);
    QStringList boxes;
    for (const int width : widths) boxes += QString::number(width);
    return boxes;
}

// A missing file gives an empty list and one that doesn't open gives the word damaged, so an
// expectation can tell the two apart. The file is read into a design of its own, and no window
// takes part.
QStringList boxesIn(const QString& file) {
    layoutDesign layout;
    if (!QFileInfo::exists(file)) return {};
    return layout.openFile(file) ? boxesOf(layout) : QStringList("damaged");
}

// A drawing shows one cell, with all that it places.
QStringList boxesSeenIn(const QString& drawing) {
    // Unlike boxesIn(), this counts what is placed as often as it is placed. A drawing of MASK,
    // which places a chip of width 1 five times, gives 1 1 1 1 1, where the mask itself gives a
    // single 1.
    layoutDesign shown;
    if (!shown.openFile(drawing)) return {"damaged"};
    // Has to come before the count, as boxesOf() looks at the shapes of cells and not at
    // placements.
    shown.extractCurrentCell();
    return boxesOf(shown);
}

// Of another program.
const QByteArray customersDrawing =
    "0\nSECTION\n2\nENTITIES\n0\nLWPOLYLINE\n8\nGOLD\n90\n4\n70\n1\n10\n0\n20\n0\n10\n5\n20\n0\n"
    "10\n5\n20\n1\n10\n0\n20\n1\n0\nENDSEC\n0\nEOF\n";

QStringList portsOf(const schematicDesign& sheets) {
    QStringList ports;
    for (const sheetList* node = sheets.firstSheet; node; node = node->nextSheet)
        for (sElement* e : node->thisSheet->elements())
            if (e->isPort()) ports += e->getParameter("name");
    // By name, so that the order of the sheets and of drawing doesn't show in an expectation.
    ports.sort();
    return ports;
}

// As with boxesIn(), no file gives an empty list. The format is found from the file, and a result
// other than done counts as damaged.
QStringList portsIn(const QString& file) {
    schematicDesign sheets;
    if (!QFileInfo::exists(file)) return {};
    return sheetFormat::find(file)->load(&sheets, file) == fileResult::done ? portsOf(sheets) : QStringList("damaged");
}

// Looks for literal statements in the text of the bundle and gives a word for each one found. The
// words come in the order of the table below, not in that of the bundle, so an expectation has to
// say "gate conductor" and not the reverse.
QStringList settingsIn(const QString& bundle) {
    const QByteArray macro = contentOf(bundle);
    QStringList found;
    // The numbers must match what the steps do. "thin layer" enters 0.3, which is written as 300,
    // "add technology layer" is answered with layer 6, and "move picture" shifts by 4000. The
    // statement for a conductor has type 2 on layer 3, so a conductor on layer 4 adds no word
    // here.
    for (const auto& [statement, name] : {std::pair("layers::num[3].name=\"gate\";", "gate"),
                                          {"layers::technologyLayerAdd(3,2);", "conductor"},
                                          {"layers::num[3].name=\"mine\";", "mine"},
                                          {"layers::num[2].name=\"Via 1\";\nlayers::num[2].setStyle(7);", "named"},
                                          {"layers::num[2].set3dView(900,400);", "high"},
                                          {"layers::num[3].set3dView(900,300);", "thinner"},
                                          {"layers::num[1].set3dView(0,1000);", "measured"},
                                          {"/new.mwk", "library"},
                                          {"layers::technologyLayerAdd(6,2);", "added"},
                                          {"backgroundOffset(bgNum,4000", "moved"},
                                          {"int edited=5;", "edited"}})
        if (macro.contains(statement)) found += name;
    return found;
}

// Of which layers the lines are others, and the lines that belong to none. Other layers may have other levels, too.
QString changesIn(const QString& bundle, const QByteArray& before) {
    // Compares the lines of two states of a bundle without regard to their order and names the
    // layers whose lines differ. Equal bytes end it at once with "as before".
    const QByteArray now = contentOf(bundle);
    if (now == before) return "as before";
    // Takes the first number after num[ or after a call that begins with technologyLayer:
    // "layers::num[3].name" gives 3 and "layers::technologyLayerAdd(6,2);" gives 6.
    static const QRegularExpression layer(R"((?:num\[|technologyLayer\w+\()(\d+))");
    QStringList changed, levels;
    const QByteArrayList old = before.split('\n'), all = now.split('\n');
    for (const QByteArray& line : old + all) {
        // A line that occurs equally often in both states is no change, even if it has moved. A
        // line that was altered is met twice, once in its old and once in its new form.
        if (old.count(line) == all.count(line)) continue;
        const auto found = layer.match(line);
        // Level lines are those with SetParameter whose second field is 0. The split is indexed
        // only after SetParameter was found, and such a line must have a comma.
        const bool isLevel = line.contains("SetParameter") && line.split(',')[1] == "0";
        (isLevel ? levels : changed) += found.hasMatch() ? found.captured(1) : QString(line);
    }
    // Setting up one layer may shift the levels of others. Those others are summed up in one word
    // instead of their numbers: if layer 4 was set up and the level line of layer 3 differs too,
    // the result is "changed 4 levels".
    if (std::ranges::any_of(levels, [&](const QString& n) { return !changed.contains(n); })) changed += "levels";
    // The old and the new form of a line, or several lines of a layer, have put the same number in
    // more than once.
    changed.removeDuplicates();
    return "changed " + changed.join(' ');
}

// Writes through a design of its own and not through a window, so for a window that has the file
// open this is a change from outside. The box lies on layer 1 and reads back from boxesOf() as the
// given width.
void writeLayout(const QString& file, int width) {
    layoutDesign other;
    other.currentCell = other.addCell()->thisCell;
    other.currentCell->addBox(0, 0, width * 1000, 1000, 1);
    EXPECT_TRUE(other.saveFile(file));
}

// Somebody who works with a few files in a layout window and the schematic beside it, through the dialogs that open.
// Files are called by their names in a folder; one without an ending is a bundle.
class filesUser {
 public:
    // A command that opens a modal dialog doesn't return before the dialog has closed. The timer
    // fires inside the event loop of that dialog, which is how the dialog gets its answer. When
    // none is open, the cast gives null and answer() does nothing.
    filesUser() {
        answers.callOnTimeout([this] { answer(qobject_cast<QDialog*>(QApplication::activeModalWidget())); });
        answers.start(1);
    }
    // The timer goes first, so that nothing is answered any more while the libraries and windows
    // are taken down.
    ~filesUser() {
        answers.stop();
        netLibrary::removeAll();
        netLibrary::saveSettings();  // the next first window reads them
        // The windows of all projects go, also those that were left behind by "other window" and
        // "new". The schematic of a project goes before its layout.
        for (const project& windows : project::projects) {
            delete windows.schematicWindow;
            delete windows.raziveWindow;
        }
    }

    // Steps as in the table below. Each of them may say which button it presses: "close:No".
    void operator()(const QString& steps) {
        // Steps are separated by a comma and a blank, so this pair can't occur inside a step. A
        // text that ends with it would yield an empty last step, which take() reports as unknown.
        for (const QString& step : steps.split(", ")) {
            // "close:No" sets the button to No and takes the step "close". The button holds for
            // all questions of that step, and without a colon it is Yes again.
            button = step.contains(':') ? step.section(':', 1) : "Yes";
            take(step.section(':', 0, 0));
            settle();
        }
    }

    // All files in the folder. Those of a bundle are one.
    QString files() const {
        // Gives one entry for a file or bundle, sorted and joined by "; ". The entry of a bundle
        // has the boxes of its layout, the ports of its sheets, the words of settingsIn() and, if
        // makeBundle() wrote it, those of changesIn(), as in "chip: 1 2 gate conductor as before".
        QStringList all;
        const QDir top(folder.path());
        // Endings that aren't listed stay out of the result, so helper files such as recorded.txt
        // or photo.png don't disturb an expectation. Linked folders aren't entered without
        // FollowSymlinks: with chips linked to real, the bundle appears once, as real/chip.
        QDirIterator each(top.path(), {"*.gds", "*.gz", "*.mwx", "*.bundle.razive", "*.dxf", "*.svg", "*.gbx", "*.bmp"},
                          QDir::Files | QDir::System, QDirIterator::Subdirectories);
        while (each.hasNext()) {
            const QString file = each.next(), name = top.relativeFilePath(file);
            // Differs from the file name just for bundles, as only they have this ending to
            // remove.
            const QString stem = QString(file).remove(bundleEnding);
            // The order of the cases matters. A link is shown with its target before its ending is
            // looked at, so a link to a bundle isn't listed as a bundle. A drawing that still
            // equals the received one is told before dxf files are read. Of an svg, the text
            // between the title tags is cut out: "MASK</" without its last two characters is MASK.
            // A layout or sheets file of a bundle ends up in no case, as the bundle has shown its
            // content.
            if (each.fileInfo().isSymLink())
                all += name + " -> " + top.relativeFilePath(each.fileInfo().symLinkTarget());
            else if (stem != file)
                all += (QStringList(top.relativeFilePath(stem) + ':') + boxesIn(stem + ".gds.gz") +
                        portsIn(stem + ".mwx") + settingsIn(file) +
                        (made.contains(file) ? QStringList(changesIn(file, made[file])) : QStringList()))
                           .join(' ');
            else if (contentOf(file) == customersDrawing)
                all += name + ": as it came";
            else if (name.endsWith("dxf"))
                all += (QStringList(name + ':') + boxesSeenIn(file)).join(' ');
            else if (name.endsWith("svg"))
                all += name + ": " + QString(contentOf(file)).section("title>", 1, 1).chopped(2);
            else if (name.endsWith("bmp"))
                all += name + QString(": %1 pixels wide").arg(QImage(file).width());
            else if (!filegeneral::isOfBundle(file))
                all += (QStringList(name + ':') + (file.endsWith("mwx") ? portsIn(file) : boxesIn(file))).join(' ');
        }
        // Sorted as text, since the iterator gives no order to rely on.
        all.sort();
        return all.join("; ");
    }
    // What he finds in the list of layers, of 1 to 9, and what of that is hidden.
    QString layersInUse() const {
        // Makes layers::num hold the layers of this window's design while it is in scope. Without
        // it the loop would read whatever design has the table at the moment.
        const layersOfDesign::atWork own(*window->drawing);
        QStringList all;
        // A layer out of use leaves no trace, while one that is merely hidden keeps its number: "1
        // hidden 2" means that 1 and 2 are in use and the others aren't.
        for (int n = 1; n < 10; n++)
            if (layers::num[n].enabled) all += QString::number(n) + (layers::num[n].visible ? "" : " hidden");
        return all.join(' ');
    }
    // What he finds in the layer manager: name, height and role of 1 to 9.
    QString layersInManager() {
        // Reads what the rows of the open manager would set rather than the table itself, so it
        // covers how the manager takes up the layers of the window. It works on the current window
        // and opens one if there is none.
        layout()->openLayerManager();
        layerManager* const manager = project::layerManagerWindow;
        QString all;
        for (const auto* row : manager->findChildren<layerSetupWidget2*>())
            if (row->layerIndex > 0 && row->layerIndex < 10) all += layerInBundle(row->layerIndex, row->after());
        // The rows give name and height. The roles, such as technologyLayerAdd(4,1), come from
        // here.
        all += layers::saveTechnologyLayerMacro(1, 9);
        // Cancel, so that looking changes no layer and the tests can call this between steps.
        manager->buttonBox->button(QDialogButtonBox::Cancel)->click();
        return all;
    }
    // As their labels say, of what lies in the cell.
    int nets() const {
        // Counts the different nodes of the labels, not of the shapes. Two labelled wires that
        // have been joined give 1, and separate ones give 2. Tests call it after "connect", which
        // builds the nets.
        std::set<int> nodes;
        for (element* e : window->drawing->currentCell->elements())
            if (e->isText()) nodes.insert(e->getNode());
        return int(nodes.size());
    }
    // Only the last part of the name decides on the ending: "real/chip" has no dot there and
    // becomes a bundle in the folder real, while "chip.gds.gz" stays as it is.
    QString path(const QString& name) const {
        // A trailing slash means a folder. It is cut off, since the steps "link chips/ to real/"
        // need the plain names.
        if (name.endsWith('/')) return folder.filePath(name.chopped(1));
        return folder.filePath(QFileInfo(name).fileName().contains('.') ? name : name + bundleEnding);
    }

    // Has to be set before the step "other window" that should open a further one, as
    // changeWindow() compares with it at that moment.
    int windows = 2;    // in which he works by turns
    QStringList asked;  // a question whether to save is the names of the files in it
    QStringList named;  // files that were chosen or agreed to
    QString told;       // last, in the status line
    // Removed with its content when the object goes, so what a test wants to keep must be copied
    // while the user still lives.
    const QTemporaryDir folder;
    // Turns null by itself when the window is deleted, as after "close". The next step that needs
    // a window then gets a new one from layout().
    QPointer<razive> window;

 protected:
    QString button;                   // of the step under way
    // files() and layersUser compare with these. A bundle that was saved by a step and not by
    // makeBundle() has no entry and so gets no word about changes.
    QHash<QString, QByteArray> made;  // bundles, as they were then

 private:
    void take(const QString& step);
    // Opens a window when there is none, so a list of steps can begin with any command. Commands
    // go through here rather than use the pointer directly.
    razive* layout() {
        if (window) return window;
        window = project::newRazive(viewModeType::full);
        window->doShow();
        const auto hear = [this](const QString& text) { told = text; };
        // The status line is filled from the drawing and from the worker, and both end up in told,
        // where the last message wins. The connections last as long as the window does, and the
        // lambda refers to this object, so windows must not outlive it.
        QObject::connect(window->drawing, &drawingField::message, hear);
        QObject::connect(window->workThread, qOverload<QString>(&guiWorkThread::showMessage), hear);
        return window;
    }
    // Gives the schematic that belongs to the current layout window. layout() runs first, so the
    // pointer used below isn't null.
    schematic* sheets() {
        schematic* partner = project::schematicBeside(layout());
        // Also when a partner exists but is hidden, as after "close sheets".
        if (!partner || !partner->isVisible()) window->openSchematic();
        return project::getSchematic(window);
    }
    // Steps may start work in another thread. Without this wait the next step, or the comparison
    // of the files, would run into work that is half done.
    void settle() {
        // A window that has gone has no worker, and then it is enough that no dialog is open.
        // Otherwise the window must be visible and its worker neither running nor waiting.
        serveUntil([this] {
            const guiWorkThread* worker = window ? window->workThread : nullptr;
            return !QApplication::activeModalWidget() &&
                   (!worker || (window->isVisible() && !worker->isRunning() && !worker->waiting));
        });
        QApplication::processEvents();  // the title
    }
    // Enters two corner points and then the box command, as somebody who draws would. The corners
    // (0, 0) and (3, 1) for "box 3" make a shape that boxesOf() reads as 3, so widths in steps and
    // in expectations are the same numbers.
    void draw(int width) {
        drawingField* const d = layout()->drawing;
        // The design is changed between lock and unlock, as the worker thread of the window uses
        // it too.
        d->mutexChangeLock();
        d->p(0, 0);
        d->p(width, 1);
        d->box();
        d->mutexChangeUnlock();
    }
    // Looks in the current cell for the first element that places a cell of this name. If there is
    // none, nothing happens, which random steps rely on.
    void editInPlace(const QString& name) {
        drawingField* const d = layout()->drawing;
        d->mutexChangeLock();
        for (element* e : d->currentCell->elements())
            if (e->depend() && e->depend()->cellName == name) {
                // One placement is enough to edit the cell, and the loop must not go on once the
                // current cell may have changed.
                d->EIP_Down(e);
                break;
            }
        d->mutexChangeUnlock();
    }
    // Puts the named cell into a new one and shows that one, so a design gets a new level around
    // what was on top.
    void placeCell(const QString& name, const QString& frame) {
        drawingField* const d = layout()->drawing;
        d->mutexChangeLock();
        cell* const into = d->addCell(frame);
        into->addCellref(d->findCell(name), {0, 5000});
        d->setCell(into);
        d->mutexChangeUnlock();
    }
    // Each port lies 40 further right than the one before, so that they don't cover one another on
    // the sheet.
    void drawPort(const QString& name) {
        schematicDisplay& d = *sheets()->drawing;
        addToSheet(d, [&] { d.currentSheet->addPort({40 * ports++, 0}, name); });
    }
    // The click goes to the button in the dock, so the way from the mouse to the layer is tested
    // as well. buttons is indexed by the number of the layer, and 3 is the layer of the steps that
    // name none.
    void clickLayer(Qt::MouseButton mouse, Qt::KeyboardModifiers keys = {}, int n = 3) {
        QTest::mouseClick(layout()->layerTools->buttons[n], mouse, keys);
    }
    // Works in the layer manager and confirms with OK. An empty name leaves the name alone, which
    // "use 4" needs: it just toggles whether the layer is in use.
    void setUpLayer(int n, const QString& name, bool hasRole = false, bool changesUse = false) {
        layout()->openLayerManager();
        layerManager* const manager = project::layerManagerWindow;
        for (auto* row : manager->findChildren<layerSetupWidget2*>()) {
            if (row->layerIndex != n) continue;
            // A click toggles, so "use 4" twice brings the layer back to where it was.
            if (changesUse) row->layerEnable->click();
            if (!name.isEmpty()) row->setName(name);
            // Sent by hand, as nobody moves into the field here. The button for the role below
            // belongs to the manager and not to the row, so the manager has to turn to this layer
            // first.
            emit row->layerName->entered();
        }
        // Gives layer 3 the line technologyLayerAdd(3,2), which settingsIn() calls conductor.
        if (hasRole) manager->layerConductor->click();
        manager->buttonBox->button(QDialogButtonBox::Ok)->click();
    }
    // Puts the colour into the row without a colour dialog. The tests find it again as
    // setColor(1,2,3).
    void paintLayer(int n) {
        layout()->openLayerManager();
        layerManager* const manager = project::layerManagerWindow;
        manager->curLayer->setValue(0);  // it may still show layer n, whose fields count then
        for (auto* row : manager->findChildren<layerSetupWidget2*>())
            if (row->layerIndex == n) row->color = QColor(1, 2, 3);
        manager->buttonBox->button(QDialogButtonBox::Ok)->click();
    }
    // The field is found by its object name and takes text, as if typed. The unit of the dialog is
    // a thousand times that of the table: 0.7 as height reads back as set3dView(700, ...).
    void measureLayer(const char* field, const QString& length, int n = 3) {
        layout()->openLayerManager();
        layerManager* const manager = project::layerManagerWindow;
        // The fields for height and thickness belong to the layer that the manager shows, so the
        // layer is chosen before the text is set.
        manager->curLayer->setValue(n);
        manager->findChild<QLineEdit*>(field)->setText(length);
        manager->buttonBox->button(QDialogButtonBox::Ok)->click();
    }
    // Another user has saved a bundle with a box 1 on layer 3 and a technology of his own.
    void makeBundle(const QString& name) {
        const QString file = path(name);
        {
            // Uses the current window for the work and leaves it with a closed design. A step
            // "make" therefore belongs before the steps that open or draw something there.
            razive* const of = layout();
            // Keeps the table as it is and puts it back at the end of this block, so the layers
            // set here stay in the bundle and don't become those of the user.
            const keptLayers users;
            // The expectations know these numbers. Style n + 5 gives layer 2 the style 7, and a
            // thickness of 400 with height 900 gives the set3dView(900,400) that settingsIn()
            // calls high. Type 2 is what it calls a conductor, and a layer between two conductors
            // gets type 1.
            const auto set = [](int n, const char* text, int type, int height) {
                layers::num[n].setName(text);
                layers::num[n].setStyle(n + 5);
                layers::num[n].set3dView(height, 400);
                layers::technologyLayerAdd(n, type);
            };
            // The name decides on the technology. Names that aren't listed reach the last branch:
            // "a" gets a conductor lower at 500, others such as "b" or "a.gds" get upper of type 1
            // at 900, and "plain" gets no layer at all.
            if (name == "chip") {
                set(3, "gate", 2, 500);
                set(4, "metal", 2, 1300);
                set(5, "via", 1, 900);
                layers::technologyLevelFrom3d();
            } else if (name == "metals" || name == "cut") {
                // Both have upper on layer 5 at 1300 but differ on 3 and 4: metals has a conductor
                // lower on 3 and the cut on 4, while cut has its cut already on 3. So the same
                // number means something else in two open windows.
                const bool areMetals = name == "metals";
                areMetals ? set(3, "lower", 2, 500) : set(3, "cut", 1, 900);
                if (areMetals) set(4, "cut", 1, 900);
                set(5, "upper", 2, 1300);
                layers::technologyLevelFrom3d();
            } else if (name == "german") {
                set(7, "Ebene 7", 2, 500);
            } else if (name == "ground") {
                set(3, "ground", 2, 0);
            } else if (name == "far") {
                set(255, "PAD", 2, 500);
            } else if (name == "mapped") {
                set(2, "Via 1", 1, 900);
            } else if (name != "plain") {
                set(3, name == "a" ? "lower" : "upper", name == "a" ? 2 : 1, name == "a" ? 500 : 900);
            }
            // Libraries that are still listed would be saved into the bundle. They go first, and
            // then one is added that bears the name of the bundle.
            windowLibraries::removeAll(*of->drawing);
            windowLibraries::add(*of->drawing, "/" + name + ".mwk");
            of->drawing->mutexChangeLock();
            // One box of width 1 on layer 3, which is the 1 in expectations such as "chip: 1 gate
            // conductor". Only far puts it on 255.
            of->drawing->currentCell->addBox(0, 0, 1000, 1000, name == "far" ? 255 : 3);
            // Layer 255 stands for number 2000 in files.
            // findTheLayerThatStandsForOneBehindTheTable expects this pair again after saving and
            // opening.
            if (name == "far") of->drawing->fileLayerOf[255] = 2000;
            // A strip on layer 5 crosses the box on 3 and nothing lies on the cut layer 4, so the
            // two aren't joined. The label x at (100, 100) lies on the box beside the strip, which
            // runs from 400 to 600 in x, and y at (500, 1500) lies on the strip above the box.
            // After "connect" this gives 2 nets.
            if (name == "metals") {
                of->drawing->currentCell->addBox(400, -1000, 200, 3000, 5);
                of->drawing->currentCell->addText(3, {100, 100}, "x");
                of->drawing->currentCell->addText(5, {500, 1500}, "y");
            }
            EXPECT_TRUE(of->drawing->saveFile(file));
            // Without the dialogs of the close command, as this is the work of another user and
            // must not show up in asked.
            of->closeDesign();
            of->drawing->mutexChangeUnlock();
            windowLibraries::removeAll(*of->drawing);
        }
        // Read after the saving is complete. Later comparisons with "as before" go back to these
        // bytes.
        made[file] = contentOf(file);
    }
    // The windows take turns in a queue. With windows at 2, the first change puts A behind and, as
    // the queue holds just one, opens B; the next one puts B behind and takes A out again.
    void changeWindow() {
        behind += window;
        // A window that has been closed stands in the queue as null. When its turn comes, layout()
        // opens a new one in its place.
        window = behind.size() < windows ? nullptr : behind.takeFirst();
        layout()->activateWindow();
    }
    // The picture lies as a png in the folder, an ending that files() doesn't list.
    void addPicture() {
        QImage image(9, 9, QImage::Format_RGB32);
        image.fill(Qt::white);
        const QString file = folder.filePath("photo.png");
        ASSERT_TRUE(image.save(file));
        layout()->backgroundTool->addBackground(file);
    }

    // Called every millisecond with the modal dialog of the moment, or null. A modal dialog of a
    // kind not handled here stays open, and settle() then goes on waiting for it.
    void answer(QDialog* dialog) {
        // Enters the name that the step has left in chosen. If the file exists already, accept()
        // opens a question in turn, which a nested call of this function answers.
        if (auto* files = qobject_cast<QFileDialog*>(dialog)) {
            const bool saves = files->acceptMode() == QFileDialog::AcceptSave;
            // Chosen before the name is entered, so that the dialog is set to bundles when it
            // looks at the ending.
            if (saves && chosen.endsWith(bundleEnding)) files->selectNameFilter(filedialog::raziveBundleFilter);
            files->selectFile(chosen);
            files->findChild<QLineEdit*>("fileNameEdit")->setText(chosen);
            dialog->accept();
            if (saves) named += chosen;
        } else if (auto* box = qobject_cast<QMessageBox*>(dialog)) {
            // The folder has another name in each run, so its path is taken out. A question
            // whether to save has the files after a blank line, and names then holds just them; in
            // a text without a blank line it is empty.
            const QString text = box->text().remove(folder.path() + '/'), names = text.section("\n\n", 1);
            const bool isOfDialog = text.contains("already exists");  // the user has chosen that file
            // "Save ...?" with a blank line and my.bundle.razive is noted as "my.bundle.razive",
            // and other questions with their whole text in one line.
            if (!isOfDialog) asked += QString(names.isEmpty() ? text : names).replace('\n', ' ');
            // Here the text keeps its full length and paths, since restlessUser searches it for
            // the names of the files that were allowed to change.
            if (!isOfDialog && button == "Yes") named += box->text();
            // The ampersand marks the shortcut and would spoil the comparison. The question of a
            // file dialog gets Yes whatever the step says, as its file was chosen on purpose.
            for (QAbstractButton* b : box->buttons())
                if (b->text().remove('&') == (isOfDialog ? "Yes" : button)) return b->click();
            // Reached when the box has no button of that name. It must go all the same, or the
            // step wouldn't end.
            box->reject();
        } else if (auto* technology = qobject_cast<editTechnologyLayer*>(dialog)) {
            // The number 6 comes back in settingsIn() as technologyLayerAdd(6,2), and layersUser
            // counts layer 6 as set up by this step.
            technology->findChild<QSpinBox*>("layerNr")->setValue(6);
            technology->accept();
        } else if (auto* layer = qobject_cast<layerproperties*>(dialog)) {
            // The same name that "set up layer" gives in the manager, so both ways lead to the
            // word gate. The role isn't touched here.
            layer->layerName->setText("gate");
            layer->accept();
        }
    }

    // Must stand before the members that keep the table. They are set up in the order of their
    // declaration, and naming the layers after that would change what was kept.
    const struct firstWindow {  // which names all layers anew
        // A static variable is initialised once per program, so the first user opens and closes an
        // editor and later ones don't.
        firstWindow() { [[maybe_unused]] static const bool isClosed = (editor(), true); }
    } first;
    const numberedLayers numbered;
    // Holds the layers as they were before the first step. "another user" goes back to them.
    const keptLayers table;
    const QScopedValueRollback<int> noReports{setup::showReport, -1};
    // Without a second argument these leave the values as they are and merely put them back at the
    // end. Steps such as "map layers" can therefore set them without touching the next test.
    const QScopedValueRollback<bool> disables{setup::autoDisableUnusedLayers}, maps{setup::gdsMapLayer},
        names{setup::gdsStoreLayerNames};
    // The windows that aren't in front, the one left longest ago first.
    QList<QPointer<razive>> behind;
    QTimer answers;
    // The full path for the next file dialog. take() sets it before it calls a command that may
    // ask for a name.
    QString chosen;
    // The text of the macro that "repeat" runs, either recorded by "stop" or written by one of the
    // steps that come as a ready macro.
    QString recording;
    int ports = 0;
};

// | step                                 | does                                                       |
// |--------------------------------------|------------------------------------------------------------|
// | box 3                                | draws a box of that width                                  |
// | port a                               | draws a port on a sheet                                    |
// | open F, attach F, save, save as F    | the commands of the layout window                          |
// | close, close design                  | with the window, or without                                |
// | open sheets F, save sheets (as F)    | those of the schematic; "close sheets", "copy to layout"   |
// | set up layer, layer properties       | names a layer in the manager or the dock                   |
// | set up 4, use 4                      | the same for another one; changes whether it is in use     |
// | name mine, name mine on 4, paint 4   | calls layer 3 so, or another one; gives one a colour       |
// | thin layer, raise layer              | changes the thickness of layer 3, or its height            |
// | raise 4 to 1.6                       | changes the height of another one                          |
// | import a, import a and cancel        | its layers; from the layer manager                         |
// | take heights, add library            | Setup 3D; of netlists                                      |
// | hide layer, hide 1, show only this, hide unused, disable unused, enable all |                     |
// | connect                              | Build Connections                                          |
// | disable after loading, map layers, store layer names | settings                                   |
// | add technology layer                 |                                                            |
// | draw on 3                            | the next boxes come to lie on that layer                   |
// | make F                               | somebody else saves a bundle with layers of his own        |
// | other window, new                    | goes on in the next one, or in one that New opens          |
// | another user, start again            | has his own layers; has those that are stored              |
// | run technology                       | a macro with layer 4                                       |
// | show C, update F                     | the cell; other commands of the window                     |
// | copy cell, delete cell, undo         |                                                            |
// | edit C in place, place C in D        | where the current cell places it; in a new cell            |
// | macro attaches F                     | and ends                                                   |
// | record, stop, repeat                 | a macro                                                    |
// | add picture, move picture            | in the background                                          |
// | rename F to G, link F to G, edit F   | in other programs                                          |
// | mail F                               | to somebody whose lines end as those of Windows do         |
// | replace F                            | somebody else writes a layout with a box 9 there           |
void filesUser::take(const QString& step) {
    // Goes through the commands from top to bottom, and the first that fits returns. Where a
    // general form would also match a special one, the special one has to stand first.
    const QString last = step.section(' ', -1);
    // Compares everything but the last word, so "save as v1" is the command "save as" on v1, and
    // "open sheets new.mwx" doesn't count as "open". When it fits, chosen becomes the path of that
    // last word.
    const auto isOnFile = [&](const char* command) {
        const bool is = step.section(' ', 0, -2) == command;
        if (is) chosen = path(last);
        return is;
    };
    // For plain "save" of a design without a file: the dialog that asks for a name then gets
    // new.gds, or new.mwx for sheets.
    chosen = path(step.contains("sheets") ? "new.mwx" : "new.gds");  // where a name is asked for
    if (isOnFile("box")) return draw(last.toInt());
    if (isOnFile("port")) return drawPort(last);
    if (isOnFile("open")) return layout()->chooseGui();
    if (isOnFile("attach")) return layout()->chooseImportGui();
    if (isOnFile("save as")) {
        // A bundle may be saved into a folder that doesn't exist yet, as in "save as real/chip".
        QDir().mkpath(QFileInfo(chosen).path());
        return layout()->saveAsGui();
    }
    if (isOnFile("update")) return layout()->chooseUpdateGui();
    if (isOnFile("show")) return void(layout()->drawing->setCellGui(last));
    if (step == "copy cell") return layout()->copyCurrentCell();
    if (step == "delete cell") return layout()->deleteActuellCellGui();
    if (step == "undo") return layout()->undo();
    if (step.startsWith("edit ") && step.endsWith(" in place")) return editInPlace(step.section(' ', 1, 1));
    if (step.startsWith("place ")) return placeCell(step.section(' ', 1, 1), last);
    // Puts the full path into the text of a macro and runs it the way a recorded one is run.
    if (isOnFile("macro attaches")) {
        recording = "#!/usr/bin/razive\n#name=attach\n#help=\n\nint main(){\nrazive->drawing->importFile(\"" + chosen +
                    "\");\n}\n";
        return take("repeat");
    }
    if (step == "record") return layout()->drawing->startMacroRecording();
    if (step == "stop") return void(recording = layout()->drawing->stopMacroRecording());
    if (step == "repeat") {
        QFile macro(path("recorded.txt"));
        ASSERT_TRUE(macro.open(QIODevice::WriteOnly) && macro.write(recording.toUtf8()));
        // Brings the text to the disk before the macro is read from there.
        macro.close();
        return void(layout()->executeMacro(macro.fileName(), ""));
    }
    if (step == "save") return layout()->saveGui();
    if (step == "close") return void(layout()->close());
    if (step == "close design") return layout()->closeDesignGui();
    if (isOnFile("open sheets")) return sheets()->chooseGui();
    if (isOnFile("save sheets as")) return sheets()->saveAsGui();
    if (step == "save sheets") return sheets()->saveGui();
    if (step == "copy to layout") return sheets()->toRazive();
    if (step == "close sheets") return void(sheets()->close());
    // Has to stand before the line that takes a number. "set up layer" fits that one as well, and
    // "layer" read as a number would be 0.
    if (step == "set up layer") return setUpLayer(3, "gate", true);
    if (isOnFile("set up")) return setUpLayer(last.toInt(), "top", true);
    if (isOnFile("use")) return setUpLayer(last.toInt(), "", false, true);
    if (isOnFile("name")) return setUpLayer(3, last);
    // For "name mine on 4": the second word is the name and the last one the layer. "name mine"
    // has been taken by the line before and goes to layer 3.
    if (step.startsWith("name ")) return setUpLayer(last.toInt(), step.section(' ', 1, 1));
    // 0.3 is written as 300, which is the thickness in the statement that settingsIn() calls
    // thinner.
    if (step == "thin layer") return measureLayer("thickness3d", "0.3");
    if (step == "raise layer") return measureLayer("level3d", "0.7");
    if (step == "take heights") return layout()->view3dTool->setup3dGui();
    if (step == "add library") return windowLibraries::add(*layout()->drawing, "/new.mwk");
    if (isOnFile("paint")) return paintLayer(last.toInt());
    if (step == "store layer names") return void(setup::gdsStoreLayerNames = true);
    if (isOnFile("draw on")) return layout()->aktiveLayerChange(last.toInt());
    if (isOnFile("make")) return makeBundle(last);
    if (step == "disable unused") return layout()->disableUnusedLayers();
    if (step == "hide unused") return layout()->hideUnusedLayers();
    if (step == "enable all") return layout()->enableAllLayer();
    if (step == "connect") return layout()->netlistTool->buildConnectGui();
    if (step == "disable after loading") return void(setup::autoDisableUnusedLayers = true);
    if (step == "map layers") {
        layout();  // the first window reads the settings
        // Number 22 for layer 2 below is unlike its own number, so a test sees whether a file was
        // read by the mapping or by the plain numbers.
        setup::gdsMapLayer = setup::gdsStoreLayerNames = true;
        return layers::num[2].mapTo(22, 0);
    }
    if (step == "add technology layer") return layout()->technologyLayerNew();
    if (step == "other window") return changeWindow();
    if (step == "new") {
        // Notes the windows that exist, because newDoc() doesn't hand over the one it opens. The
        // one that wasn't there before is the new one, and the old one goes to the end of the
        // queue, where "other window" finds it.
        const QList<razive*> before = project::layoutWindows();
        behind += layout();
        window->newDoc();
        for (razive* each : project::layoutWindows())
            if (!before.contains(each)) window = each;
        return;
    }
    if (isOnFile("import")) return layout()->importLayerSettings();
    if (step.startsWith("import ") && last == "cancel") {
        // Set by hand: with the words "and cancel" at the end, the name is the second word and not
        // the last.
        chosen = path(step.section(' ', 1, 1));
        layout()->openLayerManager();
        // The table is read into the open manager and then dropped with Cancel, so the layers must
        // be as before.
        project::layerManagerWindow->importLayer->click();
        return project::layerManagerWindow->buttonBox->button(QDialogButtonBox::Cancel)->click();
    }
    // "raise 4 to 1.6" takes 1.6 as height and 4 as layer.
    if (step.startsWith("raise ") && step.contains(" to "))
        return measureLayer("level3d", last, step.section(' ', 1, 1).toInt());
    if (step == "another user") {
        layoutDesign().layersOfFiles->becomeActive();  // nothing of a file is left on the table
        // What is remembered about the names in files goes too. Otherwise the next user would know
        // something that only the first could know.
        namesOfFiles::load({});
        return table.restore();
    }
    if (step == "start again") {
        // Reads from the settings, unlike "another user", who gets the table kept in memory. So
        // this shows what was really stored on closing. The roles are cleared first, since those
        // that are left over would mix with the stored ones.
        layoutDesign().layersOfFiles->becomeActive();
        layers::technologyLayerRemoveAll();
        loadLayerTable(QSettings());
        return layers::loadTechnologySetting();
    }
    if (step == "run technology") {
        // Sets layer 4 in one go to the name top, height 900, thickness 400 and the role of a
        // conductor. Tests look for parts of these statements.
        recording =
            "#!/usr/bin/razive\n#name=t\n#help=\n\nint main(){\nlayers::num[4].name=\"top\";\n"
            "layers::num[4].set3dView(900,400);\nlayers::technologyLayerAdd(4,2);\n}\n";
        return take("repeat");
    }
    if (isOnFile("macro hides")) {
        recording = "#!/usr/bin/razive\n#name=h\n#help=\n\nint main(){\nlayers::num[" + last + "].visible=false;\n}\n";
        return take("repeat");
    }
    if (step == "layer properties") return clickLayer(Qt::LeftButton, Qt::ControlModifier | Qt::ShiftModifier);
    // Before the line for "hide" with a number, for the same reason as with "set up layer".
    if (step == "hide layer") return clickLayer(Qt::MiddleButton);
    if (isOnFile("hide")) return clickLayer(Qt::MiddleButton, {}, last.toInt());
    if (step == "show only this") return clickLayer(Qt::LeftButton, Qt::ControlModifier);
    if (step == "add picture") return addPicture();
    if (step == "move picture") return layout()->backgroundTool->backgroundOffset(0, 4000, 0);
    // From here on the steps change files outside the program. Their file is the second word, and
    // in "rename F to G" and "link F to G" the last word is the other one.
    const QString file = path(step.section(' ', 1, 1));
    if (isOnFile("replace")) return writeLayout(file, 9);
    const bool isMailed = isOnFile("mail");
    if (isMailed || isOnFile("edit")) {
        // Read in full before the file is opened for writing, which empties it. For "edit", a
        // harmless statement is put at the start of main, which settingsIn() later reports as
        // edited.
        const QByteArray text = isMailed ? contentOf(file).replace("\n", "\r\n")
                                         : contentOf(file).replace("int main(){\n", "int main(){\nint edited=5;\n");
        QFile macro(file);
        // If the file can't be written, the step isn't left here and ends in the failure below.
        if (macro.open(QIODevice::WriteOnly) && macro.write(text)) return;
    }
    if (step.startsWith("rename ") && QFile::rename(file, path(last))) return;
    // The target comes first and the name of the link second, so "link my to real/chip" makes my
    // point to real/chip.
    if (step.startsWith("link ") && QFile::link(path(last), file)) return;
    // A misspelt step and a file operation that failed both get here, so neither passes unnoticed.
    ADD_FAILURE() << "what is " << step.toStdString();
}

// A row of the tables below. An empty asked means that no question may come up, while an empty
// told fits whatever the status line says, since each text contains the empty one. before puts
// files into the folder ahead of the first step.
struct situation {
    const char *name, *steps, *files;
    const char* asked = "";
    const char* told = "";  // somewhere in the status line
    void (*before)(const filesUser&) = nullptr;
};

// Has the test framework print the name of a row instead of its bytes.
void PrintTo(const situation& s, std::ostream* out) { *out << s.name; }

// It opens another layout, and beside it lie links to files of the user.
void receiveBundle(const filesUser& user) {
    // The bundle chip opens data.gds and mentions chip.gds.gz and chip.mwx just in a comment. Box
    // 2 must therefore go to data.gds, and the box 5 and the port in the folder mine must stay as
    // they are although links with fitting names lead to them.
    ASSERT_TRUE(QDir(user.folder.path()).mkdir("mine"));
    writeLayout(user.path("mine/chip.gds.gz"), 5);
    writeLayout(user.path("data.gds"), 1);
    const std::pair<const char*, const char*> texts[] = {
        {"mine/chip.mwx", "<MaskwerkSchematic>\n<Sheet s>\n<Port 0 0 mine>\n</Sheet>\n</MaskwerkSchematic>\n"},
        {"chip.bundle.razive",
         "#!/usr/bin/razive\n#name=Chip\n#help=\n\nint main(){\nfile f; layout->drawing->openFile(\"data.gds\");"
         "\nlayout->filename=f.currentPath()+\"/data.gds\"; // \"chip.gds.gz\" \"chip.mwx\"\n}\n"}};
    for (const auto& [name, text] : texts) {
        QFile file(user.path(name));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly) && file.write(text));
    }
    // The links have the names that a bundle called chip would give its own layout and sheets.
    for (const char* name : {"chip.gds.gz", "chip.mwx"})
        ASSERT_TRUE(QFile::link(user.path(QString("mine/") + name), user.path(name)));
}

// The folder then holds the drawing of width 5 and a mask of width 9, two widths that the steps on
// these files don't draw, so each box can be traced to its source.
void receiveDrawing(const filesUser& user) {
    QFile file(user.path("customer.dxf"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly) && file.write(customersDrawing));
    writeLayout(user.path("part.gds"), 9);
}

// One with a block that nothing places.
void receiveBlock(const filesUser& user) {
    QFile file(user.path("blocks.dxf"));
    const QByteArray outline = customersDrawing.mid(customersDrawing.indexOf("0\nLWPOLYLINE")).chopped(15);
    ASSERT_TRUE(file.open(QIODevice::WriteOnly) &&
                file.write("0\nSECTION\n2\nBLOCKS\n0\nBLOCK\n8\n0\n2\nmark\n70\n0\n10\n0\n20\n0\n" + outline +
                           "0\nENDBLK\n0\nENDSEC\n" + customersDrawing));
}

// MASK has five chips. A row that is left over places more, and counts as the top cell.
void drawChips(const filesUser& user) {
    // mask.gds gets MASK alone and chips.gds also gets old_row, which comes last and stays the
    // current cell.
    for (const bool hasMore : {false, true}) {
        layoutDesign mask;
        for (const auto& [name, placed, width] : {std::tuple("MASK", "chip", 1), {"old_row", "pin", 2}}) {
            if (!hasMore && width > 1) continue;
            cell* const part = mask.addCell(placed);
            part->addBox(0, 0, width * 1000, 1000, 1);
            cell* const top = mask.currentCell = mask.addCell(name);
            // The number of placements follows from the width: 4 + 1 chips of width 1 in MASK and
            // 4 + 2 pins of width 2 in old_row. Drawings then show five times 1 or six times 2,
            // which tells the cells apart.
            for (int i = 0; i < 4 + width; i++) top->addCellref(part, {i * 3000, 0});
        }
        ASSERT_TRUE(mask.saveFile(user.path(hasMore ? "chips.gds" : "mask.gds")));
    }
    // Holds another cell named chip, 4 wide. After "update next.gds" each of the five places in
    // MASK shows 4 instead of 1.
    layoutDesign next;
    next.currentCell = next.addCell("chip");
    next.currentCell->addBox(0, 0, 4000, 1000, 1);
    ASSERT_TRUE(next.saveFile(user.path("next.gds")));
}

// Another program has made its cells from parameters, and says so in one that places them all.
void receiveKit(const filesUser& user) {
    layoutDesign kit;
    // As the first cell places the others, CHIP is no top cell by its placements alone. Of the
    // parts just ring lies in CHIP, so a drawing of it shows one box and not three.
    cell *const descriptions = kit.addCell("$$$CONTEXT_INFO$$$"), *const chip = kit.addCell("CHIP");
    for (const char* name : {"ring", "guide", "mark"}) {
        cell* const part = kit.addCell(name);
        part->addBox(0, 0, 1000, 1000, 1);
        if (part->cellName == "ring") chip->addCellref(part, {0, 0});
        descriptions->addCellref(part, {0, 0});
    }
    descriptions->addCellref(chip, {0, 0});
    ASSERT_TRUE(kit.saveFile(user.path("kit.gds")));
    writeLayout(user.path("logo.gds"), 9);
}

// The table names a layer GOLD and the drawing has nothing but a point on it, which files() shows
// as a box of width 0.
void receiveGold(const filesUser& user) {
    QFile file(user.path("gold.dxf"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(
        "0\nSECTION\n2\nTABLES\n0\nTABLE\n2\nLAYER\n0\nLAYER\n2\nGOLD\n62\n2\n0\nENDTAB\n0\nENDSEC\n"
        "0\nSECTION\n2\nENTITIES\n0\nPOINT\n8\nGOLD\n10\n0\n20\n0\n0\nENDSEC\n0\nEOF\n");
}

// The name of a row becomes the name of its test, so it must be unique and consist of letters,
// digits or underscores. In "besideAMaskABundleStaysACopy", "save as my" leaves the window at
// ring.gds, so box 2 is saved there, and the question on closing is about my. The answer No leaves
// my at 1.
const situation daily[] = {
    {"anOpenedBundleTakesAll", "box 1, save as chip, close, open chip, set up layer, box 2, port a, save, close",
     "chip: 1 2 a gate conductor"},
    {"layersComeBack", "box 1, save as chip, close, open chip, set up layer, save, close, open chip, save",
     "chip: 1 gate conductor"},
    {"aSecondRevisionLeavesTheFirst", "save as v1, box 1, save as v2, box 2, save", "v1:; v2: 1 2"},
    {"soDoItsSheets", "port a, save as v1, save as v2, port b, save sheets", "v1: a; v2: a b"},
    {"anOlderRevisionIsReplaced", "save as v1, box 1, save as v2, close, open v2, save as v1, box 2, save",
     "v1: 1 2; v2: 1"},
    {"besideAMaskABundleStaysACopy", "box 1, save as ring.gds, save as my, box 2, save, close:No",
     "my: 1; ring.gds: 1 2", "my.bundle.razive"},
    {"closingBringsTheCopyUpToDate", "box 1, save as ring.gds, save as my, box 2, save, close",
     "my: 1 2; ring.gds: 1 2", "my.bundle.razive"},
    {"theLayoutOfABundleGoesOnInIt", "box 1, save as chip, close, open chip.gds.gz, save as chip, box 2, save, close",
     "chip: 1 2"},
    {"aMaskOfABundleLeavesACopy", "box 1, save as my, close, open my, box 2, save as ring.gds, close",
     "my: 1 2; ring.gds: 1 2", "my.bundle.razive"},
    {"otherSheetsStayOutside",
     "port x, save sheets as other.mwx, close, port a, box 1, save as chip, close, "
     "open chip, open sheets other.mwx, box 2, save",
     "chip: 1 2 a; other.mwx: x", "", "sheets"},
    {"sheetsWithAFileGoIntoBoth", "port a, save sheets as x.mwx, save as chip, port b, save, save sheets",
     "chip: a b; x.mwx: a b"},
    {"aLinkedFolder",
     "box 1, save as real/chip, close, link chips/ to real/, open chips/chip, box 2, save, close, "
     "open chips/chip, box 3, close",
     "real/chip: 1 2 3", "real/chip.bundle.razive"},
    {"aLinkToTheBundle",
     "box 1, save as real/chip, close, link my to real/chip, open my, box 2, save, close, open my, box 3, close",
     "my.bundle.razive -> real/chip.bundle.razive; real/chip: 1 2 3", "real/chip.bundle.razive"},
    {"aLayoutThatIsALink",
     "box 1, save as chip, close, rename chip.gds.gz to data.gds.gz, link chip.gds.gz to data.gds.gz, open chip, "
     "box 2, save, close",
     "chip.gds.gz -> data.gds.gz; chip: 1 2; data.gds.gz: 1 2"},
    {"aLayoutThatOthersHaveWritten", "box 1, save as chip, replace chip.gds.gz, box 2, save:No", "chip: 9",
     "chip.gds.gz has changed since it was opened or saved here. Do you want to replace it?"},
    {"aBundleThatOthersHaveSaved", "box 1, save as chip, replace chip, box 2, save:No", "chip: 9",
     "chip.bundle.razive has changed since it was opened or saved here. Do you want to replace it?"},
    {"aMovedPicture", "add picture, save as chip, close, open chip, move picture, close", "chip: moved",
     "chip.bundle.razive"},
    {"aLayerInTheManager", "save as chip, close, open chip, set up layer, close", "chip: gate conductor",
     "chip.bundle.razive"},
    {"aLayerInTheDock", "save as chip, close, open chip, layer properties, close", "chip: gate", "chip.bundle.razive"},
    {"heightsOfACrossSection", "box 1, save as chip, close, open chip, take heights, close", "chip: 1 measured",
     "chip.bundle.razive"},
    {"aLibrary", "save as chip, close, open chip, add library, close", "chip: library", "chip.bundle.razive"},
    {"aLayerThatIsSetBack", "save as chip, close, open chip, name mine, name 3, close", "chip:"},
    {"aLayerOfACopyBesideAMask", "box 1, save as ring.gds, save as my, set up layer, close",
     "my: 1 gate conductor; ring.gds: 1", "my.bundle.razive"},
    {"aHiddenLayer", "save as chip, close, open chip, hide layer, close", "chip:"},
    {"aLayerThatNoMaskHolds", "save as ring.gds, set up layer, close", "ring.gds:"},
    {"aBundleThatSomebodyHasEdited", "box 1, save as chip, close, edit chip, open chip, box 2, save, close",
     "chip: 1 2 edited"},
    {"itTellsWhatSaveWrites", "box 1, save as chip, close, edit chip, open chip", "chip: 1 edited", "",
     "Save writes only chip.gds.gz."},
    {"aBundleThatCameThroughWindows",
     "port x, save sheets as other.mwx, close, port a, save as chip, close, mail chip, open chip, set up layer, "
     "open sheets other.mwx, save, close, open chip, save sheets as seen.mwx",
     "chip: a gate conductor; other.mwx: x; seen.mwx: a"},
    {"aReceivedDrawingThatBecomesABundle", "open customer.dxf, attach part.gds, save as mask, box 2, save, close",
     "customer.dxf: as it came; mask: 2 5 9; part.gds: 9", "", "", receiveDrawing},
    {"aReceivedDrawingThatBecomesAMask", "open customer.dxf, attach part.gds, save as mask.gds, box 2, save, close",
     "customer.dxf: as it came; mask.gds: 2 5 9; part.gds: 9", "", "", receiveDrawing},
    {"aReceivedDrawingThatIsChanged", "open customer.dxf, box 2, save, close", "customer.dxf: 2 5; part.gds: 9", "", "",
     receiveDrawing},
    {"itsNextRevision", "open customer.dxf, save as next.dxf, box 2, save, close",
     "customer.dxf: as it came; next.dxf: 2 5; part.gds: 9", "", "", receiveDrawing},
    {"aDrawingOfAMask", "box 1, save as ring.gds, save as m.dxf, box 2, save, close", "m.dxf: 1 2; ring.gds: 1"},
    {"ofSeveralTopCellsTheDrawingIsTheShownOne",
     "open chips.gds, show MASK, save as m.dxf, open chips.gds, show chip, save as m.svg",
     "chips.gds: 1 2; m.dxf: 1 1 1 1 1; m.svg: MASK; mask.gds: 1; next.gds: 4", "", "The file shows the cell MASK.",
     drawChips},
    {"aBlockIsNoDrawing", "open mask.gds, save as m.dxf, show chip, box 3, save",
     "chips.gds: 1 2; m.dxf: 1 1 1 1 1 3 3 3 3 3; mask.gds: 1; next.gds: 4", "", "", drawChips},
    {"aBundleOpensWithItsCell", "open chips.gds, port a, show MASK, save as my, close, open my, box 9, save as m.dxf",
     "chips.gds: 1 2; m.dxf: 1 1 1 1 1 9; mask.gds: 1; my: 1 2 a; next.gds: 4", "", "", drawChips},
    {"attachedAndUpdatedCellsComeBesideTheShownOne",
     "open chips.gds, show MASK, attach mask.gds, update next.gds, box 9, save as m.dxf",
     "chips.gds: 1 2; m.dxf: 4 4 4 4 4 9; mask.gds: 1; next.gds: 4",
     "This replaces 1 cell of the design, and can't be undone: chip Do you want to replace it?", "", drawChips},
    {"soItIsWhenAMacroRepeatsThat",
     "open chips.gds, show MASK, record, attach mask.gds, update next.gds, stop, open chips.gds:No, repeat, box 9, "
     "save as m.dxf",
     "chips.gds: 1 2; m.dxf: 4 4 4 4 4 9; mask.gds: 1; next.gds: 4",
     "This replaces 1 cell of the design, and can't be undone: chip Do you want to replace it?; chips.gds", "",
     drawChips},
    {"aChipWithDescribedCells", "open kit.gds, attach logo.gds, save as m.dxf, save as m.svg",
     "kit.gds: 1 1 1; logo.gds: 9; m.dxf: 1; m.svg: CHIP", "", "", receiveKit},
    {"theBoardWhileAPadIsEdited",
     "open mask.gds, edit chip in place, box 4, save as b.gbr, save as b.bmp, save as b.svg, save as b.dxf",
     "b-1.gbx: 1 1 1 1 1 4 4 4 4 4; b.bmp: 28 pixels wide; b.dxf: 1 1 1 1 1 4 4 4 4 4; b.svg: MASK; chips.gds: 1 2; "
     "mask.gds: 1; next.gds: 4",
     "", "", drawChips},
    {"aDrawingKeepsItsCell",
     "open chips.gds, show MASK, save as m.dxf, show old_row, box 3, save, open m.dxf, show old_row, save as m.svg, "
     "save as o.dxf",
     "chips.gds: 1 2; m.dxf: 1 1 1 1 1; m.svg: old_row; mask.gds: 1; next.gds: 4; o.dxf: 2 2 2 2 2 2 3", "", "",
     drawChips},
    {"itTellsWhichOne", "open chips.gds, show MASK, save as m.dxf, show old_row, box 3, save",
     "chips.gds: 1 2; m.dxf: 1 1 1 1 1; mask.gds: 1; next.gds: 4", "", "The file shows the cell MASK.", drawChips},
    {"untilSaveAsTakesTheShownOne",
     "open chips.gds, show MASK, save as m.dxf, show old_row, box 3, save, save as m.dxf",
     "chips.gds: 1 2; m.dxf: 2 2 2 2 2 2 3; mask.gds: 1; next.gds: 4", "", "", drawChips},
    {"theFrameAroundAReceivedDrawing", "open customer.dxf, place main in frame, box 2, save",
     "customer.dxf: 2 5; part.gds: 9", "", "", receiveDrawing},
    {"aBlockOfAReceivedDrawing",
     "open blocks.dxf, box 7, show mark, box 3, save, open blocks.dxf, show mark, save as m.dxf",
     "blocks.dxf: 5 7; m.dxf: 3 5", "", "", receiveBlock},
    {"whatAMacroHasLeftOnTheScreen", "open chips.gds, show MASK, macro attaches next.gds, save as m.dxf",
     "chips.gds: 1 2; m.dxf: 4; mask.gds: 1; next.gds: 4", "", "", drawChips},
    {"aBundleOpensWithTheMaskBesideItsCopy",
     "open mask.gds, copy cell, show MASK, save as my, close, open my, box 2, save, close, open my, box 3, save, "
     "close, open my, box 4, save, close, open my, save as m.svg",
     "chips.gds: 1 2; m.svg: MASK; mask.gds: 1; my: 1 2 3 4; next.gds: 4", "mask.gds", "", drawChips},
    {"aReceivedBundle", "open chip, box 2, close",
     "chip.gds.gz -> mine/chip.gds.gz; chip.mwx -> mine/chip.mwx; chip: 5 mine; data.gds: 1 2; "
     "mine/chip.gds.gz: 5; mine/chip.mwx: mine",
     "data.gds", "", receiveBundle},
};

// What a bundle says of its layers.
const situation layersOfBundles[] = {
    {"unusedOnesOutOfSight", "make chip, open chip, disable unused, draw on 3, box 2, save",
     "chip: 1 2 gate conductor as before"},
    {"unusedOnesOutOfSightAreNothingToSave", "make chip, open chip, disable unused, enable all, hide unused, close",
     "chip: 1 gate conductor as before"},
    {"unusedOnesOutOfSightAfterLoading", "disable after loading, make chip, open chip, draw on 3, box 2, save",
     "chip: 1 2 gate conductor as before"},
    {"unusedOnesOutOfSightInAnotherWindow",
     "make chip, open chip, other window, box 7, disable unused, other window, draw on 3, box 2, save",
     "chip: 1 2 gate conductor as before"},
    {"oneOutOfUse", "make chip, open chip, use 4, save", "chip: 1 gate conductor changed 4"},
    {"oneInUseAgain", "make chip, open chip, use 4, save, close, another user, open chip, use 4, save",
     "chip: 1 gate conductor as before"},
    {"twoBundles", "make a, make b, open a, other window, open b, other window, box 2, save",
     "a: 1 2 conductor as before; b: 1 as before"},
    {"oneIsSetUpBesideAnotherBundle",
     "make a, make b, open a, other window, open b, other window, box 2, save, set up 4, save",
     "a: 1 2 conductor changed 4 levels; b: 1 as before"},
    {"namesOfTheirOwn",
     "make a, make b, open a, name mine, save, other window, open b, name yours, other window, box 2, save",
     "a: 1 2 conductor mine changed 3; b: 1 as before"},
    {"aThicknessLeavesTheHeightOfAnotherBundleThere",
     "make a, make b, open b, other window, open a, other window, thin layer, save",
     "a: 1 conductor as before; b: 1 thinner changed 3"},
    {"aSheetThatIsCopiedToAnotherLayout",
     "make chip, open chip, other window, port a, copy to layout, other window, save",
     "chip: 1 gate conductor as before"},
    {"aTechnologyLayer", "make chip, open chip, add technology layer, close", "chip: 1 gate conductor added changed 6",
     "chip.bundle.razive"},
    {"anAttachedDrawing", "make chip, open chip, attach gold.dxf, save",
     "chip: 0 1 gate conductor changed 1 razive->drawing->setCell(\"noname\");; gold.dxf: 0", "", "", receiveGold},
    {"theirNumbersInMasks",
     "map layers, make mapped, open mapped, save, save as m.gds, close, another user, map layers, open m.gds, "
     "save as copy",
     "copy: 1 named high; m.gds: 1; mapped: 1 named high as before"},
};

// Both tables of situations run through this one fixture.
struct designFiles : testing::TestWithParam<situation> {};

// The files are compared while the user and his windows still exist, so what wasn't saved is
// absent from the result. Texts are compared as std::string, which the framework prints readably.
TEST_P(designFiles, hold) {
    const situation& s = GetParam();
    SCOPED_TRACE(s.steps);
    filesUser user;
    if (s.before) s.before(user);
    user(s.steps);
    EXPECT_EQ(user.files().toStdString(), s.files);
    EXPECT_EQ(user.asked.join("; ").toStdString(), s.asked);
    EXPECT_TRUE(user.told.contains(s.told)) << user.told.toStdString();
}

// The name of the table comes before that of the row, so daily and layers can be run apart.
INSTANTIATE_TEST_SUITE_P(daily, designFiles, testing::ValuesIn(daily), [](const auto& row) { return row.param.name; });
INSTANTIATE_TEST_SUITE_P(layers, designFiles, testing::ValuesIn(layersOfBundles),
                         [](const auto& row) { return row.param.name; });

// A block of the file has the name that the drawing itself gets when it is read.
TEST(designFiles, openAndSaveAMaskWithAnAttachedDrawing) {
    filesUser user;
    receiveDrawing(user);
    // The drawing that is saved shows the cell of part.gds, which was there first, so it holds 9
    // and not the attached 5.
    user("open part.gds, attach customer.dxf, save as m.dxf, close");
    // Two rounds, as the second one opens what the first one saved: 9 becomes 2 9 and then 2 3 9.
    for (const char* width : {"2", "3"}) {
        user("open m.dxf");
        // The whole text is compared and ends right after the file name and a blank, so an added
        // remark about the file would fail here.
        EXPECT_EQ(user.told.toStdString(), "Loaded " + user.path("m.dxf").toStdString() + ' ');
        user(QString("box %1, save, close").arg(width));
        EXPECT_EQ(user.told.toStdString(), "File " + user.path("m.dxf").toStdString() + " saved.");
    }
    EXPECT_EQ(user.files().toStdString(), "customer.dxf: as it came; m.dxf: 2 3 9; part.gds: 9");
}

// Each design has those in use that the user wants, and what its own shapes and files say beside that. The masks "two"
// and "seven" have a box on that layer, and so has the bundle "nine", in which no other one is in use.
const struct {
    // "disable unused" takes numbers out of the list, while "hide unused" keeps them with the word
    // hidden. For example, two.gds with its unused layers disabled has "2" in use, and attaching
    // seven.gds makes it "2 7".
    const char *steps, *inUse;
    bool isTold = false;  // that layers of the file are hidden
} layersOfDesigns[] = {
    {"open two.gds, disable unused, open seven.gds", "1 2 3 4 5 6 7 8 9"},
    {"open two.gds, disable unused, attach seven.gds", "2 7"},
    {"open two.gds, disable unused, open nine", "9"},
    {"open two.gds, disable unused, other window, open seven.gds, other window", "2"},
    {"open two.gds, disable unused, enable all", "1 2 3 4 5 6 7 8 9"},
    {"open two.gds, disable unused, use 5, name mine, open seven.gds", "1 2 3 4 5 6 7 8 9"},
    {"open two.gds, disable unused, save as copy, close, open copy", "2"},
    {"open two.gds, hide unused", "1 hidden 2 3 hidden 4 hidden 5 hidden 6 hidden 7 hidden 8 hidden 9 hidden"},
    {"open two.gds, hide unused, open seven.gds", "1 2 3 4 5 6 7 8 9"},
    {"disable after loading, open two.gds, attach seven.gds", "2 7"},
    {"disable after loading, open two.gds, close design", "1 2 3 4 5 6 7 8 9"},
    {"use 7, open seven.gds", "1 2 3 4 5 6 8 9", true},
    {"use 7, open two.gds, attach seven.gds", "1 2 3 4 5 6 8 9", true},
    {"use 7, open two.gds, disable unused, close design", "1 2 3 4 5 6 8 9"},
    {"use 7, open seven.gds, disable unused, open seven.gds", "1 2 3 4 5 6 7 8 9"},
    {"use 7, open nine, close design", "1 2 3 4 5 6 8 9"},
    {"use 9, open nine", "9"},
    {"open nine, open seven.gds", "1 2 3 4 5 6 7 8 9"},
    {"open nine, attach seven.gds, save, close, open nine", "7 9"},
    {"open nine, use 9, save, close, another user, open nine, attach nine.gds.gz", "", true},
    {"open nine, close design", "1 2 3 4 5 6 7 8 9"},
    {"open nine, use 5, save, close, open nine", "5 9"},
    {"open nine, enable all, save, close, open nine", "9"},
};

TEST(designFiles, haveTheirOwnLayersInUse) {
    // The three files are made once and copied for each row, because every row has a user of its
    // own with an empty folder.
    const QTemporaryDir all;
    const auto copy = [](const QTemporaryDir& from, const QTemporaryDir& to) {
        for (const QString& name : QDir(from.path()).entryList(QDir::Files))
            EXPECT_TRUE(QFile::copy(from.filePath(name), to.filePath(name)));
    };
    {
        // This block ends the work of the author, with his windows and settings, before the first
        // row starts.
        filesUser author;
        author(
            "draw on 2, box 1, save as two.gds, close design, draw on 7, box 1, save as seven.gds, close design, "
            "draw on 9, box 1, disable unused, save as nine, close");
        // Has to happen inside the block, as the folder of the author goes with him.
        copy(author.folder, all);
    }
    for (const auto& [steps, inUse, isTold] : layersOfDesigns) {
        SCOPED_TRACE(steps);
        filesUser user;
        copy(all, user.folder);
        // The steps must do without a question. The word hidden in the status line has to appear
        // exactly in the rows that say so.
        user(steps);
        EXPECT_EQ(user.layersInUse().toStdString(), inUse);
        EXPECT_EQ(user.told.contains("hidden"), isTold) << user.told.toStdString();
        EXPECT_EQ(user.asked, QStringList());
    }
}

// Two technologies at once: the windows of both go by their own, and a third one has the user's.
TEST(designFiles, goByTheirOwnLayersBesideOthers) {
    // The text ends with a separator so that further steps can be appended. Where nothing follows,
    // the last two characters are cut off.
    const QString both = "make metals, make cut, open metals, other window, open cut, other window, ";
    QString alone;
    {
        filesUser user;
        user("make metals, open metals, connect");
        EXPECT_EQ(user.nets(), 2);
        // What the manager shows with metals alone is the measure for the second half, where cut
        // is open beside it.
        alone = user.layersInManager();
        EXPECT_TRUE(alone.contains("technologyLayerAdd(4,1)")) << alone.toStdString();
    }
    filesUser user;
    // So each "other window" in the text opens a new window: metals is in the first one, cut in
    // the second, and the work goes on in a third.
    user.windows = 3;
    user(both.chopped(2));
    user("box 1, save as mine");
    const QByteArray ofUser = contentOf(user.path("mine"));
    // The third window belongs to neither technology. "00,400);" is how the heights that
    // makeBundle() sets end, for example 500,400 or 1300,400.
    EXPECT_FALSE(ofUser.contains("technologyLayerAdd") || ofUser.contains("upper") || ofUser.contains("00,400);"));
    // Three windows are open now, so this goes round to the first one with metals. Its nets and
    // layers must be the same as without the other two.
    user("other window, connect");
    EXPECT_EQ(user.nets(), 2);
    EXPECT_EQ(user.layersInManager(), alone);
    user.window->commandLine->setText("layers::num[5].visible=false;");
    user.window->commandLineEnter();
    EXPECT_TRUE(user.window->layerTools->buttons[5]->isChecked()) << "what is typed shows at once";
    // One more than are open, so "other window" opens a new one instead of going round. The bundle
    // before it has layer 1 out of use, and a new design must still begin on it.
    user.windows = 4;
    user("disable unused, other window");
    EXPECT_EQ(user.window->drawing->activeLayer, 1) << "which is out of use in the window before";
}

// What the user sets in one window, and what files say.
TEST(designFiles, changeTheLayersOfTheUserAndOfMasks) {
    // Two masks in two windows, and the steps that follow begin in the second. A row tells whether
    // a change made in one place is seen in the window that is current at the end.
    const QString masks = "box 1, save as m.gds, other window, box 1, save as n.gds, ";
    const std::tuple<QString, const char*, bool> situations[] = {
        {masks + "set up 7, other window", "technologyLayerAdd(7,2)", true},
        {masks + "set up 7, close, other window, close design", "technologyLayerAdd(7,2)", true},
        {"make cut, open cut, other window, box 1, save as m.gds, set up 7, other window", "LayerAdd(7,2)", false},
        {masks + "hide layer, other window", "in use: 1 2 3 hidden 4", true},
        {"box 1, save as mine, paint 4, other window", "num[4].setColor(1,2,3)", true},
        {"make cut, open cut, paint 4, other window", "num[4].setColor(1,2,3)", false},
        {"make cut, open cut, paint 3, close design", "num[3].setColor(1,2,3)", false},
        {"make cut, open cut, run technology, close design", "top", false},
        {"make cut, open cut, save as m.gds, raise layer, close design", "num[3].set3dView(0,0)", true},
        {"make cut, open cut, hide layer, close design", "3 hidden", false},
        {"box 1, save as mine, hide layer, other window", "3 hidden", false},
        {"make far, open far, hide layer, close design", "3 hidden", false},
        {"make cut, box 1, save as m.gds, hide layer, other window, open cut", "hidden", false},
        {"make cut, box 1, save as m.gds, hide layer, other window, open cut, other window", "3 hidden", true},
        {masks + "save as copy, other window, paint 4, other window", "num[4].setColor(1,2,3)", true},
        {"make chip, edit chip, open chip, other window, paint 2, other window", "num[2].setColor(1,2,3)", false},
        {"box 1, save as mine, close design, raise layer, open mine, run technology, close design",
         "num[4].set3dView(900,400)", true},
        {"set up layer, set up 4, use 4, box 1, save as mine, close, start again, open mine, raise layer, close design",
         "num[3].set3dView(700", true},
        {"make ground, open ground, raise layer", "num[3].set3dView(700,400)", true},
        {"make ground, open ground, raise layer, close design", "num[3].set3dView(0,0)", true},
        {"make cut, open cut, set up 7, close design", "LayerAdd(7,2)", false},
        {"set up 4, box 1, save as mine, open mine, set up 7, close design", "LayerAdd(7,2)", true},
        {"store layer names, make a.gds, open a.gds", "num[3].set3dView(900,400)", true},
        {"store layer names, make a.gds, open a.gds, other window", "num[3].set3dView(900,400)", false},
    };
    for (const auto& [steps, text, isThere] : situations) {
        SCOPED_TRACE(steps.toStdString());
        filesUser user;
        user(steps);
        // Puts both sources into one text, so a row can look for a statement of the manager or for
        // a list of layers after "in use: ".
        const QString seen = user.layersInManager() + "in use: " + user.layersInUse();
        EXPECT_EQ(seen.contains(text), isThere) << seen.toStdString();
    }
}

// Layers 3 and 4 have one number in masks.
TEST(designFiles, keepTheLayersOfABundleThatMasksMerge) {
    // For each row, layers 3 and 4 get number 5 in masks with the given datatypes. Box 2 of layer
    // 4 is missing from number 5 in the two rows with automatic mapping where layer 4 has datatype
    // -1.
    const struct {
        int datatype3, datatype4;
        bool isAutomatic;
        const char* inMask;  // on that number
    } mappings[] = {{-1, -1, false, "1 2 3"}, {0, 0, false, "1 2 3"}, {-1, 0, false, "1 2 3"},
                    {0, 0, true, "1 2 3"},    {-1, -1, true, "1 3"},  {0, -1, true, "1 3"}};
    for (const auto& [datatype3, datatype4, isAutomatic, inMask] : mappings) {
        SCOPED_TRACE(QString("%1 %2 %3").arg(datatype3).arg(datatype4).arg(isAutomatic).toStdString());
        // Set before the user exists and put back after he has gone, in each round.
        const QScopedValueRollback automatic{setup::gdsAutoMapDatatypes, isAutomatic};
        filesUser user;
        user("map layers");
        // After "map layers", as the first window reads the settings.
        layers::num[3].mapTo(5, datatype3);
        layers::num[4].mapTo(5, datatype4);
        user("draw on 3, box 1, save as chip, close, open chip");
        // The bundle must remember that the box was on layer 3, though its number alone would fit
        // layer 4 too.
        EXPECT_EQ(boxesOf(*user.window->drawing, 3).join(' ').toStdString(), "1") << "not on the empty one";
        // Fills the second layer, saves, and adds to the first one again. After two rounds through
        // the file, 1 and 3 must be on layer 3 and 2 on layer 4.
        user("draw on 4, box 2, save, close, open chip, draw on 3, box 3, save, close, open chip");
        EXPECT_EQ(boxesOf(*user.window->drawing, 3).join(' ').toStdString(), "1 3");
        EXPECT_EQ(boxesOf(*user.window->drawing, 4).join(' ').toStdString(), "2");
        // Opening must also bring back the mapping itself, number and datatype.
        for (auto [n, datatype] : {std::pair(3, datatype3), {4, datatype4}})
            EXPECT_EQ(std::pair(layers::num[n].mapToLayer, layers::num[n].mapToDatatype), std::pair(5, datatype));
        user("save as m.gds");
        // The mask is read without mapping, so layer 5 here is number 5 in the file.
        setup::gdsMapLayer = setup::gdsAutoMapDatatypes = false;
        layoutDesign mask;
        EXPECT_TRUE(mask.openFile(user.path("m.gds")));
        EXPECT_EQ(boxesOf(mask, 5).join(' ').toStdString(), inMask);
    }
}

// Two wires on layer 3, and a shape on 8 that crosses both.
void drawWires(const filesUser& user) {
    layoutDesign mask;
    cell* const wires = mask.currentCell = mask.addCell()->thisCell;
    for (const char* name : {"x", "y"}) {
        // The wires take up 0 to 1000 and 3000 to 4000 in y. The shape on layer 8 goes from -1000
        // to 5000 and touches both, so the nets would be one if layer 8 counted as a conductor in
        // this window.
        const int y = *name == 'x' ? 0 : 3000;
        wires->addBox(0, y, 9000, 1000, 3);
        wires->addText(3, {100, y + 100}, name);
    }
    wires->addBox(4000, -1000, 1000, 6000, 8);
    ASSERT_TRUE(mask.saveFile(user.path("wires.gds")));
}

// The user has a technology of his own, and so have others, whose bundles he opens.
TEST(designFiles, keepLayersApartThatBelongToOthers) {
    // Raises the conductors 3, 4 and 5 to 1200, 1500 and 2000. The rows then change some of these
    // heights in one bundle or another and look at which set a new design gets.
    const QString three = "set up 3, set up 4, set up 5, raise 3 to 1.2, raise 4 to 1.5, raise 5 to 2, ",
                  told = "New designs have your own layers", gold = "num[1].name=\"GOLD\"", hidden = "1 hidden",
                  imported = "All masks and new designs have these layers now.";
    // Gives the text that the manager shows for a height. The thickness is 0 by default, as the
    // steps that raise a layer don't set one.
    const auto height = [](int n, int z, int thickness = 0) {
        return QString("num[%1].set3dView(%2,%3)").arg(n).arg(z).arg(thickness);
    };
    // The beginning of the call is left out, since contains() finds the rest as well.
    const auto conductor = [](int n) { return QString("LayerAdd(%1,2)").arg(n); };
    const struct {
        QString steps;
        QStringList seen, unseen;
    } situations[] = {
        // a role that is given in a received bundle joins no nets of his own
        {"make plain, set up layer, open wires.gds, other window, open plain, set up 8, other window, connect",
         {"2 nets"},
         {conductor(8)}},
        // his own heights are all of one bundle
        {three + "save as a, close design, save as b, open a, raise 4 to 1.6, open b, raise 3 to 2.4, raise 4 to 2.7, "
                 "raise 5 to 3.2, new",
         {height(3, 1200), height(4, 1600), height(5, 2000), told},
         {}},
        // what he sets up in his bundle is in new designs and in its masks, also on the next day
        {"box 1, save as mine, " + three + "paint 4, new",
         {height(3, 1200), height(5, 2000), conductor(3), conductor(5), "num[4].setColor(1,2,3)"},
         {told}},
        {"box 1, save as mine, " + three + "save as m.gds, close, start again, open m.gds",
         {height(3, 1200), height(5, 2000), conductor(3), conductor(5), "num[4].name=\"top\""},
         {}},
        {three + "box 1, save as mine, close, start again, open mine, raise 4 to 1.6, new", {height(4, 1600)}, {told}},
        {"box 1, save as mine, set up layer, run technology, new",
         {conductor(3), conductor(4), height(4, 900, 400)},
         {told}},
        {"box 1, save as mine, set up 4, other window, box 1, save as m.gds, set up 6, other window, set up 5, new",
         {conductor(4), conductor(6), told},
         {conductor(5)}},
        {"box 1, save as mine, attach gold.dxf, set up 4, raise 4 to 1.6, new",
         {conductor(4), height(4, 1600)},
         {gold, told}},
        {"use 4, box 1, save as mine, use 4, set up 4, new", {conductor(4), "in use: 1 2 3 4"}, {told}},
        {"use 4, box 1, save as mine, use 4, set up 4, close, start again, box 1",
         {conductor(4), "in use: 1 2 3 4"},
         {}},
        // masks and new designs are alike
        {"make metals, open metals, other window, box 1, save as m.gds, set up layer, hide layer, raise layer, new",
         {"gate", conductor(3), height(3, 700), "3 hidden"},
         {}},
        {"make metals, open metals, other window, box 1, save as m.gds, set up layer, hide layer, other window",
         {"lower"},
         {"gate", "hidden"}},
        {"box 1, save as mine, hide layer, use 4, new", {"in use: 1 2 3 4"}, {"hidden", told}},
        // a drawing has its own layers
        {"box 1, save as m.gds, hide 1, open gold.dxf", {gold, "in use: 1 2"}, {"hidden"}},
        {"box 1, save as m.gds, hide 1, open gold.dxf, save, open gold.dxf", {gold, "in use: 1 2"}, {"hidden"}},
        {"box 1, save as m.gds, other window, open gold.dxf, hide 1, other window", {"in use: 1 2"}, {gold, "hidden"}},
        {"open gold.dxf, hide 1, new", {"in use: 1 2"}, {gold, "hidden"}},
        {"make metals, open metals, paint 3, new", {told}, {"num[3].setColor(1,2,3)", conductor(3)}},
        // whole tables
        {"make metals, set up 8, box 1, save as m.gds, import metals",
         {"lower", conductor(3), "LayerAdd(4,1)", conductor(5), height(5, 1300, 400), imported},
         {conductor(8)}},
        {"make metals, set up 8, box 1, save as m.gds, other window, box 1, save as n.gds, import metals, other window",
         {"lower", conductor(3), conductor(5)},
         {conductor(8)}},
        {"make metals, set up 8, import metals, close, start again, box 1", {"lower", conductor(5)}, {conductor(8)}},
        {"make metals, make cut, open metals, use 3, save, open cut, import metals",
         {"lower", conductor(5), "in use: 1 2 3 4"},
         {imported}},
        {"make metals, make cut, open cut, import metals, new", {}, {"lower", conductor(5)}},
        {"make german, import german", {conductor(7), height(7, 500, 400)}, {"Ebene"}},
        {"make metals, set up 8, box 1, import metals and cancel", {conductor(8)}, {"lower", conductor(5), imported}},
        // a mask of a bundle
        {"make metals, open metals, save as x.gds, name mine, paint 7, name upper on 7, close, start again, open x.gds",
         {"num[3].name=\"mine\"", "num[7].name=\"upper\"", "num[7].setColor(1,2,3)", "num[5].name=\"upper\""},
         {conductor(5)}},
        {"make metals, open metals, use 7, save, name ghost on 7, close:No, open metals", {"lower"}, {"ghost"}},
        {"box 1, save as m.gds, save as copy, other window, box 1, save as n.gds, raise layer, other window",
         {height(3, 700)},
         {}},
        {"box 1, save as m.gds, macro hides 5, open m.gds", {"5 hidden"}, {}},
        {"open gold.dxf, save as x.gds, close, start again, open x.gds, box 1, close, start again, open x.gds",
         {gold},
         {}},
        {"open gold.dxf, save as x.gds, start again, other window, open x.gds", {gold}, {}},  // after a crash
        {"make metals, open gold.dxf, save as x.gds, import metals and cancel, close, start again, open x.gds",
         {gold},
         {"lower"}},
        {"open gold.dxf, save as mine, paint 1, open gold.dxf", {gold}, {"num[1].setColor(1,2,3)"}},
        {"make metals, open metals, save as x.gds, save as x.svg, name upper on 7, close, start again, open x.gds",
         {"num[7].name=\"upper\""},
         {}},
    };
    for (const auto& [steps, seen, unseen] : situations) {
        SCOPED_TRACE(steps.toStdString());
        filesUser user;
        receiveGold(user);
        drawWires(user);
        user(steps);
        // One text of the status line's tooltip, the number of nets, the layers in the manager and
        // those in use. The lists of a row can therefore mix messages, nets and statements.
        const QString all = user.window->statusBar()->toolTip() + '\n' + QString::number(user.nets()) + " nets\n" +
                            user.layersInManager() + "in use: " + user.layersInUse();
        for (const QString& text : seen) EXPECT_TRUE(all.contains(text)) << text.toStdString() << all.toStdString();
        for (const QString& text : unseen) EXPECT_FALSE(all.contains(text)) << text.toStdString() << all.toStdString();
        // Questions whether to save are allowed in these rows. Only messages with the word error
        // aren't.
        EXPECT_EQ(user.asked.filter("error"), QStringList());
    }
}

// Also those without a name, whose numbers automatic mapping gives to others in masks.
TEST(designFiles, keepTheLayersOfABundleForOthers) {
    // Layer 7 has its own number in the first round and shares number 2 with layer 2 in the
    // second. Neither has a name to go by, so the bundle itself must tell which box was on which
    // layer.
    for (const int number : {7, 2}) {
        const QScopedValueRollback automatic{setup::gdsAutoMapDatatypes, true};
        filesUser user;
        user("map layers");
        layers::num[2].mapTo(2, -1);
        layers::num[7].mapTo(number, -1);
        // "another user" drops the mapping before the bundle is opened, so nothing in the table
        // can help to sort the boxes.
        user("draw on 2, box 1, draw on 7, box 2, save as chip, close, another user, open chip");
        for (const auto& [n, box] : {std::pair(2, "1"), {7, "2"}})
            EXPECT_EQ(boxesOf(*user.window->drawing, n).join(' ').toStdString(), box) << number;
    }
}

// Whoever hides or locks a layer means it in all masks and new designs. What a drawing calls otherwise is its own, and
// so is a bundle.
TEST(designFiles, hideTheSameLayersInMasksAndNewDesigns) {
    filesUser user;
    receiveGold(user);
    // Each "other window" thus opens a new one. In order they hold m.gds, n.gds, a new design,
    // gold.dxf and chip.
    user.windows = 5;
    user(
        "make chip, box 1, save as m.gds, other window, box 1, save as n.gds, other window, connect, other window, "
        "open gold.dxf, other window, open chip");
    // The tests below use the positions: 0 to 2 share the layers of the user, 3 is the drawing and
    // 4 the bundle.
    const QList<razive*> windows = project::layoutWindows();
    ASSERT_EQ(windows.size(), 5);
    const QString files = user.files();
    // Writes visible and locked as two digits and a blank for each layer, "10 " for one that is
    // seen and not locked. One layer takes three characters, which the comparison with the drawing
    // uses.
    const auto seenIn = [](const razive* window, int first, int last) {
        const layersOfDesign::atWork own(*window->drawing);
        QString seen;
        for (int n = first; n < last; n++)
            seen += QString("%1%2 ").arg(layers::num[n].visible).arg(layers::num[n].locked);
        return seen;
    };
    // Without a seed this gives the same numbers in each run, so a failure can be repeated.
    std::mt19937 random;
    QString done;
    for (int i = 0; i < 60 && !HasFailure(); i++) {
        const unsigned window = random() % 5, n = 1 + random() % 5, click = random() % 5;
        // Taken before the click, to see whether it reaches the drawing's own layer 1 or the
        // bundle from another window.
        const QString gold = seenIn(windows[3], 1, 2), chip = seenIn(windows[4], 1, 10);
        // Half of the time another window becomes active first, so the button that is clicked may
        // lie in a window that isn't active.
        if (random() % 2) windows[random() % 5]->activateWindow();
        done += QString(" %1:%2:%3").arg(window).arg(n).arg(click);
        layerbutton* const button = windows[window]->layerTools->buttons[n];
        if (click < 2) QTest::mouseClick(button, Qt::MiddleButton);
        if (click == 2) QTest::mouseClick(button, Qt::LeftButton, Qt::ControlModifier);
        if (click == 3) QTest::mouseClick(button, Qt::RightButton, Qt::ShiftModifier);
        if (click == 4) {  // its menu opens while the button is held
            QTest::mousePress(button, Qt::LeftButton);
            (random() % 2 ? button->lockAction : button->unlockAction)->trigger();
            QTest::mouseRelease(button, Qt::LeftButton);
        }
        const QString first = seenIn(windows[0], 1, 10);
        for (int other : {1, 2}) EXPECT_EQ(seenIn(windows[other], 1, 10), first) << done.toStdString();
        // mid(3) skips layer 1, the one that the drawing calls GOLD. The layers from 2 on have to
        // follow the masks.
        EXPECT_EQ(seenIn(windows[3], 2, 10), first.mid(3)) << done.toStdString();
        EXPECT_TRUE(window == 3 || seenIn(windows[3], 1, 2) == gold) << done.toStdString();
        EXPECT_TRUE(window == 4 || seenIn(windows[4], 1, 10) == chip) << done.toStdString();
        for (const razive* each : windows) {
            // A button is checked while its layer is hidden. This must be true in each window
            // after its own layers are on the table, not just in the one that was clicked.
            const layersOfDesign::atWork own(*each->drawing);
            for (int k = 1; k < 10; k++)
                EXPECT_EQ(each->layerTools->buttons[k]->isChecked(), !layers::num[k].visible)
                    << k << done.toStdString();
        }
    }
    // After a close, a null takes the place of the window in the queue of five, so the next four
    // rounds get the four others. Hiding and locking must leave the files alone and raise no
    // question.
    for (int i = 0; i < 5; i++) user("close, other window");
    EXPECT_EQ(user.files(), files);
    EXPECT_EQ(user.asked, QStringList());
}

// Until the layout goes.
TEST(designFiles, haveTheirLayersInMacrosOfTheSchematic) {
    filesUser user;
    receiveGold(user);
    user("open gold.dxf, port a");
    const auto write = [&](const char* name, const char* text) {
        QFile file(user.path(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly) && file.write(text));
    };
    // The macro runs until end.txt appears and keeps changing layer 9 meanwhile. It returns 0 if
    // it finds the layer GOLD of the drawing and 1 if it doesn't.
    write("find.txt",
          "#!/usr/bin/razive\n#name=\n#help=\n\nint main(){\nfile end; end.filename=\"end.txt\";\n"
          "while (!end.exists()) layers::num[9].setColor(1,2,3);\nreturn layers::findLayer(\"GOLD\")==-1;\n}\n");
    // Fetched before the rounds, because the second one closes the layout while the macro still
    // runs in the schematic.
    schematic* const sheets = project::schematicBeside(user.window);
    for (const char* meanwhile : {"box 1", "close:No"}) {
        // The file of the first round would end the second macro at once.
        QFile::remove(user.path("end.txt"));
        static_cast<mainWindow*>(sheets)->macroStart(user.path("find.txt"), "");
        user(meanwhile);
        // Written after the step, so the user's box or close falls into the time in which the
        // macro runs.
        write("end.txt", "now");
        serveUntil([&] { return !sheets->worker->isRunning(); });
        const QString report = errorreport::getLastReport();
        EXPECT_TRUE(report.contains("Macro completed")) << report.toStdString();
        // While the layout is there, GOLD is found and no exit code is reported. Once it has gone,
        // the search fails and the report has one.
        EXPECT_EQ(report.contains("exit code"), !user.window) << report.toStdString();
    }
    EXPECT_FALSE(user.window);
}

// What is open at the end isn't what the settings store.
TEST(designFiles, leaveTheSettingsToTheUser) {
    for (const QString steps : {"make metals, open metals", "store layer names, make a.gds, open a.gds"}) {
        filesUser user;
        const auto stored = [] {
            // Saves first and reads afterwards, so this compares what a save would store at that
            // moment. It must be the same while the layers of a bundle or mask are in use.
            saveLayers();
            QVariantMap all;
            const QSettings store;
            for (const char* key : {"layer/layerTypeList", "layer/stringList", "layer/byteArray", "layer/list"})
                all[key] = store.value(key);
            return all;
        };
        const QVariantMap before = stored();
        user(steps);
        EXPECT_EQ(stored(), before) << steps.toStdString();
    }
}

// Nobody sees its window.
TEST(designFiles, ofAScriptLeaveTheSettingsToTheUser) {
    const keptLayers table;
    const QTemporaryDir folder;
    const auto stored = [] { return QSettings().value("layer/stringList"); };
    const QVariant before = stored();
    // An editor whose window isn't shown, as scripts use it. Here stored() just reads, so a
    // difference could come only from the work of the script itself.
    editor script;
    script.box();
    layers::num[3].setName("of a script");
    EXPECT_TRUE(script.window->saveNow(folder.filePath("a.gds")));
    EXPECT_EQ(stored(), before);
}

TEST(designFiles, haveTheirLayersWhileAMacroRunsInAnother) {
    filesUser user;
    user("make metals, make cut, open metals, other window, open cut, other window");
    drawingField* const metals = user.window->drawing;
    QFile file(user.path("wait.txt"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    // Waits for gridX to become 77 and then names the cell after its layers 3 and 4. The test
    // changes layers in the other window before it lets the macro go on.
    file.write(
        "#!/usr/bin/razive\n#name=\n#help=\n\nint main(){while (razive->drawing->gridX!=77);\n"
        "razive->drawing->currentCell->cellName=layers::num[3].name+layers::num[4].name;}\n");
    file.close();
    user.window->executeMacro(file.fileName(), "");
    // Without this wait the window might be changed before the macro has begun.
    serveUntil([&] { return user.window->workThread->macroRunning(); });
    user("other window");
    EXPECT_TRUE(user.layersInManager().contains("num[3].name=\"cut\""));
    user("name mine");
    // Ends the loop of the macro. The step after it returns to that window, and settle() waits
    // until its worker is done.
    metals->gridX = 77;
    user("other window");
    // lower and cut are the names in metals. In the other window layer 3 is called cut at first
    // and mine afterwards, so a mix-up would show in the name of the cell.
    EXPECT_EQ(metals->currentCell->cellName, "lowercut");
}

// Of the sheets, the layout and the macro, each has another size.
TEST(fullDisk, leavesWholeFilesAndAnUnsavedDesign) {
    // The space runs out at different points of the save for the three values.
    for (const int room : {10, 5000, 30000}) {
        SCOPED_TRACE(room);
        filesUser user;
        user("box 1, port a");
        std::mt19937 random;
        // Random texts make the layout large even when it is compressed, so that it doesn't fit
        // where the small sheets still do.
        for (int i = 0; i < 3000; i++)
            user.window->drawing->currentCell->addText(1, QPoint(int(random() % 99999), i), QString::number(random()));
        user("save as chip, close, open chip, box 2, port b");
        {
            // The disk is full just inside this block. The save in it must fail without leaving
            // part of a file.
            const fullDisk disk(room);
            user("save");
        }
        // Each file is either still the old one or already the new one: box 2 and port b may be
        // there or not, but the word damaged or another box doesn't fit the pattern.
        EXPECT_THAT(user.files().toStdString(), testing::MatchesRegex("chip: 1( 2)? a( b)?"));
        EXPECT_TRUE(contentOf(user.path("chip")).endsWith("}\n"));
        EXPECT_TRUE(user.told.contains("chip.bundle.razive")) << user.told.toStdString();
        EXPECT_EQ(user.asked.join("; ").toStdString(), "");
        // The design has to count as unsaved still. Closing asks, the answer is Yes, and with room
        // on the disk everything is written.
        user("close");
        EXPECT_EQ(user.asked.join("; ").toStdString(), "chip.bundle.razive");
        EXPECT_EQ(user.files().toStdString(), "chip: 1 2 a b");
    }
}

// Somebody who works with two masks and two bundles, in any order. Whatever he does, a file changes only where a title,
// a question or he himself has named it, and then it holds what he saw.
class restlessUser : public filesUser {
 public:
    // The same seed gives the same steps. Commands that are listed more than once come up more
    // often, and three of the five endings are empty, so most questions are answered with Yes. A
    // box is as wide as the number of its step, so each one can be told apart in a file.
    static QStringList steps(unsigned seed) {
        std::mt19937 random(seed);
        // The list must not be empty, as its size is the divisor.
        const auto any = [&](const QStringList& list) { return list[int(random() % unsigned(list.size()))]; };
        QStringList all;
        for (int i = 1; i <= 30; i++) {
            const QString number = QString::number(i), file = any({"a.gds", "b.gds", "x", "y"});
            const QString draw = "box " + number, saveAs = "save as " + file, open = "open " + file;
            const QString step = any({draw, draw, draw, "port p" + number, "save", "save", saveAs, saveAs, open, open,
                                      "attach " + file, "close", "close design", "save sheets", "save sheets as s.mwx",
                                      "open sheets s.mwx", "close sheets"});
            all += step + any({"", "", "", ":No", ":Cancel"});
        }
        return all;
    }

    // Takes one step and compares the state before and after. The checks rest on three things:
    // which files changed, which names the user has seen or entered, and which button he pressed.
    void act(const QString& step) {
        const QString command = step.section(':', 0, 0), file = path(command.section(' ', -1));
        // A file that hasn't been saved yet can't be opened, and the step is left out.
        if ((command.startsWith("open") || command.startsWith("attach")) && !QFileInfo::exists(file)) return;
        const view before = look();
        asked.clear();
        named.clear();
        (*this)(step);
        const view now = look();
        const QString ofSheets =
            (before.hasSheets ? before : now).sheetsTitle;  // closed ones come back from their file
        // Saving agrees to the file in the title, even without a question. It is the title from
        // before the step, as "save as" changes it.
        if (command.startsWith("save")) named += command.contains("sheets") ? ofSheets : before.title;
        // A file that is new has no entry in the earlier view and is compared with an empty
        // content, so it counts as changed too.
        for (const QString& changed : now.files.keys())
            if (now.files[changed] != before.files[changed]) checkChange(changed, before);
        // Without a question the step has gone through, which counts like a Yes, whatever button
        // it names.
        const QString answer = asked.isEmpty() ? "Yes" : button;
        if (command == "save" && answer == "Yes") checkSaved(before, now.sheetsTitle);
        const QString verb = command.section(' ', 0, -2);
        // Attaching a bundle counts as opening it, so both have to treat the design that was there
        // before in the same way.
        const bool closes = command == "close" || command == "close design",
                   opens = verb == "open" || (verb == "attach" && file.endsWith(bundleEnding));
        if (closes || opens) checkLeft(before, answer);
        // After Yes the sheets are as they were on the screen, after No as in their file. With
        // Cancel they are still open.
        if (command == "close sheets" && answer != "Cancel")
            closedPorts = answer == "Yes" ? before.ports : portsIn(before.sheetsTitle);
        // The layout and the sheets of a bundle must be asked about together, not one after the
        // other.
        if (closes && before.title.endsWith(bundleEnding)) {
            EXPECT_LE(asked.size(), 1);
        }
        if (command.startsWith("open sheets")) haveJoined = true;
        const bool isOpened = opens && answer != "Cancel";
        const bool isSaved = verb == "save as" && answer == "Yes";
        if (!isOpened && !isSaved) return;
        // A mask that is saved as a bundle stays the file of the window, and the bundle is a copy.
        // From a bundle or an unnamed design, the new name becomes the title.
        const bool isBundle = file.endsWith(bundleEnding), isCopy = isSaved && isBundle && before.title.endsWith("gds");
        EXPECT_EQ(now.title, isCopy ? before.title : file);
        if (!isBundle) return;
        bundle = file;
        sheetsOfBundle = now.sheetsTitle;
        // One that was saved without sheets may lie beside those of an earlier design.
        haveJoined =
            isOpened && now.files.contains(filegeneral::sheetsOfBundle(file)) && !now.files[file].contains("schematic");
    }

 private:
    struct view {
        QString title, sheetsTitle;  // empty where no file is named
        QStringList boxes, ports;
        bool hasSheets = false;
        QHash<QString, QByteArray> files;
    };
    view look() const {
        // A title with a slash names a file. Others are those of designs without one and become
        // empty.
        const auto title = [](const QWidget* of) { return of->windowTitle().contains('/') ? of->windowTitle() : ""; };
        view seen;
        for (const QFileInfo& file : QDir(folder.path()).entryInfoList(QDir::Files))
            seen.files[file.filePath()] = contentOf(file.filePath());
        if (!window) return seen;
        seen.title = title(window);
        seen.boxes = boxesOf(*window->drawing);
        // Used when the schematic window has gone, and replaced below when there is one.
        seen.ports = closedPorts;
        if (const schematic* const sheets = project::schematicBeside(window)) {
            seen.hasSheets = true;
            seen.sheetsTitle = title(sheets);
            seen.ports = portsOf(*sheets->drawing);
        }
        return seen;
    }
    static QStringList boxesSavedIn(const QString& file) {
        return boxesIn(file.endsWith(bundleEnding) ? filegeneral::layoutOfBundle(file) : file);
    }
    // Two things must hold for a changed file: its own name or that of its bundle was named, and
    // it contains what was on the screen before the step. For x.mwx the name x.bundle.razive is
    // enough.
    void checkChange(const QString& file, const view& seen) const {
        const QString name = QFileInfo(file).fileName(), ofBundle = name.section('.', 0, 0) + bundleEnding;
        EXPECT_TRUE(named.join(' ').contains(QRegularExpression("\\b(" + name + '|' + ofBundle + ")\\b")))
            << name.toStdString() << " was changed, but only named: " << named.join(' ').toStdString();
        if (name.contains(".gds")) {
            EXPECT_EQ(boxesIn(file), seen.boxes) << name.toStdString();
        } else if (name.endsWith(".mwx")) {
            EXPECT_EQ(portsIn(file), seen.ports) << name.toStdString();
        }
    }
    // The bundle has the sheets, or the user reads that it keeps others.
    void checkSaved(const view& seen, const QString& sheetsTitle) {
        // A plain save has nothing to ask here, since answer() has already given the name for a
        // new file and no one else changes the files.
        EXPECT_EQ(asked, QStringList());
        if (seen.title.isEmpty()) return;
        EXPECT_EQ(boxesSavedIn(seen.title), seen.boxes);
        if (!seen.title.endsWith(bundleEnding) || !seen.hasSheets) return;
        const QString sheets = filegeneral::sheetsOfBundle(seen.title);
        // Sheets are those of the bundle if the schematic shows the file that belongs to it and no
        // others have been opened since. The status line mentions sheets when the bundle keeps
        // different ones.
        const bool areTheirs = seen.sheetsTitle == sheets && !haveJoined, keepsOthers = told.contains("sheets");
        // If the user was told so, the sheets really must be others. If not, the file of the
        // bundle must have the ports he saw.
        EXPECT_TRUE(keepsOthers ? !areTheirs : portsIn(sheets) == seen.ports) << told.toStdString();
        // The schematic has gone to a file that is neither that of the bundle nor the one it had
        // when the bundle was opened or saved, so the user has to be told.
        if (seen.sheetsTitle != sheets && seen.sheetsTitle != sheetsOfBundle) {
            EXPECT_TRUE(keepsOthers) << told.toStdString();
        }
        if (!keepsOthers) sheetsOfBundle = sheetsTitle;
    }
    // After Yes, or without a question, both the file in the title and a bundle that lies beside
    // it as a copy must hold the boxes that were seen. After No, nothing is said about the files.
    void checkLeft(const view& seen, const QString& answer) {
        if (answer == "Cancel") return;
        for (const QString& file : {seen.title, bundle}) {
            if (answer == "No" || file.isEmpty()) continue;
            EXPECT_EQ(boxesSavedIn(file), seen.boxes) << file.toStdString();
        }
        // The design has gone, so its bundle and its closed sheets must not be held against the
        // next one.
        bundle.clear();
        closedPorts.clear();
    }

    QString bundle, sheetsOfBundle;  // that the design was opened from or saved to last, and the schematic's file then
    QStringList closedPorts;         // of sheets whose window has gone: they still belong to the layout
    bool haveJoined = false;         // others have, since then
};

// Somebody who works with masks and drawings in two windows. A drawing that he saves under a name shows the top cell
// around what he sees, and keeps it: what its cell places, and what places that, goes along.
class drawingsUser : public filesUser {
 public:
    drawingsUser() {
        drawChips(*this);
        receiveDrawing(*this);
    }
    static QStringList steps(unsigned seed) {
        std::mt19937 random(seed);
        // As in restlessUser, this needs a list that isn't empty.
        const auto any = [&](const QStringList& list) { return list[int(random() % unsigned(list.size()))]; };
        QStringList all;
        for (int i = 1; i <= 40; i++) {
            const QString file = any({"chips.gds", "chips.gds", "next.gds", "customer.dxf", "a.dxf", "b.dxf"}),
                          n = QString::number(i), cell = QString::number(random() % 100),
                          saveAs = "save as " + any({"a.dxf", "b.dxf"});
            // The cells are given as numbers from 0 to 99, because the names that exist are known
            // only when the step is taken. New frames get the number of the step, so their names
            // differ.
            all += any({"open " + file, "attach " + file, "update " + file, "show " + cell, "show " + cell,
                        "show " + cell, "edit " + cell + " in place", "place " + cell + " in frame" + n, "delete cell",
                        "undo", "box " + n, "box " + n, saveAs, saveAs, "save", "save", "save", "other window"});
        }
        return all;
    }
    // Cells have numbers, as most names change.
    void act(const QString& step) {
        // Works out beforehand which cell a drawing should show and compares after the step, if
        // the file has changed.
        QStringList words = step.split(' ');
        const QString verb = words.first(), last = words.last();
        if (verb == "other") return (*this)(step);
        if ((verb == "open" || verb == "attach" || verb == "update") && !QFileInfo::exists(path(last))) return;
        // There must be a window with a cell before names can be looked up.
        if (!window) (*this)("box 1");
        layoutDesign& d = *window->drawing;
        if (verb == "show" || verb == "edit" || verb == "place") {
            // Sorted, so a number leads to the same cell in each run. With four cells, "show 57"
            // takes the one at 57 % 4 = 1, the second by name.
            const QStringList names = sorted(d.cellNames().values());
            words[1] = names[words[1].toInt() % names.size()];
        }
        // A reference into the hash, so nothing may be inserted into cells until the end of this
        // function.
        seenCell& drawn = cells[window];
        const bool isSaveAs = step.startsWith("save as");
        const QString file = isSaveAs ? path(last) : window->currentFilename();
        // "save as" and files without a cell of their own take the cell on the screen. A drawing
        // that has its cell keeps it, even if another one is shown.
        const QString shown = isSaveAs || !drawn.isThere ? d.shownCell()->cellName : drawn.name;
        // Counted before the step, as it may replace the whole design.
        const QStringList boxes = boxesAround(d, shown);
        const QByteArray before = contentOf(file);
        const cell* const was = d.findCell(drawn.name);
        (*this)(words.join(' '));
        // A step that leaves the file alone is no failure here. What is checked is that a drawing,
        // once written, has the right cell.
        if (file.endsWith("dxf") && contentOf(file) != before) {
            EXPECT_EQ(boxesSeenIn(file), boxes);
        }
        // Only a drawing ties itself to a cell. After saving a mask the next save goes by what is
        // shown.
        if (verb == "save") drawn = {shown, file.endsWith("dxf")};
        if (verb == "open") drawn = {d.currentCell->cellName, last.endsWith("dxf")};
        // A cell that has gone may come back. Another one may get its name.
        const cell* const is = d.findCell(drawn.name);
        // Undo counts as a return only if it is the very same cell and not another one with its
        // name. The pointer in gone is just compared and not followed, so the cell may have been
        // deleted.
        if (verb == "undo" && drawn.gone && is == drawn.gone) drawn.isThere = true;
        // Either no cell has the name now, or a deletion has let another one take it. From then on
        // a save takes the shown cell.
        if (drawn.isThere && (!is || (verb == "delete" && is != was))) drawn = {drawn.name, false, was};
    }

 private:
    static QStringList sorted(QStringList names) {
        names.sort();
        return names;
    }
    // The cell that the drawing of a window shows. While isThere is false, the name isn't used for
    // saving.
    struct seenCell {
        QString name;
        bool isThere = false;
        const cell* gone = nullptr;
    };
    // Follows placements down, so a shape counts as often as it appears, which is also how
    // boxesSeenIn() counts in the saved file.
    static void addBoxes(const cell* c, QList<int>* widths) {
        for (element* e : c->elements())
            if (const cell* placed = e->depend())
                addBoxes(placed, widths);
            else
                *widths += (e->maximum().x() - e->minimum().x()) / 1000;
    }
    // Finds the top cell around the given one without asking the code under test for its choice.
    // If exactly one top cell is the cell itself or places it, that one counts. Otherwise it is
    // main, if that is a top cell, or else what findTopCell() gives. In chips.gds, chip leads to
    // MASK, as old_row places only pins.
    static QStringList boxesAround(layoutDesign& d, const QString& name) {
        QList<cell*> tops = d.findTopCells(), around = tops;
        cell* const c = d.findCell(name);
        around.removeIf([c](cell* top) { return top != c && !top->depend(c); });
        cell* const main = d.findCell("main");
        const cell* const top = around.size() == 1 ? around[0] : tops.contains(main) ? main : d.findTopCell();
        QList<int> widths;
        addBoxes(top, &widths);
        std::ranges::sort(widths);
        QStringList boxes;
        for (const int width : widths) boxes += QString::number(width);
        return boxes;
    }
    QHash<razive*, seenCell> cells;  // of the own files
};

// Its number in masks is none of the program's.
TEST(designFiles, findTheLayerThatStandsForOneBehindTheTable) {
    filesUser user;
    user("make far");
    // Set after the bundle is made, so that layer 255 lies behind the displayed ones when it is
    // opened.
    const QScopedValueRollback displaysFewer{layers::displayedLayers, 100};
    user("open far, save, open far");
    EXPECT_TRUE(user.window->drawing->useLayer(255));
    // Both the layer and the number that it has in files must survive saving and opening.
    EXPECT_EQ(user.window->drawing->fileLayerOf, (std::map<int, int>{{255, 2000}}));
    EXPECT_EQ(user.files().toStdString(), "far: 1 as before");
}

// Two bundles and a mask. Lines on layers change only where the window of the bundle has set that layer up.
class layersUser : public filesUser {
 public:
    layersUser() {
        // Three windows, so after m.gds the last "other window" leads back to the first one with
        // chip.
        windows = 3;
        receiveGold(*this);
        (*this)("make chip, make a, open chip, other window, open a, other window, box 1, save as m.gds, other window");
    }
    // Starts at 2, as the box in the bundles is 1 wide.
    static QStringList steps(unsigned seed) {
        std::mt19937 random(seed);
        const auto any = [&](const QStringList& list) { return list[int(random() % unsigned(list.size()))]; };
        QStringList all;
        for (int i = 2; i <= 40; i++)
            all += any({"other window", "other window", "set up " + any({"4", "5", "6", "7"}),
                        "use " + any({"4", "5", "8"}), "name n" + QString::number(i), "add technology layer",
                        "disable unused", "enable all", "box " + QString::number(i), "attach gold.dxf", "save", "save",
                        "open again"});
        return all;
    }
    // Notes which layers the step may change in the file of the window, then compares each bundle
    // with its last known state.
    void act(const QString& step) {
        const QString file = window->currentFilename(), name = step.section(' ', -1);
        // Layers add up here until the bundle is saved, because a save writes all that was set up
        // since the last one.
        QSet<int>& own = setUp[file];
        if (step.startsWith("set up") || step.startsWith("use")) own << name.toInt();
        if (step.startsWith("name")) own << 3;
        if (step == "add technology layer") own << 6;
        // Asked before the step, since afterwards the design is saved. "open again" first saves
        // and then opens the same file.
        const bool isAsked = window->hasUnsaved(), saves = step == "save" || step == "open again";
        (*this)(step == "open again" ? "save, open " + QFileInfo(file).fileName() : step);
        if (saves && file.endsWith(bundleEnding)) {
            EXPECT_TRUE(isAsked || contentOf(file) == made[file])
                << "who closes the window isn't asked, and loses this";
        }
        EXPECT_FALSE(saves && window->hasUnsaved());
        // Drawing and attaching may bring layers into use that no other step has named. All layers
        // with shapes count as set up then.
        const QBitArray used = layersIn(window->drawing->firstCell);
        for (int n = 0; n < used.size(); n++)
            if (used[n] && (step.startsWith("attach") || step.startsWith("box"))) own << n;
        // Lets through the numbers and the word levels and drops the rest, such as the word
        // changed or a line that belongs to no layer.
        static const QRegularExpression layerOrLevels("^(\\d+|levels)$");
        // Looks at all bundles and not just at the one of the window, as the point is that the
        // others stay as they are.
        for (const QString& bundle : made.keys()) {
            const QByteArray now = contentOf(bundle);
            if (now == made[bundle]) continue;
            EXPECT_EQ(bundle, file);
            for (const QString& changed : changesIn(bundle, made[bundle]).split(' ').filter(layerOrLevels))
                EXPECT_TRUE(changed == "levels" ? !own.isEmpty() : own.contains(changed.toInt()))
                    << changed.toStdString();
            // The next comparison starts from what has been accepted here.
            made[bundle] = now;
            own.clear();
        }
    }

 private:
    QHash<QString, QSet<int>> setUp;  // since the file was saved
};

// Two bundles, a mask and a drawing, each in a window of its own. At the end, the user finds in one of them what he
// would find had he done nothing elsewhere, but for what changes his own layers: that reaches the mask and the drawing.
class userOfFour : public filesUser {
 public:
    using step = std::pair<int, QString>;  // in which window
    // The windows are chosen along with the steps, so the same list can be run whole or just in
    // part.
    static std::vector<step> steps(unsigned seed) {
        std::mt19937 random(seed);
        const auto any = [&](const QStringList& list) { return list[int(random() % unsigned(list.size()))]; };
        std::vector<step> all;
        for (int i = 2; i <= 25; i++)
            all.emplace_back(int(random() % 4),
                             any({"set up " + any({"4", "5", "6", "7"}), "use " + any({"4", "5", "8"}), "hide layer",
                                  "name n" + QString::number(i), "disable unused", "enable all", "connect", "save",
                                  "show only this", "draw on " + any({"3", "5"}), "box " + QString::number(i)}));
        return all;
    }
    // Runs the steps for all windows, or alone. Alone means those of the window own; for the mask
    // and the drawing, numbers 2 and 3, the steps elsewhere that set layers are kept, as they
    // change the layers of the user. Both runs have to give the same text.
    static QString seenIn(int own, const std::vector<step>& steps, bool isAlone) {
        static const QRegularExpression ofLayers("^(set up|use|name|hide|show|disable|enable)");
        userOfFour user;
        for (const auto& [in, step] : steps)
            if (!isAlone || in == own || (own > 1 && step.contains(ofLayers))) user.act(in, step);
        // Builds the nets anew, so that they go by the layers as they are at the end.
        user.act(own, "connect");
        QString seen = user.netsOfAll() + user.layersInManager() + "in use: " + user.layersInUse() + '\n';
        user.act(own, "save");
        const QString file = user.window->currentFilename();
        // A mask is compared by its boxes and the other files by their whole content.
        return seen + (file.endsWith("gds") ? boxesIn(file).join(' ') : contentOf(file));
    }

 private:
    userOfFour() {
        receiveGold(*this);
        (*this)("make metals, make cut, box 1, draw on 5, box 4, save as m.gds, close design");
    }
    // Opens the file for a number the first time it occurs. Until then its pointer is null, and
    // the first command makes a window.
    void act(int in, const QString& step) {
        static const char* const files[] = {"metals", "cut", "m.gds", "gold.dxf"};
        const bool isNew = !open[in];
        window = open[in];
        if (window) window->activateWindow();
        // Lets the window become active before the step, as the layers on the table change with
        // that.
        QApplication::processEvents();
        if (isNew) (*this)(QString("open ") + files[in]);
        (*this)(step);
        open[in] = window;
    }
    // Which shapes have the same node.
    QString netsOfAll() const {
        // Node numbers may differ from run to run, so they are counted anew in the order in which
        // they appear: 17 17 5 becomes 0 0 1. The text tells which shapes belong together and
        // nothing about the numbers.
        QString all;
        std::map<int, int> numbers;
        for (element* e : window->drawing->currentCell->elements())
            all += QString::number(numbers.try_emplace(e->getNode(), int(numbers.size())).first->second) + ' ';
        return all + '\n';
    }
    QPointer<razive> open[4];
};

TEST(designFiles, areInEachWindowAsTheyWouldBeAlone) {
    // A variable that is unset or 0 gives 1. RANDOM_SEED=7 with RANDOM_RUNS=3 runs the seeds 7, 8
    // and 9.
    const unsigned first = unsigned(qEnvironmentVariableIntValue("RANDOM_SEED")) ?: 1;
    const unsigned runs = unsigned(qEnvironmentVariableIntValue("RANDOM_RUNS")) ?: 1;
    for (unsigned seed = first; seed < first + runs && !HasFailure(); seed++) {
        const std::vector<userOfFour::step> steps = userOfFour::steps(seed);
        QString text;
        for (const auto& [in, step] : steps) text += QString("%1: %2, ").arg(in).arg(step);
        // Each window is compared in turn, and each comparison needs two fresh users, one with all
        // steps and one alone.
        for (int own = 0; own < 4; own++)
            EXPECT_EQ(userOfFour::seenIn(own, steps, false).toStdString(),
                      userOfFour::seenIn(own, steps, true).toStdString())
                << "RANDOM_SEED=" << seed << ", window " << own << ": " << text.toStdString();
    }
}

// Calls act() of a new user with random steps, or given ones: to find the few that matter.
template <typename user>
void workAtRandom(unsigned runsByDefault) {
    const unsigned first = unsigned(qEnvironmentVariableIntValue("RANDOM_SEED")) ?: 1;
    const unsigned runs = unsigned(qEnvironmentVariableIntValue("RANDOM_RUNS")) ?: runsByDefault;
    // Replaces the random steps. The list has the form in which a failure prints it, so it can be
    // copied and shortened until the steps that matter are left.
    const QString given = qEnvironmentVariable("RANDOM_STEPS");
    for (unsigned seed = first; seed < first + runs; seed++) {
        // A new folder and new windows for each seed, so a failure depends on the steps of that
        // seed alone.
        user somebody;
        QStringList done;
        for (const QString& step : given.isEmpty() ? user::steps(seed) : given.split(", ")) {
            done += step;
            somebody.act(step);
            // Stops at the first step that fails and prints the steps up to there. Further ones
            // would work on a state that is already wrong.
            ASSERT_FALSE(testing::Test::HasFailure())
                << "RANDOM_SEED=" << seed << ": " << done.join(", ").toStdString();
        }
    }
}

TEST(designFiles, keepTheLayersThatTheirWindowsLeaveAlone) { workAtRandom<layersUser>(2); }

TEST(designFiles, keepTheCellsOfDrawings) { workAtRandom<drawingsUser>(3); }

TEST(designFiles, changeWhereTheyAreNamed) { workAtRandom<restlessUser>(3); }

}  // namespace
