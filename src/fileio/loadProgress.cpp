/*
 * Looks for an abort whenever the record count enters another block of 5000, and then tells the
 * status line only if there is a design and the last message is older than `moment`.
 */
#include "fileio/loadProgress.h"

#include "database/abortCheck.h"
#include "design/layoutDesign.h"
#include "fileio/fileFailure.h"
#include "setup/system.h"

#include <QCoreApplication>

void loadProgress::endWhenAborted() {
    if (abortCheck::isAbortedNow()) throw fileFailure();
}

void loadProgress::check() {
    endWhenAborted();
    if (design && (!sinceMessage.isValid() || sinceMessage.elapsed() > moment)) tell();
}

void loadProgress::tell() {
    QString message = QCoreApplication::translate(context, text).arg(records);
    if (system::freeMem() < 100000000) message += QCoreApplication::translate(context, "MEMORY SCARCE!");
    design->tell(message);
    sinceMessage.start();
}
