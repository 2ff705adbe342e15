/*
 * Collects the vias that a file defines, as shapes around an origin, and puts vias into the target
 * cell. define() splits a statement into clauses; explicit shapes and those computed from measures
 * both end in addShape(). find() prefers the shapes of the file to a library cell, and place()
 * makes cell references of the one and copied shapes of the other. The order in which shapes are
 * added matters, since a wire picks its next layer from the conductors.
 */
#include "formats/board/defVias.h"

#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "formats/board/def.h"
#include "formats/board/generatedVia.h"
#include "geometry/pointSum.h"
#include "layers/layers.h"
#include "setup/errorreport.h"

#include <algorithm>

void defVias::addShape(via* v, QByteArrayView kind, int layer, const pointArray& points) {
    if (kind.isEmpty() || points.size() < (kind == "RECT" ? 2 : 3)) return;
    v->shapes.push_back({layer, kind == "RECT", points});
    // The conductor added last comes first: shapes on met1 and then met2 give {met2, met1}. A
    // layer with several shapes appears several times.
    if (layers::at(layer).getType() == 2) v->conductors.insert(v->conductors.begin(), layer);
}

void defVias::define() {
    if (!file->inStatement()) return file->endStatement();
    const QByteArrayView name = file->text.take();
    via defined;
    generatedVia measures;
    QByteArrayView kind;
    int layer = 0;
    pointArray points;
    std::vector<QByteArrayView> words;  // of one "+" clause, but for its points
    const auto endClause = [&] {
        if (words.size() > 1 && (words[0] == "RECT" || words[0] == "POLYGON")) {
            kind = words[0];
            layer = file->layerOf(words[1]);
        } else {
            measures.take(words);
        }
        words.clear();
    };
    while (file->inStatement()) {
        if (file->text.word == "(") {
            if (!words.empty()) endClause();
            points.append(file->takePoint(points.isEmpty() ? QPoint() : points.last()));
        } else if (file->text.accept("+")) {
            endClause();
            // Without points, kind and layer stay pending: in "+ RECT met1 + MASK 1 ( 0 0 ) ( 9 9
            // )" the second plus finds no points yet, and the box still goes on met1.
            if (!points.isEmpty()) addShape(&defined, kind, layer, points);
            points.clear();
        } else {
            words.push_back(file->text.take());
        }
    }
    // No plus follows the last clause, so it is closed here; addShape() ignores it when it has no
    // points.
    endClause();
    addShape(&defined, kind, layer, points);
    // The number of cuts comes from the file, so the budget is asked before draw() hands out the
    // first of them.
    if (measures.isComplete() && budget.grant(measures.cuts(), sizeof(shape) + 100))
        measures.draw([&](QByteArrayView on, double x1, double y1, double x2, double y2) {
            const auto length = [this](double v) { return file->unit.length(v); };
            addShape(&defined, "RECT", file->layerOf(on), {{length(x1), length(y1)}, {length(x2), length(y2)}});
        });
    file->endStatement();
    vias[name] = std::move(defined);
}

// The file may use a name of the library for another via.
const defVias::via* defVias::find(QByteArrayView name) {
    // A definition without shapes doesn't hide a library cell of its name; if there is no such
    // cell, it is returned and draws nothing. The pointer is only good until `vias` gets another
    // entry.
    const auto known = vias.constFind(name);
    if (known != vias.constEnd() && (known->c || !known->shapes.empty())) return &*known;
    const defFile::placedCell& placed = file->findCell(name);
    if (placed.c) return &*vias.insert(name, {placed.c, {}, placed.conductors});
    return known == vias.constEnd() ? nullptr : &*known;
}

void defVias::place(const via& v, const places& where, const strans& orientation) {
    // A column times its step may exceed an int, so the sum is made in 64 bits before saturate()
    // gets it.
    const auto at = [&where](std::int64_t column, std::int64_t row) {
        return QPoint(saturate(where.first.x() + column * where.step.x()),
                      saturate(where.first.y() + row * where.step.y()));
    };
    if (v.c && where.columns == 1 && where.rows == 1) {
        file->target->addCellref(v.c, where.first)->trans = orientation;
        return;
    }
    if (v.c) {
        file->target->addCellrefArray(v.c, where.first, at(1, 1), where.columns, where.rows, orientation);
        return;
    }
    // These shapes are copied for each place: 1000 by 1000 places of 3 shapes make 3,000,000
    // elements. The product is made in doubles, which it can't overflow. When it is refused,
    // nothing of this array is drawn.
    if (!budget.grant(double(where.columns) * where.rows * double(v.shapes.size()), 100))
        return file->report->addItem(def::tr("Too many vias, data lost!"), severity::error);
    for (const shape& s : v.shapes) {
        pointArray turned;
        // The shape is turned around the origin of the via before it is moved to its places; the
        // steps between the places aren't turned.
        for (QPoint p : s.points) turned.append(orientation.mapIn(p));
        for (int column = 0; column < where.columns; ++column)
            for (int row = 0; row < where.rows; ++row) {
                pointArray points;
                for (QPoint p : turned) points.append(sum(at(column, row), p));
                if (s.isBox) {
                    file->target->addBox(QRect(points[0], points[1]), s.layer);
                } else {
                    file->target->addPolygon(points, s.layer);
                }
            }
    }
}
