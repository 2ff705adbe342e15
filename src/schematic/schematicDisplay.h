#pragma once

#include "design/scriptCalls.h"
#include "fileio/fileResult.h"
#include "geometry/pointArray.h"
#include "geometry/strans.h"
#include "schematic/schematicDesign.h"

#include <QColor>
#include <QWidget>

class QMenu;
class QPrinter;
class QSinglePointEvent;
class component;
class componentPlacement;
class errorreport;
class netList;
class paintPixmapThread;
class sElement;
class sheet;
struct pastedCopies;

// The canvas of a schematic window and the open schematic that it shows. What the mouse does is the business of its
// modes (modes/sheetModes.h); `mode` holds the number of one.
//
// Commands take the locks that they need. They wait a moment for somebody else who has the schematic, and do nothing
// while he goes on. Operations for files and scripts leave that to their callers.
class schematicDisplay : public QWidget, public schematicDesign {
    Q_OBJECT

 public:
    explicit schematicDisplay(QWidget* parent);
    ~schematicDisplay() override;

    static constexpr int editMode = 5013, wireMode = 5001;

    paintPixmapThread* paintThread = nullptr;
    bool paintEnabled = true;
    bool mouseInside = false;
    bool mouseMoved = false;
    int presses = 0;  // in this mode: 2 for the second one of a double click
    QPoint lastMousePixel, pressPixel;
    QPoint cursorPos;
    QPoint panAnchor;
    Qt::MouseButtons mouseButtons;
    Qt::KeyboardModifiers keyModifiers;
    int mode = editMode;
    int step = 0;                                // how far the gesture has come
    pointArray points;                           // entered so far; modes keep one more for the pointer
    component* placeComponent = nullptr;         // not owned
    sElement* selectedElement = nullptr;         // what commands act on; read it through selected()
    std::unique_ptr<const pastedCopies> pasted;  // that the copy of a region puts down in place of one; null for none
    QString highlightDevice, highlightNode;
    strans placeTrans;
    QColor* defaultColor;  // one that stays: scripts may hold it
    static QColor* newColor(const QColor& color);
    QString announcedSheet;                    // that the window has told of last
    std::atomic<bool> cameWithLayout = false;  // or came back for it: nobody else has opened the sheets

    void paint();  // anew; any thread
    void setMouseHelp();
    void mutexChangeLock() override;
    using schematicDesign::mutexChangeLock;
    // For scripts and macros. False: the schematic is going, or in use while the user is asked, or givenUp().
    bool lockForScript(bool onlyReads, const std::function<bool()>& givenUp = {});
    scriptCalls scripts;    // each call is inside while it uses the schematic
    void endScriptCalls();  // before anything of it goes
    void reset() override;  // drops the gesture; the mode stays
    // With a lock held: the selected element, null when a script or another command has removed it.
    sElement* selected() const;

    // --- Places ---

    QPoint getDUnits(QPoint pixel) const;
    static QPoint raster(QPoint p);  // on the grid of 8 units
    // Lines up with pins of the sheet that are a few pixels beside, across, upright, or both (sheet::snap()).
    QPoint snap(QPoint p, const pointArray& offsets, QPoint otherwise, const std::vector<sElement*>& moved = {});
    void setView(double scale, int x, int y);  // pixels per unit, the centre
    void prepareOutput();                      // the gesture as the pointer stands now
    // Whether some of what is marked at rest can be seen there. It is the nearest element, and may lie far away.
    bool showsMark(const QRect& pixels);

    // --- Menus and commands ---

    void makeContextmenu(QMenu* menu);
    void openMenu(bool withMainMenu);  // of the selected element; returns when the user has chosen
    void openRegionMenu();
    bool runKey(const QKeySequence& key);  // as that menu does; false: it has no such key

    // --- Output; the caller keeps changes out ---

    static void addGaps(const netlistGaps& gaps, errorreport* report);
    QString generateNetList(QString format, QString file);  // and shows what it lacks
    bool saveNetList(QString filename, QString format, QString design = {});
    bool print(QPrinter* printer);

 signals:
    void rightclick();
    void rightclick(QMenu* m);
    void sheetsChange();
    void tabPressed();
    void message(QString text);  // for the user
    void changed(int state);
    void givenUp();  // the sheets go; what isn't saved by now is lost
    // These six reach the layout window's netlist module with pointers into the sheets: GUI thread only.
    void currentNetlistChange(QString cellname, netList* n);
    void currentNetlistConnectionsChange(QString cellname, netList* n);
    void sheetRenamed(QString before, QString now);
    void deviceChanged(QString cellname, QString devicename, componentPlacement* placement);
    void processDevice(QString cellname, QString name);
    void processNode(QString cellname, int node);
    void newMode(int mode);
    void useOaLib(QString name);
    void undoEnable(bool b);
    void redoEnable(bool b);

 public slots:
    void scalePlus();
    void scaleMinus();
    void scalePlusMinus();
    void scrollLeft();
    void scrollRight();
    void scrollUp();
    void scrollDown();
    void scaleFull();
    void scaleFullGui();
    fileResult openFile(QString s);
    fileResult saveFile(QString s);
    fileResult openView(QString library, QString cellName, QString viewName);
    void setZoomMode();
    void setPlaceComponentMode(component* c);
    void setWireMode();
    void setBusMode();
    void setLabelNodeMode();
    void setPortMode();
    void setBusPortMode();
    void setLineMode();
    void setRectMode();
    void setCircleMode();
    void setArcMode();
    void setTextMode();
    void setPolygonMode();
    void setGroundMode();
    void setEditMode();
    void showSchematicElementUsed();
    void labelMoveElementUsed();
    void moveElementUsed();
    void copyElementUsed();
    void rotateElementUsed();
    void mirrorElementUsed();
    void cutElementUsed();
    void compInfoElementUsed();
    void moveRect();
    void copyRect();
    void rotateRect();
    void mirrorRect();
    void deleteRect();
    void replaceComponentElementUsed();
    void setSheetGui(QString s);
    void followCell(QString s);
    void updateNetlist() override;
    void updateCurrentNetlist();
    void updateNetlistConnections();
    void deleteElementUsed();
    void setColorElementUsed();
    void editParameterElementUsed();
    void setNameElementUsed();
    void noGlobalElementUsed();
    void globalElementUsed();
    void forceSheetGui(QString s);
    void cleanCellnames();
    void showDevice(QString name);
    void showNode(QString name);
    bool clipboardHasData();
    void copyClipboardElement();
    void copyClipboardRegion();
    void pastClipboard();

 protected:
    bool event(QEvent* e) override;
    bool eventFilter(QObject* object, QEvent* e) override;
    void mousePressEvent(QMouseEvent* e) override;
    void mouseReleaseEvent(QMouseEvent* e) override;
    void mouseMoveEvent(QMouseEvent* e) override;
    void wheelEvent(QWheelEvent* e) override;
    void enterEvent(QEnterEvent* e) override;
    void leaveEvent(QEvent* e) override;
    void paintEvent(QPaintEvent* e) override;
    void resizeEvent(QResizeEvent* e) override;
    void contextMenuEvent(QContextMenuEvent*) override {}  // the right button's release opens the menu

 private:
    void modifiedChanged(int change) override;
    void historyChanged() override;
    void sheetShown() override;
    void stopPainting() override;
    void sheetReverted(sheet* now, sheet* before) override;

    bool tellNames();
    QString generateWithGaps(const QString& format, const QString& file, errorreport* report);
    void enterMode(int number);
    fileResult opened(fileResult result, bool changedBefore, const QString& file);
    bool fitImage();
    void zoom(double factor, QPoint pixel);
    void scroll(int right, int down);
    void followPointer(const QSinglePointEvent* e);
};
