/*
 * Fits a text field to its text and keeps its cursor in sight. Each change of the document's size
 * becomes a new size hint for the surrounding layout, and each cursor move scrolls an outer area.
 * The derived field adds visible blanks, a highlighter, a read-only look and a quiet way to set
 * the text.
 */
#include "translation/FormatTextEdit.h"

#include "translation/MessageHighlighter.h"

#include <QAbstractTextDocumentLayout>
#include <QScrollArea>
#include <QSignalBlocker>

#include <cmath>

ExpandingTextEdit::ExpandingTextEdit(QWidget* parent) : QTextEdit(parent) {
    setSizePolicy(QSizePolicy::MinimumExpanding, QSizePolicy::Expanding);
    setHorizontalScrollBarPolicy(Qt::ScrollBarAlwaysOff);
    setVerticalScrollBarPolicy(Qt::ScrollBarAlwaysOff);
    connect(document()->documentLayout(), &QAbstractTextDocumentLayout::documentSizeChanged, this,
            &ExpandingTextEdit::updateHeight);
    connect(this, &QTextEdit::cursorPositionChanged, this, &ExpandingTextEdit::reallyEnsureCursorVisible);
    updateHeight(document()->documentLayout()->documentSize());
}

void ExpandingTextEdit::updateHeight(const QSizeF& documentSize) {
    // A document 33.6 high in a frame 1 wide gives 34 + 2 = 36.
    fittedHeight = int(std::floor(documentSize.height() + 0.5)) + 2 * frameWidth();
    updateGeometry();
}

void ExpandingTextEdit::reallyEnsureCursorVisible() {
    for (QObject* outer = parent(); outer; outer = outer->parent()) {
        auto* area = qobject_cast<QScrollArea*>(outer);
        // An area with either scroll bar always off is passed over, which includes such fields as
        // this one; the first other one outwards is moved, with 50 pixels kept around the cursor.
        if (!area || area->verticalScrollBarPolicy() == Qt::ScrollBarAlwaysOff ||
            area->horizontalScrollBarPolicy() == Qt::ScrollBarAlwaysOff)
            continue;
        const QPoint cursor = mapTo(area->widget(), cursorRect().center());
        return area->ensureVisible(cursor.x(), cursor.y(), 50, 50);
    }
}

FormatTextEdit::FormatTextEdit(QWidget* parent) : ExpandingTextEdit(parent) {
    setLineWrapMode(QTextEdit::WidgetWidth);
    setAcceptRichText(false);
    QTextOption option = document()->defaultTextOption();
    option.setFlags(option.flags() | QTextOption::ShowTabsAndSpaces | QTextOption::ShowLineAndParagraphSeparators);
    document()->setDefaultTextOption(option);
    QPalette colors = palette();
    colors.setColor(QPalette::Disabled, QPalette::Base, colors.color(QPalette::Active, QPalette::Base));
    setPalette(colors);
    setEditable(true);
    highlighter = new MessageHighlighter(this);
}

void FormatTextEdit::setEditable(bool editable) {
    // Both statics are taken once, in the constructor of the first field, before its frame or
    // focus changes. All fields share them.
    static const int framed = frameStyle();
    static const Qt::FocusPolicy defaultFocus = focusPolicy();
    setFrameStyle(editable ? framed : int(QFrame::NoFrame) | int(QFrame::Plain));
    setFocusPolicy(editable ? defaultFocus : Qt::NoFocus);
    setReadOnly(!editable);
}

void FormatTextEdit::setPlainText(const QString& text, bool userAction) {
    if (userAction) return setPlainText(text);
    // Blocks the signals of the field only. Those of the document's layout still arrive, so the
    // height follows the new text.
    const QSignalBlocker quiet(this);
    // Turning undo off also clears the history, so earlier steps are gone too.
    document()->setUndoRedoEnabled(false);
    setPlainText(text);
    highlighter->rehighlight();
    document()->setUndoRedoEnabled(true);
}
