#pragma once

#include "database/elementList.h"
#include "design/elementRows.h"

#include <QSet>

#include <cstddef>
#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

class cell;
class element;

// An element as undo holds it. Of most polygons that is only what two of them differ in, in half the memory.
class heldElement {
 public:
    explicit heldElement(std::uintptr_t address) : address(address) {}
    static heldElement copyOf(element* e);

    std::uintptr_t address;
    bool isWhole() const { return address % 2 == 0; }
    element* whole() const { return reinterpret_cast<element*>(address); }
    std::unique_ptr<element> make() const;  // when it isn't whole

    bool fits(element* e) const;  // whether they can change contents
    void exchange(element* e) const noexcept;
    bool isLike(element* e) const;  // for a user
    void free() const;

 private:
    struct contents;
    contents* held() const { return reinterpret_cast<contents*>(address - 1); }
};

// Elements out of any cell, which it owns. Scripts hold none of them.
class heldElements {
 public:
    heldElements() = default;
    heldElements(elementRows all, std::size_t count) : all(std::move(all)), count(count) {}
    heldElements(heldElements&& other) noexcept : all(std::move(other.all)), count(std::exchange(other.count, 0)) {}
    heldElements& operator=(heldElements other) noexcept {
        std::swap(all, other.all);
        std::swap(count, other.count);
        return *this;
    }
    ~heldElements();

    void add(heldElement e);
    void add(std::unique_ptr<element> e);
    void add(heldElements others);
    std::size_t size() const { return count; }
    std::uint64_t memory() const;                 // at the most, beside long lists of points, which copies share
    bool places(const QSet<cell*>& cells) const;  // whether one of them does
    const elementRows& rows() const { return all; }
    void release() noexcept {  // they have another owner
        all = {};
        count = 0;
    }

 private:
    elementRows all;
    std::size_t count = 0;
};

// Makes whole elements of those that are held. Until finish() nothing has happened.
class madeElements {
 public:
    element* of(heldElement e);
    heldElements finish();  // returns what nobody needs any more

 private:
    heldElements made;
    elementRows spent;
};

// New nodes in a chain, with elements that have been held.
class newNodes {
 public:
    newNodes() = default;
    newNodes(const newNodes&) = delete;
    newNodes& operator=(const newNodes&) = delete;
    ~newNodes();

    void fill(const elementRows& elements, std::size_t count);
    heldElements finish();  // as above; the chain belongs to a cell then

    elementLink first;

 private:
    std::vector<madeElements> made;
};
