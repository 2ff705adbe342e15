#include "components/component.h"
#include "components/components.h"
#include "drawing/drawingField.h"
#include "schematic/canvas/blocks.h"
#include "schematic/canvas/deviceNames.h"
#include "schematic/canvas/pastedCopies.h"
#include "schematic/changeSheet.h"
#include "schematic/componentPlacement.h"
#include "schematic/modes/passingLines.h"
#include "schematic/sElement.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QMimeData>
#include <QPointer>

#include <memory>
#include <utility>
#include <vector>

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
    pasted.reset();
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

// A block may get the name of its sheet, or another one, before it is pasted.
struct copiedElement {
    explicit copiedElement(const sElement& e) : record(e.write()), element(e.copy()) {}
    QString recordNow() const {
        const component* const c =
            element->isDevice() ? static_cast<const componentPlacement&>(*element).comp : nullptr;
        return c && c->getLibrary() == components::internalLibrary ? element->write() : record;
    }
    QString record;
    std::unique_ptr<const sElement> element;
};

static struct {
    QPointer<schematicDisplay> from;
    std::vector<copiedElement> elements;
    QString records;
} lastCopy;  // of this program

static void toClipboard(schematicDisplay* from, std::vector<copiedElement> elements) {
    QString records;
    for (const copiedElement& e : elements) records += e.record;
    lastCopy = {from, std::move(elements), records};
    auto* data = new QMimeData;
    data->setData(clipboardFormat, records.toUtf8());
    QGuiApplication::clipboard()->setMimeData(data);
}

void schematicDisplay::copyClipboardElement() {
    if (!mutexReadTryLock()) return;
    std::vector<copiedElement> elements;
    if (const sElement* e = selected()) elements.emplace_back(*e);
    mutexReadUnlock();
    if (!elements.empty()) toClipboard(this, std::move(elements));
}

void schematicDisplay::copyClipboardRegion() {
    if (points.size() < 2 || !mutexReadTryLock()) return;
    std::vector<copiedElement> elements;
    for (const sElement* e : currentSheet->elements())
        if (e->inRect(region(*this))) elements.emplace_back(*e);
    mutexReadUnlock();
    toClipboard(this, std::move(elements));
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

void putDown(schematicDisplay& d, const pastedCopies& copies, QPoint offset) {
    const sElementList* const before = d.currentSheet->firstElement;
    d.currentSheet->read(copies.records);
    leaveOutRefused(d, before);
    bringBlocks(d, copies.from);
    deviceNames names(d);
    std::vector<sElement*> added;
    for (const sElementList* node = d.currentSheet->firstElement; node != before; node = node->nextElement) {
        sElement* const e = node->thisElement;
        if (!e) continue;
        e->move(offset);
        if (e->isDevice() && copies.from != &d) d.bind(static_cast<componentPlacement*>(e));
        names.rename(e);
        added.push_back(e);
    }
    joinPassingLines(*d.currentSheet, added);
}

// Whatever the name and the values of a device are.
static QString lookOf(const sElement& e) {
    if (!e.isDevice()) return e.write();
    const auto& device = static_cast<const componentPlacement&>(e);
    return componentPlacement(device.comp, device.point, device.trans).write();
}

// Where nobody would see that there are two.
static bool coversEqual(const sheet& copies, const sheet& present) {
    QSet<QString> looks;
    for (const sElement* e : copies.elements()) looks += lookOf(*e);
    for (const sElement* e : present.elements())
        if (looks.contains(lookOf(*e))) return true;
    return false;
}

// The elements come where they were copied from. Where equal ones lie, they hang at the pointer until the next click.
void schematicDisplay::pastClipboard() {
    if (!clipboardHasData()) return;
    auto copies = std::make_unique<pastedCopies>();
    copies->records = QString::fromUtf8(QGuiApplication::clipboard()->mimeData()->data(clipboardFormat));
    if (copies->records == lastCopy.records && lastCopy.from) {
        copies->from = lastCopy.from;
        copies->records.clear();
        for (const copiedElement& e : lastCopy.elements) copies->records += e.recordNow();
    }
    if (!mutexReadGuiTryLock()) return;
    copies->picture.read(copies->records);
    const bool hang = coversEqual(copies->picture, *currentSheet);
    mutexReadUnlock();
    if (!hang) {
        if (changeSheet(*this, [&] { putDown(*this, *copies, {}); })) scaleFullGui();
        return;
    }
    setEditMode();
    points = {QPoint(), QPoint()};
    copies->picture.infoMinMax(&points[0], &points[1]);
    copyRect();
    pasted = std::move(copies);
    if (mouseInside) prepareOutput();
    update();
}
