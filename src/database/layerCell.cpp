#include "database/cellEditing.h"
#include "layers/freeLayer.h"
#include "layers/layers.h"
#include "setup/layerTable.h"
#include "setup/setup.h"

#include <QBitArray>

#include <algorithm>
#include <tuple>

// GDSII has no place for names, colours and fills of layers. A structure named "LayerNames" carries them: a text for
// each layer with its name, and the rest as numbered properties.
namespace {

enum property { red = 1, green = 2, blue = 3, fill = 10, level = 20, thickness = 21 };

void take(layer* record, int number, int value) {
    switch (number) {
        case red:
            return record->setColor(value, record->green(), record->blue());
        case green:
            return record->setColor(record->red(), value, record->blue());
        case blue:
            return record->setColor(record->red(), record->green(), value);
        case fill:
            return record->setStyle(value);
        case level:
            record->level3d = value;
            return;
        case thickness:
            record->thickness3d = value;
            return;
    }
}

// Several layers may be one in a mask, where their texts would all come back on the layer that has its numbers.
bool isMelted(int n) {
    const auto claim = [](int i) {
        const layer& l = layers::at(i);
        return std::tuple(l.mapToDatatype >= 0, l.mapToLayer != i, i);
    };
    for (int i = 0; setup::gdsMapLayer && i < layers::displayedCount(); i++)
        if (pairInMasks(layers::at(i)) == pairInMasks(layers::at(n)) && claim(i) > claim(n)) return true;
    return false;
}

// "layer 22" on another layer, which a mapping has given its number: the file may hold that one's own text, too.
bool isMisplaced(element* text) {
    const QString name = text->getName();
    const int number = name.section(u' ', -1).toInt();
    return number != text->layerNum && isStandardLayerName(number, name);
}

}  // namespace

void cell::makeLayerCell() {
    cellName = QStringLiteral("LayerNames");
    deleteIf(this, [](element*) { return true; });
    for (int i = 0; i < layers::displayedCount(); i++) {
        if (isMelted(i)) continue;
        const layer& record = layers::at(i);
        element* text = addText(i, QPoint(100 * (i / 32), -10 * (i % 32)), record.getName());
        text->setWidth(-10);
        text->addProperty(QList<propertyItem>{{red, record.red()},
                                              {green, record.green()},
                                              {blue, record.blue()},
                                              {fill, record.style},
                                              {level, record.level3d},
                                              {thickness, record.thickness3d}});
    }
}

void cell::readLayerCell() {
    QBitArray hasOwn(layers::count);
    for (element* e : elements())
        if (e->isText() && layers::contains(e->layerNum) && !isMisplaced(e)) hasOwn.setBit(e->layerNum);
    for (element* e : elements()) {
        if (!e->isText() || !layers::contains(e->layerNum)) continue;
        if (hasOwn[e->layerNum] && isMisplaced(e)) continue;
        layer* record = layers::getNum(e->layerNum);
        record->setName(e->getName());
        const QList<propertyItem>& items = e->properties;
        for (auto item = items.rbegin(); item != items.rend(); ++item) {  // the first of equal numbers wins
            bool isNumber = false;
            const int value = item->getValueString().toInt(&isNumber);
            if (isNumber) take(record, item->getNum(), value);
        }
    }
}
