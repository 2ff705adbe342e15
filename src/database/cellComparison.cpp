#include "database/abortCheck.h"
#include "database/cellEditing.h"
#include "database/comparedDesigns.h"
#include "database/txt.h"
#include "geometry/pointSum.h"

#include <algorithm>
#include <map>
#include <unordered_map>
#include <unordered_set>
#include <utility>

// The answers here lead to deletions, so what element::identical leaves out but a user sees counts too.
static bool sameStyle(element* a, element* b) {
    if (a->isPath()) return a->getWidth() == b->getWidth() && a->getCap() == b->getCap();
    if (a->isText()) return a->getText()->presentation == b->getText()->presentation;
    return true;
}

bool interchangeable(element* a, element* b) { return a->identical(b) && sameStyle(a, b); }

unsigned int hashInPlace(element* e) {
    const QPoint place = e->minimum();
    return unsigned(qHashMulti(e->hash(), place.x(), place.y()));
}

namespace {

struct hashed {
    unsigned int hash;
    element* e;
};

// The elements of a cell in the order of their hashes; equal hashes keep the order of the list.
std::vector<hashed> byHash(cell* c) {
    std::vector<hashed> list;
    abortCheck check;
    for (element* e : c->elements()) {
        check();
        list.push_back({hashInPlace(e), e});
    }
    std::stable_sort(list.begin(), list.end(), [](const hashed& a, const hashed& b) { return a.hash < b.hash; });
    return list;
}

// Pairs the elements of two cells, each with the first partner that is still free. Returns how many pairs there are.
template <class Visit>
std::size_t pairUp(cell* one, cell* other, Visit visit) {
    std::vector<hashed> partners = byHash(other);
    auto group = partners.begin();  // where the free partners with the current hash begin
    std::size_t pairs = 0;
    abortCheck check;
    for (const hashed& mine : byHash(one)) {
        while (group != partners.end() && (!group->e || group->hash < mine.hash)) ++group;
        for (auto p = group; p != partners.end() && p->hash == mine.hash; ++p) {
            check();
            if (!p->e || !interchangeable(p->e, mine.e)) continue;
            visit(mine.e, p->e);
            p->e = nullptr;
            pairs++;
            break;
        }
    }
    return pairs;
}

std::size_t count(cell* c) {
    std::size_t n = 0;
    for ([[maybe_unused]] element* e : c->elements()) n++;
    return n;
}

}  // namespace

static bool haveSameContents(cell* one, cell* other) {
    return count(one) == count(other) && pairUp(one, other, [](element*, element*) {}) == count(one);
}

bool cell::identical(cell* other) {
    deselectAll();
    other->deselectAll();
    return haveSameContents(this, other);
}

struct cellPairs {
    std::map<std::pair<cell*, cell*>, bool> areEqual;
};

comparedDesigns::comparedDesigns() : outer(std::exchange(known, new cellPairs)) {}
comparedDesigns::~comparedDesigns() { delete std::exchange(known, outer); }

bool comparedDesigns::areEqualThere(cell* a, cell* b) {
    if (!a || !b || a->cellName != b->cellName) return false;
    const auto [found, isNew] = known->areEqual.try_emplace({a, b});
    if (isNew) found->second = haveSameContents(a, b);
    return found->second;
}

void cell::compare(cell* other) {
    std::vector<element*> paired;
    pairUp(this, other, [&paired](element* a, element* b) { paired.insert(paired.end(), {a, b}); });
    for (cell* c : {this, other})
        for (element* e : c->elements()) {
            e->deselectAll();
            e->select = true;
        }
    for (element* e : paired) e->select = false;
}

void cell::stripIdenticalElements() {
    deselectAll();
    std::vector<hashed> list = byHash(this);
    std::unordered_set<element*> duplicates;
    abortCheck check;
    for (auto i = list.rbegin(); i != list.rend(); ++i) {  // among equal hashes the oldest one first
        if (duplicates.count(i->e)) continue;
        for (auto j = std::next(i); j != list.rend() && j->hash == i->hash; ++j) {
            check();
            if (!duplicates.count(j->e) && interchangeable(j->e, i->e)) duplicates.insert(j->e);
        }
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
