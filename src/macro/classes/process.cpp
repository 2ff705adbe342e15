#include "app/externalTool.h"
#include "app/externalToolManager.h"
#include "macro/classes.h"
#include "macro/macro.h"
#include "setup/system.h"

#include <QProcess>

// A list is handed over as it is; a text is cut at every blank.
static QStringList words(const variant& arguments) {
    if (!arguments.is<QStringList>()) return arguments.getString().split(' ');
    if (arguments.isNull()) throw failure::nullPointer;
    return *arguments.object<QStringList>();
}

static bool startTool(macro& run, const QString& tool, const QString& folder, const QStringList& arguments,
                      const QString& callback) {
    if (run.raziveWindow) return externalToolManager::startTool(tool, folder, arguments, run.raziveWindow, callback);
    if (run.schematicWindow)
        return externalToolManager::startTool(tool, folder, arguments, run.schematicWindow, callback);
    return externalToolManager::startTool(tool, folder, arguments, callback);
}

template <>
const macroClass& classOf<processFunctions>() {
    static const macroClass c(
        {.name = "process", .withoutColons = failure::onlyStaticMembers},
        members<processFunctions>{
            {own, "execute",
             [](macro& run, QString program, variant list) {
                 return externalTool::run(program, words(list), [&] { return run.aborted(); });
             }},
            {own, "startDetached",
             [](QString program, variant list) { return QProcess::startDetached(program, words(list)); }},
            {own, "getEnv", [](QString name) { return system::getEnvironment(name); }},
            {own, "setEnv", [](QString name, QString value) { return system::setEnvironment(name, value); }},
            {own, "toolResult", [](macro& run) { return run.toolResult; }},
            {own, "externalTool",
             [](macro& run, QString tool, QString folder, QStringList list, QString callback) {
                 return startTool(run, tool, folder, list, callback);
             }},
        });
    return c;
}
