#pragma once

#include "app/windowWorker.h"

class schematic;

// The worker of one schematic window: runs a macro beside it, one at a time.
class guiWorkThread2 : public windowWorker {
    Q_OBJECT

 public:
    explicit guiWorkThread2(schematic* window);
    ~guiWorkThread2() override;  // aborts what runs and waits for it, serving the GUI thread's calls meanwhile

    void startMacro(const QString& file);

 public slots:
    void abortOperation() { requestAbort(); }

 signals:
    void showMessage(QString s);
    void setWindowTitle(QString s);
    void sheetsUpdate();
    void updateGui();

 private:
    void runMacro(const QString& file);

    schematic* window;
};
