#pragma once

#include "CPPNumLib/CMatListe.h"

// The graph of a sparse matrix with a symmetric pattern: rows are nodes, entries beside the diagonal are edges. It
// finds an order of the rows that gathers the entries near the diagonal (Cuthill and McKee), and how far they lie from
// it then.
class CCompGraph : public CVector<int> {
 public:
    virtual void init(const CMatListe& list, bool nullSym);  // nullSym: only the pattern has to be symmetric
    void calculate();
    void calcHbw();
    void checkHbw();  // back to the given order when that is the better one

    int getHbw() const { return m_hbw; }
    int getCN(int p) const { return m_CN[p]; }    // the row at a place
    int getCNR(int v) const { return m_CNR[v]; }  // the place of a row

    void findRoot(int& root, int& nLevels, int& nNodes);  // a node at the rim of its component
    void calcLvStru(int root, int& nLevels, int& nNodes);
    void calcCutNum(int root, int first);
    void sortDeg(int first, int last);

 private:
    // Appends the neighbours of a node that have no mark, marks them, and returns the new end.
    int appendNeighbours(int node, CVector<int>& list, int end);
    int widest(const CVector<int>& place) const;

    // The object itself is the list of neighbours, node after node.
    CVector<int> m_IR;  // where each node's begin
    CVector<int> m_deg;
    CVector<int> m_CN, m_CNR;
    CVector<bool> m_mark;
    CVector<int> m_lvNodes, m_lvStart;  // the levels around a root
    int m_hbw = 0;
};
