#pragma once

#include "database/element.h"
#include "database/elementList.h"
#include "render/raziveImagePainter.h"

#include <limits>
#include <optional>
#include <vector>

inline elementList* skip(elementList* node, quint64 count) {
    for (; node && count > 0; count--) node = node->nextElement;
    return node;
}

// What can be seen of a cell and a little more, in portions, when that is a small part of it and known without a look
// at the rest.
std::optional<std::vector<std::vector<chainPart>>> closeUpOf(cell* c, raziveImagePainter* painter);

// Paints an element, or its marks, as the colour mode wants.
inline void paintElement(element* e, raziveImagePainter* painter) {
    if (painter->colorMode == raziveImagePainter::allSelected)
        e->paintSelected(painter);
    else if (painter->colorMode != raziveImagePainter::selectionOnly)
        e->paint(painter);
    else if (e->hasSelection())
        e->paintSelect(painter);
}

// Paints a run of a cell's elements and returns the node behind it. Millions of elements lie scattered in memory, so
// the next ones are fetched while one is drawn.
inline elementList* paintRun(elementList* node, raziveImagePainter* painter,
                             int count = std::numeric_limits<int>::max()) {
    for (; node && count > 0; count--) {
        elementList* next = node->nextElement;
        if (next) {
            __builtin_prefetch(next->nextElement);
            __builtin_prefetch(next->thisElement);
        }
        if (node->thisElement) paintElement(node->thisElement, painter);
        node = next;
    }
    return node;
}
