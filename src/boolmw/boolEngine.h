#pragma once

#include "boolmw/operation.h"
#include "geometry/pointArray.h"

#include <QString>

#include <functional>
#include <memory>

class boolGraph;
class boolGraphList;
struct boolWindow;
struct windings;
class element;

// Combines two groups of polygons. Hand over polygons, run an operation, take the results one by one; what is left
// takes part in the next operation with the group it carries.
//
// Results are closed counter-clockwise rings, the topmost first, each with its holes joined to it by cut lines. They
// are exact; where edges cross between whole units, the corner is truncated toward zero.
//
// An abort of the user throws workAborted: what isn't complete can't be taken for a result.
class boolEngine {
 public:
    boolEngine();
    boolEngine(const boolEngine&) = delete;
    boolEngine& operator=(const boolEngine&) = delete;
    virtual ~boolEngine();

    // A computed corner this near to a whole unit, in 65536ths, lies on it.
    void setInternalMarge(int marge) { m_marge = marge; }
    int GetInternalMarge() const { return m_marge; }
    // Clockwise polygons then take away from the others of their group.
    void setKeepOrientation(bool keep) { m_keepOrientation = keep; }
    // Holes then come as rings of their own, clockwise, before any operation that is to have them.
    void setHolesApart(bool apart) { m_holesApart = apart; }
    // From now on only what lies in the window takes part in operations.
    void setWindow(const QRect& window);

    void reset();
    void allToGroup(GroupType group);
    void addPointArray(GroupType group, pointArray* points);
    void addElement(GroupType group, element* e);                 // a box, path or polygon; nothing else has an outline
    void addElementSized(GroupType group, element* e, int size);  // grown (size > 0) or shrunk

    bool Do_Operation(BOOL_OP operation);
    bool oddOverlap();    // leaves what an odd number of polygons covers, whatever their groups
    bool keepPositive();  // leaves what polygons wind round counter-clockwise more often than clockwise
    bool failed() const { return broken; }  // the last operation broke off; its missing results mean nothing then
    bool memoryRanOut() const { return outOfMemory; }  // that was why
    pointArray getPointArray(bool* more);
    QList<pointArray> results();                        // all that are left
    boolGraphList& polygons() { return *m_graphlist; }  // what it holds, with exact corners

    virtual void SetState(QString text);
    virtual void debug(int level);

    static inline std::ptrdiff_t manyPolygons = 50000;  // so many are cut into tiles, unless there is a window

 private:
    bool guarded(const std::function<void()>& work);
    void run(const std::function<bool(windings)>& isResult);
    bool runInTiles(boolGraphList& input, const std::function<bool(windings)>& isResult);
    void combine(boolGraph& graph, const std::function<bool(windings)>& isResult);

    std::unique_ptr<boolGraphList> m_graphlist;
    std::unique_ptr<boolWindow> m_window;
    int m_marge = 200;
    bool m_keepOrientation = false;
    bool m_holesApart = false;
    bool m_atOnce = false;  // whatever the number of polygons
    bool broken = false, outOfMemory = false;
};
