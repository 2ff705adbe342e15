#pragma once

#include "layers/layers.h"
#include "setup/setup.h"

#include <QStringList>

// All layers are named by their numbers while it lives. No report opens then: its window would load the layer table.
class numberedLayers {
 public:
    numberedLayers() {
        setup::showReport = -1;
        for (int n = 0; n < layers::count; ++n) {
            names << layers::num[n].name;
            layers::num[n].name = QString::number(n);
        }
    }
    ~numberedLayers() {
        setup::showReport = shownReports;
        for (int n = 0; n < layers::count; ++n) layers::num[n].name = names[n];
    }

 private:
    const int shownReports = setup::showReport;
    QStringList names;
};
