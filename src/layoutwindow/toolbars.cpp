/*
 * Builds toolbar widgets that are more than command buttons, and lets scripts add, show and hide
 * toolbars and menus by name. spezialToolbar puts a widget on the last toolbar and keeps it, or
 * its index, in the window. Command names become numbers in commandNumbers before a toolbar or
 * menu is made. The entry points that change widgets first ask elsewhere(), and off the GUI thread
 * they pass the call on by a signal or a queued call.
 */
#include "app/commands.h"
#include "app/catalogue.h"
#include "app/catalogueRow.h"
#include "app/guiWorkThread.h"
#include "app/layerdock/layerTool.h"
#include "app/mouseHelp.h"
#include "app/widgets/cellCombo.h"
#include "app/widgets/singleToolButton.h"
#include "background/backgroundModule.h"
#include "barcode/barcodeModule.h"
#include "boolmw/booleanHandler.h"
#include "dialogs/setupWindow.h"
#include "drawing/drawingField.h"
#include "drc/drc.h"
#include "extraction/extractionModule.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"
#include "view3d/view3dModule.h"

#include <QRegularExpressionValidator>

// Toolbars and menus beyond plain commands: widgets of their own, receivers, and what scripts add, show and hide.

// --- Widgets in toolbars ---

// After a choice the next key is a command again.
static void giveKeysBack(const QComboBox* chooser, const razive* window) {
    // The drawing must exist before a chooser is made, since it is the receiver here. qOverload
    // picks the setFocus that takes no reason.
    QObject::connect(chooser, &QComboBox::textActivated, window->drawing, qOverload<>(&QWidget::setFocus));
}

static newComboBox* makeGridChooser(razive* window, QToolBar* toolbar) {
    auto* chooser = new newComboBox(toolbar);
    chooser->setEditable(true);
    chooser->setInsertPolicy(QComboBox::InsertAtTop);
    chooser->setMaxCount(10);
    chooser->setFixedWidth(100);
    // Up to seven digits, then a point or comma with up to six more: "0.005" and "12,5" pass, "-1"
    // doesn't. The chooser owns the validator as its parent.
    chooser->setValidator(new QRegularExpressionValidator(QRegularExpression("\\d{0,7}([.,]\\d{0,6})?"), chooser));
    chooser->topic = helpText(194);
    toolbar->addWidget(chooser);
    QObject::connect(chooser, &QComboBox::textActivated, window, &razive::gridChange);
    // Typing reports each change of the text to gridChange, while updateGrid waits until editing
    // is finished.
    QObject::connect(chooser, &QComboBox::editTextChanged, window, &razive::gridChange);
    QObject::connect(chooser->lineEdit(), &QLineEdit::editingFinished, window, &razive::updateGrid);
    giveKeysBack(chooser, window);
    // Return gives the keys back for typed text too. editingFinished wouldn't do for this: it also
    // comes when the field loses focus, and would pull the focus away from whatever was clicked.
    QObject::connect(chooser->lineEdit(), &QLineEdit::returnPressed, window->drawing, qOverload<>(&QWidget::setFocus));
    return chooser;
}

static cellCombo* makeCellChooser(razive* window, QToolBar* toolbar) {
    auto* chooser = new cellCombo(toolbar, window);
    chooser->setToolTip(razive::tr("Cell Select"));
    chooser->setFixedWidth(290);
    chooser->setMaxVisibleItems(30);
    chooser->topic = helpText(193);
    toolbar->addWidget(chooser)->setWhatsThis("No Documentation!");
    // textActivated comes only from a choice by the user, so changing the list or the current
    // entry from code opens no cell.
    QObject::connect(chooser, &QComboBox::textActivated, window, &razive::openFromList);
    giveKeysBack(chooser, window);
    return chooser;
}

// Ties a command to the drawing's flag that it switches and to the window's member that holds the
// index of its button. Pointers to members let one table serve every window.
struct snapToggle {
    int command;
    bool drawingField::*flag;
    int razive::*button;
};
static constexpr snapToggle snapToggles[] = {
    {commands::snapToGrid, &drawingField::snapGrid, &razive::snapToGridButton},
    {commands::snapToPoint, &drawingField::snapPoint, &razive::snapToPointButton},
    {commands::snapToLine, &drawingField::snapLine, &razive::snapToLineButton},
    {commands::snapToMiddleOfLine, &drawingField::snapMiddle, &razive::snapToMiddleButton},
    {commands::snapToCenter, &drawingField::snapCenter, &razive::snapToCenterButton},
    {commands::snapToIntersection, &drawingField::snapIntersection, &razive::snapToIntersectionButton},
};

// Handles one id of a toolbar's list; ids without a case here add nothing. The snap loop doesn't
// advance toolButtonCount, so the stored index is that of the button just made.
void razive::spezialToolbar(int id) {
    QToolBar* toolbar = toolbars.value(lastToolbar);
    for (const snapToggle& s : snapToggles) {
        if (s.command != id) continue;
        const catalogueRow row(this, id);
        // The button gets the address of the flag, not a copy of its value, so it has to be made
        // for this window's own drawing.
        toolButtons[toolButtonCount] = new singleToolButton(row.name, &(drawing->*s.flag), toolbar, row.topic);
        this->*s.button = toolButtonCount;
    }
    if (id == 11000) {
        gridChooser = makeGridChooser(this, toolbar);
    } else if (id == 11001) {
        cellChooser = makeCellChooser(this, toolbar);
        cellsUpdate();
    } else if (id == 11002) {
        // No widget is made for this id: only the present count is kept, as the index of the
        // recording button.
        macroRecordingButton = multiToolButtonCount;
    } else if (id == 12004 && view3dTool) {
        view3dTool->addAnglesButton(toolbar);
    }
}

// --- Receivers ---

QObject* razive::getReceiver(QString name) {
    // Built anew at each call, so it holds the tools as they are now. A tool that is null is
    // returned as null, not replaced by the window.
    const struct {
        const char* name;
        QObject* object;
    } receivers[] = {{"drawing", drawing},
                     {"booleanTool", booleanTool},
                     {"drcTool", drcTool},
                     {"setup", setup},
                     {"netlistTool", netlistTool},
                     {"barcodeTool", barcodeTool},
                     {"backgroundTool", backgroundTool},
                     {"layerTools", layerTools},
                     {"view3dTool", view3dTool}};
    for (const auto& r : receivers)
        if (name == QLatin1String(r.name)) return r.object;
    // Any name that isn't in the table means the window itself.
    return this;
}

// --- From scripts, by the names of commands ---

// Numbers of the commands in a list such as "Select All;1033". What is neither name nor number becomes a separator.
static QList<int> commandNumbers(const QString& names, const QHash<QString, int>& others) {
    // As older scripts spell them.
    QHash<QString, int> numbers{{"Razive verus Schematic", commands::raziveVerusSchematic},
                                {"Razive verus Loaded Netlist", commands::raziveVerusLoadedNetlist}};
    // Of commands with one name the last one counts, and an English name before that of another language.
    for (const bool isTranslated : {true, false})
        for (const commandRow& row : commandTable())
            if (row.id < 2500)
                numbers.insert(isTranslated ? QCoreApplication::translate("QObject", row.name) : row.name, row.id);
    // Inserted last, so the caller's names win over commands of the same name. They also bring in
    // numbers that the limit of 2500 keeps out, such as 11001 for "Cell Select".
    numbers.insert(others);
    QList<int> list;
    for (const QString& piece : names.split(';')) {
        const QString name = piece.trimmed();
        // A known name wins over its reading as a number. toInt gives 0 for text that is no
        // number, and an empty piece, as in "1033;;1034", gives 0 too.
        list << numbers.value(name, name.toInt());
    }
    return list;
}

// True on any thread but that of the GUI, where widgets must not be touched.
static bool elsewhere() { return !mainWindow::onGuiThread(); }

void razive::toolBarAdd(QString title, QString names) {
    if (elsewhere()) {
        emit doAddToolBar(title, names);
        return;
    }
    addToolbar(title, commandNumbers(names, {{"Cell Select", 11001}}), true);
}

void razive::menuAdd(QString title, QString names) {
    if (elsewhere()) {
        // Calls this method again from the window's event loop, where elsewhere() is false. The
        // lambda holds copies of both strings, as the caller may be gone by then.
        QMetaObject::invokeMethod(
            this, [=, this] { menuAdd(title, names); }, Qt::QueuedConnection);
        return;
    }
    QList<int> list = commandNumbers(names, {{"Last Opened", 12000}, {"Release Notes", 12003}});
    // split gives at least one piece even for empty text, so there is a first element. A list that
    // starts with a negative number is left as it is.
    if (list.first() >= 0) list.prepend(0);
    addMenu(title, list);
}

static void setToolbarVisible(razive* window, const QString& title, bool visible) {
    // Only the first toolbar with this title changes, and a title that no toolbar has is ignored.
    // The search covers children at every depth.
    for (const auto& toolbar : window->findChildren<QToolBar*>()) {
        if (toolbar->windowTitle() != title) continue;
        toolbar->setVisible(visible);
        return;
    }
}

void razive::showToolBar(QString name) {
    if (elsewhere()) {
        emit workThread->askShowToolBar(name);
        return;
    }
    // These names belong to docks. The search for a toolbar of the same title follows in any case.
    if (name == "Mousehelp" && mouseHelp) mouseHelp->show();
    if (name == "Design Rule Checker") drcTool->showDock();
    if (name == "Netlist") netlistTool->showDock();
    if (name == "Background") backgroundTool->showDock();
    if (name == "Extraction") extractionTool->showDock();
    setToolbarVisible(this, name, true);
}

void razive::hideToolBar(QString name) {
    if (elsewhere()) {
        QMetaObject::invokeMethod(
            this, [=, this] { hideToolBar(name); }, Qt::QueuedConnection);
        return;
    }
    if (name == "Mousehelp" && mouseHelp) mouseHelp->hide();
    setToolbarVisible(this, name, false);
}

// --- The menu bar ---

// Without it, the window itself takes the keys of its entries.
static void showMenus(razive* window, bool visible) {
    // Holds the window and the wanted state by value, since a queued call runs after showMenus has
    // returned.
    const auto show = [=] {
        window->menuBar()->setVisible(visible);
        for (const auto& entry : window->actions) {
            if (!entry) continue;
            // True if something besides the window holds the entry. In the window and one menu
            // that is 2 > 1; in the window alone 1 > 1 is false, and the entry stays there, or its
            // shortcut would be lost. QWidget:: is needed because the window's own member
            // `actions` hides the method.
            const bool isInMenu = entry->associatedObjects().size() > int(window->QWidget::actions().contains(entry));
            if (!visible) window->addAction(entry);
            if (visible && isInMenu) window->removeAction(entry);
        }
    };
    elsewhere() ? void(QMetaObject::invokeMethod(window, show, Qt::QueuedConnection)) : show();
}

void razive::showMenuBar() { showMenus(this, true); }
void razive::hideMenuBar() { showMenus(this, false); }
// Not whether it is on the screen now: the window may still be hidden.
bool razive::isMenuBarVisible() { return !menuBar()->isHidden(); }
void razive::toggleMenu() { showMenus(this, !isMenuBarVisible()); }
