/*
 * Drops two known Qt messages on the offscreen platform and passes the others to the handler that
 * was installed before.
 */
#include "python/quiet.h"

#include <QString>
#include <QtGlobal>

static QtMessageHandler writeMessage = nullptr;

static void writeNews(QtMsgType type, const QMessageLogContext& context, const QString& text) {
    for (const char* known :
         {"This plugin does not support propagateSizeHints()", "QStandardPaths: XDG_RUNTIME_DIR not set"})
        if (text.startsWith(QLatin1String(known))) return;
    writeMessage(type, context, text);
}

void beQuietWithoutDisplay() {
    // Compares the beginning only, as options may follow the name.
    if (qEnvironmentVariable("QT_QPA_PLATFORM").startsWith("offscreen"))
        writeMessage = qInstallMessageHandler(writeNews);
}
