#pragma once

#include <QString>
#include <QStringView>

// The texts that files of Qucs are made of: sections between tags, with records in brackets.

// The fields of a record: words, or texts in quotes.
class recordFields {
 public:
    explicit recordFields(QStringView record) : left(record.trimmed()) {}

    bool atEnd() const { return left.isEmpty(); }
    QStringView rest() const { return left; }
    int number() { return next().toInt(); }
    QString next() {
        const bool quoted = left.startsWith(u'"');
        if (quoted) left = left.mid(1);
        qsizetype end = 0;
        while (end < left.size() && (quoted ? left[end] != u'"' : !left[end].isSpace())) end++;
        const QString field = left.first(end).toString();
        left = left.mid(end + 1).trimmed();
        return field;
    }

 private:
    QStringView left;
};

// The text between a pair of tags.
inline QStringView section(QStringView text, QStringView opening, QStringView closing) {
    const qsizetype start = text.indexOf(opening), from = start < 0 ? -1 : text.indexOf(u'>', start);
    if (from < 0) return {};
    const qsizetype end = text.indexOf(closing, from);
    return text.mid(from + 1, end < 0 ? -1 : end - from - 1);
}

// Calls `read` with each record of a section. A bracket inside quotes belongs to the text.
template <typename Read>
void eachRecord(QStringView text, Read read) {
    for (qsizetype start = text.indexOf(u'<'); start >= 0; start = text.indexOf(u'<', start)) {
        bool quoted = false;
        qsizetype end = start + 1;
        for (; end < text.size() && (quoted || text[end] != u'>'); end++) quoted ^= text[end] == u'"';
        read(recordFields(text.mid(start + 1, end - start - 1)));
        start = end;
    }
}
