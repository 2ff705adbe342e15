/*
 * Loads a layer record into widgets and members, keeps a copy of it in shown, and later writes
 * back only what differs from that copy. save applies the differences to the live record and after
 * applies them to a second copy. Both go through writeTo, so they follow the same rules.
 */
#include "dialogs/layerSetupWidget2.h"

#include "dialogs/mappingFields.h"
#include "layers/layers.h"
#include "setup/setup.h"

layerSetupWidget2::layerSetupWidget2(QWidget* parent, int layer) : QWidget(parent), layerIndex(layer) {
    setupUi(this);
    setup();
    // clicked comes from the user alone, not from setChecked, which is why setEnabled(bool) calls
    // the other overload itself.
    connect(layerEnable, &QCheckBox::clicked, this, qOverload<>(&layerSetupWidget2::setEnabled));
    connect(layerName, &layerNameEdit::entered, this, &layerSetupWidget2::trigEnter);
    for (QSpinBox* box : {mapLayer, mapDatatype}) {
        // StrongFocus leaves out focus by wheel, so scrolling can't give a box the focus that
        // eventFilter asks for.
        box->setFocusPolicy(Qt::StrongFocus);
        box->installEventFilter(this);
    }
}

// Who scrolls through the list must not change the numbers that pass under the pointer.
bool layerSetupWidget2::eventFilter(QObject* object, QEvent* e) {
    if (e->type() != QEvent::Wheel || static_cast<QWidget*>(object)->hasFocus()) return false;
    e->ignore();
    return true;
}

void layerSetupWidget2::setup() {
    // l refers to the member, so the fields are filled from the very copy that writeTo compares
    // with.
    const layer& l = shown = layers::at(layerIndex).copy();
    layerNumber->setText(QString::number(layerIndex));
    setName(l.name);
    setEnabled(l.enabled);
    setMapping(l.mapToLayer, l.mapToDatatype);
    shortkey = l.shortkey;
    color = l.pen.color();
    level3d = l.level3d;
    thickness3d = l.thickness3d;
    style = l.style;
    type = int(l.type);
    typeParameters = l.typeParameters;
}

void layerSetupWidget2::save() { writeTo(layers::getNum(layerIndex)); }

layer layerSetupWidget2::after() const {
    layer changed = shown;
    writeTo(&changed);
    return changed;
}

// Files and macros may have changed the record since.
void layerSetupWidget2::writeTo(layer* l) const {
    const bool on = layerEnable->isChecked();
    if (on != shown.enabled) on ? l->enable() : l->disable();
    if (getName() != shown.name) l->setName(getName());
    if (shortkey != shown.shortkey) l->setShortkey(shortkey);
    takeMapping(*l, shown, mapLayer, mapDatatype);
    if (color != shown.pen.color()) l->setColor(color.red(), color.green(), color.blue());
    if (thickness3d != shown.thickness3d || level3d != shown.level3d) l->set3dView(level3d, thickness3d);
    if (style != shown.style) l->setStyle(style);
    // Type and parameters are written together, even when one of them alone has changed.
    if (layerTypesType(type) == shown.type && typeParameters == shown.typeParameters) return;
    l->setType(type);
    l->typeParameters = typeParameters;
}

void layerSetupWidget2::setMapping(int layer, int datatype) {
    mapLayer->setValue(layer);
    mapDatatype->setValue(datatype);
}

int layerSetupWidget2::setTypeParameter(int index, int value) {
    // New places hold 0: index 3 on an empty list gives 0, 0, 0, value, and getTypeParameter then
    // returns 0 for the first three, not -1.
    if (typeParameters.size() <= index) typeParameters.resize(index + 1);
    return typeParameters[index] = value;
}

void layerSetupWidget2::setEnabled() {
    const bool on = layerEnable->isChecked(), mapped = on && setup::mapsLayers();
    layerName->setEnabled(on);
    mapLayer->setEnabled(mapped);
    mapDatatype->setEnabled(mapped);
}

void layerSetupWidget2::setEnabled(bool on) {
    layerEnable->setChecked(on);
    setEnabled();
}

void layerSetupWidget2::trigEnter() { emit entered(layerIndex); }

#include "moc_layerSetupWidget2.cpp"
