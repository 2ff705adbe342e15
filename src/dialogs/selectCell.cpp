#include "dialogs/selectCell.h"

#include "app/helpWindow.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "database/knownRows.h"
#include "design/command.h"
#include "dialogs/question.h"
#include "drawing/drawingField.h"
#include "layoutwindow/razive.h"
#include "setup/macroLiteral.h"

#include <QAbstractItemDelegate>
#include <QCursor>
#include <QMenu>
#include <QStandardItemModel>

#include <algorithm>

static constexpr int nameRole = Qt::WhatsThisRole;  // the plain name; the text shown also has a count
static constexpr int levelRole = Qt::UserRole;
static constexpr int mostExpanded = 5000;
static constexpr int fewCells = 25;  // more of them are listed behind the top cells, for who types a name
// How many children an entry lists, by its level.
static constexpr int childLimit[] = {10000, 1000, 500, 100, 30, 20, 10, 5, 5, 2, 2};

selectCell::selectCell(razive* window) : raziveWindow(window) {
    setupUi(this);
    cellTree->setContextMenuPolicy(Qt::CustomContextMenu);
    cellTree->setEditTriggers(QAbstractItemView::NoEditTriggers);  // names are edited by the menu
    connect(cellTree, &QTreeView::expanded, this, &selectCell::opened);
    connect(cellTree, &QTreeView::clicked, this, &selectCell::clicked);
    connect(cellTree, &QTreeView::doubleClicked, this, &selectCell::accept);
    connect(cellTree, &QTreeView::customContextMenuRequested, this, &selectCell::showContextMenu);
    connect(cellTree->itemDelegate(), &QAbstractItemDelegate::closeEditor, this,
            [this] { disconnect(cellModel, &QStandardItemModel::itemChanged, this, nullptr); });  // also by Escape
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
    }
    placed.clear();
    for (cell* c : cellWalk(drawing->firstCell)) {
        if (c->placesNothing()) continue;
        c->listDepend();
        c->removeDepend(&top);
        placed.insert(c->cellName, {c->dependNames, c->dependCounts});
    }
    std::sort(cellNames.begin(), cellNames.end());

    auto* old = cellModel;
    cellModel = new QStandardItemModel(0, 1, this);
    const auto isTop = [&](const QString& name) { return top.value(cellsByName.value(name)); };
    QStringList listed = cellNames;
    const bool areFew = listed.size() <= fewCells;
    if (!areFew) std::stable_partition(listed.begin(), listed.end(), isTop);
    QModelIndex root;
    for (const QString& name : listed) addCell(&root, name, isTop(name) ? -1 : 0, drawing);
    cellTree->setModel(cellModel);
    cellTree->header()->hide();
    delete old;
    for (int row = 0; row < listed.size() && (areFew || isTop(listed[row])); row++) addPlaced(cellModel->index(row, 0));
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

void selectCell::addCell(QModelIndex* parent, QString name, int num, drawingField*, int level) {
    if (level >= int(std::size(childLimit))) return;
    const int row = cellModel->rowCount(*parent);
    cellModel->insertRow(row, *parent);
    if (cellModel->columnCount(*parent) == 0) cellModel->insertColumn(0, *parent);
    QModelIndex entry = cellModel->index(row, 0, *parent);
    if (cellsByName.contains(name))
        cellModel->setData(entry, name, nameRole);  // else it only tells that there are more
    cellModel->setData(entry, level, levelRole);
    cellModel->setData(entry, shown(name, num), Qt::DisplayRole);
}

void selectCell::addPlaced(QModelIndex entry) {
    if (cellModel->rowCount(entry)) return;
    const placedCells cells = placed.value(entry.data(nameRole).toString());
    const int level = entry.data(levelRole).toInt();
    const int all = int(cells.names.size()), listed = std::min(all, childLimit[level]);
    for (int i = 0; i < listed; i++) addCell(&entry, cells.names[i], cells.counts[i], raziveWindow->drawing, level + 1);
    if (listed < all) addCell(&entry, tr("and more ..."), all - listed, raziveWindow->drawing, level + 1);
}

// An entry shows that it can be opened when it has children, so they are there one level ahead.
void selectCell::opened(const QModelIndex& entry) {
    for (int row = 0; row < cellModel->rowCount(entry); row++) addPlaced(cellModel->index(row, 0, entry));
}

QString selectCell::currentName() const { return cellTree->currentIndex().data(nameRole).toString(); }

void selectCell::accept() {
    // Where the shown cell is out of sight, nothing is marked, and the keyboard merely stands on the first entry.
    if (cellTree->selectionModel()->hasSelection()) chosenName = currentName();
    QDialog::accept();
}

void selectCell::showContextMenu(QPoint) {
    QMenu menu;
    const auto command = [&](int topic, auto slot) {
        menu.addAction(helpWindow::getIcon(helpText(topic)), helpWindow::getMenuname(helpText(topic)), this, slot);
    };
    command(193, &selectCell::accept);
    command(49, &selectCell::contextSetCellname);
    command(51, &selectCell::contextDeleteCell);
    command(50, &selectCell::contextNewCell);
    menu.addSeparator();
    menu.addAction(QIcon(":/icons/expandicon.png"), "Expand", this, &selectCell::expandCurrent);
    menu.addAction(QIcon(":/icons/expandallicon.png"), "Expand All", this, &selectCell::expandAll);
    menu.addAction(QIcon(":/icons/collapseicon.png"), "Collapse All", this, &selectCell::collapsAll);
    menu.exec(QCursor::pos());
}

// Level by level, as far as a tree can still be looked through.
void selectCell::expandAll() {
    QList<QModelIndex> entries;
    for (int row = 0; row < cellModel->rowCount(); row++)
        if (const QModelIndex entry = cellModel->index(row, 0); cellModel->rowCount(entry)) entries << entry;
    for (int i = 0; i < entries.size() && entries.size() < mostExpanded; i++) {
        cellTree->expand(entries[i]);
        for (int row = 0; row < cellModel->rowCount(entries[i]); row++) entries << cellModel->index(row, 0, entries[i]);
    }
}
void selectCell::expandCurrent() { cellTree->expand(cellTree->currentIndex()); }
void selectCell::collapsAll() { cellTree->collapseAll(); }

// --- Changes of the design ---

bool mayDeleteCell(QWidget* parent, const drawingField& drawing, const cell* going) {
    int places = 0;
    const auto count = [going](int& found, element* e) { found += e->depend() == going; };
    for (cell* c : cellWalk(drawing.firstCell))
        if (!c->placesNothing())
            for (const int found : gatherInRuns<int>(knownRows(c).placingCells(), count)) places += found;
    QString text = razive::tr("Do you want to delete the cell %1? This can't be undone.").arg(going->cellName);
    if (places) text += '\n' + razive::tr("Its places in other cells go with it: %1").arg(places);
    return confirmedLoss(parent, text);
}

// A large design may still be painting, from the cells that change here.
void selectCell::changeCells(const std::function<void()>& change) {
    raziveWindow->drawing->stopPainting();
    change();
    rebuild();
    raziveWindow->drawing->paint();
}

void selectCell::contextSetCellname() {
    const QModelIndex entry = cellTree->currentIndex();
    oldCellName = currentName();
    cellModel->setData(entry, oldCellName, Qt::DisplayRole);
    cellTree->edit(entry);
    connect(cellModel, &QStandardItemModel::itemChanged, this, &selectCell::newCellName, Qt::UniqueConnection);
}

// Queued: the view is still closing its editor, whose model the new tree replaces. That also takes a refused name back.
void selectCell::newCellName(QStandardItem* item) {
    disconnect(cellModel, &QStandardItemModel::itemChanged, this, &selectCell::newCellName);
    drawingField* drawing = raziveWindow->drawing;
    const QString name = item->text();
    cell* c = cellsByName.value(oldCellName);
    const auto change = [=, this] {
        if (!c || name.isEmpty() || name == c->cellName) return;
        if (drawing->existCellname(name))
            return raziveWindow->showStatus(razive::tr("There is a cell %1 already.").arg(name));
        drawing->macroAdd("{cell* c=" + onDrawing("findCell(" + macroLiteral(c->cellName) + ")") +
                          " c->cellName=" + macroLiteral(name) + ";}");
        drawing->renameCell(c, name);
        drawing->setModifyChanged();
    };
    QMetaObject::invokeMethod(
        this, [=, this] { changeCells(change); }, Qt::QueuedConnection);
}

void selectCell::contextDeleteCell() {
    drawingField* drawing = raziveWindow->drawing;
    cell* c = cellsByName.value(currentName());
    if (!c || !mayDeleteCell(this, *drawing, c)) return;
    changeCells([=] {
        const QString shown = drawing->currentCell->cellName;
        const bool isShown = c == drawing->currentCell;
        if (!isShown) drawing->macroAdd(onDrawing("setCell(" + macroLiteral(c->cellName) + ")"));
        isShown ? drawing->deleteCurrentCell() : drawing->deleteCell(c);
        drawing->macroAdd(onDrawing("deleteCurrentCell()"));
        if (!isShown) drawing->macroAdd(onDrawing("setCell(" + macroLiteral(shown) + ")"));
    });
}

void selectCell::contextNewCell() {
    drawingField* drawing = raziveWindow->drawing;
    const QString name = drawing->freeName("noname_");
    changeCells([&] { drawing->addCell(name); });
    drawing->macroAdd(onDrawing("addCell()->thisCell->cellName=" + macroLiteral(name)));
}

#include "moc_selectCell.cpp"
