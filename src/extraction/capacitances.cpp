#include "CPPNumLib/CExceptionNumeric.h"
#include "CPPNumLib/CGlsCutMcKee.h"
#include "CPPNumLib/CGlsGauss.h"
#include "boolmw/parallelJobs.h"
#include "extraction/chargedPanel.h"
#include "extraction/fastCap.h"
#include "setup/system.h"

#include <algorithm>
#include <cmath>
#include <iostream>
#include <limits>
#include <numbers>
#include <numeric>

// The capacitances by the program's own solvers: the charges that give the panels of one conductor 1 V and all others
// 0 V.

static constexpr double epsilon0 = 8.85418781762e-12;
static constexpr double pointPotential = 1 / (4 * std::numbers::pi * epsilon0);  // in 1 m, of 1 C

void fastCap::clearResult() {
    isCoarse = false;
    conductorCount = int(conductorNames.size());
    capacitances.init(conductorCount, conductorCount, std::numeric_limits<double>::quiet_NaN());
}

// What a conductor shares with the others is a part of its capacitance, and the same for both.
static bool isPossible(const CMatrix<double>& c) {
    constexpr double tolerance = 0.05;
    for (int i = 0; i < c.rows(); i++) {
        double shared = 0;
        for (int j = 0; j < c.columns(); j++) {
            if (i == j || std::isnan(c[i][j])) continue;
            if (std::abs(c[i][j] - c[j][i]) > tolerance * std::abs(c[i][i])) return false;
            shared -= c[i][j];
        }
        if (c[i][i] <= 0 || shared > (1 + tolerance) * c[i][i]) return false;
    }
    return true;
}

void fastCap::refuseImpossible() {
    if (isPossible(capacitances)) return;
    clearResult();
    method = "Error";
}

static void report(const CAlgorithm& solver, const CExceptionNumeric& failure) {
    std::cerr << solver.getStatus() << '\n' << failure.getMessage() << '\n' << failure.getHistory() << std::endl;
}

static double sumOf(const std::vector<double>& values) { return std::accumulate(values.begin(), values.end(), 0.0); }

// A conductor has one potential all over. On panels that are too large beside a narrow conductor it isn't even: their
// charge can't gather below that. How much it differs where the charges are, for 1 V on one conductor at a time: that
// of the most uneven conductor, shared out to the panels by what they have of it for any conductor, so that equal ones
// are treated alike.
static std::vector<double> unevenness(const std::vector<chargedPanel>& panels,
                                      const std::vector<const fastShape*>& shapes,
                                      const std::vector<std::vector<double>>& charges) {
    const std::size_t n = panels.size(), conductors = charges.size();
    std::vector<double> differences(n * conductors);
    completeJobs(int(n), system::getProcessors(), [&](int j) {
        for (std::size_t place = 0; place < panels[j].places(); place++) {
            std::vector<double> potentials(conductors);
            for (std::size_t i = 0; i < n; i++) {
                const double ofPanel = pointPotential * panels[i].potentialOn(panels[j], place);
                for (std::size_t k = 0; k < conductors; k++) potentials[k] += ofPanel * charges[k][i];
            }
            for (std::size_t k = 0; k < conductors; k++)
                differences[j * conductors + k] +=
                    std::abs(potentials[k] - (shapes[j]->conductor == int(k) + 1)) / double(panels[j].places());
        }
    });
    double most = 0;
    std::vector<double> largest(n);
    for (std::size_t k = 0; k < conductors; k++) {
        double all = 0, sum = 0;
        for (std::size_t j = 0; j < n; j++) all += std::abs(charges[k][j]);
        if (all == 0) continue;
        for (std::size_t j = 0; j < n; j++) {
            const double share = std::abs(charges[k][j]) * differences[j * conductors + k] / all;
            sum += share;
            largest[j] = std::max(largest[j], share);
        }
        most = std::max(most, sum);
    }
    if (const double sum = sumOf(largest); sum > 0)
        for (double& share : largest) share *= most / sum;
    return largest;
}

// Where the charges of a conductor can't gather as they should, its panels are halved, until there are twice as many.
void fastCap::calcCapsGauss() {
    constexpr double nearlyEven = 0.04;
    const int most = std::min(mostPanels, 2 * panelCount);
    for (std::vector<double> uneven = findCharges(); sumOf(uneven) > nearlyEven; uneven = findCharges()) {
        const double mean = sumOf(uneven) / double(uneven.size());
        std::vector<bool> chosen;
        for (const double share : uneven) chosen.push_back(share > mean);
        if (int(uneven.size()) + std::ranges::count(chosen, true) > most) break;
        halvePanels(chosen);
    }
}

std::vector<double> fastCap::findCharges() {
    method = "full (Gauss)";
    clearResult();
    const std::vector<const fastShape*> panels = surface();
    const int n = int(panels.size());
    std::vector<double> uneven;
    if (n == 0 || conductorCount == 0) return uneven;

    std::vector<chargedPanel> charges;
    charges.reserve(n);
    for (const fastShape* panel : panels) charges.emplace_back(*panel);
    CMatrix<double> potentials(n, n);
    const auto fillRow = [&](int j) {
        for (int i = 0; i < n; i++) potentials[j][i] = pointPotential * charges[i].potentialOn(charges[j]);
    };
    completeJobs(n, system::getProcessors(), fillRow);

    CGlsGauss solver;
    bool isSet = false;
    std::vector<std::vector<double>> found(conductorCount, std::vector<double>(n));
    try {
        for (int k = 1; k <= conductorCount; k++) {
            CVector<double> voltages(n);
            bool isThere = false;
            for (int p = 0; p < n; p++)
                if (panels[p]->conductor == k) voltages[p] = isThere = true;
            if (!isThere) continue;  // a conductor without a surface has no capacitance
            isSet ? solver.setRightSide(voltages) : solver.init(potentials, voltages);
            isSet = true;
            solver.calculate();
            for (int p = 0; p < n; p++) {
                found[k - 1][p] = solver[p];
                if (panels[p]->conductor <= 0) continue;
                double& c = capacitances[k - 1][panels[p]->conductor - 1];
                c = (c == c ? c : 0) + solver[p];
            }
        }
        uneven = unevenness(charges, panels, found);
        isCoarse = sumOf(uneven) > 0.12;
    } catch (const CExceptionNumeric& failure) {
        report(solver, failure);
        clearResult();
        method = "Error";
    }
    refuseImpossible();
    return method == "Error" ? std::vector<double>() : uneven;
}

// Leaves out what far panels do to each other, which makes the equations few.
void fastCap::calcCaps() {
    std::vector<const fastShape*> panels = surface();
    const int n = int(panels.size()), conductors = int(conductorNames.size());
    std::cout << "n " << n << '\n';
    if (n == 0) return;
    const auto distance = [&](int i, int j) { return (panels[i]->center - panels[j]->center).length(); };
    CMatrix<double> nearest;  // between conductors, and then how far their panels reach
    nearest.init(conductors + 1, conductors + 1, 1e300);
    double least = 1e300;
    for (int i = 0; i < n; i++)
        for (int j = 0; j < n; j++) {
            if (i == j) continue;
            double& known = nearest[panels[i]->conductor][panels[j]->conductor];
            known = std::min(known, distance(i, j));
            least = std::min(least, known);
        }
    CMatrix<double> potentials(n, n), voltages(n, conductors);
    double dropped = 0;
    for (int i = 0; i < n; i++) {
        for (int j = 0; j < n; j++) {
            const double r = i == j ? (panels[i]->center - panels[i]->offsetPoint).length() : distance(i, j);
            if (i != j && r >= nearest[panels[i]->conductor][panels[j]->conductor] + 20 * least)
                dropped++;
            else
                potentials[i][j] = pointPotential / r;
        }
        if (panels[i]->conductor > 0) voltages[i][panels[i]->conductor - 1] = 1;
    }
    std::printf("saved %f %%\n", dropped / n / n * 100);
    CGlsCutMcKee solver;
    try {
        solver.init(potentials, voltages, false);
        solver.calculate();
    } catch (const CExceptionNumeric& failure) {
        return report(solver, failure);
    }
    capacitances.init(conductors, conductors, 0);
    for (int k = 0; k < conductors; k++)
        for (int p = 0; p < n; p++)
            if (panels[p]->conductor > 0) capacitances[k][panels[p]->conductor - 1] += solver[p][k];
}
