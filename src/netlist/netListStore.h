#pragma once

#include "netlist/netList.h"

#include <atomic>
#include <functional>
#include <memory>
#include <mutex>
#include <vector>

// The netlists that a layout window knows, in the order in which they came; behind them those for designs whose place
// another one has taken. So the first one of a name is the one that counts. Each one stays at its address until it is
// removed, and the store ends what scripts and macros hold on it then. Whoever uses the store holds the lock of the
// netlist tool; only post() and dropDrawn() may be called without it.
class netListStore {
 public:
    ~netListStore();

    // The first of the name; null for none. Those from SPICE files may have it in other letters.
    netList* find(int origin, const QString& name);
    const std::vector<std::unique_ptr<netList>>& all();

    bool holds(const netList* which);  // whether a pointer from before still leads somewhere

    void rename(netListDevice* device, const QString& name);  // nothing for one that isn't here
    netList* add(netList added);
    netList* set(netList changed);  // in place of the first one of its origin and name, else behind the others
    void post(netList changed);     // the same from any thread; it arrives when the store is used next
    void remove(const std::function<bool(const netList&)>& which);
    void dropDrawn() { drawnHaveGone = true; }  // those of sheets, from any thread

    // Leaves out the netlists for other designs, as long as it lives. Nobody gives the others new names in that time:
    // they are found quickly.
    class selection {
     public:
        explicit selection(netListStore& store);
        ~selection();
        Q_DISABLE_COPY_MOVE(selection)

     private:
        netListStore& store;
        std::vector<std::unique_ptr<netList>> others;
    };

    netList* current = nullptr;  // the one that is shown and worked on

 private:
    void receive();

    std::vector<std::unique_ptr<netList>> netlists;
    QHash<std::pair<int, QString>, netList*> selected;  // by origin and name; by -1 for names in any letters
    std::mutex inboxMutex;
    std::vector<netList> inbox;
    std::atomic<bool> drawnHaveGone = false;
};
