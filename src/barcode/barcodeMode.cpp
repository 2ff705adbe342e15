/*
 * Handles the mouse for barcodes. The first click enters a corner; the second either places a code
 * in the rectangle or, with Shift, reads along a level line. Placing asks for the text, has
 * barcodeModule compute the boxes and hands them to the design together with the macro statements
 * that repeat the step.
 */
#include "barcode/barcodeMode.h"

#include "barcode/barcodeModule.h"
#include "database/cell.h"
#include "design/command.h"
#include "design/recording.h"
#include "dialogs/messageBox.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"
#include "drawing/modes/tracking.h"
#include "setup/macroLiteral.h"

#include <QPainter>

// A line to read along is level.
static QPoint levelWithFirst(const drawingField& d) { return QPoint(d.mousePos.x(), d.enteredPoint(0).y()); }

void barcodeMode::prepareOutput() {
    snapMoved(*drawing);
    if (drawing->step != 1) return tell(*drawing);
    // The pointer itself is put level, so that what is told fits the line that read uses.
    if (drawing->keyModifiers == Qt::ShiftModifier) drawing->mousePos = levelWithFirst(*drawing);
    tellFrom(*drawing, drawing->enteredPoint(0));
}

void barcodeMode::paintImage(QPainter* painter) {
    if (drawing->step != 1) return;
    const QPoint first = drawing->enteredPoint(0);
    if (drawing->keyModifiers == Qt::NoModifier)
        painter->drawRect(drawingField::makeRectPaintEvent(drawing->mousePos, first));
    if (drawing->keyModifiers == Qt::ShiftModifier) painter->drawLine(first, levelWithFirst(*drawing));
}

void barcodeMode::mousePressed() {
    const int g = gesture(*drawing, Qt::MouseButton(drawing->mouseButtons.toInt()));
    if (g == ctrlClick || g == middleClick) return startOverOrLeave(*drawing);
    if (g != click && g != shiftClick) return;
    // Without a first point Shift makes no difference: the click enters it.
    if (drawing->step != 1) return enterFirst(*drawing);
    g == click ? place() : read();
}

void barcodeMode::place() {
    // The entered point may go while the dialog is open.
    const QPoint first = drawing->enteredPoint(0), second = snapPointer(*drawing);
    if (!ask(*drawing, [this] { return module->getData(); })) return;
    // Computed before the design is changed, so a text or area that doesn't fit leaves it alone;
    // boxes has shown the reason.
    const QList<QRect> boxes = module->boxes(first, second);
    if (boxes.isEmpty()) return;
    const auto add = [&] {
        recordLayer(*drawing);
        for (const QRect& box : boxes) drawing->currentCell->addBox(box, drawing->activeLayer);
    };
    // The order matters: the kind is set and both points are entered before addBarcode, which
    // gives up without two points.
    const QStringList statements = {QString("razive->barcodeTool->%1();").arg("set" + module->getCode()),
                                    pointStatement(first), pointStatement(second),
                                    "razive->barcodeTool->addBarcode(" + macroLiteral(module->data) + ");"};
    if (!changeCurrentCell(*drawing, add, statements)) return;
    showDrawnLayer(*drawing, drawing->activeLayer);
    startOver(*drawing);
}

void barcodeMode::read() {
    snapPointer(*drawing);
    const QPoint first = drawing->enteredPoint(0), second = levelWithFirst(*drawing);
    // Cleared first, so that a lock that isn't granted ends in the same message as an unreadable
    // code.
    module->data.clear();
    if (drawing->mutexReadGuiTryLock()) {
        module->readBarcode(first, second);
        startOver(*drawing);
        drawing->mutexReadUnlock();
    }
    const QString text = module->data;
    if (text.isEmpty()) return drawing->showMessage(tr("Cannot read barcode!"));
    drawing->showMessage(text);
    letGo(*drawing);
    messageBox::information(nullptr, tr("Barcode Reader"), tr("Content of the Barcode:") + '\n' + text);
}
