/*
 * Holds copies of elements in great numbers as rows of tagged addresses, and turns them back into
 * elements of a cell. Here a heldElement is a mere address without ownership: heldElements owns
 * what was added and frees it at its end. To bring elements back, newNodes builds a chain of list
 * nodes and lets madeElements make whole polygons out of bare contents. Its finish has to be
 * called once the chain is taken over, and returns the contents that are used up.
 */
#include "design/heldElements.h"

#include "database/cellEditing.h"
#include "database/elementKinds.h"
#include "database/elementRuns.h"
#include "database/scriptHandles.h"

#include <algorithm>
#include <mutex>
#include <system_error>
#include <thread>
#include <typeinfo>

struct heldElement::contents {
    storedPoints points;
    bool select;
    short layerNum, datatype;

    static void* operator new(std::size_t size) { return shapeMemory::take(size); }
    static void operator delete(void* p, std::size_t size) { shapeMemory::give(p, size); }
};

// Null when there is more to it.
static const polygon* plain(const element* e) {
    if (typeid(*e) != typeid(polygon) || !e->properties.isEmpty()) return nullptr;
    const auto* p = static_cast<const polygon*>(e);
    return p->pointSelect.any() ? nullptr : p;
}

heldElement heldElement::copyOf(element* e) {
    const polygon* p = plain(e);
    if (!p) return heldElement(std::uintptr_t(exactCopy(e).release()));
    return heldElement(std::uintptr_t(new contents{p->points, p->select, p->layerNum, p->datatype}) + 1);
}

// For contents only: with a whole element held would give a wrong address, so callers ask isWhole
// before.
std::unique_ptr<element> heldElement::make() const {
    const contents& c = *held();
    auto e = std::make_unique<polygon>(c.points, c.layerNum, c.datatype);
    e->select = c.select;
    return e;
}

static bool hasMarks(element* e) { return !e->select && e->hasSelection(); }

bool heldElement::fits(element* e) const {
    if (!isWhole()) return plain(e);
    element* const own = whole();
    return typeid(*e) == typeid(*own) && !hasMarks(e) && !hasMarks(own);
}

// Const, as the address stays and only what lies there changes. The caller has to ask fits first.
void heldElement::exchange(element* e) const noexcept {
    if (isWhole())
        return inItsKind(*e, [this]<class Kind>(Kind& own) { std::swap(own, static_cast<Kind&>(*whole())); });
    auto* p = static_cast<polygon*>(e);
    contents& c = *held();
    std::swap(p->points, c.points);
    c.select = std::exchange(p->select, c.select);
    c.layerNum = std::exchange(p->layerNum, c.layerNum);
    c.datatype = std::exchange(p->datatype, c.datatype);
}

// The comparison needs an element, so contents become a polygon that lives until it is over.
bool heldElement::isLike(element* e) const { return interchangeable(isWhole() ? whole() : make().get(), e); }

void heldElement::free() const {
    if (isWhole())
        delete whole();
    else
        delete held();
}

static void freeAll(const elementRows& all) {
    for (const elementRows::row& r : all)
        for (std::uint32_t i = 0; i < r.count; i++) heldElement(r.at(i)).free();
}

// Many take a while: nobody waits for that but the program's end.
heldElements::~heldElements() {
    constexpr std::size_t many = 10000;
    if (count == 0) return;
    if (count < many) {
        freeAll(all);
        return;
    }
    // The rows are shared, so that they are still there for this thread if the new one can't
    // start.
    const auto free = [rows = std::make_shared<const elementRows>(std::move(all))] {
        const scriptHandles::endedBefore others;
        freeAll(*rows);
    };
    static std::mutex mutex;
    static std::jthread last;  // ends after those before it
    const std::lock_guard guard(mutex);
    try {
        // The closure takes over the earlier thread and joins it when it is destroyed, so last
        // stands for all of them.
        last = std::jthread([free, before = std::move(last)] { free(); });
    } catch (const std::system_error&) {  // the system gives no more threads
        free();
    }
}

// Takes ownership from the call on: if the row can't grow, the element is freed before the
// exception goes on.
void heldElements::add(heldElement e) {
    try {
        all.add(e.address);
    } catch (...) {
        e.free();
        throw;
    }
    count++;
}

void heldElements::add(std::unique_ptr<element> e) { add(heldElement(std::uintptr_t(e.release()))); }

// With its count at 0, the destructor of others frees nothing, and the elements belong to this one
// alone.
void heldElements::add(heldElements others) {
    all.add(others.all);
    count += std::exchange(others.count, 0);
}

std::uint64_t heldElements::memory() const {
    constexpr std::uint64_t whole = 128, contents = 64;
    std::uint64_t bytes = 0;
    // The first of a row speaks for all: steps are multiples of 8 bytes, so even and odd addresses
    // never share one. 1000 contents and 10 whole elements give 64000 + 1280 = 65280 bytes.
    for (const elementRows::row& r : all) bytes += r.count * (heldElement(r.first).isWhole() ? whole : contents);
    return bytes;
}

bool heldElements::places(const QSet<cell*>& cells) const {
    elementRows::reader next(all);
    // Contents are plain polygons, so only whole elements can place a cell.
    for (std::size_t i = 0; i < count; i++)
        if (const heldElement e(next.take()); e.isWhole() && cells.contains(e.whole()->depend())) return true;
    return false;
}

// A whole element is handed out as it is. For contents a new polygon is made, and their address
// goes to spent, to be freed after finish.
element* madeElements::of(heldElement e) {
    if (e.isWhole()) return e.whole();
    std::unique_ptr<element> whole = e.make();
    element* const result = whole.get();
    spent.add(e.address);
    made.add(std::move(whole));
    return result;
}

heldElements madeElements::finish() {
    // For each polygon made there is one address in spent, so this count holds for both.
    const std::size_t count = made.size();
    made.release();
    return heldElements(std::move(spent), count);
}

// Frees the nodes in a loop. After finish there are none left to free.
newNodes::~newNodes() {
    while (first) delete std::exchange(first, first->nextElement);
}

// Splits the work into parts of 16384: 40000 elements give two full parts and one of 7232. First
// one node for each part is linked into a chain, then each part fills in its own nodes behind it.
// When count is 0 there is no part, and first stays as it is.
void newNodes::fill(const elementRows& elements, std::size_t count) {
    constexpr std::size_t most = 16384;
    // One for each part. An exact multiple leaves one over, which stays empty.
    made.resize(count / most + 1);
    std::vector<elementRows::reader> starts;
    std::vector<chainPart> parts;  // each begins with a node, and grows by the others
    elementRows::reader next(elements);
    elementLink* link = &first;
    for (std::size_t i = 0; i < count; i += most) {
        // A copy of the reader at the start of the part, so that no part has to wait until those
        // before it have read theirs.
        starts.push_back(next);
        next.skip(std::min(most, count - i));
        *link = new elementList;
        parts.push_back({*link, nullptr, 1});
        link = &(*link)->nextElement;
    }
    inRuns(parts, [&](int number, elementList* node, int) {
        const auto i = std::size_t(number);
        // The first node of the next part, or null. It has to be read before the new nodes come
        // between, and each of them points to it, so the chain stays closed.
        elementList* const behind = node->nextElement;
        const auto take = [&] { return made[i].of(heldElement(starts[i].take())); };
        node->thisElement = take();
        // Down to 1, since the first node of the part has its element already.
        for (std::size_t n = std::min(most, count - i * most); n > 1; n--) {
            node->nextElement = new elementList(take(), behind);
            node = node->nextElement;
        }
    });
}

// Lets go of the chain, which the caller must have taken by now, and gathers the spent contents of
// all parts. They are freed with the result.
heldElements newNodes::finish() {
    first = nullptr;
    heldElements spent;
    for (madeElements& m : made) spent.add(m.finish());
    return spent;
}
