#pragma once

#include "database/elementCount.h"
#include "drawing/designMutex.h"
#include "drawing/editInPlace.h"
#include "geometry/pointArray.h"
#include "geometry/strans.h"

#include <QDate>
#include <QList>
#include <QSet>
#include <QStringList>
#include <QTime>
#include <QTimer>
#include <QWidget>

#include <array>
#include <atomic>
#include <map>
#include <mutex>

class backgroundModule;
class baseMode;
class cell;
class cellList;
class element;
class elementList;
class layerTranslator;
class netList;
class paintPixmapThread;
class QMenu;
class QMimeData;
class QPrinter;

// The open design of a layout window and the canvas that shows it.
//
// The design is a list of cells; one of them is current: shown, edited and target of every command. Commands work on
// the points entered so far and on the selection of the current cell. They neither lock nor repaint; the caller does:
//
//     if (!drawing->mutexChangeGuiTryLock()) return;
//     drawing->prepareUndo();
//     drawing->mergeSelect();
//     drawing->recountSelect();
//     drawing->mutexChangeUnlock();
//     drawing->paint();
//
// Operations whose names end in Gui, and the context menu's, do all of that themselves. Coordinates are database units,
// y upward, unless something else is said.
class drawingField : public QWidget {
    Q_OBJECT
 public:
    explicit drawingField(QWidget* parent = nullptr, const char* name = nullptr);
    ~drawingField() override;

    // --- The design ---

    cellList* firstCell = nullptr;  // owns every cell; new ones come first
    cell* currentCell = nullptr;    // always in the list, except while all cells are replaced
    QString previousCell;           // name of the cell shown before
    QString libname = "unname";
    QString fileType;             // format of the file that the design came from
    double userunits = 0.001;     // size of a database unit in user units
    double databaseunits = 1e-9;  // and in metres
    QDate modificationDate, accessDate;
    QTime modificationTime, accessTime;
    int activeLayer = 1;  // of new shapes
    std::map<int, int>
        fileLayerOf;  // layers that stand for another one of the file, such as 2000; saved under its number

    // Whether the design differs from its file. Every change says so; only a successful save clears it.
    bool modified() const { return modifiedFlag; }
    void setModifyAdded();
    void setModifyChanged();
    void setModifySaved();

    // --- Locks: who may use the design at a time (designMutex has the table) ---

    // The try forms never wait for work that is going on. The Gui forms tell the user why they refused.
    bool mutexReadTryLock();
    bool mutexReadGuiTryLock();
    void mutexReadLock();
    void mutexReadUnlock();
    bool mutexPaintTryLock();  // the paint thread only
    void mutexPaintUnlock();
    bool mutexAddGuiTryLock();  // to append finished elements, nothing else
    void mutexAddUnlock();
    bool mutexChangeTryLock();
    bool mutexChangeGuiTryLock();
    void mutexChangeLock();  // not on the GUI thread while a worker may hold the design
    void mutexChangeUnlock();
    void mutexInit();
    void mutexStatus();

    // --- Undo: snapshots of the current cell ---

    void prepareUndo();  // before a change, inside its lock
    void undo();
    void redo();
    void resetUndo();
    // What the change does to the list of cells goes back with it: a cell that it adds, a name that it is about to
    // give.
    void keepForUndo(cell* added);
    void keepNameForUndo(cell* renamed);

    // --- Cells ---

    bool validCell(cell* c);
    cell* findCell(QString name);  // the first of that name in list order
    bool existCellname(QString name);
    bool depend(cell* c);  // whether any cell uses it
    void updateCellref(cell* oldCell, cell* newCell);
    bool useLayer(int layer);
    int unusedLayer(int layer);  // the first used layer from here on; -1: none
    cell* findTopCell();
    QList<cell*> findTopCells();
    QStringList undependendCells();         // cells that may be placed in the current one
    QString freeName(const QString& stem);  // the stem and the first number that gives a new name

    void setCell(const cell* c);
    bool setCell(const QString& name);
    void cellUp();  // to the first cell that references the current one
    cellList* addCell();
    cell* addCell(const QString& name);
    void newCell();
    void newCellPure();  // the current cell stays
    void copyCurrentCell();
    cell* scaledCell(cell* c, double sx, double sy);  // made once for each pair of factors
    void deleteCell(cell* c);
    void deleteCells(QList<cell*> cells);
    void deleteCurrentCell();
    void deleteAllCell();  // the caller adds the next cell
    void deleteUnusedCells(QList<cell*> cells);
    void extractCurrentCell();
    void stripEmptyCells();
    bool stripEmptyCellsCore();  // true: the current cell was among them
    void stripUnneeded();
    void removeCellArrays();
    void removeNotOrthogonalCellref();
    void removeScaledCellref();
    void relink(const QString& name);
    void compareCell(QString name);
    void crossSection(QPoint p1, QPoint p2);

    // --- Files ---

    // False: the report says why. After openFile the design then holds what could be read, after the others it is as it
    // was.
    bool openFile(QString fileName);
    bool importFile(QString fileName);
    bool updateFile(QString fileName);
    bool saveFile(QString fileName);
    void openBundle(QString fileName);
    void openView(QString lib, QString cell, QString view);
    void finishOpening();  // after a design was read into the list: shows it, fits the view, counts it as saved

    // --- Macro recording ---

    void startMacroRecording();
    QString stopMacroRecording();             // the recording as a complete macro
    void macroAdd(const QString& statement);  // while recording; any thread
    QString getViewMacro();
    void writeViewMacro(QString fileName);
    static QString str(QPoint p);  // "x,y" as statements have it

    std::atomic<bool> macroRecording = false;
    QString macroText;  // the statements so far, guarded by macroAdd()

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
    QPoint snap(QPoint p);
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
    void deleteText();           // in every cell
    void deleteZeroWidthPath();  // in every cell

    // Moves the selection into a cell of its own. The last two also replace every equal group by a reference and return
    // the number of references placed.
    void groupSimple();
    void group();
    int groupStructure();
    int groupGlobal();

    // --- Layers, in every cell where nothing else is said ---

    void extractLayer(int layer);
    void extractActiveLayer();
    void deleteLayer(int layer);
    void deleteLayer(int layer, int datatype);
    void deleteExceptOneLayer(int layer);
    void sizeLayer(int layer, int value);
    void copyLayer(int layer, int datatype, int target);  // datatype -1: any
    void moveLayer(int layer, int datatype, int target);
    void swapLayer(int a, int b);        // the current cell
    void swapLayerSelect(int a, int b);  // the selection
    void swapLayerAll(int a, int b);
    void mapLayer(layerTranslator* t);
    void separateLayer(drawingField* target, int layer);  // moves a layer into another design

    // --- Tools on the hierarchy below the current cell ---

    void searchPattern();
    void copyArea(QRect area, int sourceLayer, int targetLayer);
    void copyDimension(int a, int b, int c, int d, int e, int f = -1);
    void copyTouching(int layerA, int layerB, int targetA, int targetB = -1);
    void copyOverlapping(int layerA, int layerB, int targetA, int targetB = -1);
    void copyTouchingOrOverlapping(int layerA, int layerB, int targetA, int targetB = -1);
    void densityFill(int layer, double density, int value1, int value2, int value3, int value4);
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
    void checkDrawingSize();
    void stopPainting();  // before selecting under a read lock, which the painter shares; paint() afterwards
    void setMouseHelp();  // shows the help of mode and step and tells the mode
    void print(QPrinter* printer);
    void saveScreenshot(QString fileName);

    // --- Edit in place ---

    QList<editInPlace> editInPlaceStack;  // outermost first; empty: not editing in place
    void EIP_Down(element* reference);
    void EIP_Up();
    void EIP_Stop();   // back to where it began
    void EIP_Reset();  // the current cell stays, shown by itself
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
    Qt::MouseButtons mouseButtons;
    Qt::KeyboardModifiers keyModifiers;
    bool mouseInside = false;
    bool mouseMoved = false;  // since the last press
    int pressState = 0;       // how the mode took the press; -1: not at all
    QTimer dragTimer;
    bool dragActive = false;
    elementList* hoverNode = nullptr;  // under the pointer, in the current cell; valid only under a lock
    bool hoverFrozen = false;          // a dialog works on it
    QList<element*> pickedElements;    // offered already; the next pick skips them
    cell* placeCell = nullptr;         // what modes 120 and 130 place
    strans placementTrans;
    QPoint placementMinimum, placementMaximum;  // extent of the placed cell, for tools that fit the view to it
    int shownNode = -1;                         // what node mode 170 highlights
    QString shownDevice;

    void reset();  // forgets what the pointer picked; add-on modes start over
    void setMode(baseMode* m);
    bool mouseMoveFunction() const;  // whether the mode uses drags with the left button itself
    void prepareOutput();            // snaps and reports the pointer as the mode needs it
    void setElementMode312(QPoint vertex);
    void setElementMode313(QPoint vertex);
    void setElementMode314(QPoint vertex);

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
    void recountSelect();
    void paint();       // starts painting anew; any thread
    void forcePaint();  // the picture is up to date on return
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
    void setCellGui(const QString& name);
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
    void EIP_StopGui();
    void nextPoint();
    void crossSection();

 private slots:
    void setBlankCursor();
    void setWaitCursor();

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

 private:
    // What takes the list of cells from one state to the next. Cells out of the list are owned here.
    struct listChange {
        QList<cell*> remove;
        QList<cell*> restore;
        QList<std::pair<cell*, QString>> rename;
    };
    // Snapshots of the current cell, the newest first.
    struct undoHistory {
        std::array<cell*, 20> cells{};
        std::array<listChange, 20> lists;
    };
    static void drop(undoHistory& history, int level);
    static void push(undoHistory& history, int keep);
    static void pop(undoHistory& history);
    bool restore(undoHistory& from, undoHistory& to);
    listChange apply(const listChange& change);
    undoHistory undoList, redoList;

    bool removeCells(QSet<cell*> going);
    void forgetInHistory(const QSet<cell*>& going);
    void forgetInPlace(const QSet<cell*>& gone);

    bool fitImage();
    void requestUpdate();
    class paste;

    std::atomic<bool> modifiedFlag = false;
    designMutex designLock;
    std::mutex macroMutex;            // guards macroText
    mutable std::mutex pointsMutex;   // guards enteredPoints against threads other than the GUI's
    std::recursive_mutex paintMutex;  // one thread at a time stops and starts the painting
};
