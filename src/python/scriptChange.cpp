#include "python/scriptChange.h"

#include "background/backgroundModule.h"
#include "barcode/barcodeModule.h"
#include "boolmw/booleanHandler.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/changingThreads.h"
#include "database/deletedParts.h"
#include "database/elementList.h"
#include "design/layoutDesign.h"
#include "design/locksOfScripts.h"
#include "drawing/drawingField.h"
#include "drc/designRules.h"
#include "extraction/extractionModule.h"
#include "layoutwindow/razive.h"
#include "netlist/netListModule.h"
#include "schematic/schematic.h"
#include "schematic/schematicDisplay.h"
#include "schematic/sheet.h"
#include "schematic/sheetList.h"
#include "view3d/view3dModule.h"

#include <QElapsedTimer>
#include <QScopedValueRollback>
#include <QWidget>

#include <algorithm>
#include <cstring>

// Behind "meth_" and the class. A cell, an element and a sheet change by every call but these.
static const char* const readingOnly[] = {
    "selectedElement", "nearestElement", "areaSelect", "areaSelected", "areaLayer", "circumferenceSelect",
    "circumferenceSelected", "getDensityLayer", "minimum", "minimumSelect", "maximum", "maximumSelect", "depend",
    "useCell", "dependNotSaved", "copy", "angle", "distance", "round", "existsDevicename", "getDevice",
    // kinds and values of an element
    "isBox", "isPolygon", "isPath", "isText", "isCellref", "isCellrefArray", "isCircle", "getDatatype", "getPoints",
    "getWidth", "getCap", "getName", "getTrans", "getNx", "getNy"};

// A reference is as large as its cell.
static const char* const measuring[] = {"minimum", "minimumSelect", "maximum", "maximumSelect"};

// How the names of those begin that only select, or are the business of undo itself.
static const char* const selecting[] = {
    "select",       "deselect",    "invertSelect", "fSelect",       "fDeselect",       "fAllSelect",
    "fAllDeselect", "pSelect",     "pDeselect",    "cSelect",       "cDeselect",       "pathSelect",
    "pathDeselect", "boxSelect",   "boxDeselect",  "polygonSelect", "polygonDeselect", "textSelect",
    "textDeselect", "prepareUndo", "undo",         "redo",          "resetUndo"};

// What works on every cell.
static const char* const everywhere[] = {"extractLayer", "extractActiveLayer",  "deleteLayer",     "sizeLayer",
                                         "copyLayer",    "moveLayer",           "swapLayerAll",    "mapLayer",
                                         "deleteText",   "deleteZeroWidthPath", "removeCellArrays"};

// What changes and deletes only what is selected, and adds new elements.
static const char* const ofSelection[] = {"deleteSelect",    "moveSelect",           "copySelect",
                                          "rotateSelect",    "mirrorSelect",         "scaleSelect",
                                          "cutSelect",       "moveToLayerSelect",    "setDatatypeSelect",
                                          "setWidthSelect",  "setCapSelect",         "toBoxSelect",
                                          "toPolygonSelect", "toPathSelect",         "toCircleSelect",
                                          "toLinesSelect",   "closeToPolygonSelect", "convertToPolygonIfClosedSelect"};

// The same for the current cell, or for none.
static const char* const ofItsSelection[] = {"deleteSelect",   "move",
                                             "moveX",          "moveY",
                                             "copy",           "copyMirror",
                                             "mirror",         "cut",
                                             "rotate",         "setWidth",
                                             "setCap",         "toBox",
                                             "toPolygon",      "toPath",
                                             "toCircle",       "toLines",
                                             "closeToPolygon", "closedPathToPolygon",
                                             "setModifyAdded", "setModifyChanged"};

static const char* const adding[] = {"addBox",       "addRoundedBox", "addChamferedBox", "addCircle",  "addEllipse",
                                     "addCircleBox", "addSector",     "addPolygonArc",   "addPolygon", "addPath",
                                     "addText",      "addCellref",    "addCellrefArray"};

static const char* const ofHistory[] = {"prepareUndo", "undo", "redo"};
static const char* const toAnotherCell[] = {"setCell", "cellUp"};

// What changes another cell, too.
static const char* const ofTwoCells[] = {"group", "groupStructure", "identical", "compare"};

// The rest of what changes a design. A canvas, a window and its tools do a lot else.
static const char* const changing[] = {
    // files and cells
    "openFile", "importFile", "updateFile", "openView", "choose", "chooseImport", "closeDesign", "addCell", "newCell",
    "deleteCurrentCell", "deleteActuellCell", "setCell", "setCellname", "crossSection", "cellUp", "compareCell",
    "copyCurrentCell", "extractCurrentCell", "stripUnneeded", "stripIdenticalElements", "stripEmptyCells",
    "removeNotOrthogonalCellref", "removeScaledCellref", "relink", "prepareUndo", "undo", "redo", "resetUndo",
    "setModifyAdded", "setModifyChanged",
    // layers
    "deleteExceptOneLayer", "swapLayer", "swapLayerSelect", "separateLayer", "copyArea", "copyDimension",
    "copyTouching", "copyOverlapping", "copyTouchingOrOverlapping", "densityFill", "searchPattern", "removeOverlap",
    // new elements
    "box", "dot", "polygon", "path", "spiral", "circle", "circleBox", "circleFit", "ellipse", "sector", "arc",
    "polygonArc", "bezier2", "bezier3", "addConvexPolygon", "addBoundingBox", "text", "cellRef", "cellrefarray",
    // the selection
    "fSelect", "fAllSelect", "fDeselect", "fAllDeselect", "pSelect", "pDeselect", "cSelect", "cDeselect", "selectAll",
    "deselectAll", "invertSelect", "selectVisible", "selectActiveLayer", "deselectActiveLayer", "boxSelect",
    "boxDeselect", "polygonSelect", "polygonDeselect", "pathSelect", "pathDeselect", "textSelect", "textDeselect",
    "selectCellref", "selectText", "move", "moveX", "moveY", "moveOrigin", "copy", "copyMirror", "mirror", "cut",
    "rotate", "arrayCopy", "alignLeft", "alignRight", "alignTop", "alignBottom", "alignCenterX", "alignCenterY",
    "alignCenterXY", "centerX", "centerY", "centerXY", "alignValue", "setWidth", "setCap", "toBox", "toPolygon",
    "toPath", "toCircle", "toLines", "closeToPolygon", "closedPathToPolygon", "mergeSelect", "deleteSelect", "flat",
    "flatAll", "groupSimple", "group", "groupStructure", "groupGlobal",
    // the boolean tool
    "setA", "setB", "addLayerA", "addLayerB", "aPlusB", "aMinusB", "bMinusA", "aMultiB", "aExorB", "aPlusBDel",
    "aMinusBDel", "bMinusADel", "aMultiBDel", "aExorBDel", "aMinusBDelA", "bMinusADelB", "boolOnLayer",
    // the netlist tool
    "netlistLoad", "buildConnect", "extractNetList", "extractedNetlistSave", "getExtractedNetList",
    "getExtracatedNetList", "autoPlace",
    // the extraction tool
    "extractComponent", "removeExtractedDevices",
    // barcodes and the pictures behind the design
    "addBarcode", "vectorizePixel", "vectorizeThreshold"};

// What leaves the shapes alone and needs the design for itself all the same: some formats change cells that they save.
static const char* const unseen[] = {
    "saveFile", "save", "saveAs", "lvs", "raziveVersusNetlist", "raziveVersusSchematic"};

static const char* const reading[] = {"findCell",
                                      "findTopCell",
                                      "existCellname",
                                      "useLayer",
                                      "unusedLayer",
                                      "scaleFull",
                                      "scaleSelect",
                                      "recountSelect",
                                      "print",
                                      "saveScreenshot",
                                      "showCell",
                                      "showAllCell",
                                      "netlistSave",
                                      "saveNetlist",
                                      "export3d",
                                      "blockToModel",
                                      "slantBlockToModel",
                                      "bottomRoundedBlockToModel",
                                      "topRoundedBlockToModel",
                                      "toRazive"};

// Rules leave the design alone while they are set up and read.
static const char* const settingsOfRules[] = {"setCheckCell",       "setCheckView",
                                              "setCheckRegion",     "setList",
                                              "setGraphical",       "setErrorLayerToActiveLayer",
                                              "clearViolationView", "addViolation",
                                              "getViolationName",   "getViolationValue",
                                              "getViolationStatus", "getViolationType",
                                              "getViolationPoint1", "getViolationPoint2",
                                              "getReport",          "saveViolationList"};

// A netlist brings the texts of blocks up to date.
static const char* const ofSheets[] = {"addSheet", "setSheet", "deleteSheet",   "deleteCurrentSheet", "openFile",
                                       "saveFile", "openView", "updateNetlist", "generateNetList",    "saveNetList"};

template <std::size_t n>
static bool contains(const char* const (&names)[n], const char* name) {
    return std::any_of(names, names + n, [name](const char* known) { return !std::strcmp(known, name); });
}

static scriptEffect ofChange(const char* function) {
    const auto begins = [function](const char* name) { return !std::strncmp(function, name, std::strlen(name)); };
    return std::any_of(std::begin(selecting), std::end(selecting), begins) ? scriptEffect::selects
                                                                           : scriptEffect::edits;
}

static scriptEffect ofCell(const char* function) {
    if (contains(readingOnly, function)) return scriptEffect::reads;
    if (contains(ofTwoCells, function)) return scriptEffect::edits;
    if (contains(ofSelection, function)) return scriptEffect::editsSelection;
    if (contains(adding, function)) return scriptEffect::adds;
    return ofChange(function) == scriptEffect::selects ? scriptEffect::selectsByCell : scriptEffect::editsCell;
}

static scriptEffect ofDesign(const char* function) {
    if (contains(ofItsSelection, function)) return scriptEffect::editsSelection;
    if (contains(ofHistory, function)) return scriptEffect::travels;
    if (contains(toAnotherCell, function)) return scriptEffect::turns;
    const bool selects = ofChange(function) == scriptEffect::selects && std::strcmp(function, "resetUndo");
    return selects ? scriptEffect::selectsByCell : ofChange(function);
}

scriptEffect scriptChange::of(const char* function) {
    const auto within = [function](const char* part) {
        const std::size_t n = std::strlen(part);
        return std::strncmp(function, part, n) ? nullptr : function + n;
    };
    if (const char* name = within("meth_cell_")) return ofCell(name);
    if (const char* name = within("meth_element_"))
        return !contains(readingOnly, name) ? ofChange(name)
               : contains(measuring, name)  ? scriptEffect::reads
                                            : scriptEffect::looks;
    if (within("meth_elementList_")) return scriptEffect::looks;
    if (const char* name = within("meth_sheet_"))
        return contains(readingOnly, name) ? scriptEffect::reads : scriptEffect::edits;
    for (const char* whole : {"meth_schematicDisplay_", "meth_schematic_"})
        if (const char* name = within(whole))
            return contains(ofSheets, name)  ? scriptEffect::edits
                   : contains(reading, name) ? scriptEffect::reads
                                             : scriptEffect::none;
    if (const char* name = within("meth_designRules_"))
        return contains(settingsOfRules, name) ? scriptEffect::none : scriptEffect::edits;
    for (const char* whole :
         {"meth_layoutDesign_", "meth_drawingField_", "meth_razive_", "meth_booleanHandler_", "meth_netListModule_",
          "meth_extractionModule_", "meth_barcodeModule_", "meth_backgroundModule_", "meth_view3dModule_"})
        if (const char* name = within(whole)) {
            const bool isDesign =
                !std::strcmp(whole, "meth_layoutDesign_") || !std::strcmp(whole, "meth_drawingField_");
            return contains(everywhere, name) ? scriptEffect::editsEveryCell
                   : contains(changing, name) ? isDesign ? ofDesign(name) : ofChange(name)
                   : contains(unseen, name) ? scriptEffect::saves
                   : contains(reading, name)  ? scriptEffect::reads
                                              : scriptEffect::none;
        }
    return scriptEffect::none;
}

static constexpr char inUse[] = "the design is in use while the user is asked";
static constexpr char isGone[] = "the object was deleted while the call waited for the design";
static constexpr char closes[] = "the window of the design has been closed";

// False: the design or the schematic is going, or has gone.
bool scriptChange::enter(const scriptCalls* calls) {
    if (entered.contains(calls)) return true;
    if (!scriptCalls::begin(calls)) return false;
    entered.append(calls);
    return true;
}

bool scriptChange::enter(const layoutDesign* design) { return enter(&design->scripts); }

void scriptChange::use() {
    hasWaited = true;
    if (locksOfScripts::beginUse())
        ++uses;
    else
        why = inUse;
}

static void paintSoon(layoutDesign* design) {
    if (auto* canvas = dynamic_cast<drawingField*>(design)) canvas->paintSoon();
}

void scriptChange::lock(layoutDesign* design, scriptEffect effect, bool waits) {
    if (!design) return;
    why = enter(design) ? nullptr : closes;
    if (why) return;
    onlyReads = effect == scriptEffect::reads;
    using callLock = layoutDesign::callLock;
    const callLock lock = design->lockForCall(onlyReads, waits, underWay > 1);
    if (lock == callLock::refused) why = design->scripts.refused() ? closes : inUse;
    if (why) return;
    uses += lock == callLock::notNeeded || lock == callLock::held;
    if (effect >= scriptEffect::edits) {
        design->endRedo();
        if (design->macroRecording) recording = {design, design->recordedText().size()};
    }
    if (effect >= scriptEffect::selects) paintSoon(design);
    if (lock == callLock::notNeeded) return;
    hasWaited |= lock != callLock::held;
    (lock == callLock::held ? held : locked).append(design);
}

const char* scriptChange::takeLock(layoutDesign* design, bool changes) {
    if (locksOfScripts::take(design, changes ? locksOfScripts::change : locksOfScripts::read)) return nullptr;
    return design->scripts.refused() ? closes : inUse;
}

const char* scriptChange::takeLock(schematicDisplay* canvas, bool changes) {
    const locksOfScripts::kind what = changes ? locksOfScripts::change : locksOfScripts::read;
    if (locksOfScripts::takeInside(&canvas->scripts, what)) return nullptr;
    if (!canvas->lockForScript(!changes)) return closes;
    keepLock(canvas, what);
    return nullptr;
}

void scriptChange::keepLock(schematicDisplay* canvas, locksOfScripts::kind what) {
    static constexpr void (schematicDesign::*unlocking[])() = {
        &schematicDesign::mutexReadUnlock, &schematicDesign::mutexAddUnlock, &schematicDesign::mutexChangeUnlock};
    locksOfScripts::keep(&canvas->scripts, what, [=] { (canvas->*unlocking[what])(); });
}

const char* scriptChange::takeLock(netListModule* tool) {
    if (tool->netMutex.isMine()) return "the thread has the netlist tool already";
    const scriptCalls& calls = tool->design().scripts;
    if (!scriptCalls::begin(&calls)) return closes;
    const bool taken = tool->holdForCall([&] { return calls.refused(); }).release();
    if (taken) keepLock(tool);
    scriptCalls::end(&calls);
    return taken ? nullptr : closes;
}

void scriptChange::keepLock(netListModule* tool) {
    locksOfScripts::keep(&tool->scripts, locksOfScripts::change, [tool] { tool->netMutexUnlock(); });
}

const char* scriptChange::refusal(std::nullptr_t) const { return why; }

const char* scriptChange::refusal(PyObject* self) const {
    if (!why && hasWaited && !sipGetAddress(reinterpret_cast<sipSimpleWrapper*>(self))) return isGone;
    return why;
}

scriptChange::scriptChange(scriptEffect effect, layoutDesign* design) {
    if (!design) return;  // it is being made
    if (effect != scriptEffect::none)
        lock(design, effect);
    else if (!enter(design))
        why = closes;
    if (effect == scriptEffect::editsEveryCell && !why && design->firstCell && design->firstCell->nextCell)
        design->resetUndo();
}

// Every schematic that scripts reach has a canvas.
static schematicDisplay* canvasOf(schematicDesign* design) { return static_cast<schematicDisplay*>(design); }

partOfSchematic subjectOf(const sheet* s) { return {canvasOf(s->home)}; }
partOfSchematic subjectOf(const sheetList* node) { return {canvasOf(node->home)}; }
partOfSchematic subjectOf(const sElementList* node) { return subjectOf(static_cast<const sheet*>(node->home)); }

// The thread may have the schematic already: where its script only reads it, the call needs it alone all the same.
void scriptChange::lock(schematicDisplay* canvas, scriptEffect effect) {
    using hold = schematicDesign::hold;
    why = enter(&canvas->scripts) ? nullptr : closes;
    if (why || effect == scriptEffect::none) return;
    use();
    if (why) return;
    const bool reads = effect == scriptEffect::reads;
    const hold own = canvas->ofThread();
    if (own == hold::whole || (own == hold::shared && (reads || !locksOfScripts::sharedByThread(&canvas->scripts))))
        return;
    unlock();  // who waits for a schematic keeps no other from those who want it
    if (canvas->lockForScript(reads))
        sheets = {canvas, reads};
    else
        why = canvas->scripts.refused() ? closes : inUse;
}

scriptChange::scriptChange(scriptEffect effect, schematicDisplay* canvas) {
    if (canvas) lock(canvas, effect);
}

scriptChange::scriptChange(scriptEffect effect, schematic* window) {
    if (window && effect != scriptEffect::none) lock(window->drawing, effect);
}

scriptChange::scriptChange(scriptEffect effect, partOfSchematic one) { one.canvas ? lock(one.canvas, effect) : use(); }

scriptChange::scriptChange(scriptEffect effect, razive* window) {
    if (!window) return;
    if (effect != scriptEffect::none)
        lock(window->drawing, effect);
    else if (!enter(window->drawing))
        why = closes;
}

scriptChange::scriptChange(scriptEffect effect, booleanHandler* tool) {
    if (effect != scriptEffect::none) lock(tool->design(), effect);
}

// Who has the tool may wait for the design: it isn't kept while this call waits for the tool. The script's own lock on
// the tool can't end inside a use.
scriptChange::scriptChange(scriptEffect effect, netListModule* tool) {
    if (effect == scriptEffect::none) return;
    for (lock(&tool->design(), effect); !why; lock(&tool->design(), effect)) {
        if (locksOfScripts::beginUseAtOnce()) {
            ++uses;
            if (tool->netMutex.isMine()) return;
            netlists = std::unique_lock(tool->netMutex, std::try_to_lock);
            if (netlists) return;
        }
        unlock();
        tool->holdForCall();
    }
}

scriptChange::scriptChange(scriptEffect effect, extractionModule* tool) {
    if (effect != scriptEffect::none) lock(&tool->design(), effect);
}

scriptChange::scriptChange(scriptEffect effect, barcodeModule* tool) {
    if (effect != scriptEffect::none) lock(&tool->design(), effect);
}

scriptChange::scriptChange(scriptEffect effect, backgroundModule* tool) {
    if (effect != scriptEffect::none) lock(&tool->design(), effect);
}

scriptChange::scriptChange(scriptEffect effect, view3dModule* tool) {
    if (effect != scriptEffect::none) lock(tool->design(), effect);
}

scriptChange::scriptChange(scriptEffect effect, designRules* rules) {
    if (effect != scriptEffect::none) lock(rules->design, effect);
}

// Whether the user sees the design and would close it without a question. What nobody sees is the script's own, and a
// question about it would wait for ever.
static bool losesQuietly(layoutDesign* design) {
    const auto* canvas = dynamic_cast<const QWidget*>(design);
    return canvas && canvas->isVisible() && !design->modified();
}

// Scripts edit shape by shape: each edit costs little here. Who hears of one may answer with another.
static void tellEdit(layoutDesign* design) {
    static thread_local const layoutDesign* telling = nullptr;
    paintSoon(design);
    design->tellScriptNotRecorded();
    if (losesQuietly(design)) return design->setModifyChanged();  // undo knows of it already
    if (telling == design) return;
    const QScopedValueRollback once(telling, static_cast<const layoutDesign*>(design));
    design->modifiedChanged(2);
}

// What a design that is going holds goes with it. Only then it is sure that the call isn't about that.
QList<layoutDesign*> scriptChange::enterAll() {
    QList<layoutDesign*> open = layoutDesign::open();
    open.removeIf([this](const layoutDesign* design) {
        if (enter(design)) return false;
        scriptCalls::awaitEnd(&design->scripts);
        hasWaited = true;
        return true;
    });
    return open;
}

// Scripts call one cell again and again, and a design has many. Another one can lie where a deleted one was.
scriptChange::scriptChange(scriptEffect effect, cell* c) {
    struct cellOfDesign {
        cell* c = nullptr;
        layoutDesign* design = nullptr;
        unsigned deletions = 0, changes = 0;
    };
    static thread_local cellOfDesign last;
    if (effect == scriptEffect::none) return;
    const bool isSame = last.c == c && last.deletions == deletedParts && last.changes == changingThreads;
    if (!isSame || !last.design || !enter(last.design)) {
        last = {c, nullptr, deletedParts, changingThreads};
        last.design = designOf(c);
    }
    layoutDesign* const design = last.design;
    if (!why) lock(design, effect);
    if (effect < scriptEffect::edits || !design || why) return;
    tellEdit(design);
}

static bool isFree(layoutDesign* design) {
    if (design->takenByThread()) return true;
    design->noteScript();  // the user waits for it
    if (!design->mutexReadTryLock()) return false;
    design->mutexReadUnlock();
    return true;
}

// Who changes a design may have its cells aside for the moment, so it is asked when he is through. Others come first.
layoutDesign* scriptChange::designOf(cell* c) {
    QList<layoutDesign*> open = enterAll();
    std::partition(open.begin(), open.end(), isFree);
    leave();
    const char* refused = nullptr;
    for (layoutDesign* design : open) {
        lock(design, scriptEffect::reads);
        const bool isListed = !why && design->validCell(c), isLoose = !why && design->looseCells.contains(c);
        unlock();
        leave();
        if (isListed || isLoose) return isListed ? design : nullptr;
        if (why) refused = why;
    }
    why = refused;
    hasWaited = true;  // it may have gone before
    return nullptr;
}

// Whether the list of cells or one of its cells holds a node or an element.
static bool holds(const layoutDesign* design, const void* part) {
    for (const cellList* c = design->firstCell; c; c = c->nextCell) {
        if (c == part) return true;
        if (!c->thisCell) continue;
        for (const elementList* n = c->thisCell->firstElement; n; n = n->nextElement)
            if (n == part || n->thisElement == part) return true;
    }
    return false;
}

// An element doesn't know its design: every one that is free stands still for the moment. Only while another one is at
// work it matters which it is. Who waits for a design holds no other.
scriptChange::scriptChange(scriptEffect effect, partOfCell one) {
    if (effect == scriptEffect::none) return;  // it looks, or is static
    if (effect <= scriptEffect::reads) {
        if (const home* const place = homeOf(one.object)) lockToRead(place->design);
        return;
    }
    lockFor(one.part, effect == scriptEffect::selects ? effect : scriptEffect::saves);
    if (why) return;
    if (effect == scriptEffect::edits) expectEdit(one.part);
}

// Of a design that has gone, only copies are left, which are nobody else's.
void scriptChange::lockToRead(layoutDesign* design) {
    if (enter(design)) return lock(design, scriptEffect::reads);
    scriptCalls::awaitEnd(&design->scripts);
    hasWaited = true;
}

void scriptChange::lockFor(const element* e, scriptEffect effect) {
    QVarLengthArray<layoutDesign*, 4> busy;
    const bool holdsOne = locksOfScripts::threadHasOne();  // and waits for no other
    const QList<layoutDesign*> open = enterAll();
    if (holdsOne) use();
    if (why) return;
    unlock();  // it has all of its locks now, and may have to wait
    for (layoutDesign* design : open) {
        if (design->scriptLocks && holdsOne) {
            if (design->takenByThread()) lock(design, effect);
            if (why) return;
            continue;
        }
        bool isFree = design->mutexReadTryLock();
        if (isFree) {
            design->mutexReadUnlock();
            lock(design, effect, false);
            isFree = !why;
            why = nullptr;
        }
        if (!isFree) busy.append(design);
    }
    if (holdsOne) use();
    if (why) return;
    const auto isFound = [this, e] {
        const auto hasIt = [e](const layoutDesign* design) { return holds(design, e); };
        return std::any_of(locked.begin(), locked.end(), hasIt) || std::any_of(held.begin(), held.end(), hasIt);
    };
    if (busy.isEmpty() || isFound()) return;
    unlock();
    leave();
    const char* anyRefusal = nullptr;
    for (layoutDesign* design : busy) {
        lock(design, effect);
        if (isFound()) return;
        if (why) anyRefusal = why;
        unlock();
        leave();
    }
    why = anyRefusal;
    if (holdsOne && !why) use();
}

void scriptChange::unlock() {
    if (schematicDisplay* const canvas = std::exchange(sheets.canvas, nullptr))
        sheets.onlyRead ? canvas->mutexReadUnlock() : canvas->mutexChangeUnlock();
    if (layoutDesign* const design = std::exchange(recording.design, nullptr))
        if (design->recordedText().size() == recording.length) design->tellScriptNotRecorded();
    for (layoutDesign* design : held) design->endHeldCall();
    held.clear();
    for (layoutDesign* design : locked) design->unlockAfterCall(onlyReads);
    locked.clear();
    for (; uses; --uses) locksOfScripts::endUse();
}

// No window waits for a call that waits for another one.
void scriptChange::leave() {
    for (const scriptCalls* calls : entered) scriptCalls::end(calls);
    entered.clear();
}

// Only the design that holds the element counts as modified. A long script would search the others over and over: in
// the end there is a question too many when they are closed.
void scriptChange::expectEdit(const element* e) {
    static thread_local const layoutDesign* last = nullptr;
    static thread_local qint64 spent = 0;
    constexpr qint64 patience = 1'000'000'000;
    QList<layoutDesign*> still = layoutDesign::open();
    still.removeIf([this](layoutDesign* design) { return !has(design) && !design->scriptLocks; });
    if (std::any_of(still.begin(), still.end(), losesQuietly) && spent < patience) {
        QElapsedTimer clock;
        clock.start();
        std::partition(still.begin(), still.end(), [](const layoutDesign* design) { return design == last; });
        const auto owner = std::find_if(still.begin(), still.end(), [e](auto* design) { return holds(design, e); });
        spent += clock.nsecsElapsed();
        still = owner == still.end() ? QList<layoutDesign*>() : QList{*owner};
        if (!still.isEmpty()) last = still.first();
    } else {
        spent = 0;
    }
    for (layoutDesign* design : still) {
        if (still.size() == 1) design->endRedo();
        tellEdit(design);
    }
}

look::look(scriptEffect effect, partOfCell one) {
    if (effect != scriptEffect::looks || !locksOfScripts::beginUseAtOnce()) return;
    place = homeOf(one.object);
    if (place && place->reads->begin()) return;
    place = nullptr;
    locksOfScripts::endUse();
}

look::~look() {
    if (!place) return;
    place->reads->end();
    locksOfScripts::endUse();
}

void scriptChange::end() {
    if (netlists) netlists.unlock();  // who finds the design free expects the tool to be, too
    unlock();
    leave();
}
