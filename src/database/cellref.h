/*
 * The element for one placement: pos says where the cell lies, trans how its contents are turned,
 * mirrored and scaled. It fills in the virtual methods through which a cell draws, saves, compares
 * and flattens its elements without knowing their kind.
 */
#pragma once

#include "database/reference.h"

// Places a cell once.
class cellref : public reference {
 public:
    cellref() = default;
    cellref(cell* c, QPoint p) : reference(c, p) {}

    bool isCellref() const override { return true; }
    cellref* getCellref() override { return this; }
    // The copy keeps the cell, place and transformation, but starts without a name.
    element* copy() override {
        auto* e = new cellref(*this);
        e->name = QString();
        return e;
    }
    QString elementName() override;
    bool showProperties(elementList* node, drawingField* drawing, bool) override;
    // What follows the property dialog, by its result: 2 delete, 3 flatten, 4 make it an array, which lies behind it
    // then.
    bool propertiesDone(elementList* node, int result);
    void countSelect(elementCount* count) override;

    pointArray getPoints() override { return {pos}; }
    // Takes the first point and ignores the rest; an empty array leaves the place unchanged.
    void setPoints(pointArray points) override;
    void map(strans t) override;
    using element::resize;
    // The using declaration keeps the other overloads visible, which this override would otherwise
    // hide.
    void resize(double factor) override;  // moves it only
    bool pointInsideElement(QPoint p) override;

    // Equal when they place the same cell in the same way; % leaves the position out.
    friend bool operator==(const cellref& a, const cellref& b);
    friend bool operator%(const cellref& a, const cellref& b);
    // Placements that compare equal must hash alike, so a change to the comparison needs the same
    // change here and in cellrefArray.
    unsigned int hash() override;
    unsigned int hashStructure() override;
    bool identical(element* e) override;
    bool identicalStructure(element* e) override;

    elementList* flatSelect() override;
    elementList* flatLayer(int layer) override;
    elementList* flatSelectedElements() override;

    void paint(raziveImagePainter* painter) override;
    void paintSelect(raziveImagePainter* painter) override;
    void paintSelected(raziveImagePainter* painter) override;
    void paintNode(int node, raziveImagePainter* painter) override;
    void paintHighlighted(QPainter* painter, strans view) override;
    void paintHighlighted(QPainter* painter, strans view, QPoint p) override;

    void saveGDS(gds* file) override;
    void saveOASIS(oasis* file) override;
    void saveCIF(cif* file) override;
    void saveSOURCE(source* file) override;
    void saveDXF(dxf* file) override;
    void saveDXF3d(dxf3d* file) override;
    void saveSVG(svg* file) override;
    void saveEPS(eps* file) override;
    int saveEPSCount() override;
    QString getMacroDump() override;
    void save(QDataStream* stream) override;

    // A lattice of one column and one row with zero steps, so callers can treat references and
    // arrays alike.
    lattice places() const override { return {pos, {}, {}, 1, 1}; }
};
