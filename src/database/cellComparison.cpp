#include "database/cellEditing.h"
#include "database/txt.h"
#include "geometry/pointSum.h"

#include <algorithm>
#include <unordered_map>
#include <unordered_set>
#include <utility>

// The answers here lead to deletions, so what element::identical leaves out but a user sees counts too.
static bool sameStyle(element* a, element* b) {
    if (a->isPath()) return a->getWidth() == b->getWidth() && a->getCap() == b->getCap();
    if (a->isText()) return a->getText()->presentation == b->getText()->presentation;
    return true;
}

static bool interchangeable(element* a, element* b) { return a->identical(b) && sameStyle(a, b); }

namespace {

// The elements of a cell that have no partner yet, found by their hashes.
class unmatched {
 public:
    explicit unmatched(cell* c) {
        for (element* e : c->elements()) byHash[e->hash()].push_back(e);
        // the first of equal elements goes first
        for (auto& [hash, elements] : byHash) std::reverse(elements.begin(), elements.end());
    }

    // Takes the partner of an element out; null when it has none.
    element* take(element* e) {
        const auto bucket = byHash.find(e->hash());
        if (bucket == byHash.end()) return nullptr;
        std::vector<element*>& elements = bucket->second;
        const auto partner =
            std::find_if(elements.rbegin(), elements.rend(), [e](element* other) { return interchangeable(other, e); });
        if (partner == elements.rend()) return nullptr;
        element* found = *partner;
        elements.erase(std::next(partner).base());
        return found;
    }

 private:
    std::unordered_map<unsigned int, std::vector<element*>> byHash;
};

}  // namespace

bool cell::identical(cell* other) {
    deselectAll();
    other->deselectAll();
    std::ptrdiff_t surplus = 0;
    for ([[maybe_unused]] element* e : elements()) surplus++;
    for ([[maybe_unused]] element* e : other->elements()) surplus--;
    if (surplus != 0) return false;
    unmatched candidates(other);
    for (element* e : elements())
        if (!candidates.take(e)) return false;
    return true;
}

void cell::compare(cell* other) {
    if (other == this) return deselectAll();
    unmatched candidates(other);
    for (cell* c : {this, other})
        for (element* e : c->elements()) {
            e->deselectAll();
            e->select = true;
        }
    for (element* e : elements())
        if (element* partner = candidates.take(e)) e->select = partner->select = false;
}

void cell::stripIdenticalElements() {
    deselectAll();
    std::vector<element*> oldestFirst;
    for (element* e : elements()) oldestFirst.push_back(e);
    std::reverse(oldestFirst.begin(), oldestFirst.end());
    std::unordered_map<unsigned int, std::vector<element*>> kept;
    std::unordered_set<element*> duplicates;
    for (element* e : oldestFirst) {
        std::vector<element*>& known = kept[e->hash()];
        const auto same = [e](element* other) { return interchangeable(other, e); };
        if (std::any_of(known.begin(), known.end(), same))
            duplicates.insert(e);
        else
            known.push_back(e);
    }
    deleteIf(this, [&](element* e) { return duplicates.count(e) > 0; });
}

// --- copies of a group of elements

namespace {

struct pointHash {
    std::size_t operator()(QPoint p) const {
        return std::hash<std::int64_t>()(std::int64_t(p.x()) << 32 ^ unsigned(p.y()));
    }
};

// Where a template occurs in a cell: an offset, and the elements that make up the copy there.
class occurrences {
 public:
    std::vector<QPoint> offsets;  // in the order in which they were found
    std::unordered_map<QPoint, std::vector<element*>, pointHash> copies;

    explicit occurrences(cell* c) {
        for (element* e : c->elements()) byStructure[e->hashStructure()].push_back(e);
    }

    // Finds the copies of the first element of the template.
    void begin(element* part) {
        eachMatch(part, [&](element* e, QPoint offset) {
            if (copies.count(offset)) return;
            offsets.push_back(offset);
            copies[offset].push_back(e);
        });
    }

    // Keeps the offsets at which the cell has a copy of a further element too.
    void confirm(element* part) {
        std::unordered_set<QPoint, pointHash> confirmed;
        eachMatch(part, [&](element* e, QPoint offset) {
            const auto copy = copies.find(offset);
            if (copy == copies.end()) return;
            copy->second.push_back(e);
            confirmed.insert(offset);
        });
        std::erase_if(offsets, [&](QPoint offset) { return !confirmed.count(offset) && copies.erase(offset); });
    }

 private:
    // Newer insertions first: the list is walked from its end.
    template <class Visit>
    void eachMatch(element* part, Visit visit) {
        const auto bucket = byStructure.find(part->hashStructure());
        if (bucket == byStructure.end()) return;
        const std::vector<element*>& candidates = bucket->second;
        for (auto e = candidates.rbegin(); e != candidates.rend(); ++e)
            if (part->identicalStructure(*e) && sameStyle(part, *e))
                visit(*e, difference((*e)->minimum(), part->minimum()));
    }

    std::unordered_map<unsigned int, std::vector<element*>> byStructure;
};

}  // namespace

int cell::groupStructure(cell* t) {
    if (!t || wouldCycle(t)) return 0;
    occurrences found(this);
    bool first = true;
    for (element* part : t->elements()) {
        if (std::exchange(first, false))
            found.begin(part);
        else
            found.confirm(part);
        if (found.offsets.empty()) return 0;
    }
    std::unordered_set<element*> replaced;
    for (QPoint offset : found.offsets) {
        addCellref(t, offset);
        replaced.insert(found.copies[offset].begin(), found.copies[offset].end());
    }
    deleteIf(this, [&](element* e) { return replaced.count(e) > 0; });
    return int(found.offsets.size());
}
