/*
 * Tests the property editor on its own, without a layout: a list goes in, the table is changed and
 * the list is read again. The table shows the properties sorted, but the list keeps its own order
 * and changes on accept() alone.
 */
#include "dialogs/properties/propertyEdit.h"

#include <QLineEdit>
#include <QPushButton>
#include <QTableWidget>
#include <gtest/gtest.h>

namespace {

using properties = QList<propertyItem>;

struct editing {
    explicit editing(properties* list) : dialog(list), table(dialog.findChild<QTableWidget*>()) {}
    QString row(int i) { return table->item(i, 0)->text() + '=' + table->item(i, 1)->text(); }
    void type(int row, int column, const QString& text) {
        table->setCurrentCell(row, column);
        table->item(row, column)->setText(text);
    }
    // Must stay declared before table, whose initialiser searches this dialog; members are built
    // in the order of their declaration.
    propertyEdit dialog;
    QTableWidget* table;
};

TEST(propertyEdit, showsSortedAndChangesOnlyWhenConfirmed) {
    // Numbers come before texts, and the two entries named 7 keep their order. The one without a
    // value shows a blank.
    const properties before{{7, 3}, {"b", "text"}, {7}, {"a", "x"}};
    properties list = before;
    {
        editing e(&list);
        EXPECT_EQ((QStringList{e.row(0), e.row(1), e.row(2), e.row(3)}), (QStringList{"7=3", "7= ", "a=x", "b=text"}));
        e.dialog.addItem();
        EXPECT_EQ(e.row(0), "0=");
        // The added row stands at the top and has moved the others down, so row 2 is now the 7
        // without a value.
        e.type(2, 0, "changed");
        e.dialog.reject();
    }
    EXPECT_EQ(list, before);
    editing e(&list);
    // Row 0 of the sorted table is 7=3. The remaining entries come back in the order of the list,
    // not in that of the table.
    e.table->setCurrentCell(0, 0);
    e.dialog.deleteItem();
    e.dialog.accept();
    EXPECT_EQ(list, (properties{{"b", "text"}, {7}, {"a", "x"}}));
}

TEST(propertyEdit, typedTextsBecomeNumbersWhereTheyAre) {
    const struct {
        const char *name, *value;
        // A value becomes a number if its name is one too: "3" under "a" stays text.
        propertyItem result;
    } cases[] = {{"7", "3", {7, 3}}, {"7", "2.5", {7, "2.5"}}, {"a", "3", {"a", "3"}}, {"-1", "", {-1, ""}}};
    for (const auto& [name, value, result] : cases) {
        properties list{{"old", "old"}, {"other", "other"}};
        editing e(&list);
        e.type(0, 0, name);
        e.type(0, 1, value);
        e.table->setCurrentCell(1, 0);
        e.dialog.accept();
        EXPECT_EQ(list, (properties{result, {"other", "other"}})) << name;
    }
}

TEST(propertyEdit, nothingTypedIsLost) {
    for (const char* button : {"okButton", "addItemButton", "deleteItemButton"}) {
        properties list{{"a", "1"}, {"b", "2"}};
        editing e(&list);
        e.dialog.show();
        QTableWidget* table = e.table;
        table->setCurrentCell(1, 1);
        // The editor stays open with its text not yet in the table, so each button has to take
        // that text over first.
        table->editItem(table->item(1, 1));
        auto* editor = table->findChild<QLineEdit*>();
        ASSERT_TRUE(editor);
        editor->setText("typed");
        // Compared as std::string, since two char pointers would compare addresses.
        if (button == std::string("deleteItemButton")) {
            e.table->setCurrentCell(0, 0);  // another row goes
        }
        e.dialog.findChild<QPushButton*>(button)->click();
        // okButton has closed the dialog already; after the other two it still has to be accepted.
        if (e.dialog.isVisible()) e.dialog.accept();
        EXPECT_TRUE(list.contains(propertyItem("b", "typed"))) << button;
    }
}

}  // namespace
