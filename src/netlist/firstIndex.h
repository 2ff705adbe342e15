#pragma once

#include <QHash>

#include <algorithm>
#include <set>

// Where the records of a list stand, by one of their fields. Of equal ones the first in the list is found.
template <class key>
class firstIndex {
 public:
    qsizetype first(const key& k) const { return places.value(k, -1); }
    qsizetype last(const key& k) const {
        const auto others = further.constFind(k);
        return others == further.constEnd() ? first(k) : *others->rbegin();
    }

    void add(const key& k, qsizetype place) {
        const auto known = places.find(k);
        if (known == places.end()) {
            places.insert(k, place);
        } else {
            further[k].insert(std::max(*known, place));
            *known = std::min(*known, place);
        }
    }
    void remove(const key& k, qsizetype place) {
        const auto others = further.find(k);
        if (others == further.end()) {
            places.remove(k);
            return;
        }
        if (!others->erase(place)) places[k] = others->extract(others->begin()).value();
        if (others->empty()) further.erase(others);
    }
    void clear() {
        places.clear();
        further.clear();
    }

 private:
    QHash<key, qsizetype> places;
    QHash<key, std::set<qsizetype>> further;  // of fields that occur more than once
};
