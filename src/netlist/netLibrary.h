#pragma once

#include <QList>
#include <QString>

// A device library that netlists use. The list is one for the whole program.
struct netLibrary {
    int type = 0;  // 0 component library, 1 Alliance catalogue
    QString name;  // the path as it was given

    static QList<netLibrary> inUse;
    static QString saveMacro();  // the macro statements that rebuild the list
};
