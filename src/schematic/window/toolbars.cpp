/*
 * Builds the menus and toolbars of the schematic window from tables of command numbers, and lets
 * scripts add more or hide them. guiSetup hands each table row to addMenu or addToolbar. The sheet
 * selector is no command: spezialToolbar makes it for its own number and connects it to the
 * drawing. Scripts give their commands as one text, which commandNumbers turns into the same kind
 * of list.
 */
#include "app/action_.h"
#include "app/catalogueRow.h"
#include "app/commands.h"
#include "dialogs/setupWindow.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/window/sheetCombo.h"
#include "app/mouseHelp.h"
#include "app/project.h"

#include <QToolBar>

// Menus and toolbars, as numbers of the command catalogue. 0 is a separator.

namespace {

constexpr int recentFiles = 12000, releaseNotesEntry = 12003, searchEntry = 12004, sheetList_ = 13000;

// In the first two tables the title is the caption. In `named` it tells where the names hold: in a
// "menu", in a "toolbar", or in both when it is empty.
struct commandList {
    const char* title;
    QList<int> entries;
};

}  // namespace

namespace commands {  // whose names these lists hold

static const commandList sheetMenus[] = {
    {"File", {openFile, save, saveAs, openRaziveWindow, 0, screenshot, print, 0, closeDesign, quit, recentFiles}},
    {"Zoom", {left, right, up, down, 0, zoomIn, zoomOut, zoomFitAll, zoomMouse}},
    {"Sheet",
     {sheetNewSheet, sheetSetSheetName, sheetDeleteSheet, sheetUseAsComponent, sheetCopyToRazive, 0, undo, redo}},
    {"Draw",
     {sheetEditItem, 0, sheetWire, sheetBus, sheetLabelNode, sheetPort, sheetBusPort, sheetGround, 0, sheetLine,
      sheetRectangle, sheetCircle, sheetArc, sheetPolygon, sheetText, sheetSetColor}},
    {"Help", {0, help, searchEntry, releaseNotesEntry, 0, whatsThis}},
};

// guiSetup hides "Pan Tools" by its title, so a new title here has to be changed there as well.
static const commandList sheetToolbars[] = {
    {"Draw",
     {sheetWire, sheetLabelNode, sheetPort, sheetGround, 0, sheetBus, sheetBusPort, 0, sheetLine, sheetRectangle,
      sheetCircle, sheetArc, sheetPolygon, sheetText, sheetSetColor}},
    {"Edit", {sheetEditItem}},
    {"Navigation Tools", {zoomInOut, zoomMouse}},
    {"File Operations", {openFile, saveSaveAs, 0, setup, openRaziveWindow, notewerk}},
    {"Pan Tools", {up, down, left, right}},
    {"Sheet", {sheetList_, 0, undo, redo}},
};

// What scripts can call by name in both, or in one of them. Any other command goes by its number.
static const commandList named[] = {
    {"", {openRaziveWindow, openFile, save, saveAs, screenshot, print, notewerk, undo, redo}},
    {"", {up, down, left, right, zoomIn, zoomOut, zoomFitAll, zoomMouse}},
    {"", {sheetNewSheet, sheetSetSheetName, sheetDeleteSheet, sheetEditItem, sheetSetColor, sheetAddComponentLibrary}},
    {"", {sheetWire, sheetBus, sheetLabelNode, sheetPort, sheetBusPort, sheetGround}},
    {"", {sheetLine, sheetRectangle, sheetCircle, sheetArc, sheetPolygon, sheetText}},
    {"", {createRegisterLibrary, aboutOpenAccess}},
    {"toolbar", {setWorkingLibrary, loadOpenAccessView, showOpenAccessViewParameter}},
    {"menu", {quit, centerCurrentBackgroundImage, sheetCopyToRazive, help, whatsThis}},
};

}  // namespace commands

// The preferences stand in no menu here, but their button shows a key.
static void addSetupKey(schematic* window) {
    const catalogueRow row(window, commands::setup);
    auto* entry = new action_(window, row.menuText, window->getReceiver(row.receiver), row.slot, row.topic, row.key);
    window->actions << entry;
    window->actionCount++;
    // Qt heeds the key of an action only when a widget holds that action. As no menu does, the
    // window has to.
    window->addAction(entry);
}

void schematic::guiSetup() {
    for (const commandList& menu : commands::sheetMenus) addMenu(tr(menu.title), menu.entries);
    for (const commandList& toolbar : commands::sheetToolbars) addToolbar(tr(toolbar.title), toolbar.entries, true);
    // Toolbars are found by the title they show, so this has to be the translated one.
    hideToolBar(tr("Pan Tools"));
    addSetupKey(this);
    // The default interface ends here, without component dock, mouse help and macros.
    if (project::defaultGui) return;
    addComponentDock();
    addMouseHelp();
    addMacros();
}

void schematic::spezialToolbar(int id) {
    if (id != sheetList_) return;
    // The selector goes into the toolbar that lastToolbar points at, so this has to run while that
    // one is being filled.
    QToolBar* toolbar = toolbars.value(lastToolbar);
    sheetSelector = new sheetCombo(toolbar, this);
    sheetSelector->setToolTip(tr("Sheet Select"));
    sheetSelector->setFixedWidth(200);
    sheetSelector->topic = helpText(193);
    toolbar->addWidget(sheetSelector)->setWhatsThis("No Documentation!");
    // Qt calls the slots in the order of these connections: the drawing changes its sheet, then
    // the window announces it, then the drawing gets the keyboard back. textActivated comes only
    // from a choice of the user, so refilling the list in sheetsUpdate doesn't set this off.
    connect(sheetSelector, &QComboBox::textActivated, drawing, &schematicDisplay::setSheetGui);
    connect(sheetSelector, &QComboBox::textActivated, this, &schematic::emitNewSheet);
    connect(sheetSelector, &QComboBox::textActivated, drawing, qOverload<>(&QWidget::setFocus));
    // Fills the new selector at once. sheetsUpdate finds it as a child of the window, through the
    // toolbar.
    sheetsUpdate();
}

// Turns the receiver name of a catalogue row into the object that has the slot. Any name but these
// two means the window itself.
QObject* schematic::getReceiver(QString name) {
    if (name == "drawing") return drawing;
    if (name == "setup") return setupDialog;
    return this;
}

// --- From scripts ---

void schematic::setToolBarVisible(const QString& title, bool visible) {
    if (title == "Mousehelp" && mouseHelpDock) mouseHelpDock->setVisible(visible);
    // Entries can be null and are passed over. The first toolbar with this title ends the search,
    // so a second one of the same title stays as it is.
    for (const auto& toolbar : toolbars)
        if (toolbar && toolbar->windowTitle() == title) return toolbar->setVisible(visible);
}

void schematic::hideToolBar(QString title) { setToolBarVisible(title, false); }
void schematic::showToolBar(QString title) { setToolBarVisible(title, true); }

// Commands by the text of their buttons, or by number. What is neither becomes a separator.
static QList<int> commandNumbers(schematic* window, const QString& names, QLatin1String place,
                                 QHash<QString, int> numbers = {}) {
    // Adds to the names the caller has passed in. For a menu, the rows without a title and the
    // "menu" row count, but not the "toolbar" row.
    for (const commandList& row : commands::named)
        if (!*row.title || row.title == place)
            for (int id : row.entries) numbers.insert(catalogueRow(window, id).name, id);
    QList<int> list;
    // A known name comes first, then the text as a number. toInt gives 0 for anything else, which
    // is the separator: "12003;;x" becomes 12003, 0, 0 when no command is called x.
    for (const QString& name : names.split(u';')) list += numbers.value(name.trimmed(), name.toInt());
    return list;
}

void schematic::toolBarAdd(QString name, QString buttons) {
    // Widgets may be touched only on the GUI thread, so a call from another one just emits the
    // signal with the same arguments.
    if (!onGuiThread()) {
        emit doAddToolBar(name, buttons);
        return;
    }
    addToolbar(name, commandNumbers(this, buttons, QLatin1String("toolbar")), true);
}

void schematic::menuAdd(QString name, QString entries) {
    QList<int> list = commandNumbers(this, entries, QLatin1String("menu"),
                                     {{"Last Opened", recentFiles}, {"Release Notes", releaseNotesEntry}});
    // Looks at the first entry only. A name counts as 0 here, so "Release Notes" gets a separator
    // in front, while a list that begins with -3 stays as it is.
    if (entries.section(u';', 0, 0).toInt() >= 0) list.prepend(0);  // a negative number places the menu
    addMenu(name, list);
}
