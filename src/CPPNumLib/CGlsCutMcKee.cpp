/*
 * Solves a sparse system by way of a narrow band. The init methods store the entries as a list;
 * calculate has the graph order the rows, writes the entries into a band in that order, and lets a
 * band solver work on it. The order has to be undone for the solution, which solve does for each
 * right side.
 */
#include "CPPNumLib/CGlsCutMcKee.h"

#include "CPPNumLib/CExceptionNumeric.h"
#include "CPPNumLib/CGlsBand.h"
#include "CPPNumLib/CResourceBundle.h"

template <typename... Source>
void CGlsCutMcKee::take(const CMatrix<double>& B, bool nullSym, const Source&... source) {
    // Should the list refuse its input, the object stays uninitialized and calculate fails with
    // NO_INIT.
    m_bInitialized = false;
    m_bNullSym = nullSym;
    m_B = B;
    CMatrix<double>::init(B.rows(), B.rows() ? B.columns() : 0, 0);
    try {
        m_matListe.init(source...);
    } catch (const CExceptionNumeric& cause) {
        setStatus("GLS:MAT_SINGULAR");
        throw CExceptionNumeric(cause, "CGlsCutMcKee", "init", CResourceBundleGls::getString("MAT_SINGULAR"));
    }
    initialized();
}

void CGlsCutMcKee::init(const CMatrix<double>& A, const CMatrix<double>& B, bool nullSym) { take(B, nullSym, A); }

void CGlsCutMcKee::init(const CVector<double>& valueList, const CVector<int>& columnList, const CVector<int>& rowCounts,
                        const CMatrix<double>& B, bool nullSym) {
    take(B, nullSym, valueList, columnList, rowCounts);
}

void CGlsCutMcKee::calculate() {
    if (!m_bInitialized) fail("CGlsCutMcKee", "calculate", "NO_INIT");
    try {
        m_graph.init(m_matListe, m_bNullSym);
    } catch (const CExceptionNumeric& cause) {
        setStatus("GLS:NO_SYM");
        throw CExceptionNumeric(cause, "CGlsCutMcKee", "calculate", CResourceBundleGls::getString("NO_SYM"));
    }
    m_graph.calculate();
    m_graph.calcHbw();
    m_graph.checkHbw();

    // A symmetric matrix is stored from the diagonal on, so entries with a negative offset are
    // dropped. Otherwise the diagonal lies in column width: with width 2, an entry from place 3 to
    // place 1 has offset -2 and goes to column 0.
    const int n = m_B.rows(), width = getHbw(), below = m_bNullSym ? width : 0;
    CMatrix<double> band(n, below + width + 1);
    for (int i = 0; i < n; i++)
        for (int j = m_matListe.getIR(i); j < m_matListe.getIR(i + 1); j++) {
            const int row = m_graph.getCNR(i), offset = m_graph.getCNR(m_matListe.getIC(j)) - row;
            if (offset >= -below) band[row][below + offset] = m_matListe[j];
        }
    if (m_bNullSym) {
        CGlsBandMitPiv solver;
        // The right side is empty for now; solve sets one before it calculates.
        solver.init(band, width, width, {}, true);
        solve(solver);
    } else {
        CGlsChoBand solver;
        solver.init(band, width, {}, true);
        solve(solver);
    }
    calculated();
}

template <typename Solver>
void CGlsCutMcKee::solve(Solver& solver) {
    // The first column triggers the decomposition, and the later ones use it again. getCNR leads
    // from a row to its place in the band, getCN from the place back to the row.
    const int n = m_B.rows();
    CVector<double> right(n);
    for (int k = 0; k < m_B.columns(); k++) {
        for (int i = 0; i < n; i++) right[m_graph.getCNR(i)] = m_B[i][k];
        solver.setRightSide(right);
        solver.calculate();
        for (int p = 0; p < n; p++) (*this)[m_graph.getCN(p)][k] = solver[p];
    }
}
