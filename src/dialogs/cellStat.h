#pragma once

#include <QtGlobal>

// What a cell holds. The totals count what it shows, with every reference and array expanded.
struct cellStat {
    quint64 cellrefs = 0;
    quint64 cellrefArrays = 0;
    quint64 texts = 0;
    quint64 textsTotal = 0;
    quint64 polygons = 0;
    quint64 polygonsTotal = 0;
    quint64 boxes = 0;
    quint64 boxesTotal = 0;
    quint64 paths = 0;
    quint64 pathsTotal = 0;
    quint64 vertices = 0;
    quint64 verticesTotal = 0;
};
