#pragma once

#include "fileio/copyBudget.h"
#include "fileio/loadProgress.h"
#include "fileio/textValues.h"
#include "formats/graphics/dxfBlockLayers.h"
#include "formats/graphics/dxfPairs.h"
#include "formats/mask/loadWorkers.h"
#include "formats/mask/namedLayers.h"
#include "formats/mask/stretchedReferences.h"
#include "geometry/pointArray.h"
#include "geometry/rounding.h"
#include "geometry/strans.h"

#include <QHash>
#include <QPoint>
#include <QPointF>

#include <cmath>
#include <map>
#include <span>
#include <utility>
#include <vector>

class cell;
class cellList;
class designAside;
class element;
class errorreport;
class layoutDesign;
class reference;

struct dxfGroup {
    int code;
    double value;
};
using dxfGroups = std::span<const dxfGroup>;

// Reads one DXF text into the design's list of cells. The pairs of a record gather in the values below; the next record
// turns them into an element.
class dxfReader {
 public:
    dxfReader(QByteArrayView text, layoutDesign* design, errorreport* report, designAside* aside);

    // Throws a fileFailure when this is no DXF or not all of it; what was read stands.
    void run();
    cell* shown = nullptr;  // afterwards: the cell of the drawing itself

 private:
    enum class kind {
        none,
        block,
        insert,
        dimension,
        text,
        mtext,
        attribute,
        line,
        polyline,
        vertex,
        lwpolyline,
        circle,
        arc,
        solid,
        point,
        ellipse,
        spline,
        hatch
    };

    // --- sections and layers (dxfReader.cpp)
    void takeRecord();
    void takeGroup();
    void takeCoordinate();
    void takeSize();
    void takeSection();
    void skipSection();
    const char* otherUnit() const;  // that the file states; null: it is the one that counts
    void reportUnit(const char* stated) const;
    void readTables();
    void readLayerTable();
    void takeLayer(QByteArrayView name);
    bool namesBlock() const { return entity == kind::block || entity == kind::insert || entity == kind::dimension; }
    void countUnused();
    void reportUnused();
    void reportSolid(const QString& record);

    // --- shapes and texts (dxfEntities.cpp)
    void begin(kind k);
    void finishEntity();
    void finishVertex();
    void finishPolyline();
    void finishLwpolyline();
    void finishArc();
    void finishSolid();
    void finishText();
    void takeAlignment();
    void takeLwVertex();
    void addOutline(bool filled);
    void reportWidths();
    void setCorner(int number, bool isY);
    void addPolygon();
    static pointArray arc(QPointF center, double radius, double from, double to);
    cell* target();

    // --- ellipses, splines and hatches (dxfCurves.cpp)
    bool isCurve() const { return entity == kind::ellipse || entity == kind::spline || entity == kind::hatch; }
    void finishEllipse();
    void finishSpline();
    void finishHatch();
    void reportUnusable();
    std::vector<QPointF> places(dxfGroups groups, int code);
    pointArray ellipse(dxfGroups groups, double from, double to);
    pointArray spline(dxfGroups groups, int degree, int weightCode, bool isClosed);
    pointArray vertexRing(dxfGroups path);
    pointArray edge(dxfGroups groups);
    void addCurve(const pointArray& line, bool isClosed);

    // --- blocks and what places them (dxfInserts.cpp)
    void finishBlock();
    void leaveBlock();
    void finishInsert();
    void place(const strans& t, QPointF columnStep, QPointF rowStep);
    void keep(reference* e, const strans& t);
    void bindReferences();
    void deleteSpaces();

    int length(double drawn);
    int length() { return length(numberIn(pairs.value)); }
    double exactLength() const;
    QPoint mirrored(QPoint p) const { return v.isMirrored ? QPoint(saturate(-std::int64_t(p.x())), p.y()) : p; }

    dxfPairs pairs;
    layoutDesign* design;
    errorreport* report;
    designAside* const aside;
    double unit;         // drawing units in a database unit
    int statedUnit = 0;  // the number that the file gives its own
    loadProgress progress;
    loadWorkers workers{Qt::OddEvenFill};
    copyBudget budget;
    bool ended = false;  // by the record for it
    bool insideSection = false;
    bool entitiesRead = false;  // all of them
    bool inEntities = false, inBlocks = false;
    qint64 outOfRange = 0;   // lengths beyond 32 bits
    bool isReduced = false;  // a length between two database units
    struct unusedCode {
        QString detail;
        int count = 0;
    };
    std::map<int, unusedCode> unused;

    namedLayers fileLayers;
    QByteArrayView lastLayer;  // the name behind `layer`: every vertex repeats it
    int layer = 1;

    // The record that is being read, and the one that owns it: a polyline its vertices.
    kind entity = kind::none;
    kind owner = kind::none;
    struct values {
        QPoint point1, point2;
        QByteArray textBefore;  // all but the end of a long text
        QByteArrayView text;    // or the name of a block
        QByteArrayView layer;   // that a block is inserted on
        int width = 0;
        double thinnest = HUGE_VAL, widest = 0;  // places of a polyline, in drawing units
        int radius = 0;
        QPointF arcCenter;  // not rounded
        double arcRadius = 0;
        double angle = 0, angle2 = 0;
        double scaleX = 1, scaleY = 1;
        QPointF step;  // from column to column, from row to row
        int columns = 1, rows = 1;
        int alignment = 8;  // as txt::presentation
        bool hasAlignX = false, hasAlignY = false;
        double bulge = 0, previousBulge = 0;
        bool closed = false;
        int vertexFlags = 0;
        bool afterFrame = false;  // the vertex before only shapes a spline
        bool isMirrored = false;  // drawn from behind: x runs the other way
    } v;
    pointArray points;
    std::vector<dxfGroup> groups;  // of a curve or a hatch, where a code means something else each time

    cell* targetCell = nullptr;
    QPoint base;  // of the block that targetCell is
    QHash<QByteArrayView, cell*> blocks;
    std::vector<std::pair<reference*, QByteArrayView>> placedBefore;  // the block that they name
    dxfBlockLayers blockLayers;
    stretchedReferences stretched;
};
