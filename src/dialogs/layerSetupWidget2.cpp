#include "dialogs/layerSetupWidget2.h"

#include "dialogs/mappingFields.h"
#include "layers/layers.h"
#include "setup/setup.h"

layerSetupWidget2::layerSetupWidget2(QWidget* parent, int layer) : QWidget(parent), layerIndex(layer) {
    setupUi(this);
    setup();
    connect(layerEnable, &QCheckBox::clicked, this, qOverload<>(&layerSetupWidget2::setEnabled));
    connect(layerName, &layerNameEdit::entered, this, &layerSetupWidget2::trigEnter);
    for (QSpinBox* box : {mapLayer, mapDatatype}) {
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
    const layer& l = layers::at(layerIndex);
    layerNumber->setText(QString::number(layerIndex));
    setName(l.getName());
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

// A layer that a file has named stays the file's until the user changes it.
void layerSetupWidget2::writeTo(layer* l) const {
    const bool on = layerEnable->isChecked();
    if (on != l->enabled) on ? l->enable() : l->disable();
    if (getName() != l->getName()) l->setName(getName());
    l->shortkey = shortkey;
    takeMapping(*l, mapLayer, mapDatatype);
    if (color != l->pen.color()) l->setColor(color.red(), color.green(), color.blue());
    if (thickness3d != l->thickness3d || level3d != l->level3d) l->set3dView(level3d, thickness3d);
    l->style = style;
    if (const int role = on ? type : 0; role != int(l->type)) l->setType(layerTypesType(role));
    l->typeParameters = on ? typeParameters : QList<int>();
}

void layerSetupWidget2::setMapping(int layer, int datatype) {
    mapLayer->setValue(layer);
    mapDatatype->setValue(datatype);
}

int layerSetupWidget2::setTypeParameter(int index, int value) {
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
