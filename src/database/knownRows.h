#pragma once

#include "database/areaSelection.h"
#include "database/elementCount.h"
#include "database/elementCrowd.h"
#include "database/elementMap.h"
#include "database/elementRuns.h"
#include "geometry/extent.h"

#include <QRect>

#include <algorithm>
#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <vector>

class cell;
struct rowsOfCell;

// What is known of a cell's long list: rows of neighbours that were measured together. Who looks for shapes at a place,
// or for what is selected, passes over the rows that have none of them, so that it costs what it finds, however large
// the cell is.
//
// Nobody has to keep this true. Whoever asks gets the rows of which nothing has changed up to now
// (database/changeMarks.h); what he got stays as it was then, also while he changes the cell. Several threads may ask.
class knownRows {
 public:
    struct measured {
        elementMap map;  // of where they can be found: references also by their own points
        elementList* first;
        elementList* last;
        extent places, painted;
        unsigned long long shapes = 0;
        std::vector<std::uint16_t> wide;                 // elements that are drawn beyond their places, too
        bool placesCells = false, showsTexts = false;    // also those of the cells below
        changeMarks::watch memory;                       // of nodes and elements
        std::vector<std::pair<cell*, unsigned>> placed;  // cells, with cell::shown

        int elements() const { return int(map.elements()); }
        bool isTrue() const;  // also of what it places, as far as that is measured
        // What is drawn where a place can be seen, and some more: in the order of the list, neighbours together.
        std::vector<chainPart> seen(const std::function<bool(const extent&)>& isVisible) const;
        // Calls take(elements) for all of them, many at a time.
        template <class Take>
        void eachCrowd(Take take) const {
            std::array<element*, 64> crowd;
            elementList* node = first;
            for (int left = elements(); left > 0;) {
                const auto some = std::span(crowd).first(std::size_t(std::min(left, int(crowd.size()))));
                for (element*& e : some) {
                    e = node->thisElement;
                    map.fetchBehind(node);
                    elementMap::fetch(e);
                    node = node->nextElement;
                }
                take(std::span<element* const>(some));
                left -= int(some.size());
            }
        }
    };
    struct row {
        std::shared_ptr<const measured> was;
        std::optional<elementCount> selected;  // once counted, until something is selected or deselected there
        changeMarks::time counted = 0;

        const measured* operator->() const { return was.get(); }
        bool rests() const { return selected == elementCount(); }  // surely nothing is selected
    };
    using list = std::vector<row>;

 private:
    template <class Rows>
    static auto pointersTo(Rows& some) {
        std::vector<decltype(some.data())> all;
        for (auto& r : some) all.push_back(&r);
        return all;
    }

 public:
    explicit knownRows(const cell* c);
    // For who measures cells: without a look at those that the rows place.
    static knownRows whileMeasuring(const cell* c);
    // Measures first what has changed or isn't known, if that is much. Once the caller wants it to stop, some is left.
    static knownRows found(const cell* c, const std::function<bool()>& stops = {});

    list::const_iterator begin() const { return rows().begin(); }
    list::const_iterator end() const { return rows().end(); }
    std::size_t size() const { return rows().size(); }
    bool empty() const { return rows().empty(); }
    bool lackMany() const;                   // elements of the cell that could be measured
    static bool areKnownNow(const cell* c);  // at a glance: few are missing, and nothing has changed anywhere
    static bool areMany(quint64 nodes) { return nodes >= 64ull * unsigned(length); }  // more than a moment's work

    // Parts of the cell, in its order, that have all of ...
    std::vector<chainPart> others() const;                               // what lies in no row
    std::vector<chainPart> awake() const;                                // what is selected
    std::vector<chainPart> placingCells() const;                         // the references
    std::vector<chainPart> placingSelected() const;                      // the selected ones
    std::vector<chainPart> showingTexts() const;                         // the texts, also those of the cells below
    std::vector<chainPart> at(const std::vector<QPoint>& points) const;  // what has one of a few points

    // What a search for the nearest visible element has to look at, in the order of the list: all that lies in no row,
    // and of the rows what lies no farther away than the best one. Before, each thread looks at some in any order:
    // look(node) tells how far away others may still be, and begin(known) starts with what other threads know of that.
    // Who takes a single one needs only the first and the last of many that are alike.
    using look = std::function<double(elementList*)>;
    enum wanted { one, every, everySelected };
    std::vector<chainPart> nearest(QPoint p, pickKinds kinds, const std::function<look(double known)>& begin,
                                   wanted some) const;

    // What look(row) finds in each row, on all processors until the caller wants it to stop.
    template <class Result, class Look>
    std::vector<Result> ofEach(Look look, const std::function<bool()>& stops = {}) const {
        std::vector<Result> all(size());
        eachRow(
            pointersTo(rows()), [&](const row& r) { all[std::size_t(&r - rows().data())] = look(r); }, stops);
        return all;
    }

    // Whether a row passes a test, or an element that lies in none. It looks no further than the first one.
    template <class Row, class Element>
    bool any(Row rowPasses, Element passes) const {
        if (std::ranges::any_of(rows(), rowPasses)) return true;
        for (const chainPart& part : others())
            for (const elementList* n = part.first; n != part.end; n = n->nextElement)
                if (n->thisElement && passes(n->thisElement)) return true;
        return false;
    }

    // Calls part(chainPart) and row(row) for the whole cell, in its order.
    template <class Part, class Row>
    void inOrder(Part part, Row takeRow) const {
        elementList* next = first;
        for (const row& r : rows()) {
            if (next != r->first) part(chainPart{next, r->first});
            takeRow(r);
            next = r->last->nextElement;
        }
        if (next) part(chainPart{next, nullptr});
    }
    // The same, but what lies in no row goes through work(result, first, count) before, on all processors;
    // part(result) gets the results. Once the caller wants it to stop, some are left out.
    template <class Result, class Work, class Part, class Row>
    void inOrder(Work work, Part part, Row takeRow, const std::function<bool()>& stops = {}) const;

    // Selections. Each notes what is selected then.
    struct area {
        QRect place;
        bool selects;
        pickKinds kinds;
        byArea::beginning begins;
    };
    using work = std::function<void(std::span<element* const> some)>;
    void selectIn(const area& where, const work& select);  // gets all with a point in a rectangle, and some others
    void selectAny(const work& select);                    // gets all that lies in rows
    void noteNoneSelected();
    elementCount countSelect();  // in rows

    static int length;  // of a row, at the most; tests have short ones

 private:
    struct candidate {
        const row* holder;
        int number;  // in the row
        elementList* node;
        double away = 0;
    };

    knownRows(const cell* c, bool measures);
    const list& rows() const;
    void note(list all, const std::vector<row*>& counted, changeMarks::time when = changeMarks::begin());  // of them
    void find(const std::function<bool()>& stops);
    // Each on one thread, many at a time.
    template <class Row, class Work>
    static void eachRow(const std::vector<Row*>& some, Work work, const std::function<bool()>& stops = {}) {
        std::vector<chainPart> parts;
        for (const Row* r : some) parts.push_back({(*r)->first, nullptr, (*r)->elements()});
        inRuns(
            parts, [&](int number, elementList*, int) { work(*some[std::size_t(number)]); }, stops);
    }
    static bool repeats(const std::vector<candidate>& some, element* e);
    std::vector<chainPart> partsWith(bool (*isWanted)(const row&)) const;
    std::vector<chainPart> othersWith(std::vector<candidate> some) const;

    const cell* owner;
    elementList* first;
    std::shared_ptr<const rowsOfCell> known;
};

template <class Result, class Work, class Part, class Row>
void knownRows::inOrder(Work work, Part part, Row takeRow, const std::function<bool()>& stops) const {
    struct found {
        Result result;
        const elementList* end;
    };
    std::map<int, found> all;
    std::mutex mutex;
    const auto look = [&](int number, elementList* node, int count) {
        found own{};
        work(own.result, node, count);
        while (count-- > 0) node = node->nextElement;
        own.end = node;
        const std::lock_guard guard(mutex);
        all.emplace(number, std::move(own));
    };
    inRuns(others(), look, stops);
    auto next = all.begin();
    const auto take = [&](const chainPart& p) {
        for (bool last = false; !last && next != all.end(); ++next) {
            last = next->second.end == p.end;
            part(next->second.result);
        }
    };
    inOrder(take, takeRow);
}

// The nodes of a cell with something selected, for changes one by one: they may lose their elements, and new ones may
// come.
std::vector<elementList*> selectedNodes(const cell* c);
