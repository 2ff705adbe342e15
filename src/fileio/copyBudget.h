#pragma once

#include <QtGlobal>

// How much a file may multiply. A record of a few bytes can ask for more copies of a shape than any memory holds, so a
// reader asks before it makes them.
class copyBudget {
 public:
    copyBudget();

    // Whether so many copies, beside those that were granted before, leave room to work with the design.
    [[nodiscard]] bool grant(double copies, qsizetype bytesOfEach);

 private:
    double left;
};
