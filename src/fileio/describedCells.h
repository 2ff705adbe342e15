#pragma once

#include "geometry/propertyItem.h"

#include <QPoint>

#include <cstddef>
#include <memory>
#include <vector>

class cell;
class layoutDesign;

// Some programs make cells from parameters, and describe them in a GDSII file: in a cell that places them all, with a
// name of its own. When they open the file again they make the cells anew. So a description goes back into GDSII files,
// but only while its cell is what was read. To everybody else it is no cell.
class describedCells {
 public:
    bool takeFrom(layoutDesign* loaded);      // out of the list of its cells; false: there was none
    void rememberCells();                     // as they are, when everything is read
    void passOn(const cell* from, cell* to);  // which takes its place
    bool isEmpty() const { return all.empty(); }
    std::unique_ptr<cell> asCell(const layoutDesign& design) const;  // for the file; null when there is nothing to say

 private:
    struct description {
        cell* of;  // may be gone
        QPoint place;
        propertyList properties;
        std::size_t content = 0;
    };
    std::vector<description> all;
    std::shared_ptr<cell> frame;  // the name and the dates
};
