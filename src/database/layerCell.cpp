#include "database/cellEditing.h"
#include "layers/layers.h"

#include <algorithm>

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

}  // namespace

void cell::makeLayerCell() {
    cellName = QStringLiteral("LayerNames");
    deleteIf(this, [](element*) { return true; });
    for (int i = 0; i < layers::displayedCount(); i++) {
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
    for (element* e : elements()) {
        if (!e->isText() || !layers::contains(e->layerNum)) continue;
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
