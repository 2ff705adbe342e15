#include "database/shapeMemory.h"

#include <sys/mman.h>

#include <array>
#include <cstdint>
#include <memory>
#include <mutex>
#include <new>
#include <utility>

namespace {

constexpr std::size_t unit = 8;                        // sizes are rounded up to it
constexpr std::size_t largest = shapeMemory::largest;  // beyond, the common memory serves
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

// What a thread has at hand: pieces that were given back, and a row of them that nobody has used yet.
struct pile {
    piece* first = nullptr;
    int count = 0;
    char* fresh = nullptr;
    char* end = nullptr;
    std::size_t used = 0;  // how many fresh ones the thread has had

    bool isEmpty() const { return !first && fresh == end; }
    void* take(std::size_t size) {
        if (!first) return std::exchange(fresh, fresh + size);
        --count;
        return std::exchange(first, first->next);
    }
};

// All pieces of one size. Threads come here only for a batch at a time.
class store {
 public:
    void fill(pile& p, std::size_t size) {
        std::unique_lock guard(lock);
        if (!open) addSheet(guard);
        for (piece** link = &p.first; p.count < batch && open && open->returned; ++p.count) {
            sheet* s = open;
            *link = s->returned;
            s->returned = (*link)->next;
            link = &(*link)->next;
            *link = nullptr;
            ++s->used;
            if (isFull(s, size)) unlink(s);
        }
        if (p.first) return;
        // Who has needed many gets many, up to a whole sheet.
        sheet* s = open;
        const std::size_t count =
            std::min<std::size_t>((s->end() - s->fresh) / size, std::max<std::size_t>(p.used, batch));
        p.used += count;
        p.fresh = s->fresh;
        p.end = s->fresh += count * size;
        s->used += int(count);
        if (isFull(s, size)) unlink(s);
    }

    void give(piece* first, std::size_t size) {
        const std::lock_guard guard(lock);
        while (first) giveOne(std::exchange(first, first->next), size);
    }

    void freeSpares() {
        const std::lock_guard guard(lock);
        while (spare) munmap(takeSpare(), sheetSize);
    }

    void giveAll(const pile& p, std::size_t size) {
        give(p.first, size);
        if (p.fresh == p.end) return;
        const std::lock_guard guard(lock);
        sheet* s = sheet::of(p.fresh);
        if (s->fresh != p.end) {
            for (char* one = p.fresh; one != p.end; one += size) giveOne(new (one) piece, size);
            return;
        }
        if (isFull(s, size)) link(s);
        s->fresh = p.fresh;
        s->used -= int((p.end - p.fresh) / size);
        constexpr std::size_t page = 4096;
        char* const unused = reinterpret_cast<char*>((std::uintptr_t(s->fresh) + page - 1) & ~(page - 1));
        madvise(unused, reinterpret_cast<char*>(s) + sheetSize - unused, MADV_DONTNEED);
        closeEmpty(s);
    }

 private:
    void giveOne(piece* p, std::size_t size) {
        sheet* s = sheet::of(p);
        if (isFull(s, size)) link(s);
        p->next = s->returned;
        s->returned = p;
        --s->used;
        closeEmpty(s);
    }

    void closeEmpty(sheet* s) {
        // The last sheet stays, or a single element would map and unmap it again and again.
        if (s->used || (open == s && !s->next)) return;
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

    // The others go on while the system clears the memory, which happens when it is touched first.
    void addSheet(std::unique_lock<std::mutex>& guard) {
        void* block = spare ? takeSpare() : nullptr;
        const bool isLarge = sheets > 0;  // a large design comes
        guard.unlock();
        if (!block) block = alignedBlock();
        if (isLarge) madvise(block, sheetSize, MADV_HUGEPAGE);
        sheet* s = new (block) sheet;
        s->fresh = static_cast<char*>(block) + (sizeof(sheet) + unit - 1) / unit * unit;
        guard.lock();
        ++sheets;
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

using piles = std::array<pile, largest / unit + 1>;
thread_local piles* own = nullptr;  // a library finds little room for what a thread has from its start
thread_local bool finished = false;

struct pilesOwner {
    std::unique_ptr<piles> all{new (std::nothrow) piles};
    ~pilesOwner() {
        own = nullptr;
        finished = true;
        for (std::size_t i = 1; all && i < all->size(); ++i) allStores()[i].giveAll((*all)[i], i * unit);
    }
};

// Null when the thread ends, or has no memory for them.
piles* ownPiles() {
    if (own || finished) return own;
    thread_local const pilesOwner owner;
    return own = owner.all.get();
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
    piles* const all = ownPiles();
    if (!all) {
        pile few;
        allStores()[kind].fill(few, kind * unit);
        void* p = few.take(kind * unit);
        allStores()[kind].giveAll(few, kind * unit);
        return p;
    }
    pile& p = (*all)[kind];
    if (p.isEmpty()) allStores()[kind].fill(p, kind * unit);
    return p.take(kind * unit);
}

void shapeMemory::give(void* memory, std::size_t size) noexcept {
    const std::size_t kind = (size + unit - 1) / unit;
    if (!pooled || size > largest) return ::operator delete(memory);
    piece* returned = new (memory) piece{nullptr};
    piles* const all = ownPiles();
    if (!all) return allStores()[kind].give(returned, kind * unit);
    pile& p = (*all)[kind];
    returned->next = p.first;
    p.first = returned;
    if (++p.count < 2 * batch) return;
    // The half that was given first goes back.
    piece* last = p.first;
    for (int i = 1; i < batch; ++i) last = last->next;
    allStores()[kind].give(last->next, kind * unit);
    last->next = nullptr;
    p.count = batch;
}

void shapeMemory::freeSpares() {
    for (store& s : allStores()) s.freeSpares();
}
