#pragma once

#include "layers/layer.h"

#include <QBitArray>
#include <QByteArray>
#include <QStringList>

#include <map>
#include <vector>

class drawingField;

// What the layers of copied shapes are called, and who has chosen their numbers, on the way to another design.
class copiedLayers {
 public:
    explicit copiedLayers(const drawingField& drawing);
    QByteArray written(const QBitArray& used) const;

    // Which layers pasted shapes come to lie on; all others keep their numbers. A layer moves only where a drawing or a
    // layer mapping has chosen its number, in either design, and the other one calls it otherwise. "GOLD: 2 → 4" for
    // each.
    static std::map<int, int> targets(const QByteArray& written, drawingField& drawing, QStringList* moved);

 private:
    std::vector<layer> all;
};
