#include "fileio/loadProgress.h"

#include "app/guiWorkThread.h"
#include "drawing/drawingField.h"
#include "setup/system.h"

#include <QCoreApplication>

void loadProgress::endWhenAborted() {
    auto* worker = qobject_cast<guiWorkThread*>(QThread::currentThread());
    if (worker && worker->aborted()) throw QString();
}

void loadProgress::check() {
    endWhenAborted();
    if (sinceMessage.elapsed() > 200) tell();
}

void loadProgress::tell() {
    QString message = QCoreApplication::translate(context, text).arg(records);
    if (system::freeMem() < 100000000) message += QCoreApplication::translate(context, "MEMORY SCARCE!");
    emit design->message(message);
    sinceMessage.restart();
}
