#pragma once

#include "app/widgets/newComboBox.h"

class schematic;

// Lists the sheets of a schematic window and shows the chosen one. While it is editable, its text is a new name for the
// current sheet.
class sheetCombo : public newComboBox {
    Q_OBJECT

 public:
    sheetCombo(QWidget* parent, schematic* window);

 public slots:
    void editSheetname();
    void endEdit();

 protected:
    void keyPressEvent(QKeyEvent* e) override;
    void focusOutEvent(QFocusEvent* e) override;
    void contextMenuEvent(QContextMenuEvent* e) override;

 private:
    schematic* window;
};
