#pragma once

#include <QObject>
#include <QSet>
#include <QStringList>

#include <functional>

class component;
class errorreport;

// The open component libraries and the names in them. A component itself is built when it is first asked for, and
// stays to the end of the program.
//
// A library is known by its file as it was opened, and found by that, by the file's name without its ending or by its
// display name: the file's name up to the first dot, or as much of it as tells it from the other open ones. In the
// devices of a file, names mean the libraries beside it first (designFolder). One that lies there and isn't open gives
// its symbols and texts, but runs no macros. Any thread may ask; nobody may hold component::lock meanwhile.
class components : public QObject {
    Q_OBJECT

 public:
    // Libraries without a file: of components that a schematic brought along, of those that were given up, and of the
    // placeholder for components that can't be found.
    static const QString internalLibrary, deletedLibrary, noLibrary;
    static const QString placeholderName;

    static void loadLibs();  // once; whoever asks for a list or a component does it
    static void saveSettings();

    static QStringList getLibs();  // display names, sorted
    static QStringList getComponents(const QString& library);
    static bool isOpenLib(const QString& library);
    static bool isOfUser(const QString& library);      // who has opened it: macros that its components name are run
    static bool isOpenAccess(const QString& library);  // those are listed by their name with ".oa"
    static void addLib(const QString& library);
    static void removeLib(const QString& library);       // its components stay where they are placed
    static void update(const QString& library);          // by what other programs have added, renamed or deleted
    static void changeLibs();                            // announces the list, once for all changes of a moment
    static void tellChange(component* c);                // to the schematics that place it
    static QString getFilename(const QString& library);  // empty for an unknown one
    static QString getPath(const QString& library);
    static QString getLibBase(const QString& library);  // by which files name it
    static bool isSameLib(const QString& a, const QString& b);
    static bool checkLib(const QString& file);     // makes a missing library file
    static bool lacksPlugIn(const QString& file);  // why checkLib() refused it, and told the user

    static component* findComponent(const QString& name,
                                    const QString& library);  // any when it is empty, a schematic's last
    // Also by a name from before. A library that it has moved to is opened; `missing` tells of one that isn't there.
    struct placedAt {
        QString name, library;
    };
    static component* findPlaced(const QString& name, const QString& library, placedAt* missing = nullptr);
    // An existing one, or an empty one; null without a name.
    static component* newComponent(const QString& name, const QString& library);
    // At the end of a macro or script: into their libraries, with what it has written into them since. It has no other
    // way. Nothing of others is replaced, and nothing comes from a run that has failed.
    static void saveNewComponents(errorreport* report, bool hasFailed);
    static component* addComponent(const QString& name, const QString& library);  // lookups find it before older ones
    // One that was given up there; null for none.
    static component* revive(const QString& name, const QString& library,
                             const std::function<bool(const component&)>& isMeant);

    // Takes over what other programs have changed, and tells which components are others now. Look-ups don't: whoever
    // opens a sheet, edits a component or makes a netlist asks for it. Components that have changed here stay. Only
    // "Use as Component" makes again what others have deleted; what is placed keeps its pins, as it may come back.
    static QSet<component*> follow();

    // For components, which tell when they get a name.
    static void enterName(const QString& name, const QString& library);
    static void rename(component* c, const QString& name, const QString& library);

    static components* selfpointer;  // sends the signal; null until the libraries are loaded

 signals:
    void libChanged(QStringList libs);
    void libOpened(QString library);
    void componentChanged(component* c);  // as its library has it now

 public slots:
    static QString addLib();  // asks for a file

 private:
    static void followOthers(const QString& library, const QSet<QString>& stored);
};
