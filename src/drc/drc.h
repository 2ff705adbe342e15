#pragma once

#include "database/drcReporter.h"

#include <QObject>

class drawingField;
class razive;

// The design-rule check of a layout window, which owns it.
class drc : public QObject, public drcReporter {
    Q_OBJECT

 public:
    drc(drawingField* drawing, razive* window);

    void initDock();  // adds the dock, hidden
    void reportError(QPoint p1, QPoint p2, double value) override;
    void reportError(QPoint p, int size, double value) override;
    void reportErrorDeg(QPoint p, int size, double angle) override;

 public slots:
    void setErrorLayer();
    void showReport();
    void noElementGui();
    void noPathGui();
    void noBoxGui();
    void noTextGui();
    void noPolygonGui();
    void noCircleGui();
    void onlyCircleGui();
    void toggleViolationView();
    void clearViolationView();
    void loadViolationList();
    void saveViolationList();
    void setRegionMode();
    void showDock();
    void noZeroWidthGui();
    void clearDRCgui();
    void removeNoDrcViolations();
    void onlyRectangleGui();
    void updateGui();
};
