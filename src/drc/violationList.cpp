/*
 * Keeps the violations of the shown cell and, set aside, those of other cells. Checks hand in
 * their findings through replace, which carries reviews over to what is found again. Each public
 * method that reads or changes the lists takes the mutex once, so none may call another while it
 * holds it. Whatever takes records away raises a counter, by which a viewer knows that its row
 * numbers no longer hold.
 */
#include "drc/violationList.h"

#include "app/catalogue.h"
#include "drc/ruleTable.h"
#include "geometry/rectangle.h"

#include <algorithm>
#include <iterator>
#include <set>

// The help topics of the checks, by the numbers of their violations; 112 stands for all without one.
static const std::vector<int>& helpCodes() {
    static const std::vector<int> codes = [] {
        std::vector<int> codes(std::ranges::max(ruleTable(), {}, &ruleCommand::kind).kind + 1, 112);
        // Rows of kind 0 are passed over, so that place 0 keeps 112, the answer for numbers out of
        // range.
        for (const ruleCommand& rule : ruleTable())
            if (rule.kind) codes[rule.kind] = findRow(commandTable(), &commandRow::id, rule.command)->topic.topic;
        return codes;
    }();
    return codes;
}

// The first place that has the code wins. Thus 112 gives 0, as does a code that isn't in the
// table.
int violationList::typeOf(int helpCode) {
    const auto found = std::ranges::find(helpCodes(), helpCode);
    return found == helpCodes().end() ? 0 : int(found - helpCodes().begin());
}

int violationList::helpCodeOf(int type) {
    return type > 0 && type < int(helpCodes().size()) ? helpCodes()[type] : helpCodes()[0];
}

void violationList::add(drcErrorItem item) {
    const std::lock_guard lock(mutex);
    shown.items.push_back(std::move(item));
}

// The key by which a violation is known again. The corners are sorted, so (5,1) to (2,9) and (2,9)
// to (5,1) are the same finding. The value has to be equal to the last bit.
violationList::finding violationList::findingOf(const drcErrorItem& item) {
    const auto corner = [](QPoint p) { return std::pair(p.x(), p.y()); };
    const auto a = corner(item.point1), b = corner(item.point2);
    return {item.check, std::min(a, b), std::max(a, b), item.value};
}

// Goes in three steps: gather the reviews from the items that are there, give them to the new
// ones, then exchange old for new. The reviews must be read before the old items go.
void violationList::replace(const QString& check, const QString& rule, int helpCode, std::deque<drcErrorItem> found,
                            const QRect& area, bool isWhole) {
    const std::lock_guard lock(mutex);
    // Names are only ever appended here, and clear and turnTo leave them, so a number stays valid
    // for items of cells that are set aside.
    if (!checks.contains(check)) checks << check;
    const int number = int(checks.indexOf(check)) + 1;
    QString name = rule;  // of the item before: many have the same
    bool isSame = true;
    for (drcErrorItem& item : shown.items) {
        // Those that a file has brought say no more than the name of their rule.
        if (item.check == 0 && item.helpCode == helpCode) {
            if (item.name != name) isSame = ruleIdentity(name = item.name) == ruleIdentity(rule);
            if (isSame) item.check = number;
        }
        if (item.check != number) continue;
        // A status that is back at 0 deletes the stored review, otherwise the next run would bring
        // it back. Reviews of violations that have gone stay, in case they turn up again.
        if (item.status != 0)
            shown.reviews[findingOf(item)] = item.status;
        else if (!shown.reviews.empty())
            shown.reviews.erase(findingOf(item));
    }
    std::set<finding> again;
    for (drcErrorItem& item : found) {
        item.check = number;
        const auto known = shown.reviews.find(findingOf(item));
        if (known != shown.reviews.end()) item.status = known->second;
        if (!isWhole) again.insert(findingOf(item));
    }
    // A whole run replaces all that this check had touching the area. One that stopped early only
    // replaces what it has found again, since the rest may still be there.
    const auto goes = [&](const drcErrorItem& item) {
        if (item.check != number) return false;
        return isWhole ? rectangle::touches(rectangle::between(item.point1, item.point2), area)
                       : again.contains(findingOf(item));
    };
    if (std::erase_if(shown.items, goes) > 0) cleared++;
    // Swapping spares moving each item when nothing else is left.
    if (shown.items.empty()) return shown.items.swap(found);
    std::ranges::move(found, std::back_inserter(shown.items));
}

void violationList::clear() {
    const std::lock_guard lock(mutex);
    shown = {};
    cleared++;
}

void violationList::turnTo(const QString& cell) {
    const std::lock_guard lock(mutex);
    if (cell == shownCell) return;
    // What was loaded before the first check is about the cell that it looks at.
    if (!shownCell.isNull()) {
        // For a cell without a list, others[cell] makes an empty one. Its emptied entry is erased
        // afterwards, so the list of the shown cell is in one place only.
        others[shownCell] = std::exchange(shown, std::move(others[cell]));
        others.erase(cell);
        cleared++;
    }
    shownCell = cell;
}

void violationList::rename(const QString& cell, const QString& name) {
    const std::lock_guard lock(mutex);
    if (shownCell == cell) {
        shownCell = name;
    } else if (auto known = others.extract(cell)) {
        // Changing the key of the extracted node moves the list to its new name without copying
        // items.
        known.key() = name;
        others.insert(std::move(known));
    }
}

void violationList::forget() {
    const std::lock_guard lock(mutex);
    shown = {};
    others.clear();
    shownCell = QString();
    cleared++;
}

// The predicate runs under the lock, so it must not call this list: the mutex can't be taken twice
// by one thread.
void violationList::remove(const std::function<bool(const drcErrorItem&)>& unwanted) {
    const std::lock_guard lock(mutex);
    if (std::erase_if(shown.items, unwanted) > 0) cleared++;
}

int violationList::size() const {
    const std::lock_guard lock(mutex);
    return int(shown.items.size());
}

int violationList::toMend() const {
    const std::lock_guard lock(mutex);
    // Only status 1 counts as accepted; status 2 is still to mend.
    return int(std::ranges::count_if(shown.items, [](const drcErrorItem& item) { return item.status != 1; }));
}

drcErrorItem violationList::at(int i) const {
    const std::lock_guard lock(mutex);
    // Another thread may have shortened the list since the caller asked for its size, so the index
    // is tested here under the lock.
    if (i >= 0 && i < int(shown.items.size())) return shown.items[i];
    drcErrorItem none({}, -1, 0);
    none.status = -1;
    return none;
}

void violationList::setStatus(int i, int status) {
    const std::lock_guard lock(mutex);
    if (i >= 0 && i < int(shown.items.size())) shown.items[i].status = status;
}

std::vector<drcErrorItem> violationList::all() const {
    const std::lock_guard lock(mutex);
    return {shown.items.begin(), shown.items.end()};
}

int violationList::generation() const {
    const std::lock_guard lock(mutex);
    return cleared;
}
