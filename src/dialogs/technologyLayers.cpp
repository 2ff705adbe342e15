/*
 * Shows the layer table as a list of levels and writes changes straight back into it.
 * rebuildTechnologyList() reads the table and makes the rows. Each row carries its layer number as
 * the tool tip and its level as user data, and the slots that edit, remove and move find their
 * layer through these. After a change the list is rebuilt from the table, so no item pointer may
 * be kept across it.
 */
#include "dialogs/technologyLayers.h"

#include "app/helpWindow.h"
#include "app/project.h"
#include "dialogs/editTechnologyLayer.h"
#include "drawing/drawingField.h"
#include "layers/layers.h"
#include "layers/sharedLevels.h"
#include "layoutwindow/razive.h"

#include <map>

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

// One row for each layer, also where several share a level. The global via is shown below empty levels' upper
// neighbours, else above all.
void technologyLayers::rebuildTechnologyList() {
    technologyLayer->clear();
    std::map<int, QList<int>> stack;
    for (int n = 0; n < layers::count; ++n)
        if (layers::at(n).getType() && layers::levelOf(n) >= 0) stack[layers::levelOf(n)] << n;
    // With levels 0, 2 and 3 in use, the global via gets a row at level 1. With 0, 1 and 2 there
    // is no gap and it goes to level 3. Several gaps give it several rows.
    if (const int global = layers::globalVia(); global >= 0) {
        QList<int> empty;
        for (const auto& [level, numbers] : stack)
            if (level > 0 && !stack.contains(level - 1)) empty << level - 1;
        if (empty.isEmpty()) empty << layers::maxLevel() + 1;
        for (int level : empty) stack[level] << global;
    }
    for (auto level = stack.crbegin(); level != stack.crend(); ++level) {
        // Where layer 8 shares a level with its leader 5, its row shows the name of 8, an equals
        // sign and the name of 5. The global via gets no companion, so the leader found for its
        // gap isn't used.
        const int leader = layers::findLevel(level->first);
        for (int n : level->second)
            addRow(level->first, n, n == leader || layers::levelOf(n) < 0 ? QString() : layers::at(leader).getName());
    }
}

void technologyLayers::addRow(int level, int n, const QString& companion) {
    const layer& l = layers::at(n);
    const char* icon = l.getType() == int(layerTypesType::conductor) ? ":/conductor"
                       : layers::levelOf(n) == globalLevel           ? ":/globalvia"
                                                                     : ":/via";
    const QString text = companion.isEmpty() ? l.getName() : l.getName() + " = " + companion;
    auto* row = new QListWidgetItem(QIcon(icon), text, technologyLayer);
    row->setToolTip(QString::number(n));
    // For the global via this is the gap it is shown at, not the -2 that levelOf() gives.
    row->setData(Qt::UserRole, level);
}

void technologyLayers::edit(int layer, int level) {
    editTechnologyLayer editor(layer, getUserunits(), level);
    if (editor.exec() == Accepted) rebuildTechnologyList();
}

void technologyLayers::technologyLayerNew() { edit(-1, layers::maxLevel() + 1); }

void technologyLayers::technologyLayerEdit(QListWidgetItem* item) {
    // Both numbers are read before the editor runs, since accepting it rebuilds the list and
    // deletes the item.
    edit(item->toolTip().toInt(), item->data(Qt::UserRole).toInt());
}

// An empty level is the global via's.
void technologyLayers::technologyLayerRemove() {
    const QListWidgetItem* row = technologyLayer->currentItem();
    if (!row) return;
    const int n = row->toolTip().toInt(), level = layers::levelOf(n);
    layers::getNum(n)->setType(layerTypesType::none);
    if (layers::globalVia() < 0) sharedLevels::close(level);
    rebuildTechnologyList();
}

// Two levels change places, with all that is on them. The global via has none: its neighbour moves into its place.
void technologyLayers::moveBy(int rows) {
    const int row = technologyLayer->currentRow();
    if (row < 0) return;
    if (layers::maxLevel() == 0) {  // nobody has chosen one yet
        layers::checkLayer();
        rebuildTechnologyList();
    }
    const auto levelAt = [this](int r) {
        const QListWidgetItem* item = technologyLayer->item(r);
        return item ? item->data(Qt::UserRole).toInt() : -1;
    };
    const int from = levelAt(row);
    // Rows of the same level are stepped over, so layers that share a level move together.
    int other = row + rows;
    while (levelAt(other) == from) other += rows;
    const int to = levelAt(other);
    // Without a neighbour nothing moves: going up clears the selection, going down keeps it.
    if (to < 0) return technologyLayer->setCurrentRow(rows < 0 ? -1 : row);
    const QString moved = technologyLayer->item(row)->toolTip();
    // Each layer is visited once, so none is swapped back. With from 2 and to 3, layers on 2 get 3
    // and those on 3 get 2. If one of the two is a gap, only the layers of the other change.
    for (int n = 0; n < layers::count; ++n)
        if (const int level = layers::levelOf(n); layers::at(n).getType() && (level == from || level == to))
            layers::getNum(n)->setTypeParameter(0, level == from ? to : from);
    rebuildTechnologyList();
    // The layer number alone isn't enough, as the global via can have several rows.
    for (int r = 0; r < technologyLayer->count(); ++r)
        if (levelAt(r) == to && technologyLayer->item(r)->toolTip() == moved) technologyLayer->setCurrentRow(r);
}

void technologyLayers::technologyLayerUp() { moveBy(-1); }
void technologyLayers::technologyLayerDown() { moveBy(1); }

#include "moc_technologyLayers.cpp"
