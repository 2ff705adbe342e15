/*
 * Feeds the panel from the violation list, which other threads may change meanwhile. The model
 * therefore only claims the rows that refresh has announced, and reads each through a copy.
 */
#include "drc/violationRows.h"

#include "app/helpWindow.h"
#include "drc/ruleTable.h"
#include "drc/violationList.h"

static QIcon iconOf(const drcErrorItem& violation) {
    static QHash<int, QIcon> kinds;
    if (violation.status == 1) return QIcon(":/icons/ok.png");
    if (violation.status == 2) return QIcon(":/icons/deleteicon.png");
    if (violation.status != 0) return {};
    // Icons are kept by help code, so each is looked up once unless it comes back null.
    QIcon& icon = kinds[violation.helpCode];
    if (icon.isNull()) icon = helpWindow::getIcon(helpText(violation.helpCode));
    return icon;
}

static QString textOf(const drcErrorItem& violation) {
    const QString name = shownRuleName(violation.name);
    // A value of 0 means that there is nothing to show: 0.25 gives "name =0.25", 0 the name alone.
    return violation.value == 0 ? name : name + " =" + QString::number(violation.value);
}

void violationRows::refresh() {
    // When records went away, the view first drops all rows; the part below then adds them anew.
    // Otherwise only the new ones are added: with 3 shown of 5, rows 3 to 4.
    if (const int generation = violations.generation(); shownGeneration != generation) {
        beginResetModel();
        shownGeneration = generation;
        shown = 0;
        endResetModel();
    }
    const int all = violations.size();
    if (all <= shown) return;
    beginInsertRows({}, shown, all - 1);
    shown = all;
    endInsertRows();
}

void violationRows::refresh(int row) { emit dataChanged(index(row), index(row)); }

QVariant violationRows::data(const QModelIndex& index, int role) const {
    if (role != Qt::DisplayRole && role != Qt::DecorationRole) return {};
    const drcErrorItem violation = violations.at(index.row());
    return role == Qt::DisplayRole ? QVariant(textOf(violation)) : QVariant(iconOf(violation));
}

#include "moc_violationRows.cpp"
