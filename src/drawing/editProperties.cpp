#include "drawing/editProperties.h"

#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "design/recording.h"
#include "drawing/drawingField.h"
#include "drawing/modes/tracking.h"
#include "fileio/macroDump.h"

#include <utility>

// What the element has become lies behind it, and goes to the front of the cell, where a recording can put it too.
static void replace(drawingField& d, elementList* node, elementList* behind, const onElement& recorded) {
    cell* c = d.currentCell;
    QList<element*> results;
    for (elementList* n = node->nextElement; n != behind;) {
        if (n->thisElement) results.prepend(n->thisElement);
        delete std::exchange(n, n->nextElement);
    }
    node->nextElement = behind;
    d.macroAddEdit(recorded("razive->drawing->currentCell->deleteElement(e);"));
    c->deleteElement(node->thisElement);
    const elementList* others = c->firstElement;
    for (element* e : results) c->addElement(e);
    if (d.macroRecording && !results.isEmpty())
        d.macroAddEdit(addingStatement(d, "razive->drawing->currentCell", c->firstElement, others));
}

void editProperties(drawingField& d, elementList* node, bool details) {
    if (!node || !node->thisElement) return;
    // Behind the wait cursor that the lock has asked for.
    QMetaObject::invokeMethod(
        &d, [&d] { d.setCursor(Qt::ForbiddenCursor); }, Qt::QueuedConnection);
    d.hoverFrozen = true;
    element* e = node->thisElement;
    if (!e->depend()) refusesEdits(d, *e);  // people look up values there, but OK is grey
    elementList* const behind = node->nextElement;
    const auto content = [&] { return std::pair(valueStatements(d, e), e->getPoints()); };
    const auto before = content();
    const onElement recorded(d, e);
    const QList<propertyItem> attributes = e->properties;
    d.prepareUndo();
    if (e->showProperties(node, &d, details)) {
        replace(d, node, behind, recorded);
    } else {
        if (content() != before) d.macroAddEdit(recorded(valueStatements(d, e), e->getPoints()));
        if (e->properties.list() != attributes) d.tellNotRecorded();
    }
    if (!d.dropIdleEdit()) d.setModifyChanged();
    d.hoverFrozen = false;
    d.hoverNode = nullptr;
}
