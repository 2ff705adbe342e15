/*
 * Turns mouse drags on a tool button into rotation of the window's 3D view. A press stores the
 * starting point; each move adds the way since the last point to one of three angles and stores
 * the new point. The window may have no 3D view, so the pointer is tested before each use.
 */
#include "app/widgets/tool3dButton.h"

#include "app/helpWindow.h"
#include "app/mouseWidget.h"
#include "app/shownText.h"
#include "layoutwindow/razive.h"
#include "view3d/view3dModule.h"

// The cast picks the overload for a plain parent, which does the building.
tool3dButton::tool3dButton(const QString& text, QToolBar* toolbar, razive* window, int axis, helpText topic)
    : tool3dButton(text, static_cast<QWidget*>(toolbar), window, axis, topic) {
    toolbar->addWidget(this);
}

tool3dButton::tool3dButton(const QString& text, QWidget* parent, razive* window, int axis, helpText topic)
    : QToolButton(parent), topic(topic), window(window), axis(axis) {
    setIcon(helpWindow::getIcon(topic));
    setToolTip(asTip(text));
    setWhatsThis("No help available.");
    setAutoRaise(true);
}

void tool3dButton::showAngles() {
    if (window->view3dTool) window->view3dTool->showAngles();
}

void tool3dButton::mousePressEvent(QMouseEvent* e) {
    // QToolButton does not get the press, so a drag ends without a click.
    if (e->button() == Qt::LeftButton) lastPos = e->position().toPoint();
}

// Up and down turns a quarter as far as left and right.
void tool3dButton::mouseMoveEvent(QMouseEvent* e) {
    if (!(e->buttons() & Qt::LeftButton)) return;
    const QPoint pos = e->position().toPoint(), way = lastPos - pos;
    if (view3dModule* view = window->view3dTool) {
        double angles[] = {view->get3dAngleA(), view->get3dAngleB(), view->get3dAngleC()};
        // The way is old minus new position: 10 pixels left and 4 up add 10 + 1 = 11. The axis
        // must be 1 to 3, as it is the index.
        angles[axis - 1] += way.x() + 0.25 * way.y();
        view->set3dPerspective(angles[0], angles[1], angles[2]);
    }
    showAngles();
    lastPos = pos;
    QAbstractButton::mouseMoveEvent(e);
}

void tool3dButton::enterEvent(QEnterEvent* e) {
    mouseWidget::set(topic);
    QToolButton::enterEvent(e);
    showAngles();
}

bool tool3dButton::event(QEvent* e) {
    if (e->type() != QEvent::WhatsThis) return QToolButton::event(e);
    helpWindow::showHelp(topic);
    QWhatsThis::leaveWhatsThisMode();
    return true;
}

#include "moc_tool3dButton.cpp"
