#pragma once

#include <new>

// One cell within another that an operation enters. Scripts can nest more than the stack has room for: then the memory
// is full, as the user sees it.
class nesting {
 public:
    explicit nesting(int* cells) : depth(cells) {
        constexpr int deepest = 5000;
        if (*depth >= deepest) throw std::bad_alloc();
        ++*depth;
    }
    ~nesting() { --*depth; }
    nesting(const nesting&) = delete;
    nesting& operator=(const nesting&) = delete;

 private:
    int* const depth;
};
