#pragma once

#include "geometry/strans.h"

#include <QString>

class cell;
class drawingField;

// What shows other cells for a moment leaves the user where he was: at the end comes his cell again, as he saw it.
class keptView {
 public:
    explicit keptView(drawingField& drawing);
    ~keptView();
    keptView(const keptView&) = delete;
    keptView& operator=(const keptView&) = delete;

    const QString cellname;

 private:
    drawingField& drawing;
    const cell* const shown;
    strans view;
};
