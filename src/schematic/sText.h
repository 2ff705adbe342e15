/*
 * A text at one point, with a colour. Its string serves both as its name and as its one parameter,
 * so the context menu's services and the parameter methods reach the same member.
 */
#pragma once

#include "schematic/elementName.h"
#include "schematic/pointElement.h"

// A line of text without electrical meaning.
class sText : public pointElement {
 public:
    sText(QPoint p, QColor c, QString t) : pointElement(p), text(std::move(t)), color(c) {}
    explicit sText(const QString& record);
    std::unique_ptr<sElement> copy() const override { return std::make_unique<sText>(*this); }

    schematicKind getKind() const override { return schematicKind::text; }
    void paint(raziveImagePainter* painter) const override;
    void paint(QPainter* painter, const strans& t) const override;
    void paintHighlighted(QPainter* painter, const strans& t) const override;
    int getServices() const override {
        return elementService::setColor | elementService::setName | elementService::move;
    }
    // The parameter's name is ignored: whichever is set replaces the text.
    void addParameter(const QString&, const QString& value) override { text = value; }
    QString getParameter(const QString&) const override { return text; }
    void setColor(QColor c) override { color = c; }
    QColor getColor() const override { return color; }
    // A hit on the letters gives -15 and so beats an element at distance 0.
    double pointDistance(QPoint p) const override { return isOnText(p, text, belowFreeText) ? -15 : distanceTo(p); }
    // The order must match the constructor, which reads colour and text from the end. putString()
    // keeps the text one word; a blank in it would shift the fields.
    QString write() const override { return record({sElement::getColor(color), putString(text)}); }
    void toRazive(cell* c, QSet<QPoint>*, QSet<QPoint>*) const override;

    elementName text;
    QColor color;
};
