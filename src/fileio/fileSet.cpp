/*
 * Replaces a group of files in two steps: add() writes and finishes each new one and keeps it
 * waiting, then replaceOld() closes them one by one. The functions below it sort out which files
 * at the targets belong to others and which are left from earlier saves.
 */
#include "fileio/fileSet.h"

#include "fileio/fileFailure.h"
#include "fileio/fileWrite.h"
#include "setup/errorreport.h"
#include "setup/macroLiteral.h"
#include "setup/openToRead.h"

#include <QCoreApplication>
#include <QDir>

// Defined here because unique_ptr needs the whole fileWrite to delete it, and the header only
// declares it.
fileSet::fileSet() = default;
fileSet::~fileSet() = default;

void fileSet::add(const QString& fileName, const std::function<void(fileWrite&)>& write) {
    auto file = std::make_unique<fileWrite>(fileName);
    if (!file->open())
        throw fileFailure(fileName + ": " + errorreport().checkFile(fileName, !QFileInfo(fileName).isDir()));
    write(*file);
    if (!file->finish()) throw fileFailure(fileName + ": " + file->failure());
    files.push_back(std::move(file));
}

void fileSet::add(const QString& fileName, const QByteArray& content) {
    add(fileName, [&](fileWrite& file) { file.writeByteArray(content); });
}

void fileSet::replaceOld() {
    for (std::size_t i = 0; i < files.size(); ++i) {
        if (files[i]->close()) continue;
        QString reason = files[i]->failure();
        // i is also the number of files already replaced: a failure at index 2 comes after 0 and
        // 1.
        if (i) reason += ' ' + QCoreApplication::translate("fileSet", "%1 other file(s) are replaced already.").arg(i);
        throw fileFailure(reason);
    }
    files.clear();
}

bool isEmptyLink(const QString& file) {
    const QFileInfo link(file);
    // exists() follows the link and asks for its target.
    return link.isSymLink() && !link.exists();
}

// Whoever has sent a folder may have put a link there to a file of the user.
static bool leadsOut(const QFileInfo& file) {
    // Links in the path of the folder are resolved on both sides and don't count. An empty link
    // has no canonical path and so leads out.
    return file.canonicalFilePath() != QDir(file.path()).canonicalPath() + '/' + file.fileName();
}

QStringList notNamedBy(const QString& macroFile, const QStringList& files) {
    QFile macro(macroFile);
    // Without a readable macro no file is named, so all that are taken count as those of others.
    const QString own = openToRead(macro) ? QString::fromUtf8(macro.readAll()) : QString();
    QStringList others;
    for (const QString& file : files)
        if (const QFileInfo f(file); isTaken(file) && (leadsOut(f) || !own.contains(macroLiteral(f.fileName()))))
            others << file;
    return others;
}

void reportOutdated(const QStringList& files, errorreport* report) {
    for (const QString& file : files)
        if (QFileInfo::exists(file))
            report->addItem(QCoreApplication::translate("fileSet", "Outdated file(s) of an earlier save"),
                            severity::warning, file);
}
