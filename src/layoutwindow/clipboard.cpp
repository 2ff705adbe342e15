#include "design/command.h"
#include "design/onSelection.h"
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
    auto data = std::make_unique<QMimeData>();
    const auto copy = [&] {
        drawing->writeMimeData(data.get());
        data->setData("image/png", png(drawing->paintThread->getImage()));
    };
    bool copied = false;
    if (const onSelection lock(*drawing, onSelection::looking); lock) copied = memorySuffices(copy);
    if (copied) QApplication::clipboard()->setMimeData(data.release());
}

void razive::clipboardPaste() {
    const QMimeData* data = QApplication::clipboard()->mimeData();
    if (!data || !data->hasFormat(selectionFormat)) return;
    if (changeDesign(
            *drawing, [&] { drawing->readMimeData(data); }, {}, reach::nothing))
        cellsUpdate();
}
