#pragma once

#include <cstdint>

class cell;
class elementList;

// While a script adds one element to a cell: the exact extent that the cell had grows with it, and is there for who
// asks next. Scripts add elements by the thousand, and may ask after each.
class grownExtent {
 public:
    explicit grownExtent(cell* c);         // before anything forgets the extent
    void end();                            // the element is complete
    static bool isUnasked(const cell* c);  // it has grown, and cells above don't know it

 private:
    cell* owner = nullptr;  // null: there is nothing to grow
    const elementList* first = nullptr;
};
