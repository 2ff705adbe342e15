#include "layoutwindow/razive.h"

#include "app/guiWorkThread.h"
#include "app/project.h"
#include "macro/classes.h"
#include "macro/inGui.h"
#include "macro/macro.h"

// Without a window of its own, a run that has only a schematic gets the layout beside it.
static void* chooseWindow(macro& run, const variant& v) {
    if (razive* window = v.object<razive>()) return window;
    if (run.raziveWindow) return run.raziveWindow;
    if (!run.schematicWindow) throw failure::noRazive;
    run.use(project::getRazive(run.schematicWindow));
    return run.raziveWindow;
}

// Parts and commands that work on the design, which the run keeps locked from the first of them on.
template <class P>
static auto lockedPart(P razive::*tool, void (macro::*lock)(razive*) = &macro::lockRazive) {
    return part{[=](macro& run, razive* window) {
        (run.*lock)(window);
        return window->*tool;
    }};
}
template <class R>
static auto locked(R (razive::*command)()) {
    return [command](macro& run, razive* window) {
        run.lockRazive(window);
        return (window->*command)();
    };
}

static bool setShortcut(razive* window, variant function, QString key) {
    return inGui([&] {
        return function.is<QString>() ? window->setShortcut(function.getString(), key)
                                      : window->setShortcut(function.getInt(), key);
    });
}

static void hideToolBar(razive* window, QString name) {
    inGui([&] { window->hideToolBar(name); });
}

// The called macro relies on the locks of this one.
static int executeMacro(macro& run, razive* window, QString file, QString parameter) {
    run.lockRazive(window);
    return window->executeMacroForce(file, parameter);
}

template <>
const macroClass& classOf<razive>() {
    using r = razive;
    static const macroClass c(
        {.name = "razive", .title = "layout", .object = chooseWindow},
        members<razive>{
            {"filename", property{&r::currentFilename, &r::changeFilename}},
            {"drawing", lockedPart(&r::drawing)},
            {"booleanTool", lockedPart(&r::booleanTool)},
            {"netlistTool", lockedPart(&r::netlistTool, &macro::lockNet)},
            {"drcTool", lockedPart(&r::drcTool)},
            {"backgroundTool", lockedPart(&r::backgroundTool)},
            {"barcodeTool", lockedPart(&r::barcodeTool)},
            {"extractionTool", lockedPart(&r::extractionTool, &macro::lockNet)},  // devices are found by their nodes
            {"view3dTool", lockedPart(&r::view3dTool)},
            {"debug", &r::debug},

            {"choose", locked(&r::choose)},
            {"chooseImport", locked(&r::chooseImport)},
            {"save", locked(&r::save)},
            {"saveAs", locked(&r::saveAs)},
            {"print", locked(&r::print)},
            {"setCellname", locked(&r::setCellname)},
            {"newCell", locked(&r::newCell)},
            {"deleteActuellCell", locked(&r::deleteActuellCell)},
            {"screenshot", locked(&r::screenshot)},
            {"group", locked(&r::group)},
            {"setCell", locked(&r::setCell)},
            {"closeDesign", locked(&r::closeDesign)},

            {"getText", &r::getText, missing(QString())},
            {"getBool", &r::getBool},
            {"getInteger", &r::getInteger, missing(0)},
            {"getDouble", [](r* w, QString caption, QString label) { return w->getDouble(caption, label); }},
            {"getDouble", &r::getDouble, missing(1)},
            {"getOpenFilename", &r::getOpenFilename},
            {"getSaveFilename", &r::getSaveFilename},
            {"showMessage", &r::showMessage},
            {"showStatus", [](r* w, QString text) { emit w->workThread->showMessage(text); }},

            {"showNotewerk", [](r* w) { return w->showNotewerk(true); }},
            {"newRaziveWindow", [](macro& run, r* w) { return run.bind(w->newRaziveWindow()); }},
            {"executeMacro", executeMacro, missing(QString())},
            {"setShortcut", setShortcut},
            {"saveScreenshot", &r::saveScreenshot},
            {"hideToolBar", hideToolBar},
            {"showToolBar", &r::showToolBar},
            {"toolBarAdd", &r::toolBarAdd},
            {"trigger3dRenderAll", &r::trigger3dRenderAll},
            {"trigger3dRenderSelect", &r::trigger3dRenderSelect},
            {"trigger3dRenderAuto", &r::trigger3dRenderAuto},
        });
    return c;
}
