#pragma once

#include "geometry/pointArray.h"

#include <QTableView>

class userLength;

// The points of a shape as a table of x and y. One click on a coordinate starts to edit it. In a ring, the first and
// the last point stay equal.
class pointTable : public QTableView {
    Q_OBJECT

 public:
    explicit pointTable(QWidget* parent);

    void setPoints(const pointArray& points, const userLength* lengths, bool ring);
    pointArray points();  // with the coordinate being edited
};
