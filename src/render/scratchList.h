#pragma once

#include <cstddef>
#include <utility>
#include <vector>

// A list for a short life. Its thread keeps the memory for the next one, unless that is much: given back and taken
// again, it would have to be cleared by the system each time.
template <class T>
class scratchList : public std::vector<T> {
 public:
    scratchList() : std::vector<T>(std::exchange(kept, {})) {}
    ~scratchList() {
        constexpr std::size_t much = 1 << 20;  // bytes
        if (this->capacity() * sizeof(T) > much || this->capacity() <= kept.capacity()) return;
        this->clear();
        kept.swap(*this);
    }
    scratchList(const scratchList&) = delete;
    scratchList& operator=(const scratchList&) = delete;

 private:
    static inline thread_local std::vector<T> kept;
};
