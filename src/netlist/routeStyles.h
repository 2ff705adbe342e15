#pragma once

#include <QPoint>

// How a route goes on: at most one of the first three is on, without any it goes straight to the pointer.
struct routeStyles {
    bool mode90 = true, mode45 = false, modeFine = false;
    bool modeAdjust = true;  // keeps exactly the layer's distance to the shapes beside it
};

// A pin of the node that is routed, on the layer of its label.
struct routePin {
    QPoint place;
    int layer;
};
