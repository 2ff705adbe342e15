/*
 * Expands a bus name with a numeric range in its last brackets into its nets, and gives an empty
 * text where no such range is found.
 */
#include "formats/schematic/busName.h"

#include <QStringList>

#include <cstdlib>

QString busMembers(const QString& name) {
    constexpr std::int64_t most = 65536;
    const qsizetype open = name.lastIndexOf(u'['), colon = name.lastIndexOf(u':'), close = name.lastIndexOf(u']');
    if (open < 1 || colon < open || close < colon) return {};
    bool numbers = false, both = false;
    const std::int64_t first = name.mid(open + 1, colon - open - 1).toInt(&numbers);
    const std::int64_t last = name.mid(colon + 1, close - colon - 1).toInt(&both);
    if (!numbers || !both || std::abs(last - first) >= most) return {};
    QStringList members;
    // The loop ends one step past the last number, so both bounds count: 2 to 0 stops at -1.
    for (std::int64_t i = first, step = last < first ? -1 : 1; i != last + step; i += step)
        members += name.left(open) + '[' + QString::number(i) + ']';
    return members.join(u',');
}
