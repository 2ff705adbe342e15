#pragma once

#include "macro/string.h"

#include <QDateTime>
#include <QList>

using pseudoClasses::string;

// A list of such texts.
class stringList : public QList<string> {
 public:
    using QList::QList;
};

// The current date or time, in Qt's own text form when no format is given.
template <class moment>
string formatted(const moment& now, const string& format) {
    return format.isEmpty() ? now.toString(Qt::TextDate) : now.toString(QString(format));
}
