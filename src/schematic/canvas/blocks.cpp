/*
 * Ties blocks, the components of the internal library, to the sheets of the schematic that places
 * them. bringBlocks() copies missing sheets from another schematic and points placements at the
 * local ones, and refused() turns down a component that would put a sheet into itself. The rest
 * finds where a block is placed, which display owns it, and which library keeps another state of
 * it. Other schematics are only tried for a read lock, so a busy one is passed over and not waited
 * for.
 */
#include "schematic/canvas/blocks.h"

#include "components/component.h"
#include "components/components.h"
#include "formats/schematic/targetSheet.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"
#include "setup/errorreport.h"

#include <QApplication>
#include <QTextStream>

#include <algorithm>

// Copies a sheet by writing it as text and reading that into a new sheet, so the two share no
// elements. The source folder isn't left to the text but set afterwards.
static sheet* copied(schematicDisplay& d, sheet& original) {
    QString text;
    QTextStream stream(&text);
    original.saveMWX(&stream);
    stream.flush();
    sheet* block = d.addSheet()->thisSheet.get();
    block->sheetName = freeSheetname(&d, original.sheetName);
    block->read(text);
    const QWriteLocker change(&component::lock);
    block->subComponent->origin.folder = original.subComponent->origin.folder;
    return block;
}

// Whether there are new sheets.
static bool bring(schematicDisplay& d, sheet& s, const schematicDisplay* from) {
    bool grown = false;
    for (sElement* e : s.elements()) {
        auto* placed = e->isDevice() ? static_cast<componentPlacement*>(e) : nullptr;
        if (!placed || !placed->comp || placed->comp->getLibrary() != components::internalLibrary) continue;
        const QString name = placed->comp->getName();
        sheet* block = d.findBlock(name);
        // The other schematic is asked only for a block that this one lacks; a local block of the
        // same name wins.
        if (sheet* original = block || !from ? nullptr : from->findBlock(name)) {
            block = copied(d, *original);
            // The copy may place further blocks of the other schematic. They are brought before
            // the netlist is built, so that it sees the local components.
            bring(d, *block, from);
            block->rebuildNetList();
            emit d.currentNetlistChange(block->sheetName, &block->netlist);
            grown = true;
        }
        // Done for blocks that were already here too. If neither schematic has the block, the
        // placement keeps its component.
        if (block) placed->comp = block->subComponent;
    }
    return grown;
}

void bringBlocks(schematicDisplay& d, schematicDisplay* from) {
    // If the lock can't be had, placements are still tied to local blocks, but nothing is copied.
    // The flag also makes sure that only a lock really taken is released.
    const bool other = from && from != &d && from->mutexReadTryLock();
    if (bring(d, *d.currentSheet, other ? from : nullptr)) emit d.sheetsChange();
    if (other) from->mutexReadUnlock();
}

void giveUpBlockNames(const schematicDisplay& d) {
    for (const sheetList* node = d.firstSheet; node; node = node->nextSheet) {
        component* const block = node->thisSheet->subComponent;
        // Only a block marked as newer that has a stored state gets its names back from there;
        // others stay as they are.
        const std::optional<component> stored = block && block->origin.isNewer ? block->stored() : std::nullopt;
        if (!stored) continue;
        const QWriteLocker change(&component::lock);
        block->razive = stored->razive;
        block->label = stored->label;
    }
}

// What a block of another schematic places is this one's own where that has the name.
static bool holdsCurrentSheet(const schematicDisplay& d, const component* block, QSet<const component*>* entered) {
    if (block && block->getLibrary() == components::internalLibrary)
        if (const sheet* own = d.findBlock(block->getName())) block = own->subComponent;
    // Blocks already entered are not searched again, which ends the recursion when sheets place
    // each other in a circle.
    if (!block || entered->contains(block)) return false;
    if (block == d.currentSheet->subComponent) return true;
    entered->insert(block);
    QReadLocker guard(&component::lock);
    // Copied so that the lock is free before the recursion takes it again: a second read lock on
    // the same thread can block forever once a writer waits in between.
    const QList<const component*> inside = block->innerSheets;
    guard.unlock();
    return std::ranges::any_of(inside, [&](const component* c) { return holdsCurrentSheet(d, c, entered); });
}

// Nobody looks into a schematic that a macro has: it may be the one.
static schematicDisplay* findOwner(const component* block, const schematicDisplay* besides, bool* isBusy) {
    if (block->getLibrary() != components::internalLibrary) return nullptr;
    for (QWidget* widget : QApplication::allWidgets()) {
        auto* const d = qobject_cast<schematicDisplay*>(widget);
        if (!d || d == besides) continue;
        if (!d->mutexReadTryLock()) {
            *isBusy = true;
            continue;
        }
        const sheet* found = d->findBlock(block->getName());
        d->mutexReadUnlock();
        // Compared by address, since several schematics may have a block of this name.
        if (found && found->subComponent == block) return d;
    }
    return nullptr;
}

// Null can also mean that the owner was busy.
schematicDisplay* ownerOf(const component* block) {
    bool isBusy = false;
    return findOwner(block, nullptr, &isBusy);
}

static bool isOutOfReach(const schematicDisplay& d, const component* block) {
    bool isBusy = false;
    // isBusy has to stand last, because findOwner() sets it.
    return block && !d.findBlock(block->getName()) && !findOwner(block, &d, &isBusy) && isBusy;
}

bool refused(const schematicDisplay& d, const component* placed) {
    QSet<const component*> entered;
    const bool isInItself = holdsCurrentSheet(d, placed, &entered);
    // A null component passes both tests and returns here, before its name is read for the report.
    if (!isInItself && !isOutOfReach(d, placed)) return false;
    const QString text = isInItself ? schematicDisplay::tr("\"%1\" was left out: it would contain itself")
                                    : schematicDisplay::tr("\"%1\" was left out: its schematic is busy");
    errorreport::showReport(text.arg(placed->getName()), d.currentSheet->sheetName, severity::error);
    return true;
}

static QList<componentPlacement*> placementsOn(const sheet& s, const component* block) {
    QList<componentPlacement*> placed;
    for (sElement* e : s.elements())
        if (e->isDevice() && static_cast<componentPlacement*>(e)->comp == block)
            placed += static_cast<componentPlacement*>(e);
    return placed;
}

QList<componentPlacement*> placementsOf(const component* block, const schematicDisplay& d) {
    QList<componentPlacement*> placed;
    for (const sheetList* node = d.firstSheet; node; node = node->nextSheet)
        placed += placementsOn(*node->thisSheet, block);
    return placed;
}

// Each place reads as sheet name, slash, device name.
QStringList placesOf(const component* block, const schematicDisplay& d) {
    QStringList places;
    for (const sheetList* node = d.firstSheet; node; node = node->nextSheet)
        for (const componentPlacement* placed : placementsOn(*node->thisSheet, block))
            places += node->thisSheet->sheetName + '/' + placed->devicename;
    return places;
}

// A block that has moved to a library is one of the schematic's own again when that is opened another time: an old copy
// of the file must not change what others place.
static QString libraryWithCopyOf(const component* block) {
    for (const QString& library : components::getLibs()) {
        const component* const copy = components::findComponent(block->getName(), library);
        if (!copy || copy == block || copy->getLibrary() == components::internalLibrary) continue;
        const QReadLocker guard(&component::lock);
        // The same name isn't enough; the description must match as well to count as a copy.
        if (copy->description == block->description) return library;
    }
    return {};
}

static QString libraryWithOlder(const component* block) {
    const QString own = block->getLibrary();
    if (own == components::internalLibrary) return libraryWithCopyOf(block);
    // Deleted and OpenAccess libraries are left out, so a component of theirs never gets the
    // message.
    const bool isInFile = own != components::deletedLibrary && !components::isOpenAccess(own);
    return isInFile && !block->origin.isNewer ? block->getLibraryBase() : QString();
}

// Empty when there is nothing to tell, also for a null block.
QString keptByLibrary(const component* block) {
    const QString library = block ? libraryWithOlder(block) : QString();
    return library.isEmpty() ? library
                             : schematic::tr("Changed in this schematic only. The library %1 keeps its component %2.")
                                   .arg(library, block->getName());
}
