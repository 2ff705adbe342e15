#include "dialogs/pointEntry.h"

#include "dialogs/userunitsValidator.h"
#include "drawing/drawingField.h"
#include "geometry/rounding.h"
#include "layoutwindow/razive.h"

pointEntry::pointEntry(double userunits, drawingField* drawing)
    : decimalCount(userunitsValidator::decimals(userunits)), userunits(userunits) {
    setupUi(this);
    for (QLineEdit* field : {xEnter, yEnter}) field->setValidator(new userunitsValidator(userunits, field));
    if (drawing)
        for (QLabel* label : {unit1, unit2})
            label->setText(razive::getUserunits(drawing->databaseunits / drawing->userunits));
    setModal(true);
}

void pointEntry::setPoint(QPoint p) {
    xEnter->setText(QString::number(p.x() * userunits, 'f', decimalCount));
    yEnter->setText(QString::number(p.y() * userunits, 'f', decimalCount));
}

QPoint pointEntry::getPoint() {
    return {roundAway(xEnter->text().toDouble() / userunits), roundAway(yEnter->text().toDouble() / userunits)};
}

bool pointEntry::editPoint(drawingField* drawing, QPoint* p, QString title) {
    pointEntry dialog(drawing->userunits, drawing);
    if (!title.isEmpty()) dialog.setWindowTitle(title);
    dialog.setPoint(*p);
    if (dialog.exec() != Accepted) return false;
    *p = dialog.getPoint();
    return true;
}

#include "moc_pointEntry.cpp"
