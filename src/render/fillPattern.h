#pragma once

#include <vector>

// The pixels that a fill style marks. A pattern lies on the pixels of the buffer, not on the shape, so that
// neighbouring shapes join without a seam.
class fillPattern {
 public:
    static constexpr int styles = 40, solid = 9;

    // The pattern of a style; nothing is marked outside 1 to 39.
    static const fillPattern& of(unsigned int style);

    // The marked columns of a buffer row, below `period`.
    const std::vector<int>& marks(int row) const { return rows[row % rows.size()]; }
    int period = 1;

 private:
    explicit fillPattern(const char* tile);
    std::vector<std::vector<int>> rows;
};
