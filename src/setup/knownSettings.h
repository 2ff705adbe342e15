#pragma once

#include <QList>
#include <QVariantMap>

class QSettings;

// What this program holds of the settings from its start to its end. Another one may change them meanwhile, so only
// what differs from the values that were read goes into the store.
namespace knownSettings {

void remember(const QVariantMap& values);  // as they were read
QVariantMap all();
// Of a map only the entries go there that have changed, and of a list the places, unless its length is another one.
void store(QSettings& store, const QVariantMap& values);

// The same for a list that grows and shrinks: the stored one, with what was added and removed since `known`.
template <typename T>
QList<T> changedList(QList<T> stored, const QList<T>& known, const QList<T>& now) {
    if (stored == known) return now;
    stored.removeIf([&](const T& entry) { return known.contains(entry) && !now.contains(entry); });
    for (const T& entry : now)
        if (!known.contains(entry) && !stored.contains(entry)) stored += entry;
    return stored;
}

}  // namespace knownSettings
