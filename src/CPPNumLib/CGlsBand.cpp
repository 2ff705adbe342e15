/*
 * Solves band systems in three ways: plain elimination, elimination with row exchanges, and a
 * symmetric decomposition from the upper half. Each calculate decomposes the packed band if that
 * has not been done since init, then copies the right side into the object and substitutes forward
 * and backward in place. A new right side therefore costs only the substitution.
 */
#include "CPPNumLib/CGlsBand.h"

#include "CPPNumLib/CPrecision.h"

#include <algorithm>
#include <cmath>

void CGlsBand::init(const CMatrix<double>& A, int ml, int mu, const CVector<double>& b, bool packed) {
    CGlsDir::init(A, b);
    const int n = A.rows();
    if (n <= 2 || ml < 0 || mu < 0 || n < ml + mu + 1) fail("CGlsBand", "init", "ILLEGAL_INPUT");
    m_iMl = ml;
    m_iMu = mu;
    // The additional min(ml, mu) columns take the entries that row exchanges create. With ml = 2
    // and mu = 1 a row has 5 columns; elimination runs upward and can reach entry(k, k - 3), whose
    // column -1 is wrapped by entry() to column 4.
    m_mBand.init(n, ml + mu + std::min(ml, mu) + 1, 0);
    if (packed)
        for (int i = 0; i < n; i++)
            for (int c = 0; c <= ml + mu; c++) m_mBand[i][c] = A[i][c];
    else
        pack();
    m_bDecomposed = false;
    initialized();
}

void CGlsBand::pack() {
    for (int i = 0; i < m_mA.rows(); i++)
        for (int j = std::max(0, i - m_iMl); j <= std::min(m_mA.columns() - 1, i + m_iMu); j++)
            entry(i, j) = m_mA[i][j];
}

void CGlsBand::calculate() { fail("CGlsBand", "calculate", "NO_CALCULATE"); }

// --- Without row exchanges ---

void CGlsBandOPiv::buildDecomposition() {
    if (m_bDecomposed) return;
    const int last = m_mBand.rows() - 1;
    // With ml = 0 the matrix is triangular already. Those diagonal entries, and the last one in
    // other cases, are first tested in calculate.
    for (int k = 0; m_iMl > 0 && k < last; k++) {
        if (CPrecision::getEps() > std::abs(entry(k, k)))
            fail("CGlsBandOPiv", "buildDecomposition", "NO_DECOMPOSITION");
        for (int i = k + 1; i <= std::min(k + m_iMl, last); i++) {
            // The factor stays in the place of the entry it eliminates, where the forward
            // substitution finds it. The rows 2 1 and 4 5 become 2 1 and 2 3.
            const double factor = entry(i, k) /= entry(k, k);
            for (int j = k + 1; j <= std::min(k + m_iMu, last); j++) entry(i, j) -= factor * entry(k, j);
        }
    }
    m_bDecomposed = true;
}

void CGlsBandOPiv::calculate() {
    if (!m_bInitialized) fail("CGlsBandOPiv", "calculate", "NO_INIT");
    buildDecomposition();
    CVector<double>& x = *this;
    const int last = m_mBand.rows() - 1;
    for (int i = 0; i < m_vB.size(); i++) x[i] = m_vB[i];
    for (int k = 0; k < last; k++)
        for (int i = k + 1; i <= std::min(k + m_iMl, last); i++) x[i] -= entry(i, k) * x[k];
    for (int i = last; i >= 0; i--) {
        for (int j = i + 1; j <= std::min(i + m_iMu, last); j++) x[i] -= entry(i, j) * x[j];
        if (CPrecision::getEps() > std::abs(entry(i, i))) fail("CGlsBandOPiv", "calculate", "MAT_SINGULAR");
        x[i] /= entry(i, i);
    }
    calculated();
}

// --- With row exchanges ---

void CGlsBandMitPiv::buildDecomposition() {
    if (m_bDecomposed) return;
    const int n = m_mBand.rows();
    m_vPivot.init(n, 0);
    // Chooses the end to start from. All later offsets are multiplied by step, so the same loops
    // run in both directions.
    m_bTopDown = m_iMl <= m_iMu;
    m_iSign = 1;
    const int step = m_bTopDown ? 1 : -1;
    for (int count = 0, k = m_bTopDown ? 0 : n - 1; count < n; count++, k += step) {
        const int rows = rowsBeyond(k), columns = columnsBeyond(k);
        int pivot = 0;
        for (int i = 1; i <= rows; i++)
            if (std::abs(entry(k + i * step, k)) > std::abs(entry(k + pivot * step, k))) pivot = i;
        // This covers the last step too, so calculate can divide by the diagonal without a test of
        // its own.
        if (CPrecision::getEps() > std::abs(entry(k + pivot * step, k)))
            fail("CGlsBandMitPiv", "buildDecomposition", "MAT_SINGULAR");
        m_vPivot[k] = pivot * step;
        if (pivot != 0) {
            m_iSign = -m_iSign;
            // The exchange begins at column k and leaves the factors of earlier steps where they
            // are. That is why calculate has to exchange and eliminate step by step instead of
            // reordering the right side beforehand.
            for (int t = 0; t <= columns; t++) std::swap(entry(k, k + t * step), entry(k + pivot * step, k + t * step));
        }
        for (int i = 1; i <= rows; i++) {
            const int row = k + i * step;
            const double factor = entry(row, k) /= entry(k, k);
            for (int t = 1; t <= columns; t++) entry(row, k + t * step) -= factor * entry(k, k + t * step);
        }
    }
    m_bDecomposed = true;
}

void CGlsBandMitPiv::calculate() {
    if (!m_bInitialized) fail("CGlsBandMitPiv", "calculate", "NO_INIT");
    buildDecomposition();
    CVector<double>& x = *this;
    const int n = m_mBand.rows(), step = m_bTopDown ? 1 : -1, start = m_bTopDown ? 0 : n - 1;
    for (int i = 0; i < m_vB.size(); i++) x[i] = m_vB[i];
    for (int count = 0, k = start; count < n; count++, k += step) {
        if (m_vPivot[k] != 0) x.swap(k, k + m_vPivot[k]);
        for (int i = 1; i <= rowsBeyond(k); i++) x[k + i * step] -= entry(k + i * step, k) * x[k];
    }
    // Starts at the opposite end and runs against step: n - 1 - start is n - 1 after a downward
    // elimination and 0 after an upward one.
    for (int count = 0, k = n - 1 - start; count < n; count++, k -= step) {
        for (int t = 1; t <= columnsBeyond(k); t++) x[k] -= entry(k, k + t * step) * x[k + t * step];
        x[k] /= entry(k, k);
    }
    calculated();
}

// --- Symmetric ---

void CGlsChoBand::buildDecomposition() {
    if (m_bDecomposed) return;
    const int n = m_mBand.rows();
    const auto refuse = [this] { fail("CGlsChoBand", "buildDecomposition", "MAT_SING_OR_NOT_POS_DEF"); };
    // The sums give the test at the end of each column a measure, so that it does not depend on
    // the scale of the matrix.
    CVector<double> sums(n);  // of the sizes in each row of the whole matrix
    for (int i = 0; i < n; i++)
        for (int j = i; j <= std::min(i + m_iMu, n - 1); j++) {
            sums[i] += std::abs(entry(i, j));
            if (j != i) sums[j] += std::abs(entry(i, j));
        }
    for (int i = 0; i < n; i++)
        if (sums[i] == 0) refuse();
    for (int j = 0; j < n; j++) {
        // Here entry(r, j) still holds D times U. It is divided before the inner loop, whose last
        // pass (c = j) needs the finished value for the diagonal. For 4 2 / 2 3: a = 2, U = 0.5,
        // and the second D is 3 - 2 * 0.5 = 2.
        for (int r = std::max(0, j - m_iMu); r < j; r++) {
            const double a = entry(r, j);
            entry(r, j) = a / entry(r, r);
            for (int c = r + 1; c <= j; c++) entry(c, j) -= a * entry(r, c);
        }
        if (4 * CPrecision::getEps() >= std::abs(entry(j, j)) / sums[j]) refuse();
    }
    m_bDecomposed = true;
}

void CGlsChoBand::calculate() {
    if (!m_bInitialized) fail("CGlsChoBand", "calculate", "NO_INIT");
    buildDecomposition();
    CVector<double>& x = *this;
    const int n = m_vB.size();
    for (int i = 0; i < n; i++) {
        x[i] = m_vB[i];
        for (int r = std::max(0, i - m_iMu); r < i; r++) x[i] -= entry(r, i) * x[r];
    }
    for (int i = n - 1; i >= 0; i--) {
        if (entry(i, i) == 0) fail("CGlsChoBand", "calculate", "NO_DECOMPOSITION");
        // U has ones on its diagonal, so D is divided out before the known unknowns are
        // subtracted. With the matrix 4 2 / 2 3 and the right side 6, 5, the forward pass gives 6,
        // 2; then x[1] = 2 / 2 = 1 and x[0] = 6 / 4 - 0.5 = 1.
        x[i] /= entry(i, i);
        for (int c = i + 1; c <= std::min(i + m_iMu, n - 1); c++) x[i] -= entry(i, c) * x[c];
    }
    calculated();
}
