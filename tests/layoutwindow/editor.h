#pragma once

#include "app/guiWorkThread.h"
#include "app/project.h"
#include "database/cell.h"
#include "database/element.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "printedText.h"
#include "render/paintPixmapThread.h"

#include <QApplication>
#include <QDialog>
#include <QFileDialog>
#include <QFileInfo>
#include <QLineEdit>
#include <QMessageBox>
#include <QPushButton>
#include <QStringList>
#include <QTimer>
#include <gtest/gtest.h>

#include <functional>
#include <memory>
#include <ostream>

// Tests change the design without its lock: the canvas has to have painted it by then. A few have more shapes than
// anybody can wait for.
inline void waitForPictures(drawingField* drawing) {
    drawing->paintThread->wait();
    const auto wait = [painter = drawing->paintThread] { painter->wait(1000); };
    QObject::connect(drawing, &drawingField::painted, drawing, wait, Qt::DirectConnection);
}

// A layout window with recording on, and what a user does in it.
struct editor {
    explicit editor(viewModeType mode = viewModeType::full) : window(project::newRazive(mode)) {
        drawing = window->drawing;
        drawing->startMacroRecording();
        drawing->snapGrid = false;
        QApplication::setActiveWindow(nullptr);  // the report of an earlier test, which would be in front
        waitForPictures(drawing);
    }
    ~editor() {
        if (!alive) return;
        project::closeRazive(window);
        delete window.data();
    }

    // What was recorded since the last call.
    QStringList recorded() {
        const QStringList lines = drawing->macroText.split('\n', Qt::SkipEmptyParts);
        drawing->macroText.clear();
        return lines;
    }
    element* box(int size = 100) { return drawing->currentCell->addBox(0, 0, size, size, 1); }

    QPointer<razive> window;
    QPointer<razive>& alive = window;
    drawingField* drawing;
};

// Does `answer` to the next dialog that opens; fails when none does.
struct whenAsked {
    explicit whenAsked(std::function<void(QDialog*)> answer) : answer(std::move(answer)) {
        timer.setInterval(10);
        QObject::connect(&timer, &QTimer::timeout, [this] {
            auto* dialog = qobject_cast<QDialog*>(QApplication::activeModalWidget());
            if (!dialog || asked) return;
            asked = true;
            timer.stop();
            this->answer(dialog);
        });
        timer.start();
    }
    // Presses the button of that text.
    explicit whenAsked(const QString& button)
        : whenAsked([button](QDialog* dialog) {
              for (auto* b : dialog->findChildren<QPushButton*>())
                  if (b->text().remove('&') == button) return b->click();
              ADD_FAILURE() << "no button " << button.toStdString();
              dialog->reject();
          }) {}
    ~whenAsked() { EXPECT_TRUE(asked) << "nothing was asked"; }

    bool asked = false;
    std::function<void(QDialog*)> answer;
    QTimer timer;
};

// Takes a file by its name, also where it replaces one. selectFile() drops what was selected, but leaves the name alone
// that a user is about to type.
inline void acceptFile(QDialog* dialog, const QString& name) {
    static_cast<QFileDialog*>(dialog)->selectFile(name);
    dialog->findChild<QLineEdit*>("fileNameEdit")->setText(name);
    if (QFileInfo::exists(name))
        QTimer::singleShot(0, dialog, [] {  // the question opens before the dialog has gone
            if (auto* box = qobject_cast<QMessageBox*>(QApplication::activeModalWidget()))
                box->button(QMessageBox::Yes)->click();
        });
    dialog->accept();
}

inline void serveUntil(std::function<bool()> done, int milliseconds = 100000) {
    QElapsedTimer clock;
    clock.start();
    while (!done() && clock.elapsed() < milliseconds) QApplication::processEvents(QEventLoop::AllEvents, 20);
    EXPECT_TRUE(done());
}

// Whether a user's Save keeps a change.
inline bool saves(editor& e) {
    e.drawing->setModifyAdded();
    e.window->saveGui();
    serveUntil([&] { return !e.window->workThread->isRunning(); });
    return !e.drawing->modified();
}
