/*
 * Ties the names of rule commands to slots of a layout window's drcTool. The function in a table
 * row picks fields of the work request and hands them, with a slot name, to check(), which calls
 * that slot. ruleOperations() gives out the table as a span, which stays valid because the table
 * is static.
 */
#include "app/workOperation.h"
#include "layoutwindow/razive.h"

using req = const workRequest&;

// The rule checks are slots of the window's rule tool.
template <typename... Arguments>
static void check(razive* window, const char* rule, Arguments... a) {
    // Qt looks the slot up at run time by its name and the exact names of the argument types. The
    // compiler can't notice a misspelt rule, or an int where the slot takes a double; the call
    // then only prints a warning. The direct connection runs the check in the calling thread and
    // has it done on return.
    QMetaObject::invokeMethod(window->getReceiver("drcTool"), rule, Qt::DirectConnection,
                              QArgument<Arguments>(QMetaType::fromType<Arguments>().name(), a)...);
}

// A function of its own, since the cases pass different arguments: r.i1 = 2 with r.i2 = 7 calls
// angle45OnLayer(7, r.b), while values other than 1 and 2 put r.d1 in front.
static void angles(razive* w, req r) {
    if (r.i1 == 1) return check(w, "angle90OnLayer", r.i2, r.b);
    if (r.i1 == 2) return check(w, "angle45OnLayer", r.i2, r.b);
    check(w, "maximumAngleOnLayer", r.d1, r.i2, r.b);
}

static void dimensions(razive* w, req r) {
    // Here r.i1 only chooses the rule. Any value other than 1 and 2 means the exact dimension.
    const char* rule = r.i1 == 1   ? "minimumDimensionOnLayer"
                       : r.i1 == 2 ? "maximumDimensionOnLayer"
                                   : "exactDimensionOnLayer";
    check(w, rule, r.i3, r.i4, r.i2, r.b);
}

// clang-format off
#define RULE(name, icon, ...) {name, designLock::change, icon, "wXTD", [](razive* w, req r) { check(w, __VA_ARGS__); }}
// In RULE the slot's name follows the icon and needn't resemble the command: drcMinDistance2 runs
// maximumDistance. A comparison makes r.i5 arrive as a bool; the value 2 is true for drcMinSize
// but false for drcMinNotches. The two rows written out repeat the lock and the "wXTD" that RULE
// fills in.
static constexpr workOperation operations[] = {
    RULE("drcMinSize", "drcminsizeicon.png", "minimumSize", r.i1, r.i2, r.b, r.i5 != 0),
    RULE("drcOverlapingElements", "drcoverlapingicon.png", "overlapingElements", r.i1),
    RULE("drcNoSelfintersection", "drcselfintersectionincon.png", "noSelfintersectionOnLayer", r.i1),
    RULE("drcNoHoles", "drcnoholesicon.png", "noHolesOnLayer", r.i1, r.b),
    {"drcAngleCheck", designLock::change, "drcangleicon.png", "wXTD", angles},
    RULE("drcMinNotches", "drcminnotchesicon.png", "minimumNotchOnLayer", r.i1, r.i2, r.b, r.i5 == 1),
    RULE("drcDensity", "drcdensityicon.png", "densityOnLayer", r.i1, r.i2, r.d1, r.d2),
    {"drcDimensionCheck", designLock::change, "drcdimensionicon.png", "wXTD", dimensions},
    RULE("drcPerimeterCheck", "drcperimetericon.png", r.i1 == 1 ? "minimumPerimeterOnLayer" : "maximumPerimeterOnLayer", r.i2, r.i3, r.b),
    RULE("drcAreaCheck", "drcareaicon.png", r.i1 == 1 ? "minimumAreaOnLayer" : "maximumAreaOnLayer", r.i2, r.d1, r.b),
    RULE("drcWidthDependentDistance", "drcminelementdis2icon.png", "widthDependentDistance", r.i1, r.i2, r.i3, r.b),
    RULE("drcMinElementDistance", "drcminelementdisicon.png", "minimumElementDistance", r.i1, r.i2, r.b),
    RULE("drcOnGrid", "drcgridicon.png", "onGrid", r.i1, r.i2),
    RULE("drcMinOverlap", "drcminovericon.png", "minimumOverlap", r.i1, r.i2, r.i3),
    RULE("drcMinDistance", "drcmindistanceicon.png", "minimumDistance", r.i1, r.i2, r.i3),
    RULE("drcMinDistance2", "drcmindistanceicon.png", "maximumDistance", r.i1, r.i2, r.i3),
    RULE("drcMinDistanceOrOverlap", "drcmindistanceovericon.png", "minimumDistanceOrOverlap", r.i1, r.i2, r.i3, r.b),
    RULE("drcInside", "drcinsideicon.png", "inside", r.i1, r.i2, r.i3, r.i4, r.i5),
    RULE("drcExactInside", "drcinsideicon.png", "exactInside", r.i1, r.i2, r.i3, r.i4, r.i5),
    RULE("drcMaxInside", "drcinsideicon.png", "maximumInside", r.i1, r.i2, r.i3, r.i4, r.i5),
    RULE("drcInsideOrOutside", "drcinsideicon.png", "minimumInsideOrOutside", r.i1, r.i2, r.i3, r.i4, r.i5),
    RULE("drcLayerCombination", "drclayercombicon.png", "layerCombination", r.i1, r.i2, r.i3, r.i4, r.i5),
    RULE("drcMinEnclosure", "drcenclosureicon.png", "minimumEnclosure", r.i1, r.i2, r.i3),
    RULE("drcMinOverlapDistance", "drcoverlapdisicon.png", "minimumOverlapDistance", r.i1, r.i2, r.i3),
    RULE("drcNoBox", "drcnoboxicon.png", "noBoxOnLayer", r.i1),
    RULE("drcNoPath", "drcnopathicon.png", "noPathOnLayer", r.i1),
    RULE("drcNoPolygon", "drcnopolygonicon.png", "noPolygonOnLayer", r.i1),
    RULE("drcNoText", "drcnotexticon.png", "noTextOnLayer", r.i1),
    RULE("drcNoElement", "drcnoelementicon.png", "noElementOnLayer", r.i1),
    RULE("drcNoCircle", "drcnocircleicon.png", "noCircleOnLayer", r.i1),
    RULE("drcNoZeroWidth", "drcpathwidthicon.png", "noZeroWidthOnLayer", r.i1),
    RULE("drcOnlyCircle", "drccircleicon.png", "onlyCircleOnLayer", r.i1),
    RULE("drcOnlyRectangle", "drcrectangleicon.png", "onlyRectangleOnLayer", r.i1),
};
#undef RULE
// clang-format on

std::span<const workOperation> ruleOperations() { return operations; }
