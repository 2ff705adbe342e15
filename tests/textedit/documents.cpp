/*
 * Drives the editor window with its list of documents: adding, showing, naming, saving and closing
 * them, from the GUI thread and from others. Calls from other threads run in elsewhere() or in
 * threads of their own while this one handles events. Where a call opens a dialog, a whenAsked is
 * set up before it, as the call doesn't return until the dialog is answered.
 */
#include "editor.h"

#include "app/mouseWidget.h"
#include "fileio/filedialog.h"
#include "textedit/textFileDock.h"
#include "textedit/textFileWidget.h"

#include <QDockWidget>
#include <QListWidget>

struct documents : editorTest {};

TEST_F(documents, areAddedShownAndClosedFromAnyThread) {
    textEdit* editor = open();
    EXPECT_EQ(editor->windowTitle(), "Notewerk");
    EXPECT_TRUE(editor->fileDock->isHidden());
    elsewhere([=] {
        editor->newFile();
        EXPECT_EQ(editor->countFiles(), 2);
        editor->setFile(1);
        editor->setText("generated");
        editor->setLexer("cpp");
        editor->setFileName("/a/b.c");
        // There is no such document, so the one that was shown remains, as the name below tells.
        editor->setFile(9);
        EXPECT_EQ(editor->getFileName(), "/a/b.c");
    });
    // `drawing` follows the document that is shown.
    EXPECT_EQ(editor->drawing, editor->documents->widget(1));
    EXPECT_EQ(editor->drawing->text(), "generated");
    EXPECT_EQ(editor->windowTitle(), "/a/b.c");
    // The dock appears with the second document and hides again when one is left.
    EXPECT_FALSE(editor->fileDock->isHidden());

    editor->closeFile();
    EXPECT_EQ(editor->countFiles(), 1);
    EXPECT_TRUE(editor->fileDock->isHidden());
    editor->closeFile();
    EXPECT_EQ(editor->countFiles(), 1) << "an empty one takes its place";
}

// Many threads at once: each finds its own request done.
TEST_F(documents, everyRequesterWaitsForItsOwnRequest) {
    textEdit* editor = open();
    // The detached threads use this and the editor by reference, so the test must not return
    // before all four have counted down.
    std::atomic<int> running = 4;
    for (int t = 0; t < 4; t++)
        std::thread([&] {
            for (int i = 0; i < 50; i++) {
                const int before = editor->countFiles();
                editor->newFile();
                // Others add documents meanwhile, so the count may grow by more than one.
                EXPECT_GT(editor->countFiles(), before);
            }
            running--;
        }).detach();
    serveUntil([&] { return !running; });
    // 4 threads with 50 documents each, and the one from the start.
    EXPECT_EQ(editor->countFiles(), 201);
}

TEST_F(documents, areListedWithTheirState) {
    textEdit* editor = open();
    editor->newFile();
    editor->setFile(1);
    editor->setFileName("/a/b/c.txt");
    editor->drawing->insert("x");
    // Lets queued updates reach the list before it is read.
    QApplication::processEvents();
    auto* list = editor->fileDock->findChild<QListWidget*>();
    ASSERT_EQ(list->count(), 2);
    EXPECT_EQ(list->item(0)->text(), "noname");
    EXPECT_EQ(list->item(1)->text(), "c.txt");
    EXPECT_EQ(list->item(1)->toolTip(), "/a/b/c.txt");
    // This one is both shown and changed, the other neither.
    EXPECT_TRUE(list->item(1)->font().bold() && list->item(1)->font().italic());
    EXPECT_FALSE(list->item(0)->font().bold() || list->item(0)->font().italic());

    editor->doShow();
    QApplication::processEvents();
    // The text of the mouse functions needs such a widget; one that exists already is used.
    if (!mouseWidget::mouseInfo) new mouseWidget(nullptr, nullptr, nullptr);  // as layout windows do
    QEnterEvent enter({1, 1}, {1, 1}, {1, 1});
    // Sent directly, so the test doesn't depend on where the real pointer is.
    QApplication::sendEvent(editor->fileDock->findChild<textFileWidget*>(), &enter);
    EXPECT_EQ(mouseWidget::functionText[0], "make active");
    // Item views get their mouse events through the viewport, and visualItemRect() counts from
    // there too.
    QTest::mouseClick(list->viewport(), Qt::LeftButton, {}, list->visualItemRect(list->item(0)).center());
    EXPECT_EQ(editor->drawing, editor->documents->widget(0));
}

TEST_F(documents, remainOpenUntilTheirChangesAreDecided) {
    textEdit* editor = open();
    editor->show();
    // Becomes null when the window is deleted, which the last line checks.
    const QPointer<textEdit> window(editor);
    const QString file = write("a.txt", "old");
    editor->open(file);
    editor->drawing->setText("new");
    editor->newFile();
    editor->setFile(1);  // the one that is shown has no changes
    for (const char* key : {"Cancel", ""}) {
        whenAsked stay((QString(key)));
        EXPECT_FALSE(editor->close());
    }
    EXPECT_EQ(editor->getFileName(), file) << "the user sees what is asked about";
    {
        // The other way to close goes by the name of the slot and has to ask as well.
        whenAsked stay((QString()));
        QMetaObject::invokeMethod(editor, "closeDesignGui");
    }
    EXPECT_EQ(editor->countFiles(), 2);
    EXPECT_EQ(read("a.txt"), "old");
    {
        whenAsked save("Yes");
        EXPECT_TRUE(editor->close());
    }
    EXPECT_EQ(read("a.txt"), "new");
    // Objects given to deleteLater() go with this event, which is sent here without returning to
    // an event loop.
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    EXPECT_FALSE(window);
}

TEST_F(documents, getTheirNameWhenTheyAreSaved) {
    textEdit* editor = open();
    filedialog::setLastPath(dir.path());
    const auto answer = [&](const QString& name) {
        // The path is worked out now and kept by value, as the dialog opens only later. The folder
        // it starts in has to be the one set by setLastPath().
        return [this, file = path(name)](QDialog* dialog) {
            EXPECT_EQ(static_cast<QFileDialog*>(dialog)->directory(), QDir(dir.path()));
            dialog->findChild<QLineEdit*>()->setText(file);
            dialog->accept();
        };
    };
    editor->setText("one");
    {
        whenAsked cancelled((QString()));
        editor->save();
    }
    EXPECT_TRUE(editor->drawing->modified());
    {
        whenAsked named(answer("one.txt"));
        // The dialog opens in the GUI thread although another one asks for it.
        elsewhere([=] { editor->saveAs(); });
    }
    EXPECT_EQ(read("one.txt"), "one");
    EXPECT_EQ(editor->getFileName(), path("one.txt"));
    EXPECT_EQ(editor->windowTitle(), path("one.txt"));
    {
        // The folder `none` doesn't exist, so saving fails and the document keeps its former name.
        whenAsked refused(answer("none/two.txt"));
        editor->saveAs();
    }
    EXPECT_EQ(static_cast<textDisplay*>(editor->documents->widget(0))->fileName, path("one.txt"));
}

// Lists of macros show no other files.
TEST_F(documents, macrosGetTheirEnding) {
    textEdit* editor = open();
    const QString macro = "#!/usr/bin/razive\nint main(){}\n";
    int replaced = 0;
    // Saves the text under the typed name and gives back the name that the document has then. A
    // question about replacing a file is answered with Yes and counted.
    const auto saved = [&](const QString& text, const QString& name) {
        editor->setText(text);
        const whenAsked named([&](QDialog* dialog) {
            dialog->findChild<QLineEdit*>()->setText(path(name));
            // accept() doesn't return while the question is open, so the click has to be queued
            // before it. The timer then fires in the event loop of the question.
            QTimer::singleShot(0, dialog, [&] {  // the question opens before the dialog has gone
                if (auto* question = qobject_cast<QMessageBox*>(QApplication::activeModalWidget())) {
                    replaced++;
                    question->button(QMessageBox::Yes)->click();
                }
            });
            dialog->accept();
        });
        editor->saveAs();
        return QFileInfo(editor->getFileName()).fileName();
    };
    EXPECT_EQ(saved(macro, "deck"), "deck.razive");
    // An ending that was typed stays, and text that is no macro gets none.
    EXPECT_EQ(saved(macro, "deck.txt"), "deck.txt");
    EXPECT_EQ(saved("notes", "notes"), "notes");
    EXPECT_EQ(replaced, 0);
    // The typed `deck` doesn't exist, but `deck.razive` does by now. The question has to be about
    // the name with its ending, and the added blank shows that the file was really replaced.
    EXPECT_EQ(saved(macro + ' ', "deck"), "deck.razive");
    EXPECT_EQ(replaced, 1);
    EXPECT_EQ(read("deck.razive"), (macro + ' ').toUtf8());
}

TEST_F(documents, aPathWithoutFileBeginsANewOne) {
    textEdit* editor = open();
    editor->open(path("new.txt"));
    // The new document takes the place of the empty one from the start.
    EXPECT_EQ(editor->countFiles(), 1);
    editor->drawing->insert("x");
    editor->save();
    EXPECT_EQ(read("new.txt"), "x");

    // The link exists, but its file doesn't; it opens as an empty document too.
    ASSERT_TRUE(QFile::link(path("nothing"), path("link.txt")));
    editor->open(path("link.txt"));
    QApplication::processEvents();
    EXPECT_EQ(editor->countFiles(), 2);
    EXPECT_EQ(editor->drawing->text(), "");
}
