/*
 * Keeps the matrix and the right side of a system and sets the solution to zeros; solving is left
 * to derived classes, and calculate throws here.
 */
#include "CPPNumLib/CGls.h"

#include "CPPNumLib/CExceptionNumeric.h"
#include "CPPNumLib/CResourceBundle.h"

void CGls::init(const CMatrix<double>& A, const CVector<double>& b) {
    m_mA = A;
    m_vB = b;
    CVector<double>::init(A.rows(), 0);
}

void CGls::calculate() { throw CExceptionNumeric("CGls", "calculate", CResourceBundleGls::getString("NO_CALCULATE")); }

void CGlsDir::init(const CMatrix<double>& A, const CVector<double>& b) {
    CGls::init(A, b);
    m_bInitialized = true;
    setStatus("BASE:NOT_CALCULATED");
}

void CGlsDir::calculate() { fail("CGlsDir", "calculate", "NO_CALCULATE"); }

// Drops the result but not the matrix, so a decomposition in a derived class remains valid.
void CGlsDir::setRightSide(const CVector<double>& b) {
    m_vB = b;
    m_bCalculated = false;
    setStatus("BASE:NOT_CALCULATED");
}
