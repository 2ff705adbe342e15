/*
 * Writes elements as statements of the macro language, for two uses. For a dump, each kind of
 * element gives an add call followed by its setters, and the cell strings those of its selected
 * elements together into the file that saveDump() writes. The other use sets every value on an
 * element that already exists, and adds a run of elements to a given cell. Within each text the
 * order counts: points are filled before the call that takes them, and setters follow the call
 * that assigns e.
 */
#include "fileio/macroDump.h"

#include "database/box.h"
#include "database/cell.h"
#include "database/cellref.h"
#include "database/cellrefArray.h"
#include "database/path.h"
#include "database/polygon.h"
#include "database/txt.h"
#include "design/layoutDesign.h"
#include "design/recording.h"
#include "fileio/fileFailure.h"
#include "fileio/fileWrite.h"
#include "fileio/filegeneral.h"
#include "fileio/saveDesign.h"
#include "geometry/rectangle.h"
#include "setup/macroLiteral.h"
#include "setup/oneLine.h"

// The macro statements that make each kind of element anew. They use the variables c (the cell), cr (another cell),
// e (the new element), p (a point) and pa (points).

static QString number(double v) { return QString::number(v, 'g', QLocale::FloatingPointShortest); }

// Zero gives no statement, so the new element keeps the datatype it was made with.
static QString datatypeStatement(const element* e) {
    return e->datatype ? QString("e->datatype=%1;\n").arg(e->datatype) : QString();
}

// All elements of a macro share pa. The resize comes first so that no points of a longer
// predecessor stay behind: after five points, a path with two starts with pa.resize(2).
static QString pointStatements(const pointArray& points) {
    QString text = QString("pa.resize(%1);\n").arg(points.size());
    for (qsizetype i = 0; i < points.size(); ++i)
        text += "pa.set(" + QString::number(i) + "," + layoutDesign::str(points.at(i)) + ");\n";
    return text;
}

// Angle 0, no mirroring and scale 1 give no text, so the target has to start from these values.
// Numbers are written in the shortest form that reads back as the same double.
QString transStatements(const strans& t) {
    QString text;
    if (t.getAngle() != 0) text += "e->rotate(" + number(t.getAngle()) + ");\n";
    if (t.getMirror_x()) text += "e->setMirrorx();\n";
    if (t.getScale() != 1) text += "e->scale(" + number(t.getScale()) + ");\n";
    return text;
}

QString box::getMacroDump() {
    const QRect r = rectangle::between(rect->topLeft(), rect->bottomRight());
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
    return "p.set(" + layoutDesign::str(pos) + ");\ne=c->addText(" + QString::number(layerNum) + ",p," +
           macroLiteral(name) + ");\n" + datatypeStatement(this) +
           QString("e->setWidth(%1);\ne->setPresentation(%2);\n").arg(width).arg(presentation) + transStatements(trans);
}

// The cell is looked up when the macro runs; without it nothing is placed.
static QString whenCellExists(const reference& r, const QString& placing) {
    // A reference that has no cell leaves nothing in the dump.
    if (!r.refCell) return {};
    // The turning stays inside the braces: without the cell, e would still be the element made
    // before, and that one would be turned.
    return "cr=layout->drawing->findCell(" + macroLiteral(r.refCell->cellName) + ");\nif (cr!=NULL) {\n" + placing +
           transStatements(r.trans) + "}\n";
}

QString cellref::getMacroDump() {
    return whenCellExists(*this, "p.set(" + layoutDesign::str(pos) + ");\ne=c->addCellref(cr,p);\n");
}

// The points are the position and the origins at index nx one way and ny the other: an array of 3
// by 2 passes pos, origin(3, 0) and origin(0, 2), together with both counts.
QString cellrefArray::getMacroDump() {
    return whenCellExists(*this, pointStatements({pos, origin(nx, 0), origin(0, ny)}) +
                                     QString("e=c->addCellrefArray(cr,pa,%1,%2);\n").arg(nx).arg(ny));
}

QString valueStatements(const layoutDesign& design, element* e) {
    QString text = "e->setPoints(points); ";
    const auto call = [&text](const char* name, const QString& value) {
        text += "e->" + QLatin1String(name) + '(' + value + "); ";
    };
    // An element that places a cell gets the cell, looked up by name when the macro runs; the
    // others get layer and datatype instead.
    if (e->depend())
        call("setCellRef", "razive->drawing->findCell(" + macroLiteral(e->depend()->cellName) + ')');
    else
        text += "e->layerNum=" + macroLayer(design, e->layerNum) + QString("; e->datatype=%1; ").arg(e->datatype);
    if (e->isCellrefArray()) {
        call("setNx", QString::number(e->getNx()));
        call("setNy", QString::number(e->getNy()));
    }
    if (e->isPath()) call("setCap", QString::number(e->getCap()));
    if (e->isPath() || e->isText()) call("setWidth", QString::number(e->getWidth()));
    if (const txt* t = e->getText()) {
        call("setName", macroLiteral(t->name));
        call("setPresentation", QString::number(t->presentation));
    }
    // The element may be turned already, and transStatements() leaves out whatever is at its
    // default. A fresh strans therefore clears the old turning first.
    if (!e->isShape()) text += "strans t; e->setTrans(t); " + transStatements(e->getTrans());
    return text;
}

// Each new element comes to lie in front of the others.
QString addingStatement(const layoutDesign& design, const QString& target, const elementList* first,
                        const elementList* end) {
    QStringList texts;
    elementStatements statementsOf(design);
    // Prepending turns the order round: for A, B, C the macro adds C, then B, then A, and the cell
    // again begins with A.
    for (const elementList* n = first; n != end; n = n->nextElement)
        texts.prepend(statementsOf(n->thisElement) + (n->thisElement->select ? "e->select=true;\n" : ""));
    return "{element *e; point p; pointArray pa; cell *cr; cell *c=" + target + ";\n" + texts.join("") + "}";
}

QString cell::getMacroDump() {
    QString text;
    for (element* e : elements())
        if (e->select) text += e->getMacroDump() + "\n";
    saved = true;
    return text;
}

fileResult filegeneral::saveDump(QString fileName, layoutDesign* design) {
    return exportDesign(tr("Generate Dump Macro"), fileName, design, asShown, [&](errorreport&) {
        cell* c = design->currentCell;
        // Both names stand in header lines, so oneLine() keeps a line break in them from ending
        // the header early.
        const QString text = "#!/usr/bin/razive\n#name=dump macro file: " + oneLine(fileName.section('/', -1)) +
                             "\n#help=dump of selected shapes in cell " + oneLine(c->cellName) +
                             "\n\n\nint main(){\nelement *e;\npoint p;\npointArray pa;\ncell *cr;"
                             "cell *c=layout->drawing->currentCell;\n"
                             "if (c==NULL) {c=layout->drawing->addCell()->thisCell;}\n\n" +
                             c->getMacroDump() + "razive->drawing->scaleFull();\n}\n";
        fileWrite file(fileName);
        if (!file.open()) throw fileFailure(tr("Can not open File."));
        file.writeByteArray(text.toUtf8());
        // Closing can fail as well, and then the export fails with the reason that the file gives.
        if (!file.close()) throw fileFailure(file.failure());
    });
}
