#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

// Addresses in an order of their own. Most neighbours lie in memory at equal distances, and such a row takes no more
// than two of them.
class elementRows {
 public:
    struct row {
        std::uintptr_t first;
        std::int32_t step;  // in units
        std::uint32_t count;

        std::uintptr_t at(std::uint32_t number) const {
            return first + std::uintptr_t(std::int64_t(step) * unit * number);
        }
        row split(std::uint32_t most);                 // takes so many from its front
        std::uint32_t before(std::uintptr_t e) const;  // how many there are before one; all when it isn't among them
    };

    void add(std::uintptr_t address);
    void add(const void* e) { add(std::uintptr_t(e)); }
    void add(const row& r);
    void add(const elementRows& others) {
        for (const row& r : others.rows) add(r);
    }
    auto begin() const { return rows.begin(); }
    auto end() const { return rows.end(); }

    // Takes them one after another, as long as there are some.
    class reader {
     public:
        explicit reader(const elementRows& all) : next(all.rows.begin()) {}
        std::uintptr_t take() {
            for (; passed == next->count; ++next) passed = 0;
            return next->at(passed++);
        }
        row take(std::size_t most);  // of one row
        void take(std::size_t count, elementRows* to);
        void skip(std::size_t count);

     private:
        std::vector<row>::const_iterator next;
        std::uint32_t passed = 0;
    };

 private:
    static constexpr std::int64_t unit = 8;  // in which elements are aligned
    std::vector<row> rows;
};
