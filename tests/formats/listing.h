/*
 * Gives format tests a design that runs without a window, a text form of its contents and
 * temporary files to load from. The listing is made to be compared: polygons get a fixed direction
 * and starting point, default values are left out and lines are sorted, so the order in which a
 * reader creates elements does not matter.
 */
#pragma once

#include "database/cell.h"
#include "database/cellList.h"
#include "database/reference.h"
#include "drawing/drawingField.h"
#include "printedText.h"
#include "setup/setup.h"

#include <gtest/gtest.h>

#include <QFile>
#include <QStringList>
#include <QTemporaryDir>

#include <algorithm>
#include <ostream>

// A design without a window, and what it holds as text: one line for each cell, one for each element, sorted.
struct design : drawingField {
    design() {
        paintEnabled = false;
        setup::showReport = -1;  // the first window would load the layer table
    }

    static QString listing(element* e) {
        QString line = e->isBox()       ? "box"
                       : e->isPolygon() ? "polygon"
                       : e->isPath()    ? "path"
                       : e->isText()    ? "text " + e->getName()
                       : e->depend()    ? e->depend()->cellName
                                        : "unbound";
        // Something bound to a cell has no layer of its own to show.
        if (!e->depend()) line += QString(" %1/%2").arg(e->layerNum).arg(e->datatype);
        if (e->isPath()) line += QString(" w%1 c%2").arg(e->getWidth()).arg(e->getCap());
        const auto point = [](QPoint p) { return QString(" %1,%2").arg(p.x()).arg(p.y()); };
        if (auto* placed = dynamic_cast<reference*>(e)) {
            const lattice l = placed->places();
            line += point(l.pos);
            if (l.nx > 1) line += QString(" %1x").arg(l.nx) + point(l.columnStep);
            if (l.ny > 1) line += QString(" %1y").arg(l.ny) + point(l.rowStep);
        } else {
            pointArray points = e->getPoints();
            // The last point repeats the first and has to go before the rotation, or the duplicate
            // would end up in the middle. Equal x is decided by the lower y.
            if (e->isPolygon() && !points.isEmpty()) {  // counter-clockwise from its first point from the left
                const auto before = [](QPoint a, QPoint b) {
                    return std::pair(a.x(), a.y()) < std::pair(b.x(), b.y());
                };
                if (points.angle() < 0) points.flip();
                points.removeLast();
                std::rotate(points.begin(), std::min_element(points.begin(), points.end(), before), points.end());
            }
            for (QPoint p : points) line += point(p);
        }
        const strans t = e->getTrans();
        if (t.getMirror_x()) line += " mirrored";
        if (t.getAngle() != 0) line += QString(" a%1").arg(t.getAngle());
        if (t.getScale() != 1) line += QString(" m%1").arg(t.getScale());
        for (const propertyItem& p : e->properties) line += " " + p.getString() + "=" + p.getValueString();
        return line;
    }
    static QStringList listing(cell* c) {
        QStringList lines;
        for (element* e : c->elements()) lines << listing(e);
        // Sorting compares text, so w200 comes before w70 and expected strings must follow that
        // order.
        lines.sort();
        return lines;
    }
    QString listing() {
        QStringList cells;
        for (cell* c : cellWalk(firstCell)) cells << (QStringList(c->cellName + ":") + listing(c)).join("\n  ");
        cells.sort();
        return cells.join("\n");
    }
};

// A file of a test, gone with it.
class madeFile {
 public:
    explicit madeFile(const QString& name, const QByteArray& content = {}) : path(folder.filePath(name)) {
        // Null and empty differ here: the default argument leaves just a path without a file,
        // while an empty text that is not null creates an empty file.
        if (content.isNull()) return;
        QFile file(path);
        EXPECT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(content);
    }
    QByteArray content() const {
        QFile file(path);
        return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
    }

 private:
    // Must stay declared before path, which is initialised from it. A folder for each object also
    // lets several files share a name.
    QTemporaryDir folder;

 public:
    const QString path;
};
