#include "components/libWidget.h"

#include "app/helpWindow.h"
#include "app/mouseWidget.h"
#include "components/component.h"
#include "components/componentInfo.h"
#include "components/components.h"
#include "components/designFolder.h"
#include "components/editComponent_.h"
#include "components/movedComponent.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"
#include "schematic/componentPlacement.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheetList.h"
#include "setup/errorreport.h"

#include <QApplication>
#include <QContextMenuEvent>
#include <QMenu>
#include <QScopedValueRollback>
#include <QTimer>

#include <algorithm>
#include <functional>

namespace {

struct command {
    int topic;
    void (libWidget::*slot)();
};
constexpr command commands[] = {{342, &libWidget::compInfo},
                                {306, &libWidget::newComp},
                                {307, &libWidget::editComp},
                                {304, &libWidget::addLib},
                                {305, &libWidget::removeLib}};

// A busy design may.
bool places(schematicDesign* design, const component* c) {
    if (!design->mutexReadTryLock()) return true;
    bool found = false;
    for (const sheetList* node = design->firstSheet; node && !found; node = node->nextSheet)
        for (const sElement* e : node->thisSheet->elements())
            found = found || (e->isDevice() && static_cast<const componentPlacement*>(e)->comp == c);
    design->mutexReadUnlock();
    return found;
}

// The devices that a layout has placed stay devices of the component. A busy design takes its new names later.
void follow(razive* window, component* c, const QString& oldName, const QString& oldLibrary) {
    drawingField* design = window->drawing;
    if (!design->mutexChangeTryLock())
        return QTimer::singleShot(200, window, [=] { follow(window, c, oldName, oldLibrary); });
    bool changed = false;
    for (cell* content : cellWalk(design->firstCell))
        for (const elementList* node = content->firstElement; node; node = node->nextElement)
            changed |= node->thisElement && followMovedComponent(node->thisElement, oldName, oldLibrary, c);
    if (changed) design->setModifyChanged();
    design->mutexChangeUnlock();
}

// The devices of a schematic have the parameters and pins that their components have now, and the layout beside it
// finds their cells by its rules. It goes on showing the same cell. A busy design takes them later.
void follow(schematic* window, const std::function<QSet<component*>()>& takeChanged) {
    schematicDisplay* design = window->drawing;
    if (!design->mutexChangeTryLock()) return QTimer::singleShot(200, window, [=] { follow(window, takeChanged); });
    const QSet<component*> changed = takeChanged();
    errorreport report;
    QStringList names{design->currentSheet->sheetName};  // each schematic that places them has its own report
    for (const component* c : changed) names += c->getName();
    report.setTitle(names.join(' '));
    design->follow(changed, &report);
    {
        const QScopedValueRollback stays(netListModule::staysInCell, true);
        design->updateNetlist();
    }
    design->mutexChangeUnlock();
    design->paint();
    if (report.hasLoss()) report.showReport();
}

void follow(schematic* window, component* c) {
    follow(window, [c] { return QSet{c}; });
}

// Devices whose component wasn't there until now.
void findMissing(schematic* window) {
    schematicDisplay* design = window->drawing;
    if (design->mutexReadTryLock()) {
        const bool isFound = design->hasFoundMissing();
        design->mutexReadUnlock();
        if (!isFound) return;
    }
    follow(window, [design] { return design->bindMissing(); });
}

}  // namespace

libWidget::libWidget(schematic* window) : window(window) {
    setupUi(this);
    chooser->verticalRazive->insertWidget(1, buttons);
    const std::pair<singleToolButton*, command> commandButtons[] = {{newComponent, commands[1]},
                                                                    {editComponent, commands[2]},
                                                                    {loadLibrary, commands[3]},
                                                                    {removeLibrary, commands[4]}};
    for (const auto& [button, c] : commandButtons) {
        button->setHelpText(helpText(c.topic));
        connect(button, &QToolButton::clicked, this, c.slot);
    }
    connect(chooser->componentList, &QListWidget::itemClicked, this, &libWidget::componentClicked);
    connect(chooser->componentList, &QListWidget::itemPressed, this, [this] {
        if (QApplication::mouseButtons() == Qt::MiddleButton) compInfo();
    });
    connect(chooser->componentList, &QListWidget::itemPressed, this, [this] {  // it may be dragged onto the sheet
        isDragging = QApplication::mouseButtons() == Qt::LeftButton && !QApplication::keyboardModifiers();
        if (isDragging) componentClicked();
    });
    chooser->componentList->viewport()->installEventFilter(this);
    if (!window) return;
    connect(components::selfpointer, &components::libChanged, window, [window] { findMissing(window); });
    connect(components::selfpointer, &components::libOpened, window, [window](const QString& library) {
        if (designFolder(window->drawing->files.own()).holds(library))
            follow(window, [=] { return window->drawing->takeFrom(library); });
    });
    connect(components::selfpointer, &components::componentChanged, window, [window](component* c) {
        if (places(window->drawing, c)) follow(window, c);
    });
}

bool libWidget::isPlaced(const component* c) {
    return std::ranges::any_of(QApplication::topLevelWidgets(), [c](QWidget* widget) {
        const auto* user = qobject_cast<schematic*>(widget);
        return user && places(user->drawing, c);
    });
}

// While the button is held, the list hears of the pointer, wherever that is. On its way to the sheet, what is dragged
// passes others, which the list would choose.
bool libWidget::eventFilter(QObject*, QEvent* event) {
    const bool isRelease = event->type() == QEvent::MouseButtonRelease;
    if (event->type() != QEvent::MouseMove && !isRelease) return false;
    const auto& mouse = static_cast<const QMouseEvent&>(*event);
    if (isDragging && window) drag(mouse, isRelease);
    if (isRelease) isDragging = false;
    return mouse.buttons() == Qt::LeftButton;
}

// Over the sheet, the component hangs at the pointer. A release there is a click, and the only one.
void libWidget::drag(const QMouseEvent& event, bool isRelease) {
    schematicDisplay* const canvas = window->drawing;
    const QPointF pointer = event.globalPosition(), place = canvas->mapFromGlobal(pointer);
    const auto send = [&](QEvent::Type type, Qt::MouseButton button) {
        QMouseEvent e(type, place, pointer, button, type == QEvent::MouseButtonPress ? button : Qt::NoButton, {});
        QApplication::sendEvent(canvas, &e);
    };
    const bool isOverList = rect().contains(mapFromGlobal(pointer).toPoint());  // which may float above the sheet
    if (isOverList || !canvas->rect().contains(place.toPoint())) {
        QEvent leave(QEvent::Leave);
        if (canvas->mouseInside) QApplication::sendEvent(canvas, &leave);
        return;
    }
    send(QEvent::MouseMove, Qt::NoButton);
    if (!isRelease) return;
    send(QEvent::MouseButtonPress, Qt::LeftButton);
    send(QEvent::MouseButtonRelease, Qt::LeftButton);
    canvas->setEditMode();
}

// Shift shows the description first, with Ctrl the editor.
void libWidget::componentClicked() {
    const Qt::KeyboardModifiers keys = QApplication::keyboardModifiers();
    if (keys == Qt::ShiftModifier) compInfo();
    if (keys == (Qt::ShiftModifier | Qt::ControlModifier)) editComp();
    if (component* c = chooser->chosen()) emit placeComponent(c);
}

void libWidget::compInfo() {
    if (const component* c = chooser->chosen()) showComponentInfo(this, c);
}

bool libWidget::edit(component* c, bool isNew) {
    if (!c) return false;
    editComponent_ editor(c, window ? window->drawing : nullptr);
    editor.isNewComponent = isNew;
    if (window)
        connect(&editor, &editComponent_::newSheet, window, qOverload<QString, QString>(&schematic::newSheetGui));
    const QString name = c->getName(), library = c->getLibrary(), libraryBase = c->getLibraryBase();
    const bool stored = editor.exec();
    const bool moved = c->getName() != name || c->getLibrary() != library;
    if (!stored && !moved) return false;
    if (isNew || moved) {
        showLibrary(c->getLibrary());
        chooser->choose(c->getName());
    }
    if (window && c->getLibrary() == components::internalLibrary)
        window->drawing->setModifyChanged();  // its file has it
    // Files name their components: designs that are open have to be saved to find it again.
    for (QWidget* widget : QApplication::topLevelWidgets()) {
        if (auto* layout = qobject_cast<razive*>(widget); layout && moved) follow(layout, c, name, libraryBase);
        if (auto* user = qobject_cast<schematic*>(widget); user && places(user->drawing, c)) {
            if (moved) user->drawing->setModifyChanged();
            follow(user, c);
        }
    }
    return true;
}

void libWidget::editComp() {
    components::follow();
    edit(chooser->chosen(), false);
}
void libWidget::newComp() {
    const QString name = tr("new component"), library = chooser->library();
    const bool isKnown = components::findComponent(name, library);
    component* const c = components::newComponent(name, library);
    if (!edit(c, true) && !isKnown) c->setLibrary(components::deletedLibrary);
}

// The list follows the registry a moment later: a new library is shown as soon as it is there.
void libWidget::showLibrary(const QString& library) {
    if (library.isEmpty()) return;
    chooser->showLibraries(components::getLibs());
    chooser->showLibrary(library);
}

void libWidget::addLib() { showLibrary(components::addLib()); }

void libWidget::removeLib() { components::removeLib(chooser->library()); }

void libWidget::contextMenuEvent(QContextMenuEvent* event) {
    if (event->modifiers() != Qt::NoModifier) return event->ignore();
    QMenu menu;
    for (const command& c : commands)
        menu.addAction(helpWindow::getIcon(helpText(c.topic)), helpWindow::getMenuname(helpText(c.topic)), this,
                       c.slot);
    menu.exec(event->globalPos());
}

void libWidget::enterEvent(QEnterEvent* event) {
    components::follow();
    components::update(components::getFilename(chooser->library()));  // its list follows
    if (window) findMissing(window);
    mouseWidget::set(helpText(2));
    QWidget::enterEvent(event);
}
