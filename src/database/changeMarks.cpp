#include "database/changeMarks.h"

#include <algorithm>

constinit std::atomic<changeMarks::time> changeMarks::now{1};
changeMarks::time changeMarks::marks[2][count];
changeMarks::time changeMarks::areaMarks[2][count / inArea];

static void raiseTo(std::uint64_t* mark, std::uint64_t t) {
    const std::atomic_ref place(*mark);
    std::uint64_t before = place.load();
    while (before < t && !place.compare_exchange_weak(before, t)) {
    }
}

void changeMarks::raise(subject s, std::size_t i, time t) {
    raiseTo(&areaMarks[s][i / inArea], t);
    raiseTo(&marks[s][i], t);
}

void changeMarks::watch::add(const void* piece, std::size_t size) {
    for (const void* end : {piece, static_cast<const void*>(static_cast<const char*>(piece) + size - 1)})
        if (const auto i = std::uint32_t(indexOf(end)); stretches.empty() || stretches.back() != i)
            stretches.push_back(i);
}

void changeMarks::watch::close() {
    const auto tidy = [](std::vector<std::uint32_t>* all) {
        std::ranges::sort(*all);
        all->erase(std::unique(all->begin(), all->end()), all->end());
        all->shrink_to_fit();
    };
    tidy(&stretches);
    for (const std::uint32_t i : stretches) areas.push_back(i / inArea);
    tidy(&areas);
}

bool changeMarks::watch::isSince(subject s, time t) const {
    const auto later = [t](time* all) { return [=](std::uint32_t i) { return std::atomic_ref(all[i]).load() > t; }; };
    return std::ranges::any_of(areas, later(areaMarks[s])) && std::ranges::any_of(stretches, later(marks[s]));
}
