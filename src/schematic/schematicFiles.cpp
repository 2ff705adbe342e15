/*
 * Marks each node of the sheet list with the places of its files, the latest last, and with the
 * number of the opening that it came with. Opening and saving set these marks, and the queries
 * compare them to find sheets that a file lacks or that came from elsewhere. An empty list means a
 * new node, an empty string in it a known one without a file. One mutex that isn't recursive
 * guards the marks, so it must be free before a function here calls another that takes it.
 */
#include "fileio/fileSet.h"
#include "fileio/filegeneral.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"

#include <QFileInfo>
#include <QSet>

#include <mutex>

// Which file has which sheets: the user is asked before a file gets those of another one, and before one comes twice.
// Scripts aren't. Several threads may save them at the same time.

static std::mutex turn;

// One file has many names. A schematic without a file has none.
static QString placeOf(const QString& file) {
    if (file.isEmpty()) return file;
    const QFileInfo info(file);
    // canonicalFilePath() is empty for a file that doesn't exist, so that one goes by its absolute
    // path.
    return info.exists() ? info.canonicalFilePath() : info.absoluteFilePath();
}

template <class Wanted>
static QStringList namesOf(const sheetList* first, Wanted isWanted) {
    const std::lock_guard guard(turn);
    QStringList names;
    for (const sheetList* node = first; node; node = node->nextSheet)
        if (isWanted(*node)) names += node->thisSheet->sheetName;
    return names;
}

void schematicDesign::newSheetsAreIn(const QString& file) {
    const QString place = placeOf(file);
    const std::lock_guard guard(turn);
    for (sheetList* node = firstSheet; node; node = node->nextSheet) {
        if (!node->files.isEmpty()) continue;
        node->files += place;
        node->opening = openings;
    }
}

// Those that the file had before, or has a second time, are others by now: nobody mixes them with these unasked.
void schematicDesign::sheetsCameFrom(const QString& file) {
    openings++;
    {
        const QString place = placeOf(file);
        const std::lock_guard guard(turn);
        // A node left without files gets an empty string, or newSheetsAreIn() would take it for a
        // new one and give it this file again.
        for (sheetList* node = firstSheet; node; node = node->nextSheet)
            if (node->files.removeAll(place) && node->files.isEmpty()) node->files += QString();
    }
    newSheetsAreIn(file);
}

void schematicDesign::sheetsAreIn(const QString& file, const sheet* only) {
    const QString place = placeOf(file);
    const std::lock_guard guard(turn);
    for (sheetList* node = firstSheet; node; node = node->nextSheet) {
        if (only && node->thisSheet.get() != only) continue;
        if (node->files.isEmpty()) node->opening = openings;
        // Taken out and added again, the place moves to the end, where filesOfSheets() looks: a, b
        // becomes b, a after saving to a.
        node->files.removeAll(place);
        node->files += place;
    }
}

void schematicDesign::sheetsGoOnIn(const QString& file) {
    const QString place = placeOf(file);
    const std::lock_guard guard(turn);
    for (sheetList* node = firstSheet; node; node = node->nextSheet)
        if (node->files.contains(place))
            node->files.removeIf([&](const QString& f) { return f != place && !filegeneral::isOfBundle(f); });
}

QStringList schematicDesign::sheetsIn(const QString& file) const {
    return namesOf(firstSheet, [place = placeOf(file)](const sheetList& node) { return node.files.contains(place); });
}

static bool isStored(const sheetList& node) { return node.thisSheet->firstElement && !node.files.isEmpty(); }

// Whole openings count: if A and B came with opening 1 and only A is in the file, B isn't named,
// but a stored C of opening 2 is.
QStringList schematicDesign::sheetsBesides(const QString& file) const {
    const QString place = placeOf(file);
    QSet<int> there;
    {
        const std::lock_guard guard(turn);
        for (const sheetList* node = firstSheet; node; node = node->nextSheet)
            if (node->files.contains(place)) there += node->opening;
    }
    return namesOf(firstSheet,
                   [&there](const sheetList& node) { return isStored(node) && !there.contains(node.opening); });
}

bool schematicDesign::isOnlyIn(const QString& file) const {
    if (isEmptyLink(file) || files.changedElsewhere(file)) return false;
    const bool isOwn = QFileInfo(file) == QFileInfo(files.own()) || !sheetsIn(file).isEmpty();
    return !QFileInfo::exists(file) || (isOwn && sheetsBesides(file).isEmpty());
}

QStringList schematicDesign::filesOfSheets(const QString& own) const {
    const auto isOutside = [place = placeOf(own)](const sheetList& node) {
        return isStored(node) && !node.files.contains(place);
    };
    if (namesOf(firstSheet, isOutside).isEmpty()) return own.isEmpty() ? QStringList() : QStringList(own);
    QStringList files;
    const std::lock_guard guard(turn);
    for (const sheetList* node = firstSheet; node; node = node->nextSheet)
        if (const QString last = node->files.value(node->files.size() - 1); !last.isEmpty() && !files.contains(last))
            files += last;
    // The own file goes last, spelled as the caller gave it.
    if (files.removeAll(placeOf(own))) files += own;
    return files;
}
