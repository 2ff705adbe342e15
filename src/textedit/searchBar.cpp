/*
 * Builds the bar for searching and replacing, and runs both on the document shown. The document
 * keeps the state: searched is the text looked for last, and searching tells whether findNext()
 * can go on. Typing starts search(), Return and the button lead to searchNext(), and replace()
 * writes over the match and then moves to the next one.
 */
#include "app/widgets/lineEdit.h"
#include "app/statusMessages.h"
#include "app/widgets/singleToolButton.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"

void textEdit::addSearchDock() {
    searchBar = new QToolBar(tr("Search"), this);
    searchBar->setObjectName(tr("Search"));
    addToolBar(Qt::BottomToolBarArea, searchBar);
    searchBar->hide();

    const auto field = [this](const QString& text) {
        auto* edit = new lineEdit(searchBar);
        edit->setText(text);
        edit->topic = helpText(196);
        searchBar->addWidget(edit);
        return edit;
    };
    new singleToolButton("close", searchBar, SLOT(hide()), searchBar, helpText(376));
    searchEdit = field("");
    new singleToolButton("next", this, SLOT(searchNext()), searchBar, helpText(362));
    new singleToolButton("replace", this, SLOT(replace()), searchBar, helpText(377));
    replaceEdit = field(tr("replace with"));
    connect(searchEdit, &QLineEdit::textChanged, this, &textEdit::search);
    // Return on an unchanged text emits no textChanged, so a search that isn't running has to be
    // started here.
    connect(searchEdit, &QLineEdit::returnPressed, this,
            [this] { drawing->searching ? searchNext() : search(searchEdit->text()); });
    const auto close = [this] {
        searchBar->hide();
        drawing->setFocus();
    };
    // Escape works only while the keyboard is in the bar or one of its fields, and then goes back
    // to the document.
    new QShortcut(Qt::Key_Escape, searchBar, close, Qt::WidgetWithChildrenShortcut);
}

// Begins at the match found last, which grows while its text is typed.
void textEdit::search(QString text) {
    if (handOver([=, this] { search(text); })) return;
    int line, index, lastLine, lastIndex;
    drawing->getSelection(&line, &index, &lastLine, &lastIndex);
    // getSelection() gives -1 without a selection. Starting at the selection's begin lets "a"
    // found at column 5 grow to "ab" at column 5; the cursor stands behind the match and would
    // skip it.
    if (line < 0) drawing->getCursorPosition(&line, &index);
    // The marks belong to the old search; kept, they would hide matches of the new text.
    if (text != drawing->searched) drawing->forgetReplacements();
    constexpr bool pattern = false, caseSensitive = true, wholeWord = false, wrap = true, forward = true;
    drawing->searched = text;
    drawing->searching = drawing->findFirst(text, pattern, caseSensitive, wholeWord, wrap, forward, line, index);
}

// A search that had come to its end begins anew: the text may be there again.
void textEdit::searchNext() {
    if (handOver([this] { searchNext(); })) return;
    if (!drawing->searching && !drawing->searched.isEmpty()) return search(drawing->searched);
    drawing->searching = drawing->findNext();
}

void textEdit::replace() {
    if (!replaceEdit || handOver([this] { replace(); })) return;
    const QString text = replaceEdit->text();
    // With a search text but no selection nothing is written; the call only moves to the next
    // match. Without a search text the new text goes in at the cursor or over the selection.
    const bool isWriting = drawing->hasSelectedText() || drawing->searched.isEmpty();
    // QsciScintilla::replace() works on the match of a running search, so other selections take
    // the second way.
    if (isWriting && drawing->searching)
        drawing->replaceSelection(text);
    else if (isWriting)
        drawing->replaceSelectedText(text);
    searchNext();
    // Must follow searchNext(), which may have landed in text that was just written.
    drawing->passReplacements();
    if (!drawing->searched.isEmpty() && !drawing->searching)
        messages->tell(tr("The text that was searched for isn't there any more."));
}

void textEdit::searchShow() {
    if (!searchBar || handOver([this] { searchShow(); })) return;
    searchBar->show();
    searchEdit->setFocus(Qt::OtherFocusReason);
    searchEdit->selectAll();
}
