#pragma once

#include "drawing/baseMode.h"

#include <QObject>
#include <QPoint>

// The mouse mode that picks the region of the rule checks: two clicks are its corners.
class drcRegionMode : public QObject, public baseMode {
    Q_OBJECT

 public:
    explicit drcRegionMode(drawingField* drawing) : baseMode(drawing) {}

    int id() override { return 705; }
    void paintImage(QPainter* painter) override;
    void prepareOutput() override;
    void mousePressed() override;

 signals:
    void finished(QPoint corner, QPoint opposite);

 private:
    QPoint first;
};
