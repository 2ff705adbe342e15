/*
 * Shows a square matrix of numbers in a table widget, with the names in the first row and column
 * as ordinary cells in place of the widget's own headers. Value (i, j) therefore stands in row i +
 * 1 and column j + 1.
 */
#include "extraction/calculation.h"

#include <QApplication>
#include <QHeaderView>
#include <QScrollBar>

#include <cmath>

void showMatrix(QTableWidget* table, const QStringList& names, const std::function<double(int, int)>& value) {
    const int n = int(names.size());
    table->clear();
    table->setColumnCount(n + 1);
    table->setRowCount(n + 1);
    table->horizontalHeader()->hide();
    table->verticalHeader()->hide();
    // A table that sorts would move rows while they are being filled, and later items would land
    // in the wrong ones.
    table->setSortingEnabled(false);
    table->setSelectionMode(QAbstractItemView::NoSelection);
    const auto setHeader = [&](int row, int column, const QString& text) {
        auto* item = new QTableWidgetItem(text);
        item->setBackground(QApplication::palette().color(QPalette::Active, QPalette::Window));
        table->setItem(row, column, item);
    };
    if (n > 0) setHeader(0, 0, {});
    for (int i = 0; i < n; i++) {
        setHeader(0, i + 1, names[i]);
        setHeader(i + 1, 0, names[i]);
        // A value that is infinite or not a number leaves its cell empty.
        for (int j = 0; j < n; j++)
            if (const double v = value(i, j); std::isfinite(v))
                table->setItem(i + 1, j + 1, new QTableWidgetItem(QString::number(v, 'g', 6)));
    }
    for (int i = 0; i <= n; i++) table->resizeColumnToContents(i);
    constexpr int most = 300;  // pixels; a larger matrix is scrolled
    // All rows, the frame and a horizontal scroll bar fit in, up to the limit.
    table->setMinimumHeight(std::min(most, table->verticalHeader()->length() + 2 * table->frameWidth() +
                                               table->horizontalScrollBar()->sizeHint().height()));
}
