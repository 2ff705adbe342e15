#pragma once

#include "database/changeMarks.h"
#include "database/elementProperties.h"
#include "database/scriptHandles.h"
#include "database/shapeMemory.h"
#include "geometry/pointArray.h"
#include "geometry/strans.h"

#include <QList>
#include <QPoint>
#include <QRect>
#include <QString>

#include <new>

class QBitArray;
class QDataStream;
class QPainter;
class box;
class cell;
class cellref;
class cellrefArray;
class cif;
class component;
class componentParameter;
class csv;
class dc2;
class drawingField;
class layoutDesign;
class drcReporter;
class dxf;
class dxf3d;
class elementList;
class eps;
class gds;
class gerber;
class layerTranslator;
class oasis;
class odb;
class path;
class polygon;
class raziveImagePainter;
class snapTargets;
class source;
class svg;
class txt;
struct elementCount;

// Everything that a cell holds: boxes, paths, polygons and texts, which lie on a layer, and references to other cells.
// A cell runs any operation as a loop over its elements; here each one has the body of a kind to which it doesn't apply
// and changes nothing. A cell owns its elements; an element doesn't know its cell.
//
// Coordinates are database units, angles degrees, counter-clockwise with y upward. Rectangles have their larger y as
// top(), and their borders belong to them. Nothing here locks: the caller holds the design's lock.
//
// An element is selected as a whole (select), or single points of it are (edges of a box), never both: when every point
// would be selected, the element is.
class element {
 public:
    element() = default;
    element(const element&) = default;
    element& operator=(const element&) = default;
    virtual ~element() { scriptHandles::end(this); }

    static void* operator new(std::size_t size) { return shapeMemory::take(size); }
    static void* operator new(std::size_t, void* place) { return place; }
    static void operator delete(void* e, std::size_t size) { shapeMemory::give(e, size); }
    static void operator delete(element* e, std::destroying_delete_t, std::size_t size) {
        changeMarks::set(e, changeMarks::contents);  // while it is whole
        e->~element();
        shapeMemory::give(e, size);
    }

    virtual element* copy();  // the caller owns it; a copied text is unselected, a copied reference has no name text
    // Each field is `noted`: undo and the mark "modified" miss what is written past that.
    elementProperties properties;
    noted<short> layerNum{1};  // a file may hold any number: look records up by layers::at
    noted<short> datatype{0};
    noted<bool, changeMarks::selection> select{false};

    // --- kinds
    virtual bool isShape() const { return false; }  // a box, path or polygon
    virtual bool isBox() const { return false; }
    virtual bool isPath() const { return false; }
    virtual bool isPolygon() const { return false; }
    virtual bool isText() const { return false; }
    virtual bool isCellref() const { return false; }
    virtual bool isCellrefArray() const { return false; }
    virtual box* getBox() { return nullptr; }
    virtual path* getPath() { return nullptr; }
    virtual polygon* getPolygon() { return nullptr; }
    virtual txt* getText() { return nullptr; }
    virtual cellref* getCellref() { return nullptr; }
    virtual cellrefArray* getCellrefArray() { return nullptr; }

    // --- layer and datatype
    virtual bool useLayer(int) { return false; }
    virtual void useLayer(QBitArray*) {}  // marks the layers that it lies on
    virtual void moveToLayer(int layer) { layerNum = layer; }
    virtual void moveToLayerSelect(int layer);
    virtual void mapLayer(layerTranslator* t);
    virtual void setDatatype(int type);
    virtual int getDatatype() { return datatype; }
    virtual void selectDatatype(int type);
    virtual void setDatatypeSelect(int type);

    // --- selection: f... takes the element when one point lies in the rectangle, fAll... when every point does,
    // p... takes single points, c... references. Elements on hidden or locked layers stay as they are.
    virtual void fSelect(QRect) {}
    virtual void fAllSelect(QRect) {}
    virtual void pSelect(QRect) {}
    virtual void cSelect(QRect) {}
    virtual void fDeselect(QRect) {}
    virtual void fAllDeselect(QRect) {}
    virtual void pDeselect(QRect) {}
    virtual void cDeselect(QRect) {}
    virtual void fSelectLayer(QRect r, short layer);
    virtual void fDeselectLayer(QRect r, short layer);
    virtual void selectAll() { select = true; }
    virtual void selectVisible();
    virtual void deselectAll() { select = false; }
    virtual void invertSelect() { select = !select; }
    virtual void selectLayer(int) {}
    virtual void deselectLayer(int) {}
    virtual void countSelect(elementCount* count);
    bool hasSelection();         // as a whole or by single points
    virtual void nextPoint() {}  // moves the point selection one vertex on

    // --- extents: lower a running minimum or raise a running maximum. The value forms return the far end of the
    // integers when there is nothing.
    virtual void minimum(QPoint*) {}
    virtual void maximum(QPoint*) {}
    virtual void minimumSelect(QPoint*) {}
    virtual void maximumSelect(QPoint*) {}
    virtual void minimumLayer(int layer, QPoint* p);
    virtual void maximumLayer(int layer, QPoint* p);
    QPoint minimum();
    QPoint maximum();
    QPoint minimumSelect();
    QPoint maximumSelect();
    QPoint minimumLayer(int layer);
    QPoint maximumLayer(int layer);
    virtual bool inRect(QRect r);  // whether the extent touches r
    virtual bool fullInRect(QRect r);

    // --- points and measures
    virtual pointArray getPoints() { return {}; }
    virtual void setPoints(pointArray) {}
    virtual double length() { return 0; }
    virtual double areaSelect() { return 0; }  // 0 unless it is selected
    virtual double areaSelected() { return 0; }
    virtual double areaLayer(int) { return 0; }
    virtual double circumferenceSelect() { return 0; }
    virtual double circumferenceSelected() { return 0; }

    // --- moves and transformations
    virtual void moveSelect(QPoint) {}
    virtual void move(QPoint) {}
    virtual void moveOrigin(QPoint) {}
    virtual void mapSelect(strans) {}
    virtual void mapSelectWithCheck(strans t) { mapSelect(t); }
    virtual void map(strans) {}
    virtual void resize(double) {}
    virtual void resize(double factor, int step, bool* offGrid);  // raises the flag when a coordinate is off the step

    // --- editing; new elements come back as a chain that the caller takes over
    virtual void clean() {}
    virtual bool correct() { return true; }  // a cell drops an element that isn't
    virtual void deleteSelect() {}           // removes the selected points
    virtual void roundSelect(int) {}         // to a grid
    virtual elementList* cutSelect(QPoint, QPoint) { return nullptr; }
    virtual elementList* sizeadjustSelect(int) { return nullptr; }
    virtual elementList* sizeadjustSelect(int, int) { return nullptr; }
    virtual bool mergeSelect(polygon*) { return false; }  // true when it took the other one in; the caller deletes that
    virtual bool mergeSelect(path*) { return false; }
    // Slot width, least and greatest slot length, distance to the edge, distance between slots.
    virtual void slotSelect(int, int, int, int, int) {}
    virtual element* slotPathSelect(int, int, int, int, int) { return nullptr; }
    virtual void cropSharpAnglesSelect(int) {}
    virtual int add(pointArray*) { return 0; }

    // --- shapes that it happens to be
    virtual bool hasHoles() { return false; }
    virtual bool isCircle() { return false; }
    virtual bool isCircle(QPoint*, int*) { return false; }  // centre, radius
    virtual bool isRectangle() { return false; }
    virtual bool isRectangle(QPoint*, int*, int*, double*) { return false; }  // centre, width, height, angle

    // --- conversions: new elements that the caller owns, null when it doesn't apply. Where one result isn't enough,
    // the others go behind the given node; without a node they are dropped.
    virtual element* convertToPolygon() const { return nullptr; }
    virtual element* convertToPath(elementList*) const { return nullptr; }
    virtual element* convertToLines(elementList*) const { return nullptr; }
    virtual element* convertToBox() { return nullptr; }
    virtual element* convertToCircle() { return nullptr; }
    virtual elementList* convertToMesh(int, int) { return nullptr; }  // wire width and spacing
    virtual elementList* convertText() { return nullptr; }
    virtual element* closeToPolygon() { return nullptr; }
    virtual element* convertToPolygonIfClosed() { return nullptr; }

    // --- paths and texts
    virtual void setWidth(int) {}
    virtual int getWidth() { return 0; }
    virtual void setCap(int) {}
    virtual int getCap() { return 0; }
    virtual void expandCaps(int, int) {}
    virtual void setPresentation(int) {}
    virtual bool replaceText(QString, QString) { return false; }

    // --- texts and references
    virtual void setName(QString) {}
    virtual QString getName() { return {}; }
    virtual void setMirrorx() {}
    virtual void clearMirrorx() {}
    virtual void toggleMirrorx() {}
    virtual void rotate(double) {}
    virtual void scale(double) {}
    virtual void setTrans(strans) {}
    virtual strans getTrans() { return {}; }

    // --- references
    virtual cell* depend() { return nullptr; }  // the cell that it places
    virtual void setCellRef(cell*) {}
    virtual void setPos(QPoint) {}
    virtual void setNx(int) {}
    virtual void setNy(int) {}
    virtual int getNx() { return 0; }
    virtual int getNy() { return 0; }
    virtual elementList* flatSelect() { return nullptr; }
    virtual elementList* flatLayer(int) { return nullptr; }
    virtual elementList* flatSelectedElements() { return nullptr; }

    // --- picking: distances are 1e99 and more when there is nothing to find
    virtual bool nearPoint(QPoint, int) { return true; }     // quick test: false when it is surely farther away
    virtual double nearestDistance(QPoint) { return 1e99; }  // to the nearest vertex
    virtual double nearestDistance(QPoint, QPoint*) const { return 1e99; }
    virtual double nearestDistancePoint(QPoint p, QPoint* found) const { return nearestDistance(p, found); }
    virtual double nearestDistance(element*) { return 1e99; }            // between outlines
    virtual double nearestLine(QPoint, QPoint*, int) { return 1e99; }    // to the nearest point of an edge
    virtual double nearestMiddle(QPoint, QPoint*, int) { return 1e99; }  // to the nearest middle of an edge
    virtual double nearestCenter(QPoint, QPoint*, int) { return 1e99; }
    virtual bool pointInsideElement(QPoint) { return false; }
    virtual bool pointNearElement(QPoint) { return false; }  // nearer to an edge than to any vertex
    virtual bool pointOnLayer(QPoint, int) { return false; }
    // Lowers the free distances left and right of a segment; the last two points are the window that matters.
    virtual void lineDistanceLayer(QPoint, QPoint, int*, int*, int, QPoint, QPoint) {}
    // Looks for an edge on a layer in the window from its upper right to its lower left corner; directions 0 to 3 seek
    // the edge nearest to the right, top, left and bottom side.
    virtual void findEdge(QPoint, QPoint, int, char, int*) {}
    virtual void snapSelectGet(snapTargets*) {}
    virtual void snapSelectSnap(snapTargets*, int) {}

    // --- identity: equal elements have equal hashes; the structure leaves the place out
    virtual unsigned int hash() { return 0; }
    virtual unsigned int hashStructure() { return 0; }
    virtual bool identical(element*) { return false; }
    virtual bool identicalStructure(element*) { return false; }

    // --- design rules: true when it passes; violations go to the checker
    virtual bool drcMinSize(int, drcReporter*, bool) { return true; }
    virtual bool drcMinDistance(int, drcReporter*, element*) { return true; }
    virtual bool drcWidthDependentDistance(int, int, drcReporter*, element*) { return true; }
    virtual bool drcEnclosure(int, drcReporter*, element*) { return true; }
    virtual bool drcOnGrid(int, int) { return true; }
    virtual bool drcAngle90(drcReporter*) { return true; }
    virtual bool drcAngle45(drcReporter*) { return true; }
    virtual bool drcAngle(double, drcReporter*) { return true; }
    virtual bool drcNotch(int, drcReporter*) { return true; }
    virtual bool drcSlot(int, drcReporter*) { return true; }
    virtual bool drcSelfintersection(drcReporter*) { return true; }
    virtual bool drcInside(int, bool, drcReporter*, element*) { return true; }

    // --- nodes, devices and components, kept as numbered properties
    virtual void addProperty(QList<propertyItem> items);
    virtual void addProperty(propertyItem item);
    virtual void setNode(int node);
    virtual void clearNode();  // with all connections
    virtual int getNode();     // -1 without one
    virtual QList<int> getNodes(int n);
    virtual void connectNodes(int n, int node);
    virtual int connectTo(int n);
    virtual int connectFrom(int node);
    QList<std::pair<int, int>> getConnections();  // each node of the cell, and the placed cell's that it goes on as
    QString getDeviceName();
    void setDeviceName(QString name);
    void removeDeviceName();
    component* getComponent();  // null when the libraries don't have it
    void setComponent(component* c);
    void clearComponent();
    QList<componentParameter> getParameter();
    void setParameter(QList<componentParameter> list);
    void clearParameter();

    // --- descriptions and dialogs
    virtual QString elementName();
    QString getLayerName();
    // Lets the user edit the element of a node; true when the caller has to delete it, because it was replaced.
    virtual bool showProperties(elementList*, drawingField*, bool) { return false; }

    // --- painting into the layout picture
    virtual void paint(raziveImagePainter*) {}
    virtual void paintSelect(raziveImagePainter*) {}    // the marks of its selection
    virtual void paintSelected(raziveImagePainter*) {}  // as if it were selected
    virtual void paintNode(int, raziveImagePainter*) {}
    virtual void paintDevice(QString, raziveImagePainter*) {}
    virtual void paintCellname(QString, raziveImagePainter*) {}
    virtual void paintDeviceNode(QString, int, raziveImagePainter*) {}
    virtual void paintSurroundView(raziveImagePainter*, int, int) {}
    virtual void paintInfo(QPoint*, QPoint*, unsigned long long*) const {}  // widens an extent, counts the shapes

    // --- painting over the canvas
    virtual void paintHighlighted(QPainter*, strans) {}
    virtual void paintHighlighted(QPainter*, strans, QPoint) {}  // marks the vertices at a point
    virtual void paintHighlightedBackground(QPainter* painter, strans view);
    virtual void paintSize(QPainter*, strans, double, QString) {}
    virtual void paintDistance(QPainter*, strans, double, element*, QString) {}

    // --- files: each kind writes its own records
    virtual void saveGDS(gds*) {}
    virtual void saveGDSProperty(gds* file);
    virtual void saveOASIS(oasis*) {}
    virtual void saveOASISProperty(oasis* file);
    virtual void saveCIF(cif*) {}
    virtual void saveSOURCE(source*) {}
    virtual void saveDXF(dxf*) {}
    virtual void saveDXF3d(dxf3d*) {}
    virtual void saveSVG(svg*) {}
    virtual void saveEPS(eps*) {}
    virtual int saveEPSCount() { return 0; }  // about how many bytes saveEPS will write
    virtual void saveGerber(gerber*) {}
    virtual void saveODB(odb*) {}
    virtual void saveDC2(dc2*) {}
    virtual void saveCSV(csv*) {}
    virtual QString getMacroDump() { return {}; }
    virtual void save(QDataStream*) {}  // the form of the clipboard
    virtual void saveSelect(QDataStream*) {}

    // --- numbers and distances
    static int runden(double v);  // to the nearest integer, halves away from zero
    static double distance(QPoint a, QPoint b);
    static double distance(QPoint a, QPoint b, QPoint p);  // of p from the line through a and b, positive on its left
    static int manhattanDistance(QPoint a, QPoint b);
    static double length(QPoint v);
    static double dotProduct(const QList<double>& a, const QList<double>& b);
    static QPoint round(QPoint p, int grid);
    static bool pointInRect(QPoint p, QRect r);

    // --- directions: (-180, 180] for one vector, the turn at b in [-180, 180) for three points, positive to the left
    static double angle(QPoint a, QPoint b);
    static double angle(QPoint a, QPoint b, QPoint c);

    // --- segments; the crossing is rounded and stays at the largest integers when there is none
    static bool cutPoint(QPoint a1, QPoint a2, QPoint b1, QPoint b2, QPoint* r);   // ends included
    static bool cutPoint2(QPoint a1, QPoint a2, QPoint b1, QPoint b2, QPoint* r);  // at none of the four ends
    static bool cutPoint3(QPoint a1, QPoint a2, QPoint b1, QPoint b2, QPoint* r);  // of the infinite lines
    static bool cutPoint4(QPoint a1, QPoint a2, QPoint b1, QPoint b2, QPoint* r);  // within one unit
    static bool cutting(QPoint a1, QPoint a2, QPoint b1, QPoint b2);               // touch, cross or overlap
    static bool identical(QPoint a1, QPoint a2, QPoint b1, QPoint b2);             // on one infinite line
    static bool nearlyIdentical(QPoint a1, QPoint a2, QPoint b1, QPoint b2);
    static bool parallel(QPoint a1, QPoint a2, QPoint b1, QPoint b2);
    static bool nearlyParallel(QPoint a1, QPoint a2, QPoint b1, QPoint b2);
    static bool onLine(QPoint a, QPoint b, QPoint p);   // exactly on the segment, ends included
    static bool onLine2(QPoint a, QPoint b, QPoint p);  // without the ends
    static bool nearLine(QPoint a, QPoint b, QPoint p);

    // --- polygons, closed
    static bool pointOnPolygon(const pointArray& points, QPoint p);
    static bool pointInPolygon(const pointArray& points, QPoint p);

    // --- curves
    static constexpr int defaultDepth = -2;  // the setting
    static pointArray bezier2(QPoint start, QPoint end, QPoint control, int depth = defaultDepth);
    static pointArray bezier3(QPoint start, QPoint end, QPoint control1, QPoint control2, int depth = defaultDepth);
    static void bezier2(double x0, double y0, double x1, double y1, double x2, double y2, int level, pointArray* out,
                        int depth);
    static void bezier3(double x0, double y0, double x1, double y1, double x2, double y2, double x3, double y3,
                        int level, pointArray* out, int depth);
    static pointArray spirale(QPoint center, QPoint start, QPoint end, double step);  // counter-clockwise
    static pointArray ellipse(QPoint center, int rx, int ry, double step);
    static pointArray fitToCircle(const pointArray& points, bool open);  // empty when no circle fits

    // --- layout to canvas, kept within what a QPainter can draw
    static constexpr int minX = -32763, minY = -32763, maxX = 32763, maxY = 32763;
    static QPoint convert(QPoint p, strans t);
    static pointArray convert(QRect r, strans t);
    static pointArray convert(const pointArray& points, strans t);
};

// Whether two elements touch or overlap. A text counts with its origin; references never do.
bool operator&&(const element& a, const element& b);
