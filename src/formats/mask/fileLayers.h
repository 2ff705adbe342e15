#pragma once

#include "fileio/designAside.h"

#include <QString>

#include <map>
#include <utility>

class drawingField;
class errorreport;

// Gives every layer and datatype of a GDSII or OASIS file its layer while the file is read. A layer number that the
// program doesn't have switches the layer mapping on, for good; what has been read by then stays where it is.
class fileLayers {
 public:
    // `mapping` is the setting of the format, `automatic` its companion that gives every pair a layer of its own.
    fileLayers(bool& mapping, bool automatic, drawingField* design, const designAside& aside);

    int operator()(int layer, int datatype) {
        if (mapping || layer >= shown) return find(layer, datatype);
        return layer;
    }
    // Tells of disabled layers, and of the layers beyond the table in the format's words.
    void reportTo(errorreport* report, const QString& tooLarge) const;

 private:
    int find(int layer, int datatype);
    int mapped(int layer, int datatype);
    void startMapping();

    bool& mapping;
    drawingField* design;
    const designAside& aside;
    int shown;                    // disabled layers begin here
    std::map<int, int> disabled;  // how many shapes lie on each
    std::map<std::pair<int, int>, int> beyondMap;
    int beyond = -1;  // the layer that switched the mapping on
};
