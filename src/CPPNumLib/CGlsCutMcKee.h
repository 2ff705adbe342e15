#pragma once

#include "CPPNumLib/CAlgorithm.h"
#include "CPPNumLib/CCompGraph.h"

// A sparse system A X = B with a symmetric pattern, for several right sides at once. The rows are put into an order in
// which a narrow band holds A. The object itself is X.
class CGlsCutMcKee : public CMatrix<double>, public CAlgorithm {
 public:
    // nullSym: only the pattern is symmetric, not the values.
    virtual void init(const CMatrix<double>& A, const CMatrix<double>& B, bool nullSym);
    void init(const CVector<double>& valueList, const CVector<int>& columnList, const CVector<int>& rowCounts,
              const CMatrix<double>& B, bool nullSym);
    virtual void calculate();

    int getHbw() const { return m_graph.getHbw(); }

 private:
    template <typename... Source>
    void take(const CMatrix<double>& B, bool nullSym, const Source&... source);
    template <typename Solver>
    void solve(Solver& solver);

    CMatrix<double> m_B;
    CMatListe m_matListe;
    CCompGraph m_graph;
    bool m_bNullSym = false;
};
