#include "schematic/schematicDesign.h"

#include "schematic/sheetList.h"

#include <utility>

schematicDesign::schematicDesign() {
    currentSheet = addSheet()->thisSheet.get();
    currentSheet->sheetName = "noname";
}

schematicDesign::~schematicDesign() {
    sheetList::deleteAll(firstSheet);
    qDeleteAll(std::exchange(besideSheets, {}));
}

void schematicDesign::setModified(bool modified, int change) {
    modifiedFlag = modified;
    modifiedChanged(change);
}

void schematicDesign::setModifySaved() {
    maybeModified = false;
    setModified(false, 0);
}
void schematicDesign::setModifyAdded() { setModified(true, 1); }
void schematicDesign::setModifyChanged() { setModified(true, 2); }
void schematicDesign::setModifyByMacro() { maybeModified ? setModifyChanged() : modifiedChanged(2); }

bool schematicDesign::mutexChangeTryLock() {
    return lock.tryChange([this] { stopPainting(); });
}

bool schematicDesign::tryChangeBeside(const std::function<int()>& own) {
    return lock.tryChangeBeside(
        own, [this] { stopPainting(); }, designMutex::moment);
}

bool schematicDesign::changeInside(const std::function<void()>& work) {
    return lock.changeInside(
        work, [this] { stopPainting(); }, 500);
}

bool schematicDesign::waitForScript(bool onlyReads, const std::function<bool()>& givenUp) {
    if (onlyReads) return lock.read(givenUp);
    return lock.change([this] { stopPainting(); }, givenUp, true);
}

void schematicDesign::mutexChangeLock() {
    lock.change([this] { stopPainting(); });
}
