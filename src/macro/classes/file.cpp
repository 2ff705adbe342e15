#include "macro/file.h"

#include "macro/classes.h"
#include "macro/interpreter.h"
#include "macro/macro.h"

#include <QDir>

static void tell(macro& run, file* f, bool written) {
    if (!written) run.running->tell(macro::tr("Can not write file ") + f->filename);
}

template <>
const macroClass& classOf<file>() {
    static const macroClass c(
        values<file>("file", valueKind::file),
        members<file>{
            {any, "filename", &file::filename},
            {own, "open", &file::open, missing(true)},
            {own, "read", &file::read},
            {own, "write", [](macro& run, file* f, QString text) { tell(run, f, f->write(text)); }},
            {own, "readBinary", &file::readBinary},
            {own, "writeBinary", [](macro& run, file* f, QList<int> bytes) { tell(run, f, f->writeBinary(bytes)); }},
            {any, "close", [](macro& run, file* f) { tell(run, f, f->close()); }},
            {own, "find", &file::find},
            {own, "findDir", &file::findDir},
            {own, "findNext", &file::findNext},
            {own, "setCurrentPath", [](file*, QString path) { QDir::setCurrent(path); }},
            {any, "currentPath", [](macro& run, file*) { return run.folder(); }},
            {own, "homePath", [](file*) { return QDir::homePath(); }},
            {own, "tempPath", [](file*) { return QDir::tempPath(); }},
            {own, "exists", &file::exists},
            {own, "remove", &file::remove},
            {any, "setCodec", [](file* f, QString name) { f->codecName = name; }},
            {any, "baseName", &file::baseName},
            {any, "path", &file::path},
            {any, "suffix", &file::suffix},
        });
    return c;
}
