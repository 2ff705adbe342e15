#pragma once

#include <QObject>
#include <QStringList>

#include <functional>

// A program beside the editor, such as a field solver. Started directly, never through a shell.
class externalTool : public QObject {
    Q_OBJECT

 public:
    // Looks in the folder, or, when it is empty, in the tool folders and the search path.
    explicit externalTool(QString name, QString folder = QString());

    // Any program, which writes where this one does and has nothing to read; it is killed once `aborted` says so.
    // Returns its exit code, -2 when it didn't start, -1 when it crashed.
    static int run(const QString& program, const QStringList& arguments, const QString& workingFolder,
                   const std::function<bool()>& aborted);

    bool exists();
    // Blocks until the program ends; an interruption of the thread kills it. Returns what the program wrote, then the
    // reason of a failure and the exit code. What it writes besides goes to the folder, or the current one.
    QString execute(QStringList arguments, const QString& workingFolder = {});

 private:
    QString path;  // empty when no program was found
};
