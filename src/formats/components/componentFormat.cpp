/*
 * Finds the functions for a kind of file in a fixed table; the text must match exactly, and the
 * pointer stays valid for the whole run.
 */
#include "formats/components/componentFormat.h"

static constexpr componentFormat rows[] = {
    {"LT-Spice", ltspiceNames, ltspiceComponent},
    {"Qucs", qucsNames, qucsComponent},
    {"Eagle", eagleNames, eagleComponent},
};

const componentFormat* componentFormat::find(const QString& kind) {
    for (const componentFormat& row : rows)
        if (kind == QLatin1StringView(row.kind)) return &row;
    return nullptr;
}
