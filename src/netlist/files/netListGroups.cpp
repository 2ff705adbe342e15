/*
 * Pairs start and end strings on a stack in one forward scan, which look() takes up again for
 * places beyond it. Ask from front to back: stretches it skipped answer -1.
 */
#include "netlist/files/netListGroups.h"

#include <vector>

qsizetype netListGroups::closing(qsizetype pos) {
    if (start.isEmpty() || end.isEmpty() || start == end) return -1;
    const qsizetype inside = pos + key.size();
    if (inside > seen) look(inside);
    return closings.value(inside, -1);
}

void netListGroups::look(qsizetype from) {
    const QStringView all(text);
    std::vector<qsizetype> open{from};
    for (seen = from; !open.empty() && seen < all.size();) {
        const QStringView rest = all.mid(seen);
        if (rest.startsWith(end)) {
            // Other brackets are paired, too, but only those of the command are kept.
            if (all.left(open.back()).endsWith(key)) closings.insert(open.back(), seen);
            open.pop_back();
            seen += end.size();
        } else if (rest.startsWith(start)) {
            seen += start.size();
            open.push_back(seen);
        } else {
            seen++;
        }
    }
}
