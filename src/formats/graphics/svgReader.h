#pragma once

#include "fileio/copyBudget.h"
#include "fileio/loadProgress.h"
#include "formats/graphics/svgGeometry.h"
#include "geometry/strans.h"

#include <QHash>
#include <QSet>
#include <QString>
#include <QXmlStreamReader>

#include <functional>
#include <vector>

class cell;
class designAside;
class element;
class errorreport;
class layoutDesign;

// Reads one SVG document into the design's list of cells. What it draws lands, flat, in one cell; an element that a
// "use" names has its content in a cell of its own as well, which is placed there.
class svgReader {
 public:
    svgReader(const QByteArray& text, layoutDesign* design, designAside* aside, errorreport* report);

    void run();  // throws a fileFailure when the document has a fault; what stands before it is read

 private:
    // A cell that takes what is being read, and how the picture lies in it at this place of the document.
    struct drawnCell {
        cell* into;
        affine map;
    };
    struct group {
        std::vector<drawnCell> outside;  // as it was around the group
        bool hidden;
        QHash<QString, QString> looks;
    };
    struct placement {  // a "use", bound when all cells are known
        QString id;
        cell* into;
        affine map;
        QRectF room;  // that a symbol with its own coordinates gets
    };
    struct symbol {
        QString viewBox, aspect;
    };

    void findUses(const QByteArray& text);
    QSizeF pageSize() const;
    void takeStart();
    void transform();
    void openGroup();
    void closeGroup();
    void skip(bool quiet);
    void takeTitle();
    void takeStyleSheet();
    void passLooksOn();  // what the element at hand says about them
    void openCell();     // of the element at hand, when a "use" names it
    void takeUse();
    QRectF room();  // of the element at hand; by itself it is as large as the page
    void reportMissing(const QString& id);
    void bindUses();

    bool takeShape();
    void takeRect();
    void takeEllipse(double rx, double ry);
    void takeLine();
    void takePoints(bool isPolygon);
    void takePath();
    void takeText();

    void draw(const std::function<element*(const drawnCell&)>& make);
    void drawFilled(const std::vector<std::vector<QPointF>>& outlines);
    void drawWire(const std::vector<QPointF>& points);
    QPoint toLayout(QPointF p);
    pointArray toLayout(const std::vector<QPointF>& points, const affine& map);
    strans placementOf(const affine& map, QPointF* factors = nullptr);

    QString attribute(const char* name) const { return attributes.value(QLatin1String(name)).toString(); }
    QString style(const char* property) const;
    QString look(const char* property) const;
    double length(const char* name);
    double lengthOf(const QString& text);
    double textLength(const char* name, double fontSize);
    double strokeWidth();
    int lineCap() const;
    bool fillsEvenOdd() const;
    int layer(bool isWire = false);
    int layerOf(const QString& color);

    QXmlStreamReader xml;
    QXmlStreamAttributes attributes;  // of the element at hand
    layoutDesign* design;
    designAside* aside;
    errorreport* report;
    loadProgress progress;
    copyBudget budget;
    const bool isOwn;  // its root tells viewers how to show what has no width or size

    cell* top = nullptr;
    std::vector<drawnCell> drawn;  // the top cell first
    std::vector<group> groups;
    bool hidden = false;            // within definitions: the top cell takes nothing
    QHash<QString, QString> looks;  // that the groups around give to what says nothing itself
    QSet<QString> usedIds;
    QHash<QString, cell*> cells;
    QHash<QString, symbol> symbols;  // by the names of their cells
    QSizeF page;
    std::vector<placement> uses;
    QHash<QString, int> layerOfColor;
    bool outOfRange = false;
};
