/*
 * Derives the level and thickness of layers from what is drawn in the current cell. takeHeights
 * gathers the vertical extents of shapes and texts layer by layer, isCrossSection judges whether
 * they look like a cross section, and the result then replaces the 3D settings of the whole layer
 * table. The drawing is locked while elements are read and released before a help page or question
 * opens.
 */
#include "app/helpWindow.h"
#include "database/cell.h"
#include "database/element.h"
#include "design/cellSearch.h"
#include "dialogs/question.h"
#include "drawing/drawingField.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"
#include "view3d/view3dModule.h"

#include <array>
#include <map>
#include <set>

// The user has drawn the layers from the side: the vertical extent of its shape is where a layer lies.

namespace {

struct heightRange {
    int low = 0, high = 0;
    std::set<std::pair<int, int>> heights;  // different ones, as far as a cross section can have them
    int doubtful = 0;                       // of these, how many don't continue the others

    void add(int lowest, int highest) {
        constexpr std::size_t enough = 1000;
        if (heights.size() == enough || !heights.emplace(lowest, highest).second) return;
        if (heights.size() == 1) {
            low = lowest;
            high = highest;
            return;
        }
        // A range that overlaps or touches the band so far continues it. After 0 to 100, a range
        // of 100 to 150 is fine, but 150 to 200 is doubtful; either way the band grows.
        doubtful += (low > highest) + (high < lowest);
        low = std::min(low, lowest);
        high = std::max(high, highest);
    }
};

using layerHeights = std::map<int, heightRange>;

bool isCrossSection(const layerHeights& drawn) {
    double doubtful = 0;
    for (const auto& [layer, range] : drawn) doubtful += range.doubtful + std::max(int(range.heights.size()) - 30, 0);
    // One doubtful range among five layers gives 0.2 and passes, two give 0.4 and fail. The test
    // for empty comes first, as it keeps the division from 0 / 0.
    return !drawn.empty() && doubtful / drawn.size() <= 0.2;
}

}  // namespace

void view3dModule::setup3d() { takeHeights(false); }
void view3dModule::setup3dGui() { takeHeights(true); }

void view3dModule::takeHeights(bool asks) {
    if (!drawing->mutexChangeGuiTryLock()) return;
    cell* section = drawing->currentCell;
    layerHeights drawn;
    section->deselectAll();
    for (element* e : section->elements()) {
        // The layer number indexes the array of heights below, so it has to be in the table.
        if (!(e->isShape() || e->isText()) || !layers::contains(e->layerNum)) continue;
        e->selectAll();
        drawn[e->layerNum].add(e->minimumSelect().y(), e->maximumSelect().y());
    }
    section->deselectAll();
    drawing->mutexChangeUnlock();
    drawing->search->count();
    drawing->paint();
    if (!isCrossSection(drawn)) return helpWindow::showHelp(helpText(189));

    // Layers without a drawing stay at 0 and 0, and the last loop writes that too.
    std::array<std::pair<int, int>, layers::count> heights{};  // level and thickness
    for (const auto& [layer, range] : drawn)
        heights[layer] = {range.low, saturate(std::int64_t(range.high) - range.low)};
    int changed = 0;  // of the heights that are there
    for (int n = 0; n < layers::count; n++)
        if (const layer& l = layers::num[n]; l.thickness3d)
            changed += std::pair(l.level3d, l.thickness3d) != heights[n];
    const QString text =
        tr("The current cell is taken for a cross section of the wafer.\n"
           "The heights of %1 layers change. Do you want that?");
    const QStringList buttons = {razive::tr("Yes"), razive::tr("No")};
    if (asks && changed && question(window, "Maskwerk", text.arg(changed), buttons, 1) != 0) return;
    for (int n = 0; n < layers::count; n++) layers::num[n].set3dView(heights[n].first, heights[n].second);
    drawing->paint();
}
