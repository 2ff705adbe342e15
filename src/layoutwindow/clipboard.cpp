/*
 * Carries the selection to the system clipboard and back. A copy takes a snapshot while the design
 * can be read; the worker writes out a large one, and a small one is written at once. Either way
 * the finished data is handed over on the GUI thread. A weak pointer to the newest snapshot links
 * both directions: a copy that was overtaken is dropped, and pasting is refused while the snapshot
 * is still alive.
 */
#include "app/guiWorkThread.h"
#include "database/clipboardFormat.h"
#include "design/command.h"
#include "drawing/drawingField.h"
#include "drawing/selectionCopy.h"
#include "layoutwindow/changeSelection.h"
#include "layoutwindow/razive.h"

#include <QApplication>
#include <QClipboard>
#include <QMimeData>

#include <memory>

using namespace clipboardFormat;

// The newest one. While a worker is writing it, the clipboard holds something else.
static std::weak_ptr<const selectionCopy> awaited;

// On any thread.
static void toClipboard(const std::shared_ptr<const selectionCopy>& selection) {
    auto data = std::make_unique<QMimeData>();
    selection->writeTo(data.get());
    // An object can be moved only by the thread it belongs to, so this comes before the GUI thread
    // gets it.
    data->moveToThread(qApp->thread());
    // From here the call owns the data: the clipboard takes it over, or it is deleted. Holding the
    // snapshot as well keeps the weak pointer valid until the comparison is done.
    QMetaObject::invokeMethod(qApp, [all = data.release(), selection] {
        if (awaited.lock() == selection)
            QApplication::clipboard()->setMimeData(all);
        else
            delete all;
    });
}

void razive::clipboardCopy() {
    warnNoSelectedElements();
    const auto copySelection = [this] {
        const auto selection = std::make_shared<const selectionCopy>(*drawing);
        const auto copy = [selection] { toClipboard(selection); };
        const bool isLarge = selection->isLarge();
        if (isLarge && !workThread->startOperation(operations::copy, copy)) return;
        // A refused start has returned by now, so an earlier copy that is still being written
        // stays the awaited one.
        awaited = selection;
        if (!isLarge) copy();
    };
    readDesign(*drawing, [&] { memorySuffices(copySelection); });
}

bool pasteSelection(drawingField& drawing, const QMimeData& data, bool fit) {
    constexpr qsizetype large = 1'000'000;
    const auto copy = std::make_shared<QMimeData>();  // the other one may change
    for (const QString& format : {mimeType, unitType, propertiesType, layersType})
        copy->setData(format, data.data(format));
    const qsizetype size = copy->data(mimeType).size();
    if (size == 0) {  // it is too much for the way between programs, or whoever has it is busy
        emit drawing.message(razive::tr("The other window did not hand over its copy."));
        return false;
    }
    auto* const window = qobject_cast<razive*>(drawing.window());
    const auto paste = [=, &drawing] {
        drawing.readMimeData(copy.get());
        if (window) emit window->workThread->updateSetupLayerbutton();  // the names of layers come along
        if (fit) drawing.scaleFull();
    };
    // Exactly 1,000,000 bytes are still pasted here, one more goes to the worker. The work shares
    // ownership of the copied data, which thus outlives this call.
    if (window && size > large) return window->workThread->startOperation(operations::paste, paste);
    if (!changeCurrentCell(drawing, paste, {})) return false;
    emit drawing.cellsChange();
    return true;
}

void razive::clipboardPaste() {
    if (!awaited.expired()) return showStatus(tr("Error: Operation in progress. Please wait!"));
    const QMimeData* data = QApplication::clipboard()->mimeData();
    if (data && data->hasFormat(mimeType)) pasteSelection(*drawing, *data);
}
