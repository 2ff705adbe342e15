#pragma once

#include "app/helpText.h"

#include <QPoint>
#include <QToolButton>

class QToolBar;
class razive;

// Dragged with the left mouse button, it turns the 3D view of its window about one axis: 1 X, 2 Y, 3 Z.
class tool3dButton : public QToolButton {
    Q_OBJECT

 public:
    tool3dButton(const QString& text, QToolBar* toolbar, razive* window, int axis, helpText topic);
    tool3dButton(const QString& text, QWidget* parent, razive* window, int axis, helpText topic);

    void showAngles();

 protected:
    bool event(QEvent* e) override;
    void mousePressEvent(QMouseEvent* e) override;
    void mouseMoveEvent(QMouseEvent* e) override;
    void enterEvent(QEnterEvent* e) override;

 private:
    helpText topic;
    razive* window;
    QPoint lastPos;
    int axis;
};
