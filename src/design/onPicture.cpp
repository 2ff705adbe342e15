#include "design/onPicture.h"

#include "design/layoutDesign.h"

onPicture::onPicture(layoutDesign& design)
    : runs(*design.resting, [&design] {
          return !design.scriptLocks && design.resting->areOf(design.currentCell, design.designLock.changes());
      }) {}
