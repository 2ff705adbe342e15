#pragma once

#include "layers/layer.h"

#include <QBitArray>
#include <QByteArray>
#include <QStringList>

#include <map>
#include <set>
#include <utility>
#include <vector>

class layoutDesign;

// What the layers of copied shapes are called, which colours their files give them, and who has chosen their numbers,
// on the way to another design. There, a layer that has no name gets those of the files.
class copiedLayers {
 public:
    explicit copiedLayers(const layoutDesign& design);
    using pair = std::pair<int, int>;  // a layer and a datatype
    QByteArray written(const QBitArray& used, const std::set<pair>& datatypes = {}) const;

    // Which layers pasted shapes come to lie on; all others keep their numbers. A layer moves only where a drawing or a
    // layer mapping has chosen its number, in either design, and the other one calls it otherwise. "GOLD: 2 → 4" for
    // each. Datatypes that share a layer of a bundle part where they have layers of their own: 0 stands for all that
    // aren't listed.
    static std::map<pair, int> targets(const QByteArray& written, layoutDesign& design, QStringList* moved);

 private:
    std::vector<layer> all;
    const std::map<int, int> fileLayerOf;  // of the design
    const bool isOfBundle;
};
