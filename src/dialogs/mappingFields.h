#pragma once

#include "layers/layers.h"

#include <QSpinBox>

// Takes a layer's numbers in files from their two fields, as far as the user has changed them: a layer may hold numbers
// that a field can't show.
inline void takeMapping(layer& l, const QSpinBox* number, const QSpinBox* datatype) {
    const auto valueOf = [](const QSpinBox* box, int before) {
        return box->value() == qBound(box->minimum(), before, box->maximum()) ? before : box->value();
    };
    l.mapTo(valueOf(number, l.mapToLayer), valueOf(datatype, l.mapToDatatype));
}
