#pragma once

#include <QListWidget>

// Any number of names. A click marks one more, or takes its mark; typing marks the only one that is meant.
class cellNames : public QListWidget {
 public:
    using QListWidget::QListWidget;

 protected:
    // Typing has no event here, and comes again with each letter.
    QItemSelectionModel::SelectionFlags selectionCommand(const QModelIndex& index, const QEvent* e) const override {
        return e ? QListWidget::selectionCommand(index, e) : QItemSelectionModel::ClearAndSelect;
    }
};
