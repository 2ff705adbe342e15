#include "barcode/code39.h"

namespace {

constexpr int elements = 9;

struct character {
    char sign;
    const char* pattern;  // bars and spaces in turn, w: wide
};

// The first 43 are the alphabet of the check character, a sign's place being its value.
constexpr character characters[] = {
    {'0', "nnnwwnwnn"}, {'1', "wnnwnnnnw"}, {'2', "nnwwnnnnw"}, {'3', "wnwwnnnnn"},
    {'4', "nnnwwnnnw"}, {'5', "wnnwwnnnn"}, {'6', "nnwwwnnnn"}, {'7', "nnnwnnwnw"},
    {'8', "wnnwnnwnn"}, {'9', "nnwwnnwnn"}, {'A', "wnnnnwnnw"}, {'B', "nnwnnwnnw"},
    {'C', "wnwnnwnnn"}, {'D', "nnnnwwnnw"}, {'E', "wnnnwwnnn"}, {'F', "nnwnwwnnn"},
    {'G', "nnnnnwwnw"}, {'H', "wnnnnwwnn"}, {'I', "nnwnnwwnn"}, {'J', "nnnnwwwnn"},
    {'K', "wnnnnnnww"}, {'L', "nnwnnnnww"}, {'M', "wnwnnnnwn"}, {'N', "nnnnwnnww"},
    {'O', "wnnnwnnwn"}, {'P', "nnwnwnnwn"}, {'Q', "nnnnnnwww"}, {'R', "wnnnnnwwn"},
    {'S', "nnwnnnwwn"}, {'T', "nnnnwnwwn"}, {'U', "wwnnnnnnw"}, {'V', "nwwnnnnnw"},
    {'W', "wwwnnnnnn"}, {'X', "nwnnwnnnw"}, {'Y', "wwnnwnnnn"}, {'Z', "nwwnwnnnn"},
    {'-', "nwnnnnwnw"}, {'.', "wwnnnnwnn"}, {' ', "nwwnnnwnn"}, {'$', "nwnwnwnnn"},
    {'/', "nwnwnnnwn"}, {'+', "nwnnnwnwn"}, {'%', "nnnwnwnwn"}, {'*', "nwnnwnwnn"},
    {'/', "nwwnnnnwn"},  // as some printers write it
};
constexpr int checkValues = 43;

const character* find(QChar sign) {
    const auto found =
        std::find_if(std::begin(characters), std::end(characters), [&](const character& c) { return sign == c.sign; });
    return found == std::end(characters) ? nullptr : found;
}

void append(QList<float>* widths, const character& c, float ratio) {
    for (int i = 0; i < elements; i++) widths->append(c.pattern[i] == 'w' ? ratio : 1);
}

// The check character of a text. The start sign inside a text counts -1; a sum below 0 has no check character.
QString checkCharacter(const QString& text) {
    int sum = 0;
    for (QChar sign : text)
        if (const character* c = find(sign)) sum += c - characters < checkValues ? int(c - characters) : -1;
    const int value = sum % checkValues;
    return value < 0 ? QString() : QString(QLatin1Char(characters[value].sign));
}

// The sign whose elements begin at `start`; null when there is none.
QChar signAt(const QList<float>& widths, qsizetype start) {
    if (start + elements > widths.size()) return {};
    char pattern[elements + 1] = {};
    for (int i = 0; i < elements; i++) pattern[i] = widths[start + i] < 1.1f ? 'n' : 'w';
    for (const character& c : characters)
        if (!qstrcmp(c.pattern, pattern)) return QLatin1Char(c.sign);
    return {};
}

}  // namespace

QList<float> code39::encode(const QString& text, float ratio) {
    QList<float> widths;
    for (QChar sign : "*" + text) {
        const character* c = find(sign);
        if (!c) continue;
        append(&widths, *c, ratio);
        widths << 1;
    }
    append(&widths, *find(u'*'), ratio);
    return widths;
}

QList<float> code39::encodeMod43(const QString& text, float ratio) {
    return encode(text + checkCharacter(text), ratio);
}

QString code39::decode(const QList<float>& widths) {
    QString text;
    for (qsizetype i = 0; i < widths.size(); i += elements + 1) {
        const QChar sign = signAt(widths, i);
        if (sign.isNull()) return {};
        text += sign;
    }
    if (!text.startsWith(u'*')) return text + " Missing start char!";
    text.remove(0, 1);
    if (!text.endsWith(u'*')) return text + " Missing stop char!";
    text.chop(1);
    return text;
}

QString code39::decodeMod43(const QList<float>& widths) {
    const QString text = decode(widths), data = text.chopped(std::min<qsizetype>(text.size(), 1));
    if (text.isEmpty() || text != data + checkCharacter(data)) return "Checksum error!";
    return data;
}
