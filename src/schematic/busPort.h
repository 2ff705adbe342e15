/*
 * Places a named point on a bus. The whole list of nets is kept in name, which is what gets edited
 * and written, while drawing and hit tests use the shortened label.
 */
#pragma once

#include "schematic/elementName.h"
#include "schematic/pointElement.h"

// A port of a bus. Its name lists the nets that it connects, with commas between them.
class busPort : public pointElement {
 public:
    busPort(QPoint p, QString nets) : pointElement(p), name(std::move(nets)) {}
    explicit busPort(const QString& record);
    std::unique_ptr<sElement> copy() const override { return std::make_unique<busPort>(*this); }

    schematicKind getKind() const override { return schematicKind::busPort; }
    QString getLabel() const;  // a long list shows its ends
    void paint(raziveImagePainter* painter) const override;
    void paint(QPainter* painter, const strans& t) const override;
    void paintHighlighted(QPainter* painter, const strans& t) const override;
    int getServices() const override { return elementService::setName | elementService::move; }
    // The port has a single parameter, so whatever key is passed, the value replaces the name.
    void addParameter(const QString&, const QString& value) override { name = value; }
    QString getParameter(const QString&) const override { return name; }
    bool busPoint(QPoint p) override { return p == point; }
    bool snapBus(QPoint* p, double* best) const override { return snapPoint(p, best); }
    double pointDistance(QPoint p) const override {
        // A hit on the label gives -15, below the -9.99 that a bus reaches at best. Measured
        // against the shortened label, since that is what is drawn.
        return isOnText(p, getLabel(), aside) ? -15 : distanceWithin(4, p);
    }
    QString write() const override { return record({putString(name)}); }
    void toRazive(cell* c, QSet<QPoint>*, QSet<QPoint>*) const override;

    elementName name;
};
