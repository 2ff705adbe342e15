#pragma once

#include "schematic/sElementChain.h"

#include <QRect>
#include <QStringList>

class QPainter;
class raziveImagePainter;
class strans;

// The picture of a component, around the point at which it is placed. Its ports are the component's pins.
class symbol : public sElementChain {
 public:
    symbol() = default;
    symbol(QString name, const QString& text) : symbolName(std::move(name)) { readSymbol(text); }

    std::unique_ptr<symbol> copy() const;

    // The elements, a line each, between a pair of tags. Reading adds to what is there, and it turns the order round.
    QString writeSymbol() const;
    QStringList shapes() const;  // the same lines for any order
    void readSymbol(const QString& text);

    void center();          // moves the middle of the box to the origin
    QRect getSize() const;  // top() is the largest y; the null rectangle when there are no points

    pointArray getPorts() const;       // without bus ports
    QStringList getPortnames() const;  // with each net of the bus ports
    bool portPoint(QPoint p) const;
    // Moves p to the first pin, not the nearest one, that is less than a distance away.
    bool snapPort(QPoint* p, double distance) const;
    bool snapBusPort(QPoint* p, double distance) const;

    void paint(raziveImagePainter* painter) const;  // without the pins
    void paint(QPainter* painter, const strans& t) const;
    void paintHighlighted(QPainter* painter, const strans& t) const;  // an empty symbol shows a cross

    QString symbolName;
};
