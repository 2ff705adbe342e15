/*
 * Edits a copy of a property list in a table and writes it back on accept(). A row is taken over
 * when the current cell changes: updateItem() compares it with the text it was shown with and, if
 * it differs, stores it and builds the table again. The other actions call finishEditing() first,
 * so that a pending edit reaches the copy before they change it.
 */
#include "dialogs/propertyEdit.h"

#include <QSignalBlocker>

// A row knows the place of its property in the list, and the text that it was shown with.
static constexpr int place = Qt::UserRole, shown = Qt::UserRole + 1;

propertyEdit::propertyEdit(QList<propertyItem>* list) : target(list), items(*list) {
    setupUi(this);
    setModal(true);
    connect(propertyTable, &QTableWidget::currentItemChanged, this, &propertyEdit::updateItem);
    connect(deleteItemButton, &QPushButton::clicked, this, &propertyEdit::deleteItem);
    connect(addItemButton, &QPushButton::clicked, this, &propertyEdit::addItem);
    setTable();
}

void propertyEdit::setTable() {
    const QSignalBlocker quiet(propertyTable);  // emptying the table would report rows as left
    // With sorting on, a row could move as soon as its first cell is set, and the second cell
    // would land in another row.
    propertyTable->setSortingEnabled(false);
    propertyTable->setRowCount(0);
    propertyTable->setRowCount(int(items.size()));
    for (int row = 0; row < items.size(); row++) {
        const QString texts[] = {items.at(row).getString(), items.at(row).getValueString()};
        for (int column : {0, 1}) {
            auto* cell = new QTableWidgetItem(texts[column]);
            // Sorting moves the cells but not this number, so a row still finds its property in
            // the list.
            cell->setData(place, row);
            cell->setData(shown, texts[column]);
            propertyTable->setItem(row, column, cell);
        }
    }
    propertyTable->sortItems(0);
}

// False when the row is as it was shown.
bool propertyEdit::takeRow(int row) {
    const QTableWidgetItem *name = propertyTable->item(row, 0), *value = propertyTable->item(row, 1);
    // An untouched row isn't parsed again, so a property whose text merely looks like a number
    // keeps its kind.
    if (name->text() == name->data(shown) && value->text() == value->data(shown)) return false;
    bool isNumber = false, isInteger = false;
    const int number = name->text().toInt(&isNumber), integer = value->text().toInt(&isInteger);
    // The property is replaced in its place, so the numbers of the other rows stay right.
    items[name->data(place).toInt()] = !isNumber   ? propertyItem(name->text(), value->text())
                                       : isInteger ? propertyItem(number, integer)
                                                   : propertyItem(number, value->text());
    return true;
}

void propertyEdit::updateItem(QTableWidgetItem* current, QTableWidgetItem* previous) {
    if (!previous || !takeRow(previous->row())) return;
    // setTable() deletes the cells that current and previous point to, so what is needed of them
    // is read before.
    const QVariant next = current ? current->data(place) : QVariant();
    const int column = current ? current->column() : 0;
    setTable();
    // Selecting the cell again would otherwise call this method once more.
    const QSignalBlocker quiet(propertyTable);
    // The row is looked up by its place, since a new name may have sorted it elsewhere. If no cell
    // was current, none is selected.
    for (int row = 0; next.isValid() && row < propertyTable->rowCount(); row++)
        if (propertyTable->item(row, 0)->data(place) == next) propertyTable->setCurrentCell(row, column);
}

// Leaves the current cell, which also takes what is still being typed there.
void propertyEdit::finishEditing() { propertyTable->setCurrentItem(nullptr); }

void propertyEdit::addItem() {
    finishEditing();
    items.append(propertyItem(0, QString()));
    setTable();
}

void propertyEdit::deleteItem() {
    const QTableWidgetItem* current = propertyTable->currentItem();
    if (!current) return;
    // Read before finishEditing(), which may build the table again and delete this cell. The
    // number itself stays valid, as taking a row doesn't move any property.
    const int number = current->data(place).toInt();
    finishEditing();
    // The properties behind it move up by one, so setTable() has to number the rows anew.
    items.removeAt(number);
    setTable();
}

void propertyEdit::accept() {
    // Comes before the copy is handed over, or the last edit would be missing from it.
    finishEditing();
    *target = items;
    QDialog::accept();
}

#include "moc_propertyEdit.cpp"
