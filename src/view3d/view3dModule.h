#pragma once

#include "geometry/pointArray.h"
#include "view3d/triangle3d.h"

#include <QImage>
#include <QObject>

#include <atomic>

class QToolBar;
class drawingField;
class razive;
class tool3dButton;
class widget3d;
class window3d;

// The 3D view of a layout window, which owns it: what its dock shows, and a model of triangles that macros and scripts
// build from layers. Without OpenGL the dock stays empty; models and their files work all the same.
class view3dModule : public QObject {
    Q_OBJECT

 public:
    view3dModule(drawingField* drawing, razive* window);
    ~view3dModule() override;
    drawingField* design() const { return drawing; }

    void setupButtons();                      // of the dock
    void addAnglesButton(QToolBar* toolbar);  // the buttons that turn the view
    bool no3d();                              // tells the user when the graphics don't do; true: there is no view
    // How far the view is turned about X, Y and Z, in degrees; 0 without a view.
    double get3dAngleA();
    double get3dAngleB();
    double get3dAngleC();
    void set3dPerspective(double a, double b, double c);
    void showAngles();  // in the status line
    QImage picture();   // of the view as it is now; null without one. Any thread.

    // --- The model. Heights are database units; the source layer is merged first. Outside the layer table it stands
    // for what the window's boolean tool has ready. Any thread that may read the design.

    void clearModel();
    void blockToModel(int sourceLayer, int modelLayer, int height1, int height2);
    // Each face grows by its offset, and the walls slant.
    void slantBlockToModel(int sourceLayer, int modelLayer, int height1, int height2, int offset1, int offset2);
    void bottomRoundedBlockToModel(int sourceLayer, int modelLayer, int height, int size, int unused);
    void topRoundedBlockToModel(int sourceLayer, int modelLayer, int height, int size, int unused);
    void addPolygon(const pointArray& outline, int height, bool keepWinding, int modelLayer);
    void addTriangle(QPoint p1, int height1, QPoint p2, int height2, QPoint p3, int height3, int modelLayer);
    model3d model;

    // --- For other threads: what to render when the GUI thread gets to it. The last wish counts; DXF files have it at
    // once.

    void trigger3dRenderAll() { wish(1, renderMode::all); }
    void trigger3dRenderSelect() { wish(2, renderMode::selection); }
    void trigger3dRenderAuto() { renderRequest = 3; }
    void trigger3dRenderModel() { wish(4, renderMode::model); }
    void trigger3dRenderView() { wish(5, renderMode::view); }
    std::atomic<int> renderRequest = 0;
    QString wishForShown() const;  // the statement after which a DXF file gets the same; empty while the view is off

 public slots:
    void renderAll();
    void renderSelect();
    void renderView();
    void renderAuto();
    void renderModel();
    void renderOff();
    void screenshot3dGui();
    void setup3d();     // takes the heights of all layers from a cross-section drawn in the current cell
    void setup3dGui();  // asks before others go
    // Files, on any thread. A DXF file gets what the view shows, or what is selected while that is off; everything else
    // is a picture of the view.
    void exportDXF(QString file);
    void export3d(QString file);
    void import3d(QString file);
    void trigger3dProcess();

 private:
    enum class renderMode { off, all, selection, model, view };
    void wish(int request, renderMode what) {
        mode = what;
        renderRequest = request;
    }
    void render(renderMode what, void (widget3d::*command)());
    void takeHeights(bool asks);
    QList<pointArray> outlines(int sourceLayer);

    window3d* dock;
    tool3dButton* rotateButtons[3] = {};  // the last ones made; owned by their parents
    razive* window;
    drawingField* drawing;
    std::atomic<renderMode> mode = renderMode::off;
};
