/*
 * Remembers time and size of files under a key and compares them later to notice a change from
 * elsewhere; a second table ties files to the designs of the window. The mutex guards both and
 * isn't recursive, so open() and saved() call setOwn() and remember() before they lock it. current
 * is never null.
 */
#include "fileio/knownFiles.h"

#include <QFileInfo>

#include <utility>

knownFiles::state knownFiles::stateOf(const QString& file) {
    const QFileInfo info(file);
    return {info.lastModified(), info.size()};
}

// Relative and absolute spellings of a path meet in one key; a given name replaces the path
// altogether.
static QString keyOf(const QString& file, const QString& name) {
    return name.isEmpty() ? QFileInfo(file).absoluteFilePath() : name;
}

void knownFiles::remember(const QString& file, const QString& name) {
    const std::lock_guard guard(turn);
    files[keyOf(file, name)] = stateOf(file);
}

void knownFiles::add(const QString& file, const QString& name) {
    const std::lock_guard guard(turn);
    const QString key = keyOf(file, name);
    if (!files.contains(key)) files[key] = stateOf(file);
}

bool knownFiles::changedElsewhere(const QString& file, const QString& name) const {
    const std::lock_guard guard(turn);
    const auto known = files.constFind(keyOf(file, name));
    // A file that was never remembered, or that is gone, doesn't count as changed.
    return known != files.constEnd() && QFileInfo::exists(file) && stateOf(file) != *known;
}

void knownFiles::rememberContent(const QString& view, std::size_t content) {
    const std::lock_guard guard(turn);
    contents[view] = content;
}

bool knownFiles::hasContent(const QString& view, std::size_t content) const {
    const std::lock_guard guard(turn);
    const auto known = contents.constFind(view);
    return known != contents.constEnd() && *known == content;
}

std::shared_ptr<const designMark> knownFiles::design() const {
    const std::lock_guard guard(turn);
    return current;
}

void knownFiles::open(const QString& file) {
    setOwn(file);
    const std::lock_guard guard(turn);
    // A name given ahead serves one open(): it moves to named, and next is empty again.
    named = std::exchange(next, {});
    // The old mark is closed before the new one is opened: when the same file is opened again both
    // are one object, which must end up open.
    current->isOpen = false;
    current = file.isEmpty() ? nullptr : designs.value(keyOf(file, {}));
    // A file without a design so far, or no file, gets a fresh mark.
    if (!current) current = std::make_shared<designMark>();
    current->isOpen = true;
    if (file.isEmpty()) return;
    current->hasFile = true;
    designs[keyOf(file, {})] = current;
}

void knownFiles::saved(const QString& file) {
    remember(file);
    const std::lock_guard guard(turn);
    if (keyOf(next, {}) == keyOf(file, {})) next.clear();
    current->hasFile = true;
    designs[keyOf(file, {})] = current;
}

bool knownFiles::isOfDesign(const QString& file) const {
    const std::lock_guard guard(turn);
    // An unknown file yields null, which never equals current.
    return designs.value(keyOf(file, {})) == current;
}

void knownFiles::nameAhead(const QString& file) {
    const std::lock_guard guard(turn);
    next = file;
}

bool knownFiles::wasNamedAhead(const QString& file) const {
    const std::lock_guard guard(turn);
    return file == named;
}

QString knownFiles::own() const {
    const std::lock_guard guard(turn);
    return ownFile;
}

void knownFiles::setOwn(const QString& file) {
    const std::lock_guard guard(turn);
    ownFile = file;
    // A macro may name the design after a file that is no business of it: that is changed in any case.
    if (const QString key = keyOf(file, {}); !file.isEmpty() && !files.contains(key)) files[key] = {};
}
