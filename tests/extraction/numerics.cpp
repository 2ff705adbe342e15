/*
 * Checks the linear equation solvers against systems whose solution is known beforehand: a vector
 * x is chosen, the right side is computed as the matrix times x, and the solver has to give x
 * back. A solver object is itself the result, so it goes straight into the comparison. A system is
 * handed over by init and solved by calculate, and a thrown failure is turned into one text of
 * history and message. The random generators have fixed seeds, so a failing case can be repeated.
 */
#include "CPPNumLib/CExceptionNumeric.h"
#include "CPPNumLib/CGlsBand.h"
#include "CPPNumLib/CGlsCutMcKee.h"
#include "CPPNumLib/CGlsGauss.h"
#include "CPPNumLib/CResourceBundle.h"

#include <gtest/gtest.h>

#include <random>

namespace {

CMatrix<double> matrix(std::initializer_list<std::initializer_list<double>> rows) {
    // The width comes from the first row, so the list needs at least one row, and no row may be
    // longer than the first.
    CMatrix<double> m(int(rows.size()), int(rows.begin()->size()));
    int i = 0;
    for (const auto& row : rows) {
        int j = 0;
        for (const double v : row) m[i][j++] = v;
        i++;
    }
    return m;
}

CVector<double> vector(std::initializer_list<double> values) {
    CVector<double> v(values.size());
    int i = 0;
    for (const double x : values) v[i++] = x;
    return v;
}

// Entries that change from row to row, with a band of zeros around them.
CMatrix<double> randomBand(int n, int ml, int mu, std::mt19937& random) {
    std::uniform_real_distribution<double> any(-1, 1);
    CMatrix<double> m(n, n);
    for (int i = 0; i < n; i++)
        for (int j = std::max(0, i - ml); j <= std::min(n - 1, i + mu); j++) m[i][j] = any(random);
    return m;
}

CVector<double> product(const CMatrix<double>& a, const CVector<double>& x) {
    // The loop below only adds, so b has to start out as zeros.
    CVector<double> b(a.rows());
    for (int i = 0; i < a.rows(); i++)
        for (int j = 0; j < x.size(); j++) b[i] += a[i][j] * x[j];
    return b;
}

double farthest(const CVector<double>& a, const CVector<double>& b) {
    double most = 0;
    for (int i = 0; i < a.size(); i++) most = std::max(most, std::abs(a[i] - b[i]));
    return most;
}

CVector<double> counting(int n) {
    CVector<double> x(n);
    for (int i = 0; i < n; i++) x[i] = i % 7 - 3;
    return x;
}

template <typename Work>
std::string failure(Work work) {
    try {
        work();
    } catch (const CExceptionNumeric& e) {
        return e.getHistory() + '|' + e.getMessage();
    }
    return "none";
}

}  // namespace

TEST(numerics, gaussSolvesLargeSystemsInBlocks) {
    std::mt19937 random(1);
    const CMatrix<double> a = randomBand(333, 333, 333, random);
    const CVector<double> x = counting(333);
    CGlsGauss solver;
    solver.init(a, product(a, x));
    solver.calculate();
    EXPECT_LT(farthest(solver, x), 1e-9);
    solver.setRightSide(product(a, CVector<double>(2.0, 333)));
    solver.calculate();
    EXPECT_LT(farthest(solver, CVector<double>(2.0, 333)), 1e-9);
}

TEST(numerics, gaussTakesThePivotThatIsLargestInItsRow) {
    CGlsGauss solver;
    // Row 0 has the ratio 1/1000 and row 1 has 1/1, so row 1 becomes the first pivot row although
    // both first entries are equal. The solution is (1, 1).
    solver.init(matrix({{1, 1000}, {1, 1}}), vector({1001, 2}));
    solver.calculate();
    EXPECT_EQ(solver.permutation()[0], 1);
    EXPECT_DOUBLE_EQ(solver[0], 1);
    solver.init(matrix({{1, 2}, {1, 2}}), vector({1, 1}));
    EXPECT_EQ(failure([&] { solver.calculate(); }), "CGlsGauss buildDecomposition|Matrix ist numerisch singulaer!");
    EXPECT_EQ(solver.getStatus(), "GLS:MAT_SINGULAR");
}

TEST(numerics, bandSolversAgreeWithGauss) {
    std::mt19937 random(2);
    for (int ml = 0; ml <= 4; ml++)
        for (int mu = 0; mu <= 4; mu++) {
            SCOPED_TRACE(testing::Message() << ml << ' ' << mu);
            CMatrix<double> a = randomBand(23, ml, mu, random);
            for (int i = 0; i < 23; i++) a[i][i] += i % 3 ? 0.1 : 2;
            const CVector<double> x = counting(23), b = product(a, x);
            CGlsGauss dense;
            dense.init(a, b);
            dense.calculate();
            CGlsBandMitPiv band;
            band.init(a, ml, mu, b, false);
            band.calculate();
            EXPECT_LT(farthest(band, dense), 1e-6);
            // Each diagonal entry is now at least 10 - 1 + 0.1 = 9.1, more than its at most 8
            // neighbours of size 1 together, so elimination works without exchanging rows.
            for (int i = 0; i < 23; i++) a[i][i] += 10;
            CGlsBandOPiv plain;
            plain.init(a, ml, mu, product(a, x), false);
            plain.calculate();
            EXPECT_LT(farthest(plain, x), 1e-9);
        }
}

TEST(numerics, aSparseSystemGetsANarrowBand) {
    // A ring whose neighbours are far apart in the given order.
    constexpr int n = 60;
    CMatrix<double> a(n, n), b(n, 2);
    for (int i = 0; i < n; i++) {
        // Steps of 7 reach all 60 nodes, because 7 and 60 have no common factor. Node 0 has the
        // neighbours 7 and 53. Numbered outwards from one node in both directions, neighbours are
        // at most 2 apart, which is the width expected below.
        const int next = (i + 7) % n;
        a[i][i] = 4;
        a[i][next] = a[next][i] = -1;
        // A row of the matrix sums to 4 - 1 - 1 = 2, so the first solution column is all ones.
        b[i][0] = 2;
    }
    b[0][1] = 1;
    for (const bool onlyPattern : {false, true}) {
        CGlsCutMcKee solver;
        solver.init(a, b, onlyPattern);
        solver.calculate();
        EXPECT_EQ(solver.getHbw(), 2);
        for (int i = 0; i < n; i++) EXPECT_NEAR(solver[i][0], 1, 1e-12);
        EXPECT_NEAR(4 * solver[0][1] - solver[7][1] - solver[n - 7][1], 1, 1e-12);
    }
    // The mirrored entry a[7][0] stays -1, which breaks the symmetry.
    a[0][7] = -2;
    CGlsCutMcKee solver;
    solver.init(a, b, false);
    EXPECT_EQ(failure([&] { solver.calculate(); }),
              "CGlsCutMcKee calculate\nCCompGraph init|Matrix nicht symmetrisch!\nMatrix nicht symmetrisch!");
}

TEST(numerics, statusesHaveMessages) {
    CGlsCutMcKee solver;
    EXPECT_EQ(solver.getMessage(), "Verfahren wurde noch nicht initialisiert!");
    solver.setStatus("GLS:none");
    EXPECT_EQ(solver.getMessage(), "!!! Key  not found: none");
    solver.setStatus("none");
    EXPECT_EQ(solver.getMessage(), "!!! No key:  none");
}
