/*
 * Keeps one table for the whole program behind one mutex; widths returns a copy, so callers read
 * it without the lock.
 */
#include "formats/board/routingRules.h"

#include <mutex>

static std::mutex turn;
static QHash<QString, QHash<int, double>> rules;

void routingRules::clear() {
    const std::lock_guard guard(turn);
    rules.clear();
}

void routingRules::setWidth(const QString& rule, int layer, double width) {
    const std::lock_guard guard(turn);
    // Creates the rule when it is new; a later width for the same layer replaces the earlier one.
    rules[rule][layer] = width;
}

QHash<int, double> routingRules::widths(const QString& rule) {
    const std::lock_guard guard(turn);
    return rules.value(rule);
}
