/*
 * Finds the plug-in's file, loads it when it is first asked for, joins its signals to the helper's
 * slots and tells the user why it isn't there. available() leads to load(), which takes the chosen
 * file or the one that searchPlugIn() picks, and then to connectPlugIn(). The outcome stays in
 * static fields, and the mutex makes other threads wait while it is being worked out. A failed try
 * isn't repeated, so another file counts from the next start.
 */
#include "dialogs/messageBox.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaPlugInCore.h"
#include "openaccess/oaPlugInHelper.h"
#include "setup/errorreport.h"
#include "setup/setup.h"

#include <QCoreApplication>
#include <QDir>
#include <QMetaMethod>
#include <QPluginLoader>
#include <QSettings>

#include <algorithm>
#include <cstdio>
#include <mutex>

#include <dlfcn.h>

// Finding and loading the OpenAccess plug-in.

oaPlugInCore* oaAPI::plugIn = nullptr;
QPluginLoader* oaAPI::plugInLoader = nullptr;
oaPlugInHelper* oaAPI::helper = nullptr;
QObject* oaAPI::helperObject = nullptr;
bool oaAPI::loaded = false;
bool oaAPI::loadTry = false;
QString oaAPI::loadError;
QString oaAPI::plugInFile = QStringLiteral("");
QStringList oaAPI::knownPlugins;

static void trace(const char* format, const QString& value = {}) {
    if (setup::debug) std::printf(format, qPrintable(value));
}

// --- Loading: once. Who asks meanwhile waits for the result. ---

static std::recursive_mutex loading;

bool oaAPI::available() {
    const std::lock_guard guard(loading);
    if (!loadTry) load();
    // Both are needed: a library can load although its object isn't an oaPlugInCore, which leaves
    // plugIn null.
    return loaded && plugIn;
}

// Unlike available(), this never starts the loading, so isBusy() can be asked without that cost.
bool oaAPI::isLoaded() {
    const std::lock_guard guard(loading);
    return loaded;
}

bool oaAPI::isBusy() { return isLoaded() && helper && helper->isBusy(); }

void oaAPI::load() {
    trace("try load oa plugin\n");
    // Set before the work begins. The mutex is recursive, so code that runs on this thread while
    // the library loads may call available(); it gets false instead of starting a second load.
    loadTry = true;
    loadError = "";
    try {
        trace("use file\n");
        if (plugInFile.isEmpty()) plugInFile = searchPlugIn();
        plugInLoader = new QPluginLoader(plugInFile);
        const auto tell = [](const char* format) {
            // Called before and after the loading, so loadError collects both texts for showNoOa()
            // and about().
            loadError += plugInLoader->errorString() + '\n';
            trace(format, plugInLoader->errorString());
        };
        tell("result1: %s\n");
        loaded = plugInLoader->load();
        tell("result2: %s\n");
        plugIn = loaded ? qobject_cast<oaPlugInCore*>(plugInLoader->instance()) : nullptr;
        if (plugIn) connectPlugIn();
    } catch (...) {
        // Whatever is thrown, by connectPlugIn() too, ends as "not available" and doesn't reach
        // the caller.
        loadError = "unknown error";
        plugInLoader = nullptr;
        plugIn = nullptr;
        loaded = false;
    }
}

// Each slot of the helper takes the signal of its own name.
void oaAPI::connectPlugIn() {
    if (!helper) helper = new oaPlugInHelper;
    helper->plugIn = plugIn;
    helperObject = plugInLoader->instance();
    plugIn->setDebug(setup::debug);
    trace("test tcl...\ntcl result -1\n");
    const QMetaObject* slots_ = helper->metaObject();
    const QMetaObject* signals_ = helperObject->metaObject();
    // Starting at methodOffset() leaves out what QObject itself declares. The signature includes
    // the parameter types, which keeps overloads such as the two of addPolygon() apart. A slot
    // without an exact counterpart is left unconnected without a message, so a changed parameter
    // type on one side cuts the connection.
    for (int i = slots_->methodOffset(); i < slots_->methodCount(); i++) {
        const int sent = signals_->indexOfSignal(slots_->method(i).methodSignature());
        if (sent >= 0)
            QObject::connect(helperObject, signals_->method(sent), helper, slots_->method(i), Qt::DirectConnection);
    }
}

// --- The file ---

// The program may be run by an interpreter, which lies somewhere else than the rest of it.
static QString libraryFolder() {
    Dl_info here;
    // Any address inside this code would do: dladdr() tells which loaded file contains it.
    return dladdr(&oaAPI::plugInFile, &here) ? QFileInfo(QFile::decodeName(here.dli_fname)).absolutePath() : QString();
}

// Adds every match to knownPlugins and returns one of them, or an empty text if there is none. The
// first match counts until one with "universal" in its path replaces it; after that nothing does.
// So "libpluginoa1.so" gives way to a later "libpluginoa_universal.so".
QString oaAPI::searchPlugIn() {
    trace("search oa plugin\n");
    QString best;
    for (const QString& program : {setup::programFolder(), libraryFolder()}) {
        for (const char* below : {"", "/..", "/../plugins", "/plugins"}) {
            const QString folder = program + below;
            trace("%s\n", folder);
            for (const QString& name : QDir(folder).entryList({"libpluginoa*.so"}, QDir::NoFilter, QDir::Name)) {
                trace("-> %s\n", name);
                const QString file = folder + '/' + name;
                if (!knownPlugins.contains(file)) knownPlugins += file;
                if (best.isEmpty() || (!best.contains("universal") && file.contains("universal"))) best = file;
            }
        }
    }
    return best;
}

QString oaAPI::getPluginFilename() {
    const std::lock_guard guard(loading);
    if (plugInFile.isEmpty()) plugInFile = searchPlugIn();
    return plugInFile;
}

// Who chooses another file because the first one failed reads with the next command why that still fails, in the words
// of the preferences.
void oaAPI::setPluginFilename(QString file) {
    const std::lock_guard guard(loading);
    const QString note = QCoreApplication::translate("fileformatPage", "Changes will take effect after a restart!");
    // Only after a failed try, and only once however often the file is changed, since the note is
    // looked for first.
    if (loadTry && !plugIn && file != plugInFile && !loadError.contains(note)) loadError += note + '\n';
    plugInFile = file;
    if (!knownPlugins.contains(file)) knownPlugins += file;
}

void oaAPI::setKnownPlugins(QStringList files) {
    const std::lock_guard guard(loading);
    // Files that have been removed since the list was stored drop out here.
    files.removeIf([](const QString& file) { return !QFileInfo::exists(file); });
    knownPlugins = files;
}

QStringList oaAPI::getKnownPlugins() {
    const std::lock_guard guard(loading);
    // Called for what it adds to knownPlugins; its result isn't used, so the chosen file stays.
    if (std::ranges::none_of(knownPlugins, [](const QString& file) { return QFileInfo::exists(file); })) searchPlugIn();
    return knownPlugins;
}

// --- Among the settings ---

static const QString knownKey = "setup/fileformat/openAccessPlugins", fileKey = "setup/fileformat/openAccessPlugin";

QVariantMap setup::loadPlugInSettings(const QSettings& store) {
    // This replaces the whole list, so it has to come before setPluginFilename(), which adds the
    // chosen file to it.
    oaAPI::setKnownPlugins(store.value(knownKey).toStringList());
    const QString file = store.value(fileKey, "").toString();
    oaAPI::setPluginFilename(file);
    return {{knownKey, oaAPI::knownPlugins}, {fileKey, file}};
}

// With no file chosen, getPluginFilename() searches for one, so the file that was found is
// returned and not an empty text.
QVariantMap setup::plugInSettings() { return {{knownKey, oaAPI::knownPlugins}, {fileKey, oaAPI::getPluginFilename()}}; }

// --- What the user is told ---

bool oaAPI::demand() {
    if (available()) return true;
    showNoOa();
    return false;
}

void oaAPI::showNoOa() {
    const QString title = QObject::tr("OpenAccess is not available!");
    const QString reason = QObject::tr("The try to load the OpenAccess plugin results in this error:");
    errorreport::showReport(title + "\n\n" + reason + '\n' + loadError, title, severity::fatal);
}

void oaAPI::about() {
    trace("oa about\n");
    QString text;
    // An exception from the plug-in only changes the text; the box is shown in either case.
    try {
        text = available() ? plugIn->about()
                           : QObject::tr("Unable to load oa extension!\n\nError message:\n\n") + loadError;
    } catch (...) {
        text = QObject::tr("unknown error with oa plugIn");
    }
    messageBox box(QMessageBox::NoIcon, QObject::tr("Maskwerk OpenAccess"), text, QMessageBox::NoButton);
    box.setIconPixmap(QPixmap(":/raziveIcon"));
    box.addButton(QObject::tr("OK"), QMessageBox::ActionRole);
    box.exec();
}
