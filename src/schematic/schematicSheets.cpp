/*
 * Manages the sheets of a schematic, a linked list from firstSheet on, and ties placed devices to
 * the blocks that some sheets stand for. Lookups walk the list from the front, so of two sheets
 * with one name the earlier one is found. Blocks therefore get distinct names before devices are
 * bound to them by name. When a single sheet is deleted, the undo steps, the step of a macro run
 * and currentSheet let go of it before it is destroyed.
 */
#include "components/component.h"
#include "components/components.h"
#include "components/designFolder.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"

#include <QFileInfo>

#include <algorithm>
#include <utility>
#include <vector>

sheetList* schematicDesign::addSheet() {
    // The walk goes over the links, not the nodes, so an empty list needs no case of its own: end
    // is then firstSheet itself.
    sheetList** end = &firstSheet;
    while (*end) end = &(*end)->nextSheet;
    *end = new sheetList;
    (*end)->home = (*end)->thisSheet->home = this;
    return *end;
}

// What it was before has gone, with its history: the layout cell of that must not follow.
sheet* schematicDesign::blankSheet() {
    // Only a sheet with neither elements nor a component is used again; otherwise a new one goes
    // to the end of the list, and currentSheet stays.
    if (currentSheet->firstElement || currentSheet->subComponent) return addSheet()->thisSheet.get();
    resetUndo();
    for (sheetList* node = firstSheet; node; node = node->nextSheet)
        if (node->thisSheet.get() == currentSheet) node->files.clear();
    currentSheet->sheetName.clear();
    currentSheet->toldName.clear();
    return currentSheet;
}

static sheet* named(const sheetList* first, const QString& name) {
    for (const sheetList* node = first; node; node = node->nextSheet)
        if (node->thisSheet->sheetName == name) return node->thisSheet.get();
    return nullptr;
}

bool schematicDesign::existSheetname(QString name) { return named(firstSheet, name); }
sheet* schematicDesign::findSheet(const QString& name) const { return named(firstSheet, name); }

// Files may have thousands of sheets that need one: nothing is allocated for each.
QString schematicDesign::freeName(const QString& stem) {
    // One slot for each sheet and one for 0 are enough, as N sheets can't take more than N
    // numbers. With s1, s2 and s4, slots 1 and 2 are taken, 4 is out of range, and s3 is free.
    // With s1, s2 and s3 the search runs to the end, which gives s4.
    std::vector<bool> taken(1);
    for (const sheetList* node = firstSheet; node; node = node->nextSheet) taken.push_back(false);
    for (const sheetList* node = firstSheet; node; node = node->nextSheet) {
        const QString& name = node->thisSheet->sheetName;
        if (!name.startsWith(stem)) continue;
        const QStringView number = QStringView(name).sliced(stem.size());
        // Text that is no number yields 0, and so does one with a leading zero: s01 doesn't take
        // s1.
        const std::size_t n = number.startsWith(u'0') ? 0 : number.toUInt();
        if (n < taken.size()) taken[n] = true;
    }
    taken[0] = true;
    return stem + QString::number(std::find(taken.begin(), taken.end(), false) - taken.begin());
}

static bool isBlock(const sheet* s) {
    return s->subComponent && s->subComponent->getLibrary() == components::internalLibrary;
}

sheet* schematicDesign::findBlock(const QString& name) const {
    for (const sheetList* node = firstSheet; node; node = node->nextSheet)
        if (sheet* s = node->thisSheet.get(); isBlock(s) && s->subComponent->getName() == name) return s;
    return nullptr;
}

void schematicDesign::nameBlocks() {
    // All names are gathered before any block is renamed, so a new name can't meet that of a later
    // sheet. Of amp, amp and amp_1, the second amp finds amp_1 taken and becomes amp_2.
    QSet<QString> taken;
    QList<component*> twins;
    for (const sheetList* node = firstSheet; node; node = node->nextSheet) {
        if (!isBlock(node->thisSheet.get())) continue;
        component* const block = node->thisSheet->subComponent;
        const QString name = block->getName();
        if (taken.contains(name)) twins += block;
        taken += name;
    }
    QHash<QString, int> last;
    for (component* block : std::as_const(twins)) {
        // The count goes on for further twins of the same name, instead of trying from 1 again.
        int& n = last[block->getName()];
        QString name;
        do name = block->getName() + '_' + QString::number(++n);
        while (taken.contains(name));
        taken += name;
        components::rename(block, name, components::internalLibrary);
    }
}

static bool wasIn(const component* c, const QString& library) {
    QReadLocker guard(&component::lock);
    const QString former = c->origin.formerLibrary;
    guard.unlock();
    return components::isSameLib(former, library);
}

// Another schematic may have a block of the same name, which isn't meant. One that was deleted in a library is the
// schematic's own when it is made again.
bool schematicDesign::bind(componentPlacement* device) const {
    const component* const before = device->comp;
    device->findMissing();
    if (device->isMissing())
        if (const sheet* block = findBlock(device->getParameter("name"));
            block && wasIn(block->subComponent, device->getParameter("lib")))
            device->replaceMissing(block->subComponent);
    // A block counts only if a sheet of this design has it. The name decides, and a device whose
    // block isn't found here loses its component.
    if (device->comp && device->comp->getLibrary() == components::internalLibrary) {
        if (const sheet* block = findBlock(device->comp->getName()))
            device->comp = block->subComponent;
        else
            device->loseComponent();
    }
    return device->comp != before;
}

void schematicDesign::bindBlocks() {
    // Names must differ first, since findBlock stops at the first match.
    nameBlocks();
    forDevices([this](componentPlacement& device) { bind(&device); });
}

QSet<component*> schematicDesign::bindMissing() {
    QSet<component*> found;
    const designFolder folder(files.own());
    forDevices([&](componentPlacement& device) {
        const bool isBlock = device.comp && device.comp->getLibrary() == components::internalLibrary;
        // Devices that show a block are passed over. The others are reported only if bind gave
        // them another component, so one that stays missing isn't.
        if (!isBlock && bind(&device)) found += device.comp;
    });
    return found;
}

QSet<component*> schematicDesign::takeFrom(const QString& library) {
    QSet<component*> taken;
    designFolder folder(files.own());
    if (!folder.holds(library)) return taken;
    forDevices([&](componentPlacement& device) {
        const QString before = device.comp ? device.comp->getLibrary() : QString();
        // Only the same file name in another folder counts: old/parts gives way to new/parts,
        // old/other doesn't. A device without a component has an empty path here and leaves before
        // comp is used.
        if (before == library || QFileInfo(before).fileName() != QFileInfo(library).fileName()) return;
        component* const nearest = components::findPlaced(device.comp->getName(), library);
        // What the nearer library lacks stays with the component that it has.
        if (!nearest) return;
        device.comp = nearest;
        device.takeParameters();
        taken += nearest;
    });
    return taken;
}

void schematicDesign::setSheet(QString name) {
    if (sheet* s = named(firstSheet, name)) return setSheet(s);
    // No sheet has the name: currentSheet stays, but its undo steps go.
    resetUndo();
    reset();
}

void schematicDesign::setSheet(sheet* s) {
    // The undo steps survive a change of sheets: revert refuses them while another sheet is shown,
    // and keep drops them at the first step there.
    reset();
    currentSheet = s;
    historyChanged();
    sheetShown();
}

void schematicDesign::deleteSheet(sheet* s) {
    sheetList** link = &firstSheet;
    while (*link && (*link)->thisSheet.get() != s) link = &(*link)->nextSheet;
    sheetList* node = *link;
    if (!node) return;
    *link = node->nextSheet;
    // A design keeps at least one sheet, and the line that shows the first one relies on it.
    if (!firstSheet) addSheet();
    if (s == remembered) resetUndo();
    if (ofMacro && s == ofMacro->current) ofMacro->step.reset();
    // This has to come before the node is deleted, because reset runs while currentSheet still
    // points to the old sheet.
    if (s == currentSheet) setSheet(firstSheet->thisSheet.get());
    delete node;
    setModifyChanged();
}

void schematicDesign::deleteCurrentSheet() { deleteSheet(currentSheet); }

// Unlike deleteSheet, this leaves an empty list and a null currentSheet.
void schematicDesign::deleteAllSheet() {
    resetUndo();
    reset();
    currentSheet = nullptr;
    sheetList::deleteAll(std::exchange(firstSheet, nullptr));
    setModifyChanged();
}

bool schematicDesign::replaceSheets(const std::function<bool()>& open) {
    reset();
    // The new content starts as unmodified; if opening fails, the old flag comes back.
    const bool wasModified = modifiedFlag.exchange(false);
    sheetList* const sheets = std::exchange(firstSheet, nullptr);
    sheet* const shown = currentSheet;
    // The function that opens finds one blank sheet as the current one, while the old list is kept
    // aside.
    currentSheet = addSheet()->thisSheet.get();
    const bool isOpen = open();
    if (!isOpen) {
        currentSheet = shown;
        modifiedFlag = wasModified;
    }
    historyChanged();
    // One of the two lists goes: the old one after success, else whatever was built meanwhile, as
    // the old one takes its place again.
    sheetList::deleteAll(isOpen ? sheets : std::exchange(firstSheet, sheets));
    return isOpen;
}
