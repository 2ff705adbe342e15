/*
 * Gives the editor tests a fresh project, a folder for their files and ways to work with threads
 * and dialogs. All waiting goes through serveUntil(), which keeps handling events, so that other
 * threads can hand work to the GUI thread and dialogs can be answered. A whenAsked has to exist
 * before the call that opens its dialog.
 */
#pragma once

#include "app/guiThreadManager.h"
#include "app/project.h"
#include "layoutwindow/razive.h"
#include "printedText.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

#include <Qsci/qscilexer.h>

#include <QApplication>
#include <QDialog>
#include <QElapsedTimer>
#include <QPushButton>
#include <QTemporaryDir>
#include <QTest>
#include <QTimer>
#include <gtest/gtest.h>

#include <functional>
#include <ostream>

// GoogleTest finds this by its name and prints the bytes as text when a comparison fails.
inline void PrintTo(const QByteArray& s, std::ostream* out) { *out << '"' << s.toStdString() << '"'; }

// Each test begins without windows and leaves none.
struct editorTest : testing::Test {
    textEdit* open() { return project::staticProject->newTextEdit(nullptr); }
    QString path(const QString& name) { return dir.filePath(name); }
    QString write(const QString& name, const QByteArray& bytes) {
        QFile file(path(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly) && file.write(bytes) == bytes.size());
        return file.fileName();
    }
    QByteArray read(const QString& name) {
        QFile file(path(name));
        // A text of its own, so that a missing file differs from an empty one.
        return file.open(QIODevice::ReadOnly) ? file.readAll() : "no file";
    }

    void SetUp() override { project::init(); }
    void TearDown() override {
        QApplication::processEvents();
        while (!project::notewerks.isEmpty()) delete project::notewerks.first();
        // The pointer is cleared before the window is deleted, so nothing finds it there
        // meanwhile.
        for (project& entry : project::projects) delete std::exchange(entry.raziveWindow, nullptr);
    }

    QTemporaryDir dir;
};

inline void serveUntil(std::function<bool()> done, int milliseconds = 100000) {
    QElapsedTimer clock;
    // Waits up to 20 ms at a time for events. After the time limit the test fails instead of
    // hanging.
    clock.start();
    while (!done() && clock.elapsed() < milliseconds) QApplication::processEvents(QEventLoop::AllEvents, 20);
    EXPECT_TRUE(done());
}

// Runs on another thread while this one serves it.
inline void elsewhere(std::function<void()> work) {
    std::unique_ptr<QThread> other(QThread::create(work));
    other->start();
    // Waiting with wait() alone would block both threads as soon as the work needs the GUI thread.
    serveUntil([&] { return other->isFinished(); });
    other->wait();
}

// Does `answer` to the next dialog that opens; fails when none does.
struct whenAsked {
    explicit whenAsked(std::function<void(QDialog*)> answer) : answer(std::move(answer)) {
        // The caller is stuck in the dialog's own event loop, where this timer still fires. It
        // looks every 10 ms until a dialog is there.
        QObject::connect(&timer, &QTimer::timeout, [this] {
            auto* dialog = qobject_cast<QDialog*>(QApplication::activeModalWidget());
            if (!dialog) return;
            // Stopped before the answer, which may run an event loop itself and would else be
            // called again.
            timer.stop();
            asked = true;
            this->answer(dialog);
        });
        timer.start(10);
    }
    // Presses the button of that text; Escape without one.
    explicit whenAsked(const QString& button)
        : whenAsked([button](QDialog* dialog) {
              for (auto* b : dialog->findChildren<QPushButton*>())
                  if (b->text().remove('&') == button) return b->click();
              dialog->reject();
          }) {}
    ~whenAsked() { EXPECT_TRUE(asked) << "nothing was asked"; }

    bool asked = false;
    std::function<void(QDialog*)> answer;
    QTimer timer;
};
