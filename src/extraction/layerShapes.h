#pragma once

#include "geometry/boxIndex.h"

#include <QStringList>

#include <memory>
#include <optional>
#include <vector>

class arrayNodes;
class cell;
class element;

// The shapes on a layer of a cell and of all that it places, as polygons in the cell's coordinates. They keep the order
// in which an elementIterator finds them.
class layerShapes {
 public:
    layerShapes(cell* top, int layer, const arrayNodes& arrays);
    ~layerShapes();

    std::vector<int> near(element* e) const;         // whose extent touches its extent
    std::vector<int> allTouching(element* e) const;  // or overlapping it
    int touching(element* e) const;                  // the first of them; -1 for none
    int count() const { return int(shapes.size()); }
    element* operator[](int i) const { return shapes[i].get(); }
    QString node(int i) const { return nodes[i]; }  // of the connections
    struct placedNode {
        cell* in;  // where it ends,
        int number;
        bool operator==(const placedNode&) const = default;
    };
    placedNode endOfNode(int i) const { return {ends[i], nodes[i].section('-', -1).toInt()}; }

 private:
    std::vector<std::unique_ptr<element>> shapes;
    QStringList nodes;
    std::vector<cell*> ends;
    std::optional<boxIndex> places;
};
