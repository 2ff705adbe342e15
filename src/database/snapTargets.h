#pragma once

#include <QPoint>

#include <map>

class element;

// The points onto which selected points and sides snap. Each one is kept once; of equally near ones the oldest wins. A
// shape doesn't snap onto points that only it has.
class snapTargets {
 public:
    void add(QPoint p, const element* owner = nullptr);

    // Each moves its argument onto the nearest target within range, and returns false when there is none.
    bool snapPoint(QPoint* p, int range, const element* shape) const;
    bool snapHeight(int* y, int left, int right, int range, const element* shape) const;  // of a horizontal side
    // Of a vertical side, to a target beside it.
    bool snapColumn(int* x, int bottom, int top, int range, const element* shape) const;

 private:
    struct target {
        int age;
        const element* owner;  // null when several shapes have the point
        bool isFor(const element* shape) const { return !owner || owner != shape; }
    };
    using column = std::map<int, target>;  // the targets at one x, by their y
    static column::const_iterator nearest(const column& c, int y, const element* shape);  // the end when there is none
    // Calls test for each column within range of x, the nearest first, until it returns false.
    template <typename function>
    void outward(int x, int range, function test) const;

    std::map<int, column> columns;
    int count = 0;
};
