/*
 * Keeps the cell of one device at the pointer, with lines from its pins to their partners, and
 * turns a click into a cell reference that bears the device's name. setPlaceCellMode hands over
 * cell, lines and device together; setConnections renews the lines alone while the same device is
 * held. A click leads to place, other gestures to turnPlacedCell.
 */
#include "netlist/placing/placeMode.h"

#include "database/cell.h"
#include "database/cellref.h"
#include "drawing/modes/placedCell.h"
#include "drawing/modes/tracking.h"
#include "geometry/pointSum.h"
#include "netlist/netListModule.h"

#include <QPainter>

void placeMode::setPlaceCellMode(cell* placed, const QList<pointArray>& lines, const netListDevice& d) {
    if (!drawing->setMode(this)) return;
    device = d;
    connections = lines;
    emit drawing->message(device.devicename);
    drawing->placeCell = placed;
    drawing->placementMinimum = drawing->placementMaximum = QPoint();
    placed->maximum(&drawing->placementMaximum);
    placed->minimum(&drawing->placementMinimum);
    drawing->placementTrans.reset();
    drawing->setMouseHelp();
    fitView();
}

void placeMode::setConnections(const QList<pointArray>& lines) {
    connections = lines;
    drawing->update();
}

void placeMode::init() {
    baseMode::init();
    connections.clear();
}

// A cell that is larger than the view can't be placed by eye.
void placeMode::fitView() {
    const QPoint size = difference(drawing->placementMaximum, drawing->placementMinimum);
    // Pixels per unit at which the whole cell fits, less a margin of 10: a height of 510 and a
    // cell 1000 high give 0.5. The lower bound of 1.0 avoids a division by zero for a cell without
    // extent.
    const double fit = std::min((drawing->height() - 10) / std::max(1.0, double(size.y())),
                                (drawing->width() - 10) / std::max(1.0, double(size.x())));
    double scale;
    int x, y;
    drawing->getView(&scale, &x, &y);
    // Zooms out, never in. In a window of 10 pixels or less, fit isn't positive and the view
    // stays.
    if (fit > 0 && scale > fit) drawing->setView(fit, x, y);
}

void placeMode::prepareOutput() { trackSnapped<anyKeys>(*drawing); }

void placeMode::paintCell(QPainter* painter) {
    withSearchedDesign(*drawing, [&] {
        if (const auto placed = placedCell(*drawing, drawing->mousePos))
            placed->paintHighlighted(painter, widgetView());
    });
}

void placeMode::paintImage(QPainter* painter) {
    for (const pointArray& line : connections) {
        // Without a partner the range below would be empty and its minimum couldn't be read.
        if (line.size() < 2) continue;
        const QPoint pin = sum(drawing->placementTrans.mapOut(line.first()), drawing->mousePos);
        const QPoint nearest = *std::min_element(line.begin() + 1, line.end(), [pin](QPoint a, QPoint b) {
            return element::distance(a, pin) < element::distance(b, pin);
        });
        painter->drawLine(pin, nearest);
    }
}

void placeMode::mousePressed() {
    const int how = gesture(*drawing, Qt::MouseButton(drawing->mouseButtons.toInt()));
    how == click ? place() : turnPlacedCell(*drawing, how);
}

void placeMode::place() {
    const QPoint p = snapPointer(*drawing);
    QStringList recorded;
    const auto make = [&]() -> element* {
        if (!isPlaceable(*drawing)) return nullptr;
        cellref* const r = placedCell(*drawing, p).release();
        netListModule::giveDevice(*drawing, r, device);
        drawing->currentCell->addElement(r);
        recorded = placingStatements(*drawing, {p}, "cellref");
        return r;
    };
    if (!addToDesign(*drawing, make, recorded)) return;
    leaveMode(*drawing);
    // Comes after leaveMode, since netListModule::cellPlaced may enter this mode again for the
    // next device.
    emit cellPlaced(device.devicename);
}

#include "moc_placeMode.cpp"
