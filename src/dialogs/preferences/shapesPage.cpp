/*
 * Fills a settings page with the defaults that new shapes take from setup, and puts the user's
 * changes back there. The constructor creates the widgets and then registers them with the
 * controls, plain settings by a pointer and numbered choices by a list of buttons. The text width
 * and the angle step need a conversion of their own, so they are registered with functions that
 * show, read and store them.
 */
#include "app/widgets/doubleSpinBox.h"
#include "app/widgets/typedNumber.h"
#include "dialogs/preferences/preferencePage.h"
#include "dialogs/setupWindow.h"
#include "geometry/rounding.h"
#include "setup/setup.h"
#include "ui_shapesPage.h"

namespace {

// What new shapes start with.
class shapesPage : public preferencePage {
 public:
    explicit shapesPage(setupWindow& dialog);

 private:
    void addTextWidth();
    void addAngleStep();

    Ui::shapesPage form;
};

shapesPage::shapesPage(setupWindow& dialog) : preferencePage(dialog) {
    form.setupUi(this);
    form.label_29->setFile(":/images/angleres.png");
    form.label_28->setFile(":/images/iterations.png");

    controls.add({{form.shapeAllAngle, 0}, {form.shapeFineAngle, 1}, {form.shape45, 2}, {form.shape90, 3}},
                 &setup::defaultShapeConstraint);
    controls.add(form.fixselfintersecting, &setup::defaultPolygonFixSelfintersectingPolygons);
    controls.add(form.removenotneededpoints, &setup::defaultPolygonRemoveNotNeededPoints);
    addLength(form.defaultPathWidth, &setup::defaultPathWidth);
    controls.add({{form.defaultPathNoCaps, 0}, {form.defaultPathRoundCaps, 1}, {form.defaultPathSquareCaps, 2}},
                 &setup::defaultPathCap);
    addTextWidth();
    // The number is the row times 4 plus the column, so 3 and 7 are not used: centre right is 4 +
    // 2 = 6.
    controls.add({{form.defaultTextTopLeft, 0},
                  {form.defaultTextTopCenter, 1},
                  {form.defaultTextTopRight, 2},
                  {form.defaultTextCenterLeft, 4},
                  {form.defaultTextCenterCenter, 5},
                  {form.defaultTextCenterRight, 6},
                  {form.defaultTextBottomLeft, 8},
                  {form.defaultTextBottomCenter, 9},
                  {form.defaultTextBottomRight, 10}},
                 &setup::defaultTextPresentation);
    addAngleStep();
    controls.add(form.defaultBezierIteration, &setup::defaultBezierIteration);
}

// A length above 0, else a number of pixels: a whole one.
void shapesPage::addTextWidth() {
    doubleSpinBox* field = form.defaultTextWidth;
    if (!dialog.raziveWindow) field->setToolTip(setupWindow::tr("In database units"));
    // The decimals come first, because a spin box rounds a value to the decimals it has at that
    // moment. With user units of 0.001 a width of 2500 shows as 2.5, while -3 shows as -3.
    const auto show = [=, this] {
        const int width = setup::defaultTextWidth;
        field->setDecimals(dialog.unitDecimals);
        field->setValue(width > 0 ? width * dialog.windowUserunits : width);
    };
    // Turns back what show did: 2.5 / 0.001 gives 2500, rounded because the division may miss the
    // whole number slightly. A negative entry is not scaled, and int() cuts it towards zero, so
    // -2.7 becomes -2.
    const auto store = [=, this] {
        const double value = field->value();
        setup::defaultTextWidth = value < 0 ? int(value) : roundAway(value / dialog.windowUserunits);
    };
    controls.add(
        show, [=] { return field->value(); }, store);
}

void shapesPage::addAngleStep() {
    QLineEdit* field = form.circularDefault;
    field->setValidator(new numberValidator(0.00001, 360, field));
    // textChanged also comes when the program sets the text, so the button follows the first
    // display too. It is looked up at each change, and nothing happens if there is none.
    connect(field, &QLineEdit::textChanged, this, [=, this] {
        if (auto* ok = dialog.findChild<QPushButton*>("buttonOk")) ok->setEnabled(field->hasAcceptableInput());
    });
    // The state is the text, not the number: 22.5000001 shows as 22.5, and the setting keeps its
    // last digits until that text changes.
    controls.add([=] { field->setText(QString::number(setup::circularDefault)); }, [=] { return field->text(); },
                 [=] { setup::circularDefault = field->text().toDouble(); });
}

}  // namespace

preferencePage* makeShapesPage(setupWindow& dialog) { return new shapesPage(dialog); }
