/*
 * Runs external tools on threads of their own and, as each ends, its callback macro on the GUI
 * thread. startTool() packs a request into an externalToolThread, which start() lists and
 * launches; the finished signal is queued to endThread(), which runs the callback and deletes the
 * thread. At the end of the application endAll() interrupts and awaits those still listed.
 */
#include "app/externalToolManager.h"

#include "app/externalToolThread.h"
#include "app/guiWorkThread.h"
#include "app/project.h"
#include "macro/macro.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <mutex>

externalToolManager* externalToolManager::selfPointer = nullptr;

externalToolManager::externalToolManager() {
    // init() may first be called from any thread, but the slots must run on the GUI thread.
    moveToThread(qApp->thread());
    connect(qApp, &QCoreApplication::aboutToQuit, this, &externalToolManager::endAll);
}

void externalToolManager::init() {
    static std::once_flag once;
    std::call_once(once, [] { selfPointer = new externalToolManager; });
}

bool externalToolManager::startTool(QString tool, QString folder, QStringList arguments, razive* window,
                                    QString callback, QString workingFolder) {
    auto* thread = new externalToolThread(tool, folder, arguments, workingFolder);
    thread->setCallback(window, callback);
    return start(thread);
}

bool externalToolManager::startTool(QString tool, QString folder, QStringList arguments, schematic* window,
                                    QString callback, QString workingFolder) {
    auto* thread = new externalToolThread(tool, folder, arguments, workingFolder);
    thread->setCallback(window, callback);
    return start(thread);
}

bool externalToolManager::startTool(QString tool, QString folder, QStringList arguments, QString callback,
                                    QString workingFolder) {
    // The cast picks an overload; a bare nullptr would fit both kinds of window.
    return startTool(tool, folder, arguments, static_cast<razive*>(nullptr), callback, workingFolder);
}

// The working folder comes first, then the folders of the setting in order. For "done" in /w with
// the setting "a:/b" it tries /w/done, /w/a/done and /b/done.
static QString findCallback(const externalToolThread& thread) {
    const QString& name = thread.callback;
    if (name.isEmpty()) return {};
    const QDir here(thread.workingFolder);
    QStringList places = {here.absoluteFilePath(name)};
    for (const QString& folder : setup::openAccessCallbackPath.split(':', Qt::SkipEmptyParts))
        places << here.absoluteFilePath(folder + '/' + name);
    for (const QString& file : places)
        if (QFileInfo(file).isFile()) return file;
    return {};
}

bool externalToolManager::start(externalToolThread* thread) {
    if (!thread->exists()) {
        // Not listed yet, so nobody else would delete it.
        delete thread;
        return false;
    }
    init();
    thread->moveToThread(selfPointer->thread());
    // Queued, because the signal comes from the tool's own thread, which endThread() has to wait
    // for.
    connect(thread, SIGNAL(finished(externalToolThread*)), selfPointer, SLOT(endThread(externalToolThread*)),
            Qt::QueuedConnection);
    // Held over listing and starting, so endAll() never meets a listed thread that hasn't started.
    QMutexLocker lock(&selfPointer->mutex);
    selfPointer->threads << thread;
    thread->start();
    return true;
}

// A callback serves the GUI thread while it waits for a design, so the next tool may end meanwhile.
void externalToolManager::endThread(externalToolThread* thread) {
    {
        QMutexLocker lock(&mutex);
        // endAll() may have deleted it already, so the pointer is only compared until it is found
        // in the list.
        if (!threads.removeOne(thread)) return;
    }
    ended << thread;
    // The call further up the stack is still in its loop and will take it from ended.
    if (inCallback) return;
    inCallback = true;
    while (!ended.isEmpty()) {
        externalToolThread* next = ended.takeFirst();
        runCallback(next);
        // The signal is sent from within run(), so the thread may not be quite over, and a running
        // QThread must not be deleted.
        next->wait();
        delete next;
    }
    inCallback = false;
}

void externalToolManager::runCallback(externalToolThread* thread) {
    QString file = findCallback(*thread);
    if (file.isEmpty()) return;
    macro run(nullptr);
    run.manageMutexes();
    // The window may have been closed while the tool ran.
    if (project::validRazive(thread->raziveWindow)) run.raziveWindow = thread->raziveWindow;
    if (project::validSchematic(thread->schematicWindow)) run.schematicWindow = thread->schematicWindow;
    run.toolResult = thread->result;
    errorreport report;
    report.setTitle(QString("Executing Macro \"%1\" (%2).").arg(QFileInfo(file).fileName(), file));
    run.load(&file);
    run.execute(&report);
    report.showReport();
    guiWorkThread::refreshAfter(run);
}

void externalToolManager::endAll() {
    QMutexLocker lock(&mutex);
    // All are interrupted before the first wait, so that they end side by side.
    for (externalToolThread* thread : threads) thread->requestInterruption();
    for (externalToolThread* thread : threads) thread->wait();
    qDeleteAll(threads);
    threads.clear();
}

#include "moc_externalToolManager.cpp"
