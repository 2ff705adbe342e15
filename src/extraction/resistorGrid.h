#pragma once

#include <QImage>

#include <vector>

// The pixels of a picture as a net of equal resistors between neighbours. White pixels are held at 1 V, black ones at
// 0 V, transparent ones are no conductor.
class resistorGrid {
 public:
    explicit resistorGrid(const QImage& picture);

    // Finds all potentials. False: no current flows from white to black.
    bool solve();

    bool contains(int x, int y) const { return number(x, y) >= 0; }
    double potential(int x, int y) const { return nodes[number(x, y)].potential; }

    struct outflow {
        double current = 0;  // out of the white pixels, for resistors of 1 ohm
        int links = 0;       // that carry it
        int pixels = 0;      // that are white
    };
    outflow flow() const;

 private:
    enum kinds : char { open, high, low };
    struct node {
        int neighbours[4] = {-1, -1, -1, -1};  // left, above; right, below
        double potential = 0;
        kinds kind = open;
        bool isLive = false;  // between the contacts, not behind one of them
    };
    int number(int x, int y) const {
        return x < 0 || y < 0 || x >= size || y >= size ? -1 : numbers[std::size_t(x) * size + y];
    }
    bool findLive();
    void relax();

    int size;
    std::vector<int> numbers;  // of the node at each pixel, column by column
    std::vector<node> nodes;
};
