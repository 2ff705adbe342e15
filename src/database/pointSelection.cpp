#include "database/pointSelection.h"

#include "database/changeMarks.h"

#include <algorithm>
#include <array>
#include <cstdint>
#include <mutex>
#include <unordered_map>

// Threads work on different shapes at a time, so that the lock is for the table alone.
struct markTable {
    std::mutex lock;
    std::unordered_map<const pointSelection*, std::vector<bool>> marks;
};

// Several, or threads would wait for each other.
static markTable& tableOf(const pointSelection* owner) {
    static auto& all = *new std::array<markTable, 64>;  // elements may outlive every static object
    return all[(std::uintptr_t(owner) >> 6) % all.size()];
}

pointSelection::bits& pointSelection::marks() const {
    markTable& table = tableOf(this);
    const std::lock_guard guard(table.lock);
    return table.marks[this];
}

void pointSelection::forget() {
    changeMarks::set(this, changeMarks::selection);
    markTable& table = tableOf(this);
    const std::lock_guard guard(table.lock);
    table.marks.erase(this);
    marked = false;
}

pointSelection& pointSelection::operator=(const pointSelection& other) {
    if (!other.marked) {
        clear();
    } else {
        changeMarks::set(this, changeMarks::selection);
        marks() = other.marks();
        marked = true;
    }
    return *this;
}

bool pointSelection::isSet(int i) const {
    const bits& own = marks();
    return i >= 0 && std::size_t(i) < own.size() && own[i];
}

void pointSelection::setBit(int i, bool on) {
    if (i < 0 || testBit(i) == on) return;
    changeMarks::set(this, changeMarks::selection);
    bits& own = marks();
    marked = true;
    if (std::size_t(i) >= own.size()) own.resize(i + 1);
    own[i] = on;
}

int pointSelection::countMarks() const {
    const bits& own = marks();
    return int(std::count(own.begin(), own.end(), true));
}

void pointSelection::fill(int points) {
    if (points <= 0) return clear();
    changeMarks::set(this, changeMarks::selection);
    marks().assign(points, true);
    marked = true;
}

void pointSelection::insert(int i) {
    if (!marked || i < 0) return;
    changeMarks::set(this, changeMarks::selection);
    bits& own = marks();
    if (std::size_t(i) < own.size()) own.insert(own.begin() + i, false);
}

void pointSelection::remove(int i) {
    if (!marked || i < 0) return;
    changeMarks::set(this, changeMarks::selection);
    bits& own = marks();
    if (std::size_t(i) < own.size()) own.erase(own.begin() + i);
}

void pointSelection::resize(int points) {
    if (!marked) return;
    changeMarks::set(this, changeMarks::selection);
    bits& own = marks();
    own.resize(std::min(own.size(), std::size_t(std::max(points, 0))));
}
