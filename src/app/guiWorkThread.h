#pragma once

#include "app/askChannel.h"
#include "app/workOperation.h"
#include "design/workerThread.h"

#include <QElapsedTimer>
#include <QMutex>
#include <QString>

#include <atomic>
#include <functional>

class macro;
class razive;

// The worker of one layout window: runs one long operation at a time beside the window, asks the user through the
// window's dialogs, and refreshes the window through its signals, which the window connects queued.
// Other threads emit the refreshing signals too.
class guiWorkThread : public workerThread, public askChannel {
    Q_OBJECT

 public:
    explicit guiWorkThread(razive* window);
    ~guiWorkThread() override;  // aborts what runs and waits for it, serving the GUI thread's calls meanwhile

    // Starts an operation by name, or says that one is running. Returns at once.
    void startOperation(QString operation, QString stringArg1, QString stringArg2, int intArg1, int intArg2,
                        int intArg3, int intArg4, int intArg5, bool boolArg, double doubleArg1, double doubleArg2);
    bool macroRunning();
    bool changesDesign();  // whether what runs may leave other shapes behind

    // GUI thread: runs action as soon as no operation runs, no question is open, nobody uses the window and the design
    // is free. The action holds the change lock and releases it. A later call replaces the waiting action.
    void whenIdle(std::function<void()> action);

    // GUI thread: while busy() holds, delivers the calls that other threads have queued, and nothing else.
    static void serveWhile(std::function<bool()> busy);

    // On a worker thread: refreshes the windows whose designs a macro had locked.
    static void refreshAfter(const macro& run);

    void needChangeLock() override;

    // --- answers of the window's question slots, written between begin() and end()
    QString answerFileName;
    QString answerText;
    int answerInt = 0;
    double answerDouble = 0;
    bool answerCancel = false;
    bool answerSave = false;
    bool answerPrint = false;

    // GUI thread: aborts what runs and waits until it has ended, serving the calls that it makes. Nothing starts again.
    void finish();
    bool aborted() override;
    bool abandoned() { return aborted() && (waiting || closing); }  // its window goes: nobody waits for the outcome
    bool abortFlag = false;             // polled by macros; read and written through std::atomic_ref
    bool closing = false;               // the window is going: every question is refused
    std::atomic<bool> waiting = false;  // an action waits in whenIdle: no operation starts
    std::atomic<int> users = 0;         // macros of other threads that are bound to the window

 public slots:
    void abortOperation();  // from any thread; returns at once

 signals:
    void operationTime(int t);  // -1 when an operation starts, its milliseconds when it has ended
    void operationIcon(QString s);
    void showMessage(QString s);
    void showMessage(QString title, QString text);
    void setWindowTitle(QString s);
    void recountSelect();
    void cellsUpdate();
    void updateGrid();
    void updateSetupLayerbutton();
    void trigger3dProcessRequest();
    void updateGui();

    void askSaveModifications();
    void askOpenFilename();
    void askSaveFilename();
    void askText(QString caption, QString lable, QString value);
    void askDouble(QString caption, QString lable, double value, int digits);
    void askInteger(QString caption, QString lable, int value);
    void askBool(QString caption, QString lable);
    void askCell();
    void askPrint();
    void askScreenshot();
    void askCellName();
    void askShowMessage(QString title, QString text);
    void askShowToolBar(QString name);  // nobody waits

 protected:
    void run() override;
    bool refused(QThread* asker) override;

 private:
    void runOperation(const workRequest& r);
    void runMacro(const workRequest& r);
    void runStep(char step, const workOperation& operation, const workRequest& r);
    void announce(const char* icon);
    bool takeLock(designLock kind);
    void releaseLock();
    void tryIdle();

    QMutex requestMutex;  // guards request
    workRequest request;
    razive* window;
    designLock heldLock = designLock::none;
    QElapsedTimer clock;  // of the operation that runs
    std::function<void()> idleAction;
};
