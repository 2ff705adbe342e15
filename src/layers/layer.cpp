#include "layers/layer.h"

#include <mutex>

static std::mutex nameTurn;

QString layer::getName() const {
    std::lock_guard turn(nameTurn);
    return name;
}

void layer::setName(QString text) {
    std::lock_guard turn(nameTurn);
    name.swap(text);
    namedBy = namer::user;
}

void layer::nameByFile(const QString& text, const QColor& color) {
    std::lock_guard turn(nameTurn);
    if (namedBy != namer::file) beforeFile = {name, pen.color(), mapToLayer, mapToDatatype, namedBy};
    name = text;
    pen.setColor(color);
    namedBy = namer::file;
}

void layer::takeBack() {
    std::lock_guard turn(nameTurn);
    if (namedBy != namer::file) return;
    name = beforeFile.name;
    pen.setColor(beforeFile.color);
    mapToLayer = beforeFile.mapToLayer;
    mapToDatatype = beforeFile.mapToDatatype;
    namedBy = beforeFile.namedBy;
}

void layer::keep() {
    if (namedBy == namer::file) namedBy = namer::user;
}

layer layer::copy() const {
    std::lock_guard turn(nameTurn);
    return *this;
}

void layer::become(const layer& other) {
    std::lock_guard turn(nameTurn);
    *this = other;
}

void layer::mapTo(int fileLayer, int datatype) {
    if (mapToLayer == fileLayer && mapToDatatype == datatype) return;
    mapToLayer = fileLayer;
    mapToDatatype = datatype;
    keep();
}

void layer::setColor(int red, int green, int blue) {
    pen.setColor(QColor(red & 255, green & 255, blue & 255));
    keep();
}

void layer::set3dView(int level, int thickness) {
    level3d = level;
    thickness3d = thickness;
    if (thickness) keep();
}

int layer::getType() const {
    return type == layerTypesType::via || type == layerTypesType::conductor ? int(type) : int(layerTypesType::none);
}

void layer::setType(layerTypesType newType) {
    type = newType;
    if (type != layerTypesType::none) keep();
    typeParameters.clear();
    if (type == layerTypesType::via) typeParameters = {0, 1, 500, 500, 500, 0};
    if (type == layerTypesType::conductor) typeParameters = {0, 1000, 1000};
}

void layer::setType(int newType) {
    const bool known = newType == int(layerTypesType::via) || newType == int(layerTypesType::conductor);
    setType(known ? layerTypesType(newType) : layerTypesType::none);
}

int layer::getTypeParameter(int index) const { return typeParameters.value(index, -1); }

void layer::setTypeParameter(int index, int value) {
    if (index >= 0 && index < typeParameters.size()) typeParameters[index] = value;
}
