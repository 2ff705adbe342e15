#pragma once

#include <Qsci/qscilexercustom.h>

#include <span>

// Base of our own lexers. They colour a text line by line, and each line by its own content alone.
class lineLexer : public QsciLexerCustom {
 public:
    QString description(int style) const override;
    QColor defaultColor(int style) const override;
    QFont defaultFont(int style) const override;  // style 1, the keyword of a line, has a font of its own
    void styleText(int start, int end) override;

 protected:
    lineLexer(QObject* parent, std::span<const QRgb> colors) : QsciLexerCustom(parent), palette(colors) {}

    // text includes the end of the line.
    virtual void styleLine(const QString& text, int line) = 0;
    // Styles the characters from `from` up to, not including, `to` of that line. Others keep the style they have.
    void style(qsizetype from, qsizetype to, int style);

 private:
    int position(qsizetype index) const;
    void keepUntil(int position);
    void flush();

    std::span<const QRgb> palette;  // by style
    QString text;                   // the line that is being styled; where it begins, and its bytes
    int lineStart = 0, lineLength = 0;
    QByteArray styles;  // of the bytes up to styledUntil that the editor hasn't got yet
    int styledUntil = 0;
};
