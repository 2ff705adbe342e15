/*
 * Finds sheets that have changed since they were last read or saved, by comparing hashes of their
 * content. remember files the hash under the name of the sheet's view, and othersOf computes it
 * again for the sheets that aren't current.
 */
#include "openaccess/sheetOrigin.h"

#include "components/component.h"
#include "components/components.h"
#include "openaccess/oaView.h"
#include "schematic/sElement.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"

static oaView viewOf(const sheet* s) {
    oaView origin{{}, {}, "schematic", {}};
    origin.takeFrom(s->properties);
    return origin;
}

// What the schematic alone knows of the sheet's component, whose texts follow from the sheet.
static std::size_t blockOf(const sheet* s) {
    if (!s->isBlock()) return 0;
    QReadLocker guard(&component::lock);
    // Copied under the lock, so that the texts can be dropped and hashed without holding it.
    component c = *s->subComponent;
    guard.unlock();
    // A fixed value while the flag stands; the hash changes when saveBlock clears it.
    if (c.origin.isNewer) return 1;
    if (c.library != components::internalLibrary) return 0;
    c.netlists.clear();
    c.models.clear();
    return c.state();
}

// Ports go out with the names of their nets.
static std::size_t contentOf(const sheet* s) {
    const std::unique_ptr<sheet> nets = s->copy();
    nets->rebuildNetList();
    QStringList records;
    for (const sElement* e : nets->elements()) records += e->write();
    // Sorted, so that the order of the elements makes no difference.
    records.sort();
    return qHashMulti(0, records, blockOf(s));
}

void sheetOrigin::remember(schematicDesign* design, const sheet* s, bool isWhole) {
    design->files.rememberContent(viewOf(s).name(), isWhole ? contentOf(s) : 0);
}

sheetOrigin::others sheetOrigin::othersOf(const schematicDesign* design) {
    others found;
    for (const sheetList* node = design->firstSheet; node; node = node->nextSheet) {
        const sheet* const s = node->thisSheet.get();
        const bool isNew = s->properties.isEmpty();
        // A sheet without properties has no view yet, and counts only if something is drawn on it.
        if (s == design->currentSheet || (isNew && !s->firstElement)) continue;
        const oaView v = viewOf(s);
        const bool wasSaved = !isNew && design->files.hasContent(v.name(), contentOf(s));
        // When the content matches but the view doesn't, the sheet is listed as well, and areLost
        // is set.
        if (wasSaved && v.isAsKnownTo(design->files)) continue;
        found.unsaved += s->sheetName;
        found.areLost |= wasSaved;
    }
    return found;
}
