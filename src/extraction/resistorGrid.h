#pragma once

#include <QPolygonF>
#include <QSize>

#include <vector>

// A conductor in a net of squares with sides of 1, each with a node in its middle. Current goes from a node to the next
// one through the part of the side between them that lies in the conductor, so that a border may run anywhere.
class resistorGrid {
 public:
    // A straight part of the outline. The conductor lies to its left.
    struct contact {
        QPointF from, to;
    };
    // With the contacts that are held at 1 V and at 0 V.
    resistorGrid(QSize size, const QPolygonF& outline, const std::vector<contact>& high,
                 const std::vector<contact>& low);

    // Finds all potentials. False: no current flows between the contacts.
    bool solve();

    bool contains(int x, int y) const { return number(x, y) >= 0; }
    double potential(int x, int y) const { return nodes[number(x, y)].potential; }

    double current() const;  // for a sheet resistance of 1 ohm

    // The numbers that a long narrow conductor takes in memory: three for each node and each node beside it, since the
    // bends are wide. With more of them, it takes minutes.
    static constexpr double mostAlong = 1e8;

 private:
    struct node {
        int neighbours[4] = {-1, -1, -1, -1};  // left, above; right, below
        float links[4] = {};                   // how well each conducts
        float toHigh = 0, toLow = 0;           // and the contacts beside it
        double potential = 0;
        bool isLive = false;  // between the contacts, not behind one of them
    };
    int number(int x, int y) const {
        return x < 0 || y < 0 || x >= width || y >= height ? -1 : numbers[std::size_t(x) * height + y];
    }
    void connect(const std::vector<contact>& contacts, float node::*reach);
    bool findLive();
    std::vector<int> fromContact() const;
    bool solveAlong(const std::vector<int>& order);
    void relax();

    int width, height;
    std::vector<int> numbers;  // of the node of each square, column by column
    std::vector<node> nodes;
};
