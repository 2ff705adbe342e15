/*
 * Turns names into words that SPICE reads as one, by replacing signs rather than dropping them;
 * different names may still end up with the same word.
 */
#include "netlist/files/spiceWord.h"

#include "netlist/files/netListChars.h"

#include <QRegularExpression>

QString spiceWord(const QString& name, bool withParentheses) {
    QString word;
    for (const QChar c : netListWord(name)) {
        const bool isOther = c.unicode() > 126;  // all of these are one sign for some simulators
        word += isOther || QStringView(u",;='\"{}").contains(c) ? u'_' : c;
        // The code keeps such letters apart: ö gives _f6 and ü gives _fc.
        if (isOther) word += QString::number(c.unicode(), 16);
    }
    static const QRegularExpression pair(R"(^[^()]+\([^()]+\)$)");
    // A pair stays only at the end of the whole name: "D(0)" may keep it, "D(0)x" becomes D[0]x.
    if (!withParentheses || !word.contains(pair)) word.replace(u'(', u'[').replace(u')', u']');
    if (word.compare(u"params:", Qt::CaseInsensitive) == 0) word.back() = u'_';
    if (word.startsWith(u'$')) word[0] = u'_';  // comments
    return word.replace("//", "/_");
}

QString spiceOperand(const QString& name) {
    QString word = spiceWord(name);
    for (QChar& c : word)
        if (QStringView(u"+-*/^").contains(c)) c = u'_';
    return word;
}

QString withLetter(const QString& letters, const QString& word) {
    const bool hasOne = !word.isEmpty() && letters.contains(word[0], Qt::CaseInsensitive);
    return hasOne ? word : letters.left(1) + word;
}
