#pragma once

#include "geometry/strans.h"

#include <QList>
#include <QPointF>

#include <cstdint>
#include <limits>
#include <memory>
#include <mutex>
#include <unordered_map>
#include <utility>
#include <vector>

class cell;
class element;
class raziveImagePainter;
class txt;

// Which texts a cell shows, with those of the cells below. Labels are the ones of a fixed size.
struct lettering {
    double labels = 0;
    double parts = 0;          // its own labels and the placed cells that have some
    double largest = 0;        // part: how many labels it has
    int reach = 0;             // of labels, in pixels
    double growing = 0;        // reach of texts that grow with the design, in its units
    QList<element*> lettered;  // the labels and what holds some
    void add(const lettering& part);

    static constexpr double unknown = std::numeric_limits<double>::infinity();  // growing, where too many have texts
};

struct placedLabel {
    txt* label;
    strans placed;  // as its cell is in the one that is drawn
};

struct listedLabel : placedLabel {
    listedLabel(txt* label, const strans& placed);
    QPointF position;           // in the cell that is drawn
    std::uint32_t name, shape;  // what tells others apart from it: its letters; where they reach, and their colour
    std::uint16_t kind;         // the same, however it is turned
};

using labelLists = std::vector<std::vector<listedLabel>>;

// What the threads that paint a picture have found for each other.
struct knownLetterings {
    std::mutex mutex;
    std::unordered_map<cell*, lettering> all;
    std::mutex turn;  // one thread has others help with a long cell; the rest wait for what they find
    std::unordered_map<cell*, std::shared_ptr<const labelLists>> lists;
};

// For one thread, as long as the picture is painted.
class letterings {
 public:
    static constexpr int farthest = 1000;  // pixels that a label reaches where it is still looked for

    explicit letterings(std::shared_ptr<knownLetterings> known, bool helps = false)
        : known(std::move(known)), helps(helps) {}
    const lettering& of(cell* c, const raziveImagePainter* painter);
    std::shared_ptr<const labelLists> listOf(cell* c, const raziveImagePainter* painter);  // of all its labels
    // How many pixels its texts may show beyond it, at the most, where it is drawn with this scale.
    int reach(cell* c, double scale, const raziveImagePainter* painter);

 private:
    template <class Part, class Add>
    std::vector<Part> ofRuns(cell* c, Add add) const;
    void count(element* e, const raziveImagePainter* painter, lettering* all);
    void list(element* e, const strans& placed, std::vector<listedLabel>* all, const raziveImagePainter* painter);

    const std::shared_ptr<knownLetterings> known;
    const bool helps;  // another thread with a long cell
    std::unordered_map<cell*, lettering> own;
};
