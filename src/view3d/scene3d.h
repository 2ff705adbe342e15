#pragma once

#include "geometry/affine.h"
#include "geometry/extent.h"
#include "geometry/lattice.h"
#include "geometry/pointArray.h"
#include "view3d/triangle3d.h"

#include <QRgb>

#include <array>
#include <cstdint>
#include <deque>
#include <functional>
#include <map>
#include <set>
#include <unordered_map>
#include <utility>
#include <vector>

class cell;
class element;
class reference;

// Between which heights each layer lies, and in which colour, as the layer table was when the scene was built.
class layerStack {
 public:
    static constexpr int count = 1024;

    // heights are drawn so much larger that a flat stack can be seen in a view of that extent; by at least 1.
    explicit layerStack(double viewExtent);

    bool isShown(int layer) const { return at(layer).shown; }
    double top(int layer) const { return at(layer).top; }        // z of one cap
    double bottom(int layer) const { return at(layer).bottom; }  // and of the other, the higher one
    QRgb capColor(int layer) const { return at(layer).color; }
    QRgb sideColor(int layer) const;

    // Of faces in one plane, one sees that of the layer with the last turn. The layers in use get theirs together.
    void use(int layer) { levels[rowOf(layer)].used = true; }
    void giveTurns();
    int turn(int layer) const { return at(layer).turn; }
    int turns = 0;   // the last one
    double gap = 0;  // the smallest between the caps of layers in use that face the same way
    static double smallestGap(const std::set<double>& planes);  // infinite when there is none

    bool useLevels = false;  // else each layer is a sheet below the one before
    double heightScale = 1;
    double lowest = 0, highest = 0;  // of all z

 private:
    struct level {
        bool shown = false, used = false;
        double top = 0, bottom = 0;
        QRgb color = 0;
        int turn = 0;
    };
    static int rowOf(int layer) { return layer >= 0 && layer < count ? layer : count; }
    const level& at(int layer) const { return levels[rowOf(layer)]; }
    std::array<level, count + 1> levels;  // the last one stands for numbers outside the table
};

// What a 3D view shows: a copy of the shapes of a design, each cell once, or of a model.
//
// The parts of a cell are sorted into groups of neighbours, and each group knows a coarse form of itself: blocks on a
// grid so fine that nobody sees the difference when the group is small in the picture. So a picture costs what its
// pixels cost, however large the design is.
class scene3d {
 public:
    // A shape or a placed cell.
    struct part {
        extent box = {};
        int index = -1;  // into outlines; a box has none. Of a placed cell: into placed
        short layer = 0;
        bool isCell = false;
    };
    struct placedCell {
        affine place;
        int cell;
        // More than one: an array, until the scene is complete.
        int nx = 1, ny = 1;
        QPointF columnStep = {}, rowStep = {};
    };
    struct group {
        extent box;                 // of everything in it
        int first = 0, count = 0;   // of its own parts
        int halves[2] = {-1, -1};   // groups that hold the rest
        int block = 0, blocks = 0;  // its coarse form; none when the parts are no more than that
        double ownShapes = 0;       // of its own parts that are no cells; a long outline counts more
        double shapes = 0;          // of it and everything below
    };
    // A cell as it is seen from so far away that a field of that size is a point.
    struct farForm {
        double field;
        double rounding;  // the fields to which its blocks are rounded
        std::vector<part> blocks;
    };
    struct cellParts {
        std::vector<part> parts;
        extent border;              // at which its own shapes are cut; empty: they are whole
        std::vector<group> groups;  // the whole cell is the last one; none when it is empty
        std::vector<part> blocks;   // boxes
        std::vector<farForm> far;   // the coarsest first
        const group& whole() const { return groups.back(); }
    };

    explicit scene3d(double viewExtent) : stack(viewExtent) {}
    void setModel(const QList<triangle3d>& model);  // as far as its layers are shown

    layerStack stack;
    std::deque<cellParts> cells;
    std::vector<pointArray> outlines;
    std::vector<placedCell> placed;
    int top = -1;                 // the cell that is shown
    QList<triangle3d> triangles;  // of a model, the largest first
    struct {
        extent box;
        double lowest = 0, highest = 0;  // z
    } space;                             // that all of it takes
};

// Takes the shapes of a design into a scene. The caller keeps the design as it is meanwhile. Whenever `stop` answers
// true, what is there by then remains. A placed cell always comes before those that place it.
class sceneCopy {
 public:
    sceneCopy(scene3d& scene, std::function<bool()> stop) : scene(scene), stop(std::move(stop)) {}
    void all(cell* c);
    void selection(cell* c);
    void visible(cell* c, const extent& region);  // what reaches into the region, to be cut at its border

 private:
    using parts = std::vector<scene3d::part>;
    int keep(parts own);  // as a new cell
    int copied(cell* c);
    void add(parts& to, element* e);
    void addShape(parts& to, element* e, const affine* place = nullptr);
    void addPlaced(parts& to, const scene3d::placedCell& placed);
    int cutCopy(cell* c, const extent& border);
    void addVisible(parts& to, cell* c, const affine& place, const extent& region);
    void addVisible(parts& to, const reference* r, const lattice& places, const affine& place, const extent& region);
    bool stopped();

    scene3d& scene;
    std::function<bool()> stop;
    std::unordered_map<cell*, int> known;
    std::map<std::pair<cell*, std::array<int, 4>>, int> knownCut;  // by their borders
    unsigned steps = 0;
    bool isStopped = false;
};
