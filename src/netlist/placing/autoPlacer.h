#pragma once

#include <QHash>
#include <QPoint>
#include <QRect>

#include <cstdint>
#include <vector>

class cell;
class element;
class layoutDesign;
class netList;
class strans;

// Places the devices of a netlist in the current cell, as far as the design has their cells and none of them is placed.
//
// A cell that is smaller on the step and repeat layer than as a whole is a digital one: such cells stand in rows of one
// height, every second row mirrored, each beside those that it is wired to. The others find free corners at a distance
// from each other. Which one comes first of those that fit alike is up to the netlist's file, or else to their names:
// what was done with a sheet before changes the order of its devices. The caller holds the design to add to it, and the
// netlist tool.
class autoPlacer {
 public:
    autoPlacer(layoutDesign& design, netList& netlist, int layer, int distance);

    void place(bool digital, bool analog);

 private:
    struct device {
        cell* used = nullptr;
        bool isDigital = false, isPlaced = false;
        QRect footprint;  // in the cell
        int width = 0, height = 0;
        int rows = 0;  // that a digital one spans
        QPoint centre;
    };
    struct spot {  // a rectangle; one that isn't free becomes a hint where the space goes on
        std::int64_t left, bottom, right, top;
    };

    void findCells(int layer, int distance);
    void findObstacles(int layer);
    void placeDigital();
    void placeAnalog();
    bool placeInRow(int index, int x, int row);
    void place(int index, QPoint origin, bool mirrored);

    int best(QPoint at, std::int64_t mostWidth, std::int64_t mostHeight) const;
    double score(int index, QPoint at) const;
    bool isFree(spot* s) const;
    int emptiestRow(int last);

    layoutDesign& design;
    netList& netlist;
    std::vector<device> devices;          // as in the netlist
    std::vector<int> inTurn;              // their numbers, as they are looked at
    QHash<int, std::vector<int>> onNode;  // for each pin on it the device
    std::vector<spot> obstacles;
    std::vector<std::int64_t> fill;  // of each row
    int rowHeight = 2000000000;
};
