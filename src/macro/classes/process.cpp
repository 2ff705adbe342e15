/*
 * Lets macros run other programs, read and set environment variables and start external tools.
 * Program names and arguments are prepared by program and words, and the run's folder becomes the
 * working folder. execute also passes a function that asks whether the run was aborted, while
 * startDetached leaves the program on its own.
 */
#include "app/externalTool.h"
#include "app/externalToolManager.h"
#include "macro/classes.h"
#include "macro/macro.h"
#include "setup/system.h"

#include <QDir>
#include <QProcess>

// A list is handed over as it is; a text is cut at every blank.
static QStringList words(const variant& arguments) {
    // Blanks in a row give empty arguments: a text with two blanks between a and b becomes three
    // words, the middle one empty. Quotes don't hold words together, so an argument with a blank
    // needs a list.
    if (!arguments.is<QStringList>()) return arguments.getString().split(' ');
    // A value can have the list type and still be null, so this test must come before the pointer
    // is followed.
    if (arguments.isNull()) throw failure::nullPointer;
    return *arguments.object<QStringList>();
}

// A program that is named without a folder is looked for.
static QString program(const macro& run, const QString& name) {
    // A slash anywhere makes the name a path: ./tool is taken from the run's folder, and an
    // absolute path stays as it is.
    return name.contains('/') ? QDir(run.folder()).absoluteFilePath(name) : name;
}

static bool startTool(macro& run, const QString& tool, const QString& folder, const QStringList& arguments,
                      const QString& callback) {
    const QString here = run.folder();
    // The pack holds one window or none, so a single body serves the three forms of the call.
    const auto start = [&](auto... window) {
        return externalToolManager::startTool(tool, folder, arguments, window..., callback, here);
    };
    // When the run has both windows, the layout window is the one passed on.
    return run.raziveWindow ? start(run.raziveWindow) : run.schematicWindow ? start(run.schematicWindow) : start();
}

template <>
const macroClass& classOf<processFunctions>() {
    static const macroClass c(
        {.name = "process", .withoutColons = failure::onlyStaticMembers},
        members<processFunctions>{
            {own, "execute",
             [](macro& run, QString name, variant list) {
                 return externalTool::run(program(run, name), words(list), run.folder(), [&] { return run.aborted(); });
             }},
            {own, "startDetached",
             [](macro& run, QString name, variant list) {
                 return QProcess::startDetached(program(run, name), words(list), run.folder());
             }},
            {own, "getEnv", [](QString name) { return system::getEnvironment(name); }},
            {own, "setEnv", [](QString name, QString value) { return system::setEnvironment(name, value); }},
            {own, "toolResult", [](macro& run) { return run.toolResult; }},
            {own, "externalTool",
             [](macro& run, QString tool, namedFile folder, QStringList list, QString callback) {
                 return startTool(run, tool, folder, list, callback);
             }},
        });
    return c;
}
