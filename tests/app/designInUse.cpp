#include "app/designInUse.h"

#include "app/guiWorkThread.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"

#include <gtest/gtest.h>

#include <QApplication>
#include <QMessageBox>
#include <QScopedValueRollback>
#include <QTemporaryFile>
#include <QTimer>

// A call of a script waits on the thread of the windows, and no other way to end the macro is left.
TEST(designInUse, theUserEndsAnEndlessMacroThatAScriptWaitsFor) {
    const QScopedValueRollback soon(patienceInUse, 1);
    razive window(viewModeType::full);
    window.show();
    QTemporaryFile macro;
    ASSERT_TRUE(macro.open());
    macro.write("int main(){while (1) razive->drawing->currentCell->selectAll();}");
    macro.close();
    window.workThread->startMacro(macro.fileName());
    while (!window.drawing->changer()) QApplication::processEvents();

    QStringList questions;
    QTimer user;
    QObject::connect(&user, &QTimer::timeout, [&] {
        auto* const box = qobject_cast<QMessageBox*>(QApplication::activeModalWidget());
        if (!box) return;
        // Another script of the window doesn't wait below the question.
        if (questions.isEmpty()) {
            EXPECT_EQ(window.drawing->lockForCall(), layoutDesign::callLock::refused);
        }
        questions << box->text();
        box->buttons().first()->click();
    });
    user.start(1);
    EXPECT_EQ(window.drawing->lockForCall(), layoutDesign::callLock::taken);
    window.drawing->unlockAfterCall();
    questions.removeDuplicates();  // the macro may take a while to end
    EXPECT_EQ(questions.join(' '), "A macro is still running, abort it?");
}
