#pragma once

#include <QString>

#include <unordered_map>
#include <unordered_set>

class cell;
class reference;

// The markers that rule checks have placed in a design. They are no part of its layout: rule checks, connections and
// extraction leave out the same references.
class ruleMarkers {
 public:
    void add(const cell* made, const QString& rule);
    QString ruleOf(const cell* markers) const;  // whose check has placed them since the design was opened, else null
    bool hasPlaced(const cell* markers) const { return !ruleOf(markers).isNull(); }

    // By its mark (database/errorMark.h), or by the name where a file has kept none.
    bool isMarker(const reference& r, const cell* holder) const;
    auto filter() const {
        return [this](const reference& r, const cell* holder) { return isMarker(r, holder); };
    }
    std::unordered_set<reference*> below(cell* top) const;  // in all cells

 private:
    struct made {
        QString name;  // as long as it is the same
        QString rule;
    };
    std::unordered_map<const cell*, made> all;
};
