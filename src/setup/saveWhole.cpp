#include "setup/saveWhole.h"

#include "setup/errorreport.h"

#include <QBuffer>
#include <QFileInfo>
#include <QImage>
#include <QSaveFile>

// A full disk takes a part at first, and says why only when it is asked to go on.
static bool writeAll(QSaveFile& file, const QByteArray& content) {
    qint64 done = 0;
    for (qint64 n = 1; n > 0 && done < content.size(); done += n)
        n = file.write(content.constData() + done, content.size() - done);
    return done == content.size();
}

QString saveWhole(const QString& fileName, const QByteArray& content) {
    const QFileInfo old(fileName);
    if (old.exists() && !old.isFile()) return errorreport().checkFile(fileName, false);
    QSaveFile file(fileName);
    file.setDirectWriteFallback(true);  // where the folder takes no further file
    // A full disk shows in the first two. commit() alone would put a cut file in place of the old one.
    const bool complete =
        file.open(QIODevice::WriteOnly | QIODevice::Unbuffered) && writeAll(file, content) && file.flush();
    return complete && file.commit() ? QString() : file.errorString();
}

bool saveWhole(const QString& fileName, const QImage& picture, const QByteArray& format) {
    QBuffer bytes;
    return bytes.open(QIODevice::WriteOnly) && picture.save(&bytes, format.constData()) &&
           saveWhole(fileName, bytes.data()).isNull();
}
