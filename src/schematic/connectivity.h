#pragma once

class sheet;

// Finds only what nets the points of a sheet are on, in the middle of a change. The netlist follows when that ends.
void findNets(sheet& s);
