#pragma once

#include <vector>

class errorreport;
class schematicDesign;
class sheet;

// The sheets of a schematic, each behind those that it places as blocks. The report names what is missing where that
// can't be done.
std::vector<sheet*> sheetsInOrder(const schematicDesign* design, errorreport* report);
