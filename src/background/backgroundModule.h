#pragma once

#include <QObject>

class drawingField;
class QPainter;
class razive;
class strans;

// The pictures behind the design of a layout window, which owns it.
class backgroundModule : public QObject {
    Q_OBJECT

 public:
    backgroundModule(drawingField* drawing, razive* window);

    void initDock();  // adds the dock, hidden

    bool backgroundPaint(QPainter* painter);               // the canvas with its pictures; true: nothing else is wanted
    void backgroundPaint(QPainter* painter, strans view);  // only the pictures

    // Writes the pictures beside a bundle; returns the macro statements that bring them back.
    QString saveBundle(QString fileName);

 public slots:
    void setBackgroundGui();
    void clearBackgroundGui();
    void clearCurrentBackgroundGui();
    void setCenterCurrentBackgroundGui();
    void setPlaceCurrentBackgroundModeGui();
    void setShapeColor();
    void chooseShapeColor();
    void previewShapeColor();
    void showAllGui();
    void showAllCellGui();
    void hideAllGui();
    void showCurrentGui();
    void showCurrentCellGui();
    void hideCurrentGui();
    void setAutomodeGui();
    void frontCurrentGui();
    void showDock();
};
