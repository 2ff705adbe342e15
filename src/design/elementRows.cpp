#include "design/elementRows.h"

#include "database/element.h"
#include "design/freeing.h"

#include <algorithm>

elementRows::row elementRows::row::split(std::uint32_t elements) {
    const row front{first, step, elements};
    first = at(elements);
    count -= elements;
    return front;
}

std::uint32_t elementRows::row::before(std::uintptr_t e) const {
    const std::int64_t way = std::int64_t(e - first), one = step * unit;
    if (way == 0) return 0;
    const bool isAmong = one != 0 && way % one == 0 && way / one > 0 && way / one < count;
    return isAmong ? std::uint32_t(way / one) : count;
}

void elementRows::add(const element* e) {
    const auto place = std::uintptr_t(e);
    if (!rows.empty()) {
        row& last = rows.back();
        if (last.count == 1) {
            const std::int64_t step = std::int64_t(place - last.first) / unit;
            last.step = std::in_range<std::int32_t>(step) ? std::int32_t(step) : 0;
        }
        if (last.step != 0 && last.count < UINT32_MAX && place == last.at(last.count)) {
            last.count++;
            return;
        }
    }
    rows.push_back({place, 0, 1});
}

void elementRows::add(const row& r) {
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
    for (; passed == next->count; ++next) passed = 0;
    const auto count = std::uint32_t(std::min<std::size_t>(most, next->count - passed));
    const row taken{next->at(passed), next->step, count};
    passed += count;
    return taken;
}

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

heldElements::~heldElements() {
    if (count == 0) return;
    freeParts(count, [all = std::move(all), count = count] {
        elementRows::reader next(all);
        for (std::size_t i = 0; i < count; i++) delete next.take();
    });
}

void heldElements::add(std::unique_ptr<element> e) {
    all.add(e.get());
    e.release();
    count++;
}

void heldElements::add(heldElements others) {
    all.add(others.all);
    count += std::exchange(others.count, 0);
}
