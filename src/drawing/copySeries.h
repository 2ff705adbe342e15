#pragma once

#include "database/elementList.h"

#include <QList>
#include <QPoint>

class cell;

// Copies the selection again and again, each time from the last copy, at the end of the cell's list. What
// cell::copySelect() does, but without a walk through the cell for every copy.
class copySeries {
 public:
    explicit copySeries(cell* c);
    bool isEmpty() const { return last.isEmpty(); }
    void next(QPoint d);

 private:
    elementLink* end;
    QList<element*> last;
};
