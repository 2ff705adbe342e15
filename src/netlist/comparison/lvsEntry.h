#pragma once

#include <QHash>
#include <QStringList>

// A line of the list of findings. Scripts get the message alone.
struct lvsEntry {
    QString message;           // none: the entries before it go
    QStringList actions = {};  // what clicks do in turn: commands with their arguments
    QString detail = {};       // goes on behind the message, such as ": W is 3u, not 2u"
    QString fault = {};        // what is wrong inside of an opened cell: the same text in each of its places
};

// What a sheet calls the nodes and devices of its layout. Empty: it has no such one.
struct namesOnSheet {
    QHash<int, QString> nodes;
    QHash<QString, QString> devices;  // that it calls otherwise
};
