#pragma once

#include "database/areaSelection.h"
#include "database/elementCount.h"
#include "database/elementCrowd.h"
#include "database/elementMap.h"
#include "database/elementRuns.h"
#include "geometry/extent.h"

#include <QRect>
#include <QSemaphore>

#include <algorithm>
#include <array>
#include <atomic>
#include <functional>
#include <future>
#include <memory>
#include <mutex>
#include <optional>
#include <span>
#include <unordered_map>
#include <vector>

class cell;

// Runs of a cell's long chain in which nothing is selected, and nothing would go when the cell is tidied up. What works
// on the selection passes over them, so that it costs what is selected, however large the cell is, and wherever in it
// that lies.
//
// The design keeps them from one use to the next, also those of cells that were in use before. Nobody tells them of
// changes: a use begins with a look at the memory where their elements lie (database/changeMarks.h), and leaves out
// what has changed there. Within a use, operations of the cell keep them true; what changes elements by themselves
// counts from the next one on. Other threads see none.
class restingRuns {
 public:
    // What a cell shows wherever it is placed.
    struct contents {
        extent painted;
        unsigned long long shapes = 0;
        bool isTextless = false;
        static contents of(cell* c);
        bool operator==(const contents&) const = default;
    };
    // Elements that were measured together, in stretches of equally many.
    struct row {
        elementMap map;  // of where they can be found: references also by their own points
        extent places;
        int step;  // from one stretch to the next
        struct stretch {
            extent painted;  // with the number of shapes, as in cell::paintInfoGet()
            unsigned long long shapes = 0;
        };
        std::vector<stretch> stretches;
        std::vector<std::uint16_t> wide;                 // elements that are drawn beyond their places, too
        bool placesCells = false, showsTexts = false;    // also those of the cells below
        changeMarks::watch memory;                       // of nodes and elements
        std::vector<std::pair<cell*, contents>> placed;  // cells, as they were
        bool isTrue() const;                             // also of what it places, as far as that is measured
    };
    // Some stretches of a row that follow each other.
    struct run {
        elementList* first = nullptr;
        elementList* last = nullptr;
        std::size_t elements = 0;
        extent painted;
        unsigned long long shapes = 0;
        bool rests = true;
        std::optional<elementCount> selected;  // once counted, until more or less is
        changeMarks::time counted = 0;         // since when that and `rests` are known to be true
        std::shared_ptr<const row> whole;
        int begin = 0;  // the first element's number in it

        int end() const { return begin + int(elements); }
        run part(int from, int to) const;  // of the row
        // Its parts, without the marked stretches or with those awake.
        std::vector<run> split(const std::vector<bool>& stretches, bool keep) const;
        void append(const run& next);  // that follows in the row
        bool isBefore(const run& r) const {
            return whole == r.whole && end() == r.begin && last->nextElement == r.first;
        }
        // Marks the stretch of an element.
        void mark(std::vector<bool>* stretches, int number) const {
            stretches->resize(whole->stretches.size());
            (*stretches)[std::size_t(number / whole->step)] = true;
        }
        // Calls take(number, node) for those in a group of the map.
        template <class Take>
        void each(std::size_t group, Take take) const {
            whole->map.each(group, begin, end(), take);
        }
        // Calls take(number, elements) for all of them, stretch by stretch; the number is that of the first one.
        template <class Take>
        void eachStretch(Take take) const {
            std::vector<element*> stretch(std::size_t(whole->step));
            elementList* node = first;
            for (int number = begin; number < end(); number += whole->step) {
                const auto some = std::span(stretch).first(std::size_t(std::min(whole->step, end() - number)));
                for (element*& e : some) {
                    e = node->thisElement;
                    whole->map.fetchBehind(node);
                    elementMap::fetch(e);
                    node = node->nextElement;
                }
                take(number, some);
            }
        }
        // Wakes it for work that may select, and counts in passing: to fetch the elements again would take as long.
        template <class Work>
        void count(Work work) {
            rests = false;
            selected = elementCount();
            eachStretch([&](int, std::span<element* const> some) {
                work(some);
                elementCrowd::countSelect(some, &*selected);
            });
            counted = changeMarks::begin();
        }
        // What is drawn where a place can be seen, and some more: in the order of the chain, neighbours together.
        std::vector<chainPart> seen(const std::function<bool(const extent&)>& isVisible) const;
    };
    using marks = std::vector<std::vector<bool>>;  // for each run in mappedIn() its stretches, or none

    // Lets the calling thread's operations of a cell use the runs. Those that aren't true any more are found anew. Who
    // wants that to stop early can't say afterwards that they are known.
    class use {
     public:
        enum purpose { looking, changing, turning };  // the last: another cell is about to take this one's place
        use(restingRuns& runs, cell* c, purpose p = looking, const std::function<bool()>& stops = {});
        ~use();
        use(const use&) = delete;
        use& operator=(const use&) = delete;

     private:
        const std::unique_lock<std::recursive_timed_mutex> turn;
        restingRuns* const outer;
        const purpose wanted;
    };
    bool turnTo(cell* c);  // what is known of the one before stays. False: the thread hasn't said that it is turning
    // The same for operations that look only, while others go on with the runs. Who keeps these for longer than a
    // moment isn't waited for: then there are none.
    class copy {
     public:
        explicit copy(restingRuns& runs, const cell* c);
        ~copy();
        copy(const copy&) = delete;
        copy& operator=(const copy&) = delete;

     private:
        const std::unique_ptr<restingRuns> own;
        restingRuns* const outer;
    };
    // The same for a thread that works for another one, which waits for it and lends what it uses.
    static restingRuns* inUse();
    class loan {
     public:
        explicit loan(restingRuns* lent);
        ~loan();
        loan(const loan&) = delete;
        loan& operator=(const loan&) = delete;

     private:
        restingRuns* const outer;
    };
    // Who has it works with the runs. A search of another cell makes room.
    std::unique_lock<std::recursive_timed_mutex> takeTurn(int patience = -1);
    std::recursive_timed_mutex turns;
    std::future<void> search;           // by another thread
    QSemaphore closing;                 // ends it
    std::atomic<bool> awaited = false;  // by a change that needs what it finds
    void endSearch();                   // and waits for it, before the cells go
    // Leaves only what is true at a change of the design, which is a question once for each. Needs a lock of the
    // design. False: another thread is at work with them.
    bool keepTrue(unsigned change);
    void doubt() { provenAt--; }  // there was more than one change under this number
    bool areOf(const cell* c, unsigned change) { return owner == c && keepTrue(change) && searched; }
    bool areKnown(const cell* c, unsigned change);          // and lack few
    bool areProven(const cell* c, unsigned change) const {  // the same without a question
        return provenAt == change && owner == c && searched && (complete || lackFew(c));
    }
    // Of a cell that may be used next, until somebody wants the runs of this one. The caller has the turn.
    void findOther(cell* c, const std::function<bool()>& stops);
    bool knows(const cell* c) const {
        const auto other = others.find(c);
        return owner == c || (other != others.end() && !other->second.empty());
    }
    void keepOnly(const cell* c);  // before others may go: their elements may be in another cell by now
    void lose();                                         // all of them, before anything may change inside a use
    void find(const std::function<bool()>& stops = {});  // what isn't known, for many steps inside a use
    static bool areMany(quint64 nodes) { return nodes >= 64ull * unsigned(length); }  // more than a moment's work

    static restingRuns* of(const cell* c);             // null when they aren't in use
    static restingRuns* of(const elementList* first);  // the same for a cell that begins there
    static const std::vector<run>& in(const cell* c);  // none then
    static std::vector<chainPart> between(const cell* c);
    static std::vector<chainPart> toChange(const cell* c);  // the same before elements there change, come or go
    static std::vector<chainPart> unmapped(const cell* c);
    // Those, and others that have a selection, but lie where they did: for searches by place.
    static const std::vector<run>& mappedIn(const cell* c);
    // What look(run) finds in each of some runs, on all processors until the caller wants it to stop.
    template <class Result, class Look>
    static std::vector<Result> ofEach(const std::vector<run>& runs, Look look,
                                      const std::function<bool()>& stops = {}) {
        std::vector<Result> found(runs.size());
        std::vector<const run*> all;
        for (const run& r : runs) all.push_back(&r);
        eachRun(
            all, [&](const run& r) { found[std::size_t(&r - runs.data())] = look(r); }, stops);
        return found;
    }
    // The same as mappedIn(), also for cells that were in use before.
    static const std::vector<run>& knownOf(const cell* c);
    static std::vector<chainPart> placingCells(const cell* c);  // all of it that may hold references
    static std::vector<chainPart> showingTexts(const cell* c);  // or texts, also those of the cells below

    void heed() { keepTrue(); }               // after changes of elements by themselves, inside a use
    void settle();                            // after everything has been deselected
    static void recountAll(const cell* c);    // before anything that doesn't rest may be deselected
    static void forgetAll(const cell* c);     // before anything may change
    static void expectChange(const cell* c);  // before all that doesn't rest may, up to the end of the use
    void wake(const marks& stretches);
    void wake(const elementList* node) { wake(holding(node)); }
    // Wakes those for which wanted is true, which several threads ask. Each lies where one of some others does.
    void wakeAt(const std::vector<element*>& others, const std::function<bool(element*)>& wanted);
    void forget(const marks& stretches) { split(stretches, false); }  // before elements there change, come or go
    void forget(const elementList* node) { forget(holding(node)); }
    // Calls the work for the elements with a point in a rectangle, and some others, and wakes what is selected then. It
    // gets many at a time. Who only deselects doesn't need what rests.
    struct area {
        QRect place;
        bool selects;
        pickKinds kinds;
        byArea::beginning begins;
    };
    using areaWork = std::function<void(std::span<element* const> some)>;
    void eachIn(const area& where, const areaWork& work);
    // The same for all elements.
    template <class Work>
    void eachAny(Work work) {
        std::vector<run*> all;
        for (run& r : mapped) all.push_back(&r);
        eachRun(all, [&work](run& r) { r.count(work); });
        update();
    }
    elementCount countSelect();

    // What a search for the nearest visible element has to look at, in the order of the chain: everything between the
    // runs, and of them what lies no farther away than the best one. Before, each thread looks at some in any order:
    // look(node) tells how far away others may still be, and begin(known) starts with what other threads know of that.
    // Who takes a single one needs only the first and the last of many that are alike.
    using look = std::function<double(elementList*)>;
    enum wanted { one, every, everySelected };
    std::vector<chainPart> nearest(QPoint p, pickKinds kinds, const std::function<look(double known)>& begin,
                                   wanted some) const;
    std::vector<chainPart> at(QPoint p) const;  // the same for what has a point there
    elementList* nodeOf(element* e) const;      // null when the cell doesn't have it

    static int length;  // of a row, at the most; tests have short ones

 private:
    struct candidate {
        const run* holder;
        int number;  // in the run
        elementList* node;
        double away = 0;
    };

    // Each on one thread, many at a time.
    template <class Run, class Work>
    static void eachRun(const std::vector<Run*>& some, Work work, const std::function<bool()>& stops = {}) {
        std::vector<chainPart> parts;
        for (const Run* r : some) parts.push_back({r->first, nullptr, int(r->elements)});
        inRuns(
            parts, [&](int number, elementList*, int) { work(*some[std::size_t(number)]); }, stops);
    }
    // Calls take(run, number, node) for what may have one of some points, on all processors.
    template <class Take>
    static void eachNear(const std::vector<const run*>& some, const std::vector<QPoint>& points, Take take) {
        eachRun(some, [&](const run& r) {
            const std::vector<extent>& groups = r.whole->map.groups();
            for (std::size_t group = 0; group < groups.size(); group++)
                if (std::ranges::any_of(points, [&](QPoint p) { return groups[group].contains(p); }))
                    r.each(group, [&](int number, elementList* node) { take(r, number, node); });
        });
    }
    static bool repeats(const std::vector<candidate>& some, element* e);
    std::vector<chainPart> betweenWith(std::vector<candidate> some) const;
    static std::vector<run> measured(elementList* first, int count);
    static std::vector<chainPart> partsWith(const cell* c, bool row::*some);
    marks holding(const elementList* node) const;
    void split(const marks& stretches, bool keep);
    void join();  // what rests side by side
    void update();
    void bringBack(cell* c);
    bool lackFew(const cell* c) const;  // elements of it: a search for them takes a moment
    void keepTrue();
    static quint64 keepTrue(const cell* c, std::vector<run>* runs);

    std::atomic<cell*> owner = nullptr;
    std::atomic<int> waiting = 0;  // for the turn
    std::vector<run> mapped;
    std::vector<run> runs;                                     // those of them that rest
    std::unordered_map<const cell*, std::vector<run>> others;  // the runs of cells that were in use before
    std::atomic<bool> searched = false;                        // what isn't mapped can be in a moment
    std::atomic<bool> complete = false;                        // there are no others to be mapped
    std::atomic<quint64> inMaps = 0;                           // elements
    bool changing = false;                                     // only what rests has a map
    bool isTurning = false;
    std::atomic<unsigned> provenAt = 0;  // this change of the design
    quint64 strays = 0;                  // nodes between them then
};

// Calls part(chainPart) and run(run) for all of a chain, in its order.
template <class Part, class Run>
void inOrder(elementList* next, const std::vector<restingRuns::run>& runs, Part part, Run run) {
    for (const restingRuns::run& r : runs) {
        if (next != r.first) part(chainPart{next, r.first});
        run(r);
        next = r.last->nextElement;
    }
    if (next) part(chainPart{next, nullptr});
}

// The same, but passes over some of the runs only. All else has gone through work(result, first, count) before, row by
// row on all processors; part(result) gets the results. A run that isn't passed over is one row. Once the caller wants
// it to stop, the remaining rows are left out.
template <class Result, class Passed, class Work, class Part, class Run>
void inOrderOfRows(elementList* first, const std::vector<restingRuns::run>& runs, Passed passed, Work work, Part part,
                   Run run, const std::function<bool()>& stops = {}) {
    const auto each = [&](auto look, auto pass) {
        inOrder(first, runs, look, [&](const restingRuns::run& r) {
            if (std::invoke(passed, r))
                pass(r);
            else
                look(chainPart{r.first, r.last->nextElement, int(r.elements)});
        });
    };
    std::vector<chainPart> parts;
    each([&parts](const chainPart& p) { parts.push_back(p); }, [](const restingRuns::run&) {});

    struct row {
        Result result;
        const elementList* end;
    };
    std::map<int, row> rows;
    std::mutex mutex;
    const auto look = [&](int number, elementList* node, int count) {
        row own{};
        work(own.result, node, count);
        while (count-- > 0) node = node->nextElement;
        own.end = node;
        const std::lock_guard guard(mutex);
        rows.emplace(number, std::move(own));
    };
    inRuns(parts, look, stops);
    auto next = rows.begin();
    const auto take = [&](const chainPart& p) {
        for (bool last = false; !last && next != rows.end(); ++next) {
            last = next->second.end == p.end;
            part(next->second.result);
        }
    };
    each(take, run);
}

// The nodes between the runs that have an element, for changes one by one: for (elementList* n : awakeNodes(c)). The
// node has to stay; its element may go, and new nodes may come.
class awakeNodes {
 public:
    explicit awakeNodes(const cell* c);

    struct end_t {};
    class iterator {
     public:
        iterator(elementList* n, const std::vector<restingRuns::run>& runs)
            : node(n), next(runs.begin()), end(runs.end()) {
            skip();
        }
        elementList* operator*() const { return node; }
        iterator& operator++() {
            node = node->nextElement;
            skip();
            return *this;
        }
        bool operator!=(end_t) const { return node; }

     private:
        void skip() {
            while (node && (!node->thisElement || (next != end && node == next->first)))
                node = node->thisElement ? (next++)->last->nextElement : node->nextElement;
        }
        elementList* node;
        std::vector<restingRuns::run>::const_iterator next, end;
    };
    iterator begin() const { return iterator(first, runs); }
    end_t end() const { return {}; }

 private:
    elementList* first;
    const std::vector<restingRuns::run>& runs;
};
