#include "app/helpWindow.h"
#include "database/cell.h"
#include "database/element.h"
#include "design/cellSearch.h"
#include "drawing/drawingField.h"
#include "layers/layers.h"
#include "view3d/view3dModule.h"

#include <map>

// The user has drawn the layers from the side: the vertical extent of its shape is where a layer lies.

namespace {

struct heightRange {
    int low = 0, high = 0;
    int shapes = 0;
    int doubtful = 0;  // shapes that don't continue the others

    void add(int lowest, int highest) {
        if (shapes++ == 0) {
            low = lowest;
            high = highest;
            return;
        }
        doubtful += (low > highest) + (high < lowest);
        low = std::min(low, lowest);
        high = std::max(high, highest);
    }
};

}  // namespace

void view3dModule::setup3d() {
    if (!drawing->mutexChangeGuiTryLock()) return;
    cell* section = drawing->currentCell;
    std::map<int, heightRange> ranges;
    section->deselectAll();
    for (element* e : section->elements()) {
        if (!(e->isShape() || e->isText()) || !layers::contains(e->layerNum)) continue;
        e->selectAll();
        ranges[e->layerNum].add(e->minimumSelect().y(), e->maximumSelect().y());
    }
    section->deselectAll();
    drawing->mutexChangeUnlock();

    layers::reset3dView();
    double doubtful = 0;
    for (const auto& [layer, range] : ranges) {
        layers::num[layer].set3dView(range.low, saturate(std::int64_t(range.high) - range.low));
        doubtful += range.doubtful + std::max(range.shapes - 30, 0);
    }
    drawing->search->count();
    drawing->paint();
    if (ranges.empty() || doubtful / ranges.size() > 0.2) helpWindow::showHelp(helpText(189));
}
