/*
 * Packs a sequence of addresses into rows of a first address, a step and a count, and reads them
 * back in the same order. Adding extends the last row where the next address fits and begins a new
 * one otherwise. A reader walks over the rows and needs them unchanged meanwhile.
 */
#include "design/elementRows.h"

#include <algorithm>
#include <utility>

// Must not ask for more than count. What stays begins at the first address not taken, and may be
// empty.
elementRows::row elementRows::row::split(std::uint32_t most) {
    const row front{first, step, most};
    first = at(most);
    count -= most;
    return front;
}

// With first 1000, step 2 and count 5, the address 1032 is 32 bytes on, at 16 each, and gives 2;
// 1008 lies between two of them and gives 5.
std::uint32_t elementRows::row::before(std::uintptr_t e) const {
    const std::int64_t way = std::int64_t(e - first), one = step * unit;
    if (way == 0) return 0;
    const bool isAmong = one != 0 && way % one == 0 && way / one > 0 && way / one < count;
    return isAmong ? std::uint32_t(way / one) : count;
}

void elementRows::add(std::uintptr_t address) {
    if (!rows.empty()) {
        row& last = rows.back();
        if (last.count == 1) {
            // A row of one gets its step from the second address: 1000 and 1016 give 2. Step 0
            // stands for a distance that no row can have, also for the same address twice, and
            // leads to a new row.
            const std::int64_t way = std::int64_t(address - last.first), step = way / unit;
            last.step = way % unit == 0 && std::in_range<std::int32_t>(step) ? std::int32_t(step) : 0;
        }
        if (last.step != 0 && last.count < UINT32_MAX && address == last.at(last.count)) {
            last.count++;
            return;
        }
    }
    rows.push_back({address, 0, 1});
}

void elementRows::add(const row& r) {
    if (r.count == 1) return add(r.first);
    if (!rows.empty()) {
        row& last = rows.back();
        if (last.step == r.step && r.first == last.at(last.count) && r.count <= UINT32_MAX - last.count) {
            last.count += r.count;
            return;
        }
    }
    rows.push_back(r);
}

elementRows::row elementRows::reader::take(std::size_t most) {
    // Goes past rows that are used up. Something must be left, or this runs beyond the last row.
    for (; passed == next->count; ++next) passed = 0;
    const auto count = std::uint32_t(std::min<std::size_t>(most, next->count - passed));
    const row taken{next->at(passed), next->step, count};
    passed += count;
    return taken;
}

// A single take ends with its row: 4 out of rows of 3 and 5 come as 3 and then 1.
void elementRows::reader::take(std::size_t count, elementRows* to) {
    while (count > 0) {
        const row taken = take(count);
        to->add(taken);
        count -= taken.count;
    }
}

void elementRows::reader::skip(std::size_t count) {
    while (count > 0) count -= take(count).count;
}
