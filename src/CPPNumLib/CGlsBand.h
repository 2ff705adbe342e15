#pragma once

#include "CPPNumLib/CGls.h"

// A band matrix: entries lie at most ml columns left and mu columns right of the diagonal. Each row of the packed band
// holds its entries from the first to the last of them, the diagonal in column ml, and room for what pivoting adds.
class CGlsBand : public CGlsDir {
 public:
    using CGlsDir::init;
    // packed: A is laid out so already. At least three rows, and as many as the band is wide.
    void init(const CMatrix<double>& A, int ml, int mu, const CVector<double>& b, bool packed);
    void calculate() override;  // derived classes solve

 protected:
    double& entry(int i, int j) {
        const int column = m_iMl + j - i;
        return m_mBand[i][column < 0 ? column + m_mBand.columns() : column];
    }

    int m_iMl = 0;
    int m_iMu = 0;
    CMatrix<double> m_mBand;  // the decomposition overwrites it
    bool m_bDecomposed = false;

 private:
    void pack();
};

// Without row exchanges: for matrices whose diagonal stays clear of zero.
class CGlsBandOPiv : public CGlsBand {
 public:
    void buildDecomposition();
    void calculate() override;
};

// With row exchanges. It runs toward the side where fewer rows compete for the pivot: down, or else up.
class CGlsBandMitPiv : public CGlsBand {
 public:
    void buildDecomposition();
    void calculate() override;

    const CVector<int>& pivots() const { return m_vPivot; }

 private:
    // How many rows beyond row k have entries in column k, and how many columns beyond it the step reaches.
    int rowsBeyond(int k) const { return std::min(m_bTopDown ? m_iMl : m_iMu, left(k)); }
    int columnsBeyond(int k) const { return std::min(m_iMl + m_iMu, left(k)); }
    int left(int k) const { return m_bTopDown ? m_mBand.rows() - 1 - k : k; }

    CVector<int> m_vPivot;  // for each step, how far away the row was that it was exchanged with
    int m_iSign = 1;
    bool m_bTopDown = true;
};

// For a symmetric matrix: only the entries on and above the diagonal are taken. A = U' D U, without row exchanges.
class CGlsChoBand : public CGlsBand {
 public:
    using CGlsBand::init;
    void init(const CMatrix<double>& A, int m, const CVector<double>& b, bool packed) {
        CGlsBand::init(A, 0, m, b, packed);
    }
    void buildDecomposition();
    void calculate() override;
};
