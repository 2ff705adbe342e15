#pragma once

#include "database/elementCount.h"
#include "database/partPointer.h"
#include "design/layoutDesign.h"
#include "drawing/editInPlace.h"
#include "geometry/pointArray.h"
#include "geometry/strans.h"

#include <QLine>
#include <QTimer>
#include <QWidget>

#include <optional>

class backgroundModule;
class baseMode;
class element;
class elementList;
class netList;
class paintPixmapThread;
class QMenu;
class QMimeData;
class QPrinter;

// The canvas of a layout window and the open design that it shows.
//
// The current cell is shown, edited and target of every command. Commands work on the points entered so far and on the
// selection of the current cell. They neither lock nor repaint; the caller does (design/command.h):
//
//     changeCurrentCell(*drawing, [=] { drawing->mergeSelect(); }, {onDrawing("mergeSelect()")});
//
// Operations whose names end in Gui, and the context menu's, do all of that themselves. Coordinates are database units,
// y upward, unless something else is said.
class drawingField : public QWidget, public layoutDesign {
    Q_OBJECT
 public:
    explicit drawingField(QWidget* parent = nullptr, const char* name = nullptr);
    ~drawingField() override;

    // --- Cells and files ---

    QString previousCell;  // name of the cell shown before
    void newCell();
    void compareCell(QString name);
    void crossSection(QPoint p1, QPoint p2);
    void openBundle(QString fileName);
    QString getViewMacro();  // a macro that brings back the view
    void writeViewMacro(QString fileName);

    // --- Entered points ---

    // enteredPoints[0] to [step - 1] are entered; [step] follows the mouse. The mouse modes reach them by the
    // accessors, which know no bounds: reading beyond the end gives (0, 0), writing grows the list.
    pointArray enteredPoints;
    std::atomic<int> step = 0;
    pointArray currentPoints() const;  // a copy, for other threads and paint events
    QPoint enteredPoint(int i) const;
    void setEnteredPoint(int i, QPoint p);
    void resizeEnteredPoints(int count);
    void setEnteredPoints(const pointArray& points);

    // What commands work with: the user's points or, where a script calls, its own (scriptPoints.h).
    int givenCount() const;
    QPoint given(int i) const;
    pointArray givenPoints() const;
    void spendPoints();

    void point(QPoint p);
    void point(int x, int y) { point(QPoint(x, y)); }
    void p(double x, double y);  // user units, as all of the short names
    void pointRel(QPoint d);
    void pointRel(int dx, int dy) { pointRel(QPoint(dx, dy)); }
    void pRel(double dx, double dy);
    void pDir(double length, double angle);
    void pointMove(QPoint d);
    void pointMove(int dx, int dy) { pointMove(QPoint(dx, dy)); }
    void pMove(double dx, double dy);
    void delPoint();
    void clearPoints();

    // --- Grid and snapping ---

    int gridX = 5000;
    int gridY = 5000;
    int gridOffsetX = 0;
    int gridOffsetY = 0;
    int gridMinimum = 0;  // the smallest automatic step
    bool gridauto = true;
    bool snapGrid = true;
    bool snapPoint = false;
    bool snapLine = false;
    bool snapMiddle = false;
    bool snapCenter = false;
    bool snapIntersection = false;

    QPoint raster(QPoint p) const;
    QPoint snap(QPoint p, bool moves = false);  // while the pointer moves, slow searches are left out
    void setAutoGrid();
    void showGridToggle();
    // The new point p forced onto a direction from q.
    static QPoint perpendicular(QPoint p, QPoint q);
    static QPoint angle45(QPoint p, QPoint q);
    static QPoint angleFine(QPoint p, QPoint q);
    static QPoint square(QPoint p, QPoint q);
    // Rectangles with top() as the largest y; the others are what QPainter draws at the same place.
    static QRect makeRect(QPoint a, QPoint b);
    static QRect makeDot(QPoint a, QPoint b);
    static QRect makeRectPaintEvent(QPoint a, QPoint b);
    static QRect makeDotPaintEvent(QPoint a, QPoint b);

    // --- New elements from the entered points; too few points: nothing happens ---

    void box();
    void dot();
    void path();
    void polygon();
    void text(QString s);
    void cellRef(QString name);
    void cellrefarray(QString name, int nx, int ny);
    void addBoundingBox();
    void addConvexPolygon();
    void circle();
    void circleFit();
    void circleBox();
    void ellipse();
    void sector();
    void arc();
    void polygonArc();
    void spiral();
    void bezier2();
    void bezier3();
    void drawElement(element* e);  // into the picture at once, without a repaint

    // --- Selection ---

    void selectAll();
    void deselectAll();
    void invertSelect();
    void selectVisible();
    void selectActiveLayer();
    void deselectActiveLayer();
    void pathSelect();
    void pathDeselect();
    void boxSelect();
    void boxDeselect();
    void polygonSelect();
    void polygonDeselect();
    void textSelect();
    void textDeselect();
    void selectText(QString s);
    void selectCellref(QString name);
    // One entered point picks the nearest, two span a rectangle.
    void fSelect();
    void fDeselect();
    void fAllSelect();
    void fAllDeselect();
    void cSelect();
    void cDeselect();
    void pSelect();
    void pDeselect();
    QRect selectionExtent() const;  // top() the largest y; inside out when nothing is selected

    // --- Editing the selection ---

    void move();
    void moveX();
    void moveY();
    void copy();
    void mirror();
    void copyMirror();
    void cut();
    void rotate(double angle);
    void scale();
    void moveOrigin();
    void moveOriginTo(QPoint origin);
    void arrayCopy(int nx, int ny);
    void alignLeft();
    void alignRight();
    void alignTop();
    void alignBottom();
    void centerXY();
    void centerX();
    void centerY();
    void alignCenterXY();
    void alignCenterX();
    void alignCenterY();
    void alignValue(int value);
    void deleteSelect();
    void mergeSelect();
    void toBox();
    void toCircle();
    void toLines();
    void toPolygon();
    void toPath();
    void closeToPolygon();
    void closedPathToPolygon();
    void setWidth(int w);
    void setCap(int c);
    void flat();
    void flatAll();
    void stripIdenticalElements();

    // Moves the selection into a cell of its own. The last two also replace every equal group by a reference and return
    // the number of references placed.
    void groupSimple();
    void group();
    int groupStructure();
    int groupGlobal();

    // --- Shapes that overlap ---

    void removeOverlap();
    void removeOverlap(int layer);
    void removeOverlap(int layer, cell* c);
    void removeOverlapFlat(int layer, cell* c);
    void removeOverlapHier(int layer, cell* c);

    // --- View ---

    paintPixmapThread* paintThread = nullptr;  // owned; paints the design and holds the view transform
    backgroundModule* background = nullptr;    // registers itself
    std::atomic<bool> paintEnabled = false;    // paint() does nothing while false
    bool surroundView = true;                  // show what lies around a cell edited in place
    quint8 detailLevel = 1;                    // 1: everything, 2 to 6: less and less, 99: as time allows

    QPoint getDUnits(QPoint pixel);
    void getView(double* scale, int* x, int* y);  // pixels per database unit, and the centre
    void setView(double scale, int x, int y);
    QRect getVisibleRect();
    unsigned edition() const { return designLock.changes() + looks; }  // of the picture, but for its view
    void checkDrawingSize();
    void paintSoon();              // once, however often it is asked meanwhile; any thread
    void stopPainting() override;  // before selecting under a read lock, which the painter shares; paint() afterwards
    void showAll();                // scaleFull(), but an empty cell as large as a new one
    std::optional<QLine> framed;   // corners of the place that is meant, until the next press
    void setMouseHelp();           // shows the help of mode and step and tells the mode
    bool print(QPrinter* printer, bool withCopies = true);  // whether there is a page
    void saveScreenshot(QString fileName);

    // --- Edit in place ---

    QList<editInPlace> editInPlaceStack;  // outermost first; empty: not editing in place
    void EIP_Down(element* reference, std::optional<QPoint> member = {});  // of an array, the one there or the first
    void EIP_Up();
    void EIP_Stop();            // back to where it began
    void EIP_Reset() override;  // the current cell stays, shown by itself
    cell* shownCell() override;
    void EIP_next();
    void EIP_previous();

    // --- Clipboard and drag and drop ---

    void writeMimeData(QMimeData* data);       // under a read lock
    void readMimeData(const QMimeData* data);  // under a change lock

    // --- The mouse ---

    std::atomic<int> mode = 0;  // what a click means; its row is findMode(mode), above 600 it is addOnMode's
    int defaultMode = 0;
    std::atomic<int> paintedMode = 0;  // the mode at the last paint()
    baseMode* addOnMode = nullptr;     // not owned
    QPoint mousePos;                   // database units; snapped where a click would snap
    QPoint mousePixel;                 // widget pixels, of the last mouse event
    QPoint lastMovePixel, pressPixel;
    int pressMode = 0;  // as the last press has left it
    int pressStep = 0;  // as it has found it
    Qt::KeyboardModifiers pressKeys;
    Qt::MouseButtons mouseButtons;
    Qt::MouseButtons pressedHere;  // and held since
    Qt::KeyboardModifiers keyModifiers;
    bool mouseInside = false;
    bool mouseMoved = false;  // since the last press
    int pressState = 0;       // how the mode took the press; -1: not at all
    QTimer dragTimer;
    bool dragActive = false;
    partPointer<elementList> hoverNode;          // under the pointer, in the current cell
    unsigned hoverEdition = 0;                   // in which the pointer has found it
    bool hoverFrozen = false;                    // a dialog or a menu works on it
    bool hoverInMenu = false;                    // marked, since the menu's active entry takes it
    QList<partPointer<element>> pickedElements;  // offered already; the next pick skips them
    cell* placeCell = nullptr;                   // what modes 120 and 130 place
    strans placementTrans;
    QPoint placementMinimum, placementMaximum;  // extent of the placed cell, for tools that fit the view to it
    int shownNode = -1;                         // what node mode 170 highlights
    QString shownDevice;

    pointArray pointsForCommands() const override;
    void reset() override;  // another cell is shown: add-on modes start over, and nothing is picked
    bool setMode(baseMode* m);
    bool startMode(int newMode, int newStep = 0);  // as the user's modes; false: a macro is at work and keeps its own
    void enterMode(int newMode, int newStep = 0);  // in any case
    bool mouseMoveFunction() const;                // whether the mode uses drags with the left button itself
    void prepareOutput();                          // snaps and reports the pointer as the mode needs it
    void leaveCommandMode(int before);             // what has started it is over: the user's points come back
    int modeBeforeTab = 1;                         // while the user types a command
    void leavePoints();                            // before the user gives up those of a command
    void setElementMode312(QPoint vertex);
    void setElementMode313(QPoint mouse);
    void setElementMode314(QPoint mouse);

 signals:
    void requestFontSetup();
    void undoEnable(bool b);
    void redoEnable(bool b);
    void message(QString s);  // for the status line
    void mousePosMessage(QPoint pos, QString text);
    void mousePosChange(QPoint pos);
    void mousePosDifChange(QPoint pos, QPoint dif);
    void cellsChange();
    void gridChange();
    void rightclick();
    void rightclick(QMenu* m);
    void selectChange(elementCount c);
    void selectReset();
    void report(QString s, int rang);  // 0 fatal to 4 information
    void painted();
    void tabPressed();
    void currentCellChanged();
    void activeLayerChanged();
    void changed(char c);  // 0: saved, 1: something was added, 2: something was changed or deleted
    void moveByRequest();
    void copyByRequest();
    void drawingTime(int time);
    void detailedLevelChanged(quint8 level);
    void newMode(int mode);
    void removeAllCells();  // before all cells are deleted
    void warn(QString s);
    void requestBlankCursor();
    void requestWaitCursor();
    void newNetlist(const netList& net);

 private slots:
    void startDrag();

 public slots:
    void contextMainMenu();
    void contextProperties();
    void contextMoveScale();
    void contextCopyMove();
    void contextGroup();
    void contextFlat();
    void contextRotate();
    void contextMirror();
    void contextDelete();
    void contextDeleteHovered();  // though others are selected
    void contextMoveLayer();
    void contextToPolygon();
    void contextAddElementUsed();
    void contextCellDown();
    void contextCellUp();
    void contextCellPrevious();
    void contextAddTo();
    void contextSubtractFrom();

    void setDetailLevelAuto();
    void setDetailLevelAll();
    void setDetailLevel1();
    void setDetailLevel2();
    void setDetailLevel3();
    void setDetailLevel4();
    void setDetailLevel5();
    void showMessage(QString s);
    void showReport(QString s, int rang);
    void emitSelectChange(elementCount c);
    void recountSelect() override;
    void paint() override;                 // starts painting anew; any thread
    void paintView(bool inSteps = false);  // the same, when nothing but the view has changed
    void nop() {}

    void setFselectMode();
    void setFdeselectMode();
    void setFselectModes();
    void setPselectMode();
    void setPdeselectMode();
    void setPselectModes();
    void setCselectMode();
    void setCdeselectMode();
    void setCselectModes();
    void setBoxMode();
    void setPolygonMode();
    void setCellrefMode(cell* cell_);
    void setCellrefArrayMode(cell* cell_, int nx = 2, int ny = 1);
    void setTextMode();
    void setPathMode();
    void setRulerMode();
    void setLengthMode();
    void setLengthElementMode();
    void setElementSizeMode();
    void setAngleMode();
    void setCircleFitMode();
    void setCircleBoxMode();
    void setSpiralMode();
    void setCircleMode();
    void setSectorMode();
    void setArcMode();
    void setPolygonArcMode();
    void setBezier2Mode();
    void setBezier3Mode();
    void setZoomMode();
    void setMirrorMode();
    void setMoveXMode();
    void setMoveYMode();
    void setMoveMode();
    void setMovePointMode();
    void setInsertPointMode();
    void setMoveEdgeMode();
    void setCellOriginMode();
    void setRotateMode();
    void setCopyMode();
    void setCutMode();
    void setScaleMode();
    void setPropertiesMode();
    void setCommandMode();
    void setDefaultMode(int dm);
    void setDefaultMode();
    void setAlignCenterMode();
    void setAlignCenterXMode();
    void setAlignCenterYMode();
    void setCenterMode();
    void setCenterXMode();
    void setCenterYMode();
    void setAlignLeftMode();
    void setAlignRightMode();
    void setAlignTopMode();
    void setAlignBottomMode();
    void setAlignValueMode();
    void setSelectCellMode();
    void setCrossMode();
    void setNodeMode();
    void showNode(int i);
    void showDevice(QString device);
    void showDeviceNode(QString device, int i);
    void showCell(QString device);
    int getGrid();

    void cellUpGui();
    void setSelectCellModeCellUp();
    bool setCellGui(const QString& name);  // whether it is another one, and free to be shown
    void setPreviousCellGui();
    void preparePreviousCell();
    void forceCellGui(const QString& name);

    void scalePlus();
    void scaleMinus();
    void scaleFull();
    void scaleFullGui();
    void scaleSelectGui();
    void scalePlusMinus();
    void scaleSelect();
    void scaleSelectVisible();
    void scaleEins();  // one user unit per pixel
    void scale(QPoint p1, QPoint p2);
    void scrollLeft();
    void scrollRight();
    void scrollUp();
    void scrollDown();
    void scroll(int x, int y);
    void zoomPos(int zoom, int x, int y);
    void zoomPos(int x1, int y1, int x2, int y2);
    void zoomPos(int dx, int dy, int xc, int yc, double scale);

    void EIP_LeftGui();
    void EIP_RightGui();
    void EIP_TopGui();
    void EIP_BottomGui();
    void nextPoint();

 private slots:
    void setBlankCursor();
    void setWaitCursor();

 public slots:  // behind the others, whose numbers they leave as they were
    void EIP_StopGui();
    void crossSection();
    void followSheet(const QString& name);  // which the schematic shows

 protected:
    bool eventFilter(QObject* watched, QEvent* event) override;
    void mousePressEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseDoubleClickEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void wheelEvent(QWheelEvent* event) override;
    void enterEvent(QEnterEvent* event) override;
    void leaveEvent(QEvent* event) override;
    void paintEvent(QPaintEvent* event) override;
    void resizeEvent(QResizeEvent* event) override;
    void dragEnterEvent(QDragEnterEvent* event) override;
    void dropEvent(QDropEvent* event) override;
    void contextMenuEvent(QContextMenuEvent*) override {}  // the right button's release opens the menu

 private:
    // What the design tells its canvas.
    void tell(const QString& text) override;
    void tellReport(const QString& text, int rang) override;
    void modifiedChanged(char change) override;
    void historyChanged() override;
    void cellsChanged() override;
    void cellsLeaving(const QSet<cell*>& going) override;
    void cellsLeft(const QSet<cell*>& gone) override;
    void allCellsLeaving() override;
    void currentCellReplaced() override;
    void cellShown() override;
    void cellSearched() override;
    void designOpened() override;
    void designJoined() override;
    void netlistLoaded(const netList& net) override;
    void workBegins() override;
    void workEnds() override;
    bool mayWait() const override;
    void serveWhileBusy(const std::function<bool()>& busy) override;
    bool hasWindow() const override;
    bool isAnswering() const override;

    bool fitImage();
    void requestUpdate();
    class paste;

    void useCommandMode();
    mutable std::mutex pointsMutex;  // guards enteredPoints against threads other than the GUI's
    pointArray pointsBefore;         // the command mode, which a command has started
    int stepBefore = 0;
    std::atomic<bool> paintsSoon = false;
    std::atomic<unsigned> counts = 0;  // of the selection, so far
    std::atomic<unsigned> looks = 0;   // how often paint() was asked for
};
