#include "pending.h"

#include <QApplication>
#include <QLoggingCategory>
#include <QThread>
#include <QToolTip>

// Off by default: QT_LOGGING_RULES="maskwerk.pending=true" shows every call.
Q_LOGGING_CATEGORY(pendingMembers, "maskwerk.pending", QtWarningMsg)

void pending(const char* member) {
    qCInfo(pendingMembers, "%s is not built yet", member);
    // Whoever chose the command in a window gets an answer there.
    if (qApp && QThread::currentThread() == qApp->thread() && QApplication::activeWindow())
        QToolTip::showText(QCursor::pos(), QObject::tr("%1 is not built yet").arg(QLatin1String(member)));
}
