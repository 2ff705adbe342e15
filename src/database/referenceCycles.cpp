/*
 * Walks the cells of a design depth first on a stack of its own, not by recursion, and empties the
 * nodes of references that lead to a cell still on that stack or to one 1000 levels high. A cell
 * gets its height when its last node is done, and later meetings read it from the map, so a cell
 * that is placed in many others is walked once.
 */
#include "database/referenceCycles.h"

#include "database/cellEditing.h"
#include "database/cellList.h"
#include "setup/errorreport.h"

#include <QCoreApplication>

#include <unordered_map>
#include <vector>

namespace {

// Painting and other walks descend by recursion; no design comes near this depth.
constexpr int deepest = 1000;

// Stands in heights for a cell that is still open; finished cells have 0 or more there.
constexpr int onPath = -1;

class cyclePass {
 public:
    explicit cyclePass(errorreport* r) : report(r) {}

    int removed = 0;

    void check(cell* top) {
        if (heights.count(top)) return;
        open(top);
        while (!path.empty()) {
            place& here = path.back();
            if (!here.next) {
                close();
                continue;
            }
            elementList* node = here.next;
            here.next = node->nextElement;
            cell* below = node->thisElement ? node->thisElement->depend() : nullptr;
            if (!below) continue;
            const auto known = heights.find(below);
            if (known == heights.end()) {
                here.next = node;  // looked at again when the height of the cell is known
                // This can move the vector, so here must not be used after it.
                open(below);
            } else if (known->second == onPath) {
                remove(node, "Cell reference(s) that close a circle removed.");
            } else if (known->second >= deepest) {
                remove(node, "Cell reference(s) below 1000 levels of hierarchy removed.");
            } else {
                // A cell that places others of heights 0 and 2 gets height 3.
                here.height = std::max(here.height, known->second + 1);
            }
        }
    }

 private:
    struct place {
        cell* c;
        elementList* next;
        int height = 0;  // levels below the cell
        bool changed = false;
    };

    void open(cell* c) {
        heights[c] = onPath;
        path.push_back({c, c->firstElement});
    }

    void close() {
        const place done = path.back();
        path.pop_back();
        heights[done.c] = done.height;
        // While the cell is open, its next points into the chain, so clean waits until the place
        // is gone.
        if (done.changed) done.c->clean();
    }

    void remove(elementList* node, const char* message) {
        place& here = path.back();
        if (report)
            report->addItem(QCoreApplication::translate("cell", message), severity::error,
                            here.c->cellName + " > " + node->thisElement->depend()->cellName);
        emptyNode(node);
        here.changed = true;
        removed++;
    }

    errorreport* report;
    std::unordered_map<cell*, int> heights;
    std::vector<place> path;
};

}  // namespace

int removeReferenceCycles(cellList* design, errorreport* report) {
    cyclePass pass(report);
    for (cell* c : cellWalk(design)) pass.check(c);
    return pass.removed;
}
