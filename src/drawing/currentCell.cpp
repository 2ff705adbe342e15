#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "setup/macroLiteral.h"

// Which cell is shown and edited.

void drawingField::newCell() {
    const QString name = freeName("noname_");
    preparePreviousCell();
    setCell(addCell(name));
    scaleEins();
}

void drawingField::compareCell(QString name) {
    cell* other = findCell(name);
    if (!other || other == currentCell) return;
    currentCell->compare(other);
    step = 0;
}

// --- commands

static void finish(drawingField* drawing, const QString& statement) {
    drawing->step = 0;
    drawing->recountSelect();
    drawing->macroAdd(statement);
    drawing->mutexChangeUnlock();
    drawing->paint();
    emit drawing->currentCellChanged();
}

static QString setCellStatement(const QString& name) { return "razive->drawing->setCell(" + macroLiteral(name) + ");"; }

void drawingField::setCellGui(const QString& name) {
    if (!mutexChangeGuiTryLock()) return;
    if (currentCell->cellName == name && editInPlaceStack.isEmpty()) return mutexChangeUnlock();  // the history stays
    preparePreviousCell();
    setCell(name);
    finish(this, setCellStatement(name));
}

// What a name typed by the user means: show that cell, name an empty one so, or start a new one.
void drawingField::forceCellGui(const QString& name) {
    if (!mutexChangeGuiTryLock()) return;
    if (currentCell->cellName == name) return mutexChangeUnlock();
    if (!setCell(name)) {
        if (currentCell->firstElement) {
            addCell(name);
            macroAdd(onDrawing("addCell()->thisCell->cellName=" + macroLiteral(name)));
            setCell(name);
        } else {
            currentCell->cellName = name;
            macroAdd(onDrawing("currentCell->cellName=" + macroLiteral(name)));
            setModifyBeside();
        }
    }
    finish(this, setCellStatement(name));
    emit cellsChange();
}

void drawingField::cellUpGui() {
    if (!mutexChangeGuiTryLock()) return;
    if (!editInPlaceStack.isEmpty()) {
        EIP_Up();
        return finish(this, setCellStatement(currentCell->cellName));
    }
    preparePreviousCell();
    cellUp();
    finish(this, "razive->drawing->cellUp();");
}

void drawingField::contextCellUp() { cellUpGui(); }

void drawingField::setPreviousCellGui() {
    if (!mutexChangeGuiTryLock()) return;
    const QString left = currentCell->cellName;
    setCell(previousCell);
    previousCell = left;
    finish(this, setCellStatement(currentCell->cellName));
}

void drawingField::contextCellPrevious() { setPreviousCellGui(); }

void drawingField::preparePreviousCell() {
    if (editInPlaceStack.isEmpty()) {
        previousCell = currentCell->cellName;
        return;
    }
    previousCell = editInPlaceStack.first().parentName;
    EIP_Reset();
}

void drawingField::EIP_StopGui() {
    if (editInPlaceStack.isEmpty() || !mutexChangeGuiTryLock()) return;
    EIP_Stop();
    finish(this, setCellStatement(currentCell->cellName));
}

// Edits the cell under the pointer in its place.
void drawingField::contextCellDown() {
    if (!mutexChangeTryLock()) return;
    element* reference = hoverNode ? hoverNode->thisElement : nullptr;
    if (!reference || !reference->depend()) return mutexChangeUnlock();
    EIP_Down(reference);
    finish(this, setCellStatement(currentCell->cellName));
}
