#pragma once

#include "database/element.h"

#include <QRect>

#include <functional>
#include <map>
#include <memory>
#include <vector>

class cell;
class elementList;

// Unites the selected shapes of a cell: areas of one layer and datatype that overlap, and paths that continue each
// other. The one nearest the head of the list takes the others in.
class cellMerging {
 public:
    // Finds out what becomes of them, on all processors. The cell stays as it is until run(). `tell` gets the
    // percentage that is done whenever it has changed.
    explicit cellMerging(
        cell* c, const std::function<void(int)>& tell = [](int) {});
    void run();  // does nothing when the user had ended the work before

    struct shape {
        elementList* node;
        QRect box;
    };
    struct outcome {
        elementList* node;
        std::unique_ptr<element> whole;  // null: another one has taken it in
    };

 private:
    using group = std::vector<shape>;  // in the order of the list
    enum closeness { near, joined };
    std::vector<group> groups(const group& shapes, closeness wanted);
    void tellApart(const std::map<int, group>& ofLayer);  // where shapes of several datatypes belong together
    void merge(const group& shapes, const std::function<void(double share)>& tell);

    cell* const owner;
    std::vector<outcome> outcomes;
    bool ended = false;
};
