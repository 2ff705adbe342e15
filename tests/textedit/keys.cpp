/*
 * Drives a visible textEdit with key events and direct calls, and reads the result from the
 * selection, the text and the menus. Searching and replacing share one state, the last searched
 * text and the current match, so the order of the steps in each test matters. Menus and tool bars
 * are built from strings of command numbers or names, separated by semicolons.
 */
#include "editor.h"

#include "app/widgets/lineEdit.h"

#include <QMenuBar>
#include <QToolBar>

// What the user does with keys, menus and the search bar.
struct keys : editorTest {
    // Key events and focus need an active window, hence the wait before setFocus. If it fails, the
    // fatal failure in SetUp keeps the test body from running.
    void SetUp() override {
        editorTest::SetUp();
        editor = open();
        editor->setText("ab AB abc ab");
        editor->doShow();
        editor->activateWindow();
        ASSERT_TRUE(QTest::qWaitForWindowActive(editor));
        editor->drawing->setFocus();
    }
    // Gives the columns as "from-to". Both ends share the variable line, so this suits only a
    // selection within one line; without a selection QScintilla sets -1 everywhere.
    QString selection() {
        int line, from, to;
        editor->drawing->getSelection(&line, &from, &line, &to);
        return QString("%1-%2").arg(from).arg(to);
    }
    textEdit* editor;
};

// In "ab AB abc ab" the matches of ab lie at 0-2, 6-8 and 10-12; AB at 3-5 is passed over because
// case counts.
TEST_F(keys, searchWhileTyping) {
    QTest::keyClick(editor->drawing, Qt::Key_F, Qt::ControlModifier);
    ASSERT_TRUE(editor->searchBar->isVisible());
    ASSERT_TRUE(editor->searchEdit->hasFocus());
    QTest::keyClicks(editor->searchEdit, "ab");
    EXPECT_EQ(selection(), "0-2");
    QTest::keyClicks(editor->searchEdit, "c");
    EXPECT_EQ(selection(), "6-9");
    QTest::keyClick(editor->searchEdit, Qt::Key_Backspace);
    // The shorter text is searched from the current match on. Starting over at the top would give
    // 0-2.
    EXPECT_EQ(selection(), "6-8");
    QTest::keyClick(editor->searchEdit, Qt::Key_F3);
    EXPECT_EQ(selection(), "10-12");
    // The last match is behind us, so the search wraps round to the first.
    QTest::keyClick(editor->searchEdit, Qt::Key_F3);
    EXPECT_EQ(selection(), "0-2");
    // A text that isn't found leaves the selection where it was.
    editor->search("x");
    EXPECT_EQ(selection(), "0-2");
}

TEST_F(keys, searchOnAndLeaveTheSearchBar) {
    QTest::keyClick(editor->drawing, Qt::Key_F, Qt::ControlModifier);
    QTest::keyClicks(editor->searchEdit, "ab");
    QTest::keyClick(editor->searchEdit, Qt::Key_Return);
    EXPECT_EQ(selection(), "6-8");
    QTest::keyClick(editor->searchEdit, Qt::Key_Escape);
    EXPECT_FALSE(editor->searchBar->isVisible());
    EXPECT_TRUE(editor->drawing->hasFocus());

    QTest::keyClick(editor->drawing, Qt::Key_F, Qt::ControlModifier);
    // The bar still holds ab, so Return goes on from 6-8 to the next match.
    QTest::keyClick(editor->searchEdit, Qt::Key_Return);
    EXPECT_EQ(selection(), "10-12");
    QTest::keyClicks(editor->searchEdit, "AB");
    EXPECT_EQ(editor->searchEdit->text(), "AB") << "the old text is selected";
}

// Each replace() writes over the match and selects the next one behind what was written. From "aaa
// b" the three rounds give "aa b", "aaa b" and "aac b": the third takes the a in column 2, not the
// two just written. Then the search wraps to 0-1.
TEST_F(keys, replaceGoesOnBehindTheReplacement) {
    editor->setText("aaa b");
    editor->search("a");
    for (const char* by : {"", "aa", "c"}) {
        editor->replaceEdit->setText(by);
        editor->replace();
    }
    EXPECT_EQ(editor->drawing->text(), "aac b");
    EXPECT_EQ(selection(), "0-1");
    // Two of the four calls replace the remaining a's; the others find nothing and must change
    // nothing.
    for (int i = 0; i < 4; i++) editor->replace();
    EXPECT_EQ(editor->drawing->text(), "ccc b") << "nothing is left to replace";
    editor->drawing->undo();
    // After the undo no match is selected, so the first call only finds the a and the second one
    // replaces it.
    editor->replace();
    EXPECT_EQ(selection(), "1-2") << "it is there again";
    editor->replace();
    EXPECT_EQ(editor->drawing->text(), "ccc b");
    editor->drawing->selectAll();
    editor->replace();
    EXPECT_EQ(editor->drawing->text(), "c") << "but what is selected";

    editor->newFile();
    editor->setFile(1);
    editor->replace();
    EXPECT_EQ(editor->drawing->text(), "c") << "nothing was searched, nothing selected";

    editor->setText("W=20 W=2 W=20");
    editor->search("W=20");
    editor->replaceEdit->setText("W=200");
    // Two calls do the work. If the rest took the W=20 inside W=200 for a match, the numbers would
    // grow to W=2000 and on.
    for (int i = 0; i < 6; i++) editor->replace();
    EXPECT_EQ(editor->drawing->text(), "W=200 W=2 W=200") << "what was written holds the old text";
    EXPECT_FALSE(editor->drawing->hasSelectedText());
    editor->searchNext();
    EXPECT_TRUE(editor->drawing->hasSelectedText()) << "the search finds it all the same";
}

// Makes a menu comparable: separators become "-", and the & that marks a shortcut is removed.
static QStringList entries(const QWidget* menu) {
    QStringList list;
    for (const QAction* a : menu->actions()) list << (a->isSeparator() ? "-" : a->text().remove('&'));
    return list;
}

TEST_F(keys, menusComeFromCommandNumbers) {
    const auto menus = editor->menuBar()->actions();
    EXPECT_EQ(
        entries(menus[0]->menu()).first(12),
        QString("New Razive,Open...,Save,Save As...,Save All,Close,Quit,-,Search,Search Next,Replace,-").split(','));
    EXPECT_EQ(entries(menus[1]->menu()), QString("-,Help,Release Notes...,-,What's this").split(','));

    // Five fields make six entries: a separator comes first, blanks around a name don't matter,
    // and the empty and the unknown field each give a separator.
    editor->menuAdd("Mine", "6003; Save Razive ;;unknown;Release Notes");
    EXPECT_EQ(entries(editor->menuBar()->actions().last()->menu()),
              QString("-,Search,Save,-,-,Release Notes...").split(','));
    // An empty title adds to the first menu, behind a separator.
    editor->menuAdd("", "6002");
    EXPECT_EQ(entries(menus[0]->menu()).last(2), (QStringList{"-", "Save All"}));

    elsewhere([this] { editor->toolBarAdd("Tools", "6003;;6004"); });
    serveUntil([this] { return editor->toolbars.last()->windowTitle() == "Tools"; });
    EXPECT_EQ(editor->toolbars.last()->actions().size(), 3);
    editor->hideToolBar("Tools");
    EXPECT_TRUE(editor->toolbars.last()->isHidden());
}

TEST_F(keys, marginFitsTheLineNumbers) {
    // Ten for each digit, but not more than 60: 1000000 has seven digits and gets the width of
    // six.
    for (auto [lines, width] : {std::pair(9, 10), {10, 20}, {99999, 50}, {100000, 60}, {1000000, 60}}) {
        // n - 1 line breaks make n lines.
        editor->setText(QString(lines - 1, '\n'));
        EXPECT_EQ(editor->drawing->marginWidth(0), width) << lines;
    }
}
