#pragma once

#include "layers/layers.h"
#include "layers/layersOfDesign.h"
#include "setup/setup.h"

#include <QString>

#include <algorithm>
#include <vector>

// Puts the layer table back as it was, and the user's own: that doesn't follow each design.
class keptLayers {
 public:
    ~keptLayers() { restore(); }
    void restore() const {
        {
            const layersOfDesign::forUser own;
            std::copy(users.begin(), users.end(), layers::num.begin());
        }
        std::copy(all.begin(), all.end(), layers::num.begin());
    }

 private:
    const std::vector<layer> users = layersOfDesign::ofUser(), all{layers::num.begin(), layers::num.end()};
};

// All layers are named by their numbers while it lives. No report opens then: its window would load the layer table.
class numberedLayers {
 public:
    numberedLayers() {
        setup::showReport = -1;
        for (int n = 0; n < layers::count; ++n) {
            layers::num[n].name = QString::number(n);
            layers::num[n].namedBy = namer::nobody;
        }
    }
    ~numberedLayers() { setup::showReport = shownReports; }

 private:
    const keptLayers before;
    const int shownReports = setup::showReport;
};
