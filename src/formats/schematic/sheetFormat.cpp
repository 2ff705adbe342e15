#include "formats/schematic/sheetFormat.h"

#include "formats/schematic/mwx.h"

#include <QFileInfo>
#include <QStringList>

static constexpr sheetFormat rows[] = {
    {"mwx", "MaskwerkSchematic (*.mwx *.MWX)", mwx::open, mwx::save},
};

std::span<const sheetFormat> sheetFormat::all() { return rows; }

bool sheetFormat::hasSuffix(const QString& suffix) const {
    return QString(suffixes).split(u' ').contains(suffix.toLower());
}

const sheetFormat* sheetFormat::find(const QString& fileName) {
    const QString suffix = QFileInfo(fileName).suffix();
    for (const sheetFormat& format : rows)
        if (format.hasSuffix(suffix)) return &format;
    return nullptr;
}
