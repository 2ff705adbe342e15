#pragma once

#include "app/windowWorker.h"

#include <QString>

class textEdit;

// The worker of one text editor window: runs a macro or opens a design in a new layout window, one at a time. While
// something runs, a request is dropped.
class guiWorkThread3 : public windowWorker {
    Q_OBJECT

 public:
    explicit guiWorkThread3(textEdit* editor);
    ~guiWorkThread3() override;  // aborts what runs and waits for it, serving the GUI thread's calls meanwhile

    void startMacro(const QString& file);
    void openDesign(const QString& file);
    QString getSaveFilename();  // asks the user, from any other thread; empty when cancelled or the window goes
    bool busy() const { return isRunning() || askers || openSlots; }  // the window can't go yet

    QString answerText;  // the file name that the user chose, written between begin() and end()

 public slots:
    void abortOperation();  // waits up to 10 seconds for what runs

 signals:
    void updateGui();
    void askSaveFilename();

 private:
    void runMacro(const QString& file);
    void openInNewWindow(const QString& file);

    textEdit* editor;
};
