#pragma once

#include "geometry/segment.h"
#include "geometry/strans.h"

#include <QList>
#include <QPoint>
#include <QRect>
#include <QString>

#include <optional>
#include <vector>

class arrayNodes;
class cell;
class element;
class elementList;

// Where a walk stands in one cell.
struct classHierachieIterator {
    elementList* position = nullptr;  // null past the end of the cell's list
    strans trans;                     // places this cell in the top cell
    int arrayX = 0;                   // the member of an array that is being visited
    int arrayY = 0;
    int lastX = 0;  // of the members in this row, and of the rows, that are worth a visit
    int lastY = 0;
    bool inArray = false;
    int savedLayer = 0;
};

// Walks every shape of a cell's hierarchy. Each one is handed out as a copy that stands in the top cell's coordinates;
// the iterator owns the copy. The design must not change while a walk is on its way; several walks may read it at once.
class elementIterator {
 public:
    // The region kinds arise from the others by setRegion. The node kinds walk what belongs to one node of the netlist.
    enum iteratorType {
        iterateLayer,
        iterateLayerRegion,
        iterateAll,
        iterateAllRegion,
        iterateNode,
        iterateNodeRegion
    };

    elementIterator(cell* top, iteratorType kind, int layerOrNode = 0);
    elementIterator(const elementIterator& other);  // stands where the other stands, without its current element
    elementIterator& operator=(const elementIterator&) = delete;
    ~elementIterator();

    bool next();  // false, and no current element, at the end
    void setRegion(QPoint a, QPoint b, bool replace);
    void setRegion(QRect corners, bool replace);
    void setLine(const segment& through);  // what may lie on it
    void setLayer(int layerOrNode);
    void clear();
    void toPolygon();                // a text stays a text
    void copyElement(cell* target);  // adds a copy of the current element to the target

    elementList* getOriginal();           // the node, in its own cell, that the current element was copied from
    int getLevel() const;                 // how many references lie between the top cell and the current element
    element* getTopRef();                 // the top cell's reference that led here; null at level 0
    elementList* getUpper();              // the innermost reference that led here; null at level 0
    QList<elementList*> getPath() const;  // all references that led here, the outermost first
    // The node's number in the top cell. Where it ends in a placed cell, also the references that lead there.
    QString getNode(const arrayNodes& arrays);

    element* currentElement = nullptr;

 private:
    bool process();
    bool enters(element* e);
    bool firstMember();
    bool nextMember();
    bool startRow();
    bool isOnPath(cell* c) const;
    void levelDown();
    void levelUp();
    bool accepts(element* e) const;
    bool inRegion(const QRect& box) const;

    iteratorType type;
    cell* topCell;
    int layer;
    classHierachieIterator level;
    QRect region;
    std::optional<segment> line;  // through it
    bool firstCall = true;
    std::vector<classHierachieIterator> stack;
};
