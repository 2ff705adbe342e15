#pragma once

#include <QPoint>

#include <map>

// The points onto which selected points and sides snap. Each one is kept once; of equally near ones the oldest wins.
class snapTargets {
 public:
    void add(QPoint p);

    // Each moves its argument onto the nearest target within range, and returns false when there is none.
    bool snapPoint(QPoint* p, int range) const;
    bool snapHeight(int* y, int left, int right, int range) const;  // of a horizontal side
    bool snapColumn(int* x, int bottom, int top, int range) const;  // of a vertical side, to a target beside it

 private:
    using column = std::map<int, int>;  // the targets at one x: y and age
    static column::const_iterator nearest(const column& c, int y);
    // Calls test for each column within range of x, the nearest first, until it returns false.
    template <typename function>
    void outward(int x, int range, function test) const;

    std::map<int, column> columns;
    int count = 0;
};
