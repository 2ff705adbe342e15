#pragma once

#include <QImage>

#include <vector>

// The pixels of a picture as the corners of a net: between four of them lies a square of the conductor. White pixels are
// held at 1 V, black ones at 0 V, transparent ones are no conductor.
class resistorGrid {
 public:
    explicit resistorGrid(const QImage& picture);

    // Finds all potentials. False: no current flows from white to black.
    bool solve();

    bool contains(int x, int y) const { return number(x, y) >= 0; }
    double potential(int x, int y) const { return nodes[number(x, y)].potential; }

    double current() const;  // out of the white pixels, for a sheet resistance of 1 ohm

 private:
    enum kinds : char { open, high, low };
    struct node {
        int neighbours[4] = {-1, -1, -1, -1};  // left, above; right, below
        double links[4] = {};                  // how well each conducts: half for each square beside it
        double potential = 0;
        kinds kind = open;
        bool isLive = false;  // between the contacts, not behind one of them
    };
    int number(int x, int y) const {
        return x < 0 || y < 0 || x >= width || y >= height ? -1 : numbers[std::size_t(x) * height + y];
    }
    // With three corners half of a square belongs to the conductor, up to a slanted edge.
    bool conducts(int x, int y) const {
        return contains(x, y) + contains(x + 1, y) + contains(x, y + 1) + contains(x + 1, y + 1) >= 3;
    }
    bool findLive();
    std::vector<int> fromContact() const;
    bool solveAlong(const std::vector<int>& order);
    void relax();

    int width, height;
    std::vector<int> numbers;  // of the node at each pixel, column by column
    std::vector<node> nodes;
};
