/*
 * Makes numbered conductors of the selected shapes, calculates their inductances in a thread and
 * shows these as a matrix. The counts of conductors and segments are shared by the steps and shown
 * again after each change. When a calculation is done, its results are copied from the thread's
 * model into the module, and the page is filled from these copies.
 */
#include "database/cell.h"
#include "database/element.h"
#include "design/command.h"
#include "app/widgets/typedNumber.h"
#include "drawing/drawingField.h"
#include "extraction/calculation.h"
#include "extraction/extractionDock.h"
#include "layers/layers.h"
#include "layoutwindow/razive.h"

#include <cmath>

void extractionModule::connectInductancePage() {
    using m = extractionModule;
    // The range begins just above zero, so zero and negative frequencies lie outside it.
    form->lFrequency->setValidator(new numberValidator(1e-99, 1e99, form->lFrequency));
    connect(form->inductanceConductor, &QToolButton::clicked, this, &m::conductorL);
    setHelp(form->inductanceConductor, 353, 353);
    connect(form->inductanceClear, &QToolButton::clicked, this, &m::clearL);
    setHelp(form->inductanceClear, 355, 355);
    connect(form->inductanceCalc, &QPushButton::clicked, this, [this] { startOrEnd(inductanceThread, &m::calcL); });
    connect(form->inductanceHelp, &QToolButton::clicked, this, [] { helpWindow::setUrl("ExtractionInductance"); });
    setHelp(form->inductanceHelp, 215, 0);
}

void extractionModule::conductorL() {
    raziveWindow->warnNoSelectedShapes();
    QString layerOfPosts;
    const auto add = [&] {
        // Read once before the loop, so that one selection makes one conductor: with two there
        // already, whatever it adds is number 3.
        const int number = lConductorCount + 1;
        for (element* e : drawing->currentCell->elements()) {
            if (!e->select) continue;
            lAddElement(e, number, drawing->databaseunits);
            // The element was selected when the loop reached it, so a cleared selection means that
            // lAddElement has taken it.
            const bool isPost = !e->select && (e->isBox() || e->isPolygon());
            if (const layer& l = layers::at(e->layerNum); isPost && l.type != layerTypesType::via)
                layerOfPosts = l.getName();
        }
    };
    if (!selectInDesign(*drawing, add, {})) return;
    updateLStats();
    if (!layerOfPosts.isEmpty())
        raziveWindow->showStatus(
            tr("Only paths are wires: the other shapes on the layer %1 are taken for vias.").arg(layerOfPosts));
}

void extractionModule::clearL() {
    lClear();
    updateLStats();
}

void extractionModule::updateLStats() {
    form->lConductors->setText(QString::number(lConductorCount));
    form->lSegments->setText(QString::number(lSegmentCount));
}

void extractionModule::calcL() {
    updateLStats();
    // Text that is no number gives 0. The frequency has to be set before the calculation starts.
    frequency = form->lFrequency->text().toDouble();
    startCalculation<fastHenry>(inductanceThread, form->inductanceCalc, &fastHenry::calcLFastHenry,
                                &extractionModule::updateLResults);
}

// Of two conductors the coupling factor is shown. A program may print that itself, in place of the mutual inductance,
// which is never larger than the mean of the two.
static double couplingFactor(const CMatrix<double>& l, int i, int j) {
    // Self-inductances of 4 nH and 1 nH have the mean 2 nH, so a mutual inductance of 1 nH gives
    // 0.5. A factor of 0.5 that was printed as such is far above 2e-9 and is returned as it is.
    const double mean = std::sqrt(l[i][i] * l[j][j]);
    return l[i][j] > mean ? l[i][j] : l[i][j] / mean;
}

void extractionModule::updateLResults() {
    static constexpr resultUnit units[] = {{0, "femtoH", 1e-15},    {1e-12, "pH", 1e-12}, {2e-9, "nH", 1e-9},
                                           {2e-6, "\u03bcH", 1e-6}, {2e-3, "mH", 1e-3},   {1, "H", 1}};
    // This comes before the test for an ended calculation, since that is no longer pending either.
    // Its results are dropped, and the page keeps the earlier ones.
    inductanceThread->isPending = false;
    if (inductanceThread->isEnded) return;
    const fastHenry& done = inductanceThread->model;
    lResistances = done.lResistances;
    lReactances = done.lReactances;
    lInductances = done.lInductances;
    lMethod = done.lMethod;
    form->lMethods->setText(lMethod);
    // The largest self-inductance chooses one unit for the whole diagonal. Without rows it stays
    // 0.
    double largest = 0;
    for (int i = 0; i < lInductances.rows(); i++) largest = std::max(largest, lInductances[i][i]);
    const resultUnit& unit = unitFor(units, largest);
    form->lUnit->setText(QString::fromUtf8(unit.name));
    showMatrix(form->inductanceResult, done.lConductorNames, [&](int i, int j) {
        // With a factor of 1e-9, 3e-9 H is shown as 3. Coupling factors have no unit and aren't
        // divided.
        return i == j ? lInductances[i][i] / unit.factor : couplingFactor(lInductances, i, j);
    });
    updateLStats();
}
