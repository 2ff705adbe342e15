/*
 * Fills the dialog from the global settings and writes them back on OK only, converting between a
 * count and a last number: 64 layers show as 63.
 */
#include "dialogs/layerSetup.h"

#include "layers/layers.h"
#include "setup/setup.h"

layerSetup::layerSetup() {
    setupUi(this);
    autoDisableUnusedLayers->setChecked(setup::autoDisableUnusedLayers);
    // The maximum comes first, since a spin box clamps a value to its range.
    displayedLayers->setMaximum(layers::count - 1);
    displayedLayers->setValue(layers::displayedLayers - 1);
    setModal(true);
}

void layerSetup::accept() {
    layers::displayedLayers = displayedLayers->value() + 1;
    setup::autoDisableUnusedLayers = autoDisableUnusedLayers->isChecked();
    QDialog::accept();
}

#include "moc_layerSetup.cpp"
