#pragma once

#include <QColor>
#include <QIcon>
#include <QMenu>
#include <QTimer>
#include <QToolButton>

class layerTool;

// One layer of the layer table in the layer dock: shows colour, fill style and state, and shows, hides, activates,
// locks and edits the layer. Checked means hidden. It writes the layer record itself and tells the window through its
// two signals.
class layerbutton : public QToolButton {
    Q_OBJECT

 public:
    layerbutton(int layer, layerTool* list);  // changeSetup() before it is shown
    ~layerbutton() override;

    void changeSetup();   // follows the whole layer record
    void updateButton();  // follows only whether the layer is shown
    void updateMenu();
    void makeMenu();
    void setIcon();
    QIcon getIcon();
    void aktiveOff();
    void visibleOn();

    const int layerNumber;
    const layerTool* const list;
    QIcon visibleIcon;
    QIcon activeIcon;
    QIcon hiddenIcon;
    QIcon activeHiddenIcon;
    QMenu menu;  // also an entry of the window's "Layer" menu
    QAction* lockAction = nullptr;
    QAction* unlockAction = nullptr;
    QAction* activeAction = nullptr;
    QAction* showAction = nullptr;
    QAction* hideAction = nullptr;
    QAction* hideOtherAction = nullptr;
    QAction* showAllAction = nullptr;
    QAction* propertiesAction = nullptr;
    bool aktive = false;   // carries the mark of the active layer
    bool showKey = false;  // draws the layer's short key

 signals:
    // a make active, l select its elements, p repaint, s setup changed, u refresh all buttons
    void doAction(int layer, char action);
    void macroAdd(QString s);

 public slots:
    void showLayer();
    void hideLayer();
    void showAllLayer();
    void hideOtherLayer();
    void makeLayerAktive();  // a locked layer toggles its visibility instead
    void propertiesDialog();
    void lockLayer();
    void unlockLayer();

 protected:
    bool event(QEvent* e) override;
    void mousePressEvent(QMouseEvent* e) override;
    void mouseReleaseEvent(QMouseEvent* e) override;
    void mouseMoveEvent(QMouseEvent* e) override;
    void enterEvent(QEnterEvent* e) override;
    void paintEvent(QPaintEvent* e) override;
    void checkStateSet() override;
    void nextCheckState() override;

 private slots:
    void showMenu();

 private:
    void drawPictures();
    void toggleVisible();
    void setLocked(bool locked);
    QString statement(const QString& rest) const;  // on this layer's record

    bool drawnLocked = false;
    QTimer timer;  // holding the left button opens the menu
    QColor drawnColor;
    qint8 drawnStyle = -1;
};
