#pragma once

#include "database/cell.h"
#include "database/drcReporter.h"
#include "database/element.h"
#include "drc/designRules.h"
#include "drc/pairSearch.h"

#include <QElapsedTimer>

#include <deque>

// For tests whose answer is all that matters.
class silentReporter : public drcReporter {
 public:
    void reportError(QPoint, QPoint, double) override {}
    void reportError(QPoint, int, double) override {}
    void reportErrorDeg(QPoint, int, double) override {}
};

// The outline of a path takes its place.
std::unique_ptr<element> outlined(std::unique_ptr<element> e);

// One check while it runs: where it looks, what it has found so far. It works with the settings that held when it
// began.
class checkRun : public drcReporter {
 public:
    checkRun(designRules& rules, int helpCode);
    ~checkRun();

    int error = 0;          // violations, as the rule counts them
    int reports = 0;        // calls of the report family
    bool isBroken = false;  // a part of the design could not be checked
    const QString ruleName;

    // --- what is checked: every shape that touches the check area or lies within reach of it, in full. Where a narrow
    // place is reported says little about where it ends, so nothing is cut at the border.
    layerTree drawn(const std::vector<int>& layers, std::int64_t reach = 0);
    // The results of a layer operation (tileOperation has the names), as polygons.
    layerTree combined(const char* operation, const std::vector<int>& layers, std::int64_t reach = 0,
                       int parameter = 0);
    // A cell is merged once, however often it is placed, except where it touches what lies around it.
    layerTree merged(int layer, std::int64_t reach = 0);
    layerTree shapes(int layer, bool mergeBefore) { return mergeBefore ? merged(layer) : drawn({layer}); }

    // --- judging on all processors; what is called for violations runs in the order of the design, on this thread
    using shapeTest = std::function<bool(element& e, drcReporter* report)>;  // whether it passes
    void judge(const layerTree& tree, const shapeTest& passes, const std::function<void(element&)>& failed);
    void judgePairs(layerTree& tree, std::int64_t reach, pairSearch::kind pairs, const pairSearch::test& breaks,
                    const std::function<void(const pairSearch::pair&)>& broken);
    // Any other work on many shapes. The jobs of an aborted check are left out.
    void inParallel(std::uint64_t shapes, int jobs, const std::function<void(int)>& job);

    // --- violations. A marker shows each, and the list has it.
    void reportError(QPoint p1, QPoint p2, double length) override;
    void reportError(QPoint p, int size, double length) override;
    void reportErrorDeg(QPoint p, int size, double angle) override;
    void reportErrorNum(QPoint p, int size, double number);
    void reportError(element* e);
    void keep(const element& e);  // a copy stays beside the markers
    void keepAndReport(element& e);

    bool aborted();
    void refuse(const char* why);  // the check can't be made
    bool hasArea() const { return isLimited; }
    const QRect& checkArea() const { return area; }
    // Whether a place counts: it touches the check area.
    bool isChecked(const QRect& place) const { return !isLimited || rectangle::touches(place, area); }

    void complete();

 private:
    void merge(cell& shapes, int layer, cell* result);
    void add(QPoint p1, QPoint p2, double value);
    void addSquare(QPoint p, int size, double value);
    void mark(element* e);
    void markText(QPoint p, const QString& text);
    void tellProgress(std::uint64_t shapes);
    void hideMarkers();
    void placeMarkers(const QString& name);

    designRules& rules;
    layoutDesign* design;
    cell* source;
    const int helpCode;
    const int errorLayer;
    const bool listing, graphical;
    bool isLimited = false;
    QRect area;

    cell kept;
    elementList* markers = nullptr;  // the newest first
    std::deque<cell> results;        // of layer operations
    std::vector<std::pair<elementList*, element*>> hidden;
    std::atomic<bool> stopped = false;
    std::uint64_t checked = 0;
    const char* reason = "not completed";
    QElapsedTimer sinceMessage;
};
