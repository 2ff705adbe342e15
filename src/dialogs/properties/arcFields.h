#pragma once

#include "geometry/pointArray.h"
#include "ui_arcFields.h"

#include <QWidget>

class userLength;

// A circle, or an arc of one, by its centre, radius, angles and number of points.
class arcFields : public QWidget, private Ui::arcFields {
    Q_OBJECT

 public:
    explicit arcFields(QWidget* parent);

    void setLengths(const userLength* lengths);  // not owned
    QList<QLineEdit*> fields() const;
    void setCircle(QPoint centre, int radius, int points);
    void setArc(QPoint centre, int radius, double startAngle, double endAngle, int points);
    bool isCircle() const { return circle; }
    QPoint centre() const;
    // Counter-clockwise from the start to the end; a circle ends where it starts. Equal angles are a full turn.
    pointArray points() const;

 signals:
    void edited();

 private:
    void set(QPoint centre, int radius, int points);

    const userLength* lengths = nullptr;
    bool circle = true;
};
