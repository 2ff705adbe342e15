#include "design/command.h"
#include "design/databaseUnit.h"
#include "dialogs/messageBox.h"
#include "dialogs/preferences/preferencePage.h"
#include "dialogs/setupWindow.h"
#include "drawing/drawingField.h"
#include "geometry/rounding.h"
#include "layoutwindow/razive.h"
#include "ui_designPage.h"

namespace {

// Units of the open design.
class designPage : public preferencePage {
 public:
    explicit designPage(setupWindow& dialog) : preferencePage(dialog) {
        form.setupUi(this);
        form.uunit->build("userunits", 1e-10);
        form.dunit->build("dataunits", 1e-12);
        form.unitsWidget->setEnabled(dialog.raziveWindow);
    }
    void load() override;
    void store() override;

 private:
    bool mayRound(drawingField& drawing);

    Ui::designPage form;
};

void designPage::load() {
    if (!dialog.raziveWindow) return;
    const drawingField* drawing = dialog.raziveWindow->drawing;
    form.uunit->setMetres(drawing->databaseunits / drawing->userunits);
    form.dunit->setMetres(drawing->databaseunits);
    form.databaseunitScale->setChecked(true);
}

// The user, where shapes would vanish or change for good.
bool designPage::mayRound(drawingField& drawing) {
    const double metres = form.dunit->metres();
    roundedShapes rounded;
    const auto look = [&] {
        if (cellsFit(drawing, drawing.databaseunits / metres)) rounded = roundedShapesOf(drawing, metres);
    };
    if (!readDesign(drawing, look)) return false;
    if (rounded.vanishing + rounded.changing == 0) return true;
    const QString text = setupWindow::tr(
        "Database units of %1 m are too coarse for this design: %2 shapes vanish, and "
        "%3 others change. Undo can't bring them back. Change the unit all the same?");
    messageBox question(QMessageBox::Warning, setupWindow::tr("Maskwerk"),
                        text.arg(metres).arg(rounded.vanishing).arg(rounded.changing),
                        QMessageBox::Yes | QMessageBox::No, dialog.raziveWindow);
    question.setDefaultButton(QMessageBox::No);
    return question.exec() == QMessageBox::Yes;
}

// The same part of the design stays in sight.
static void scaleView(drawingField& drawing, double factor) {
    double scale = 0;
    int x = 0, y = 0;
    drawing.getView(&scale, &x, &y);
    drawing.setView(scale / factor, roundAway(x * factor), roundAway(y * factor));
}

void designPage::store() {
    const bool user = form.uunit->isLength(), database = form.dunit->isLength();
    if (!dialog.raziveWindow || (!user && !database)) return;
    drawingField* drawing = dialog.raziveWindow->drawing;
    if (database && form.databaseunitScale->isChecked() && !mayRound(*drawing)) return;
    if (!drawing->mutexChangeGuiTryLock()) return;  // it says why
    const double unit = drawing->databaseunits;
    const bool fits = !database || setDatabaseUnit(*drawing, form.dunit->metres(), form.databaseunitScale->isChecked());
    if (user) drawing->userunits = drawing->databaseunits / form.uunit->metres();
    drawing->setModifyChanged();
    drawing->mutexChangeUnlock();
    drawing->setAutoGrid();
    if (drawing->databaseunits != unit && form.databaseunitScale->isChecked())
        scaleView(*drawing, unit / drawing->databaseunits);
    dialog.raziveWindow->updateGrid();
    drawing->paint();
    if (!fits)
        messageBox::warning(dialog.raziveWindow, tr("Maskwerk"),
                            tr("The design is too large for this database unit. It keeps its present one."));
}

}  // namespace

preferencePage* makeDesignPage(setupWindow& dialog) { return new designPage(dialog); }
