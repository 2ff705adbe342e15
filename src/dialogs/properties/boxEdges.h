#pragma once

#include "ui_boxEdges.h"

#include <QRect>
#include <QWidget>

class userLength;

// The sides of an upright rectangle around its picture, and its size in it. Whichever the user types, the others
// follow: a side changes the size, or with the lock closed moves the opposite side; a size grows about the centre.
class boxEdges : public QWidget, private Ui::boxEdges {
    Q_OBJECT

 public:
    explicit boxEdges(QWidget* parent);
    using Ui::boxEdges::widthBox;

    void setLengths(const userLength* lengths);  // not owned
    QList<QLineEdit*> fields() const;
    void setBox(const QRect& box);  // top() the larger y
    QRect box() const;              // as it was typed: sides may have changed places

 signals:
    void edited();

 private:
    void setLocked(bool on);
    void sideEdited(QLineEdit* side, QLineEdit* opposite, QLineEdit* size, int toOpposite);
    void sizeEdited(QLineEdit* size, QLineEdit* low, QLineEdit* high, int centre);
    void followSides();
    int value(const QLineEdit* field) const;
    bool readable() const;

    const userLength* lengths = nullptr;
    QPoint centre;
    bool locked = false;
};
