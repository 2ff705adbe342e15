#pragma once

enum class designLock { none, read, add, change };

// What surrounds the work of a long operation. The work itself is handed over with its values in it, and with the
// statement that repeats it:
//
//     workThread->startOperation(operations::removeOverlap, [=, this] { drawing->removeOverlap(layer); },
//                                onDrawing(QString("removeOverlap(%1)").arg(layer)));
//
// The steps run in their order:
//   U remember for undo     w the work itself      R record the statement     M mark the design changed, before X
//   u the same for work that leaves alone what isn't selected
//   a the same for work that only adds
//   X release the lock; after a change, all that the next command of the user needs is known, and what is selected
//   T tell the time it took
//   C refresh the cells     B refresh the layers   P repaint     D refresh the rule checks     N refresh the netlists
struct workOperation {
    // What is wanted even when the design goes. After a save there may be no changes to ask about. Changes that nothing
    // takes back aren't aborted.
    enum class product { none, allCells, clipboard, file, savedDesign };

    designLock lock;
    const char* icon;  // below ":/icons/"
    const char* steps;
    product makes = product::none;
};

namespace operations {

using enum designLock;
using product = workOperation::product;

// --- files. A save that alters the design asks for the change lock when it knows (workerThread::needChangeLock).
inline constexpr workOperation openFile{change, "fileopen.png", "wXTCBP"};
inline constexpr workOperation importFile{change, "importicon.png", "wXTCBP"};
inline constexpr workOperation updateFile{change, "updateicon.png", "wXTCBP"};
inline constexpr workOperation saveFile{read, "filesave.png", "wXT", product::savedDesign};
inline constexpr workOperation saveAsFile{read, "filesaveas.png", "wXT", product::savedDesign};
inline constexpr workOperation print{read, "fileprint.png", "wXT", product::file};
inline constexpr workOperation export3d{read, "screenshot3dicon.png", "wTX", product::file};

// --- shapes
// Merging, punching and cropping remember for undo, and mark the design, themselves.
inline constexpr workOperation merge{change, "mergeicon.png", "wRXTP"};
inline constexpr workOperation punchWithSelection{change, "punchwithselectionicon.png", "wRXTP"};
inline constexpr workOperation cropWithSelection{change, "cropwithselectionicon.png", "wRXTP"};
inline constexpr workOperation changeSelection{change, "selectediticon.png", "uwRMXPT"};
inline constexpr workOperation look{read, "statisticicon.png", "wXT"};
inline constexpr workOperation travel{change, "undoicon.png", "wXCTP"};  // through the history
inline constexpr workOperation copy{read, "clipboardcopyicon.png", "wXT", product::clipboard};
inline constexpr workOperation paste{change, "clipboardpasteicon.png", "awMXTCP"};
inline constexpr workOperation stripIdentical{change, "stripidenticalicon.png", "UwRMXPT"};
inline constexpr workOperation group{change, "groupicon.png", "uwRMXTCP"};
inline constexpr workOperation groupStructure{change, "groupstructureicon.png", "UwRMXTCP"};
inline constexpr workOperation groupGlobal{change, "groupglobalicon.png", "UwRMXTCP"};
inline constexpr workOperation changeCells{change, "cellicon.png", "wRXTCP", product::allCells};
// Until they change the first cell:
inline constexpr workOperation sizeLayer{change, "sizelayericon.png", "wRXTCP"};
inline constexpr workOperation copyCell{change, "copycellicon.png", "wRXTCP"};
inline constexpr workOperation changeCell{change, "cellicon.png", "UwRMXTCP"};
inline constexpr workOperation densityFill{change, "densityfillcon.png", "UwRMXPT"};
inline constexpr workOperation fracture{change, "fractureicon.png", "uwRMXPT"};
inline constexpr workOperation removeOverlap{change, "removeoverlapicon.png", "wRMXCPT"};
inline constexpr workOperation searchPattern{change, "searchpatternicon.png", "UwRMXPT"};

// --- tools
inline constexpr workOperation extractComponent{change, "componenticon.png", "UwRMXPT"};
inline constexpr workOperation autoRoute{change, "netautorouteicon.png", "UwMXPT"};
inline constexpr workOperation buildConnect{change, "netbuildconnecticon.png", "wTXN"};
inline constexpr workOperation compareNetlists{change, "netlvsicon.png", "wTXN"};

// --- booleans. Those that keep their sources only append; the others delete shapes that readers may be walking over.
// Those of two groups remember for undo, and mark the design, themselves.
inline constexpr workOperation boolOnLayer{add, "boollayer.png", "awRMXTP"};
inline constexpr workOperation mergeSelect{add, "mergetoicon.png", "awMXTP"};
constexpr workOperation takeLayer(const char* icon) { return {read, icon, "wXT"}; }
constexpr workOperation combine(const char* icon) { return {add, icon, "wXTP"}; }
constexpr workOperation combineAndDelete(const char* icon) { return {change, icon, "wXTP"}; }

// --- rule checks
constexpr workOperation ruleCheck(const char* icon) { return {change, icon, "wXTD"}; }
inline constexpr workOperation loadViolations{none, "drcopenlist.png", "wTD"};  // by a macro with its own locks

}  // namespace operations
