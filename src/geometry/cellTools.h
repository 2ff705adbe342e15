#pragma once

#include <QList>
#include <QMap>
#include <QRect>

class cell;

// The base of tools that work on temporary cells of their own.
class cellTools {
 public:
    cellTools() = default;
    cellTools(const cellTools&) = delete;
    cellTools& operator=(const cellTools&) = delete;
    virtual ~cellTools();

    // Copies the references, or the shapes of one layer, of a cell into another. Tools narrow them to their region.
    virtual void moveCellRefs(cell* source, cell* target);
    virtual void moveLayer(int layer, cell* source, cell* target);

    cell* getWorkCell();  // a new empty cell, owned by the tool
    void removeWorkCell(cell* c);
    void clearCells();
    // A new work cell with the shapes of a region (top() its largest y) of the hierarchy, cut at the border. The lower
    // left corner of the region is its origin, so that equal shapes are cut alike wherever they lie.
    cell* flattCroped(cell* source, QRect region);
    void makeHierarchie(cell* c);  // splits a large cell into quadrant cells placed by references

 protected:
    QList<cell*> workCells;
    QMap<cell*, cell*> copies;
};
