/*
 * Shows the pictures of a render thread and turns mouse input into changes of its view. The widget
 * draws no 3D itself: commands and events go to renderThread, whose painted signal leads to
 * update, and paintEvent then fetches the latest picture. The angles live in the thread's view;
 * here they are copied just for the length of a drag.
 */
#include "view3d/widget3d.h"

#include "app/helpWindow.h"
#include "app/mouseWidget.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "setup/setup.h"
#include "view3d/workThread3d.h"

#include <QMouseEvent>
#include <QPainter>

#include <cmath>
#include <numbers>

widget3d::widget3d(QWidget* parent, drawingField* drawing, const model3d* model)
    : QWidget(parent), drawing(drawing), renderThread(std::make_unique<workThread3d>(drawing, model)) {
    setMouseTracking(true);
    // Qt no longer erases the background, so paintEvent has to cover the whole widget.
    setAttribute(Qt::WA_OpaquePaintEvent);
    const auto* window = qobject_cast<razive*>(drawing->parentWidget());
    const struct {
        helpText topic;
        void (razive::*command)();
    } entries[] = {{helpText(182), &razive::renderAll},
                   {helpText(369), &razive::renderView},
                   {helpText(183), &razive::renderSelect},
                   {helpText(185), &razive::renderOff},
                   {helpText(186), &razive::screenshot3dGui}};
    for (const auto& e : entries) {
        QAction* action = menu.addAction(helpWindow::getIcon(e.topic), helpWindow::getMenuname(e.topic));
        action->setWhatsThis(helpWindow::getWhatsthis(e.topic));
        // With another kind of parent the entries are still listed but do nothing.
        if (window) connect(action, &QAction::triggered, window, e.command);
    }
    // Queued, so that update runs in the widget's own thread, whichever thread emits the signal.
    connect(renderThread.get(), &workThread3d::painted, this, qOverload<>(&QWidget::update), Qt::QueuedConnection);
    connect(renderThread.get(), &workThread3d::title, this, &widget3d::title, Qt::QueuedConnection);
}

widget3d::~widget3d() = default;

// --- What is shown ---

void widget3d::renderAll() { renderThread->build(workThread3d::content::all); }
void widget3d::renderView() { renderThread->build(workThread3d::content::visible); }
void widget3d::renderSelect() { renderThread->build(workThread3d::content::selection); }
void widget3d::renderModel() { renderThread->build(workThread3d::content::model); }

void widget3d::update3d() {
    if (autoRender) renderThread->build(workThread3d::content::all, true);
}

void widget3d::clear() { renderThread->clear(); }

view3d widget3d::view() const { return renderThread->view(); }

void widget3d::turn(double a, double b, double c) {
    renderThread->changeView([&](view3d& v) { v.turn(a, b, c, size()); });
}

QImage widget3d::grabBuffer() { return renderThread->grab(); }

// --- Events ---

void widget3d::paintEvent(QPaintEvent*) {
    QPainter painter(this);
    const QImage picture = renderThread->picture();
    // After a resize the old picture may be smaller than the widget, and the rest needs a
    // background. Sizes are compared without the pixel ratio: 800 by 600 pixels at ratio 2 count
    // as 400 by 300.
    if (picture.isNull() || picture.deviceIndependentSize() != QSizeF(size()))
        painter.fillRect(rect(), setup::backgroundColor);
    if (!picture.isNull()) painter.drawImage(QPoint(0, 0), picture);
}

void widget3d::resizeEvent(QResizeEvent*) { renderThread->resize(size(), devicePixelRatioF()); }

void widget3d::enterEvent(QEnterEvent*) {
    mouseWidget::set(helpText(190));
    showAngles();
}

void widget3d::leaveEvent(QEvent*) { mouseWidget::set(helpText(0)); }

void widget3d::mousePressEvent(QMouseEvent* event) {
    lastPos = pressPos = event->position().toPoint();
    const view3d now = view();
    // A left drag computes its angles from these and the whole way since the press, so rounding
    // doesn't add up from event to event.
    pressAngles[0] = now.angleA;
    pressAngles[1] = now.angleB;
    pressAngles[2] = now.angleC;
}

void widget3d::mouseMoveEvent(QMouseEvent* event) {
    const QPoint pos = event->position().toPoint();
    if (event->buttons() & Qt::LeftButton) {
        setCursor(Qt::PointingHandCursor);
        const auto [a, b, c] = pressAngles;
        // Five pixels turn by one degree. A sideways drag is shared between b and c depending on
        // the tilt: with b at 0, 50 pixels to the left add 10 to b when a is 0, but take 10 from c
        // when a is 90.
        const double way = (pressPos.x() - pos.x()) * 0.2, radians = std::numbers::pi / 180;
        turn(a + (pressPos.y() - pos.y()) * 0.2, b + std::cos(a * radians) * way,
             c + std::sin(-a * radians) * way + way * std::sin(b * radians));
        showAngles();
    } else if (event->buttons() & Qt::RightButton) {
        setCursor(Qt::PointingHandCursor);
        const QPoint by = pos - lastPos;
        renderThread->changeView([&](view3d& v) { v.move(by); });
    }
    // Updated on each move, whatever the button, so a right drag that follows a left one within
    // the same press doesn't jump.
    lastPos = pos;
}

void widget3d::mouseReleaseEvent(QMouseEvent* event) {
    setCursor(Qt::ArrowCursor);
    // A right drag moves the scene, so the menu opens only when the button is released on the
    // pixel where it was pressed.
    if (event->button() == Qt::RightButton && event->position().toPoint() == pressPos)
        menu.popup(event->globalPosition().toPoint());
}

void widget3d::wheelEvent(QWheelEvent* event) {
    // A usual wheel step is 120 and zooms by 1.5; a step back divides by the same, which restores
    // the scale.
    const double factor = std::pow(1.5, event->angleDelta().y() / 120.0);
    renderThread->changeView([&](view3d& v) { v.zoom(factor, event->position()); });
}

// One step each is enough for what a drag can turn.
static double within180(double angle) {
    // 190 becomes -170, while 180 and -180 stay as they are.
    if (angle < -180) angle += 360;
    if (angle > 180) angle -= 360;
    return angle;
}

void widget3d::showAngles() {
    QString text = "( ";
    // Besides building the text this writes the reduced angles back into the view. The text is
    // used right afterwards, so changeView has to run the function before it returns.
    renderThread->changeView([&](view3d& v) {
        const auto show = [](double& angle) { return QString::number(angle = within180(angle), 'f', 2); };
        text += show(v.angleA) + " / " + show(v.angleB) + " / " + show(v.angleC) + " )";
    });
    if (auto* window = qobject_cast<razive*>(drawing->parentWidget())) window->showStatus(text);
}

#include "moc_widget3d.cpp"
