/*
 * Edits a copy of a property list in a table and writes it back on accept(). The rows are sorted
 * while the copy keeps its own order, and shown leads from a row to its item. Each change of a
 * cell goes to the copy at once through takeEdits(); adding and deleting change the copy and then
 * build the table again.
 */
#include "dialogs/properties/propertyEdit.h"

#include <algorithm>
#include <numeric>

propertyEdit::propertyEdit(QList<propertyItem>* list) : target(list), items(*list) {
    setupUi(this);
    setModal(true);
    propertyTable->setColumnCount(2);
    propertyTable->setHorizontalHeaderLabels({tr("property"), tr("value")});
    propertyTable->horizontalHeader()->setStretchLastSection(true);
    setTable();
    connect(addItemButton, &QPushButton::clicked, this, &propertyEdit::addItem);
    connect(deleteItemButton, &QPushButton::clicked, this, &propertyEdit::deleteItem);
    connect(propertyTable, &QTableWidget::cellChanged, this, [this](int row) { takeEdits(row); });
}

// Sorted by name, whatever the order of the list.
void propertyEdit::setTable() {
    shown.resize(items.size());
    // Place numbers are sorted, not the items: the names b, a, c give 1, 0, 2. Items of the same
    // name keep their order in the list.
    std::iota(shown.begin(), shown.end(), 0);
    std::stable_sort(shown.begin(), shown.end(),
                     [this](int a, int b) { return items.at(a).getString() < items.at(b).getString(); });
    // Filling a cell would otherwise call takeEdits() for a row whose second cell may not exist
    // yet.
    const QSignalBlocker quiet(propertyTable);
    propertyTable->setRowCount(int(shown.size()));
    for (int row = 0; row < shown.size(); ++row) {
        const propertyItem& item = items.at(shown.at(row));
        propertyTable->setItem(row, 0, new QTableWidgetItem(item.getString()));
        propertyTable->setItem(row, 1, new QTableWidgetItem(item.getValueString()));
    }
}

void propertyEdit::addItem() {
    propertyTable->setCurrentItem(nullptr);  // ends an edit under way
    items.append(propertyItem(0, QString()));
    setTable();
    // The new item is the last in the list, but sorting may have put its row anywhere.
    const int row = int(shown.indexOf(items.size() - 1));
    propertyTable->setCurrentCell(row, 0);
    propertyTable->scrollToItem(propertyTable->item(row, 0));
}

void propertyEdit::deleteItem() {
    const int row = propertyTable->currentRow();
    if (row < 0) return;
    // The items behind the deleted one move up, so the places in shown are out of date until
    // setTable() renews them.
    items.removeAt(shown.at(row));
    setTable();
}

// Whole numbers are kept as numbers.
void propertyEdit::takeEdits(int row) {
    const QString name = propertyTable->item(row, 0)->text(), value = propertyTable->item(row, 1)->text();
    bool numbered = false, integer = false;
    const int number = name.toInt(&numbered), integerValue = value.toInt(&integer);
    propertyItem& item = items[shown.at(row)];
    // The name decides first: 12 with 7 becomes two numbers, 12 with 7a a number and a text, and a
    // name such as w keeps even 7 as text.
    if (!numbered)
        item = propertyItem(name, value);
    else
        item = integer ? propertyItem(number, integerValue) : propertyItem(number, value);
}

void propertyEdit::accept() {
    propertyTable->setCurrentItem(nullptr);  // ends an edit under way
    *target = items;
    QDialog::accept();
}

#include "moc_propertyEdit.cpp"
