/*
 * Gathers, for a whole hierarchy, the boxes where devices or placed cells already stand for the
 * shapes. Cells are visited from the bottom up, so the list of a cell is complete before a cell
 * that places it copies the entries, turned and moved to each place. The list of the top cell
 * becomes spots, and an index over its boxes serves areAt.
 */
#include "extraction/placedDevices.h"

#include "components/component.h"
#include "database/abortCheck.h"
#include "database/bottomUp.h"
#include "database/reference.h"
#include "design/extractedDevices.h"
#include "extraction/extractionMethodCore.h"
#include "geometry/placing.h"

#include <unordered_map>

static QRect boxOf(element* e) { return rectangle::between(e->minimum(), e->maximum()); }

// Texts with a negative node mark the open ports. Their points are mapped from the device's cell
// to the one that places it.
static pointArray openPortsOf(element* device) {
    const auto* const placed = static_cast<const reference*>(device);
    pointArray ports;
    for (element* text : device->depend()->elements())
        if (text->getNode() < 0) ports.append(sum(placed->pos, placed->trans->mapIn(text->getPoints().value(0))));
    return ports;
}

placedDevices::placedDevices(cell* top, const std::function<bool(element* placed)>& isWhole,
                             const std::function<const gates&(element* device)>& gatesOf) {
    std::unordered_map<cell*, std::vector<spot>> known;
    abortCheck check;
    bottomUp(top, [&](cell* c) {
        // This reference stays valid while known[] adds other cells below, since an unordered_map
        // doesn't move its elements.
        std::vector<spot>& found = known[c];
        for (element* e : c->elements()) {
            check();
            if (!e->depend()) continue;
            component* const own = e->getComponent();
            const bool isDevice = own || !e->getDeviceName().isEmpty();
            if (isDevice && e->isCellref() && hasOnlyTexts(e->depend())) {
                const QPoint at = extractionMethodCore::spotOf(e);
                const bool isFound = isFoundBySearch(e);
                // A device with only texts gets a point as its box. If no search has found it, a
                // second entry covers its whole box; that one has no ports, so that they aren't
                // listed twice.
                found.push_back({QRect(at, at), e, c, own, isFound ? spot::found : spot::whole, 0, openPortsOf(e)});
                if (!isFound) found.push_back({boxOf(e), e, c, own});
                continue;
            }
            if (isWhole(e)) {
                found.push_back({boxOf(e)});
                continue;
            }
            std::vector<spot> ofDevice;
            if (own && !own->isOfSheet()) {
                // The level begins at -1 because the loop below adds one for each placing: a gate
                // of a device in the top cell ends at 0, as a device with only texts does there.
                if (gatesOf)
                    for (const gate& g : gatesOf(e)) ofDevice.push_back({g.extent, e, c, own, spot::made, -1, g.sides});
                // Without known gates, and with nothing found inside, the device stands for its
                // whole box.
                if (!gatesOf || (ofDevice.empty() && known[e->depend()].empty())) {
                    found.push_back({boxOf(e)});
                    continue;
                }
                if (!ofDevice.empty())
                    ofDevice.push_back({rectOf(e->depend()->paintedExtent()), e, c, own, spot::extent, -1});
            }
            // Gates replace what was found inside the device. With nothing to copy, the lattice
            // has no columns and the loops don't run.
            const std::vector<spot>& inside = ofDevice.empty() ? known[e->depend()] : ofDevice;
            const auto* const placed = static_cast<const reference*>(e);
            const lattice places = inside.empty() ? lattice{.nx = 0} : placed->places();
            // The matrix leaves out the position, which places.at() adds for each place of an
            // array: four spots in an array of 2 by 3 give 24.
            const affine turned = placedAt(strans(), {}, *placed->trans).matrix;
            for (int i = 0; i < places.nx; i++)
                for (int j = 0; j < places.ny; j++)
                    for (spot s : inside) {
                        check();
                        const extent box{rectangle::lower(s.box), rectangle::upper(s.box)};
                        s.box = rectOf(placedBox(box, turned), places.at(i, j));
                        s.level++;
                        for (QPoint& port : s.ports) port = sum(places.at(i, j), placed->trans->mapIn(port));
                        found.push_back(std::move(s));
                    }
        }
    });
    spots = std::move(known[top]);
    std::vector<QRect> boxes;
    // The boxes keep the order of spots, so that a number from the index is also the place in
    // spots.
    for (const spot& s : spots) boxes.push_back(s.box);
    index.emplace(std::move(boxes), abortCheck::now);
}

// A cell or a device that was placed by hand may stand for a whole area, one that a search has placed lies in its gate.
bool placedDevices::areAt(const QRect& place, const std::function<bool(const spot&)>& counts) const {
    const auto centre = [](const QRect& r) { return middle(rectangle::lower(r), rectangle::upper(r)); };
    bool found = false;
    index->search(place, [&](int i) {
        const spot& s = spots[i];
        // One centre must lie in the other box; overlapping isn't enough. Along x, a place from 0
        // to 10 and a box from 8 to 30 overlap, but their centres 5 and 19 both lie outside the
        // other. Once one counts, counts() isn't called again.
        found = found ||
                ((rectangle::contains(s.box, centre(place)) || rectangle::contains(place, centre(s.box))) && counts(s));
    });
    return found;
}
