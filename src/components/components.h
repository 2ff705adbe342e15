#pragma once

#include <QMultiHash>
#include <QObject>
#include <QStringList>

class component;
class componentList;

// The open component libraries and the names in them. A component itself is built when it is first asked for.
// A library is named by its file, its display name, or, in OpenAccess, its name followed by ".oa".
class components : public QObject {
    Q_OBJECT

 public:
    static void loadLibs();
    static void loadSettings();
    static void saveSettings();

    static QStringList getLibs();
    static QStringList getComponents(QString library);
    static bool isOpenLib(QString library);
    static void addLib(QString library);
    static void removeLib(QString library);
    static void changeLibs();  // announces the list
    static QString getFilename(QString library);
    static QString getPath(QString library);
    static QString getLibBase(QString library);
    static bool checkLib(QString file);  // makes a missing library file

    static component* findComponent(QString name, QString library);  // null for none; any library when it is empty
    static component* newComponent(QString name, QString library);
    static component* loadComponent(QString name, QString library);

    static QStringList libraries;
    static QMultiHash<QString, QString> hash;  // component name to library
    static componentList* firstComponent;
    static components* selfpointer;
    static bool init;
    static bool loaded;

 signals:
    void libChanged(QStringList libs);

 public slots:
    static QString addLib();  // asks for a file
};
