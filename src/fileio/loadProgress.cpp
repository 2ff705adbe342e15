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
    QString text = QCoreApplication::translate("gds", "%1 records loaded.").arg(records);
    if (system::freeMem() < 100000000) text += QCoreApplication::translate("gds", "MEMORY SCARCE!");
    emit design->message(text);
    sinceMessage.restart();
}
