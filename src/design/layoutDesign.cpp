#include "design/layoutDesign.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "setup/setup.h"

layoutDesign::layoutDesign() {
    setup::init();
    modificationDate = accessDate = QDate::currentDate();
    modificationTime = accessTime = QTime::currentTime();
    firstCell = new cellList;
    currentCell = firstCell->thisCell;
    currentCell->createdDate = currentCell->modifiedDate = modificationDate;
    currentCell->createdTime = currentCell->modifiedTime = modificationTime;
}

layoutDesign::~layoutDesign() {
    resetUndo();
    deleteAllCell();
}

void layoutDesign::setModifyAdded() {
    modifiedFlag = true;
    modifiedChanged(1);
}

void layoutDesign::setModifyChanged() {
    modifiedFlag = true;
    modifiedChanged(2);
}

void layoutDesign::setModifySaved() {
    modifiedFlag = false;
    modifiedChanged(0);
}
