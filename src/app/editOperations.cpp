/*
 * Provides the table of editing operations on a layout window. A row joins a name, the lock on the
 * design, an icon and the function that does the work; some rows add a function that writes the
 * same call as a macro statement. Both functions read their arguments from the same workRequest
 * fields, so a change to the arguments of one has to be made in the other too. The helpers above
 * the table build these statements, and editOperations() hands the table out as a span over static
 * storage.
 */
#include "app/workOperation.h"
#include "boolmw/booleanHandler.h"
#include "database/cell.h"
#include "drawing/drawingField.h"
#include "extraction/extractionModule.h"
#include "layoutwindow/razive.h"
#include "setup/macroLiteral.h"
#include "netlist/netListModule.h"
#include "pending.h"

using req = const workRequest&;

// Builds a statement on the window's drawing: "removeOverlap" with "5" gives
// razive->drawing->removeOverlap(5); and without arguments the parentheses stay empty. The
// function may also be a path below drawing, such as currentCell->cropWithSelection. The arguments
// must already be in macro syntax, since nothing is quoted here. Both texts go in with one arg()
// call, so a percent sign and digit inside the arguments isn't taken for a place marker.
static QString call(const char* function, const QString& arguments = QString()) {
    return QString("razive->drawing->%1(%2);").arg(QLatin1String(function), arguments);
}
// Plain digits without group separators in every locale, so the number can stand in a macro as it
// is.
static QString n(int i) { return QString::number(i); }

// Sees to undo, the change mark and the macro line itself, so its row in the table has no
// statement function.
static void sizeAdjust(razive* w, req r) {
    // Two zeros leave before the undo step, so a call without effect adds neither that nor a macro
    // line. One zero, as in 0 and 50, still goes on.
    if (!r.i1 && !r.i2) return;
    // Has to come before the cell is altered, while the shapes are still as undo should find them.
    w->drawing->prepareUndo();
    w->drawing->setModifyChanged();
    cell* current = w->drawing->currentCell;
    // Equal values take the overload with one argument: 100 and 100 call sizeadjustSelect(100),
    // while 100 and 50 call sizeadjustSelect(100, 50).
    r.i1 == r.i2 ? current->sizeadjustSelect(r.i1) : current->sizeadjustSelect(r.i1, r.i2);
    // Makes the same choice as the call above, so the macro replays the same overload.
    w->drawing->macroAddEdit(call("currentCell->sizeadjustSelect", r.i1 == r.i2 ? n(r.i1) : n(r.i1) + ',' + n(r.i2)));
}

// The order i1, d1, i2 to i5 must match the densityFill call in the table. The fraction is written
// with six decimals, never with an exponent, and with a point in every locale: 0.5 becomes
// 0.500000, so the commas only separate arguments.
static QString densityFillStatement(req r) {
    return call("densityFill",
                QStringList({n(r.i1), QString::number(r.d1, 'f', 6), n(r.i2), n(r.i3), n(r.i4), n(r.i5)}).join(','));
}

// Written out without call(), because extractionTool hangs on the window and not on its drawing.
// The two texts pass through macroLiteral, as they go into the statement as string arguments.
static QString extractStatement(req r) {
    return "razive->extractionTool->extractComponent(" + macroLiteral(r.s1) + ',' + macroLiteral(r.s2) + ");";
}

// clang-format off
static constexpr workOperation operations[] = {
    {"punchWithSelection", designLock::change, "punchwithselectionicon.png", "UwRXTSPM",
        [](razive* w, req) { w->drawing->currentCell->punchWithSelection(); }, [](req) { return call("currentCell->punchWithSelection"); }},
    {"cropWithSelection", designLock::change, "cropwithselectionicon.png", "UwRXTSPM",
        [](razive* w, req) { w->drawing->currentCell->cropWithSelection(); }, [](req) { return call("currentCell->cropWithSelection"); }},
    {"stripIdentical", designLock::change, "stripidenticalicon.png", "UwRMXSPT",
        [](razive* w, req) { w->drawing->stripIdenticalElements(); }, [](req) { return call("stripIdenticalElements"); }},
    {"groupStructure", designLock::change, "groupstructureicon.png", "UwRXTCSPM",
        [](razive* w, req) { w->drawing->groupStructure(); }, [](req) { return call("groupStructure"); }},
    {"groupGlobal", designLock::change, "groupglobalicon.png", "UwRXTCSPM",
        [](razive* w, req) { w->drawing->groupGlobal(); }, [](req) { return call("groupGlobal"); }},
    {"densityFill", designLock::change, "densityfillcon.png", "UwRMXPTS",
        [](razive* w, req r) { w->drawing->densityFill(r.i1, r.d1, r.i2, r.i3, r.i4, r.i5); }, densityFillStatement},
    {"sizeAdjust", designLock::change, "sizeadjusticon.png", "wXPT", sizeAdjust},
    {"removeOverlap", designLock::change, "removeoverlapicon.png", "wRMXCSPT",
        [](razive* w, req r) { w->drawing->removeOverlap(r.i1); }, [](req r) { return call("removeOverlap", n(r.i1)); }},
    {"searchPattern", designLock::change, "searchpatternicon.png", "UwRMXPTS",
        [](razive* w, req) { w->drawing->searchPattern(); }, [](req) { return call("searchPattern"); }},
    {"extractComponent", designLock::change, "componenticon.png", "UwRMXPT",
        [](razive* w, req r) { w->extractionTool->extractComponent(r.s1, r.s2); }, extractStatement},
    {"autoRoute", designLock::change, "netautorouteicon.png", "UwMXPTS",
        [](razive* w, req) { w->netlistTool->autoRoute(); }},
    {"buildConnect", designLock::change, "netbuildconnecticon.png", "wTX",
        [](razive*, req) { pending("netListModule::buildConnect"); }},

    // Booleans that keep their sources only append; the others delete shapes that readers may be walking over. Those of
    // two groups remember for undo themselves.
    {"boolOnLayer", designLock::add, "boollayer.png", "UwXTSP",
        [](razive* w, req r) { w->booleanTool->boolOnLayer(r.i1, r.i2, r.i3, r.s1, r.i4, r.i5, int(r.d1)); }},
    {"boolAPlusB",  designLock::add, "booloricon.png",   "MwXTSP", [](razive* w, req) { w->booleanTool->aPlusB(); }},
    {"boolAMinusB", designLock::add, "boolabicon.png",   "MwXTSP", [](razive* w, req) { w->booleanTool->aMinusB(); }},
    {"boolBMinusA", designLock::add, "boolbaicon.png",   "MwXTSP", [](razive* w, req) { w->booleanTool->bMinusA(); }},
    {"boolAMultiB", designLock::add, "boolandicon.png",  "MwXTSP", [](razive* w, req) { w->booleanTool->aMultiB(); }},
    {"boolAExorB",  designLock::add, "boolexoricon.png", "MwXTSP", [](razive* w, req) { w->booleanTool->aExorB(); }},
    {"boolMergeSelect", designLock::add, "mergetoicon.png", "UMwXTSP",
        [](razive* w, req) { w->booleanTool->mergeSelect(w->drawing->activeLayer); }},
    {"boolMergeSelectLayer", designLock::add, "mergetoicon.png", "UMwXTSP",
        [](razive* w, req r) { w->booleanTool->mergeSelect(r.i1); }},
    {"boolAPlusBDel",   designLock::change, "boolordelicon.png",   "MwXTSP", [](razive* w, req) { w->booleanTool->aPlusBDel(); }},
    {"boolAMinusBDel",  designLock::change, "boolabdel2icon.png",  "MwXTSP", [](razive* w, req) { w->booleanTool->aMinusBDel(); }},
    {"boolBMinusADel",  designLock::change, "boolbadel2icon.png",  "MwXTSP", [](razive* w, req) { w->booleanTool->bMinusADel(); }},
    {"boolAMinusBDelA", designLock::change, "boolabdelicon.png",   "MwXTSP", [](razive* w, req) { w->booleanTool->aMinusBDelA(); }},
    {"boolBMinusADelB", designLock::change, "boolbadelicon.png",   "MwXTSP", [](razive* w, req) { w->booleanTool->bMinusADelB(); }},
    {"boolAMultiBDel",  designLock::change, "boolanddelicon.png",  "MwXTSP", [](razive* w, req) { w->booleanTool->aMultiBDel(); }},
    {"boolAExorBDel",   designLock::change, "boolexordelicon.png", "MwXTSP", [](razive* w, req) { w->booleanTool->aExorBDel(); }},
};
// clang-format on

std::span<const workOperation> editOperations() { return operations; }
