/*
 * Checks the dialogs for editing a placement's parameters and for choosing a component, by sending
 * keys and reading the widgets. What is typed goes into the placement at once, so the tests
 * compare its values without closing the dialog. The chooser follows the list of open libraries,
 * whose changes reach it only when events are processed.
 */
#include "components/componentChooser.h"
#include "components/components.h"
#include "components/editParameter_.h"
#include "components/parameterEdit.h"
#include "schematic/componentPlacement.h"

#include <QComboBox>
#include <QFile>
#include <QLineEdit>
#include <QTemporaryDir>
#include <QTest>
#include <QToolButton>

// Row 0 holds the device name and the parameters follow in their order, so a parameter's row is
// its index plus one. Hidden ones have a row too.
static QList<parameterEdit*> rowsOf(const QDialog& dialog) { return dialog.findChildren<parameterEdit*>(); }
static QLineEdit* field(parameterEdit* row) { return row->findChild<QLineEdit*>("parameterValue"); }

// Selecting the old text first makes the keys replace it. They arrive one by one, as from a
// keyboard, so the field can refuse single letters.
static void type(parameterEdit* row, const char* text) {
    field(row)->selectAll();
    QTest::keyClicks(field(row), text);
}

TEST(ParameterDialog, WritesWhatIsTyped) {
    componentPlacement p;
    p.devicename = "R1";
    p.parameters = {{"string R 1k", "unit=Ohm"},
                    {"int n 2", ""},
                    {"double w 1.5", ""},
                    {"list model a b", ""},
                    {"string secret x", "display=nil"},
                    {"string fixed x", "edit=false"}};
    editParameter_ dialog(&p);
    dialog.show();
    const auto rows = rowsOf(dialog);
    ASSERT_EQ(rows.size(), 7);
    type(rows[0], "R2");
    type(rows[1], "2k");
    // The field of an int takes only the digit, so n becomes 3.
    type(rows[2], "x3y");
    type(rows[3], "1234567.5");
    QTest::keyClick(rows[4]->findChild<QComboBox*>(), Qt::Key_Down);
    // This parameter is declared with edit=false, so the key must not change its value.
    type(rows[6], "y");
    EXPECT_EQ(p.devicename, "R2");
    EXPECT_EQ(p.getParameter("R"), "2k");
    EXPECT_EQ(p.getIntParameter("n"), 3);
    EXPECT_EQ(p.getDoubleParameter("w"), 1234567.5);
    EXPECT_EQ(p.getParameter("model"), "b");
    EXPECT_EQ(p.getParameter("fixed"), "x");

    auto* more = dialog.findChild<QToolButton*>("hiddenParameter");
    EXPECT_FALSE(rows[5]->isVisible());
    EXPECT_TRUE(more->isVisible());
    dialog.showAll();
    EXPECT_TRUE(rows[5]->isVisible());
    EXPECT_FALSE(more->isEnabled());
    // Updating builds the state anew and hides the row again, though it was shown on request.
    dialog.updateParameter();
    EXPECT_FALSE(rows[5]->isVisible());
    dialog.reject();
    // The values are already in the placement, so even leaving by reject has to count as accepted.
    EXPECT_EQ(dialog.result(), QDialog::Accepted);
}

// What a value takes the place of tells whether it is a number.
TEST(ParameterDialog, TakesCommasForDecimalPoints) {
    // A comma becomes a point only if the old value was a number, so VDD, an empty text and 4,7k
    // keep it. Three digits behind the comma may mean thousands: 10,000 stays, also with a bare
    // unit such as Ohm. A leading zero, a prefix as in 10,000k, an exponent or another count of
    // digits decides for the decimal point.
    const struct {
        const char *before, *typed, *value;
    } cases[] = {
        {"1k", "4,7k", "4.7k"},
        {"0", "0,025", "0.025"},
        {"1.5 um", ",5 um", ".5 um"},
        {"1", "1,2,3", "1,2,3"},
        {"1", "1, 2", "1, 2"},
        {"1", "10,000", "10,000"},
        {"1", "10,000k", "10.000k"},
        {"1", "0,125", "0.125"},
        {"VDD", "3,3V", "3,3V"},
        {"", "4,7k", "4,7k"},
        {"4,7k", "5,6k", "5,6k"},
        {"1", "a,b", "a,b"},
        {"1k", "10,000 Ohm", "10,000 Ohm"},
        {"1", "10,000hz", "10,000hz"},
        {"1k", "5,033 kHz", "5.033 kHz"},
        {"1", "1,125e-6", "1.125e-6"},
        {"1", "1,2345", "1.2345"},
    };
    for (const auto& [before, typed, value] : cases) {
        componentPlacement p;
        p.parameters = {{"string R 0", ""}};
        p.setParameter("R", before);
        editParameter_ dialog(&p);
        dialog.show();
        type(rowsOf(dialog)[1], typed);
        dialog.updateParameter();  // as after a callback
        // The field keeps what was typed, comma included, while the placement holds the converted
        // value.
        EXPECT_EQ(field(rowsOf(dialog)[1])->text(), typed);
        EXPECT_EQ(p.getParameter("R"), value) << typed;
    }
}

TEST(ParameterDialog, KeysReachTheValuesInTheirOrder) {
    componentPlacement p;
    p.devicename = "R1";
    p.parameters = {{"string secret x", "display=nil"}, {"string R 1k", "unit=Ohm"}, {"string T 27", ""}};
    editParameter_ dialog(&p);
    dialog.show();
    // Focus and the Tab key need an active window.
    QApplication::setActiveWindow(&dialog);
    const auto rows = rowsOf(dialog);
    // Nothing was clicked, so the focus must start in R: past the name and the hidden parameter
    // before it.
    QTest::keyClicks(dialog.focusWidget(), "2k");
    EXPECT_EQ(p.getParameter("R"), "2k");
    QStringList order;
    for (int i = 0; i < 4; i++) {
        QTest::keyClick(dialog.focusWidget(), Qt::Key_Tab);
        QWidget* const now = dialog.focusWidget();
        // The value fields share one object name, so these two are told apart by their pointers.
        // After ok the order starts over at the name.
        order += now == field(rows[3]) ? "T" : now == field(rows[0]) ? "name" : now->objectName();
    }
    EXPECT_EQ(order, QStringList({"T", "hiddenParameter", "ok", "name"}));
}

TEST(ComponentChooser, FollowsTheLibraries) {
    QTemporaryDir folder;
    for (const char* name : {"one", "two"}) {
        QFile file(folder.filePath(QString(name) + ".mwk"));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        // The names b and B differ only in case. Both must be listed, with B first, and the
        // library's own component comes third.
        file.write(QByteArray("<Component b>\n</Component>\n<Component B>\n</Component>\n<Component ") + name +
                   ">\n</Component>\n");
    }
    components::addLib(folder.filePath("one.mwk"));
    componentChooser chooser(nullptr);
    // Opened after the chooser was made, so it can be shown only once the change has been
    // announced.
    components::addLib(folder.filePath("two.mwk"));
    QCoreApplication::processEvents();
    chooser.showLibrary("two");
    ASSERT_EQ(chooser.componentList->count(), 3);
    EXPECT_EQ(chooser.componentList->item(0)->text(), "B");
    EXPECT_EQ(chooser.chosen(), nullptr);
    chooser.componentList->setCurrentRow(2);
    EXPECT_EQ(chooser.chosen(), components::findComponent("two", "two"));
    // Closing another library must keep both the shown library and the chosen component.
    components::removeLib("one");
    QCoreApplication::processEvents();
    EXPECT_EQ(chooser.library(), "two");
    EXPECT_TRUE(chooser.chosen());
    components::removeLib("two");
    QCoreApplication::processEvents();
    // When the shown library itself is closed, the chooser has to leave it.
    EXPECT_NE(chooser.library(), "two");
}
