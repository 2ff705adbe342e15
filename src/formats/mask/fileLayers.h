#pragma once

#include "layers/layers.h"

#include <QBitArray>

#include <array>
#include <map>
#include <set>
#include <utility>
#include <vector>

class cellList;
class layoutDesign;
class errorreport;

// Gives every layer and datatype of a GDSII or OASIS file its layer while the file is read. Without a layer mapping the
// numbers of the file stay. Layers that the program doesn't have move to free ones when all others are known; the
// design remembers for which layer of the file these stand.
class fileLayers {
 public:
    // `mapping` is the setting of the format, `automatic` its companion that gives every pair a layer of its own.
    // `design`: null when the file isn't a mask; `joined`: the cells that are there already; `mask`: the file, which
    // may have been saved here.
    fileLayers(bool& mapping, bool automatic, layoutDesign* design, cellList* joined, const QString& mask = {});
    ~fileLayers() { settle(); }
    fileLayers(const fileLayers&) = delete;
    fileLayers& operator=(const fileLayers&) = delete;

    int operator()(int layer, int datatype) { return keeps(layer, datatype) ? layer : find(layer, datatype); }
    bool keeps(int layer, int datatype) {  // needs no look-up
        if (mapping || layer >= shown) return false;
        if (layer >= 0) datatypes[std::size_t(layer)].add(datatype);
        return true;
    }
    // With automatic mapping: a file that calls its layers by name has one of this number, which nobody has named.
    // Here, that may be the layer itself.
    int plain(int layer, int datatype);
    void keep(int layer) { layers::layerMap[layer][256] = 0; }  // for no new pair

    using interval = std::pair<quint32, quint32>;
    void name(const QString& name, interval layers, interval datatypes);  // as the file calls them

    // When the file has been read: tells of disabled layers, of those that have moved or found no place, and of those
    // that hold shapes of a drawing as well.
    void reportTo(errorreport* report);

 private:
    int find(int layer, int datatype);
    int mapped(int layer, int datatype);
    int behindTable() const;
    QStringList sharedWithDrawings() const;
    void startFixedMapping();
    void preferRoles(const QString& mask);
    void startAutomaticMapping(cellList* joined);
    void settle();
    void mapWaiting();
    void namePairs();
    bool isSpare(int layer) const;  // for a pair that the mapping doesn't know
    void move(const std::map<int, int>& to);

    struct datatypesOfLayer {
        int first = -1;
        bool areSeveral = false, hasPlain = false;
        void add(int datatype) {
            if (first < 0) first = datatype;
            areSeveral |= first != datatype;
            hasPlain |= datatype == 0;
        }
    };

    bool mapping = false;
    layoutDesign* design;
    const QBitArray before;                                     // layers of the joined cells
    int shown;                                                  // disabled layers begin here
    std::array<datatypesOfLayer, layerTable::count> datatypes;  // where each layer keeps its number
    std::map<int, int> disabled;                                // how many shapes lie on each
    // Layers and datatypes of the file that the map lacks. What has no layer yet has a number behind the table until
    // settle().
    std::map<std::pair<int, int>, int> searched;
    std::set<std::pair<int, int>> unmapped;  // that found none but the first
    bool settled = false;
    struct naming {
        QString name;
        interval layers, datatypes;
    };
    std::vector<naming> names;  // of pairs
    std::map<int, int> moved;   // layers of the file and where they lie now; 0: no layer was free
};
