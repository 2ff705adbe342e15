#pragma once

#include "layers/layersOfDesign.h"

#include <QDockWidget>
#include <QHash>
#include <QPixmap>

#include <memory>

class QScrollBar;
class layerWidget;
class layerbutton;

// The layer dock of a layout window: a button for every displayed layer, as a list or as a block. After one of the
// three arming slots it takes the keyboard and applies the action to the layer whose short key is pressed.
class layerTool : public QDockWidget {
    Q_OBJECT

 public:
    layerTool(QWidget* parent, const QString& name);
    ~layerTool() override;

    // As long as this lives, layers are called and painted as in the files of the window.
    using table = std::unique_ptr<layersOfDesign::atWork>;
    table ownLayers(layersOfDesign::work kind = layersOfDesign::work::look) const;
    QString inMacro(int layer) const;  // as statements of its recordings call it
    void initUsedLayers();             // makes the buttons that are missing
    void placeButtons();               // one layout pass
    int findLayer(int y);              // the layer in the list row at y, -1 for none

    layerWidget* contents;
    layerbutton* buttons[1024] = {};  // of layer n at index n; the first buttonCount exist
    QScrollBar* scrollBar;
    int buttonCount = 0;

 signals:
    void shortkeyFinished();

 public slots:
    void updateAllButtons();
    void layerActive();
    void layerVisibleToggle();
    void layerHideOther();
    void layerShowAll();
    void scrolled(int value);
    void layersAsList();
    void layersAsBlock();
    void layerSortName();
    void layerSortNumber();
    void layerSortLevel();

 protected:
    bool eventFilter(QObject* object, QEvent* e) override;
    void mousePressEvent(QMouseEvent* e) override;
    void mouseReleaseEvent(QMouseEvent* e) override;
    void mouseDoubleClickEvent(QMouseEvent* e) override;
    void wheelEvent(QWheelEvent* e) override;
    void focusInEvent(QFocusEvent* e) override;
    void focusOutEvent(QFocusEvent* e) override;
    void paintEvent(QPaintEvent* e) override;
    void resizeEvent(QResizeEvent* e) override;
    void contextMenuEvent(QContextMenuEvent* e) override;

 private:
    enum armed { nothing, makeActive, toggleVisible, hideOthers };
    enum order { byNumber, byName, byLevel };

    void arm(armed action);
    void setOrder(order o);
    void setDockStyle(int dockStyle);
    void placeBlock(const QList<int>& shown);
    void placeList(const QList<int>& shown);
    void place(int layer, int row, int column);
    void sort(QList<int>* shown) const;
    void showKeys(bool show);
    bool layerKey(QKeyEvent* e);
    void passToButton(QMouseEvent* e);
    void paintRow(QPainter& painter, int row, int layer);

    int pendingAction = nothing;
    int columns = 0;
    int rows = 0;
    double columnWidth = 0;
    double rowHeight = 0;
    int numberWidth;
    int topOffset = 0;
    bool placing = false;
    bool listShown = false;
    QHash<int, QRect> placed;  // the buttons that can be seen, by layer
    int rowLayers[1024];       // the (first) layer of each row, -1 for none
    int scrollPos = 0;
    int wheelRest = 0;  // of an angle, which moves nothing yet
    int sortMode = byNumber;
    QPixmap lockPixmap;
};
