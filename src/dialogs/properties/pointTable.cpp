/*
 * A table view with a model of its own behind it, which holds a copy of the points in database
 * units and converts them to user units as they are shown or typed. setPoints() replaces the copy,
 * edits go through setData(), and points() ends an edit under way before it returns the result.
 */
#include "dialogs/properties/pointTable.h"

#include "app/widgets/typedNumber.h"
#include "dialogs/userLength.h"

#include <QAbstractTableModel>
#include <QHeaderView>

namespace {

class pointModel : public QAbstractTableModel {
 public:
    using QAbstractTableModel::QAbstractTableModel;

    pointArray points;
    const userLength* lengths = nullptr;
    bool ring = false;

    void reset(const pointArray& list, const userLength* l, bool closed) {
        beginResetModel();
        points = list;
        // Not owned: data() and setData() use it as long as there are points, so it has to outlive
        // them.
        lengths = l;
        ring = closed;
        endResetModel();
    }

    // The table is flat: a cell has no rows beneath it.
    int rowCount(const QModelIndex& parent) const override { return parent.isValid() ? 0 : int(points.size()); }
    int columnCount(const QModelIndex&) const override { return 2; }
    Qt::ItemFlags flags(const QModelIndex& i) const override {
        return QAbstractTableModel::flags(i) | Qt::ItemIsEditable;
    }

    QVariant headerData(int section, Qt::Orientation direction, int role) const override {
        if (role != Qt::DisplayRole) return {};
        if (direction == Qt::Vertical) return section + 1;
        return section == 0 ? "x" : "y";
    }

    QVariant data(const QModelIndex& i, int role) const override {
        if (role == Qt::TextAlignmentRole) return QVariant::fromValue(Qt::AlignRight | Qt::AlignVCenter);
        if (role != Qt::DisplayRole && role != Qt::EditRole) return {};
        const QPoint p = points.at(i.row());
        return lengths->text(i.column() == 0 ? p.x() : p.y());
    }

    bool setData(const QModelIndex& i, const QVariant& value, int role) override {
        bool isNumber = false;
        const double typed = typedNumber(value.toString(), &isNumber);
        // Text that isn't a number is refused, and the point keeps its old coordinate.
        if (role != Qt::EditRole || !isNumber) return false;
        QPoint& p = points[i.row()];
        (i.column() == 0 ? p.rx() : p.ry()) = lengths->length(typed);
        // Both ends of a ring are the same corner. In a square of five points, an edit in row 0
        // also changes row 4, and the other way round.
        if (ring && i.row() == 0) points.last() = p;
        if (ring && i.row() == points.size() - 1) points.first() = p;
        // The whole table is reported, as the other end of a ring may have changed too.
        emit dataChanged(index(0, 0), index(int(points.size()) - 1, 1));
        return true;
    }
};

// The cast holds because the constructor sets a pointModel; another model must not be set on this
// view.
pointModel* modelOf(const pointTable* table) { return static_cast<pointModel*>(table->model()); }

}  // namespace

pointTable::pointTable(QWidget* parent) : QTableView(parent) {
    setModel(new pointModel(this));
    setEditTriggers(AllEditTriggers);
    horizontalHeader()->setSectionResizeMode(QHeaderView::Stretch);
}

void pointTable::setPoints(const pointArray& points, const userLength* lengths, bool ring) {
    modelOf(this)->reset(points, lengths, ring);
    if (!isVisible()) setCurrentIndex(model()->index(0, 0));  // marked: it is edited once something is typed
}

pointArray pointTable::points() {
    // Without a current cell, the view closes its editor and commits the text through setData(),
    // so the list returned below contains it.
    setCurrentIndex({});
    return modelOf(this)->points;
}

#include "moc_pointTable.cpp"
