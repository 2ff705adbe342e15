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

    bool operator==(const elementCount&) const = default;
    elementCount& operator+=(const elementCount& other) {
        points += other.points;
        paths += other.paths;
        boxes += other.boxes;
        polygons += other.polygons;
        cellrefs += other.cellrefs;
        cellrefArrays += other.cellrefArrays;
        texts += other.texts;
        return *this;
    }
};
Q_DECLARE_METATYPE(elementCount)
