/*
 * Changes what the window shows: display switches, snapping, the visible place and scale, and the
 * area of the selection. Most switches set a flag and repaint, while snapping goes through the
 * tool buttons whose indices spezialToolbar stored. Positions and lengths are kept in database
 * units and multiplied by userunits only for display.
 */
#include "app/statusMessages.h"
#include "app/widgets/singleToolButton.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "dialogs/displayCell.h"
#include "dialogs/gotoXY.h"
#include "dialogs/messageBox.h"
#include "drawing/drawingField.h"
#include "geometry/rounding.h"
#include "layoutwindow/changeSelection.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"

#include <cmath>

// How the design is shown.

void razive::paint() { drawing->paint(); }

void razive::macroAdd(QString line) { drawing->macroAdd(line); }

void razive::toggleRenderText() {
    // This setting isn't tied to one drawing, unlike surroundView below, yet only this window is
    // repainted here.
    setup::displayText = !setup::displayText;
    drawing->paint();
}

void razive::toggleSurroundView() {
    drawing->surroundView = !drawing->surroundView;
    drawing->paint();
}

void razive::toggleShowCellRefs() {
    displayCell dialog;
    if (dialog.exec()) drawing->paint();
}

void razive::debugOnOff() { debug = !debug; }

// --- Snapping: the menu presses the tool button, which shows and keeps the state ---

static void press(razive* window, int button) {
    // Index 0 stands for no button, and value() gives null for an index without one. Without its
    // tool button, a snap entry of the menu does nothing.
    if (button && window->toolButtons.value(button)) window->toolButtons[button]->processClick();
}

void razive::toggleSnapToGrid() { press(this, snapToGridButton); }
void razive::toggleSnapToPoint() { press(this, snapToPointButton); }
void razive::toggleSnapToMiddle() { press(this, snapToMiddleButton); }
void razive::toggleSnapToLine() { press(this, snapToLineButton); }
void razive::toggleSnapToCenter() { press(this, snapToCenterButton); }
void razive::toggleSnapToIntersection() { press(this, snapToIntersectionButton); }

// --- Going to a place ---

// So many decimals that `value` has a digit at or before the place of `unit`.
static int decimals(double value, double unit) {
    // For 2.5 and 100 it tries 2.5, 25 and 250, and gives 2. The limit of 15 ends the loop for a
    // value of zero.
    int n = 0;
    for (; n < 15 && value * std::pow(10, n) < unit; n++) {
    }
    return n;
}

static void setField(QLineEdit* field, double value, int places) {
    field->setText(QString::number(value, 'f', places));
}

// The fields name the centre of what is seen, and the length of the canvas's shorter side. A field that is left alone
// keeps the exact value behind its rounded text.
void razive::gotoxy() {
    const double units = drawing->userunits;
    const int side = std::min(drawing->width(), drawing->height());
    double scale;
    int x, y;
    drawing->getView(&scale, &x, &y);
    // Both are divided by or used as a length below, so a canvas without area or a scale of zero
    // opens no dialog.
    if (side <= 0 || !(scale > 0)) return;

    gotoXY dialog(units, nullptr);
    for (QLabel* unit : {dialog.unit1, dialog.unit2, dialog.unit3}) unit->setText(getUserunits());
    // The scale is in pixels per database unit. With a shorter side of 800 pixels, a scale of 0.1
    // and userunits of 0.001, the length is 8000 database units, shown as "8.00", and positions
    // get three decimals.
    const struct {
        QLineEdit* field;
        double value;  // database units
        int places;
    } fields[] = {{dialog.posX, double(x), decimals(units, 1)},
                  {dialog.posY, double(y), decimals(units, 1)},
                  {dialog.scale, side / scale, decimals(side / scale * units, 100)}};
    QStringList before;
    for (const auto& f : fields) {
        setField(f.field, f.value * units, f.places);
        before << f.field->text();
    }
    if (dialog.exec() != QDialog::Accepted) return;

    double entered[3];
    for (int i = 0; i < 3; i++) {
        const QString text = fields[i].field->text();
        // Compared as text, because the rounded text read back would shift a view that nobody
        // meant to change.
        entered[i] = text == before[i] ? fields[i].value : text.toDouble() / units;
    }
    const double newScale = side / entered[2];
    // Text that is no number reads as 0 and is refused here too. The second test catches a length
    // so small that the division overflows.
    if (!(entered[2] > 0) || !std::isfinite(newScale)) return messages->refuse(tr("The scale must be above zero."));
    x = roundAway(entered[0]);
    y = roundAway(entered[1]);
    // Tried only after the dialog has closed, so it isn't held while the user types. If it isn't
    // free, the view stays and no macro line is written.
    if (!drawing->mutexChangeGuiTryLock()) return;
    drawing->setView(newScale, x, y);
    macroAdd(onDrawing("setView(" + QString::number(newScale, 'g', 10) + ',' + drawingField::str({x, y}) + ')'));
    drawing->mutexChangeUnlock();
    drawing->paint();
}

// --- The area of the selection ---

static void showArea(double area, double metres) {
    const auto text = [](double value, double unit) {
        return QString::number(value, 'g', 15) + ' ' + razive::getUserunits(unit) + "\u00b2";
    };
    const QString intro = razive::tr("The selected elements have an area of: "), result = text(area, metres);
    messageBox box(QMessageBox::NoIcon, {}, intro + result, QMessageBox::NoButton);
    box.setIconPixmap(QPixmap(":/icons/areaicon.png"));
    // The same area in units a thousand times longer and shorter, hence the factor of a million:
    // 2500000 µm² is also 2.5 mm².
    box.setDetailedText(intro + '\n' + result + "\nor\n" + text(area / 1e6, metres * 1000) + "\nor\n" +
                        text(area * 1e6, metres / 1000));
    box.exec();
}

void razive::areaSelect() {
    if (!warnNoSelectedElements()) return;
    const auto measure = [this] {
        const double units = drawing->userunits, metres = drawing->databaseunits / units;
        // The cell measures in square database units, so userunits counts twice: with 0.001, an
        // area of 4000000 becomes 4.
        const double area = drawing->currentCell->areaSelect() * units * units;
        abortCheck::now();
        // The box is queued to the window's thread, since measure may run on another one. Area and
        // unit go along as copies.
        QMetaObject::invokeMethod(
            this, [=] { showArea(area, metres); }, Qt::QueuedConnection);
    };
    readCells(*drawing, measure);
}
