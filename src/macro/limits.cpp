#include "macro/interpreter.h"
#include "macro/macro.h"

#include <QStringList>

#include <cstring>

// A bundle, a dump or a technology macro comes with a layout, from whoever made that. Opening it must not do more than
// opening a layout: what starts programs, reaches other files or changes the user's settings stays off.

namespace {

struct {
    const char* className;
    const char* members;  // null: all of them
} const refused[] = {
    {"process", nullptr},
    {"setup", nullptr},
    {"project", nullptr},
    {"textEdit", nullptr},
    {"textDisplay", nullptr},
    {"file", "open read write readBinary writeBinary remove setCurrentPath"},
    {"debug", "saveTo"},
    {"netListModule", "netlistSave saveNetlist extractedNetlistSave"},
    {"drawingField", "saveFile saveScreenshot writeViewMacro"},
    {"schematic", "saveNetList"},
    {"schematicDisplay", "saveFile saveNetList"},
    {"drc", "saveViolationList loadViolationList"},
    {"razive", "executeMacro save saveAs print screenshot saveScreenshot setShortcut toolBarAdd showNotewerk"},
};

}  // namespace

void macro::checkAllowed(const char* className, const char* member) const {
    // Pictures and netlists evaluate while others read the schematic.
    if (onlyValues && !std::strcmp(className, "sElement") && !QLatin1String(member).startsWith(QLatin1String("get")))
        throw failure::error;
    if (!isReceived) return;
    for (const auto& row : refused)
        if (!std::strcmp(row.className, className) &&
            (!row.members || QString(row.members).split(' ').contains(QLatin1String(member))))
            refuse(QString("%1::%2").arg(className, member));
}

void macro::refuse(const QString& what) const { running->fail(refusal(what)); }

QString macro::refusal(const QString& what) {
    return tr("\"%1\" is switched off in macros that are opened as a layout. If you trust this one, run it with "
              "\"Execute Macro\".")
        .arg(what);
}
