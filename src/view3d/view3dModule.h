#pragma once

#include <QObject>

class QToolBar;
class drawingField;
class razive;

// The 3D view of a layout window, which owns it. Its dock is hidden until something is rendered.
class view3dModule : public QObject {
    Q_OBJECT

 public:
    view3dModule(drawingField* drawing, razive* window);

    void setupButtons();                      // adds the 3D tool buttons to the window
    void addAnglesButton(QToolBar* toolbar);  // the buttons that turn the view
    // How far the view is turned about X, Y and Z, in degrees; 0 without a view.
    double get3dAngleA();
    double get3dAngleB();
    double get3dAngleC();
    void set3dPerspective(double a, double b, double c);
    void showAngles();  // in the status line
    // What to render when the macro that runs has ended: 0 nothing, 1 all, 2 the selection, 3 automatically, 4 the
    // model, 5 the visible part.
    int renderRequest = 0;

 public slots:
    void setup3d();
    void renderAll();
    void renderSelect();
    void renderAuto();
    void renderOff();
    void screenshot3dGui();
    void renderView();
    void trigger3dProcess();
    void exportDXF(QString file);
};
