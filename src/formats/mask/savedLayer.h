#pragma once

#include <map>

class element;
class errorreport;
class layoutDesign;

// The layer and datatype under which a shape goes into a GDSII or OASIS file.
struct savedLayer {
    // `fileLayerOf`: of the design. `mapped`: by the mapping of the layer table, where it has the layer.
    savedLayer(const element* e, const std::map<int, int>& fileLayerOf, bool mapped);
    savedLayer(int n, int datatype, const std::map<int, int>& fileLayerOf, bool mapped);

    int layer, datatype;
};

// Before a design is saved by the mapping: layers of it that would become one in the file are told. Where the mapping
// is automatic, one without a datatype of its own gives way: it gets a free number, and keeps that.
void partLayers(layoutDesign* design, bool automatic, errorreport* report);

// Layers that masks make one of stay apart in the layout of a bundle: the numbers there of those that give way, which
// its macro says as long as it opens the layout.
std::map<int, int> layersApart(const layoutDesign& design);

// Before a design is saved without the mapping that masks of the other format have, or that it was opened with: that is
// told where it matters. So are new shapes that other programs take for another layer than those around them.
void tellUnmapped(layoutDesign* design, const char* format, errorreport* report);

// Whether a shape lies on no enabled layer: the settings of a format can leave such shapes out.
bool onDisabledLayer(const element* e);
