#include "dialogs/selectGrid.h"

selectGrid::selectGrid() {
    setupUi(this);
    setModal(true);
    connect(gridAuto, &QCheckBox::stateChanged, this, &selectGrid::setStack);
}

void selectGrid::setUnits(QString unit) {
    for (QLabel* label : {unit1, unit2, unit3, unit4, unit5}) label->setText(unit);
}

void selectGrid::setAuto(bool on) {
    gridAuto->setChecked(on);
    setStack(0);
}

void selectGrid::setStack(int) { turnTo(autoWidget, autoGrid() ? 1 : 0); }

#include "moc_selectGrid.cpp"
