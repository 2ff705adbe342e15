#pragma once

#include "CPPNumLib/CAlgorithm.h"
#include "CPPNumLib/inc/Base/Matrix"

// A linear system A x = b. The object itself is x once calculate() has succeeded. It owns copies of what it is given.
class CGls : public CVector<double> {
 public:
    virtual void init(const CMatrix<double>& A, const CVector<double>& b);
    virtual void calculate();  // derived classes solve

 protected:
    CMatrix<double> m_mA;
    CVector<double> m_vB;
};

// The base of the direct solvers. A failure is a status and a CExceptionNumeric:
//
//     solver.init(A, b);
//     solver.calculate();       // decomposes A
//     solver.setRightSide(b2);
//     solver.calculate();       // uses that again
class CGlsDir : public CGls, public CAlgorithm {
 public:
    void init(const CMatrix<double>& A, const CVector<double>& b) override;
    void calculate() override;
    virtual void setRightSide(const CVector<double>& b);
};
