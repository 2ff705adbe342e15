#pragma once

#include <set>
#include <vector>

class cell;
class element;
class errorreport;
class layoutDesign;

// Some programs make cells from parameters, and describe these in a cell with a name of its own, at the beginning of a
// GDSII file. When they open the file again they make the cells anew. So a description goes back into the file only
// while its cell is what was read.
namespace describedCells {

bool isDescription(const cell* c);
void remember(layoutDesign* opened);
std::set<element*> asRead(const layoutDesign* design, cell* descriptions);  // the references whose cells are so
void leaveOut(std::vector<cell*>* order, errorreport* report);  // of files that no such program takes them from
void leaveOut(layoutDesign* joining, errorreport* report);      // they would be ordinary cells of the open design

}  // namespace describedCells
