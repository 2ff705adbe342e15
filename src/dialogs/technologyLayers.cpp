#include "dialogs/technologyLayers.h"

#include "app/helpWindow.h"
#include "app/project.h"
#include "dialogs/editTechnologyLayer.h"
#include "drawing/drawingField.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"

static constexpr int globalLevel = -2;  // of the via that belongs to no level

technologyLayers::technologyLayers(QWidget* parent) : QDialog(parent) {
    setupUi(this);
    setModal(true);
    const auto tool = [this](singleToolButton* b, int topic, void (technologyLayers::*work)()) {
        b->setHelpText(helpText(topic));
        b->setToolTip(helpWindow::getMenuname(helpText(topic)));
        connect(b, &QToolButton::clicked, this, work);
    };
    tool(technologyLayerNewBut, 232, &technologyLayers::technologyLayerNew);
    tool(technologyLayerUpBut, 234, &technologyLayers::technologyLayerUp);
    tool(technologyLayerDownBut, 233, &technologyLayers::technologyLayerDown);
    tool(technologyLayerRemoveBut, 231, &technologyLayers::technologyLayerRemove);
    connect(technologyLayer, &QListWidget::itemDoubleClicked, this, &technologyLayers::technologyLayerEdit);
    rebuildTechnologyList();
}

double technologyLayers::getUserunits() const {
    return project::validRazive(raziveWindow) ? raziveWindow->drawing->userunits : project::getUserunits();
}

// The global via is shown where a level is empty, else above the others.
void technologyLayers::rebuildTechnologyList() {
    layers::checkLayer();
    technologyLayer->clear();
    const int top = layers::maxLevel(), global = layers::globalVia();
    bool shown = false;
    for (int level = top; level >= 0; --level) shown |= layers::findLevel(level) == global;
    if (global >= 0 && !shown) addRow(top + 1, global);
    for (int level = top; level >= 0; --level) addRow(level, layers::findLevel(level));
}

void technologyLayers::addRow(int level, int n) {
    if (n < 0 || layers::at(n).getType() == 0) return;
    const layer& l = layers::at(n);
    const char* icon = l.getType() == int(layerTypesType::conductor) ? ":/conductor"
                       : l.getTypeParameter(0) == globalLevel        ? ":/globalvia"
                                                                     : ":/via";
    auto* row = new QListWidgetItem(QIcon(icon), l.getName(), technologyLayer);
    row->setToolTip(QString::number(n));
    row->setData(Qt::UserRole, level);
}

void technologyLayers::edit(int layer, int level) {
    editTechnologyLayer editor(layer, getUserunits(), level);
    if (editor.exec() == Accepted) rebuildTechnologyList();
}

void technologyLayers::technologyLayerNew() { edit(-1, layers::maxLevel() + 1); }

void technologyLayers::technologyLayerEdit(QListWidgetItem* item) {
    edit(item->toolTip().toInt(), item->data(Qt::UserRole).toInt());
}

void technologyLayers::technologyLayerRemove() {
    const QListWidgetItem* row = technologyLayer->currentItem();
    if (!row) return;
    layers::getNum(row->toolTip().toInt())->setType(layerTypesType::none);
    rebuildTechnologyList();
}

// Changes places with the neighbour. The global via has no level of its own: the neighbour moves into its place.
void technologyLayers::moveBy(int levels) {
    const int row = technologyLayer->currentRow();
    if (row < 0) return;
    const int from = technologyLayer->item(row)->data(Qt::UserRole).toInt(), to = from + levels;
    if (to < 0) return;
    const int moved = layers::findLevel(from), other = layers::findLevel(to);
    for (const auto& [n, level] : {std::pair(moved, to), std::pair(other, from)})
        if (n >= 0 && layers::at(n).getTypeParameter(0) != globalLevel) layers::getNum(n)->setTypeParameter(0, level);
    rebuildTechnologyList();
    technologyLayer->setCurrentRow(row - levels);
}

void technologyLayers::technologyLayerUp() { moveBy(1); }
void technologyLayers::technologyLayerDown() { moveBy(-1); }

#include "moc_technologyLayers.cpp"
