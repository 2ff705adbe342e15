#pragma once

#include <QSyntaxHighlighter>
#include <QTextCharFormat>

class QTextEdit;

// Colours what has a meaning in a text of the program: tags, entities, the letter of a short key and the places of
// values (%1). A tag or a comment may go on over several lines.
class MessageHighlighter : public QSyntaxHighlighter {
    Q_OBJECT

 public:
    explicit MessageHighlighter(QTextEdit* edit);

 protected:
    void highlightBlock(const QString& text) override;

 private:
    enum states { OutsideMarkup = -1, InsideComment, InsideTag };
    enum tokens {
        EntityFormat,
        TagFormat,
        CommentFormat,
        AttributeFormat,
        ValueFormat,
        AcceleratorFormat,
        PlaceMarkerFormat,
        tokenCount
    };

    // Each colours from a place on, and answers where it ends.
    qsizetype comment(const QString& text, qsizetype from);
    qsizetype tag(const QString& text, qsizetype from);
    qsizetype plain(const QString& text, qsizetype from);
    void mark(qsizetype from, qsizetype to, tokens token) { setFormat(int(from), int(to - from), tokenFormats[token]); }

    QTextCharFormat tokenFormats[tokenCount];
    int state = OutsideMarkup;
};
