/*
 * Carries out what a properties dialog returned for a reference or an array. New elements go into
 * the chain right behind the node of the old one, and true tells the caller that the node was
 * dealt with, beyond a plain change.
 */
#include "database/cellEditing.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "geometry/extent.h"
#include "geometry/pointSum.h"

static void insertBehind(elementList* node, elementList* chain) {
    if (!chain) return;
    elementChain::lastOf(chain)->nextElement = node->nextElement;
    node->nextElement = chain;
}

bool cellref::propertiesDone(elementList* node, int result) {
    enum { deleted = 2, flattened = 3, madeArray = 4 };
    if (result == deleted) return true;
    if (result == flattened) {
        // flatSelect returns nothing for a reference that isn't selected.
        select = true;
        insertBehind(node, flatSelect());
        return true;
    }
    if (result != madeArray) return false;

    extent contents;
    minimum(&contents.lower);
    maximum(&contents.upper);
    if (contents.isEmpty()) return false;
    // Two by two, as far apart as the cell is large here.
    auto* array = new cellrefArray(refCell, pos, sum(pos, difference(contents.upper, contents.lower)), 2, 2);
    array->trans = trans;
    insertBehind(node, new elementList(array));
    return true;
}

bool cellrefArray::propertiesDone(elementList* node, int result) {
    enum { accepted = 1, deleted = 2, flattened = 3 };
    if (result == accepted) clean();
    if (result == flattened) {
        // Asked first, because flatSelect would return null and the array would count as flattened
        // with nothing in its place.
        if (tooManyToFlatten()) return false;
        select = true;
        insertBehind(node, flatSelect());
    }
    return result == deleted || result == flattened;
}
