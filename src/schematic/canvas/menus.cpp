/*
 * Builds the menus of the canvas from tables of entries and runs them at the pointer. Keys use the
 * same menu: runKey builds it without showing it and triggers the action with the matching
 * shortcut, so a key works just where its entry would be offered. The entries for an element
 * depend on a situation that is read once under the lock. The lock is released before the menu
 * opens, and the slots find the element again for themselves.
 */
#include "app/helpWindow.h"
#include "components/component.h"
#include "render/paintPixmapThread.h"
#include "schematic/componentPlacement.h"
#include "schematic/modes/sheetGesture.h"
#include "schematic/modes/sheetOverlay.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"

#include <QCursor>
#include <QImage>
#include <QMenu>
#include <QMutexLocker>
#include <QPainter>
#include <QPointer>
#include <QShortcut>

#include <algorithm>

// The menus of the canvas.

namespace {

// The text stays untranslated in the tables and passes through tr when the menu is built. Service
// 0 asks nothing of the element.
struct entry {
    const char* text;
    const char* icon;
    void (schematicDisplay::*slot)();
    int service = 0;  // shown for elements that have it
    bool devicesOnly = false;
    const char* key = "";  // does the same without the menu, or while it is open
};

using d = schematicDisplay;
using namespace elementService;

// Elements and regions share these, so one key does the same for both.
constexpr const char *deleteKey = "Del", *copyKey = "Ctrl+C";

// The entries appear in this order, after those of addForDevices. Rotate and Mirror ask for the
// same service as Move, but for a device besides.
constexpr entry properties[] = {
    {QT_TRANSLATE_NOOP("schematicDisplay", "Set Name"), "cellnameicon", &d::setNameElementUsed, setName},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Move Label"), "movelabelicon", &d::labelMoveElementUsed, moveLabel},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Move"), "moveicon", &d::moveElementUsed, move},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Copy"), "copyicon", &d::copyElementUsed, move},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Rotate"), "rotateicon", &d::rotateElementUsed, move, true},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Mirror"), "xmirroricon", &d::mirrorElementUsed, move, true},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Cut"), "cuticon", &d::cutElementUsed, cut},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Set Color"), "coloricon", &d::setColorElementUsed, setColor},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Remove Global"), "noglobalicon", &d::noGlobalElementUsed, removeGlobal},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Set Global"), "globalicon", &d::globalElementUsed,
     elementService::setGlobal},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Delete"), "deleteicon", &d::deleteElementUsed, 0, false, deleteKey},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Copy to Clipboard"), "clipboardcopyicon", &d::copyClipboardElement, 0,
     false, copyKey},
};
// None of these asks for a service, and openRegionMenu adds them without a test.
constexpr entry regionEntries[] = {
    {QT_TRANSLATE_NOOP("schematicDisplay", "Move"), "moveicon", &d::moveRect},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Copy"), "copyicon", &d::copyRect},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Delete"), "deleteicon", &d::deleteRect, 0, false, deleteKey},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Rotate"), "rotateicon", &d::rotateRect},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Mirror"), "xmirroricon", &d::mirrorRect},
    {QT_TRANSLATE_NOOP("schematicDisplay", "Copy to Clipboard"), "clipboardcopyicon", &d::copyClipboardRegion, 0, false,
     copyKey},
};
// This entry and the next stand outside the table because addForDevices puts them first, and
// because one of them depends on more than a service.
constexpr entry editParameterEntry{QT_TRANSLATE_NOOP("schematicDisplay", "Edit Parameter"), "editicon",
                                   &d::editParameterElementUsed};
constexpr entry showSchematicEntry{QT_TRANSLATE_NOOP("schematicDisplay", "Show Schematic"), "netlisticon",
                                   &d::showSchematicElementUsed};
constexpr entry pasteEntry{QT_TRANSLATE_NOOP("schematicDisplay", "Paste from Clipboard"),
                           "clipboardpasteicon",
                           &d::pastClipboard,
                           0,
                           false,
                           "Ctrl+V"};
constexpr entry cancelEntry{QT_TRANSLATE_NOOP("schematicDisplay", "Cancel"), "exiticon", &d::setEditMode};

QIcon icon(const char* name) { return QIcon(QString(":/icons/%1.png").arg(name)); }

// An entry with an empty key gets neither a shortcut nor the helper object for it.
void add(QMenu* menu, schematicDisplay* display, const entry& e) {
    QAction* const action = menu->addAction(icon(e.icon), schematicDisplay::tr(e.text), display, e.slot);
    if (!*e.key) return;
    action->setShortcut(QKeySequence(e.key));  // shows it
    // Belongs to the menu and goes with it. The menu is closed before the action runs, since a
    // slot may open a dialog, which shouldn't come up under an open popup.
    new QShortcut(action->shortcut(), menu, [=] {
        menu->close();
        action->trigger();
    });
}

void addClosing(QMenu* menu, schematicDisplay* display) {
    if (display->clipboardHasData()) add(menu, display, pasteEntry);
    add(menu, display, cancelEntry);
}

// What the menu depends on. A busy schematic gives the shortest menu.
struct situation {
    // These values stay if the lock can't be had or nothing is selected. Without services the
    // element's menu shrinks to Delete and Copy to Clipboard, with paste and cancel below.
    int services = 0;
    bool device = false, ownSheet = false;

    explicit situation(schematicDisplay* display) {
        if (!display->mutexReadTryLock()) return;
        if (const sElement* e = display->selected()) {
            services = e->getServices();
            device = e->isDevice();
            const component* c = device ? static_cast<const componentPlacement*>(e)->comp : nullptr;
            // For an element that is no device c is null, and the loop ends before it begins.
            // Otherwise one sheet that stands for the component is enough.
            for (const sheetList* node = display->firstSheet; c && node; node = node->nextSheet)
                ownSheet |= node->thisSheet->subComponent == c;
        }
        display->mutexReadUnlock();
    }
};

void addForDevices(QMenu* menu, schematicDisplay* display, const situation& s) {
    constexpr helpText info = helpText(342);
    if (s.services & componentInfo)
        menu->addAction(helpWindow::getIcon(info), helpWindow::getMenuname(info), display, &d::compInfoElementUsed);
    if (s.ownSheet) add(menu, display, showSchematicEntry);
    if (s.services & editParameter) add(menu, display, editParameterEntry);
    // Needs a component chosen for placing besides the service; its name goes into the text, so
    // the entry can't come from a table.
    if (display->placeComponent && (s.services & changeComponent))
        menu->addAction(icon("componenticon"),
                        schematicDisplay::tr("Change Component to ") + display->placeComponent->getName(), display,
                        &d::replaceComponentElementUsed);
}

void run(QMenu* menu, schematicDisplay* display) {
    display->update();
    // The menu runs an event loop of its own, in which the display may be destroyed. The pointer
    // is null then, and nothing of the display may be touched.
    const QPointer<schematicDisplay> alive(display);
    menu->exec(QCursor::pos());
    if (!alive) return;
    // leaveEvent does nothing while a popup is open, so the pointer may have left unnoticed. Its
    // real position decides before painting.
    display->mouseInside = display->rect().contains(display->mapFromGlobal(QCursor::pos()));
    display->paint();
}

}  // namespace

// While something hangs at the pointer, nothing lies under that.
void schematicDisplay::makeContextmenu(QMenu* menu) {
    if (selectedElement && !isUnderWay(*this)) {
        const situation s(this);
        addForDevices(menu, this, s);
        // An element with the service move that is no device gets Move, Copy, Delete and Copy to
        // Clipboard, but not Rotate or Mirror. All conditions of an entry have to hold.
        for (const entry& e : properties)
            if ((!e.service || (s.services & e.service)) && (!e.devicesOnly || s.device)) add(menu, this, e);
    }
    addClosing(menu, this);
}

// Finds out by drawing: the marks of the edit mode go onto a transparent picture of the widget's
// size, and any pixel that isn't blank in the given area counts. What is marked thus needs no
// second description here.
bool schematicDisplay::showsMark(const QRect& pixels) {
    QImage picture(size(), QImage::Format_ARGB32_Premultiplied);
    picture.fill(Qt::transparent);
    {
        // The block ends the painter before the picture is read, and releases the view's lock
        // before the search through the pixels.
        QPainter painter(&picture);
        const QMutexLocker lock(&paintThread->viewMutex);
        sheetOverlay over(*this, painter, paintThread->widgetView());
        sheetModes::edit.marks(over);
    }
    const QImage part = picture.copy(pixels & picture.rect());
    // With four bytes a pixel the rows follow each other without padding, so the part can be read
    // as one run: 40 by 30 pixels are 1200 values. A fully transparent pixel is 0 in this format.
    const auto* const colors = reinterpret_cast<const QRgb*>(part.constBits());
    return std::any_of(colors, colors + qsizetype(part.width()) * part.height(), [](QRgb p) { return p != 0; });
}

// False leaves the key to eventFilter, which goes on with it.
bool schematicDisplay::runKey(const QKeySequence& key) {
    if (isUnderWay(*this) || key.isEmpty()) return false;  // as one that switches the keyboard's layout is
    // A key may act on an element only while the user sees it marked. Otherwise the selection is
    // dropped, so that Del can't remove something unnoticed; pasting still works, as it needs no
    // element.
    if (mode != editMode || !mouseInside || !showsMark(rect())) selectedElement = nullptr;
    QMenu menu;
    makeContextmenu(&menu);
    // The first action with this shortcut counts. The menu is never shown, so its actions are
    // triggered directly.
    for (QAction* action : menu.actions()) {
        if (action->shortcut() != key) continue;
        step = 0;  // the next click is no second one
        action->trigger();
        return true;
    }
    return false;
}

void schematicDisplay::openMenu(bool withMainMenu) {
    QMenu menu;
    makeContextmenu(&menu);
    // Receivers can add their entries before the menu opens. It lives on the stack and ends with
    // this method, so they mustn't keep the pointer.
    if (withMainMenu) emit rightclick(&menu);
    run(&menu, this);
}

// Works without a situation, since the entries concern the region and not a single element.
// Receivers of rightclick add theirs below Cancel.
void schematicDisplay::openRegionMenu() {
    QMenu menu;
    for (const entry& e : regionEntries) add(&menu, this, e);
    addClosing(&menu, this);
    emit rightclick(&menu);
    run(&menu, this);
}
