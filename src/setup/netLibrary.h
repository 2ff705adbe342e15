#pragma once

#include <QList>
#include <QStringList>

// A device library that netlists use. The list of those in use is one for the whole program; any thread may ask for it
// and change it.
struct netLibrary {
    enum types { components, allianceCatalogue };

    int type = components;
    QString name;           // the path as it was given
    bool received = false;  // named by a file that the user has opened: its rules run no macros
    bool operator==(const netLibrary&) const = default;

    static QList<netLibrary> inUse();
    static QStringList names();
    static void add(const QString& fileName, bool received = false);  // its type follows from the name
    static void removeAt(qsizetype place);
    static void removeAll(bool received = false);  // the next such file may list the same ones again, as they were

    static QString saveMacro(const QList<netLibrary>& all = inUse());  // the macro statements that rebuild the list
    static void loadSettings();                                        // replaces the list
    static void saveSettings();
};
