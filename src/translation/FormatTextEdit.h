#pragma once

#include <QTextEdit>

class MessageHighlighter;

// A text field as high as its text. Instead of scrolling, it moves the area that it stands in.
class ExpandingTextEdit : public QTextEdit {
    Q_OBJECT

 public:
    explicit ExpandingTextEdit(QWidget* parent);
    QSize sizeHint() const override { return {100, fittedHeight}; }
    QSize minimumSizeHint() const override { return sizeHint(); }

 private slots:
    void updateHeight(const QSizeF& documentSize);
    void reallyEnsureCursorVisible();

 private:
    int fittedHeight = 0;
};

// One text of the program, with its markup in colours and its blanks to be seen.
class FormatTextEdit : public ExpandingTextEdit {
    Q_OBJECT

 public:
    explicit FormatTextEdit(QWidget* parent);
    void setEditable(bool editable);
    using QTextEdit::setPlainText;

 public slots:
    void setPlainText(const QString& text, bool userAction);  // false: no signals, and nothing to undo

 private:
    MessageHighlighter* highlighter;
};
