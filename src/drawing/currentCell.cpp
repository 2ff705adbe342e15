#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "design/cellSearch.h"
#include "design/command.h"
#include "design/commandLock.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"
#include "geometry/extent.h"
#include "setup/macroLiteral.h"

#include <functional>

// Which cell is shown and edited.

void drawingField::newCell() {
    const QString name = freeName("noname_");
    preparePreviousCell();
    setCell(addCell(name));
    showAll();
}

void drawingField::compareCell(QString name) {
    cell* other = findCell(name);
    if (!other || other == currentCell) return;
    currentCell->compare(other);
    step = 0;
    // The other cell isn't shown: what only that one has would go unnoticed.
    const auto selected = [](cell* c) {
        int count = 0;
        for (const element* e : c->elements()) count += e->select;
        return count;
    };
    const int here = selected(currentCell), there = selected(other);
    tell(here + there == 0 ? tr("no differences from %1").arg(name)
                           : tr("%1 elements only here, %2 only in %3").arg(here).arg(there).arg(name));
}

// --- commands

// The work shows another cell, and returns the statement that repeats this, or nothing. A cell that stays keeps the
// shape that is begun there.
static bool turnBy(drawingField* drawing, const std::function<QString()>& work) {
    const bool hadShape = isWholeShape(*drawing);
    {
        const commandLock lock(*drawing, commandLock::changing);
        if (!lock) return false;
        const cell* const left = drawing->currentCell;
        const QString statement = work();
        if (statement.isEmpty()) return false;
        if (drawing->currentCell != left) drawing->step = 0;
        drawing->macroAdd(statement);
    }
    drawing->search->count();
    drawing->paint();
    emit drawing->currentCellChanged();
    if (hadShape && drawing->step == 0) tellDropped(*drawing);
    return true;
}

static QString setCellStatement(const QString& name) { return "razive->drawing->setCell(" + macroLiteral(name) + ");"; }

// An empty one as large as a new one.
static bool turnToCell(drawingField& d, const QString& name) {
    if (!d.setCell(name)) return false;
    if (d.currentCell->paintedExtent().isEmpty()) d.scaleEins();
    return true;
}

bool drawingField::setCellGui(const QString& name) {
    return turnBy(this, [&] {
        if (currentCell->cellName == name && editInPlaceStack.isEmpty()) return QString();  // the history stays
        preparePreviousCell();
        turnToCell(*this, name);
        return setCellStatement(name);
    });
}

// That of the cell that it has heard of from here is no choice of the user: a cell that he edits in its place stays so.
void drawingField::followSheet(const QString& name) {
    bool isOther = false;
    if (readDesign(*this, [&] { isOther = currentCell->cellName != name; }) && isOther) setCellGui(name);
}

// What a name typed by the user means: show that cell, name an empty one so, or start a new one.
void drawingField::forceCellGui(const QString& name) {
    const auto work = [&] {
        if (currentCell->cellName == name) return QString();
        if (turnToCell(*this, name)) return setCellStatement(name);
        if (currentCell->firstElement) {
            addCell(name);
            macroAdd(onDrawing("addCell()->thisCell->cellName=" + macroLiteral(name)));
            turnToCell(*this, name);
        } else {
            currentCell->cellName = name;
            macroAdd(onDrawing("currentCell->cellName=" + macroLiteral(name)));
            setModifyChanged();
        }
        return setCellStatement(name);
    };
    if (turnBy(this, work)) emit cellsChange();
}

void drawingField::cellUpGui() {
    turnBy(this, [this] {
        if (!editInPlaceStack.isEmpty()) {
            EIP_Up();
            return setCellStatement(currentCell->cellName);
        }
        const QString left = currentCell->cellName;
        cellUp();
        if (currentCell->cellName == left) return QString();  // no cell places it
        previousCell = left;
        return onDrawing("cellUp()");
    });
}

void drawingField::contextCellUp() { cellUpGui(); }

void drawingField::setPreviousCellGui() {
    turnBy(this, [this] {
        const QString left = currentCell->cellName;
        if (!editInPlaceStack.isEmpty()) preparePreviousCell();  // back to where that began
        if (previousCell != left) turnToCell(*this, previousCell);
        previousCell = left;
        return setCellStatement(currentCell->cellName);
    });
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
    if (editInPlaceStack.isEmpty()) return;
    turnBy(this, [this] {
        EIP_Stop();
        return setCellStatement(currentCell->cellName);
    });
}

// Edits the cell under the pointer in its place.
void drawingField::contextCellDown() {
    turnBy(this, [this] {
        element* reference = hoverNode ? hoverNode->thisElement : nullptr;
        if (!reference || !reference->depend()) return QString();
        EIP_Down(reference, mousePos);
        return setCellStatement(currentCell->cellName);
    });
}
