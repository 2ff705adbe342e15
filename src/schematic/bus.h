/*
 * Makes a drawn line act as a bus: it reports its points as bus junctions, lets buses and wires
 * snap to its vertices, and draws itself on the bus layer. The line itself is kept by connection.
 */
#pragma once

#include "schematic/connection.h"
#include "schematic/junctions.h"
#include "setup/setup.h"

// A bundle of connections. Bus ports name the nets in it.
class bus : public connection {
 public:
    explicit bus(pointArray line) : connection(std::move(line)) {}
    explicit bus(const QString& record) : connection(record) {}
    std::unique_ptr<sElement> copy() const override { return std::make_unique<bus>(*this); }

    schematicKind getKind() const override { return schematicKind::bus; }
    void getBusDots(junctions* dots) const override { dots->add(points); }
    bool busPoint(QPoint p) override { return offer(p); }
    bool snapBus(QPoint* p, double* best) const override { return snapVertex(p, best); }
    bool snapWire(QPoint* p, double* best) const override { return snapVertex(p, best); }  // wires branch off
    double pointDistance(QPoint p) const override {
        if (points.isEmpty()) return 9e99;
        const surroundings near = around(vertices(), p);
        // Within the span of a segment in both directions the value drops below zero for near
        // points: a distance of 2 gives -7.99 there, but 3.01 elsewhere.
        return near.distance + 0.01 - (near.betweenX && near.betweenY ? 10 : -1);
    }
    void toRazive(cell* c, QSet<QPoint>* wires, QSet<QPoint>* buses) const override {
        drawInto(c, busLayer(), buses, *wires);
    }

 protected:
    QColor lineColor() const override { return setup::busColor; }
};
