#pragma once

#include "ui_selectElementDialog.h"

#include <QDialog>
#include <QList>
#include <QModelIndex>
#include <QPoint>

#include <cstddef>
#include <vector>

struct chainPart;
class cell;
class element;
class elementList;

// Asks for one of the elements near a point, the nearest first, page by page. The caller keeps the design from
// changing meanwhile.
class selectElement : public QDialog, public Ui::selectElementDialog {
    Q_OBJECT

 public:
    // mode 0 offers everything, 1 only cell references and arrays, 2 everything else.
    selectElement(const cell* c, QPoint point, int mode);

    elementList* get() const;  // null while nothing is chosen
    void fillList();

 public slots:
    static elementList* getElement(const cell* c, QPoint p, int mode = 0);  // null when cancelled

 protected slots:
    void accept() override;
    void doClicked(QModelIndex index);

 private:
    bool offers(element* e) const;
    std::vector<chainPart> holdingNearest(std::size_t count) const;

    const cell* owner;
    QPoint point;
    int mode;
    bool selectedOnly = false;
    int pageOffset = 0;
    QList<elementList*> page;
};
