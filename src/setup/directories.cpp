#include "setup/setup.h"

#include <QCoreApplication>
#include <QDir>
#include <QFile>
#include <QFileInfo>

QString setup::programFolder() {
    if (QCoreApplication::instance()) return QCoreApplication::applicationDirPath();
    return QFileInfo(QFile::symLinkTarget("/proc/self/exe")).path();
}

// Where an installed folder can lie, the likeliest place first.
static QStringList places(const QString& folder) {
    QStringList list{setup::programFolder() + "/../" + folder};
    for (const char* below : {"/", "/../", "/../../", "/razive/", "/razive.app/", "/Maskwerk.app/"})
        list << QDir::currentPath() + below + folder;
    for (const char* system : {"/usr/share/razive/", "/usr/local/share/razive/", "/Applications/razive.app/"})
        list << system + folder;
    list << BUILD_FOLDER "/" + folder;  // a program that runs where it was built
    return list;
}

template <class test>
static void settle(QString& directory, const QString& folder, test usable) {
    if (usable(directory)) return;
    for (const QString& place : places(folder))
        if (usable(place)) {
            directory = place;
            return;
        }
}

void setup::checkDirs() {
    settle(documentationDirectory, "doc", [](const QString& d) { return QFile::exists(d + "/index.html"); });
    settle(macroDirectory, "macros", [](const QString& d) { return !d.isEmpty() && QDir(d).exists(); });
}
