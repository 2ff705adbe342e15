/*
 * Leads the user from library to cell to view: each choice fills the next list, and the public
 * fields hold the result for the caller. Whatever empties a list also empties the choices that
 * depend on it, so OK is enabled only while a view is chosen.
 */
#include "openaccess/selectView.h"

#include "openaccess/oaAPI.h"

selectView::selectView(QWidget* parent) : QDialog(parent) {
    setupUi(this);
    libraryList->addItems(oaAPI::getLibs());
    connect(libraryList, &QListWidget::currentTextChanged, this, &selectView::getCells);
    connect(cellList, &QListWidget::currentTextChanged, this, &selectView::getViews);
    connect(viewList, &QListWidget::currentTextChanged, this, &selectView::setView);
    for (QListWidget* list : {libraryList, cellList, viewList})  // one that gets the keyboard begins with its first row
        connect(list, &QListWidget::currentRowChanged, list, [list](int row) {
            if (row >= 0) list->item(row)->setSelected(true);
        });
    connect(viewList, &QListWidget::currentTextChanged, OK,
            [this](const QString& view) { OK->setEnabled(!view.isEmpty()); });
    OK->setEnabled(false);
    // Comes after the connections, so that the first library fills the cell list at once.
    libraryList->setCurrentRow(0);
    setModal(true);
}

void selectView::getCells(QString library) {
    selectedLib = library;
    viewList->clear();
    // Clearing a list that has a current row emits an empty text, so this runs getViews with an
    // empty cell.
    cellList->clear();
    viewList->clear();  // an empty cell may have views of its own
    cellList->addItems(oaAPI::getCellNames(library));
}

void selectView::getViews(QString cell) {
    selectedCell = cell;
    viewList->clear();
    viewList->addItems(oaAPI::getViewNames(selectedLib, cell));
}
