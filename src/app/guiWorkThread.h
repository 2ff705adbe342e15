#pragma once

#include "app/windowWorker.h"
#include "app/workOperation.h"
#include "database/memoryLimit.h"

#include <QString>
#include <QStringList>

#include <deque>

class cell;
class macro;
class razive;

// The worker of one layout window: runs one long operation at a time beside the window, asks the user through the
// window's dialogs, and refreshes the window through its signals, which the window connects queued.
// Other threads emit the refreshing signals too.
class guiWorkThread : public windowWorker {
    Q_OBJECT

 public:
    explicit guiWorkThread(razive* window);
    ~guiWorkThread() override;  // aborts what runs and waits for it, serving the GUI thread's calls meanwhile

    // Starts an operation, or says that one is running: false. Returns at once. The work has its values in it; the
    // statements that repeat it are recorded.
    bool startOperation(const workOperation& operation, std::function<void()> work, const QStringList& statements = {});
    bool startOperation(const workOperation& operation, std::function<void()> work, const QString& statement) {
        return startOperation(operation, std::move(work), QStringList{statement});
    }
    // GUI thread: the same for steps that build on each other. While one of them runs, the next ones wait for their
    // turn; an abort ends what runs and drops what waits, and so does one that throws. Those that were meant for
    // another cell than the open one are dropped, too, and told so.
    void startInTurn(const workOperation& operation, std::function<void()> work, std::function<void()> dropped);
    bool isBusy() const { return isWorking() || !turns.empty(); }         // between two of them, too
    bool startMacro(const QString& file, const QString& parameter = {});  // likewise
    bool macroRunning() const { return runningMacro && isRunning(); }
    bool changesDesign() const { return changing && isRunning(); }  // what runs may leave other shapes behind
    bool aborted() override;
    bool wasFull() const { return isFull; }  // the memory, which has ended what ran last
    workOperation::product makes() const { return isRunning() ? making.load() : workOperation::product::none; }
    bool savesDesign() const { return makes() == workOperation::product::savedDesign; }
    void exports() { making = workOperation::product::file; }  // a picture, say: the design stays unsaved

    // GUI thread: runs action as soon as no operation runs, no question is open, nobody uses the window and the design
    // is free. The action holds the change lock and releases it. A later call replaces the waiting action.
    void whenIdle(std::function<void()> action);

    // On a worker thread: refreshes the windows whose designs a macro had locked.
    static void refreshAfter(const macro& run);

    void needChangeLock() override;
    void beginLasting() override;

    // --- answers of the window's question slots, written between begin() and end()
    QString answerFileName;
    QString answerText;
    int answerInt = 0;
    double answerDouble = 0;
    bool answerCancel = false;
    bool answerSave = false;
    bool answerPrint = false;

    bool abandoned() { return aborted() && (waiting || closing); }  // its window goes: nobody waits for the outcome
    std::atomic<bool> waiting = false;                              // an action waits in whenIdle: no operation starts
    std::atomic<int> users = 0;           // macros of other threads that are bound to the window
    std::atomic<bool> receiving = false;  // shapes, from the worker of another window
    std::atomic<int> exitCode = 0;        // of the macro that ran last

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
    void askSaveFilename(QString proposed);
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

 private:
    bool launch(bool isMacro, const workOperation& operation, std::function<void()> work);
    void runOperation(const workOperation& operation, const std::function<void()>& work, const QStringList& statements);
    void runMacro(const QString& file, const QString& parameter);
    void markModified();
    void tellEnd();  // who has ended the operation
    void refreshViews(workOperation::view changed);
    void announce(const char* icon);
    bool takeLock(designLock kind, bool waits);
    void releaseLock();
    void tryIdle();
    void nextTurn();

    razive* window;
    designLock heldLock = designLock::none;
    std::atomic<bool> runningMacro = false, changing = false;
    std::atomic<workOperation::product> making = workOperation::product::none;
    workClock clock;  // of the operation that runs
    memoryLimit limit;
    std::atomic<bool> isFull = false;  // the memory, which has ended it
    std::function<void()> idleAction;
    struct turn {
        const cell* shown;
        std::function<bool()> start;
        std::function<void()> dropped;
    };
    std::deque<turn> turns;
    bool inTurn = false;  // one of them runs
};
