#pragma once

#include "app/widgets/renamingComboBox.h"

class razive;

// The toolbar's list of cells. The window fills it and follows the choice; made editable, it renames the current cell.
class cellCombo : public renamingComboBox {
    Q_OBJECT

 public:
    cellCombo(QWidget* parent, razive* window);

 public slots:
    void editCellname();

 protected:
    void rename(const QString& name) override;
    void contextMenuEvent(QContextMenuEvent* e) override;
    void wheelEvent(QWheelEvent* e) override;  // in passing, it would open another cell

 private:
    razive* window;
};
