/*
 * Encodes text as Code 128 bar widths and decodes them. Each of the three sets turns characters
 * into symbol values; symbolWidths adds the check sum and the stop and looks up the bars. On the
 * way back readSymbols cuts the widths into symbols of eleven modules, and decode follows the
 * start and change symbols to know what a value means. Characters outside set A or B are left out
 * there, so a caller who must not lose any has to compare.
 */
#include "barcode/code128.h"

#include "geometry/rounding.h"

#include <array>

namespace {

enum symbol { toC = 99, toB, toA, startA = 103, startB, startC, stop };

// The widths of a symbol's three bars and three spaces, by its value.
constexpr const char* patterns[] = {
    "212222", "222122", "222221", "121223", "121322", "131222", "122213", "122312", "132212", "221213", "221312",
    "231212", "112232", "122132", "122231", "113222", "123122", "123221", "223211", "221132", "221231", "213212",
    "223112", "312131", "311222", "321122", "321221", "312212", "322112", "322211", "212123", "212321", "232121",
    "111323", "131123", "131321", "112313", "132113", "132311", "211313", "231113", "231311", "112133", "112331",
    "132131", "113123", "113321", "133121", "313121", "211331", "231131", "213113", "213311", "213131", "311123",
    "311321", "331121", "312113", "312311", "332111", "314111", "221411", "431111", "111224", "111422", "121124",
    "121421", "141122", "141221", "112214", "112412", "122114", "122411", "142112", "142211", "241211", "221114",
    "413111", "241112", "134111", "111242", "121142", "121241", "114212", "124112", "124211", "411212", "421112",
    "421211", "212141", "214121", "412121", "111143", "111341", "131141", "114113", "114311", "411113", "411311",
    "113141", "114131", "311141", "411131", "211412", "211214", "211232", "233111",
};
constexpr int modulesPerSymbol = 11;
constexpr int charactersOfA = 64, charactersOfB = 95;  // from the space on

// Start, data, check sum, stop and the last bar.
QList<float> symbolWidths(QList<int> values) {
    // The start value counts once and each later one times its place: an A in set B gives 104 + 33
    // * 1 = 137, and 137 % 103 = 34. `values` mustn't be empty.
    qint64 sum = values.first();
    for (qsizetype i = 1; i < values.size(); i++) sum += values[i] * qint64(i);
    values << int(sum % 103) << stop;
    QList<float> widths;
    for (int value : values)
        for (const char* width = patterns[value]; *width; width++) widths << float(*width - '0');
    // The table holds six widths a symbol; this seventh belongs to the stop, and readSymbols
    // leaves it over as unfinished.
    return widths << 2;
}

QList<float> encodeSigns(const QString& text, int start, int count) {
    QList<int> values{start};
    for (QChar c : text)
        if (const int value = c.unicode() - ' '; value >= 0 && value < count) values << value;
    return symbolWidths(values);
}

// A symbol's value by its modules as bits, the first one the highest; -1 for a pattern that none has.
int valueOf(int modules) {
    // Built once, at the first call. 212222 gives the bits 11011001100, so index 1740 holds value
    // 0. The argument has to lie below 2048.
    static const auto values = [] {
        std::array<qint8, 1 << modulesPerSymbol> table;
        table.fill(-1);
        for (int value = 0; value <= stop; value++) {
            int bits = 0, bar = 1;
            for (const char* width = patterns[value]; *width; width++, bar = !bar)
                for (int i = *width - '0'; i > 0; i--) bits = 2 * bits + bar;
            table[bits] = qint8(value);
        }
        return table;
    }();
    return values[modules];
}

QList<int> readSymbols(const QList<float>& widths) {
    QList<int> values;
    int modules = 0, bar = 0;
    for (float width : widths) {
        bar = !bar;
        int count = roundAway(width);
        // Whole symbols inside one bar or space say nothing.
        if (count > 2 * modulesPerSymbol) count = modulesPerSymbol + count % modulesPerSymbol;
        for (; count > 0; count--) {
            modules = 2 * modules + bar;  // a symbol begins with a bar
            // The first bar becomes the highest of eleven bits, so a number above 1024 means that
            // a symbol is complete. Spaces before it leave the number 0.
            if (modules <= 1 << (modulesPerSymbol - 1)) continue;
            if (const int value = valueOf(modules & ((1 << modulesPerSymbol) - 1)); value >= 0) values << value;
            modules = 0;
        }
    }
    return values;
}

}  // namespace

QList<float> code128::encode(const QString& text) {
    const auto all = [&](auto test) { return std::all_of(text.cbegin(), text.cend(), test); };
    // Set C packs two digits into a symbol but would add a 0 to an odd count, so that goes to B.
    // Other texts take A if they have no small letters from a to z, otherwise B.
    if (all([](QChar c) { return c >= u'0' && c <= u'9'; })) return text.size() % 2 ? encodeB(text) : encodeC(text);
    return all([](QChar c) { return c < u'a' || c > u'z'; }) ? encodeA(text) : encodeB(text);
}

QList<float> code128::encodeA(const QString& text) { return encodeSigns(text, startA, charactersOfA); }
QList<float> code128::encodeB(const QString& text) { return encodeSigns(text, startB, charactersOfB); }

QList<float> code128::encodeC(const QString& text) {
    // 123 becomes 0123, thus the pairs 1 and 23.
    const QString digits = text.size() % 2 ? "0" + text : text;
    QList<int> values{startC};
    for (qsizetype i = 0; i < digits.size(); i += 2)
        if (const int pair = digits.mid(i, 2).toInt(); pair >= 0) values << pair;
    return symbolWidths(values);
}

QString code128::decode(const QList<float>& widths) {
    const QList<int> values = readSymbols(widths);
    const qsizetype data = values.size() - 2;
    if (data < 0 || values.last() != stop) return {};

    QString text;
    qint64 sum = 0;
    // No set yet: values before a start symbol add no text.
    int set = 0;
    for (qsizetype i = 0; i < data; i++) {
        const int value = values[i];
        // The weights of symbolWidths: 1 for the start symbol, then the place.
        sum += value * std::max<qint64>(i, 1);
        // In set C a 99 is the pair 99 and no change of set, so toC is tested together with the
        // present set.
        if (value == startA || value == toA)
            set = startA;
        else if (value == startB || value == toB)
            set = startB;
        else if (value == startC || (value == toC && set != startC))
            set = startC;
        else if (value == stop)
            set = 0;
        else if (set == startC && value <= 99)
            text += QString::number(value).rightJustified(2, u'0');
        else if ((set == startB && value < charactersOfB) || (set == startA && value < charactersOfA))
            text += QChar(u' ' + value);
    }
    if (sum % 103 != values[data]) text += " Checksum error 1";
    return text;
}
