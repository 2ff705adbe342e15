/*
 * Keeps libraries as folders: one folder per cell in a library, one per view in a cell, and a
 * marker file that tells a library from other folders. Calls name a library; folderOf turns the
 * name into a folder through the table folders, which the constructor fills from the settings and
 * which mutex guards. cellFolder and fileOf build the paths below it, with names encoded. Readers
 * mostly answer with an empty value for an unknown library, while writers pass requireFolder first
 * and throw.
 */
#include "store.h"

#include "setup/changeSettings.h"
#include "setup/fileTurn.h"
#include "setup/saveWhole.h"

#include <QDir>
#include <QFileInfo>
#include <QSettings>

#include <stdexcept>

// Libraries, cells and views as folders and files.

static constexpr char marker[] = "maskwerkstore library 1\n";
// component.txt lies in the folder of a cell, view.oa in that of a view and renamed.txt in that of
// the library.
static const QString componentName = QStringLiteral("component.txt"), viewName = QStringLiteral("view.oa"),
                     renamedName = QStringLiteral("renamed.txt");

// Names may hold anything, and mustn't lead to other folders.
static QString encoded(const QString& name) {
    // A slash becomes %2F, so "a/b" is the single folder "a%2Fb". A percent sign becomes %25,
    // which leaves a lone "%" free to stand for the empty name. A leading point is encoded too:
    // ".." turns into "%2E." and can't mean the parent folder.
    const QString text = QString::fromLatin1(name.toUtf8().toPercentEncoding(" ()[]@$#,;+=&!"));
    return text.isEmpty() ? "%" : text.startsWith(u'.') ? "%2E" + text.mid(1) : text;
}
static QString decoded(const QString& folder) {
    return folder == u"%" ? QString() : QString::fromUtf8(QByteArray::fromPercentEncoding(folder.toLatin1()));
}

static bool isLibrary(const QString& folder) {
    QFile file(folder + "/.oalib");
    // sizeof counts the closing zero, so this asks for one byte more than the marker has. A file
    // that goes on after the marker is thereby not taken for a library.
    return viewFile::openToRead(&file) && file.read(sizeof marker) == marker;
}

static QStringList foldersIn(const QString& folder) {
    QStringList names;
    for (const QString& name : QDir(folder).entryList(QDir::Dirs | QDir::NoDotAndDotDot, QDir::Name))
        names += decoded(name);
    return names;
}

store::store() {
    QSettings settings("maskwerk", "maskwerkstore");
    // A folder that is no library at the moment is passed over but stays in the settings. Of two
    // with one name, the later entry replaces the earlier.
    for (const QString& folder : settings.value("libraries").toStringList())
        if (isLibrary(folder)) folders.insert(QFileInfo(folder).fileName(), folder);
}

QString store::about() {
    return tr(
        "Keeps libraries in a format of its own. Other OpenAccess programs can't read them, and it can't read "
        "theirs.");
}

// --- Libraries ---

// A library can also be given by its folder, or by one beside it. Views and placements only name it, so of two
// libraries with one name the second is refused.
QString store::folderOf(const QString& library, const QString& path) {
    // A library given by its folder is looked up again by its name. This comes before the lock,
    // because nameOf and the inner folderOf take the mutex themselves.
    if (const QString name = nameOf(library); name != library) return folderOf(name, {});
    const auto isFolder = [&library](const QFileInfo& place) {
        return place.isAbsolute() && place.fileName() == library && isLibrary(place.filePath());
    };
    const QMutexLocker guard(&mutex);
    const bool isGiven = isFolder(QFileInfo(path));
    // A known library wins over the path, unless the path is itself a library of that name; then
    // takenBy decides whether the two are different.
    if (!isGiven && folders.contains(library)) return folders.value(library);
    if (const QString refusal = isGiven ? takenBy(path) : ""; !refusal.isEmpty())
        throw std::runtime_error(refusal.toStdString());
    // For library "lib", both "/work/lib" and "/work" lead to "/work/lib". What is found is
    // entered for this run only; the settings stay as they are.
    for (const QString& place : {path, path + '/' + library}) {
        const QFileInfo folder(place);
        if (!isFolder(folder)) continue;
        folders.insert(library, folder.absoluteFilePath());
        return folder.absoluteFilePath();
    }
    return {};
}

// Older files have the folder in place of the name. The library may have moved since, but isn't another one of its
// name.
QString store::nameOf(const QString& library) {
    const QFileInfo folder(library);
    if (!folder.isAbsolute()) return library;
    // Called for its effect: it enters the library if its name is new, and throws if another one
    // has the name.
    folderOf(folder.fileName(), library);
    return folder.fileName();
}

// The caller must hold the mutex. A known folder that has lost its marker no longer blocks the
// name. An empty result means that the name is free or belongs to this same folder.
QString store::takenBy(const QString& folder) const {
    const QString known = folders.value(QFileInfo(folder).fileName());
    const bool isOther = !known.isEmpty() && QFileInfo(known) != QFileInfo(folder) && isLibrary(known);
    return isOther ? tr("There is another library of this name: %1").arg(known) : QString();
}

QStringList store::getLibs() {
    const QMutexLocker guard(&mutex);
    QStringList names = folders.keys();
    names.sort();
    return names;
}

bool store::isLib(QString path) { return isLibrary(path); }

QString store::registerLibrary(QString folder) {
    const QFileInfo info(folder);
    // The last part of the path becomes the library's name, so "/work/lib/" with its closing slash
    // is refused: its file name is empty.
    if (!info.isDir() || info.fileName().isEmpty()) return tr("There is no folder %1.").arg(folder);
    const QMutexLocker guard(&mutex);
    if (const QString refusal = takenBy(folder); !refusal.isEmpty()) return refusal;
    if (!isLibrary(folder)) {
        if (QFile::exists(folder + "/.oalib")) return tr("The library belongs to another OpenAccess program.");
        // Half a marker would be taken for that of another program.
        if (!saveWhole(folder + "/.oalib", marker).isNull()) return tr("The folder can't be written.");
    }
    folders.insert(info.fileName(), folder);
    // The list is read again inside the change and extended, not replaced by the table, so entries
    // passed over at the start survive.
    changeSettings(QSettings("maskwerk", "maskwerkstore").fileName(), [&folder](QSettings& settings) {
        QStringList all = settings.value("libraries").toStringList();
        if (!all.contains(folder)) settings.setValue("libraries", all << folder);
    });
    return {};
}

// A view's file lies in the folder of its view, in that of its cell, in that of its library.
bool store::isOaLibrary(QString path, QString* library, QString* libraryPath) {
    // Without such a file, "/work/lib.oa" is cut to "/work/lib" and looked up as "lib". An
    // existing "/work/lib/cell/view/view.oa" leads two folders up from its own, to "/work/lib".
    // The results are set only on success.
    QString known;
    if (!QFileInfo(path).isFile())
        known = folderOf(QFileInfo(path).completeBaseName(), path.chopped(3));
    else if (const QFileInfo folder(QDir::cleanPath(QFileInfo(path).absolutePath() + "/../.."));
             isLibrary(folder.filePath()))
        known = folderOf(folder.fileName(), folder.filePath());
    if (known.isEmpty()) return false;
    *library = QFileInfo(known).fileName();
    *libraryPath = known;
    return true;
}

// --- Cells and views ---

QStringList store::getCellNames(QString library) {
    const QString folder = folderOf(library, {});
    return folder.isEmpty() ? QStringList() : foldersIn(folder);
}

QStringList store::getViewNames(QString library, QString cell) {
    const QString folder = folderOf(library, {});
    if (folder.isEmpty()) return {};
    QStringList views = foldersIn(folder + '/' + encoded(cell));
    views.removeIf(
        [&](const QString& view) { return !QFile::exists(fileOf(library, {}, cell, view)); });  // a failed save
    return views;
}

// Throws for an unknown library. Methods that should answer with an empty value or false ask
// folderOf first.
QString store::cellFolder(const QString& library, const QString& path, const QString& cell) {
    const QString folder = folderOf(library, path);
    if (folder.isEmpty()) throw std::runtime_error("Unknown library: " + library.toStdString());
    return folder + '/' + encoded(cell) + '/';
}

QString store::fileOf(const QString& library, const QString& path, const QString& cell, const QString& view) {
    return cellFolder(library, path, cell) + encoded(view) + '/' + viewName;
}

// Turns away a library given by its folder, and one whose folder has lost its marker since it was
// entered.
void store::requireFolder(const QString& library) {
    if (nameOf(library) != library) throw std::runtime_error("Unknown library: " + library.toStdString());
    const QString folder = folderOf(library, {});
    if (!folder.isEmpty() && !isLibrary(folder))
        throw std::runtime_error("There is no library " + folder.toStdString());
}

QString store::getViewType(QString library, QString cell, QString view) {
    const QString folder = folderOf(library, {});
    return folder.isEmpty() ? QString() : viewFile::kind(fileOf(library, {}, cell, view));
}

// --- Components ---

QString store::componentFile(const QString& library, const QString& cell) {
    return cellFolder(library, {}, cell) + componentName;
}

std::pair<QString, QString> store::symbolOf(const QString& component) {
    // "small@amp" means the view "small" of the cell "amp"; plain "amp" means its view "symbol".
    const qsizetype at = component.indexOf(u'@');
    return {component.mid(at + 1), at < 0 ? QStringLiteral("symbol") : component.left(at)};
}

QString store::symbolFile(const QString& library, const QString& component) {
    const auto [cell, view] = symbolOf(component);
    return fileOf(library, {}, cell, view);
}

// Whoever protects a symbol wants to keep it.
bool store::hasOriginal(QString library, QString cell) {
    if (folderOf(library, {}).isEmpty()) return false;
    const QString file = symbolFile(library, cell);
    constexpr QFile::Permissions anybody = QFile::WriteOwner | QFile::WriteGroup | QFile::WriteOther;
    // True for a file of another kind than a symbol, or for a symbol that neither owner, group nor
    // others may write. removeRaziveData leaves such a file in place.
    return QFile::exists(file) && (viewFile::kind(file) != viewFile::symbol || !(QFile::permissions(file) & anybody));
}

bool store::existComponent(QString library, QString name) {
    if (folderOf(library, {}).isEmpty()) return false;
    return QFile::exists(componentFile(library, name)) || QFile::exists(symbolFile(library, name));
}

QString store::getComponentFile(QString library, QString name) {
    if (folderOf(library, {}).isEmpty()) return {};
    const QString texts = componentFile(library, name);
    // The texts have precedence. If neither file exists, the path of the symbol is returned all
    // the same.
    return QFile::exists(texts) ? texts : symbolFile(library, name);
}

QStringList store::getComponents(QString library, QString path) {
    // With the path, this call can enter a library that is new, so that the calls below find it by
    // name alone.
    if (folderOf(library, path).isEmpty()) return {};
    QStringList cells = getCellNames(library);
    cells.removeIf([&](const QString& cell) { return !existComponent(library, cell); });
    return cells;
}

void store::writeRaziveData(QString library, QString cell, QString text) {
    requireFolder(library);
    const QString file = componentFile(library, cell);
    // The text of the target component is only kept in memory here, and its file isn't touched.
    if (file == targetComponent)
        component = text.toUtf8();
    else
        viewFile::write({{file, text.toUtf8()}});
}

QString store::blockFile(const QString& library, const QString& cell, const QString& view) {
    return QFileInfo(fileOf(library, {}, cell, view)).path() + "/block.txt";
}

QString store::getBlock(QString library, QString cell, QString view) {
    QFile file(blockFile(library, cell, view));
    // A missing file and an empty block give the same empty answer.
    return viewFile::openToRead(&file) ? QString::fromUtf8(file.readAll()) : QString();
}

void store::setBlock(QString library, QString cell, QString view, QString block) {
    requireFolder(library);
    viewFile::write({{blockFile(library, cell, view), block.toUtf8()}});
}

QString store::getRenamed(QString library) {
    QFile file(folderOf(library, {}) + '/' + renamedName);
    return viewFile::openToRead(&file) ? QString::fromUtf8(file.readAll()) : QString();
}

void store::addRenamed(QString library, QString line) {
    requireFolder(library);
    const QString file = folderOf(library, {}) + '/' + renamedName;
    // Held until the end, because the file is read and then written anew as a whole. A line added
    // by someone else in between would be lost.
    const fileTurn turn(file);
    if (turn.isRefused()) throw std::runtime_error("Can't write " + file.toStdString());
    viewFile::write({{file, (getRenamed(library) + line).toUtf8()}});
}

// The texts go last: they tell everything of the component.
void store::removeRaziveData(QString library, QString cell) {
    QStringList files{componentFile(library, cell)};
    if (!hasOriginal(library, cell)) files.prepend(symbolFile(library, cell));
    for (const QString& file : files) {
        if (QFile::exists(file) && !QFile::remove(file)) throw std::runtime_error("Can't remove " + file.toStdString());
        // Removes the folder and then its parents as long as they are empty. The marker file keeps
        // the library's own folder from going, too.
        QDir().rmpath(QFileInfo(file).path());  // a cell that holds nothing else
    }
}
