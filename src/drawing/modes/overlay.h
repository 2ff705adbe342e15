#pragma once

#include "drawing/modes/canvasOverlay.h"

#include <QString>

#include <functional>

class drawingField;
class element;

// Draws what follows the mouse over the finished picture. Overlays that read the design are left out while a change has
// it; nothing here waits.
class overlay : public canvasOverlay {
 public:
    overlay(drawingField& drawing, QPainter& painter, const strans& view);

    // --- in widget pixels, whatever was set before
    void cross(QPoint p, int arm = 2);  // a diagonal mark
    void frame(QLine corners);          // around a place of the design
    void text(const QString& text);     // beside the pointer
    void length(double databaseUnits, bool withUnit = true);
    QString unit() const;  // the name of the user unit

    // --- the design, in widget pixels; left out while a change has it
    void withDesign(const std::function<void()>& paint);
    // Calls `paint` with the element under the pointer, if there is one.
    void withHovered(const std::function<void(element&)>& paint);
    void highlightHovered();
    // Where an operation would put the selection.
    void selection(const std::function<void(strans&)>& transform);
    void movedSelection(QPoint d);
    void copiedSelection(QPoint d);

    drawingField& drawing;

    QPoint moved(int from = 0) const;  // from an entered point to the mouse

 private:
    void selectedParts(const std::function<void(element&)>& change);  // shapes of which only some points are selected
};

inline void previewLine(overlay& o) {  // from the first point
    if (o.step >= 1) o.line(o.mouse, o.point(0));
}
