/*
 * Turns an exception into report text: translated for full memory, empty for an abort, otherwise
 * its own what() as UTF-8.
 */
#include "fileio/fileFailure.h"

#include "database/abortCheck.h"

#include <QCoreApplication>

#include <new>

QString fileFailure::textOf(const std::exception& e) {
    if (dynamic_cast<const std::bad_alloc*>(&e))
        return QCoreApplication::translate("fileFailure", "The memory is full.");
    if (dynamic_cast<const workAborted*>(&e)) return {};
    return QString::fromUtf8(e.what());
}
