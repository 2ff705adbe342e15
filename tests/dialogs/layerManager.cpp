/*
 * Drives the layer manager through its widgets and compares the global table of layers before and
 * after OK or Cancel. The fixture fills the table with known values, opens the dialog for an
 * editor window and collects its rows, one for each layer shown. Tests then edit rows or fields,
 * or change the table behind the open dialog, and press a button. Further ones cover import,
 * repainting, the order of the technology levels, the macro, the cross-section and speed.
 */
#include "dialogs/layerManager.h"

#include "cpuClock.h"
#include "dialogs/display3d.h"
#include "dialogs/layerSetup.h"
#include "dialogs/layerSetupWidget2.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/editor.h"
#include "setup/saveWhole.h"
#include "setup/setup.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

#include <QScrollBar>
#include <QSettings>
#include <QTemporaryDir>
#include <QTest>

#include <tuple>

// The dialog is declared after the editor and so goes before it. The rows belong to the dialog:
// they are valid only until open() is called again or the number of layers shown changes.
class LayerManager : public testing::Test {
 protected:
    // Writes every entry anew, since the table is global and tests leave their names and types in
    // it. With a unit of 0.001, a height entered as 0.5 is stored as 500. One test calls this
    // again between its cases.
    void SetUp() override {
        for (int n = 0; n < layers::count; ++n) {
            layers::num[n] = layer();
            layers::num[n].name = QString("L%1").arg(n);
            layers::num[n].mapToLayer = n;
        }
        layers::displayedLayers = 20;
        e.drawing->userunits = 0.001;
    }
    // Puts back only the number shown and the enabled state.
    void TearDown() override {
        layers::displayedLayers = 256;
        layers::enableAllLayer();
    }
    void open() {
        // Replaces an earlier dialog, which is deleted here; its rows have to be looked up again.
        m = std::make_unique<layerManager>(nullptr);
        m->setRazive(e.window);
        rows = m->findChildren<layerSetupWidget2*>();
    }
    void press(QDialogButtonBox::StandardButton b) { m->buttonBox->button(b)->click(); }
    // Sends the signal of the name field itself, which makes this layer the current one without a
    // mouse.
    void enter(int layer) { emit rows[layer]->layerName->entered(); }

    editor e;
    std::unique_ptr<layerManager> m;
    QList<layerSetupWidget2*> rows;
};

TEST_F(LayerManager, EditsReachTheTableOnlyWithOk) {
    // Cancel comes first: it must leave the table as it was, so that the second pass starts from
    // the same values.
    for (bool ok : {false, true}) {
        open();
        ASSERT_EQ(rows.size(), 20);
        EXPECT_EQ(rows[5]->getName(), "L5");
        enter(3);
        EXPECT_EQ(rows[3]->styleSheet(), "color:red;");
        m->layerVia->click();
        m->viaWidth->setText("0.25");
        m->viaRound->click();
        m->globalVia->click();
        m->level3d->setText("1");
        // The upper edge is entered here, not the thickness: 1.5 - 1 gives the 500 expected below.
        m->level3dUpper->setText("1.5");
        enter(5);
        EXPECT_EQ(rows[3]->styleSheet(), "");
        rows[5]->setName("poly");
        rows[6]->layerEnable->click();
        press(ok ? QDialogButtonBox::Ok : QDialogButtonBox::Cancel);
        EXPECT_FALSE(m->isVisible());

        const layer& via = layers::num[3];
        EXPECT_EQ(via.getType(), ok ? 1 : 0);
        // The width of 0.25 is stored as 250 units.
        EXPECT_EQ(via.typeParameters, ok ? QList<int>({-2, 250, 1000, 1000, 1000, 2}) : QList<int>());
        EXPECT_EQ(via.level3d, ok ? 1000 : 0);
        EXPECT_EQ(via.thickness3d, ok ? 500 : 0);
        EXPECT_EQ(layers::num[5].name, ok ? "poly" : "L5");
        EXPECT_EQ(layers::num[6].enabled, !ok);
        EXPECT_EQ(QSettings().value("layer/stringList").toStringList().contains("poly"), ok) << "also after a crash";
    }
}

TEST_F(LayerManager, EveryWindowShowsWhatHasChanged) {
    editor other;
    // Counts the canvases painted during a change, each once however often it paints. The
    // connections end with receiver, which is destroyed before the set they write to.
    const auto painted = [&](const std::function<void()>& change) {
        QSet<drawingField*> canvases;
        QObject receiver;
        for (drawingField* d : {e.drawing, other.drawing})
            QObject::connect(d, &drawingField::painted, &receiver, [&canvases, d] { canvases.insert(d); });
        change();
        return canvases.size();
    };
    open();
    EXPECT_EQ(painted([&] { press(QDialogButtonBox::Ok); }), 2);

    QTemporaryDir folder;
    QFile file(folder.filePath("a.lyp"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(
        "<layer-properties><properties> <source>3/0@1</source><visible>true</visible><fill-color>#010203</fill-color>"
        "</properties></layer-properties>");
    file.close();
    // Must be in place before the import, which asks for a file and waits for the answer.
    const whenAsked choose([&](QDialog* dialog) { acceptFile(dialog, file.fileName()); });
    EXPECT_EQ(painted([&] { e.window->importLayerSettings(); }), 2);
    // The file names layer 3 only, so the others are switched off.
    EXPECT_FALSE(layers::num[4].enabled);
    EXPECT_EQ(e.drawing->activeLayer, 3) << "the others are out of use";
    EXPECT_EQ(other.drawing->activeLayer, 1) << "the next shape there uses it again";

    layers::enableAllLayer();
    {
        // What is set while this object lives counts as coming from the drawing; the user's own
        // table keeps "L5", as checked below.
        const layersOfDesign::atWork drawing(*e.drawing, layersOfDesign::work::join);
        layers::num[5].setName("GOLD");
    }
    const QColor own(9, 9, 9);
    // An import shows in the rows at once. Cancel has to bring back the old state of layers 3 and
    // 4, and OK keeps what the file says.
    for (auto button : {QDialogButtonBox::Cancel, QDialogButtonBox::Ok}) {
        layers::num[3].setColor(own.red(), own.green(), own.blue());
        open();
        const whenAsked again([&](QDialog* dialog) { acceptFile(dialog, file.fileName()); });
        m->importLayer->click();
        EXPECT_FALSE(rows[4]->layerEnable->isChecked());
        press(button);
        EXPECT_EQ(layers::num[4].enabled, button == QDialogButtonBox::Cancel);
        EXPECT_EQ(layers::num[3].pen.color() == own, button == QDialogButtonBox::Cancel);
        EXPECT_EQ(layers::num[5].name, "GOLD");
        EXPECT_EQ(layersOfDesign::ofUser()[5].name, "L5") << "what a drawing has said isn't the user's";
    }
}

// The settings that a table of names and numbers brings along.
TEST_F(LayerManager, CancelAfterALayerMapLeavesTheLayerMappingOn) {
    QTemporaryDir folder;
    const QString file = folder.filePath("x_layer.map");
    ASSERT_TRUE(saveWhole(file, "metal1 drawing 30 0\n").isNull());
    // A tuple of references: assigning to it writes the settings themselves, and comparing reads
    // their present values.
    auto settings =
        std::tie(setup::defaultTextWidth, setup::paintEngine, setup::gdsMapLayer, setup::gdsAutoMapDatatypes,
                 setup::oasisMapLayer, setup::oasisAutoMapDatatypes, setup::autoDisableUnusedLayers);
    // This one is a copy, taken before the settings are overwritten, and restores them at the end.
    const std::tuple<int, int, bool, bool, bool, bool, bool> before = settings, own{7, 2, true, true, true, true, true},
                                                             brought{500, 1, false, false, false, false, false};
    settings = own;
    for (auto button : {QDialogButtonBox::Cancel, QDialogButtonBox::Ok}) {
        open();
        // After a second import Cancel must still lead back to the user's values, not to those
        // that the first import brought.
        for (int times : {1, 2}) {
            const whenAsked choose([&](QDialog* dialog) { acceptFile(dialog, file); });
            m->importLayer->click();
            EXPECT_EQ(settings, brought) << times;
        }
        press(button);
        EXPECT_EQ(settings, button == QDialogButtonBox::Cancel ? own : brought);
    }
    settings = before;
}

TEST_F(LayerManager, LookingAtLayersChangesNothing) {
    layers::num[4].type = layerTypesType::conductor;
    // Shown with six digits, 1234567 units read 1234.57. Storing the text of the field again would
    // make them 1234570, so fields that nobody edited must not be written back.
    layers::num[4].typeParameters = {0, 1234567, 7654321};
    layers::num[4].set3dView(-12345678, 87654321);
    layers::num[4].mapToLayer = 40000;
    layers::num[4].shortkey = "Ctrl+F7";
    layers::num[4].style = 12;
    layers::num[4].locked = true;
    open();
    enter(4);
    EXPECT_EQ(m->conductorWidth->text(), "1234.57");
    // Leaving the layer and coming back fills the fields twice and gives a careless store its
    // chance.
    m->curLayer->setValue(2);
    enter(4);
    press(QDialogButtonBox::Ok);
    const layer& l = layers::num[4];
    EXPECT_EQ(l.typeParameters, QList<int>({0, 1234567, 7654321}));
    EXPECT_EQ(l.level3d, -12345678);
    EXPECT_EQ(l.thickness3d, 87654321);
    EXPECT_EQ(l.mapToLayer, 40000);
    EXPECT_EQ(l.shortkey, "Ctrl+F7");
    EXPECT_EQ(l.style, 12);
    EXPECT_TRUE(l.locked);
}

// Files are read and macros run meanwhile.
TEST_F(LayerManager, OkTakesNothingBackThatCameWhileItWasOpen) {
    open();
    layer came = layers::num[4];
    came.setName("GOLD");
    came.setColor(1, 2, 3);
    came.setStyle(7);
    came.setShortkey("Ctrl+F7");
    came.set3dView(5, 6);
    came.mapTo(9, 1);
    came.setType(layerTypesType::conductor);
    // Both layers change behind the open dialog, but only row 5 is edited in it as well.
    for (int n : {4, 5}) layers::num[n] = came;
    layers::num[6].disable();
    rows[5]->setName("own");
    press(QDialogButtonBox::Ok);
    came.isNamed = came.isPainted = came.isMapped = false;  // the user's table has it, too
    EXPECT_EQ(layers::num[4], came);
    // Of the edited row only the name is taken over; colour, style, heights and type stay as they
    // came.
    came.name = "own";
    EXPECT_EQ(layers::num[5], came);
    EXPECT_FALSE(layers::num[6].enabled);
}

// Three metals with their vias, and a film: each step is one OK. A height of -1 isn't entered.
TEST_F(LayerManager, MetalsPartInWhateverStepsTheirHeightsCome) {
    enum { metal1 = 1, via1, metal2, via2, metal3, film };
    using heights = std::vector<std::pair<int, int>>;
    const heights all{{metal1, 0}, {via1, 500}, {metal2, 1000}, {via2, 1500}, {metal3, 2000}},
        none{{metal1, -1}, {via1, -1}, {metal2, -1}, {via2, -1}, {metal3, -1}};
    // The expected level of each layer in the order of the enum: the one at index 0 belongs to
    // layer 1.
    const std::vector apart{0, 1, 2, 3, 4};
    const struct {
        const char* name;
        std::vector<heights> steps;
        std::vector<int> levels;
    } cases[] = {
        {"heights last", {none, all}, apart},
        {"one forgotten", {{all[0], all[1], none[2], all[3], all[4]}, {all[2]}}, apart},
        {"the first alone", {{none[0]}, {none[1], none[2], none[3], none[4]}, all}, apart},
        {"a film beside the lowest", {all, {{film, 0}}}, {0, 1, 2, 3, 4, 0}},
        {"a film beside another one", {all, {{film, 1000}}}, {0, 1, 2, 3, 4, 2}},
        {"both rise", {all, {{film, 0}}, {{metal1, 100}, {film, 100}}}, {0, 1, 2, 3, 4, 0}},
        {"the film rises later", {all, {{film, 0}}, {{metal1, 100}}, {{film, 100}}}, {0, 1, 2, 3, 4, 0}},
        {"the film rises first", {all, {{film, 0}}, {{film, 100}}, {{metal1, 100}}}, {0, 1, 2, 3, 4, 0}},
    };
    for (const auto& c : cases) {
        // Begins each case with an empty technology, or the levels of the last case would count.
        SetUp();
        for (const heights& step : c.steps) {
            open();
            for (const auto& [n, height] : step) {
                // The layer has to be chosen before its type and heights, as the fields belong to
                // the current one.
                m->curLayer->setValue(n);
                (n == via1 || n == via2 ? m->layerVia : m->layerConductor)->click();
                m->thickness3d->setText("0.5");
                if (height >= 0) m->level3d->setText(QString::number(height / 1000.));
            }
            press(QDialogButtonBox::Ok);
        }
        std::vector<int> levels;
        for (std::size_t n = 1; n <= c.levels.size(); ++n) levels.push_back(layers::levelOf(int(n)));
        EXPECT_EQ(levels, c.levels) << c.name;
    }
}

TEST_F(LayerManager, ScrollingThroughTheListChangesNoNumber) {
    setup::gdsMapLayer = true;
    // More rows than fit into the window, so that there is something to scroll.
    layers::displayedLayers = 100;
    open();
    // Lets the layout take effect; the scroll bar has no range before.
    QApplication::processEvents();
    ASSERT_GT(m->scrollArea->verticalScrollBar()->maximum(), 0);
    QSpinBox* box = rows[3]->mapLayer;
    ASSERT_TRUE(box->isEnabled());
    const QPointF at(5, 5);
    QWheelEvent turn(at, box->mapToGlobal(at), {}, {0, -120}, Qt::NoButton, {}, Qt::NoScrollPhase, false);
    QSpontaneKeyEvent::setSpontaneous(&turn);  // as from a real wheel; others don't reach the parents
    qApp->notify(box, &turn);
    // The wheel turns over a number field, yet the list must move and the number stay.
    EXPECT_EQ(box->value(), 3);
    EXPECT_GT(m->scrollArea->verticalScrollBar()->value(), 0);
    setup::gdsMapLayer = false;
}

TEST_F(LayerManager, OpensOnceForEveryWindow) {
    e.window->openLayerManager();
    layerManager* first = project::layerManagerWindow;
    ASSERT_TRUE(first && first->isVisible());
    first->curLayer->setValue(4);
    first->close();
    // Changed while the window is closed: opening it again has to read the table anew but keep the
    // chosen layer.
    layers::num[4].name = "renamed";
    e.window->openLayerManager();
    EXPECT_EQ(project::layerManagerWindow, first);
    EXPECT_EQ(first->findChildren<layerSetupWidget2*>()[4]->getName(), "renamed");
    EXPECT_EQ(first->curLayer->value(), 4);
    delete first;
    // The pointer doesn't outlive the window.
    EXPECT_EQ(project::layerManagerWindow, nullptr);
}

TEST_F(LayerManager, HeightsFollowEachOther) {
    open();
    // The steps build on each other and keep bottom + thickness = top. With bottom 2, a top of 4
    // makes the thickness 2. An empty bottom counts as 0, a negative thickness becomes 0, and a
    // top of 1 below the bottom of 3 is raised to 3.
    const struct {
        QLineEdit* edited;
        const char *text, *bottom, *thickness, *top;
    } steps[] = {
        {m->level3d, "2", "2", "0", "2"},      {m->thickness3d, "0.5", "2", "0.5", "2.5"},
        {m->level3dUpper, "4", "2", "2", "4"}, {m->level3d, "", "", "2", "2"},
        {m->thickness3d, "-5", "", "0", "0"},  {m->level3d, "3", "3", "0", "3"},
        {m->level3dUpper, "1", "3", "0", "3"},
    };
    for (const auto& s : steps) {
        s.edited->setText(s.text);
        EXPECT_EQ(m->level3d->text(), s.bottom) << s.text;
        EXPECT_EQ(m->thickness3d->text(), s.thickness) << s.text;
        EXPECT_EQ(m->level3dUpper->text(), s.top) << s.text;
    }
}

TEST_F(LayerManager, TheCrossSectionSelectsLayersAndMovesThem) {
    // Layers 0 and 7 fill the same heights and need a column each, while 8 lies on top of them.
    layers::num[0].set3dView(0, 1000);
    layers::num[7].set3dView(0, 1000);
    layers::num[8].set3dView(1000, 1000);  // touches, so it shares the column
    open();
    auto* view = m->findChild<display3d*>("setup3dView");
    // Draws the view once before it is clicked, although the dialog isn't shown.
    view->grab();
    const int middle = view->width() / 2, quarter = view->height() / 4;
    QTest::mouseClick(view, Qt::LeftButton, {}, {middle + 10, quarter});
    EXPECT_EQ(m->curLayer->value(), 8);
    view->grab();
    QTest::mousePress(view, Qt::LeftButton, {}, {10, quarter});
    const QPointF to(10, quarter + 50);
    // Moves 50 pixels down with the left button held. The layer sinks as a whole: its bottom falls
    // below 1, and its thickness stays 1.
    QMouseEvent drag(QEvent::MouseMove, to, view->mapToGlobal(to), Qt::NoButton, Qt::LeftButton, {});
    QApplication::sendEvent(view, &drag);
    EXPECT_LT(m->level3d->text().toDouble(), 1);
    EXPECT_NEAR(m->thickness3d->text().toDouble(), 1, 1e-9);
}

TEST_F(LayerManager, CommandsOfTheBar) {
    e.drawing->currentCell->addBox(0, 0, 10, 10, 17);
    e.drawing->currentCell->addBox(0, 0, 10, 10, 1);
    layers::num[2].type = layerTypesType::via;
    open();
    EXPECT_TRUE(m->reset->isHidden());
    m->fullDisplay->click();
    EXPECT_FALSE(m->reset->isHidden());
    const auto enabled = [&] {
        QList<int> on;
        for (auto* row : rows)
            if (row->layerEnable->isChecked()) on << row->layerIndex;
        return on;
    };
    m->disableUnusedBut->click();
    // Only layers 1 and 17 have shapes.
    EXPECT_EQ(enabled(), QList<int>({1, 17}));
    m->disableAllBut->click();
    EXPECT_TRUE(enabled().isEmpty());
    m->reset->click();
    EXPECT_EQ(enabled().size(), 20);
    EXPECT_EQ(rows[2]->getName(), "layer 2");
    EXPECT_EQ(rows[2]->color, QColor::fromHsv(134, 238, 194));
    EXPECT_EQ(rows[2]->type, 0);

    // Once more rows than before and once fewer. The dialog asks for the last number, so 29 means
    // 30 layers.
    for (int last : {29, 9}) {
        m->curLayer->setValue(5);
        whenAsked answer([&](QDialog* d) {
            d->findChild<QSpinBox*>("displayedLayers")->setValue(last);
            d->findChild<QPushButton*>("buttonOk")->click();
        });
        m->layerSetupButton->click();
        EXPECT_EQ(layers::displayedLayers, last + 1);
        // Looked up anew, because the rows collected by open() are out of date now.
        EXPECT_EQ(m->findChildren<layerSetupWidget2*>().size(), last + 1);
        EXPECT_EQ(m->curLayer->value(), 0);
        EXPECT_EQ(m->curLayer->maximum(), last);
    }
    press(QDialogButtonBox::Ok);
    EXPECT_EQ(layers::num[9].name, "layer 9");
    // Only the ten rows still shown are written by OK, so layer 10 keeps its name although reset
    // had renamed its row.
    EXPECT_EQ(layers::num[10].name, "L10");
}

TEST_F(LayerManager, WritesItsRowsAsAMacro) {
    setup::gdsMapLayer = true;
    // The quotes have to be escaped in the macro.
    layers::num[0].name = "metal \"1\"";
    layers::num[0].style = 5;
    layers::num[0].set3dView(0, 500);
    layers::num[0].type = layerTypesType::conductor;
    layers::num[0].typeParameters = {0, 1000, 2000};
    open();
    // A row that is switched off gives a single line, disable(), and none of its other settings.
    rows[1]->setEnabled(false);
    EXPECT_EQ(m->createLayerMacro(0, 1), R"(#!/usr/bin/razive
#name=layer setup macro
#help=setup macro automatically generated


int main(){
layers::enableAllLayer();
layers::num[0].name="metal \"1\"";
layers::num[0].setStyle(5);
layers::num[0].setColor(255,0,0);
layers::num[0].mapToLayer= 0;
layers::num[0].mapToDatatype= -1;
layers::num[0].set3dView(0,500);
layers::num[1].disable();
layers::technologyLayerRemoveAll();
layers::technologyLayerAdd(0,2);
layers::technologyLayerSetParameter(0,0,0);
layers::technologyLayerSetParameter(0,1,1000);
layers::technologyLayerSetParameter(0,2,2000);
}
)");
    m->macro->click();
    const textDisplay* document = project::getOpenNotewerk()->drawing;
    EXPECT_EQ(document->wholeText(), m->createLayerMacro(0, 19));
    EXPECT_EQ(document->title, "technology macro");
    setup::gdsMapLayer = false;
}

// Unless their heights change and tell another one.
TEST_F(LayerManager, KeepsTheOrderOfATechnology) {
    // Layer and level: the order 10, 5, 11 differs from that of the numbers, so a sort by number
    // would show.
    const std::pair<int, int> levels[] = {{10, 0}, {5, 1}, {11, 2}};
    for (auto [n, level] : levels) {
        layers::num[n].type = n == 5 ? layerTypesType::via : layerTypesType::conductor;
        layers::num[n].typeParameters = {level, 1, 1};
    }
    const auto changeAndPress = [&](int height) {
        open();
        rows[11]->level3d = height;
        // The macro derives the levels from the heights only where a height was changed so that it
        // contradicts them.
        EXPECT_EQ(m->createLayerMacro(0, 19).contains("technologyLevelFrom3d"), height < 0);
        press(QDialogButtonBox::Ok);
    };
    changeAndPress(0);
    for (auto [n, level] : levels) EXPECT_EQ(layers::num[n].getTypeParameter(0), level) << n;
    // Heights of 10, 5 and 11 put layer 5 lowest, against its level 1. The row then gets the 11 it
    // already has, so nothing changed and the levels stay.
    for (auto [n, level] : levels) layers::num[n].set3dView(n, 1);
    changeAndPress(11);
    for (auto [n, level] : levels) EXPECT_EQ(layers::num[n].getTypeParameter(0), level) << n;
    // Now layer 11 really moves, below the others, and gets the lowest level.
    changeAndPress(-5);
    EXPECT_EQ(layers::num[11].getTypeParameter(0), 0);
}

// Also where a script has left all on the lowest level.
TEST_F(LayerManager, ConductorsOfOneHeightStayApart) {
    for (int n : {5, 10}) {
        layers::num[n].type = layerTypesType::conductor;
        layers::num[n].typeParameters = {0, 1, 1};
    }
    open();
    m->curLayer->setValue(11);
    m->layerConductor->click();
    press(QDialogButtonBox::Ok);
    // Three conductors without heights get levels of their own, in the order of their numbers.
    for (int level : {0, 1, 2}) EXPECT_EQ(layers::findLevel(level), QList({5, 10, 11})[level]);
}

TEST_F(LayerManager, AFilmBesideTheGatesLeavesThemTheirContacts) {
    // Type 2 is a conductor and 1 a via. The layers lie on each other: 400 to 600, 600 to 1100,
    // 1100 to 1500.
    const struct {
        int n, type, level, height, thickness;
    } stack[] = {{1, 2, 0, 400, 200}, {2, 1, 1, 600, 500}, {3, 2, 2, 1100, 400}};
    for (const auto& s : stack) {
        layers::technologyLayerAdd(s.n, s.type);
        layers::num[s.n].setTypeParameter(0, s.level);
        layers::num[s.n].set3dView(s.height, s.thickness);
    }
    open();
    m->curLayer->setValue(11);
    m->layerConductor->click();
    // The film takes 400 to 600 like layer 1, so it joins level 0 and the levels above don't
    // shift.
    m->level3d->setText("0.4");
    m->thickness3d->setText("0.2");
    press(QDialogButtonBox::Ok);
    for (const auto& s : stack) EXPECT_EQ(layers::num[s.n].getTypeParameter(0), s.level) << s.n;
    EXPECT_EQ(layers::num[11].getTypeParameter(0), 0);
}

TEST_F(LayerManager, OutlivesItsWindow) {
    open();
    project::closeRazive(e.window);
    delete e.window.data();
    m->fullDisplay->click();
    // Which layers are unused can be told only from a drawing, and that is gone.
    EXPECT_TRUE(m->disableUnusedBut->isHidden());
    EXPECT_FALSE(m->reset->isHidden());
    rows[1]->setName("kept");
    press(QDialogButtonBox::Ok);
    EXPECT_EQ(layers::num[1].name, "kept");
}

// Far above what it takes, far below what a user would notice as broken.
TEST_F(LayerManager, AThousandLayersStayQuick) {
    layers::displayedLayers = layers::count;
    for (int n = 0; n < layers::count; ++n) layers::num[n].set3dView(0, n + 1);  // each needs a column of its own
    cpuClock clock;
    open();
    m->grab();
    // Recorded before the check, so that the report has the time even if the limit is exceeded.
    RecordProperty("open", int(clock.elapsed()));
    EXPECT_LT(clock.restart(), 5000);
    // Chooses layers 0 to 950 in steps of 50, so the table must have more than 950 entries.
    for (int n = 0; n < 20; ++n) enter(n * 50);
    RecordProperty("change", int(clock.elapsed()));
    EXPECT_LT(clock.restart(), 2000);
    press(QDialogButtonBox::Ok);
    EXPECT_LT(clock.elapsed(), 1000);
}
