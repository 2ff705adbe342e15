/*
 * Finds repeats of the selected frame by voting and then by exact comparison. The frame is cut out
 * flat and its whole shapes are indexed by hash; what is searched moves to a work cell, which is
 * gone through in tiles. Shapes there vote for the translation that would bring a pattern shape
 * onto them, and places with enough votes are compared in full. The steps of doSearch() depend on
 * their order: takeSearched() deletes the selection that takePattern() reads.
 */
#include "design/patternSearch.h"

#include "boolmw/booleanHandler.h"
#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/element.h"
#include "database/elementIterator.h"
#include "design/layoutDesign.h"
#include "geometry/rectangle.h"
#include "geometry/rounding.h"
#include "layers/layers.h"

#include <set>

namespace {

// Shapes with more corners say more about a place: 5 points weigh 4, and a single point weighs
// nothing.
int weight(element* e) { return int(e->getPoints().size()) - 1; }

bool searched(element* e, int markerLayer) {
    // The range has to be tested before the number is used as an index.
    return e->layerNum >= 0 && e->layerNum < 1024 && e->layerNum != markerLayer && layers::num[e->layerNum].visible;
}

// What takes no part in the comparison leaves the work cell.
void keepSearched(cell* c, int markerLayer) {
    // The selection is turned into a list of what goes: searched elements are deselected, the
    // others selected and deleted.
    for (element* e : c->elements()) searched(e, markerLayer) ? e->deselectAll() : e->selectAll();
    c->deleteSelect();
}

}  // namespace

QRect patternSearch::setRect(QPoint a, QPoint b) { return rectangle::make(a.x(), a.y(), b.x(), b.y()); }

void patternSearch::doSearch() {
    if (!takePattern()) return;
    takeSearched();
    const std::optional<int> whole = indexPattern();
    if (!whole) return;
    try {
        // A tenth of the weight may be missing: of 45, 40 votes are enough, as 40.5 is cut off.
        // The full comparison decides afterwards.
        searchInTiles(int(*whole * 0.9));
    } catch (const workAborted&) {  // the frame's own place is known
    }
    for (QPoint place : foundPlaces)
        drawing->currentCell->addBox(setRect(place, place + patternSize), markerLayer)->selectAll();
}

// What lies in the selected frame. False: nothing is selected.
bool patternSearch::takePattern() {
    cell* design = drawing->currentCell;
    // The corners start the wrong way round, so with nothing selected `high` stays below `low`.
    QPoint low(std::numeric_limits<int>::max(), std::numeric_limits<int>::max());
    QPoint high(std::numeric_limits<int>::min(), std::numeric_limits<int>::min());
    design->minimumSelect(&low);
    design->maximumSelect(&high);
    if (high.x() < low.x()) return false;

    patternCell = flattCroped(design, setRect(low, high));
    patternOrigin = low;
    patternSize = high - low;
    foundPlaces.append(patternOrigin);
    // Counts as tried, so that the search, which meets the frame's own place again, doesn't add it
    // twice.
    triedPlaces.insert(patternOrigin);
    return true;
}

// Brings what the current cell shows into a work cell of its own. The selected frame goes.
void patternSearch::takeSearched() {
    cell* design = drawing->currentCell;
    searchCell = getWorkCell();
    for (element* e : design->elements())
        if (e->select) markerLayer = e->layerNum;
    std::set<int> handled;
    for (element* e : design->elements())
        if (!e->select && searched(e, markerLayer) && handled.insert(e->layerNum).second)
            moveLayer(e->layerNum, design, searchCell);
    design->deleteSelect();
    drawing->setModifyChanged();
    moveCellRefs(design, searchCell);
    makeHierarchie(searchCell);
}

// Keeps the whole shapes of the pattern by their looks, and adds up their weights. Nothing: it holds no shape.
std::optional<int> patternSearch::indexPattern() {
    keepSearched(patternCell, markerLayer);
    // Counted from the frame's lower corner. The edge itself is outside, since a shape that
    // touches it may have been cut there: in a frame of 100 by 100, a point at (0, 50) rules its
    // shape out.
    const auto inside = [&](QPoint p) {
        return 0 < p.x() && p.x() < patternSize.x() && 0 < p.y() && p.y() < patternSize.y();
    };
    std::optional<int> total;
    for (element* e : patternCell->elements()) {
        // An empty pattern gives no value, but one whose shapes are all cut gives 0. Then nothing
        // is indexed, nothing votes, and the frame's own place is the one result.
        if (!total) total = 0;
        const pointArray points = e->getPoints();
        if (!e->isText() && !std::all_of(points.begin() + 1, points.end(), inside)) continue;
        patternShapes.insert(e->hashStructure(), e);
        *total += weight(e);
    }
    return total;
}

// Keeps the places with enough votes at which the pattern really is.
void patternSearch::searchInTiles(int leastVotes) {
    QPoint low, high;
    unsigned long long count = 0;
    searchCell->paintInfoGet(&low, &high, &count);
    // Below 500000 the division gives 0 and there is one tile; 2000000 gives 4, hence 2 tiles each
    // way.
    const int tiles = std::max(1, int(std::sqrt(double(count / 500000))));
    const auto span = [tiles](int from, int to, int pattern) {
        // Tiles are at least 20 patterns wide, so that their margins stay small beside them. The
        // difference of two int coordinates may not fit into an int, hence 64 bits.
        return std::max<std::int64_t>((std::int64_t(to) - from) / tiles + 1, 20 * std::int64_t(pattern));
    };
    const std::int64_t width = span(low.x(), high.x(), patternSize.x()),
                       height = span(low.y(), high.y(), patternSize.y());
    const int hx = element::runden(patternSize.x() * 0.5), hy = element::runden(patternSize.y() * 0.5);

    for (int i = 0; i < tiles; i++)
        for (int j = 0; j < tiles && !abortCheck::isAbortedNow(); j++) {
            const std::int64_t x = low.x() + i * width, y = low.y() + j * height;
            // Half a pattern is added on each side: a place whose middle is in the tile then has
            // its shapes in the window and gets its votes together. Saturating keeps the corners
            // within int.
            const QHash<QPoint, int> votes = search(rectangle::make(
                saturate(x - hx), saturate(y - hy), saturate(x + width + 1 + hx), saturate(y + height + 1 + hy)));
            for (auto vote = votes.begin(); vote != votes.end() && !abortCheck::isAbortedNow(); ++vote)
                if (vote.value() >= leastVotes && identicalPattern(vote.key())) foundPlaces.append(vote.key());
            const int percent = 100 * (tiles * i + j + 1) / tiles / tiles;
            drawing->tell(QCoreApplication::translate("drawingField", "pattern search: %1% completed").arg(percent));
        }
}

// Every shape that looks like one of the pattern's votes for the way that leads from there to here.
QHash<QPoint, int> patternSearch::search(QRect window) {
    QHash<QPoint, int> votes;
    elementIterator shapes(searchCell, elementIterator::iterateAll);
    shapes.setRegion(window, false);
    while (shapes.next() && !abortCheck::isAbortedNow()) {
        if (!searched(shapes.currentElement, markerLayer)) continue;
        if (!shapes.currentElement->isText()) shapes.toPolygon();
        // Read again, because the conversion may have put another element there.
        element* e = shapes.currentElement;
        const unsigned int key = e->hashStructure();
        // Equal keys lie side by side in a QMultiHash, so the loop ends at the first other one.
        // Equal hashes don't prove equal shapes, hence the comparison inside.
        for (auto candidate = patternShapes.constFind(key);
             candidate != patternShapes.constEnd() && candidate.key() == key; ++candidate)
            if (e->identicalStructure(candidate.value()))
                votes[e->minimum() - candidate.value()->minimum()] += weight(candidate.value());
    }
    return votes;
}

bool patternSearch::identicalPattern(QPoint translation) {
    if (triedPlaces.contains(translation)) return false;
    triedPlaces.insert(translation);
    cell* candidate = flattCroped(searchCell, setRect(translation, translation + patternSize));
    keepSearched(candidate, markerLayer);
    patternCell->deselectAll();

    bool same = patternCell->identical(candidate);
    if (!same) {  // the same area may be made of other shapes
        // Layers of both cells are gathered, so that a layer which just one of them has makes a
        // difference too.
        std::set<int> used;
        for (cell* c : {patternCell, candidate})
            for (element* e : c->elements()) used.insert(e->layerNum);
        same = std::all_of(used.begin(), used.end(),
                           [&](int layer) { return identicalLayer(candidate, patternCell, layer); });
    }
    removeWorkCell(candidate);
    return same;
}

bool patternSearch::identicalLayer(cell* a, cell* b, int layer) {
    booleanHandler service;
    for (element* e : a->elements())
        if (e->layerNum == layer) service.setA(e);
    for (element* e : b->elements())
        if (e->layerNum == layer) service.setB(e);
    // Nothing left by the exclusive or means equal areas, as for a square and its two halves. An
    // operation that failed has proved nothing and counts as different.
    return service.getAExorB().isEmpty() && !service.failed();
}
