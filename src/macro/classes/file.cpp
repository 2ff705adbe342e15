/*
 * Gives macros their file object: names are tied to the file's own methods or to small lambdas
 * that also need the run. The run keeps a current folder, and open, exists and remove resolve the
 * file's name against it, so setCurrentPath changes where a later relative name leads. Writing and
 * closing pass their result to tell.
 */
#include "macro/file.h"

#include "macro/classes.h"
#include "macro/interpreter.h"
#include "macro/macro.h"

#include <QDir>
#include <QFileInfo>

static QString placeOf(const macro& run, const file* f) {
    // An empty name stays empty, since QDir would otherwise answer with the folder itself, and
    // exists would find that. In folder /a, b.txt becomes /a/b.txt, while /c/b.txt stays as it is.
    return f->filename.isEmpty() ? QString() : QDir(run.folder()).absoluteFilePath(f->filename);
}

static void tell(macro& run, file* f, bool written) {
    // The macro gets no result from write, writeBinary or close, so this message is how a failure
    // shows.
    if (!written) run.running->tell(macro::tr("Can not write file ") + f->filename);
}

template <>
const macroClass& classOf<file>() {
    static const macroClass c(
        values<file>("file", valueKind::file),
        members<file>{
            {any, "filename", &file::filename},
            {own, "open", [](macro& run, file* f, bool toRead) { return f->open(placeOf(run, f), toRead); },
             missing(true)},
            {own, "read", &file::read},
            {own, "write", [](macro& run, file* f, QString text) { tell(run, f, f->write(text)); }},
            {own, "readBinary", &file::readBinary},
            {own, "writeBinary", [](macro& run, file* f, QList<int> bytes) { tell(run, f, f->writeBinary(bytes)); }},
            {any, "close", [](macro& run, file* f) { tell(run, f, f->close()); }},
            {own, "find", &file::find},
            {own, "findDir", &file::findDir},
            {own, "findNext", &file::findNext},
            {own, "setCurrentPath", [](macro& run, file*, QString path) { run.setFolder(path); }},
            {any, "currentPath", [](macro& run, file*) { return run.folder(); }},
            {own, "homePath", [](file*) { return QDir::homePath(); }},
            {own, "tempPath", [](file*) { return QDir::tempPath(); }},
            {own, "exists", [](macro& run, file* f) { return QFileInfo::exists(placeOf(run, f)); }},
            {own, "remove", [](macro& run, file* f) { return QFile::remove(placeOf(run, f)); }},
            {any, "setCodec", [](file* f, QString name) { f->codecName = name; }},
            {any, "baseName", &file::baseName},
            {any, "path", &file::path},
            {any, "suffix", &file::suffix},
        });
    return c;
}
