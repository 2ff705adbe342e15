#pragma once

#include <QDir>
#include <QList>
#include <QMutex>
#include <QObject>
#include <QStringList>

class externalToolThread;
class razive;
class schematic;

// Runs external programs beside the editor and hands their output to a callback macro, one callback at a time.
class externalToolManager : public QObject {
    Q_OBJECT

 public:
    static externalToolManager* selfPointer;
    static void init();

    // From any thread. False when the program isn't found; otherwise it runs on and the call returns at once.
    // The callback is the name of a macro file, empty for none. Relative names, also those of the program, count from
    // its working folder.
    static bool startTool(QString tool, QString folder, QStringList arguments, razive* window, QString callback,
                          QString workingFolder = QDir::currentPath());
    static bool startTool(QString tool, QString folder, QStringList arguments, schematic* window, QString callback,
                          QString workingFolder = QDir::currentPath());
    static bool startTool(QString tool, QString folder, QStringList arguments, QString callback,
                          QString workingFolder = QDir::currentPath());

 public slots:
    void endThread(externalToolThread* thread);

 private:
    externalToolManager();
    static bool start(externalToolThread* thread);
    void runCallback(externalToolThread* thread);
    void endAll();

    QMutex mutex;  // guards threads
    QList<externalToolThread*> threads;
    QList<externalToolThread*> ended;  // wait for their callback; GUI thread only
    bool inCallback = false;
};
