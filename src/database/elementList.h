#pragma once

#include "database/changeMarks.h"
#include "database/scriptHandles.h"
#include "database/shapeMemory.h"

#include <atomic>
#include <cstddef>
#include <new>

class element;

class elementList;
using elementLink = noted<elementList*>;

// A node in the chain of a cell's elements, or of new elements that an operation returns. It doesn't own its element:
// whoever takes a chain over deletes elements and nodes.
class elementList {
 public:
    elementList() = default;
    explicit elementList(element* e, elementList* next = nullptr) : nextElement(next), thisElement(e) {}
    elementList(const elementList&) = default;
    elementList& operator=(const elementList&) = default;
    ~elementList() { scriptHandles::end(this); }

    static void* operator new(std::size_t size) { return shapeMemory::take(size); }
    static void* operator new(std::size_t, void* place) { return place; }
    static void operator delete(void* node, std::size_t size) { shapeMemory::give(node, size); }
    static void operator delete(elementList* node, std::destroying_delete_t, std::size_t size) {
        changeMarks::set(node, changeMarks::contents);  // while it is whole
        node->~elementList();
        shapeMemory::give(node, size);
    }

    void insert(element* e) { nextElement = new elementList(e, nextElement); }  // behind this node

    // The first shape or text on a layer, from this node on and behind it; null when there is none.
    elementList* firstOnLayer(short layer);
    elementList* nextOnLayer(short layer);
    // The layer whose colour stands for the whole chain when a cell is drawn as a mark only; -1 when there is none.
    short getDefaultLayer();

    elementLink nextElement{nullptr};
    noted<element*> thisElement{nullptr};  // null only until the cell's next clean-up
};

// Where the chain of a cell starts. One thread may put finished nodes in front while others walk the chain: they find a
// node complete or not at all. Otherwise it is a pointer like any other.
class elementHead {
 public:
    elementHead() = default;
    elementHead(std::nullptr_t) {}
    elementHead(const elementHead& other) : first(other) {}
    elementHead& operator=(const elementHead& other) { return *this = static_cast<elementList*>(other); }
    elementHead& operator=(elementList* node) {
        std::atomic_ref(first.edit()).store(node);
        changeMarks::set(&first, changeMarks::contents);  // others may have looked in between
        return *this;
    }
    operator elementList*() const {
        return std::atomic_ref(const_cast<elementList*&>(first.get())).load(std::memory_order_acquire);
    }
    elementList* operator->() const { return *this; }
    elementLink* operator&() { return &first; }  // for changes of the whole chain

 private:
    elementLink first{nullptr};
};
