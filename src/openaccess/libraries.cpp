/*
 * Puts questions about OpenAccess libraries, cells and views to the plug-in. Questions go through
 * ask(), so a missing plug-in and a failing one look alike to the caller: an empty text or list,
 * false or null. Commands differ: keepBlock() and keepNewName() hand their work to the helper's
 * run(), and registerLibrary() reports a refusal. getLib() and getView() start with demand(), so
 * that the user learns why no dialog opens.
 */
#include "components/component.h"
#include "components/components.h"
#include "components/libraryFile.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaCellInfo.h"
#include "openaccess/oaPlugInCore.h"
#include "openaccess/oaPlugInHelper.h"
#include "openaccess/oaView.h"
#include "openaccess/selectView.h"
#include "openaccess/transfer.h"
#include "setup/errorreport.h"

#include <QDir>
#include <QFileDialog>
#include <QFileInfo>
#include <QInputDialog>

// Libraries, cells and views of OpenAccess.

// Windows ask at any time. An exception of the plug-in would end the program there: it counts as no answer.
template <class Question>
static auto ask(const Question& question) -> decltype(question()) {
    // The braces make the empty value of whatever type the question returns. The question itself
    // isn't run, so it may use plugIn and helper without a test of its own.
    if (!oaAPI::available()) return {};
    try {
        return question();
    } catch (...) {
        return {};
    }
}

QStringList oaAPI::getLibs() {
    return ask([] { return plugIn->getLibs(); });
}

QStringList oaAPI::getCellNames(QString library) {
    return ask([&] { return plugIn->getCellNames(library); });
}

QStringList oaAPI::getViewNames(QString library, QString cell) {
    return ask([&] { return plugIn->getViewNames(library, cell); });
}

QString oaAPI::getViewType(QString library, QString cell, QString view) {
    return ask([&] { return plugIn->getViewType(library, cell, view); });
}

QString oaAPI::getViewFile(const oaView& v) {
    return ask([&] { return v.library.isEmpty() ? QString() : plugIn->getViewFile(v.library, v.cell, v.view); });
}

QString oaAPI::getComponentFile(const QString& library, const QString& cell) {
    return ask([&] { return plugIn->getComponentFile(library, cell); });
}

bool oaAPI::hasOriginal(const component& c) {
    QReadLocker guard(&component::lock);
    const QString name = c.name, library = c.library.chopped(3);
    const bool isOpenAccess = components::isOpenAccess(c.library);
    // The copies are complete, so the lock goes before the plug-in is asked: a slow answer doesn't
    // hold up threads that change components.
    guard.unlock();
    return isOpenAccess && ask([&] { return plugIn->hasOriginal(library, name); });
}

// Its library stands in the first line.
component oaAPI::getBlock(const oaView& v) {
    // The text is what writeBlock() has stored: a library such as "abc.oa", a line break, then the
    // component's description. Where that holds no name, value(0) gives an empty one.
    const QString text = ask([&] { return plugIn->getBlock(v.library, v.cell, v.view); });
    const libraryFile file(text.toUtf8());
    component c;
    c.library = text.section(u'\n', 0, 0);
    c.name = file.names().value(0);
    c.readComponent(file.body(c.name));
    return c;
}

// Calls the plug-in without ask(): it has to be loaded, and its exceptions reach the caller.
// keepBlock() checks the first and goes through the helper. Components outside OpenAccess or
// without a schematic view are passed over.
void oaAPI::writeBlock(const component& c) {
    QReadLocker guard(&component::lock);
    const oaView v = oaPlugInHelper::sheetOf(c);
    const QString library = c.library;
    const bool isBlock = components::isOpenAccess(library) && !c.schematicView.isEmpty();
    guard.unlock();
    if (isBlock) plugIn->setBlock(v.library, v.cell, v.view, library + '\n' + c.writeComponent());
}

void oaAPI::keepBlock(const component& c) {
    if (!available()) return;
    helper->run(QObject::tr("Save of OpenAccess component") + " \"" + c.getName() + '"', [&c] { writeBlock(c); });
}

component* oaAPI::findBlock(const oaView& v) {
    return ask([&] { return helper->blockOf(v); });
}

std::shared_ptr<const libraryFile> oaAPI::getRenamed(const QString& library) {
    // Never null: without an answer, the file is made from an empty text.
    return std::make_shared<libraryFile>(ask([&] { return plugIn->getRenamed(library); }).toUtf8());
}

void oaAPI::keepNewName(const QString& library, const QString& name, const QString& line) {
    if (!available()) return;
    helper->run(QObject::tr("Save of OpenAccess component") + " \"" + name + '"',
                [&] { plugIn->addRenamed(library, line); });
}

component* oaAPI::findBlockIn(const QString& library, const QString& cell) {
    // The return type is spelled out because a component pointer and nullptr don't deduce to one
    // type. The first view with a component wins, in the plug-in's order.
    return ask([&]() -> component* {
        for (const QString& view : plugIn->getViewNames(library, cell))
            if (component* const c = helper->blockOf({library, cell, view, {}})) return c;
        return nullptr;
    });
}

QString oaAPI::getLibPath(QString library) {
    return ask([&] { return plugIn->getLibPath(library); });
}

bool oaAPI::isLib(QString path) {
    return ask([&] { return plugIn->isLib(path); });
}

bool oaAPI::checkLib(QString library, QString path, bool flag) {
    return ask([&] { return plugIn->checkLib(library, path, flag); });
}

// The check makes a library known whose folder is new to the plug-in.
QStringList oaAPI::getComponents(QString library, QString path) {
    return ask([&] {
        plugIn->checkLib(library, path, false);
        const QStringList stored = plugIn->getComponents(library, path);
        helper->forgetFailures(library, stored);
        return stored;
    });
}

bool oaAPI::existComponent(QString library, QString cell) {
    return ask([&] { return plugIn->existComponent(library, cell); });
}

// Files of other kinds never load the plug-in.
bool oaAPI::isOaLibrary(QString path, QString* library, QString* libraryPath) {
    // Another ending leaves both output texts as the caller had them.
    return path.endsWith(".oa", Qt::CaseInsensitive) &&
           ask([&] { return plugIn->isOaLibrary(path, library, libraryPath); });
}

// File dialogs put a folder before the name. Only where it is that of another library with a known name, it tells more.
QString oaAPI::libraryOf(const QString& file) {
    QString library, folder;
    if (isOaLibrary(file, &library, &folder)) return library;
    const QString name = QFileInfo(file).completeBaseName();
    // Take "/data/abc.oa", turned down by isOaLibrary(): the answer is "/data/abc" when a library
    // abc is known, else "abc". The path stays empty so that the name alone decides.
    return checkLib(name, {}, false) ? file.chopped(3) : name;
}

QString oaAPI::getLibName(QString path) {
    const qsizetype slash = path.lastIndexOf(u'/');
    // The path has to come without a slash at its end: "/data/abc" gives "abc", while "/data/abc/"
    // leaves no name and so an empty answer.
    if (slash < 0 || !QFileInfo(path).isDir()) return {};
    const QString name = path.mid(slash + 1);
    return checkLib(name, path, false) ? name : QString();
}

// --- Asking the user ---

QString oaAPI::getLib() {
    if (!demand()) return {};
    QStringList libraries = getLibs();
    libraries.sort();
    bool accepted = false;
    const QString chosen = QInputDialog::getItem(nullptr, QObject::tr("OpenAccess Library"),
                                                 QObject::tr("Select Library"), libraries, 0, false, &accepted);
    // After a cancel, getItem() still returns the preselected library, so only the flag tells the
    // two apart.
    return accepted ? chosen : QString();
}

bool oaAPI::getView(QString* library, QString* cell, QString* view) {
    if (!demand()) return false;
    selectView chooser(nullptr);
    if (chooser.exec() != QDialog::Accepted) return false;
    *library = chooser.selectedLib;
    *cell = chooser.selectedCell;
    *view = chooser.selectedView;
    return true;
}

bool oaAPI::showCellInfo(QList<propertyItem>* properties) {
    // Read before the dialog runs, because accepting empties the list. A list that was empty from
    // the start gives false.
    const bool any = !properties->isEmpty();
    return oaCellInfo(properties).exec() == QDialog::Accepted && any;
}

void oaAPI::registerLibrary() {
    const QString folder =
        QFileDialog::getExistingDirectory(nullptr, QObject::tr("OpenAccess Library"), QDir::homePath());
    // The folder is tested first, so a cancelled dialog never gets as far as loading the plug-in.
    if (!folder.isEmpty() && demand()) registerLibrary(folder);
}

void oaAPI::registerLibrary(QString directory) {
    if (!available()) return;
    const QString refusal = answerOrFailure([&] { return plugIn->registerLibrary(directory); });
    if (refusal.isEmpty()) return components::changeLibs();  // schematics may have missed it
    errorreport report;
    report.setTitle(QObject::tr("Register OpenAccess") + " \"" + directory + '"');
    report.addItem(refusal, severity::error);
    report.showReport();
}
