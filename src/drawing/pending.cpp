#include "drawing/drawingField.h"
#include "pending.h"

void drawingField::mousePressEvent(QMouseEvent*) { pending("drawingField::mousePressEvent"); }
void drawingField::mouseReleaseEvent(QMouseEvent*) { pending("drawingField::mouseReleaseEvent"); }
void drawingField::mouseDoubleClickEvent(QMouseEvent*) { pending("drawingField::mouseDoubleClickEvent"); }
void drawingField::mouseMoveEvent(QMouseEvent*) { pending("drawingField::mouseMoveEvent"); }
bool drawingField::eventFilter(QObject* watched, QEvent* event) { return QWidget::eventFilter(watched, event); }
void drawingField::paintEvent(QPaintEvent*) { pending("drawingField::paintEvent"); }
void drawingField::wheelEvent(QWheelEvent*) { pending("drawingField::wheelEvent"); }
void drawingField::enterEvent(QEnterEvent*) { pending("drawingField::enterEvent"); }
void drawingField::leaveEvent(QEvent*) { pending("drawingField::leaveEvent"); }
void drawingField::resizeEvent(QResizeEvent*) { pending("drawingField::resizeEvent"); }
void drawingField::dragEnterEvent(QDragEnterEvent*) { pending("drawingField::dragEnterEvent"); }
void drawingField::dropEvent(QDropEvent*) { pending("drawingField::dropEvent"); }
drawingField::~drawingField() { pending("drawingField::~drawingField"); }
