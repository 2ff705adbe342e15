/*
 * Shows the component of an element with its device name and a table of parameters, and writes
 * back what was changed. showComponent() fills the fields and then clears the edited mark, which
 * later changes to the table set. takeInto() goes by that mark, and by a comparison of the device
 * name, to leave untouched parts alone.
 */
#include "dialogs/properties/componentFields.h"

#include "app/widgets/typedNumber.h"
#include "components/component.h"
#include "database/element.h"

componentFields::componentFields(QWidget* parent) : QWidget(parent) {
    setupUi(this);
    propertyTable->setColumnCount(2);
    propertyTable->setHorizontalHeaderLabels({tr("parameter"), tr("value")});
    propertyTable->horizontalHeader()->setStretchLastSection(true);
    connect(propertyTable, &QTableWidget::cellChanged, this, [this] { edited = true; });
    connect(addItemButton, &QPushButton::clicked, this, [this] {
        // The empty row already sets the edited mark, but parameters() passes over it until it has
        // a name.
        addRow({});
        propertyTable->setFocus();
        propertyTable->setCurrentCell(propertyTable->rowCount() - 1, 0);
        propertyTable->editItem(propertyTable->currentItem());
    });
    connect(deleteItemButton, &QPushButton::clicked, this, [this] {
        if (propertyTable->currentRow() < 0) return;
        propertyTable->removeRow(propertyTable->currentRow());
        // Removing a row does not send cellChanged, so the mark is set by hand.
        edited = true;
    });
}

void componentFields::addRow(const componentParameter& parameter) {
    const int row = propertyTable->rowCount();
    propertyTable->insertRow(row);
    propertyTable->setItem(row, 0, new QTableWidgetItem(parameter.name));
    auto* const value = new QTableWidgetItem(parameter.getValue());
    value->setData(Qt::UserRole, value->text());  // what the user types over
    propertyTable->setItem(row, 1, value);
}

QList<componentParameter> componentFields::parameters() const {
    QList<componentParameter> list;
    for (int row = 0; row < propertyTable->rowCount(); row++) {
        const QString name = propertyTable->item(row, 0)->text();
        // Clearing the name of a parameter therefore removes it from the list.
        if (name.isEmpty()) continue;
        list.emplaceBack().name = name;
        const QTableWidgetItem* const value = propertyTable->item(row, 1);
        // typedValue() gets the present text together with the one the row began with.
        list.last().setString(typedValue(value->text(), value->data(Qt::UserRole).toString()));
    }
    return list;
}

bool componentFields::showComponent(element* e) {
    // The leading :: is needed, because component alone means the widget of the form here.
    const ::component* c = e->getComponent();
    if (!c) return false;
    component->setText(c->getName());
    library->setText(c->getLibraryBase());
    shownName = e->getDeviceName();
    devicename->setText(shownName);
    for (const componentParameter& parameter : e->getParameter()) addRow(parameter);
    // Has to follow the rows, since filling them sends cellChanged and sets the mark.
    edited = false;
    return true;
}

void componentFields::takeInto(element* e) {
    propertyTable->setCurrentItem(nullptr);  // ends an edit under way
    if (devicename->text() != shownName) e->setDeviceName(devicename->text());
    // Tested after the open editor has closed, because its text may reach the table, and set the
    // mark, only then.
    if (edited) e->setParameter(parameters());
}
