/*
 * Lets the user make conductors of selected shapes, computes the capacitances between them and
 * shows them as a matrix. The conductor buttons fill the fastCap part of the module, calcC divides
 * the shapes into panels and starts the thread, and updateCResults fetches the outcome. Epsilon
 * only scales the finished numbers, so the solvers don't know it.
 */
#include "app/externalTool.h"
#include "database/cell.h"
#include "database/element.h"
#include "design/command.h"
#include "app/widgets/typedNumber.h"
#include "drawing/drawingField.h"
#include "extraction/calculation.h"
#include "extraction/extractionDock.h"
#include "layoutwindow/razive.h"

// The entry for an epsilon that the user types; it is also compared with the text of the box.
static const QString byHand = QStringLiteral("-");

void extractionModule::connectCapacitancePage() {
    using m = extractionModule;
    const struct {
        singleToolButton* button;
        void (m::*slot)();
        int topic;
    } buttons[] = {{form->capacitanceConductor, &m::conductorC, 353},
                   {form->capacitanceGround, &m::groundC, 354},
                   {form->capacitanceClear, &m::clearC, 355}};
    for (const auto& b : buttons) {
        connect(b.button, &QToolButton::clicked, this, b.slot);
        setHelp(b.button, b.topic, b.topic);
    }
    // Filled only when nothing is there yet, so that a list that already exists is kept.
    if (epsilonList.isEmpty())
        epsilonList = {{tr("Air"), 1.0},
                       {QStringLiteral("SiO\u2082"), 3.9},
                       {QStringLiteral("Si\u2083N\u2084"), 7.0},
                       {byHand, 1.0}};
    form->capacitanceMaterial->addItems(epsilonList.keys());
    form->capacitanceMaterial->setCurrentIndex(1);
    form->epsilon->setValidator(new numberValidator(1e-99, 1e99, form->epsilon));
    connect(form->capacitanceMaterial, &QComboBox::currentIndexChanged, this, &m::cMaterialChanges);
    // textEdited comes from typing only, not from setText. So a material may write its number into
    // the field without the box jumping to the entry for typed values.
    connect(form->epsilon, &QLineEdit::textEdited, this, &m::epsilonEdited);
    connect(form->capacitanceCalc, &QPushButton::clicked, this, [this] { startOrEnd(capacitanceThread, &m::calcC); });
    connect(form->capacitanceHelp, &QToolButton::clicked, this, [] { helpWindow::setUrl("ExtractionCapacitance"); });
    setHelp(form->capacitanceHelp, 215, 0);
}

void extractionModule::cMaterialChanges() {
    const QString material = form->capacitanceMaterial->currentText();
    if (material != byHand) form->epsilon->setText(QString::number(epsilonList.value(material), 'g', 6));
}

// This does call cMaterialChanges, but for this entry it leaves the typed number alone.
void extractionModule::epsilonEdited() { form->capacitanceMaterial->setCurrentText(byHand); }

// --- The conductors ---

void extractionModule::addC(bool ground) {
    // Ground is 0 and conductors count from 1, so conductor k has name k - 1 in the list and row k
    // - 1 in the matrix. With two names there, the next gets number and name 3.
    const int number = ground ? 0 : int(conductorNames.size()) + 1;
    if (!ground) conductorNames.append(QString::number(number));
    for (element* e : drawing->currentCell->elements()) {
        if (!e->select) continue;
        addElement(e, number, drawing->databaseunits);
        // Taken shapes are deselected, so that the next conductor doesn't get them as well.
        e->select = false;
    }
}

void extractionModule::conductorC() {
    raziveWindow->warnNoSelectedShapes();
    if (selectInDesign(*drawing, [this] { addC(false); }, {})) updateCStats();
}

void extractionModule::groundC() {
    raziveWindow->warnNoSelectedShapes();
    if (selectInDesign(*drawing, [this] { addC(true); }, {})) updateCStats();
}

void extractionModule::clearC() {
    fastCap::clear();
    updateCStats();
}

void extractionModule::updateCStats() {
    try {
        updateStats();
    } catch (const std::bad_alloc& e) {
        // Shapes whose panels don't fit into memory are dropped, so that the numbers below are
        // those of an empty model.
        fastCap::clear();
        raziveWindow->showStatus(fileFailure::textOf(e));
    }
    form->cConductors->setText(QString::number(conductorCount));
    form->cElements->setText(QString::number(panelCount));
    // With databaseunits 1e-9 and userunits 1e-3, a size of 5e-7 is 500 database units and reads
    // 0.5.
    const double length = maxPanelSize / drawing->databaseunits * drawing->userunits;
    form->cDiscretization->setText(panelCount ? QString::number(length, 'g', 6) + raziveWindow->getUserunits() : "-");
}

// --- The calculation ---

static void solve(fastCap& model) {
    constexpr int fewPanels = 1300;  // are solved here in any case
    // From 1300 panels on the external program is preferred if it exists. Above mostPanels it is
    // called in any case, as the own solver doesn't take so many.
    const bool isOurs =
        model.panelCount < fewPanels || (model.panelCount <= fastCap::mostPanels && !externalTool("fastcap").exists());
    isOurs ? model.calcCapsGauss() : model.calcCapsFastCap();
}

void extractionModule::calcC() {
    updateCStats();
    // Relies on the count that updateCStats has just renewed.
    if (panelCount == 0) return raziveWindow->showStatus(tr("Add the selected shapes as conductors first."));
    const int v = form->cResolution->value();
    // Grows linearly up to 20 and with the square above: 10 gives 700, 20 gives 1300, 21 already
    // 4510.
    setShapes(v > 20 ? (v * v + 10) * 10 : (6 * v + 10) * 10);
    updateCStats();
    startCalculation<fastCap>(capacitanceThread, form->capacitanceCalc, solve, &extractionModule::updateCResults);
}

// Charges of one sign on both of two conductors come from panels that are larger than the gap between the two.
static bool isTooCoarse(const CMatrix<double>& c) {
    // Off the diagonal the values should be negative or 0; up to a thousandth of the diagonal
    // passes as rounding. NaN, of a conductor without a result, compares false and passes too.
    for (int i = 0; i < c.rows(); i++)
        for (int j = 0; j < c.columns(); j++)
            if (i != j && c[i][j] > 1e-3 * c[i][i]) return true;
    return false;
}

void extractionModule::updateCResults() {
    // The limits are for the largest value: 5e-17 reads 50 attoF, 2e-16 reads 0.2 femtoF.
    static constexpr resultUnit units[] = {{0, "attoF", 1e-18}, {1e-16, "femtoF", 1e-15}, {1e-12, "pF", 1e-12},
                                           {2e-9, "nF", 1e-9},  {2e-6, "\u03bcF", 1e-6},  {2e-3, "mF", 1e-3},
                                           {1, "F", 1}};
    // Must come before the return for an ended run, or startCalculation would refuse every later
    // one. After such an end the table keeps its former result.
    capacitanceThread->isPending = false;
    if (capacitanceThread->isEnded) return;
    const fastCap& done = capacitanceThread->model;
    capacitances = done.capacitances;
    method = capacitanceThread->failure.isEmpty() ? done.method : "Error";
    double largest = 0;
    // std::max keeps its first argument when the second is NaN, so missing values don't spoil the
    // maximum.
    for (int i = 0; i < capacitances.rows(); i++)
        for (int j = 0; j < capacitances.columns(); j++) largest = std::max(largest, capacitances[i][j]);
    const double epsilon = form->epsilon->text().toDouble();
    const resultUnit& unit = unitFor(units, epsilon * largest);
    form->cUnit->setText(QString::fromUtf8(unit.name));
    form->cMethod->setText(method);
    // With a failure text the thread's own message follows, so this one is for a solver that gave
    // up by itself.
    if (method == "Error" && capacitanceThread->failure.isEmpty())
        raziveWindow->showStatus(
            tr("There is no result: conductors touch, or the elements are too large for the gaps."));
    if (done.isCoarse || isTooCoarse(capacitances))
        raziveWindow->showStatus(
            tr("The result is wrong: the elements are too large for the gaps. Choose a finer calculation."));
    // Text that isn't a number gives epsilon 0; the cells then get NaN and not a capacitance of 0.
    showMatrix(form->capacitanceResult, done.conductorNames,
               [&](int i, int j) { return epsilon > 0 ? capacitances[i][j] / unit.factor * epsilon : qQNaN(); });
}
