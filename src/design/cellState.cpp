/*
 * Keeps what a cell holds as rows of neighbouring nodes that several states may share, and puts
 * such content back into the cell. Building a state cuts the node list into rows, or takes over
 * those of an earlier state, and guards them. A guard calls keep(), which copies the row's
 * elements when they are about to change, so a row that is still live can be read from the cell
 * itself. Bringing a state back compares its rows with the present ones, prepares nodes and
 * contents for all cells first, and then exchanges contents and relinks the lists.
 */
#include "design/cellState.h"

#include "database/cellEditing.h"
#include "database/elementKinds.h"
#include "database/scriptHandles.h"
#include "design/heldElement.h"
#include "setup/system.h"

#include <algorithm>
#include <atomic>
#include <map>
#include <mutex>
#include <new>
#include <optional>
#include <system_error>
#include <thread>
#include <unordered_map>
#include <utility>

#include <sys/mman.h>

// Elements of a row, at the most. Each row costs a little at each step, and is copied as a whole.
static constexpr int length = 2048;

// Calls work(number) for so many numbers, on all processors.
template <class Work>
static void eachAtOnce(std::size_t count, Work work) {
    // Numbers go out in batches: a count of 33 gives (33 + 31) / 32 = 2 parts, one with 0 to 31
    // and one with 32 alone. The parts carry no list, as the work needs nothing but the part's
    // number.
    constexpr std::size_t some = 32;
    const chainPart any{nullptr, nullptr, 1};
    inRuns(std::vector<chainPart>((count + some - 1) / some, any), [&](int part, elementList*, int) {
        const std::size_t first = some * std::size_t(part);
        for (std::size_t i = first; i < std::min(first + some, count); i++) work(i);
    });
}

// Which elements of a row are selected.
struct cellState::marks {
    // Empty when no element is selected as a whole, else one flag per element of the row.
    std::vector<bool> whole;
    std::map<std::size_t, std::unique_ptr<element>> partly;  // with the same points as these

    // A null wanted takes the selection away. The element must have its final contents before this
    // is called.
    static void set(const marks* wanted, element* e, std::size_t number) noexcept;
};

// Neighbours in the cell's list.
struct cellState::nodes {
    elementList *first = nullptr, *last = nullptr;
    std::size_t elements = 0;
    changeMarks::watch chain, contents;  // over nodes, and over elements

    void add(elementList* node);
    // Calls look(element, number) for each.
    template <class Look>
    void each(Look look) const {
        // Nodes without an element get no number, so the numbers fit the indices of row::copies
        // and of the marks.
        std::size_t number = 0;
        const elementList* const end = last->nextElement;
        for (elementList* node = first; node != end; node = node->nextElement)
            if (node->thisElement) look(node->thisElement.get(), number++);
    }
};

// Goes from live over copying to kept, and back to live through revive(). While it is live, the
// elements in the cell are the record; once kept, the copies are, unless isLost is set.
class cellState::row : public nodes {
 public:
    row() = default;
    explicit row(const nodes& same) : nodes(same) {}
    ~row();

    // The address tells which element was copied, and is compared with those now in the cell. The
    // element itself may be gone by then.
    struct copy {
        const element* of;
        heldElement held;
    };
    enum { live, copying, kept };

    std::atomic<char> state = live;
    std::vector<copy> copies;  // of its elements, once it is kept
    bool isLost = false;       // there was no memory for all of them
    std::size_t number = 0;    // in the latest state

    bool isLive() const { return state == live; }
    bool isWhole() const { return isLive() || chain.isTrue(); }  // the cell still has these elements
    // A guarded row is closed and takes nothing more. An open one with 2000 elements still takes
    // 48.
    bool takes(std::size_t more) const { return isLive() && !ofContents && elements + more <= length; }
    void guard();  // when it has all of them
    void keep() noexcept;
    void forget() noexcept;                   // the copies
    void revive(const nodes& same) noexcept;  // their elements are again as they were
    std::shared_ptr<const marks> selected();

 private:
    // The marks found last and the time of that look, so that an unchanged selection isn't
    // collected again and keeps the same pointer.
    std::shared_ptr<const marks> lastSelected;
    changeMarks::time looked = 0;
    std::optional<changeMarks::guard> ofChain, ofContents;
};

// Counts the copies in all rows: keep() adds to it, forget() and the destructor subtract. Swapping
// copies between two rows leaves the sum as it is.
static std::atomic<std::uint64_t> copiesHeld = 0;
std::uint64_t cellState::memory() {
    constexpr std::uint64_t bytes = 64;  // of a polygon; long lists of points are shared
    return copiesHeld * bytes;
}

void cellState::nodes::add(elementList* node) {
    // Walks from the last node up to the new one, so that empty nodes in between are watched too.
    // The new node must lie behind the last one in the list and have an element; in an empty row
    // it becomes first and last.
    do {
        last = last ? last->nextElement.get() : first = node;
        chain.add(last, sizeof *last);  // some may have no element
    } while (last != node);
    contents.add(node->thisElement, shapeMemory::largest);
    elements++;
}

cellState::row::~row() {
    // The guards call keep() on this row, so they go before its copies are counted off.
    ofChain.reset();
    ofContents.reset();
    copiesHeld -= copies.size();
}

void cellState::row::guard() {
    // The second guard is set last, so its presence means that the row is guarded already.
    if (ofContents) return;
    chain.close();
    contents.close();
    ofChain.emplace(chain, [this] { keep(); });
    ofContents.emplace(contents, [this] { keep(); });
}

// The system has some memory left, also for what is about to change.
static bool hasRoomNow() noexcept {
    constexpr std::uint64_t least = 200'000'000;
    try {
        return system::freeMem() > least;
    } catch (const std::exception&) {  // there is none to ask
        // An unknown amount counts as too little, so the row is given up rather than the memory
        // filled.
        return false;
    }
}
static bool hasRoom() {
    static std::atomic<unsigned> asked = 0;
    // Asking the system for each row would be slow: 1023 calls pass unasked, and the 1024th looks.
    return asked++ % 1024 != 1023 || hasRoomNow();
}

static constexpr std::size_t reserveSize = 32 << 20;
static std::atomic<void*> reserve = nullptr;

// It has its pages at once: addresses alone would be of no use when the machine's memory is full.
void cellState::keepReserve() noexcept {
    if (reserve || !hasRoomNow()) return;
    constexpr int kind = MAP_PRIVATE | MAP_ANONYMOUS | MAP_POPULATE;
    void* const more = mmap(nullptr, reserveSize, PROT_READ | PROT_WRITE, kind, -1, 0);
    void* none = nullptr;
    // Another thread may have stored its block in the meantime; then this one goes back at once.
    if (more != MAP_FAILED && !reserve.compare_exchange_strong(none, more)) munmap(more, reserveSize);
}

void cellState::useReserveIfShort() noexcept {
    if (!hasRoomNow()) useReserve();
}

bool cellState::useReserve() noexcept {
    // The exchange hands the block to one caller. Others that come at the same time get null, and
    // so false.
    void* const all = reserve.exchange(nullptr);
    return all && munmap(all, reserveSize) == 0;
}

void cellState::row::keep() noexcept {
    char before = live;
    // One thread gets from live to copying and makes the copies. Others wait here until it is
    // done, and return at once if the row is kept already, so in each case the row is kept
    // afterwards.
    if (!state.compare_exchange_strong(before, copying)) return state.wait(copying);
    const changeMarks::copying isNew;
    const auto copy = [this] {
        try {
            // A first try that failed may have left some copies.
            copies.clear();
            copies.reserve(elements);
            each([this](element* e, std::size_t) { copies.push_back({e, heldElement(e)}); });
            return true;
        } catch (const std::bad_alloc&) {
            return false;
        }
    };
    // Without room nothing is tried. Otherwise a failed copy gives the reserve back to the system
    // and is tried once more.
    isLost = !hasRoom() || !(copy() || (useReserve() && copy()));
    // Also counts what a failed try has left, because the destructor subtracts the same size.
    copiesHeld += copies.size();
    // Comes after copies and isLost are set, since waiting threads read them as soon as the state
    // changes.
    state = kept;
    state.notify_all();
}

void cellState::row::forget() noexcept {
    copiesHeld -= copies.size();
    // Swapping with an empty vector gives the memory back, which clear() would not do. The row
    // stays kept without copies, hence isLost.
    std::vector<copy>().swap(copies);
    isLost = true;
}

void cellState::row::revive(const nodes& same) noexcept {
    // The old guards go first, so that they don't call keep() while the nodes are replaced.
    ofChain.reset();
    ofContents.reset();
    isLost = false;
    state = live;
    try {
        nodes::operator=(same);
        guard();
    } catch (const std::bad_alloc&) {
        // Without guards nobody would report the next change, so the row takes its copies right
        // away.
        keep();
    }
}

// Null when none is.
std::shared_ptr<const cellState::marks> cellState::row::selected() {
    if (looked && !contents.isSince(changeMarks::selection, looked)) return lastSelected;
    // Taken before the walk and not after it, so that a selection made meanwhile counts as newer
    // than this look.
    looked = changeMarks::begin();
    marks found;
    each([&](element* e, std::size_t i) {
        if (e->select) {
            found.whole.resize(elements);
            found.whole[i] = true;
        } else if (e->hasSelection()) {
            found.partly.emplace(i, exactCopy(e));
        }
    });
    const bool any = !found.whole.empty() || !found.partly.empty();
    return lastSelected = any ? std::make_shared<const marks>(std::move(found)) : nullptr;
}

// Appends a node to the last row, or to a new one.
void cellState::add(std::vector<part>& rows, elementList* node) {
    // A row shared with another state is guarded, so it isn't extended here; a new one begins
    // behind it.
    if (rows.empty() || !rows.back().elements->takes(1)) rows.push_back({std::make_shared<row>(), nullptr});
    rows.back().elements->add(node);
}

std::vector<cellState::part> cellState::rowsOf(cell* c) { return listInRuns<std::vector<part>>(c->firstElement, add); }

// Rows whose nodes are the same go on. Where others come or go, rows begin where they did.
std::vector<cellState::part> cellState::rowsOf(cell* c, const cellState& before) {
    const std::size_t rows = before.parts.size();
    const auto rowAt = [&before](std::size_t i) -> const std::shared_ptr<row>& { return before.parts[i].elements; };
    std::vector<part> all;
    all.reserve(rows + 1);
    std::size_t begun = 0, next = 0;  // the next row to begin, and the next one that goes on
    const auto findNext = [&] {
        while (next < rows && !rowAt(next)->isWhole()) next++;
    };
    // Rows that are no longer whole are skipped here, and their remaining nodes are collected into
    // new rows below.
    findNext();
    for (elementList* node = c->firstElement; node;) {
        if (next < rows && node == rowAt(next)->first) {
            const std::shared_ptr<row>& r = rowAt(next);
            begun = ++next;
            findNext();
            // A whole row joins an open one if both fit: 100 elements before a row of 500 make one
            // row of 600. Then its nodes are added one by one below. A full row of 2048 is taken
            // over as it is, because no open row with an element has room for it.
            if (all.empty() || !all.back().elements->takes(r->elements)) {  // short ones would become more and more
                all.push_back({r, nullptr});
                node = r->last->nextElement;
                continue;
            }
        }
        // Looks for the start of a changed row among the next two, so that one row whose first
        // node is gone doesn't hide the one behind it, and the cost per node stays small.
        for (std::size_t i = begun; i < std::min(begun + 2, next); i++)
            if (node == rowAt(i)->first) {
                // Guarding closes the row built so far, so the next node begins a new one at the
                // old place. That later lets restoring pair old and new rows one to one.
                if (!all.empty()) all.back().elements->guard();
                begun = i + 1;
            }
        if (node->thisElement) add(all, node);
        node = node->nextElement;
    }
    // A whole row that the walk didn't meet in its turn shows that the order has changed, so
    // everything is cut anew.
    if (next < rows) return rowsOf(c);  // some are in another order
    return all;
}

cellState::cellState(cell* c, const cellState* before) : parts(before ? rowsOf(c, *before) : rowsOf(c)) {
    eachAtOnce(parts.size(), [&](std::size_t i) {
        std::shared_ptr<row>& r = parts[i].elements;
        // A kept row holds the copies of an earlier state and can't be live for this one. A new
        // row with the same nodes takes its place, and the earlier state keeps the old one.
        if (!r->isLive()) r = std::make_shared<row>(static_cast<const nodes&>(*r));
        r->guard();
        // The number is the row's index in this state; restoring finds the present row by it.
        if (r->number != i) r->number = i;  // or the processors would hand the memory to each other
        parts[i].selected = r->selected();
    });
}

// A cell with many elements is shared out by itself, and small ones together.
std::vector<std::shared_ptr<cellState>> cellState::ofEach(
    const std::vector<std::pair<cell*, const cellState*>>& cells) {
    const auto isLarge = [](const cell* c) {
        int count = 0;
        // Stops at 2049 nodes, so a large list isn't walked to its end for this.
        for (const elementList* node = c->firstElement; node && count <= length; node = node->nextElement) count++;
        return count > length;
    };
    std::vector<std::shared_ptr<cellState>> states(cells.size());
    const auto take = [&](std::size_t i) { states[i] = std::make_shared<cellState>(cells[i].first, cells[i].second); };
    eachAtOnce(cells.size(), [&](std::size_t i) {
        if (!isLarge(cells[i].first)) take(i);
    });
    for (std::size_t i = 0; i < cells.size(); i++)
        if (!states[i]) take(i);
    return states;
}

// Many copies take a while: nobody waits for that but the program's end.
cellState::~cellState() {
    constexpr std::size_t many = 100;
    static std::mutex mutex;
    static std::jthread earlier;  // ends after those before it
    try {
        std::vector<std::shared_ptr<row>> last;
        // Takes the rows with copies that no other state holds; the others cost little here.
        for (part& p : parts)
            if (p.elements.use_count() == 1 && !p.elements->copies.empty()) last.push_back(std::move(p.elements));
        // Fewer than 100 rows are freed here, when the vector goes.
        if (last.size() < many) return;
        const std::lock_guard guard(mutex);
        // The new thread owns the one before it and joins it when its own function object is
        // destroyed. So waiting for the last thread, at the program's end, waits for them all.
        earlier = std::jthread([rows = std::move(last), before = std::move(earlier)]() mutable {
            const scriptHandles::endedBefore others;
            rows.clear();
        });
    } catch (const std::exception&) {  // the system gives no more memory or threads
    }
}

bool cellState::isOf(cell* c, bool withNodes) const {
    const elementList* node = c->firstElement;
    const auto pass = [&node] {
        while (node && !node->thisElement) node = node->nextElement;
    };
    for (const part& p : parts) {
        const row& r = *p.elements;
        if (r.isLive()) {
            // A live row has seen no change, so finding its first node in place is enough, and the
            // walk goes on behind its last one.
            pass();
            if (node != r.first) return false;
            node = r.last->nextElement;
            continue;
        }
        for (const row::copy& one : r.copies) {
            pass();
            if (!node || node->thisElement != one.of || !one.held.isSame(node->thisElement, withNodes)) return false;
            node = node->nextElement;
        }
        // A lost row has incomplete copies or none, so equality can't be shown.
        if (r.isLost) return false;
    }
    pass();
    // Elements that are left over were added behind the last row.
    return !node;
}

bool cellState::differsByMore(std::uint64_t than) const {
    std::uint64_t count = 0;
    // Counts by rows: one changed element in a row of 2048 counts as 2048.
    for (const part& p : parts) count += p.elements->isLive() ? 0 : p.elements->elements;
    return count > than;
}

bool cellState::places(const QSet<cell*>& cells) const {
    return std::ranges::any_of(parts, [&cells](const part& p) {
        const row& r = *p.elements;
        bool found = false;
        // A live row has no copies, so its elements are asked in the cell; for a kept one the
        // copies answer.
        if (r.isLive()) r.each([&](element* e, std::size_t) { found |= cells.contains(e->depend()); });
        return found ||
               std::ranges::any_of(r.copies, [&](const auto& one) { return cells.contains(one.held.placed()); });
    });
}

bool cellState::isLost() const {
    return std::ranges::any_of(parts, [](const part& p) { return p.elements->isLost; });
}

// Rows of both states that stand for each other.
struct cellState::change {
    std::size_t at = 0;  // the first part of the earlier state here, or behind it
    std::vector<part*> before;
    std::vector<const part*> now;

    elementList* first = nullptr;  // afterwards
    elementList* last = nullptr;

    // All that needs memory.
    void prepare() {
        onlySwaps = canSwap();
        if (!onlySwaps) match();
    }
    void claim();  // for all, before one is applied
    void apply() noexcept { onlySwaps ? swap() : exchange(); }
    void settle() noexcept {  // when all are
        if (onlySwaps) before[0]->elements->revive(*now[0]->elements);
    }

 private:
    // With neither of the two set, the node stays with its element as it is.
    struct result {
        elementList* node;
        std::optional<heldElement> other;  // what its element becomes,
        std::unique_ptr<element> made;     // or what comes in its place
    };
    bool canSwap();
    void swap();
    void match();
    void exchange();
    // Notes an element for scripts if one may hold it and its contents will differ.
    void noteHandle(element* e, const heldElement& other) {
        if (scriptHandles::mayHold(e) && !other.isSame(e)) ended.push_back(e);
    }

    bool onlySwaps = false;  // the contents of the same elements
    bool isOurs = false;     // the row has no copies yet
    std::vector<result> results;
    // Owns the new nodes until exchange() links them, so they are freed if the preparation fails.
    elementChain::owned fresh;  // nodes
    std::vector<elementList*> leaving;
    std::vector<void*> ended;  // for scripts: another element has the place
};

bool cellState::change::canSwap() {
    if (before.size() != 1 || now.size() != 1) return false;
    const row& old = *before[0]->elements;
    const row& r = *now[0]->elements;
    // The sizes are compared first, as the loop below uses the numbers of one row as indices into
    // the copies of the other.
    if (old.isLive() || old.copies.size() != r.elements) return false;
    bool fits = true;
    r.each([&](element* e, std::size_t i) {
        const row::copy& one = old.copies[i];
        fits = fits && one.of == e && one.held.fits(e);
        if (fits) noteHandle(e, one.held);
    });
    // Some may have been noted before the first misfit; match() then collects its own.
    if (!fits) ended.clear();
    return fits;
}

// What the row would copy is what the other one gets.
void cellState::change::claim() {
    if (!onlySwaps) return;
    row& r = *now[0]->elements;
    char state = row::live;
    // Marking the row as kept, still without copies, makes its guards' calls return at once while
    // swap() alters the elements. If it was kept before, keep() waits until its copies are
    // complete.
    isOurs = r.state.compare_exchange_strong(state, row::kept);
    if (!isOurs) r.keep();
}

void cellState::change::swap() {
    row& old = *before[0]->elements;
    row& r = *now[0]->elements;
    const marks* const wanted = before[0]->selected.get();
    r.each([&](element* e, std::size_t i) {
        if (!old.copies[i].held.isSame(e)) old.copies[i].held.exchange(e);  // or more rows would copy theirs
        marks::set(wanted, e, i);
    });
    // After the exchanges the old copies hold what the elements had until now, which is just what
    // the present row has to keep.
    if (isOurs) r.copies.swap(old.copies);
    // The old row's contents are back in the cell. It counts as lost until settle() makes it live
    // again.
    old.forget();
    first = r.first;
    last = r.last;
    scriptHandles::end(ended);
}

void cellState::change::match() {
    // Both sides need complete copies: the present rows because their nodes are about to change,
    // the earlier ones as the source of the contents.
    const auto keep = [](const auto& parts) {
        eachAtOnce(parts.size(), [&parts](std::size_t i) {
            parts[i]->elements->keep();
            if (parts[i]->elements->isLost) throw std::bad_alloc();
        });
    };
    keep(now);
    keep(before);
    std::unordered_map<const element*, elementList*> nodes;
    for (const part* p : now) {
        const row& r = *p->elements;
        const elementList* const end = r.last->nextElement;
        // With nothing to bring back, all nodes leave and needn't be looked up. Empty nodes leave
        // in either case.
        for (elementList* node = r.first; node != end; node = node->nextElement)
            if (node->thisElement && !before.empty())
                nodes.emplace(node->thisElement, node);
            else
                leaving.push_back(node);
    }
    std::size_t count = 0;
    for (const part* p : before) count += p->elements->copies.size();
    results.reserve(count);
    for (part* p : before) {
        row& r = *p->elements;
        const bool isOurs = p->elements.use_count() == 1;
        for (row::copy& one : r.copies) {
            heldElement other = isOurs ? std::move(one.held) : one.held;
            // Taking the entry out lets each node be used once; what remains in the map at the end
            // wasn't in the earlier state. An address may belong to another element by now, so the
            // contents decide: the same stay, fitting ones are exchanged, and others are replaced.
            const auto found = nodes.extract(one.of);
            if (!found) {
                // The new node is put in front of the earlier new ones, so that one pointer owns
                // them all. exchange() sets their real order.
                fresh.reset(new elementList(nullptr, fresh.release()));
                results.push_back({fresh.get(), {}, other.make()});
            } else if (element* const e = found.mapped()->thisElement; other.isSame(e)) {
                results.push_back({found.mapped(), {}, {}});
            } else if (other.fits(e)) {
                noteHandle(e, other);
                results.push_back({found.mapped(), std::move(other), {}});
            } else {
                results.push_back({found.mapped(), {}, other.make()});
            }
        }
    }
    for (const auto& [e, node] : nodes) leaving.push_back(node);
}

void cellState::change::exchange() {
    fresh.release();
    elementLink link;
    // Points to the link to be written next: the local head at first, then the one in the node
    // placed last.
    elementLink* next = &link;
    for (result& s : results) {
        if (s.other) s.other->exchange(s.node->thisElement);
        if (s.made) delete std::exchange(s.node->thisElement.edit(), s.made.release());
        *next = last = s.node;
        next = &last->nextElement;
    }
    first = link;
    // The results were collected in the same order of rows and copies, so counting along finds the
    // node for each number.
    auto done = results.begin();
    for (const part* p : before)
        for (std::size_t i = 0; i < p->elements->copies.size(); i++)
            marks::set(p->selected.get(), (done++)->node->thisElement, i);
    // Comes after the loop above, which still counts by these copies.
    for (const part* p : before)
        if (p->elements.use_count() == 1) p->elements->forget();  // they are in the cell
    for (elementList* node : leaving) {
        delete node->thisElement;
        delete node;
    }
    scriptHandles::end(ended);
}

void cellState::marks::set(const marks* wanted, element* e, std::size_t number) noexcept {
    const bool whole = wanted && number < wanted->whole.size() && wanted->whole[number];
    // An element that is right already isn't touched, so its selection doesn't count as changed.
    if (e->select != whole || (!whole && e->hasSelection())) {
        e->deselectAll();
        e->select = whole;
    }
    if (!wanted || wanted->partly.empty()) return;
    const auto found = wanted->partly.find(number);
    if (found == wanted->partly.end()) return;
    try {
        inItsKind(*e, [&found]<class Kind>(Kind& own) {
            // The cast relies on the saved element being of the same kind as this one, which holds
            // once the contents of its state are in place.
            if constexpr (requires { own.pointSelect; })
                own.pointSelect = static_cast<const Kind&>(*found->second).pointSelect;
        });
    } catch (const std::bad_alloc&) {  // its points stay unselected
    }
}

class cellState::restoring {
 public:
    explicit restoring(const way& w) : c(w.of), parts(w.to->parts), now(*w.now) {}
    bool prepare();  // all that needs memory
    void apply();

 private:
    cell* const c;
    std::vector<part>& parts;
    const cellState& now;
    std::vector<change> changes;
    std::vector<std::pair<const part*, const row*>> reselected;
};

bool cellState::restoring::prepare() {
    std::vector<bool> goesOn(now.parts.size());
    // The number may come from another state, so the row found under it is compared by address.
    const auto isShared = [this](const row& r) {
        return r.isLive() && r.number < now.parts.size() && now.parts[r.number].elements.get() == &r;
    };
    for (const part& p : parts) {
        const row& r = *p.elements;
        if (r.isLost) return false;
        if (!isShared(r)) continue;
        goesOn[r.number] = true;
        // The row's elements stay, but its marks are another object, so they are set again.
        if (p.selected != now.parts[r.number].selected) reselected.emplace_back(&p, &r);
    }
    std::unordered_map<const elementList*, std::size_t> begins;
    for (std::size_t i = 0; i < now.parts.size(); i++)
        if (!goesOn[i]) begins.emplace(now.parts[i].elements->first, i);
    std::size_t next = 0;
    change open;
    // Ends the open change with the present rows up to upTo, drops it if it is empty, and begins
    // one at the given part.
    const auto close = [&](std::size_t upTo, std::size_t at) {
        for (; next < upTo; next++) open.now.push_back(&now.parts[next]);
        if (!open.before.empty() || !open.now.empty()) changes.push_back(std::exchange(open, {}));
        open.at = at;
    };
    for (std::size_t i = 0; i < parts.size(); i++) {
        const row& r = *parts[i].elements;
        if (isShared(r)) {
            close(r.number, i + 1);
            next = r.number + 1;
            continue;
        }
        // Cuts where an old and a present row begin at the same node. With A B C D before and A B2
        // C2 D now, where B2 and C2 begin like B and C, this gives the changes B to B2 and C to
        // C2, each of which may do with a swap, rather than one large change that has to be
        // matched.
        if (const auto begin = begins.find(r.first); begin != begins.end() && begin->second >= next)
            close(begin->second, i);
        open.before.push_back(&parts[i]);
    }
    close(now.parts.size(), 0);

    eachAtOnce(changes.size(), [&](std::size_t i) { changes[i].prepare(); });
    return true;
}

void cellState::restoring::apply() {
    // Changes are applied at the same time below, so all rows must be claimed before the first
    // element is altered.
    for (change& one : changes) one.claim();
    eachAtOnce(reselected.size(), [&](std::size_t i) {
        const auto& [p, r] = reselected[i];
        r->each([wanted = p->selected.get()](element* e, std::size_t number) { marks::set(wanted, e, number); });
    });
    eachAtOnce(changes.size(), [&](std::size_t i) { changes[i].apply(); });  // the last that may need memory
    elementLink* link = &c->firstElement;
    // The first part that isn't linked yet. With parts A B C D and changes at 1 and 2, the list
    // head gets A, the end of A gets B, the end of B gets C, and after the loop the end of C gets
    // D. Unchanged neighbours are linked to each other already.
    std::size_t behind = 0;
    for (const change& one : changes) {
        if (one.at > behind) {
            *link = parts[behind].elements->first;
            link = &parts[one.at - 1].elements->last->nextElement;
        }
        if (one.last) {
            *link = one.first;
            link = &one.last->nextElement;
        }
        behind = one.at + one.before.size();
    }
    *link = behind < parts.size() ? parts[behind].elements->first : nullptr;
    c->defaultLayer = -2;
    deletedParts++;  // what stays may have another place
    try {
        // Comes after the linking, because the links written above lie in nodes that the revived
        // rows watch again.
        eachAtOnce(changes.size(), [&](std::size_t i) { changes[i].settle(); });
    } catch (const std::bad_alloc&) {  // other states lack these rows
    }
}

bool cellState::restore(const std::vector<way>& cells) {
    std::vector<restoring> all;
    const auto prepare = [&] {
        // Built anew each time, as withReserve() may call this twice.
        all = std::vector<restoring>(cells.begin(), cells.end());
        return std::ranges::all_of(all, &restoring::prepare);
    };
    if (!withReserve(prepare)) return false;
    // Begins when every cell is prepared, so a lost row in one of them leaves all cells unchanged.
    for (restoring& one : all) one.apply();
    return true;
}
