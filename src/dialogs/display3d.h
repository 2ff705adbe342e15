#pragma once

#include <QBrush>
#include <QList>
#include <QWidget>

// A layer of the stack other than the current one. Levels are database units.
struct display3dData {
    int levelUpper = 0;
    int level = 0;
    QBrush brush;
    int column = 0;  // from 1
    int layer = 0;
};

// A cross-section of the layer stack. The current layer stands in the left column, where its edges can be dragged; the
// others stand in as few columns as let none of them overlap.
class display3d : public QWidget {
    Q_OBJECT

 public:
    explicit display3d(QWidget* parent);

    void clear();
    void setCurrent(int bottom, int thickness, const QBrush& fill, const QString& name);
    void addLayer(int layer, int bottom, int thickness, const QBrush& fill);

 signals:
    void selectLayer(int layer);  // another one was clicked
    void setupChange(int level, int thickness);

 protected:
    void mousePressEvent(QMouseEvent* e) override;
    void mouseReleaseEvent(QMouseEvent* e) override;
    void mouseMoveEvent(QMouseEvent* e) override;
    void paintEvent(QPaintEvent* e) override;

 private:
    int freeColumn(int bottom, int top) const;
    void include(int bottom, int top);
    void fitScale();
    int row(int height) const;
    int levelAt(double y) const;
    void paintBand(QPainter& painter, int left, int bottom, int top, const QBrush& fill, int gap) const;
    void paintTexts(QPainter& painter) const;

    QBrush brush;
    int levelUpper = 0;
    int level = 0;
    int columns = 0;
    QList<display3dData> stack;  // by layer number
    int lowestLevel = 0;         // the range that is shown always has level 0 in it
    int highestLevel = 0;
    QString label;
    int lastLevel = 0;  // under the pointer
    bool moveUpper = false;
    bool moveLevel = false;
    int columnWidth = 0;  // pixels
    int offset = 0;
    double scale = 0;  // pixels for a database unit; negative, as levels grow upward
};
