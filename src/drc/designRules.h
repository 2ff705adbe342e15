#pragma once

#include "drc/violationList.h"
#include "database/partWatch.h"
#include "design/whenEmptied.h"
#include "setup/macroLiteral.h"

#include <QRect>
#include <QStringList>

#include <atomic>
#include <concepts>
#include <memory>
#include <mutex>
#include <optional>
#include <vector>

class cell;
class checkRun;
class drcReporter;
class element;
class layerTree;
class layoutDesign;

// The call that repeats a check. Its options and layers tell rules of one kind apart, limits don't: what was found with
// a mistyped one goes.
struct ruleCall {
    struct onLayers {  // such arguments
        std::vector<int> numbers;
    };
    QString statement;  // of a recording
    QString options;    // the name of the check, and its flags
    std::vector<int> layers;

    void take(std::same_as<bool> auto flag) { options += flag ? u'+' : u'-'; }
    void take(const onLayers& l) { layers.insert(layers.end(), l.numbers.begin(), l.numbers.end()); }
    void take(double) {}
};

// The rule checks of an open design. Each check looks at the current cell with everything below it, or at a part of it,
// and leaves what it finds in the list of violations, in the report, and as marker shapes: they lie in a cell named
// after the checked cell and the rule, which is placed in the checked cell.
//
//     designRules rules(&design);
//     rules.nameRule("Metal width");
//     rules.minimumSize(200, 5);
//     if (rules.error > 0) ...
//
// The caller holds the design for a change. Lengths are database units, areas square user units. `mergeBefore` joins
// shapes that touch before it looks; without it each shape is judged by itself.
class designRules {
 public:
    explicit designRules(layoutDesign* d);
    virtual ~designRules() = default;
    designRules(const designRules&) = delete;
    designRules& operator=(const designRules&) = delete;

    layoutDesign* const design;
    std::atomic<int> errorLayer = 0;  // of the markers
    std::atomic<int> errorCount = 0;  // of all checks since the report began
    std::atomic<int> error = 0;       // violations of the last check; at least 1 when it could not be completed

    // --- settings; each one is recorded
    void setRuleName(QString name);
    void setCheckCell();
    void setCheckView();
    void setCheckRegion(QPoint corner, QPoint opposite);
    void setList(bool on);       // whether violations are listed
    void setGraphical(bool on);  // whether they get markers
    void setErrorLayerToActiveLayer();

    QString getRuleName() const;
    void nameRule(const QString& name);  // not recorded
    void callRule(const QString& name);  // where it is shown: it is still the same rule as under its name before
    // They stand behind the result of the next check, with what it has found empty: its user may choose others each
    // time. A macro has them in its text.
    void showValues(const QStringList& entered);
    enum area { wholeCell, region, view };
    area getCheckArea() const;
    void chooseCheckArea(area a);  // not recorded; the region stays what it was
    bool isListing() const;
    bool isGraphical() const;
    void chooseResults(bool list, bool graphical);  // not recorded

    // --- results
    QString getResult() const;  // one line for each check since another cell was checked
    void setResult(const QString& text);
    QString getReport() const;  // a long one without the checks that passed
    void clearDRC();            // removes the markers from the current cell
    bool hasMarkers() const;    // in the design, also from checks before it was opened

    violationList violations;
    void clearViolationView();
    void addViolation(QString name, double value, QPoint p1, QPoint p2, int type = 0, int status = 0);
    QString getViolationName(int i) const { return violations.at(i).name; }
    double getViolationValue(int i) const { return violations.at(i).value; }
    int getViolationStatus(int i) const { return violations.at(i).status; }
    int getViolationType(int i) const;
    QPoint getViolationPoint1(int i) const { return violations.at(i).point1; }
    QPoint getViolationPoint2(int i) const { return violations.at(i).point2; }
    bool saveViolationList(QString fileName);
    void removeNoDrcViolations(int layer);  // those that lie in a shape of the layer

    // --- rules for the shapes of one layer
    void minimumSize(int size, int layer, bool mergeBefore = false, bool sharpAngles = true);
    void minimumNotchOnLayer(int size, int layer, bool mergeBefore = false, bool testSlots = false);
    void noHolesOnLayer(int layer, bool mergeBefore = false);
    void dimensionOnLayer(int lengthMin, int lengthMax, int widthMin, int widthMax, int layer,
                          bool mergeBefore = false);
    void minimumDimensionOnLayer(int length, int width, int layer, bool mergeBefore = false);
    void maximumDimensionOnLayer(int length, int width, int layer, bool mergeBefore = false);
    void exactDimensionOnLayer(int length, int width, int layer, bool mergeBefore = false);
    void minimumAreaOnLayer(int layer, double area, bool mergeBefore = false);
    void maximumAreaOnLayer(int layer, double area, bool mergeBefore = false);
    void minimumPerimeterOnLayer(int layer, int perimeter, bool mergeBefore = false);
    void maximumPerimeterOnLayer(int layer, int perimeter, bool mergeBefore = false);
    void angle90OnLayer(int layer, bool mergeBefore = false);
    void angle45OnLayer(int layer, bool mergeBefore = false);
    void maximumAngleOnLayer(double degrees, int layer, bool mergeBefore = false);
    void noSelfintersectionOnLayer(int layer);
    void noSelfintersectionOnActiveLayer();
    void onGrid(int grid, int layer);
    void densityOnLayer(int layer, int boxSize, double minimum, double maximum);  // percent

    // --- for neighbours on one layer
    void overlapingElements(int layer);
    void overlapingElementsOnActiveLayer();
    void minimumElementDistance(int distance, int layer, bool mergeBefore = false);
    void minimumElementDistanceOnActiveLayer(int distance);
    // Where one of both is wider than a width.
    void widthDependentDistance(int distance, int width, int layer, bool mergeBefore = false);

    // --- between layers
    void minimumDistance(int distance, int layer1, int layer2);
    void maximumDistance(int distance, int layer1, int layer2);
    void minimumDistanceOrOverlap(int distance, int layer1, int layer2, bool cutOverlaps = true);
    void inside(int distance, int insideLayer, int layer1, int layer2 = -1, int layer3 = -1);
    void minimumInside(int distance, int insideLayer, int layer1, int layer2 = -1, int layer3 = -1);
    void maximumInside(int distance, int insideLayer, int layer1, int layer2 = -1, int layer3 = -1);
    void exactInside(int distance, int insideLayer, int layer1, int layer2 = -1, int layer3 = -1);
    void minimumInsideOrOutside(int distance, int insideLayer, int layer1, int layer2 = -1, int layer3 = -1);
    void minimumEnclosure(int distance, int layer1, int layer2);
    void minimumOverlap(int overlap, int layer1, int layer2);
    void minimumOverlapDistance(int distance, int layer1, int layer2);
    void layerCombination(int layer1, int layer2, int layer3 = -1, int layer4 = -1, int layer5 = -1);

    // --- kinds of shapes
    void noBoxOnLayer(int layer);
    void noPathOnLayer(int layer);
    void noPolygonOnLayer(int layer);
    void noTextOnLayer(int layer);
    void noElementOnLayer(int layer);
    void noCircleOnLayer(int layer);
    void noZeroWidthOnLayer(int layer);
    void onlyCircleOnLayer(int layer);
    void onlyRectangleOnLayer(int layer);
    void noBoxOnActiveLayer();
    void noPathOnActiveLayer();
    void noPolygonOnActiveLayer();
    void noTextOnActiveLayer();
    void noElementOnActiveLayer();
    void noCircleOnActiveLayer();
    void noZeroWidthOnActiveLayer();
    void onlyCircleOnActiveLayer();
    void onlyRectangleOnActiveLayer();

 protected:
    // What a window adds.
    virtual void stateChanged() {}  // settings or violations are other ones; any thread
    virtual QRect visibleArea() const;
    virtual void beforeCheck() {}
    void record(const QString& statement);
    void turnListTo(cell* c);  // to the violations that were found in it

 private:
    void recordEdit(const QString& statement);  // of what undo takes back: markers
    friend class checkRun;
    static ruleCall::onLayers on(std::same_as<int> auto... layers) { return {{layers...}}; }
    QString inMacro(const ruleCall::onLayers& l) const;
    template <typename T>
    static T inMacro(T limitOrFlag) {
        return limitOrFlag;
    }
    template <typename... Arguments>
    ruleCall call(const char* name, const Arguments&... a) const {
        ruleCall c{macroCall(name, inMacro(a)...), QLatin1String(name), {}};
        (c.take(a), ...);
        return c;
    }
    // Runs one check from start to end.
    void check(int helpCode, const ruleCall& call, const std::function<void(checkRun&)>& body);
    QRect areaOf(area a) const;
    void refuse(const char* why);   // a check that can't be made: it is no clean one
    bool isChecked(cell* c) const;  // the report is about it; the mutex is held
    void beginReport(cell* c);      // or goes on with the one about the cell
    void beginAnew();               // report and count are about another cell
    void addResult(const QString& line, bool isPassed = false);
    layerTree treeOf(cell* c, const std::vector<int>& layers) const;  // without markers

    struct bound;
    void dimensions(const ruleCall& call, const bound& length, const bound& width, int layer, bool mergeBefore);
    void measure(int helpCode, const ruleCall& call, int layer, bool mergeBefore,
                 const std::function<bool(element&)>& passes);
    void edgesAndCorners(const ruleCall& call, int layer, bool mergeBefore,
                         const std::function<bool(element&, drcReporter*)>& passes);
    void besideOuterBorder(const ruleCall& call, int distance, int insideLayer, const std::vector<int>& outer,
                           bool exact);
    void kinds(const char* name, int layer);

    mutable std::mutex mutex;  // guards what follows
    QString ruleName = QStringLiteral("DRC-Rule"), recordedName = ruleName;
    QString result;
    QStringList passed;                  // lines in it, of checks that have found nothing and left nothing out
    std::optional<QStringList> values;   // for the next check, of a form
    std::unique_ptr<partWatch> checked;  // the cell that the report is about
    QString checkedName;                 // of it
    area checkArea = wholeCell;
    QRect checkRegion;
    bool listIllustration = true;
    bool graphicalIllustration = true;
    const whenEmptied opening{design, [this] {
                                  violations.forget();
                                  beginAnew();
                              }};  // each file has its own report
};
