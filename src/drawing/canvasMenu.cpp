#include "drawing/canvasMenu.h"

#include "app/helpWindow.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/elementList.h"
#include "design/commandLock.h"
#include "drawing/drawingField.h"
#include "drawing/modes/tracking.h"
#include "drawing/showPlace.h"
#include "layoutwindow/razive.h"

#include <QCursor>
#include <QMenu>
#include <QPointer>

#include <utility>

namespace {

// What the menu depends on, read in one go. A busy design gives the shortest menu.
struct situation {
    bool selected = false, hovered = false;
    bool shapes = false;      // something with an area
    bool references = false;  // a placed cell to flatten
    bool convertible = false;
    bool hoveredCell = false;
    bool isPast = false;   // another shape is clicked than those that are selected
    bool deletes = false;  // something, and nobody deletes what he can't see
    bool inPlace = false, hasPrevious = false;
    bool advanced = !razive::basicMode;

    explicit situation(drawingField& d) {
        const commandLock lock(d, commandLock::looking);
        if (!lock) return;
        elementCount n = d.currentCell->countSelect();
        element* e = d.hoverNode ? d.hoverNode->thisElement : nullptr;
        const bool inView = showsSelection(d);
        isPast = n.elements() > 0 && pointsPastSelection(d);
        if (isPast && !inView) n = {};  // the commands are about what was clicked
        hovered = e;
        hoveredCell = e && e->depend();
        selected = n.elements() > 0;
        deletes = selected ? inView : hovered;
        shapes = n.boxes + n.polygons + n.paths > 0 || (e && (e->isPolygon() || e->isPath() || e->isBox()));
        references = n.cellrefs + n.cellrefArrays > 0 || hoveredCell;
        convertible = n.paths + n.texts > 0;
        inPlace = !d.editInPlaceStack.isEmpty();
        hasPrevious = !d.previousCell.isEmpty() && d.previousCell != d.currentCell->cellName && !inPlace;
    }
};

// Marks the clicked shape while the entry that takes it is active. No signal tells that none is any more, but the menu
// is painted anew.
class canvasMenu : public QMenu {
 public:
    explicit canvasMenu(drawingField& d) : canvas(&d) {
        connect(this, &QMenu::aboutToHide, this, [this] { mark(false); });  // before the entry's dialog
    }

    QAction* takesClicked = nullptr;

 protected:
    void paintEvent(QPaintEvent* e) override {
        QMenu::paintEvent(e);
        mark(takesClicked && activeAction() == takesClicked);
    }

 private:
    void mark(bool isMarked) {
        if (canvas && std::exchange(canvas->hoverInMenu, isMarked) != isMarked) canvas->update();
    }

    const QPointer<drawingField> canvas;
};

}  // namespace

void openCanvasMenu(drawingField& d) {
    findHovered(d, everything);
    const situation s(d);
    const bool any = s.selected || s.hovered, more = s.advanced;
    const auto remove = s.isPast ? &drawingField::contextDeleteHovered : &drawingField::contextDelete;
    const struct {
        bool shown;
        int topic;  // of the icon, and of the text where none is given
        const char* text;
        void (drawingField::*slot)();
    } entries[] = {
        {s.hovered, 23, nullptr, &drawingField::contextProperties},
        {any, 13, QT_TRANSLATE_NOOP("drawingField", "Move/Scale"), &drawingField::contextMoveScale},
        {any, 12, QT_TRANSLATE_NOOP("drawingField", "Copy/Move"), &drawingField::contextCopyMove},
        {any && more, 53, nullptr, &drawingField::contextGroup},
        {s.references && more, 97, nullptr, &drawingField::contextFlat},
        {any && more, 16, nullptr, &drawingField::contextRotate},
        {any && more, 17, nullptr, &drawingField::contextMirror},
        {any, 22, nullptr, remove},
        {any && more, 19, nullptr, &drawingField::contextMoveLayer},
        {s.convertible && more, 107, nullptr, &drawingField::contextToPolygon},
        {s.shapes, 74, QT_TRANSLATE_NOOP("drawingField", "Add to"), &drawingField::contextAddTo},
        {s.shapes, 77, QT_TRANSLATE_NOOP("drawingField", "Subtract from"), &drawingField::contextSubtractFrom},
        {more && s.inPlace, 224, nullptr, &drawingField::contextCellUp},
        {s.hoveredCell && more, 207, QT_TRANSLATE_NOOP("drawingField", "Cell Descent"), &drawingField::contextCellDown},
        {more && s.hasPrevious, 260, nullptr, &drawingField::contextCellPrevious},
    };
    canvasMenu menu(d);
    for (const auto& e : entries) {
        if (!e.shown) continue;
        const QString text = e.text ? drawingField::tr(e.text) : helpWindow::getMenuname(helpText(e.topic));
        QAction* const entry = menu.addAction(helpWindow::getIcon(helpText(e.topic)), text, &d, e.slot);
        if (e.slot != remove) continue;
        entry->setEnabled(s.deletes);
        if (s.isPast || !s.selected) menu.takesClicked = entry;
    }
    emit d.rightclick(&menu);
    const QPointer<drawingField> alive(&d);
    d.hoverFrozen = true;
    menu.exec(QCursor::pos());
    if (alive) d.hoverFrozen = false;
}
