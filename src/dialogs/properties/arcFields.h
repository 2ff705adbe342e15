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
    using Ui::arcFields::radius;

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
    struct angle {
        double exact = 0, shown = 0;  // the field has fewer places
        void show(QDoubleSpinBox* field, double value);
        double value(const QDoubleSpinBox* field) const { return field->value() == shown ? exact : field->value(); }
    };
    void set(QPoint centre, int radius, int points);

    const userLength* lengths = nullptr;
    bool circle = true;
    angle start, end;
};
