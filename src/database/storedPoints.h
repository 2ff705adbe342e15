#pragma once

#include "database/changeMarks.h"
#include "geometry/pointArray.h"
#include "geometry/rectangle.h"

#include <cstdint>
#include <functional>

// The points of a path or polygon, as a design keeps them by the million: an upright rectangle as two corners, few
// points with nothing beside them, many in a list that copies share. Work is done on a pointArray: the points turn into
// one, are assigned from one, change as one, or are read through a pointView.
class storedPoints {
 public:
    storedPoints() = default;
    storedPoints(const pointArray& list);
    storedPoints(const QPoint* points, qsizetype n);
    storedPoints(std::initializer_list<QPoint> list) : storedPoints(pointArray(list)) {}
    storedPoints(const storedPoints& other);
    storedPoints(storedPoints&& other) noexcept {
        changeMarks::set(&other, changeMarks::contents);
        std::swap(held, other.held);
    }
    storedPoints& operator=(storedPoints other) noexcept {
        changeMarks::set(this, changeMarks::contents);
        std::swap(held, other.held);
        return *this;
    }
    ~storedPoints();

    operator pointArray() const;
    template <typename function>
    void change(function edit) {  // edit gets the list to write to
        pointArray list = *this;
        std::invoke(edit, list);
        *this = list;
    }
    void move(QPoint d);

    qsizetype size() const { return held.kind == many ? held.all->size() : held.count + (held.kind != line); }
    bool isEmpty() const { return size() == 0; }
    QPoint at(qsizetype i) const;
    QPoint operator[](qsizetype i) const { return at(i); }
    QPoint first() const { return at(0); }
    QPoint last() const { return at(size() - 1); }

    bool isRectangle() const { return held.kind == rectangle; }  // upright, of some area, counter-clockwise
    double length() const;
    double area() const;
    QRect dimension() const {  // bounding box, top() being the largest y; there must be points
        if (held.kind != rectangle) return dimensionOfAll();
        return rectangle::between(QPoint(held.x, held.y), QPoint(held.second.x, held.second.y));
    }
    // The larger side of the bounding box: no point is farther than this from the first one, in x or in y.
    int extent() const;

 private:
    friend class pointView;
    static constexpr int most = 8;  // few points
    enum form : std::uint8_t { line, ring, rectangle, many };

    // It has no alignment, so that it begins in the gap behind the members of a shape, where the coordinates are
    // aligned.
    struct [[gnu::packed]] fields {
        form kind = line;
        std::uint8_t count = 0;  // without the closing point of a ring
        int x = 0, y = 0;        // the first point; x is the extent of many
        union {
            struct {
                int x, y;
            } second;         // the second of two points, or the corner opposite to the first
            QPoint* rest;     // of few points, from the second on
            pointArray* all;  // many
        };
    };
    fields held{};

    QRect dimensionOfAll() const;
    void keepFew(const QPoint* points, qsizetype n);
    void keepMany(const pointArray& list);
    static bool isMany(const QPoint* points, qsizetype n) { return n > most + (points[0] == points[n - 1]); }
    bool hasRest() const { return held.count > 2 && (held.kind == line || held.kind == ring); }
};

// Points for reading, without a list of their own where they are few. Nothing may keep them longer than the view: a
// copy of the list shares them.
class pointView {
 public:
    explicit pointView(const storedPoints& points);
    pointView(const pointView&) = delete;
    pointView& operator=(const pointView&) = delete;

    operator const pointArray&() const { return **this; }
    const pointArray& operator*() const { return list ? *list : makeList(); }
    const pointArray* operator->() const { return &**this; }
    const QPoint* begin() const { return first; }
    const QPoint* end() const { return last; }

 private:
    const pointArray& makeList() const;  // most readers need none

    QPoint few[storedPoints::most + 1];
    const QPoint *first = few, *last = few;
    mutable const pointArray* list = nullptr;
    mutable pointArray own;
};
