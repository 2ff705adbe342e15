/*
 * Builds a dialog with one row for index -1 and one for each parameter of a placement, and a
 * button for rows that are hidden. runCallback() runs a macro on the placement, keeps its report
 * and lets the rows take over the values; accept() shows the reports at the end.
 */
#include "components/editParameter_.h"

#include "components/parameterEdit.h"
#include "macro/macro.h"
#include "schematic/componentPlacement.h"

#include <algorithm>
#include <utility>

editParameter_::editParameter_(componentPlacement* p) : placement(p) {
    setupUi(this);
    // Index -1 is no parameter but comes first, so rows[i + 1] belongs to parameter i.
    for (int i = -1; i < placement->parameters.size(); i++) {
        rows += new parameterEdit(placement, i, this);
        rowRazive->insertWidget(i + 1, rows.last());
    }
    connect(hiddenParameter, &QToolButton::clicked, this, &editParameter_::showAll);
    connect(ok, &QAbstractButton::clicked, this, [this] { isConfirmed = true; });
    hiddenParameter->hide();
    offerHidden();
    setTabOrder(rows.last(), hiddenParameter);
    setTabOrder(hiddenParameter, ok);
    // The value that counts most; a component without values has its name.
    if (std::none_of(rows.begin() + 1, rows.end(), [](parameterEdit* row) { return row->takeFocus(); }))
        rows.first()->takeFocus();
}

void editParameter_::offerHidden() {
    // Once shown, the button stays: showAll() only disables it, and the next update enables it
    // again.
    if (std::ranges::any_of(rows, [](const parameterEdit* row) { return !row->isShown(); })) hiddenParameter->show();
    hiddenParameter->setEnabled(true);
}

void editParameter_::updateParameter() {
    for (parameterEdit* row : std::as_const(rows)) row->updateContents();
    offerHidden();
}

void editParameter_::showAll() {
    for (parameterEdit* row : std::as_const(rows)) row->show();
    hiddenParameter->setEnabled(false);
}

void editParameter_::runCallback(const QString& callback) {
    errorreport& report = reports[callback];
    report.clear();
    report.setTitle(placement->devicename + ": " + callback);
    macro::executeCallback(callback, placement, &report);
    updateParameter();
}

void editParameter_::accept() {
    placement->clearCache();  // expressions may name what was edited
    QDialog::accept();
    // The map is emptied before a report is shown, so a further accept() finds none to repeat.
    for (auto& [callback, report] : std::exchange(reports, {})) report.showReport();
}
