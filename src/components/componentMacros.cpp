/*
 * Lists the macro files that a component uses and takes chosen ones out again. Both methods look
 * in the same two places: the razive text, through libraryRules, and the parameters' callbacks.
 */
#include "components/component.h"
#include "netlist/placing/libraryRules.h"

static QString callbackOf(const componentParameter& p) {
    // Any other callback gives an empty string, which macros() skips.
    const QString file = p.callback.trimmed();
    return file.endsWith(u".razive") ? file : QString();
}

QStringList component::macros() const {
    const QString folder = getLibraryPath();
    const QReadLocker guard(&lock);
    QStringList files = libraryRules::macros(razive, folder);
    for (const componentParameter& p : parameters)
        if (const QString file = callbackOf(p); !file.isEmpty() && !files.contains(file)) files += file;
    return files;
}

void component::removeMacros(const QStringList& files) {
    const QString folder = getLibraryPath();
    const QWriteLocker change(&lock);
    razive = libraryRules::withoutMacros(razive, folder, files);
    // Callbacks are compared in the trimmed form that macros() lists. The files must hold no empty
    // entry, as it would match each callback that names no file.
    for (componentParameter& p : parameters)
        if (files.contains(callbackOf(p))) p.callback.clear();
}
