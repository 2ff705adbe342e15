#pragma once

#include "app/widgets/renamingComboBox.h"

class schematic;

// Lists the sheets of a schematic window and shows the chosen one. While it is editable, its text is a new name for the
// current sheet.
class sheetCombo : public renamingComboBox {
    Q_OBJECT

 public:
    sheetCombo(QWidget* parent, schematic* window);

 public slots:
    void editSheetname();

 protected:
    void rename(const QString& name) override;
    void contextMenuEvent(QContextMenuEvent* e) override;

 private:
    schematic* window;
};
