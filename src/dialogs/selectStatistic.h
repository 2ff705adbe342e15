#pragma once

#include <QCoreApplication>

class razive;

// Shows what is selected in the current cell as a report: shapes, the cells that selected references place, and layers.
// The caller holds the read lock.
class selectStatistic {
    Q_DECLARE_TR_FUNCTIONS(selectStatistic)

 public:
    static int dialog(razive* window);
    explicit selectStatistic(razive* window);
};
