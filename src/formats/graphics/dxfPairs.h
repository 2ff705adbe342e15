#pragma once

#include <QByteArrayView>

#include <cstring>

// The group pairs of a DXF text, one after the other: a line with a number that says what the next line means.
class dxfPairs {
 public:
    explicit dxfPairs(QByteArrayView text) : position(text.data()), end(text.data() + text.size()) {}

    int code = 0;          // 0 for a line that holds no number
    QByteArrayView value;  // as it stands, blanks included

    bool next() {  // false, and unchanged, when the text ends before the pair does
        const QByteArrayView number = line();
        if (position == end) return false;
        value = line();
        code = toInt(number);
        return true;
    }
    bool starts(const char* record) const { return code == 0 && value == record; }

 private:
    QByteArrayView line() {
        const char* start = position;
        const auto* feed = static_cast<const char*>(std::memchr(start, '\n', end - start));
        position = feed ? feed + 1 : end;
        const char* last = feed ? feed : end;
        if (last > start && last[-1] == '\r') --last;
        return QByteArrayView(start, last - start);
    }
    static int toInt(QByteArrayView text) {
        text = text.trimmed();
        const bool negative = text.startsWith('-');
        int n = 0;
        for (char c : negative ? text.sliced(1) : text) {
            if (c < '0' || c > '9' || n > 100000) return 0;
            n = n * 10 + (c - '0');
        }
        return negative ? -n : n;
    }

    const char* position;
    const char* end;
};
