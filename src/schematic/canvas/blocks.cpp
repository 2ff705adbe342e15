#include "schematic/canvas/blocks.h"

#include "components/component.h"
#include "components/components.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"

#include <QApplication>
#include <QTextStream>

static sheet* copied(schematicDisplay& d, sheet& original) {
    QString text;
    QTextStream stream(&text);
    original.saveMWX(&stream);
    stream.flush();
    sheet* block = d.addSheet()->thisSheet.get();
    block->sheetName = d.existSheetname(original.sheetName) ? d.freeName(original.sheetName + '_') : original.sheetName;
    block->read(text);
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
        if (sheet* original = block || !from ? nullptr : from->findBlock(name)) {
            block = copied(d, *original);
            bring(d, *block, from);
            block->rebuildNetList();
            grown = true;
        }
        if (block) placed->comp = block->subComponent;
    }
    return grown;
}

void bringBlocks(schematicDisplay& d, schematicDisplay* from) {
    const bool other = from && from != &d && from->mutexReadTryLock();
    if (bring(d, *d.currentSheet, other ? from : nullptr)) emit d.sheetsChange();
    if (other) from->mutexReadUnlock();
}

schematicDisplay* ownerOf(const component* block) {
    if (block->getLibrary() != components::internalLibrary) return nullptr;
    for (QWidget* widget : QApplication::allWidgets())
        if (auto* d = qobject_cast<schematicDisplay*>(widget); d && d->mutexReadTryLock()) {
            const sheet* found = d->findBlock(block->getName());
            d->mutexReadUnlock();
            if (found && found->subComponent == block) return d;
        }
    return nullptr;
}
