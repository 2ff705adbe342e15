#pragma once

#include "CPPNumLib/CGls.h"

// Gauss elimination of a dense system, with scaled partial pivoting. Large ones use all processors; on a worker thread
// whose user has ended it, workAborted ends the elimination.
class CGlsGauss : public CGlsDir {
 public:
    void init(const CMatrix<double>& A, const CVector<double>& b) override;
    void initDecomposition(const CMatrix<double>& LU, const CVector<int>& perm, const CVector<double>& b);
    void buildDecomposition();
    void calculate() override;

    int sign() const { return m_iSign; }  // of the row exchanges; 0 for a singular matrix
    const CVector<int>& permutation() const { return m_vPerm; }

 private:
    void eliminateColumns(int first, int end, CVector<double>& scale);
    void eliminateRest(int first, int end);

    CMatrix<double> m_mLU;  // the multipliers below the diagonal, U on and above it; rows in the order of the pivots
    CVector<int> m_vPerm;   // which row of A each one was
    bool m_bDecomposed = false;
    int m_iSign = 1;
};

// The same for several right sides at once: the columns of B. The object itself is X.
class CGlsMGauss : public CMatrix<double>, public CAlgorithm {
 public:
    virtual void init(const CMatrix<double>& A, const CMatrix<double>& B);
    virtual void calculate();

 private:
    CGlsGauss m_gauss;
    CMatrix<double> m_mB;
};
