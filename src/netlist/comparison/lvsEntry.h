#pragma once

#include <QString>

// A line of the list of findings. Scripts get the message alone.
struct lvsEntry {
    QString message;      // none: the entries before it go
    QString action = {};  // what a click does: commands joined by " ; "
    QString detail = {};  // goes on behind the message, such as ": W is 3u, not 2u"
};
