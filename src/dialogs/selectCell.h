#pragma once

#include "ui_selectCellDialog.h"

#include <functional>
#include <QDialog>
#include <QHash>
#include <QModelIndex>

class QStandardItem;
class QStandardItemModel;
class cell;
class drawingField;
class razive;

// Asks whether a cell may go, and tells what goes with it: its places in other cells. The caller keeps the design.
bool mayDeleteCell(QWidget* parent, const drawingField& drawing, const cell* c);

// Asks for a cell of the design, shown as a tree of what places what. Its context menu renames, adds and deletes cells
// at once, so whoever opens it keeps everybody else from the design.
class selectCell : public QDialog, public Ui::selectCellDialog {
    Q_OBJECT

 public:
    explicit selectCell(razive* window);
    ~selectCell() override;

    QString chosenName;  // empty until the user accepts

 public slots:
    // Below a parent: num is how often it is placed there, -1 for a top cell. What it places itself comes when the
    // parent is opened.
    void addCell(QModelIndex* parent, QString name, int num, drawingField* d, int level = 0);
    void clicked(QModelIndex index);
    void showContextMenu(QPoint pos);
    void rebuild();
    void contextNewCell();
    void contextDeleteCell();
    void contextSetCellname();
    void expandAll();
    void expandCurrent();
    void collapsAll();
    void newCellName(QStandardItem* item);

 protected slots:
    void accept() override;

 private:
    QString currentName() const;
    void addPlaced(QModelIndex entry);
    void opened(const QModelIndex& entry);
    void changeCells(const std::function<void()>& change);

    QStandardItemModel* cellModel = nullptr;
    QStringList cellNames;
    QHash<QString, cell*> cellsByName;
    struct placedCells {
        QStringList names;
        QList<int> counts;
    };
    QHash<QString, placedCells> placed;
    razive* raziveWindow;
    QString oldCellName;
};
