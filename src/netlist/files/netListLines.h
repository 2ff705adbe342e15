#pragma once

#include <QStringList>
#include <QStringView>

#include <algorithm>

// The lines of a text, one after the other, without their ends.
class netListLines {
 public:
    explicit netListLines(QStringView text) : text(text) {}

    bool atEnd() const { return place >= text.size(); }
    QString next() {  // empty behind the end
        if (atEnd()) return {};
        qsizetype end = text.indexOf(u'\n', place);
        if (end < 0) end = text.size();
        QStringView line = text.mid(place, end - place);
        if (line.endsWith(u'\r')) line.chop(1);
        place = end + 1;
        return line.toString();
    }

 private:
    QStringView text;
    qsizetype place = 0;
};

// The words of one line, taken one by one. A word in quotes may hold blanks; its quotes go.
class netListWords {
 public:
    explicit netListWords(const QString& text) : line(text.simplified()) {}

    // A text as one word of a line: in quotes when it has blanks.
    static QString word(const QString& text) {
        const bool blank = std::any_of(text.begin(), text.end(), [](QChar c) { return c.isSpace(); });
        const QChar quote = text.contains(u'"') ? u'\'' : u'"';
        return blank ? quote + text + quote : text;
    }

    bool atEnd() const { return place >= line.size(); }
    QString rest() const { return line.mid(place); }
    QStringView left() const { return QStringView(line).mid(place); }  // the same, as long as the words are there
    QString next() {
        if (atEnd()) return {};
        const QChar quote = line[place];
        const bool quoted = quote == u'\'' || quote == u'"';
        qsizetype end = line.indexOf(quoted ? quote : QChar(u' '), place + (quoted ? 1 : 0));
        if (end < 0) end = line.size();
        const QString word = line.mid(place + quoted, end - place - quoted);
        place = end + quoted;
        while (place < line.size() && line[place] == u' ') place++;
        return word;
    }
    // The same, but the last word without quotes stays in the rest, and the result is empty.
    QString nextButLast() {
        if (atEnd()) return {};
        const bool quoted = line[place] == u'\'' || line[place] == u'"';
        return quoted || line.indexOf(u' ', place) > 0 ? next() : QString();
    }

 private:
    QString line;
    qsizetype place = 0;
};
