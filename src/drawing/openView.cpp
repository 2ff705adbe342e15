#include "database/cell.h"
#include "database/cellList.h"
#include "drawing/drawingField.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "openaccess/oaAPI.h"
#include "setup/setup.h"

#include <cstdio>

// Without the plug-in the bridge only tells the user so, and the open design stays.
void drawingField::openView(QString lib, QString cell, QString view) {
    if (!oaAPI::available()) {
        oaAPI::raziveLoad(lib, cell, view, this);
        return;
    }
    fileType.clear();
    deleteAllCell();
    oaAPI::raziveLoad(lib, cell, view, this);
    finishOpening();
}

// After a design was read: something is shown, fits the canvas and counts as saved.
void drawingField::finishOpening() {
    if (!firstCell) addCell();
    if (!currentCell) currentCell = firstCell->thisCell;
    firstCell->paintInfoClear();
    const bool painted = paintEnabled.exchange(false);
    scaleFull();
    paintEnabled = painted;
    setModifySaved();
    if (setup::autoDisableUnusedLayers) layers::disableUnusedLayers(this);
    emit selectReset();
    emit currentCellChanged();
    if (razive::debug) std::puts("Open complete");
}
