/*
 * Picks the functions that load or save a schematic by the suffix of its file name. The table is
 * constant, so the pointer that find() returns stays valid for the whole run.
 */
#include "formats/schematic/sheetFormat.h"

#include "formats/schematic/LTSpice.h"
#include "formats/schematic/edif.h"
#include "formats/schematic/mwx.h"
#include "formats/schematic/qucs.h"
#include "formats/schematic/svgSchematic.h"

#include <QFileInfo>
#include <QStringList>

static constexpr sheetFormat rows[] = {
    {"mwx", "MaskwerkSchematic (*.mwx *.MWX)", mwx::open, mwx::save},
    {"edif edf", "EDIF (*.edif *.EDIF *.edf *.EDF)", edif::open, edif::save},
    {"svg", "SVG (*.svg *.SVG)", nullptr, svgSchematic::save},
    {"asc", nullptr, LTSpice::open, nullptr},
    {"sch", nullptr, qucs::open, nullptr},
};

std::span<const sheetFormat> sheetFormat::all() { return rows; }

bool sheetFormat::hasSuffix(const QString& suffix) const {
    // Split into whole words, so "edi" doesn't match the row "edif edf". A name without a suffix
    // gives an empty text, which matches no row.
    return QString(suffixes).split(u' ').contains(suffix.toLower());
}

const sheetFormat* sheetFormat::find(const QString& fileName) {
    const QString suffix = QFileInfo(fileName).suffix();
    for (const sheetFormat& format : rows)
        if (format.hasSuffix(suffix)) return &format;
    return nullptr;
}
