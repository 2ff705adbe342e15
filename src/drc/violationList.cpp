#include "drc/violationList.h"

#include "app/catalogue.h"
#include "drc/ruleTable.h"

#include <algorithm>
#include <iterator>
#include <map>
#include <set>

// The help topics of the checks, by the numbers of their violations; 112 stands for all without one.
static const std::vector<int>& helpCodes() {
    static const std::vector<int> codes = [] {
        std::vector<int> codes(std::ranges::max(ruleTable(), {}, &ruleCommand::kind).kind + 1, 112);
        for (const ruleCommand& rule : ruleTable())
            if (rule.kind) codes[rule.kind] = findRow(commandTable(), &commandRow::id, rule.command)->topic.topic;
        return codes;
    }();
    return codes;
}

int violationList::typeOf(int helpCode) {
    const auto found = std::ranges::find(helpCodes(), helpCode);
    return found == helpCodes().end() ? 0 : int(found - helpCodes().begin());
}

int violationList::helpCodeOf(int type) {
    return type > 0 && type < int(helpCodes().size()) ? helpCodes()[type] : helpCodes()[0];
}

void violationList::add(drcErrorItem item) {
    const std::lock_guard lock(mutex);
    items.push_back(std::move(item));
}

violationList::finding violationList::findingOf(const drcErrorItem& item) {
    const auto corner = [](QPoint p) { return std::pair(p.x(), p.y()); };
    const auto a = corner(item.point1), b = corner(item.point2);
    return {item.check, std::min(a, b), std::max(a, b), item.value};
}

int violationList::numberOf(const QString& check) {
    const std::lock_guard lock(mutex);
    if (!checks.contains(check)) checks << check;
    return int(checks.indexOf(check)) + 1;
}

void violationList::replace(int check, std::deque<drcErrorItem> found, bool isWhole) {
    const std::lock_guard lock(mutex);
    std::map<finding, int> reviews;
    for (const drcErrorItem& item : items)
        if (item.check == check && item.status != 0) reviews[findingOf(item)] = item.status;
    std::set<finding> again;
    for (drcErrorItem& item : found) {
        if (const auto known = reviews.find(findingOf(item)); known != reviews.end()) item.status = known->second;
        if (!isWhole) again.insert(findingOf(item));
    }
    const auto goes = [&](const drcErrorItem& item) {
        return item.check == check && (isWhole || again.contains(findingOf(item)));
    };
    if (std::erase_if(items, goes) > 0) cleared++;
    if (items.empty()) return items.swap(found);
    std::ranges::move(found, std::back_inserter(items));
}

void violationList::clear() {
    const std::lock_guard lock(mutex);
    items.clear();
    cleared++;
}

void violationList::remove(const std::function<bool(const drcErrorItem&)>& unwanted) {
    const std::lock_guard lock(mutex);
    if (std::erase_if(items, unwanted) > 0) cleared++;
}

int violationList::size() const {
    const std::lock_guard lock(mutex);
    return int(items.size());
}

drcErrorItem violationList::at(int i) const {
    const std::lock_guard lock(mutex);
    if (i >= 0 && i < int(items.size())) return items[i];
    drcErrorItem none({}, -1, 0);
    none.status = -1;
    return none;
}

void violationList::setStatus(int i, int status) {
    const std::lock_guard lock(mutex);
    if (i >= 0 && i < int(items.size())) items[i].status = status;
}

std::vector<drcErrorItem> violationList::all() const {
    const std::lock_guard lock(mutex);
    return {items.begin(), items.end()};
}

int violationList::generation() const {
    const std::lock_guard lock(mutex);
    return cleared;
}
