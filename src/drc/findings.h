#pragma once

#include "database/drcReporter.h"

#include <QPoint>
#include <QRect>

#include <vector>

class element;

// What is wrong with a shape, or with a pair of shapes, where it was looked at. It holds at all places of their cell.
class findings final : public drcReporter {
 public:
    void reportError(QPoint p1, QPoint p2, double length) override { all.push_back({line, p1, p2, 0, length}); }
    void reportError(QPoint p, int size, double length) override { all.push_back({place, p, {}, size, length}); }
    void reportErrorDeg(QPoint p, int size, double angle) override { all.push_back({corner, p, {}, size, angle}); }
    void reportFirst(element& e);  // the shape as a whole
    void reportSecond(const QRect& box) { add(second, box); }
    void reportFirstInList(element& e);  // where violations are listed

    // A copy of a shape stays beside the markers, one for all its pairs.
    void keepFirst() { keepsFirst = true; }
    void keepSecond() { keepsSecond = true; }

    int errors = 0;             // violations, as the rule counts them
    bool countsShapes = false;  // they are those of the first shape, in however many pairs it is
    int reports() const { return int(all.size()); }
    bool isEmpty() const { return all.empty() && errors == 0; }

 private:
    friend class checkRun;
    enum kind { line, place, corner, first, second, firstInList };
    struct finding {
        findings::kind kind;
        QPoint p1, p2;
        int size;
        double value;
    };
    void add(kind which, const QRect& box);
    void add(kind which, element& e);

    std::vector<finding> all;
    bool keepsFirst = false, keepsSecond = false;
};
