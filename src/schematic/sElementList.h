#pragma once

#include "database/scriptHandles.h"

class sElement;
class sElementChain;

// A node in the chain of a sheet's or a symbol's elements. It owns nothing; the chain does (sElementChain).
class sElementList {
 public:
    ~sElementList() { scriptHandles::end(this); }

    sElement* thisElement = nullptr;  // null: the chain drops the node with the next clean()
    sElementList* nextElement = nullptr;
    sElementChain* home = nullptr;  // the chain that owns it
};
