/*
 * Finds bipolar transistors from overlaps of buried, well, deep and diffusion layers. doExtraction
 * builds the regions and, for each buried region with a contacted deep piece, calls findOver,
 * which the vertical and the lateral kind fill in differently. Both use contactedWell to reach the
 * wells and end in placeTransistor.
 */
#include "database/element.h"
#include "drawing/drawingField.h"
#include "extraction/extractionMethods.h"

void extractionBJT::doExtraction() {
    burriedLayer = getLayer("layerBurried");
    contactLayer = getLayer("layerContact");
    deepLayer = getLayer("layerDeep");
    wellLayer = getLayer("layerWell");
    diffusionLayer = getLayer("layerDiffusion");
    for (const int layer : {burriedLayer, contactLayer, deepLayer, wellLayer, diffusionLayer})
        if (layer < 0) return;

    // Each result lies on the layer of its input, except on contactLayer: there are the parts of
    // the wells without diffusion, so that a contact on them belongs to the well and not to the
    // diffusion.
    regions = getWorkCell();
    combine("A merge", searched, burriedLayer, -1, regions, burriedLayer);
    combine("A*B", searched, burriedLayer, wellLayer, regions, wellLayer);
    combine("A*B", searched, burriedLayer, deepLayer, regions, deepLayer);
    combine("A*B", searched, wellLayer, diffusionLayer, regions, diffusionLayer);
    combine("A-B", regions, wellLayer, diffusionLayer, regions, contactLayer);

    const layerShapes &buried = shapesOf(regions, burriedLayer), &deep = shapesOf(regions, deepLayer);
    for (int i = 0; i < buried.count(); i++) {
        QPoint contact;
        const int down = deep.touching(buried[i]);
        // This contact is the collector for the vertical kind and the base for the lateral one.
        if (down >= 0 && hasConnectedPoint(deep[down], contactLayer, &contact)) findOver(buried[i], contact);
    }
}

// Returns the open part of the well, not the well itself, and null if that part has no connected
// contact.
element* extractionBJT::contactedWell(element* well, QPoint* point) {
    const layerShapes& open = shapesOf(regions, contactLayer);
    const int found = open.touching(well);
    return found >= 0 && hasConnectedPoint(open[found], contactLayer, point) ? open[found] : nullptr;
}

void extractionBJT::placeTransistor(QPoint first, QPoint second, QPoint third) {
    place(getPorts(3), {contactLayer, contactLayer, contactLayer}, {first, second, third}, {});
}

void extractionBJTvertical::findOver(element* buried, QPoint collector) {
    const layerShapes &wells = shapesOf(regions, wellLayer), &emitters = shapesOf(regions, diffusionLayer);
    for (const int w : wells.near(buried)) {
        QPoint base, emitter;
        if (!(*buried && *wells[w]) || !contactedWell(wells[w], &base)) continue;
        // Each contacted diffusion makes a transistor: two in one well share collector and base.
        for (const int e : emitters.near(wells[w]))
            if (*wells[w] && *emitters[e] && hasConnectedPoint(emitters[e], contactLayer, &emitter))
                placeTransistor(collector, base, emitter);
    }
}

// The larger well is the collector.
void extractionBJTlateral::findOver(element* buried, QPoint base) {
    // Turned into database units: 2e-6 with a unit of 1e-9 gives 2000.
    const double farthest = getDouble("maximalEmitterDistance") / drawing->databaseunits;
    const layerShapes& wells = shapesOf(regions, wellLayer);
    struct contacted {
        element* well;
        QPoint point;
    };
    std::vector<contacted> found;
    for (const int w : wells.near(buried)) {
        if (!(*buried && *wells[w])) continue;
        contacted second;
        second.well = contactedWell(wells[w], &second.point);
        if (second.well) found.push_back(second);
    }
    // Starting j behind i takes each pair once: three wells give up to three transistors.
    for (std::size_t i = 0; i < found.size(); i++)
        for (std::size_t j = i + 1; j < found.size(); j++) {
            const contacted &a = found[i], &b = found[j];
            const double distance = b.well->nearestDistance(a.well);
            // Wells that touch have distance 0 and no base between them.
            if (!(distance > 0 && distance < farthest)) continue;
            // With equal areas the second well becomes the collector.
            const bool firstIsLarger = a.well->areaSelected() > b.well->areaSelected();
            placeTransistor(firstIsLarger ? a.point : b.point, base, firstIsLarger ? b.point : a.point);
        }
}
