/*
 * Runs one external program on its own thread: run() blocks in execute(), keeps the output and
 * announces itself.
 */
#include "app/externalToolThread.h"

externalToolThread::externalToolThread(QString tool, QString folder, QStringList arguments, QString workingFolder)
    : workingFolder(workingFolder), program(tool, folder), arguments(arguments) {}

bool externalToolThread::exists() { return program.exists(); }

void externalToolThread::setCallback(razive* window, QString file) {
    raziveWindow = window;
    callback = file;
}

void externalToolThread::setCallback(schematic* window, QString file) {
    schematicWindow = window;
    callback = file;
}

void externalToolThread::run() {
    result = program.execute(arguments, workingFolder);
    // Comes after result is stored, so the receiver finds the output complete.
    emit finished(this);
}

#include "moc_externalToolThread.cpp"
