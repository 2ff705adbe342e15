/*
 * Keeps the settings, the report and the violations of the rule checks, and runs a check whose
 * work is passed in as a function. Settings and report text are shared between threads under one
 * mutex. It isn't recursive, so code that holds it must not call a method that locks, and
 * stateChanged() is called after it is released. beginReport() ties the report to one cell:
 * further checks of that cell add to it, another cell starts a new one.
 */
#include "drc/designRules.h"

#include "database/abortCheck.h"
#include "database/cell.h"
#include "database/cellEditing.h"
#include "database/cellList.h"
#include "database/cellref.h"
#include "design/layoutDesign.h"
#include "design/markerChange.h"
#include "design/recording.h"
#include "drc/checkRun.h"
#include "drc/ruleTable.h"

#include <QCoreApplication>
#include <algorithm>

#include <climits>
#include <new>

// Nothing lies in the region until there is one.
designRules::designRules(layoutDesign* d)
    : design(d), checkRegion(rectangle::make(INT_MAX, INT_MAX, INT_MIN, INT_MIN)) {}

void designRules::record(const QString& statement) { design->macroAdd("razive->drcTool->" + statement + ";"); }

void designRules::recordEdit(const QString& statement) { design->macroAddEdit("razive->drcTool->" + statement + ";"); }

// The run lives in a block of its own, so it has ended before the call is recorded and
// stateChanged() is called. An aborted check or one that ran out of memory is completed and
// recorded as well.
void designRules::check(int helpCode, const ruleCall& call, const std::function<void(checkRun&)>& body) {
    beforeCheck();
    {
        checkRun run(*this, helpCode, call);
        try {
            if (!run.isBroken) body(run);
        } catch (const workAborted&) {  // the run says so
        } catch (const std::bad_alloc&) {
            run.refuse(QT_TRANSLATE_NOOP("checkRun", "The memory is full."));
        }
        run.complete();
    }
    recordEdit(call.statement);
    stateChanged();
}

QString designRules::inMacro(const ruleCall::onLayers& l) const {
    QStringList all;
    // Joined by commas, several layers become separate arguments of the recorded call.
    for (int layer : l.numbers) all << macroLayer(*design, layer);
    return all.join(',');
}

void designRules::refuse(const char* why) {
    // For checks that stop before there is a checkRun. With error at 1, a caller that tests for
    // violations doesn't take the check as passed.
    error = 1;
    addResult(getRuleName() + ": not completed");
    // The reason arrives untranslated and is translated here for the message, while the line in
    // the report stays in English.
    design->tell(shownRuleName(getRuleName()) + ": " + QCoreApplication::translate("drc", why));
}

// --- settings

QString designRules::getRuleName() const {
    const std::lock_guard lock(mutex);
    return ruleName;
}

void designRules::nameRule(const QString& name) {
    const std::lock_guard lock(mutex);
    ruleName = recordedName = name;
}

void designRules::callRule(const QString& name) {
    const std::lock_guard lock(mutex);
    ruleName = name;
}

void designRules::showValues(const QStringList& entered) {
    const std::lock_guard lock(mutex);
    // An empty list counts as entered too, since the optional then has a value.
    values = entered;
}

void designRules::setRuleName(QString name) {
    record("ruleName= " + macroLiteral(name));
    nameRule(name);
}

designRules::area designRules::getCheckArea() const {
    const std::lock_guard lock(mutex);
    return checkArea;
}

void designRules::chooseCheckArea(area a) {
    const std::lock_guard lock(mutex);
    checkArea = a;
}

void designRules::setCheckCell() {
    chooseCheckArea(wholeCell);
    stateChanged();
    record("setCheckCell()");
}

void designRules::setCheckView() {
    chooseCheckArea(view);
    stateChanged();
    record("setCheckView()");
}

void designRules::setCheckRegion(QPoint corner, QPoint opposite) {
    const QRect r = rectangle::between(corner, opposite);
    {
        // Choice and rectangle change under one lock, so areaOf() can't pair the new choice with
        // the old rectangle.
        const std::lock_guard lock(mutex);
        checkArea = region;
        checkRegion = r;
    }
    stateChanged();
    // The braces give min and max a scope of their own, so one macro can hold several of these
    // blocks.
    for (const QString& line :
         {QStringLiteral("{ point min,max;"), "min.set(" + layoutDesign::str(rectangle::lower(r)) + ");",
          "max.set(" + layoutDesign::str(rectangle::upper(r)) + ");",
          QStringLiteral("razive->drcTool->setCheckRegion(min,max);}")})
        design->macroAdd(line);
}

QRect designRules::visibleArea() const { return layerTree::everywhere(); }

QRect designRules::areaOf(area a) const {
    // Asked before the lock is taken, as an override of visibleArea() may use getters that lock.
    if (a == view) return visibleArea();
    const std::lock_guard lock(mutex);
    return a == region ? checkRegion : layerTree::everywhere();
}

bool designRules::isListing() const {
    const std::lock_guard lock(mutex);
    return listIllustration;
}

bool designRules::isGraphical() const {
    const std::lock_guard lock(mutex);
    return graphicalIllustration;
}

void designRules::chooseResults(bool list, bool graphical) {
    const std::lock_guard lock(mutex);
    listIllustration = list;
    graphicalIllustration = graphical;
}

void designRules::setList(bool on) {
    chooseResults(on, isGraphical());
    stateChanged();
    record(macroCall("setList", on));
}

void designRules::setGraphical(bool on) {
    chooseResults(isListing(), on);
    stateChanged();
    record(macroCall("setGraphical", on));
}

void designRules::setErrorLayerToActiveLayer() {
    errorLayer = design->activeLayer;
    // The recording has no layer number: a macro takes the layer that is active when it runs.
    record("setErrorLayerToActiveLayer()");
}

// --- the report

QString designRules::getResult() const {
    const std::lock_guard lock(mutex);
    return result;
}

void designRules::setResult(const QString& text) {
    const std::lock_guard lock(mutex);
    result = text;
}

void designRules::addResult(const QString& line, bool isPassed) {
    const std::lock_guard lock(mutex);
    result += line + '\n';
    if (isPassed) passed << line;
}

void designRules::turnListTo(cell* c) {
    {
        const std::lock_guard lock(mutex);
        // The cell was renamed since its report began. Its violations move to the new name before
        // turnTo() asks for that name, and with checked gone beginReport() starts a new report.
        if (isChecked(c) && checkedName != c->cellName) {
            violations.rename(checkedName, c->cellName);
            checked = nullptr;  // the report has the old name
        }
    }
    violations.turnTo(c->cellName);
    stateChanged();
}

// The address alone isn't enough, as a new cell may get that of a deleted one.
bool designRules::isChecked(cell* c) const { return checked && checked->address() == c && !checked->hasEnded(); }

void designRules::beginReport(cell* c) {
    turnListTo(c);
    {
        const std::lock_guard lock(mutex);
        if (isChecked(c)) return;
    }
    // beginAnew() locks for itself, so the lock above ends before it and another one is taken
    // after it.
    beginAnew();
    const std::lock_guard lock(mutex);
    checked = std::make_unique<partWatch>(c);
    checkedName = c->cellName;
    result = QCoreApplication::translate("drc", "Design Rule Checker on cell ") + checkedName + "\n";
}

void designRules::beginAnew() {
    {
        const std::lock_guard lock(mutex);
        checked = nullptr;
        result.clear();
        passed.clear();
    }
    errorCount = 0;
    stateChanged();
}

QString designRules::getReport() const {
    const QString text = getResult();
    // Up to 40 lines are shown in full. From a longer text go the lines that end in ": no errors"
    // and those that equal one in passed.
    if (text.count('\n') <= 40) return text;
    QStringList lines = text.split('\n');
    const std::lock_guard lock(mutex);
    lines.removeIf([this](const QString& line) { return line.endsWith(": no errors") || passed.contains(line); });
    return lines.join('\n');
}

// --- markers

layerTree designRules::treeOf(cell* c, const std::vector<int>& layers) const {
    return {c, layers, design->markers.filter()};
}

bool designRules::hasMarkers() const {
    for (cell* c : cellWalk(design->firstCell))
        if (design->markers.hasPlaced(c)) return true;
    return std::ranges::any_of(design->findTopCells(), [this](cell* c) { return !design->markers.below(c).empty(); });
}

void designRules::clearDRC() {
    cell* const checked = design->currentCell;
    QList<cell*> marked;
    // The cells are gathered before any is deleted, as that could change the elements walked here.
    // Each is taken once, also if it is placed several times.
    for (element* e : checked->elements()) {
        if (isReference(e) && design->markers.isMarker(*static_cast<reference*>(e), checked) &&
            !marked.contains(e->depend()))
            marked.append(e->depend());
    }
    const markerChange only;
    if (!marked.isEmpty()) design->prepareUndo();
    for (cell* c : marked) design->deleteForUndo(c);
    if (!marked.isEmpty()) design->setModifyChanged();
    // The removal of markers is recorded as an edit, since undo takes it back; the emptied result
    // is a plain statement.
    recordEdit("clearDRC()");
    record("result=\"\"");
    // Only the text goes. If the report is about this cell, checked still holds, and the next
    // check adds its line without a new heading.
    setResult({});
}

// --- violations

void designRules::clearViolationView() {
    violations.clear();
    record("clearViolationView()");
    stateChanged();
}

void designRules::addViolation(QString name, double value, QPoint p1, QPoint p2, int type, int status) {
    // The list keeps help codes, so the type is converted here and getViolationType() turns it
    // back. error and errorCount stay as they are.
    drcErrorItem item(std::move(name), violationList::helpCodeOf(type), value);
    item.point1 = p1;
    item.point2 = p2;
    item.status = status;
    violations.add(std::move(item));
    stateChanged();
}

int designRules::getViolationType(int i) const {
    const int code = violations.at(i).helpCode;
    return code < 0 ? -1 : violationList::typeOf(code);
}
