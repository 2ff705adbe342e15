#include "dialogs/selectCell.h"

#include "app/helpWindow.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"

#include <QCursor>
#include <QMenu>
#include <QStandardItemModel>

#include <algorithm>

static constexpr int nameRole = Qt::WhatsThisRole;  // the plain name; the text shown also has a count
static constexpr int fewCells = 25;                 // up to so many, every cell stands at the top level
// How many children an entry lists, by its level. This bounds the tree, whatever the hierarchy.
static constexpr int childLimit[] = {10000, 1000, 500, 100, 30, 20, 10, 5, 5, 2, 2};

selectCell::selectCell(razive* window) : raziveWindow(window) {
    setupUi(this);
    cellTree->setContextMenuPolicy(Qt::CustomContextMenu);
    connect(cellTree, &QTreeView::clicked, this, &selectCell::clicked);
    connect(cellTree, &QTreeView::doubleClicked, this, &selectCell::accept);
    connect(cellTree, &QTreeView::customContextMenuRequested, this, &selectCell::showContextMenu);
    rebuild();
}

selectCell::~selectCell() = default;

void selectCell::clicked(QModelIndex) {}

void selectCell::rebuild() {
    drawingField* drawing = raziveWindow->drawing;
    cellNames.clear();
    cellsByName.clear();
    QHash<cell*, bool> top;
    for (cell* c : cellWalk(drawing->firstCell)) {
        top.insert(c, true);
        cellsByName.insert(c->cellName, c);
        cellNames << c->cellName;
        c->listDepend();
    }
    for (cell* c : cellWalk(drawing->firstCell)) c->removeDepend(&top);
    std::sort(cellNames.begin(), cellNames.end());

    auto* old = cellModel;
    cellModel = new QStandardItemModel(0, 1, this);
    QModelIndex root;
    for (const QString& name : cellNames) {
        if (top.value(cellsByName.value(name))) {
            addCell(&root, name, -1, drawing);
        } else if (cellNames.size() <= fewCells) {
            addCell(&root, name, 0, drawing);
        }
    }
    cellTree->setModel(cellModel);
    cellTree->header()->hide();
    delete old;
    for (int row = 0; row < cellModel->rowCount(); row++) {
        const QModelIndex index = cellModel->index(row, 0);
        if (index.data(nameRole).toString() != drawing->currentCell->cellName) continue;
        cellTree->setCurrentIndex(index);
        break;
    }
    for (cell* c : cellWalk(drawing->firstCell)) {
        c->dependNames.clear();
        c->dependCounts.clear();
    }
    setModal(true);
}

static QString shown(const QString& name, int num) {
    return num == -1 ? name + "  (*)" : num > 1 ? QString("%1  (%2)").arg(name).arg(num) : name;
}

void selectCell::addCell(QModelIndex* parent, QString name, int num, drawingField* d, int level) {
    if (level >= int(std::size(childLimit))) return;
    const int row = cellModel->rowCount(*parent);
    cellModel->insertRow(row, *parent);
    if (cellModel->columnCount(*parent) == 0) cellModel->insertColumn(0, *parent);
    QModelIndex entry = cellModel->index(row, 0, *parent);
    cellModel->setData(entry, name, nameRole);
    cellModel->setData(entry, shown(name, num), Qt::DisplayRole);

    const QString more = tr("and more ...");
    cell* c = cellsByName.value(name);
    if (name == more || !c) return;
    const int all = c->dependNames.size(), listed = std::min(all, childLimit[level]);
    for (int i = 0; i < listed; i++) addCell(&entry, c->dependNames[i], c->dependCounts[i], d, level + 1);
    if (listed < all) addCell(&entry, more, all - listed, d, level + 1);
}

QString selectCell::currentName() const { return cellTree->currentIndex().data(nameRole).toString(); }

void selectCell::accept() {
    chosenName = currentName();
    QDialog::accept();
}

void selectCell::showContextMenu(QPoint) {
    QMenu menu;
    const auto command = [&](int topic, const QString& ending, auto slot) {
        menu.addAction(helpWindow::getIcon(helpText(topic)), helpWindow::getMenuname(helpText(topic)) + ending, this,
                       slot);
    };
    command(193, "", &selectCell::accept);
    command(49, "...", &selectCell::contextSetCellname);
    command(51, "", &selectCell::contextDeleteCell);
    command(50, "", &selectCell::contextNewCell);
    menu.addSeparator();
    menu.addAction(QIcon(":/icons/expandicon.png"), "Expand", this, &selectCell::expandCurrent);
    menu.addAction(QIcon(":/icons/expandallicon.png"), "Expand All", this, &selectCell::expandAll);
    menu.addAction(QIcon(":/icons/collapseicon.png"), "Collaps All", this, &selectCell::collapsAll);
    menu.exec(QCursor::pos());
}

void selectCell::expandAll() { cellTree->expandAll(); }
void selectCell::expandCurrent() { cellTree->expand(cellTree->currentIndex()); }
void selectCell::collapsAll() { cellTree->collapseAll(); }

// --- Changes of the design ---

void selectCell::contextSetCellname() {
    const QModelIndex entry = cellTree->currentIndex();
    oldCellName = currentName();
    cellModel->setData(entry, oldCellName, Qt::DisplayRole);
    cellTree->edit(entry);
    connect(cellModel, &QStandardItemModel::itemChanged, this, &selectCell::newCellName, Qt::UniqueConnection);
}

// Queued: the view is still closing its editor, whose model the new tree replaces.
void selectCell::newCellName(QStandardItem* item) {
    disconnect(cellModel, &QStandardItemModel::itemChanged, this, &selectCell::newCellName);
    drawingField* drawing = raziveWindow->drawing;
    const QString name = item->text();
    cell* c = cellsByName.value(oldCellName);
    if (!c || name.isEmpty() || drawing->existCellname(name)) return;
    c->cellName = name;
    drawing->setModifyChanged();
    QMetaObject::invokeMethod(this, &selectCell::rebuild, Qt::QueuedConnection);
}

void selectCell::contextDeleteCell() {
    drawingField* drawing = raziveWindow->drawing;
    cell* c = cellsByName.value(currentName());
    if (c == drawing->currentCell) {
        drawing->deleteCurrentCell();
    } else if (c) {
        drawing->deleteCell(c);
    }
    rebuild();
}

void selectCell::contextNewCell() {
    raziveWindow->drawing->newCellPure();
    raziveWindow->macroAdd("razive->newCell();");
    rebuild();
}

#include "moc_selectCell.cpp"
