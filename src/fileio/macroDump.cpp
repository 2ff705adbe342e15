#include "database/box.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "drawing/drawingField.h"
#include "geometry/rectangle.h"
#include "macro/literal.h"

// The macro statements that make each kind of element anew. They use the variables c (the cell), cr (another cell),
// e (the new element), p (a point) and pa (points).

static QString number(double v) { return QString::number(v, 'g', 6); }

static QString datatypeStatement(const element* e) {
    return e->datatype ? QString("e->datatype=%1;\n").arg(e->datatype) : QString();
}

static QString pointStatements(const pointArray& points) {
    QString text = QString("pa.resize(%1);\n").arg(points.size());
    for (qsizetype i = 0; i < points.size(); ++i)
        text += "pa.set(" + QString::number(i) + "," + drawingField::str(points.at(i)) + ");\n";
    return text;
}

static QString transStatements(const strans& t) {
    QString text;
    if (t.getAngle() != 0) text += "e->rotate(" + number(t.getAngle()) + ");\n";
    if (t.getMirror_x()) text += "e->setMirrorx();\n";
    if (t.getScale() != 1) text += "e->scale(" + number(t.getScale()) + ");\n";
    return text;
}

QString box::getMacroDump() {
    const QRect r = rectangle::between(rect.topLeft(), rect.bottomRight());
    return QString("e=c->addBox(%1,%2,%3,%4,%5);\n")
               .arg(r.left())
               .arg(r.bottom())
               .arg(rectangle::width(r))
               .arg(rectangle::height(r))
               .arg(layerNum) +
           datatypeStatement(this);
}

QString path::getMacroDump() {
    return pointStatements(points) + QString("e=c->addPath(pa,%1);\n").arg(layerNum) + datatypeStatement(this) +
           QString("e->setCap(%1);\ne->setWidth(%2);\n").arg(cap).arg(width);
}

QString polygon::getMacroDump() {
    return pointStatements(points) + QString("e=c->addPolygon(pa,%1);\n").arg(layerNum) + datatypeStatement(this);
}

QString txt::getMacroDump() {
    return "p.set(" + drawingField::str(pos) + ");\ne=c->addText(" + QString::number(layerNum) + ",p," +
           macroLiteral(name) + ");\n" + datatypeStatement(this) +
           QString("e->setWidth(%1);\ne->setPresentation(%2);\n").arg(width).arg(presentation) + transStatements(trans);
}

// The cell is looked up when the macro runs; without it nothing is placed.
static QString whenCellExists(const reference& r, const QString& placing) {
    if (!r.refCell) return {};
    return "cr=layout->drawing->findCell(" + macroLiteral(r.refCell->cellName) + ");\nif (cr!=NULL) {\n" + placing +
           transStatements(r.trans) + "}\n";
}

QString cellref::getMacroDump() {
    return whenCellExists(*this, "p.set(" + drawingField::str(pos) + ");\ne=c->addCellref(cr,p);\n");
}

QString cellrefArray::getMacroDump() {
    return whenCellExists(*this, pointStatements({pos, origin(nx, 0), origin(0, ny)}) +
                                     QString("e=c->addCellrefArray(cr,pa,%1,%2);\n").arg(nx).arg(ny));
}

QString cell::getMacroDump() {
    QString text;
    for (element* e : elements())
        if (e->select) text += e->getMacroDump() + "\n";
    saved = true;
    return text;
}
