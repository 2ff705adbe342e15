/*
 * Holds the list of netlist libraries, marks those that came with received files, and keeps the
 * list in the settings. Loading sets the list and its reference copy alike; saving applies the
 * difference between the two to whatever the store holds by then.
 */
#include "setup/netLibrary.h"

#include "setup/changeSettings.h"
#include "setup/knownSettings.h"
#include "setup/macroLiteral.h"

#include <QDir>
#include <QMutex>
#include <QSet>
#include <QSettings>

#include <utility>

// Guards the three variables below.
static QMutex listMutex;
static QList<netLibrary> list;
static QList<netLibrary> listAtStart;  // or at the last save: other programs change the stored one as well
static QSet<QString> removed;          // by received files; the user had listed these himself

// Returns a copy, so callers go through it without the lock.
QList<netLibrary> netLibrary::inUse() {
    const QMutexLocker lock(&listMutex);
    return list;
}

QStringList netLibrary::names() {
    QStringList all;
    for (const netLibrary& library : inUse()) all += library.name;
    return all;
}

void netLibrary::add(const QString& fileName, bool received) {
    const QMutexLocker lock(&listMutex);
    list += {.type = fileName.endsWith("CATAL") ? allianceCatalogue : components,
             .name = fileName,
             .received = received && !removed.contains(fileName)};
}

// A place outside the list is ignored.
void netLibrary::removeAt(qsizetype place) {
    const QMutexLocker lock(&listMutex);
    if (place >= 0 && place < list.size()) list.removeAt(place);
}

// With `received`, absolute paths that the user had listed are noted before the list is cleared.
// If the file then adds /lib/a again, add() doesn't mark it as received. A call without it forgets
// these notes.
void netLibrary::removeAll(bool received) {
    const QMutexLocker lock(&listMutex);
    if (!received) removed.clear();
    for (const netLibrary& library : std::as_const(list))
        if (received && !library.received && QDir::isAbsolutePath(library.name)) removed += library.name;
    list.clear();
}

QString netLibrary::saveMacro(const QList<netLibrary>& all) {
    // The list is emptied first, so running the macro replaces it instead of extending it.
    QString text = "razive->netlistTool->libraryRemoveAll();\n";
    // Also where the user runs it himself: he may have the library from a file that he once opened.
    for (const netLibrary& library : all)
        text += "razive->netlistTool->libraryAdd(" + macroLiteral(library.name) + (library.received ? ",true" : "") +
                ");\n";
    return text;
}

static QList<netLibrary> stored(const QSettings& settings) {
    QList<netLibrary> all;
    const int count = settings.value("library/count", 0).toInt();
    for (int i = 0; i < count; i++) {
        const QString place = QString::number(i);
        all += {.type = settings.value("library/type" + place, 0).toInt(),
                .name = settings.value("library/name" + place, "noname").toString(),
                .received = settings.value("library/received" + place, false).toBool()};
    }
    return all;
}

void netLibrary::loadSettings() {
    const QList<netLibrary> all = stored(QSettings());
    const QMutexLocker lock(&listMutex);
    list = listAtStart = all;
}

void netLibrary::saveSettings() {
    QMutexLocker lock(&listMutex);
    // Both lists are taken under one lock, so that they belong together. It is released before the
    // settings are written, and other threads needn't wait for the disk.
    const QList<netLibrary> now = list, known = std::exchange(listAtStart, now);
    lock.unlock();
    changeSettings([&](QSettings& settings) {
        // With {a, b} stored, {a} known and {a, c} now, {a, b, c} is written: b came from another
        // program.
        const QList<netLibrary> all = knownSettings::changedList(stored(settings), known, now);
        // Entries beyond a smaller count stay in the store, but stored() reads only up to the
        // count.
        settings.setValue("library/count", all.size());
        for (qsizetype i = 0; i < all.size(); i++) {
            settings.setValue("library/name" + QString::number(i), all[i].name);
            settings.setValue("library/type" + QString::number(i), all[i].type);
            settings.setValue("library/received" + QString::number(i), all[i].received);
        }
    });
}
