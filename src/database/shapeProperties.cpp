/*
 * Turns a numeric result into a change of the element list. propertiesDone handles codes 1 and 2
 * itself and passes higher ones to the convertBehind of the shape, which inserts the converted
 * shape behind node and reports whether there was one.
 */
#include "database/box.h"
#include "database/elementList.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"

// A null e, from a conversion that gave nothing, leaves the list as it was and yields false.
static bool insertBehind(elementList* node, element* e) {
    if (e) node->insert(e);
    return e;
}

// Accepting yields false; true means deleted or converted.
bool layerElement::propertiesDone(elementList* node, int result) {
    enum { accepted = 1, deleted = 2 };
    if (result == accepted) clean();
    return result == deleted || (result > deleted && convertBehind(node, result));
}

bool box::convertBehind(elementList* node, int result) {
    enum { toPolygon = 3, toPath };
    if (result == toPolygon) return insertBehind(node, convertToPolygon());
    return result == toPath && insertBehind(node, convertToPath(nullptr));
}

bool path::convertBehind(elementList* node, int result) {
    switch (result) {
        case 3:
            return insertBehind(node, convertToPolygon());
        case 4:
            return insertBehind(node, closeToPolygon());
        case 5:
            return insertBehind(node, convertToPath(nullptr));
        case 6:
            return insertBehind(node, convertToLines(node));
    }
    return false;
}

bool polygon::convertBehind(elementList* node, int result) {
    enum { toBox = 3, toPaths };
    if (result == toBox) return insertBehind(node, convertToBox());
    return result == toPaths && insertBehind(node, convertToPath(node));
}

bool txt::convertBehind(elementList* node, int result) {
    enum { toPolygons = 3 };
    elementList* letters = result == toPolygons ? convertText() : nullptr;
    if (!letters) return false;
    // The whole chain is spliced in: node, B with letters a, c becomes node, a, c, B.
    elementList* last = letters;
    while (last->nextElement) last = last->nextElement;
    last->nextElement = std::exchange(node->nextElement, letters);
    return true;
}
