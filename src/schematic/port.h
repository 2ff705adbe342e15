#pragma once

#include "schematic/elementName.h"
#include "schematic/pointElement.h"

// A named connection point: of a sheet, where its name reaches the outside, or the pin of a component's symbol. A
// global port names its net in all sheets.
class port : public pointElement {
 public:
    port(QPoint p, QString portName) : pointElement(p), name(std::move(portName)) {}
    explicit port(const QString& record);
    std::unique_ptr<sElement> copy() const override { return std::make_unique<port>(*this); }

    schematicKind getKind() const override { return schematicKind::port; }
    void paint(raziveImagePainter* painter) const override;
    void paint(QPainter* painter, const strans& t) const override;
    void paintHighlighted(QPainter* painter, const strans& t) const override;
    void highlightPin(QPainter* painter, const strans& t) const;  // without its name
    int getServices() const override {
        return elementService::setName | elementService::move |
               (global ? elementService::removeGlobal : elementService::setGlobal);
    }
    void addParameter(const QString&, const QString& value) override { name = value; }
    QString getParameter(const QString& key) const override {
        return key != u"global" ? name : global ? QStringLiteral("true") : QStringLiteral("false");
    }
    void setGlobal(bool b) override { global = b; }
    bool isGlobal() const override { return global; }
    bool wirePoint(QPoint p) override { return p == point; }
    bool snapWire(QPoint* p, double* best) const override { return !global && snapPoint(p, best); }
    double pointDistance(QPoint p) const override {
        return isOnText(p, shownName(), nameOffset) ? -15 : distanceWithin(4, p);
    }
    QString write() const override;
    void toRazive(cell* c, QSet<QPoint>*, QSet<QPoint>*) const override;

    using pointElement::aside;
    elementName name;
    QPoint nameOffset = aside;  // from the point: the sheet keeps it off the names of pins
    bool global = false;

 private:
    QString shownName() const { return global ? name + "(global)" : name; }
};
