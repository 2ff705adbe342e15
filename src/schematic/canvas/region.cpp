/*
 * Edits what lies in the region between the first two entries of points, and carries elements
 * through the clipboard as text records. Moving and copying only set a step here, while deleting,
 * rotating and mirroring change the sheet at once through editRegion. Copying takes records under
 * the read lock and also remembers them in lastCopy, so that a paste in this program can find the
 * blocks' sheets. A paste either goes through putDown at once or waits in pasted, with the step of
 * a region copy.
 */
#include "components/component.h"
#include "components/components.h"
#include "database/element.h"
#include "drawing/drawingField.h"
#include "geometry/pointSum.h"
#include "schematic/canvas/blocks.h"
#include "schematic/canvas/deviceNames.h"
#include "schematic/canvas/pastedCopies.h"
#include "schematic/changeSheet.h"
#include "schematic/canvas/turning.h"
#include "schematic/componentPlacement.h"
#include "schematic/connection.h"
#include "schematic/junctions.h"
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

// Needs two points: each caller checks the size first.
static QRect region(const schematicDisplay& d) { return drawingField::makeRect(d.points[1], d.points[0]); }

// --- Region commands ---

void schematicDisplay::moveRect() {
    step = 120;
    setMouseHelp();
}

void schematicDisplay::copyRect() {
    // A paste that still hangs at the pointer is dropped here, so pastClipboard sets its own only
    // after calling this.
    pasted.reset();
    step = 130;
    setMouseHelp();
}

// The work is left out when no region has been spanned, but the step and the help go back in
// either case.
template <typename Work>
static void editRegion(schematicDisplay& d, Work work) {
    changeSheet(d, [&] {
        if (d.points.size() > 1) work(region(d));
    });
    d.step = 0;
    d.setMouseHelp();
    d.update();
}

// A line loses its ends inside. Where something else is deleted, those on pins that stay are kept, and so are corners.
static bool keepsPoints(connection& line, QRect r, bool onlyLines, const QSet<QPoint>& pins,
                        const QSet<QPoint>& joints) {
    // Each pass trims the front and then reverses, so the second pass trims the other end and
    // restores the order. With (0,0), (10,0), (20,0), no pins and a region over x from 5 to 25,
    // the second pass removes (20,0) and (10,0). One point is left, which is no line, and the
    // caller deletes it.
    pointArray& points = line.points;
    const auto isInside = [r](QPoint p) { return element::pointInRect(p, r); };
    for (int end = 0; end < 2; end++) {
        // The pins are those of elements outside the region. When only lines are deleted, even an
        // end on a pin goes, but the trimming stops at the next pin further in.
        const bool isHeld = !onlyLines && pins.contains(points.value(0));
        if (!isHeld && !points.isEmpty() && isInside(points.first())) points.removeFirst();
        while (!isHeld && !points.isEmpty() && isInside(points.first()) && !pins.contains(points.first()))
            points.removeFirst();
        std::ranges::reverse(points);
    }
    // Takes out corners between ends that stay: (0,0), (10,0), (10,10) with only the corner inside
    // becomes a straight line from (0,0) to (10,10). Pins and joints stay, since other things
    // connect there.
    if (onlyLines) points.removeIf([&](QPoint p) { return isInside(p) && !pins.contains(p) && !joints.contains(p); });
    return points.size() > 1;
}

void schematicDisplay::deleteRect() {
    editRegion(*this, [this](QRect r) {
        // It may be among the elements deleted below.
        selectedElement = nullptr;
        bool onlyLines = true;
        QSet<QPoint> pins, joints;
        junctions dots;
        // Pins, joints and onlyLines must be complete for the whole sheet before the first line is
        // cut, since each cut depends on them.
        for (const sElement* e : currentSheet->elements()) {
            const bool isLine = e->isConnection();
            if (isLine) dots.add(e->getPoints());
            if (!isLine && e->inRect(r)) onlyLines = false;
            if (!isLine && !e->inRect(r))
                for (QPoint p : pinsOf(*e)) pins += p;
        }
        for (QPoint p : dots.take()) joints += p;
        for (sElementList* node = currentSheet->firstElement; node; node = node->nextElement) {
            sElement* e = node->thisElement;
            if (!e || !e->inRect(r)) continue;
            const bool isLine = e->isConnection();
            if (isLine && keepsPoints(*static_cast<connection*>(e), r, onlyLines, pins, joints)) continue;
            // Sent before the deletion, while the name can still be read. The null pointer tells
            // that the device is gone.
            if (e->isDevice()) emit deviceChanged(currentSheet->sheetName, e->getParameter("devicename"), nullptr);
            // The node stays in the list with a null element, so the loop can go on from it;
            // clean() runs only after the walk.
            delete std::exchange(node->thisElement, nullptr);
        }
        currentSheet->clean();
    });
}

// About the middle of the pins in it. One device turns as by its own menu.
static void turnRegion(schematicDisplay& d, void (*how)(strans&)) {
    editRegion(d, [&](QRect r) {
        const std::vector<sElement*> chosen = d.currentSheet->elementsIn(r);
        std::vector<sElement*> devices;
        pointArray pins, points;
        for (sElement* e : chosen) {
            if (!e->isConnection() && !e->isWireLabel()) devices.push_back(e);
            if (e->isDevice()) pins += e->getSnapPoints();
            const bool isLine = e->isConnection();
            // Devices and labels count with their own point alone, and a line only with its points
            // inside, so a long wire that leaves the region doesn't shift the centre.
            for (QPoint p : e->isDevice() || e->isWireLabel() ? pointArray{e->getPoint()} : e->getPoints())
                if (!isLine || element::pointInRect(p, r)) points += p;
        }
        if (chosen.empty()) return;
        // Only the device is handed over, about its own point: lines and labels in the region are
        // not in the list. A single port or other element that is no device takes the general way
        // below.
        if (devices.size() == 1 && devices[0]->isDevice()) return turn(d, devices, {}, devices[0]->getPoint(), how);
        // Pins decide if there are any, otherwise the points do. Pins at (0,0) and (40,20) give
        // (20,10), which then goes through raster.
        const QRect place = (pins.isEmpty() ? points : pins).dimension();
        turn(d, chosen, r, schematicDisplay::raster(middle(place.topLeft(), place.bottomRight())), how);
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
    // Keeps the text of the moment of copying and a copy of its own, so later edits or the
    // deletion of the original don't matter.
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
    // The text is kept beside the elements, because comparing it is how a paste finds out whether
    // the clipboard still holds this copy.
    lastCopy = {from, std::move(elements), records};
    auto* data = new QMimeData;
    // The clipboard takes ownership of the data object.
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
    // The components are collected first, so refused() is asked once for each, however many
    // devices use it.
    QSet<const component*> out;
    for (const sElementList* node = d.currentSheet->firstElement; node != end; node = node->nextElement)
        out += placed(node->thisElement);
    out.removeIf([&](const component* c) { return !refused(d, c); });
    for (const sElementList* node = d.currentSheet->firstElement; node != end;) {
        sElement* e = node->thisElement;
        // Steps on before the deletion, which may take the node with it.
        node = node->nextElement;
        if (out.contains(placed(e))) d.currentSheet->deleteElement(e);
    }
}

void putDown(schematicDisplay& d, const pastedCopies& copies, QPoint offset) {
    // Reading puts new elements in front of the list, so those before the former first one are the
    // pasted ones. On an empty sheet this is null and the walks run to the end.
    const sElementList* const before = d.currentSheet->firstElement;
    d.currentSheet->read(copies.records);
    leaveOutRefused(d, before);
    bringBlocks(d, copies.from);
    deviceNames names(d);
    std::vector<sElement*> added;
    for (const sElementList* node = d.currentSheet->firstElement; node != before; node = node->nextElement) {
        sElement* const e = node->thisElement;
        if (!e) continue;
        // All elements must be in their final place before joinPassingLines looks at them.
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
    // A fresh placement with the same component, point and orientation has no name or values of
    // its own, so two resistors that differ only in these look equal.
    return componentPlacement(device.comp, device.point, device.trans).write();
}

// Where nobody would see that there are two.
static bool coversEqual(const sheet& copies, const sheet& present) {
    QSet<QString> looks;
    for (const sElement* e : copies.elements()) looks += lookOf(*e);
    // One match is enough to let the whole paste hang.
    for (const sElement* e : present.elements())
        if (looks.contains(lookOf(*e))) return true;
    return false;
}

// The elements come where they were copied from. Where equal ones lie, they hang at the pointer until the next click.
void schematicDisplay::pastClipboard() {
    if (!clipboardHasData()) return;
    auto copies = std::make_unique<pastedCopies>();
    copies->records = QString::fromUtf8(QGuiApplication::clipboard()->mimeData()->data(clipboardFormat));
    // Equal text means that the copy came from here and its display still exists. The records are
    // then written anew, since a block's name may have changed; otherwise the clipboard's text is
    // used and from stays null.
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
        // The empty point is an offset of zero.
        if (changeSheet(*this, [&] { putDown(*this, *copies, {}); })) scaleFullGui();
        return;
    }
    setEditMode();
    // The corners of the copied elements stand in for a region that a drag would have spanned.
    points = {QPoint(), QPoint()};
    copies->picture.infoMinMax(&points[0], &points[1]);
    copyRect();
    pasted = std::move(copies);
    if (mouseInside) prepareOutput();
    update();
}
