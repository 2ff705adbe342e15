#pragma once

#include <QPixmap>
#include <QWidget>

#include <memory>

class QLabel;
class lineEdit;
class razive;

// The grid in the status bar. A click on the icon chooses the automatic grid, a click on the value edits it in place.
class gridwidget : public QWidget {
    Q_OBJECT

 public:
    gridwidget(razive* owner, QWidget* parent, const char* name);
    ~gridwidget() override;

 public slots:
    void setGrid(QString s, QString unit);
    void setGrid(QString s);
    void setAutoMode(bool b);
    void setSmall();
    void setNormal();
    void setWide();
    void newGridEntered();

 protected:
    void mousePressEvent(QMouseEvent* e) override;
    void enterEvent(QEnterEvent* e) override;
    void contextMenuEvent(QContextMenuEvent* e) override;

 private:
    void setSize(int least);

    razive* owner;
    QLabel* iconLabel;
    QLabel* valueLabel;
    std::unique_ptr<QWidget> popup;
    lineEdit* edit;
    QPixmap autoPixmap;
    QPixmap fixedPixmap;
    QString gridText;
    int leastWidth = 0;
};
