#pragma once

#include "database/chainWalk.h"
#include "database/elementCount.h"
#include "database/elementList.h"
#include "geometry/pointArray.h"
#include "geometry/propertyItem.h"

#include <QDate>
#include <QHash>
#include <QList>
#include <QPoint>
#include <QRect>
#include <QSet>
#include <QString>
#include <QStringList>
#include <QTime>

#include <atomic>
#include <memory>
#include <vector>

class QBitArray;
class QDataStream;
class QPainter;
class cellref;
class cellrefArray;
class cif;
class csv;
class layoutDesign;
class dxf;
class dxf3d;
class element;
class eps;
class gds;
class layerTranslator;
class oasis;
class raziveImagePainter;
class source;
class strans;
class svg;
struct extent;
struct extentProof;
struct rowsOfCell;

// A named structure of a design. It owns its elements; the newest one comes first, which is the order of painting,
// writing and searching. References place other cells without owning them, and the hierarchy never holds a cycle:
// whoever points a reference somewhere asks wouldCycle first, readers run removeReferenceCycles.
//
// Nothing here locks: the caller holds the design's lock, for a change or for reading. Calls whose name ends in Select
// work on selected elements and leave their results selected. Extents start at the far ends of the integers, and stay
// there where there is nothing.
class cell {
 public:
    cell();
    cell(const cell&) = delete;
    cell& operator=(const cell&) = delete;
    ~cell();
    cell* copy();                          // the caller owns it; the elements come in reverse order
    void describeLike(const cell& other);  // takes its name, dates and properties

    QString cellName = QStringLiteral("noname");
    elementHead firstElement;
    QList<propertyItem> properties;
    QDate createdDate;
    QTime createdTime;
    QDate modifiedDate;
    QTime modifiedTime;

    // Marks of the walk under way. Several threads may read a design at once, so a walk that only reads keeps its own
    // set of cells instead.
    std::atomic<bool> saved = false;        // a file writer has written it
    std::atomic<bool> marker = false;       // for any walk over the hierarchy
    std::atomic<bool> buildMarker = false;  // its connections are built

    using elementWalk = chainWalk<elementList, element, &elementList::nextElement, &elementList::thisElement>;
    elementWalk elements() const { return elementWalk(firstElement); }
    int countElements();

    // --- adding: at the head of the list. The cell owns what it takes.
    elementList* addElement();  // an empty node, to be filled at once
    element* addElement(element* e);
    void addElements(elementList* chain);  // keeps the order of the chain

    element* addBox(int x, int y, int width, int height, int layer);
    element* addBox(QRect r, int layer);
    element* addBox(pointArray points, int layer);                // a polygon when the points are no upright rectangle
    static element* newBox(const pointArray& points, int layer);  // the same, not in a cell yet
    element* addPolygon(pointArray points, int layer);
    element* addPath(pointArray points, int layer);
    element* addPath(pointArray points, int layer, int width);
    element* addText(int layer, QPoint position, QString text);

    // Round shapes are polygons; without a number of segments they take the angular step of the settings. Angles run
    // counter-clockwise from the first to the second.
    element* addCircle(int layer, QPoint center, int radius, int segments);
    element* addCircle(int layer, QPoint center, QPoint rim, int segments);
    element* addCircleBox(QPoint corner1, QPoint corner2, int layer);
    element* addEllipse(int layer, QPoint center, int rx, int ry);
    element* addSector(QPoint center, int radius, double startAngle, double endAngle, int layer);
    element* addPolygonArc(QPoint center, int radius1, int radius2, double startAngle, double endAngle, int layer);
    element* addDonut(int layer, QPoint center, int inner, int outer);
    element* addRoundedBox(int x, int y, int width, int height, int radius, int layer);  // null when it is too small
    element* addChamferedBox(int x, int y, int width, int height, int chamfer, int layer);

    cellref* addCellref();  // to be filled by the caller
    cellref* addCellref(cell* c, QPoint position);
    cellrefArray* addCellrefArray();
    // The corner is the place one column and one row away from the position.
    cellrefArray* addCellrefArray(cell* c, QPoint position, QPoint corner, int nx, int ny);
    cellrefArray* addCellrefArray(cell* c, QPoint position, QPoint corner, int nx, int ny, strans t);
    // Three points: the position, and where column nx and row ny would stand.
    cellrefArray* addCellrefArray(cell* c, pointArray points, int nx, int ny);

    // --- deleting and tidying
    void clean();  // drops elements that aren't correct() and empty nodes
    void cleanElements();
    void deleteElement(element* e);
    void deleteSelect();          // with the selected points of other elements
    void deleteLayer(int layer);  // references stay
    void clearNode();
    void clearNodes();
    void clearProperties();  // of all elements

    // --- layers and texts
    bool useLayer(int layer);
    void useLayer(QBitArray* used);
    bool hasText(bool* zeroWidth);  // with a flag it is raised when a text of width 0 is found
    void deselectText(QString text, int layer);
    void selectText(QString text, int layer);  // a negative layer stands for all
    int removeText(QString text);
    int replaceText(QString from, QString to);
    void mapLayer(layerTranslator* t);
    void swapLayer(int a, int b);
    void swapLayerSelect(int a, int b);
    void makeLayerCell();  // replaces its contents by texts that carry the layer table
    void readLayerCell();  // takes the layer table from such texts

    // --- selection; see element for the letters
    void fSelect(QRect r);
    void fSelectLayer(QRect r, int layer);
    void fAllSelect(QRect r);
    void pSelect(QRect r);
    void cSelect(QRect r);
    void fDeselect(QRect r);
    void fDeselectLayer(QRect r, int layer);
    void fAllDeselect(QRect r);
    void pDeselect(QRect r);
    void cDeselect(QRect r);
    void select(elementList* node);
    void deselect(elementList* node);
    void selectAll();
    void deselectAll();
    void invertSelect();
    void selectVisible();
    void selectLayer(int layer);
    void deselectLayer(int layer);
    void selectDatatype(int type);
    void pathSelectVisible();
    void pathDeselect();
    void boxSelectVisible();
    void boxDeselect();
    void polygonSelectVisible();
    void polygonDeselect();
    void textSelectVisible();
    void textDeselect();
    void selectCellref(QString name);
    void selectNode(int node);
    void deselectNode(int node);
    void selectNodeOnLayer(int node, int layer);
    void deselectNodeOnLayer(int node, int layer);
    // Shapes on which a text with the label lies; an empty label stands for any, a negative shape layer for the texts'.
    void selectLabeledShapesOnLayer(int textLayer, QString label, int shapeLayer);
    void deselectLabeledShapesOnLayer(int textLayer, QString label, int shapeLayer);
    int selectTouchingOrOverlapping(element* e);  // returns how many do
    int selectTouchingOrOverlapping(QRect r);
    int selectTouchingOrOverlapping(pointArray points);
    void nextPoint();
    elementCount countSelect();
    std::vector<element*> selection();         // with those of which single points are selected
    element* selectedElement(element* after);  // the first one after it, or of all when it is null

    // --- changes of the selection
    void moveToLayerSelect(int layer);
    void setDatatypeSelect(int type);
    void setWidthSelect(int width);
    void setCapSelect(int cap);
    void moveSelect(QPoint d);
    void copySelect(QPoint d);  // the copies are selected afterwards, the originals are not
    void mapSelect(strans t);
    void rotateSelect(double angle, QPoint center);
    void mirrorSelect(QPoint a, QPoint b);                    // at the line, or at the point when both are equal
    void scaleSelect(QPoint origin, QPoint from, QPoint to);  // `from` moves onto `to`, on each axis where it can
    void roundSelect(int grid);
    void edgeRemoveSelect(int length);
    void cropSharpAnglesSelect(int size);
    void modifyCornersSelect(double area, double ratio);
    void addCornerAreaSelect(double area, double ratio, int mask);
    void chamferSelect(double size, int mode, int mask);
    void filletRoundSelect(double size, int mode, int mask);
    void filletBezierSelect(double size, int mode, int mask);
    void sizeadjustSelect(int d);
    void sizeadjustSelect(int dx, int dy);
    void minkowskiSumSelect(pointArray shape);
    void cutSelect(QPoint a, QPoint b);
    void slotSelect(int slotWidth, int minLength, int maxLength, int edgeDistance, int distance);
    void snapShapeSelect(int range);
    void mergeSelect();
    void detachHolesSelect(int outlineLayer, int holeLayer);  // a negative layer leaves that kind out
    void triangulateSelect(int layer);
    void fractureTriangleSelect(int size);
    void fractureBoxSelect(int size);
    void fractureTrapezoidSelect(int size);
    // Keeps only what lies inside, or outside, the selected shapes, which are used up.
    void cropWithSelection();
    void punchWithSelection();

    // --- changes of all elements
    void move(QPoint d);
    void resize(double factor);
    void resize(double factor, int grid, bool* offGrid);  // raises the flag when a coordinate is off the grid
    void moveOrigin(cell* c, QPoint d);  // its references to c make up for contents of c that were moved by -d

    // --- conversions. toPath and toLines leave their results selected, the others keep the selection.
    void toPolygonSelect();
    void toPolygon();
    void textToPolygon(int width);  // texts without a width take this one
    void toPathSelect();
    void toPath();
    void toLinesSelect();
    void toLines();
    void toBoxSelect();
    void toBox();
    void toCircleSelect();
    void toMeshSelect(int width, int space);
    void closeToPolygonSelect();
    void closeToPolygon();
    void convertToPolygonIfClosedSelect();
    void convertToPolygonIfClosed();

    // --- flattening and grouping
    void flatSelect();             // by one level
    void flatAllSelect();          // down to shapes
    void flatCellrefArray();       // arrays become single references
    void flatLayer(int layer);     // copies from directly placed cells; the references stay
    void flatAllLayer(int layer);  // copies from the whole hierarchy; the references stay
    void addFlatSelectedElements();
    elementList* flatSelectedElements();  // copies, which the caller owns
    void group(cell* target);             // moves the selection there
    int groupStructure(cell* t);  // replaces each moved copy of t's elements by a reference to t; returns how many

    // --- comparison: every element counts, on locked layers too
    bool identical(cell* other);  // leaves both cells without a selection
    void compare(cell* other);    // selects what the other one hasn't, in both
    void stripIdenticalElements();

    // --- hierarchy
    bool useCell(cell* c);                   // places it directly
    bool depend(cell* c);                    // places it at any depth
    bool wouldCycle(cell* c);                // whether a reference from here to c would close a cycle
    std::vector<cell*> placedCells() const;  // in order; one that is placed several times may be there again
    QStringList usedCells();                 // names of the cells placed directly, newest first
    QList<cell*> unusedRefs(QList<cell*> candidates);
    bool dependMarked();
    bool dependNotSaved();                      // false when it may be written, or is written already
    int countDepend();                          // references in the unfolded hierarchy, an array being one
    int countDepend(QHash<cell*, int>* known);  // the same for many cells: keeps the counts of one walk
    void listDepend();                          // fills the two lists below
    QList<QString> dependNames;                 // the cells that it places directly, sorted
    QList<int> dependCounts;                    // how often it places each of them
    void markDepend();                          // marks this cell and all below it
    // Set the entries of the cells that it needs to false: directly, at any depth, for the selection.
    void removeDepend(QHash<cell*, bool>* table);
    void removeDependMultilevel(QHash<cell*, bool>* table);
    void removeDependSelectMultilevel(QHash<cell*, bool>* table);
    void relink(cell* from, cell* to);         // changes nothing when that would close a cycle
    void relinkSelect(cell* to);               // likewise
    void updateCellref(cell* from, cell* to);  // unchecked: `to` takes the place of `from` in the whole design
    void deleteRefs(cell* c);
    void deleteRefs(const QSet<cell*>& cells);
    // Give every reference an angle of whole quarter turns, or the magnification 1: cells that hold turned or scaled
    // contents are added to the design.
    void removeNotOrthogonalCellref(QHash<QString, cell*> table, layoutDesign* design);
    void removeScaledCellref(QHash<QString, cell*> table, layoutDesign* design);

    // --- extents. The painted extent is quick and encloses the exact one. Both are measured when somebody asks, and
    // stay until something changes in the cell or below.
    void minimum(QPoint* p);
    void maximum(QPoint* p);
    void minimumLayer(int layer, QPoint* p);
    void maximumLayer(int layer, QPoint* p);
    void minimumSelect(QPoint* p);
    void maximumSelect(QPoint* p);
    QPoint minimum();
    QPoint maximum();
    QPoint minimumLayer(int layer);
    QPoint maximumLayer(int layer);
    void paintInfoCalc();
    void paintInfoMinMax();
    void paintInfoGet(QPoint* lower, QPoint* upper, unsigned long long* count);
    extent paintedExtent();
    alignas(8) QPoint paintMin;
    alignas(8) QPoint paintMax;
    std::atomic<std::uint8_t> paintInfoState = 0;  // 1 painted extent, 2 exact extent
    std::atomic<bool> placesCells = true;          // no: surely not, as long as the extent is known
    std::atomic<bool> showsTexts = true;           // the same for texts, also those of the cells below
    bool isMeasured() const {
        return paintInfoState != 0 && measuredFrom == firstElement &&
               (!changeMarks::anySeenSince(provenAt) || isExtentTrue());
    }
    bool isExact() const { return isMeasured() && paintInfoState == 2; }
    bool isExtentTrue() const;
    std::atomic<std::shared_ptr<const extentProof>> extentKnownBy;
    std::atomic<const elementList*> measuredFrom = nullptr;
    mutable std::atomic<changeMarks::time> provenAt = 0;
    std::atomic<unsigned> shown = 0, measured = 0;  // other numbers when it shows something else, or is measured anew
    std::atomic<unsigned> countedBy = 0;            // the last measure of a cell above; 0: there was none
    void letAboveSee() const;                       // the next element that comes in
    bool placesNothing() const { return !placesCells && isMeasured(); }
    bool isTextless() const { return !showsTexts && isMeasured(); }
    quint64 shapeCount = 0;                // shapes in the unfolded hierarchy
    quint64 nodeCount = 0;                 // nodes of the list
    std::atomic<short> defaultLayer = -2;  // see elementList::getDefaultLayer; -2 not computed, -1 none
    short knownDefaultLayer();             // computed when it has to be
    std::atomic<quint64> look = 0;         // of the whole cell as a dot, see render/dots.h
    mutable std::atomic<std::shared_ptr<const rowsOfCell>> rows;  // see knownRows

    // --- measures
    double areaSelect();    // of the selection
    double areaSelected();  // of all elements
    double areaLayer(int layer);
    double circumferenceSelect();
    double circumferenceSelected();
    // The covered share of the cell's extent; merging counts overlapping shapes once.
    double getDensityLayer(int layer, bool merge);
    // The covered shares of windows, column by column.
    QList<double> getDensityLayer(int layer, QPoint origin, int width, int height, int stepX, int stepY, int nx,
                                  int ny);

    // --- picking: nodes of this cell, null when there is none. A limited search gives up after 140 ms.
    elementList* nearestElement(QPoint p);
    elementList* nearestElement(QPoint p, QPoint* found, bool limited);
    elementList* nearestForm(QPoint p, bool limited);
    elementList* nearestCell(QPoint p, bool limited);
    elementList* nearestCell(QPoint p, QList<element*> exclude, bool otherCell);
    // The next element after start, in a circle, with a vertex exactly at p; start itself when there is none.
    elementList* identicalPoint(elementList* start, QPoint p);
    elementList* identicalElementPoint(elementList* start, QPoint p);

    // --- snapping: through the hierarchy; (2147483647, 2147483647) when there is nothing. A result may lie farther
    // away than the range, but there it needn't be found.
    elementList* nearestPoint(QPoint p, QPoint* found, bool limited);
    elementList* nearestPointVirtual(QPoint p, QPoint* found);
    QPoint nearestPoint(QPoint p, int range);
    QPoint nearestLine(QPoint p, int range);
    QPoint nearestMiddleLine(QPoint p, int range);
    QPoint nearestCenter(QPoint p, int range);
    QPoint nearestIntersection(QPoint p, int range);

    // --- what lies on a layer, through the hierarchy
    bool pointOnLayer(QPoint p, int layer);
    // Lowers the free distances beside a segment.
    void lineDistanceLayer(QPoint a, QPoint b, int* left, int* right, int layer);
    // The coordinate of the first edge in a window: directions 0 to 3 start at its right, top, left, bottom side. The
    // far side when there is none.
    int findEdge(QPoint a, QPoint b, int layer, char direction);

    // --- painting into the layout picture
    void paint(raziveImagePainter* painter, bool top);  // top spreads the elements over the painter's threads
    void paintBoundingRec(raziveImagePainter* painter, unsigned int color);
    void paintSurroundView(raziveImagePainter* painter, element* edited, int column, int row);
    void paintSelect(raziveImagePainter* painter);  // its threads may go on with that
    void paintSelected(raziveImagePainter* painter);
    void paintNode(int node, raziveImagePainter* painter);
    void paintDevice(QString name, raziveImagePainter* painter);
    void paintDeviceNode(QString name, int node, raziveImagePainter* painter);
    void paintCellname(QString name, raziveImagePainter* painter);

    // --- painting over the canvas
    void paintHighlighted(QPainter* painter, strans view);
    void paintHighlightedSelect(QPainter* painter, strans view);
    void paintHighlightedBoundingRec(QPainter* painter, strans view);

    // --- files
    void saveGDS(gds* file);
    void saveOASIS(oasis* file);
    void saveCIF(cif* file);
    void saveSOURCE(source* file);
    void saveDXF(dxf* file);
    void saveDXF3d(dxf3d* file);
    void saveSVG(svg* file);
    void saveEPS(eps* file, bool flat);
    void saveCSV(csv* file);
    QString getMacroDump();
    // The form of the clipboard (clipboardFormat.h), which drawing/selectionCopy.h writes on several threads.
    void save(QDataStream* stream);
    void saveSelect(QDataStream* stream);
};
