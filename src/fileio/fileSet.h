#pragma once

#include <QFileInfo>
#include <QStringList>

#include <functional>
#include <memory>
#include <vector>

class errorreport;
class fileWrite;

// Files that belong together, such as those of the layers of a board. The old ones stay until all new ones are whole: a
// full disk leaves no set of two versions. Both operations throw a fileFailure.
class fileSet {
 public:
    fileSet();
    ~fileSet();

    void add(const QString& fileName, const std::function<void(fileWrite&)>& write);
    void add(const QString& fileName, const QByteArray& content);
    void replaceOld();

 private:
    std::vector<std::unique_ptr<fileWrite>> files;
};

// A save would make the file that such a link leads to. Whoever has sent the folder may have chosen it.
bool isEmptyLink(const QString& file);
inline bool isTaken(const QString& file) { return QFileInfo::exists(file) || isEmptyLink(file); }

// Of the files that a save would write, those of others: that are there, or at the end of a link, while the macro of
// the last save there doesn't name them.
QStringList notNamedBy(const QString& macroFile, const QStringList& files);

// After a save: names those files of earlier ones that are still there although the design has nothing for them.
void reportOutdated(const QStringList& files, errorreport* report);
