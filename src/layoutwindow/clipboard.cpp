#include "design/command.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "render/paintPixmapThread.h"

#include <QApplication>
#include <QBuffer>
#include <QClipboard>
#include <QMimeData>

// The selection for other windows of this program, and a picture of the view for all others.

static constexpr char selectionFormat[] = "application/maskwerk";

static QByteArray png(const QImage& picture) {
    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QIODevice::WriteOnly);
    picture.save(&buffer, "PNG");
    return bytes;
}

void razive::clipboardCopy() {
    warnNoSelectedElements();
    if (!drawing->mutexReadTryLock()) return;
    auto* data = new QMimeData;
    drawing->writeMimeData(data);
    drawing->mutexReadUnlock();
    data->setData("image/png", png(drawing->paintThread->getImage()));
    QApplication::clipboard()->setMimeData(data);
}

void razive::clipboardPaste() {
    const QMimeData* data = QApplication::clipboard()->mimeData();
    const bool ours = data && data->hasFormat(selectionFormat);
    if (!drawing->mutexChangeGuiTryLock()) return;
    if (ours) {
        drawing->prepareUndo();
        drawing->readMimeData(data);
        drawing->recountSelect();
    }
    drawing->setModifyChanged();
    drawing->mutexChangeUnlock();
    if (!ours) return;
    drawing->paint();
    cellsUpdate();
}
