#pragma once

#include "geometry/strans.h"

class drawingField;
class QPainter;

// A mouse mode that a tool brings along: drawingField::setMode() hands it the canvas until another mode is chosen. The
// tool owns the object. Modes read the pointer and the entered points from the canvas itself.
class baseMode {
 public:
    explicit baseMode(drawingField* d) : drawing(d) {}
    baseMode(const baseMode&) = delete;
    baseMode& operator=(const baseMode&) = delete;
    virtual ~baseMode();  // an active mode leaves the canvas first

    virtual int id();                       // the mode's number, above 600
    virtual void init();                    // starts over; also when another cell is shown
    virtual void paintImage(QPainter*) {}   // in database units, while the pointer is over the canvas
    virtual void paintCell(QPainter*) {}    // in widget pixels, while the pointer is over the canvas
    virtual void paintAlways(QPainter*) {}  // in widget pixels, at every repaint
    virtual void prepareOutput() {}         // the pointer has moved, or the view under it
    virtual void mousePressed() {}
    virtual void mouseReleased() {}  // a click where it was pressed, though the hand has slipped a little
    virtual bool takeBack() { return false; }  // the last click; false: it was no more than a point

    drawingField* const drawing;

 protected:
    strans widgetView() const;  // from the design to widget pixels; while painting
};
