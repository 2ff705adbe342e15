/*
 * Sorts the properties of a cell into three name fields, by number, and a table of named
 * parameters; accepting empties the caller's list.
 */
#include "openaccess/oaCellInfo.h"

oaCellInfo::oaCellInfo(QList<propertyItem>* l) : list(l) {
    setupUi(this);
    setTable();
    setModal(true);
}

void oaCellInfo::setTable() {
    propertyTable->clear();
    propertyTable->setColumnCount(2);
    propertyTable->setHorizontalHeaderLabels({tr("parameter"), tr("value")});
    // Room for the whole list, since setItem() ignores rows beyond the count. Of five properties
    // with two named ones, two rows remain.
    propertyTable->setRowCount(int(list->size()));
    int row = 0;
    for (const propertyItem& p : *list) {
        const QString value = p.getValueString();
        if (p.isNum()) {
            if (p.getNum() == 1) libName->setText(value);
            if (p.getNum() == 3) cellName->setText(value);
            if (p.getNum() == 4) viewName->setText(value);
        } else if (p.nameKind() == propertyItem::textName) {
            propertyTable->setItem(row, 0, new QTableWidgetItem(p.getString()));
            propertyTable->setItem(row++, 1, new QTableWidgetItem(value));
        }
    }
    propertyTable->setRowCount(row);
    // Sorting comes last: earlier, a row could move between setting its name and its value.
    propertyTable->setSortingEnabled(true);
}

void oaCellInfo::accept() {
    list->clear();
    QDialog::accept();
}
