#pragma once

#include <QObject>
#include <QStringList>

// A program beside the editor, such as a field solver. Started directly, never through a shell.
class externalTool : public QObject {
    Q_OBJECT

 public:
    // Looks in the folder, or, when it is empty, in the tool folders and the search path.
    explicit externalTool(QString name, QString folder = QString());

    bool exists();
    // Blocks until the program ends; an interruption of the thread kills it. Returns what the program wrote, then the
    // reason of a failure and the exit code. What it writes besides goes to the folder, or the current one.
    QString execute(QStringList arguments, const QString& workingFolder = {});

 private:
    QString path;  // empty when no program was found
};
