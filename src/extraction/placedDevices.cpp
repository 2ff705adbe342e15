#include "extraction/placedDevices.h"

#include "database/abortCheck.h"
#include "database/bottomUp.h"
#include "database/reference.h"
#include "design/extractedDevices.h"
#include "extraction/extractionMethodCore.h"
#include "geometry/pointSum.h"

#include <unordered_map>

static QRect boxOf(element* e) { return rectangle::between(e->minimum(), e->maximum()); }

placedDevices::placedDevices(cell* top, const QSet<QString>& called) {
    std::unordered_map<cell*, std::vector<spot>> known;
    abortCheck check;
    bottomUp(top, [&](cell* c) {
        std::vector<spot>& found = known[c];
        for (element* e : c->elements()) {
            check();
            if (!e->depend()) continue;
            const bool isDevice = e->getComponent() || !e->getDeviceName().isEmpty();
            if (isDevice && e->isCellref() && hasOnlyTexts(e->depend())) {
                const QPoint at = extractionMethodCore::spotOf(e);
                found.push_back({QRect(at, at), isFoundBySearch(e)});
                if (!isFoundBySearch(e)) found.push_back({boxOf(e)});
                continue;
            }
            if (isDevice || called.contains(e->depend()->cellName)) {
                found.push_back({boxOf(e)});
                continue;
            }
            const std::vector<spot>& inside = known[e->depend()];
            const auto* const placed = static_cast<const reference*>(e);
            const lattice places = inside.empty() ? lattice{.nx = 0} : placed->places();
            for (int i = 0; i < places.nx; i++)
                for (int j = 0; j < places.ny; j++)
                    for (const spot& s : inside) {
                        check();
                        const auto put = [&](QPoint p) { return sum(places.at(i, j), placed->trans->mapIn(p)); };
                        found.push_back(
                            {rectangle::between(put(rectangle::lower(s.box)), put(rectangle::upper(s.box)))});
                    }
        }
    });
    spots = std::move(known[top]);
    std::vector<QRect> boxes;
    for (const spot& s : spots) boxes.push_back(s.box);
    index.emplace(std::move(boxes), abortCheck::now);
}

// A cell or a device that was placed by hand may stand for a whole area, one that a search has placed lies in its gate.
bool placedDevices::areAt(const QRect& place, which w) const {
    const auto centre = [](const QRect& r) { return middle(rectangle::lower(r), rectangle::upper(r)); };
    bool found = false;
    index->search(place, [&](int i) {
        const spot& s = spots[i];
        if (w == notSearched && s.isSearched) return;
        found |= rectangle::contains(s.box, centre(place)) || rectangle::contains(place, centre(s.box));
    });
    return found;
}
