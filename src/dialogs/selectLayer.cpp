#include "dialogs/selectLayer.h"

selectLayer::selectLayer(int layer) {
    setupUi(this);
    layerNr->setValue(layer);
    setModal(true);
}

bool selectLayer::dialog(int* layer, QString prompt) {
    selectLayer question(*layer);
    question.prompt->setText(prompt);
    if (question.exec() != Accepted) return false;
    *layer = question.layerNr->value();
    return true;
}

#include "moc_selectLayer.cpp"
