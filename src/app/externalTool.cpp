/*
 * Finds an external program and runs it to its end in one of two ways. execute() starts the path
 * that the constructor found and returns the output with a text on failure; the static run() takes
 * any program, lets its output pass through and returns a code. Both wait in short slices, so that
 * a request to stop is noticed while the program runs.
 */
#include "app/externalTool.h"

// Not in the current folder: it may be one that somebody has sent.
static QString findProgram(const QString& name, const QString& folder) {
    const QString application = QCoreApplication::applicationDirPath();
    QStringList places = {folder};
    // Without a folder these three are tried in order, before the search path.
    if (folder.isEmpty()) places = {application, application + "/tools", application + "/../tools"};
    for (const QString& place : places) {
        QFileInfo program(place + '/' + name);
        if (program.isFile() && program.isExecutable()) return program.absoluteFilePath();
    }
    // A tool missing from a given folder is not replaced by one of the same name elsewhere.
    return folder.isEmpty() ? QStandardPaths::findExecutable(name) : QString();
}

externalTool::externalTool(QString name, QString folder) : path(findProgram(name, folder)) {}

bool externalTool::exists() { return !path.isEmpty(); }

static QString failureText(int error, int exitCode) {
    // The -1 that execute() begins with means that no error was announced, and gives no text.
    if (error < QProcess::FailedToStart || error > QProcess::WriteError) return {};
    QString text;
    if (error == QProcess::FailedToStart)
        text =
            "The process failed to start. Either the invoked program is missing, or you may have insufficient "
            "permissions to invoke the program.";
    if (error == QProcess::Crashed) text = "The process crashed some time after starting successfully.";
    return text + "\nexitcode: " + QString::number(exitCode) + '\n';
}

QString externalTool::execute(QStringList arguments, const QString& workingFolder) {
    constexpr qint64 longest = 2000000000;  // ms
    QProcess process;
    int error = -1;
    // A slice of waiting that runs out leaves its own error in the process, so only what it announces counts.
    connect(&process, &QProcess::errorOccurred, &process, [&](QProcess::ProcessError e) { error = e; });
    QElapsedTimer time;
    time.start();
    process.setStandardInputFile(QProcess::nullDevice());  // or a tool that reads it would never end
    process.setWorkingDirectory(workingFolder);
    process.start(path, arguments);
    // A slice lasts 200 ms at most. The state is tested first, as a program that failed to start
    // has nothing to wait for.
    while (process.state() != QProcess::NotRunning && !process.waitForFinished(200)) {
        bool late = time.elapsed() > longest;
        if (!late && !QThread::currentThread()->isInterruptionRequested()) continue;
        process.kill();
        process.waitForFinished();
        // Set after the wait, because the kill itself is announced as a crash and would overwrite
        // it.
        if (late) error = QProcess::Timedout;
    }
    if (error == QProcess::FailedToStart) return failureText(error, process.exitCode());
    QString output = QString::fromLocal8Bit(process.readAllStandardOutput().constData());
    output += QString::fromLocal8Bit(process.readAllStandardError().constData());
    return output + failureText(error, process.exitCode());
}

int externalTool::run(const QString& program, const QStringList& arguments, const QString& workingFolder,
                      const std::function<bool()>& aborted) {
    QProcess process;
    process.setProcessChannelMode(QProcess::ForwardedChannels);
    process.setStandardInputFile(QProcess::nullDevice());  // or a program that reads it would never end
    process.setWorkingDirectory(workingFolder);
    process.start(program, arguments);
    // -1 waits without a time limit.
    if (!process.waitForStarted(-1)) return -2;
    // waitForFinished() also returns false for a program that has already ended, hence the look at
    // the state.
    while (!process.waitForFinished(100) && process.state() != QProcess::NotRunning)
        if (aborted()) process.kill();
    // A program killed through aborted() counts as crashed and gives -1 too.
    return process.exitStatus() == QProcess::NormalExit ? process.exitCode() : -1;
}

#include "moc_externalTool.cpp"
