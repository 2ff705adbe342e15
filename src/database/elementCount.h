#pragma once

#include <QMetaType>

// How many elements of a cell are selected. Points count only where the shape isn't selected as a whole.
struct elementCount {
    int points = 0;
    int paths = 0;
    int boxes = 0;
    int polygons = 0;
    int cellrefs = 0;
    int cellrefArrays = 0;
    int texts = 0;

    quint64 elements() const { return quint64(paths) + boxes + polygons + cellrefs + cellrefArrays + texts; }
    bool operator==(const elementCount&) const = default;
    elementCount& operator+=(const elementCount& other) { return add(other, 1); }
    elementCount& operator-=(const elementCount& other) { return add(other, -1); }

 private:
    elementCount& add(const elementCount& other, int times) {
        points += times * other.points;
        paths += times * other.paths;
        boxes += times * other.boxes;
        polygons += times * other.polygons;
        cellrefs += times * other.cellrefs;
        cellrefArrays += times * other.cellrefArrays;
        texts += times * other.texts;
        return *this;
    }
};
Q_DECLARE_METATYPE(elementCount)
