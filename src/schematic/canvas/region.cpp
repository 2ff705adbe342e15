#include "drawing/drawingField.h"
#include "schematic/canvas/blocks.h"
#include "schematic/canvas/deviceNames.h"
#include "schematic/changeSheet.h"
#include "schematic/componentPlacement.h"
#include "schematic/modes/connectionPoint.h"
#include "schematic/sElement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QMimeData>
#include <QPointer>

// Commands on the region that a drag has spanned, and the clipboard, which holds records of elements as a file has
// them.

static const QString clipboardFormat = QStringLiteral("application/maskwerkschematic");

static QRect region(const schematicDisplay& d) { return drawingField::makeRect(d.points[1], d.points[0]); }

// --- Region commands ---

void schematicDisplay::moveRect() {
    step = 120;
    setMouseHelp();
}

void schematicDisplay::copyRect() {
    step = 130;
    setMouseHelp();
}

template <typename Work>
static void editRegion(schematicDisplay& d, Work work) {
    changeSheet(d, [&] {
        if (d.points.size() > 1) work(region(d));
    });
    d.step = 0;
    d.setMouseHelp();
    d.update();
}

// Lines lose the vertices inside, and stay while two are left.
void schematicDisplay::deleteRect() {
    editRegion(*this, [this](QRect r) {
        selectedElement = nullptr;
        for (sElementList* node = currentSheet->firstElement; node; node = node->nextElement) {
            sElement* e = node->thisElement;
            if (!e || !e->inRect(r) || e->deleteRect(r)) continue;
            if (e->isDevice()) emit deviceChanged(currentSheet->sheetName, e->getParameter("devicename"), nullptr);
            delete std::exchange(node->thisElement, nullptr);
        }
        currentSheet->clean();
    });
}

// About the corner where the drag ended.
static void turnRegion(schematicDisplay& d, void (*turn)(strans&)) {
    editRegion(d, [&](QRect r) {
        strans t;
        t.translate(d.cursorPos.x(), d.cursorPos.y());
        turn(t);
        t.translate(-d.cursorPos.x(), -d.cursorPos.y());
        std::vector<sElement*> turned;
        for (sElement* e : d.currentSheet->elements()) {
            if (!e->inRect(r)) continue;
            e->map(t);
            turned.push_back(e);
        }
        joinPassingLines(*d.currentSheet, turned);
    });
}

void schematicDisplay::rotateRect() {
    turnRegion(*this, [](strans& t) { t.rotate(90); });
}
void schematicDisplay::mirrorRect() {
    turnRegion(*this, [](strans& t) { t.toggleMirror_x(); });
}

// --- Clipboard ---

bool schematicDisplay::clipboardHasData() {
    const QMimeData* data = QGuiApplication::clipboard()->mimeData();
    return data && data->hasFormat(clipboardFormat);
}

static struct {
    QPointer<schematicDisplay> from;
    QString records;
} lastCopy;  // of this program

static void copyText(schematicDisplay* from, const QString& records) {
    lastCopy = {from, records};
    auto* data = new QMimeData;
    data->setData(clipboardFormat, records.toUtf8());
    QGuiApplication::clipboard()->setMimeData(data);
}

void schematicDisplay::copyClipboardElement() {
    if (!mutexReadTryLock()) return;
    if (const sElement* e = selected()) copyText(this, e->write());
    mutexReadUnlock();
}

void schematicDisplay::copyClipboardRegion() {
    if (points.size() < 2 || !mutexReadTryLock()) return;
    QString records;
    for (const sElement* e : currentSheet->elements())
        if (e->inRect(region(*this))) records += e->write();
    mutexReadUnlock();
    copyText(this, records);
}

// Of the elements before the given one.
static void leaveOutRefused(schematicDisplay& d, const sElementList* end) {
    const auto placed = [](const sElement* e) {
        return e && e->isDevice() ? static_cast<const componentPlacement*>(e)->comp : nullptr;
    };
    QSet<const component*> out;
    for (const sElementList* node = d.currentSheet->firstElement; node != end; node = node->nextElement)
        out += placed(node->thisElement);
    out.removeIf([&](const component* c) { return !refused(d, c); });
    for (const sElementList* node = d.currentSheet->firstElement; node != end;) {
        sElement* e = node->thisElement;
        node = node->nextElement;
        if (out.contains(placed(e))) d.currentSheet->deleteElement(e);
    }
}

// The elements come where they were copied from. Devices get names of their own.
void schematicDisplay::pastClipboard() {
    if (!clipboardHasData()) return;
    const QString records = QString::fromUtf8(QGuiApplication::clipboard()->mimeData()->data(clipboardFormat));
    const bool done = changeSheet(*this, [&] {
        const sElementList* before = currentSheet->firstElement;
        currentSheet->read(records);
        leaveOutRefused(*this, before);
        schematicDisplay* const from = records == lastCopy.records ? lastCopy.from : nullptr;
        bringBlocks(*this, from);
        deviceNames names(*this);
        for (const sElementList* node = currentSheet->firstElement; node != before; node = node->nextElement) {
            sElement* const e = node->thisElement;
            if (e && e->isDevice() && from != this) bind(static_cast<componentPlacement*>(e));
            if (e) names.rename(e);
        }
    });
    if (done) scaleFullGui();
}
