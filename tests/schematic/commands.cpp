/*
 * Builds a small sheet for each case, drives it by a command, a throwing callback or mouse clicks,
 * and compares the text its elements write before and after. That text decides what the modified,
 * undo and redo flags have to say. A zero-interval timer answers dialogs meanwhile, since a modal
 * one would otherwise hold up the test for good.
 */
#include "components/component.h"
#include "components/components.h"
#include "layoutwindow/editor.h"
#include "schematic/changeSheet.h"
#include "schematic/modes/sheetModes.h"
#include "schematic/sElement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

#include <QColorDialog>
#include <QInputDialog>
#include <QLineEdit>
#include <QMetaMethod>
#include <QRegularExpression>
#include <QTest>

#include <new>

// Each command and each mouse mode on each kind of element, and on nothing: what changes the sheet is a step of the
// history and counts as a change, and what changes nothing leaves both as they are.

namespace {

struct changedSheet {
    changedSheet() {
        d.resize(800, 600);
        d.show();
        d.setView(1, 0, 0);
        sheet* const s = d.currentSheet;
        s->read(
            "<Wire 0 0 100 0 100 80>\n<Port 0 0 a>\n<LabelWire 100 0 b 5 5>\n<Rect -200 -200 -100 -100 #ff0000>\n"
            "<Component -100 100 0 0 0 0 resistor devices>\ndevicename=R1\nR=1k\n</Component>\n");
        s->addGround({100, 80});
        s->addBus({{-200, 200}, {200, 200}});
        s->addText({-50, -50}, QColor(Qt::red), "text");
        d.updateNetlist();
        // Three steps are made and the last is undone, so the ports at 150 and 200 stay and the
        // one at 250 waits in redo. Both directions of the history are then filled before a case
        // starts.
        for (int x : {150, 200, 250}) {
            d.prepareUndo();
            s->addPort({x, -100}, QString::number(x));
        }
        d.undo();  // so that there is something to redo, too
        d.placeComponent = components::findComponent("capacitor", "devices");
        // Has to follow all the setup: modified() must start out false, and the text kept in
        // before must match that saved state.
        d.setModifySaved();
        before = records();
    }

    QString records() const {
        QString all;
        for (const sElement* e : d.currentSheet->elements()) all += e->write();
        return all;
    }

    void check(const std::string& what) {
        const QString after = records();
        EXPECT_EQ(d.modified(), after != before) << what;
        // A new step discards the redo left by the setup, so redo survives exactly when nothing
        // changed.
        EXPECT_EQ(d.canRedo(), after == before) << what;
        EXPECT_TRUE(d.canUndo()) << what;
        // Without a new step, undo would take back a port of the setup instead.
        if (after == before) return;
        changes++;
        // A single undo must restore everything, so a command that splits its work into two steps
        // fails here.
        d.undo();
        EXPECT_EQ(records(), before) << what;
        d.redo();
        EXPECT_EQ(records(), after) << what;
    }

    schematicDisplay d{nullptr};
    QString before;
    // Shared by all instances, because every case builds a fresh sheet.
    static inline int changes = 0;
};

// Answers each dialog as a user does who has another value in mind.
struct typist {
    typist() {
        // Fires inside the nested event loop of a dialog or menu as well, which is how a blocking
        // call gets to return.
        QObject::connect(&timer, &QTimer::timeout, [] {
            if (QWidget* const menu = QApplication::activePopupWidget()) menu->close();
            auto* const dialog = qobject_cast<QDialog*>(QApplication::activeModalWidget());
            if (!dialog) return;
            if (auto* color = qobject_cast<QColorDialog*>(dialog)) color->setCurrentColor(Qt::blue);
            if (auto* input = qobject_cast<QInputDialog*>(dialog)) input->setTextValue("other");
            for (auto* value : dialog->findChildren<QLineEdit*>())
                if (value->text() == "1k") emit value->textEdited("5k");
            dialog->accept();
        });
        timer.start(0);
    }
    QTimer timer;
};

}  // namespace

TEST(sheetCommands, eachIsAStepOrNothing) {
    const typist user;
    const QRegularExpression name("^(\\w+ElementUsed|\\w+Rect|pastClipboard)$");
    const QMetaObject& about = schematicDisplay::staticMetaObject;
    int commands = 0;
    // Starting at methodOffset() leaves out the methods inherited from the base classes.
    for (int i = about.methodOffset(); i < about.methodCount(); i++) {
        const QMetaMethod command = about.method(i);
        if (!name.match(command.name()).hasMatch()) continue;
        commands++;
        // -1 picks nothing and sets no points. An index past the last element also selects
        // nothing, but still sets points.
        for (int picked = -1; picked < 10; picked++) {
            changedSheet s;
            const auto all = s.d.currentSheet->elements();
            int at = 0;
            for (sElement* e : all)
                if (at++ == picked) s.d.selectedElement = e;
            if (s.d.selectedElement) s.d.cursorPos = s.d.selectedElement->getPoint();
            // The rectangle narrows with the index: from x = -300 for 0 to x = 240 for 9, always
            // ending at 300.
            if (picked >= 0) s.d.points = {{-300 + 60 * picked, -300}, {300, 300}};
            if (s.d.selectedElement) s.d.copyClipboardElement();
            command.invoke(&s.d);
            s.check(command.name().toStdString() + " of element " + std::to_string(picked));
        }
    }
    // Keeps the test from passing emptily if the pattern stops matching the method names.
    EXPECT_GT(commands, 15);
    EXPECT_GT(changedSheet::changes, commands);
}

TEST(sheetCommands, whatTheMemoryHasEndedIsTakenBack) {
    changedSheet s;
    // Throws after the port is already on the sheet, so there is something to take back.
    const auto half = [&] {
        s.d.currentSheet->addPort({400, 400}, "half");
        throw std::bad_alloc();
    };
    for (const auto command : {changeSheet, addToSheet}) {
        // The third argument is spelled out because a call through a function pointer has no
        // default arguments.
        EXPECT_FALSE(command(s.d, half, nets::follow));
        EXPECT_EQ(s.records(), s.before);
        EXPECT_FALSE(s.d.modified());
    }
    EXPECT_TRUE(changeSheet(s.d, [&] { s.d.currentSheet->addPort({400, 400}, "whole"); })) << "the lock is free again";
}

TEST(sheetCommands, eachModeMakesStepsOrNothing) {
    const typist user;
    for (int mode = 5000; mode <= 5013; mode++) {
        if (!findSheetMode(mode)) continue;
        // The first choice puts all clicks on one point, giving figures without extent; the second
        // gives them a size.
        for (const QPoint second : {QPoint(0, 0), QPoint(60, 40)}) {
            changedSheet s;
            const auto click = [&](QPoint p, Qt::MouseButton button) {
                // (400, 300) is the middle of the 800 by 600 widget, so (60, 40) is clicked at
                // pixel (460, 340).
                const QPoint pixel = QPoint(400, 300) + p;
                QTest::mouseMove(&s.d, pixel);
                QTest::mouseClick(&s.d, button, {}, pixel);
            };
            s.d.mode = mode;
            for (QPoint p : {QPoint(0, 0), second, QPoint(0, 0), second}) click(p, Qt::LeftButton);
            click(second, Qt::MiddleButton);
            const QString after = s.records();
            // check() doesn't fit here: five clicks may make several steps, and one undo need not
            // lead back to before.
            EXPECT_EQ(s.d.modified(), after != s.before) << mode;
            EXPECT_EQ(s.d.canRedo(), after == s.before) << mode;
        }
    }
}
