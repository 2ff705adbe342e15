/*
 * Numbers the nodes of a matrix graph so that neighbours get close numbers, and measures the
 * largest distance left. The calls build on each other: init, calculate, calcHbw, checkHbw. Within
 * calculate, each component gets a root from findRoot and its numbers from calcCutNum, and both
 * find their way with the shared marks.
 */
#include "CPPNumLib/CCompGraph.h"

#include "CPPNumLib/CExceptionNumeric.h"
#include "CPPNumLib/CResourceBundle.h"

#include <algorithm>
#include <cstdlib>

void CCompGraph::init(const CMatListe& list, bool nullSym) {
    const int n = list.getSizeOfOriginalMatrix();
    // Room for every entry of the matrix; as diagonal ones are skipped, the end may stay unused
    // beyond m_IR[n].
    CVector<int>::init(list.size(), 0);
    m_IR.init(n + 1, 0);
    m_deg.init(n, 0);
    int k = 0;
    for (int i = 0; i < n; i++) {
        m_IR[i] = k;
        for (int j = list.getIR(i); j < list.getIR(i + 1); j++) {
            if (list.getIC(j) == i) continue;
            if (!(nullSym ? list.isNullSymetric(j, i) : list.isSymetric(j, i)))
                throw CExceptionNumeric("CCompGraph", "init", CResourceBundleGls::getString("NO_SYM"));
            (*this)[k++] = list.getIC(j);
        }
        m_deg[i] = k - m_IR[i];
    }
    m_IR[n] = k;
}

int CCompGraph::appendNeighbours(int node, CVector<int>& list, int end) {
    for (int j = m_IR[node]; j < m_IR[node + 1]; j++) {
        const int neighbour = (*this)[j];
        if (m_mark[neighbour]) continue;
        m_mark[neighbour] = true;
        list[end++] = neighbour;
    }
    return end;
}

// Goes outward level by level; the nodes from one start up to the next form a level. For the path
// 0-1-2 with root 1, m_lvNodes is 1, 0, 2 and m_lvStart is 0, 1, 3. The marks are taken back at
// the end, since the same component is walked again.
void CCompGraph::calcLvStru(int root, int& nLevels, int& nNodes) {
    nLevels = 0;
    m_lvNodes[0] = root;
    m_mark[root] = true;
    int end = 1;
    for (int from = 0, to = 1; from < to; from = to, to = end) {
        m_lvStart[nLevels++] = from;
        for (int p = from; p < to; p++) end = appendNeighbours(m_lvNodes[p], m_lvNodes, end);
    }
    nNodes = m_lvStart[nLevels] = end;
    for (int p = 0; p < end; p++) m_mark[m_lvNodes[p]] = false;
}

// Moves the root to a node of lowest degree in the last level until the depth stops growing. It
// must grow for another round, so the loop ends. The path 0-1-2 goes from root 1 (2 levels) to 0
// (3 levels) to 2 (3 levels) and stops there.
void CCompGraph::findRoot(int& root, int& nLevels, int& nNodes) {
    for (int depth = 0;;) {
        calcLvStru(root, nLevels, nNodes);
        if (nLevels <= depth) return;
        depth = nLevels;
        root = m_lvNodes[m_lvStart[nLevels - 1]];
        for (int p = m_lvStart[nLevels - 1]; p < m_lvStart[nLevels]; p++)
            if (m_deg[m_lvNodes[p]] < m_deg[root]) root = m_lvNodes[p];
    }
}

// m_CN serves as the queue and as the result. The marks stay set here, which is how calculate
// knows that the component is done.
void CCompGraph::calcCutNum(int root, int first) {
    m_CN[first] = root;
    m_mark[root] = true;
    for (int p = first, end = first + 1; p < end; p++) {
        const int before = end;
        end = appendNeighbours(m_CN[p], m_CN, end);
        sortDeg(before, end - 1);
    }
}

// Both ends are included. A node without new neighbours gives last = first - 1, and nothing
// happens.
void CCompGraph::sortDeg(int first, int last) {
    for (int i = first + 1; i <= last; i++)
        for (int j = i; j > first && m_deg[m_CN[j - 1]] > m_deg[m_CN[j]]; j--) m_CN.swap(j - 1, j);
}

void CCompGraph::calculate() {
    const int n = m_deg.size();
    for (CVector<int>* list : {&m_CN, &m_CNR, &m_lvNodes}) list->init(n, 0);
    m_mark.init(n, false);
    m_lvStart.init(n + 1, 0);
    for (int v = 0, next = 0; v < n; v++) {
        if (m_mark[v]) continue;
        int root = v, levels, nodes;
        findRoot(root, levels, nodes);
        calcCutNum(root, next);
        next += nodes;
    }
    for (int p = 0; p < n; p++) m_CNR[m_CN[p]] = p;
}

int CCompGraph::widest(const CVector<int>& place) const {
    int width = 0;
    for (int v = 0; v < m_deg.size(); v++)
        for (int j = m_IR[v]; j < m_IR[v + 1]; j++) width = std::max(width, std::abs(place[v] - place[(*this)[j]]));
    return width;
}

void CCompGraph::calcHbw() { m_hbw = widest(m_CNR); }

// At equal width the computed order stays. The given order is its own inverse, so one list can
// serve as both m_CN and m_CNR.
void CCompGraph::checkHbw() {
    CVector<int> asGiven(m_deg.size());
    for (int v = 0; v < asGiven.size(); v++) asGiven[v] = v;
    const int width = widest(asGiven);
    if (width >= m_hbw) return;
    m_hbw = width;
    m_CN = m_CNR = asGiven;
}
