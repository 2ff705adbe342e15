#pragma once

#include "database/cell.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/shapes.h"

#include <memory>
#include <vector>

// A design of named cells that a test fills.
class testDesign {
 public:
    cell* add(const QString& name) {
        auto* node = new cellList;
        node->nextCell = first;
        node->thisCell->cellName = name;
        return (first = node)->thisCell;
    }
    ~testDesign() {
        while (first) delete std::exchange(first, first->nextCell);
    }

    cellList* first = nullptr;
};

// One reference with a placement as files and dialogs state it.
inline cellref* place(cell* parent, cell* c, QPoint position, double angle, double magnification, bool mirrored) {
    cellref* r = parent->addCellref(c, position);
    r->rotate(angle);
    r->scale(magnification);
    if (mirrored) r->toggleMirrorx();
    return r;
}

// The elements as texts, newest first: what they are and where they reach; a star marks the selected ones.
inline QStringList described(cell& c) {
    QStringList list;
    for (element* e : c.elements())
        list.append(QStringLiteral("%1%2 %3 %4,%5..%6,%7")
                        .arg(e->select ? "*" : "")
                        .arg(e->isBox()       ? "box"
                             : e->isPolygon() ? "polygon"
                             : e->isPath()    ? "path"
                             : e->isText()    ? "text"
                                              : "reference")
                        .arg(e->layerNum)
                        .arg(e->minimum().x())
                        .arg(e->minimum().y())
                        .arg(e->maximum().x())
                        .arg(e->maximum().y()));
    return list;
}

inline element* selected(element* e) {
    e->select = true;
    return e;
}
