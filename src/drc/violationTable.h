#pragma once

#include <QTableView>

// The violations in the panel of the rule checks. The arrow keys show the next place as a click does.
class violationTable : public QTableView {
    Q_OBJECT

 public:
    using QTableView::QTableView;

 protected:
    bool event(QEvent* e) override;
    void keyPressEvent(QKeyEvent* e) override;
};
