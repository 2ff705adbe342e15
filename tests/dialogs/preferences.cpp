/*
 * Operates the preferences dialog through its named controls and compares the global setup values,
 * the stored settings and the open drawing before and after. A test opens the dialog, edits
 * controls and presses OK or Cancel. Changes of the database unit also rescale the drawing and may
 * raise a question, which a prepared answer handles. Further tests cover the separate dialog for
 * the user unit and the dialog in schematic windows. Setup values and locale are global, so the
 * fixture restores them after each test.
 */
#include "app/macroMenuEntry.h"
#include "app/widgets/doubleSpinBox.h"
#include "dialogs/setupWindow.h"
#include "layers/layers.h"
#include "layoutwindow/editor.h"
#include "render/paintPixmapThread.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "setup/setup.h"

#include <QCheckBox>
#include <QComboBox>
#include <QFile>
#include <QLabel>
#include <QLineEdit>
#include <QMessageBox>
#include <QPlainTextEdit>
#include <QRadioButton>
#include <QSettings>
#include <QSignalSpy>
#include <QSpinBox>
#include <QTemporaryDir>
#include <QTest>

class preferences : public testing::Test {
 protected:
    void SetUp() override { setup::init(); }
    void TearDown() override {
        QLocale::setDefault(QLocale::c());
        // The store is emptied before loading, so that loading brings back the defaults. In the
        // other order the values of this test would leak into the next one.
        QSettings().clear();
        setup::loadEarlySettings();
        setup::loadSettings();
    }

    // Everything that the program would store now.
    static QVariantMap stored() {
        // Saving first makes the snapshot reflect the values in memory rather than an earlier
        // save. It therefore overwrites the store as a side effect.
        setup::saveSettings();
        QSettings store;
        QVariantMap all;
        for (const QString& key : store.allKeys()) all[key] = store.value(key);
        return all;
    }
    template <typename T>
    T* find(const char* name) {
        T* control = dialog().findChild<T*>(name);
        // The expectation names the missing control before a caller uses the null pointer.
        EXPECT_TRUE(control) << name;
        return control;
    }
    // Real key presses pass through the validator of the field, which setText would bypass. The
    // old text is selected so that the first accepted key replaces it.
    void typeOver(const char* field, const QString& text) {
        auto* line = find<QLineEdit>(field);
        line->selectAll();
        QTest::keyClicks(line, text);
    }
    setupWindow& dialog() { return *e.window->setup; }
    void press(const char* button) { find<QAbstractButton>(button)->click(); }

    editor e;
};

// Many stored values can't be shown exactly, or not at all.
TEST_F(preferences, okWithoutAChangeStoresNothing) {
    QLocale::setDefault(QLocale(QLocale::German));
    setup::preferedLanguage = "deutsch";
    setup::windowStyle = "other";
    setup::layerDockStyle = 7;
    setup::circularDefault = 1.23456789;
    setup::gdsMaxPoints = 10000;
    setup::dxfUnits = 1.23456789e-6;
    setup::pixelMinSize = 0.257;
    setup::pixelResolution = -5;
    setup::defaultTextWidth = -500;
    setup::defaultTextPresentation = 7;
    setup::showReport = 9;
    setup::csvFieldDelimiter = "";
    setup::font = "4";
    setup::setViewMode(5);
    // This length matches none of the usual units, and the checks below compare it exactly. A
    // round trip through the displayed text that loses a digit would fail.
    e.drawing->databaseunits = 1.0 / 2048 * 1e-6;
    e.drawing->userunits = 1e-7;
    e.drawing->gridauto = false;
    e.drawing->gridX = 3;
    // A large box shows even a tiny unwanted rescaling in its corner coordinates.
    e.box(100'000'000);
    e.drawing->setModifySaved();

    const QVariantMap before = stored();
    dialog().open();
    press("buttonOk");
    EXPECT_EQ(stored(), before);
    EXPECT_FALSE(e.drawing->modified());
    EXPECT_EQ(e.drawing->databaseunits, 1.0 / 2048 * 1e-6);
    EXPECT_EQ(e.drawing->userunits, 1e-7);
    EXPECT_EQ(e.drawing->gridX, 3);
    EXPECT_EQ(e.drawing->currentCell->maximum(), QPoint(100'000'000, 100'000'000));
}

TEST_F(preferences, whatIsChangedIsStored) {
    QLocale::setDefault(QLocale(QLocale::German));
    // Cancel has to run first, since its expected values are the defaults, which the pass with OK
    // overwrites.
    for (bool ok : {false, true}) {
        dialog().open();
        find<QCheckBox>("gdsMapLayer")->setChecked(true);
        find<QSpinBox>("displayedLayers")->setValue(99);
        find<doubleSpinBox>("defaultPathWidth")->setValue(1.5);
        auto* const text = find<doubleSpinBox>("defaultTextWidth")->findChild<QLineEdit*>();
        text->selectAll();
        // The German locale takes the comma as the decimal sign, so this enters 2.5.
        QTest::keyClicks(text, "2,5");
        press("pixelInDPI");
        find<QSpinBox>("pixelresolution")->setValue(300);
        press("DXFunitOther");
        typeOver("DXFUnits", "2,5");
        typeOver("circularDefault", "7,5");
        press("showReportNever");
        press("fullmodeButton");
        press(ok ? "buttonOk" : "buttonCancel");
        EXPECT_EQ(setup::gdsMapLayer, ok);
        // The control holds the highest layer number, one less than the count: 99 is stored as
        // 100.
        EXPECT_EQ(layers::displayedLayers == 100, ok);
        // Widths are entered in user units and stored in database units: 1.5 / 0.001 = 1500.
        EXPECT_EQ(setup::defaultPathWidth, ok ? 1500 : 0);
        EXPECT_EQ(setup::defaultTextWidth, ok ? 2500 : -10);
        // The resolution is stored per metre: 300 / 0.0254 = 11811.02, rounded to 11811.
        EXPECT_EQ(setup::pixelResolution, ok ? 11811 : 0);
        EXPECT_EQ(setup::dxfUnits, ok ? 2.5 : 0);
        EXPECT_EQ(setup::circularDefault, ok ? 7.5 : 5);
        EXPECT_EQ(setup::showReport, ok ? -1 : 1);
    }
}

TEST_F(preferences, noStepOfAngleNoOk) {
    dialog().open();
    // The upper limit of 360 is itself allowed, while 0 and an empty text are not. Valid texts
    // follow invalid ones, so the test also sees the button enabled again.
    for (const auto& [text, valid] :
         {std::pair("0", false), {"360.5", false}, {"360", true}, {"", false}, {"2", true}}) {
        find<QLineEdit>("circularDefault")->setText(text);
        EXPECT_EQ(find<QPushButton>("buttonOk")->isEnabled(), valid) << text;
    }
    dialog().reject();
}

TEST_F(preferences, anotherDatabaseUnitKeepsTheSizeOfTheDesign) {
    e.box(1'000'000);
    // This records an undo step, so that the later check for none proves that the change of unit
    // discarded it.
    e.drawing->prepareUndo();
    e.drawing->setModifySaved();
    const auto choose = [&](const char* unit, const char* scaling) {
        dialog().open();
        press(unit);
        press(scaling);
        press("buttonOk");
    };
    const auto side = [&] { return e.drawing->currentCell->maximum().x(); };
    e.drawing->setView(0.001, 500'000, 500'000);
    choose("dunitA", "databaseunitScale");
    // The unit shrinks from 1e-9 to 1e-10 m, so coordinates grow tenfold to keep the size:
    // 1,000,000 becomes 10,000,000. The view has to follow, with a tenth of the scale and ten
    // times the center.
    EXPECT_EQ(side(), 10'000'000);
    double scale = 0;
    int x = 0, y = 0;
    e.drawing->getView(&scale, &x, &y);
    EXPECT_NEAR(scale, 0.0001, 1e-9) << "it is in sight as before";
    EXPECT_NEAR(x, 5'000'000, 100'000);
    // The value is the database unit measured in user units: 1e-10 / 1e-6 = 0.0001.
    EXPECT_DOUBLE_EQ(e.drawing->userunits, 0.0001);  // still micrometres
    EXPECT_TRUE(e.drawing->modified());
    EXPECT_FALSE(e.drawing->canUndo());
    choose("dunitNm", "databaseunitNoScale");
    // Without scaling the coordinates stay as they are, so the design becomes ten times larger in
    // real length.
    EXPECT_EQ(side(), 10'000'000);

    // Ten times this side is 10,000,000,000, beyond the 2,147,483,647 that a 32-bit coordinate can
    // hold. The change has to be refused, leaving both box and unit as they were.
    e.box(1'000'000'000);
    whenAsked tooLarge([](QDialog* d) { d->accept(); });
    choose("dunitA", "databaseunitScale");
    EXPECT_EQ(side(), 1'000'000'000);
    EXPECT_DOUBLE_EQ(e.drawing->databaseunits, 1e-9);
}

TEST_F(preferences, aCoarserDatabaseUnitAsksBeforeItRounds) {
    // One new unit is 1000 old ones. The width of 350 becomes 0.35 and rounds to nothing, 1300
    // becomes 1.3 and rounds to 1, and the path divides evenly. This gives the one vanished and
    // one altered shape in the question.
    e.drawing->currentCell->addBox(0, 0, 350, 5000, 1);
    e.drawing->currentCell->addBox(0, 0, 1300, 5000, 1);
    e.drawing->currentCell->addPath({{0, 0}, {1000, 0}}, 1, 2000);
    const auto choose = [&](const char* unit) {
        dialog().open();
        press(unit);
        // Entering the count itself raises it by one, because the control shows one less. This
        // extra change shows that declining the rounding does not discard the other settings.
        find<QSpinBox>("displayedLayers")->setValue(layers::displayedLayers);
        press("buttonOk");
    };
    const int layersBefore = layers::displayedLayers;
    const QString before = e.drawing->currentCell->getMacroDump();
    {
        whenAsked isRounded([](QDialog* d) {
            auto* question = qobject_cast<QMessageBox*>(d);
            EXPECT_TRUE(question->text().contains("1 shapes vanish, and 1 others")) << qPrintable(question->text());
            // The default button declines, so pressing Enter by habit can't damage the drawing.
            question->defaultButton()->click();
        });
        choose("dunitUm");
    }
    EXPECT_EQ(e.drawing->currentCell->getMacroDump(), before);
    EXPECT_EQ(e.drawing->databaseunits, 1e-9);
    EXPECT_EQ(e.drawing->userunits, 0.001);
    EXPECT_EQ(layers::displayedLayers, layersBefore + 1);  // the rest of OK
    {
        whenAsked isRounded("Yes");
        choose("dunitUm");
    }
    EXPECT_EQ(e.drawing->databaseunits, 1e-6);
    // Going to the finer unit multiplies the coordinates by 1000, which is exact.
    choose("dunitNm");  // nothing is rounded
    EXPECT_EQ(e.drawing->databaseunits, 1e-9);
}

TEST_F(preferences, noDelimiterThatNumbersHave) {
    dialog().open();
    for (const char* text : {"1", ".", "-", "+"}) typeOver("csvFieldDelimiterChair", text);
    // A refused key leaves the selected text in place, so the comma is still there after four
    // attempts.
    EXPECT_EQ(find<QLineEdit>("csvFieldDelimiterChair")->text(), ",");
    typeOver("csvFieldDelimiterChair", ";");
    EXPECT_EQ(find<QLineEdit>("csvFieldDelimiterChair")->text(), ";");
    dialog().reject();
}

TEST_F(preferences, aUnitThatIsNoLengthChangesNothing) {
    // The letter e may occur within a number such as 1e-9 but is none by itself. Empty text and
    // zero give no usable length either.
    for (const char* text : {"", "0", "e"}) {
        dialog().open();
        press("dunitOther");
        press("uunitOther");
        find<QLineEdit>("dataunits")->setText(text);
        find<QLineEdit>("userunits")->setText(text);
        press("buttonOk");
        EXPECT_EQ(e.drawing->databaseunits, 1e-9) << text;
        EXPECT_EQ(e.drawing->userunits, 0.001) << text;
    }
}

TEST_F(preferences, theUserUnitHasADialogOfItsOwn) {
    const auto choose = [&](const char* unit, const char* text) {
        // The answer has to be in place before the dialog opens, because it is what fills in and
        // accepts it.
        whenAsked answer([=](QDialog* d) {
            d->findChild<QRadioButton*>(unit)->click();
            if (text) d->findChild<QLineEdit*>("userunits")->setText(text);
            d->accept();
        });
        e.window->chooseUserunits();
    };
    choose("unitMm", nullptr);
    // A database unit of 1e-9 m is 1e-6 of a millimetre.
    EXPECT_DOUBLE_EQ(e.drawing->userunits, 1e-6);
    choose("unitOther", "");
    EXPECT_DOUBLE_EQ(e.drawing->userunits, 1e-6);
    choose("unitOther", "5e-7");
    // 1e-9 / 5e-7 = 0.002.
    EXPECT_DOUBLE_EQ(e.drawing->userunits, 0.002);
    choose("unitMils", nullptr);
    // A mil is 25,400 nm, or 200 times 127, so a grid that is round in mils is divisible by 127. A
    // grid that is round in micrometres is not, as the last check shows.
    EXPECT_EQ(e.drawing->gridX % 127, 0);  // the grid is round in the new unit
    dialog().open();
    press("uunitUm");
    press("buttonOk");
    EXPECT_NE(e.drawing->gridX % 127, 0);
}

TEST_F(preferences, templatesKeepTheirLineEnds) {
    // The templates differ in their line ends because the editor works with plain \n. The original
    // kind must be put back for each edited template.
    setup::netlistFormat = {{"a", "one\r\ntwo"}, {"b", "one\ntwo"}, {"c", "kept\r\n"}, {"d", "gone"}};
    dialog().open();
    auto* names = find<QComboBox>("netListType");
    auto* editor = find<QPlainTextEdit>("netlistExport");
    const auto edit = [&](const char* name, const char* text) {
        names->setCurrentText(name);
        editor->selectAll();
        editor->insertPlainText(text);
    };
    edit("a", "1\n2");
    edit("b", "1\n2");
    edit("d", " ");
    // Template c is only selected, never edited, so showing it must not alter its text.
    names->setCurrentText("c");
    {
        whenAsked name([](QDialog* d) {
            d->findChild<QLineEdit*>()->setText("new");
            d->accept();
        });
        press("netlistTypeAdd");
    }
    EXPECT_EQ(editor->toPlainText(), "");
    editor->insertPlainText("x\ny");
    press("buttonOk");
    // Edited templates keep their former line ends, the new one gets \r\n, and d is removed
    // because only a blank was left in it.
    const QMap<QString, QVariant> wanted = {{"a", "1\r\n2"}, {"b", "1\n2"}, {"c", "kept\r\n"}, {"new", "x\r\ny"}};
    EXPECT_EQ(setup::netlistFormat, wanted);
}

TEST_F(preferences, allWindowsTakeTheNewLook) {
    // This object belongs to no window, so a new edition shows that the change reaches beyond the
    // editor's own drawing.
    const drawingField other;
    const unsigned before = other.edition();
    schematic* const sheets = project::getFreeSchematic();
    // The spy must be connected before OK is pressed, or it would miss the repaint.
    const QSignalSpy painted(sheets->drawing->paintThread, &paintPixmapThread::timerStart);
    dialog().open();
    press("buttonOk");
    EXPECT_NE(other.edition(), before);
    EXPECT_GT(painted.count(), 0);
    project::closeSchematic(sheets);
    delete sheets;
}

TEST_F(preferences, textsAskForTheirFontHere) {
    emit e.drawing->requestFontSetup();
    EXPECT_TRUE(find<QLineEdit>("fontFile")->isVisible());
    dialog().reject();
}

TEST_F(preferences, macrosOfAChosenFolderAreInTheMenusAtOnce) {
    const QTemporaryDir folder;
    QFile file(folder.filePath("fence.razive"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    // The menu entry takes its text from the name line in the head of the macro.
    file.write("#!razive\n#name=Draw Fence\n#help=\nint main(){}\n");
    file.close();
    dialog().open();
    // The dialog takes the folder from the text of this label, so setting it is enough to choose
    // one.
    find<QLabel>("macroDirectory")->setText(folder.path());
    press("buttonOk");
    ASSERT_TRUE(e.window->macroList);
    EXPECT_EQ(e.window->macroList->action->text(), "Draw Fence");
}

// Without the menu bar, and in windows whose menus don't have them.
TEST_F(preferences, theirKeyAlwaysWorks) {
    const auto opensWithKey = [](QWidget* window, setupWindow* own) {
        window->show();
        // Shortcuts act only in the active window, so it is activated and pending events are
        // handled before the key is sent.
        window->activateWindow();
        QApplication::processEvents();
        QTest::keyClick(window, Qt::Key_F10);
        const bool opened = own->isVisible();
        // Closing the dialog again keeps a later call from finding it already open.
        own->reject();
        return opened;
    };
    EXPECT_TRUE(opensWithKey(e.window, e.window->setup));
    e.window->hideMenuBar();
    EXPECT_TRUE(opensWithKey(e.window, e.window->setup));
    schematic* sheets = project::getFreeSchematic();
    EXPECT_TRUE(opensWithKey(sheets, sheets->setupDialog));
    project::closeSchematic(sheets);
    delete sheets;
}

TEST_F(preferences, schematicsHaveThemToo) {
    setup::defaultPathWidth = 250;
    const QVariantMap before = stored();
    schematic* window = project::getFreeSchematic();
    setupWindow* own = window->setupDialog;
    own->open();
    EXPECT_TRUE(own->findChild<QPlainTextEdit*>("netlistExport")->isVisible());
    // In a layout with 0.001 user units per database unit, 250 would stand for 0.25. Here the
    // stored number is shown as it is, and OK must not rescale it.
    EXPECT_EQ(own->findChild<doubleSpinBox*>("defaultPathWidth")->text(), "250");  // no units here
    own->findChild<QPushButton*>("buttonOk")->click();
    EXPECT_EQ(stored(), before);
    project::closeSchematic(window);
    delete window;
}
