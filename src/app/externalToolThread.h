#pragma once

#include "app/externalTool.h"

#include <QThread>

class razive;
class schematic;

// One run of an external program, with the macro file to call with its output and the windows to bind that macro to.
class externalToolThread : public QThread {
    Q_OBJECT

 public:
    externalToolThread(QString tool, QString folder, QStringList arguments, QString workingFolder);

    bool exists();
    void setCallback(razive* window, QString file);
    void setCallback(schematic* window, QString file);

    const QString workingFolder;
    QString callback;
    razive* raziveWindow = nullptr;
    schematic* schematicWindow = nullptr;
    QString result;

 signals:
    void finished(externalToolThread* thread);

 protected:
    void run() override;

 private:
    externalTool program;
    QStringList arguments;
};
