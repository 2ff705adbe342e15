#pragma once

#include <cstdint>
#include <memory>
#include <utility>

class cell;
class element;

// A copy of an element, as undo holds it by the million. Of most polygons that is only what two of them differ in, in
// half the memory.
class heldElement {
 public:
    explicit heldElement(element* e);
    heldElement(const heldElement& other);
    heldElement(heldElement&& other) noexcept : address(std::exchange(other.address, 0)) {}
    heldElement& operator=(heldElement other) noexcept {
        std::swap(address, other.address);
        return *this;
    }
    ~heldElement();

    std::unique_ptr<element> make() const;
    bool fits(element* e) const;  // whether they can change contents
    void exchange(element* e) noexcept;
    bool isSame(element* e, bool withNodes = true) const;  // but for the selection
    cell* placed() const;                                  // null when it is no reference

 private:
    struct contents;
    bool isWhole() const { return address % 2 == 0; }
    element* whole() const { return reinterpret_cast<element*>(address); }
    contents* held() const { return reinterpret_cast<contents*>(address - 1); }

    std::uintptr_t address;  // of an element, or beside that of its contents
};
