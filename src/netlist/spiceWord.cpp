/*
 * Turns names into words for SPICE; signs are replaced one for one, so a word keeps the length
 * netListWord gave it, and different names may become equal.
 */
#include "netlist/spiceWord.h"

#include "netlist/netListChars.h"

QString spiceWord(const QString& name, bool withParentheses) {
    QString word = netListWord(name);
    for (QChar& c : word)
        if (QStringView(u",;='\"{}").contains(c)) c = u'_';
    if (!withParentheses) word.replace(u'(', u'[').replace(u')', u']');
    if (word.startsWith(u'$')) word[0] = u'_';  // comments
    return word.replace("//", "/_");
}

QString withLetter(const QString& letter, const QString& word) {
    return word.startsWith(letter, Qt::CaseInsensitive) ? word : letter + word;
}
