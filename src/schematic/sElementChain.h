#pragma once

#include "database/chainWalk.h"
#include "geometry/pointArray.h"
#include "schematic/sElementList.h"

#include <QColor>
#include <QSet>

#include <memory>

class sElement;

// The elements of a sheet or a symbol, the newest first. It owns the nodes and what they hold.
class sElementChain {
 public:
    sElementChain() = default;
    ~sElementChain();
    sElementChain(const sElementChain&) = delete;
    sElementChain& operator=(const sElementChain&) = delete;

    using elementWalk = chainWalk<sElementList, sElement, &sElementList::nextElement, &sElementList::thisElement>;
    elementWalk elements() const { return elementWalk(firstElement); }

    sElementList* addElement();  // an empty node at the head
    sElement* addElement(std::unique_ptr<sElement> element);
    sElement* addRect(QPoint p1, QPoint p2, QColor c);
    sElement* addCircle(QPoint p1, QPoint p2, QColor c);
    sElement* addPolyline(pointArray points, QColor c);
    sElement* addPolygon(pointArray points, QColor c);
    sElement* addArc(pointArray points, QColor c);
    sElement* addText(QPoint p, QColor c, QString text);
    sElement* addPort(QPoint p, QString name);
    sElement* addBusPort(QPoint p, QString nets);

    void swap(sElementChain* other);

    std::unique_ptr<sElement> deleteElement(sElement* element);  // takes it out; null for an element of another chain
    void clean();                                                // drops the nodes without an element

    // The box of all points; without any, min lies above max.
    void infoMinMax(QPoint* min, QPoint* max) const;

    sElementList* firstElement = nullptr;
    QSet<sElementList*> beside;  // that a script has taken out of the list: they may come back
};
