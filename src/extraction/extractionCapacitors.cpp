#include "database/cell.h"
#include "database/elementIterator.h"
#include "database/element.h"
#include "design/abortCheck.h"
#include "drawing/drawingField.h"
#include "extraction/extractionMethods.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"

// In farad, from those of a square metre and of a metre of the outline.
static double capacitance(element* e, double databaseunits, double ofArea, double ofEdge) {
    return e->areaSelected() * databaseunits * databaseunits * ofArea +
           e->circumferenceSelected() * databaseunits * ofEdge;
}

void extractionCapParallelPlate::doExtraction() {
    const int layerA = getLayer("layerA"), layerB = getLayer("layerB");
    if (layerA < 0 || layerB < 0) return;
    const struct {
        int plate, contact, label;
    } ends[] = {{layerA, getLayer("layerContactA"), getLayer("layerPlaceA")},
                {layerB, getLayer("layerContactB"), getLayer("layerPlaceB")}};
    QList<int> labels;
    for (const auto& e : ends) labels.append(e.contact < 0 ? e.plate : e.label >= 0 ? e.label : e.contact);

    cell* const overlaps = getWorkCell();
    combine("A*B", drawing->currentCell, layerA, layerB, overlaps, layerA);
    const layerShapes& capacitors = shapesOf(overlaps, layerA);
    for (int i = 0; i < capacitors.count(); i++) {
        const pointArray corners = capacitors[i]->getPoints();
        pointArray ports{corners.value(0), corners.value(2)};
        for (int k = 0; k < 2; k++) hasConnectedPoint(capacitors[i], ends[k].contact, &ports[k]);
        const double c =
            capacitance(capacitors[i], drawing->databaseunits, getDouble("areaCap"), getDouble("edgeCap"));
        place(getPorts(2), labels, ports, {{"$capSci", sci(c)}, {"$capEng", eng(c)}});
    }
}

// One walk of the hierarchy adds up all nodes.
void extractionCapNodeToGround::doExtraction() {
    const QMap<int, double> ofArea = getLayerDoubleMap("areaCap"), ofEdge = getLayerDoubleMap("edgeCap");
    netListModule* const tool = raziveWindow->netlistTool;
    tool->buildConnect();
    const netList* const net = tool->getExtractedNetList(drawing->currentCell->cellName);
    if (!net) return;

    struct nodeToGround {
        double capacitance = 0;
        int layer;
        QPoint point;
    };
    QHash<QString, nodeToGround> nodes;
    abortCheck check;
    for (elementIterator i(drawing->currentCell, elementIterator::iterateAll); i.next();) {
        check();
        element* const e = i.currentElement;
        const QString name = e->isText() ? QString() : i.getNode();
        if (name.isEmpty()) continue;
        auto known = nodes.find(name);
        if (known == nodes.end()) known = nodes.insert(name, {0, e->layerNum, e->getPoints().value(0)});
        known->capacitance +=
            capacitance(e, drawing->databaseunits, ofArea.value(e->layerNum), ofEdge.value(e->layerNum));
    }
    constexpr double least = 1e-20;
    for (const netListNode& n : net->nodes) {
        const auto found = nodes.constFind(QString::number(n.number));
        if (found == nodes.constEnd() || !(found->capacitance > least)) continue;
        const double c = found->capacitance;
        place(getPorts(1), {found->layer}, {found->point}, {{"$capSci", sci(c)}, {"$capEng", eng(c)}});
    }
}
