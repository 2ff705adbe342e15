#pragma once

#include <QPoint>

#include <map>

// The points onto which selected points and sides snap. Each one is kept once; of equally near ones the oldest wins.
class snapTargets {
 public:
    void add(QPoint p);

    // The target nearest to p, at most a little beyond range (a distance below range + 1, within range in x). Returns
    // false and leaves p alone when there is none.
    bool snapPoint(QPoint* p, int range) const;
    // The horizontal side at *y that spans left to right moves onto the nearest height of a target.
    bool snapHeight(int* y, int left, int right, int range) const;
    // The vertical side at *x that spans bottom to top moves onto the nearest column with a target beside it.
    bool snapColumn(int* x, int bottom, int top, int range) const;

 private:
    std::map<int, std::map<int, int>> columns;  // x, then y; the value is the target's age
    int count = 0;
};
