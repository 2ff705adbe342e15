#pragma once

#include "database/elementCount.h"
#include "design/longWork.h"

#include <QLabel>
#include <QWidget>

#include <array>

class razive;

// The selection counter of the status bar: points, paths, boxes, polygons, cell references, arrays and texts of the
// current cell. Commands ask it whether something suitable is selected.
class selectwidget : public QWidget {
    Q_OBJECT

 public:
    selectwidget(razive* owner, QWidget* parent, const char* name);

    void setSize(int width);                            // of each count
    int getSelectedAreaShapes();                        // boxes and polygons
    bool manySelected(int many = longWork::selection);  // so that a change of them may take long

 public slots:
    void setSelect(elementCount count);
    void reset();
    void setSmall();
    void setNormal();
    void setWide();
    void setExtraWide();
    void setOff();
    bool pointSelected();
    bool shapesSelected();
    bool singleShapesSelected();
    bool elementSelected();
    bool cellrefSelected();
    bool onlyWholeSelected();  // something, and no single points

 protected:
    void mousePressEvent(QMouseEvent* e) override;
    void enterEvent(QEnterEvent* e) override;
    void contextMenuEvent(QContextMenuEvent* e) override;

 private:
    enum kind { points, paths, boxes, polygons, cellrefs, arrays, texts, kinds };
    bool none(kind k) const { return !selected[k]; }

    razive* owner;
    std::array<int, kinds> selected = {};
    QLabel* icons[kinds];
    QLabel* counts[kinds];
    int countWidth = 0;  // as asked for; 0: off
};
