/*
 * Keeps the point marks of shapes in 64 shared tables, keyed by the owner's address, each table
 * with its own lock. Access goes through withMarks; change also sets marked, without which a shape
 * skips the table, and reports the changed selection. forget drops the entry again.
 */
#include "database/pointSelection.h"

#include "database/changeMarks.h"

#include <algorithm>
#include <array>
#include <cstdint>
#include <mutex>
#include <unordered_map>

struct markTable {
    std::mutex lock;
    std::unordered_map<const pointSelection*, std::vector<bool>> marks;
};

// Several, or threads would wait for each other.
static markTable& tableOf(const pointSelection* owner) {
    static auto& all = *new std::array<markTable, 64>;  // elements may outlive every static object
    // Without the low six bits, owners 64 bytes apart get neighbouring tables.
    return all[(std::uintptr_t(owner) >> 6) % all.size()];
}

// The lock is for the marks, too: undo copies a shape on any thread, also while somebody selects its points.
template <class Use>
auto pointSelection::withMarks(Use use) const {
    // use runs under this lock and must not ask for marks again, not even another owner's: both
    // may share the table, and the mutex can't be locked twice.
    markTable& table = tableOf(this);
    const std::lock_guard guard(table.lock);
    return use(table.marks[this]);
}

template <class Edit>
void pointSelection::change(Edit edit) {
    marked = true;
    withMarks(edit);
    changeMarks::set(this, changeMarks::selection);
}

void pointSelection::forget() {
    {
        markTable& table = tableOf(this);
        const std::lock_guard guard(table.lock);
        // The entry must not outlive its owner, or a later shape at the same address would find
        // it.
        table.marks.erase(this);
    }
    marked = false;
    changeMarks::set(this, changeMarks::selection);
}

pointSelection& pointSelection::operator=(const pointSelection& other) {
    if (!other.marked) {
        clear();
    } else {
        // Copied out first, so that the two locks, which may be the same one, are never held
        // together.
        const bits theirs = other.withMarks([](const bits& b) { return b; });
        change([&](bits& own) { own = theirs; });
    }
    return *this;
}

bool pointSelection::isSet(int i) const {
    return withMarks([i](const bits& own) { return i >= 0 && std::size_t(i) < own.size() && own[i]; });
}

void pointSelection::setBit(int i, bool on) {
    if (i < 0 || testBit(i) == on) return;
    change([=](bits& own) {
        if (std::size_t(i) >= own.size()) own.resize(i + 1);
        own[i] = on;
    });
}

int pointSelection::countMarks() const {
    return withMarks([](const bits& own) { return int(std::count(own.begin(), own.end(), true)); });
}

void pointSelection::fill(int points) {
    if (points <= 0) return clear();
    change([points](bits& own) { own.assign(points, true); });
}

void pointSelection::insert(int i) {
    if (!marked || i < 0) return;
    change([i](bits& own) {
        // For i = 1, marks 1 1 become 1 0 1. Beyond the end points are unselected anyway.
        if (std::size_t(i) < own.size()) own.insert(own.begin() + i, false);
    });
}

void pointSelection::remove(int i) {
    if (!marked || i < 0) return;
    change([i](bits& own) {
        if (std::size_t(i) < own.size()) own.erase(own.begin() + i);
    });
}

void pointSelection::resize(int points) {
    if (!marked) return;
    change([points](bits& own) { own.resize(std::min(own.size(), std::size_t(std::max(points, 0)))); });
}
