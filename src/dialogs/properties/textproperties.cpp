/*
 * Edits a text: its string, height, position, alignment and placement. setElement() converts
 * database units to user units for the form, and updateElement() converts them back. Heights of 0
 * or less go both ways unscaled, and an alignment or placement that nobody touched is kept as it
 * was.
 */
#include "dialogs/properties/textproperties.h"

#include "database/txt.h"
#include "drawing/drawingField.h"

#include <QButtonGroup>

textproperties::textproperties(drawingField* drawing, QString unitName)
    : propertyDialog(userLength(drawing->userunits, unitName)) {
    setupUi(this);
    setMoreTools(fullDisplay, attributeButton);
    setTool(toPolygon, 107, toPolygonResult);
    setTool(deleteText, 22, deleted);
    connect(selectFont, &QPushButton::clicked, drawing, &drawingField::requestFontSetup);

    addLength(orginX, unit1);
    addLength(orginY, unit2);
    for (QLineEdit* field : placement->fields()) addField(field);
    textWidth->setDecimals(lengths.decimals);
    connect(textWidth, &QDoubleSpinBox::valueChanged, this, &textproperties::showWidthUnit);

    // The number of an alignment: its column, and four times its row.
    int code = 0;
    for (QRadioButton* b :
         {topLeft, topCenter, topRight, centerLeft, centerCenter, centerRight, bottomLeft, bottomCenter, bottomRight}) {
        presentation->setId(b, code);
        // After the third column one number is skipped: the rows get 0, 1, 2, then 4, 5, 6, then
        // 8, 9, 10.
        code += code % 4 == 2 ? 2 : 1;
    }
}

// A height that isn't above 0 counts pixels, at every zoom. The field keeps its places: the user may be typing "0.5".
void textproperties::showWidthUnit() {
    const bool pixels = textWidth->value() <= 0;
    unitWidth->setText(pixels ? tr("pixel") : lengths.unit);
    toPolygon->setEnabled(!pixels);
}

void textproperties::setElement(txt* t) {
    editedText = t;
    edit(t);
    showLayer(layerNr, datatype, datatypeBox);
    textname->setText(t->name);
    // A spin box limits what it is given: with a minimum of 0, a stored height of -20 would turn
    // into 0 without this.
    textWidth->setMinimum(std::min(textWidth->minimum(), double(t->width)));
    textWidth->setValue(t->width > 0 ? t->width * lengths.userunits : t->width);
    // setValue() sends no signal when the value is the one already there, so the unit is set here
    // as well. It has to happen before ready(), which leaves a disabled button disabled.
    showWidthUnit();
    orginX->setText(lengths.text(t->pos->x()));
    orginY->setText(lengths.text(t->pos->y()));
    if (QAbstractButton* b = presentation->button(t->presentation)) b->setChecked(true);
    // Read back from the buttons, not from the text. If the text's alignment has no button,
    // updateElement() sees no difference and leaves it alone.
    shownAlignment = presentation->checkedId();
    placement->setPlacement(t->trans);
    detail(presentationBox, t->presentation != 0);
    detail(transformationBox, !(t->trans == strans()));
    ready(textname);
}

void textproperties::updateElement() {
    const double width = textWidth->value();
    editedText->name = textname->text();
    // The reverse of setElement(): 0.5 is a length in user units, while -12 is stored as -12.
    editedText->width = width > 0 ? lengths.length(width) : int(width);
    editedText->pos = QPoint(lengths.length(orginX->text()), lengths.length(orginY->text()));
    if (presentation->checkedId() != shownAlignment) editedText->presentation = presentation->checkedId();
    editedText->trans = placement->placement();
}

#include "moc_textproperties.cpp"
