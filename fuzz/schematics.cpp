#include "readers.h"

#include "formats/schematic/sheetFormat.h"
#include "schematic/schematicDesign.h"
#include "schematic/sheetList.h"

// Gives an input to every reader of schematics. What a reader has found has nets and a netlist, and comes back from a file
// of our own.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size) {
    const QString saved = fuzzFile("saved.mwx", data, 0);
    for (const char* name : {"x.mwx", "x.edf", "x.asc", "x.sch"}) {
        const QString file = fuzzFile(name, data, size);
        schematicDesign design;
        if (sheetFormat::find(name)->load(&design, file) == fileResult::failed) continue;
        for (const sheetList* node = design.firstSheet; node; node = node->nextSheet) node->thisSheet->rebuildNetList();
        design.generateNetList("spice", file);
        design.generateNetList("qucs", file);
        schematicDesign again;
        const sheetFormat* own = sheetFormat::find(saved);
        if (own->save(&design, saved) != fileResult::done || own->load(&again, saved) != fileResult::done) std::abort();
    }
    return 0;
}
