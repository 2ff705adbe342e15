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
            {"filename", &file::filename},
            {"open", &file::open, missing(true)},
            {"read", &file::read},
            {"write", [](macro& run, file* f, QString text) { tell(run, f, f->write(text)); }},
            {"readBinary", &file::readBinary},
            {"writeBinary", [](macro& run, file* f, QList<int> bytes) { tell(run, f, f->writeBinary(bytes)); }},
            {"close", &file::close},
            {"find", &file::find},
            {"findDir", &file::findDir},
            {"findNext", &file::findNext},
            {"setCurrentPath", [](file*, QString path) { QDir::setCurrent(path); }},
            {"currentPath", [](file*) { return QDir::currentPath(); }},
            {"homePath", [](file*) { return QDir::homePath(); }},
            {"tempPath", [](file*) { return QDir::tempPath(); }},
            {"exists", &file::exists},
            {"remove", &file::remove},
            {"setCodec", [](file* f, QString name) { f->codecName = name; }},
            {"baseName", &file::baseName},
            {"path", &file::path},
            {"suffix", &file::suffix},
        });
    return c;
}
