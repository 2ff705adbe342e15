#include "openaccess/oaAPI.h"
#include "openaccess/oaCellInfo.h"
#include "openaccess/oaPlugInCore.h"
#include "openaccess/selectView.h"
#include "setup/errorreport.h"

#include <QDir>
#include <QFileDialog>
#include <QFileInfo>
#include <QInputDialog>

// Libraries, cells and views of OpenAccess.

QStringList oaAPI::getLibs() { return available() ? plugIn->getLibs() : QStringList(); }

QStringList oaAPI::getCellNames(QString library) {
    return available() ? plugIn->getCellNames(library) : QStringList();
}

QStringList oaAPI::getViewNames(QString library, QString cell) {
    return available() ? plugIn->getViewNames(library, cell) : QStringList();
}

QString oaAPI::getViewType(QString library, QString cell, QString view) {
    return available() ? plugIn->getViewType(library, cell, view) : QString();
}

QString oaAPI::getLibPath(QString library) { return available() ? plugIn->getLibPath(library) : QString(); }

bool oaAPI::isLib(QString path) { return available() && plugIn->isLib(path); }

bool oaAPI::checkLib(QString library, QString path, bool flag) {
    return available() && plugIn->checkLib(library, path, flag);
}

// The check makes a library known whose folder is new to the plug-in.
QStringList oaAPI::getComponents(QString library, QString path) {
    if (!available()) return {};
    plugIn->checkLib(library, path, false);
    return plugIn->getComponents(library, path);
}

bool oaAPI::existComponent(QString library, QString cell) {
    return available() && plugIn->existComponent(library, cell);
}

// Files of other kinds never load the plug-in.
bool oaAPI::isOaLibrary(QString path, QString* library, QString* libraryPath) {
    return path.endsWith(".oa", Qt::CaseInsensitive) && available() && plugIn->isOaLibrary(path, library, libraryPath);
}

QString oaAPI::getLibName(QString path) {
    const qsizetype slash = path.lastIndexOf(u'/');
    if (slash < 0 || !QFileInfo(path).isDir()) return {};
    const QString name = path.mid(slash + 1);
    return checkLib(name, path, false) ? name : QString();
}

// --- Asking the user ---

QString oaAPI::getLib() {
    if (!available()) return {};
    QStringList libraries = getLibs();
    libraries.sort();
    bool accepted = false;
    const QString chosen = QInputDialog::getItem(nullptr, QObject::tr("OpenAccess Library"),
                                                 QObject::tr("Select Library"), libraries, 0, false, &accepted);
    return accepted ? chosen : QString();
}

bool oaAPI::getView(QString* library, QString* cell, QString* view) {
    if (!available()) return false;
    selectView chooser(nullptr);
    if (chooser.exec() != QDialog::Accepted) return false;
    *library = chooser.selectedLib;
    *cell = chooser.selectedCell;
    *view = chooser.selectedView;
    return true;
}

void oaAPI::showCellInfo(QList<propertyItem>* properties) { oaCellInfo(properties).exec(); }

void oaAPI::registerLibrary() {
    const QString folder =
        QFileDialog::getExistingDirectory(nullptr, QObject::tr("OpenAccess Library"), QDir::homePath());
    if (folder.isEmpty()) return;
    if (!available()) return showNoOa();
    registerLibrary(folder);
}

void oaAPI::registerLibrary(QString directory) {
    if (!available()) return;
    const QString refusal = plugIn->registerLibrary(directory);
    if (refusal.isEmpty()) return;
    errorreport report;
    report.setTitle(QObject::tr("Register OpenAccess") + " \"" + directory + '"');
    report.addItem(refusal, severity::error);
    report.showReport();
}
