/*
 * Sets up the runs for painting, with no cell while scriptLocks is set.
 */
#include "design/onPicture.h"

#include "design/layoutDesign.h"

onPicture::onPicture(layoutDesign& design) : runs(*design.resting, design.scriptLocks ? nullptr : design.currentCell) {}
