#pragma once

#include "database/element.h"
#include "database/pointerPicking.h"

// What a rectangle selects or deselects; see element for the letters.
struct areaSelection {
    void (element::*operation)(QRect);
    bool selects;
    pickKinds kinds;
    void (element::*ofReferences)(QRect) = nullptr;  // a second operation, for those that the first leaves alone
};

namespace byArea {

inline constexpr areaSelection fSelect{&element::fSelect, true, everything},
    fAllSelect{&element::fAllSelect, true, everything}, pSelect{&element::pSelect, true, everything},
    cSelect{&element::cSelect, true, referencesOnly}, fDeselect{&element::fDeselect, false, everything},
    fAllDeselect{&element::fAllDeselect, false, everything}, pDeselect{&element::pDeselect, false, everything},
    cDeselect{&element::cDeselect, false, referencesOnly},
    fcSelect{&element::fSelect, true, everything, &element::cSelect},
    pcSelect{&element::pSelect, true, everything, &element::cSelect},
    pcDeselect{&element::pDeselect, false, everything, &element::cDeselect};

// It can begin with nothing or everything selected, in the same pass over the elements.
enum beginning { asItIs, withNothing, withEverything };
void select(cell* c, QRect r, const areaSelection& s, beginning b = asItIs);

}  // namespace byArea
