#include "app/workOperation.h"
#include "layoutwindow/razive.h"
#include "view3d/view3dModule.h"

// clang-format off
static constexpr workOperation operations[] = {
    {"openFile",   designLock::change, "fileopen.png",   "wXTCBP", [](razive* w, const workRequest&) { w->choose(); }},
    {"open",       designLock::change, "fileopen.png",   "wXTCBP", [](razive* w, const workRequest& r) { w->open(r.s1); }},
    {"importFile", designLock::change, "importicon.png", "wXTCBP", [](razive* w, const workRequest&) { w->chooseImport(); }},
    {"updateFile", designLock::change, "updateicon.png", "wXTCBP", [](razive* w, const workRequest&) { w->chooseUpdate(); }},
    // A save that alters the design asks for the change lock when it knows (guiWorkThread::needChangeLock).
    {"saveFile",   designLock::read, "filesave.png",   "wXT", [](razive* w, const workRequest&) { w->save(); }},
    {"saveAsFile", designLock::read, "filesaveas.png", "wXT", [](razive* w, const workRequest&) { w->saveAs(); }},
    {"print",      designLock::read, "fileprint.png",  "wXT", [](razive* w, const workRequest&) { w->print(); }},
    {"view3dExortDxf", designLock::read, "screenshot3dicon.png", "wTX",
        [](razive* w, const workRequest& r) { if (w->view3dTool) w->view3dTool->exportDXF(r.s1); }},
};
// clang-format on

std::span<const workOperation> fileOperations() { return operations; }
