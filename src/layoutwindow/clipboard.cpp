#include "app/guiWorkThread.h"
#include "design/command.h"
#include "design/onSelection.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "render/paintPixmapThread.h"

#include <QApplication>
#include <QBuffer>
#include <QClipboard>
#include <QMimeData>

#include <memory>
#include <new>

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

// The clipboard may change meanwhile, so the worker has a copy.
static void pasteBesideTheWindow(razive* window, const QMimeData& data) {
    const auto copy = std::make_shared<QMimeData>();
    for (const QString& format : data.formats())
        if (format.startsWith(selectionFormat)) copy->setData(format, data.data(format));
    const auto paste = [copy, drawing = window->drawing] {
        drawing->prepareUndoOfAddition();
        wholeOrNothing(*drawing, [&] { drawing->readMimeData(copy.get()); });
    };
    window->workThread->startOperation(operations::paste, paste);
}

void razive::clipboardPaste() {
    const QMimeData* data = QApplication::clipboard()->mimeData();
    if (!data || !data->hasFormat(selectionFormat)) return;
    constexpr qsizetype large = 1'000'000;
    if (data->data(selectionFormat).size() > large) return pasteBesideTheWindow(this, *data);
    if (changeDesign(
            *drawing, [&] { drawing->readMimeData(data); }, {}, reach::nothing))
        cellsUpdate();
}
