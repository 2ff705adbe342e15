#pragma once

#include "geometry/pointArray.h"
#include "geometry/strans.h"
#include "schematic/schematicDesign.h"

#include <QColor>
#include <QWidget>

class QMenu;
class component;
class componentPlacement;
class netList;
class paintPixmapThread;
class sElement;
class sheet;

// The canvas of a schematic window and the open schematic that it shows.
class schematicDisplay : public QWidget, public schematicDesign {
    Q_OBJECT

 public:
    explicit schematicDisplay(QWidget* parent);
    ~schematicDisplay() override;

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

    void paint();
    void forcePaint();
    void setMouseHelp();
    void reset() override;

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
    void modifiedChanged(int change) override;
    void historyChanged() override;
    void sheetShown() override;
    void stopPainting() override;
    void sheetReverted(sheet* now, sheet* before) override;
};
