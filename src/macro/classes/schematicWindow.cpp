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

static QString nameOf(schematic* window) { return window->filename; }

static void nameAfter(macro& run, schematic* window, const QString& file) {
    if (run.mayName(file)) window->filename = file;
}

template <>
const macroClass& classOf<schematic>() {
    using s = schematic;
    static const macroClass c({.name = "schematic", .object = chooseSchematic},
                              members<schematic>{
                                  {opened, "filename", property{nameOf, nameAfter}},
                                  {opened, "drawing", part{[](macro& run, s* window) {
                                       run.lockSchematic();
                                       return window->drawing;
                                   }}},
                                  {own, "saveNetList", &s::saveNetList},
                                  {own, "generateNetList", &s::generateNetList},
                              });
    return c;
}

template <>
const macroClass& classOf<schematicDisplay>() {
    using d = schematicDisplay;
    static const macroClass c(
        {.name = "schematicDisplay"},
        members<schematicDisplay>{
            {own, "currentSheet", part{[](macro&, d* canvas) { return canvas->currentSheet; }}},
            {own, "firstSheet", part{[](macro&, d* canvas) { return canvas->firstSheet; }}},
            {own, "addSheet", [](d* canvas) { return canvas->addSheet(); }},
            {own, "deleteCurrentSheet", [](d* canvas) { canvas->deleteCurrentSheet(); }},
            {own, "deleteSheet", [](d* canvas, sheet* s) { canvas->deleteSheet(s); }},
            {opened, "openFile",
             [](macro& run, d* canvas, QString file) {
                 return canvas->openFile(run.fileToRead(file)) != fileResult::failed;
             }},
            {own, "saveFile", [](d* canvas, QString file) { return canvas->saveFile(file) != fileResult::failed; }},
            {opened, "scrollLeft", &d::scrollLeft},
            {opened, "scrollRight", &d::scrollRight},
            {opened, "scrollUp", &d::scrollUp},
            {opened, "scrollDown", &d::scrollDown},
            {opened, "scalePlus", &d::scalePlus},
            {opened, "scaleMinus", &d::scaleMinus},
            {opened, "scaleFull", &d::scaleFull},
            {own, "saveNetList",
             [](d* canvas, QString file, QString format) { canvas->saveNetList(file, format, file); }},
            {own, "generateNetList",
             [](d* canvas, QString format, QString file) { return canvas->generateNetList(format, file); },
             missing(QString())},
            {opened, "modified", [](d* canvas) { return canvas->modified(); }},
        });
    return c;
}
