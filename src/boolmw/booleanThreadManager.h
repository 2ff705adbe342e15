#pragma once

#include "geometry/extent.h"

#include <QList>
#include <QObject>
#include <QRect>
#include <QString>

#include <cstddef>
#include <vector>

class cell;
class layerCells;
class shapeChain;
struct tileOperation;

// What becomes of results that touch the edge of a tile. With frameMergeFitting they are joined as long as a polygon
// has no more points than files may hold.
enum frameBorder { frameMergeSmall, frameMergeAll, frameNoMerge, frameMergeFitting };

// Combines whole layers of a hierarchy, cut into tiles that all processors work on. Blocks until the result is in its
// cell.
class booleanThreadManager : public QObject {
    Q_OBJECT

 public:
    booleanThreadManager();
    ~booleanThreadManager() override;

    void setSource(cell* c, int layerA, int layerB);  // resets the sources 3 to 5
    void setSource2(int layer) { source2 = layer; }
    void setSource3(int layer) { source3 = layer; }
    void setSource4(int layer) { source4 = layer; }
    void setSource5(int layer) { source5 = layer; }
    void setParameter1(int distance) { parameter1 = distance; }
    void setDest(cell* c, int layer);
    void setFrame(int nx, int ny, frameBorder edges);  // 0 or less chooses the number of tiles
    void setRegion(QRect r);                           // top() the largest y
    void setInternalMarge(int m) { marge = m; }        // of the engines

    // From more placed shapes on, a few tiles at a time have theirs in memory.
    std::size_t shapesAtOnce = 4000000;

    // The names are those of tileOperation. Its progress is told by showMessage; nothing is when there is no shape.
    // When the user ends the worker that calls, there is no result. Nor is there one that memory can't hold.
    void doOperation(QString name);
    void doMerge() { doOperation(QStringLiteral("A merge")); }
    bool failed() const { return broken; }             // whether a part of the last result is missing
    bool memoryRanOut() const { return outOfMemory; }  // that is why all of it is

 signals:
    void showMessage(QString text);

 private:
    shapeChain combine(const tileOperation& operation, std::vector<layerCells>& sources, frameBorder edges, bool tell);

    int source1 = -1, source2 = -1, source3 = -1, source4 = -1, source5 = -1;
    int parameter1 = 0;
    int marge = 200;
    cell* sourceCell = nullptr;
    int destLayer = 0;
    cell* destCell = nullptr;
    int frameNx = -1, frameNy = -1;
    frameBorder border = frameMergeSmall;
    QRect region;
    bool wholeCell = true;
    bool broken = false, outOfMemory = false;
};
