#pragma once

#include "boolmw/operation.h"
#include "geometry/pointArray.h"

#include <QString>

#include <memory>

class element;

// Combines two groups of polygons. Hand over polygons, run an operation, take the results one by one; what is left takes part in
// the next operation with the group it carries.
class boolEngine {
   public:
      boolEngine();
      boolEngine(const boolEngine&) = delete;
      boolEngine& operator=(const boolEngine&) = delete;
      virtual ~boolEngine();

      void setInternalMarge(int marge);  // nodes within it are one, in 65536ths of a database unit
      int GetInternalMarge() const;
      void setKeepOrientation(bool keep);

      void reset();
      void allToGroup(GroupType group);
      void addPointArray(GroupType group, pointArray* points);
      void addElement(GroupType group, element* e);
      void addElementSized(GroupType group, element* e, int size);

      bool Do_Operation(BOOL_OP operation);
      bool failed() const;  // whether the last operation broke off; its missing results mean nothing then
      pointArray getPointArray(bool* more);

      virtual void SetState(QString text);
      virtual void debug(int level);

   private:
      struct state;
      std::unique_ptr<state> d;
};
