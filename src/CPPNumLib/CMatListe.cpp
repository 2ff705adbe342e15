/*
 * Packs a matrix into compressed rows, from a dense one or from ready lists, and finds a value's
 * counterpart across the diagonal. The rows (2 0) and (1 3) become the values 2 1 3, the columns 0
 * 0 1 and the row starts 0 1 3.
 */
#include "CPPNumLib/CMatListe.h"

#include "CPPNumLib/CExceptionNumeric.h"
#include "CPPNumLib/CResourceBundle.h"

[[noreturn]] static void refuse() {
    throw CExceptionNumeric("CMatListe", "init", CResourceBundleGls::getString("MAT_SINGULAR"));
}

void CMatListe::init(const CMatrix<double>& A) {
    int count = 0;
    for (int i = 0; i < A.rows(); i++)
        for (int j = 0; j < A[i].size(); j++) count += A[i][j] != 0;
    CVector<double>::init(count, 0);
    m_IC.init(count, 0);
    m_IR.init(A.rows() + 1, 0);
    int k = 0;
    for (int i = 0; i < A.rows(); i++) {
        for (int j = 0; j < A[i].size(); j++) {
            if (A[i][j] == 0) continue;
            (*this)[k] = A[i][j];
            m_IC[k++] = j;
        }
        // m_IR[i] is k as it was before this row, so equality means that the row added nothing.
        if (k == m_IR[i]) refuse();
        m_IR[i + 1] = k;
    }
}

void CMatListe::init(const CVector<double>& valueList, const CVector<int>& columnList, const CVector<int>& rowCounts) {
    CVector<double>::operator=(valueList);
    m_IC = columnList;
    const int n = rowCounts.size();
    m_IR.init(n + 1, 0);
    for (int i = 0; i < n; i++) {
        if (rowCounts[i] == 0) refuse();
        if (i > 0) m_IR[i] = m_IR[i - 1] + rowCounts[i - 1];
    }
    // The counts have to add up to this length, or the last row ends wrongly.
    m_IR[n] = columnList.size();
}

// Searches the row numbered like k's column for column i; a diagonal value finds itself.
int CMatListe::mirrorOf(int k, int i) const {
    const int row = m_IC[k];
    for (int j = m_IR[row]; j < m_IR[row + 1]; j++)
        if (m_IC[j] == i) return j;
    return -1;
}

bool CMatListe::isSymetric(int k, int i) const {
    const int mirror = mirrorOf(k, i);
    return mirror >= 0 && (*this)[k] == (*this)[mirror];
}
