#include "schematic/schematic.h"

#include "app/project.h"
#include "macro/classes.h"
#include "macro/macro.h"
#include "schematic/schematicDisplay.h"

// Without a window of its own, a run that has only a layout gets the schematic beside it.
static void* chooseSchematic(macro& run, const variant& v) {
    if (run.schematicWindow) return run.schematicWindow;
    if (schematic* window = v.object<schematic>()) return window;
    if (!run.raziveWindow) throw failure::noSchematic;
    run.schematicWindow = project::getSchematic(run.raziveWindow);
    if (!run.schematicWindow) throw failure::nullPointer;
    return run.schematicWindow;
}

template <>
const macroClass& classOf<schematic>() {
    using s = schematic;
    static const macroClass c({.name = "schematic", .object = chooseSchematic},
                              members<schematic>{
                                  {"filename", &s::filename},
                                  {"drawing", part{[](macro& run, s* window) {
                                       run.lockSchematic();
                                       return window->drawing;
                                   }}},
                                  {"saveNetList", &s::saveNetList},
                                  {"generateNetList", &s::generateNetList},
                              });
    return c;
}

template <>
const macroClass& classOf<schematicDisplay>() {
    using d = schematicDisplay;
    static const macroClass c(
        {.name = "schematicDisplay"},
        members<schematicDisplay>{
            {"currentSheet", part{[](macro&, d* canvas) { return canvas->currentSheet; }}},
            {"firstSheet", part{[](macro&, d* canvas) { return canvas->firstSheet; }}},
            {"addSheet", [](d* canvas) { return canvas->addSheet(); }},
            {"deleteCurrentSheet", [](d* canvas) { canvas->deleteCurrentSheet(); }},
            {"deleteSheet", [](d* canvas, sheet* s) { canvas->deleteSheet(s); }},
            {"openFile", [](d* canvas, QString file) { return canvas->openFile(file) != fileResult::failed; }},
            {"saveFile", [](d* canvas, QString file) { return canvas->saveFile(file) != fileResult::failed; }},
            {"scrollLeft", &d::scrollLeft},
            {"scrollRight", &d::scrollRight},
            {"scrollUp", &d::scrollUp},
            {"scrollDown", &d::scrollDown},
            {"scalePlus", &d::scalePlus},
            {"scaleMinus", &d::scaleMinus},
            {"scaleFull", &d::scaleFull},
            {"saveNetList", [](d* canvas, QString file, QString format) { canvas->saveNetList(file, format, file); }},
            {"generateNetList",
             [](d* canvas, QString format, QString file) { return canvas->generateNetList(format, file); },
             missing(QString())},
            {"modified", [](d* canvas) { return canvas->modified(); }},
        });
    return c;
}
