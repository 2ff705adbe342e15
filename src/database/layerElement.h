#pragma once

#include "database/element.h"

// An element that lies on a layer: boxes, paths, polygons and texts, but no references. Their common rules of selection
// stand here; a kind says where its points are.
class layerElement : public element {
 public:
    using element::useLayer;
    bool useLayer(int layer) override { return layerNum == layer; }
    void useLayer(QBitArray* used) override;

    void fSelect(QRect r) override;
    void fAllSelect(QRect r) override;
    void fDeselect(QRect r) override;
    void fAllDeselect(QRect r) override;
    void selectAll() override;
    void selectVisible() override;
    void deselectAll() override;
    void selectLayer(int layer) override;
    void deselectLayer(int layer) override;

    // What follows the property dialog of a node's element, by its result: 1 accepted, 2 delete, 3 and more the kind's
    // conversions, which go behind the node. True when the caller has to delete the element.
    bool propertiesDone(elementList* node, int result);

    void paintNode(int node, raziveImagePainter* painter) override;
    void saveSelect(QDataStream* stream) override;

 protected:
    virtual bool convertBehind(elementList* node, int result) = 0;  // false when it doesn't apply
    virtual bool somePointIn(QRect r) const = 0;
    virtual bool everyPointIn(QRect r) const = 0;
    virtual void clearPoints() {}  // takes the selection from all single points

    // Gives a new element this one's layer, datatype and properties.
    template <typename kind>
    kind* takeOver(kind* e) const {
        e->layerNum = layerNum;
        e->datatype = datatype;
        e->properties = properties;
        return e;
    }
    // findEdge's rule which of the edges in the window is the best.
    static void offerEdge(QPoint a, QPoint b, char direction, int place, int* best);

    bool selectable() const;  // the layer is shown and not locked
    void setSelected(bool on) {
        if (select != on) select = on;  // memory that stays as it is needn't be written back
        clearPoints();
    }
};
