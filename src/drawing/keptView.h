#pragma once

#include "geometry/strans.h"

class cell;
class drawingField;

// What shows other cells for a moment leaves the user's view of his own as it was.
class keptView {
 public:
    explicit keptView(drawingField& drawing);
    ~keptView();
    keptView(const keptView&) = delete;
    keptView& operator=(const keptView&) = delete;

 private:
    drawingField& drawing;
    const cell* const shown;
    strans view;
};
