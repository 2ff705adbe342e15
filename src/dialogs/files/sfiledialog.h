#pragma once

#include <QObject>
#include <QString>

// Asks the user for files of the schematic side. All names are whole paths, empty when the user cancels.
class sfiledialog : public QObject {
    Q_OBJECT

 public:
    static QString getLastPath() { return lastPath; }
    // The dialogs go on beside a schematic that was opened or saved; its symbols may lie there, too.
    static void setLastFile(const QString& file);
    static QString extension(QString name);  // behind the last point; empty when the name begins with it
    static bool isSchematicFile(QString name);

    static QString getOpenFileName();
    // The format becomes the name of a netlist format when the user chose one, else empty. May be null.
    static QString getSaveFileName(QString* format);
    // A library of the user, which may be new. It lies beside his sheets.
    static QString getLibraryName(const QString& filter);
    // A file for the component editor, and what it is: "Mwk", "LT-Spice", "Qucs", "Eagle", "oa" or "unknown".
    static QString getImportLibName(QString* kind);

    // The name that the save dialog returns for a typed name and the selected filter.
    static QString completeName(const QString& name, const QString& filter);

 private:
    static QString lastPath, lastLibPath;
};
