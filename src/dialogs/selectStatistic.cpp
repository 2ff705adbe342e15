#include "dialogs/selectStatistic.h"

#include "database/cell.h"
#include "database/element.h"
#include "database/elementCount.h"
#include "database/knownRows.h"
#include "drawing/drawingField.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "setup/errorreport.h"

#include <QHash>
#include <QMap>

int selectStatistic::dialog(razive* window) {
    selectStatistic selected(window);
    return 0;
}

static QString line(quint64 count, const QString& what) { return QString::number(count) + " " + what + "\n"; }

static QString lines(const QMap<QString, quint64>& counts) {
    QString text;
    for (auto i = counts.begin(); i != counts.end(); ++i) text += line(i.value(), i.key());
    return text;
}

namespace {

struct tally {
    QHash<int, quint64> shapesOn;  // a layer
    QHash<const cell*, quint64> placed;
};

}  // namespace

static void look(tally& selected, element* e) {
    if (!e->select) return;
    if (e->isPath() || e->isBox() || e->isPolygon() || e->isText())
        ++selected.shapesOn[e->layerNum];
    else if (const cell* placed = e->depend())
        ++selected.placed[placed];
}

selectStatistic::selectStatistic(razive* window) {
    cell* current = window->drawing->currentCell;
    if (!current) return;

    const elementCount count = current->countSelect();
    QString shapes;
    for (const auto& [number, kind] : {std::pair(count.paths, tr("path")), std::pair(count.boxes, tr("box")),
                                       std::pair(count.polygons, tr("polygon")), std::pair(count.texts, tr("text")),
                                       std::pair(count.points, tr("vertex"))})
        if (number) shapes += line(number, kind);

    QMap<QString, quint64> references, layerNames;
    for (const tally& part : gatherInRuns<tally>(knownRows(current).awake(), look)) {
        for (const auto& [layer, shapes] : part.shapesOn.asKeyValueRange())
            if (layers::contains(layer)) layerNames[layers::num[layer].getName()] += shapes;
        for (const auto& [placed, times] : part.placed.asKeyValueRange()) references[placed->cellName] += times;
    }

    const auto section = [](const QString& title, const QString& text) {
        return title + ":\n\n" + (text.isEmpty() ? tr("none") + "\n" : text);
    };
    errorreport::showReport("Select Statistic on Cell \"" + current->cellName + "\"\n\n" +
                                section(tr("Shapes"), shapes) + "\n\n" + section(tr("References"), lines(references)) +
                                "\n\n" + section(tr("Layer"), lines(layerNames)),
                            tr("Select Statistic"), -1);
}
