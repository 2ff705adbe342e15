/*
 * Sorts cells so that those placed by others come first. Each cell counts the different cells of
 * the list that it waits for; when one is done, its users count down, and those at zero follow.
 * The result is then ordered by pass and, within a pass, by place in the list.
 */
#include "fileio/cellOrder.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "fileio/fileFailure.h"

#include <algorithm>
#include <unordered_map>

std::vector<cell*> cellOrder(cellList* first) {
    struct entry {
        cell* c;
        int place;
        int pass = 0;
        int waitsFor = 0;
        std::vector<int> users = {};
    };
    std::vector<entry> entries;
    std::unordered_map<cell*, int> placeOf;
    for (cell* c : cellWalk(first)) {
        placeOf.emplace(c, int(entries.size()));
        entries.push_back({c, int(entries.size())});
    }
    for (entry& user : entries) {
        const cell* before = nullptr;  // arrays of references often name the same cell in a row
        for (element* e : user.c->elements()) {
            cell* used = e->depend();
            if (!used || used == before) continue;
            before = used;
            const auto found = placeOf.find(used);
            if (found == placeOf.end()) continue;
            std::vector<int>& users = entries[found->second].users;
            // Users are handled one after the other, so a repeated one can only be the last entry.
            // Counting it twice would do no harm to the order, but each pair is kept once.
            if (!users.empty() && users.back() == user.place) continue;
            users.push_back(user.place);
            ++user.waitsFor;
        }
    }
    std::vector<int> ready;
    for (const entry& e : entries)
        if (!e.waitsFor) ready.push_back(e.place);
    // The list grows while it is walked. Cells on a circle don't come down to zero and so don't
    // enter it.
    for (std::size_t i = 0; i < ready.size(); ++i) {
        const entry& used = entries[ready[i]];
        for (int place : used.users) {
            entry& user = entries[place];
            // A pass goes forward through the list, so a cell needs a later pass than one it
            // places that stands behind it. If A at place 0 places B at place 1, B gets pass 0 and
            // A pass 1; in the list B, A both get pass 0.
            user.pass = std::max(user.pass, used.pass + (used.place > place));
            if (!--user.waitsFor) ready.push_back(place);
        }
    }
    std::sort(ready.begin(), ready.end(), [&](int a, int b) {
        return entries[a].pass != entries[b].pass ? entries[a].pass < entries[b].pass : a < b;
    });
    std::vector<cell*> order;
    for (int place : ready) order.push_back(entries[place].c);
    return order;
}

std::vector<cell*> cellOrder(cellList* first, const QString& circular) {
    std::size_t cells = 0;
    for (cell* c : cellWalk(first)) {
        c->saved = false;
        ++cells;
    }
    std::vector<cell*> order = cellOrder(first);
    if (order.size() < cells) throw fileFailure(circular);
    return order;
}
