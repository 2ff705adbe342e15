/*
 * Sends mouse events to the drawing area and answers the dialogs that they bring up, then checks
 * the shapes, the recorded statements and the undo steps. The answer is always set up before the
 * action that opens the dialog, because it is given while that action is still under way. Points
 * are given in design coordinates and turned into pixels with the view of the paint thread. Long
 * work goes to the window's worker, and such tests serve events until it has ended.
 */
#include "editor.h"

#include "database/cellref.h"
#include "database/elementList.h"
#include "formats/layerNames.h"
#include "layers/layers.h"
#include "render/paintPixmapThread.h"

#include <QCheckBox>
#include <QDoubleSpinBox>
#include <QLineEdit>
#include <QListWidget>
#include <QMouseEvent>
#include <QSpinBox>
#include <QTest>
#include <QToolButton>

#include <optional>

// Clicks that ask for something, and commands that choose what the next clicks do.

namespace {

struct user : editor {
    user() {
        // The widget and its paint thread need the same size and a known view, as click() computes
        // its pixels from the one and sends them to the other.
        drawing->resize(1000, 1000);
        drawing->paintThread->resize(1000, 1000);
        drawing->setView(1, 0, 0);
    }

    // Moves to the point, presses and releases. The events are sent, not posted, so they have been
    // handled when this returns, including a dialog that they open. The held buttons are those
    // after the event: the button itself at the press, none at the release.
    void click(QPoint p, Qt::KeyboardModifiers keys = {}, Qt::MouseButton button = Qt::LeftButton) {
        const QPoint pixel = drawing->paintThread->viewTrans.mapDraw(p);
        const auto send = [&](QEvent::Type type, Qt::MouseButton b, Qt::MouseButtons held) {
            QMouseEvent e(type, pixel, pixel, b, held, keys);
            QApplication::sendEvent(drawing, &e);
        };
        send(QEvent::MouseMove, Qt::NoButton, {});
        send(QEvent::MouseButtonPress, button, button);
        send(QEvent::MouseButtonRelease, button, {});
    }

    // New elements are put at the front of the list. The cell mustn't be empty.
    element* newest() { return drawing->currentCell->firstElement->thisElement; }
};

// Finds a button by its label without the mark for the shortcut, which is removed from a copy of
// the text. If there is none, the dialog is rejected, or it would stay open and the test would
// wait in it.
void press(QDialog* dialog, const QString& text) {
    for (auto* b : dialog->findChildren<QPushButton*>())
        if (b->text().remove('&') == text) return b->click();
    ADD_FAILURE() << "no button " << text.toStdString();
    dialog->reject();
}

// Also when another window has put it out of use since.
TEST(mouseModes, drawOnTheLayerThatWasChosenInTheirWindow) {
    const keptLayers table;
    user chip;
    editor other;
    chip.window->aktiveLayerChange(7);
    other.window->disableAllLayer();
    // The change made in the other window arrives through events. The layer has to be out of use
    // before the box mode is set, or the test would show nothing.
    serveUntil([] { return !layers::num[7].enabled; });
    QApplication::processEvents();
    EXPECT_EQ(chip.drawing->activeLayer, 7);
    chip.drawing->setBoxMode();
    for (QPoint corner : {QPoint(0, 0), QPoint(100, 100)}) chip.click(corner);
    EXPECT_EQ(chip.newest()->layerNum, 7);
    // Drawing on the layer has put it back into use, so that the new box can be seen.
    EXPECT_TRUE(layers::num[7].enabled && layers::num[7].visible);
}

TEST(mouseDialogs, askForTheText) {
    user u;
    u.drawing->setTextMode();
    {
        whenAsked typed([](QDialog* dialog) {
            dialog->findChild<QLineEdit*>()->setText("say \"hi\"");
            press(dialog, "OK");
        });
        u.click({20, 30});
    }
    ASSERT_TRUE(u.newest()->isText());
    EXPECT_EQ(u.newest()->getName(), "say \"hi\"");
    // The quotes are escaped in the recording, which would otherwise not be a valid statement.
    EXPECT_EQ(u.recorded().last(), "razive->drawing->text(\"say \\\"hi\\\"\");");
    {
        whenAsked cancelled("Cancel");
        u.click({50, 50});
    }
    // Cancel adds no second text, and the mode stays, so that the next click can ask again.
    EXPECT_EQ(u.drawing->currentCell->countElements(), 1);
    EXPECT_EQ(u.drawing->mode, 140);
}

TEST(mouseDialogs, turnAboutATypedCentre) {
    user u;
    element* box = u.box();
    box->selectAll();
    u.drawing->setRotateMode();
    whenAsked typed([](QDialog* dialog) {
        auto* centre = dialog->findChild<QWidget*>("center");
        // The fields for the centre are hidden until the button "+" is pressed.
        EXPECT_FALSE(centre->isVisible());
        press(dialog, "+");
        EXPECT_TRUE(centre->isVisible());
        dialog->findChild<QDoubleSpinBox*>("angle")->setValue(-90);
        dialog->findChild<QLineEdit*>("orginX")->setText("1.5");
        dialog->findChild<QLineEdit*>("orginY")->setText("-2");
        press(dialog, "OK");
    });
    // This click just opens the dialog. The typed centre counts instead of the clicked point: 1.5
    // and -2 become 1500 and -2000, at 1000 steps of the design for each typed unit.
    u.click({0, 0});
    EXPECT_EQ(u.recorded(),
              QStringList({"razive->drawing->point(1500,-2000);", "razive->drawing->rotate(-90.000000);"}));
}

TEST(mouseDialogs, copyAgainAndAgain) {
    user u;
    u.box(10)->selectAll();
    u.drawing->setCopyMode();
    u.click({0, 0});
    {
        whenAsked typed([](QDialog* dialog) {
            dialog->findChild<QSpinBox*>()->setValue(3);
            press(dialog, "OK");
        });
        // The middle button asks for the number of copies. The two clicks give a step of 100, so
        // the copies stand at 100, 200 and 300.
        u.click({100, 0}, {}, Qt::MiddleButton);
    }
    QStringList places;
    for (element* e : u.drawing->currentCell->elements())
        places << QString::number(e->minimum().x()) + (e->select ? "*" : "");
    // The star marks what is selected. The selection moves on to the newest copy, and so the
    // recorded loop can repeat the same step from (0,0) to (100,0) and still get further each
    // time.
    EXPECT_EQ(places.join(' '), "0 100 200 300*");
    EXPECT_EQ(u.recorded().join('\n'),
              "{\nint num;\nfor (num=0;num<3;num++){\n  razive->drawing->point(0,0);\n"
              "  razive->drawing->point(100,0);\n  razive->drawing->copy();\n} } ");
}

TEST(mouseDialogs, refuseCopiesBeyondTheCoordinates) {
    user u;
    u.box(10)->selectAll();
    u.drawing->setCopyMode();
    u.click({0, 0});
    whenAsked typed([](QDialog* dialog) {
        dialog->findChild<QSpinBox*>()->setValue(1000000);
        press(dialog, "OK");
    });
    // At this scale 400000 lies 400 pixels from the origin, within the widget. A million such
    // steps would lead to 400,000,000,000, far beyond 32 bits, so not one copy may be made.
    u.drawing->setView(1e-3, 0, 0);
    u.click({400000, 0}, Qt::ControlModifier);
    EXPECT_EQ(u.drawing->currentCell->countElements(), 1);
}

TEST(mouseDialogs, refuseMovesBeyondTheCoordinates) {
    user u;
    element* b = u.box(10);
    u.drawing->selectAll();
    whenAsked typed([](QDialog* dialog) {
        // 3000000 typed units are 3,000,000,000 steps of the design, more than the 2,147,483,647
        // that an int can hold. The box must stay where it is and no move be recorded.
        dialog->findChild<QLineEdit*>("moveX")->setText("3000000");
        press(dialog, "OK");
    });
    u.window->moveBy();
    EXPECT_EQ(b->getPoints(), pointArray({{0, 10}, {10, 0}}));
    EXPECT_FALSE(u.recorded().join(' ').contains("move()"));
}

// Few references can place more than anybody waits for.
TEST(mouseModes, aCrossSectionOfVeryManyShapesCanBeEnded) {
    user u;
    cell* const top = u.drawing->currentCell;
    cell* below = u.drawing->addCell("part");
    below->addBox(0, 0, 10, 10, 1);
    for (const char* name : {"row", "field", "all"}) {
        cell* const next = u.drawing->addCell(name);
        // Each level places the one below a million times, so three levels stand for 10^18 boxes,
        // although the design itself holds just a few elements.
        next->addCellrefArray(below, {{0, 0}, {7000, 0}, {0, 7000}}, 1000, 1000);
        below = next;
    }
    top->addCellref(below, QPoint(0, 0));
    u.drawing->setCell(top);
    u.drawing->setModifySaved();
    layers::num[1].set3dView(0, 10);
    u.drawing->setCrossMode();
    u.click({0, 0});
    u.click({900, 900});
    guiWorkThread* const worker = u.window->workThread;
    EXPECT_TRUE(worker->isRunning());
    worker->abortOperation();
    serveUntil([&] { return !worker->isRunning(); });
    // The aborted work leaves the user in the cell where it began, with nothing to save.
    EXPECT_EQ(u.drawing->currentCell, top);
    EXPECT_FALSE(u.drawing->modified());
    // The layer table is shared by all windows, so the values are set back for the tests that
    // follow.
    layers::num[1].set3dView(0, 0);
}

// The worker does it, beside the window.
TEST(mouseModes, changeManyShapesOrLeaveThemAsTheyWere) {
    // Each shape reaches from (10,0) to (30,40). Mirrored at the line x=0, it lies between -30 and
    // -10; moved by (100,50), it begins at (110,50); scaled about (0,0) from (10,10) to (20,20),
    // all its coordinates double, up to (60,80).
    struct {
        void (drawingField::*mode)();
        QList<QPoint> clicks;
        QRect result;  // from the lower corner to the upper
        const char* last;
    } const cases[] = {
        {&drawingField::setMirrorMode, {{0, 0}, {0, 100}}, {QPoint(-30, 0), QPoint(-10, 40)}, "mirror();"},
        {&drawingField::setMoveMode, {{0, 0}, {100, 50}}, {QPoint(110, 50), QPoint(130, 90)}, "move();"},
        {&drawingField::setScaleMode, {{0, 0}, {10, 10}, {20, 20}}, {QPoint(20, 0), QPoint(60, 80)}, "scale();"},
    };
    user u;
    // So many that the worker is still busy when the test looks at it and aborts it.
    constexpr int many = 20000;
    const QRect before(QPoint(10, 0), QPoint(30, 40));
    cell* const c = u.drawing->currentCell;
    for (int i = 0; i < many; i++) c->addBox(10, 0, 20, 40, 1);
    const auto extent = [c] { return QRect(c->minimum(), c->maximum()); };
    guiWorkThread* const worker = u.window->workThread;
    u.window->selectAll();
    for (const auto& [mode, clicks, result, last] : cases) {
        // The aborted run comes first and must leave the shapes and their selection as they were,
        // since the complete run then works on the same ones.
        for (const bool aborted : {true, false}) {
            (u.drawing->*mode)();
            // Drops what was recorded so far; the counts below concern the clicks of this run.
            u.recorded();
            for (QPoint p : clicks) u.click(p);
            EXPECT_TRUE(worker->isRunning()) << last;
            EXPECT_EQ(u.drawing->step, 0);
            if (aborted) worker->abortOperation();
            serveUntil([&] { return !worker->isRunning(); });
            EXPECT_EQ(extent(), aborted ? before : result) << last;
            // A finished run records one point for each click and its command; an aborted one
            // records neither, so a replay can't do what the user has stopped.
            const QString text = u.recorded().join('\n');
            EXPECT_EQ(text.contains(last), !aborted) << last;
            EXPECT_EQ(text.count("point("), aborted ? 0 : clicks.size()) << last;
        }
        EXPECT_TRUE(u.drawing->canUndo());
        u.window->undo();
        EXPECT_EQ(extent(), before) << last;
        // The undo brings back the selection too, which the next mode needs.
        EXPECT_EQ(c->countSelect().boxes, many);
        EXPECT_FALSE(u.drawing->canUndo()) << "one step for each";
    }

    u.drawing->setMirrorMode();
    u.click({0, 0});
    std::atomic<bool> ends = false;
    // Keeps the design locked until the test sets the flag. The lambda refers to a local variable,
    // so the wait further down must come before the end of the test.
    worker->startOperation({designLock::change, "", workOperation::history::byWork}, [&] {
        while (!ends) QThread::msleep(1);
    });
    u.click({0, 100});
    EXPECT_EQ(u.drawing->step, 1) << "refused while another operation runs";
    ends = true;
    serveUntil([&] { return !worker->isRunning(); });
    EXPECT_EQ(extent(), before);
}

TEST(mouseDialogs, lookingAtPropertiesChangesNothing) {
    user u;
    drawingField* d = u.drawing;
    u.box(100);
    d->deselectAll();
    d->prepareUndo();
    d->currentCell->addBox(300, 0, 100, 100, 2);
    // Leaves a step that can be redone. Looking at the properties and cancelling must neither mark
    // the design nor drop this step, and the redo at the end brings the second box back.
    u.window->undo();
    d->setModifySaved();
    d->setPropertiesMode();
    {
        whenAsked looked([](QDialog* dialog) { press(dialog, "Cancel"); });
        u.click({20, 50});
    }
    EXPECT_FALSE(d->modified());
    u.window->redo();
    EXPECT_EQ(d->currentCell->countElements(), 2);
}

// Its dialog leads to that of the array.
TEST(mouseDialogs, aReferenceBecomesAnArrayInOneStep) {
    user u;
    drawingField* d = u.drawing;
    cell* inner = d->addCell("inner");
    inner->addBox(0, 0, 100, 100, 1);
    d->currentCell->addCellref(inner, {0, 0});
    d->setPropertiesMode();
    {
        // The dialog of the array opens out of the click on the button, inside the first handler,
        // so that handler prepares the second answer before it clicks. The variable stands outside
        // the handler so that the answer lasts beyond it.
        std::optional<whenAsked> adjusted;
        whenAsked made([&](QDialog* dialog) {
            adjusted.emplace("OK");
            dialog->findChild<QToolButton*>("makeArray")->click();
        });
        u.click({20, 50});
    }
    ASSERT_EQ(d->currentCell->countElements(), 1);
    EXPECT_TRUE(u.newest()->isCellrefArray());
    // A single undo leads back from the array to the simple reference, with no step in between.
    u.window->undo();
    EXPECT_TRUE(u.newest()->isCellref());
    EXPECT_FALSE(d->canUndo());
}

TEST(mouseDialogs, editWhatWasClicked) {
    user u;
    drawingField* d = u.drawing;
    u.box(100);
    d->currentCell->addBox(300, 0, 100, 100, 2);
    d->deselectAll();
    d->setPropertiesMode();
    {
        whenAsked edited([](QDialog* dialog) {
            auto* left = dialog->findChild<QLineEdit*>("left");
            // The old number has to be selected, so that the typed text replaces it. The value
            // -0.05 becomes -50, and only the left edge moves.
            left->setFocus();
            left->selectAll();
            QTest::keyClicks(left, "-0.05");
            press(dialog, "OK");
        });
        u.click({20, 50});
    }
    EXPECT_EQ(d->currentCell->minimum(), QPoint(-50, 0));
    u.window->undo();
    EXPECT_EQ(d->currentCell->minimum(), QPoint(0, 0));
    {
        whenAsked converted([](QDialog* dialog) { dialog->findChild<QToolButton*>("toPolygon")->click(); });
        // Lies in the second box, from 300 to 400; this one becomes the polygon.
        u.click({320, 50});
    }
    EXPECT_EQ(d->currentCell->countElements(), 2);
    int polygons = 0;
    for (element* e : d->currentCell->elements()) polygons += e->isPolygon();
    EXPECT_EQ(polygons, 1);
    {
        whenAsked listed([](QDialog* dialog) {
            auto* elements = dialog->findChild<QListWidget*>();
            // The point lies in the polygon alone, yet with Shift the dialog lists both elements.
            EXPECT_EQ(elements->count(), 2);
            EXPECT_TRUE(elements->item(0)->text().startsWith("polygon"));
            press(dialog, "Cancel");
        });
        u.click({390, 90}, Qt::ShiftModifier);
    }
    d->setDefaultMode();
    u.click({20, 50});
    whenAsked doubleClicked([](QDialog* dialog) { dialog->findChild<QToolButton*>("deleteBox")->click(); });
    const QPoint pixel = d->paintThread->viewTrans.mapDraw(QPoint(20, 50));
    // click() has no double click, so the event is made by hand. In the default mode it opens the
    // properties of the element under it.
    QMouseEvent e(QEvent::MouseButtonDblClick, pixel, pixel, Qt::LeftButton, Qt::LeftButton, {});
    QApplication::sendEvent(d, &e);
    EXPECT_EQ(d->currentCell->countElements(), 1);
}

TEST(mouseDialogs, offerTheCellsThatCanBePlaced) {
    user u;
    drawingField* d = u.drawing;
    for (const char* name : {"b", "a"}) d->addCell(name)->addBox(0, 0, 10, 10, 1);
    {
        whenAsked chosen([](QDialog* dialog) {
            auto* cells = dialog->findChild<QListWidget*>();
            // Of the three cells two are offered: the current one can't be placed in itself. They
            // are sorted by name although "b" was added first, so row 1 is "b".
            EXPECT_EQ(cells->count(), 2);
            EXPECT_EQ(cells->item(0)->text(), "a");
            cells->setCurrentRow(1);
            dialog->findChild<QSpinBox*>("anzX")->setValue(4);
            press(dialog, "OK");
        });
        u.window->addCellrefArray();
    }
    ASSERT_EQ(d->mode, 130);
    u.click({0, 0});
    u.click({20, 30});
    // The 4 was entered in the dialog, the 2 for the other direction is what stood there already.
    EXPECT_EQ(u.recorded().last(), "razive->drawing->cellrefarray(\"b\",4,2);");
}

TEST(mouseDialogs, makeTheSelectionACellWhenThereIsNone) {
    user u;
    u.box(10)->selectAll();
    u.window->cellsUpdate();
    {
        // No other cell exists that could be placed, so the window offers to make one from the
        // selection.
        whenAsked yes("Yes");
        u.window->addCellref();
    }
    EXPECT_EQ(u.drawing->mode, 120);
    u.click({50, 50});
    // The click places a reference to the new cell beside what was there before.
    EXPECT_EQ(u.drawing->currentCell->countElements(), 2);
    EXPECT_EQ(u.newest()->depend()->cellName, "grouped_1");
}

}  // namespace
