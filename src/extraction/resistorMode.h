#pragma once

#include "drawing/baseMode.h"
#include "geometry/pointArray.h"

#include <QObject>

class element;

// The mouse mode that picks a conductor and two of its edges: the contacts. Shapes that touch on a layer are one.
class resistorMode : public QObject, public baseMode {
    Q_OBJECT

 public:
    explicit resistorMode(drawingField* drawing) : baseMode(drawing) {}

    int id() override { return 704; }
    void paintCell(QPainter* painter) override;
    void paintAlways(QPainter* painter) override;
    void prepareOutput() override;
    void mousePressed() override;

    pointArray shape;  // closed
    int port1 = -1;    // edge i begins at point i; -1: none yet
    int port2 = -1;
    int shapeLayer = 0;

 signals:
    void begun();  // the ones before don't count any more
    void finished();

 public slots:
    void setChooseShape();
    void setChoosePort1();
    void setChoosePort2();

 private:
    void takeShape();
    pointArray wholePiece(element* e, const pointArray& outline) const;
    int edgeAt(QPoint p, int other) const;  // another one than that
};
