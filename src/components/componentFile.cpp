/*
 * Stores a component in its library, reads it back and finds out whether the file or the component
 * has changed since. A library is either one text file with a block for each component or an
 * OpenAccess folder, and most methods branch on that. What was last seen on disk is kept in
 * origin.known: a hash of the content, a mark of the file, the name and the library.
 * mayHaveChanged() compares just the cheap file mark, while refresh() reads the component and
 * compares hashes. Shared fields are copied or changed under the lock, which is released before
 * files are read or changes are told.
 */
#include "components/component.h"

#include "components/components.h"
#include "components/libraryFile.h"
#include "netlist/files/modelTexts.h"
#include "openaccess/oaAPI.h"
#include "schematic/symbol.h"
#include "setup/fileTurn.h"

#include <QFileInfo>

#include <utility>

// Another program may store one of its own at the same time.
static bool store(const QString& path, const QString& name, const QString& block, QString* reason,
                  const QByteArray& renamed = {}) {
    // The turn is taken before the file is read and held until it is saved, so that nothing
    // another program stores in between is overwritten with older content.
    const fileTurn turn(path);
    if (turn.isRefused()) return false;
    const auto file = libraryFile::open(path);
    // An empty block takes the component out. A null failure means success. A file that doesn't
    // open gives false and leaves the reason as it was.
    const QString failure = file ? libraryFile::save(path, file->replaced(name, block) + renamed) : QString();
    if (reason && !failure.isNull()) *reason = failure;
    return file && failure.isNull();
}

// Who opens the library may have neither the sheet of a block nor the blocks on it.
static component withTextsOfSheet(component c) {
    // The component's own text for a format wins. Only formats it lacks are taken from the sheet,
    // each together with its models.
    for (const auto& [format, text] : c.sheetNetlists.asKeyValueRange()) {
        if (c.netlists.contains(format)) continue;
        c.netlists[format] = text;
        c.models[format] = c.sheetModels.value(format);
    }
    // The name model refers to the entry in the map, so the assignment at the end changes c.models
    // itself.
    for (const auto& [format, model] : c.models.asKeyValueRange()) {
        modelTexts all(format);
        all.add(model);
        all.enter(&c);
        model = all.texts.join("\r\n");
    }
    return c;
}

QString component::textForLibrary() const {
    // Writing works on a copy, so the lock is held just for the copying. Only a component without
    // a schematic view gets the texts of its sheet.
    QReadLocker guard(&lock);
    component whole = *this;
    guard.unlock();
    if (whole.schematicView.isEmpty()) whole = withTextsOfSheet(std::move(whole));
    return whole.writeComponent();
}

bool component::saveToLib(QString* reason) const {
    // A component that is only partly loaded must not replace its full block in the library.
    if (isPartial()) return false;
    const QString path = getLibrary(), text = textForLibrary();
    // The last three characters are the ".oa" of the registry's name: "/lib/cells.oa" becomes the
    // folder "/lib/cells".
    return components::isOpenAccess(path) ? oaAPI::writeRaziveData(path.chopped(3), getName(), text)
                                          : store(path, getName(), text, reason);
}

bool component::removeFromLib(QString* reason, const QByteArray& renamed) const {
    const QString path = getLibrary();
    if (!components::isOpenAccess(path)) return store(path, getName(), QString(), reason, renamed);
    const QString library = path.chopped(3);
    if (!oaAPI::removeRaziveData(library, getName())) return false;
    // The new name is noted only once the old component is really gone. In a text library the same
    // bytes are appended to the file in the save that removes the block.
    if (!renamed.isEmpty()) oaAPI::keepNewName(library, getName(), renamed);
    return true;
}

// Reads a fresh component from disk and leaves this one alone. Empty when the library doesn't open
// or doesn't have the name.
std::optional<component> component::stored() const {
    const QString path = getLibrary(), wanted = getName();
    if (components::isOpenAccess(path)) {
        const QString folder = path.chopped(3);
        return oaAPI::existComponent(folder, wanted) ? std::optional(oaAPI::loadComponent(wanted, folder))
                                                     : std::nullopt;
    }
    const auto file = libraryFile::open(path);
    if (!file || !file->contains(wanted)) return {};
    component c;
    c.name = wanted;
    c.library = path;
    c.readComponent(file->body(wanted));
    return c;
}

// Path, time of change in milliseconds and size in one text, so a difference in one of them is
// enough to notice. Empty when there is no file to ask for.
QString component::fileState(const QString& name, const QString& library) {
    const QString file =
        components::isOpenAccess(library) ? oaAPI::getComponentFile(library.chopped(3), name) : library;
    const QFileInfo info(file);
    return file.isEmpty()
               ? QString()
               : file + ' ' + info.lastModified().toString(Qt::ISODateWithMs) + ' ' + QString::number(info.size());
}

// A library file holds all of its components; in OpenAccess each has a file of its own.
bool component::mayHaveChanged(QHash<QString, QString>* files) const {
    QReadLocker guard(&lock);
    const QString wanted = name, path = library, before = origin.known.file;
    const bool isKnown = origin.known.state;
    guard.unlock();
    const bool isStored = path != components::deletedLibrary && path != components::internalLibrary;
    if (!isKnown || !isStored) return false;
    if (components::isOpenAccess(path)) return fileState(wanted, path) != before;
    // The caller's table spares disk access: for 200 components of one text library the file is
    // looked up once. OpenAccess returns before this, since there the mark differs by component.
    if (!files->contains(path)) files->insert(path, fileState(wanted, path));
    return files->value(path) != before;
}

bool component::isChangedHere() const {
    QReadLocker guard(&lock);
    const size_t known = origin.known.state;
    const bool isAhead = origin.isNewer;
    guard.unlock();
    // The hash is computed only when isNewer doesn't settle the matter already.
    return isAhead || state() != known;
}

bool component::isRenamedHere() const {
    return origin.known.state && (origin.known.name != name || origin.known.library != library);
}

void component::remember() {
    // The mark is taken before the content is read. If the file changes in between, the older mark
    // stays in origin.known and mayHaveChanged() reports the file again.
    const QString file = fileState(getName(), getLibrary());
    const std::optional<component> c = stored();
    if (c && c->isPartial()) return;  // refresh() looks again
    // 0 stands for a component that isn't stored. The other methods take it as nothing known.
    const size_t now = c ? c->state() : 0;
    const QWriteLocker change(&lock);
    if (!isPartial()) origin.found = componentOrigin::whole;
    origin.known = {now, file, name, library};
}

void component::showDamage(bool damaged) {
    const auto now = damaged ? componentOrigin::damaged : componentOrigin::whole;
    {
        const QWriteLocker change(&lock);
        // Sets the new state and compares it with the former one in one step, so that a change is
        // told only when there is one. A partial component keeps its state.
        if (isPartial() || std::exchange(origin.found, now) == now) return;
    }
    components::tellChange(this);
}

bool component::refresh() {
    QReadLocker guard(&lock);
    const size_t known = origin.known.state;
    const bool wasPartial = isPartial();
    guard.unlock();
    const QString file = fileState(getName(), getLibrary());
    std::optional<component> now = known ? this->stored() : std::nullopt;
    // Something unreadable on disk marks this component as damaged but leaves its content alone.
    // Nothing stored, or nothing known, clears that mark.
    if (!now || now->isPartial()) {
        showDamage(now.has_value());
        return false;
    }
    const size_t stored = now->state();
    // If the file still has what was last seen, edits made here stay. If it has what stands here
    // by now, there is nothing to take. Otherwise the stored component replaces this one, edits
    // included. A partial one is replaced in each case.
    const bool isSame = !wasPartial && (stored == known || stored == state());
    {
        const QWriteLocker change(&lock);
        now->origin.isOfOthers = true;
        // Even with equal hashes the texts of the sheet may differ, because state() leaves them
        // out, so they are taken over separately.
        if (!isSame)
            *this = std::move(*now);
        else if (!schematicView.isEmpty())
            takeSheetTexts(now->netlists, now->models);
        origin.known = {stored, file, name, library};
    }
    showDamage(false);
    if (!isSame) components::tellChange(this);
    return !isSame;
}

// As it would come back. Blanks that the text of a library doesn't keep, line ends and the order of shapes, which each
// load turns round, tell of no change.
size_t component::state() const {
    component read;
    read.name = getName();
    read.readComponent(writeComponent());
    const QStringList shapes = read.schematicSymbol ? read.schematicSymbol->shapes() : QStringList();
    // The shapes enter the hash as a list of their own, so the symbol is taken out before the text
    // is written.
    read.schematicSymbol.reset();
    // With a sheet, only the formats in ownFormats count. If that is just "a" and there are texts
    // for "a" and "b", a change in "b" leaves the hash as it is.
    if (!read.schematicView.isEmpty())
        for (QMap<QString, QString>* texts : {&read.netlists, &read.models})
            texts->removeIf([&read](const auto& text) { return !read.ownFormats.contains(text.key()); });
    // The fixed seed keeps results comparable between calls. Without the carriage returns,
    // "x\r\ny" and "x\ny" give the same number.
    return qHashMulti(0, read.writeComponent().remove(u'\r'), shapes);
}

QString component::getLibraryPath() const {
    // Links are followed: when /a/x is a link to /b/x, the result is "/b". Empty when the library
    // is no file.
    const QFileInfo file(getLibrary());
    return file.isFile() ? QFileInfo(file.canonicalFilePath()).path() : QString();
}

QString component::getLibraryBase() const { return components::getLibBase(getHome()); }
