#pragma once

#include "CPPNumLib/inc/Base/Matrix"

// A sparse square matrix: the object itself holds the values row after row; beside them stand their columns, and where
// each row begins. Each row has a value.
class CMatListe : public CVector<double> {
 public:
    virtual void init(const CMatrix<double>& A);
    void init(const CVector<double>& valueList, const CVector<int>& columnList, const CVector<int>& rowCounts);

    int getIR(int i) const { return m_IR[i]; }  // where row i begins; of the last row + 1, the end
    int getIC(int k) const { return m_IC[k]; }
    int getSizeOfOriginalMatrix() const { return m_IR.size() - 1; }
    // Whether value k, which lies in row i, has a counterpart across the diagonal: an equal one, or any.
    bool isSymetric(int k, int i) const;
    bool isNullSymetric(int k, int i) const { return mirrorOf(k, i) >= 0; }

 private:
    int mirrorOf(int k, int i) const;  // -1 for none

    CVector<int> m_IC;
    CVector<int> m_IR;
};
