#pragma once

class cell;
class errorreport;
class layoutDesign;

// Formats such as DXF show one cell of a design, which has the others as its parts: the top cell around its drawnCell.
// Where there are several, or none, it is the usual one as long as nothing places that, or the largest. Whoever sees
// another cell is told.
cell* drawnTopCell(layoutDesign* design, errorreport* report, cell* usual = nullptr);
