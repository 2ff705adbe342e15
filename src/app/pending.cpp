#include "pending.h"

#include "app/layerdock/layerNameEdit.h"
#include "app/layerdock/layerTool.h"
#include "app/layerdock/layerbutton.h"
#include "app/layerdock/layersetupbutton.h"
#include "app/mouseHelp.h"
#include "app/mouseWidget.h"
#include "app/widgets/cellCombo.h"
#include "app/widgets/gridwidget.h"
#include "app/widgets/lineEdit.h"
#include "app/widgets/poswidget.h"
#include "app/widgets/selectwidget.h"
#include "app/widgets/timewidget.h"
#include "app/widgets/tool3dButton.h"
#include "ui_mouseWidgetDialog.h"

// clang-format off
void cellCombo::contextMenuEvent(QContextMenuEvent*) { ::pending("cellCombo::contextMenuEvent"); }
void cellCombo::focusOutEvent(QFocusEvent*) { ::pending("cellCombo::focusOutEvent"); }
void cellCombo::keyPressEvent(QKeyEvent*) { ::pending("cellCombo::keyPressEvent"); }
void gridwidget::contextMenuEvent(QContextMenuEvent*) { ::pending("gridwidget::contextMenuEvent"); }
void gridwidget::enterEvent(QEnterEvent*) { ::pending("gridwidget::enterEvent"); }
void gridwidget::mousePressEvent(QMouseEvent*) { ::pending("gridwidget::mousePressEvent"); }
gridwidget::~gridwidget() {}
void layerNameEdit::focusInEvent(QFocusEvent*) { ::pending("layerNameEdit::focusInEvent"); }
void layerTool::contextMenuEvent(QContextMenuEvent*) { ::pending("layerTool::contextMenuEvent"); }
bool layerTool::eventFilter(QObject*, QEvent*) { ::pending("layerTool::eventFilter"); return false; }
void layerTool::focusInEvent(QFocusEvent*) { ::pending("layerTool::focusInEvent"); }
void layerTool::focusOutEvent(QFocusEvent*) { ::pending("layerTool::focusOutEvent"); }
void layerTool::mouseDoubleClickEvent(QMouseEvent*) { ::pending("layerTool::mouseDoubleClickEvent"); }
void layerTool::mousePressEvent(QMouseEvent*) { ::pending("layerTool::mousePressEvent"); }
void layerTool::mouseReleaseEvent(QMouseEvent*) { ::pending("layerTool::mouseReleaseEvent"); }
void layerTool::paintEvent(QPaintEvent*) { ::pending("layerTool::paintEvent"); }
void layerTool::resizeEvent(QResizeEvent*) { ::pending("layerTool::resizeEvent"); }
void layerTool::wheelEvent(QWheelEvent*) { ::pending("layerTool::wheelEvent"); }
layerTool::~layerTool() {}
void layerbutton::checkStateSet() { ::pending("layerbutton::checkStateSet"); }
void layerbutton::enterEvent(QEnterEvent*) { ::pending("layerbutton::enterEvent"); }
bool layerbutton::event(QEvent*) { ::pending("layerbutton::event"); return false; }
void layerbutton::mouseMoveEvent(QMouseEvent*) { ::pending("layerbutton::mouseMoveEvent"); }
void layerbutton::mousePressEvent(QMouseEvent*) { ::pending("layerbutton::mousePressEvent"); }
void layerbutton::mouseReleaseEvent(QMouseEvent*) { ::pending("layerbutton::mouseReleaseEvent"); }
void layerbutton::nextCheckState() { ::pending("layerbutton::nextCheckState"); }
void layerbutton::paintEvent(QPaintEvent*) { ::pending("layerbutton::paintEvent"); }
layerbutton::~layerbutton() {}
void layersetupbutton::enterEvent(QEnterEvent*) { ::pending("layersetupbutton::enterEvent"); }
void layersetupbutton::leaveEvent(QEvent*) { ::pending("layersetupbutton::leaveEvent"); }
void poswidget::contextMenuEvent(QContextMenuEvent*) { ::pending("poswidget::contextMenuEvent"); }
void poswidget::enterEvent(QEnterEvent*) { ::pending("poswidget::enterEvent"); }
void poswidget::mousePressEvent(QMouseEvent*) { ::pending("poswidget::mousePressEvent"); }
void selectwidget::contextMenuEvent(QContextMenuEvent*) { ::pending("selectwidget::contextMenuEvent"); }
void selectwidget::enterEvent(QEnterEvent*) { ::pending("selectwidget::enterEvent"); }
void selectwidget::mousePressEvent(QMouseEvent*) { ::pending("selectwidget::mousePressEvent"); }
void timewidget::contextMenuEvent(QContextMenuEvent*) { ::pending("timewidget::contextMenuEvent"); }
void timewidget::enterEvent(QEnterEvent*) { ::pending("timewidget::enterEvent"); }
void tool3dButton::enterEvent(QEnterEvent*) { ::pending("tool3dButton::enterEvent"); }
bool tool3dButton::event(QEvent*) { ::pending("tool3dButton::event"); return false; }
void tool3dButton::mouseMoveEvent(QMouseEvent*) { ::pending("tool3dButton::mouseMoveEvent"); }
void tool3dButton::mousePressEvent(QMouseEvent*) { ::pending("tool3dButton::mousePressEvent"); }
void mouseHelp::paintEvent(QPaintEvent*) { ::pending("mouseHelp::paintEvent"); }
mouseWidget::~mouseWidget() {}
void mouseWidget::enterEvent(QEnterEvent*) { ::pending("mouseWidget::enterEvent"); }
void mouseWidget::leaveEvent(QEvent*) { ::pending("mouseWidget::leaveEvent"); }
void mouseWidget::resizeEvent(QResizeEvent*) { ::pending("mouseWidget::resizeEvent"); }
void mouseWidget::contextMenuEvent(QContextMenuEvent*) { ::pending("mouseWidget::contextMenuEvent"); }
