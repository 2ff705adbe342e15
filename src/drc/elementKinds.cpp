/*
 * A table drives these rules: each row holds a name, a help code and a test that is true for a
 * wrong shape. KIND turns a name into two public methods, and both call kinds(), which looks up
 * the row and judges the drawn shapes of the layer.
 */
#include "design/layoutDesign.h"
#include "drc/checkRun.h"

// Layers on which one kind of shape must not lie, or no other one. A placed box counts as a polygon.

namespace {

struct kind {
    const char* name;
    int helpCode;
    bool (*isWrong)(element&);
};

constexpr kind kinds[] = {
    {"noBox", 129, [](element& e) { return e.isBox(); }},
    {"noPath", 122, [](element& e) { return e.isPath(); }},
    {"noPolygon", 131, [](element& e) { return e.isPolygon(); }},
    {"noText", 130, [](element& e) { return e.isText(); }},
    {"noElement", 121, [](element&) { return true; }},
    {"noCircle", 202, [](element& e) { return e.isCircle(); }},
    {"noZeroWidth", 360, [](element& e) { return e.isPath() && e.getWidth() <= 0; }},
    {"onlyCircle", 200, [](element& e) { return !e.isCircle(); }},
    {"onlyRectangle", 201, [](element& e) { return !e.isRectangle(); }},
};

}  // namespace

void designRules::kinds(const char* name, int layer) {
    // The result is used without a test for the end, so each name given to KIND needs a row with
    // the same spelling. The :: picks the table, as plain kinds means this method.
    const kind& k = *std::find_if(std::begin(::kinds), std::end(::kinds),
                                  [&](const kind& row) { return std::string_view(row.name) == name; });
    check(k.helpCode, call((std::string(name) + "OnLayer").c_str(), on(layer)), [&](checkRun& run) {
        run.judge(run.drawn({layer}), [&](element& e, findings& found) {
            if (!k.isWrong(e)) return;
            found.reportFirst(e);
            found.errors = 1;
        });
    });
}

// clang-format off
#define KIND(name) \
    void designRules::name##OnLayer(int layer) { kinds(#name, layer); } \
    void designRules::name##OnActiveLayer() { kinds(#name, design->activeLayer); }
// Defines noBoxOnLayer and noBoxOnActiveLayer, which both look up "noBox".
KIND(noBox)
KIND(noPath)
KIND(noPolygon)
KIND(noText)
KIND(noElement)
KIND(noCircle)
KIND(noZeroWidth)
KIND(onlyCircle)
KIND(onlyRectangle)
#undef KIND
