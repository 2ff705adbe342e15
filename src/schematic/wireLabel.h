#pragma once

#include "schematic/elementName.h"
#include "schematic/pointElement.h"

// Names the net at its point. The text may stand away from it; a thin line then leads there.
class wireLabel : public pointElement {
 public:
    wireLabel(QPoint p, QString net) : pointElement(p), name(std::move(net)) {}
    explicit wireLabel(const QString& record);
    std::unique_ptr<sElement> copy() const override { return std::make_unique<wireLabel>(*this); }

    schematicKind getKind() const override { return schematicKind::wireLabel; }
    void paint(raziveImagePainter* painter) const override;
    void paint(QPainter* painter, const strans& t) const override;
    void paintHighlighted(QPainter* painter, const strans& t) const override;
    int getServices() const override { return elementService::setName | elementService::moveLabel; }
    void addParameter(const QString&, const QString& value) override { name = value; }
    QString getParameter(const QString&) const override { return name; }
    void moveLabel(QPoint offset) override { labelOffset += offset; }
    pointArray getPoints() const override { return {point, labelOffset}; }
    double pointDistance(QPoint p) const override;
    bool hasTextAt(QPoint p) const { return isOnText(p, shownName(), labelOffset); }
    QString write() const override;
    void toRazive(cell* c, QSet<QPoint>*, QSet<QPoint>*) const override;

    QPoint labelOffset;  // of the text from the point
    elementName name;    // empty until the user gives one

 private:
    QString shownName() const { return name->isEmpty() ? QStringLiteral("-") : name; }
    QPoint leaderEnd() const;
};
