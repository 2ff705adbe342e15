/*
 * Builds the checker's dock on first use and keeps it in step with the settings and the list of
 * violations. Clicks go out in two ways: command buttons are handed to the window, while the area
 * and result boxes call slots that store the choice. Changes come back through stateChanged, which
 * asks for one updateDock, and this copies the stored state into the widgets. The slots use the
 * dock without a test because they are connected to its own widgets.
 */
#include "app/commands.h"
#include "drawing/drawingField.h"
#include "drawing/showPlace.h"
#include "drc/drc.h"
#include "drc/drcDock.h"
#include "drc/ruleTable.h"
#include "drc/violationRows.h"
#include "layoutwindow/razive.h"

#include <QSignalBlocker>

// The panel: buttons for all commands, the settings, and a row for each violation.

void drc::initDock() {
    if (dock) return;
    dock = std::make_unique<drcDock>(tr("Design Rule Checker"));
    window->addDockWidget(Qt::RightDockWidgetArea, dock.get());
    dock->hide();
    const drcWidget& p = *dock->panel;

    // Each rule takes the next cell, row by row: place 7 becomes row 1, column 1, with the object
    // name check_2_2. A table entry without a check still uses up its cell as a disabled button,
    // which keeps the later ones in their columns.
    constexpr int columns = 6, noMode = -1;
    int place = 0;
    for (const ruleCommand& rule : ruleTable()) {
        const int row = place / columns, column = place % columns;
        place++;
        auto* button = new singleToolButton(p.groupChecks);
        button->setObjectName(QString("check_%1_%2").arg(row + 1).arg(column + 1));
        p.checksRazive->addWidget(button, row, column);
        button->setEnabled(rule.check);
        if (rule.check) window->setToolButton(button, rule.command, noMode, true);
    }
    // Column 6 lies behind the last used one and takes all spare width, so the buttons stay
    // together at the left.
    p.checksRazive->setColumnStretch(columns, 1);

    const std::pair<singleToolButton*, int> buttons[] = {
        {p.clearList, commands::clearViolationList},     {p.clearLayer, commands::clearDRC},
        {p.setErrorLayer, commands::setErrorLayer},      {p.showSumReport, commands::showDRCReport},
        {p.loadViolations, commands::loadViolationList}, {p.saveViolations, commands::saveViolationList},
        {p.noDRC, commands::removeNoDRCViolations},      {p.clearViolationList, commands::clearViolationList},
        {p.violationView, commands::toggleViolationView}};
    for (const auto& [button, command] : buttons) window->setToolButton(button, command, noMode, true);
    window->setToolButton(p.defineRegion, commands::setDRCRegion, id(), true);

    // clicked comes from the user alone, so updateDock can set these without being called back.
    // The check boxes below use toggled, which setChecked sends too.
    for (QRadioButton* area : {p.drcCell, p.drcRegion, p.drcView})
        connect(area, &QRadioButton::clicked, this, &drc::checkAreaChangedGui);
    for (QCheckBox* results : {p.drcPrintResults, p.drcListResults})
        connect(results, &QCheckBox::toggled, this, &drc::illustrationChangedGui);
    // A view does not own its model, so the member has to keep the rows alive.
    rows = std::make_unique<violationRows>(violations);
    p.violationList->setModel(rows.get());
    connect(p.violationList, &QTableView::clicked, this, &drc::violationListClicked);
    connect(p.violationList, &QTableView::doubleClicked, this, &drc::violationListDblClicked);
    stateChanged();
}

void drc::showDock() {
    initDock();
    window->openPanel(dock.get());
}

void drc::toggleViolationView() {
    if (!dock) return;
    const drcWidget& p = *dock->panel;
    // isVisible is also false while the dock itself is hidden, and then all three groups get
    // switched on.
    const bool show = !p.groupChecks->isVisible();
    for (QWidget* group : {p.groupArea, p.groupIllustration, p.groupChecks}) group->setVisible(show);
}

// --- Settings

void drc::checkAreaChangedGui() {
    const drcWidget& p = *dock->panel;
    chooseCheckArea(p.drcView->isChecked() ? view : p.drcRegion->isChecked() ? region : wholeCell);
}

void drc::illustrationChangedGui() {
    chooseResults(dock->panel->drcListResults->isChecked(), dock->panel->drcPrintResults->isChecked());
}

// One refresh serves a burst of changes.
void drc::stateChanged() {
    // exchange returns the old value, so just the first of several changes sends the signal, until
    // updateDock clears the flag.
    if (!refreshAsked.exchange(true)) emit updateDockRequired();
}

void drc::updateDock() {
    // Cleared before the state is read: a change that arrives during the refresh then asks for
    // another one. It is cleared without a dock too, or later changes would stay silent.
    refreshAsked = false;
    if (!dock) return;
    const drcWidget& p = *dock->panel;
    // Setting the first box would otherwise call illustrationChangedGui, which stores both boxes
    // while the second still shows its old value.
    const QSignalBlocker list(p.drcListResults), graphical(p.drcPrintResults);
    p.drcListResults->setChecked(isListing());
    p.drcPrintResults->setChecked(isGraphical());
    // The check area serves as the index, so this order must match the values of its enum.
    QRadioButton* const areas[] = {p.drcCell, p.drcRegion, p.drcView};
    areas[getCheckArea()]->setChecked(true);
    rows->refresh();
}

// --- Violations

void drc::violationListClicked(const QModelIndex& row) {
    if (!violations.has(row.row())) return;
    const drcErrorItem v = violations.at(row.row());
    drawing->framed = QLine(v.point1, v.point2);
    showPlace(*drawing, v.point1, v.point2);
}

void drc::violationListDblClicked(const QModelIndex& row) {
    if (!violations.has(row.row())) return;
    // A double click moves the status on in a circle: 0, 1, 2 and back to 0.
    const int status = violations.at(row.row()).status + 1;
    violations.setStatus(row.row(), status == 3 ? 0 : status);
    rows->refresh(row.row());
}
