#pragma once

#include <QHash>
#include <QString>

// The routing rules of the libraries that were read: how wide wires are that follow one, in micrometres, by layer. Like
// the layer table they serve all designs, and the blocks that are read later. Any thread.
class routingRules {
 public:
    static void clear();
    static void setWidth(const QString& rule, int layer, double width);
    static QHash<int, double> widths(const QString& rule);  // empty for an unknown one
};
