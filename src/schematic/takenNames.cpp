#include "schematic/takenNames.h"

#include <algorithm>

// R12 frees a number for the prefix R, and one for R1.
void takenNames::release(const QString& name) {
    if (--counts[name] > 0) return;
    for (qsizetype i = name.size(); i > 0 && name[i - 1].isDigit();) {
        i--;
        const auto next = firstTry.find(name.left(i));
        if (next != firstTry.end()) *next = std::min(*next, std::max(name.mid(i).toInt(), 1));
    }
}

QString takenNames::firstFree(const QString& prefix) {
    int& n = firstTry[prefix];
    n = std::max(n, 1);
    while (counts.value(prefix + QString::number(n)) > 0) n++;
    return prefix + QString::number(n);
}
