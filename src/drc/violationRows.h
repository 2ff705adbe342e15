#pragma once

#include <QAbstractListModel>

class violationList;

// The rows of the panel: a violation each. The view asks for those that it shows, so there may be millions.
class violationRows : public QAbstractListModel {
    Q_OBJECT

 public:
    explicit violationRows(violationList& violations) : violations(violations) {}

    void refresh();  // after the list has changed
    void refresh(int row);

    int rowCount(const QModelIndex& parent = {}) const override { return parent.isValid() ? 0 : shown; }
    QVariant data(const QModelIndex& index, int role) const override;

 private:
    violationList& violations;
    int shown = 0;
    int shownGeneration = 0;
};
