#pragma once

#include "database/scriptHandles.h"
#include "python/links.h"

#include <QHash>
#include <QSet>

#include <atomic>
#include <mutex>

// What the lists of layouts and of schematics have in common when scripts change their links.

inline constexpr char elsewhere[] = "it has its place in another list";
inline constexpr char endless[] = "the list would have no end";

// The same as setGiven, but None may stand for nothing.
template <class object>
bool given(PyObject* value, const sipTypeDef* type, object** result) {
    return value == Py_None || setGiven(value, type, result);
}

template <class node, class link>
bool reaches(const node* from, const node* searched, link node::*next) {
    for (; from; from = from->*next)
        if (from == searched) return true;
    return false;
}

// Parts end in any thread, and what is cut off hears of it. For everybody who keeps that.
inline std::recursive_mutex cutOffMutex;
inline std::atomic<bool> anyCutOff = false;  // ever

// Nodes that a script has cut off. They still lead to each other and into the list, so that a script's loop goes on
// from them. Who follows there may end, in another list meanwhile, and then they lead nowhere.
template <class node, auto next>
class cutOffNodes {
 public:
    // `from` was linked until now, and `to` takes its place.
    void add(node* from, node* to) {
        for (; from && from != to; from = from->*next) add(from);
    }

    void add(node* leader) {
        const std::lock_guard guard(cutOffMutex);
        forget(leader);
        node* const to = leader->*next;
        if (!to) return;
        anyCutOff = true;
        follower.insert(leader, to);
        leaders.insert(to, leader);
        scriptHandles::hold(leader);
        scriptHandles::hold(to);
    }

    bool leadsTo(node* n) const {
        const std::lock_guard guard(cutOffMutex);
        return leaders.contains(n);
    }

    void end(void* part) {
        auto* const n = static_cast<node*>(part);
        for (node* leader : leaders.values(n)) {
            if (leader->*next == n) leader->*next = nullptr;
            forget(leader);
        }
        forget(n);
    }

 private:
    void forget(node* leader) {
        node* const to = follower.take(leader);
        if (!to) return;
        leaders.remove(to, leader);
        scriptHandles::drop(leader);
        scriptHandles::drop(to);
    }

    QHash<node*, node*> follower;
    QMultiHash<node*, node*> leaders;
};
