#pragma once

#include "drc/drcErrorItem.h"

#include <QStringList>

#include <deque>
#include <functional>
#include <mutex>
#include <tuple>
#include <vector>

// The violations of a design, the oldest first. Any thread may call it: checks add to it while a panel shows it.
class violationList {
 public:
    // Outside the program the kind of a violation is a small number; 0 stands for every kind without one.
    static int typeOf(int helpCode);
    static int helpCodeOf(int type);

    void add(drcErrorItem item);

    int numberOf(const QString& check);  // that its violations carry
    // What a check has found takes the place of what the same one found last time. What it finds again keeps its
    // review, and what it couldn't look for stays.
    void replace(int check, std::deque<drcErrorItem> found, bool isWhole);
    void clear();
    void remove(const std::function<bool(const drcErrorItem&)>& unwanted);

    int size() const;
    drcErrorItem at(int i) const;  // an empty one outside the list; its status and its type are -1 then
    bool has(int i) const { return i >= 0 && i < size(); }
    void setStatus(int i, int status);
    std::vector<drcErrorItem> all() const;
    int generation() const;  // another number when records went away, so that what is shown has to start anew

 private:
    mutable std::mutex mutex;
    std::deque<drcErrorItem> items;  // may be millions: they stay where they are
    int cleared = 0;
    using finding = std::tuple<int, std::pair<int, int>, std::pair<int, int>, double>;
    static finding findingOf(const drcErrorItem& item);
    QStringList checks;  // the first one has number 1
};
