#pragma once

#include "fileio/copyBudget.h"
#include "formats/board/defFile.h"
#include "geometry/pointArray.h"

// The vias of a DEF file: those that it defines, and those that the library has as cells.
class defVias {
 public:
    explicit defVias(defFile* file) : file(file) {}

    void define();  // takes a statement of the section, behind its "-"

    struct shape {
        int layer;
        bool isBox;
        pointArray points;
    };
    struct via {
        cell* c = nullptr;            // of the library, for a via that the file doesn't define
        std::vector<shape> shapes;    // around the place of the via
        std::vector<int> conductors;  // the routing layers that it joins
    };
    const via* find(QByteArrayView name);  // null for a name that is none

    struct places {
        QPoint first, step;
        int columns = 1, rows = 1;
    };
    void place(const via& v, const places& where, const strans& orientation);

 private:
    void addShape(via* v, QByteArrayView kind, int layer, const pointArray& points);

    defFile* file;
    QHash<QByteArrayView, via> vias;
    copyBudget budget;
};
