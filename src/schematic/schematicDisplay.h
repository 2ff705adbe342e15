#pragma once

#include "geometry/pointArray.h"
#include "geometry/strans.h"

#include <QColor>
#include <QMutex>
#include <QReadWriteLock>
#include <QWidget>

class QMenu;
class component;
class componentPlacement;
class netList;
class paintPixmapThread;
class sElement;
class sheet;
class sheetList;

// The open schematic of a schematic window and the canvas that shows it: a chain of sheets, one of them current.
class schematicDisplay : public QWidget {
    Q_OBJECT

 public:
    explicit schematicDisplay(QWidget* parent);
    ~schematicDisplay() override;

    sheetList* firstSheet = nullptr;  // owns the sheets
    sheet* currentSheet = nullptr;    // null only while all sheets are replaced
    paintPixmapThread* paintThread = nullptr;
    bool paintEnabled = true;
    bool mouseInside = false;
    bool mouseMoved = false;
    QPoint lastMousePixel;
    QPoint cursorPos;
    QPoint panAnchor;
    Qt::MouseButtons mouseButtons;
    Qt::KeyboardModifiers keyModifiers;
    int mode = 5013;
    int step = 0;
    pointArray points;
    pointArray auxPoints;
    component* placeComponent = nullptr;  // not owned
    sElement* selectedElement = nullptr;  // of the current sheet
    QString highlightDevice, highlightNode;
    strans placeTrans;
    QColor defaultColor;

    bool modified() const { return modifiedFlag; }
    void setModifyAdded();
    void setModifyChanged();
    void setModifySaved();

    void paint();
    void forcePaint();
    void setMouseHelp();
    void reset();

    bool mutexReadTryLock();
    bool mutexReadGuiTryLock();
    void mutexReadUnlock();
    bool mutexPaintTryLock();
    void mutexPaintUnlock();
    bool mutexAddGuiTryLock();
    void mutexAddUnlock();
    bool mutexChangeGuiTryLock();
    void mutexChangeLock();
    void mutexChangeUnlock();
    void mutexInit();

    void prepareUndo();
    void undo();
    void redo();
    void resetUndo();
    sheetList* addSheet();
    bool existSheetname(QString name);
    void deleteSheet(sheet* s);
    void deleteCurrentSheet();
    void deleteAllSheet();

 signals:
    void rightclick();
    void rightclick(QMenu* m);
    void sheetsChange();
    void tabPressed();
    void changed(int state);
    // These five reach the layout window's netlist module with pointers into the sheets: GUI thread only.
    void currentNetlistChange(QString cellname, netList* n);
    void currentNetlistConnectionsChange(QString cellname, netList* n);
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
    void openFile(QString s);
    void saveFile(QString s);
    void openView(QString library, QString cellName, QString viewName);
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
    void setSheet(QString s);
    void setSheet(sheet* s);
    void updateNetlist();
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

 private:
    QReadWriteLock lock;  // guards the sheets
    bool changing = false, adding = false;
    int readers = 0;
    QMutex stateMutex;  // guards the three above
    bool modifiedFlag = false;
    sheet* undoSheets[20] = {};  // newest first, owned
    sheet* redoSheets[20] = {};
};
