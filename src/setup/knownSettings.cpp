/*
 * Keeps the values that this program last read or stored, and uses them at a save to tell its own
 * changes from those of other programs. remember() fills the map, and store() compares each value
 * with it and merges the difference into what the store holds now.
 */
#include "setup/knownSettings.h"

#include <QMutex>
#include <QSettings>

#include <utility>

// Guards `known`. store() holds it while it writes, and it isn't recursive, so nothing called from
// there may come back to these functions.
static QMutex mutex;
static QVariantMap known;

// Merges: keys that are not in `values` keep what was known of them.
void knownSettings::remember(const QVariantMap& values) {
    const QMutexLocker guard(&mutex);
    known.insert(values);
}

QVariantMap knownSettings::all() {
    const QMutexLocker guard(&mutex);
    return known;
}

// With before {a:1, b:2}, now {a:1} and stored {a:5, b:2, c:3}, the result is {a:5, c:3}: b was
// removed here, a and c belong to others.
static QVariantMap changed(QVariantMap stored, const QVariantMap& before, const QVariantMap& now) {
    stored.removeIf([&](const auto& entry) { return before.contains(entry.key()) && !now.contains(entry.key()); });
    for (const auto& [key, value] : now.asKeyValueRange())
        if (before.value(key) != value) stored[key] = value;
    return stored;
}

template <typename List>
static List changed(List stored, const List& before, const List& now) {
    // With different lengths the places no longer correspond, so the present list replaces the
    // stored one.
    if (stored.size() != now.size() || before.size() != now.size()) return now;
    for (qsizetype i = 0; i < now.size(); ++i)
        if (before[i] != now[i]) stored[i] = now[i];
    return stored;
}

static QVariant changed(const QVariant& stored, const QVariant& before, const QVariant& now) {
    switch (now.typeId()) {
        case QMetaType::QVariantMap:
            return changed(stored.toMap(), before.toMap(), now.toMap());
        case QMetaType::QVariantList:
            return changed(stored.toList(), before.toList(), now.toList());
        case QMetaType::QStringList:
            return changed(stored.toStringList(), before.toStringList(), now.toStringList());
        case QMetaType::QByteArray:
            return changed(stored.toByteArray(), before.toByteArray(), now.toByteArray());
        default:
            return now;
    }
}

void knownSettings::store(QSettings& store, const QVariantMap& values) {
    const QMutexLocker guard(&mutex);
    for (const auto& [key, now] : values.asKeyValueRange()) {
        const QVariant before = std::exchange(known[key], now);
        // An equal value isn't written, which preserves what another program has stored meanwhile.
        if (!store.contains(key) || !before.isValid())
            store.setValue(key, now);
        else if (before != now)
            store.setValue(key, changed(store.value(key), before, now));
    }
}
