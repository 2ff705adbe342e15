/*
 * Collects a cell's elements near a place, and changes selected elements on several threads so
 * that the change can be taken back. changeWhole() copies an element before the caller's function
 * changes it. If the user ends the work or memory runs out, putBack() returns the copies to their
 * nodes and the new chains are deleted.
 */
#include "database/cellEditing.h"

#include "boolmw/memoryCheck.h"
#include "database/abortCheck.h"
#include "database/abortableJobs.h"
#include "database/elementKinds.h"
#include "database/fetchAhead.h"

#include <algorithm>
#include <memory>
#include <new>
#include <vector>

std::vector<element*> elementsNear(const cell* c, const std::function<bool(const extent&)>& isNear,
                                   const std::function<bool(element*)>& isWanted) {
    using list = std::vector<element*>;
    const auto add = [&isWanted](list& found, elementList* node, int count) {
        for (; count > 0; count--, node = node->nextElement)
            if (node->thisElement && isWanted(node->thisElement)) found.push_back(node->thisElement);
    };
    const knownRows known(c);
    const auto addSeen = [&](const knownRows::row& r) {
        list found;
        const std::vector<chainPart> seen = r->seen(isNear);
        for (std::size_t i = 0; i < seen.size(); i++) {
            fetchAhead(seen, i);
            add(found, seen[i].first, seen[i].nodes);
        }
        return found;
    };
    const std::vector<list> inRows = known.ofEach<list>(addSeen);
    list all;
    const auto take = [&all](const list& found) { all.insert(all.end(), found.begin(), found.end()); };
    auto next = inRows.begin();
    // The rows have been searched by ofEach() already, so a row here takes the next finished list.
    // That needs both calls to visit the rows in the same order.
    known.inOrder<list>(add, take, [&](const knownRows::row&) { take(*next++); });
    return all;
}

// The element stays the same one where it can: scripts may hold it.
static void putBack(elementList* node, std::unique_ptr<element> before) {
    element &was = *before, *const now = node->thisElement;
    // Content can be moved back only between equal dynamic types. After a change of kind, or in an
    // emptied node, the copy itself takes the place.
    if (now && typeid(*now) == typeid(was))
        inItsKind(was, [now]<class Kind>(Kind& own) { static_cast<Kind&>(*now) = std::move(own); });
    else
        delete std::exchange(node->thisElement, before.release());
}

elementChain changeWhole(cell* c, const std::function<elementList*(elementList*)>& change, bool inTurn) {
    const std::vector<elementList*> all = selectedNodes(c);

    struct part {
        std::unique_ptr<element> before;
        elementList* more = nullptr;
    };
    std::vector<part> parts(all.size());
    const auto work = [&](std::size_t i) {
        memoryCheck::at(i);
        // Copied first, so that a change that throws halfway is restored too. Nodes not yet begun
        // have no copy, and takeBack() leaves them alone.
        parts[i].before = exactCopy(all[i]->thisElement);
        parts[i].more = change(all[i]);
    };
    const auto takeBack = [&] {
        for (std::size_t i = 0; i < all.size(); i++) {
            if (parts[i].before) putBack(all[i], std::move(parts[i].before));
            elementChain::destroy(parts[i].more);
        }
    };
    elementChain result;
    try {
        constexpr std::size_t atOnce = 256;
        abortableJobs(all.size(), inTurn ? std::max(all.size(), atOnce) : atOnce, work);
        for (const part& p : parts) result.addFirst(p.more);
    } catch (const workAborted&) {
        // The result is still empty here, since chains are joined after all jobs have ended.
        takeBack();
    } catch (const std::bad_alloc&) {
        takeBack();
        throw;
    }
    return result;
}
