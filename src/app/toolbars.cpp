/*
 * Builds toolbars from flat lists of numbers: addToolbar takes them off the front one by one and
 * makes of each a separator, a group, a special widget or a plain button. A group takes its
 * further numbers from the same list, so the loop goes on behind them. Buttons get receiver and
 * slot from the catalogue row of their command, and follow the drawing mode through the signal
 * newMode.
 */
#include "app/commands.h"
#include "app/catalogueRow.h"
#include "app/mainWindow.h"
#include "app/shownText.h"
#include "app/widgets/multiToolButton.h"
#include "app/widgets/singleToolButton.h"

static constexpr int barcodeMode = 700;  // shared by many commands: their buttons can't show it

// Numbers that only the window knows how to build.
static bool isSpecial(int id) { return id == 11000 || id == 11001 || id == 11002 || id == 12004 || id >= 13000; }
// Holds only as long as the snap commands are numbered in one run, with no other command between
// the two ends.
static bool isSnapToggle(int id) { return id >= commands::snapToGrid && id <= commands::snapToIntersection; }

static QIcon groupIcon(mainWindow* window, int id) {
    switch (id) {
        case 10000:
            return QIcon(":/icons/ungroupicon.png");
        case 10001:
            return QIcon(":/icons/movelayericon.png");
        case 10002:
            return QIcon(":/icons/specialselecticon.png");
        default:
            return catalogueRow(window, id).icon;
    }
}

void mainWindow::addToolbar(QString title, QList<int> commands, bool visible) {
    auto* toolbar = new QToolBar(title, this);
    toolbars << toolbar;
    lastToolbar++;
    toolbar->setObjectName(title);
    addToolBar(Qt::TopToolBarArea, toolbar);

    while (!commands.isEmpty()) {
        int id = commands.takeFirst();
        if (id == 0) {
            toolbar->addSeparator();
        } else if (id > 0 && id < 20) {
            // The number is the size of the group: 3, 10000, a, b, c, 0 makes a group of three
            // commands with the icon of 10000, the first of them current.
            addToolGroup(toolbar, id, &commands);
        } else if (isSpecial(id)) {
            spezialToolbar(id);
        } else {
            addToolCommand(toolbar, id);
        }
    }
    if (!visible) toolbar->hide();
}

void mainWindow::addToolCommand(QToolBar* toolbar, int id) {
    // Appends the place that toolButtons[toolButtonCount] means below. The count goes up only at
    // the end, so list and count must agree on entry.
    toolButtons << nullptr;
    if (isSnapToggle(id)) {
        spezialToolbar(id);
    } else {
        catalogueRow row(this, id);
        auto* button = new singleToolButton(row.name, getReceiver(row.receiver), row.slot, toolbar, row.topic);
        toolButtons[toolButtonCount] = button;
        if (int mode = getMode(row.topic); mode >= 0 && mode != barcodeMode) followMode(button, mode);
    }
    if (id == commands::undo) toolButtons[toolButtonCount]->setEnabled(canUndo);
    if (id == commands::redo) toolButtons[toolButtonCount]->setEnabled(canRedo);
    toolButtonCount++;
}

// In the list stand the icon's number, the commands, and which of them is current at first.
void mainWindow::addToolGroup(QToolBar* toolbar, int count, QList<int>* commands) {
    if (commands->isEmpty()) return;
    auto* button = new multiToolButton(toolbar, groupIcon(this, commands->takeFirst()));
    multiToolButtons << button;
    connect(this, &mainWindow::newMode, button, &multiToolButton::modeChanged);
    for (int k = 0; k < count && !commands->isEmpty(); k++) {
        catalogueRow row(this, commands->takeFirst());
        button->addToolButton(k, row.name, getReceiver(row.receiver), row.slot, row.topic, getMode(row.topic));
    }
    // A negative number, or none, leaves the choice open. One beyond the filled places makes set()
    // choose no tool.
    if (!commands->isEmpty())
        if (int first = commands->takeFirst(); first >= 0) button->set(first);
    multiToolButtonCount++;
}

// Earlier connections stay, so a second call for the same button would make one click run two
// slots.
void mainWindow::setToolButton(singleToolButton* button, int command, int mode, bool setIcon) {
    catalogueRow row(this, command);
    if (setIcon) button->setIcon(row.icon);
    button->setToolTip(asTip(row.name));
    if (QObject* receiver = getReceiver(row.receiver)) connect(button, SIGNAL(clicked()), receiver, row.slot);
    button->setHelpText(row.topic);
    if (mode >= 0) followMode(button, mode);
}

void mainWindow::followMode(singleToolButton* button, int mode) {
    button->setMode(mode);
    connect(this, &mainWindow::newMode, button, &singleToolButton::modeChanged);
}
