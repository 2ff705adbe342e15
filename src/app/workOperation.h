#pragma once

enum class designLock { none, read, add, change };

// What surrounds the work of a long operation. The work itself is handed over with its values in it, and with the
// statement that repeats it:
//
//     workThread->startOperation(operations::removeOverlap, [=, this] { drawing->removeOverlap(layer); },
//                                onDrawing(macroCall("removeOverlap", macroLayer(*drawing, layer))));
//
// The worker takes the lock, prepares undo, does the work, records the statements, marks the design as changed,
// releases the lock and refreshes the window. A row says what differs from that.
struct workOperation {
    // By work: it prepares undo and marks the design itself, or leaves nothing to undo.
    enum class history { prepared, byWork };
    // Cells are refreshed with the picture.
    enum class view { none, picture, cells, cellsAndLayers, violations, netlists };
    // What is wanted even when the design goes. After a save there may be no changes to ask about. Changes that nothing
    // takes back aren't aborted.
    enum class product { none, allCells, clipboard, file, savedDesign };

    designLock lock;
    const char* icon = "";  // below ":/icons/"
    history undo = lock == designLock::change || lock == designLock::add ? history::prepared : history::byWork;
    view refreshed = lock == designLock::change || lock == designLock::add ? view::picture : view::none;
    product makes = product::none;
    bool waits = false;  // for the design, however long that takes
};

namespace operations {

using enum designLock;
using enum workOperation::history;
using view = workOperation::view;
using product = workOperation::product;

// --- files. A save that alters the design asks for the change lock when it knows (workerThread::needChangeLock).
inline constexpr workOperation openFile{change, "fileopen.png", byWork, view::cellsAndLayers};
inline constexpr workOperation importFile{change, "importicon.png", byWork, view::cellsAndLayers};
inline constexpr workOperation updateFile{change, "updateicon.png", byWork, view::cellsAndLayers};
inline constexpr workOperation saveFile{.lock = read, .icon = "filesave.png", .makes = product::savedDesign};
inline constexpr workOperation saveAsFile{.lock = read, .icon = "filesaveas.png", .makes = product::savedDesign};
inline constexpr workOperation print{.lock = read, .icon = "fileprint.png", .makes = product::file};
inline constexpr workOperation screenshot{.lock = read, .icon = "screenshoticon.png", .makes = product::file};
inline constexpr workOperation export3d{.lock = read, .icon = "screenshot3dicon.png", .makes = product::file};

// --- shapes
inline constexpr workOperation merge{change, "mergeicon.png"};
inline constexpr workOperation punchWithSelection{change, "punchwithselectionicon.png"};
inline constexpr workOperation cropWithSelection{change, "cropwithselectionicon.png"};
inline constexpr workOperation changeSelection{change, "selectediticon.png"};
inline constexpr workOperation look{read, "statisticicon.png"};
inline constexpr workOperation travel{change, "undoicon.png", byWork, view::cells};  // through the history
inline constexpr workOperation copy{.lock = read, .icon = "clipboardcopyicon.png", .makes = product::clipboard};
inline constexpr workOperation paste{change, "clipboardpasteicon.png", prepared, view::cells};
inline constexpr workOperation stripIdentical{change, "stripidenticalicon.png"};
inline constexpr workOperation group{change, "groupicon.png", prepared, view::cells};
inline constexpr workOperation groupStructure{change, "groupstructureicon.png", prepared, view::cells};
inline constexpr workOperation groupGlobal{change, "groupglobalicon.png", prepared, view::cells};
inline constexpr workOperation changeCells{change, "cellicon.png", byWork, view::cells, product::allCells};
// Until they change the first cell:
inline constexpr workOperation sizeLayer{change, "sizelayericon.png", byWork, view::cells};
inline constexpr workOperation copyCell{change, "copycellicon.png", byWork, view::cells};
inline constexpr workOperation crossSection{change, "crossicon.png", byWork, view::cells};
inline constexpr workOperation changeCell{change, "cellicon.png", prepared, view::cells};
inline constexpr workOperation densityFill{change, "densityfillcon.png"};
inline constexpr workOperation fracture{change, "fractureicon.png"};
inline constexpr workOperation removeOverlap{change, "removeoverlapicon.png", prepared, view::cells};
inline constexpr workOperation searchPattern{change, "searchpatternicon.png"};

// --- tools
inline constexpr workOperation extractComponent{change, "componenticon.png"};
inline constexpr workOperation autoRoute{change, "netautorouteicon.png"};
inline constexpr workOperation buildConnect{change, "netbuildconnecticon.png", byWork, view::netlists};
inline constexpr workOperation compareNetlists{change, "netlvsicon.png", byWork, view::netlists};

// --- booleans. Those that keep their sources only append; the others delete shapes that readers may be walking over.
// Those of two groups remember for undo, and mark the design, themselves.
inline constexpr workOperation boolOnLayer{add, "boollayer.png"};
inline constexpr workOperation mergeSelect{add, "mergetoicon.png"};
constexpr workOperation takeLayer(const char* icon) { return {read, icon}; }
constexpr workOperation takeSelection(const char* icon) { return {change, icon, byWork}; }  // which is none then
constexpr workOperation combine(const char* icon) { return {add, icon, byWork}; }
constexpr workOperation combineAndDelete(const char* icon) { return {change, icon, byWork}; }

// --- rule checks
constexpr workOperation ruleCheck(const char* icon) { return {change, icon, byWork, view::violations}; }
// By a macro with its own locks:
inline constexpr workOperation loadViolations{none, "drcopenlist.png", byWork, view::violations};

}  // namespace operations
