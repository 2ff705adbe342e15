#include "readers.h"

#include "components/component.h"
#include "formats/schematic/edif.h"
#include "formats/schematic/mwx.h"
#include "formats/schematic/sheetFormat.h"
#include "formats/schematic/svgSchematic.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"
#include "schematic/symbol.h"
#include "setup/setup.h"

#include <QPainter>

// Does with the sheets what the program does by itself: it finds the nets, draws the symbols and writes them all. What
// was written reads as the same schematic again.
static void use(schematicDesign& design, const QString& saved) {
    QImage image(64, 64, QImage::Format_RGB32);
    QPainter painter(&image);
    for (sheetList* node = design.firstSheet; node; node = node->nextSheet) {
        sheet* s = node->thisSheet.get();
        s->rebuildNetList();
        s->getSymbol(nullptr)->paint(&painter, strans());
    }
    design.generateNetList("spice", "x");
    if (edif::save(&design, saved + "edf") == fileResult::failed) std::abort();
    if (svgSchematic::save(&design, saved + "svg") == fileResult::failed) std::abort();
    if (mwx::save(&design, saved + "mwx") != fileResult::done) std::abort();
    schematicDesign again;
    if (mwx::open(&again, saved + "mwx") != fileResult::done) std::abort();
    for (const sheetList *a = design.firstSheet, *b = again.firstSheet; a || b; a = a->nextSheet, b = b->nextSheet)
        if (!a || !b) std::abort();
}

// Gives an input to every reader of schematics.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    static const bool prepared = [&] {
        fuzzFile("x.mwx", data, size);
        setup::loadSettings();  // templates of netlists
        return true;
    }();
    (void)prepared;
    for (const char* name : {"x.mwx", "x.edf", "x.asc", "x.sch"}) {
        const QString file = fuzzFile(name, data, size);
        schematicDesign design;
        if (sheetFormat::find(name)->load(&design, file) == fileResult::done)
            use(design, QFileInfo(file).path() + "/saved.");
    }
    return 0;
}
