#include "database/pointSelection.h"

#include <algorithm>

pointSelection& pointSelection::operator=(const pointSelection& other) {
    marks = other.marks ? std::make_unique<std::vector<bool>>(*other.marks) : nullptr;
    return *this;
}

void pointSelection::setBit(int i, bool on) {
    if (i < 0 || testBit(i) == on) return;
    if (!marks) marks = std::make_unique<std::vector<bool>>();
    if (std::size_t(i) >= marks->size()) marks->resize(i + 1);
    (*marks)[i] = on;
}

int pointSelection::count() const { return marks ? std::count(marks->begin(), marks->end(), true) : 0; }

void pointSelection::fill(int points) {
    marks = points > 0 ? std::make_unique<std::vector<bool>>(points, true) : nullptr;
}

void pointSelection::insert(int i) {
    if (marks && i >= 0 && std::size_t(i) < marks->size()) marks->insert(marks->begin() + i, false);
}

void pointSelection::remove(int i) {
    if (marks && i >= 0 && std::size_t(i) < marks->size()) marks->erase(marks->begin() + i);
}

void pointSelection::resize(int points) {
    if (marks && marks->size() > std::size_t(std::max(points, 0))) marks->resize(std::max(points, 0));
}
