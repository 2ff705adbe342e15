/*
 * Makes the layout window available to macros. chooseWindow finds the window a call is meant for;
 * then the entry runs on it, in many cases after taking a lock through the run. Tools of the
 * window are handed out as parts, with the lock taken before the macro gets hold of them. Commands
 * for opening and saving end in fail when they don't succeed, while dialogs, toolbars and messages
 * go to the window without a lock here.
 */
#include "layoutwindow/razive.h"

#include "app/guiWorkThread.h"
#include "app/project.h"
#include "drawing/scriptPoints.h"
#include "macro/classes.h"
#include "macro/inGui.h"
#include "macro/interpreter.h"
#include "macro/macro.h"

// Without a window of its own, a run that has only a schematic gets the layout beside it.
static void* chooseWindow(macro& run, const variant& v) {
    // The order decides: a window given by the macro comes before the run's own, and the schematic
    // is asked last. With neither window there is nothing to work on, so the call fails.
    if (razive* window = v.object<razive>()) return window;
    if (run.raziveWindow) return run.raziveWindow;
    if (!run.schematicWindow) throw failure::noRazive;
    // use() is called for its effect on the run, whose raziveWindow is read again in the next
    // line. Later calls then find the window there at once.
    run.use(project::getRazive(run.schematicWindow));
    return run.raziveWindow;
}

// Parts and commands that work on the design, which the run keeps locked from the first of them on.
template <class P>
static auto lockedPart(P razive::*tool, void (macro::*lock)(razive*) = &macro::lockRazive) {
    // The lambda runs when a macro reaches for the part, not when the table is built. The lock has
    // to be taken before the tool is handed out, since the macro works on the tool afterwards
    // without passing through here again. lockRazive is the default; tools that need another lock
    // name it in the table.
    return part{[=](macro& run, razive* window) {
        (run.*lock)(window);
        return window->*tool;
    }};
}
template <class R>
static auto locked(R (razive::*command)()) {
    // Takes commands without arguments. The pointer's type also picks the right overload, such as
    // the saveAs that gets no file name.
    return [command](macro& run, razive* window) {
        run.lockRazive(window);
        return (window->*command)();
    };
}

static void nameAfter(macro& run, razive* window, QString file) {
    // When the run may not use the name, the design keeps its old one and the macro goes on
    // without a message.
    if (run.mayName(file)) window->nameDesign(file);
}

static bool setShortcut(razive* window, variant function, QString key) {
    // A text and a number select different overloads of setShortcut; whatever is not a text is
    // read as an integer.
    return function.is<QString>() ? window->setShortcut(function.getString(), key)
                                  : window->setShortcut(function.getInt(), key);
}

static void hideToolBar(razive* window, QString name) {
    // The lambda holds references to the parameters, so it must have run before this function
    // returns.
    inGui([&] { window->hideToolBar(name); });
}

// The called macro relies on the locks of this one.
static int executeMacro(macro& run, razive* window, namedFile file, QString parameter) {
    run.lockRazive(window);
    return window->executeMacroForce(file, parameter);
}

// As the user does it in the menu, who is asked before something is lost. When he refuses, the macro ends: what follows
// is about the other design.
static void open(macro& run, razive* window, namedFile file) {
    // The lock comes first, as openNow replaces the design that other work may be using.
    run.lockRazive(window);
    if (!window->openNow(file)) run.running->fail(razive::tr("Loading aborted.") + ' ' + file.name);
}

static void saveAs(macro& run, razive* window, namedFile file) {
    // Saving takes lockRules, not the lockRazive that open takes; keep the two apart when changing
    // one.
    run.lockRules(window);
    if (!window->saveNow(file)) run.running->fail(razive::tr("Saving aborted.") + ' ' + file.name);
}

template <>
const macroClass& classOf<razive>() {
    using r = razive;
    // Some names stand twice and differ in their arguments: saveAs without a file runs the
    // window's own command, with a file the function above. getDouble has a separate entry for
    // caption and label alone, because a pointer to a member does not carry its default arguments.
    // newRaziveWindow binds the new window to the run before the macro receives it.
    static const macroClass c(
        {.name = "razive", .title = "layout", .object = chooseWindow},
        members<razive>{
            {opened, "filename", property{&r::currentFilename, nameAfter}},
            {joined, "drawing", lockedPart(&r::drawing)},
            {joined, "booleanTool", lockedPart(&r::booleanTool)},
            {joined, "netlistTool", lockedPart(&r::netlistTool, &macro::lockNet)},
            {any, "drcTool", lockedPart(&r::drcTool, &macro::lockRules)},
            {joined, "backgroundTool", lockedPart(&r::backgroundTool)},
            {joined, "barcodeTool", lockedPart(&r::barcodeTool)},
            {own, "extractionTool",
             lockedPart(&r::extractionTool, &macro::lockNet)},  // devices are found by their nodes
            {own, "view3dTool", lockedPart(&r::view3dTool)},
            {own, "debug", &r::debug},

            {own, "choose", locked(&r::choose)},
            {own, "chooseImport", locked(&r::chooseImport)},
            {own, "save", locked(&r::save)},
            {own, "saveAs", locked(&r::saveAs)},
            {own, "saveAs", saveAs},
            {own, "open", open},
            {own, "print", locked(&r::print)},
            {own, "setCellname", locked(&r::setCellname)},
            {own, "newCell", locked(&r::newCell)},
            {own, "deleteActuellCell", locked(&r::deleteActuellCell)},
            {own, "screenshot", locked(&r::screenshot)},
            {own, "group", locked(&r::group)},
            {own, "setCell", locked(&r::setCell)},
            {opened, "closeDesign", locked(&r::closeDesign)},

            {own, "getText", &r::getText, missing(QString())},
            {own, "getBool", &r::getBool},
            {own, "getInteger", &r::getInteger, missing(0)},
            {own, "getDouble", [](r* w, QString caption, QString label) { return w->getDouble(caption, label); }},
            {own, "getDouble", &r::getDouble, missing(1)},
            {own, "getOpenFilename", &r::getOpenFilename},
            {own, "getSaveFilename", &r::getSaveFilename},
            {own, "showMessage", &r::showMessage},
            {any, "showStatus",
             [](r* w, QString text) {
                 // Named so that it lasts until the signal below has been emitted.
                 const scriptWork told;
                 emit w->workThread->showMessage(text);
             }},

            {own, "showNotewerk", [](r* w) { return w->showNotewerk(true); }},
            {own, "newRaziveWindow", [](macro& run, r* w) { return run.bind(w->newRaziveWindow()); }},
            {own, "executeMacro", executeMacro, missing(QString())},
            {own, "setShortcut", setShortcut},
            {own, "saveScreenshot", ofFile<r>(&r::saveScreenshot)},
            {own, "hideToolBar", hideToolBar},
            {own, "showToolBar", &r::showToolBar},
            {own, "toolBarAdd", &r::toolBarAdd},
            {own, "trigger3dRenderAll", &r::trigger3dRenderAll},
            {own, "trigger3dRenderSelect", &r::trigger3dRenderSelect},
            {own, "trigger3dRenderAuto", &r::trigger3dRenderAuto},
        });
    return c;
}
