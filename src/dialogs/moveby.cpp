#include "dialogs/moveby.h"

#include "dialogs/userunitsValidator.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"

moveby::moveby(razive* window) {
    setupUi(this);
    for (QLineEdit* field : {moveX, moveY})
        field->setValidator(new userunitsValidator(window->drawing->userunits, field));
    for (QLabel* label : {unit1, unit2}) label->setText(window->getUserunits());
    setModal(true);
}

#include "moc_moveby.cpp"
