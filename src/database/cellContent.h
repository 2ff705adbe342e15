#pragma once

#include <cstddef>
#include <functional>

class cell;

// What is drawn in a cell, as a number: two contents that differ have the same one only by a chance of 2^-64. Neither
// the order of the elements counts, nor what is selected, nor the nodes that the connections gave them. The cells that
// it places count by the numbers that several threads ask for.
std::size_t cellContent(cell* c, const std::function<std::size_t(cell*)>& placed);
std::size_t cellContent(cell* top);  // with all that it shows by the cells that it places, whatever their names are
