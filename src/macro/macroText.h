#pragma once

#include "macro/failure.h"

#include <QHash>
#include <QString>
#include <QStringView>

#include <deque>
#include <functional>
#include <vector>

enum class tokenKind : unsigned char {
    name,
    operation,
    number,
    dot,  // a point by itself
    braceOpen,
    braceClose,
    bracketOpen,
    bracketClose,
    parenOpen,
    parenClose,
    semicolon,
    colon,
    text,
    comma,
    noCode,  // a value that only fits between quotes: skipped like any token, and an error wherever one is expected
};

struct token {
    int scan;   // where the search for it began: the place of an error
    int begin;  // its characters
    int end;
    int index;  // of a name or operator among the words, of a number or text among its kind
    tokenKind kind;
};

// The text of a macro as a row of tokens, addressed by their number. A file that the text includes takes the place of
// the directive when reading reaches it, so only what runs or is skipped has to be right.
class macroText {
 public:
    // Words have numbers in the order in which they were first met; these come first.
    enum word : int {
        wordReturn,
        wordBreak,
        wordFor,
        wordIf,
        wordElse,
        wordSwitch,
        wordCase,
        wordDefault,
        wordWhile,
        wordDo,
        wordMain,
        assign,
        addTo,
        subtractFrom,
        multiplyBy,
        divideBy,
        increment,
        decrement,
        member,
        arrow,
        star,
        reservedWords,
    };

    macroText();

    bool load(const QString& file);
    void setText(const QString& text);
    // Both before anything is read, and not in files that the text includes. The first one is for what belongs to the
    // user: it stands everywhere. What comes from others stays a value: any text within quotes, elsewhere a name, a
    // number, or sums and lists of these. Comments go without it.
    void replace(const QString& name, const QString& value);
    void addValue(const QString& name, const QString& value) { values << std::pair(name, value); }
    bool isEmpty() const { return source.isEmpty(); }
    const QString& text() const { return source; }
    QString python() const;  // the same with the values, for the host

    // Token i, when i - 1 is read. Throws a failure that belongs at place(i).
    const token& at(int i) {
        if (i >= int(tokens.size())) read();
        return tokens[i];
    }
    bool more(int i);  // whether there is a token i
    bool hasRead(int i) const { return i < int(tokens.size()); }
    int append(const QString& s);  // reading goes on with s; returns the number of its first token

    const QString& wordText(int index) const { return words[index]; }
    int wordIndex(QStringView word);
    double number(const token& t) const { return numbers[t.index]; }
    const QString& literal(const token& t) const { return literals[t.index]; }
    QString shown(const token& t) const { return source.mid(t.begin, t.end - t.begin); }
    QString place(int i) const;  // "row 12", with the file's name when it was included

    bool mayInclude = true;           // other files
    bool engineeringNumbers = false;  // 2.2u is a number
    // Where warnings of the reader go: text, severity, place.
    std::function<void(const char*, int, const QString&)> warn;

 private:
    struct stretch {  // rows of the text that come from one file
        QString file;
        int rowOffset;  // rows of the file before it
        int firstRow;
    };

    void read();
    void skipBlanks(int* p);
    void skipLine(int* p) const;
    void skipComment(int* p) const;
    bool inHeader(int p) const;
    void directive(int* p);
    void include(int from, int behind, QString name);
    QString withValues(QString text) const;
    bool putValuesIn(int p, int* end);
    int readNumber(int begin, int p);
    int readOperator(int p) const;
    int readLiteral(int p);
    QChar charAt(int p) const { return p < source.size() ? source[p] : QChar(); }
    int row(int p) const;
    QString fileOfRow(int* row) const;  // and the row in that file
    QString placeOf(int p) const;

    QString source;
    QString fileName;
    QString codecName;  // of the included files too
    QList<stretch> stretches;
    int includes = 0;
    int scan = 0;                               // where the next token is looked for
    QList<std::pair<QString, QString>> values;  // of others, by their names
    int ownFrom = 0;                            // where the file's own text goes on: values are put in from there
    std::vector<token> tokens;
    std::deque<QString> words;  // a deque: the views into them stay
    QHash<QStringView, int> wordNumbers;
    std::vector<double> numbers;
    std::deque<QString> literals;
};
