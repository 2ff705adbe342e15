#pragma once

#include "view3d/scene3d.h"

#include <map>

class coarseGrid;

// Completes a scene behind its copy: cuts its cells at their borders, sorts the parts of each cell into groups, with
// their coarse forms, and takes arrays apart. An array becomes cells of cells, each twice as long as the one before, so
// that its size costs nothing.
class sceneGroups {
 public:
    sceneGroups(scene3d& scene, std::function<bool()> stop) : scene(scene), stop(std::move(stop)) {}
    void sort();

 private:
    void cutAtBorder(scene3d::cellParts& c);
    void finish(int cell);
    int group(scene3d::cellParts& c, int first, int count);
    void addFarForms(scene3d::cellParts& c) const;
    void addCoarseForm(scene3d::cellParts& c, scene3d::group& g);
    void cover(coarseGrid& grid, const scene3d::cellParts& c, const scene3d::group& g, const affine& place) const;
    void coverCell(coarseGrid& grid, const scene3d::placedCell& placed, const affine& place) const;
    double shapesOf(const scene3d::part& p) const;

    int arrayCell(const scene3d::placedCell& instance, int nx, int ny);
    void place(scene3d::cellParts& in, const scene3d::placedCell& placed);

    scene3d& scene;
    std::function<bool()> stop;
    using array = std::array<double, 11>;  // what is placed, how it is turned, its steps and how often
    std::map<array, int> arrays;           // their cells
};
