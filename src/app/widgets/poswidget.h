#pragma once

#include <QWidget>

class QLabel;
class razive;

// The position of the mouse over the canvas, in the status bar, as the window words it.
class poswidget : public QWidget {
    Q_OBJECT

 public:
    poswidget(razive* owner, QWidget* parent, const char* name);

 public slots:
    void setPos(QString position, QString message = QString());  // the message gives way where there is little room
    void setWide();
    void setSmall();
    void setNormal();

 protected:
    void mousePressEvent(QMouseEvent* e) override;
    void enterEvent(QEnterEvent* e) override;
    void contextMenuEvent(QContextMenuEvent* e) override;

 private:
    void setSize(int textWidth);

    razive* owner;
    QLabel* iconLabel;
    QLabel* positionLabel;
};
