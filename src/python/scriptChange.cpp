#include "python/scriptChange.h"

#include "boolmw/booleanHandler.h"
#include "database/cell.h"
#include "database/cellList.h"
#include "database/elementList.h"
#include "design/layoutDesign.h"
#include "drc/designRules.h"
#include "extraction/extractionModule.h"
#include "netlist/netListModule.h"

#include <algorithm>
#include <cstring>

// Behind "meth_" and the class. A cell and an element change by every call but these.
static const char* const readingOnly[] = {
    "selectedElement", "nearestElement", "areaSelect", "areaSelected", "areaLayer", "circumferenceSelect",
    "circumferenceSelected", "getDensityLayer", "minimum", "minimumSelect", "maximum", "maximumSelect", "depend",
    "useCell", "dependNotSaved", "copy", "angle", "distance", "round",
    // kinds and values of an element
    "isBox", "isPolygon", "isPath", "isText", "isCellref", "isCellrefArray", "isCircle", "getDatatype", "getPoints",
    "getWidth", "getCap", "getName", "getTrans", "getNx", "getNy"};

// A canvas and a boolean tool do a lot else.
static const char* const changing[] = {
    // files and cells
    "openFile", "importFile", "updateFile", "openView", "addCell", "newCell", "deleteCurrentCell", "deleteActuellCell",
    "setCell", "cellUp", "compareCell", "copyCurrentCell", "extractCurrentCell", "stripUnneeded",
    "stripIdenticalElements", "stripEmptyCells", "removeCellArrays", "removeNotOrthogonalCellref",
    "removeScaledCellref", "relink", "prepareUndo", "undo", "redo", "resetUndo",
    // layers
    "deleteExceptOneLayer", "extractLayer", "extractActiveLayer", "deleteLayer", "swapLayer", "swapLayerSelect",
    "swapLayerAll", "sizeLayer", "copyLayer", "moveLayer", "mapLayer", "deleteText", "deleteZeroWidthPath",
    "separateLayer", "copyArea", "copyDimension", "copyTouching", "copyOverlapping", "copyTouchingOrOverlapping",
    "densityFill", "searchPattern", "removeOverlap",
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
    "extractComponent", "removeExtractedDevices"};

// Rules leave the design alone while they are set up and read.
static const char* const settingsOfRules[] = {"setCheckCell",       "setCheckView",
                                              "setCheckRegion",     "setList",
                                              "setGraphical",       "setErrorLayerToActiveLayer",
                                              "clearViolationView", "addViolation",
                                              "getViolationName",   "getViolationValue",
                                              "getViolationStatus", "getViolationType",
                                              "getViolationPoint1", "getViolationPoint2",
                                              "getReport",          "saveViolationList"};

template <std::size_t n>
static bool contains(const char* const (&names)[n], const char* name) {
    return std::any_of(names, names + n, [name](const char* known) { return !std::strcmp(known, name); });
}

bool scriptChange::isOne(const char* function) {
    for (const char* part : {"meth_cell_", "meth_element_"})
        if (!std::strncmp(function, part, std::strlen(part)))
            return !contains(readingOnly, function + std::strlen(part));
    if (const char* rules = "meth_designRules_"; !std::strncmp(function, rules, std::strlen(rules)))
        return !contains(settingsOfRules, function + std::strlen(rules));
    for (const char* whole :
         {"meth_layoutDesign_", "meth_drawingField_", "meth_booleanHandler_", "meth_netListModule_",
          "meth_extractionModule_"})
        if (!std::strncmp(function, whole, std::strlen(whole)))
            return contains(changing, function + std::strlen(whole));
    return false;
}

void scriptChange::lock(layoutDesign* design) {
    if (design && design->lockForCall()) locked.append(design);
}

scriptChange::scriptChange(bool changes, layoutDesign* design) {
    if (changes) lock(design);
}

scriptChange::scriptChange(bool changes, booleanHandler* tool) {
    if (changes) lock(tool->design());
}

scriptChange::scriptChange(bool changes, netListModule* tool) {
    if (changes) lock(&tool->design());
}

scriptChange::scriptChange(bool changes, extractionModule* tool) {
    if (changes) lock(&tool->design());
}

scriptChange::scriptChange(bool changes, designRules* rules) {
    if (changes) lock(rules->design);
}

// Scripts call one cell again and again, and a design has many.
scriptChange::scriptChange(bool changes, cell* c) {
    static thread_local std::pair<cell*, layoutDesign*> last;
    if (!changes) return;
    const QList<layoutDesign*> open = layoutDesign::open();
    if (last.first != c || !open.contains(last.second)) {
        last = {c, nullptr};
        for (layoutDesign* design : open)
            if (design->validCell(c)) last.second = design;
    }
    lock(last.second);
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
scriptChange::scriptChange(bool changes, const element* e) {
    if (!changes) return;
    QVarLengthArray<layoutDesign*, 4> busy;
    for (layoutDesign* design : layoutDesign::open()) {
        if (design->scriptLocks) continue;
        if (design->mutexReadTryLock()) {
            design->mutexReadUnlock();
            lock(design);
        } else {
            busy.append(design);
        }
    }
    const auto hasIt = [e](const layoutDesign* design) { return holds(design, e); };
    if (busy.isEmpty() || std::any_of(locked.begin(), locked.end(), hasIt)) return;
    unlock();
    for (layoutDesign* design : busy) {
        lock(design);
        if (std::any_of(locked.begin(), locked.end(), hasIt)) return;
        unlock();
    }
}

void scriptChange::unlock() {
    for (layoutDesign* design : locked) design->unlockAfterCall();
    locked.clear();
}

scriptChange::~scriptChange() { unlock(); }
