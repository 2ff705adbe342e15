/*
 * Declares an element made of a point and a string. Whole and partial selection, the rectangle
 * tests and the extents come down to pos, while mirroring, turning and scaling go into trans and
 * leave the point alone. map() and resize() change both.
 */
#pragma once

#include "database/layerElement.h"

class textRender;

// A label at a point. It is selected, moved and measured by that point alone, not by its letters.
class txt : public layerElement {
 public:
    txt();
    txt(int layer, QPoint p, QString text);

    // The fields are wrapped in noted, so they are assigned as a whole or, like trans, changed in
    // place through edit().
    noted<QString> name;
    noted<QPoint> pos;
    noted<strans> trans;
    noted<int> width;            // height of the letters; negative: in pixels, 0: the default
    noted<int> presentation{0};  // bits 0 and 1: left, centre, right; bits 2 and 3: top, middle, bottom

    static textRender render;  // turns texts into polygons; convertText takes turns on it

    bool isText() const override { return true; }
    txt* getText() override { return this; }
    // The caller gets a new object, which starts unselected even if this one is selected.
    element* copy() override {
        auto* e = new txt(*this);
        e->select = false;
        return e;
    }
    void setName(QString text) override { name = text; }
    QString getName() override { return name; }
    bool replaceText(QString from, QString to) override;
    void setWidth(int w) override { width = w; }
    int getWidth() override { return width; }
    // Hands out the width as it stands, so a caller may get 0 or a negative number of pixels.
    virtual int minSize() { return width; }
    void setPresentation(int code) override { presentation = code; }
    // Replaces the transformation and leaves pos alone, unlike map(), which moves the point as
    // well.
    void setTrans(strans t) override { trans = t; }
    strans getTrans() override { return trans; }
    void setMirrorx() override { trans.edit().setMirror_x(); }
    void clearMirrorx() override { trans.edit().clearMirror_x(); }
    void toggleMirrorx() override { trans.edit().toggleMirror_x(); }
    // The sign turns round on the way: rotate(90) turns trans by -90.
    void rotate(double a) override { trans.edit().rotate(-a); }
    void scale(double factor) override { trans.edit().scale(factor); }

    // A single point can't lie partly in a rectangle, so selecting by part is the same as
    // selecting the whole.
    void pSelect(QRect r) override { fSelect(r); }
    void pDeselect(QRect r) override { fDeselect(r); }
    void invertSelect() override;
    void countSelect(elementCount* count) override;

    using element::maximum;
    using element::maximumSelect;
    using element::minimum;
    using element::minimumSelect;
    // Overriding one overload hides the others of that name in element, and the using lines above
    // bring them back for callers that have a txt.
    void minimum(QPoint* p) override;
    void maximum(QPoint* p) override;
    void minimumSelect(QPoint* p) override;
    void maximumSelect(QPoint* p) override;
    // A point on its own decides, so letters that reach into the rectangle don't count.
    bool inRect(QRect r) override { return pointInRect(pos, r); }

    pointArray getPoints() override;
    void setPoints(pointArray list) override;
    void move(QPoint d) override;
    void moveSelect(QPoint d) override;
    void map(strans t) override;
    void mapSelect(strans t) override;
    using element::resize;
    // Scales the position and the letters, whereas scale() changes the letters only.
    void resize(double factor) override;
    void clean() override;
    // A text without any letters doesn't count as correct, wherever it stands.
    bool correct() override { return !name->isEmpty(); }
    void roundSelect(int grid) override;
    elementList* convertText() override;

    double nearestDistance(QPoint p) override;
    // Tells in found which point was nearest. That is pos, and it is set only if the layer is
    // visible.
    double nearestDistance(QPoint p, QPoint* found) const override;
    double nearestDistance(element* other) override;
    bool pointOnLayer(QPoint p, int layer) override;

    using element::identical;
    unsigned int hash() override;
    unsigned int hashStructure() override;
    bool identical(element* other) override;
    bool identicalStructure(element* other) override;

    QString elementName() override;
    bool showProperties(elementList* node, drawingField* field, bool plain) override;

    void paint(raziveImagePainter* painter) override;
    void paintSelect(raziveImagePainter* painter) override;
    void paintSelected(raziveImagePainter* painter) override;
    void paintInfo(QPoint* min, QPoint* max, unsigned long long* count) const override;
    void paintHighlighted(QPainter* painter, strans view) override;
    void paintHighlighted(QPainter* painter, strans view, QPoint point) override;

    void saveGDS(gds* file) override;
    void saveOASIS(oasis* file) override;
    void saveCIF(cif* file) override;
    void saveSOURCE(source* file) override;
    void saveDXF(dxf* file) override;
    void saveSVG(svg* file) override;
    void saveEPS(eps* file) override;
    int saveEPSCount() override;
    void saveODB(odb* file) override;
    QString getMacroDump() override;
    void save(QDataStream* stream) override;

 protected:
    bool convertBehind(elementList* node, int result) override;
    // With one point, some and every ask the same, so both give the same answer.
    bool somePointIn(QRect r) const override { return pointInRect(pos, r); }
    bool everyPointIn(QRect r) const override { return pointInRect(pos, r); }
};

bool operator==(const txt& a, const txt& b);
bool operator%(const txt& a, const txt& b);  // the same text, wherever it stands
