/*
 * Collects one click for each port of a component and then has the module place the device.
 * setComponent starts the mode; each accepted click stores a layer and a point, and the last one
 * calls place(). The drawing's step counts the ports clicked so far: mousePressed, place and
 * paintImage all use it as the index into the port lists.
 */
#include "extraction/placeExtractedDeviceMode.h"

#include "components/component.h"
#include "database/cell.h"
#include "design/command.h"
#include "drawing/modes/tracking.h"
#include "extraction/extractionModule.h"
#include "layers/layers.h"
#include "render/canvasNote.h"

#include <QPainter>

void placeExtractedDeviceMode::setComponent(component* c) {
    const QStringList names = c ? c->getPortnames() : QStringList();
    // The fields change only once the mode is set, so a null component, one without ports or a
    // refused mode leaves the earlier choice as it was.
    if (names.isEmpty() || !drawing->setMode(this)) return;
    comp = c;
    portNames = names;
    parameters.clear();
    devicename.clear();
    drawing->resizeEnteredPoints(1);
}

void placeExtractedDeviceMode::prepareOutput() {
    snapMoved(*drawing);
    drawing->setEnteredPoint(0, drawing->mousePos);
    tell(*drawing);
}

void placeExtractedDeviceMode::mousePressed() {
    const int clicked = drawing->step;
    if (gesture(*drawing, Qt::MouseButton(drawing->mouseButtons.toInt())) != click || clicked >= portNames.size())
        return;
    prepareOutput();
    // The step may have gone back. With three ports, a failed place() sets it from 3 to 2; the
    // next click then cuts the lists to two entries and becomes the third.
    portLayers.resize(clicked);
    portPoints.resize(clicked);
    portLayers.append(drawing->activeLayer);
    portPoints.append(drawing->mousePos);
    drawing->step = clicked + 1;
    if (clicked + 1 == portNames.size()) place();
    drawing->update();
}

// A design that is busy just now keeps the last click out.
void placeExtractedDeviceMode::place() {
    const auto add = [this] {
        module->placeExtractedDevice(comp, portNames, portLayers, portPoints, parameters, devicename);
    };
    if (changeCurrentCell(*drawing, add, {})) {
        // The component and its port names stay, so the next click begins another device.
        drawing->step = 0;
        drawing->tellNotRecorded();
    } else {
        drawing->step = drawing->step - 1;
    }
}

void placeExtractedDeviceMode::paintImage(QPainter* painter) {
    const strans view = widgetView();
    painter->resetTransform();
    constexpr QPoint beside(10, 10);
    if (drawing->step < portNames.size())
        drawNote(painter, view.mapDraw(drawing->mousePos) + beside, portNames[drawing->step]);
    for (int i = 0; i < drawing->step; i++) {
        const QPoint p = view.mapDraw(portPoints[i]);
        painter->setPen(layers::at(portLayers[i]).pen);
        drawNote(painter, p + beside, portNames[i]);
        painter->drawLine(p - QPoint(5, 0), p + QPoint(5, 0));
        painter->drawLine(p - QPoint(0, 5), p + QPoint(0, 5));
    }
}

#include "moc_placeExtractedDeviceMode.cpp"
