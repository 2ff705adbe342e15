#pragma once

#include <QWidget>

class QLabel;
class razive;

// What took how long, in the status bar: on the left the last repaint and its level of detail, on the right the
// last long operation, or "running".
class timewidget : public QWidget {
    Q_OBJECT

 public:
    timewidget(razive* owner, const char* name);

    QString calcTime(int t);  // milliseconds as a text

 public slots:
    void setDrawTime(int t);
    void setTime(int t);  // negative: running
    void setIcon(QString s);
    void setOff();
    void setNormal();
    void setWide();
    void setDrawDetail(quint8 level);  // 1 all details to 6; anything else automatic

 protected:
    void enterEvent(QEnterEvent* e) override;
    void contextMenuEvent(QContextMenuEvent* e) override;

 private:
    void setSize(int width);

    razive* owner;
    QLabel* detailLabel;
    QLabel* drawTimeLabel;
    QLabel* operationIconLabel;
    QLabel* operationTimeLabel;
};
