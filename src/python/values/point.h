#pragma once

#include <QPoint>

// The coordinate that scripts work with.
class point : public QPoint {
 public:
    using QPoint::QPoint;

    void set(int x, int y) { *this = point(x, y); }
};
