#include "setup/setup.h"

#include <QCoreApplication>
#include <QDir>
#include <QFile>
#include <QFileInfo>

QString setup::programFolder() {
    if (QCoreApplication::instance()) return QCoreApplication::applicationDirPath();
    return QFileInfo(QFile::symLinkTarget("/proc/self/exe")).path();
}

// Where an installed folder can lie, the likeliest place first. Never the current folder: it may be one that somebody
// has sent, and macros get a menu and keys.
static QStringList places(const QString& folder) {
    const QString program = setup::programFolder();
    QStringList list;
    for (const QString& place : {program + "/../", program + "/../../", QStringLiteral("/usr/share/razive/"),
                                 QStringLiteral("/usr/local/share/razive/"),
                                 QStringLiteral("/Applications/razive.app/"), QStringLiteral(BUILD_FOLDER "/"),
                                 QStringLiteral(BUILD_FOLDER "/../")})  // a program that runs where it was built
        list << place + folder;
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
