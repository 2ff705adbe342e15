#pragma once

#include "app/guiWorkThread.h"
#include "drawing/design.h"
#include "layoutwindow/razive.h"
#include "render/paintPixmapThread.h"
#include "schematic/sElement.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "schematic/window/guiWorkThread2.h"

#include <QApplication>
#include <QEventLoop>
#include <QKeySequence>
#include <QMenuBar>
#include <QPointer>
#include <QRegularExpression>
#include <QStatusBar>
#include <QTest>
#include <QTimer>
#include <QToolButton>
#include <gtest/gtest.h>

#include <functional>
#include <queue>

// Works in a layout or schematic window as a user does: the window is shown in its usual size, the pointer is inside,
// and each step waits until all that came of the one before is done and painted. A dialog has the steps after the one
// that opens it.
//
//     hand user(window);
//     user("B 0,0 3000,2000 Esc 1000,1000x2 'new name' Return");
//
// | step          | does                                                                                             |
// |---------------|--------------------------------------------------------------------------------------------------|
// | 100,-50       | goes there, in units of the design or the sheet, and clicks                                      |
// | 100,-50x2     | clicks twice                                                                                     |
// | 100,-50>300,0 | drags                                                                                            |
// | q100,-50      | without a pause before the next click                                                            |
// | m100,-50      | with the middle button, r the right one, o none; s with Shift, c Ctrl, a Alt, also several: cm0,0 |
// | @name         | clicks the widget with that object name, m@name with the middle button                           |
// | #Set_Name     | clicks that entry of the open menu, or else of the menu bar, or the tool with that text          |
// | Ctrl+V        | a key                                                                                            |
// | 'new name'    | types that                                                                                       |
class hand : public QObject {
 public:
    explicit hand(razive* w) : hand(w, w->drawing, w->drawing->paintThread, w->workThread) {}
    explicit hand(schematic* w) : hand(w, w->drawing, w->drawing->paintThread, w->worker) {}
    ~hand() override { qApp->setProperty("waitsForSheets", true); }

    void operator()(const QString& gesture) {
        static const QRegularExpression step("'[^']*'|[^ ]+");
        for (const auto& match : step.globalMatch(gesture)) steps.push(match.captured());
        work();
    }

    // What there is in the cell or on the sheet, newest first, with a star behind what is selected.
    std::string shapes() const {
        if (const auto* layout = qobject_cast<razive*>(window))
            return design::dump(layout->drawing->currentCell).toStdString();
        const schematicDisplay* sheets = static_cast<schematic*>(window)->drawing;
        QStringList lines;
        for (const sElement* e : sheets->currentSheet->elements())
            lines << e->write().section('\n', 0, 0) + (e == sheets->selected() ? " *" : "");
        return lines.join("; ").toStdString();
    }
    std::string view() const {
        double scale = 0;
        int x = 0, y = 0;
        picture->getScale2(&scale, &x, &y);
        return QString("%1 pixels a unit around %2,%3").arg(scale).arg(x).arg(y).toStdString();
    }
    std::string status() const { return window->statusBar()->currentMessage().toStdString(); }
    std::string lastTold() const { return told.toStdString(); }  // also when the pointer has taken it away since

 private:
    hand(mainWindow* window, QWidget* canvas, paintPixmapThread* picture, QThread* worker)
        : window(window), canvas(canvas), picture(picture), worker(worker) {
        qApp->setProperty("waitsForSheets", false);  // gestures meet the painter as those of users do
        connect(window->statusBar(), &QStatusBar::messageChanged, this,
                [this](const QString& text) { told = text.isEmpty() ? told : text; });
        window->resize(1600, 1000);
        window->doShow();
        mouse(QEvent::MouseMove, canvas, canvas->rect().center());
        work();
    }

    void work() {
        calmTurns = 0;
        goOn();
        end.exec();
    }
    // Each event has a turn of the innermost event loop: the one before may return only when its dialog has gone.
    void goOn() { QTimer::singleShot(0, this, &hand::next); }
    void next() {
        if (!isHolding() && isBusy()) return goOn();
        if (events.empty() && !steps.empty()) {
            if (activates()) return goOn();
            prepare(steps.front());
            steps.pop();
        }
        if (events.empty()) return finish();
        const auto event = events.front();
        events.pop();
        goOn();
        event();
    }
    // As window managers do when a dialog comes or has gone.
    bool activates() {
        QWidget* const dialog = QApplication::activeModalWidget();
        QWidget* const used = dialog ? dialog : window;
        if (QApplication::activePopupWidget() || QApplication::activeWindow() == used) return false;
        used->activateWindow();
        return true;
    }
    void finish() {
        QWidget* open = QApplication::activePopupWidget();
        if (!open) open = QApplication::activeModalWidget();
        if (!open) return end.quit();
        ADD_FAILURE() << "still open: " << open->metaObject()->className() << ' ' << open->windowTitle().toStdString();
        goOn();
        open->close();
    }

    bool isHolding() const { return buttons && !events.empty(); }  // whoever waits has pressed for long
    bool isBusy() {
        const bool isAsked = QApplication::activeModalWidget() || QApplication::activePopupWidget();  // by the worker
        const bool isWorking = picture->isRunning() || picture->isUnfinished() || (worker->isRunning() && !isAsked);
        calmTurns = isWorking ? 0 : calmTurns + 1;
        return calmTurns < 3;  // what a thread has posted at its end is done by then, and painted
    }

    void prepare(const QString& step) {
        calmTurns = 0;
        static const QRegularExpression pointing(R"(^([a-z]*)(?:@(\w+)|(-?\d+),(-?\d+))(?:(x2)|>(-?\d+),(-?\d+))?$)");
        if (const auto match = pointing.match(step); match.hasMatch()) return point(match);
        if (step.startsWith('#')) return choose(step.mid(1).replace('_', ' '));
        if (step.startsWith('\'')) {
            for (const QChar c : step.mid(1, step.size() - 2))
                key(c.unicode() < 128 ? QTest::asciiToKey(c.toLatin1()) : Qt::Key_unknown, {}, c);
            return;
        }
        const QKeySequence keys(step);
        if (keys.isEmpty() || keys[0].key() == Qt::Key_unknown)
            return void(ADD_FAILURE() << "what is " << step.toStdString());
        const Qt::Key code = keys[0].key();
        const bool isLetter = code < 128 && !(keys[0].keyboardModifiers() & ~Qt::ShiftModifier);
        hold(keys[0].keyboardModifiers());
        key(code, held, isLetter ? QString(QChar(code)).toLower() : QString());
        hold({});
    }

    void point(const QRegularExpressionMatch& step) {
        const QString how = step.captured(1), name = step.captured(2);
        const auto pixel = [&](int group) {
            return picture->viewTrans.mapDraw(QPoint(step.captured(group).toInt(), step.captured(group + 1).toInt()));
        };
        QWidget* target = canvas;
        if (!name.isEmpty()) {
            target = QApplication::activeWindow()->findChild<QWidget*>(name);
            if (!target) return void(ADD_FAILURE() << "no widget " << name.toStdString());
        }
        const QPoint place = name.isEmpty() ? pixel(3) : target->rect().center();
        if (!target->rect().contains(place))
            return void(ADD_FAILURE() << "out of sight: " << step.captured().toStdString());
        const auto button = how.contains('m') ? Qt::MiddleButton : how.contains('r') ? Qt::RightButton : Qt::LeftButton;
        hold((how.contains('s') ? Qt::ShiftModifier : Qt::NoModifier) |
             (how.contains('c') ? Qt::ControlModifier : Qt::NoModifier) |
             (how.contains('a') ? Qt::AltModifier : Qt::NoModifier));
        mouse(QEvent::MouseMove, target, place);
        for (int i = how.contains('o') ? 2 : step.captured(5).isEmpty(); i < 2; i++) {
            mouse(QEvent::MouseButtonPress, target, place, button);
            const bool isDrag = !step.captured(6).isEmpty();
            if (isDrag) mouse(QEvent::MouseMove, target, (place + pixel(6)) / 2);
            if (isDrag) mouse(QEvent::MouseMove, target, pixel(6));
            mouse(QEvent::MouseButtonRelease, target, isDrag ? pixel(6) : place, button);
        }
        hold({});
        if (!how.contains('q')) time += 1000;  // not a second click
    }

    void choose(const QString& text) {
        const auto click = [this](QWidget* target, QPoint place) {
            for (auto type : {QEvent::MouseMove, QEvent::MouseButtonPress, QEvent::MouseButtonRelease})
                mouse(type, target, place, type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton);
            time += 1000;
        };
        QWidget* const open = QApplication::activePopupWidget();
        QWidget* const menu = open ? open : window->menuBar();
        for (QAction* entry : menu->actions()) {
            if (!entry->isVisible() || entry->text().remove('&') != text) continue;
            const auto* popup = qobject_cast<QMenu*>(menu);
            const auto* bar = qobject_cast<QMenuBar*>(menu);
            return click(menu, (popup ? popup->actionGeometry(entry) : bar->actionGeometry(entry)).center());
        }
        static const QRegularExpression marks("<[^>]*>");
        for (auto* tool : window->findChildren<QToolButton*>())
            if (!open && tool->isVisible() && tool->toolTip().remove(marks).trimmed() == text)
                return click(tool, tool->rect().center());
        ADD_FAILURE() << "nothing says " << text.toStdString();
    }

    // --- Events ---

    void hold(Qt::KeyboardModifiers keys) {
        for (const auto& [modifier, code] : {std::pair(Qt::ShiftModifier, Qt::Key_Shift),
                                             {Qt::ControlModifier, Qt::Key_Control},
                                             {Qt::AltModifier, Qt::Key_Alt}}) {
            const bool isHeld = keys & modifier;
            if (isHeld == bool(held & modifier)) continue;
            keyEvent(isHeld ? QEvent::KeyPress : QEvent::KeyRelease, code, held, {});
            held.setFlag(modifier, isHeld);
        }
    }
    void key(Qt::Key code, Qt::KeyboardModifiers keys, const QString& text) {
        for (auto type : {QEvent::KeyPress, QEvent::KeyRelease}) keyEvent(type, code, keys, text);
    }
    void keyEvent(QEvent::Type type, Qt::Key code, Qt::KeyboardModifiers keys, const QString& text) {
        events.push([=, this] {
            QWindow* const inUse = QGuiApplication::focusWindow();
            qt_handleKeyEvent(inUse ? inUse : window->windowHandle(), type, code, keys, text);
        });
    }
    void mouse(QEvent::Type type, QPointer<QWidget> target, QPoint at, Qt::MouseButton button = Qt::NoButton) {
        events.push([=, this, keys = held] {
            if (!target) return;
            const QPoint place = target->mapTo(target->window(), at);
            if (QCursor::pos() != target->mapToGlobal(at)) QCursor::setPos(target->mapToGlobal(at));
            buttons.setFlag(button, type == QEvent::MouseButtonPress);
            qt_handleMouseEvent(target->window()->windowHandle(), place, target->mapToGlobal(at), buttons, button, type,
                                keys, ++time);
        });
    }

    mainWindow* const window;
    QWidget* const canvas;
    paintPixmapThread* const picture;
    QThread* const worker;
    std::queue<QString> steps;
    std::queue<std::function<void()>> events;  // of the step under way
    QString told;
    QEventLoop end;
    Qt::MouseButtons buttons;
    Qt::KeyboardModifiers held;
    int time = 0, calmTurns = 0;
};
