#pragma once

#include <QPoint>
#include <QPointF>

#include <algorithm>
#include <limits>
#include <vector>

// Toward zero, and saturated, without a branch: this runs four times for each box of a design.
inline int toPixel(double v) {
    return int(std::min(std::max(double(std::numeric_limits<int>::min()), v), double(std::numeric_limits<int>::max())));
}
inline QPoint toPixel(QPointF p) { return QPoint(toPixel(p.x()), toPixel(p.y())); }

// The pixels that may be drawn, borders included; y grows downward.
struct clipWindow {
    int left = 0, top = 0, right = 0, bottom = 0;

    bool contains(QPoint p) const { return p.x() >= left && p.x() <= right && p.y() >= top && p.y() <= bottom; }
    bool contains(QPoint p, int margin) const {
        return p.x() >= left + margin && p.x() <= right - margin && p.y() >= top + margin && p.y() <= bottom - margin;
    }
};

// Brings an outline into a window. What lies outside is moved onto the border, point by point, and the places where the
// outline crosses the border are inserted: inside, it encloses the same pixels as before. Points keep their order and a
// closed outline stays closed.
class outlineClip {
 public:
    outlineClip(const clipWindow& window, std::vector<QPoint>* result) : window(window), result(result) {}

    // Points that don't fit into 32 bits are clipped just as well.
    void start(QPointF p);
    void lineTo(QPointF p);

    bool crosses() const { return inside; }             // whether a line may show in the window
    bool encloses() const { return inside || around; }  // whether the closed outline may hold pixels of the window

 private:
    int regionOf(QPoint p) const;
    QPoint clamped(QPoint p) const;
    void cross(const char* step, int from);
    QPoint crossing(char border, bool fromEnd) const;
    bool within(char border, QPoint p) const;

    const clipWindow& window;
    std::vector<QPoint>* const result;
    QPointF exactLast, exactNow;
    QPoint last, now;
    int region = 0;
    bool inside = false, around = false;
};
