#pragma once

#include "drc/drcErrorItem.h"

#include <QRect>
#include <QStringList>

#include <deque>
#include <functional>
#include <map>
#include <mutex>
#include <tuple>
#include <vector>

// The violations of one cell, the oldest first: of the one that was checked last, or that the user has turned to since.
// Those of other cells come back with them. Any thread may call it: checks add to it while a panel shows it.
class violationList {
 public:
    // Outside the program the kind of a violation is a small number; 0 stands for every kind without one.
    static int typeOf(int helpCode);
    static int helpCodeOf(int type);

    void add(drcErrorItem item);

    // What a check has found in an area takes the place of what the same one found there before, whatever its limit
    // was. What it finds again has the review that it had, and what it couldn't look for stays.
    void replace(const QString& check, const QString& rule, int helpCode, std::deque<drcErrorItem> found,
                 const QRect& area, bool isWhole);
    void clear();
    void turnTo(const QString& cell);
    void rename(const QString& cell, const QString& name);
    void forget();  // all cells
    void remove(const std::function<bool(const drcErrorItem&)>& unwanted);

    int size() const;
    int toMend() const;            // those that nobody has accepted
    drcErrorItem at(int i) const;  // an empty one outside the list; its status and its type are -1 then
    bool has(int i) const { return i >= 0 && i < size(); }
    void setStatus(int i, int status);
    std::vector<drcErrorItem> all() const;
    int generation() const;  // another number when records went away, so that what is shown has to start anew

 private:
    mutable std::mutex mutex;
    using finding = std::tuple<int, std::pair<int, int>, std::pair<int, int>, double>;
    static finding findingOf(const drcErrorItem& item);
    struct list {
        std::deque<drcErrorItem> items;  // may be millions: they stay where they are
        std::map<finding, int> reviews;  // of what a check has found at some time
    };
    list shown;
    QString shownCell;  // null before the first check
    std::map<QString, list> others;
    int cleared = 0;
    QStringList checks;  // the first one has number 1
};
