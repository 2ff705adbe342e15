/*
 * Works out the layer and datatype of shapes in GDSII and OASIS files, and handles layers that
 * would fall together there. The constructor of savedLayer is the single rule for a pair;
 * partLayers and tellUnmapped apply it to the pairs in use, to find clashes or to compare the
 * results with and without mapping. layersApart instead compares the entries of the layer table.
 * All of them read the shared table layers::num, and partLayers also changes it.
 */
#include "formats/mask/savedLayer.h"

#include "database/cell.h"
#include "database/cellList.h"
#include "database/element.h"
#include "design/layoutDesign.h"
#include "formats/mask/gds.h"
#include "layers/freeLayer.h"
#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "setup/layerTable.h"
#include "setup/notice.h"
#include "setup/setup.h"

#include <QBitArray>

#include <algorithm>
#include <array>
#include <set>
#include <utility>
#include <vector>

savedLayer::savedLayer(const element* e, const std::map<int, int>& fileLayerOf, bool mapped)
    : savedLayer(e->layerNum, e->datatype, fileLayerOf, mapped) {}

savedLayer::savedLayer(int n, int ownDatatype, const std::map<int, int>& fileLayerOf, bool mapped)
    : layer(quint16(n)), datatype(ownDatatype) {
    // The design's own number wins over the table and leaves the datatype alone. Otherwise layer
    // 7, mapped to 20 without a datatype, turns 7/3 into 20/3.
    if (const auto found = fileLayerOf.find(n); found != fileLayerOf.end()) {
        layer = found->second;
    } else if (mapped && layers::contains(n)) {
        const auto& record = layers::num[n];
        layer = record.mapToLayer;
        if (record.mapToDatatype >= 0) datatype = record.mapToDatatype;
    }
}

static std::set<std::pair<int, int>> layersAndDatatypes(layoutDesign* design) {
    std::set<std::pair<int, int>> all;
    std::array<int, layers::count> last;
    // No datatype of an element has this value. Remembering the last one per layer spares a search
    // in the set for long runs of like shapes.
    last.fill(-1 << 16);  // none
    for (cell* c : cellWalk(design->firstCell))
        for (element* e : c->elements()) {
            const int n = e->layerNum, datatype = e->datatype;
            // The range test must come before last[n]. References to cells have no layer that
            // counts here.
            if (!layers::contains(n) || last[n] == datatype || e->depend()) continue;
            all.emplace(n, last[n] = datatype);
        }
    return all;
}

// Datatypes may share a layer of a bundle: what has come to it from masks since means the same pairs.
void partLayers(layoutDesign* design, bool automatic, errorreport* report) {
    const bool isOfBundle = design->layersOfFiles->isOfBundle();
    const auto used = layersAndDatatypes(design);
    std::set<int> numbers;
    for (auto [n, datatype] : used) numbers.insert(savedLayer(n, datatype, design->fileLayerOf, true).layer);
    std::map<std::pair<int, int>, int> layerOf;
    QStringList given, melted;
    // Layers with a number or datatype of their own claim their pairs first, so that the others
    // give way to them and not the reverse.
    for (bool havingPairs : {true, false})
        for (auto [n, datatype] : used) {
            layer& l = layers::num[n];
            if ((l.mapToDatatype >= 0 || design->fileLayerOf.contains(n)) != havingPairs) continue;
            const savedLayer on(n, datatype, design->fileLayerOf, true);
            // The first layer to claim a pair keeps it. Finding n itself is no clash: its
            // datatypes may fall together by its own mapping.
            const int other = layerOf.try_emplace({on.layer, on.datatype}, n).first->second;
            if (other == n) continue;
            // If 9 maps to 5/0 and 5 stays 5 with datatype 0, then 9 has the pair and 5 clashes.
            // It moves when the mapping is automatic; otherwise "9 + 5" is told.
            if (!automatic || havingPairs || (isOfBundle && datatype > 0 && layers::num[other].mapToDatatype >= 0)) {
                melted << QString("%1 + %2").arg(other).arg(n);
                continue;
            }
            // The whole layer moves, so its later datatypes are looked up under the new number.
            // Passing its datatype on keeps it in the same pass.
            l.mapTo(freeNumber(numbers), l.mapToDatatype);  // as the design has it from now on
            given << QString("%1 → %2").arg(n).arg(l.mapToLayer);
        }
    // Several datatypes of one layer can give the same text.
    melted.removeDuplicates();
    const auto tell = [&](const QString& text, const QStringList& which) {
        if (!which.isEmpty()) addNotice(report, text.arg(which.join(", ")));
    };
    tell(gds::tr("Layers are saved under free numbers, since others have theirs: %1."), given);
    tell(gds::tr("The layer mapping makes one layer of several in the file: %1."), melted);
}

static bool meet(const layer& a, const layer& b) {
    // A layer without a datatype takes any, so the number decides alone: 8/0 and 8/2 stay apart,
    // but 8 without a datatype meets both.
    const bool haveDatatypes = a.mapToDatatype >= 0 && b.mapToDatatype >= 0;
    return a.mapToLayer == b.mapToLayer && (!haveDatatypes || a.mapToDatatype == b.mapToDatatype);
}

// Readers give the shapes of a number to any layer that has it, also to an empty one. Those behind the table are found
// by their number alone, however the mapping works.
std::map<int, int> layersApart(const layoutDesign& design) {
    if (!setup::gdsMapLayer) return {};
    const auto& num = layers::num;
    std::set<int> taken;
    for (const layer& l : num) taken.insert(l.mapToLayer);
    for (auto [n, inFile] : design.fileLayerOf) taken.insert(inFile);
    const QBitArray used = layersIn(design.firstCell);
    std::vector<int> staying;
    std::map<int, int> apart;
    // Layers in use choose first, so an empty layer can't push one with shapes off its number.
    for (const bool areUsed : {true, false})
        for (int n = 0; n < layers::count; ++n) {
            const bool isMapped = num[n].mapToLayer != n || num[n].mapToDatatype >= 0;
            // Left out are empty layers that map to themselves without a datatype, and those for
            // which the design has a number already.
            if (used[n] != areUsed || !(areUsed || isMapped) || design.fileLayerOf.contains(n)) continue;
            if (std::ranges::none_of(staying, [&](int other) { return meet(num[n], num[other]); })) {
                staying.push_back(n);
                continue;
            }
            // Layer 12 tries 12 + layers::count, then 12 + 2 * layers::count, and so on. Two
            // layers never get the same number, since the remainder by layers::count is still
            // their own; that is why the results needn't go into taken.
            int& number = apart[n] = n;
            do number += layers::count;
            while (taken.contains(number));
        }
    return apart;
}

void tellUnmapped(layoutDesign* design, const char* format, errorreport* report) {
    const auto& inFile = design->fileLayerOf;
    const auto used = layersAndDatatypes(design);
    QStringList added;
    for (int n : design->typedLayers)
        if (used.contains({n, 0})) added << QString("%1/0").arg(n);
    if (!added.isEmpty()) addNotice(report, gds::tr("New layers in the file: %1.").arg(added.join(", ")));
    // This must follow the listing above. Layers that have no shape with datatype 0 yet stay for a
    // later save.
    std::erase_if(design->typedLayers, [&used](int n) { return used.contains({n, 0}); });  // once is enough
    for (auto [n, datatype] : used) {
        const savedLayer on(n, datatype, inFile, false), mapped(n, datatype, inFile, true);
        // One pair that the mapping would change is enough for the notice, and the function ends
        // with it.
        if (on.layer == mapped.layer && on.datatype == mapped.datatype) continue;
        if (!setup::mapsLayers() && !layers::at(n).isMapped) continue;  // the user doesn't map
        return addNotice(report, gds::tr("The layers have the numbers of the program, since \"map layer on open/save\" "
                                         "is off for %1 in Setup > Fileformat.")
                                     .arg(format));
    }
}

bool onDisabledLayer(const element* e) {
    // A layer outside the table counts as disabled, and the test for it guards the index.
    return !layers::contains(e->layerNum) || !layers::num[e->layerNum].isEnabled();
}
