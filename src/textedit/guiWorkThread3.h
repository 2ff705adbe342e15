#pragma once

#include "app/askChannel.h"
#include "app/workOperation.h"

#include <QMutex>
#include <QString>
#include <QThread>

#include <atomic>

class textEdit;

// The worker of one text editor window: runs a macro ("macro") or opens a design in a new layout window ("openDesign"),
// one at a time.
class guiWorkThread3 : public QThread, public askChannel {
    Q_OBJECT

 public:
    explicit guiWorkThread3(textEdit* editor);
    ~guiWorkThread3() override;  // aborts what runs and waits for it, serving the GUI thread's calls meanwhile

    // Returns at once. While something runs, the request is dropped.
    void startOperation(QString operation, QString fileName, QString entry, int, int, int, int, int, bool, double,
                        double);
    QString getSaveFilename();  // asks the user, from any other thread; empty when cancelled or the window goes
    bool busy() const { return isRunning() || askers || openSlots; }  // the window can't go yet
    void requestAbort();                                              // of what runs; returns at once
    void stop();                                                      // aborts what runs, for good; returns at once

    QString answerText;  // the file name that the user chose, written between begin() and end()

 public slots:
    void abortOperation();  // waits up to 10 seconds for what runs

 signals:
    void updateGui();
    void askSaveFilename();

 protected:
    void run() override;
    bool refused(QThread* asker) override;

 private:
    void runMacro(const workRequest& r);
    void openDesign(const QString& file);
    void finish();

    QMutex requestMutex;  // guards request
    workRequest request;
    textEdit* editor;
    bool abortFlag = false;  // polled by macros; read and written through std::atomic_ref
    bool closing = false;
    std::atomic<int> askers = 0;
};
