#pragma once

#include "boolmw/operation.h"
#include "geometry/pointArray.h"

#include <QString>

#include <memory>

class boolGraphList;
class element;

// Combines two groups of polygons. Hand over polygons, run an operation, take the results one by one; what is left
// takes part in the next operation with the group it carries.
//
// Results are closed counter-clockwise rings, the topmost first, each with its holes joined to it by cut lines. They
// are exact; where edges cross between whole units, the corner is truncated toward zero.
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

    void reset();
    void allToGroup(GroupType group);
    void addPointArray(GroupType group, pointArray* points);
    void addElement(GroupType group, element* e);                 // a box, path or polygon; nothing else has an outline
    void addElementSized(GroupType group, element* e, int size);  // grown (size > 0) or shrunk

    bool Do_Operation(BOOL_OP operation);
    bool failed() const {
        return broken;
    }  // whether the last operation broke off; its missing results mean nothing then
    pointArray getPointArray(bool* more);

    virtual void SetState(QString text);
    virtual void debug(int level);

 private:
    void run(BOOL_OP operation);

    std::unique_ptr<boolGraphList> m_graphlist;
    int m_marge = 200;
    bool m_keepOrientation = false;
    bool broken = false;
};
