#include "setup/saveWhole.h"

#include "setup/errorreport.h"

#include <QFileInfo>
#include <QSaveFile>

QString saveWhole(const QString& fileName, const QByteArray& content) {
    const QFileInfo old(fileName);
    if (old.exists() && !old.isFile()) return errorreport().checkFile(fileName, false);
    QSaveFile file(fileName);
    file.setDirectWriteFallback(true);  // where the folder takes no further file
    // A full disk shows in the first two. commit() alone would put a cut file in place of the old one.
    const bool complete = file.open(QIODevice::WriteOnly) && file.write(content) == content.size() && file.flush();
    return complete && file.commit() ? QString() : file.errorString();
}
