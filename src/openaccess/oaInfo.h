#pragma once

#include "openaccess/oaAPI.h"

#include <QObject>

// What scripts and the library browser ask about OpenAccess libraries. Without the plug-in the answers are empty.
class oaInfo : public QObject {
    Q_OBJECT

 public:
    static bool openAccess() { return oaAPI::openAccess(); }
    static bool isLib(QString path) { return oaAPI::isLib(path); }
    static bool isLib(QString name, QString path) { return oaAPI::isLib(name, path); }
    static QString getLibName(QString path) { return oaAPI::getLibName(path); }
    static QStringList getCellNames(QString library) { return oaAPI::getCellNames(library); }
    static QStringList getViewNames(QString library, QString cell) { return oaAPI::getViewNames(library, cell); }
    static QString getViewType(QString library, QString cell, QString view) {
        return oaAPI::getViewType(library, cell, view);
    }
};
