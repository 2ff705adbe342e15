#include "schematic/schematic.h"

#include "app/project.h"
#include "macro/classes.h"
#include "macro/interpreter.h"
#include "macro/macro.h"
#include "macro/mutexHandler.h"
#include "schematic/schematicDisplay.h"

#include <QFileInfo>

// Without a window of its own, a run that has only a layout gets the schematic beside it.
static void* chooseSchematic(macro& run, const variant& v) {
    if (run.schematicWindow) return project::validSchematic(run.schematicWindow) ? run.schematicWindow : nullptr;
    if (schematic* window = v.object<schematic>()) return window;
    if (!run.raziveWindow) throw failure::noSchematic;
    run.schematicWindow = project::getSchematic(run.raziveWindow);
    if (!run.schematicWindow) throw failure::nullPointer;
    return run.schematicWindow;
}

static QString nameOf(schematic* window) { return window->filename; }

// What a received macro opens has given its name already, and what it couldn't open must not.
static void setName(macro& run, schematic* window, const QString& file) {
    if (run.origin == own) window->filename = run.fileNamed(file);
}

// The schematic of a bundle takes the place of the one beside, as the layout does: the user has been asked. Others
// join.
static bool openFile(macro& run, schematicDisplay* canvas, namedFile file) {
    if (run.origin == own) return canvas->openFile(file) != fileResult::failed;
    // A bundle has no locks of its own: only the macro or script that opens it may have some.
    const bool hasToLock =
        !mutexHandler::holdsSheets(run.schematicWindow);  // its user may be in a dialog about a device
    if (hasToLock && !canvas->lockForScript(false)) return false;
    const bool stays = canvas->modified(), isOpen = !stays && run.schematicWindow->openAlone({file.name});
    if (hasToLock) {
        canvas->mutexChangeUnlock();
        canvas->paint();
        emit canvas->sheetsChange();  // who heard of it inside found the sheets in use
    }
    if (stays)
        run.running->tell(macro::tr("The schematic has changes that are not saved. It stays in place of ") +
                          QFileInfo(file).fileName());
    return isOpen;
}

// These only read the sheets, which others may go on to look at.
static void saveNetList(macro& run, schematic* window, namedFile file, QString format) {
    const auto end = run.readSchematic(window);
    window->saveNetList(file, format);
}
static QString generateNetList(macro& run, schematic* window, QString format) {
    const auto end = run.readSchematic(window);
    return window->generateNetList(format);
}

template <>
const macroClass& classOf<schematic>() {
    using s = schematic;
    static const macroClass c({.name = "schematic", .object = chooseSchematic},
                              members<schematic>{
                                  {opened, "filename", property{nameOf, setName}},
                                  {opened, "drawing", part{[](macro& run, s* window) {
                                       run.lockSchematic();
                                       return window->drawing;
                                   }}},
                                  {own, "saveNetList", saveNetList},
                                  {own, "generateNetList", generateNetList},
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
            {opened, "openFile", openFile},
            {own, "saveFile", [](d* canvas, namedFile file) { return canvas->saveFile(file) != fileResult::failed; }},
            {opened, "scrollLeft", &d::scrollLeft},
            {opened, "scrollRight", &d::scrollRight},
            {opened, "scrollUp", &d::scrollUp},
            {opened, "scrollDown", &d::scrollDown},
            {opened, "scalePlus", &d::scalePlus},
            {opened, "scaleMinus", &d::scaleMinus},
            {opened, "scaleFull", &d::scaleFull},
            {own, "saveNetList",
             [](macro& run, d* canvas, QString file, QString format) {
                 canvas->saveNetList(run.fileNamed(file), format, file);  // which has the name as it is given
             }},
            {own, "generateNetList",
             [](d* canvas, QString format, QString file) { return canvas->generateNetList(format, file); },
             missing(QString())},
            {opened, "modified", [](d* canvas) { return canvas->modified(); }},
        });
    return c;
}
