#pragma once

#include "view3d/point3d.h"

#include <QColor>
#include <QList>

#include <mutex>

// A face of the model that macros, scripts and files build.
struct triangle3d {
    point3d points[3];
    int layerNum = 0;        // decides whether it is shown
    bool layerColor = true;  // else it has a colour of its own
    QColor color = {};

    float dir() const;  // the light on it: 1 when it lies flat, 0.6 facing along x, 0.1 along y
};

// The model of a window. Any thread may fill it while the view shows it.
class model3d {
 public:
    QList<triangle3d> triangles() const {
        std::lock_guard guard(mutex);
        return list;
    }
    void append(const QList<triangle3d>& more) {
        std::lock_guard guard(mutex);
        list.append(more);
    }
    void replace(const QList<triangle3d>& by) {
        std::lock_guard guard(mutex);
        list = by;
    }

 private:
    mutable std::mutex mutex;
    QList<triangle3d> list;
};
