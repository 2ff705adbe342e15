#pragma once

#include <QRect>

// The rectangle that scripts work with: filled by a lower left and an upper right corner, measured as plain
// differences.
class rect : public QRect {
 public:
    using QRect::QRect;

    void set(int x1, int y1, int x2, int y2) { setCoords(x1, y2, x2, y1); }
    void set(const QPoint& p1, const QPoint& p2) { set(p1.x(), p1.y(), p2.x(), p2.y()); }
    int width() const { return int(qint64(right()) - left()); }
    int height() const { return int(qint64(bottom()) - top()); }
};
