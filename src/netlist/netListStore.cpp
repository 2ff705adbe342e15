/*
 * Keeps netlists at fixed addresses and finds them by origin and name. Both all() and receive()
 * first take in what other threads have posted, then drop the netlists of sheets if that was asked
 * for; all() also moves those for other designs to the back. Before a netlist is overwritten or
 * removed, the script handles on its devices end. A selection sets the back part aside and fills
 * the hash that find() then uses instead of walking the list.
 */
#include "netlist/netListStore.h"

#include "database/scriptHandles.h"
#include "netlist/files/spiceWord.h"

#include <algorithm>
#include <iterator>
#include <utility>

static void endDevices(netList& list) {
    for (netListDevice& device : list.devices) scriptHandles::end(&device);
}

static bool counts(const std::unique_ptr<netList>& list) { return list->isOfOpenDesign(); }

netListStore::~netListStore() {
    remove([](const netList&) { return true; });
}

void netListStore::receive() {
    std::vector<netList> arrived;
    {
        const std::lock_guard lock(inboxMutex);
        // Only the exchange happens under the lock, so post() in another thread doesn't wait for
        // the work of set().
        arrived = std::exchange(inbox, {});
    }
    for (netList& list : arrived) set(std::move(list));
    // The flag is cleared before remove() runs, because remove() calls all() and so comes back
    // here. If it were still set then, the two would call each other without end.
    if (drawnHaveGone.exchange(false)) remove([](const netList& list) { return list.origin == netList::schematic; });
}

// Another design may have been opened since the last time.
const std::vector<std::unique_ptr<netList>>& netListStore::all() {
    receive();
    // Both parts keep their order of arrival. Only the pointers move; the netlists stay at their
    // addresses.
    if (!std::is_partitioned(netlists.begin(), netlists.end(), counts))
        std::stable_partition(netlists.begin(), netlists.end(), counts);
    return netlists;
}

netList* netListStore::find(int origin, const QString& name) {
    if (!selected.isEmpty()) {
        netList* const same = selected.value({origin, name});
        if (same || origin != netList::loaded) return same;
        netList* const like = selected.value({-1, name.toLower()});
        return like ? like : selected.value({-1, spiceWord(name).toLower()});
    }
    for (const auto& list : all())
        if (list->origin == origin && list->cellname == name) return list.get();
    if (origin != netList::loaded) return nullptr;
    for (const QString& word : {name, spiceWord(name)})
        for (const auto& list : netlists)
            if (list->origin == origin && list->included && list->cellname.compare(word, Qt::CaseInsensitive) == 0)
                return list.get();
    return nullptr;
}

bool netListStore::holds(const netList* which) {
    receive();
    // Only addresses are compared. The pointer is not followed, so it may belong to a netlist that
    // is gone.
    return std::ranges::any_of(netlists, [which](const auto& list) { return list.get() == which; });
}

void netListStore::rename(netListDevice* device, const QString& name) {
    for (const auto& list : all())
        if (list->devices.holds(device)) list->devices.rename(device - &list->devices[0], name);
}

netList* netListStore::add(netList added) {
    return netlists.emplace_back(std::make_unique<netList>(std::move(added))).get();
}

netList* netListStore::set(netList changed) {
    for (const auto& list : netlists) {
        if (list->origin != changed.origin || list->cellname != changed.cellname) continue;
        // The assignment replaces the devices, so their handles end first. The handle on the
        // netlist itself stays, as its address does.
        endDevices(*list);
        *list = std::move(changed);
        return list.get();
    }
    return add(std::move(changed));
}

void netListStore::post(netList changed) {
    const std::lock_guard lock(inboxMutex);
    inbox.push_back(std::move(changed));
}

void netListStore::remove(const std::function<bool(const netList&)>& which) {
    all();
    std::erase_if(netlists, [&](const auto& list) {
        if (!which(*list)) return false;
        if (current == list.get()) current = nullptr;
        endDevices(*list);
        scriptHandles::end(list.get());
        return true;
    });
}

netListStore::selection::selection(netListStore& s) : store(s) {
    // The search for the middle below needs the order that all() makes.
    store.all();
    const auto middle = std::partition_point(store.netlists.begin(), store.netlists.end(), counts);
    others.assign(std::move_iterator(middle), std::move_iterator(store.netlists.end()));
    store.netlists.erase(middle, store.netlists.end());
    for (auto list = store.netlists.rbegin(); list != store.netlists.rend(); ++list) {  // the first of a name counts
        store.selected.insert({(*list)->origin, (*list)->cellname}, list->get());
        if ((*list)->included) store.selected.insert({-1, (*list)->cellname.toLower()}, list->get());
    }
}

netListStore::selection::~selection() {
    std::ranges::move(others, std::back_inserter(store.netlists));
    store.selected.clear();
}
