/*
 * Stores many places in little memory. What places have in common, everything but the translation,
 * is kept once as a kind, and a place adds just its dx, dy and the index of its kind. Adding looks
 * for a kind that fits or appends one; reading puts the translation back into a copy of the kind.
 * No method removes or reorders kinds, so spots can be sorted, rotated or split while their
 * indices stay valid.
 */
#pragma once

#include "geometry/strans.h"

#include <algorithm>
#include <cstdint>
#include <map>
#include <tuple>
#include <vector>

// Where a painter stands.
struct paintPlace {
    strans trans;
    int depth = 0;
    std::uint8_t colorMode = 0;
    bool labels = true;

    bool isLike(const paintPlace& p) const {  // but for a translation
        const affine &a = trans.matrix, &b = p.trans.matrix;
        return trans == p.trans && a.m11 == b.m11 && a.m12 == b.m12 && a.m21 == b.m21 && a.m22 == b.m22 &&
               depth == p.depth && colorMode == p.colorMode && labels == p.labels;
    }
};

// The places of a cell, which can be millions. Most are turned in a few ways.
class paintPlaces {
 public:
    paintPlaces() = default;
    paintPlaces(const paintPlace& one) { add(one); }
    std::size_t size() const { return spots.size(); }
    paintPlace operator[](std::size_t i) const {
        const spot& s = spots[i];
        paintPlace p = kinds[s.kind];
        p.trans.matrix.dx = s.dx;
        p.trans.matrix.dy = s.dy;
        return p;
    }
    void add(const paintPlace& p) { spots.push_back({p.trans.matrix.dx, p.trans.matrix.dy, kindOf(p)}); }
    void add(const paintPlaces& others) {
        // Indices differ between two collections, so each foreign kind is translated once, not for
        // each spot.
        std::vector<std::uint32_t> known;
        for (const paintPlace& k : others.kinds) known.push_back(kindOf(k));
        for (const spot& s : others.spots) spots.push_back({s.dx, s.dy, known[s.kind]});
    }
    paintPlaces part(std::size_t from, std::size_t to) const {
        paintPlaces some;
        some.kinds = kinds;
        some.spots.assign(spots.begin() + std::ptrdiff_t(from), spots.begin() + std::ptrdiff_t(to));
        return some;
    }
    // Asks the kinds, not the places. In a part it can be true for a kind that none of its places
    // has.
    template <class Test>
    bool anyKind(Test test) const {
        return std::ranges::any_of(kinds, test);
    }
    bool showLabels() const {  // some of them
        return anyKind([](const paintPlace& p) { return p.labels; });
    }
    // Those of each scale. None when there are many.
    std::vector<paintPlaces> byScale() const {
        constexpr std::size_t many = 4096;
        using look = std::tuple<double, int, std::uint8_t, bool>;
        std::map<look, std::size_t> known;
        std::vector<std::size_t> groups;  // of the kinds
        std::vector<paintPlaces> some;
        for (const paintPlace& k : kinds) {
            // The size is taken before the insertion, so new looks get 0, 1, 2 and so on. Kinds
            // that differ just in angle or mirroring share a group.
            groups.push_back(
                known.try_emplace({k.trans.magnification, k.depth, k.colorMode, k.labels}, known.size()).first->second);
            if (known.size() > many) return {};
        }
        some.resize(known.size());
        for (std::size_t i = 0; i < size(); i++) some[groups[spots[i].kind]].add((*this)[i]);
        std::erase_if(some, [](const paintPlaces& p) { return p.size() == 0; });  // a part has all kinds
        return some;
    }
    void sortByScale() {
        std::ranges::stable_sort(spots, {}, [this](const spot& s) { return kinds[s.kind].trans.magnification; });
    }
    // Needs at least one place.
    void moveFirstToEnd() { std::rotate(spots.begin(), spots.begin() + 1, spots.end()); }

 private:
    struct spot {
        double dx, dy;
        std::uint32_t kind;
    };
    std::uint32_t kindOf(const paintPlace& p) {
        constexpr std::size_t most = 16;  // to look at; there are eight without odd angles
        const std::size_t size = kinds.size();
        // Newest first: with 20 kinds it looks at 19 down to 4. An older match is missed and
        // stored twice, which costs memory but changes no place.
        for (std::size_t i = size; i > 0 && i + most > size; i--)
            if (kinds[i - 1].isLike(p)) return std::uint32_t(i - 1);
        kinds.push_back(p);
        return std::uint32_t(size);
    }
    std::vector<paintPlace> kinds;
    std::vector<spot> spots;
};
