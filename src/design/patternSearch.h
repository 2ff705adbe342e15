#pragma once

#include "geometry/cellTools.h"

#include <QHash>
#include <QPoint>
#include <QSet>

#include <optional>

class layoutDesign;
class element;

// Finds the places at which the selected pattern occurs in the current cell, also within its references.
class patternSearch : public cellTools {
 public:
    explicit patternSearch(layoutDesign* d) : drawing(d) {}

    void doSearch();

 private:
    bool takePattern();
    void takeSearched();
    std::optional<int> indexPattern();
    void searchInTiles(int leastVotes);
    QHash<QPoint, int> search(QRect window);
    bool identicalPattern(QPoint translation);
    bool identicalLayer(cell* a, cell* b, int layer);
    static QRect setRect(QPoint a, QPoint b);

    layoutDesign* drawing;
    QPoint patternOrigin;
    QPoint patternSize;
    int markerLayer = 0;
    cell* patternCell = nullptr;
    cell* searchCell = nullptr;
    QList<QPoint> foundPlaces;
    QSet<QPoint> triedPlaces;  // each is compared once
    QMultiHash<unsigned int, element*> patternShapes;
};
