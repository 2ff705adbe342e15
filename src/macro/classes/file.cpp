#include "macro/file.h"

#include "macro/classes.h"

#include <QDir>

template <>
const macroClass& classOf<file>() {
    static const macroClass c(values<file>("file", valueKind::file),
                              members<file>{
                                  {"filename", &file::filename},
                                  {"open", &file::open, missing(true)},
                                  {"read", &file::read},
                                  {"write", &file::write},
                                  {"readBinary", &file::readBinary},
                                  {"writeBinary", &file::writeBinary},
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
