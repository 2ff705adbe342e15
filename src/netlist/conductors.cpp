#include "netlist/conductors.h"

#include "database/arrayNodes.h"
#include "database/bottomUp.h"
#include "netlist/netList.h"

#include <QHash>

bool conductors::contain(int node) {
    if (!areKnown) find();
    return nodes.contains(node) || pins.contains(node);
}

bool conductors::haveShape(int node) {
    if (!areKnown) find();
    return nodes.contains(node);
}

void conductors::find() {
    QHash<const cell*, QSet<int>> drawn;
    bottomUp(top, [&](cell* c) {
        QSet<int> own;
        for (element* e : c->elements()) {
            if (!e->depend()) {
                if (!e->isText() && e->getNode() >= 0) own.insert(e->getNode());
                continue;
            }
            const QSet<int>& placed = drawn[e->depend()];
            const auto join = [&](int node, int inner) {
                if (placed.contains(inner)) own.insert(node);
            };
            for (const auto& [node, inner] : e->getConnections()) join(node, inner);
            arrays.each(e, [&](std::int64_t, arrayNodes::joint j) { join(j.node, j.inner); });
        }
        drawn.insert(c, std::move(own));
    });
    nodes = drawn.take(top);
    for (const netListDevice& device : extracted.devices)
        for (const netListDeviceConnection& pin : device.connections) pins.insert(pin.node);
    areKnown = true;
}
