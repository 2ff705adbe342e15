#pragma once

#include "view3d/view3d.h"

#include <QMenu>
#include <QWidget>

#include <memory>

class drawingField;
class model3d;
class workThread3d;

// The picture of the 3D view. Its thread builds the scene and draws it; the widget shows the last picture and hands on
// what the mouse does: the left button turns, the right one moves, the wheel zooms.
class widget3d : public QWidget {
    Q_OBJECT

 public:
    widget3d(QWidget* parent, drawingField* drawing, const model3d* model);
    ~widget3d() override;

    QSize sizeHint() const override { return QSize(400, 400); }
    QSize minimumSizeHint() const override { return QSize(50, 50); }

    bool autoRender = false;  // follow every repaint of the layout
    view3d view() const;
    void turn(double a, double b, double c);  // degrees
    QImage grabBuffer();                      // draws it first; null when there is nothing to show. Any thread.
    void clear();                             // any thread

 public slots:
    void renderAll();
    void renderView();
    void renderSelect();
    void renderModel();
    void update3d();
    void showAngles();  // in the status line of the window

 signals:
    void title(QString text);

 protected:
    void mousePressEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void wheelEvent(QWheelEvent* event) override;
    void enterEvent(QEnterEvent* event) override;
    void leaveEvent(QEvent* event) override;
    void paintEvent(QPaintEvent* event) override;
    void resizeEvent(QResizeEvent* event) override;

 private:
    QMenu menu;
    drawingField* drawing;
    std::unique_ptr<workThread3d> renderThread;
    QPoint lastPos, pressPos;
    double pressAngles[3] = {};
};
