/*
 * Builds windows on the GUI thread for callers on any thread. A caller on the GUI thread gets its
 * window at once through build(). Any other caller leaves its arguments in the fields, emits a
 * queued signal and waits in ask(), while the slot on the GUI thread builds the window through
 * answer() and hands it over under the request's ticket.
 */
#include "app/guiThreadManager.h"

#include "app/guiWorkThread.h"
#include "layoutwindow/razive.h"
#include "schematic/schematic.h"
#include "textedit/textEdit.h"

QThread* guiThreadManager::guiThread = nullptr;

guiThreadManager::guiThreadManager() {
    // Set by the first manager only; without an application object, the thread that constructs the
    // manager stands in.
    if (!guiThread) guiThread = qApp ? qApp->thread() : thread();
    moveToThread(guiThread);  // whichever thread asks for the first window
    connect(this, &guiThreadManager::askRazive, this, &guiThreadManager::doRazive, Qt::QueuedConnection);
    connect(this, &guiThreadManager::askSchematic, this, &guiThreadManager::doSchematic, Qt::QueuedConnection);
    connect(this, &guiThreadManager::askTextEdit, this, &guiThreadManager::doTextEdit, Qt::QueuedConnection);
    connect(qApp, &QCoreApplication::aboutToQuit, this, [this] {
        {
            QMutexLocker lock(&askMutex);
            closing = true;
        }
        withdraw();
    });
}

bool guiThreadManager::refused(QThread* asker) {
    // The cast gives null for a thread that is no guiWorkThread, so such an asker is refused only
    // once closing is set.
    auto* worker = qobject_cast<guiWorkThread*>(asker);
    return closing || (worker && worker->aborted());
}

template <typename Window>
Window* guiThreadManager::build(std::function<Window*()> make) {
    // A count and not a flag: if a constructor builds another window through here, it stays above
    // zero until the outer one is done.
    building++;
    Window* window = make();
    building--;
    return window;
}

template <typename Window>
void guiThreadManager::answer(Window** field, std::function<Window*()> make) {
    quint64 ticket = begin();
    if (!ticket) return;
    Window* window = build(make);
    bool taken = false;
    // taken turns true only if end() calls this function; otherwise the new window has no owner
    // and is deleted below.
    end(ticket, [&] {
        *field = window;
        taken = true;
    });
    if (!taken) delete window;  // its asker has given up
}

razive* guiThreadManager::newRazive(viewModeType mode) {
    // Waiting here would block the event loop that has to run the queued slot, so the GUI thread
    // builds directly.
    if (QThread::currentThread() == guiThread) return build<razive>([=] { return new razive(mode); });
    razive* result = nullptr;
    auto request = [&] {
        viewMode = mode;
        emit askRazive();
    };
    ask(request, [&] { result = raziveWindow; });
    return result;
}

schematic* guiThreadManager::newSchematic() {
    if (QThread::currentThread() == guiThread) return build<schematic>([] { return new schematic; });
    schematic* result = nullptr;
    ask([&] { emit askSchematic(); }, [&] { result = schematicWindow; });
    return result;
}

textEdit* guiThreadManager::newTextEdit(razive* window) {
    if (QThread::currentThread() == guiThread) return build<textEdit>([=] { return new textEdit(window); });
    textEdit* result = nullptr;
    auto request = [&] {
        raziveWindow = window;
        emit askTextEdit();
    };
    ask(request, [&] { result = textEditWindow; });
    return result;
}

void guiThreadManager::doRazive() {
    answer<razive>(&raziveWindow, [this] { return new razive(viewMode); });
}

void guiThreadManager::doSchematic() {
    answer<schematic>(&schematicWindow, [] { return new schematic; });
}

void guiThreadManager::doTextEdit() {
    answer<textEdit>(&textEditWindow, [this] { return new textEdit(raziveWindow); });
}

#include "moc_guiThreadManager.cpp"
