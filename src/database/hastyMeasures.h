#pragma once

#include "database/workContext.h"

// For as long as it lives, the calling thread measures cells, and looks for what lies near a point, only until it is
// told to stop, which it stays. What it gets then is wrong, and the next one to ask measures anew.
class hastyMeasures {
 public:
    explicit hastyMeasures(std::function<bool()> stops);  // asked by any thread
    static bool areOver() { return workContext::own.hasty && (*workContext::own.hasty)(); }
    ~hastyMeasures();
    hastyMeasures(const hastyMeasures&) = delete;
    hastyMeasures& operator=(const hastyMeasures&) = delete;

 private:
    const std::function<bool()> stops;
    const std::function<bool()>* const outer;
};
