#include "database/shapeMemory.h"

#include <sys/mman.h>

#include <array>
#include <cstdint>
#include <mutex>
#include <new>

namespace {

constexpr std::size_t unit = 8;       // sizes are rounded up to it
constexpr std::size_t largest = 256;  // beyond, the common memory serves
constexpr std::size_t sheetSize = 2 << 20;
constexpr int batch = 256;  // pieces that a thread gets or returns at a time

struct piece {
    piece* next;
};

// A block of memory, aligned to its own size, that is cut into pieces of one size.
struct sheet {
    sheet* previous = nullptr;  // in the list of sheets with free pieces
    sheet* next = nullptr;
    piece* returned = nullptr;
    char* fresh;  // from here on nothing has been used yet
    int used = 0;

    static sheet* of(void* p) { return reinterpret_cast<sheet*>(std::uintptr_t(p) & ~(sheetSize - 1)); }
    char* end() { return reinterpret_cast<char*>(this) + sheetSize; }
};

void* alignedBlock() {
    const auto map = [](std::size_t size) {
        void* p = mmap(nullptr, size, PROT_READ | PROT_WRITE, MAP_PRIVATE | MAP_ANONYMOUS, -1, 0);
        if (p == MAP_FAILED) throw std::bad_alloc();
        return static_cast<char*>(p);
    };
    char* p = map(2 * sheetSize);
    char* aligned = reinterpret_cast<char*>(sheet::of(p + sheetSize - 1));
    if (aligned > p) munmap(p, aligned - p);
    munmap(aligned + sheetSize, p + sheetSize - aligned);
    return aligned;
}

// All pieces of one size. Threads come here only for a batch at a time.
class store {
 public:
    piece* take(std::size_t size) {
        const std::lock_guard guard(lock);
        piece* first = nullptr;
        piece** link = &first;
        for (int i = 0; i < batch; ++i) {
            if (!open) addSheet();
            *link = takeOne(size);
            link = &(*link)->next;
        }
        *link = nullptr;
        return first;
    }

    void give(piece* first, std::size_t size) {
        const std::lock_guard guard(lock);
        while (first) {
            piece* p = first;
            first = p->next;
            giveOne(p, size);
        }
    }

 private:
    piece* takeOne(std::size_t size) {
        sheet* s = open;
        piece* p = s->returned;
        if (p) {
            s->returned = p->next;
        } else {
            p = reinterpret_cast<piece*>(s->fresh);
            s->fresh += size;
        }
        ++s->used;
        if (isFull(s, size)) unlink(s);
        return p;
    }

    void giveOne(piece* p, std::size_t size) {
        sheet* s = sheet::of(p);
        if (isFull(s, size)) link(s);
        p->next = s->returned;
        s->returned = p;
        // The last sheet stays, or a single element would map and unmap it again and again.
        if (--s->used || (open == s && !s->next)) return;
        unlink(s);
        --sheets;
        s->next = spare;
        spare = s;
        ++spares;
        while (spares > sheets / 2) munmap(takeSpare(), sheetSize);
    }

    // The system clears new memory, which takes longer than filling it. While a design stays large, what one copy of it
    // leaves serves the next.
    void* takeSpare() {
        sheet* s = spare;
        spare = s->next;
        --spares;
        return s;
    }

    static bool isFull(sheet* s, std::size_t size) { return !s->returned && s->fresh + size > s->end(); }

    void addSheet() {
        void* block = spare ? takeSpare() : alignedBlock();
        if (sheets++) madvise(block, sheetSize, MADV_HUGEPAGE);  // a large design comes
        sheet* s = new (block) sheet;
        s->fresh = static_cast<char*>(block) + (sizeof(sheet) + unit - 1) / unit * unit;
        link(s);
    }

    void link(sheet* s) {
        s->previous = nullptr;
        s->next = open;
        if (open) open->previous = s;
        open = s;
    }

    void unlink(sheet* s) {
        (s->previous ? s->previous->next : open) = s->next;
        if (s->next) s->next->previous = s->previous;
    }

    std::mutex lock;
    sheet* open = nullptr;  // sheets with free pieces
    int sheets = 0;
    sheet* spare = nullptr;  // empty sheets
    int spares = 0;
};

using stores = std::array<store, largest / unit + 1>;
stores& allStores() {
    static stores& all = *new stores;  // elements may outlive every static object
    return all;
}

// What a thread has at hand.
struct cache {
    struct pile {
        piece* first = nullptr;
        int count = 0;
    };
    std::array<pile, largest / unit + 1> piles;
    ~cache();
};

thread_local bool finished = false;  // the thread ends, its cache is gone
thread_local cache own;

cache::~cache() {
    finished = true;
    for (std::size_t i = 1; i < piles.size(); ++i) allStores()[i].give(piles[i].first, i * unit);
}

}  // namespace

#if defined(__SANITIZE_ADDRESS__)
constexpr bool pooled = false;  // the sanitizer sees every single piece
#elif defined(__has_feature)
constexpr bool pooled = !__has_feature(address_sanitizer);
#else
constexpr bool pooled = true;
#endif

void* shapeMemory::take(std::size_t size) {
    const std::size_t kind = (size + unit - 1) / unit;
    if (!pooled || size > largest) return ::operator new(size);
    if (finished) {
        piece* p = allStores()[kind].take(kind * unit);
        allStores()[kind].give(p->next, kind * unit);
        return p;
    }
    cache::pile& pile = own.piles[kind];
    if (!pile.first) {
        pile.first = allStores()[kind].take(kind * unit);
        pile.count = batch;
    }
    --pile.count;
    piece* p = pile.first;
    pile.first = p->next;
    return p;
}

void shapeMemory::give(void* memory, std::size_t size) noexcept {
    const std::size_t kind = (size + unit - 1) / unit;
    if (!pooled || size > largest) return ::operator delete(memory);
    piece* p = new (memory) piece{nullptr};
    if (finished) return allStores()[kind].give(p, kind * unit);
    cache::pile& pile = own.piles[kind];
    p->next = pile.first;
    pile.first = p;
    if (++pile.count < 2 * batch) return;
    // The half that was given first goes back.
    piece* last = pile.first;
    for (int i = 1; i < batch; ++i) last = last->next;
    allStores()[kind].give(last->next, kind * unit);
    last->next = nullptr;
    pile.count = batch;
}
