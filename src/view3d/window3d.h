#pragma once

#include <QDockWidget>

class QHBoxLayout;
class drawingField;
class model3d;
class singleToolButton;
class widget3d;

// The dock of the 3D view: a row of buttons above the picture. Without OpenGL it stays empty.
class window3d : public QDockWidget {
    Q_OBJECT

 public:
    window3d(QWidget* parent, const QString& name, drawingField* drawing, const model3d* model);
    ~window3d() override;

    widget3d* widget = nullptr;  // null without OpenGL
    QString warning;             // about weak graphics, until the user has seen it
    singleToolButton* buttons[5] = {};
    QHBoxLayout* buttonRazive = nullptr;  // of the row of buttons
};
