/*
 * Carries out the commands on the element under the pointer, from turning and cutting to naming
 * and exchanging its component. Direct changes look the element up inside changeSheet; commands
 * with a dialog run it inside haveSheets and enter editSheet once the user has decided. Moving,
 * copying and shifting a label change nothing on the sheet yet: they set step and points for a
 * later click. Where a command removes the element, it also clears selectedElement, and the layout
 * hears of deleted, edited and replaced devices by deviceChanged.
 */
#include "components/component.h"
#include "components/componentInfo.h"
#include "components/editParameter_.h"
#include "netlist/files/spiceValue.h"
#include "schematic/canvas/blocks.h"
#include "schematic/canvas/netNames.h"
#include "schematic/canvas/turning.h"
#include "schematic/changeSheet.h"
#include "schematic/componentPlacement.h"
#include "schematic/modes/carry.h"
#include "schematic/modes/connectionPoint.h"
#include "schematic/modes/passingLines.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"
#include "setup/errorreport.h"

#include <QColorDialog>
#include <QInputDialog>

// Commands on the element under the pointer. Its dialogs run with the lock held, which keeps the element alive.

static const QString devicename = QStringLiteral("devicename");

// Null for no element and for one that is no device, so the result of selected() can go in
// unchecked. The cast holds because isDevice is asked first.
static componentPlacement* asDevice(sElement* e) {
    return e && e->isDevice() ? static_cast<componentPlacement*>(e) : nullptr;
}

// The element is looked up inside the change, under its lock, and not handed in from outside.
// Without one the work is skipped.
template <typename Work>
static void editElement(schematicDisplay& d, Work work) {
    changeSheet(d, [&] {
        if (sElement* e = d.selected()) work(*e);
    });
}

// About the pointer; close to the middle of the element in its place, since a hand doesn't meet that.
static void turnElement(schematicDisplay& d, void (*how)(strans&)) {
    editElement(d, [&](sElement& e) {
        // With the pointer at (103, 98) and the element at (100, 100) the distance is 3 + 2 = 5.
        // If connectionReach is at least that, the element turns about its own point and stays in
        // place; otherwise it swings round the pointer.
        const bool isClose = (d.cursorPos - e.getPoint()).manhattanLength() <= connectionReach;
        const QPoint c = isClose ? e.getPoint() : d.cursorPos;
        if (e.isDevice()) return turn(d, {&e}, {}, c, how);
        e.map(turnedAbout(c, how));
        joinPassingLines(*d.currentSheet, {&e});
    });
}

void schematicDisplay::rotateElementUsed() {
    turnElement(*this, [](strans& t) { t.rotate(90); });
}
void schematicDisplay::mirrorElementUsed() {
    turnElement(*this, [](strans& t) { t.toggleMirror_x(); });
}

void schematicDisplay::cutElementUsed() {
    editElement(*this, [this](sElement& e) {
        // A part that cut splits off becomes an element of its own, and the move hands it to the
        // sheet. The element itself stays there with what it has left.
        if (auto rest = e.cut(cursorPos)) currentSheet->addElement(std::move(rest));
        // A connection needs two points for a segment. Other elements may do with fewer, so the
        // count says nothing about them.
        if (!e.isConnection() || e.getPoints().size() > 1) return;
        currentSheet->deleteElement(&e);  // its only segment has gone
        selectedElement = nullptr;
    });
}

void schematicDisplay::deleteElementUsed() {
    editElement(*this, [this](sElement& e) {
        // The name is read from the element, so the signal has to precede the deletion. Null in
        // place of a device tells that it has gone.
        if (e.isDevice()) emit deviceChanged(currentSheet->sheetName, e.getParameter(devicename), nullptr);
        currentSheet->deleteElement(&e);
        selectedElement = nullptr;
    });
}

// --- Steps that the next click ends ---

static void startMoving(schematicDisplay& d, int step) {
    // The pointer is only tested here, not followed, so this needs no lock. The first point keeps
    // where the movement starts; the second is a place for later use.
    if (d.selectedElement) {
        d.step = step;
        d.points = {d.cursorPos, QPoint()};
    }
    d.setMouseHelp();
}

void schematicDisplay::moveElementUsed() { startMoving(*this, 20); }
void schematicDisplay::copyElementUsed() { startMoving(*this, 30); }

void schematicDisplay::labelMoveElementUsed() {
    // Reading the points follows the element, hence the lock. If it can't be had at once, the
    // command does nothing but refresh the mouse help.
    if (mutexReadGuiTryLock()) {
        if (const sElement* e = selected()) {
            points = e->getPoints();
            if (points.size() == 2) step = 10;
        }
        mutexReadUnlock();
    }
    setMouseHelp();
}

// --- Properties ---

void schematicDisplay::setColorElementUsed() {
    haveSheets(*this, [this] {
        sElement* const e = selected();
        // An invalid colour comes from a cancelled dialog and stands for a missing element, too.
        // The one test for validity thus also keeps the work from following a null pointer.
        const QColor color = e ? QColorDialog::getColor(e->getColor()) : QColor();
        const auto work = [&] { e->setColor(color); };
        if (color.isValid()) editSheet(*this, work, nets::stay);
    });
}

// The dialog writes into a copy: scripts may place devices meanwhile, whose names have to differ from that of this one.
// Two of one name would become one in the layout.
void schematicDisplay::editParameterElementUsed() {
    // Filled inside and reported after haveSheets has returned, so that the message doesn't keep
    // the schematic locked while the user reads it.
    QString taken;
    haveSheets(*this, [&] {
        componentPlacement* const device = asDevice(selected());
        if (!device) return;
        componentPlacement edited = *device;
        editParameter_ dialog(&edited);
        dialog.exec();
        const QString name = edited.devicename;
        // Only the name is taken back, the other edits stay: if R1 is to become R2 and there is an
        // R2, it remains R1 with its new values. An unchanged name is left out of the test, since
        // the sheet would find this very device.
        if (!name.isEmpty() && name != device->devicename && currentSheet->existsDevicename(name)) {
            taken = name;
            edited.devicename = device->devicename;
        }
        // The layout comes from a file of its own, and may have it with other values.
        if (!dialog.isConfirmed && edited.write() == device->write()) return;
        // After the swap, edited holds the former state. When R1 has become R5, the signal carries
        // the name R1 together with the device that is now R5.
        editSheet(*this, [&] {
            std::swap(*device, edited);
            emit deviceChanged(currentSheet->sheetName, edited.devicename, device);  // as the layout knows it
        });
    });
    if (!taken.isEmpty())
        errorreport::showReport(tr("Another device has the name \"%1\"").arg(taken), currentSheet->sheetName,
                                severity::error);
}

// The names of wire labels and ports concern more than the one element, so these go to functions
// that get the whole sheet. The rest take the name as the same parameter that setNameElementUsed
// shows in its dialog.
static void rename(sheet* s, sElement* e, const QString& name) {
    if (e->isWireLabel()) return renameNet(s, e, name);
    if (e->isPortOrBusport()) return renamePort(s, e, name);
    e->addParameter(QString(), name);
}

// The names stand in the order of the sheet's elements. Two lists can be compared place by place
// as long as no label comes or goes between them.
static QStringList labelNames(const sheet& s) {
    QStringList names;
    for (const sElement* e : s.elements())
        if (e->isWireLabel()) names += e->getParameter("name");
    return names;
}

void schematicDisplay::setNameElementUsed() {
    int renamed = 0;
    haveSheets(*this, [&] {
        sElement* const e = selected();
        if (!e) return;
        const QString before = e->getParameter(QString());
        bool accepted = false;
        const QString name =
            QInputDialog::getText(this, tr("Edit"), tr("Enter Name:"), QLineEdit::Normal, before, &accepted);
        if (!accepted || name == before) return;
        const QStringList labels = labelNames(*currentSheet);
        editSheet(*this, [&] { rename(currentSheet, e, name); });
        // Labels A, A, B of which the net A becomes C give C, C, B: two places differ, and the
        // user is told. A single changed label is what the user asked for and needs no message.
        const QStringList now = labelNames(*currentSheet);
        for (qsizetype i = 0; i < now.size(); i++) renamed += now[i] != labels[i];
    });
    if (renamed > 1)
        emit message(tr("All %1 labels of the net have the new name. Label Node changes only one.").arg(renamed));
}

static void setGlobal(schematicDisplay& d, bool global) {
    editElement(d, [global](sElement& e) { e.setGlobal(global); });
}

void schematicDisplay::globalElementUsed() { setGlobal(*this, true); }
void schematicDisplay::noGlobalElementUsed() { setGlobal(*this, false); }

// --- Components ---

void schematicDisplay::compInfoElementUsed() {
    // The lock covers just the way from the element to its component. It is released before the
    // information is shown, so reading that holds nobody up; a busy schematic shows nothing.
    if (!mutexReadTryLock()) return;
    const componentPlacement* device = asDevice(selected());
    const component* c = device ? device->comp : nullptr;  // stays to the end of the program
    mutexReadUnlock();
    if (c) showComponentInfo(this, c);
}

void schematicDisplay::showSchematicElementUsed() {
    const bool done = haveSheets(*this, [this] {
        sheet* inside = nullptr;
        // The match is by the component's address, so one of the same name from elsewhere doesn't
        // open a sheet here. If no sheet stands for the component, the current one stays.
        if (const componentPlacement* device = asDevice(selected()); device && device->comp)
            for (const sheetList* node = firstSheet; node; node = node->nextSheet)
                if (node->thisSheet->subComponent == device->comp) inside = node->thisSheet.get();
        if (inside) setSheet(inside);
    });
    if (done) emit sheetsChange();
}

// Values that the user has changed, and numbers that are written beside the device. Others belong to its component: as
// the threshold of an nmos, which keeps a pmos from closing.
static QString ownValue(const componentPlacement& device, const componentPlacement& fresh, const QString& name) {
    // Empty tells the caller to leave the new component's own value. A width of 5 where a fresh
    // device has 2 is returned; a width of 2 is returned only if the label shows it.
    const QString value = device.getComponentParameter(name).getExactValue();
    if (value.isEmpty() || value != fresh.getComponentParameter(name).getExactValue()) return value;
    const QReadLocker lock(&component::lock);
    return fresh.comp->label.contains('$' + name) && numberIn(value, false) ? value : QString();
}

// The new component keeps the place, the name and the user's values that it knows, too. A ground has its place only.
static void replace(schematicDisplay& d, componentPlacement* device, schematicDisplay* owner) {
    const QString name = device->devicename;
    if (sheet::isGround(d.placeComponent)) {
        // The device has to last until the ground is placed, since its point is read for that. It
        // goes at the end, and selectedElement with it.
        emit d.deviceChanged(d.currentSheet->sheetName, name, nullptr);
        joinPassingLines(*d.currentSheet, {d.currentSheet->addGround(device->point)});
        d.currentSheet->deleteElement(device);
        d.selectedElement = nullptr;
        return;
    }
    // A device of the old component on which nothing is set. Its values are the defaults by which
    // ownValue tells what the user has changed.
    const componentPlacement fresh(device->comp, {}, {});
    componentPlacement next(d.placeComponent, device->point, device->trans);
    next.devicename = name;
    next.identity = device->identity;
    for (const componentParameter& parameter : d.placeComponent->getParameters())
        if (const QString value = ownValue(*device, fresh, parameter.name); !value.isEmpty())
            next.setParameter(parameter.name, value);
    // The device is overwritten where it lies and keeps its address, so pointers to it,
    // selectedElement among them, stay valid.
    carry(*d.currentSheet, device, [&] {
        *device = next;
        bringBlocks(d, owner);
    });
    emit d.deviceChanged(d.currentSheet->sheetName, name, device);
}

void schematicDisplay::replaceComponentElementUsed() {
    if (!placeComponent) return;
    schematicDisplay* const owner = ownerOf(placeComponent);
    QString name;
    changeSheet(*this, [&] {
        componentPlacement* const device = asDevice(selected());
        if (!device || refused(*this, placeComponent)) return;
        replace(*this, device, owner);
        // A ground has deleted the device and cleared selectedElement, so the pointer mustn't be
        // followed then. The name stays empty in that case, as after a refusal, and processDevice
        // isn't emitted.
        if (selectedElement) name = device->devicename;
    });
    if (!name.isEmpty()) emit processDevice(currentSheet->sheetName, name);
}
