#include "drawing/drawingField.h"
#include "pending.h"

void drawingField::mousePressEvent(QMouseEvent*) { pending("drawingField::mousePressEvent"); }
void drawingField::mouseReleaseEvent(QMouseEvent*) { pending("drawingField::mouseReleaseEvent"); }
void drawingField::mouseDoubleClickEvent(QMouseEvent*) { pending("drawingField::mouseDoubleClickEvent"); }
void drawingField::mouseMoveEvent(QMouseEvent*) { pending("drawingField::mouseMoveEvent"); }
bool drawingField::eventFilter(QObject* watched, QEvent* event) { return QWidget::eventFilter(watched, event); }
void drawingField::paintEvent(QPaintEvent*) { pending("drawingField::paintEvent"); }
