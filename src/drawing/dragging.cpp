#include "database/cell.h"
#include "database/clipboardFormat.h"
#include "database/element.h"
#include "database/elementList.h"
#include "database/knownRows.h"
#include "design/cellSearch.h"
#include "design/command.h"
#include "design/commandLock.h"
#include "drawing/drawingField.h"
#include "drawing/modes/gesture.h"
#include "layoutwindow/changeSelection.h"

#include <QDrag>
#include <QDragEnterEvent>
#include <QDropEvent>
#include <QGuiApplication>
#include <QMimeData>
#include <QPixmap>
#include <QPointer>

using namespace clipboardFormat;

// The selection on its way to another window by the mouse.

namespace {

// Is written when somebody takes it: a button that is held for long begins a drag, too.
class draggedSelection : public QMimeData {
 public:
    explicit draggedSelection(drawingField* d) : drawing(d) {}
    QStringList formats() const override { return {mimeType, unitType, propertiesType, layersType, pictureType}; }

 protected:
    QVariant retrieveData(const QString& format, QMetaType) const override {
        if (written.formats().isEmpty() && drawing) {
            const commandLock lock(*drawing, commandLock::looking);
            if (lock) memorySuffices([this] { drawing->writeMimeData(&written); });
        }
        return written.data(format);
    }

 private:
    const QPointer<drawingField> drawing;  // the window can be closed meanwhile
    mutable QMimeData written;
};

}  // namespace

static bool hasSelection(drawingField& d) {
    const commandLock lock(d, commandLock::looking);
    if (lock)
        for (elementList* n : selectedNodes(d.currentCell))
            if (n->thisElement->select) return true;
    return false;
}

// Called while the left button is held long or has moved far.
void drawingField::startDrag() {
    if (dragActive || mouseButtons != Qt::LeftButton || QGuiApplication::mouseButtons() != Qt::LeftButton) return;
    if (mode == modes::path) {  // a path follows the pointer from now on
        pressState = 1;
        return;
    }
    if (mouseMoveFunction()) return;
    if (!search->isDone()) return dragTimer.start();
    if (!hasSelection(*this)) return;
    QDrag* drag = new QDrag(this);
    drag->setMimeData(new draggedSelection(this));
    drag->setPixmap(QPixmap(":/raziveIcon"));
    dragActive = true;
    const QPointer<drawingField> alive(this);  // the window can be closed meanwhile
    const bool dropped = drag->exec(Qt::CopyAction) == Qt::CopyAction;
    if (!alive) return;
    dragActive = false;
    letGo(*this);  // the release went to the drag
    if (!dropped || step != 1) return;
    startOver(*this);  // the press was no click
    setMouseHelp();
}

void drawingField::dragEnterEvent(QDragEnterEvent* event) {
    if (event->source() == this || !event->mimeData()->hasFormat(mimeType)) return event->ignore();
    event->setDropAction(Qt::CopyAction);
    event->accept();
}

void drawingField::dropEvent(QDropEvent* event) {
    event->ignore();
    if (event->source() == this || !event->mimeData()->hasFormat(mimeType)) return;
    if (!pasteSelection(*this, *event->mimeData(), true)) return;
    event->setDropAction(Qt::CopyAction);
    event->accept();
}
