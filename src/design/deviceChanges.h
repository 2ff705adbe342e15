#pragma once

#include "database/componentParameter.h"

#include <QHash>
#include <QList>
#include <QSet>
#include <QString>

#include <vector>

class cell;
class component;
class layoutDesign;

// What a schematic does to one of its devices, and so to the references that place it. That is no step of the layout,
// and holds in each state of its cell: a device that comes back is placed as it was. Whatever name it has, it keeps the
// cell that the user has linked to it until it has other values. Those that stand for drawn shapes take names only.
struct deviceChange {
    quint64 identity;       // of the device
    QString before;         // the name that its references have
    QString now;            // none when it has gone
    cell* shown = nullptr;  // from now on by the last reference, with this component and these values; null: no news
    component* part = nullptr;
    QList<componentParameter> values = {};
    QString last = {};  // the name that it had when it went
};

// All that was done to devices since a state of their cell. However often one has changed, it counts once.
class deviceChanges {
 public:
    // All at once: one may have the name that another one had.
    void add(const std::vector<deviceChange>& changes);
    // To the current cell in that state. References go and come back with their devices. Inside the change lock.
    void applyTo(layoutDesign& design) const;
    void forget(const QSet<cell*>& going);

 private:
    std::size_t placeOf(const deviceChange& next);

    std::vector<deviceChange> all;       // the names before are those of the state; none for a device that is new since
    QSet<QString> namesBefore;           // of them,
    QHash<QString, std::size_t> places;  // and where they are, by the names now,
    QHash<quint64, std::size_t> gone;    // or by the identities
};
