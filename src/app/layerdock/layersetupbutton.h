#pragma once

#include <QPixmap>
#include <QToolButton>

// Shows one fill style and tells its number when clicked. Each row of ten styles has its own colour.
class layersetupbutton : public QToolButton {
    Q_OBJECT

 public:
    explicit layersetupbutton(QWidget* parent);
    layersetupbutton(int style, QWidget* parent);

    void setStyle(int style);
    void changesetup();

 signals:
    void pressed2(int style);

 public slots:
    void clicked2();

 protected:
    void enterEvent(QEnterEvent* e) override;
    void leaveEvent(QEvent* e) override;

 private:
    int style = 0;
    QPixmap pixmap;
};
