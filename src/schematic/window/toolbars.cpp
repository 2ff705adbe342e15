#include "app/action_.h"
#include "app/catalogueRow.h"
#include "app/commands.h"
#include "dialogs/setupWindow.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/window/sheetCombo.h"
#include "app/mouseHelp.h"
#include "app/project.h"

#include <QThread>
#include <QToolBar>

// Menus and toolbars, as numbers of the command catalogue. 0 is a separator.

namespace {

constexpr int recentFiles = 12000, releaseNotesEntry = 12003, sheetList_ = 13000;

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
    {"Help", {0, help, releaseNotesEntry, 0, whatsThis}},
};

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

}  // namespace commands

// The preferences stand in no menu here, but their button shows a key.
static void addSetupKey(schematic* window) {
    const catalogueRow row(window, commands::setup);
    auto* entry = new action_(window, row.menuText, window->getReceiver(row.receiver), row.slot, row.topic, row.key);
    window->actions << entry;
    window->actionCount++;
    window->addAction(entry);
}

void schematic::guiSetup() {
    for (const commandList& menu : commands::sheetMenus) addMenu(tr(menu.title), menu.entries);
    for (const commandList& toolbar : commands::sheetToolbars) addToolbar(tr(toolbar.title), toolbar.entries, true);
    hideToolBar(tr("Pan Tools"));
    addSetupKey(this);
    if (project::defaultGui) return;
    addComponentDock();
    addMouseHelp();
    addMacros();
}

void schematic::spezialToolbar(int id) {
    if (id != sheetList_) return;
    QToolBar* toolbar = toolbars.value(lastToolbar);
    sheetSelector = new sheetCombo(toolbar, this);
    sheetSelector->setToolTip(tr("Sheet Select"));
    sheetSelector->setFixedWidth(200);
    sheetSelector->topic = helpText(193);
    toolbar->addWidget(sheetSelector)->setWhatsThis("No Documentation!");
    connect(sheetSelector, &QComboBox::textActivated, drawing, &schematicDisplay::setSheetGui);
    connect(sheetSelector, &QComboBox::textActivated, this, &schematic::emitNewSheet);
    connect(sheetSelector, &QComboBox::textActivated, drawing, qOverload<>(&QWidget::setFocus));
    sheetsUpdate();
}

QObject* schematic::getReceiver(QString name) {
    if (name == "drawing") return drawing;
    if (name == "setup") return setupDialog;
    return this;
}

// --- From scripts ---

void schematic::setToolBarVisible(const QString& title, bool visible) {
    if (title == "Mousehelp" && mouseHelpDock) mouseHelpDock->setVisible(visible);
    for (const auto& toolbar : toolbars)
        if (toolbar && toolbar->windowTitle() == title) return toolbar->setVisible(visible);
}

void schematic::hideToolBar(QString title) { setToolBarVisible(title, false); }
void schematic::showToolBar(QString title) { setToolBarVisible(title, true); }

// Commands by the text of their buttons, or by number. What is neither becomes a separator.
QList<int> schematic::commandNumbers(const QString& names, QHash<QString, int> numbers) {
    using namespace commands;
    QList<int> known;
    for (const commandList& menu : sheetMenus) known += menu.entries;
    for (const commandList& toolbar : sheetToolbars) known += toolbar.entries;
    for (int id :
         known + QList<int>{sheetAddComponentLibrary, createRegisterLibrary, aboutOpenAccess, setWorkingLibrary,
                            loadOpenAccessView, showOpenAccessViewParameter, centerCurrentBackgroundImage})
        if (id > 0 && id < recentFiles) numbers.insert(catalogueRow(this, id).name, id);
    QList<int> list;
    for (const QString& name : names.split(u';')) list += numbers.value(name.trimmed(), name.toInt());
    return list;
}

void schematic::toolBarAdd(QString name, QString buttons) {
    if (QThread::currentThread() != guiThread) {
        emit doAddToolBar(name, buttons);
        return;
    }
    addToolbar(name, commandNumbers(buttons, {}), true);
}

void schematic::menuAdd(QString name, QString entries) {
    QList<int> list = commandNumbers(entries, {{"Last Opened", recentFiles}, {"Release Notes", releaseNotesEntry}});
    if (entries.section(u';', 0, 0).toInt() >= 0) list.prepend(0);  // a negative number places the menu
    addMenu(name, list);
}
