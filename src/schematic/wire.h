#pragma once

#include "schematic/connection.h"
#include "schematic/junctions.h"
#include "setup/setup.h"

// An electrical connection. Its net gets a name from the labels and ports on it.
class wire : public connection {
 public:
    explicit wire(pointArray line) : connection(std::move(line)) {}
    explicit wire(const QString& record) : connection(record) {}
    std::unique_ptr<sElement> copy() const override { return std::make_unique<wire>(*this); }

    schematicKind getKind() const override { return schematicKind::wire; }
    void getWireDots(junctions* dots) const override { dots->add(points); }
    bool wirePoint(QPoint p) override { return offer(p); }
    bool snapWire(QPoint* p, double* best) const override { return snapVertex(p, best); }
    // A click between the ends of a straight wire means the wire, even when another element has a vertex nearby.
    double pointDistance(QPoint p) const override {
        if (points.isEmpty()) return 9e99;
        const surroundings near = around(vertices(), p);
        const double bonus = near.betweenX && near.betweenY ? 15 : near.betweenX || near.betweenY ? 5 : -1;
        return near.distance + 0.01 - bonus;
    }
    void toRazive(cell* c, QSet<QPoint>* wires, QSet<QPoint>* buses) const override {
        drawInto(c, wireLayer(), wires, *buses);
    }

 protected:
    QColor lineColor() const override { return setup::wireColor; }
};
