/*
 * Reads and changes layers under one lock that all of them share. Changes of name, colour and
 * mapping also set the flags that tell what has been said of a layer.
 */
#include "layers/layer.h"

// Recursive, so that a thread that keeps the result of hold() can still call the functions here,
// which lock again.
static std::recursive_mutex turn;

std::unique_lock<std::recursive_mutex> layer::hold() { return std::unique_lock(turn); }

QString layer::getName() const {
    const std::lock_guard guard(turn);
    return name;
}

void layer::setName(QString text) {
    const std::lock_guard guard(turn);
    // The old text moves into the parameter, which outlives the guard, so it is released after the
    // lock.
    name.swap(text);
    namedBy = namer::user;
    isNamed = true;
}

layer layer::copy() const {
    const std::lock_guard guard(turn);
    return *this;
}

void layer::become(const layer& other) {
    const std::lock_guard guard(turn);
    *this = other;
}

void layer::mapTo(int fileLayer, int datatype) {
    const std::lock_guard guard(turn);
    // Setting the same pair again leaves both flags alone: a number that came by name still counts
    // as such.
    if (mapToLayer == fileLayer && mapToDatatype == datatype) return;
    mapToLayer = fileLayer;
    mapToDatatype = datatype;
    isMapped = true;
    isMappedByName = false;
}

void layer::setColor(int red, int green, int blue) {
    const std::lock_guard guard(turn);
    // 256 becomes 0, and -1 becomes 255.
    pen.setColor(QColor(red & 255, green & 255, blue & 255));
    isPainted = true;
}

QString layer::getShortkey() const {
    const std::lock_guard guard(turn);
    return shortkey;
}

void layer::setShortkey(const QString& keys) {
    const std::lock_guard guard(turn);
    shortkey = keys;
}

void layer::set3dView(int level, int thickness) {
    const std::lock_guard guard(turn);
    level3d = level;
    thickness3d = thickness;
}

int layer::getType() const {
    return type == layerTypesType::via || type == layerTypesType::conductor ? int(type) : int(layerTypesType::none);
}

void layer::setType(layerTypesType newType) {
    const std::lock_guard guard(turn);
    type = newType;
    // For the type none the list stays empty, so getTypeParameter() gives -1 for any index.
    typeParameters.clear();
    if (type == layerTypesType::via) typeParameters = {0, 1, 500, 500, 500, 0};
    if (type == layerTypesType::conductor) typeParameters = {0, 1000, 1000};
}

void layer::setType(int newType) {
    // Checked before the cast: 7, for example, gives none.
    const bool known = newType == int(layerTypesType::via) || newType == int(layerTypesType::conductor);
    setType(known ? layerTypesType(newType) : layerTypesType::none);
}

int layer::getTypeParameter(int index) const { return typeParameters.value(index, -1); }

void layer::setTypeParameter(int index, int value) {
    const std::lock_guard guard(turn);
    if (index >= 0 && index < typeParameters.size()) typeParameters[index] = value;
}
