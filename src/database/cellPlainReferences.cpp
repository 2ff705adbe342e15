#include "database/cellEditing.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "design/layoutDesign.h"

#include <cmath>

// Formats and tools that know only quarter turns, or no scale, get designs in which every reference is that plain. What
// a reference may not do is done to the contents instead, in a cell generated for it.
namespace {

using generatedCells = QHash<QString, cell*>;

struct change {
    const char* key;                           // between the cell's name and the value; can't occur in a design
    const char* suffix;                        // of the generated cell
    double (*excess)(const strans&);           // the forbidden part of a placement; NaN when it is plain
    void (*apply)(cellref* r, double value);   // places contents with that part
    void (*remove)(cellref* r, double value);  // takes that part from a placement
};

double partOfQuarterTurn(const strans& t) {
    double angle = t.angle;
    while (angle > 89.9999) angle -= 90;
    return angle > 0.0001 ? angle : std::nan("");
}

const change turn = {
    "~mwspcialcode-#~@",
    "_rotated_",
    partOfQuarterTurn,
    [](cellref* r, double angle) { r->trans.edit().rotate(-angle); },
    [](cellref* r, double angle) {
        r->trans.edit().rotate(r->trans->mirror_x ? -angle : angle);
        r->trans.edit().angle = std::round(r->trans->angle / 90) * 90;  // no trace of the subtraction
    },
};

const change scale = {
    "~mwspcialcode2-#~@",
    "_scaled_",
    [](const strans& t) { return t.magnification == 1 || t.magnification == 0 ? std::nan("") : t.magnification; },
    [](cellref* r, double factor) { r->trans.edit().scale(factor); },
    [](cellref* r, double factor) {
        r->trans.edit().scale(1 / factor);
        r->trans.edit().magnification = 1;
    },
};

QString freeName(layoutDesign* design, const QString& base) {
    QString name = base;
    for (int k = 1; design->existCellname(name); k++) name = base + '-' + QString::number(k);
    return name;
}

// A new cell with the contents of c, turned or scaled.
cell* generate(const change& how, cell* c, double value, const QString& name, layoutDesign* design) {
    cell* generated = design->addCell()->thisCell;
    generated->cellName = name;
    how.apply(generated->addCellref(c, QPoint(0, 0)), value);
    for (element* e : generated->elements()) e->select = true;
    generated->flatSelect();
    generated->deselectAll();
    return generated;
}

void makePlain(const change& how, cell* c, generatedCells& table, layoutDesign* design) {
    for (element* e : c->elements()) {
        cellref* r = e->getCellref();
        const double value = r && r->refCell ? how.excess(r->trans) : std::nan("");
        if (std::isnan(value)) continue;
        const QString text = QString::number(value, 'g', 6);
        // Two cells can have one name.
        const QString key = QString::number(quintptr(r->refCell.get()), 16) + how.key + text;
        cell* replacement = table.value(key);
        if (!replacement) {
            const QString name = freeName(design, r->refCell->cellName + how.suffix + text);
            replacement = generate(how, r->refCell, value, name, design);
            table.insert(key, replacement);
            makePlain(how, replacement, table, design);
        }
        r->refCell = replacement;
        how.remove(r, value);
    }
}

}  // namespace

void cell::removeNotOrthogonalCellref(QHash<QString, cell*> table, layoutDesign* design) {
    makePlain(turn, this, table, design);
}

void cell::removeScaledCellref(QHash<QString, cell*> table, layoutDesign* design) {
    makePlain(scale, this, table, design);
}
