#pragma once

#include "database/cell.h"
#include "database/drcReporter.h"
#include "database/element.h"
#include "drc/designRules.h"
#include "drc/findings.h"
#include "drc/pairSearch.h"

#include <QElapsedTimer>

#include <deque>

// The outline of a path takes its place.
std::unique_ptr<element> outlined(std::unique_ptr<element> e);

// One check while it runs: where it looks, what it has found so far. It works with the settings that held when it
// began.
class checkRun : public drcReporter {
 public:
    checkRun(designRules& rules, int helpCode, const ruleCall& call);
    ~checkRun();

    int error = 0;          // violations, as the rule counts them
    bool isBroken = false;  // a part of the design could not be checked
    const QString ruleName;

    // --- what is checked: every shape that touches the check area or lies within reach of it, in full. Where a narrow
    // place is reported says little about where it ends, so nothing is cut at the border.
    layerTree drawn(const std::vector<int>& layers, std::int64_t reach = 0);
    // With all that lies within reach of a shape of the first layer that touches the check area, also far beyond it.
    layerTree surrounded(int layer, int other, std::int64_t reach);
    // Layers that a rule needs, and the others that it may have, where -1 says that it hasn't.
    static std::vector<int> used(std::vector<int> needed, std::initializer_list<int> others);
    // One layer of a tree: the results of a layer operation (tileOperation has the names), as polygons, or what is
    // drawn on a layer.
    struct made {
        made(const char* operation, std::vector<int> layers, int parameter = 0)
            : operation(operation), layers(std::move(layers)), parameter(parameter) {}
        explicit made(int layer) : layers{layer} {}
        const char* operation = nullptr;
        std::vector<int> layers;
        int parameter = 0;
        // A result around thousands of shapes has corners for them all. In parts, each of the shapes sees only a few.
        bool inParts = false;
    };
    // A cell is worked on once, however often it is placed, except where it lies near others.
    layerTree combined(const std::vector<made>& wanted, std::int64_t reach = 0);
    layerTree merged(int layer, std::int64_t reach = 0) { return combined({{"A merge", {layer}}}, reach); }
    layerTree shapes(int layer, bool mergeBefore) { return mergeBefore ? merged(layer) : drawn({layer}); }

    // --- judging on all processors. A test adds what is wrong to the findings.
    using shapeTest = std::function<void(element& e, findings& found)>;
    void judge(const layerTree& tree, const shapeTest& test) { judge(tree, test, 1); }
    // The answer depends on where a shape lies, but is the same again after so many units.
    void judge(const layerTree& tree, const shapeTest& test, int period);
    void judgePairs(layerTree& tree, std::int64_t reach, pairSearch::kind pairs, const pairSearch::test& test);
    // Each shape of one layer of a tree with those of all others whose boxes lie within reach of it.
    using placeTest =
        std::function<void(const layerTree::place& p, const std::vector<layerTree::place>& near, findings& found)>;
    void judgeAmong(const layerTree& tree, int own, std::int64_t reach, const placeTest& test);
    // Any other work on many shapes. The jobs of an aborted check are left out.
    void inParallel(std::uint64_t shapes, int jobs, const std::function<void(int)>& job);

    // --- violations. A marker shows each, and the list has it.
    void reportError(QPoint p1, QPoint p2, double length) override;
    void reportError(QPoint p, int size, double length) override;
    void reportErrorDeg(QPoint p, int size, double angle) override;
    void reportErrorNum(QPoint p, int size, double number);
    void reportError(element* e);
    void keep(const element& e);  // a copy stays beside the markers

    void refuse(const char* why);  // the check can't be made
    // A rule may hold for wide shapes and another one for wider ones: what one finds doesn't replace the other's.
    // Limits don't tell rules apart: what was found with a mistyped one goes.
    void distinguish(int by) { identity << QStringLiteral("for %1").arg(by); }
    void remark(const QString& text);  // what the result leaves out; it stands behind it
    bool hasArea() const { return isLimited; }
    const QRect& checkArea() const { return area; }
    // Whether a place counts: it touches the check area.
    bool isChecked(const QRect& place) const { return !isLimited || rectangle::touches(place, area); }
    // Of a shape that does so, its tests look at the part that lies there. All shapes are where they lie then.
    findings nothingFound() const;

    void complete();

 private:
    class operationOnCells;
    void tell(const findings& found, QPoint moved, const layerTree::place& first, const layerTree::place* second,
              bool asOutlines);
    void markWhole(const element& e);
    void add(QPoint p1, QPoint p2, double value);
    void addSquare(QPoint p, int size, double value);
    void mark(element* e);
    void markText(QPoint p, const QString& text);
    void tellProgress(std::uint64_t shapes);
    layerTree read(const std::vector<int>& layers);
    void tellEmpty(const layerTree& tree, const std::vector<int>& layers);
    void placeMarkers(const QString& name);

    designRules& rules;
    layoutDesign* design;
    cell* source;
    const int helpCode;
    QStringList identity;  // of the rule: its name, what it looks for with its options, and the layers
    const int errorLayer;
    const bool listing, graphical;
    // All shapes of a chip would fill the memory, and nobody could tell them apart. Further ones are only counted.
    static constexpr int mostMarkers = 2000000, mostListed = 20000000;
    int markerCount = 0;
    std::deque<drcErrorItem> listed;
    bool draws() const { return graphical && markerCount < mostMarkers; }
    bool isLimited = false, isOfView = false;
    QRect area;

    cell kept;
    elementList* markers = nullptr;                              // the newest first
    std::deque<cell> results;                                    // of layer operations
    std::unordered_set<layerTree::place, layerTree::hash> told,  // first shapes that count once
        marked, copied;                                          // those of several pairs, which need it once
    abortCheck check;
    std::uint64_t checked = 0;
    const char* reason = QT_TRANSLATE_NOOP("checkRun", "not completed");
    QStringList remarks;
    QStringList values;     // of the rule
    bool isOfForm = false;  // and those have been entered there
    QElapsedTimer sinceMessage;
};
