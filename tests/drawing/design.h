/*
 * Lets a test enter points, call a command and compare the content of the drawing as text. at()
 * returns the design itself, so the command follows in the same expression and finds exactly the
 * points of that call. dump() then walks the linked lists of cells and elements, whose order
 * becomes part of the compared text.
 */
#pragma once

#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/element.h"
#include "database/elementList.h"
#include "drawing/drawingField.h"
#include "printedText.h"

#include <QStringList>

#include <ostream>

// googletest finds this by the type of its argument, so it has to stay in the namespace of QPoint,
// the global one.
inline void PrintTo(QPoint p, std::ostream* out) { *out << p.x() << "," << p.y(); }

// A design without a window, and what it holds as text: one line for each cell and element, in order.
struct design : drawingField {
    design() { paintEnabled = false; }

    cell* make(const QString& name) { return addCell(name); }

    // Enters points as a macro does.
    design& at(std::initializer_list<QPoint> points) {
        // Points left over from an earlier command would otherwise count for the next one; at({})
        // therefore means no points at all.
        step = 0;
        for (QPoint p : points) point(p);
        return *this;
    }

    static QString dump(cell* c) {
        QStringList lines;
        for (elementList* l = c->firstElement; l; l = l->nextElement) {
            element* e = l->thisElement;
            QString line = e->isCellref() || e->isCellrefArray() ? e->depend()->cellName
                           : e->isBox()                          ? "box"
                           : e->isPolygon()                      ? "polygon"
                           : e->isPath()                         ? "path"
                                                                 : "text " + e->getName();
            // Layer and points are written for each element, the rest only where it differs from
            // the plain case. A cell placed at 100,50 reads "grouped_1 1 100,50".
            line += QString(" %1").arg(e->layerNum);
            for (QPoint p : e->getPoints()) line += " " + str(p);
            if (e->getTrans().getAngle() != 0) line += QString(" a%1").arg(e->getTrans().getAngle());
            if (e->getTrans().getScale() != 1) line += QString(" m%1").arg(e->getTrans().getScale());
            if (e->getWidth() > 0) line += QString(" w%1").arg(e->getWidth());
            if (e->select) line += " *";
            elementCount selected;
            e->countSelect(&selected);
            if (selected.points > 0) line += QString(" %1 points").arg(selected.points);
            lines << line;
        }
        return lines.join("; ");
    }
    QStringList dump() {
        QStringList lines;
        for (cellList* l = firstCell; l; l = l->nextCell) lines << l->thisCell->cellName + ": " + dump(l->thisCell);
        return lines;
    }
};
