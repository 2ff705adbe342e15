#include "setup/errorreport.h"

#include "app/guiThreadManager.h"
#include "app/guiWorkThread.h"
#include "app/project.h"
#include "setup/setup.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

// Reports appear in the text editor, or on the terminal where nobody could see it.

static void log(const QString& text, const QString& title) {
    qWarning().noquote() << (text.startsWith(title) ? text : title + '\n' + text);
}

// Tests look into the editor all the same.
static bool isBlind() {
    const QString platform = QGuiApplication::platformName();
    return (platform == "offscreen" || platform == "minimal") && !qApp->property("showsReports").toBool();
}

static void show(const QString& text, const QString& title) {
    textEdit* window = project::getOpenNotewerk();
    if (!window) return log(text, title);
    const textDisplay* shown = window->drawing;
    if (shown->length() || !shown->fileName.isEmpty() || !shown->title.isEmpty()) {
        window->newFile();
        window->setFile(window->countFiles() - 1);
    }
    window->setText(text);
    window->setLexer("errorReport");
    window->drawing->title = title;
    window->drawing->setModifySaved();
    window->drawing->setReadOnly(!text.isEmpty());  // what is typed next is meant for another document
    window->drawing->setWrapMode(QsciScintilla::WrapWord);
    window->setFile(window->documents->currentIndex());
    window->setWindowState(window->windowState() & ~Qt::WindowMinimized);
    window->show();  // the keyboard stays where the user types
    window->raise();
}

// A window that is being built would make another one, to show its report.
static void showWhenBuilt(const QString& text, const QString& title) {
    if (project::buildingWindow())
        QTimer::singleShot(100, qApp, [=] { showWhenBuilt(text, title); });
    else
        show(text, title);
}

void errorreport::showReport(QString text, QString title, int rang) {
    if (rang > setup::showReport || (text.trimmed().isEmpty() && title.isEmpty())) return;
    const bool ending = project::staticProject && project::staticProject->closing;
    if (!qobject_cast<QApplication*>(qApp) || isBlind() || ending) return log(text, title);
    if (QThread::currentThread() == qApp->thread()) return showWhenBuilt(text, title);

    auto* worker = qobject_cast<guiWorkThread*>(QThread::currentThread());
    if (worker && worker->abandoned()) return log(text, title);  // by the time it is delivered, the next work may run
    const auto deliver = [=, alive = QPointer(worker)] {
        if (worker && (!alive || alive->abandoned())) return log(text, title);
        showWhenBuilt(text, title);
    };
    QMetaObject::invokeMethod(qApp, deliver, Qt::QueuedConnection);
}
