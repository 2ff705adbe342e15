#pragma once

// What stands on a schematic sheet, in a fixed order: the tags of the records follow it.
enum class schematicKind {
    plain,
    arc,
    circle,
    wire,
    bus,
    port,
    text,
    rect,
    ground,
    polygon,
    polyline,
    busPort,
    device,
    wireLabel
};
