/*
 * Builds real layout windows and compares what they show with literal expectations: menus,
 * toolbars, panels, grid steps, unit names and the cell list. The tests reach the widgets through
 * an editor's window and the design through its drawing, and after a change they often have to
 * serve events before the widgets catch up. Layer table, settings, language and message handler
 * are shared by the whole process, so several tests put them back by hand before they end.
 */
#include "editor.h"

#include "app/widgets/cellCombo.h"
#include "app/widgets/gridwidget.h"
#include "app/widgets/poswidget.h"
#include "app/widgets/selectwidget.h"
#include "app/widgets/singleToolButton.h"
#include "formats/layerNames.h"
#include "layers/layersOfDesign.h"
#include "setup/setup.h"

#include <QAbstractItemView>
#include <QDockWidget>
#include <QLabel>
#include <QMenuBar>
#include <QScopedValueRollback>
#include <QTemporaryDir>
#include <QTest>
#include <QToolBar>
#include <QTranslator>

namespace {

// Gathers over the whole loop of view modes, so that one comparison at the end names every message
// at once.
QStringList complaints;

// Replaces Qt's message handler for a while. Debug output is dropped, and whatever else comes,
// warnings included, counts as a complaint.
void listen(QtMsgType type, const QMessageLogContext&, const QString& text) {
    // Qt's platform plugins say this about window functions they lack, for example when they draw
    // without a screen; it tells nothing about the interface.
    const bool known = text.startsWith("This plugin does not support");
    if (type != QtDebugMsg && !known) complaints << text;
}

QStringList menuTitles(razive* window) {
    QStringList titles;
    // text() returns a copy, so removing the mnemonic marker leaves the menu itself unchanged.
    for (QAction* a : window->menuBar()->actions()) titles << a->text().remove('&');
    return titles;
}

// isHidden() asks whether a toolbar was hidden explicitly, so one in a window that isn't on the
// screen yet still counts. The order is that of window->toolbars, and the expected strings rely on
// it.
QStringList shownToolbars(razive* window) {
    QStringList titles;
    for (const auto& t : window->toolbars)
        if (!t->isHidden()) titles << t->windowTitle();
    return titles;
}

// Installs itself when constructed; the destructor of QTranslator takes it out of the application
// again, so the language ends with the scope of the object.
struct german : QTranslator {
    german() { QCoreApplication::installTranslator(this); }
    // No translation file is loaded, so the base class would call itself empty, and
    // installTranslator() would then report failure and send no language change event.
    bool isEmpty() const override { return false; }
    // The context is ignored. A text that isn't in the table gives a null string, on which Qt goes
    // on to the source text.
    QString translate(const char*, const char* text, const char*, int) const override {
        return QHash<QString, QString>{{"Layer", "Ebene"}, {"File", "Datei"}, {"Layer Setup", "Einrichten"}}.value(
            text);
    }
};

TEST(window, menusHaveTheirPathsInEveryLanguage) {
    // Has to come before the editor, whose menus take their titles while they are built.
    const german texts;
    editor e;
    // Compared again at the end: a lookup that missed its menu and made a new one would raise the
    // number.
    const qsizetype menus = menuTitles(e.window).size();
    EXPECT_EQ(e.window->getMenu("Layer")->title(), "&Ebene");
    // The table has no entry for "Layer 0 - 31", so the title must come from translating the word
    // "Layer" by itself.
    EXPECT_EQ(e.window->getMenu("Layer/Layer 0 - 31")->title(), "Ebene 0 - 31");
    EXPECT_FALSE(e.window->getMenu("Layer/Layer Setup")->isEmpty());
    EXPECT_EQ(e.window->getMenu("Ebene/Einrichten"), e.window->getMenu("Layer/Layer Setup"));
    EXPECT_EQ(e.window->getMenu("File"), e.window->getMenu("Datei"));
    EXPECT_EQ(menuTitles(e.window).size(), menus);
}

// With "hide unused layers after loading".
TEST(window, leavesInUseWhatOthersShowWhenItLoadsAFile) {
    const QScopedValueRollback hides(setup::autoDisableUnusedLayers, true);
    const QTemporaryDir folder;
    // Writes a file with one box on the given layer; 0 stands for a cell without shapes.
    const auto fileWith = [&](int layer) {
        const QString name = folder.filePath(QString("%1.gds").arg(layer));
        layoutDesign made;
        if (layer) made.currentCell->addBox(0, 0, 100, 100, layer);
        EXPECT_TRUE(made.saveFile(name));
        return name;
    };
    const QString twenty = fileWith(20), empty = fileWith(0), damaged = folder.filePath("damaged.gds");
    // A picture under the name of a layout file: the ending fits, the content doesn't.
    ASSERT_TRUE(QFile::copy(":/icons/fileopen.png", damaged));
    // layers::num shows the layers of the design at work, so the guard puts the asked design there
    // while the numbers are collected.
    const auto inUse = [](const editor& e) {
        const layersOfDesign::atWork own(*e.drawing);
        QList<int> numbers;
        for (int n = 0; n < layers::count; ++n)
            if (layers::num[n].enabled) numbers << n;
        return numbers;
    };
    editor first, second;
    first.box();
    layers::enableAllLayer();
    // The second load has to succeed while somebody else holds the first design.
    first.drawing->mutexChangeLock();
    EXPECT_TRUE(second.drawing->openFile(twenty));
    first.drawing->mutexChangeUnlock();
    EXPECT_EQ(inUse(second), QList{20});
    // Nothing resets the layers between the steps: after the damaged file the number must rise by
    // itself from the single layer 20 to all of them, and the empty file must not hide every layer
    // for want of a used one.
    for (const QString& without : {damaged, empty}) {
        second.drawing->openFile(without);
        EXPECT_EQ(inUse(second).size(), layers::count);
    }
    // A design without a window loads here; the layers of the first window must not follow it.
    layoutDesign().openFile(twenty);
    EXPECT_EQ(inUse(first).size(), layers::count);
    layers::enableAllLayer();
}

TEST(window, buildsEveryInterfaceWithoutAComplaint) {
    struct {
        viewModeType mode;
        const char* menus;
        const char* toolbars;
    } const cases[] = {
        {viewModeType::viewer, "File,Zoom,Layer,Help", "File Operations,Navigation Tools,Cell Tools"},
        {viewModeType::basic, "File,Select,Zoom,Cell,Draw,Layer,Help",
         "Drawing Tools,Select Tools,Navigation Tools,File Operations,Cell Tools"},
        {viewModeType::reduced, "File,Select,Zoom,Cell,Draw,Layer,Utilities,Help",
         "Drawing Tools,Select Tools,Navigation Tools,File Operations,Cell Tools,Snap Tools"},
        {viewModeType::full, "File,Select,Zoom,Cell,Draw,Layer,Utilities,Help",
         "Drawing Tools,Select Tools,Navigation Tools,File Operations,Cell Tools,Snap Tools"},
    };
    // Installed before the first editor exists, so that messages from building the window are
    // caught too.
    auto* old = qInstallMessageHandler(listen);
    for (const auto& c : cases) {
        editor e(c.mode);
        e.window->doShow();
        QApplication::processEvents();
        EXPECT_EQ(menuTitles(e.window).join(','), c.menus);
        EXPECT_EQ(shownToolbars(e.window).join(','), c.toolbars);
        EXPECT_EQ(e.window->selectStatus == nullptr, c.mode == viewModeType::viewer);
        EXPECT_EQ(e.drawing->mode, c.mode == viewModeType::viewer ? 200 : 0);
        EXPECT_EQ(razive::basicMode, c.mode == viewModeType::basic);
        // The qualified call asks for the actions added straight to the window, which are the ones
        // that work by key without standing in a menu. Only the viewer is expected to have such,
        // with two shortcuts.
        QStringList keysWithoutMenu;
        for (QAction* a : e.window->QWidget::actions()) keysWithoutMenu << a->shortcut().toString();
        EXPECT_EQ(keysWithoutMenu.join(','), c.mode == viewModeType::viewer ? "Print,Shift+Print" : "");
    }
    // Put back before the comparison, so that later messages take their usual way.
    qInstallMessageHandler(old);
    EXPECT_EQ(complaints.join('\n'), "");
}

// Values 1 to 4 choose a mode; 0 and 5 lie outside and give the full interface. The value is
// written before the editor is built, because viewModeType::configured makes it read the setting.
TEST(window, takesItsInterfaceFromTheSettings) {
    const std::pair<int, viewModeType> cases[] = {{1, viewModeType::full},  {2, viewModeType::reduced},
                                                  {3, viewModeType::basic}, {4, viewModeType::viewer},
                                                  {0, viewModeType::full},  {5, viewModeType::full}};
    for (const auto& [setting, mode] : cases) {
        QSettings().setValue("setup/defaultviewmode", setting);
        EXPECT_EQ(editor(viewModeType::configured).window->viewMode, mode) << setting;
    }
    // QSettings outlives the process, so a value left here would reach later runs.
    QSettings().remove("setup/defaultviewmode");
}

TEST(window, scriptsAddToolbarsByCommandNames) {
    editor e;
    // Four entries give four actions: the blank one becomes a separator at index 1, and a bare
    // number is taken as well as a name.
    e.window->toolBarAdd("Mine", "Select All; ;1032;Box Select");
    QToolBar* mine = e.window->toolbars.last();
    EXPECT_EQ(mine->windowTitle(), "Mine");
    EXPECT_EQ(mine->actions().size(), 4);
    EXPECT_TRUE(mine->actions()[1]->isSeparator());
    setup::setLang("german");
    // With German set, the English "Copy" and the German "Kopieren" must both lead to topic 179.
    e.window->toolBarAdd("German", "Copy;Kopieren;Razive verus Schematic");
    // Back to English before the menu titles are compared below.
    setup::setLang("us");
    QList<int> topics;
    for (const auto* button : e.window->toolbars.last()->findChildren<singleToolButton*>())
        topics << int(button->topic);
    EXPECT_EQ(topics, QList<int>({179, 179, 246}));  // the copy to the clipboard, not the mode
    e.window->menuAdd("Own", "-1;Undo;Redo");
    // The new menu goes in front of Help, which stays last.
    EXPECT_EQ(menuTitles(e.window).join(','), "File,Select,Zoom,Cell,Draw,Layer,Utilities,Own,Help");
}

// Of the named panels that are shown.
QList<int> heights(const editor& e, const QStringList& names) {
    QTest::qWait(1);
    QList<int> all;
    for (const QString& name : names) all << e.window->findChild<QDockWidget*>(name)->height();
    return all;
}

// The first window shifts 100 pixels from one panel to the other, which started within 10 of each
// other. They then differ by 190 to 210, and the second window must show more than 150 of that.
// The first has to be closed before the second is built.
TEST(panels, shareTheirColumnAndKeepTheHeightThatTheUserGaveThem) {
    const QStringList names{"Netlist", "3dview"};
    const auto open = [&](const editor& e) {
        e.window->show();
        for (const QString& name : names) e.window->openPanel(e.window->findChild<QDockWidget*>(name));
        return heights(e, names);
    };
    {
        editor e;
        const QList<int> first = open(e);
        EXPECT_NEAR(first[0], first[1], 10);
        auto* view = e.window->findChild<QDockWidget*>("3dview");
        e.window->resizeDocks({e.window->findChild<QDockWidget*>("Netlist"), view}, {first[0] + 100, first[1] - 100},
                              Qt::Vertical);
        EXPECT_EQ(heights(e, names)[1], first[1] - 100);
        // Hidden before the window closes, so the height must be kept for a panel that isn't shown
        // at that moment.
        view->hide();
        e.window->close();
    }
    editor next;
    EXPECT_LT(open(next)[1] + 150, heights(next, names)[0]);
}

TEST(panels, knowTheLayersOfTheirWindowWhereTheyFloat) {
    const keptLayers table;
    const editor behind, inFront;
    {
        // Names the layer in one design only, so that "GOLD" tells which window's layers are in
        // the table.
        const layersOfDesign::atWork file(*behind.drawing, layersOfDesign::work::open);
        layers::num[2].setName("GOLD");
    }
    for (const editor* e : {&behind, &inFront}) e->window->show();
    // Activates a widget and serves events until the table belongs to the expected design.
    const auto use = [](QWidget* w, bool isOfDrawing) {
        w->activateWindow();
        serveUntil([=] { return (layers::num[2].getName() == "GOLD") == isOfDrawing; });
    };
    const auto docks = behind.window->findChildren<QDockWidget*>();
    // Without panels the loop below would check nothing and still pass.
    EXPECT_GT(docks.size(), 5);
    for (QDockWidget* dock : docks) {
        // Going to the other window first makes sure that the floating panel itself brings the
        // layers back.
        use(inFront.window, false);
        dock->setFloating(true);
        dock->show();
        use(dock, true);
        dock->hide();
    }
}

// gridPlus() goes to the finer step, gridMinus() to the coarser one, and 1 is the smallest. Steps
// beside the sequence have a border: 14 goes down to 5 but 15 to 10, and 149 goes to 50 but 150 to
// 100.
TEST(grid, walksThroughOneTwoAndFive) {
    struct {
        int step, finer, coarser;
    } const cases[] = {{1, 1, 2},    {2, 1, 5},    {3, 2, 5},      {6, 5, 10},      {10, 5, 20},     {14, 5, 20},
                       {15, 10, 20}, {30, 20, 50}, {149, 50, 200}, {150, 100, 200}, {500, 200, 1000}};
    editor e;
    const auto after = [&](int step, void (razive::*command)()) {
        e.drawing->gridX = e.drawing->gridY = step;
        (e.window->*command)();
        return e.drawing->gridX;
    };
    for (const auto& c : cases) {
        EXPECT_EQ(after(c.step, &razive::gridPlus), c.finer) << c.step;
        EXPECT_EQ(after(c.step, &razive::gridMinus), c.coarser) << c.step;
    }
    // 1270 units are now 0.05 mil. Coarser is 0.1 mil, or 2540; finer is 0.025 mil, or 635, and
    // not the 0.02 that the sequence above would give.
    e.drawing->userunits = 1 / 25400.0;  // mil
    EXPECT_EQ(after(1270, &razive::gridPlus), 635);
    EXPECT_EQ(after(1270, &razive::gridMinus), 2540);
}

TEST(window, theNextOneShowsTheSamePlaceInItsOwnUnits) {
    editor e, next;
    // With a database unit a tenth as long, the same place has ten times the coordinates and a
    // tenth of the scale: 1000 becomes 10000, and 0.5 becomes 0.05.
    next.drawing->databaseunits = e.drawing->databaseunits / 10;
    e.drawing->setView(0.5, 1000, -300);
    e.window->nextRazive();
    double scale;
    QPoint centre;
    next.drawing->getView(&scale, &centre.rx(), &centre.ry());
    EXPECT_DOUBLE_EQ(scale, 0.05);
    EXPECT_EQ(centre, QPoint(10000, -3000));
}

// Handing over the view must touch neither the other window's cell nor its undo steps: the box
// drawn before the switch can still be undone after it.
TEST(window, theNextOneKeepsItsCellAndItsHistory) {
    editor e, next;
    e.drawing->currentCell->cellName = "one";
    next.drawing->currentCell->cellName = "two";
    next.drawing->prepareUndo();
    next.box();
    e.window->nextRazive();
    EXPECT_EQ(next.drawing->currentCell->cellName, "two");
    next.drawing->undo();
    EXPECT_EQ(next.drawing->currentCell->countElements(), 0);
}

TEST(grid, isTypedInUserUnits) {
    // The order matters: the last three texts are refused, and their 500 is what "0,5" has left.
    // Of the accepted ones, 0.0015 is 1.5 units and rounds to 2, while 0.0004 would round to 0 and
    // is raised to 1.
    const std::pair<const char*, int> cases[] = {{"2.5", 2500}, {"0.0015", 2}, {"0.0004", 1}, {"0,5", 500},
                                                 {"-3", 500},   {"abc", 500},  {"", 500}};
    editor e;
    for (const auto& [text, step] : cases) {
        e.window->gridChange(text);
        EXPECT_EQ(e.drawing->gridX, step) << text;
    }
    ASSERT_TRUE(e.window->gridChooser);
    auto* field = reinterpret_cast<QComboBox*>(e.window->gridChooser)->lineEdit();
    field->clear();
    // Inserted key by key, because an update that rewrote the field after "2" or "2." would spoil
    // what follows.
    for (const char* key : {"2", ".", "5"}) field->insert(key);
    EXPECT_EQ(field->text(), "2.5") << "nobody writes into it meanwhile";
    EXPECT_EQ(e.drawing->gridX, 2500);
}

TEST(units, areShownWithoutRoundingErrors) {
    editor e;
    // The grid of 100 comes to 9.99999999999999 and the position 70 to just under 7, yet the
    // window has to show 10 and 7.
    e.drawing->userunits = 0.0999999999999999;  // as a file may say it
    e.drawing->gridX = e.drawing->gridY = 100;
    e.window->updateGrid();
    EXPECT_EQ(reinterpret_cast<QComboBox*>(e.window->gridChooser)->currentText(), "10");
    e.window->zeigeMousePos({100, 70});
    const auto shown = e.window->posStatus->findChildren<QLabel*>();
    EXPECT_TRUE(std::ranges::any_of(shown, [](const QLabel* l) { return l->text().startsWith("10,7 "); }));
}

TEST(units, haveNames) {
    // A size without a name is written as a number of metres, a form that setUserunits() also
    // takes, as "5e-07 m" shows below.
    const std::pair<double, const char*> names[] = {{1e-6, "\u03bcm"}, {1e-3, "mm"},          {0.0254, "inch"},
                                                    {2.54e-5, "mils"}, {2.5e-5, "2.5e-05 m"}, {1e-10, "A"}};
    for (const auto& [size, name] : names) EXPECT_EQ(razive::getUserunits(size), QString::fromUtf8(name));

    editor e;
    // None of these may change the unit, which therefore still has its first value afterwards;
    // "MM" shows that case counts.
    for (const char* wrong : {"MM", "abc", "0", "-5", "inf", "nan"}) e.window->setUserunits(wrong);
    EXPECT_DOUBLE_EQ(e.drawing->userunits, 0.001);
    for (const char* unit : {"mm", "inch", "5e-07 m"}) {
        e.window->setUserunits(unit);
        EXPECT_EQ(e.window->getUserunits(), unit);
    }
}

TEST(cells, listShowsCellsThatAScriptHasNamed) {
    editor e;
    e.window->cellsUpdate();
    // Writing the field tells nobody; the list has to notice the name through the setCell() that
    // follows, perhaps a little later.
    e.drawing->currentCell->cellName = "TOP";
    e.drawing->setCell("TOP");
    const auto* chooser = e.window->findChild<cellCombo*>();
    serveUntil([=] { return chooser->currentText() == "TOP"; });
}

TEST(cells, listShowsTheOpenOneAgainWhenAnotherIsRefused) {
    editor e;
    e.drawing->addCell("other");
    e.window->cellsUpdate();
    auto* chooser = e.window->findChild<cellCombo*>();
    const auto choose = [=] { QTest::keyClick(chooser, Qt::Key_Down); };
    // While the design is locked the switch is refused, and the list must return to the cell that
    // is really open. The same key works after unlocking.
    e.drawing->mutexChangeLock();
    choose();
    EXPECT_EQ(chooser->currentText(), "noname");
    e.drawing->mutexChangeUnlock();
    choose();
    EXPECT_EQ(chooser->currentText(), "other");
    EXPECT_EQ(e.drawing->currentCell->cellName, "other");
}

// Tab types a command in the canvas; elsewhere, each letter of it would be a command of its own.
TEST(cells, listThatClosesWithoutAChoiceLeavesTheKeysToTheCanvas) {
    editor e;
    e.window->doShow();
    e.drawing->setFocus();
    auto* chooser = e.window->findChild<cellCombo*>();
    // Sent to the native window and not to the chooser, so that Qt finds the widget and moves the
    // focus as with a real mouse.
    QTest::mouseClick(e.window->windowHandle(), Qt::LeftButton, {}, chooser->mapTo(e.window, QPoint(5, 5)));
    EXPECT_TRUE(chooser->view()->isVisible());
    chooser->hidePopup();
    EXPECT_EQ(e.window->focusWidget(), e.drawing);
}

TEST(cells, listFollowsTheDesign) {
    editor e;
    // A log of both signals in their order: a list appears as "names:current", a new current cell
    // as its bare name.
    QStringList told;
    QObject::connect(e.window, &razive::cellsChanged,
                     [&](QStringList names, QString current) { told << names.join(',') + ':' + current; });
    QObject::connect(e.window, &razive::newCurrentCell, [&](QString name) { told << name; });
    for (const char* name : {"b", "A", "a"}) e.drawing->addCell(name);
    e.window->cellsUpdate();
    // Three added cells lead to one signal, with the names sorted regardless of case.
    EXPECT_EQ(told.join(' '), "A,a,b,noname:noname");
    EXPECT_EQ(reinterpret_cast<QComboBox*>(e.window->cellChooser)->count(), 4);
    told.clear();
    e.drawing->setCellGui("b");
    e.window->cellsUpdate();
    EXPECT_EQ(told.join(' '), "A,a,b,noname:b b");
    told.clear();
    e.window->setCurrentCellname("a");
    EXPECT_EQ(e.drawing->currentCell->cellName, "b") << "taken";
    e.window->setCurrentCellname("c");
    EXPECT_EQ(e.drawing->currentCell->cellName, "c");
    EXPECT_TRUE(e.drawing->modified());
}

}  // namespace
