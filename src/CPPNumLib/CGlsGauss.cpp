/*
 * Solves dense systems by elimination with row exchanges, for one right side or, in CGlsMGauss,
 * for a matrix of them. The decomposition works in blocks of columns: eliminateColumns finishes a
 * block and chooses its pivots, then eliminateRest brings the columns to its right up to date.
 * Factors, triangle and permutation remain for calculate, which can use them for further right
 * sides.
 */
#include "CPPNumLib/CGlsGauss.h"

#include "CPPNumLib/CPrecision.h"
#include "boolmw/parallelJobs.h"
#include "database/abortCheck.h"
#include "setup/system.h"

#include <algorithm>
#include <cmath>

void CGlsGauss::init(const CMatrix<double>& A, const CVector<double>& b) {
    CGlsDir::init(A, b);
    initialized();
    m_bDecomposed = false;
}

// The matrix holds the factors below the diagonal and the upper triangle from the diagonal on;
// perm[i] is the original row that stands at place i. m_mA is not set, and with m_bDecomposed true
// it is not read.
void CGlsGauss::initDecomposition(const CMatrix<double>& LU, const CVector<int>& perm, const CVector<double>& b) {
    m_mLU = LU;
    m_vPerm = perm;
    m_vB = b;
    CVector<double>::init(LU.rows(), 0);
    initialized();
    m_bDecomposed = true;
}

// Column after column would fetch the whole matrix from memory each time. Some are eliminated first, then the rest of
// the matrix catches up with all of them at once.
static constexpr int block = 64;

void CGlsGauss::buildDecomposition() {
    if (m_bDecomposed) return;
    const int n = m_mA.rows();
    if (n < 1) fail("CGlsGauss", "buildDecomposition", "DIM_TO_SMALL");
    m_mLU = m_mA;
    m_vPerm.init(n, 0);
    // Pivots are compared relative to the largest entry of their row, so a row multiplied by 1000
    // gains no advantage. The matrix itself is not scaled.
    CVector<double> scale(n);
    for (int i = 0; i < n; i++) {
        m_vPerm[i] = i;
        double largest = 0;
        for (int j = 0; j < n; j++) largest = std::max(largest, std::abs(m_mLU[i].getValue(j)));
        if (largest == 0) fail("CGlsGauss", "buildDecomposition", "MAT_SINGULAR");
        scale[i] = 1 / largest;
    }
    m_iSign = 1;
    // With 150 rows the blocks are 0 to 64, 64 to 128 and 128 to 150.
    for (int first = 0; first < n; first += block) {
        abortCheck::now();
        const int end = std::min(first + block, n);
        eliminateColumns(first, end, scale);
        eliminateRest(first, end);
    }
    m_bDecomposed = true;
}

// Takes a multiple of a row from another one, between two columns.
static void subtract(double* row, const double* other, double factor, int from, int to) {
    for (int j = from; j < to; j++) row[j] -= factor * other[j];
}

void CGlsGauss::eliminateColumns(int first, int end, CVector<double>& scale) {
    const int n = m_mLU.rows();
    for (int k = first; k < end; k++) {
        int pivot = k;
        double best = -1;
        for (int i = k; i < n; i++)
            if (const double v = std::abs(m_mLU[i].getValue(k) * scale[i]); v > best) {
                best = v;
                pivot = i;
            }
        // Written as a negation so that NaN fails too: it is not greater than best, which then
        // stays -1.
        if (!(best >= CPrecision::getEps())) {
            m_iSign = 0;
            fail("CGlsGauss", "buildDecomposition", "MAT_SINGULAR");
        }
        if (pivot != k) {
            m_iSign = -m_iSign;
            m_vPerm.swap(pivot, k);
            scale.swap(pivot, k);
            // Whole rows are exchanged, including the factors of earlier columns. Therefore
            // calculate can apply the permutation to the right side at once.
            m_mLU.swapRows(pivot, k);
        }
        // Taken after the exchange, because the pivot row has only now reached place k.
        const double* const top = &m_mLU[k][0];
        for (int i = k + 1; i < n; i++) {
            double* const row = &m_mLU[i][0];
            if (row[k] == 0) continue;
            row[k] /= top[k];
            // Stops at the end of the block; the columns beyond it are still behind until
            // eliminateRest has used the factors.
            subtract(row, top, row[k], k + 1, end);
        }
    }
}

void CGlsGauss::eliminateRest(int first, int end) {
    const int n = m_mLU.rows();
    // The block's own rows come first and in order, since row k must be final to the right of the
    // block before others subtract it.
    for (int k = first; k < end; k++)
        for (int i = k + 1; i < end; i++) subtract(&m_mLU[i][0], &m_mLU[k][0], m_mLU[i][k], end, n);
    constexpr int rowsPerJob = 32, columnsAtOnce = 512;  // the columns stay in the processor's memory
    // A job changes only its own rows and reads those of the block, which are final by now, so
    // jobs can run at the same time.
    const auto job = [&](int number) {
        const int from = end + number * rowsPerJob, to = std::min(from + rowsPerJob, n);
        for (int left = end; left < n; left += columnsAtOnce)
            for (int i = from; i < to; i++)
                for (int k = first; k < end; k++)
                    subtract(&m_mLU[i][0], &m_mLU[k][0], m_mLU[i][k], left, std::min(left + columnsAtOnce, n));
    };
    // Rounded up: with n = 1000 and end = 64, 936 rows make 30 jobs, the last with 8 rows. After
    // the last block the result is 0.
    const int jobs = (n - end + rowsPerJob - 1) / rowsPerJob;
    if (jobs < 8) {
        for (int i = 0; i < jobs; i++) job(i);
    } else {
        completeJobs(jobs, system::getProcessors(), job);
    }
}

void CGlsGauss::calculate() {
    if (m_bCalculated) return;
    if (!m_bInitialized) fail("CGlsGauss", "calculate", "NO_INIT");
    buildDecomposition();
    const int n = m_mLU.rows();
    CVector<double>& x = *this;
    for (int i = 0; i < n; i++) {
        const CVector<double>& row = m_mLU[i];
        // Fetches the right side in the order of the exchanged rows. The factors have an implied
        // diagonal of ones, so the forward pass has no division.
        x[i] = m_vB[m_vPerm[i]];
        for (int j = 0; j < i; j++) x[i] -= row.getValue(j) * x.getValue(j);
    }
    for (int i = n - 1; i >= 0; i--) {
        const CVector<double>& row = m_mLU[i];
        double sum = 0;
        for (int j = i + 1; j < n; j++) sum += row.getValue(j) * x.getValue(j);
        // Protects the division for a decomposition that came in through initDecomposition, where
        // no pivot was tested.
        if (row[i] == 0) fail("CGlsGauss", "calculate", "NO_DECOMPOSITION");
        x[i] = (x[i] - sum) / row[i];
    }
    calculated();
}

void CGlsMGauss::init(const CMatrix<double>& A, const CMatrix<double>& B) {
    if (A.rows() == 0 || B.rows() == 0) fail("CGlsMGauss", "init", "ILLEGAL_INPUT");
    // The solver starts with an empty right side; calculate supplies the columns of B, which needs
    // as many rows as A.
    m_gauss.init(A, CVector<double>());
    m_mB = B;
    CMatrix<double>::init(B.rows(), B.columns(), 0);
    initialized();
}

void CGlsMGauss::calculate() {
    if (m_bCalculated) return;
    if (!m_bInitialized) fail("CGlsMGauss", "calculate", "NO_INIT");
    const int n = m_gauss.size();
    CVector<double> column(n);
    for (int j = 0; j < m_mB.columns(); j++) {
        for (int i = 0; i < n; i++) column[i] = m_mB[i][j];
        // This also clears the solver's calculated flag, without which its calculate would return
        // at once with the previous column's solution. The matrix is decomposed for the first
        // column only.
        m_gauss.setRightSide(column);
        m_gauss.calculate();
        for (int i = 0; i < n; i++) (*this)[i][j] = m_gauss[i];
    }
    calculated();
}
