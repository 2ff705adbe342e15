#pragma once

#include "geometry/rounding.h"

#include <QPoint>
#include <QRect>

#include <algorithm>
#include <cstdint>

// Rectangles of a layout. Layout y grows upward, so top() is the largest y and bottom() the smallest, and a border
// belongs to its rectangle. QRect's own contains, intersects, normalized, width and height assume the opposite and stay
// unused.
namespace rectangle {

inline QRect make(int left, int bottom, int right, int top) { return QRect(QPoint(left, top), QPoint(right, bottom)); }

// The rectangle with these two opposite corners, whichever they are.
inline QRect between(QPoint a, QPoint b) {
    return make(std::min(a.x(), b.x()), std::min(a.y(), b.y()), std::max(a.x(), b.x()), std::max(a.y(), b.y()));
}

inline QPoint lower(const QRect& r) { return QPoint(r.left(), r.bottom()); }
inline QPoint upper(const QRect& r) { return QPoint(r.right(), r.top()); }

inline std::int64_t width(const QRect& r) { return std::int64_t(r.right()) - r.left(); }
inline std::int64_t height(const QRect& r) { return std::int64_t(r.top()) - r.bottom(); }

inline bool contains(const QRect& r, QPoint p) {
    return r.left() <= p.x() && p.x() <= r.right() && r.bottom() <= p.y() && p.y() <= r.top();
}

// These are asked for millions that lie anywhere. They have no branches, which the processor would guess wrong.
inline bool contains(const QRect& outer, const QRect& inner) {
    return (outer.left() <= inner.left()) & (inner.right() <= outer.right()) & (outer.bottom() <= inner.bottom()) &
           (inner.top() <= outer.top());
}

// Whether one of the inner one's corners lies in the outer one.
inline bool containsCorner(const QRect& outer, const QRect& inner) {
    const auto within = [](int least, int a, int b, int most) {
        return ((least <= a) & (a <= most)) | ((least <= b) & (b <= most));
    };
    const bool across = within(outer.left(), inner.left(), inner.right(), outer.right());
    const bool upward = within(outer.bottom(), inner.bottom(), inner.top(), outer.top());
    return across & upward;
}

// Whether they share a point; a common border is enough.
inline bool touches(const QRect& a, const QRect& b) {
    return (a.left() <= b.right()) & (b.left() <= a.right()) & (a.bottom() <= b.top()) & (b.bottom() <= a.top());
}

// Whether they share an area.
inline bool overlaps(const QRect& a, const QRect& b) {
    return a.left() < b.right() && b.left() < a.right() && a.bottom() < b.top() && b.bottom() < a.top();
}

inline QRect united(const QRect& a, const QRect& b) {
    return make(std::min(a.left(), b.left()), std::min(a.bottom(), b.bottom()), std::max(a.right(), b.right()),
                std::max(a.top(), b.top()));
}

// Larger by a distance on every side, as far as coordinates go.
inline QRect grown(const QRect& r, std::int64_t by) {
    return make(saturate(r.left() - by), saturate(r.bottom() - by), saturate(r.right() + by), saturate(r.top() + by));
}

}  // namespace rectangle
