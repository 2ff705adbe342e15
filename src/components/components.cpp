#include "components/components.h"

#include "components/component.h"
#include "components/designFolder.h"
#include "components/libraryFile.h"
#include "openaccess/oaAPI.h"
#include "openaccess/oaPlugInHelper.h"
#include "openaccess/oaView.h"
#include "schematic/sElement.h"
#include "setup/changeSettings.h"
#include "setup/errorreport.h"
#include "setup/knownSettings.h"
#include "setup/setup.h"

#include <QCoreApplication>
#include <QDir>
#include <QElapsedTimer>
#include <QFileInfo>
#include <QMultiHash>
#include <QRecursiveMutex>
#include <QSettings>

#include <algorithm>
#include <atomic>
#include <utility>

const QString components::internalLibrary = QStringLiteral("-internal-");
const QString components::deletedLibrary = QStringLiteral("-deleted-");
const QString components::noLibrary = QStringLiteral("no_lib");
const QString components::placeholderName = QStringLiteral("not_found_component");
components* components::selfpointer = nullptr;

namespace {

QRecursiveMutex mutex;
QStringList libraries;               // in the order in which they were opened
QStringList received;                // that designs place from, and the user hasn't opened
QStringList librariesAtStart;        // or at the last save: other programs change the stored list as well
QMultiHash<QString, QString> names;  // of the components in them, to the library
QMultiHash<QString, component*> built;
QHash<const component*, QElapsedTimer> failures;  // since the last try to read the rest of a partial one
bool loaded = false;
std::atomic<bool> announced = false;
QList<component*> givenOut;               // by newComponent()
QHash<const component*, size_t> unsaved;  // the states of those that couldn't go into their library, as was told

bool isPlain(const QString& library) {
    return library == components::noLibrary || library == components::internalLibrary ||
           library == components::deletedLibrary;
}

// Libraries of OpenAccess are known by their name, and may be given by their place.
QString entryOf(const QString& library) {
    QString name, path;
    return library.contains(u'/') && oaAPI::isOaLibrary(library, &name, &path) ? name + ".oa" : library;
}

bool isUsable(const QString& library) { return oaAPI::checkLib(library.chopped(3), {}, false); }

// Those that a name can mean: the ones called so, else those that differ in letter case only.
QStringList called(const QString& library, const QStringList& entries) {
    QStringList files, exact, similar;
    for (const QString& entry : entries) {
        const QFileInfo file(entry);
        if (entry == library) return {entry};
        if (file.fileName() == library) files += entry;
        const auto isCalled = [&](Qt::CaseSensitivity letters) {
            const auto is = [&](const QString& name) { return name.compare(library, letters) == 0; };
            return isPlain(entry) ? is(entry) : is(file.baseName()) || is(file.completeBaseName());
        };
        if (isCalled(Qt::CaseSensitive)) exact += entry;
        if (isCalled(Qt::CaseInsensitive)) similar += entry;
    }
    return !files.isEmpty() ? files : !exact.isEmpty() ? exact : similar;
}

void receive(const QString& library) {
    if (!received.contains(library)) received += library;
}

// Devices that were read before it went are still here, and files name it by them.
bool hasGone(const QString& library) {
    const auto isFromThere = [&library](const component* c) { return c->library == library; };
    return !components::isOpenAccess(library) && !QFileInfo::exists(library) &&
           std::ranges::none_of(std::as_const(built), isFromThere);
}

// What a design means: of the user's libraries, the one beside it comes first. Where he has none of that name, or its
// file has gone, one that lies there counts as well: the project's folder may have moved.
QStringList meantIn(designFolder* folder, const QString& library) {
    QStringList open = called(library, libraries);
    const bool isFile = libraries.contains(library);  // that has gone: layouts name it so where several have its name
    const QStringList beside = called(isFile ? QFileInfo(library).fileName() : library, folder->libraries());
    if (!beside.isEmpty()) open.removeIf(hasGone);
    if (open.isEmpty() || beside.contains(library)) {
        for (const QString& file : beside) receive(file);
        return beside;
    }
    std::stable_partition(open.begin(), open.end(), [folder](const QString& entry) { return folder->holds(entry); });
    if (!beside.isEmpty() && !folder->holds(open[0])) folder->passedOver[beside[0]] = open[0];
    return open;
}

// All libraries that a name can mean.
QStringList meant(const QString& library) {
    if (isPlain(library)) return {library};
    if (components::isOpenAccess(library) && isUsable(library)) return {entryOf(library)};
    designFolder* const folder = designFolder::current();
    const bool isKnown = libraries.contains(library) || received.contains(library);
    if (isKnown && !(folder && hasGone(library))) return {library};
    return folder ? meantIn(folder, library) : called(library, libraries);
}

// The one that counts because it lies beside the design, where a name can mean several.
bool isNearest(const QString& library, const QStringList& all) {
    designFolder* const folder = designFolder::current();
    return folder && all.size() > 1 && all[0] == library && folder->holds(library) && !folder->holds(all[1]);
}

// The shortest name that means no other library.
QString displayName(const QString& library) {
    if (isPlain(library)) return library;
    const QFileInfo file(library);
    if (!libraries.contains(library) && !received.contains(library)) return file.baseName();
    for (const QString& name : {file.baseName(), file.fileName()})
        if (const QStringList all = meant(name); all == QStringList(library) || isNearest(library, all)) return name;
    return library;
}

component* keep(component* c) {
    built.insert(c->name, c);
    return c;
}

// Its file is the one that was read, or a newer one than that.
component* keepRead(component* c, const QString& file) {
    c->origin.known = {c->state(), file, c->name, c->library};
    if (c->isPartial()) failures[c].start();
    return keep(c);
}

// What could not be read may be well again. A sheet asks for each of its placements: that is one question.
component* readAgain(component* c) {
    constexpr int pause = 1000;  // milliseconds
    if (!c->isPartial() || !failures[c].hasExpired(pause)) return c;
    c->refresh();
    failures[c].start();
    return c;
}

// Not in the current folder: what lies there may have come from anybody.
QStringList shippedLibraries() {
    const QString program = setup::programFolder();
    for (const QString& folder : {program + "/../library", program + "/../../library", program + "/../../../library",
                                  QStringLiteral("/usr/share/razive/library"), QStringLiteral(LIBRARY_FOLDER)}) {
        QStringList files;
        for (const QString& file : QDir(folder).entryList({"*.mwk"})) files += folder + '/' + file;
        if (!files.isEmpty()) return files;
    }
    return {};
}

// A program that was moved finds its own libraries at their new place.
QString present(const QString& library) {
    if (components::isOpenAccess(library) || QFileInfo::exists(library)) return library;
    const QString ending = "/library/" + QFileInfo(library).fileName();
    if (library.endsWith(ending))
        for (const QString& file : shippedLibraries())
            if (file.endsWith(ending)) return file;
    return library;
}

// A first start takes those that came with the program.
QStringList storedLibraries(const QSettings& store) {
    const int count = store.value("libraries/count").toInt();
    if (!count) return shippedLibraries();
    QStringList all;
    for (int i = 0; i < count; i++)
        all += present(store.value("libraries/name" + QString::number(i), "noname").toString());
    return all;
}

// Names in the file of a library whose components have got others.
QSet<QString> renamedHere(const QString& library) {
    QSet<QString> before;
    const QReadLocker guard(&component::lock);
    for (const component* c : std::as_const(built))
        if (c->origin.known.library == library && c->library != components::deletedLibrary && c->isRenamedHere())
            before += c->origin.known.name;
    return before;
}

constexpr const char* placeholderText =
    "<Description>\ninternal only\n</Description>\n<Parameter>\n<string name>\n<string lib>\n</Parameter>\n"
    "<Razive>\n[ignore]\n*\n</Razive>\n<Prefix _>\n<Label>\nnot found\nname=$name\nlibrary=$lib\n</Label>\n"
    "<Symbol>\n</Symbol>\n";

}  // namespace

bool components::isOpenAccess(const QString& library) { return library.endsWith(u".oa"); }

void components::loadLibs() {
    QMutexLocker guard(&mutex);
    if (loaded) return;
    loaded = true;
    selfpointer = new components;
    if (qApp) selfpointer->moveToThread(qApp->thread());
    keep(new component(placeholderName, noLibrary, placeholderText));
    names.clear();

    libraries = librariesAtStart = storedLibraries(QSettings());
    for (const QString& library : QStringList(libraries))  // nobody has asked for OpenAccess yet
        if (!isOpenAccess(library) || oaAPI::available()) addLib(library);
}

// A program that never looked at its libraries has nothing to store.
void components::saveSettings() {
    QMutexLocker guard(&mutex);
    if (!loaded) return;
    QStringList now = libraries;
    now.removeIf(isPlain);
    const QStringList known = std::exchange(librariesAtStart, now);
    guard.unlock();
    changeSettings([&](QSettings& store) {
        const QStringList all = knownSettings::changedList(storedLibraries(store), known, now);
        for (int i = 0; i < all.size(); i++) store.setValue("libraries/name" + QString::number(i), all[i]);
        store.setValue("libraries/count", all.size());
    });
}

QStringList components::getLibs() {
    QMutexLocker guard(&mutex);
    loadLibs();
    QStringList list;
    for (const QString& library : std::as_const(libraries))
        if (library != deletedLibrary) list += displayName(library);
    list.sort();
    return list;
}

QStringList components::getComponents(const QString& library) {
    QMutexLocker guard(&mutex);
    loadLibs();
    QStringList list;
    for (const QString& entry : library.isEmpty() ? QStringList() : meant(library)) {
        update(entry);
        list += names.keys(entry);
    }
    list.sort();
    list.removeDuplicates();
    return list;
}

bool components::isOpenLib(const QString& library) {
    QString name, path;
    const QString entry = oaAPI::isOaLibrary(library, &name, &path) ? name + ".oa" : library;
    QMutexLocker guard(&mutex);
    loadLibs();
    return libraries.contains(entry);
}

bool components::isOfUser(const QString& library) { return !isPlain(library) && isOpenLib(library); }

QString components::getFilename(const QString& library) {
    QMutexLocker guard(&mutex);
    return meant(library).value(0);
}

QString components::getPath(const QString& library) {
    const QString file = isOpenAccess(library) ? library : getFilename(library);
    return file.isEmpty() || isPlain(file) || isOpenAccess(file) ? file : QFileInfo(file).absolutePath();
}

QString components::getLibBase(const QString& library) {
    QMutexLocker guard(&mutex);
    return isOpenAccess(library) && isUsable(library) ? entryOf(library) : displayName(library);
}

bool components::isSameLib(const QString& a, const QString& b) {
    const QString entry = getFilename(a);
    return a == b || (entry.isEmpty() ? getLibBase(a) == getLibBase(b) : entry == getFilename(b));
}

void components::addLib(const QString& library) {
    if (isOpenAccess(library) && !oaAPI::demand()) return;
    QMutexLocker guard(&mutex);
    loadLibs();
    if (library == deletedLibrary) return;
    QString name, path;
    const QString entry = oaAPI::isOaLibrary(library, &name, &path) ? name + ".oa" : library;
    if (name.isEmpty() && library != internalLibrary && (isOpenAccess(library) || !libraryFile::open(library))) return;
    if (!name.isEmpty()) oaAPI::checkLib(name, path, false);  // it is known from now on
    if (library != entry) libraries.removeAll(library);
    if (!libraries.contains(entry)) {
        libraries += entry;
        received.removeAll(entry);
        changeLibs();
        QMetaObject::invokeMethod(
            selfpointer, [entry] { emit selfpointer->libOpened(entry); }, Qt::QueuedConnection);
    }
    update(entry);
}

void components::update(const QString& library) {
    QMutexLocker guard(&mutex);
    if (isPlain(library)) return;
    const auto file = isOpenAccess(library) ? nullptr : libraryFile::open(library);
    if (!file && !isOpenAccess(library)) return;
    const QString name = library.chopped(3), path = file ? QString() : oaAPI::getLibPath(name);
    const QStringList stored = file ? file->names() : oaAPI::getComponents(name, path);
    const QMultiHash<QString, QString> before = names;
    // A library may be away for a moment, as with a disk that isn't mounted.
    if (file || oaAPI::isLib(path)) followOthers(library, QSet(stored.begin(), stored.end()));
    const QSet<QString> renamed = renamedHere(library);
    for (const QString& c : libraries.contains(library) ? stored : QStringList())
        if (!names.contains(c, library) && !renamed.contains(c)) names.insert(c, library);
    if (names != before) changeLibs();
}

QSet<component*> components::follow() {
    QSet<component*> changed;
    QSet<QString> touched;
    {
        QMutexLocker guard(&mutex);
        QHash<QString, QString> files;
        for (component* c : std::as_const(built))
            if (c->mayHaveChanged(&files)) changed += c;
    }
    for (const component* c : std::as_const(changed)) touched += c->getLibrary();
    for (const QString& library : std::as_const(touched)) update(library);
    changed.removeIf([](component* c) { return c->isChangedHere() || !c->refresh(); });
    return changed;
}

// A block stays the one of its sheet. What was never stored is new.
void components::followOthers(const QString& library, const QSet<QString>& stored) {
    QHash<component*, oaView> gone;  // with their sheets
    {
        const QReadLocker guard(&component::lock);
        for (component* c : std::as_const(built))
            if (c->library == library && c->origin.known.state && !stored.contains(c->name) && !c->isRenamedHere())
                gone[c] = oaPlugInHelper::sheetOf(*c);
    }
    for (const auto& [c, sheet] : gone.asKeyValueRange()) {
        const QString before = c->name;
        rename(c, before, deletedLibrary);
        component* now = oaAPI::findBlock(sheet);
        if (!now) now = findPlaced(before, library);
        if (!now) continue;
        const QString name = now->name, home = now->library;
        rename(now, name, deletedLibrary);  // what places it finds this one
        rename(c, name, home);
        if (!sheet.view.isEmpty()) {
            const QWriteLocker change(&component::lock);
            c->schematicView = sheet.name();
        }
        c->refresh();
    }
    const auto isHere = [&library](const component* c) { return c->library == library; };
    names.removeIf([&](const auto& pair) {
        return pair.value() == library && !stored.contains(pair.key()) &&
               std::ranges::none_of(built.values(pair.key()), isHere);
    });
}

void components::removeLib(const QString& library) {
    QMutexLocker guard(&mutex);
    const QString entry = getFilename(library);
    if (entry.isEmpty()) return;
    libraries.removeAll(entry);
    names.removeIf([&entry](const auto& pair) { return pair.value() == entry; });
    changeLibs();
}

bool components::checkLib(const QString& file) {
    if (QString name, path; oaAPI::isOaLibrary(file, &name, &path)) return true;
    if (!getFilename(file).isEmpty()) return true;
    if (file.endsWith(".oa", Qt::CaseInsensitive)) {
        oaAPI::demand();
        return false;
    }
    return QFileInfo(file).isFile() || QFile(file).open(QIODevice::WriteOnly);
}

bool components::lacksPlugIn(const QString& file) {
    return file.endsWith(".oa", Qt::CaseInsensitive) && !oaAPI::available();
}

// Whoever listens refills lists and menus, so a script that renames a thousand components causes one announcement.
void components::changeLibs() {
    if (!selfpointer || announced.exchange(true)) return;
    QMetaObject::invokeMethod(
        selfpointer,
        [] {
            announced = false;
            emit selfpointer->libChanged(getLibs());
        },
        Qt::QueuedConnection);
}

void components::tellChange(component* c) {
    if (selfpointer)
        QMetaObject::invokeMethod(
            selfpointer, [c] { emit selfpointer->componentChanged(c); }, Qt::QueuedConnection);
}

component* components::findComponent(const QString& name, const QString& library) {
    QMutexLocker guard(&mutex);
    loadLibs();
    QStringList entries = library.isEmpty() ? QStringList(names.values(name)) : meant(library);
    std::stable_partition(entries.begin(), entries.end(),
                          [](const QString& entry) { return entry != internalLibrary; });
    for (const QString& entry : std::as_const(entries)) {
        if (entry == deletedLibrary || (library.isEmpty() && !libraries.contains(entry))) continue;
        for (component* c : built.values(name))  // the newest first
            if (c->library == entry) return readAgain(c);
        const QString state = component::fileState(name, entry);  // what is changed from now on is newer
        if (isOpenAccess(entry) && oaAPI::existComponent(entry.chopped(3), name))
            return keepRead(new component(oaAPI::loadComponent(name, entry.chopped(3))), state);
        const auto file = isPlain(entry) ? nullptr : libraryFile::open(entry);
        if (file && file->contains(name))
            return keepRead(new component(sElement::putString(name), entry, file->body(name)), state);
    }
    return nullptr;
}

// A schematic that was saved in another folder names the file that it has its components from.
static component* findInFile(const QString& name, const QString& library) {
    const QFileInfo file(library);
    if (!file.isAbsolute() || file.suffix() != u"mwk" || !file.isFile()) return nullptr;
    const QMutexLocker guard(&mutex);
    receive(library);
    return components::findComponent(name, library);
}

// Other libraries that the name of its own can mean: the design may have been drawn with what they have.
static void noteNamesakes(const component& c, const QStringList& others) {
    designFolder* const folder = designFolder::current();
    const QString name = c.getName(), library = c.getLibrary();
    if (!folder || others.isEmpty()) return;
    QMutexLocker guard(&mutex);  // several threads may look for the devices of a design
    if (folder->holds(library)) return;
    guard.unlock();
    const auto own = libraryFile::open(library);
    for (const QString& other : others) {
        const auto file = own ? libraryFile::open(other) : nullptr;
        if (!file || !file->contains(name) || file->body(name) == own->body(name)) continue;
        guard.relock();
        folder->namesakes[other] = library;
        guard.unlock();
    }
}

component* components::findPlaced(const QString& name, const QString& library, placedAt* missing) {
    QMutexLocker guard(&mutex);
    loadLibs();
    // The one beside the schematic may have another name by now, which it still has in a library elsewhere.
    const QStringList all = meant(library);
    if (!all.isEmpty() && isNearest(all[0], all))
        if (component* const nearest = findPlaced(name, all[0])) return nearest;
    guard.unlock();
    QString now = name, place = library;
    QStringList others = all.mid(1);
    bool hasMoved = false, isFromUser = false;
    for (int moves = 0; moves < 20; moves++) {  // two libraries can name each other
        component* const known = findComponent(now, place);
        if (known) noteNamesakes(*known, others);
        if (known || place.isEmpty()) return known;
        const QString entry = getFilename(place), fileName = QFileInfo(place).fileName();
        if (entry.isEmpty()) {
            if (hasMoved && isFromUser && QFileInfo(place).isFile()) {
                addLib(place);
                continue;
            }
            if (hasMoved && missing) *std::exchange(missing, nullptr) = {now, place};
            if (fileName.isEmpty() || fileName == place) return findInFile(name, library);
            if (QFileInfo(place).isFile()) others += place;
            place = fileName;  // it may lie somewhere else by now
            continue;
        }
        place = entry;
        const auto file = isPlain(entry)        ? nullptr
                          : isOpenAccess(entry) ? oaAPI::getRenamed(entry.chopped(3))
                                                : libraryFile::open(entry);
        now = file ? file->newName(now, &place) : QString();
        if (now.isEmpty()) break;
        hasMoved = place != entry;
        isFromUser = isOfUser(entry);
        if (hasMoved) continue;
        if (component* const renamed = findComponent(now, entry)) return renamed;
        break;
    }
    const QString first = getFilename(library);
    return isOpenAccess(first) ? oaAPI::findBlockIn(first.chopped(3), name) : nullptr;
}

component* components::newComponent(const QString& name, const QString& library) {
    if (name.trimmed().isEmpty()) return nullptr;
    QMutexLocker guard(&mutex);
    component* known = findComponent(name, library);
    component* const c = known ? known : addComponent(name, getFilename(library));
    if (!givenOut.contains(c)) givenOut += c;
    return c;
}

// Nobody has written anything into it.
static bool isBlank(const component& c) {
    return !c.origin.known.state && c.state() == component(sElement::putString(c.getName()), {}, {}).state();
}

// Others have changed or deleted it there, or made one of its name.
static bool hasChangedThere(const component& c) {
    const std::optional<component> stored = c.stored();
    const size_t now = stored ? stored->state() : 0;
    const QReadLocker guard(&component::lock);
    return now != (c.isRenamedHere() ? 0 : c.origin.known.state);
}

void components::saveNewComponents(errorreport* report, bool hasFailed) {
    QMutexLocker guard(&mutex);
    if (hasFailed) givenOut.clear();
    const QList<component*> all = givenOut;
    const QHash<const component*, size_t> told = unsaved;
    guard.unlock();
    for (component* c : all) {
        const QString library = c->getLibrary();
        const bool isFixed = c->origin.known.state && libraryFile::isReadOnly(library);  // changes stay in memory
        if (!isOfUser(library) || isFixed || !c->isChangedHere() || isBlank(*c)) continue;
        const size_t state = c->state();
        if (told.value(c) == state) continue;
        const bool isOfOthers = hasChangedThere(*c);
        QString reason = isOfOthers ? tr("Somebody else has changed it there.") : QString();
        if (!isOfOthers && c->saveToLib(&reason)) {
            c->remember();
            continue;
        }
        report->addItem(tr("The component can't be saved in its library.") + ' ' + reason, severity::error,
                        library + ' ' + c->getName());
        guard.relock();
        unsaved[c] = state;
        guard.unlock();
    }
}

component* components::addComponent(const QString& name, const QString& library) {
    QMutexLocker guard(&mutex);
    loadLibs();
    component* c = keep(new component(sElement::putString(name), library, QString()));
    if (!library.isEmpty()) addLib(library);
    return c;
}

component* components::revive(const QString& name, const QString& library,
                              const std::function<bool(const component&)>& isMeant) {
    QMutexLocker guard(&mutex);
    for (component* c : built.values(name))
        if (c->library == deletedLibrary && c->origin.formerLibrary == library && isMeant(*c)) {
            rename(c, name, library);
            return c;
        }
    return nullptr;
}

void components::enterName(const QString& name, const QString& library) {
    QMutexLocker guard(&mutex);
    if (names.contains(name, library)) return;
    names.insert(name, library);
    changeLibs();
}

void components::rename(component* c, const QString& name, const QString& library) {
    QMutexLocker guard(&mutex);
    if (c->name == name && c->library == library) return;
    const bool known = built.remove(c->name, c);
    const auto same = [c](const component* other) { return other->library == c->library; };
    if (std::ranges::none_of(built.values(c->name), same)) names.remove(c->name, c->library);
    {
        QWriteLocker change(&component::lock);
        if (library == deletedLibrary && c->library != deletedLibrary) c->origin.formerLibrary = c->library;
        c->name = name;
        c->library = library;
    }
    if (known) keep(c);
    enterName(name, library);
    changeLibs();
}
