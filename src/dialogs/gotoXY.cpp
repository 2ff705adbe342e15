/*
 * Prepares a modal dialog whose fields for place and scale accept lengths in user units.
 */
#include "dialogs/gotoXY.h"

#include "dialogs/userunitsValidator.h"

gotoXY::gotoXY(double userunits, QWidget* parent) : QDialog(parent) {
    setupUi(this);
    for (QLineEdit* field : {posX, posY, scale}) field->setValidator(new userunitsValidator(userunits, field));
    setModal(true);
}

#include "moc_gotoXY.cpp"
